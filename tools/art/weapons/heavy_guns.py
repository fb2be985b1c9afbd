"""Machine guns, launchers and guns that are really tools, 170 to 260 px long."""
from gallery import weapons
from gun_parts import *

TURN = -30


def belt(p, x, y, count=6):
    """Cartridges hanging down from (x, y)."""
    for i in range(count):
        p.rect(GOLD, x - i * 1.5, y + i * 7, 19, 6, 2, lit="none")
        p.box(ORANGE, x - i * 1.5 + 13, y + i * 7 + 1, 5, 4, 1)


@weapons(TURN)
def M249(p):
    p.poly(BLACK, "60,10 60,26 34,32 10,44 0,42 0,10", 5)
    handle(p, BLACK, 62, 30)
    p.rect(OLIVE, 92, 32, 38, 30, 4)
    p.line(shade(OLIVE, 0.5), "99,48 123,48", 2.6)
    belt(p, 104, 18, 3)
    barrel(p, STEEL, 168, 16, 62, 8)
    front_sight(p, 206, 13)
    p.rect(GUN, 130, 9, 46, 18, 4)
    slots(p, GUN, 138, 15, 3, 12)
    p.poly(GUN, "54,6 134,4 134,24 100,24 100,32 56,32", 4)
    p.bar(BLACK, "142,8 142,-6 162,-6", 5)
    bipod(p, STEEL, 182, 24)


@weapons(TURN)
def MK46(p):
    p.rect(STEEL, 18, 13, 44, 8, 2)
    p.poly(TAN, "0,6 28,8 28,28 14,40 0,40", 5)
    handle(p, TAN, 62, 30)
    p.blob(TAN, "92,32 126,32 132,56 112,68 90,58")
    belt(p, 106, 16, 3)
    barrel(p, BLACK, 162, 16, 40, 9)
    p.rect(TAN, 126, 8, 44, 20, 4)
    with p.at(150, 26):
        p.rect(BLACK, -6, 0, 13, 28, 5, lit="right")
    p.poly(DARK, "54,5 130,5 130,24 104,24 104,32 56,32", 4)
    rail(p, BLACK, 62, 4, 100)
    p.rect(BLACK, 74, -14, 28, 14, 4)
    p.box(RED, 94, -10, 5, 7, 1)


@weapons(TURN)
def Minigun(p):
    p.bar(BLACK, "10,2 10,-18 62,-18 62,4", 8)
    for y in (6, 16, 26, 36):
        p.rect(STEEL, 84, y, 122, 7, 2, dim=0.55)
    for x in (112, 152, 192):
        p.rect(DARK, x, 1, 11, 47, 4)
    p.rect(GUN, 0, 0, 74, 48, 10)
    p.rect(DARK, 70, -3, 22, 54, 6)
    p.oval(YELLOW, 34, 24, 14)
    p.poly(INK, "34,14 40,26 28,26", 1, lit="none")
    p.bar(GOLD, "30,50 24,66 40,74 60,66", 9, curve=True)
    for x, y in ((27, 57), (25, 66), (34, 72), (45, 73), (55, 69)):
        p.dot(INK, x, y, 1.8)


@weapons(TURN)
def ChainGun(p):
    handle(p, BLACK, 24, 44)
    for y in (2, 15, 28):
        p.rect(STEEL, 92, y, 104, 10, 3)
        p.box(INK, 189, y + 3, 7, 4, 1)
    for x in (122, 176):
        p.rect(RED, x, -3, 10, 46, 4)
    p.poly(RED, "0,6 14,0 90,0 90,44 10,48 0,36", 7)
    p.rect(DARK, 84, -4, 18, 50, 5)
    p.bar(BLACK, "26,0 34,-16 70,-16 78,0", 7)
    for i in range(6):
        p.rect(GOLD, 26 + i * 8, 16, 6, 18, 2, lit="none")


@weapons(TURN)
def Bazooka(p):
    handle(p, BLACK, 92, 42)
    with p.at(158, 38):
        p.rect(BLACK, -7, 0, 15, 34, 5, lit="right")
    p.poly(DARK, "0,-4 26,8 26,38 0,50", 4)
    p.rect(OLIVE, 16, 6, 218, 34, 4)
    p.rect(DARK, 222, 0, 22, 46, 5)
    for x in (54, 186):
        p.rect(YELLOW, x, 5, 12, 36, 2)
    p.poly(BLACK, "104,6 104,-12 132,-12 132,6", 4)
    p.box(SKY, 111, -7, 14, 8, 2)
    p.line(shade(OLIVE, 0.45), "74,22 178,22", 3)


@weapons(TURN)
def RPG7(p):
    handle(p, BROWN, 96, 28)
    p.rect(BROWN, 66, 24, 14, 30, 4, lit="right")
    p.poly(GUN, "0,0 22,9 22,21 0,30", 3)
    p.rect(GUN, 12, 8, 160, 15, 3)
    p.rect(WOOD, 56, 4, 68, 23, 6)
    p.rect(GUN, 168, 9, 20, 13, 2)
    p.blob(GREEN, "184,9 204,-3 222,2 250,15 222,29 204,34 184,22")
    p.line(shade(GREEN, 0.45), "206,-3 206,33", 3)
    p.poly(BLACK, "130,8 136,-8 146,-8 146,8", 2)


@weapons(TURN)
def SteampunkGun(p):
    handle(p, WOOD, 26, 34)
    p.rect(ORANGE, 104, 8, 62, 16, 3)
    p.poly(GOLD, "156,6 182,-4 182,36 156,26", 4)
    for x in (116, 128, 140):
        p.rect(GOLD, x, 4, 6, 24, 2)
    p.poly(ORANGE, "0,10 14,2 104,2 110,16 104,32 10,36", 7)
    p.rect(TEAL, 44, -20, 26, 24, 8)
    p.rect(GOLD, 41, -25, 32, 8, 3)
    p.oval(GOLD, 30, 18, 13)
    p.oval(WHITE, 30, 18, 8, lit="none")
    p.line(RED, "30,18 34,13", 2.6)
    p.bar(GOLD, "72,-6 90,-8 92,4", 6, curve=True)
    for x in (58, 74, 90):
        p.dot(shade(ORANGE, 0.6), x, 18, 3)


@weapons(TURN)
def NailGun(p):
    trigger(p, 40, 32, 26, BLACK)
    p.poly(YELLOW, "14,24 42,24 36,76 8,76", 7, lit="right")
    p.rect(BLACK, 2, 70, 40, 16, 5)
    with p.at(62, 74, -34):
        p.rect(STEEL, -12, -8, 70, 16, 3)
        for x in range(-4, 54, 8):
            p.line(INK, [(x, -3), (x, 4)], 2.6)
    p.poly(DARK, "92,20 118,20 114,56 100,60 90,44", 4, lit="right")
    p.rect(STEEL, 100, 56, 9, 15, 2)
    p.poly(YELLOW, "0,8 14,0 112,0 122,10 120,28 8,32 0,26", 8)
    p.rect(BLACK, 0, 2, 18, 28, 6)
    p.box(ORANGE, 32, 11, 58, 7, 3)


@weapons(TURN)
def CementGun(p):
    handle(p, ORANGE, 30, 36)
    p.poly(GREY, "34,-40 98,-40 84,4 50,4", 5)
    p.blob(STEEL, "34,-42 46,-52 64,-56 84,-52 98,-42 66,-37", lit="none")
    p.rect(GREY, 116, 8, 48, 20, 4)
    p.poly(DARK, "154,4 176,0 176,36 154,32", 4)
    p.rect(ORANGE, 0, 0, 122, 38, 8)
    p.oval(DARK, 84, 20, 15)
    p.oval(STEEL, 84, 20, 7)
    for i in range(3):
        p.flat(INK, [(12 + i * 13, 30), (20 + i * 13, 10), (26 + i * 13, 10), (18 + i * 13, 30)], 0)
    p.blob(GREY, "168,34 182,34 182,48 176,56 170,48")


@weapons(TURN)
def Blunderbuss(p):
    trigger(p, 62, 34, 24, GOLD)
    p.poly(WOOD, "0,30 6,22 54,10 150,8 150,24 92,30 62,34 34,44 10,58 -2,54", 7)
    p.poly(GOLD, "74,2 150,4 196,-20 202,-14 202,42 196,48 150,23 74,21", 4)
    p.oval(GOLD, 199, 14, 8, 32, lit="none")
    p.oval(INK, 200, 14, 3.5, 23, lit="none")
    for x in (96, 136):
        p.rect(ORANGE, x, 0, 8, 25, 3)
    p.poly(GUN, "62,12 50,-8 60,-12 76,8", 3)
    p.rect(GUN, 58, 10, 26, 13, 4)


@weapons(TURN)
def GDaddy(p):
    handle(p, PURPLE, 40, 42)
    p.rect(GOLD, 112, 2, 74, 15, 3)
    p.rect(GOLD, 112, 22, 74, 15, 3)
    p.rect(GOLD, 176, -3, 14, 46, 4)
    p.poly(GOLD, "0,10 20,-2 116,-2 122,20 116,42 20,44 0,36", 8)
    p.poly(SKY, "48,20 60,8 84,8 96,20 72,38", 2)
    p.line(WHITE, "60,18 84,18", 3)
    p.bar(PURPLE, "24,-2 34,-18 92,-18 102,-2", 7)
    for x in (130, 150):
        p.dot(RED, x, 9, 3)
        p.dot(RED, x, 29, 3)


@weapons(TURN)
def DiscBlaster(p):
    handle(p, BLUE, 34, 40)
    p.poly(GREY, "100,4 168,10 176,20 168,30 100,38", 5)
    p.oval(ORANGE, 168, 20, 22, 7)
    p.poly(BLUE, "0,10 16,0 108,0 114,20 108,42 12,42 0,32", 8)
    for i, c in enumerate((RED, YELLOW, LIME, RED)):
        p.oval(c, 70, -4 - 8 * i, 25, 7, lit="none")
    p.box(WHITE, 18, 16, 66, 8, 3)
