"""Map 5: the sunken ship, the reef and the deep-sea base."""
from scenery import *


def water(p, *bands):
    sky(p, *bands)
    for x, w in ((240, 130), (620, 90), (1080, 150), (1500, 100)):
        p.flat(WHITE, [(x, -4), (x + w, -4), (x + w * 0.4 - 160, FLOOR), (x - w * 0.9 - 160, FLOOR)], 1, alpha=0.13)


def bubbles(p, *places):
    for x, y, r in places:
        p.dot("#e8fbff", x, y, r, alpha=0.75)
        p.dot(WHITE, x - r * 0.3, y - r * 0.3, r * 0.3)


def weed(p, x, height, colour, k=1):
    with p.at(x, FLOOR + 8, 0, k):
        for dx in (-26, 0, 26):
            h = height * (1 if dx == 0 else 0.7)
            p.bar(colour, [(dx, 0), (dx + 12, -h * 0.3), (dx - 12, -h * 0.65), (dx + 6, -h)], 14, curve=True)


def fish(p, x, y, colour, k=1, flip=False):
    with p.at(x, y, 0, k, flip):
        p.poly(colour, "-40,0 -70,-24 -62,0 -70,24", 4, lit="none")
        p.blob(colour, "-44,0 -10,-26 30,-20 50,0 30,20 -10,26", lit="none")
        p.dot(WHITE, 28, -5, 8)
        p.dot(INK, 30, -5, 4)


def coral(p, x, colour, k=1):
    with p.at(x, FLOOR + 8, 0, k):
        for line, w in (("0,0 0,-90 -10,-160", 24), ("0,-40 40,-80 46,-140", 18), ("0,-60 -44,-90 -56,-140", 18), ("42,-96 70,-120", 14)):
            p.bar(colour, line, w, curve=True)


@background(13, "#c9f0f2", 0.2)
def sunken_ship(p):
    # a bay at low tide; the stage lets the water in
    sky(p, "#9fdcf3", "#b6e5f4", "#d3f0f2")
    cloud(p, 380, 140)
    cloud(p, 1600, 190, 0.8)
    p.box("#58b4d4", -4, 560, WIDTH + 8, 230, 0)
    for x in range(60, WIDTH, 210):
        p.line("#a5dcea", [(x, 600 + x % 50), (x + 40, 592 + x % 50), (x + 80, 600 + x % 50)], 4, curve=True)
    hills(p, "#dcc88f", 740, 40, 5)
    with p.at(1010, 700, -9):
        for x, h in ((-150, 470), (190, 390)):
            p.rect("#a87a52", x - 12, -h, 24, h, 3, lit="none")
            p.rect("#a87a52", x - 140, -h + 70, 280, 14, 3, lit="none")
            p.poly("#f2e7cc", [(x - 120, -h + 84), (x + 120, -h + 84), (x + 98, -h + 230), (x + 40, -h + 190), (x, -h + 240), (x - 60, -h + 200), (x - 104, -h + 240)], 4, lit="none")
        p.poly("#b98358", "-430,-190 -330,-150 310,-150 420,-230 350,20 290,130 -300,130 -390,10", 16, lamp=0, dim=0.55)
        for y in (-100, -50, 0, 50):
            p.line("#97663f", [(-380 + abs(y) * 0.2, y), (350 - max(0, y) * 0.9, y)], 5)
        for x in (-220, -60, 100, 250):
            p.oval("#5d4060", x, -70, 28, lit="none")
        p.flat("#5d4060", "-200,20 -120,0 -60,30 -80,90 -170,100", 8)
    weed(p, 160, 130, GREEN)
    weed(p, 1760, 110, LEAF)
    coral(p, 400, PINK, 0.6)
    for x, w in ((330, 70), (560, 110), (1300, 90), (1560, 120)):
        p.flat(WHITE, [(x, 400), (x + w, 400), (x + w * 0.5 - 170, FLOOR), (x - w - 170, FLOOR)], 1, alpha=0.16)
    floor(p, "#ecd9a4", "#f7e8bd")
    # a rock and weed before it all
    for x, k in ((240, 1), (1690, -1)):
        with p.at(x, 960, 0, 1, k < 0):
            p.shadow(0, -20, 190, 34)
            p.blob("#7d8fa8", "-170,20 -150,-70 -70,-120 10,-90 60,-110 130,-40 160,20", lamp=0.2, dim=0.6)
            for dx, h in ((-120, 190), (-90, 250), (110, 150)):
                p.bar(LEAF, [(dx, 10), (dx + 14, -h * 0.35), (dx - 10, -h * 0.7), (dx + 8, -h)], 17, curve=True)
    for x, y in ((260, 870), (760, 900), (1300, 860), (1640, 910)):
        p.line("#d8c187", [(x, y), (x + 50, y - 10), (x + 100, y)], 5, curve=True)


@background(14, "#d6f6f0", 0.24)
def reef(p):
    water(p, "#7fe0e0", "#62cfda", "#4fbdd3", "#45aecb")
    hills(p, "#56b3b8", 690, 130, 21)
    # the stern of a pirates' ship, whose cannons still look out
    with p.at(190, 790, -5):
        p.rect("#8a6248", 60, -640, 26, 330, 4, lit="none")
        p.poly("#3f4560", "86,-630 230,-600 200,-560 236,-510 86,-500", 4, lit="none")
        p.dot(CREAM, 142, -566, 22)
        p.rect(CREAM, 130, -552, 24, 18, 3, lit="none")
        for x in (134, 150):
            p.dot("#3f4560", x, -568, 6)
        p.poly("#b07a50", "-300,20 -300,-290 150,-290 170,-400 300,-400 330,-250 250,20", 12, lamp=0, dim=0.6)
        for y in (-230, -170, -70, -10):
            p.line("#8a5c3c", [(-290, y), (280 - abs(y + 230) * 0.1, y)], 5)
        for x in (-60, 70, 200):
            p.rect("#4d3550", x - 36, -152, 72, 62, 6, lit="none")
            p.rect(DARK, x - 12, -134, 64, 28, 8, lit="none")
    p.poly("#e7c7b2", [(820, 776, 2), (836, 560, 4), (880, 560, 4), (880, 600, 2), (930, 600, 2), (930, 500, 4), (1000, 500, 4), (1000, 600, 2), (1050, 600, 2), (1050, 560, 4), (1094, 560, 4), (1110, 776, 2)], 2, lit="none")
    p.rect("#8d7f8c", 932, 680, 66, 96, 32, lit="none")
    for x, c, k in ((90, PINK, 1.7), (290, ORANGE, 1.3), (460, PURPLE, 1.0), (1430, YELLOW, 1.0), (1610, PINK, 1.4), (1820, ORANGE, 1.8)):
        coral(p, x, c, k)
    for x, c in ((600, "#f6a6c4"), (1290, "#b8a2ec")):
        p.blob(c, [(x - 80, 778), (x - 96, 700), (x - 50, 650), (x, 664), (x + 50, 650), (x + 96, 700), (x + 80, 778)], lit="none")
        for dx in (-50, -16, 18, 52):
            p.line(shade(c), [(x + dx, 690), (x + dx * 0.8, 750)], 6)
    for x, y, c, k, f in ((520, 250, YELLOW, 1.1, False), (660, 330, YELLOW, 0.8, False), (430, 380, ORANGE, 0.8, False), (1480, 200, RED, 1, True),
                          (1340, 300, BLUE, 0.8, True), (1590, 350, BLUE, 0.7, True)):
        fish(p, x, y, c, k, f)
    bubbles(p, (960, 440, 15), (980, 380, 10), (950, 330, 7), (210, 360, 12), (228, 310, 8))
    floor(p, "#f2dfaa", "#fbeec6")
    for x, y in ((360, 880), (1480, 890)):
        p.poly(ORANGE, [(x + r * math.cos(math.radians(i * 36 - 90)), y + r * 0.6 * math.sin(math.radians(i * 36 - 90))) for i, r in enumerate([46, 20] * 5)], 8, lit="none")


@background(15, "#b9d6e4", 0.36)
def deep_base(p):
    fill(p, "#5f86a6")
    # the great round window
    p.oval("#3d5f85", 960, 370, 350, 310, lit="none")
    p.dot("#3fa3c4", 960, 370, 310, 272)
    p.dot("#55b6d2", 960, 330, 240, 180)
    fish(p, 860, 290, ORANGE, 1)
    fish(p, 1060, 420, YELLOW, 0.8, True)
    bubbles(p, (780, 460, 13), (796, 410, 9), (1140, 270, 11))
    for i in range(16):
        a = math.radians(i * 22.5)
        p.dot("#a8c4d8", 960 + 330 * math.cos(a), 370 + 291 * math.sin(a), 10)
    # tubes with bubbling water
    for x, c in ((330, TEAL), (1590, LIME)):
        p.rect("#dcebf3", x - 96, 180, 192, 50, 10, lit="none")
        p.rect(light(c, 0.3), x - 78, 228, 156, 450, 4, lit="none")
        p.flat(WHITE, [(x - 60, 240), (x - 34, 240), (x - 34, 660), (x - 60, 660)], 8, alpha=0.5)
        bubbles(p, (x + 20, 600, 14), (x - 6, 500, 10), (x + 30, 400, 12), (x + 4, 310, 8))
        p.rect("#dcebf3", x - 96, 676, 192, 100, 10, lit="none")
        p.dot(RED, x - 40, 726, 14)
        p.dot(GREEN, x, 726, 14)
        p.dot(YELLOW, x + 40, 726, 14)
    for y in (60, 110):
        p.bar("#8fb0c6", [(-20, y), (WIDTH + 20, y)], 26)
    for x in (120, 620, 1300, 1800):
        p.rect("#dcebf3", x - 20, 38, 40, 94, 8, lit="none")
    # what the crew wears, and where it sits
    for x, c in ((172, ORANGE), (1748, YELLOW)):
        with p.at(x, 776, 0, 0.72):
            p.rect("#4d7090", -84, -476, 168, 476, 10, lit="none")
            p.rect("#3d5f85", -68, -460, 136, 446, 8, lit="none")
            p.poly(c, "-50,-306 -26,-336 26,-336 50,-306 56,-156 34,-150 30,-46 4,-46 0,-126 -4,-46 -30,-46 -34,-150 -56,-156", 8, lit="none")
            p.oval(GOLD, 0, -384, 50, lit="none")
            p.dot("#9fdcf0", 0, -384, 30)
            p.line(WHITE, "-14,-376 4,-400", 6)
            p.rect(DARK, -36, -50, 72, 22, 6, lit="none")
    for side, screen in ((-1, "#7fe0c0"), (1, "#ffd27a")):
        with p.at(960 + side * 330, 776, flip=side < 0):
            p.poly("#dcebf3", "-130,0 -116,-120 130,-120 150,0", 8, lit="none")
            p.poly("#a8c4d8", "-140,-118 -110,-166 126,-166 146,-118", 6, lit="none")
            p.rect("#3d5f85", -70, -268, 150, 104, 10, lit="none")
            p.box("#24405e", -58, -256, 126, 80, 5)
            p.line(screen, [(-50, -210), (-20, -210), (-8, -238), (10, -190), (22, -210), (60, -210)], 5)
            for i, c in enumerate((RED, YELLOW, GREEN, SKY)):
                p.dot(c, -70 + i * 34, -142, 10)
            p.bar(DARK, "98,-140 112,-190", 8)
            p.oval(RED, 113, -196, 13, lit="none")
            p.rect("#a8c4d8", -84, -92, 180, 66, 6, lit="none")
            for y in (-76, -58, -40):
                p.line("#7f9db6", [(-66, y), (78, y)], 5)
    for x in (560, 1360):
        p.oval(RED, x, 190, 26, lit="none")
        p.rect("#dcebf3", x - 32, 196, 64, 18, 5, lit="none")
    floor(p, "#7f9db6", YELLOW)
    for x in range(0, WIDTH, 80):
        p.flat(INK, [(x, 782), (x + 24, 770), (x + 54, 770), (x + 30, 782)], 0)
    tiles(p, "#6e8ca6")


@prop(stands=True)
def Stage13Chest(p):
    p.poly(WOOD, [(0, 60, 3), (6, 16, 22), (150, 16, 22), (156, 60, 3)], 4)
    p.rect(WOOD, 0, 56, 156, 76, 5)
    for x in (18, 122):
        p.rect(GOLD, x, 16, 16, 116, 2)
    p.rect(GOLD, 62, 46, 32, 40, 5)
    p.dot(INK, 78, 62, 5)
    p.box(INK, 76, 62, 4, 13, 1)


@prop(stands=True)
def Stage13ChestOpen(p):
    p.poly(BROWN, [(0, 60, 3), (10, -20, 16), (146, -20, 16), (156, 60, 3)], 4, lit="none")
    p.poly(WOOD, [(-6, 6, 3), (6, -40, 20), (150, -40, 20), (162, 6, 3)], 4)
    p.rect(WOOD, 0, 56, 156, 76, 5)
    for x in (18, 122):
        p.rect(GOLD, x, 56, 16, 76, 2)


@prop()
def Stage13ChestLock(p):
    p.ring(GOLD, 18, 10, 11, 12, 6)
    p.rect(GOLD, 0, 14, 36, 34, 6)
    p.dot(INK, 18, 28, 5)
    p.box(INK, 16, 28, 4, 12, 1)


def treasure(p, height):
    dice = random.Random(height)
    for _ in range(height):
        x = dice.uniform(10, 118)
        p.oval(GOLD, x, 50 - dice.uniform(0, height) * (1 - abs(x - 64) / 90), 12, lit="none")


def piles():
    for number, height in enumerate((46, 32, 20, 9), 1):
        def draw(p, height=height):
            treasure(p, height)
        stages.add("Stage13Treasure%d" % number, draw)


piles()


@prop()
def Stage13Mine(p):
    for turn in range(0, 360, 45):
        with p.at(60, 60, turn):
            p.rect(GUN, 38, -7, 22, 14, 4)
    p.oval(DARK, 60, 60, 46)
    p.oval(RED, 60, 60, 12)


@prop()
def Stage14Clam(p):
    p.blob(PINK, "0,50 20,10 70,-8 120,10 140,50 70,62", lamp=0.25)
    for x in (40, 70, 100):
        p.line(shade(PINK, 0.35), [(70 + (x - 70) * 0.6, 44), (x, 8)], 4)
    p.oval(WHITE, 70, 62, 17)
    p.blob(PINK, "0,70 70,66 140,70 116,96 70,104 24,96")


@prop(1.4)
def Stage15Submarine(p):
    p.rect(YELLOW, 76, -26, 56, 40, 8)
    p.bar(GUN, "112,-26 112,-50 130,-50", 7)
    p.poly(RED, "-10,14 16,34 -10,58", 4)
    p.blob(YELLOW, "4,36 30,10 110,2 180,14 206,38 180,62 110,74 30,62", lamp=0.2)
    for x in (70, 112, 154):
        p.oval(SKY, x, 38, 14, lit="none")


@part_of("JellyFish")
def JellyFishCap(p):
    p.blob("#d79cf2", "0,80 6,34 40,4 80,0 120,4 154,34 160,80 130,70 108,86 80,72 52,86 30,70", lamp=0.25, dim=0.9)
    for x in (58, 102):
        p.dot(INK, x, 46, 6)
    p.line(INK, "70,58 80,63 90,58", 4, curve=True)


@part_of("JellyFish")
def JellyFishArm(p):
    p.bar("#efc4ff", "10,0 2,34 18,66 4,100 12,130", 9, curve=True)


@prop()
def Stage14Diver(p):
    """A toy diver, seen from behind his mask."""
    p.rect(YELLOW, 14, 58, 22, 62, 9)
    p.rect(YELLOW, 84, 58, 22, 62, 9)
    p.poly(DARK, "26,60 94,60 88,130 32,130", 16)
    p.oval(SKIN, 60, 36, 34)
    p.rect(SKY, 34, 20, 52, 30, 12, lamp=0.3, dim=1)
    p.dot(INK, 50, 35, 4)
    p.dot(INK, 70, 35, 4)
    p.bar(RED, "92,44 104,20 98,-8", 8, curve=True)


@prop()
def Stage14Fin(p):
    p.blob(TEAL, "14,0 28,30 34,74 16,84 -4,74 2,30", lit="left")


@prop()
def Stage15RedLight(p):
    shine(p, "#ff4438", 96, 96, 92)


@prop()
def Stage15Tint(p):
    p.box("#ff2a1c", 0, 0, 64, 36, 0, alpha=0.25)
