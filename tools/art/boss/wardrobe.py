"""Collects the drawings of all wardrobe items and writes them as the game looks them up."""
import pathlib

from boss.frames import FRAMES, K, prefix, size
from picture import Picture, matrix

FOLDER = pathlib.Path(__file__).resolve().parents[3] / "resources" / "Boss" / "BossSprites"

items = {folder: {} for folder in FRAMES}  # folder > item > part > a function that draws on a Picture


def wear(folder, names, **parts):
    """Several items may look the same; a part that is left out shows the one of the item "None"."""
    for name in names.split():
        items[folder].setdefault(name, {}).update({part: draw for part, draw in parts.items() if draw})


# Small parts of the face have thin lines.
THIN = {"Eye": (2.4, 2.2), "Mouth": (2.6, 2.4), "Nose": (2.8, 2.2), "FaceBlemish": (1.4, 1.8)}


def svg(folder, part, draw, item="it"):
    outer, inner = (2.4, 2.2) if part == "Lid" else THIN.get(folder, (4, 2.6))
    p = Picture(outer, inner)
    draw(p)
    box = FRAMES[folder][part]
    if p.shapes:
        left, top, right, bottom = p.size()
        if min(left - box[0], top - box[1], box[2] - right, box[3] - bottom) < -0.6:
            raise SystemExit("%s %s: %s reaches beyond its frame" % (folder, item, part))
    return p._write(matrix(-box[0] * K, -box[1] * K, 0, K), *size(box), K)


def write():
    wanted = {}
    for folder, looks in items.items():
        for item, parts in looks.items():
            for part, draw in parts.items():
                wanted[FOLDER / folder / item / ("%s_%s_%s.svg" % (prefix(folder), item, part))] = svg(folder, part, draw, item)
    for path in FOLDER.rglob("*.svg"):
        if path not in wanted:
            path.unlink()
    for path, text in wanted.items():
        path.parent.mkdir(parents=True, exist_ok=True)
        if not path.exists() or path.read_text() != text:
            path.write_text(text)
    return len(wanted)
