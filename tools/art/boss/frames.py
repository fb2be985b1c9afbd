"""Where each part of a boss lies: on his body, and on the sheet that his looks are composed on.

A box is (left, top, right, bottom) in pixels at 96 to a world unit, y downwards, around the middle of the body piece
that wears the part: head, body, arm or leg. Left arm and leg are drawn, hand and toes to the left; the movie mirrors
them. Sides are multiples of 3, so that a part keeps whole pixels on the small sheets.
"""
import json

SHEET = 1024       # pixels; the layout file counts twice as many
K = 4 / 3          # sheet pixels to a pixel of a drawing

EYE = (-27, -27, 27, 27)
MOUTH = (-48, -33, 48, 33)

# By category folder: the part's name and its box. Later categories are painted over earlier ones.
FRAMES = {
    "Beard": {"Head": (-93, -6, 93, 132), "Moustache": (-72, -9, 72, 63)},
    "Clothes": {"ShirtFront01": (-66, -69, 66, 78), "SleeveLeft01": (-21, -30, 39, 30), "SleeveRight01": (-21, -30, 39, 30),
                "PantsLeft01": (-30, -39, 30, 18), "PantsRight01": (-30, -39, 30, 18), "Back": (-111, -90, 111, 81)},
    "Eye": {"White": EYE, "Pupil": (-15, -15, 15, 15), "Closed": EYE, "Happy": EYE, "Squeezed": EYE, "Cross": EYE,
            "Spiral": EYE, "Star": EYE, "Brow": (-33, -18, 33, 18), "Tear": (-12, -15, 12, 15), "Vein": (-18, -18, 18, 18)},
    "Glasses": {"Head": (-96, -69, 96, 42)},
    "Hair": {"Front": (-111, -129, 111, 45), "Back": (-111, -129, 111, 129)},
    "Hat": {"Head": (-123, -174, 123, 114)},
    "Mouth": {name: MOUTH for name in ("Normal", "Smile", "Frown", "Grin", "Laugh", "Grit", "Round", "Wavy", "Tongue", "Pout")},
    "Shoe": {"Shoe": (-42, -15, 33, 36)},
    "Skin": {"Head": (-102, -90, 102, 93), "Lid": EYE, "Body": (-57, -66, 57, 60), "Arm": (-39, -33, 39, 33),
             "Leg": (-36, -39, 30, 36)},
    "Nose": {"Head": (-33, -33, 39, 36)},
    "FaceBlemish": {"Head": (-78, -66, 78, 75)},
}


def prefix(folder):
    return "FaceBlemishes" if folder == "FaceBlemish" else folder


def key(folder, part):
    return "%s_%s.png" % (prefix(folder), part)


def size(box):
    return round((box[2] - box[0]) * K), round((box[3] - box[1]) * K)


def packed(gap=4):
    """A place on the sheet for each frame, from its top left corner: the highest free one, the largest frames first."""
    wanted = sorted(((size(box), key(folder, part)) for folder, parts in FRAMES.items() for part, box in parts.items()),
                    key=lambda f: (-f[0][1], -f[0][0], f[1]))
    placed = {}
    corners = {(0, 0)}
    for (w, h), name in wanted:
        def free(x, y):
            return x + w <= SHEET and y + h <= SHEET and all(
                x + w + gap <= a or a + c + gap <= x or y + h + gap <= b or b + d + gap <= y
                for a, b, c, d in placed.values())
        spots = [(y, x) for x, y in corners if free(x, y)]
        if not spots:
            raise SystemExit("the sheet is full at " + name)
        y, x = min(spots)
        placed[name] = (x, y, w, h)
        corners = {(a, b) for a in {0} | {a + c + gap for a, b, c, d in placed.values()}
                   for b in {0} | {b + d + gap for a, b, c, d in placed.values()}}
    return placed


def layout():
    places = packed()
    rows = []
    for folder, parts in FRAMES.items():
        for part in parts:
            x, y, w, h = (2 * n for n in places[key(folder, part)])
            rows.append('"%s": %s' % (key(folder, part), json.dumps(
                {"frame": {"x": x, "y": y, "w": w, "h": h}, "rotated": False, "sourceSize": {"w": w, "h": h}})))
    return '{"frames": {\n%s\n},\n"meta": {"size": {"w": %d, "h": %d}}}\n' % (",\n".join(rows), 2 * SHEET, 2 * SHEET)


if __name__ == "__main__":
    area = sum(w * h for _, _, w, h in packed().values())
    print("%d frames, %d%% of the sheet" % (len(packed()), area * 100 / SHEET ** 2))
