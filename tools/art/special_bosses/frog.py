"""A boss turned into a frog; his tie has stayed."""
from gallery import special_bosses
from picture import *
from special_bosses import BODY, FOOT, HAND, HEAD

FROG = "#6cc644"
BELLY = "#e6f0a0"


def head(p, awake):
    for x in (-56, 56):
        p.oval(FROG, x, -56, 36)
    p.blob(FROG, [(0, -58), (60, -50), (104, -8), (100, 36), (56, 70), (0, 78), (-56, 70), (-100, 36), (-104, -8), (-60, -50)], lamp=0.1, dim=0.8)
    for x in (-56, 56):
        p.oval(WHITE, x, -58, 25, lit="none")
        if awake:
            p.dot(INK, x + (5 if x < 0 else -5), -55, 11, 14)
            p.dot(WHITE, x + (9 if x < 0 else -1), -61, 4)
            p.flat(shade(FROG, 0.15), [(x - 29, -60), (x - 22, -84), (x + 22, -84), (x + 29, -60), (x + (24 if x < 0 else -24), -62)], 6)
        else:
            p.line(INK, [(x - 12, -70), (x + 12, -46)], 7)
            p.line(INK, [(x + 12, -70), (x - 12, -46)], 7)
    p.line(INK, "-8,-14 -10,-10", 6)
    p.line(INK, "8,-14 10,-10", 6)
    if awake:
        p.line(INK, "-82,22 -40,36 0,30 40,36 82,22", 7, curve=True)
    else:
        p.line(INK, "-78,40 -40,26 0,30 40,26 78,40", 7, curve=True)
        p.blob(PINK, [(14, 30), (48, 28), (54, 66), (38, 78), (22, 68)], lamp=0)
        p.line(shade(PINK), "35,36 38,62", 4)


@special_bosses(**HEAD)
def FrogMagic_Head(p):
    head(p, True)


@special_bosses(**HEAD)
def FrogMagic_DeadHead(p):
    head(p, False)


@special_bosses(**BODY)
def FrogBossBody(p):
    p.blob(FROG, [(0, -46), (34, -40), (50, 4), (40, 40), (0, 48), (-40, 40), (-50, 4), (-34, -40)], lamp=0.1, dim=0.85)
    p.flat(BELLY, [(0, -34), (26, -22), (32, 12), (22, 34), (0, 39), (-22, 34), (-32, 12), (-26, -22)], curve=True)
    p.poly(RED, [(-9, -40), (9, -40), (6, -26), (12, 10), (0, 22), (-12, 10), (-6, -26)], 2, lamp=0.2)


def webbed(p, fingers, wrist):
    p.bar(FROG, wrist, 16)
    for end in fingers:
        p.bar(FROG, [(0, 0), end], 8)
    for end in fingers:
        p.oval(FROG, end[0], end[1], 7)


@special_bosses(**HAND)
def FrogBossHand(p):
    webbed(p, ((14, -16), (24, 0), (14, 16)), "-28,0 0,0")


@special_bosses(**FOOT)
def FrogBossFoot(p):
    webbed(p, ((26, -6), (32, 8), (22, 18)), "-22,-16 -10,8")
    p.blob(FROG, "-26,16 -20,-6 4,-6 20,8 10,18", lamp=0.15)
