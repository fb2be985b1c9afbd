"""The ribbon that celebrates a won boss battle."""
from gallery import figures
from picture import *
from weapons.thrown import around


def part(draw):
    figures.add("Gui/BossBattleBanner/" + draw.__name__, draw)
    return draw


@part
def Ribbon(p):
    for side in (-1, 1):
        p.poly("#c23a52", [(side * 330, -30), (side * 520, -30), (side * 470, 30), (side * 520, 90), (side * 330, 90)], 4)
    p.poly(CREAM, "-420,-64 0,-84 420,-64 420,58 0,38 -420,58", 10, lamp=0.12, dim=0.86)
    p.line(ORANGE, "-410,-46 0,-66 410,-46", 7)
    p.line(ORANGE, "-410,40 0,20 410,40", 7)


@part
def Rays(p):
    for i in range(16):
        a, b = math.radians(i * 22.5 - 5), math.radians(i * 22.5 + 5)
        p.flat("#ffe9a0", [(0, 0), (430 * math.cos(a), 430 * math.sin(a)), (430 * math.cos(b), 430 * math.sin(b))], 1, alpha=0.6)


@part
def Star(p):
    p.poly(GOLD, around(0, 0, *([56, 25] * 5)), 5, lit="left")


@part
def Trophy(p):
    for side in (-1, 1):
        p.bar(GOLD, [(side * 54, -70), (side * 98, -66), (side * 90, -10), (side * 40, 4)], 13, curve=True)
    p.poly(GOLD, "-70,-96 70,-96 60,-10 24,26 -24,26 -60,-10", 14, lit="left")
    p.rect(GOLD, -13, 22, 26, 36, 3)
    p.rect(WOOD, -56, 54, 112, 34, 6)
    p.flat(WHITE, around(0, -46, *([26, 11] * 5)), 2)
