"""The bird game: the wheel, and the parts of the bird that sits on each prize."""
from gallery import figures, hud
from picture import *
from weapons.thrown import around

FEATHERS = "#4aa8e8"


def bird(draw):
    figures.add("Bird/" + draw.__name__, draw, scale=1)
    return draw


@bird
def Body(p):
    p.poly(NAVY, "-10,-66 -2,-88 4,-70 14,-84 14,-62", 3, lit="none")
    for side in (-1, 1):
        p.oval(ORANGE, side * 20, 62, 15, 8)
    p.oval(FEATHERS, 0, 0, 66, 62)
    p.flat(CREAM, "0,-2 34,10 38,40 0,56 -38,40 -34,10", curve=True)


@bird
def Wing(p):
    p.blob(NAVY, "0,0 16,14 20,44 6,58 -8,40 -8,12", lit="none")


@bird
def Eyes(p):
    for side in (-1, 1):
        p.oval(WHITE, side * 21, 0, 17, 19, lit="none")
        p.dot(INK, side * 17, 3, 8, 9)
        p.dot(WHITE, side * 14, -1, 3)


@bird
def EyesShut(p):
    for side in (-1, 1):
        p.oval(FEATHERS, side * 21, 0, 17, 19, lit="none")
        p.line(INK, [(side * 32, 2), (side * 21, 8), (side * 10, 2)], 4, curve=True)


@bird
def EyesDizzy(p):
    for side in (-1, 1):
        p.oval(WHITE, side * 21, 0, 17, 19, lit="none")
        for turn in (45, -45):
            with p.at(side * 21, 1, turn):
                p.line(INK, "-10,0 10,0", 4)


@bird
def Beak(p):
    p.poly(ORANGE, "-16,-6 16,-6 0,18", 5)


@bird
def Feather(p):
    p.blob(FEATHERS, "0,0 14,-10 34,-10 46,0 34,9 14,9", lit="none")
    p.line(shade(FEATHERS, 0.4), "6,0 40,0", 2.5)


@bird
def Star(p):
    p.poly(YELLOW, around(0, 0, *([15, 7] * 5)), 1)


def birdWheel(p):
    p.oval("#6c43a8", 0, 0, 388, 388, lit="none")
    for i in range(9):
        a, b = math.radians(40 * i - 20), math.radians(40 * i + 20)
        rim = [(378 * math.cos(a + (b - a) * t / 6), 378 * math.sin(a + (b - a) * t / 6)) for t in range(7)]
        p.flat((PURPLE, "#a873e4", "#7f4fc4")[i % 3], [(0, 0)] + rim)
    p.oval("#6c43a8", 0, 0, 176, 176, lit="none")
    for i in range(18):
        a = math.radians(20 * i + 10)
        p.dot(YELLOW, 362 * math.cos(a), 362 * math.sin(a), 7)


hud.add("birdWheel", birdWheel, sheet=(800, 800))
