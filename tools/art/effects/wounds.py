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
    """Soot, drawn upwards by the flame, and embers that still glow in it."""
    lick = "-10,3 -9,-3 -8,-9 -4,-5 0,-12 3,-5 8,-8 8,-1 11,3 5,8 -4,8"
    for size, alpha in ((0.95, 0.4), (0.75, 0.85)):
        with p.at(0, r * 0.1, 0, r * size / 10):
            p.flat("#2a1c1e", lick, curve=True, alpha=alpha)
    with p.at(0, 0, 0, r / 10):
        for x, y, size in ((-4, 1, 2.2), (3, -1, 2.6), (0.5, 4.5, 1.8), (-1, -4, 1.6)):
            p.dot("#e2452c", x, y, size, size * 0.7)
            p.dot(YELLOW, x, y, size * 0.5, size * 0.35)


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
    """Its knuckles lie across it."""
    long = math.hypot(x1 - x0, y1 - y0)
    dx, dy = (y0 - y1) / long * width * 0.55, (x1 - x0) / long * width * 0.55
    p.line(BONE, [(x0, y0), (x1, y1)], width)
    for x, y in ((x0, y0), (x1, y1)):
        p.dot(BONE, x - dx, y - dy, width * 0.75)
        p.dot(BONE, x + dx, y + dy, width * 0.75)


BONE = "#fffbd6"
NIGHT = "#2a2158"
# How large the picture is, and the darkness around its bones. The game shows it only where the boss is, so it reaches beyond
# the highest hat and the widest wings, yet not over the bones of the pieces behind it. That of the body does for the arms.
X_RAYS = {"Head": (460, 500, "-230,-250 230,-250 230,100 -230,100"), "RightHand": (48, 48, ""), "RightFoot": (72, 80, "-36,-40 36,-40 36,40 -36,40"),
          "Body": (300, 260, "-150,-130 150,-130 150,130 60,130 60,44 -60,44 -60,130 -150,130")}


def x_ray(p, part, darkness):
    """The bones that light up when the boss gets a shock."""
    if darkness:
        p.flat(NIGHT, darkness, 0)
    if part == "Head":
        p.flat(BONE, "-72,-10 -63,-56 -28,-78 28,-78 63,-56 72,-10 58,24 42,32 40,70 -40,70 -42,32 -58,24", 16)
        for side in (-1, 1):
            p.dot(NIGHT, side * 32, -10, 21, 24)
        p.flat(NIGHT, "0,16 10,34 -10,34", 3)
        p.line(NIGHT, "-36,52 36,52", 4)
        for x in (-24, -8, 8, 24):
            p.line(NIGHT, [(x, 42), (x, 63)], 4)
    elif part == "Body":
        bone(p, 0, -40, 0, 38, 8)
        for y, w in ((-26, 30), (-10, 34), (6, 30)):
            p.line(BONE, [(-w, y + 9), (-w * 0.6, y), (0, y), (w * 0.6, y), (w, y + 9)], 7, curve=True)
        p.flat(BONE, "-26,26 0,32 26,26 18,44 0,40 -18,44", 4)
    else:
        for x in (-10, 0, 10):
            bone(p, x * 0.8, 10, x * 1.3, -11, 4.5)
        p.dot(BONE, 0, 13, 11, 6)


for part, (width, height) in PIECES.items():
    look = dict(sheet=(width, height), outer=2 if part == "Head" else 1.5, inner=1.4)
    places = HEAD if part == "Head" else OTHER
    for level in range(3):
        for wound, draw in SPOTS.items():
            effects.add("Wound_%s_%s_%d" % (wound, part, level),
                        lambda p, a=(draw, width, height, level, places): spots(p, *a), **look)
        effects.add("Wound_Freeze_%s_%d" % (part, level), lambda p, a=(width, height, level): freeze(p, *a), **look)

for part, (width, height, darkness) in X_RAYS.items():
    effects.add("Wound_Electrified_%s_0" % part, lambda p, a=(part, darkness): x_ray(p, *a), sheet=(width, height))


@effects(sheet=(192, 40))
def BossShadow(p):
    p.shadow(0, 0, 96, 18)
