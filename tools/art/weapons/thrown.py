"""Things that are thrown and mostly stick, points to the right, 50 to 140 px."""
from gallery import weapons
from picture import *


def around(cx, cy, *radii, start=-90.0):
    """Corners of a star: the radii repeat around the centre."""
    n = len(radii)
    return [(cx + r * math.cos(math.radians(start + 360 * i / n)),
             cy + r * math.sin(math.radians(start + 360 * i / n))) for i, r in enumerate(radii)]


@weapons(-30)
def Dart(p):
    p.poly(RED, "0,0 20,0 34,10 20,20 0,20 8,10", 3)
    p.line(shade(RED, 0.5), "8,10 28,10", 2.6)
    p.rect(STEEL, 30, 7, 18, 6, 1)
    p.rect(GOLD, 46, 4, 22, 12, 4)
    p.poly(STEEL, "66,7 92,10 66,13", 0.5, lit="none")


@weapons()
def Shuriken(p):
    p.poly(STEEL, around(34, 34, *([36, 11] * 4)), 1.5)
    p.line(light(STEEL, 0.7), "34,34 34,8", 2)
    p.line(light(STEEL, 0.7), "34,34 8,34", 2)
    p.oval(DARK, 34, 34, 7, lit="none")


@weapons()
def NinjaStar(p):
    tips = around(34, 34, *([36, 20, 12] * 3))
    p.poly(GUN, tips, 2)
    for turn in (0, 120, 240):
        with p.at(34, 34, turn):
            p.flat(RED, "-4,-20 0,-30 4,-20 0,-14", 1)
    p.oval(STEEL, 34, 34, 8, lit="none")
    p.dot(INK, 34, 34, 3)


@weapons()
def Boomarang(p):
    p.poly(WOOD, "0,8 8,0 46,14 84,0 92,8 90,14 54,44 38,44 2,14", 8)
    for x in (17, 25):
        p.line(RED, [(x, 8 + (x - 17) * 0.3), (x - 5, 17 + (x - 17) * 0.8)], 4)
        p.line(RED, [(92 - x, 8 + (x - 17) * 0.3), (97 - x, 17 + (x - 17) * 0.8)], 4)
    p.flat(YELLOW, around(46, 28, *([7, 3] * 5)), 0.5)


@weapons(-30)
def ExplodingKunai(p):
    p.poly(CREAM, "12,16 34,14 42,46 18,50", 2, lit="none")
    p.line(RED, "24,22 28,42", 4)
    p.line(RED, "19,30 35,27", 4)
    p.ring(STEEL, 8, 10, 7, 7, 4.5)
    p.rect(RED, 14, 6, 36, 9, 3)
    for x in (22, 30, 38):
        p.line(INK, [(x, 7), (x + 3, 14)], 2)
    p.poly(STEEL, "48,10 64,-2 110,10 64,22", 2, lamp=0, dim=0.5)


@weapons(-30)
def Needle(p):
    p.rect(WHITE, 0, 2, 7, 26, 3)
    p.rect(WHITE, 6, 12, 26, 6, 2)
    p.rect(SKY, 28, 3, 58, 24, 5)
    p.box(RED, 46, 7, 37, 16, 2)
    for x in (38, 47, 56, 65):
        p.line(INK, [(x, 5), (x, 11)], 2)
    p.rect(GREY, 26, -2, 7, 34, 3)
    p.rect(GREY, 85, 9, 12, 12, 3)
    p.poly(STEEL, "96,13 132,15 96,17", 0.5, lit="none")


@weapons()
def Thumbtack(p):
    p.poly(STEEL, "22,34 28,34 25,64", 0.5, lit="none")
    p.blob(RED, "0,30 6,24 25,20 44,24 50,30 44,36 25,39 6,36")
    p.poly(RED, "13,4 37,4 33,28 17,28", 3, lit="left")
    p.oval(RED, 25, 3, 16, 6, lit="none")
    p.dot(light(RED), 20, 2, 6, 2)


@weapons(-12)
def PokerCard(p):
    p.rect(WHITE, 0, 0, 50, 70, 6, lamp=0, dim=1)
    p.flat(RED, "25,24 36,17 42,27 25,52 8,27 14,17", 8)
    for x, y in ((10, 11), (40, 59)):
        p.flat(RED, [(x, y - 6), (x + 5, y), (x, y + 6), (x - 5, y)], 0.5)


@weapons(-40)
def Pencil(p):
    p.rect(PINK, 0, 0, 16, 17, 5)
    p.rect(STEEL, 12, 0, 13, 17, 1)
    p.rect(YELLOW, 24, 0, 74, 17, 1, lamp=0.33, dim=0.66)
    p.poly(TAN, "97,0 124,8.5 97,17", 2, lamp=0)
    p.flat(INK, "115,5 126,8.5 115,12", 1)


@weapons()
def SeaUrchin(p):
    p.poly(PURPLE, around(36, 36, *([40, 20] * 13)), 0.5, lit="none")
    p.oval(PURPLE, 36, 36, 22)
    for x in (28, 44):
        p.oval(WHITE, x, 34, 7, 8, lit="none")
        p.dot(INK, x + 1.5, 35, 3)
    p.line(INK, "31,47 36,49 41,47", 2.6, curve=True)


@weapons()
def GlowingDisc(p):
    p.oval(SKY, 36, 36, 36, lit="none")
    p.oval(WHITE, 36, 36, 29, lit="none")
    p.oval(NAVY, 36, 36, 23, lit="none")
    p.oval(SKY, 36, 36, 9, lit="none")
    p.line(SKY, "20,29 27,21 34,18", 3.4, curve=True)


@weapons(-35)
def Arrow(p):
    p.bar(WOOD, "12,14 108,14", 6)
    p.poly(RED, "-4,2 20,2 32,14 8,14", 2)
    p.poly(RED, "-4,26 20,26 32,14 8,14", 2, lamp=0, dim=0.4)
    p.poly(STEEL, "102,2 130,14 102,26 108,14", 1, lamp=0, dim=0.5)


@weapons(-35)
def Sai(p):
    p.bar(GOLD, "72,-10 50,-12 42,10 42,18 50,40 72,38", 6, curve=True)
    p.oval(GOLD, 2, 14, 7)
    p.rect(RED, 6, 8, 36, 12, 4)
    for x in (14, 22, 30):
        p.line(shade(RED, 0.5), [(x, 9), (x + 4, 19)], 2.4)
    p.poly(STEEL, "40,8 60,8 134,14 60,20 40,20", 2, lamp=0, dim=0.5)


@weapons()
def Coin(p):
    p.oval(GOLD, 30, 30, 30)
    p.oval(GOLD, 30, 30, 20, lit="none")
    p.flat(ORANGE, around(30, 31, *([14, 6] * 5)), 1)


@weapons()
def WaterBalloon(p):
    p.poly(BLUE, "24,62 38,62 42,74 20,74", 3, lit="none")
    p.blob(BLUE, "31,0 52,8 62,30 52,52 31,66 10,52 0,30 10,8", lit="ball")
    p.flat(light(BLUE, 0.5), "8,38 20,34 32,39 44,34 54,38 48,50 31,60 14,50", curve=True, alpha=0.5)


@weapons()
def SportBalls(p):
    p.oval(ORANGE, 33, 33, 33)
    p.line(INK, "33,1 33,65", 3)
    p.line(INK, "1,33 65,33", 3)
    p.line(INK, "11,10 22,33 11,56", 3, curve=True)
    p.line(INK, "55,10 44,33 55,56", 3, curve=True)


@weapons()
def Caltrops(p):
    p.poly(STEEL, "22,30 30,-2 38,30", 1, lit="left")
    p.poly(STEEL, "26,24 36,34 -2,54", 1, lamp=0, dim=0.5)
    p.poly(STEEL, "34,24 24,34 62,54", 1, lamp=0, dim=0.5)
    p.poly(GUN, "24,28 36,28 34,62", 1, lit="left")
    p.oval(STEEL, 30, 31, 9)


@weapons()
def CaptShield(p):
    """Round, with a ship's wheel."""
    p.oval(TEAL, 48, 48, 48)
    p.oval(CREAM, 48, 48, 35, lit="none")
    p.oval(TEAL, 48, 48, 24, lit="none")
    for turn in range(0, 180, 45):
        with p.at(48, 48, turn):
            p.bar(GOLD, "0,-24 0,24", 4)
    p.ring(GOLD, 48, 48, 15, 15, 5)
    p.oval(GOLD, 48, 48, 6)


@weapons()
def WoodenBox(p):
    p.rect(WOOD, 0, 0, 96, 96, 4, lit="none")
    for y in (32, 64):
        p.line(BROWN, [(10, y), (86, y)], 3)
    p.poly(WOOD, "14,4 92,82 82,92 4,14", 1, lit="none")
    for x, y, w, h in ((0, 0, 96, 16), (0, 80, 96, 16), (0, 0, 16, 96), (80, 0, 16, 96)):
        p.rect(WOOD, x, y, w, h, 3, lamp=0, dim=0.7 if h == 16 else 1)
    for x in (8, 88):
        for y in (8, 88):
            p.dot(INK, x, y, 2.6)


@weapons()
def Lightbulb(p):
    p.blob(YELLOW, "30,0 50,8 59,28 50,46 42,60 18,60 10,46 1,28 10,8", lit="ball")
    p.line(ORANGE, "22,56 20,36 26,42 30,34 34,42 40,36 38,56", 3)
    p.rect(STEEL, 16, 58, 28, 9, 3)
    p.rect(STEEL, 18, 66, 24, 8, 3)
    p.rect(DARK, 24, 73, 12, 7, 3)


@weapons()
def Stickers(p):
    """A peeling smiley on its backing."""
    p.oval(YELLOW, 34, 34, 34)
    p.oval(INK, 24, 27, 3.4, 5.4, lit="none")
    p.oval(INK, 44, 27, 3.4, 5.4, lit="none")
    p.line(INK, "18,40 26,50 40,50 50,40", 4, curve=True)
    p.poly(WHITE, "40,66 66,38 44,42", 4)


@weapons()
def PoopOnStick(p):
    p.bar(WOOD, "36,60 36,124", 8)
    p.blob(BROWN, "2,58 8,44 36,40 64,44 70,58 62,68 36,71 10,68", lamp=0)
    p.blob(BROWN, "12,40 20,26 38,24 54,28 60,40 50,49 36,50 20,49", lamp=0)
    p.blob(BROWN, "22,22 30,12 32,0 44,8 50,20 44,30 30,31", lamp=0)
    for x in (28, 45):
        p.oval(WHITE, x, 41, 5, 6, lit="none")
        p.dot(INK, x + 1, 42, 2.2)
    p.line(INK, "27,55 36,59 45,55", 3, curve=True)
