"""The boss in the player's badge: each knock-out leaves its mark, up to the seventh."""
from gallery import hud
from picture import *
from weapons.thrown import around

FACE, HAIR, SORE = "#f3b79b", "#5b3425", "#8d5cc0"


def eye(p, x, shut):
    if shut:
        p.line(INK, [(x - 6, -9), (x + 6, 1)], 3.6)
        p.line(INK, [(x + 6, -9), (x - 6, 1)], 3.6)
    else:
        p.oval(WHITE, x, -4, 7.5, 8, lit="none")
        p.dot(INK, x + (2 if x < 0 else -2), -3, 3.2)


def plaster(p, x, y, turn):
    with p.at(x, y, turn):
        p.rect("#ffe3b0", -10, -4, 20, 8, 3, lit="none")
        p.dot(ORANGE, 0, 0, 1.6)


def lump(p):
    p.oval("#f08a7c", 12, -30, 9, 9)


def draw(p, knocks):
    if knocks >= 3:
        lump(p)
    p.oval(FACE, -29, 2, 6, 8)
    p.oval(FACE, 29, 2, 6, 8)
    p.oval(FACE, 0, 0, 28, 31)
    p.blob(HAIR, [(-28, -12), (-22, -20), (-21, -8), (-25, 4), (-30, 0)], lit="none")
    p.blob(HAIR, [(28, -12), (22, -20), (21, -8), (25, 4), (30, 0)], lit="none")
    if knocks >= 1:
        p.dot(SORE, -10, -3, 12, 12)
    if knocks >= 5:
        p.dot(SORE, 10, -3, 12, 12)
    eye(p, -10, knocks >= 4)
    eye(p, 10, knocks >= 6)
    if knocks < 4:
        p.line(HAIR, [(-18, -17), (-4, -13)], 5)
    if knocks < 6:
        p.line(HAIR, [(18, -17), (4, -13)], 5)
    if knocks >= 3:
        p.oval("#7c2632", 0, 21, 9, 6, lit="none")
        p.box(WHITE, -6, 16, 5, 4, 1)
    else:
        p.line(INK, [(-7, 21), (0, 22), (7, 20)], 3, curve=True)
    p.blob(HAIR, [(0, 9), (10, 8), (19, 15), (10, 17), (0, 14), (-10, 17), (-19, 15), (-10, 8)], lit="none")
    p.oval("#eb9f88", 0, 5, 7, 6)
    if knocks >= 2:
        plaster(p, -13, -22, -25)
    if knocks >= 6:
        for x, y in ((-26, -25), (0, -30), (26, -23)):
            p.poly(YELLOW, [(x + a, y + b) for a, b in around(0, 0, *([9, 4.5] * 5))], 1, lit="none")


for knocks in range(7):
    hud.add("bossAvatar%d" % knocks, lambda p, knocks=knocks: draw(p, knocks), sheet=(88, 88))
