"""Rifles, about 200 to 260 px long."""
from gallery import weapons
from gun_parts import *

TURN = -35


@weapons(TURN)
def AK47(p):
    magazine(p, ORANGE, 92, 28, 18, 50, 24, ribs=3)
    p.poly(WOOD, "62,10 62,28 40,32 2,48 -4,46 -4,20 2,16", 5)
    p.poly(WOOD, "64,26 80,26 72,60 56,58", 5, lit="right")
    trigger(p, 76, 30, 20, GUN)
    barrel(p, STEEL, 150, 18, 62, 7)
    p.rect(GUN, 148, 7, 34, 6, 2)
    front_sight(p, 190, 16, GUN, 15)
    p.rect(WOOD, 126, 15, 38, 15, 4)
    p.rect(WOOD, 130, 5, 32, 9, 3)
    p.poly(GUN, "58,8 70,4 128,4 130,30 58,30", 4)
    p.line(shade(GUN, 0.5), "62,14 124,14", 2.4)
    p.rect(GUN, 116, -2, 14, 7, 2)


@weapons(TURN)
def AK74U(p):
    magazine(p, BROWN, 82, 28, 17, 42, 16, falls=False)
    p.bar(GUN, "52,14 0,14 0,38 50,24", 5.5)
    handle(p, BROWN, 54, 30)
    p.rect(STEEL, 140, 13, 14, 8, 2)
    p.poly(DARK, "150,9 162,9 176,5 176,29 162,25 150,25", 3)
    p.rect(WOOD, 112, 14, 32, 15, 5)
    p.rect(WOOD, 114, 4, 28, 10, 3)
    p.rect(GUN, 48, 5, 68, 25, 4)
    p.line(shade(GUN, 0.5), "53,14 111,14", 2.4)
    front_sight(p, 140, 12, GUN, 16)


@weapons(TURN)
def M16A1(p):
    magazine(p, GUN, 94, 30, 17, 30, 3)
    p.poly(BLACK, "56,10 56,24 10,40 0,40 0,10", 4)
    handle(p, BLACK, 62, 30)
    barrel(p, STEEL, 170, 17, 56, 6)
    front_sight(p, 178, 16, GUN, 22)
    p.poly(BLACK, "126,6 174,9 174,24 126,29", 4)
    for x in range(134, 172, 9):
        p.line(GUN, [(x, 11), (x, 24)], 2.6)
    p.rect(GUN, 54, 8, 76, 23, 4)
    p.bar(GUN, "62,9 68,-8 112,-8 122,6", 5.5)
    p.box(INK, 92, 13, 20, 6, 2)


@weapons(TURN)
def M4Carbine(p):
    magazine(p, GUN, 84, 30, 17, 34, 6)
    p.rect(STEEL, 10, 13, 44, 8, 2)
    p.poly(DARK, "0,6 32,8 32,22 12,38 0,38", 5)
    handle(p, DARK, 52, 30)
    barrel(p, STEEL, 152, 17, 40, 7)
    front_sight(p, 156, 14, GUN, 18)
    p.rect(DARK, 114, 8, 42, 19, 5)
    slots(p, DARK, 121, 15, 3)
    p.rect(GUN, 48, 8, 70, 23, 4)
    p.rect(GUN, 56, -4, 50, 7, 3)
    p.box(INK, 80, 13, 20, 6, 2)


@weapons(TURN)
def M4A1SOPMOD(p):
    magazine(p, TAN, 86, 30, 17, 34, 6)
    p.rect(BLACK, 10, 13, 44, 8, 2)
    p.poly(TAN, "0,6 34,8 34,24 14,38 0,38", 5)
    handle(p, TAN, 54, 30)
    barrel(p, STEEL, 154, 17, 50, 7, BLACK, 26)
    p.rect(GREEN, 126, 26, 22, 9, 3)
    p.rect(TAN, 116, 7, 46, 20, 3)
    slots(p, TAN, 123, 14, 3)
    p.rect(BLACK, 50, 8, 70, 23, 4)
    rail(p, BLACK, 56, 7, 100)
    scope(p, 66, 3, 44)


@weapons(TURN)
def M4CQBR(p):
    magazine(p, BLACK, 72, 30, 17, 34, 6)
    p.rect(STEEL, 6, 13, 38, 8, 2)
    p.poly(BLUE, "-4,8 22,8 22,22 8,36 -4,36", 5)
    handle(p, BLUE, 40, 30)
    barrel(p, STEEL, 130, 17, 26, 7, BLACK, 14)
    with p.at(120, 26):
        p.rect(BLUE, -6, 0, 14, 28, 5, lit="right")
    p.rect(BLUE, 100, 8, 36, 19, 4)
    p.rect(DARK, 36, 8, 68, 23, 4)
    rail(p, DARK, 42, 7, 90)
    p.poly(BLACK, "64,3 68,-14 88,-14 92,3", 4)
    p.box(RED, 72, -9, 12, 7, 2)


@weapons(TURN)
def ACR(p):
    magazine(p, DARK, 90, 32, 17, 36, 10)
    p.poly(TAN, "58,6 58,28 38,28 20,44 0,44 0,4 16,2", 6, holes=["12,16 38,16 18,32 12,32"])
    handle(p, DARK, 58, 32)
    barrel(p, STEEL, 162, 17, 40, 7)
    p.poly(TAN, "118,8 166,8 166,26 118,30", 4)
    slots(p, TAN, 126, 15, 3, 12)
    p.poly(TAN, "52,6 122,6 122,30 112,36 56,34", 5)
    rail(p, DARK, 60, 5, 104)
    p.box(INK, 80, 13, 24, 7, 2)
    scope(p, 72, 1, 34, glass=RED)


@weapons(TURN)
def SCAR(p):
    magazine(p, BROWN, 94, 32, 18, 30, 4)
    p.poly(TAN, "0,4 40,0 56,6 56,28 30,30 20,42 0,42", 5)
    p.rect(BROWN, -4, 6, 7, 36, 3, lit="none")
    handle(p, BROWN, 60, 32)
    barrel(p, BLACK, 162, 20, 46, 7)
    front_sight(p, 168, 16, BLACK, 14)
    p.poly(TAN, "52,4 168,4 168,26 124,28 120,36 56,34", 4)
    p.line(shade(TAN, 0.5), "60,22 160,20", 2.4)
    slots(p, TAN, 128, 11, 3, 12)
    rail(p, BROWN, 58, 3, 108)
    p.box(INK, 82, 10, 24, 6, 2)


@weapons(TURN)
def XM8(p):
    magazine(p, SKY, 92, 32, 17, 40, 18)
    p.blob(DARK, "2,8 30,12 60,4 110,2 168,10 176,18 168,26 120,34 62,34 30,28 14,42 0,40")
    handle(p, DARK, 58, 32)
    barrel(p, STEEL, 170, 18, 34, 7)
    p.bar(DARK, "60,4 74,-10 128,-10 150,8", 8, curve=True)
    p.rect(BLACK, 74, -18, 42, 10, 4)
    p.dot(RED, 112, -13, 3)
    for x in (126, 139, 152):
        p.dot(INK, x, 18, 3.6)


@weapons(TURN)
def AUG(p):
    magazine(p, SKY, 30, 34, 18, 38, 10)
    barrel(p, STEEL, 128, 15, 66, 7)
    p.poly(OLIVE, "0,6 60,6 88,10 128,8 130,22 104,28 98,58 84,58 80,34 60,40 12,40 0,36", 6)
    p.bar(OLIVE, "98,30 116,38 116,24", 4.5, curve=True)
    with p.at(140, 19):
        p.rect(OLIVE, -6, 0, 13, 32, 5, lit="right")
    p.rect(GUN, 60, 4, 74, 10, 3)
    scope(p, 66, 3, 50, GUN)
    p.box(INK, 30, 12, 20, 7, 2)


@weapons(TURN)
def FAMAS(p):
    magazine(p, BLACK, 44, 36, 17, 34, 4)
    barrel(p, STEEL, 156, 18, 36, 8)
    p.poly(GUN, "0,6 70,10 156,10 160,24 120,28 116,34 100,34 94,60 80,60 78,36 12,42 0,38", 6)
    trigger(p, 96, 30, 24, GUN)
    p.poly(BLACK, "30,10 40,-10 142,-10 150,12 140,12 132,0 52,0 48,10", 5)
    p.line(shade(GUN, 0.5), "10,20 150,20", 2.6)


@weapons(TURN)
def G36(p):
    magazine(p, SKY, 90, 32, 17, 42, 18, ribs=3)
    p.poly(BLACK, "56,6 56,26 20,44 0,44 0,6", 5, holes=["12,18 44,18 16,32 12,32"])
    handle(p, BLACK, 60, 32)
    barrel(p, STEEL, 168, 18, 36, 7)
    p.poly(GUN, "120,8 172,10 172,26 120,30", 4)
    slots(p, GUN, 128, 15, 3, 13, 8, 6)
    p.poly(GUN, "52,6 124,6 124,32 56,34", 4)
    p.poly(BLACK, "56,8 62,-12 146,-12 152,10 142,10 136,-2 74,-2 70,8", 4)
    p.rect(BLACK, 66, -20, 30, 9, 3)


@weapons(TURN)
def HK417(p):
    magazine(p, BLACK, 92, 30, 22, 32, 2)
    p.rect(STEEL, 12, 13, 44, 8, 2)
    p.poly(BLACK, "0,6 36,8 36,24 14,40 0,40", 5)
    handle(p, BLACK, 56, 30)
    barrel(p, STEEL, 174, 17, 44, 7)
    p.rect(RED, 122, 7, 58, 20, 3)
    slots(p, RED, 130, 14, 4, 12)
    p.rect(GUN, 52, 8, 74, 23, 4)
    rail(p, BLACK, 58, 7, 120)
    scope(p, 66, 3, 54)
    bipod(p, GUN, 168, 28)


@weapons(TURN)
def M14(p):
    magazine(p, GUN, 92, 30, 18, 26, 2)
    trigger(p, 68, 30, 22, GUN)
    barrel(p, STEEL, 168, 15, 62, 7)
    front_sight(p, 206, 13, GUN, 12)
    p.poly(WOOD, "0,18 48,16 64,12 170,10 172,24 112,30 78,32 62,44 52,32 8,50 0,48", 5)
    p.rect(GUN, 74, 6, 50, 10, 3)
    p.rect(BROWN, 124, 6, 44, 8, 3)
    p.rect(GUN, 78, 0, 10, 7, 2)


@weapons(TURN)
def MK14Mod1(p):
    magazine(p, BLACK, 94, 30, 19, 28, 2)
    p.rect(STEEL, 30, 14, 34, 8, 2)
    p.poly(GREEN, "0,4 36,8 36,26 14,42 0,42", 5)
    handle(p, GREEN, 60, 30)
    barrel(p, STEEL, 178, 16, 52, 7)
    p.poly(GREEN, "54,10 180,8 180,24 150,28 56,31", 4)
    slots(p, GREEN, 132, 15, 4, 12)
    rail(p, GUN, 72, 8, 108)
    scope(p, 76, 4, 60, GUN)
    bipod(p, GUN, 176, 26)


@weapons(TURN)
def F2000Tactical(p):
    barrel(p, STEEL, 150, 18, 36, 8)
    magazine(p, BLACK, 28, 36, 18, 28, 2, ribs=1)
    p.poly(TEAL, "66,28 132,28 112,56 100,58 92,46 84,58 66,58", 6, holes=["80,35 108,35 102,43 82,43"])
    p.poly(TEAL, "0,10 20,2 134,2 158,11 156,26 124,33 72,38 20,42 0,38", 7)
    p.poly(BLACK, "56,4 64,-14 116,-16 124,4", 6)
    p.box(SKY, 106, -10, 8, 8, 2)
    p.line(shade(TEAL, 0.5), "10,24 54,22 140,16", 2.6)


@weapons(TURN)
def DragunovSVD(p):
    magazine(p, GUN, 98, 30, 19, 26, 5)
    p.poly(WOOD, "64,10 64,30 54,54 42,52 46,38 12,50 0,50 0,14", 5, holes=["12,26 46,20 42,27 12,38"])
    trigger(p, 64, 30, 22, GUN)
    barrel(p, STEEL, 176, 18, 82, 6)
    front_sight(p, 226, 16, GUN, 12)
    p.rect(WOOD, 130, 8, 52, 21, 5)
    slots(p, WOOD, 140, 13, 3, 13, 8)
    p.rect(GUN, 60, 8, 74, 22, 4)
    scope(p, 70, 6, 56)


@weapons(TURN)
def SniperRifle(p):
    magazine(p, BLACK, 102, 30, 20, 16, ribs=0, falls=False)
    trigger(p, 74, 30, 24, BLACK)
    barrel(p, GUN, 158, 16, 100, 7, BLACK, 18)
    p.poly(GREEN, "0,10 40,6 60,12 164,12 164,24 120,32 78,32 68,54 52,54 54,34 30,34 10,42 0,42", 6)
    p.rect(BLACK, -6, 8, 8, 36, 3, lit="none")
    p.rect(GUN, 74, 9, 86, 12, 4)
    p.bar(GUN, "94,16 88,30", 4.5)
    p.oval(BLACK, 87, 33, 5)
    scope(p, 74, 7, 76)
    bipod(p, GUN, 158, 26)
