"""Animals and other living things, 50 to 220 px, looking right."""
from gallery import weapons
from picture import *
from weapons.thrown import around


def eye(p, x, y, r=7, look=(2, 0), lid=None):
    p.oval(WHITE, x, y, r, lit="none")
    p.dot(INK, x + look[0], y + look[1], r * 0.45)
    if lid:
        p.line(INK, [(x - r - 1, y - r * lid), (x + r + 1, y - r * 0.2)], 4)


@weapons()
def Bee(p):
    """The hive, with one of its bees."""
    p.bar(BROWN, "50,-8 50,6", 8)
    for x, y, w in ((50, 76, 24), (50, 62, 40), (50, 44, 48), (50, 26, 42), (50, 10, 26)):
        p.oval(GOLD, x, y, w, 13, lit="top", lamp=0.25)
    p.oval(INK, 50, 54, 12, 10, lit="none")
    p.oval(SKY, 98, 2, 9, 12, lit="none")
    p.oval(YELLOW, 100, 18, 15, 11)
    p.line(INK, "96,9 96,27", 4)
    p.line(INK, "104,9 104,27", 4)
    p.dot(INK, 111, 16, 2)


@weapons(scale=0.7)
def Mosquito(p):
    p.oval(SKY, 34, -2, 11, 24, lit="none")
    p.oval(SKY, 52, 0, 9, 22, lit="none")
    for x in (34, 46, 56):
        p.line(INK, [(x, 40), (x - 8, 52), (x - 4, 68)], 3.6)
    p.blob(RED, "-6,40 12,22 40,20 56,30 44,44 14,50", lamp=0.25)
    for x in (12, 26):
        p.line(shade(RED, 0.5), [(x, 25), (x + 3, 45)], 3)
    p.oval(PURPLE, 66, 26, 15)
    p.bar(DARK, "80,32 108,46", 3)
    eye(p, 70, 21, 6.5, (1.5, 1))


def virus(p, colour):
    for turn in range(0, 360, 45):
        with p.at(40, 40, turn):
            p.bar(colour, "26,0 38,0", 5)
            p.oval(colour, 41, 0, 6)
    p.oval(colour, 40, 40, 29)
    eye(p, 31, 35, 7, (1, 1), 0.9)
    p.oval(WHITE, 50, 35, 7, lit="none")
    p.dot(INK, 49, 36, 3)
    p.line(INK, "42,30 58,25", 4)
    p.line(INK, "28,51 34,48 40,52 46,48 52,51", 3, curve=True)


@weapons(scale=0.75)
def FluVirus(p):
    virus(p, LIME)


@weapons()
def Spider(p):
    for side in (-1, 1):
        for i, (x, y) in enumerate(((46, -22), (56, -4), (56, 18), (46, 38))):
            knee = (40 + side * (x - 14), 40 + y * 0.5 - 10 + i * 2)
            p.bar(DARK, [(40 + side * 14, 38), knee, (40 + side * x, 40 + y + 10)], 5)
    p.oval(DARK, 40, 36, 27)
    p.flat(RED, "33,14 47,14 41,22 47,30 33,30 39,22", 1)
    for x, y, r in ((30, 42, 7), (50, 42, 7)):
        eye(p, x, y, r, (0, 1.5))
    p.poly(WHITE, "32,56 38,56 35,64", 0.5, lit="none")
    p.poly(WHITE, "42,56 48,56 45,64", 0.5, lit="none")


@weapons()
def DanglingSpider(p):
    p.bar(WHITE, "40,-70 40,12", 2.6)
    for side in (-1, 1):
        for y in (-16, -2, 14):
            p.bar(PURPLE, [(40 + side * 14, 34 + y * 0.4), (40 + side * 34, 24 + y), (40 + side * 40, 42 + y)], 5)
    p.oval(PURPLE, 40, 20, 20)
    p.oval(PURPLE, 40, 44, 17)
    eye(p, 33, 43, 6, (0, 1.5))
    eye(p, 47, 43, 6, (0, 1.5))
    p.dot(LIME, 40, 14, 5)


@weapons()
def Crabs(p):
    for side in (-1, 1):
        for dy in (0, 9, 18):
            p.bar(RED, [(48 + side * 26, 40 + dy), (48 + side * 44, 44 + dy), (48 + side * 48, 56 + dy)], 5)
        p.bar(RED, [(48 + side * 28, 32), (48 + side * 46, 22)], 7)
        with p.at(48 + side * 50, 12, side * -18):
            p.poly(RED, "-13,10 -14,-8 -4,-16 0,-2 6,-16 14,-6 12,10 0,16", 5)
        p.bar(RED, [(48 + side * 9, 26), (48 + side * 10, 12)], 4)
        eye(p, 48 + side * 10, 8, 7, (side * -1.5, 1.5))
    p.blob(RED, "14,40 26,24 48,20 70,24 82,40 70,58 48,63 26,58", lamp=0.22)
    p.line(INK, "38,46 48,51 58,46", 3.4, curve=True)


@weapons(scale=0.9)
def Crow(p):
    p.poly(DARK, "-20,58 6,40 16,56 -8,72", 4)
    for x in (44, 58):
        p.bar(ORANGE, [(x, 68), (x, 86), (x + 8, 88)], 4)
    p.blob(DARK, "0,52 20,30 46,20 54,2 74,-6 92,6 90,28 82,54 58,72 24,70", lit="top", lamp=0.12)
    p.blob(GUN, "8,50 30,34 56,38 50,58 26,62", lamp=0)
    p.poly(ORANGE, "90,2 122,16 92,22", 3)
    eye(p, 78, 8, 7, (2, 0), 0.8)


@weapons(scale=0.8)
def HomingChicken(p):
    for x in (42, 56):
        p.bar(ORANGE, [(x, 74), (x, 92), (x + 9, 92)], 4.5)
    p.poly(WHITE, "-12,16 10,28 14,50 -6,44 -16,32", 4)
    for x, y in ((66, -16), (76, -19), (86, -13)):
        p.oval(RED, x, y, 7, 9, lit="none")
    p.blob(WHITE, "4,40 26,38 52,36 58,6 72,-10 90,-2 92,18 88,52 70,74 42,80 14,68", lit="top", lamp=0, dim=0.72)
    p.blob(GREY, "18,50 42,46 56,54 44,66 26,64", lit="none")
    p.poly(ORANGE, "90,2 110,10 90,16", 3)
    p.oval(RED, 92, 24, 5.5, 8, lit="none")
    eye(p, 79, 4, 7, (2, 1))


@weapons()
def FlyingBird(p):
    p.poly(RED, "-16,30 10,34 12,46 -14,46", 3)
    p.blob(TEAL, "2,40 12,14 38,2 62,10 74,34 62,60 36,68 12,60", lit="ball")
    p.blob(CREAM, "40,40 62,38 64,54 46,66 32,62", lit="none")
    p.blob(NAVY, "0,42 22,30 42,40 26,56", lamp=0)
    p.poly(YELLOW, "70,26 98,34 70,44", 4)
    eye(p, 56, 24, 9, (2.5, 0))
    for x, turn in ((30, -120), (38, -90), (46, -60)):
        with p.at(x, 3, turn):
            p.bar(RED, "0,0 12,0", 4)


@weapons()
def FlyingPenguin(p):
    p.blob(NAVY, "14,34 -14,18 -24,34 -4,50 16,54", lit="none")
    p.blob(NAVY, "66,34 94,18 104,34 84,50 64,54", lit="none")
    p.oval(ORANGE, 26, 88, 13, 6, lit="none")
    p.oval(ORANGE, 54, 88, 13, 6, lit="none")
    p.blob(NAVY, "40,-8 62,2 70,30 68,64 56,84 24,84 12,64 10,30 18,2", lit="ball")
    p.blob(WHITE, "40,18 54,14 60,36 56,66 40,78 24,66 20,36 26,14", lit="none")
    eye(p, 30, 22, 7, (1.5, 1))
    eye(p, 50, 22, 7, (-1.5, 1))
    p.poly(ORANGE, "31,32 49,32 40,44", 3)


@weapons(scale=0.9)
def Blowfish(p):
    spikes = around(44, 44, *([50, 37] * 12))
    p.poly(TEAL, "-10,30 8,38 8,52 -10,62", 4)
    p.poly(YELLOW, spikes, 1, lit="ball")
    p.flat(CREAM, "10,52 30,60 60,60 78,52 68,72 44,81 20,72", 8)
    eye(p, 56, 32, 10, (2.5, 0))
    p.oval(RED, 74, 50, 6, 5, lit="none")
    p.blob(TEAL, "26,40 38,46 30,58 20,54", lit="none")


@weapons()
def Parasite(p):
    p.bar(PINK, "0,56 10,24 30,18 40,44 58,54 72,36", 17, curve=True)
    for x, y in ((6, 36), (22, 17), (38, 36), (52, 53)):
        p.line(shade(PINK, 0.4), [(x - 5, y + 3), (x + 5, y - 3)], 3)
    p.oval(PINK, 74, 28, 19)
    p.oval(INK, 80, 35, 9, lit="none")
    for x, y in ((75, 29), (81, 28), (86, 32)):
        p.flat(WHITE, [(x, y), (x + 5, y + 1), (x + 2, y + 7)], 0)
    eye(p, 70, 16, 6, (1.5, 0))


@weapons()
def BrainLeech(p):
    for i, x in enumerate((-16, -4, 8)):
        p.bar(PURPLE, [(20, 46), (x + 4, 56 + i * 4), (x, 70 + i * 5)], 7, curve=True)
    p.blob(PINK, "8,30 16,8 42,-2 70,4 84,24 78,46 52,56 22,52", lit="ball")
    for line in ("24,12 34,20 28,32 40,38", "46,2 50,14 62,16 60,28", "40,24 52,32 50,44"):
        p.line(shade(PINK, 0.42), line, 3.2, curve=True)
    eye(p, 70, 30, 8, (2, 0), 0.9)
    p.poly(WHITE, "64,50 70,50 67,60", 0.5, lit="none")
    p.poly(WHITE, "74,47 80,45 78,56", 0.5, lit="none")


def monkey_head(p, x, y):
    for side in (-1, 1):
        p.oval(BROWN, x + side * 27, y + 2, 10)
        p.dot(SKIN, x + side * 27, y + 2, 5)
    p.oval(BROWN, x, y, 26)
    p.blob(SKIN, [(x - 17, y - 8), (x - 8, y - 13), (x, y - 9), (x + 8, y - 13), (x + 17, y - 8), (x + 18, y + 12), (x, y + 22), (x - 18, y + 12)], lit="none")
    p.oval(INK, x - 8, y - 2, 3, 4, lit="none")
    p.oval(INK, x + 8, y - 2, 3, 4, lit="none")
    p.line(INK, [(x - 9, y + 10), (x, y + 14), (x + 9, y + 10)], 3, curve=True)


@weapons()
def Monkey(p):
    p.bar(BROWN, "20,76 -10,80 -18,56 -6,46", 6, curve=True)
    p.bar(BROWN, "28,50 2,40 0,18", 9, curve=True)
    p.bar(BROWN, "56,50 82,40 86,16", 9, curve=True)
    p.bar(BROWN, "34,84 30,98 22,100", 10)
    p.bar(BROWN, "52,84 56,98 64,100", 10)
    p.oval(BROWN, 43, 66, 23, 26)
    p.dot(SKIN, 43, 70, 13, 16)
    monkey_head(p, 43, 24)


@weapons()
def PoopMonkey(p):
    p.bar(BROWN, "28,50 6,62 2,80", 9, curve=True)
    p.bar(BROWN, "56,50 82,40 88,16", 9, curve=True)
    p.blob(shade(BROWN, 0.15), "72,12 76,0 88,-16 98,-2 106,12 90,18", lit="none")
    p.line(INK, "79,2 99,1", 2.4)
    p.bar(BROWN, "34,84 30,98 22,100", 10)
    p.bar(BROWN, "52,84 56,98 64,100", 10)
    p.oval(BROWN, 43, 66, 23, 26)
    p.dot(SKIN, 43, 70, 13, 16)
    monkey_head(p, 43, 24)


@weapons(scale=1.7)
def ExplodingWhale(p):
    p.blob(BLUE, "-6,56 -30,40 -44,14 -28,12 -14,24 -8,4 6,8 12,40", lit="none")
    p.blob(BLUE, "-4,50 20,44 50,14 100,-2 160,6 196,40 200,76 176,104 100,112 36,102", lit="ball")
    p.flat(CREAM, "30,92 90,80 198,74 176,102 100,110 40,100", 6)
    for x in (70, 96, 122, 148):
        p.line(shade(CREAM, 0.3), [(x, 86), (x + 4, 104)], 3)
    p.blob(NAVY, "84,78 112,82 106,116 90,112", lit="none")
    p.line(INK, "140,66 166,72 198,66", 4, curve=True)
    eye(p, 160, 48, 10, (2, 1))
    p.bar(SKY, "104,-4 102,-26 84,-34", 6, curve=True)
    p.bar(SKY, "106,-4 110,-26 128,-34", 6, curve=True)


@weapons()
def FrogMagic(p):
    p.poly(PURPLE, "12,4 36,-4 54,-44 62,-10 84,8 48,14", 4)
    p.flat(YELLOW, around(52, -10, *([8, 3.4] * 5)), 0)
    p.oval(GREEN, 12, 70, 18, 12)
    p.oval(GREEN, 84, 70, 18, 12)
    p.blob(GREEN, "6,44 22,16 48,12 74,16 90,44 80,70 48,80 16,70", lit="ball")
    for x in (27, 69):
        p.oval(GREEN, x, 18, 14)
        eye(p, x, 18, 9, (0, 1.5))
    p.line(INK, "18,46 34,54 48,56 62,54 78,46", 4, curve=True)
    p.blob(LIME, "30,64 48,61 66,64 62,76 48,79 34,76", lit="none")


@weapons(scale=1.6)
def MarioPlant(p):
    """A flytrap with a temper."""
    p.bar(LEAF, "40,128 46,100 36,74 42,52", 10, curve=True)
    p.blob(GREEN, "40,124 16,96 -8,100 6,122", lamp=0.3)
    p.blob(GREEN, "42,122 66,92 92,98 78,120", lamp=0.3)
    p.blob(PURPLE, "0,30 8,2 34,-14 66,-8 96,4 50,28", lit="top")
    p.blob(PURPLE, "0,30 50,30 98,48 76,64 40,68 10,56", lit="top", lamp=0)
    p.flat(PINK, "12,28 50,20 88,6 50,30 88,46 46,36", 3)
    for x, y in ((50, 18), (63, 13), (77, 8)):
        p.poly(CREAM, [(x, y), (x + 9, y - 4), (x + 7, y + 10)], 0.5, lit="none")
    for x, y in ((50, 37), (63, 41), (77, 45)):
        p.poly(CREAM, [(x, y), (x + 9, y + 3), (x + 7, y - 9)], 0.5, lit="none")
    eye(p, 36, 2, 8, (2, 1), 0.9)
    for x, y in ((18, 14), (24, 52), (46, 56)):
        p.dot(LIME, x, y, 4)


def flower_pot(p):
    p.poly(ORANGE, "-34,0 34,0 26,54 -26,54", 5, lit="left")
    p.rect(ORANGE, -40, -8, 80, 18, 4, lit="left")


def toothy_bud(p):
    """Looks up."""
    p.blob(LIME, "0,28 -30,14 -38,-18 -22,-46 -8,-34 0,-52 8,-34 22,-46 38,-18 30,14", lit="left", lamp=0.3)
    p.flat(INK, "-22,-22 -11,-30 0,-22 11,-30 22,-22 14,-8 -14,-8", 2)
    for x in (-12, 0, 12):
        p.flat(WHITE, [(x - 5, -8), (x + 5, -8), (x, -18)], 0)
    eye(p, -13, 6, 7, (1, -2.5), 0.9)
    eye(p, 13, 6, 7, (-1, -2.5))


@weapons(scale=2)
def BeanStalk(p):
    p.bar(GREEN, "0,100 8,70 -6,44 0,20", 10, curve=True)
    for side in (-1, 1):
        p.blob(LIME, [(0, 78), (side * 22, 52), (side * 50, 58), (side * 30, 80)], lamp=0.3)
    with p.at(0, 96, 0, 0.9):
        flower_pot(p)
    toothy_bud(p)
