"""Things from the shed and the drawer that are swung or held, 100 to 220 px, handle left."""
from gallery import weapons
from picture import *
from weapons.thrown import around

TURN = -45


@weapons(TURN)
def Crowbar(p):
    p.bar(RED, "0,30 16,18 34,20 150,20 176,16 184,0 172,-12", 10, curve=True)
    p.line(light(RED), "38,18 146,18", 2.6)
    p.bar(STEEL, "183,0 179,-8 171,-13", 10, curve=True)
    p.bar(STEEL, "1,29 10,21", 10)


@weapons(TURN)
def Plank(p):
    p.poly(WOOD, "0,4 8,0 186,0 190,10 182,16 192,24 188,32 0,32", 2, lamp=0.14, dim=0.75)
    p.line(BROWN, "14,12 90,13 160,10", 2.6, curve=True)
    p.line(BROWN, "30,23 110,21 170,24", 2.6, curve=True)
    p.dot(BROWN, 120, 16, 6, 3)
    for x in (150, 168):
        p.rect(STEEL, x, -14, 5, 16, 1, lit="none")
        p.rect(STEEL, x - 3, -17, 11, 5, 2, lit="none")


@weapons(TURN)
def BarrelHammer(p):
    p.bar(WOOD, "0,46 132,46", 13)
    p.line(RED, "14,40 14,52", 4)
    p.line(RED, "24,40 24,52", 4)
    p.blob(BROWN, "112,4 146,-2 180,4 188,46 180,88 146,94 112,88 104,46", lit="left")
    for y in (16, 76):
        p.rect(STEEL, 105, y - 5, 82, 10, 3)
    for x in (128, 146, 164):
        p.line(shade(BROWN, 0.5), [(x, 27), (x, 65)], 3)


@weapons(TURN)
def Wiimote(p):
    """A home-made game stick, with its second half on a cord."""
    p.bar(DARK, "146,22 172,32 162,54 186,62", 5, curve=True)
    p.poly(TEAL, "0,6 12,0 112,4 140,-2 152,8 152,32 140,42 112,36 12,40 0,34", 9)
    p.oval(DARK, 128, 20, 12, lit="none")
    p.oval(RED, 128, 20, 7)
    for x, y, c in ((72, 13, YELLOW), (86, 26, PINK), (58, 26, LIME)):
        p.dot(INK, x, y, 6)
        p.dot(c, x, y, 4.4)
    p.box(INK, 14, 17, 26, 6, 2)
    p.oval(TEAL, 198, 66, 15, 20)
    p.oval(RED, 199, 58, 6)


@weapons(TURN)
def SelfieStick(p):
    p.bar(STEEL, "50,30 166,30", 7)
    p.bar(GREY, "90,30 120,30", 10)
    p.rect(PINK, 0, 20, 56, 20, 9)
    p.dot(WHITE, 40, 30, 4)
    p.rect(DARK, 158, -8, 42, 76, 8)
    p.rect(SKY, 164, 4, 30, 50, 2, lamp=0, dim=1)
    p.flat(WHITE, "168,34 184,10 190,10 174,34", 1)
    p.dot(WHITE, 179, 61, 3)


@weapons(TURN)
def BoxingGlove(p):
    p.rect(WHITE, 0, 14, 30, 46, 6)
    p.line(RED, "12,18 12,56", 4)
    p.blob(RED, "24,14 50,2 82,2 102,16 106,38 98,60 76,70 44,68 24,60", lit="ball")
    p.blob(RED, "34,6 50,-4 72,2 76,16 64,26 44,24")
    p.line(shade(RED, 0.5), "62,48 98,46", 3, curve=True)


@weapons()
def SlapWheel(p):
    for turn in range(0, 360, 60):
        with p.at(64, 64, turn):
            p.bar(SKIN, "0,-24 0,-38", 9)
            p.blob(SKIN, "-9,-40 -10,-52 0,-56 10,-52 9,-40")
            for x in (-7.5, -2.5, 2.5, 7.5):
                p.bar(SKIN, [(x, -52), (x * 1.25, -64 + abs(x) * 0.6)], 5)
            p.bar(SKIN, "9,-46 16,-53", 5)
    p.oval(RED, 64, 64, 28)
    p.oval(YELLOW, 64, 64, 12)


@weapons()
def BuzzSaw(p):
    teeth = []
    for i in range(14):
        a = math.radians(360 / 14 * i)
        b = math.radians(360 / 14 * i + 18)
        teeth += [(60 + 62 * math.cos(a), 60 + 62 * math.sin(a)), (60 + 49 * math.cos(b), 60 + 49 * math.sin(b))]
    p.poly(STEEL, teeth, 1, lit="top", lamp=0.25, dim=0.72)
    p.oval(RED, 60, 60, 24, lit="none")
    p.oval(STEEL, 60, 60, 8)
    p.line(light(STEEL, 0.7), "24,44 34,30", 4, curve=True)


def motor(p, colour):
    p.bar(BLACK, "66,4 60,-24 20,-24 12,6", 8, curve=True)
    p.poly(colour, "0,2 18,-6 84,-6 92,10 90,46 76,54 10,54 -2,42", 8)
    p.bar(BLACK, "0,36 -24,34 -28,12 0,10", 9, curve=True)
    p.oval(BLACK, 36, 26, 16, lit="none")
    p.oval(STEEL, 36, 26, 8)
    p.line(WHITE, "64,8 78,8", 4)


def saw_blade(p, x, length):
    p.poly(STEEL, [(x, 8), (x + length - 14, 8), (x + length, 22), (x + length - 14, 36), (x, 36)], 10, lamp=0.2, dim=0.7)
    for i in range(int((length - 14) / 13)):
        for y in (8, 36):
            p.rect(DARK, x + 4 + i * 13, y - 4, 8, 7, 1, lit="none")
    p.line(shade(STEEL, 0.4), [(x + 10, 22), (x + length - 22, 22)], 4)


@weapons(-25)
def Chainsaw(p):
    saw_blade(p, 88, 124)
    motor(p, RED)


@weapons(-25)
def ChainsawGrenadeLauncher(p):
    p.rect(GUN, 84, -34, 84, 26, 4)
    p.rect(BLACK, 156, -39, 16, 36, 4)
    p.oval(DARK, 92, -21, 17)
    p.dot(LIME, 92, -21, 5)
    saw_blade(p, 88, 124)
    motor(p, OLIVE)


@weapons(-25)
def Drill(p):
    p.poly(TEAL, "14,26 44,26 38,74 10,74", 7, lit="right")
    p.rect(BLACK, 2, 70, 46, 18, 5)
    p.rect(RED, 44, 32, 7, 13, 3)
    p.rect(DARK, 86, 4, 22, 24, 5)
    p.poly(STEEL, "106,9 148,11 162,16 148,21 106,23", 1, lamp=0.3, dim=0.6)
    for x in (112, 122, 132, 142):
        p.line(INK, [(x, 22), (x + 7, 10)], 2.6)
    p.poly(TEAL, "0,6 10,-4 80,-2 92,6 92,28 80,34 8,36 0,28", 8)
    for x in (12, 21, 30):
        p.line(INK, [(x, 6), (x, 22)], 3)
    p.box(YELLOW, 44, 8, 34, 9, 3)


@weapons(-30)
def Feather(p):
    p.blob(PINK, "20,36 44,10 90,-8 136,-10 156,0 146,18 104,38 54,46", lamp=0.2, dim=0.62)
    p.flat(INK, "96,44 86,32 108,36", 1)
    p.flat(INK, "66,2 74,12 80,-3", 1)
    p.bar(CREAM, "-4,50 30,36 80,20 134,2", 4, curve=True)


@weapons(TURN)
def Brander(p):
    p.bar(GUN, "40,24 150,24", 8)
    p.rect(WOOD, 0, 14, 54, 20, 8)
    p.oval(ORANGE, 176, 24, 10, 36, lit="none")
    p.poly(GUN, "146,10 172,-4 172,52 146,38", 4)
    p.flat(YELLOW, around(177, 24, *([15, 7] * 5)), 0)


@weapons(-30)
def Whip(p):
    p.bar(BROWN, "48,30 88,24 120,46 104,70 72,58 88,30 136,10 176,34 196,22", 6.5, curve=True)
    p.rect(RED, -8, 20, 60, 17, 7)
    for x in (6, 18, 30):
        p.line(INK, [(x, 22), (x + 6, 35)], 3)
    p.poly(GOLD, "192,16 212,12 204,28", 2, lit="none")


@weapons(TURN)
def MagicWand(p):
    p.bar(PURPLE, "0,34 92,34", 9)
    p.bar(WHITE, "88,34 108,34", 9)
    p.poly(YELLOW, around(128, 34, *([34, 16] * 5), start=0), 4)
    p.dot(light(YELLOW, 0.8), 121, 24, 5)
    for x, y, r in ((94, 6, 7), (100, 66, 6), (164, 0, 6)):
        p.flat(PINK, around(x, y, *([r + 2, 3] * 4)), 0.5)


@weapons(TURN)
def FPSSwatter(p):
    p.bar(STEEL, "0,34 110,34", 6)
    p.rect(RED, -6, 26, 44, 16, 7)
    p.rect(LIME, 96, 2, 74, 64, 10)
    for x in range(110, 164, 11):
        for y in range(14, 60, 10):
            p.dot(shade(LIME, 0.5), x, y, 2.6)


@weapons(TURN)
def TestMelee(p):
    p.bar(GREEN, "0,20 150,20", 14)
    p.rect(LIME, 100, 0, 60, 40, 10)


@weapons(TURN)
def TestSwinging(p):
    p.bar(GREY, "0,20 40,30 80,22 116,30", 5, curve=True)
    p.oval(LIME, 136, 30, 24)
