"""Guns that shoot other things than bullets, 130 to 240 px long."""
from gallery import weapons
from gun_parts import *
from weapons.creatures import eye

TURN = -25


@weapons(TURN)
def BitGun(p):
    """Made of squares."""
    u = 12
    rows = ["..DDDDDDDDDD..", "DDWWBBBBBBBBDY", "DBBBBBBBBBBBDY", "DDDDDDDDDDDD..", ".DRRD.D.D.....", ".DRRDDDD......", "DRRD..........", "DRRD.........."]
    colours = {"D": BLACK, "W": WHITE, "B": SKY, "R": RED, "Y": YELLOW}
    for layer in (True, False):
        for y, row in enumerate(rows):
            for x, c in enumerate(row):
                if c == ".":
                    continue
                if layer:
                    p.rect(colours[c], x * u, y * u, u, u, 0, lit="none")
                else:
                    p.box(colours[c], x * u - 0.3, y * u - 0.3, u + 0.6, u + 0.6, 0)


@weapons(TURN)
def BeamGun(p):
    handle(p, DARK, 36, 40)
    for y in (4, 30):
        p.rect(STEEL, 116, y, 62, 8, 3)
        p.oval(PINK, 180, y + 4, 7)
    p.rect(PINK, 104, 14, 50, 14, 4)
    p.poly(WHITE, "0,10 18,-4 104,-4 122,8 122,34 104,42 16,42 0,32", 9)
    p.rect(DARK, 36, 8, 56, 20, 6)
    for x in (44, 56, 68, 80):
        p.box(PINK if x < 70 else GUN, x - 3, 12, 8, 12, 2)


@weapons(TURN)
def Crossbow(p):
    trigger(p, 56, 32, 22, GUN)
    p.poly(WOOD, "0,18 44,12 150,12 154,26 70,32 56,52 42,50 44,34 8,48 -2,44", 5)
    p.line(CREAM, "140,-34 84,12 140,62", 3.4)
    p.bar(RED, "138,-36 158,-18 164,14 158,46 138,64", 10, curve=True)
    p.bar(CREAM, "84,10 172,10", 4)
    p.poly(STEEL, "168,2 190,10 168,18", 1, lit="none")
    p.rect(GUN, 76, 6, 16, 14, 3)


@weapons(TURN)
def SardineGun(p):
    handle(p, ORANGE, 52, 40)
    p.poly(SKY, "6,20 -18,-2 -24,12 -16,22 -24,34 -16,48", 4)
    p.blob(SKY, "0,20 30,2 80,-4 130,4 150,14 150,30 120,42 60,44 20,34", lamp=0.2, dim=0.6)
    p.oval(DARK, 152, 22, 7, 13, lit="none")
    eye(p, 118, 14, 9, (2, 0))
    for x in (44, 60, 76):
        p.line(shade(SKY, 0.45), [(x, 12), (x + 6, 20), (x, 28)], 3, curve=True)
    p.poly(ORANGE, "58,2 72,-18 96,-14 92,0", 4)


@weapons(TURN)
def SnowballGun(p):
    handle(p, BLUE, 36, 38)
    for x, y in ((46, -12), (70, -12), (58, -28)):
        p.oval(WHITE, x, y, 13)
    p.poly(SKY, "32,-12 84,-12 76,6 40,6", 4)
    p.rect(WHITE, 104, 4, 46, 28, 5)
    p.rect(BLUE, 140, -2, 14, 40, 5)
    p.poly(BLUE, "0,8 14,-2 112,-2 112,38 14,40 0,30", 9)
    with p.at(60, 19):
        for turn in (0, 60, 120):
            p.line(WHITE, [(-13 * math.cos(math.radians(turn)), -13 * math.sin(math.radians(turn))),
                           (13 * math.cos(math.radians(turn)), 13 * math.sin(math.radians(turn)))], 4)


@weapons(TURN)
def SplatoonGun(p):
    """A paint sprayer with a glass tank."""
    handle(p, PURPLE, 40, 40)
    p.rect(SKY, 34, -42, 46, 44, 12, lamp=0, dim=1)
    p.flat(PINK, "38,-20 50,-24 64,-16 76,-20 76,-6 38,-6", 5)
    p.rect(PURPLE, 42, -50, 30, 10, 4)
    p.poly(LIME, "110,6 146,10 146,26 110,32", 4)
    p.poly(PURPLE, "140,2 164,-8 164,44 140,34", 5)
    p.poly(YELLOW, "0,8 14,-2 108,-2 118,8 118,32 108,42 14,42 0,32", 9)
    p.flat(PINK, "14,14 30,8 48,16 70,10 96,16 88,28 70,24 62,36 54,26 32,30 20,24", 5)


@weapons(TURN)
def TadpoleGun(p):
    handle(p, LEAF, 34, 38)
    p.oval(SKY, 56, 2, 42, 30, lit="none")
    for x, y in ((36, -2), (62, -12), (74, 8)):
        p.dot(DARK, x, y, 7)
        p.line(DARK, [(x - 5, y), (x - 12, y + 3), (x - 18, y - 1)], 4, curve=True)
        p.dot(WHITE, x + 2, y - 2, 2)
    p.poly(GREEN, "0,14 112,14 122,22 122,34 108,44 14,44 0,34", 7)
    p.rect(LIME, 116, 16, 34, 20, 4)
    p.rect(GREEN, 142, 10, 12, 32, 5)


@weapons(TURN)
def RecordGun(p):
    handle(p, RED, 40, 42)
    p.rect(STEEL, 126, 10, 40, 12, 3)
    p.poly(RED, "0,6 12,-4 128,-4 138,6 138,34 126,44 12,44 0,34", 8)
    p.oval(BLACK, 62, 12, 46, 30, lit="none")
    p.ring(GUN, 62, 12, 32, 20, 1.6)
    p.oval(YELLOW, 62, 12, 15, 10, lit="none")
    p.dot(INK, 62, 12, 3, 2)
    p.bar(CREAM, "124,-6 116,12 92,16", 4)
    p.oval(CREAM, 124, -8, 7)


@weapons(TURN)
def DubstepGun(p):
    handle(p, DARK, 26, 46)
    p.poly(DARK, "0,6 14,-6 92,-6 92,46 14,48 0,38", 7)
    for i, h in enumerate((10, 20, 28, 16, 24)):
        p.box((LIME, YELLOW, ORANGE, PINK, SKY)[i], 20 + i * 11, 34 - h, 8, h, 2)
    p.rect(PURPLE, 88, -22, 62, 84, 9)
    p.oval(BLACK, 119, 0, 14, lit="none")
    p.oval(GREY, 119, 0, 6)
    p.oval(BLACK, 119, 37, 20, lit="none")
    p.oval(GREY, 119, 37, 9)
    for x, r in ((166, 18), (180, 28)):
        p.line(YELLOW, [(x, 20 - r), (x + 8, 20), (x, 20 + r)], 5, curve=True)


@weapons(TURN)
def DiarrheaGun(p):
    """A toilet with a trigger."""
    handle(p, BLUE, 34, 44)
    p.rect(WHITE, 0, -34, 44, 78, 8, lit="left")
    p.rect(WHITE, -5, -42, 54, 13, 5)
    p.rect(GOLD, 44, -18, 14, 7, 3)
    p.poly(WHITE, "40,8 146,8 142,30 118,48 60,50 40,44", 12)
    p.rect(SKY, 40, -2, 114, 13, 6)
    p.blob(BROWN, "138,10 160,6 176,16 186,34 180,54 168,50 166,34 150,28", lit="none")


@weapons(TURN)
def PortalGun(p):
    handle(p, ORANGE, 46, 42)
    for side in (-1, 1):
        p.bar(GUN, [(108, 20 + side * 16), (142, 20 + side * 32), (164, 20 + side * 18)], 7)
    p.rect(DARK, 100, 8, 44, 24, 6)
    p.oval(SKY, 142, 20, 11)
    p.blob(TEAL, "0,22 14,-4 60,-10 108,0 118,20 108,40 60,50 14,44", lamp=0.22)
    p.oval(DARK, 56, 18, 19, lit="none")
    p.line(ORANGE, "46,22 52,10 64,10 68,20 60,26 55,20", 4.5, curve=True)
    for x in (84, 94):
        p.dot(LIME, x, 20, 3.4)


@weapons(TURN)
def GhostBusterGun(p):
    """A vacuum for things that go bump."""
    handle(p, PURPLE, 50, 38)
    p.bar(DARK, "10,30 -20,46 -14,72 10,74", 10, curve=True)
    p.rect(GUN, 104, 8, 54, 20, 4)
    p.poly(LIME, "150,4 178,-10 178,46 150,32", 4)
    p.rect(PURPLE, 4, -2, 106, 40, 12)
    p.oval(SKY, 40, 18, 17, lit="none")
    p.blob(WHITE, "32,26 32,14 40,7 48,14 48,26 44,23 40,27 36,23", lit="none")
    p.dot(INK, 37, 15, 1.9)
    p.dot(INK, 43, 15, 1.9)
    p.box(LIME, 70, 8, 28, 6, 2)
    p.box(YELLOW, 70, 20, 18, 6, 2)


@weapons(TURN)
def Paintball(p):
    handle(p, DARK, 44, 32)
    p.blob(SKY, "54,-6 48,-28 66,-42 94,-38 104,-22 90,-8 80,-2", lit="none")
    for x, y, c in ((64, -20, RED), (78, -30, LIME), (90, -20, YELLOW), (76, -14, PURPLE)):
        p.dot(c, x, y, 7)
    p.rect(GUN, 112, 10, 84, 10, 4)
    p.rect(ORANGE, 182, 6, 14, 18, 4)
    with p.at(2, 30, 25):
        p.rect(RED, -4, -4, 48, 20, 9)
    p.poly(ORANGE, "30,4 122,0 126,26 108,32 34,32", 6)
    p.dot(PINK, 50, 18, 6)
    p.dot(LIME, 66, 14, 4)


@weapons(TURN)
def JavelinLauncher(p):
    handle(p, BLACK, 84, 44)
    p.rect(OLIVE, 0, 2, 204, 40, 8)
    for x in (0, 188):
        p.rect(BLACK, x - 2, -2, 18, 48, 6)
    p.rect(DARK, 62, -28, 60, 36, 6)
    p.rect(LIME, 108, -20, 18, 20, 3, lit="none")
    p.line(INK, "117,-18 117,-2", 2)
    p.line(INK, "110,-10 124,-10", 2)
    p.line(YELLOW, "134,14 176,14", 5)


@weapons(TURN)
def FPS(p):
    """The plain first-person rifle."""
    magazine(p, ORANGE, 86, 30, 17, 34, 6, falls=False)
    p.poly(ORANGE, "0,6 54,6 54,26 16,40 0,40", 6)
    handle(p, DARK, 54, 30)
    barrel(p, STEEL, 150, 17, 46, 8)
    p.poly(ORANGE, "114,6 158,8 158,26 114,30", 4)
    p.rect(DARK, 48, 6, 70, 25, 5)
    p.ring(DARK, 84, -10, 14, 14, 4)
    p.line(RED, "84,-18 84,-2", 2.6)
    p.line(RED, "76,-10 92,-10", 2.6)


@weapons(TURN)
def FPSGrenadeLauncher(p):
    handle(p, WOOD, 42, 34)
    p.poly(WOOD, "48,8 48,28 8,42 0,40 0,12", 6)
    p.rect(GREEN, 112, 2, 62, 26, 4)
    p.rect(BLACK, 164, -3, 14, 36, 5)
    p.oval(GREEN, 88, 16, 34)
    for turn in range(0, 360, 60):
        a = math.radians(turn + 30)
        p.dot(INK, 88 + 20 * math.cos(a), 16 + 20 * math.sin(a), 7)
        p.dot(GOLD, 88 + 20 * math.cos(a), 16 + 20 * math.sin(a), 4.4)
    p.dot(INK, 88, 16, 4)


@weapons(TURN)
def FPSStationaryGun(p):
    p.bar(GUN, "70,34 36,92", 8)
    p.bar(GUN, "70,34 104,92", 8)
    p.bar(GUN, "70,34 70,84", 8)
    p.rect(STEEL, 112, 2, 108, 12, 4)
    p.rect(BLACK, 206, -3, 16, 22, 4)
    for x in range(126, 200, 13):
        p.dot(INK, x, 8, 3)
    p.rect(RED, 20, -10, 98, 38, 7)
    p.rect(DARK, 44, 24, 52, 16, 4)
    p.bar(BLACK, "20,-2 2,-6", 6)
    p.bar(BLACK, "20,20 2,24", 6)
    p.poly(GUN, "96,-34 112,-34 112,-8 96,-8", 4)
    p.dot(WHITE, 48, 9, 5)


@weapons()
def FPSHamsterGun(p):
    for side in (-1, 1):
        p.oval(ORANGE, 46 + side * 26, 6, 11)
        p.dot(PINK, 46 + side * 26, 6, 5)
    p.blob(ORANGE, "46,-4 74,4 86,34 84,64 64,84 28,84 8,64 6,34 18,4", lit="ball")
    p.blob(CREAM, "46,30 66,26 76,44 70,70 46,80 22,70 16,44 26,26", lit="none")
    p.oval(INK, 32, 28, 5, 6.5, lit="none")
    p.oval(INK, 60, 28, 5, 6.5, lit="none")
    p.dot(WHITE, 33.5, 25.5, 1.8)
    p.dot(WHITE, 61.5, 25.5, 1.8)
    p.dot(PINK, 46, 37, 4.5, 3.4)
    p.rect(WHITE, 41, 44, 10, 9, 1, lit="none")
    p.line(INK, "46,45 46,52", 2)
    for x in (26, 66):
        p.oval(PINK, x, 62, 7)


@weapons(TURN, scale=1.5)
def Cannon(p):
    p.rect(WOOD, 0, 62, 96, 18, 5)
    p.oval(DARK, 2, 30, 10)
    with p.at(10, 32, -14):
        p.poly(DARK, "0,-6 20,-16 140,-14 140,36 20,40 0,28", 9)
        p.rect(DARK, 130, -20, 18, 62, 6)
        p.rect(GOLD, 56, -16, 11, 55, 3)
    p.oval(WOOD, 58, 76, 32, lit="none")
    p.ring(BROWN, 58, 76, 22, 22, 3)
    for turn in (0, 60, 120):
        with p.at(58, 76, turn):
            p.line(BROWN, "-20,0 20,0", 5)
    p.oval(GOLD, 58, 76, 8)


@weapons(TURN, scale=1.2)
def AutoTurret(p):
    p.bar(GUN, "46,52 14,88", 8)
    p.bar(GUN, "46,52 78,88", 8)
    for y in (6, 22):
        p.rect(STEEL, 76, y, 66, 10, 3)
        p.rect(BLACK, 134, y - 2, 12, 14, 3)
    p.rect(WHITE, 32, 38, 28, 20, 5)
    p.blob(WHITE, "0,22 12,-6 46,-14 80,-6 90,20 78,42 40,48 10,42", lit="ball")
    p.oval(RED, 62, 16, 11)
    p.bar(GUN, "26,-10 20,-30", 4)
    p.oval(LIME, 20, -32, 5)
