"""Second looks, moving parts and remains of what is swung, thrown and blown up."""
from gallery import details, weapons
from picture import *
from weapons.blades import EDGE
from weapons.explosives import spark
from weapons.thrown import around

SMALL = dict(outer=2.8, inner=1.8)


def over(name, weapon, draw, **look):
    """As large as the weapon, so that both can lie on one place."""
    details.add(name, draw, over=weapons[weapon], **look)


# ---- held and swung ----

@details()
def ScytheFlipped(p):
    """As it is held on the right of the boss: its shadow there."""
    with p.at(turn=180, flip=True):
        weapons["Scythe"].draw(p)


@details()
def SlapWheelHub(p):
    p.oval(RED, 0, 0, 28)
    p.flat(YELLOW, around(0, 0, *([19, 8] * 5)), 1)


@details()
def BuzzSawHub(p):
    p.oval(RED, 0, 0, 24, lit="none")
    for turn in range(0, 360, 120):
        with p.at(0, 0, turn):
            p.dot(INK, 0, -15, 3.4)
    p.oval(STEEL, 0, 0, 8)


def energy_handle(p):
    p.poly(PURPLE, "0,12 20,6 50,4 58,23 50,42 20,40 0,34", 7)
    p.rect(DARK, 12, 16, 26, 14, 4)
    p.dot(LIME, 25, 23, 4)


def energy_beam(p):
    """White: it takes its colour from the game."""
    p.poly("#d9dbe2", "52,10 104,-8 100,8 152,-10 148,6 222,2 158,38 162,24 110,46 114,30 52,36", 3, lit="none")
    p.flat("#ffffff", "60,16 94,4 91,17 143,0 138,15 190,10 168,22 172,14 120,34 124,21 60,29", 1)


over("EnergySwordHandle", "EnergySword", energy_handle)
over("EnergySwordBeam", "EnergySword", energy_beam)


def game_stick(p):
    p.poly(TEAL, "0,6 12,0 112,4 140,-2 152,8 152,32 140,42 112,36 12,40 0,34", 9)
    p.oval(DARK, 128, 20, 12, lit="none")
    p.oval(RED, 128, 20, 7)
    for x, y, c in ((72, 13, YELLOW), (86, 26, PINK), (58, 26, LIME)):
        p.dot(INK, x, y, 6)
        p.dot(c, x, y, 4.4)
    p.box(INK, 14, 17, 26, 6, 2)


details.add("WiimoteStick", game_stick)


@details()
def WiimoteNunchuck(p):
    p.blob(TEAL, "0,0 22,-8 46,0 52,18 46,36 22,44 0,36 -6,18", lit="ball")
    p.oval(DARK, 24, 10, 9, lit="none")
    p.oval(RED, 24, 10, 5)


@details()
def CloudSwordSmall(p):
    p.poly(SKY, "20,0 76,-3 94,9 76,21 20,18", 3, lamp=0.12, dim=0.62)
    p.line(WHITE, "30,9 74,9", 4)
    p.rect(NAVY, -2, 4, 18, 10, 4)
    for x, y, r in ((19, 1, 6), (19, 17, 6), (21, 9, 8)):
        p.oval(WHITE, x, y, r, lit="none")


def launcher_chain(p, shift):
    p.poly(STEEL, "0,8 110,8 124,22 110,36 0,36", 10, lamp=0.2, dim=0.7)
    for i in range(8):
        for y in (8, 36):
            p.rect(DARK, 1 + i * 13 + shift, y - 4, 8, 7, 1, lit="none")
    p.line(LIME, "10,22 96,22", 4)


for n in (1, 2, 3):
    details.add("LauncherBlade%d" % n, lambda p, s=n * 4: launcher_chain(p, s))


@details()
def LauncherDrum(p):
    p.oval(DARK, 0, 0, 17)
    for turn in range(0, 360, 60):
        with p.at(0, 0, turn):
            p.dot(YELLOW, 0, -10, 3.6)


# ---- thrown ----

def tomahawk(p):
    p.bar(WOOD, "0,10 104,10", 9)
    p.poly(STEEL, "88,-8 98,-4 98,20 108,46 88,54 66,44 76,20 76,-4", 4, lit="left")
    p.line(EDGE, "106,45 88,52 68,44", 3.4, curve=True)
    for x in (80, 87, 94):
        p.line(RED, [(x, 3), (x, 17)], 3.4)
    for x in (18, 26):
        p.line(TEAL, [(x, 6), (x, 14)], 4)


details.add("TomahawkAxe", tomahawk)
for n, colour in enumerate((RED, LIME, SKY), 1):
    details.add("TomahawkFeather%d" % n, lambda p, c=colour: (
        p.blob(c, "0,8 12,0 32,2 40,8 32,14 12,16", lit="none"), p.line(shade(c, 0.45), "4,8 34,8", 2)), **SMALL)


def thumbtack(p, colour):
    p.poly(STEEL, "22,34 28,34 25,64", 0.5, lit="none")
    p.blob(colour, "0,30 6,24 25,20 44,24 50,30 44,36 25,39 6,36")
    p.poly(colour, "13,4 37,4 33,28 17,28", 3, lit="left")
    p.oval(colour, 25, 3, 16, 6, lit="none")
    p.dot(light(colour), 20, 2, 6, 2)


for n, colour in enumerate((BLUE, GREEN, PINK, PURPLE, GOLD), 1):
    details.add("Thumbtack%d" % n, lambda p, c=colour: thumbtack(p, c))


def boomerang(p, wood, stripe, mark):
    p.poly(wood, "0,8 8,0 46,14 84,0 92,8 90,14 54,44 38,44 2,14", 8)
    for x in (17, 25):
        p.line(stripe, [(x, 8 + (x - 17) * 0.3), (x - 5, 17 + (x - 17) * 0.8)], 4)
        p.line(stripe, [(92 - x, 8 + (x - 17) * 0.3), (97 - x, 17 + (x - 17) * 0.8)], 4)
    p.flat(mark, around(46, 28, *([7, 3] * 5)), 0.5)


details.add("Boomarang2", lambda p: boomerang(p, SKY, NAVY, WHITE))
details.add("Boomarang3", lambda p: boomerang(p, PURPLE, LIME, PINK))


def kunai(p):
    p.ring(STEEL, 8, 10, 7, 7, 4.5)
    p.rect(RED, 14, 6, 36, 9, 3)
    for x in (22, 30, 38):
        p.line(INK, [(x, 7), (x + 3, 14)], 2)
    p.poly(STEEL, "48,10 64,-2 110,10 64,22", 2, lamp=0, dim=0.5)


def paper(p, colour, ink):
    p.poly(colour, "0,2 22,0 30,32 6,36", 2, lit="none")
    p.line(ink, "12,8 16,28", 4)
    p.line(ink, "7,16 23,13", 4)


details.add("Kunai", kunai)
details.add("KunaiPaper", lambda p: paper(p, CREAM, RED))
details.add("KunaiPaperLit", lambda p: (paper(p, YELLOW, RED), spark(p, 18, 34, 10)))


def urchin(p):
    p.poly(PURPLE, around(36, 36, *([40, 20] * 13)), 0.5, lit="none")
    p.oval(PURPLE, 36, 36, 22)
    for x in (28, 44):
        p.line(INK, [(x - 6, 34), (x, 37), (x + 6, 34)], 2.6, curve=True)
    p.line(INK, "31,47 36,49 41,47", 2.6, curve=True)


def urchin_eyes(p):
    for x in (28, 44):
        p.oval(WHITE, x, 34, 7, 8, lit="none")
        p.dot(INK, x + 1.5, 35, 3)


over("SeaUrchinAsleep", "SeaUrchin", urchin)
over("SeaUrchinEyes", "SeaUrchin", urchin_eyes)


@details()
def HadokenRed(p):
    p.blob(RED, "-50,40 -12,30 -34,16 6,14 30,0 64,4 84,26 84,54 64,76 30,80 6,66 -34,64 -12,50", lit="none")
    p.dot(ORANGE, 46, 40, 30)
    p.dot(YELLOW, 50, 38, 18)
    p.line(ORANGE, "-26,40 4,40", 6)
    p.line(RED, "36,34 46,28 58,34 56,46 46,48", 3.4, curve=True)


def card(p, colour, path):
    p.rect(WHITE, 0, 0, 50, 70, 6, lamp=0, dim=1)
    p.flat(colour, path, 8)


SUITS = {"Hearts": (RED, "25,30 36,23 42,33 25,58 8,33 14,23"), "Diamonds": (RED, "25,20 42,39 25,58 8,39"),
         "Spades": (INK, "25,20 42,42 36,52 28,49 31,58 19,58 22,49 14,52 8,42"),
         "Clubs": (INK, "25,20 34,28 32,36 42,38 42,49 30,49 32,58 18,58 20,49 8,49 8,38 18,36 16,28")}
for name, (colour, path) in SUITS.items():
    details.add("PokerCard" + name, lambda p, c=colour, f=path: card(p, c, f))


@details()
def PokerCardBack(p):
    p.rect(WHITE, 0, 0, 50, 70, 6, lamp=0, dim=1)
    p.rect(BLUE, 6, 6, 38, 58, 3, lit="none")
    for y in (17, 35, 53):
        for x in (16, 34) if y != 35 else (25,):
            p.flat(SKY, [(x, y - 9), (x + 7, y), (x, y + 9), (x - 7, y)], 1)


RANKS = {"Ace": ("0,16 6,0 12,16", "3,10 9,10"), "King": ("0,0 0,16", "11,0 1,8 11,16"), "Queen": ("2,0 10,0 12,8 10,15 2,15 0,8 2,0", "7,11 13,17"),
         "Jack": ("3,0 11,0", "8,0 8,12 5,16 0,14"), "Ten": ("0,2 0,16", "6,0 13,0 13,16 6,16 6,0")}
for name, strokes in RANKS.items():
    details.add("PokerRank" + name, lambda p, s=strokes: [p.line(INK, line, 3.4) for line in s], outer=0, inner=0)


def sticker(p, draw, colour):
    """A white rim, as cut out of a sheet."""
    p.oval(WHITE, 34, 34, 36, lit="none")
    p.dot(colour, 34, 34, 30)
    draw(p)


def face(p, mouth, eyes=INK):
    for x in (24, 44):
        p.dot(eyes, x, 28, 4, 6)
    p.line(INK, mouth, 4, curve=True)


STICKERS = (
    (YELLOW, lambda p: face(p, "18,40 26,50 42,50 50,40")),
    (SKY, lambda p: face(p, "20,52 28,44 40,44 48,52")),
    (PINK, lambda p: p.flat(RED, "34,24 44,16 54,24 50,38 34,54 18,38 14,24 24,16", 7)),
    (NAVY, lambda p: p.flat(YELLOW, around(34, 35, *([24, 10] * 5)), 1)),
    (LIME, lambda p: (p.line(INK, "16,24 28,32", 4), p.line(INK, "52,24 40,32", 4), p.line(INK, "22,50 34,42 46,50", 4, curve=True))),
    (RED, lambda p: (p.line(WHITE, "34,14 34,40", 9), p.dot(WHITE, 34, 52, 5))),
    (PURPLE, lambda p: (p.flat(YELLOW, "38,10 18,38 32,38 28,58 50,30 36,30", 1))),
    (ORANGE, lambda p: (face(p, "22,42 34,48 46,42"), p.box(INK, 12, 22, 44, 12, 4))),
)
for n, (colour, draw) in enumerate(STICKERS, 1):
    details.add("Sticker%d" % n, lambda p, c=colour, d=draw: sticker(p, d, c))


def can(p, colour, mark, bubble):
    p.poly(STEEL, "6,0 42,0 48,9 48,73 42,81 6,81 0,73 0,9", 4, lit="left")
    p.rect(colour, 0, 12, 48, 58, 1, lit="left")
    p.flat(mark, "0,50 24,40 48,28 48,40 24,52 0,62", 6)
    for x, y, r in ((14, 26, 5), (28, 20, 3.5), (30, 60, 3.5)):
        p.dot(bubble, x, y, r)
    p.oval(GREY, 24, 1, 19, 5, lit="none")
    p.rect(GUN, 20, -4, 11, 5, 2, lit="none")


for n, colours in enumerate(((PURPLE, WHITE, SKY), (RED, YELLOW, CREAM), (LIME, WHITE, YELLOW), (BLUE, RED, WHITE), (ORANGE, CREAM, RED), (BLACK, GOLD, GOLD)), 1):
    details.add("SodaPop%d" % n, lambda p, c=colours: can(p, *c))


def frozen(p):
    p.flat(SKY, "31,-2 54,6 66,30 55,54 42,66 44,78 18,78 20,66 7,54 -4,30 8,6", 6, alpha=0.62)
    p.line(WHITE, "12,22 24,12", 4)
    p.line(WHITE, "10,34 18,27", 3)
    for x in (20, 31, 42):
        p.flat(WHITE, [(x - 4, 76), (x + 4, 76), (x, 90)], 1)


details.add("WaterBalloonIce", frozen, outer=0, inner=0)


def banana_skin(p, colour):
    for path in ("40,8 14,14 -2,34 8,38 24,26 40,22", "40,8 66,14 82,34 72,38 56,26 40,22", "34,12 46,12 52,36 44,48 36,48 28,36"):
        p.blob(colour, path, lamp=0, dim=0.7)
    p.rect(BROWN, 35, 0, 10, 12, 3)


def banana_half(p, colour):
    """Half peeled, the fruit first."""
    p.blob(CREAM, "30,30 30,8 36,-6 44,-6 50,8 50,30", lit="left")
    for path in ("32,60 12,44 4,22 12,20 26,34 38,38", "48,60 68,44 76,22 68,20 54,34 42,38", "30,62 28,34 40,26 52,34 50,62 40,70"):
        p.blob(colour, path, lamp=0, dim=0.7)
    p.rect(BROWN, 36, 66, 9, 12, 3)


for n, colour in enumerate((YELLOW, LIME), 1):
    details.add("BananaPeel%d" % n, lambda p, c=colour: banana_skin(p, c))
    details.add("BananaStuck%d" % n, lambda p, c=colour: banana_half(p, c))
details.add("BananaOpen1", weapons["Banana"].draw)


@details()
def BananaOpen2(p):
    """Still green: harder."""
    p.blob(LIME, "6,2 14,0 18,16 32,32 54,38 70,34 74,40 62,54 38,58 14,46 2,24", lamp=0, dim=0.7)
    p.poly(LEAF, "4,-8 13,-9 15,6 6,7", 3, lit="none")
    p.poly(INK, "67,33 76,32 77,42 71,45", 3, lit="none")
    p.line(shade(LIME, 0.4), "11,12 18,30 34,44 56,47", 2.8, curve=True)


@details(**SMALL)
def CanSoupPiece1(p):
    p.poly(STEEL, "0,6 26,0 34,20 22,28 14,20 4,30", 2)
    p.line(RED, "4,12 28,7", 5)


@details(**SMALL)
def CanSoupPiece2(p):
    p.oval(GREY, 16, 8, 18, 8, lit="none")
    p.ring(STEEL, 16, 8, 6, 3, 2)


@details()
def Parcel(p):
    p.rect(TAN, 0, 0, 84, 66, 4)
    p.rect(CREAM, 32, 0, 20, 66, 1, lit="none")
    p.box(RED, 8, 44, 18, 12, 2)
    p.line(INK, "60,46 74,46", 3)
    p.line(INK, "60,54 70,54", 3)


@details()
def ParcelOpen(p):
    p.poly(TAN, "0,4 -22,-18 8,-26 30,2", 3)
    p.poly(TAN, "84,4 106,-18 76,-26 54,2", 3)
    p.rect(BROWN, 4, -6, 76, 22, 3, lit="none")
    p.flat(PINK, around(42, -12, *([16, 7] * 5)), 1)
    p.rect(TAN, 0, 8, 84, 58, 4)


# ---- blown up ----

def bomb_half(p, top):
    low = 34
    if top:
        p.poly(ORANGE, "3,31 6,16 20,4 34,1 48,4 62,16 65,31", 12, lamp=0.3, dim=1)
    else:
        p.poly(ORANGE, "3,37 65,37 62,52 48,64 34,67 20,64 6,52", 12, lamp=0, dim=0.5)
    p.rect(DARK, 2, low - (6 if top else 0), 64, 6, 1, lit="none")


details.add("MiniBombTop", lambda p: bomb_half(p, True))
details.add("MiniBombBottom", lambda p: bomb_half(p, False))
details.add("MiniBombLight", lambda p: (p.oval(RED, 0, 0, 12, lit="none"), p.dot(YELLOW, -2, -2, 6)))


def kernels(p, left):
    """The cob loses its corn from the top down."""
    p.blob(CREAM if left < 3 else YELLOW, "28,2 46,14 50,42 44,72 28,82 12,72 6,42 10,14", lit="left")
    for y in range(14, 60, 10):
        if y < 14 + (3 - left) * 16:
            continue
        for x in (15, 28, 41):
            p.dot(YELLOW if left < 3 else shade(YELLOW, 0.35), x, y + (4 if x == 28 else 0), 5 if left < 3 else 3.6, 4.4 if left < 3 else 3.2)
    p.blob(GREEN, "-2,30 14,46 26,84 14,88 2,72", lit="left")
    p.blob(GREEN, "58,30 42,46 30,84 42,88 54,72", lit="right")


for n, left in enumerate((3, 2, 1, 0)):
    details.add("CornBomb%d" % n, lambda p, k=left: kernels(p, k))


def fuse(p, length):
    p.bar(CREAM, [(0, 0), (3, -length * 0.4), (-2, -length * 0.7), (2, -length)], 5, curve=True)
    spark(p, 2, -length - 4, 13)


details.add("FuseLong", lambda p: fuse(p, 130))
details.add("FuseShort", lambda p: fuse(p, 58))
details.add("FuseSpark", lambda p: spark(p, 0, 0, 15))


@details()
def FuseBombBall(p):
    p.oval(DARK, 36, 42, 36)
    p.rect(STEEL, 25, -2, 22, 13, 3)


@details()
def DynamiteStick(p):
    p.rect(RED, 0, 4, 24, 84, 5, lit="left")
    p.box(light(RED, 0.6), 4, 6, 16, 3, 1)
    p.rect(GOLD, -2, 34, 28, 14, 3)


@details(**SMALL)
def Firecracker(p):
    p.rect(RED, 0, 2, 15, 46, 3, lit="left")
    p.rect(YELLOW, 0, 18, 15, 9, 1, lit="none")


@details(**SMALL)
def PropaneTankHole(p):
    p.poly(INK, around(0, 0, *([12, 7] * 5)), 1, lit="none")
    p.line(STEEL, "-10,-8 -15,-13", 3)
    p.line(STEEL, "10,-8 15,-13", 3)


@details()
def C4Detonator(p):
    p.bar(STEEL, "64,0 64,-34", 4)
    p.dot(RED, 64, -38, 6)
    p.rect(BLACK, 0, 0, 96, 120, 12)
    p.box(DARK, 10, 92, 76, 14, 4)
    p.oval(GREY, 48, 48, 36, lit="none")
    p.oval(RED, 48, 44, 28)


details.add("C4Light", lambda p: (p.oval(RED, 0, 0, 10, lit="none"), p.dot(WHITE, -2, -3, 4)), **SMALL)


# ---- what the player aims and counts with ----

def arrow(p, colour):
    p.poly(colour, "0,14 34,14 34,0 66,27 34,54 34,40 0,40", 4, lamp=0.25, dim=0.75)


details.add("PunchArrowRed", lambda p: arrow(p, RED))
details.add("PunchArrowBlue", lambda p: arrow(p, SKY))


def reticle(p, radius, gaps, width):
    for i in range(gaps):
        a0, a1 = 360 / gaps * i + 8, 360 / gaps * (i + 1) - 8
        arc = [(radius * math.cos(math.radians(a0 + (a1 - a0) * k / 12)), radius * math.sin(math.radians(a0 + (a1 - a0) * k / 12))) for k in range(13)]
        p.line(INK, arc, width + 4)
        p.line(RED, arc, width)


details.add("NukeRing1", lambda p: reticle(p, 150, 3, 6))
details.add("NukeRing2", lambda p: reticle(p, 132, 6, 4))
details.add("NukeRing3", lambda p: reticle(p, 116, 4, 6))
details.add("NukeMark", lambda p: p.poly(RED, "0,0 34,0 17,26", 2, lit="none"))
details.add("NukeLight", lambda p: p.oval(YELLOW, 0, 0, 8, lit="none"), **SMALL)


# ---- poses of the animated ones; all turn about the middle of the sheet ----

def whip(p, lash, cracks=False):
    p.bar(BROWN, lash, 6.5, curve=True)
    p.rect(RED, -46, -8, 60, 17, 7)
    for x in (-32, -20, -8):
        p.line(INK, [(x, -6), (x + 6, 7)], 3)
    if cracks:
        end = points(lash)[-1]
        p.flat(YELLOW, around(end[0] + 6, end[1], *([26, 10] * 6)), 1)
        p.flat(WHITE, around(end[0] + 6, end[1], *([14, 6] * 6)), 1)


for n, lash in enumerate(("12,0 40,30 10,60 -40,50 -90,70 -130,50", "12,0 60,-30 100,-60 70,-110 10,-120 -40,-100", "12,0 80,10 140,-12 200,8 246,0"), 1):
    details.add("Whip%d" % n, lambda p, path=lash, c=n == 3: whip(p, path, c), sheet=(560, 320))


@details(sheet=(560, 560), outer=0, inner=0)
def SwordArc(p):
    """White: what the eye keeps of a stroke."""
    far = [(250 * math.cos(math.radians(a)), -250 * math.sin(math.radians(a))) for a in range(20, 161, 10)]
    near = [((170 + 78 * abs(a - 90) / 70) * math.cos(math.radians(a)), -(170 + 78 * abs(a - 90) / 70) * math.sin(math.radians(a)))
            for a in range(160, 19, -10)]
    p.flat("#ffffff", far + near, 2, alpha=0.8)
