"""Swords, knives and axes, 120 to 220 px, handle left, edge down."""
from gallery import weapons
from picture import *

TURN = -45
EDGE = light(STEEL, 0.75)


@weapons(TURN)
def Tomahawk(p):
    with p.at(34, 8, 60):
        p.blob(RED, "0,0 12,-7 30,-4 36,0 30,4 12,7", lit="none")
    p.bar(WOOD, "0,10 104,10", 9)
    p.poly(STEEL, "88,-8 98,-4 98,20 108,46 88,54 66,44 76,20 76,-4", 4, lit="left")
    p.line(EDGE, "106,45 88,52 68,44", 3.4, curve=True)
    for x in (80, 87, 94):
        p.line(RED, [(x, 3), (x, 17)], 3.4)
    for x in (18, 26):
        p.line(TEAL, [(x, 6), (x, 14)], 4)


@weapons(TURN)
def HandAxe(p):
    p.blob(RED, "0,2 20,4 70,2 150,4 176,6 176,22 150,22 70,20 20,26 0,30 -6,16", lamp=0.25, dim=0.6)
    p.poly(BLACK, "-6,4 26,5 26,25 -4,30 -8,16", 6)
    p.poly(STEEL, "140,-8 172,-8 174,24 192,62 160,74 124,62 140,24", 6, lit="left")
    p.poly(EDGE, "122,60 160,72 194,60 186,47 160,55 131,47", 2, lit="none")
    p.dot(INK, 157, 12, 4)


@weapons(TURN)
def VikingAxe(p):
    p.bar(BROWN, "0,40 176,40", 13)
    for x in (18, 28, 38, 48):
        p.line(GOLD, [(x, 35), (x - 5, 45)], 4)
    p.oval(GOLD, -2, 40, 9)
    blade = "150,46 142,64 112,82 152,94 196,80 174,62 170,46"
    p.poly(STEEL, blade, 4, lit="left")
    p.poly(STEEL, [(float(x), 80 - float(y)) for x, y in (c.split(",") for c in blade.split())], 4, lit="left")
    p.line(EDGE, "118,83 152,91 190,80", 4, curve=True)
    p.line(EDGE, "118,-3 152,-11 190,0", 4, curve=True)
    p.rect(GOLD, 146, 26, 28, 28, 5)
    p.oval(RED, 160, 40, 8)


@weapons(TURN)
def Machete(p):
    p.poly(STEEL, "50,2 150,0 194,4 206,18 190,34 120,36 50,26", 6, lamp=0.12, dim=0.7)
    p.line(shade(STEEL, 0.35), "60,9 186,11", 3)
    p.poly(WOOD, "0,2 18,0 54,2 56,26 40,24 12,32 -4,28", 7)
    for x in (16, 30, 44):
        p.dot(INK, x, 13, 2.8)


@weapons(TURN)
def ButcherKnife(p):
    p.poly(STEEL, "48,0 146,0 156,10 154,62 146,68 48,66 42,54 42,6", 6, lamp=0.15, dim=0.78,
           holes=["132,9 143,9 143,20 132,20"])
    p.line(EDGE, "52,61 146,63", 3.4)
    p.poly(BROWN, "-2,6 46,4 46,26 34,24 8,30 -4,26", 6)
    for x in (10, 24, 38):
        p.dot(GOLD, x, 15, 2.8)


@weapons(TURN)
def MedievalDagger(p):
    p.poly(STEEL, "56,12 140,14 158,23 140,32 56,34", 2, lamp=0.05, dim=0.5)
    p.line(shade(STEEL, 0.4), "64,23 122,23", 4)
    p.rect(PURPLE, 10, 14, 42, 18, 5)
    for x in (18, 28, 38):
        p.line(GOLD, [(x, 16), (x + 4, 30)], 3)
    p.poly(GOLD, "46,-4 56,-6 62,6 62,40 56,52 46,50 50,23", 5)
    p.oval(GOLD, 5, 23, 11)
    p.oval(RED, 5, 23, 5, lit="none")


@weapons(TURN)
def Dagger(p):
    p.poly(STEEL, "44,8 104,6 132,20 104,28 44,28", 3, lamp=0.12, dim=0.55)
    p.rect(BLACK, 0, 9, 42, 18, 6)
    for x in (12, 22, 32):
        p.line(STEEL, [(x, 13), (x, 23)], 3)
    p.rect(RED, 38, 0, 10, 36, 4)


@weapons(TURN)
def SamuraiSword(p):
    p.poly(STEEL, [(58, 13, 1), (110, 13, 40), (168, 7, 60), (222, -8, 1), (214, 6, 8), (170, 21, 60), (110, 28, 40), (58, 28, 1)], 1,
           lamp=0, dim=0.58)
    p.line(WHITE, "66,24 112,23 168,16 206,4", 3, curve=True)
    p.rect(BLACK, -2, 13, 58, 15, 5)
    for x in (6, 18, 30, 42):
        p.flat(RED, [(x, 20.5), (x + 5, 16), (x + 10, 20.5), (x + 5, 25)], 0.5)
    p.oval(GOLD, 58, 20, 6, 16, lit="none")


@weapons(TURN)
def EnergySword(p):
    """The blade is a bolt of lightning."""
    p.poly(SKY, "52,10 104,-8 100,8 152,-10 148,6 222,2 158,38 162,24 110,46 114,30 52,36", 3, lit="none")
    p.flat(WHITE, "60,16 94,4 91,17 143,0 138,15 190,10 168,22 172,14 120,34 124,21 60,29", 1)
    p.poly(PURPLE, "0,12 20,6 50,4 58,23 50,42 20,40 0,34", 7)
    p.rect(DARK, 12, 16, 26, 14, 4)
    p.dot(LIME, 25, 23, 4)


FLAMES = "46,8 60,-14 70,2 88,-22 98,0 122,-18 130,2 156,-16 162,6 200,4 222,22 196,36 160,36 150,52 132,38 114,54 104,38 82,52 74,38 56,48 46,34"


@weapons(TURN)
def FireSword(p):
    p.poly(RED, FLAMES, 5, lit="none")
    with p.at(21, 4.5, 0, 0.82):
        p.flat(ORANGE, FLAMES, 4)
    p.poly(YELLOW, "50,13 184,13 206,21 184,29 50,29", 3, lamp=0.4, dim=1)
    p.rect(BROWN, 2, 13, 44, 16, 5)
    p.poly(GOLD, "42,-4 52,-4 56,21 52,46 42,46 44,21", 4)
    p.oval(RED, 2, 21, 9)


@weapons(TURN)
def FireballSword(p):
    """The handle and its rod; balls of fire sit on it."""
    p.bar(STEEL, "50,24 196,24", 7)
    for x in (78, 114, 150, 186):
        p.oval(ORANGE, x, 24, 19)
        p.flat(YELLOW, [(x - 10, 28), (x - 5, 16), (x, 22), (x + 5, 12), (x + 10, 26), (x + 2, 35)], 4)
    p.rect(NAVY, 2, 15, 46, 18, 6)
    for x in (14, 24, 34):
        p.line(SKY, [(x, 18), (x, 30)], 3)
    p.rect(GOLD, 44, 4, 10, 40, 4)


@weapons(TURN)
def CloudSword(p):
    """Broad as a door, with a little cloud for a guard."""
    p.poly(SKY, "56,-4 190,-8 228,17 190,42 56,38", 4, lamp=0.12, dim=0.62)
    p.line(WHITE, "72,17 196,17", 5)
    p.rect(NAVY, -4, 8, 52, 17, 6)
    for x in (8, 20, 32):
        p.line(SKY, [(x, 11), (x + 4, 22)], 3.4)
    for x, y, r in ((55, -6, 12), (50, 8, 13), (50, 26, 13), (56, 40, 12), (64, 17, 16)):
        p.oval(WHITE, x, y, r, lit="none")
    p.flat(WHITE, "48,-6 60,-10 68,12 66,26 60,44 48,38", 6)


@weapons(TURN)
def Scythe(p):
    p.bar(PURPLE, "0,36 60,42 130,34 206,40", 9, curve=True)
    p.poly(STEEL, "200,32 216,36 212,66 186,96 146,112 112,110 152,94 178,72 192,46", 3, lit="right", lamp=0.1, dim=0.75)
    p.line(EDGE, "124,108 154,94 180,72 193,50", 3, curve=True)
    p.rect(GOLD, 190, 28, 22, 20, 5)
    p.bar(DARK, "70,40 78,60", 8)
    p.oval(WHITE, 222, 38, 13)
    p.dot(INK, 220, 34, 3)
    p.dot(INK, 220, 43, 3)
