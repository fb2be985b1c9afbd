"""How clothes tear: patterns that say what rips first, white, and what last, dark, and the slits that gather meanwhile.

Places are those of the piece that wears them. Tears lie where skin is below, and where no other piece covers them.
"""
from boss.frames import FRAMES, K, size
from picture import *

KINDS = {"Sleeve": "SleeveLeft01", "Shirt": "ShirtFront01", "Pants": "PantsLeft01"}
LEVELS = 8  # steps of damage; RippedClothes.glsl knows them too

# By pattern: (x, y), half the length, the turn, and the level of damage that opens it.
TEARS = {
    "Sleeve": (((13, 0, 12, 24, 2),), ((16, -1, 11, -30, 3),)),
    "Shirt": (((-18, -22, 18, -24, 1), (17, 6, 20, 16, 3), (-12, 31, 18, -10, 5)),
              ((18, -24, 17, 28, 1), (-16, 4, 20, -14, 3), (13, 31, 17, 12, 5))),
    "Pants": (((1, -20, 11, -8, 2),), ((2, -19, 11, 12, 3),)),  # further down is the shoe
}
SLITS = {
    "Sleeve": ((2, -6, -20), (26, 7, 30), (4, 8, 10)),
    "Shirt": ((22, -36, 40), (-30, 2, -30), (2, 40, 14), (-4, -42, -20), (32, 26, 50), (-30, 38, -40)),
    "Pants": ((-5, 1, 24), (8, 5, -30), (6, -4, 12)),
}


def page(kind, shapes):
    """Shapes are (path, fill)."""
    width, height = size(FRAMES["Clothes"][KINDS[kind]])
    left, top = FRAMES["Clothes"][KINDS[kind]][:2]
    onto = matrix(-left * K, -top * K, 0, K)
    rows = ['<path d="%s" fill="%s"/>' % (data(moved(path, onto)), fill) for path, fill in shapes]
    return '<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="0 0 %d %d">\n%s\n</svg>\n' % (
        width, height, width, height, "\n".join(rows))


def tear(x, y, half, turn, k):
    """Cloth that has given way: long, with teeth on both sides."""
    upper = [(-1, 0.1), (-0.5, -0.62), (-0.24, -0.34), (0.1, -0.8), (0.34, -0.36), (0.7, -0.52), (1, 0)]
    corners = upper + [(-a, -b) for a, b in upper[1:-1]]
    return moved(rounded([(a * half * k, b * half * k) for a, b in corners], 1), matrix(x, y, turn))


def tears(kind, pattern):
    """It opens at more than half its size, and grows with each level."""
    shapes = []
    for level in range(LEVELS, 0, -1):
        grey = "#" + "%02x" % round(255 * (LEVELS + 1 - level) / LEVELS) * 3
        for x, y, half, turn, first in TEARS[kind][pattern]:
            if level >= first:
                shapes.append((level, tear(x, y, half, turn, 0.6 + 0.4 * (level - first) / (LEVELS - first)), grey))
    return page(kind, [shape[1:] for shape in shapes])


def slits(kind, pattern, count):
    shapes = []
    for x, y, turn in SLITS[kind][:count]:
        path = smooth([(-7, 0), (0, -1.7), (7, 0), (0, 1.7)], True)
        shapes.append((moved(path, matrix(-x if pattern and kind == "Shirt" else x, y, turn)), INK))
    return page(kind, shapes)


def textures():
    """(path, text) of each, as the game looks them up."""
    for kind in KINDS:
        many = len(SLITS[kind]) // 3
        for pattern in range(2):
            number = "%02d" % (pattern + 1)
            yield "RippedClothes/%s/%s" % (kind, number), tears(kind, pattern)
            yield "DetailClothes/%s/%s" % (kind, number), slits(kind, pattern, 2 * many)
            for amount in (1, 2, 3):
                yield "DetailClothes/%s/%s/%d" % (kind, number, amount), slits(kind, pattern, amount * many)
