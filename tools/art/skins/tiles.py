"""One texture per `WeaponCustomizationID`, flat colours without outlines. All are drawn on 128 px; `FINE` ones, whose figures
would be larger than a rifle, are shown at half that size."""
import random

from gallery import skins
from picture import *
from weapons.thrown import around

SIDE = 128
FINE = 0.5


def tile(name, ground, size=1):
    """The function below draws on the ground colour; what leaves on one side comes in on the other."""
    def keep(draw):
        def whole(p):
            p.box(ground, -2, -2, SIDE + 4, SIDE + 4, 0)
            for dx in (-SIDE, 0, SIDE):
                for dy in (-SIDE, 0, SIDE):
                    with p.at(dx * size, dy * size, 0, size):
                        draw(p)
        skins.add(name, whole, sheet=(round(SIDE * size), round(SIDE * size)), corner=True, outer=0, inner=0)
        return draw
    return keep


def spots(p, colours, count, size, seed, square=0):
    dice = random.Random(seed)
    for i in range(count):
        c = colours[i % len(colours)]
        x, y, r = dice.uniform(0, SIDE), dice.uniform(0, SIDE), size * dice.uniform(0.6, 1.2)
        if square:
            for _ in range(9):
                p.box(c, (x + dice.uniform(-r, r)) // square * square, (y + dice.uniform(-r * 0.6, r * 0.6)) // square * square, square * dice.choice((1, 2, 3)), square, 0)
        else:
            p.flat(c, [(x + r * k * 1.3 * math.cos(math.tau * j / 7), y + r * k * 0.75 * math.sin(math.tau * j / 7))
                       for j, k in enumerate(dice.choices((0.6, 0.9, 1.2), k=7))], curve=True)


CAMO = [("#7f8f4f", "#5d6b3a", "#a89a62", "#3f4a30"), ("#c9b183", "#a58a5b", "#e2d2a8", "#83683f"), ("#8fa0ad", "#5f7080", "#c7d2da", "#3f4c5a"),
        ("#e8eef2", "#b9c8d2", "#93a6b4", "#ffffff"), ("#4d6fa3", "#30497a", "#7f9fce", "#22335a"), ("#f08ab4", "#c9588a", "#f9bdd5", "#8f3562"),
        ("#f08a3c", "#c25f20", "#f7b87a", "#5c3420"), ("#8a5fc0", "#5f3a94", "#b592de", "#3a2463"), ("#55b37a", "#2f8255", "#93d6ab", "#1f573c")]
for n, (ground, *rest) in enumerate(CAMO):
    tile("Camo%d" % n, ground)(lambda p, c=rest, s=n: spots(p, c, 9, 25, s))
for n, (ground, *rest) in enumerate((CAMO[0], CAMO[1], CAMO[2], CAMO[4], CAMO[5], CAMO[6])):
    tile("DigitalCamo%d" % n, ground)(lambda p, c=rest, s=n: spots(p, c, 12, 20, s, 8))

COLOURS = {"Red": RED, "Orange": ORANGE, "Yellow": YELLOW, "Green": GREEN, "Blue": BLUE, "Purple": PURPLE, "Pink": PINK, "Bronze": "#c98450",
           "Silver": "#cdd5df", "Gold": GOLD, "Olive": OLIVE, "Tan": TAN, "Diamond": "#a8ecf7", "Lime": LIME, "Teal": TEAL, "GunMetal": "#5d6880",
           "BabyBlue": "#a5d3f7", "White": "#ffffff", "Brown": BROWN}
SHINY = ("Bronze", "Silver", "Gold", "Diamond", "GunMetal")


def sheen(p, colour):
    for x, w in ((20, 22), (56, 8)):
        p.flat(light(colour, 0.55), [(x, 0), (x + w, 0), (x + w - 128, 128), (x - 128, 128)], 0)


for name, colour in COLOURS.items():
    tile("Colour" + name, colour)(lambda p, c=colour, n=name: sheen(p, c) if n in SHINY else None)


def stripes(p, colours, width, lean=128):
    for i in range(round(SIDE / width)):
        c = colours[i % len(colours)]
        if c:
            p.flat(c, [(i * width, 0), ((i + 1) * width, 0), ((i + 1) * width - lean, SIDE), (i * width - lean, SIDE)], 0)


def scatter(p, draw, step=64, size=1):
    """Two in a row, the next row shifted."""
    for x, y in ((32, 32), (96, 96)):
        with p.at(x, y, 0, size):
            draw(p)


@tile("PatternPlaid", "#d8473f", FINE)
def plaid(p):
    for v in (8, 72):
        p.box("#2d6b45", v, 0, 26, SIDE, 0, alpha=0.65)
        p.box("#2d6b45", 0, v, SIDE, 26, 0, alpha=0.65)
        p.box(YELLOW, v + 42, 0, 4, SIDE, 0)
        p.box(YELLOW, 0, v + 42, SIDE, 4, 0)


tile("PatternCaution", YELLOW)(lambda p: stripes(p, (INK, None), 32))
tile("PatternCandyCane", WHITE)(lambda p: stripes(p, (RED, None), 32))
tile("PatternRainbow", RED)(lambda p: stripes(p, (RED, ORANGE, YELLOW, GREEN, SKY, BLUE, PURPLE, PINK), 16, 0))


def rosettes(p, ring, heart):
    dice = random.Random(5)
    for i in range(4):
        for j in range(4):
            x, y = i * 32 + 16 * (j % 2) + dice.uniform(0, 8), j * 32 + dice.uniform(0, 8)
            p.dot(ring, x, y, 11, 9)
            p.dot(heart, x + 2, y + 1, 5.5, 4.5)


tile("PatternLeopard", "#f0b964")(lambda p: rosettes(p, "#4f3423", "#c98541"))
tile("PatternPinkLeopard", "#fba6cc")(lambda p: rosettes(p, "#5a2a56", "#e3609c"))


def circuit(p, colour, glow):
    for line in ("0,20 50,20 70,40 128,40", "0,84 30,84 50,104 128,104", "90,0 90,24 106,40", "20,128 20,96 32,84"):
        p.line(colour, line, 6)
    for x, y in ((50, 20), (106, 40), (50, 104), (32, 84)):
        p.dot(glow, x, y, 7)


tile("PatternFuturistic0", "#2c3558", FINE)(lambda p: circuit(p, SKY, WHITE))
tile("PatternFuturistic1", "#3b2557", FINE)(lambda p: circuit(p, PINK, YELLOW))


@tile("PatternFuturistic2", "#dfe6f0", FINE)
def hexagons(p):
    for x, y in ((0, 0), (64, 0), (32, 64), (96, 64)):
        p.line(TEAL, around(x, y, *[34] * 6) + [around(x, y, *[34] * 6)[0]], 5)


@tile("PatternPurse", "#f5a3b8", FINE)
def purse(p):
    """Quilted, with a stud at every seam."""
    for line in ("0,0 128,128", "64,0 128,64", "0,64 64,128", "64,0 0,64", "128,0 0,128", "128,64 64,128"):
        p.line("#d9748f", line, 4)
    for x, y in ((0, 0), (64, 0), (32, 32), (96, 32), (0, 64), (64, 64), (32, 96), (96, 96)):
        p.dot(GOLD, x, y, 6)


def flowers(p, petal, heart):
    for x, y, r in ((32, 32, 13), (96, 92, 13), (98, 26, 8), (28, 98, 8)):
        for turn in range(0, 360, 72):
            a = math.radians(turn)
            p.dot(petal, x + r * math.cos(a), y + r * math.sin(a), r * 0.72)
        p.dot(heart, x, y, r * 0.6)


tile("PatternFloral0", "#4a9e8a", FINE)(lambda p: flowers(p, WHITE, YELLOW))
tile("PatternFloral1", "#fde3ee", FINE)(lambda p: flowers(p, PINK, ORANGE))
tile("PatternFloral2", "#35427f", FINE)(lambda p: flowers(p, "#f39ac4", YELLOW))


def grain(p, dark):
    for i, y in enumerate(range(8, SIDE, 20)):
        bow = 5 if i % 2 else -5
        p.line(dark, [(0, y), (32, y + bow), (64, y), (96, y - bow), (128, y)], 4, curve=True)
    p.dot(dark, 70, 56, 13, 6)


for n, (ground, dark) in enumerate((("#d69a5c", "#b97a40"), ("#95603c", "#74452a"), ("#ecd2a2", "#d3b27c"))):
    tile("Wood%d" % n, ground)(lambda p, c=dark: grain(p, c))


@tile("Cracked", "#b7b2c4")
def cracked(p):
    for line in ("0,30 30,44 40,80 20,128", "20,0 30,44", "40,80 90,70 128,30", "90,70 100,110 128,128", "0,0 20,0", "100,110 60,128", "60,0 90,20 128,30"):
        p.line("#5d5572", line, 4)


def claws(p, colour):
    """Tapering stripes from both sides."""
    for i in range(4):
        y = i * 32
        p.flat(colour, [(0, y), (30, y + 6), (84, y + 2), (34, y + 19), (0, y + 15)], curve=True)
        p.flat(colour, [(128, y + 16), (98, y + 22), (50, y + 27), (94, y + 35), (128, y + 31)], curve=True)


tile("PatternZebra", WHITE)(lambda p: claws(p, INK))
tile("PatternTiger", ORANGE)(lambda p: claws(p, INK))


@tile("PatternStarsAndStripes", WHITE)
def stars_and_stripes(p):
    for y in range(64, SIDE, 32):
        p.box(RED, 0, y, SIDE, 16, 0)
    p.box("#34509c", 0, 0, SIDE, 64, 0)
    for x, y in ((20, 18), (62, 18), (104, 18), (41, 46), (83, 46), (125, 46)):
        p.flat(WHITE, around(x, y, *([11, 5] * 5)), 0)


@tile("PatternCanuck", WHITE)
def canuck(p):
    p.box(RED, 0, 0, 32, SIDE, 0)
    p.box(RED, 96, 0, 32, SIDE, 0)
    p.flat(RED, "64,30 70,44 80,38 78,56 92,50 88,62 94,66 76,80 78,86 66,84 66,98 62,98 62,84 50,86 52,80 34,66 40,62 36,50 50,56 48,38 58,44", 1)


def anchor(p):
    p.line(WHITE, "0,-14 0,20", 5)
    p.line(WHITE, "-10,-6 10,-6", 5)
    p.line(WHITE, "-18,8 -12,20 0,23 12,20 18,8", 5, curve=True)
    p.dot(WHITE, 0, -19, 6)


def lily(p):
    p.flat(GOLD, "0,-24 8,-8 0,8 -8,-8", 3)
    p.flat(GOLD, "-4,6 -20,-8 -22,4 -12,10 -6,18", 4)
    p.flat(GOLD, "4,6 20,-8 22,4 12,10 6,18", 4)
    p.box(GOLD, -10, 10, 20, 5, 1)
    p.flat(GOLD, "-4,14 4,14 0,26", 1)


def note(p):
    p.box("#3e9b4a", -28, -15, 56, 30, 3)
    p.box("#cdeec0", -24, -11, 48, 22, 2)
    p.dot("#3e9b4a", 0, 0, 8)


def compass(p):
    p.flat(YELLOW, around(0, 0, *([27, 9] * 4)), 0)
    p.flat(WHITE, around(0, 0, *([16, 7] * 4), start=-45), 0)


def skull(p):
    p.dot(WHITE, 0, -4, 19, 17)
    p.box(WHITE, -10, 4, 20, 17, 4)
    p.dot(INK, -7, -3, 5)
    p.dot(INK, 7, -3, 5)
    p.line(INK, "-3,14 -3,20", 2)
    p.line(INK, "3,14 3,20", 2)


def trefoil(p):
    for turn in (30, 150, 270):
        with p.at(0, 0, turn):
            p.flat(INK, "8,-5 22,-13 25,0 22,13 8,5", 3)
    p.dot(INK, 0, 0, 5)


def palm(p):
    p.line(BROWN, "0,26 4,4 0,-8", 6, curve=True)
    for turn in (-160, -125, -90, -55, -20):
        with p.at(0, -8, turn):
            p.flat(GREEN, "0,0 14,-6 28,2 14,4", 2)


def heart(p):
    p.flat(RED, "0,-8 10,-18 22,-10 20,2 0,22 -20,2 -22,-10 -10,-18", 8)


for name, ground, motif in (("PatternAnchors", "#34609c", anchor), ("PatternFleurs", "#4a3a86", lily), ("PatternMoney", "#8fd07f", note),
                            ("PatternNauticalStar", "#2f4d7d", compass), ("PatternSkulls", "#3a3a50", skull), ("PatternNuclear", YELLOW, trefoil),
                            ("PatternTropical", "#ffc078", palm), ("PatternHearts", "#ffd9e6", heart), ("PatternSkulls2", "#e65b8f", skull)):
    tile(name, ground, FINE)(lambda p, m=motif: scatter(p, m))


@tile("PatternGiraffe", "#f7dfa8", FINE)
def giraffe(p):
    for corners in ("6,6 52,2 58,36 30,50 4,38", "66,8 108,4 122,30 96,48 66,36", "36,58 66,46 92,58 88,92 54,98 34,84",
                    "100,56 124,40 132,50 132,92 100,92", "4,50 26,60 24,92 -4,92 -4,50", "8,102 50,106 56,124 10,122", "66,102 112,100 116,122 66,126"):
        p.flat("#c07f3a", corners, 7)


for n, colour in enumerate((RED, GREEN, BLUE, YELLOW), 1):
    tile("Test%d" % n, WHITE)(lambda p, c=colour: (p.box(c, 0, 0, 64, 64, 0), p.box(c, 64, 64, 64, 64, 0)))
