"""Short automatic guns, 110 to 190 px long."""
from gallery import weapons
from gun_parts import *

TURN = -30


@weapons(TURN)
def Uzi(p):
    magazine(p, STEEL, 51, 58, 15, 30)
    p.bar(DARK, "6,8 -26,8 -26,30 -14,30", 5)
    trigger(p, 68, 32, 24, DARK)
    p.poly(DARK, "48,28 70,28 70,64 48,64", 4, lit="right")
    barrel(p, STEEL, 104, 14, 22, 9, None)
    p.rect(GUN, 0, 2, 108, 20, 3)
    p.poly(DARK, "8,20 112,20 112,28 100,34 8,34", 4, lamp=0)
    p.rect(DARK, 44, -5, 14, 8, 2)
    for x in (12, 22, 32):
        p.line(shade(GUN, 0.5), [(x, 7), (x, 17)], 2.4)


@weapons(TURN)
def MAC11(p):
    magazine(p, BLACK, 27, 56, 14, 34, ribs=3)
    trigger(p, 44, 30, 22, OLIVE)
    p.poly(OLIVE, "24,26 46,26 45,62 23,62", 4, lit="right")
    barrel(p, STEEL, 88, 15, 26, 13, BLACK, 18)
    p.rect(OLIVE, 0, 0, 92, 31, 4)
    p.line(shade(OLIVE, 0.5), "6,18 86,18", 2.6)
    p.rect(BLACK, 32, -7, 12, 8, 2)
    p.bar(BROWN, "84,32 88,46 78,54", 5, curve=True)


@weapons(TURN)
def MP5(p):
    magazine(p, GUN, 82, 32, 15, 44, 14, ribs=3)
    p.bar(DARK, "34,12 0,12", 7)
    p.poly(DARK, "-4,4 4,4 6,34 -4,36", 3, lit="right")
    handle(p, BLACK, 42, 32)
    barrel(p, STEEL, 150, 14, 24, 8)
    p.ring(GUN, 150, 5, 6, 6, 4)
    p.poly(BLACK, "100,10 152,8 152,28 140,33 100,31", 6)
    p.poly(GUN, "28,4 118,4 118,20 104,34 30,34", 4)
    p.rect(GUN, 34, -6, 16, 12, 4)
    p.box(INK, 76, 9, 24, 7, 2)
    p.dot(RED, 48, 25, 3)
    slots(p, BLACK, 120, 18, 2, 12, 7)


@weapons(TURN)
def P90(p):
    barrel(p, STEEL, 138, 17, 24, 8, BLACK, 10)
    p.poly(DARK, "50,30 76,30 82,60 62,62", 6, lit="right")
    p.poly(DARK, "84,26 128,26 122,52 108,60 96,46", 7, lit="right", holes=["100,34 116,34 111,46 105,44"])
    p.poly(DARK, "0,6 138,6 148,14 144,28 90,34 10,40 0,34", 6)
    p.rect(SKY, 22, -7, 100, 14, 4)
    for x in range(32, 118, 9):
        p.line(shade(SKY, 0.8), [(x, -3), (x, 3)], 4)
    p.rect(BLACK, 78, -22, 34, 13, 4)
    p.dot(RED, 108, -15, 3)


@weapons(TURN)
def TommyGun(p):
    p.poly(WOOD, "54,16 40,24 4,46 -6,44 -6,20 26,12", 6)
    with p.at(66, 28, 12):
        p.rect(WOOD, -8, 0, 17, 38, 6, lit="right")
    trigger(p, 76, 30, 22, GUN)
    barrel(p, STEEL, 128, 15, 72, 9, GUN, 14)
    for x in range(134, 160, 6):
        p.line(shade(STEEL, 0.5), [(x, 12), (x, 18)], 2.4)
    with p.at(166, 20, 12):
        p.rect(WOOD, -8, 0, 17, 34, 6, lit="right")
    p.rect(WOOD, 150, 18, 32, 9, 3)
    p.poly(GUN, "46,6 132,6 132,26 118,32 50,32", 4)
    with p.part("Magazine"):
        p.oval(DARK, 114, 42, 23)
        p.ring(GUN, 114, 42, 12, 12, 2)
        p.dot(STEEL, 114, 42, 4)
    front_sight(p, 186, 11)
    p.rect(GUN, 52, -2, 12, 9, 2)
