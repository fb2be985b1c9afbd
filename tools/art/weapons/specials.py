"""Summoned, placed and magic weapons."""
from gallery import weapons
from picture import *
from weapons.creatures import eye
from weapons.explosives import spark
from weapons.thrown import around


@weapons()
def ArrowStorm(p):
    for x, y in ((0, 10), (34, -14), (68, 14)):
        with p.at(x, y, 100):
            p.bar(WOOD, "0,0 78,0", 5)
            p.poly(RED, "-10,-9 8,-9 18,0 8,9 -10,9 -2,0", 2, lit="none")
            p.poly(STEEL, "74,-9 96,0 74,9", 1, lit="none")


@weapons()
def AttackDrone(p):
    for x in (14, 106):
        p.bar(GUN, [(x, 0), (60, 22)], 7)
        p.oval(SKY, x, -8, 28, 5, lit="none")
        p.rect(DARK, x - 5, -9, 10, 14, 3)
    p.rect(GUN, 52, 48, 16, 20, 4)
    p.blob(RED, "24,28 38,8 82,8 96,28 82,50 38,50", lamp=0.25)
    p.oval(DARK, 60, 30, 15, lit="none")
    p.oval(YELLOW, 60, 30, 7)
    p.line(INK, "38,16 52,22", 5)
    p.line(INK, "82,16 68,22", 5)


@weapons()
def DeliveryDrone(p):
    for x in (14, 106):
        p.bar(GUN, [(x, 0), (60, 18)], 7)
        p.oval(SKY, x, -8, 28, 5, lit="none")
        p.rect(DARK, x - 5, -9, 10, 14, 3)
    p.rect(TAN, 30, 46, 60, 50, 4)
    p.rect(CREAM, 53, 46, 14, 50, 1, lit="none")
    p.bar(GUN, "40,34 34,46", 5)
    p.bar(GUN, "80,34 86,46", 5)
    p.blob(WHITE, "28,22 40,6 80,6 92,22 80,38 40,38", lamp=0, dim=0.6)
    p.dot(GREEN, 48, 20, 5)
    p.dot(GREEN, 72, 20, 5)


@weapons()
def BeanSoup(p):
    p.blob(BROWN, "14,22 40,14 66,14 92,22 66,32 40,32", lit="none")
    for x, y in ((34, 20), (52, 17), (70, 21)):
        p.oval(RED, x, y, 8, 5)
    p.poly(BLUE, "4,24 102,24 94,62 76,76 30,76 12,62", 10)
    p.line(WHITE, "16,38 90,38", 5)
    p.rect(BLUE, 34, 74, 38, 9, 3)
    for x in (38, 56, 72):
        p.line(GREY, [(x, 4), (x - 5, -4), (x + 3, -12), (x - 2, -20)], 4.5, curve=True)


@weapons(scale=1.2)
def Boombox(p):
    p.bar(DARK, "24,4 24,-20 116,-20 116,4", 8)
    p.rect(RED, 0, 0, 140, 76, 8)
    for x in (32, 108):
        p.oval(BLACK, x, 44, 24, lit="none")
        p.oval(GREY, x, 44, 13)
        p.dot(INK, x, 44, 5)
    p.rect(DARK, 56, 34, 28, 22, 3)
    p.dot(WHITE, 64, 45, 4)
    p.dot(WHITE, 76, 45, 4)
    for i, c in enumerate((YELLOW, LIME, SKY, WHITE)):
        p.box(c, 44 + i * 14, 10, 10, 8, 2)


@weapons(scale=1.5)
def Cloud(p):
    p.flat(YELLOW, "74,74 58,100 70,100 62,124 90,92 76,92 88,74", 1)
    for x in (28, 108):
        p.flat(BLUE, [(x, 82), (x + 7, 98), (x, 105), (x - 7, 98)], 5)
    p.blob(SKY, "14,76 -4,58 8,36 28,32 40,8 70,0 96,14 104,32 130,34 140,58 124,76 70,80", lamp=0.2, dim=0.68)
    eye(p, 52, 42, 8, (2, 2), 0.9)
    p.oval(WHITE, 88, 42, 8, lit="none")
    p.dot(INK, 87, 44, 3.6)
    p.line(INK, "78,41 97,34", 4)
    p.line(INK, "60,62 70,58 80,62", 4, curve=True)


@weapons(scale=1.2)
def DKBarrels(p):
    """A barrel cannon with a star."""
    p.blob(WOOD, "16,0 52,-6 88,0 98,52 88,104 52,110 16,104 6,52", lit="left", lamp=0.22)
    for x, bow in ((34, -5), (70, 5)):
        p.line(shade(WOOD, 0.45), [(x, 0), (x + bow, 52), (x, 104)], 3, curve=True)
    for y in (20, 84):
        p.rect(GUN, 6, y - 6, 92, 12, 4)
    p.poly(YELLOW, around(52, 53, *([26, 12] * 5)), 3)


@weapons()
def DankMemes(p):
    """An air horn in dark glasses."""
    p.rect(RED, 4, 40, 48, 66, 9, lit="left")
    p.rect(WHITE, 4, 62, 48, 24, 1, lit="left")
    p.rect(GREY, 20, 26, 16, 18, 4)
    p.poly(YELLOW, "28,14 44,12 92,-14 92,50 44,30 28,28", 5)
    p.oval(ORANGE, 92, 18, 8, 32, lit="none")
    p.poly(BLACK, "2,66 54,66 52,78 34,78 30,71 26,71 22,78 6,78", 1, lit="none")
    p.line(WHITE, "9,70 14,70", 3)


@weapons(scale=1.3)
def Fart(p):
    p.blob(LIME, "10,74 -8,54 6,32 26,28 36,6 66,0 90,12 98,30 120,38 126,60 108,78 64,86 36,80", lamp=0.2, dim=0.66)
    p.line(shade(LIME, 0.4), "30,52 40,40 54,46 52,58 42,58", 4, curve=True)
    p.line(shade(LIME, 0.4), "72,44 84,34 96,44 90,56 80,52", 4, curve=True)
    for x in (20, 104):
        p.line(LEAF, [(x, -4), (x - 6, -14), (x + 4, -22), (x - 2, -32)], 5, curve=True)


@weapons(scale=0.9)
def Fireball(p):
    p.blob(RED, "42,84 14,74 2,46 12,20 22,32 28,0 44,14 56,-16 68,14 82,10 80,34 88,52 72,76", lit="none")
    p.flat(ORANGE, "44,78 18,66 14,44 26,40 34,18 46,30 56,6 62,28 74,30 76,52 66,70", curve=True)
    p.flat(YELLOW, "44,74 26,62 30,46 42,40 52,28 62,46 64,62", curve=True)


@weapons()
def FountainAttack(p):
    for side in (-1, 1):
        p.bar(SKY, [(60, 70), (60 + side * 12, 8), (60 + side * 34, -6), (60 + side * 46, 26)], 9, curve=True)
    p.bar(SKY, "60,70 60,-16", 10)
    p.oval(SKY, 60, -18, 9, lit="none")
    p.rect(GREY, 48, 58, 24, 26, 3)
    p.poly(GREY, "0,70 120,70 104,98 16,98", 6)
    p.rect(SKY, 6, 64, 108, 11, 5, lit="none")


@weapons()
def Hadoken(p):
    p.blob(BLUE, "-50,40 -12,30 -34,16 6,14 30,0 64,4 84,26 84,54 64,76 30,80 6,66 -34,64 -12,50", lit="none")
    p.dot(SKY, 46, 40, 30)
    p.dot(WHITE, 50, 38, 18)
    p.line(SKY, "-26,40 4,40", 6)
    p.line(BLUE, "36,34 46,28 58,34 56,46 46,48", 3.4, curve=True)


@weapons(scale=2.1)
def GiantBuddha(p):
    """A stone giant who sits on people."""
    p.blob(GREY, "-6,176 6,148 70,140 134,148 146,176 120,192 70,190 20,192", lamp=0.2)
    p.blob(GREY, "18,150 14,92 40,76 100,76 126,92 122,150 70,164", lit="ball")
    p.bar(GREY, "20,98 2,130 40,152", 18, curve=True)
    p.bar(GREY, "120,98 138,130 100,152", 18, curve=True)
    p.dot(shade(GREY, 0.4), 70, 134, 4)
    p.oval(GREY, 70, -2, 17)
    for x in (24, 116):
        p.oval(GREY, x, 46, 8, 17, lit="none")
    p.oval(GREY, 70, 40, 44, 42)
    p.line(INK, "42,34 52,39 60,35", 4, curve=True)
    p.line(INK, "80,35 88,39 98,34", 4, curve=True)
    p.line(INK, "54,56 70,64 86,56", 4.4, curve=True)
    p.blob(GREEN, "92,80 112,84 124,100 110,96", lit="none")
    p.dot(GREEN, 50, 174, 8, 4)


@weapons(scale=1.2)
def LaserGrid(p):
    p.line(RED, "16,34 104,34", 9, alpha=0.45)
    p.line(RED, "16,66 104,66", 9, alpha=0.45)
    p.line(WHITE, "16,34 104,34", 3)
    p.line(WHITE, "16,66 104,66", 3)
    for x in (0, 98):
        p.rect(DARK, x - 6, 96, 34, 12, 4)
        p.rect(GUN, x, 6, 22, 94, 5, lit="left")
        for y in (34, 66):
            p.oval(RED, x + 11, y, 7)
        p.oval(YELLOW, x + 11, 2, 9)


def banknote(p, x, y, turn):
    with p.at(x, y, turn):
        p.rect(GREEN, -38, -19, 76, 38, 3, lamp=0, dim=0.78)
        p.dot(CREAM, 0, 0, 11)
        p.flat(LEAF, around(0, 0, *([8, 3.6] * 5)), 0)
        for side in (-1, 1):
            p.dot(CREAM, side * 27, 0, 4)


@weapons()
def MakeItRain(p):
    banknote(p, 34, 70, 24)
    banknote(p, 84, 52, -32)
    banknote(p, 46, 20, -8)


@weapons(scale=1.8)
def Mech(p):
    for x in (36, 88):
        p.bar(GUN, [(x, 92), (x - 4, 118)], 14)
        p.rect(YELLOW, x - 24, 116, 40, 17, 6)
    for x in (2, 122):
        p.rect(GUN, x - 13, 40, 26, 18, 5)
        p.rect(YELLOW, x - 15, 54, 30, 44, 8, lit="left")
        p.rect(DARK, x - 10, 94, 20, 18, 4)
    p.poly(YELLOW, "18,28 106,28 114,50 104,98 20,98 10,50", 9)
    p.rect(DARK, 34, 62, 56, 24, 5)
    for x in (42, 54, 66, 78):
        p.line(GUN, [(x + 2, 67), (x + 2, 81)], 4)
    p.rect(YELLOW, 34, -4, 56, 38, 9)
    p.rect(SKY, 42, 6, 40, 15, 5, lamp=0, dim=1)
    p.rect(RED, 28, 38, 68, 12, 3)


@weapons(scale=1.2)
def StickFighter(p):
    p.bar(BLACK, "40,36 34,70", 8)
    p.bar(BLACK, "34,70 14,84 4,106", 8)
    p.bar(BLACK, "34,70 62,78 92,66", 8)
    p.bar(BLACK, "39,44 16,52 22,34", 8)
    p.bar(BLACK, "39,44 62,48 78,34", 8)
    p.oval(BLACK, 44, 18, 18, lit="none")
    p.rect(RED, 25, 9, 38, 9, 3, lit="none")
    p.bar(RED, "26,13 8,8 2,18", 5, curve=True)
    p.dot(WHITE, 50, 23, 3)


@weapons(scale=1.4)
def Thwomp(p):
    """An iron weight with a heavy mood."""
    p.ring(GUN, 66, 2, 20, 18, 11)
    p.poly(GUN, "26,14 106,14 134,116 126,126 6,126 -2,116", 8, lamp=0.1, dim=0.78)
    p.flat(YELLOW, "26,44 60,56 58,70 32,68", 3)
    p.flat(YELLOW, "106,44 72,56 74,70 100,68", 3)
    p.dot(INK, 48, 61, 4.5)
    p.dot(INK, 84, 61, 4.5)
    p.line(INK, "40,98 54,88 66,94 78,88 92,98", 6, curve=True)
    for x in (16, 116):
        p.dot(shade(GUN, 0.5), x, 114, 4)


@weapons()
def ToySoldier(p):
    p.rect(GREEN, 4, 108, 84, 10, 4)
    p.bar(GREEN, "42,70 28,108", 15)
    p.bar(GREEN, "48,70 66,108", 15)
    p.rect(GREEN, 28, 34, 34, 44, 8, lit="left")
    p.rect(LEAF, 70, 40, 52, 7, 2)
    p.poly(LEAF, "44,38 74,36 74,50 40,54", 3)
    p.bar(GREEN, "36,42 54,56 72,48", 10)
    p.oval(GREEN, 46, 18, 16)
    p.blob(GREEN, "24,16 30,0 46,-6 62,0 68,16 46,13", lamp=0.3)
    p.line(INK, "50,22 58,22", 3)


@weapons(scale=1.7)
def UFO(p):
    p.flat(LIME, "48,64 92,64 120,126 20,126", 4, alpha=0.45)
    p.oval(SKY, 70, 22, 32, 30, lit="none")
    p.blob(LIME, "70,6 84,14 84,32 70,42 56,32 56,14", lit="none")
    p.dot(INK, 64, 22, 4.4, 6)
    p.dot(INK, 76, 22, 4.4, 6)
    p.oval(PURPLE, 70, 48, 70, 20, lit="top", lamp=0.3)
    for x, y, c in ((18, 49, YELLOW), (44, 56, PINK), (70, 59, YELLOW), (96, 56, PINK), (122, 49, YELLOW)):
        p.oval(c, x, y, 6, 5, lit="none")


# ---- weapons for trying things out; they share one look ----

def crate(p, colour):
    p.rect(colour, 0, 0, 72, 72, 8)
    p.line(INK, "24,26 30,16 44,16 48,28 36,36 36,44", 7, curve=True)
    p.dot(INK, 36, 56, 4.6)


@weapons()
def Test(p):
    crate(p, LIME)


@weapons()
def TestLWF(p):
    crate(p, SKY)


@weapons()
def TestPS(p):
    crate(p, PINK)


@weapons()
def StageWeapon(p):
    crate(p, TAN)
