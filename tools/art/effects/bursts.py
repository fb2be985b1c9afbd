"""Explosions, smoke, sparks and other things that are gone in a moment."""
import random

from gallery import effects
from picture import *
from weapons.thrown import around

BLAST = (224, 224)
SOFT = dict(outer=2.6, inner=1.6, ink="#8f86a8")


def cloud(p, colour, lumps, ring, size, seed, lit="none"):
    """Round lumps around the middle, as one shape."""
    dice = random.Random(seed)
    for i in range(lumps):
        a = 2 * math.pi * i / lumps
        r = ring * dice.uniform(0.85, 1.1)
        p.oval(colour, r * math.cos(a), r * math.sin(a), size * dice.uniform(0.8, 1.15), lit=lit)
    p.dot(colour, 0, 0, ring)


def star(p, colour, tips, far, near, seed):
    dice = random.Random(seed)
    radii = []
    for _ in range(tips):
        radii += [far * dice.uniform(0.82, 1.05), near]
    p.poly(colour, around(0, 0, *radii), 2, lit="none")


@effects(sheet=BLAST)
def Explosion1(p):
    star(p, YELLOW, 8, 44, 20, 1)
    p.dot(WHITE, 0, 0, 16)


@effects(sheet=BLAST)
def Explosion2(p):
    star(p, ORANGE, 11, 84, 46, 2)
    star(p, YELLOW, 11, 62, 34, 3)
    p.dot(WHITE, 0, 0, 26)


@effects(sheet=BLAST)
def Explosion3(p):
    star(p, RED, 12, 106, 66, 4)
    cloud(p, ORANGE, 9, 48, 22, 5)
    cloud(p, YELLOW, 8, 26, 16, 6)


@effects(sheet=BLAST)
def Explosion4(p):
    cloud(p, RED, 10, 70, 29, 7)
    for x, y, r in ((-20, -16, 40), (26, -6, 34), (0, 28, 34)):
        p.dot(ORANGE, x, y, r)
    for x, y, r in ((-14, -12, 22), (22, 6, 16)):
        p.dot(YELLOW, x, y, r)


@effects(sheet=BLAST)
def Explosion5(p):
    cloud(p, GUN, 9, 72, 30, 8, "ball")
    for x, y, r in ((-24, 8, 22), (26, -16, 18), (12, 34, 14)):
        p.dot(ORANGE, x, y, r)


@effects(sheet=BLAST)
def Explosion6(p):
    for x, y, r in ((-66, -30, 20), (-30, -74, 16), (34, -62, 20), (74, -12, 16), (58, 50, 18), (-8, 74, 20), (-68, 38, 14)):
        p.oval(GREY, x, y, r)


@effects()
def ShockWave(p):
    p.shapes.append(Shape(ellipse(0, 0, 90, 90), WHITE, 10, solid=False))


def puff(p, lumps, colour=WHITE, shadow="#e3dff0"):
    """Round lumps that run into each other."""
    for x, y, r in lumps:
        p.oval(colour, x, y, r, lit="none")
    for x, y, r in lumps:
        p.dot(colour, x, y, r - 1)
    for x, y, r in lumps[:2]:
        p.dot(shadow, x + r * 0.15, y + r * 0.3, r * 0.55)


for n, lumps in enumerate((((0, 6, 22), (24, 0, 18), (14, -18, 18), (-14, -12, 15)),
                           ((0, 0, 26), (26, 8, 15), (-22, 10, 14), (8, -20, 14)),
                           ((0, 0, 16), (20, -6, 12), (-10, -14, 10))), 1):
    effects.add("SmokePuff%d" % n, lambda p, a=lumps: puff(p, a), **SOFT)


@effects(outer=2.2, inner=1)
def Spark(p):
    p.poly(YELLOW, around(0, 0, *([20, 5] * 4)), 0.5, lit="none")
    p.dot(WHITE, 0, 0, 5)


@effects(outer=0, inner=0)
def Twinkle(p):
    """White, to be tinted."""
    p.flat(WHITE, around(0, 0, *([22, 4] * 4)), 0.5)


@effects(outer=2.6, inner=1.6)
def Star(p):
    p.poly(YELLOW, around(0, 0, *([22, 10] * 5)), 2)


@effects(outer=2.6, inner=1.6)
def Note(p):
    p.bar(PURPLE, "10,30 10,0 32,-5 32,24", 5)
    p.oval(PURPLE, 4, 31, 8, 6)
    p.oval(PURPLE, 26, 26, 8, 6)


@effects(outer=2.6, inner=1.6)
def HeartPuff(p):
    p.poly(PINK, "20,8 32,-2 42,10 20,34 -2,10 8,-2", 9)


@effects(outer=2.6, inner=1.6)
def Bubble(p):
    p.oval(SKY, 0, 0, 16, lit="none")
    p.dot(light(SKY, 0.6), 0, 0, 12)
    p.dot(WHITE, -5, -6, 4)


@effects(**SOFT)
def DustPuff(p):
    for x, y, r in ((0, 0, 12), (14, 3, 9), (-12, 4, 8)):
        p.oval(TAN, x, y, r, lit="none")
    p.dot(TAN, 0, 2, 11)


def fire(p, height, lean):
    p.blob(RED, [(0, 0), (-16, -8), (-18, -height * 0.35), (-8, -height * 0.5), (lean, -height), (10, -height * 0.55),
                 (18, -height * 0.35), (16, -8)], lit="none")
    p.flat(ORANGE, [(0, -3), (-11, -9), (-11, -height * 0.3), (lean * 0.7, -height * 0.75), (11, -height * 0.32), (10, -8)], curve=True)
    p.flat(YELLOW, [(0, -5), (-6, -10), (lean * 0.4, -height * 0.42), (6, -10)], curve=True)


for n, (height, lean) in enumerate(((52, -6), (60, 5), (46, 8)), 1):
    effects.add("Flame%d" % n, lambda p, a=(height, lean): fire(p, *a), outer=3, inner=1.6)


def tongues(root, edge, way, phase):
    """A flame: from its root along tips and the hollows between them. All tips point the way the fire goes."""
    flicker = lambda i, x, y: (x + 17 * math.sin(phase + 2 * i), y + 17 * math.cos(phase + 2.6 * i))
    edge = [flicker(i, *point) if i % 2 == 0 else point for i, point in enumerate(points(edge))]
    around_ = [root] + edge + [root]
    path = [("M", root)]
    for i in range(1, len(around_)):
        a, b = around_[i - 1], around_[i]
        length = math.dist(a, b)
        tip, hollow = (b, a) if i % 2 else (a, b)
        j = i - 1 if i % 2 else i
        if 0 < j < len(around_) - 1:  # the hollow is round
            before, after = around_[j - 1], around_[j + 1]
            k = (0.3 if i % 2 else -0.3) * length / math.dist(before, after)
            bend = hollow[0] + (after[0] - before[0]) * k, hollow[1] + (after[1] - before[1]) * k
        else:
            share = [0.65 - 0.5 * abs(w) for w in way]  # the root is broad
            bend = hollow[0] + (tip[0] - hollow[0]) * share[0], hollow[1] + (tip[1] - hollow[1]) * share[1]
        sharp = tip[0] - way[0] * 0.1 * length, tip[1] - way[1] * 0.1 * length
        path.append(("C", bend, sharp, b) if i % 2 else ("C", sharp, bend, b))
    return path + [("Z",)]


def large_flame(p, heart, *flame):
    """One flame with one outline, and two lighter ones in it."""
    path = tongues(*flame)
    p.solid(ORANGE, path, lit="none")
    for colour, k in ((YELLOW, 0.66), (CREAM, 0.36)):
        inner = moved(path, matrix(heart[0] * (1 - k), heart[1] * (1 - k), 0, k))
        p.shapes.append(Shape(moved(inner, p.now), colour, solid=False))


def breath(p, phase=0):
    """From a mouth at (0, 0) to the right."""
    large_flame(p, (70, 0), (0, 0), "276,-118 262,-84 392,-112 380,-50 500,-26 400,14 470,66 352,58 360,116 240,84 230,108", (1, 0), phase)


def blaze(p, phase=0):
    """As wide as it is high, on the ground."""
    large_flame(p, (0, -40), (0, 0), "230,-120 158,-130 176,-270 92,-210 76,-350 10,-240 -50,-390 -84,-220 -160,-300 -156,-130 -236,-150", (0, -1), phase)


for n in range(3):
    effects.add("FireBreath%d" % (n + 1), lambda p, phase=2.1 * n: breath(p, phase))
    effects.add("Blaze%d" % (n + 1), lambda p, phase=2.1 * n: blaze(p, phase))


@effects(outer=3, inner=1)
def Lightning1(p):
    p.poly(YELLOW, "20,0 44,0 30,60 52,60 26,118 44,118 0,210 12,136 -4,136 14,76 -4,76", 1, lit="none")


@effects(outer=3, inner=1)
def Lightning2(p):
    p.poly(YELLOW, "10,0 32,0 36,56 56,64 34,120 50,126 26,210 22,140 4,134 18,82 -2,74", 1, lit="none")


@effects(outer=2.4, inner=1)
def ElectricArc(p):
    p.line(SKY, "0,10 16,0 24,18 40,4 48,20 66,6", 7)
    p.line(WHITE, "0,10 16,0 24,18 40,4 48,20 66,6", 3)


@effects(sheet=(226, 226), ink="#58c8ee", outer=2, inner=2)
def ShieldBubble(p):
    """Half its size in the game, where it is drawn large."""
    p.dot("#9fe8ff", 0, 0, 108, alpha=0.22)
    p.line("#58c8ee", [(108 * math.cos(a / 20 * math.pi), 108 * math.sin(a / 20 * math.pi)) for a in range(41)], 5, curve=True, alpha=0.9)
    p.line("#ffffff", [(88 * math.cos(a / 20 * math.pi), 88 * math.sin(a / 20 * math.pi)) for a in range(-17, -11)], 9, curve=True, alpha=0.85)
    p.dot("#ffffff", -88 * math.cos(0.25), -88 * math.sin(0.25), 5, alpha=0.85)


for number, colour in enumerate((RED, YELLOW, GREEN, BLUE, PINK), 1):
    effects.add("Confetti%d" % number, lambda p, colour=colour: p.poly(colour, "0,0 26,5 23,19 -3,14", 2, lit="none"))
