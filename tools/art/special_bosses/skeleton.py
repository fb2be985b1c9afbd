"""A boss of bones. His head pictures belong to the wounds by name."""
from gallery import special_bosses
from picture import *
from special_bosses import BODY, FOOT, HAND, HEAD

BONE = "#f3ecd8"
HOLLOW = "#4a3f5c"


def skull(p, broken):
    p.poly(BONE, [(-52, 34), (52, 34), (44, 92), (-44, 92)], 14, lamp=0, dim=0.8)
    p.blob(BONE, [(0, -96), (66, -82), (100, -30), (92, 22), (56, 52), (0, 58), (-56, 52), (-92, 22), (-100, -30), (-66, -82)], lamp=0.16, dim=0.84)
    for x in (-30, -10, 10, 30):
        p.line(INK, [(x, 62), (x * 0.94, 90)], 4)
    p.line(INK, "-46,62 46,62", 4)
    for x in (-40, 40):
        p.dot(HOLLOW, x, 0, 28, 26)
        if broken:
            p.line(WHITE, [(x - 11, -11), (x + 11, 11)], 7)
            p.line(WHITE, [(x + 11, -11), (x - 11, 11)], 7)
        else:
            p.dot(RED, x + (4 if x < 0 else -4), 2, 9)
            p.dot(WHITE, x + (7 if x < 0 else -1), -2, 3)
    p.flat(HOLLOW, [(0, 18), (13, 40), (-13, 40)], 4)
    if broken:
        p.flat(HOLLOW, [(8, -97), (52, -90), (38, -66), (48, -48), (24, -58), (20, -34), (10, -62)], 1)
        p.line(INK, "20,-36 30,-22 22,-10", 4)
    else:
        for x in (-1, 1):
            p.line(INK, [(x * 66, -46), (x * 16, -28)], 8)


@special_bosses(**HEAD)
def Wound_Skeleton_Head_0(p):
    skull(p, False)


@special_bosses(**HEAD)
def Wound_Skeleton_HeadBroke_0(p):
    skull(p, True)


@special_bosses(**BODY)
def SkeletonBossBody(p):
    p.bar(BONE, "0,-44 0,40", 13)
    for y, half in ((-28, 38), (-8, 42), (12, 34)):
        p.bar(BONE, [(-half, y + 10), (-half * 0.6, y - 2), (0, y), (half * 0.6, y - 2), (half, y + 10)], 9, curve=True)
    p.blob(BONE, "-32,34 0,30 32,34 20,50 0,44 -20,50", lamp=0)


@special_bosses(**HAND)
def SkeletonBossHand(p):
    p.bar(BONE, "-32,0 -4,0", 10)
    for end in ((20, -14), (26, -2), (22, 11)):
        p.bar(BONE, [(0, end[1] * 0.3), end], 7)
    p.oval(BONE, -2, 0, 10)


@special_bosses(**FOOT)
def SkeletonBossFoot(p):
    p.bar(BONE, "-14,-22 -14,4", 10)
    for y in (4, 13):
        p.bar(BONE, [(-16, 8), (28, y)], 8)
    p.oval(BONE, -16, 8, 11, 9)
