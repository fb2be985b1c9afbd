"""One icon per `WeaponPartID`, 96 px."""
from gallery import parts
from picture import *
from weapons.creatures import eye
from weapons.thrown import around


def part(draw):
    parts.add("weaponPart" + draw.__name__, draw, fit=96)
    return draw


def ingot(p, colour):
    p.poly(colour, "14,22 66,22 80,54 0,54", 4, lamp=0, dim=1)
    p.poly(light(colour, 0.5), "20,6 60,6 66,22 14,22", 3, lit="none")
    p.line(WHITE, "18,32 34,32", 4)


@part
def Gold(p):
    ingot(p, GOLD)


@part
def Platinum(p):
    ingot(p, "#b9d3e6")


@part
def Wood(p):
    with p.at(0, 0, -16):
        p.rect(BROWN, 10, 0, 72, 36, 8)
        p.line(shade(BROWN, 0.5), "34,12 70,12", 3)
        p.line(shade(BROWN, 0.5), "28,24 60,24", 3)
        p.oval(TAN, 12, 18, 12, 18, lit="none")
        p.ring(WOOD, 12, 18, 5, 9, 2)


@part
def Water(p):
    p.blob(BLUE, "30,0 42,24 58,46 52,70 30,80 8,70 2,46 18,24", lit="ball")


@part
def Fire(p):
    p.blob(RED, "30,80 6,68 2,44 16,26 18,6 34,14 42,-4 54,24 60,50 52,70", lit="none")
    p.flat(ORANGE, "30,75 14,64 14,44 28,26 40,20 48,48 46,66", curve=True)
    p.flat(YELLOW, "30,72 22,62 30,44 40,58", curve=True)


@part
def Earth(p):
    p.blob(BROWN, "0,40 10,22 34,14 62,18 78,38 72,58 40,64 8,58", lit="ball")
    p.blob(GREEN, "2,34 12,18 36,9 62,13 77,34 62,30 50,38 36,28 20,36", lit="none")
    for x, y in ((24, 48), (46, 52), (58, 44)):
        p.dot(TAN, x, y, 4, 3)


@part
def Glue(p):
    p.poly(ORANGE, "22,14 30,-8 38,-8 46,14", 3, lit="left")
    p.poly(WHITE, "8,20 60,20 60,84 8,84", 9, lit="left")
    p.rect(ORANGE, 16, 10, 36, 13, 3)
    p.blob(BLUE, "20,42 34,34 48,42 50,62 34,70 18,62", lit="none")
    p.dot(WHITE, 34, 52, 8)


@part
def Poison(p):
    p.rect(GREY, 24, 0, 20, 26, 3, lit="left")
    p.rect(WOOD, 22, -8, 24, 12, 4)
    p.oval(LIME, 34, 54, 34)
    p.flat(WHITE, "34,36 48,42 46,56 41,66 27,66 22,56 20,42", 7)
    for x in (28, 40):
        p.dot(INK, x, 50, 4)
    p.line(INK, "31,62 31,66", 2)
    p.line(INK, "37,62 37,66", 2)


@part
def Life(p):
    """A seedling in a heart."""
    p.poly("#f0446c", "36,18 54,2 72,20 70,38 36,66 2,38 0,20 18,2", 15, lit="ball")
    p.bar(LEAF, "36,50 36,26", 5)
    p.blob(LIME, "36,30 22,30 16,16 32,18", lit="none")
    p.blob(LIME, "36,26 50,28 58,14 42,14", lit="none")


@part
def Fish(p):
    p.poly(ORANGE, "18,28 -4,8 2,28 -4,48", 4)
    p.blob(ORANGE, "12,28 34,8 62,10 82,28 62,46 34,48", lit="ball")
    p.line(shade(ORANGE, 0.45), "50,16 56,28 50,40", 3, curve=True)
    eye(p, 67, 23, 6.5)


@part
def DozBadge(p):
    """The rare badge."""
    p.poly(RED, "14,50 34,56 26,92 14,82 2,86", 3)
    p.poly(RED, "62,50 42,56 50,92 62,82 74,86", 3)
    p.poly(GOLD, around(38, 34, *([38, 31] * 12)), 3)
    p.oval(PURPLE, 38, 34, 23, lit="none")
    p.flat(YELLOW, around(38, 35, *([17, 8] * 5)), 1)


@part
def Grain(p):
    p.bar(GOLD, "30,90 30,10", 4.5)
    for y in (16, 34, 52):
        for side in (-1, 1):
            with p.at(30 + side * 3, y + 12, side * 35 - 90):
                p.blob(YELLOW, "0,0 12,-7 24,0 12,7", lit="none")
    p.blob(YELLOW, "30,14 23,2 30,-12 37,2", lit="none")


@part
def Stone(p):
    p.poly(GREY, "4,40 16,12 44,2 72,16 82,44 66,66 20,66", 9, lit="ball")
    p.line(shade(GREY, 0.4), "44,14 52,28 42,38", 3.4)


@part
def Glass(p):
    p.poly("#bfeaf7", "8,6 46,0 74,26 60,72 24,78 0,46", 3, lit="none")
    p.flat(WHITE, "16,40 42,10 52,14 22,52", 1)
    p.line(WHITE, "40,62 60,38", 5)


@part
def Crystal(p):
    p.poly(PURPLE, "4,80 -6,48 8,30 24,46 26,80", 2, lit="left")
    p.poly(PURPLE, "46,80 48,44 64,28 78,46 68,80", 2, lit="right")
    p.poly(PINK, "14,84 14,22 36,-6 58,22 58,84", 3, lit="left")


# The ten maps each have a keepsake of their own.

@part
def Map1(p):
    """Offices and shops: a mug."""
    p.ring(WHITE, 64, 38, 15, 16, 7)
    p.rect(WHITE, 0, 8, 60, 64, 10, lit="left")
    p.rect(RED, 0, 28, 60, 20, 1, lit="left")
    p.oval(BROWN, 30, 10, 29, 8, lit="none")


@part
def Map2(p):
    """Jungle and dinosaurs: a bone."""
    with p.at(38, 38, -40):
        for x in (-32, 32):
            for y in (-9, 9):
                p.oval(CREAM, x, y, 12, lit="none")
        p.rect(CREAM, -32, -9, 64, 18, 4, lamp=0)
        for x in (-32, 32):
            p.dot(CREAM, x, 0, 9)


@part
def Map3(p):
    """Graveyard: a pumpkin."""
    p.bar(LEAF, "42,14 46,0 56,-4", 8, curve=True)
    for x in (18, 66):
        p.oval(ORANGE, x, 44, 21, 29, lit="none")
    p.oval(ORANGE, 42, 44, 25, 32, lit="none")
    p.flat(INK, "20,40 30,28 36,42", 1)
    p.flat(INK, "64,40 54,28 48,42", 1)
    p.flat(INK, "18,52 30,56 36,52 42,58 48,52 54,56 66,52 54,68 30,68", 2)


@part
def Map4(p):
    """Ice and dragons: a rune stone."""
    p.poly(TEAL, "10,88 4,30 20,4 50,0 68,26 66,88", 8, lit="left")
    p.line(CREAM, "28,72 44,58 24,44 46,30 34,18", 6)


@part
def Map5(p):
    """Under water: a shell."""
    p.poly(PINK, [(26, 66, 3), (-4, 34, 9), (6, 12, 10), (24, 2, 10), (40, -2, 10), (56, 2, 10), (74, 12, 10), (84, 34, 9), (54, 66, 3)], 6)
    for x in (8, 24, 40, 56, 72):
        p.line(shade(PINK, 0.35), [(40 + (x - 40) * 0.3, 62), (x, 18 + abs(x - 40) * 0.25)], 3)
    p.rect(PINK, 24, 62, 32, 13, 5)


@part
def Map6(p):
    """Casino and disco: a die."""
    with p.at(38, 38, 14):
        p.rect(RED, -36, -36, 72, 72, 14)
        for x, y in ((-17, -17), (17, -17), (0, 0), (-17, 17), (17, 17)):
            p.dot(WHITE, x, y, 7)


@part
def Map7(p):
    """Blocks and fairs: a building block."""
    for x in (20, 56):
        p.rect(YELLOW, x - 13, -10, 26, 16, 3)
    p.rect(YELLOW, -4, 4, 84, 60, 5)
    p.flat(ORANGE, around(38, 35, *([21, 10] * 5)), 1)


@part
def Map8(p):
    """Inside the machine: a chip."""
    for i in range(4):
        v = 8 + i * 20
        for x in (-10, 76):
            p.rect(GOLD, x, v, 13, 8, 1, lit="none")
        for y in (-10, 76):
            p.rect(GOLD, v, y, 8, 13, 1, lit="none")
    p.rect(LEAF, 0, 0, 78, 78, 7)
    p.rect(DARK, 19, 19, 40, 40, 4)
    p.dot(LIME, 29, 29, 4)


@part
def Map9(p):
    """Sky and underworld: one wing of each kind."""
    p.blob(WHITE, "40,62 18,66 14,54 -2,52 0,38 -14,30 -10,8 12,12 36,30", lit="none")
    p.line(GREY, "14,54 26,46 34,44", 3, curve=True)
    p.line(GREY, "0,38 16,32 30,34", 3, curve=True)
    p.poly(RED, [(40, 62, 2), (50, 54, 1), (58, 66, 2), (68, 50, 1), (80, 54, 2), (82, 34, 1), (96, 26, 2), (80, 4, 4), (44, 30, 3)], 2)
    p.line(shade(RED, 0.4), "46,34 78,10", 3)
    p.oval(GOLD, 41, 44, 15)


@part
def Map10(p):
    """Factory: a cog."""
    teeth = []
    for i in range(8):
        for turn, r in ((-13, 44), (13, 44), (17, 33), (28, 33)):
            a = math.radians(i * 45 + turn)
            teeth.append((40 + r * math.cos(a), 40 + r * math.sin(a)))
    p.poly(ORANGE, teeth, 2)
    p.oval(DARK, 40, 40, 13, lit="none")


parts.add("weaponPartNone", lambda p: p.poly("#a7a3b8", around(36, 36, *([36, 31] * 10)), 3), fit=96)
