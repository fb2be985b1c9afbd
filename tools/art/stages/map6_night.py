"""Map 6: the disco, the casino and the alien laboratory."""
from scenery import *
from weapons.thrown import around


# The dance floor: three rows of tiles, seen from above the boss's head.
TILES = [(row, column) for row in range(3) for column in range(-9, 9)]
TILE_COLOURS = ("#f58ac0", "#7fd4f2", "#f7d968", "#a7e07a", "#b59af0")


def tile(row, column):
    y0, y1 = FLOOR + (0, 46, 108)[row], FLOOR + (46, 108, 192)[row]
    k0, k1 = 110 + (0, 20, 46)[row], 110 + (20, 46, 82)[row]
    return [(960 + column * k0 + 4, y0 + 4), (960 + (column + 1) * k0 - 4, y0 + 4), (960 + (column + 1) * k1 - 4, y1 - 2),
            (960 + column * k1 + 4, y1 - 2)]


def tile_lights():
    for row, column in TILES:
        def draw(p, row=row, column=column):
            p.flat(TILE_COLOURS[(column * 2 + row * 3) % 5], tile(row, column), 3)
        stages.add("Stage16Tile%d_%d" % (row, column + 9), draw)


tile_lights()


def dancers(p, *places):
    """The crowd, dark before the lights: (x, size, how he holds his arms)."""
    DIM = "#2b2054"
    for x, k, up in places:
        with p.at(x, FLOOR + 4, 0, k, flip=up % 2 > 0):
            p.flat(DIM, "-26,-150 26,-150 30,-60 -30,-60", 12)
            for leg in ([(-14, -64), (-20, -30), (-16, 0)], [(14, -64), (30, -34), (22, 0)]):
                p.line(DIM, leg, 20)
            for arm in (([(-22, -140), (-48, -170), (-36, -216)], [(22, -140), (50, -176), (58, -220)]), ([(-22, -140), (-50, -116), (-30, -90)], [(22, -140), (52, -170), (44, -214)]))[up // 2]:
                p.line(DIM, arm, 15)
            p.dot(DIM, 4, -184, 27)


@background(16, "#8a6fb8", 0.3)
def disco(p):
    fill(p, "#43307a")
    for i, (c, x) in enumerate(((PINK, 300), (SKY, 620), (YELLOW, 1300), (LIME, 1620))):
        p.flat(c, [(x - 14, 60), (x + 14, 60), (x + (960 - x) * 0.5 + 190, FLOOR), (x + (960 - x) * 0.5 - 190, FLOOR)], 1, alpha=0.2)
    # the booth
    p.rect("#5d3fa6", 700, 590, 520, 186, 12, lit="none")
    for i, h in enumerate((50, 86, 120, 70, 104, 132, 88, 58, 100, 66)):
        p.box((PINK, YELLOW, LIME, SKY)[i % 4], 736 + i * 46, 750 - h, 32, h, 3)
    for x in (820, 1100):
        p.oval("#2f2457", x, 582, 76, 16, lit="none")
    for i in range(11):
        p.oval((PINK, YELLOW, SKY, LIME)[i % 4], 90 + i * 174, 28, 22, lit="none")
    dancers(p, (372, 1, 0), (462, 0.9, 3), (548, 1.04, 1), (640, 0.86, 2), (1282, 0.9, 1), (1370, 1.02, 2), (1462, 0.92, 0), (1552, 1.04, 3))
    fill(p, "#39296a", FLOOR)
    for row, column in TILES:
        p.flat(shade(TILE_COLOURS[(column * 2 + row * 3) % 5], 0.45), tile(row, column), 3)


@background(17, "#e6b7a4", 0.24)
def casino(p):
    fill(p, "#9c3a4c")
    for x in range(60, WIDTH, 120):
        for y in range(60 + (x // 120 % 2) * 50, 600, 100):
            p.flat("#a94657", [(x, y - 26), (x + 20, y), (x, y + 26), (x - 20, y)], 2)
    fill(p, "#74303f", 610, FLOOR)
    p.rect(GOLD, -10, 600, WIDTH + 20, 16, 2, lit="none")
    lamps(p, 91, 11, YELLOW, 12, 192, 1728)
    # a sign with the four suits
    p.rect("#4b2340", 770, 190, 380, 130, 30, lit="none")
    for x, c, suit in ((830, "#ff8fa8", "0,26 -28,-4 -24,-24 -8,-26 0,-14 8,-26 24,-24 28,-4"), (917, "#8fe3ff", "0,-30 28,4 20,20 6,14 12,30 -12,30 -6,14 -20,20 -28,4"),
                       (1004, "#ff8fa8", "0,-30 24,0 0,30 -24,0"), (1091, "#8fe3ff", "-4,0 4,0 13,30 -13,30")):
        with p.at(x, 255):
            p.dot(c, 0, 0, 42, alpha=0.22)
            p.flat(c, suit, 7)
            for dx, dy in ((0, -16), (-14, 6), (14, 6)) if x == 1091 else ():
                p.dot(c, dx, dy, 13)
    # a bar, with a lamp above each end
    p.rect("#5e2c3c", 1280, 330, 480, 270, 8, lit="none")
    dice = random.Random(12)
    for y in (420, 510, 594):
        for x in range(1306, 1740, 36):
            h = dice.randrange(44, 66)
            c = (LEAF, GOLD, TEAL, PURPLE, ORANGE)[dice.randrange(5)]
            p.box(c, x, y - h * 0.66, 22, h * 0.66, 4)
            p.box(c, x + 7, y - h, 8, h * 0.5, 2)
        p.rect("#9b5a3e", 1280, y, 480, 11, 2, lit="none")
    p.rect("#8a4a36", 1250, 640, 540, 136, 6, lit="none")
    p.rect("#c98a54", 1234, 622, 572, 26, 8, lit="none")
    for x in (1340, 1520, 1700):
        p.rect("#74402f", x - 70, 668, 140, 88, 6, lit="none")
    for x in (1360, 1680):
        p.line(INK, [(x, 0), (x, 216)], 4)
        p.flat("#ffe9a0", [(x - 40, 262), (x + 40, 262), (x + 130, 622), (x - 130, 622)], 4, alpha=0.2)
        p.poly("#3f8f6a", [(x - 54, 262), (x - 24, 214), (x + 24, 214), (x + 54, 262)], 6, lit="none")
    # a stand for the dice
    p.rect("#74303f", 1165, 690, 70, 86, 4, lit="none")
    p.rect(GOLD, 1144, 676, 112, 18, 8, lit="none")
    floor(p, "#2f6a50", GOLD)
    for x in range(40, WIDTH, 230):
        p.poly("#4a8a68", [(x, 870), (x + 60, 840), (x + 120, 870), (x + 60, 900)], 3, lit="none")


@background(18, "#a9bfd6", 0.34)
def alien_lab(p):
    fill(p, "#50638c")
    # a wide window onto space
    p.rect("#9fb2cf", 150, 70, 1620, 560, 70, lit="none")
    p.rect("#1a1740", 178, 98, 1564, 504, 54, lit="none")
    for x, y, w, h, c in ((640, 420, 330, 90, "#5a3f9e"), (760, 390, 210, 54, "#8a58b8"), (1130, 300, 260, 110, "#35508f"), (560, 450, 130, 34, "#c27fc4")):
        p.glow(c, x, y, w * 1.3, h * 1.4, alpha=0.75)
    dice = random.Random(4)
    for _ in range(60):
        p.dot(CREAM, dice.uniform(210, 1710), dice.uniform(120, 580), dice.choice((2.5, 4)))
    ringed_planet(p, 1340, 240)
    p.dot(TEAL, 420, 200, 38)
    p.dot("#c9b6f0", 700, 320, 26)
    # plates for the two heads on the wall
    for x, y in ((182, 173), (1738, 250)):
        p.oval("#7d92b8", x, y, 82, 92, lit="none")
        p.dot("#5f7299", x, y, 66, 76)
    # somebody looks over the second console
    with p.at(1500, 560):
        p.blob("#69b35a", "-50,90 -44,36 0,20 44,36 50,90", lit="none")
        p.blob("#69b35a", "0,-70 52,-46 58,-6 18,40 -18,40 -58,-6 -52,-46", lit="none")
        for x, t in ((-24, 24), (24, -24)):
            with p.at(x, -12, t):
                p.dot(INK, 0, 0, 12, 19)
                p.dot(WHITE, -3, -8, 4)
        p.line(INK, "-9,26 0,22 9,26", 4, curve=True)
    # consoles
    for x in (330, 1210):
        p.poly("#7d92b8", [(x, 776), (x + 24, 620), (x + 356, 620), (x + 380, 776)], 12, lit="none")
        p.rect("#2c3a5e", x + 50, 560, 160, 90, 8, lit="none")
        p.line(LIME, [(x + 66, 610), (x + 96, 610), (x + 112, 580), (x + 132, 634), (x + 150, 610), (x + 194, 610)], 5)
        for i in range(6):
            p.dot((RED, YELLOW, LIME, SKY, PINK, ORANGE)[i], x + 240 + i % 3 * 34, 660 + i // 3 * 36, 11)
    p.bar("#7d92b8", [(-20, 40), (WIDTH + 20, 40)], 30)
    floor(p, "#7084ab", "#b9c9de")
    tiles(p, "#62769d")
    # the chair of the one before the first console
    p.shadow(512, 826, 90, 16, alpha=0.7)
    p.rect("#46587f", 462, 812, 100, 14, 7, lit="none")
    p.rect("#46587f", 503, 716, 18, 100, 4, lit="none")
    p.rect("#5a6ea0", 454, 560, 116, 150, 26, lit="none")
    p.rect("#5a6ea0", 440, 696, 144, 26, 12, lit="none")
    # where the beam comes down
    p.oval("#8fb4c9", 1213, 850, 200, 34, lit="none")
    p.dot(LIME, 1213, 850, 152, 22, alpha=0.55)


@prop()
def Stage17SlotMachine(p):
    p.poly(RED, [(0, 260, 3), (0, 0, 60), (170, 0, 60), (170, 260, 3)], 5)
    p.flat(YELLOW, around(85, 40, *([24, 11] * 5)), 2)
    p.rect(WHITE, 18, 78, 134, 76, 6, lit="none")
    for i in range(3):
        with p.at(42 + i * 43, 116, 0, 0.9):
            p.oval(RED, -6, 8, 8, lit="none")
            p.oval(RED, 8, 6, 8, lit="none")
            p.line(LEAF, "-6,0 4,-14 8,-2", 3)
    p.rect(GOLD, 18, 172, 134, 16, 4)
    p.rect(DARK, 34, 206, 102, 34, 8, lit="none")
    p.bar(STEEL, "172,150 198,150 198,70", 10)
    p.oval(RED, 198, 60, 16)


PIPS = {2: ((-18, -18), (18, 18)), 3: ((-20, -20), (0, 0), (20, 20)), 4: ((-18, -18), (18, -18), (-18, 18), (18, 18)),
        5: ((-18, -18), (18, -18), (0, 0), (-18, 18), (18, 18))}
for count, places in PIPS.items():
    def side(p, places=places):
        p.rect(WHITE, -38, -38, 76, 76, 7)
        for x, y in places:
            p.dot(RED, x, y, 8)
    stages.add("Stage17Dice%d" % count, side)


@prop(2, stands=True)
def Stage16Speaker(p):
    p.rect(DARK, 0, 0, 120, 220, 9)
    p.oval(BLACK, 60, 54, 30, lit="none")
    p.oval(PINK, 60, 54, 13)
    p.oval(BLACK, 60, 146, 47, lit="none")
    p.oval(PINK, 60, 146, 21)


@prop()
def Stage16DiscoBall(p):
    p.line(INK, "70,-60 70,0", 6)
    p.oval(STEEL, 70, 70, 70)
    for row in range(-2, 3):
        half = math.sqrt(66 ** 2 - (row * 26) ** 2)
        for i in range(-2, 3):
            p.box((WHITE, SKY, PINK, "#c9b9f2")[(row * 3 + i) % 4], 70 + i * half * 0.38 - half * 0.15, 70 + row * 26 - 10, half * 0.3, 20, 2)


@prop()
def Stage17WheelFrame(p):
    for i in range(24):
        a = math.radians(i * 15)
        p.oval(GOLD if i % 2 else RED, 200 + 196 * math.cos(a), 200 + 196 * math.sin(a), 17, lit="none")
    p.ring(GOLD, 200, 200, 184, 184, 22)


@prop()
def Stage17WheelLamp(p):
    shine(p, "#fff6b0", 20, 20, 20, 0.9)
    p.dot(WHITE, 20, 20, 7)


@prop()
def Stage17WheelPointer(p):
    p.poly(RED, "0,0 56,0 28,56", 5)


@part_of("FortuneWheel")
def FortuneWheelDisc(p):
    for i in range(12):
        a, b = math.radians(i * 30), math.radians(i * 30 + 30)
        p.poly((RED, CREAM, "#3f4560")[i % 3], [(170, 170, 0), (170 + 170 * math.cos(a), 170 + 170 * math.sin(a), 0),
                                                (170 + 176 * math.cos((a + b) / 2), 170 + 176 * math.sin((a + b) / 2), 30),
                                                (170 + 170 * math.cos(b), 170 + 170 * math.sin(b), 0)], 0, lit="none")
        p.dot(GOLD, 170 + 128 * math.cos((a + b) / 2), 170 + 128 * math.sin((a + b) / 2), 15 if i % 4 else 24)
    p.oval(GOLD, 170, 170, 38)


@part_of("SlotMachine")
def SlotMachineBody(p):
    p.poly(CREAM, [(0, 356, 4), (0, 0, 60), (170, 0, 60), (170, 356, 4)], 4, lit="left", lamp=0.1, dim=0.8)
    p.rect(DARK, 16, 76, 138, 96, 8, lit="none")
    p.rect(WHITE, 24, 84, 122, 80, 5, lit="none")
    for x, c in ((44, RED), (85, GOLD), (126, GREEN)):
        p.dot(c, x, 124, 15)
    p.rect(GOLD, 10, 196, 150, 14, 4)
    p.rect(DARK, 34, 270, 100, 40, 8, lit="none")
    p.bar(STEEL, "172,180 196,180 196,90", 10)
    p.oval(RED, 196, 80, 17)


@part_of("SlotMachine")
def SlotMachineLamp(p):
    p.oval(YELLOW, 26, 26, 24)


def bald(p, hair):
    p.blob(hair, "2,56 6,34 42,52 78,34 82,56 74,76 42,84 10,76", lit="none")


def curls(p, hair):
    for x, y in ((8, 60), (4, 32), (20, 8), (44, 0), (66, 10), (80, 34), (76, 60), (58, 76), (26, 76), (42, 40)):
        p.oval(hair, x, y, 20, lit="none")


def bun(p, hair):
    p.oval(hair, 42, -12, 19)
    p.blob(hair, "2,50 4,14 42,-4 80,14 82,50 74,76 42,84 10,76", lit="top")


def brimmed_hat(p, hair):
    p.blob(hair, "4,50 6,30 78,30 80,50 72,76 42,84 12,76", lit="none")
    p.rect(DARK, 8, -18, 68, 46, 14)
    p.box(RED, 10, 12, 64, 11, 2)
    p.rect(DARK, -12, 22, 108, 13, 6)


def gambler(figure, clothes, trousers, skin, hair, head):
    """Seen from behind, on a stool."""
    def body(p):
        for x in (24, 82):
            p.bar(trousers, [(x, 140), (x, 206)], 22)
            p.rect(INK, x - 16, 204, 32, 15, 6)
        p.poly(clothes, "10,0 96,0 110,150 -4,150", 20)

    def head_behind(p):
        p.oval(skin, 42, 46, 38, 42)
        head(p, hair)

    def arm(p):
        p.bar(clothes, "12,90 14,44", 24)
        p.bar(skin, "14,42 14,14", 17)
        p.oval(skin, 14, 8, 12, lit="none")

    def stool(p):
        p.shadow(60, 96, 66, 13)
        p.bar(STEEL, "60,14 60,88", 13)
        p.oval(STEEL, 60, 92, 40, 9, lit="none")
        p.rect(RED, 4, 0, 112, 22, 9)

    for name, draw in (("Body", body), ("Head", head_behind), ("Arm", arm), ("Stool", stool)):
        figures.add(figure + "/" + name, draw)


gambler("Gambler", "#6fa3c7", NAVY, SKIN, GREY, bald)
gambler("Gambler/Curly", PINK, DARK, "#b57a55", BLACK, curls)
gambler("Gambler/Granny", PURPLE, BROWN, SKIN, WHITE, bun)
gambler("Gambler/Cowboy", LEAF, NAVY, "#e0a67c", BROWN, brimmed_hat)


@prop(stands=True)
def Stage17BigSlot(p):
    p.poly(RED, [(0, 400, 4), (0, 0, 50), (430, 0, 50), (430, 400, 4)], 4, lit="top", lamp=0.06, dim=0.85)
    p.rect(GOLD, 20, 96, 390, 130, 10)
    for i in range(5):
        p.rect(WHITE, 32 + i * 74, 110, 68, 102, 5, lit="none")
    for x in range(40, 420, 44):
        p.dot(YELLOW, x, 44, 11)
    p.rect(DARK, 110, 290, 210, 60, 10, lit="none")
    p.rect(GOLD, 100, 344, 230, 18, 5)


@prop()
def Stage17BigHandle(p):
    p.bar(STEEL, "20,170 20,30", 15)
    p.oval(RED, 20, 20, 24)


@prop()
def Stage17BigLamp(p):
    for r, a in ((60, 0.25), (44, 0.4)):
        p.dot("#ffe27a", 62, 62, r, alpha=a)
    p.oval(YELLOW, 62, 62, 28)


@part_of("Roller")
def RollerSymbol1(p):
    p.oval(RED, 12, 34, 13)
    p.oval(RED, 40, 38, 13)
    p.bar(LEAF, "12,22 28,0 40,26", 5, curve=True)


@part_of("Roller")
def RollerSymbol2(p):
    p.blob(YELLOW, "4,24 20,4 42,8 54,26 42,44 20,46", lit="left")


@part_of("Roller")
def RollerSymbol3(p):
    p.poly(SKY, "10,10 44,10 56,24 27,52 -2,24", 3)


@part_of("Roller")
def RollerSymbol4(p):
    p.blob(GOLD, "6,40 10,16 27,2 44,16 48,40 54,46 0,46", lit="left")


@part_of("Roller")
def RollerSymbol5(p):
    p.poly(RED, "4,2 50,2 30,52 12,52 28,16 4,16", 3)


@prop()
def Stage18Teleporter(p):
    p.poly(GUN, "0,0 220,0 190,60 30,60", 10)
    p.rect(DARK, 40, 56, 140, 26, 6)
    for x in (66, 110, 154):
        p.dot(LIME, x, 30, 9)


@prop()
def Stage18Beam(p):
    p.flat("#b8ff8a", "0,0 96,0 96,96 0,96", 0, alpha=0.45)
    p.flat("#eaffd6", "30,0 66,0 66,96 30,96", 0, alpha=0.5)


@prop()
def Stage18Clamp(p):
    p.rect(GUN, 0, 0, 176, 30, 8)
    p.rect(GUN, 0, 272, 176, 30, 8)
    p.dot(RED, 30, 15, 6)
    p.dot(LIME, 146, 15, 6)


@prop()
def Stage18AlienBody(p):
    for x in (18, 82):
        p.bar("#7cc46a", [(x, 118), (x + (x - 50) * 0.2, 152)], 22)
        p.rect(DARK, x + (x - 50) * 0.2 - 20, 148, 40, 22, 8)
    p.poly(DARK, "4,60 96,60 108,132 -8,132", 16)
    p.blob("#7cc46a", "22,30 78,30 92,110 8,110", lit="top")
    p.bar("#7cc46a", "84,54 110,96 128,100", 13, curve=True)


@prop()
def Stage18AlienHead(p):
    p.blob("#7cc46a", "60,0 112,24 118,64 78,110 42,110 2,64 8,24", lamp=0.15, dim=0.8)
    for x, t in ((34, 24), (86, -24)):
        with p.at(x, 56, t):
            p.dot(INK, 0, 0, 13, 20)
            p.dot(WHITE, -3, -8, 4)
    p.line(INK, "50,92 60,96 70,92", 4, curve=True)


@prop()
def Stage18AlienHand(p):
    p.bar("#7cc46a", "8,12 50,18", 12)
    for x, y in ((60, 6), (68, 18), (60, 30)):
        p.bar("#7cc46a", [(48, 18), (x, y)], 6)


@prop()
def Stage18Meteor(p):
    p.blob(BROWN, "30,0 70,4 94,34 84,72 50,90 14,78 0,40", lit="ball")
    for x, y, r in ((34, 30, 11), (62, 48, 8), (38, 64, 6)):
        p.dot(shade(BROWN, 0.4), x, y, r)


@prop()
def Stage18Crack(p):
    for turn in range(0, 360, 45):
        with p.at(100, 100, turn + (turn % 7)):
            p.line("#e8f6ff", "0,0 30,8 52,-6 90,4", 4)
            p.line("#e8f6ff", "30,8 44,30", 3)


@prop(far=True)
def Stage18Debris(p):
    p.poly(GREY, "0,10 20,0 40,12 34,34 10,36", 4)
