"""The wardrobe's icons, a collection a category. A faint head or body lies behind each item."""
import re

from boss import skin
from boss.frames import FRAMES, K
from boss.wardrobe import items, svg

SIDE = 112
GHOST = "#dfe3ec"

# By category: the square that is shown, around the head's or body's middle, and the parts with their places there; a
# mirrored one ends in "-".
EYES = [(part + mirror, x, y) for mirror, sign in (("", -1), ("-", 1)) for part, x, y in (("White", 25 * sign, -14), ("Pupil", 25 * sign, -14), ("Brow", 27 * sign, -42))]
VIEWS = {
    "Skin": ((-102, -104, 204), [("Head", 0, 0)]),
    "Hat": ((-122, -172, 264), [("Head", 0, 0)]),
    "Hair": ((-118, -134, 256), [("Back", 0, 0), ("Front", 0, 0)]),
    "Beard": ((-123, -100, 246), [("Head", 0, 0), ("Moustache", 0, 0)]),
    "Eye": ((-66, -84, 132), EYES),
    "Glasses": ((-98, -106, 196), [("Head", 0, 0)]),
    "Nose": ((-44, -44, 88), [("Head", 0, 0)]),
    "Shoe": ((-70, -50, 140), [("Shoe", -32, 8), ("Shoe-", 32, 8)]),
    "Mouth": ((-52, -52, 104), [("Grin", 0, 0)]),
    "Clothes": ((-112, -92, 224), [("Back", 0, 0), ("PantsLeft01", -25, 66), ("PantsLeft01-", 25, 66), ("ShirtFront01", 0, 0),
                                   ("SleeveLeft01", -62, -8), ("SleeveLeft01-", 62, -8)]),
}
UNLISTED = ("DozToy1", "DozRobo2", "DozZombie1", "DozPlush4", "DozPlush1")  # nobody can choose them
NOSE_TINT = (253, 209, 193)
CLOSE_UPS = ("Eye", "Nose", "Mouth")  # too near to show the head's outline
CLOSE_UP = '<rect x="3" y="3" width="106" height="106" rx="36" fill="%s" stroke="#aeb5c6" stroke-width="3"/>' % GHOST


def part_of(folder, item, part, number):
    """What stands inside the part's own picture; its colours' names are made to differ from those of other parts."""
    draw = items[folder][item].get(part) or items[folder]["None"].get(part)
    text = svg(folder, part, draw)
    text = re.sub(r'(id="|url\(#)', r"\g<1>%s" % "abcdefgh"[number], text)
    if folder == "Nose":
        text = re.sub("#([0-9a-f]{6})", lambda c: "#" + "".join("%02x" % (int(c[1][2 * i:2 * i + 2], 16) * NOSE_TINT[i] // 255) for i in range(3)), text)
    return text[text.index(">") + 1:text.rindex("</svg>")].strip()


def icon(text):
    return '<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="0 0 %d %d">\n%s\n</svg>\n' % (SIDE, SIDE, SIDE, SIDE, text)


def picture(view, pieces):
    left, top, side = view
    k = SIDE / side
    groups = "\n".join('<g transform="translate(%.3f %.3f) scale(%.5f %.5f)">\n%s\n</g>' % ((x - left) * k, (y - top) * k, k / K * sx, k / K, '<g transform="translate(%d %d)">%s</g>' % (round(box[0] * K), round(box[1] * K), text))
                       for text, box, x, y, sx in pieces if text)
    return icon(groups)


def all_icons():
    """(collection, name, text) of each."""
    for folder, (view, parts) in VIEWS.items():
        collection = "Boss%sIconCollection" % folder
        piece = "Body" if folder in ("Clothes", "Shoe") else "Head"
        ghost = re.sub('fill="#[0-9a-f]{6}"', 'fill="%s"' % GHOST, svg("Skin", piece, (skin.body if piece == "Body" else skin.head)(GHOST)))
        ghost = re.sub('stroke="#[0-9a-f]{6}"', 'stroke="#aeb5c6"', ghost)
        ghost = ghost[ghost.index(">") + 1:ghost.rindex("</svg>")].strip()
        yield collection, "Icon_%s_HEAD" % folder, icon(CLOSE_UP) if folder in CLOSE_UPS else picture(view, [(ghost, FRAMES["Skin"][piece], 0, 0, 1)] if folder not in ("Skin", "Shoe") else [])
        for item in items[folder]:
            if item in UNLISTED:
                continue
            pieces = []
            for number, (part, x, y) in enumerate(parts):
                name = part.rstrip("-")
                pieces.append((part_of(folder, item, name, number), FRAMES[folder][name], x, y, -1 if part.endswith("-") else 1))
            yield collection, "Icon_%s_%s" % (folder, item), picture(view, pieces)
