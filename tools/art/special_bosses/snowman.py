"""A boss of snow, with a top hat and a scarf."""
from gallery import special_bosses
from picture import *
from special_bosses import BODY, FOOT, HAND, HEAD

SNOW = "#eef6ff"


def ball(p, r, ry=None):
    p.oval(SNOW, 0, 0, r, ry or r)


def head(p, face):
    ball(p, 92, 84)
    with p.at(0, -78):
        p.rect(BLACK, -74, -12, 148, 22, 9, lamp=0.2)
        p.poly(BLACK, [(-50, -74), (50, -74), (44, -8), (-44, -8)], 8, lit="left", lamp=0.16, dim=0.8)
        p.box(RED, -46, -30, 92, 16)
    for x in (-30, -10, 12, 32):
        p.dot(INK, x, 52 + abs(x - 1) * -0.28 + (0 if face == "awake" else 4), 5.5)
    p.poly(ORANGE, [(-10, 2), (10, -6), (64, 20), (8, 24)], 7, lamp=0.25)
    p.line(shade(ORANGE), "22,4 20,14", 3)
    for x in (-34, 34):
        if face == "awake":
            p.dot(INK, x, -18, 12, 14)
            p.dot(WHITE, x + 4, -24, 4)
            p.line(INK, [(x - 16, -42 + (x > 0) * 10), (x + 16, -32 - (x > 0) * 10)], 7)
        else:
            p.line(INK, [(x - 12, -30), (x + 12, -6)], 7)
            p.line(INK, [(x + 12, -30), (x - 12, -6)], 7)


@special_bosses(**HEAD)
def SnowmanBossHead(p):
    head(p, "awake")


@special_bosses(**HEAD)
def SnowmanBossHeadDead(p):
    head(p, "down")


@special_bosses(**BODY)
def SnowmanBossBody(p):
    ball(p, 52, 48)
    for y in (-4, 14, 32):
        p.dot(INK, 0, y, 5)
    p.rect(RED, -44, -46, 88, 20, 9, lamp=0.25)
    p.poly(RED, [(14, -36), (36, -36), (40, 8), (18, 10)], 4, lit="none")
    p.line(shade(RED), "20,2 38,0", 3)


@special_bosses(**HAND)
def SnowmanBossHand(p):
    p.bar(BROWN, "-30,6 4,0 20,-4", 8)
    p.bar(BROWN, "2,0 14,-20", 6)
    p.bar(BROWN, "4,0 18,16", 6)


@special_bosses(**FOOT)
def SnowmanBossFoot(p):
    p.blob(SNOW, "-30,14 -26,-10 -4,-18 22,-10 32,14 0,18", lamp=0.3)
