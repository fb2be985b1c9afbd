"""The fairy: a hamster in a tutu under a rotor, who brings presents. The rotors are pictures of their own, three a turn."""
from gallery import hud
from picture import *
from weapons.thrown import around


def fairyBody(p):
    p.bar(STEEL, "34,20 92,2", 7)
    p.poly(PURPLE, "82,-14 102,-18 100,16 84,14", 4)
    p.rect(STEEL, -5, -78, 10, 34, 2)
    for side in (-1, 1):
        p.blob(SKY, [(side * 30, 6), (side * 62, -24), (side * 78, -8), (side * 66, 16), (side * 40, 20)], lit="none")
        p.oval(SKIN, side * 17, 66, 12, 8)
    p.oval(TAN, 0, 24, 40, 38)
    p.flat(CREAM, "0,-8 22,8 24,40 0,56 -24,40 -22,8", curve=True)
    p.poly(PINK, "-38,30 38,30 52,50 38,46 30,60 18,50 6,62 -6,50 -18,62 -28,50 -40,58 -52,48", 3, lit="none")
    for side in (-1, 1):
        p.oval(TAN, side * 27, -50, 12, 12)
        p.dot(PINK, side * 27, -50, 6)
    p.oval(TAN, 0, -22, 41, 34)
    for side in (-1, 1):
        p.flat(CREAM, [(side * 4, -18), (side * 30, -20), (side * 34, -6), (side * 18, 6), (side * 2, 4)], curve=True)
        p.dot(INK, side * 16, -29, 6.5, 8)
        p.dot(WHITE, side * 14, -32, 2.6)
        p.dot(PINK, side * 27, -13, 5, 3.5)
    p.poly(PINK, "-5,-17 5,-17 0,-11", 2)
    p.rect(WHITE, -5, -4, 10, 9, 1)
    p.line(INK, "0,-4 0,4", 1.8)
    p.poly(GOLD, "-18,-50 -20,-66 -9,-58 0,-72 9,-58 20,-66 18,-50", 2)
    p.bar(GOLD, "34,22 54,34", 4)
    p.poly(YELLOW, around(58, 38, *([14, 7] * 5)), 1)


def top_propeller(half):
    def draw(p):
        p.rect(RED, -half, -5, 2 * half, 10, 5)
        p.rect(STEEL, -8, -8, 16, 16, 4)
    return draw


def side_propeller(turn):
    def draw(p):
        for blade in (0, 90):
            with p.at(0, 0, turn + blade):
                p.rect(RED, -24, -3.5, 48, 7, 3.5, lit="none")
        p.dot(STEEL, 0, 0, 5)
    return draw


hud.add("fairyBody", fairyBody, sheet=(220, 200))
for frame, half in enumerate((92, 58, 22)):
    hud.add("fairyTopPropeller%d" % (frame + 1), top_propeller(half), sheet=(200, 28))
    hud.add("fairySidePropeller%d" % (frame + 1), side_propeller(30 * frame), sheet=(64, 64))
