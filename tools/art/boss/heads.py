"""The heads of all set bosses, a collection for each map: the map's panels show whom the player can meet."""
import json

from boss import look

SIZE = (120, 140)
VIEW = (-336, -420, 672, 784)  # in movie pixels: the head, with room for a hat and a beard


def all_heads():
    """Yields (collection, name, picture)."""
    movie = json.loads((look.RESOURCES / "LWFSprites/Boss/Boss.movie.json").read_text())
    first = {}
    for line in (look.RESOURCES / "LWFSprites/Boss/AnimationFlags.txt").read_text().splitlines():
        name, frame, _ = line.split(",")
        first[name] = int(frame)
    for stage, row in enumerate(json.loads((look.RESOURCES / "Documents/StageInfo.json").read_text())):
        for boss in (row["Boss1"], row["Boss2"], row["Boss3"]):
            items, number = look.wardrobe(boss), [0]
            drawn = "".join(look.draw(movie, first[range_], items, number) for range_ in ("Head", "NormalLoop"))
            yield "Map%dHeadCollection" % (stage // 3 + 1), boss, (
                '<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%d %d %d %d">%s</svg>\n' % (*SIZE, *VIEW, drawn))
