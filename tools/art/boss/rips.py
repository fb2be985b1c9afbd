"""How clothes tear: patterns that say what rips first, white, and what last, dark, and the dirt that gathers meanwhile."""
import random

from boss.frames import FRAMES, size
from picture import *

KINDS = {"Sleeve": "SleeveLeft01", "Shirt": "ShirtFront01", "Pants": "PantsLeft01"}
PATTERNS = ("01", "02")
STEPS = 12  # from the rim of a tear to its middle

# Where tears begin, in fractions of the piece, how large they get, and how soon.
TEARS = {
    "Sleeve": (((0.4, 0.3, 0.3, 1), (0.72, 0.74, 0.34, 0.8)), ((0.66, 0.26, 0.32, 0.9), (0.36, 0.76, 0.3, 1))),
    "Shirt": (((0.24, 0.34, 0.2, 1), (0.76, 0.62, 0.24, 0.8), (0.4, 0.86, 0.2, 0.6), (0.66, 0.2, 0.14, 0.5)),
              ((0.74, 0.3, 0.2, 0.9), (0.28, 0.6, 0.26, 1), (0.64, 0.88, 0.18, 0.6), (0.4, 0.18, 0.12, 0.45))),
    "Pants": (((0.34, 0.5, 0.34, 1), (0.8, 0.84, 0.26, 0.7)), ((0.68, 0.44, 0.34, 0.9), (0.24, 0.86, 0.24, 0.7))),
}


def page(width, height, shapes):
    return '<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="0 0 %d %d">\n%s\n</svg>\n' % (
        width, height, width, height, "\n".join(shapes))


def jagged(chance, x, y, r):
    """A star with uneven points, in rings of one form."""
    points_ = 9
    rays = [r * (chance.uniform(0.8, 1.15) if i % 2 == 0 else chance.uniform(0.45, 0.65)) for i in range(2 * points_)]
    return lambda k: rounded([(x + rays[i] * k * math.cos(i * math.pi / points_), y + rays[i] * k * math.sin(i * math.pi / points_))
                              for i in range(2 * points_)], 1)


def tears(kind, pattern):
    width, height = size(FRAMES["Clothes"][KINDS[kind]])
    chance, shapes = random.Random(kind + pattern), []
    rings = [(jagged(chance, x * width, y * height, r * max(width, height)), soon) for x, y, r, soon in TEARS[kind][PATTERNS.index(pattern)]]
    for step in range(STEPS):
        for ring, soon in rings:
            grey = round(255 * soon * (step + 1) / STEPS)
            shapes.append('<path d="%s" fill="#%s"/>' % (data(ring(1 - step / STEPS)), "%02x" % grey * 3))
    return page(width, height, shapes)


def dirt(kind, pattern, amount):
    width, height = size(FRAMES["Clothes"][KINDS[kind]])
    chance, shapes = random.Random(kind + pattern + "dirt"), []
    for i in range(3 * amount):
        x, y, turn = chance.uniform(0.2, 0.8) * width, chance.uniform(0.15, 0.85) * height, chance.uniform(0, math.pi)
        dx, dy = math.cos(turn) * width * 0.1, math.sin(turn) * width * 0.1
        line = smooth([(x - dx, y - dy), (x + dy * 0.3, y - dx * 0.3), (x + dx, y + dy)], False)
        shapes.append('<path d="%s" fill="none" stroke="#2b2233" stroke-width="3" stroke-linecap="round" opacity="0.55"/>' % data(line))
        if i % 3 == 0:
            shapes.append('<path d="%s" fill="#4a3b3a" opacity="0.3"/>' % data(ellipse(x, y, width * 0.12, width * 0.08)))
    return page(width, height, shapes)


def textures():
    """(path, text) of each, as the game looks them up."""
    for kind in KINDS:
        for pattern in PATTERNS:
            yield "RippedClothes/%s/%s" % (kind, pattern), tears(kind, pattern)
            yield "DetailClothes/%s/%s" % (kind, pattern), dirt(kind, pattern, 2)
            for amount in (1, 2, 3):
                yield "DetailClothes/%s/%s/%d" % (kind, pattern, amount), dirt(kind, pattern, amount)
