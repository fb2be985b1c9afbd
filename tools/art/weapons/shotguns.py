"""Shotguns, about 200 px long."""
from gallery import weapons
from gun_parts import *

TURN = -35


@weapons(TURN)
def Shotgun(p):
    trigger(p, 62, 26, 24, GUN)
    p.rect(STEEL, 96, 4, 104, 9, 3)
    p.rect(GUN, 96, 15, 88, 8, 3)
    p.dot(GOLD, 195, 1, 3)
    p.poly(WOOD, "0,24 60,8 66,26 44,34 6,54 -2,50", 6)
    p.poly(BROWN, "-2,24 5,22 10,52 0,54", 2, lit="none")
    with p.part("Pump"):
        p.rect(WOOD, 118, 12, 46, 17, 6)
        for x in (128, 136, 144, 152):
            p.line(BROWN, [(x, 17), (x, 25)], 2.6)
    p.rect(GUN, 56, 3, 48, 26, 5)
    p.box(INK, 72, 9, 22, 7, 2)


@weapons(TURN)
def BenelliM3(p):
    trigger(p, 68, 28, 24, BLACK)
    p.rect(GUN, 100, 5, 110, 8, 3)
    p.rect(GUN, 100, 15, 78, 8, 3)
    p.poly(BLACK, "0,16 48,10 66,12 66,28 56,30 50,50 36,50 40,34 8,46 0,44", 6)
    with p.part("Pump"):
        p.rect(BLACK, 120, 11, 48, 18, 5)
        for x in (130, 140, 150):
            p.line(STEEL, [(x, 16), (x, 24)], 2.6)
    p.rect(GUN, 60, 4, 46, 26, 5)
    p.box(RED, 72, 11, 24, 7, 2)
    p.dot(LIME, 204, 2, 3)


@weapons(TURN)
def AA12(p):
    p.oval(BLACK, 104, 46, 26)
    p.ring(GUN, 104, 46, 14, 14, 2.4)
    p.poly(GUN, "0,4 40,4 40,32 12,40 0,40", 5)
    handle(p, BLACK, 46, 30)
    barrel(p, STEEL, 150, 16, 42, 11, BLACK, 16)
    p.rect(GUN, 34, 2, 122, 30, 5)
    p.rect(BLACK, 128, 9, 36, 18, 4)
    p.bar(BLACK, "56,2 62,-10 116,-10 122,2", 6)
    p.line(shade(GUN, 0.5), "42,14 122,14", 2.6)
    for x in (90, 104, 118):
        p.dot(RED, x, 52 - abs(x - 104) * 0.2, 3.4)


@weapons(TURN)
def Spas12(p):
    p.bar(GUN, "64,6 4,-2 0,8 0,30", 6)
    handle(p, BLACK, 54, 28)
    barrel(p, STEEL, 104, 8, 92, 9, None)
    p.rect(STEEL, 104, 16, 82, 9, 3)
    with p.part("Pump"):
        p.rect(BLACK, 120, 10, 50, 20, 5)
        for x in (130, 140, 150, 160):
            p.line(GUN, [(x, 14), (x, 25)], 3)
    p.poly(GUN, "50,2 112,2 116,28 52,30", 5)
    p.rect(BLACK, 118, -3, 64, 8, 2)
    for x in range(126, 178, 10):
        p.dot(STEEL, x, 1, 1.8)
    front_sight(p, 184, 5, GUN, 10)


@weapons(TURN)
def TacticalShotgun(p):
    p.rect(STEEL, 14, 11, 44, 8, 2)
    p.poly(BLACK, "-2,4 24,6 24,24 10,38 -2,38", 5)
    handle(p, BLACK, 50, 28)
    p.rect(GUN, 100, 5, 96, 9, 3)
    p.rect(GUN, 100, 16, 74, 8, 3)
    with p.part("Pump"):
        p.rect(ORANGE, 118, 11, 44, 19, 5)
    p.rect(DARK, 48, 4, 62, 26, 5)
    for i in range(5):
        p.rect(RED, 56 + i * 10, 9, 7, 17, 2, lit="none")
        p.box(GOLD, 57.5 + i * 10, 20, 4, 5, 1)
    rail(p, BLACK, 54, 3, 54)
    p.rect(BLACK, 180, 16, 22, 12, 3)
    p.box(YELLOW, 196, 18, 5, 8, 1)


@weapons(TURN)
def FragCannon(p):
    handle(p, BLACK, 44, 40)
    p.rect(GUN, 104, 0, 80, 34, 5)
    p.rect(ORANGE, 174, -5, 18, 44, 5)
    with p.part("Pump"):
        p.rect(BLACK, 118, 20, 44, 22, 6)
    p.poly(ORANGE, "0,8 14,0 110,-2 110,40 14,42 0,32", 7)
    p.rect(BLACK, 30, 5, 42, 22, 4)
    for x in (40, 51, 62):
        p.dot(DARK, x, 16, 3.6)
    for x in (124, 140, 156):
        p.line(shade(GUN, 0.5), [(x, 6), (x, 14)], 3)


@weapons(TURN)
def TestShotgun(p):
    trigger(p, 60, 28, 24, GREEN)
    p.rect(GREEN, 100, 4, 90, 18, 4)
    p.poly(WHITE, "0,18 60,8 60,28 8,46 0,44", 6)
    p.rect(WHITE, 122, 12, 40, 17, 5)
    p.rect(LIME, 54, 3, 50, 27, 5)
