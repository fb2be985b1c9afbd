"""Food that is thrown, 50 to 110 px."""
from gallery import details, weapons
from picture import *


def leaf(p, x, y, turn, length=20, colour=GREEN):
    with p.at(x, y, turn):
        h = length * 0.32
        p.blob(colour, [(0, 0), (length * 0.5, -h), (length, 0), (length * 0.5, h)], lit="none")
        p.line(shade(colour, 0.4), [(3, 0), (length * 0.7, 0)], 2)


@weapons()
def Apple(p):
    p.bar(BROWN, "30,14 33,2", 5)
    leaf(p, 34, 8, -18, 21)
    p.blob(RED, "30,13 42,9 56,16 60,32 52,52 40,59 30,56 20,59 8,52 0,32 4,16 18,9", lit="ball")
    p.line(shade(RED, 0.5), "24,15 30,18 36,15", 2.6, curve=True)


@weapons()
def Tomato(p):
    p.blob(RED, "30,9 48,10 62,24 61,40 48,53 30,56 12,53 -1,40 -2,24 12,10", lit="ball")
    with p.at(31, 11):
        for turn in (-10, 40, 90, 140, 190):
            leaf(p, 0, 0, turn, 17, LEAF)
    p.bar(LEAF, "31,11 34,1", 5)


@weapons()
def Egg(p):
    p.blob(CREAM, "24,0 38,12 46,34 38,52 24,57 10,52 2,34 10,12", lit="ball")
    for x, y, r in ((15, 32, 2), (30, 44, 2.4), (35, 30, 1.8), (23, 21, 1.6)):
        p.dot(shade(CREAM, 0.4), x, y, r)


@weapons()
def Kiwi(p):
    p.oval("#a8744a", 30, 26, 31, 26)
    with p.at(36, 27):
        p.dot("#8a5734", 0, 0, 22, 21)
        p.dot(LIME, 0, 0, 19.5, 18.5)
        p.dot(GREEN, 0, 0, 15, 14)
        p.dot(CREAM, 0, 0, 6, 5.6)
        for i in range(10):
            a = i * math.pi / 5
            p.dot(INK, 10 * math.cos(a), 9.4 * math.sin(a), 1.9)


@weapons()
def Banana(p):
    p.blob(YELLOW, "6,2 14,0 18,16 32,32 54,38 70,34 74,40 62,54 38,58 14,46 2,24", lamp=0, dim=0.7)
    p.poly(BROWN, "4,-8 13,-9 15,6 6,7", 3, lit="none")
    p.poly(INK, "67,33 76,32 77,42 71,45", 3, lit="none")
    p.line(shade(YELLOW, 0.4), "11,12 18,30 34,44 56,47", 2.8, curve=True)


@weapons()
def Pinapple(p):
    for turn, length in ((-150, 26), (-30, 26), (-125, 34), (-55, 34), (-90, 42)):
        leaf(p, 32, 34, turn, length, GREEN)
    p.oval(GOLD, 32, 62, 27, 33)
    for y in (44, 56, 68, 80):
        for x in ((20, 32, 44) if y in (44, 80) else (14, 26, 38, 50)):
            p.flat(shade(GOLD, 0.42), [(x, y - 4), (x + 4, y), (x, y + 4), (x - 4, y)], 1)


@weapons()
def Pineapple(p):
    """The one that blows up: it wears a grenade's lever and ring."""
    for turn, length in ((-160, 22), (-120, 28), (-90, 32)):
        leaf(p, 30, 32, turn, length)
    p.ring(STEEL, 58, 20, 9, 9, 4.5)
    p.oval(OLIVE, 32, 62, 27, 33)
    for y in (46, 59, 72, 85):
        for x in ((20, 33, 46) if y != 85 else (26, 39)):
            p.flat(shade(OLIVE, 0.42), [(x, y - 5), (x + 5, y), (x, y + 5), (x - 5, y)], 1)
    p.rect(STEEL, 22, 22, 24, 11, 3)
    p.bar(STEEL, "40,24 58,34 62,58", 6, curve=True)


@weapons()
def Watermelon(p):
    p.oval(GREEN, 52, 40, 52, 40, lit="ball")
    for x, bow in ((24, -15), (52, 0), (80, 15)):
        top = 40 - 38 * math.sqrt(max(0, 1 - ((x - 52) / 52) ** 2))
        low = 80 - top
        p.line(shade(GREEN, 0.55), [(x, top + 3), (x + bow - 3, 28), (x + bow + 3, 40), (x + bow - 3, 52), (x, low - 3)], 6, curve=True)
    p.bar(LEAF, "52,2 54,-7 62,-9", 5, curve=True)


@weapons()
def Dessert(p):
    p.poly(CREAM, "2,30 66,10 94,30 94,64 2,64", 5)
    p.poly(RED, "2,44 94,42 94,50 2,52", 1, lit="none")
    p.blob(PINK, "0,30 30,18 66,6 92,22 98,32 92,42 82,34 72,40 62,33 50,39 38,33 26,39 14,33 4,38")
    p.oval(RED, 62, 4, 12)
    p.bar(LEAF, "63,-6 69,-15", 4)


@details()
def CreamPie(p):
    """In its tin, from the side."""
    p.poly(STEEL, "6,34 98,34 86,58 18,58", 4)
    for x in range(20, 90, 11):
        p.line(shade(STEEL, 0.5), [(x, 40), (x + (52 - x) * -0.08, 53)], 2.2)
    p.blob(CREAM, "2,34 10,20 26,14 40,2 56,-4 70,6 82,14 96,20 102,34 88,40 70,37 52,41 34,37 16,40")
    p.oval(RED, 54, -10, 9)


@details()
def WholeCake(p):
    """Two floors high."""
    p.rect(CREAM, 0, 40, 124, 48, 8)
    p.rect(RED, 2, 60, 120, 9, 2, lit="none")
    p.blob(PINK, "-2,44 14,34 40,30 84,30 110,34 126,44 118,56 104,48 88,58 72,49 56,58 40,49 24,57 8,52")
    p.rect(CREAM, 26, 8, 72, 30, 7)
    p.blob(PINK, "24,12 36,2 62,-2 88,2 100,12 92,22 80,15 68,23 56,15 44,23 32,19")
    for x in (38, 62, 86):
        p.oval(RED, x, -4 if x == 62 else 0, 7)


@weapons()
def CanSoup(p):
    p.rect(STEEL, 0, 0, 54, 74, 6, lit="left")
    p.rect(RED, 0, 12, 54, 50, 1, lit="left")
    p.rect(WHITE, 0, 34, 54, 28, 1, lit="left")
    p.oval(ORANGE, 27, 47, 14, 8, lit="none")
    p.line(WHITE, "20,28 17,23 21,18", 3, curve=True)
    p.line(WHITE, "33,28 30,23 34,18", 3, curve=True)
    p.oval(GREY, 27, 1, 27, 7, lit="none")


@weapons()
def SodaPop(p):
    p.poly(STEEL, "6,0 42,0 48,9 48,73 42,81 6,81 0,73 0,9", 4, lit="left")
    p.rect(PURPLE, 0, 12, 48, 58, 1, lit="left")
    p.flat(WHITE, "0,50 24,40 48,28 48,40 24,52 0,62", 6)
    for x, y, r in ((14, 26, 5), (28, 20, 3.5), (30, 60, 3.5)):
        p.dot(SKY, x, y, r)
    p.oval(GREY, 24, 1, 19, 5, lit="none")
    p.rect(GUN, 20, -4, 11, 5, 2, lit="none")


@weapons()
def CornBomb(p):
    for x, y, c in ((16, 12, YELLOW), (28, 5, YELLOW), (40, 12, YELLOW)):
        p.oval(c, x, y, 9)
    p.blob(YELLOW, "28,2 46,14 50,42 44,72 28,82 12,72 6,42 10,14", lit="left")
    for y in range(14, 60, 10):
        for x in (15, 28, 41):
            p.dot(shade(YELLOW, 0.35), x, y + (4 if x == 28 else 0), 3.6, 3.2)
    p.blob(GREEN, "-2,30 14,46 26,84 14,88 2,72", lit="left")
    p.blob(GREEN, "58,30 42,46 30,84 42,88 54,72", lit="right")
    p.bar(BROWN, "28,0 34,-12 46,-14", 4, curve=True)
    p.oval(ORANGE, 49, -15, 6)
