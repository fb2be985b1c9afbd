"""What sticks, drips and stains. Splats in white are there to be tinted."""
import random

from gallery import effects
from picture import *
from weapons.thrown import around

FINE = dict(outer=2.8, inner=1.8)


def splat(p, colour, size, seed, arms=9, lit="ball"):
    """A blot with rounded arms and a few loose drops."""
    dice = random.Random(seed)
    rim = []
    for i in range(arms):
        a = 2 * math.pi * i / arms
        step = math.pi / arms
        long = size * dice.uniform(0.8, 1.1)
        for turn, r in ((-0.25, long * 0.93), (0, long), (0.25, long * 0.93), (1, size * 0.56)):
            rim.append((r * math.cos(a + turn * step), r * math.sin(a + turn * step)))
    p.blob(colour, rim, lit=lit)
    for i in range(3):
        a = 2 * math.pi * (i + dice.random() * 0.6) / 3 + math.pi / arms
        p.oval(colour, size * 1.12 * math.cos(a), size * 1.12 * math.sin(a), size * dice.uniform(0.08, 0.13), lit="none")


@effects(**FINE)
def SplatTomato(p):
    splat(p, RED, 42, 3)
    for i in range(6):
        a = math.pi / 3 * i
        p.dot(YELLOW, 18 * math.cos(a), 18 * math.sin(a), 3, 2)
    p.dot(ORANGE, 0, 0, 8)


@effects(**FINE)
def SplatEgg(p):
    splat(p, WHITE, 42, 5, 7, "none")
    p.oval(YELLOW, 2, 0, 17)
    for x, y, turn in ((-28, 22, 20), (30, -20, 70)):
        with p.at(x, y, turn):
            p.poly(CREAM, "-9,-5 0,-8 9,-4 4,5 -5,6", 1)


@effects(**FINE)
def SplatPaint(p):
    splat(p, WHITE, 44, 8)


for n, (size, seed, arms) in enumerate(((34, 12, 11), (36, 5, 9), (32, 21, 13))):
    # Its rim is a darker shade of the tint: many lie over one another.
    effects.add("PaintballSplash%d" % n, lambda p, look=(size, seed, arms): splat(p, WHITE, *look), ink="#b4afc2", **FINE)


@effects(**FINE)
def SplatSnow(p):
    splat(p, WHITE, 30, 9, 8)
    p.line("#bfe4f7", "-10,-4 0,-12 10,-4 2,6 -8,8", 4, curve=True)


@effects(**FINE)
def SplatMud(p):
    splat(p, BROWN, 36, 15, 8)


@effects(**FINE)
def SplatCake(p):
    splat(p, PINK, 38, 21, 8)
    p.blob(CREAM, "-16,-6 0,-18 18,-8 14,12 -8,14", lit="none")
    p.oval(RED, 3, -4, 8)


@effects(**FINE)
def SplatBlood1(p):
    splat(p, WHITE, 30, 31, 8)


@effects(**FINE)
def SplatBlood2(p):
    splat(p, WHITE, 22, 35, 7)


def drop(p, colour):
    p.blob(colour, "0,-18 5,-8 10,2 7,11 0,14 -7,11 -10,2 -5,-8", lit="ball")


@effects(**FINE)
def BloodDrop(p):
    drop(p, RED)


@effects(**FINE)
def Drop(p):
    """White, to be tinted."""
    drop(p, WHITE)


@effects(**FINE)
def BloodGear(p):
    p.poly(STEEL, around(0, 0, *([15, 15, 11, 11] * 8)), 1)
    p.dot(INK, 0, 0, 4.5)


@effects(outer=0, inner=0)
def BulletHole(p):
    """The rim is white and takes the tint."""
    p.flat(WHITE, around(0, 0, *([15, 10] * 7)), 3)
    p.dot("#b9b3c6", 0, 0, 9.5)
    p.dot(INK, 0, 0, 7)


@effects(outer=0, inner=0)
def Crack(p):
    for line in ("0,0 14,-10 20,-26 36,-34", "0,0 -18,-6 -26,-20", "0,0 -14,14 -12,30 -26,40", "0,0 16,12 34,14 40,28", "14,-10 34,-8"):
        p.line(INK, line, 3.4)


@effects(outer=0, inner=0)
def Scorch(p):
    p.flat(INK, [(r * math.cos(i * math.pi / 9), r * 0.9 * math.sin(i * math.pi / 9)) for i, r in enumerate([44, 30] * 9)],
           curve=True, alpha=0.55)
    p.dot(INK, 0, 0, 20, 18, alpha=0.5)


@effects(**FINE)
def Puddle(p):
    """White, to be tinted."""
    p.blob(WHITE, "-60,0 -40,-12 0,-14 44,-10 62,2 40,12 -6,14 -44,11", lamp=0.3)


@effects(**FINE)
def TomatoDrip(p):
    p.blob(RED, "-10,-16 10,-16 9,4 5,16 -5,16 -9,4", lit="left")
