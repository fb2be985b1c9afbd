"""Second looks, moving parts and remains of weapons, by the names the code switches between."""
import random

from gallery import details, weapons
from picture import *
from weapons.creatures import eye
from weapons.explosives import missile
from weapons.specials import banknote
from weapons.thrown import around

SMALL = dict(outer=2.8, inner=1.8)


# ---- blood that builds up on a blade; as large as the weapon it lies on ----

BLADES = {"HandAxe": ("HandAxeBlood", ((132, 40, 184, 66),)), "VikingAxe": ("VikingAxeBlood", ((126, 60, 186, 84), (126, -6, 186, 18))),
          "Machete": ("MacheteBlood", ((90, 8, 190, 28),)), "MedievalDagger": ("MedievalDaggerBlood", ((80, 16, 140, 30),)),
          "ButcherKnife": ("butcherKnifeBlood", ((60, 22, 140, 60),))}


def blood(p, areas, level):
    dice = random.Random(level)
    for x0, y0, x1, y1 in areas:
        for _ in range(2 + 3 * level):
            r = min(y1 - y0, x1 - x0) * dice.uniform(0.16, 0.24 + 0.07 * level)
            x, y = dice.uniform(x0 + r, x1 - r), dice.uniform(y0 + r, y1 - r)
            p.flat("#c9202f", [(x + k * r * math.cos(i * math.tau / 7), y + k * r * math.sin(i * math.tau / 7)) for i, k in enumerate((1, 0.7, 1.1, 0.8, 1, 0.7, 0.9))], curve=True)


for weapon, (name, areas) in BLADES.items():
    for level in (1, 2, 3):
        details.add(name + str(level), lambda p, a=(areas, level): blood(p, *a), over=weapons[weapon])


# ---- moving parts ----

def drill_bit(p, shift):
    p.poly(STEEL, "0,0 42,2 56,7 42,12 0,14", 1, lamp=0.3, dim=0.6)
    for x in (4, 14, 24, 34):
        p.line(INK, [(x + shift, 13), (x + shift + 7, 1)], 2.6)


def chain(p, shift):
    p.poly(STEEL, [(0, 8), (110, 8), (124, 22), (110, 36), (0, 36)], 10, lamp=0.2, dim=0.7)
    for i in range(8):
        for y in (8, 36):
            p.rect(DARK, 2 + i * 13 + shift, y - 4, 8, 7, 1, lit="none")
    p.line(shade(STEEL, 0.4), "10,22 96,22", 4)


def mixer_wheel(p, turn):
    p.oval(DARK, 0, 0, 16)
    with p.at(0, 0, turn):
        for spoke in (0, 60, 120):
            with p.at(0, 0, spoke):
                p.line(STEEL, "-11,0 11,0", 4)


def snow_drum(p, turn):
    p.oval(SKY, 0, 0, 22, lit="none")
    with p.at(0, 0, turn):
        for spoke in range(0, 360, 90):
            with p.at(0, 0, spoke):
                p.dot(WHITE, 12, 0, 6)
    p.dot(BLUE, 0, 0, 4)


for n in (1, 2):
    details.add("DrillBit%d" % n, lambda p, s=(n - 1) * 5: drill_bit(p, s))
    details.add("ChainsawBlade%d" % n, lambda p, s=(n - 1) * 6: chain(p, s))
    details.add("SnowballGunClip%d" % n, lambda p, t=(n - 1) * 45: snow_drum(p, t), **SMALL)
for n in (1, 2, 3):
    details.add("CementGunWheel%d" % n, lambda p, t=(n - 1) * 20: mixer_wheel(p, t), **SMALL)


@details()
def AttackDrone2(p):
    """The same drone with its eye lit."""
    weapons["AttackDrone"].draw(p)
    p.dot(RED, 60, 30, 7)
    p.dot(WHITE, 60, 30, 3)


@details()
def BranderHot(p):
    weapons["Brander"].draw(p)
    p.dot("#ff5a2a", 176, 24, 7, 32)
    p.flat(YELLOW, around(177, 24, *([15, 7] * 5)), 0)


# ---- brands on the boss's head ----

LETTERS = {"L": ("0,0 0,20 11,20",), "O": ("0,0 12,0 12,20 0,20 0,0",), "N": ("0,20 0,0 12,20 12,0",), "R": ("0,20 0,0 12,0 12,10 0,10 12,20",),
           "B": ("0,0 10,0 12,5 8,10 0,10 0,0", "0,10 10,10 12,15 9,20 0,20 0,10"), "I": ("5,0 5,20",), "P": ("0,20 0,0 12,0 12,11 0,11",),
           "E": ("12,0 0,0 0,20 12,20", "0,10 9,10"), "K": ("0,0 0,20", "12,0 1,10 12,20"), "T": ("0,0 12,0", "6,0 6,20")}
BURN, GLOW = "#6b2a22", "#d9603a"


def brand(p, strokes, width=6):
    for colour, w in ((GLOW, width + 4), (BURN, width)):
        for s in strokes:
            p.line(colour, s, w, curve=False)


def word(text):
    strokes = []
    for i, letter in enumerate(text):
        strokes += [[(x * 1.3 + i * 25, y * 1.3) for x, y in points(s)] for s in LETTERS[letter]]
    return strokes


def ring_line(r, cx=0, cy=0):
    return [(cx + r * math.cos(i * math.pi / 10), cy + r * math.sin(i * math.pi / 10)) for i in range(21)]


SCARS = {"Smiley": [ring_line(28), "-10,-10 -10,-4", "10,-10 10,-4", [(14 * math.cos(i * math.pi / 8), 4 + 12 * math.sin(i * math.pi / 8)) for i in range(9)]],
         "Doz": [around(0, 0, *([30, 13] * 5)) + [(0, -30)]], "Money": ["12,-14 -2,-19 -13,-11 -8,-2 8,3 13,12 2,20 -13,15", "0,-28 0,28"],
         "ExclamationMark": ["0,-26 0,6", "0,21 0,23"], "Heart": ["0,-10 12,-22 26,-12 22,6 0,26 -22,6 -26,-12 -12,-22 0,-10"],
         "LOL": word("LOL"), "Noob": word("NOOB"), "Rip": word("RIP"), "Rekt": word("REKT")}
for name, strokes in SCARS.items():
    details.add("BranderScar" + name, lambda p, s=strokes: brand(p, s))


# ---- second looks ----

def pencil(p, colour):
    p.rect(PINK, 0, 0, 16, 17, 5)
    p.rect(STEEL, 12, 0, 13, 17, 1)
    p.rect(colour, 24, 0, 74, 17, 1, lamp=0.33, dim=0.66)
    p.poly(TAN, "97,0 124,8.5 97,17", 2, lamp=0)
    p.flat(INK if colour == YELLOW else colour, "115,5 126,8.5 115,12", 1)


for n, colour in enumerate((YELLOW, BLUE, RED), 1):
    details.add("Pencil%d" % n, lambda p, c=colour: pencil(p, c))


def balloon(p, colour, mark):
    p.poly(colour, "24,62 38,62 42,74 20,74", 3, lit="none")
    p.blob(colour, "31,0 52,8 62,30 52,52 31,66 10,52 0,30 10,8", lit="ball")
    mark(p)


# White: they take their colour from the game.
details.add("WaterBalloon1", lambda p: balloon(p, WHITE, lambda q: [q.dot("#d3d6e0", x, y, 5) for x, y in ((20, 34), (38, 24), (44, 44), (28, 52))]))
details.add("WaterBalloon2", lambda p: balloon(p, WHITE, lambda q: [q.line("#d3d6e0", [(x, 14), (x + 4, 52)], 6, curve=True) for x in (16, 30, 44)]))


def tadpole(p, up):
    p.bar(DARK, [(34, 16), (18, 16 - up), (4, 16 + up), (-12, 16)], 8, curve=True)
    p.oval(DARK, 46, 16, 18, 15)
    eye(p, 54, 11, 6, (1.5, 0))


def sardine(p, up):
    p.poly(SKY, [(14, 22), (-8, 6 + up), (-2, 22 + up), (-8, 38 + up)], 3)
    p.blob(SKY, "8,22 28,8 62,6 88,22 62,38 28,36", lamp=0.2, dim=0.6)
    p.line(shade(SKY, 0.45), "56,12 62,22 56,32", 3, curve=True)
    eye(p, 73, 18, 6)


for n, up in ((1, 7), (2, -7)):
    details.add("Tadpole%d" % n, lambda p, u=up: tadpole(p, u), **SMALL)
    details.add("Sardine_flap%d" % n, lambda p, u=up: sardine(p, u))


def leech(p, bite):
    p.blob(PINK, "8,30 16,8 42,-2 70,4 84,24 78,46 52,56 22,52", lit="ball")
    for line in ("24,12 34,20 28,32 40,38", "46,2 50,14 62,16 60,28", "40,24 52,32 50,44"):
        p.line(shade(PINK, 0.42), line, 3.2, curve=True)
    eye(p, 70, 30, 8, (2, 0), 0.9)
    if bite:
        p.oval(INK, 66, 52, 12, 8, lit="none")
    for x in (60, 70):
        p.poly(WHITE, [(x, 48), (x + 7, 47), (x + 4, 56)], 0.5, lit="none")


details.add("BrainLeechHead", lambda p: leech(p, False))
details.add("BrainLeechHead2", lambda p: leech(p, True))
details.add("BrainLeechEgg", lambda p: (p.blob(PINK, "26,0 42,14 50,36 42,56 26,62 10,56 2,36 10,14", lit="ball"),
                                        p.line(PURPLE, "10,30 20,24 32,32 42,24", 4), p.line(PURPLE, "10,46 22,40 34,48 42,42", 4)))


def hive(p, level):
    weapons["Bee"].draw(p)
    for x, y, r in ((26, 32, 11), (72, 64, 13), (30, 66, 10), (68, 26, 10))[:level - 1]:
        p.flat(BROWN, [(x - r, y), (x - r * 0.3, y - r * 0.9), (x + r, y - r * 0.4), (x + r * 0.7, y + r * 0.8), (x - r * 0.4, y + r)], 1)
        p.dot(YELLOW, x, y, r * 0.4)


for level in range(1, 5):
    details.add("beeWeaponHive_%d" % level, lambda p, n=level: hive(p, n))


def melon(p, cracks):
    weapons["Watermelon"].draw(p)
    for line in cracks:
        p.line("#7a1f2e", line, 7)
        p.line(RED, line, 3.4)


CRACKS = ("40,14 52,28 44,38 60,50", "60,50 54,62 64,70", "60,50 78,46 86,54", "44,38 28,44 22,54")
details.add("WatermelonCracked1", lambda p: melon(p, CRACKS[:2]))
details.add("WatermelonCracked2", lambda p: melon(p, CRACKS))


def melon_half(p):
    p.blob(GREEN, "0,10 104,10 96,44 74,66 52,72 30,66 8,44", lamp=0, dim=0.8)
    p.flat(CREAM, "8,10 96,10 88,40 70,58 52,63 34,58 16,40", 10)
    p.flat(RED, "14,10 90,10 82,36 66,52 52,56 38,52 22,36", 9)
    for x, y in ((34, 22), (52, 20), (70, 22), (43, 36), (61, 36)):
        p.dot(INK, x, y, 2.6, 4)


details.add("WatermelonHalf", melon_half)


def countdown(p, digit):
    p.rect(BLACK, 0, 0, 46, 42, 6)
    p.box("#1d3b2c", 8, 7, 30, 28, 3)
    p.line(LIME, {1: "24,11 24,31", 2: "16,11 30,11 30,21 16,21 16,31 30,31", 3: "16,11 30,11 30,31 16,31"}[digit], 4)
    if digit == 3:
        p.line(LIME, "19,21 30,21", 4)


for digit in (1, 2, 3):
    details.add("TimebombCD%d" % digit, lambda p, d=digit: countdown(p, d))


@details()
def CrossbowArrow1(p):
    p.bar(WOOD, "8,9 70,9", 4.5)
    p.poly(LIME, "-4,0 14,0 22,9 14,18 -4,18 4,9", 2, lit="none")
    p.poly(STEEL, "66,0 88,9 66,18", 1, lamp=0, dim=0.5)


@details()
def CrossbowArrowBroken(p):
    p.bar(WOOD, "8,9 38,9", 4.5)
    p.poly(WOOD, "36,6 46,3 42,9 48,12 36,12", 1, lit="none")
    p.poly(LIME, "-4,0 14,0 22,9 14,18 -4,18 4,9", 2, lit="none")


# ---- the fly and its looks ----

def fly(p, colour, state=""):
    p.oval(colour, 20, 26, 22, 16)
    p.oval(colour, 44, 22, 13)
    if state == "dead":
        for x in (40, 50):
            p.line(WHITE, [(x - 3, 17), (x + 3, 23)], 2.4)
            p.line(WHITE, [(x + 3, 17), (x - 3, 23)], 2.4)
        return
    for x in (40, 52):
        p.oval(RED, x, 18, 6, 7, lit="none")
    if state == "team":
        p.rect(BLACK, 31, 2, 28, 11, 5)
        p.box(YELLOW, 10, 22, 22, 6, 1)


details.add("SwatterFly", lambda p: fly(p, GUN), **SMALL)
details.add("SwatterFlySwatTeam", lambda p: fly(p, NAVY, "team"), **SMALL)
details.add("SwatterFlyDead", lambda p: fly(p, GUN, "dead"), **SMALL)
details.add("SwatterFlyWingsOut", lambda p: [p.oval(SKY, x, 0, 9, 20, lit="none") for x in (0, 18)], **SMALL)
details.add("SwatterFlyWingsIn", lambda p: [p.oval(SKY, x, 0, 12, 9, lit="none") for x in (0, 14)], **SMALL)


# ---- remains ----

@details(**SMALL)
def CornBombKernal1(p):
    p.blob(YELLOW, "10,0 19,8 18,22 10,26 2,22 1,8", lit="ball")


@details(**SMALL)
def CornBombKernal2(p):
    """From below, where it sat on the cob."""
    p.blob(GOLD, "11,0 20,4 22,14 16,24 6,24 0,14 2,4", lit="ball")
    p.oval(CREAM, 11, 16, 5, 6, lit="none")


POPCORN = {1: ((8, 10, 9), (20, 8, 9), (14, 20, 10)), 2: ((6, 16, 8), (15, 7, 9), (25, 15, 8), (16, 22, 8)),
           3: ((9, 8, 8), (21, 11, 10), (9, 21, 9))}


def popcorn(p, puffs):
    for x, y, r in puffs:
        p.oval(CREAM, x, y, r, lit="none")
    x, y = (sum(puff[i] for puff in puffs) / len(puffs) for i in (0, 1))
    p.dot(CREAM, x, y, 9)
    p.dot(GOLD, x, y + 2, 4)


for number, puffs in POPCORN.items():
    details.add("CornBombPopcorn%d" % number, lambda p, f=puffs: popcorn(p, f), **SMALL)


@details(**SMALL)
def CanSoupRemain1(p):
    p.blob(ORANGE, "0,16 10,6 30,8 42,2 56,14 48,26 28,24 10,28", lamp=0.3)
    p.dot(GREEN, 20, 16, 4)
    p.dot(RED, 38, 14, 4)


@details(**SMALL)
def CanSoupRemain2(p):
    p.blob(ORANGE, "4,8 20,0 34,10 52,8 50,24 32,30 12,26", lamp=0.3)
    p.line(CREAM, "14,14 22,20 30,12 40,20", 4, curve=True)


def guts(p, n):
    if n == 1:
        p.bar(PINK, "0,20 16,0 30,22 46,4 60,22", 12, curve=True)
    elif n == 2:
        p.poly("#f0446c", "24,10 38,0 50,14 24,42 -2,14 10,0", 9, lit="ball")
    else:
        for x, y in ((2, 2), (2, 16), (56, 2), (56, 16)):
            p.oval(CREAM, x, y, 9, lit="none")
        p.rect(CREAM, 2, 2, 54, 14, 3, lamp=0)


for n in (1, 2, 3):
    details.add("WhaleGuts0%d" % n, lambda p, k=n: guts(p, k))
    details.add("DiarrheaPuddle%d" % n, lambda p, k=n: (
        p.blob(BROWN, [(0, 16), (20 + k * 6, 4), (60, 8 - k * 2), (100 + k * 4, 6), (120, 18), (90 - k * 8, 30), (44, 26 + k * 2), (14, 28)], lamp=0.35),
        p.dot(light(BROWN, 0.3), 30 + 18 * k, 13, 7, 3)))

for n, (turn, many) in enumerate(((0, 3), (0, 2), (12, 1), (-18, 1)), 1):
    details.add("MakeItRain%d" % n, lambda p, t=turn, m=many: [banknote(p, 0, -i * 9, t) for i in range(m)])


def statue_face(p, mood):
    p.dot(GREY, 0, 9, 33, 27)
    p.line(INK, "-28,-6 -18,-1 -10,-5" if mood < 3 else "-28,-10 -10,-2", 4, curve=mood < 3)
    p.line(INK, "10,-5 18,-1 28,-6" if mood < 3 else "10,-2 28,-10", 4, curve=mood < 3)
    p.line(INK, ("-16,16 0,24 16,16", "-20,14 0,30 20,14 -20,14", "-14,24 0,16 14,24")[mood - 1], 4.4, curve=True)


for mood in (1, 2, 3):
    details.add("GiantBuddhaMask%d" % mood, lambda p, m=mood: statue_face(p, m), scale=2.1)


def penguin_eyes(p, angry):
    for x in (0, 20):
        eye(p, x, 0, 7, (1.5 if x == 0 else -1.5, 1))
    if angry:
        p.line(INK, "-9,-9 7,-2", 4)
        p.line(INK, "29,-9 13,-2", 4)


details.add("FlyingPenguin_normalEyes", lambda p: penguin_eyes(p, False))
details.add("FlyingPenguin_angryEyes", lambda p: penguin_eyes(p, True))


# ---- ammunition that guns show ----

PLAIN = dict(outer=0, inner=0)


@details(**PLAIN)
def P90Rounds(p):
    for x in range(0, 82, 9):
        p.line(ORANGE, [(x, 0), (x, 1)], 4)


@details(**PLAIN)
def FragCannonLight(p):
    p.dot(LIME, 0, 0, 3.6)


@details(**SMALL)
def GunBelt(p):
    for i in range(3):
        p.rect(GOLD, 0, i * 7, 19, 6, 2, lit="none")
        p.box(ORANGE, 13, i * 7 + 1, 5, 4, 1)


@details(**PLAIN)
def NailGunNails(p):
    for x in range(0, 49, 8):
        p.line(WHITE, [(x, 0), (x, 7)], 2.6)
