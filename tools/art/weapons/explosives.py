"""Grenades, bombs and missiles. Missiles fly to the right."""
from gallery import weapons
from picture import *
from weapons.thrown import around


def spark(p, x, y, r=12):
    p.poly(ORANGE, around(x, y, *([r, r * 0.55] * 7)), 1, lit="none")
    p.dot(YELLOW, x, y, r * 0.5)


def lever(p, x, y):
    """A grenade's cap, lever and ring, standing on (x, y)."""
    p.ring(STEEL, x - 22, y - 12, 9, 9, 4.5)
    p.rect(STEEL, x - 11, y - 16, 22, 18, 4)
    p.bar(STEEL, [(x, y - 16), (x + 20, y - 10), (x + 27, y + 14)], 6, curve=True)


@weapons()
def Grenade(p):
    p.blob(GREEN, "30,14 50,20 60,42 52,66 30,78 8,66 0,42 10,20", lit="ball")
    for y in (32, 46, 60):
        p.line(shade(GREEN, 0.45), [(4, y), (56, y)], 3)
    for x, bow in ((18, -5), (42, 5)):
        p.line(shade(GREEN, 0.45), [(x, 18), (x + bow, 46), (x, 73)], 3, curve=True)
    lever(p, 30, 16)


@weapons()
def GasGrenade(p):
    p.rect(LIME, 4, 14, 48, 70, 9, lit="left")
    p.rect(PURPLE, 4, 34, 48, 28, 1, lit="left")
    p.blob(WHITE, "28,37 38,42 36,52 33,58 23,58 20,52 18,42", lit="none")
    p.dot(INK, 24, 47, 3)
    p.dot(INK, 32, 47, 3)
    lever(p, 28, 15)


@weapons()
def Flashbang(p):
    p.rect(DARK, 4, 14, 44, 72, 6, lit="left")
    for y in (30, 48, 66):
        p.dot(INK, 15, y, 4.4)
        p.dot(INK, 37, y, 4.4)
    p.flat(YELLOW, around(26, 48, *([19, 9] * 8)), 0)
    p.dot(WHITE, 26, 48, 7)
    lever(p, 26, 15)


@weapons()
def ShockGrenade(p):
    for turn in (30, 150, 270):
        with p.at(34, 48, turn):
            p.line(SKY, "34,0 42,-7 44,3 54,-4", 4.5)
            p.line(WHITE, "34,0 42,-7 44,3 54,-4", 2)
    p.oval(BLUE, 34, 48, 32)
    p.rect(DARK, 1, 41, 66, 14, 2, lit="none")
    p.flat(YELLOW, "38,22 22,52 33,52 28,75 47,43 36,43 45,22", 1)
    p.rect(STEEL, 23, 8, 22, 12, 4)


@weapons()
def StickyBomb(p):
    for turn, length in ((15, 15), (75, 18), (140, 16), (200, 18), (255, 15), (320, 17)):
        with p.at(38, 38, turn):
            p.bar(PINK, [(22, 0), (22 + length, 0)], 11)
    p.oval(PINK, 38, 38, 31)
    p.oval(DARK, 38, 38, 14, lit="none")
    p.oval(RED, 38, 38, 7)


@weapons()
def TimeBomb(p):
    for x in (6, 30, 54):
        p.rect(RED, x, 6, 24, 76, 5, lit="left")
    p.rect(BLACK, 4, 26, 76, 36, 6)
    p.box("#1d3b2c", 12, 33, 46, 22, 3)
    for x in (18, 29, 44):
        p.line(LIME, [(x, 37), (x + 7, 37), (x + 7, 44), (x, 44), (x, 51), (x + 7, 51)], 2.4)
    p.dot(LIME, 40, 40, 1.8)
    p.dot(LIME, 40, 48, 1.8)
    p.oval(RED, 69, 44, 5)
    p.bar(YELLOW, "18,4 26,-12 48,-12 62,4", 4, curve=True)


@weapons()
def Landmine(p):
    for x, lean in ((24, -9), (84, 9)):
        p.bar(GUN, [(x, 18), (x + lean, 2)], 5)
    p.rect(RED, 38, 0, 32, 20, 6)
    p.poly(OLIVE, "0,46 4,24 20,14 88,14 104,24 108,46", 7, lamp=0.3, dim=0.8)
    p.poly(YELLOW, "54,18 72,43 36,43", 2, lit="none")
    p.line(INK, "54,27 54,34", 4)
    p.dot(INK, 54, 39, 2)
    for x in (14, 94):
        p.dot(DARK, x, 36, 4)


@weapons()
def FuseBomb(p):
    p.bar(CREAM, "52,12 62,-4 76,-6", 5, curve=True)
    p.oval(DARK, 36, 42, 36)
    with p.at(52, 14, 35):
        p.rect(STEEL, -11, -8, 22, 13, 3)
    spark(p, 82, -7, 13)


@weapons()
def Dynamite(p):
    p.bar(CREAM, "44,6 50,-14 66,-18", 5, curve=True)
    for x in (10, 54, 32):
        p.rect(RED, x, 4, 24, 84, 5, lit="left")
        p.box(light(RED, 0.6), x + 4, 6, 16, 3, 1)
    p.rect(GOLD, 6, 34, 76, 14, 3)
    spark(p, 71, -19, 13)


@weapons()
def C4(p):
    p.rect(CREAM, 0, 10, 92, 54, 5)
    p.line(shade(CREAM, 0.3), "6,28 30,28", 3)
    p.line(shade(CREAM, 0.3), "66,48 86,48", 3)
    p.rect(BLACK, 26, 4, 42, 40, 5)
    p.box(RED, 33, 12, 28, 11, 2)
    p.dot(LIME, 39, 34, 4)
    p.dot(YELLOW, 54, 34, 4)
    p.bar(RED, "30,44 26,60 12,56", 4, curve=True)
    p.bar(BLUE, "62,44 66,62 80,60", 4, curve=True)


@weapons()
def Molotov(p):
    p.blob(RED, "30,12 18,-2 22,-18 32,-36 36,-22 46,-26 48,-8 42,10", lit="none")
    p.flat(YELLOW, "30,8 24,-4 32,-20 40,-8 40,6", curve=True)
    p.rect(CREAM, 23, 8, 18, 16, 3)
    p.poly(GREEN, "22,22 42,22 43,40 58,54 58,104 6,104 6,54 21,40", 7, lit="left")
    p.rect(ORANGE, 8, 66, 48, 24, 1, lit="none")
    p.line(light(GREEN, 0.7), "15,58 15,62", 4)


@weapons()
def MiniBombs(p):
    for x, y, r in ((64, 58, 17), (6, 60, 14)):
        p.oval(ORANGE, x, y, r)
        p.oval(YELLOW, x, y, r * 0.35, lit="none")
    p.oval(ORANGE, 34, 34, 31)
    p.rect(DARK, 2, 29, 64, 10, 2, lit="none")
    p.oval(DARK, 34, 34, 13, lit="none")
    p.oval(YELLOW, 34, 34, 7)


@weapons()
def PropaneTank(p):
    p.ring(STEEL, 44, 2, 22, 11, 6)
    p.rect(GOLD, 36, -4, 16, 18, 3)
    p.rect(WHITE, 0, 12, 88, 104, 26, lit="left")
    p.rect(RED, 0, 52, 88, 30, 1, lit="left")
    p.flat(YELLOW, "44,56 54,68 50,79 38,79 34,68 40,66", 4)
    p.rect(GREY, 12, 112, 64, 11, 4)


# ---- missiles ----

def missile(p, body, nose, fins, length=120, height=30, window=None):
    h = height
    for side in (0, 1):
        with p.at(0, 0 if not side else h, 0):
            y = (lambda v: -v if side else v)
            p.poly(fins, [(0, y(-h * 0.5)), (16, y(-h * 0.5)), (40, y(3)), (4, y(3))], 3, lit="none")
    p.rect(DARK, -8, h * 0.2, 14, h * 0.6, 3)
    p.rect(body, 0, 0, length * 0.72, h, 5)
    p.poly(nose, [(length * 0.68, 0, 2), (length * 0.84, 1, 12), (length, h / 2, 4), (length * 0.84, h - 1, 12), (length * 0.68, h, 2)], 4)
    p.poly(fins, [(2, h * 0.4), (30, h * 0.4), (34, h / 2), (30, h * 0.6), (2, h * 0.6)], 2, lit="none")
    if window:
        p.oval(window, length * 0.52, h / 2, h * 0.24)


def flame(p, x, y, length=34, height=22):
    p.blob(ORANGE, [(x + 6, y - height / 2), (x + 6, y + height / 2), (x - length * 0.5, y + height * 0.4), (x - length, y),
                    (x - length * 0.5, y - height * 0.4)], lit="none")
    p.flat(YELLOW, [(x, y - height * 0.28), (x, y + height * 0.28), (x - length * 0.6, y)], 3)


@weapons(-35)
def Rocket(p):
    flame(p, -6, 15)
    missile(p, WHITE, RED, RED, 110, 30, SKY)


@weapons(-35)
def HomingMissile(p):
    flame(p, -6, 14, 26, 18)
    missile(p, BLUE, YELLOW, NAVY, 118, 28)
    p.oval(WHITE, 84, 13, 9, 10, lit="none")
    p.dot(INK, 88, 13, 4)


@weapons(-35)
def SlowMissile(p):
    """Fat, and in no hurry."""
    missile(p, GREEN, LIME, LEAF, 150, 56)
    for y in (18, 38):
        p.oval(WHITE, 122, y, 9, lit="none")
        p.dot(INK, 123, y, 3.6)
        p.line(INK, [(113, y - 7), (131, y - 5)], 4)


@weapons(-35, scale=1.2)
def ICBM(p):
    missile(p, GREY, RED, DARK, 230, 46)
    for x in (60, 112):
        p.rect(RED, x, 0, 12, 46, 1, lit="none")
    p.flat(YELLOW, around(92, 23, *([12, 5] * 5)), 0)


@weapons(-35, scale=1.3)
def Nuke(p):
    for side in (1, -1):
        p.poly(GREEN, [(-14, 40 + side * 44), (22, 40 + side * 44), (36, 40), (-4, 40)], 4, lit="none")
    p.blob(GREEN, "10,18 60,2 120,2 164,18 180,40 164,62 120,78 60,78 10,62")
    p.rect(DARK, -12, 28, 28, 24, 4)
    p.oval(YELLOW, 96, 40, 25, lit="none")
    for turn in (30, 150, 270):
        with p.at(96, 40, turn):
            p.flat(INK, "8,-5 20,-11 22,0 20,11 8,5", 2)
    p.dot(INK, 96, 40, 4.5)


@weapons(-35)
def MultiRocket(p):
    for x, y in ((12, 44), (12, -44), (30, 0)):
        with p.at(x, y):
            flame(p, -4, 12, 22, 14)
            missile(p, ORANGE, RED, PURPLE, 96, 24)


@weapons(-35)
def Fireworks(p):
    p.bar(WOOD, "-70,16 20,16", 5)
    p.rect(BLUE, 6, 0, 72, 32, 3)
    for x in (14, 34, 54):
        p.flat(YELLOW, [(x, 30), (x + 10, 2), (x + 18, 2), (x + 8, 30)], 0)
    p.poly(RED, "74,-6 108,16 74,38", 3)
    for x, y, c in ((-12, 2, PINK), (-26, 30, YELLOW), (-44, 4, SKY)):
        p.flat(c, around(x, y, *([8, 3.4] * 5)), 0)


@weapons(-20, scale=1.5)
def AirStrike(p):
    """The plane."""
    p.poly(NAVY, "6,-34 34,-30 52,4 20,4", 4)
    p.blob(BLUE, "0,10 60,-6 130,-8 178,4 202,18 176,28 110,32 40,28 4,24")
    p.blob(SKY, "116,-8 134,-18 154,-12 162,1 140,2 118,0")
    p.poly(NAVY, "64,16 108,16 74,46 46,46", 4)
    p.rect(RED, 62, 42, 48, 10, 5)
    p.flat(WHITE, around(40, 14, *([10, 4] * 5)), 0)


@weapons()
def RCHomingPlane(p):
    p.poly(YELLOW, "2,-18 18,-18 32,8 8,10", 4)
    p.poly(RED, "0,10 26,0 96,0 110,8 110,28 96,36 26,30 2,22", 8)
    p.poly(YELLOW, "40,16 84,16 78,28 34,28", 5)
    p.rect(DARK, 108, 10, 9, 16, 3)
    p.oval(WOOD, 120, 18, 4.5, 32, lit="none")
    p.bar(STEEL, "96,-1 96,-24", 2.6)
    p.oval(LIME, 96, -26, 4.5)
    p.bar(GUN, "74,34 80,46", 4)
    p.oval(DARK, 82, 52, 9)
    p.blob(SKY, "56,1 62,-12 78,-12 86,1", lit="none")
