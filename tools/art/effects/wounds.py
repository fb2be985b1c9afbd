"""Wounds, drawn over a piece of the boss: three levels, each worse than the one before.

Each picture is as large as the piece it lies on and shares its middle.
"""
from gallery import effects
from picture import *

PIECES = {"Head": (220, 210), "Body": (104, 96), "LeftHand": (48, 48), "RightHand": (48, 48),
          "LeftFoot": (60, 48), "RightFoot": (60, 48)}

# Where wounds sit, in halves of the piece, and how large they are; a level adds the next one.
HEAD = ((0.52, 0.42, 0.2), (-0.42, -0.56, 0.22), (-0.5, 0.42, 0.18))
OTHER = ((0.1, -0.12, 0.34), (-0.42, 0.3, 0.28), (0.42, 0.36, 0.24))


def bruise(p, r):
    p.flat("#7a4fb5", [(-r, 0), (-r * 0.5, -r * 0.8), (r * 0.5, -r * 0.7), (r * 1.1, 0), (r * 0.4, r * 0.8), (-r * 0.6, r * 0.7)],
           curve=True, alpha=0.6)
    p.dot("#4b3a9a", r * 0.1, 0, r * 0.5, r * 0.4, alpha=0.6)


def bandage(p, r):
    for turn in (-35, 55):
        with p.at(0, 0, turn):
            p.rect("#f3c98f", -r * 1.25, -r * 0.36, r * 2.5, r * 0.72, r * 0.34, lamp=0, dim=1)
    p.box("#fbe7c6", -r * 0.32, -r * 0.32, r * 0.64, r * 0.64, r * 0.1)


def cut(p, r):
    with p.at(0, 0, -30):
        p.flat("#8f1f2e", [(-r * 1.2, 0), (0, -r * 0.3), (r * 1.2, 0), (0, r * 0.3)], 2)
        p.flat(RED, [(-r * 0.9, 0), (0, -r * 0.13), (r * 0.9, 0), (0, r * 0.13)], 1)
        for x in (-0.55, 0, 0.55):
            p.line(INK, [(r * x, -r * 0.45), (r * x, r * 0.45)], max(1.8, r * 0.14))


def burn(p, r):
    rim = [(k * r * math.cos(i * math.pi / 6), k * r * math.sin(i * math.pi / 6)) for i, k in enumerate([1.15, 0.8] * 6)]
    p.flat(ORANGE, rim, curve=True, alpha=0.85)
    p.flat("#54302c", [(x * 0.8, y * 0.8) for x, y in rim], curve=True, alpha=0.9)
    p.line(ORANGE, [(-r * 0.4, r * 0.1), (0, -r * 0.2), (r * 0.35, r * 0.15)], max(1.6, r * 0.13))


def swollen(p, r):
    p.oval("#f0656f", 0, 0, r, r * 0.9)
    p.line(INK, [(-r * 0.4, -r * 1.2), (-r * 0.6, -r * 1.6)], max(1.8, r * 0.15))
    p.line(INK, [(r * 0.5, -r * 1.15), (r * 0.8, -r * 1.5)], max(1.8, r * 0.15))


def freeze(p, width, height, level):
    """Ice creeps in from the top, with icicles."""
    w, h = width * 0.44, height * 0.44
    low = -h * (0.45, 0.1, -0.25)[level]
    teeth = 5
    edge = []
    for i in range(teeth):
        x = w - 2 * w * (i + 0.5) / teeth
        edge += [(x + w * 0.16, low), (x, low + h * (0.3 + 0.16 * (i % 2)))]
    top = [(-w * 0.8, -h * 0.75), (-w * 0.35, -h), (w * 0.35, -h), (w * 0.8, -h * 0.75)]
    p.flat("#2f8fd0", top + [(w, low)] + edge + [(-w, low)], 3, alpha=0.5)
    p.flat("#bdeeff", [(x * 0.94, y * 0.95) for x, y in top + [(w, low)] + edge + [(-w, low)]], 3, alpha=0.6)
    p.line(WHITE, [(-w * 0.5, -h * 0.6), (-w * 0.2, -h * 0.8)], max(2, w * 0.07))


SPOTS = {"Bruise": bruise, "Bandage": bandage, "Cut": cut, "Burn": burn, "Swollen": swollen}


def spots(p, draw, width, height, level, places):
    for x, y, r in places[:level + 1]:
        with p.at(x * width / 2, y * height / 2):
            draw(p, r * min(width, height) / 2 * (1 + 0.12 * level))


def bone(p, x0, y0, x1, y1, width):
    p.line(WHITE, [(x0, y0), (x1, y1)], width)
    for x, y in ((x0, y0), (x1, y1)):
        p.dot(WHITE, x - width * 0.5, y, width * 0.75)
        p.dot(WHITE, x + width * 0.5, y, width * 0.75)


def x_ray(p, part, width, height):
    """The skeleton that lights up when the boss gets a shock."""
    w, h = width * 0.46, height * 0.46
    p.oval(YELLOW, 0, 0, w, h, lit="none")
    p.dot(INK, 0, 0, w * 0.93, h * 0.93)
    if part == "Head":
        p.flat(WHITE, [(-w * .62, -h * .1), (-w * .45, -h * .6), (0, -h * .74), (w * .45, -h * .6), (w * .62, -h * .1), (w * .4, h * .28),
                       (w * .34, h * .62), (-w * .34, h * .62), (-w * .4, h * .28)], 10)
        for side in (-1, 1):
            p.dot(INK, side * w * 0.27, -h * 0.08, w * 0.17, h * 0.2)
        p.flat(INK, [(0, h * .12), (w * .08, h * .28), (-w * .08, h * .28)], 1)
        for x in (-0.2, 0, 0.2):
            p.line(INK, [(w * x, h * 0.4), (w * x, h * 0.6)], 3)
    elif part == "Body":
        bone(p, 0, -h * 0.6, 0, h * 0.6, 7)
        for y in (-0.4, -0.08, 0.24):
            p.line(WHITE, [(-w * 0.55, h * (y + 0.12)), (0, h * y), (w * 0.55, h * (y + 0.12))], 6, curve=True)
    else:
        for x in (-0.36, 0, 0.36):
            p.line(WHITE, [(w * x, h * 0.5), (w * x * 1.3, -h * 0.4)], 4)


for part, (width, height) in PIECES.items():
    look = dict(sheet=(width, height), outer=2 if part == "Head" else 1.5, inner=1.4)
    places = HEAD if part == "Head" else OTHER
    for level in range(3):
        for wound, draw in SPOTS.items():
            effects.add("Wound_%s_%s_%d" % (wound, part, level),
                        lambda p, a=(draw, width, height, level, places): spots(p, *a), **look)
        effects.add("Wound_Freeze_%s_%d" % (part, level), lambda p, a=(width, height, level): freeze(p, *a), **look)
    if not part.startswith("Left"):
        effects.add("Wound_Electrified_%s_0" % part, lambda p, a=(part, width, height): x_ray(p, *a), **look)


@effects(sheet=(192, 40))
def BossShadow(p):
    p.shadow(0, 0, 96, 18)
