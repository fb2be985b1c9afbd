"""Hand guns, about 110 px long, muzzle to the right."""
from gallery import weapons
from gun_parts import grip, trigger
from picture import *

TURN = -25


def pistol(p, slide, frame, plate, length=100, height=19, serrations=4, moves=True):
    trigger(p, 26, 34, colour=frame, moves=moves)
    grip(p, frame, 6, 26, plate=plate)
    p.rect(frame, 4, 22, length - 18, 14, 4, lamp=0, dim=0.6)
    p.rect(DARK, length * 0.5, 31 - height, length * 0.5 - 4, 8, 2)  # the barrel, when the slide is back
    with p.part("Slide" if moves else "Body"):
        p.rect(slide, 0, 26 - height, length, height, 4)
        for i in range(serrations):
            p.line(shade(slide, 0.5), [(9 + i * 5, 30 - height), (9 + i * 5, 22)], 2.4)
        p.box(INK, length * 0.5, 30 - height, 20, 6, 1.5)
        p.box(INK, length - 9, 3 - height + 20, 6, 5, 1)


@weapons(TURN)
def USP(p):
    pistol(p, GUN, DARK, TAN)


@weapons(TURN)
def Beretta(p):
    trigger(p, 28, 34, colour=GUN, moves=True)
    grip(p, GUN, 6, 26, plate=BROWN)
    p.rect(GUN, 4, 22, 76, 14, 4, lamp=0)
    p.rect(STEEL, 44, 11, 58, 9, 3)
    with p.part("Slide"):
        p.poly(STEEL, "0,8 46,8 52,14 78,14 84,8 96,8 96,25 0,25", 3)
        p.dot(RED, 10, 16, 3)
        for x in (18, 23, 28):
            p.line(shade(STEEL, 0.5), [(x, 12), (x, 21)], 2.2)


@weapons(TURN)
def M1911(p):
    p.poly(GUN, "-6,8 6,14 4,24 -3,22", 3)
    pistol(p, STEEL, GUN, WOOD, 98)
    p.dot(GOLD, 14, 44, 2.4)
    p.dot(GOLD, 7, 60, 2.4)


@weapons(TURN)
def DesertEagle(p):
    trigger(p, 32, 36, colour=GOLD, moves=True)
    grip(p, GOLD, 6, 28, width=27, height=46, plate=BLACK)
    p.rect(GOLD, 4, 24, 92, 14, 3, lamp=0)
    p.rect(DARK, 60, 8, 52, 10, 2)
    with p.part("Slide"):
        p.poly(GOLD, "0,4 22,4 26,0 116,0 116,20 110,27 0,27", 3)
        p.line(shade(GOLD, 0.5), "34,9 108,9", 2.6)
        for x in (8, 13, 18):
            p.line(shade(GOLD, 0.5), [(x, 9), (x, 22)], 2.4)


@weapons(TURN)
def Luger(p):
    trigger(p, 28, 30, colour=GUN, moves=True)
    with p.at(4, 22, 12):
        p.rect(GUN, 0, 0, 23, 46, 5, lit="right")
        p.rect(WOOD, 4, 8, 15, 31, 4, lit="right", lamp=0)
        for y in (14, 21, 28, 35):
            p.line(BROWN, [(6, y), (17, y - 4)], 2)
    p.rect(STEEL, 50, 10, 54, 9, 3)
    p.rect(STEEL, 95, 5, 6, 10, 2)
    p.poly(GUN, "2,12 14,5 34,5 58,8 58,28 44,33 4,31", 5)
    with p.part("Slide"):
        p.oval(STEEL, 14, 12, 9)
        p.dot(INK, 14, 12, 3)


@weapons(TURN)
def WaltherP38(p):
    trigger(p, 27, 34, colour=BLACK)
    grip(p, BLACK, 6, 26, lean=11, plate=RED)
    p.rect(BLACK, 4, 22, 62, 14, 4, lamp=0)
    p.rect(GUN, 40, 9, 62, 10, 4)
    p.poly(GUN, "0,8 50,8 66,18 66,27 0,27", 4)
    p.poly(BLACK, "92,4 97,4 97,10 90,10", 1)
    for x in (8, 13, 18):
        p.line(shade(GUN, 0.5), [(x, 12), (x, 22)], 2.2)


@weapons(TURN)
def Magnum(p):
    trigger(p, 32, 34, colour=STEEL)
    p.poly(WOOD, "4,20 24,24 26,40 14,72 -12,68 -2,44", 9, lit="right")
    p.line(shade(WOOD, 0.5), "14,36 6,60", 2.4)
    p.poly(STEEL, "0,12 -8,4 -2,0 10,6 10,16", 2)
    p.rect(STEEL, 60, 4, 64, 14, 3)
    p.rect(GUN, 60, 18, 48, 8, 3, lamp=0)
    p.poly(STEEL, "114,-3 121,-3 121,5 110,5", 1)
    p.poly(STEEL, "6,4 64,4 64,34 20,36 6,28", 5)
    p.rect(GUN, 28, 6, 30, 24, 6)
    for y in (13, 22):
        p.line(INK, [(32, y), (46, y)], 3.2)


@weapons(TURN)
def BBGun(p):
    trigger(p, 30, 34, colour=RED)
    grip(p, YELLOW, 6, 24, plate=RED)
    p.rect(RED, 96, 8, 11, 16, 3)
    p.oval(SKY, 44, -5, 15, 12)
    p.rect(YELLOW, 0, 4, 98, 24, 7)
    for x, c in ((37, RED), (46, GREEN), (52, ORANGE)):
        p.dot(c, x, -3 if c != GREEN else -7, 4)
    p.box(ORANGE, 16, 13, 62, 6, 3)


@weapons(TURN)
def BLLaserGun(p):
    trigger(p, 32, 33, colour=PURPLE)
    grip(p, PURPLE, 6, 24)
    p.poly(WHITE, "4,2 14,-10 24,2", 3)
    p.poly(WHITE, "-2,14 12,2 70,2 84,10 84,22 66,32 8,32", 8)
    for x, r in ((84, 15), (95, 12), (105, 9)):
        p.oval(RED, x, 16, 4.5, r, lit="none")
    p.oval(LIME, 117, 16, 7)
    p.oval(LIME, 34, 16, 10)
    p.box(PURPLE, 52, 12, 20, 5, 2)


@weapons(TURN)
def DuelShot(p):
    trigger(p, 42, 30, colour=GOLD)
    p.poly(WOOD, "0,56 -12,46 4,22 22,8 112,8 112,20 56,25 34,29 22,48 14,60", 8)
    p.rect(STEEL, 40, 1, 86, 11, 3)
    p.rect(GOLD, 120, -2, 8, 17, 3)
    p.rect(GOLD, 84, 0, 8, 21, 3)
    p.poly(GOLD, "28,10 56,10 54,20 30,20", 4)
    p.poly(GUN, "30,12 20,-6 28,-10 40,6", 3)
    p.oval(GOLD, 1, 52, 10)


@weapons(TURN)
def FlareGun(p):
    trigger(p, 28, 36, colour=ORANGE)
    grip(p, ORANGE, 4, 24, plate=BLACK)
    p.rect(ORANGE, 30, 0, 72, 27, 6)
    p.rect(BLACK, 96, -3, 12, 33, 4)
    p.poly(ORANGE, "0,6 10,0 40,0 40,38 6,36", 5)
    p.poly(BLACK, "2,6 -6,-4 2,-8 12,2", 3)
    p.box(YELLOW, 50, 10, 38, 7, 2)


@weapons(TURN)
def Taser(p):
    trigger(p, 30, 33, colour=BLACK)
    grip(p, YELLOW, 6, 24, plate=BLACK)
    p.rect(GUN, 74, 2, 24, 24, 3)
    p.poly(YELLOW, "0,2 66,2 80,8 80,30 0,32", 6)
    p.flat(INK, "32,7 46,7 40,14 50,14 32,27 36,18 26,18", 1)
    p.line(SKY, "100,4 108,10 102,14 112,20 104,25", 4.5)
    p.line(WHITE, "100,4 108,10 102,14 112,20 104,25", 2)


@weapons(TURN)
def TestGun(p):
    pistol(p, LIME, GREEN, WHITE, moves=False)
