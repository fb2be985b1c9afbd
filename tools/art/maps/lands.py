"""The ten maps without their buildings: a horizon, and ground with roads that lead to three building plots.

A land is as large as a stage's background. PLOTS are the middles of the buildings' feet; tools/maps/build puts the buildings
there.
"""
from gallery import maps
from scenery import *
from stages.map5_sea import bubbles, coral, fish, water, weed
from stages.map10_works import cog

HORIZON = 230
PLOTS = {
    1: ((500, 545), (960, 485), (1420, 545)),
    2: ((470, 520), (930, 585), (1440, 515)),
    3: ((510, 585), (960, 485), (1410, 605)),
    4: ((480, 548), (970, 595), (1450, 505)),
    5: ((500, 585), (960, 495), (1430, 575)),
    6: ((480, 535), (960, 585), (1440, 485)),
    7: ((510, 575), (940, 495), (1410, 585)),
    8: ((480, 515), (970, 585), (1430, 495)),
    9: ((490, 565), (960, 485), (1430, 565)),
    10: ((500, 545), (960, 485), (1420, 545)),
}
FORKED = (1, 10)  # roads that part; the others wind from one building to the next


def road_lines(number):
    a, b, c = PLOTS[number]
    if number in FORKED:
        return [[(960, 990), (950, 830), (700, 700), a], [(950, 830), (1220, 700), c], [(950, 840), (960, 640), b]]
    low = 735 if b[1] < a[1] else 705
    return [[(-40, 910), (220, 750), (a[0], a[1] + 20), (720, low), (b[0], b[1] + 20), (1210, low), (c[0], c[1] + 20), (1700, 750), (1960, 910)]]


def land(number, haze, amount=0.3):
    def keep(draw):
        maps.add("Map%dLand" % number, draw, sheet=(WIDTH, HEIGHT), corner=True, outer=1.5, inner=3, scene=True, haze=(haze, amount))
        return draw
    return keep


def ground(p, colour, patches, seed):
    """Down from the horizon, with soft patches of another tone."""
    fill(p, colour, HORIZON)
    dice = random.Random(seed)
    for _ in range(16):
        x, y = dice.uniform(0, WIDTH), dice.uniform(HORIZON + 60, HEIGHT)
        p.dot(patches, x, y, dice.uniform(60, 190), dice.uniform(14, 34))


def roads(p, number, colour, edge, width=74, middle=None):
    for w, c in ((width + 16, edge), (width, colour)):
        for x, y in PLOTS[number]:
            p.dot(c, x, y + 14, 170 + (w - width) / 2, 46 + (w - width) / 2)
        for road in road_lines(number):
            p.line(c, road, w, curve=True)
    for road in road_lines(number) if middle else ():
        p.line(middle, road, 5, curve=True)
    for x, y in PLOTS[number]:
        p.shadow(x, y + 4, 150, 22)


def far_peaks(p, colour, tops, cap=None):
    for x, y, half in tops:
        p.poly(colour, [(x - half, HORIZON + 8), (x, y), (x + half, HORIZON + 8)], 10, lit="left", lamp=0, dim=0.5)
        if cap:
            k, h = 0.3, HORIZON - y
            p.flat(cap, [(x, y + 4), (x + half * k, y + h * k), (x, y + h * 0.42), (x - half * k, y + h * k)], 3)


def rim(p, colour, height, seed, step=200):
    """Rounded hills along the horizon."""
    hills(p, colour, HORIZON + 12, height, seed, step, HORIZON + 4)


@land(1, "#fff6e6")
def downtown(p):
    fill(p, "#a9dcf6", 0, HORIZON)
    cloud(p, 380, 80, 0.8)
    cloud(p, 1500, 70, 0.7)
    dice = random.Random(11)
    for x in range(-20, WIDTH, 74):
        h = dice.randrange(40, 150)
        p.box(("#9cbce2", "#b5cdea", "#86a9d6")[dice.randrange(3)], x, HORIZON - h, 66, h + 8, 2)
        for wy in range(HORIZON - h + 14, HORIZON - 14, 26):
            for wx in (x + 12, x + 38):
                p.box("#e3f0fb", wx, wy, 12, 13, 1)
    ground(p, "#a8d08b", "#9cc67f", 4)
    roads(p, 1, "#9aa3b5", "#e9e4d6", 84, "#f6f1dc")
    for x, y, k in ((130, 560, 0.6), (240, 760, 0.75), (110, 900, 0.85), (700, 330, 0.42), (640, 930, 0.6), (1210, 340, 0.42), (1300, 930, 0.6),
                    (1700, 800, 0.8), (1830, 580, 0.6), (1560, 910, 0.7)):
        tree(p, x, y, k)
    for x, y, turn, c in ((862, 800, 34, RED), (1112, 762, -27, YELLOW)):
        with p.at(x, y, turn):
            p.poly(c, "-66,0 -62,-26 -38,-30 -24,-54 26,-54 44,-28 66,-24 66,0", 6)
            p.flat(light(SKY, 0.4), "-18,-48 22,-48 34,-30 -28,-30", 2)
            for dx in (-38, 38):
                p.oval(DARK, dx, 2, 14)


@land(2, "#fdf8dc")
def wilds(p):
    fill(p, "#a5dff2", 0, HORIZON)
    p.dot("#fff0a8", 1640, 90, 52)
    cloud(p, 900, 70, 0.7)
    far_peaks(p, "#9db8c9", ((240, 60, 230), (560, 100, 200), (1380, 80, 220)), WHITE)
    rim(p, "#8fc987", 50, 4)
    ground(p, "#a4d479", "#94c76b", 8)
    # a river runs out of the hills
    for w, c in ((86, "#e6dba4"), (66, "#74cbe6")):
        p.line(c, "1210,240 1170,330 1260,450 1200,600 1370,760 1330,980", w, curve=True)
    roads(p, 2, "#e4c78c", "#cbab6c", 60)
    with p.at(1274, 668, -44):
        p.rect(WOOD, -66, -36, 132, 72, 4, lit="none")
        for x in range(-44, 60, 22):
            p.line(BROWN, [(x, -34), (x, 34)], 4)
        for y in (-40, 40):
            p.bar(BROWN, [(-72, y), (72, y)], 9)
    for x, y, k in ((90, 470, 0.7), (200, 660, 0.9), (90, 860, 1.1), (330, 880, 0.9), (700, 330, 0.5), (760, 310, 0.42), (1690, 720, 0.9), (1840, 860, 1.2), (1850, 520, 0.7)):
        fir(p, x, y, k)
    for x, y in ((600, 860), (640, 850), (1580, 880), (1620, 900), (740, 560)):
        p.oval(GREY, x, y, 26, 19)


@land(3, "#8f7fb8", 0.22)
def hollow(p):
    fill(p, "#4b3f7d", 0, HORIZON)
    stars(p, 30, 190, 6)
    p.dot("#fbf0c4", 960, 100, 62)
    p.dot("#e8dbaa", 940, 86, 12)
    p.dot("#e8dbaa", 984, 120, 8)
    rim(p, "#5d5590", 60, 8)
    ground(p, "#6d7a8e", "#626f84", 9)
    roads(p, 3, "#8f86a8", "#565073", 58)
    def bare_tree(x, y, k):
        with p.at(x, y, 0, k):
            for line, w in (("0,0 -4,-90 10,-190", 28), ("-2,-80 -60,-140 -70,-200", 15), ("4,-120 60,-160 70,-220", 14), ("-48,-130 -100,-150", 9), ("52,-154 104,-166", 9)):
                p.bar("#4f4264", line, w, curve=True)
    for x, y, k in ((110, 540, 0.8), (200, 880, 1.1), (1800, 560, 0.8), (1740, 900, 1.1), (690, 340, 0.45), (1230, 340, 0.45)):
        bare_tree(x, y, k)
    for x, y, k in ((330, 760, 0.8), (400, 800, 0.9), (1520, 780, 0.9), (1590, 740, 0.8), (1480, 900, 1), (620, 900, 1)):
        with p.at(x, y, 0, k):
            p.poly("#a9a6c0", [(-28, 0, 2), (-28, -62, 26), (28, -62, 26), (28, 0, 2)], 2, lit="left")
            p.line("#7d7a98", "0,-48 0,-18", 5)
            p.line("#7d7a98", "-11,-38 11,-38", 5)
    for x, y in ((740, 780), (1240, 830), (1160, 560)):
        p.oval(ORANGE, x, y, 27, 22)
        p.flat(INK, [(x - 15, y - 6), (x - 5, y - 6), (x - 10, y - 14)], 1)
        p.flat(INK, [(x + 15, y - 6), (x + 5, y - 6), (x + 10, y - 14)], 1)
        p.flat(INK, [(x - 15, y + 3), (x + 15, y + 3), (x, y + 13)], 3)


@land(4, "#f6fbff")
def fairy_tale(p):
    fill(p, "#b9b2ec", 0, 90)
    fill(p, "#d6c3ee", 88, 170)
    fill(p, "#f2d3e2", 168, HORIZON)
    far_peaks(p, "#9fb4dc", ((180, 50, 250), (620, 90, 210), (1270, 70, 230), (1720, 100, 230)), WHITE)
    ground(p, "#b9dc9a", "#a9d08a", 12)
    # winter in the west, embers in the east
    p.flat("#edf7fd", "-20,232 560,232 640,330 560,470 660,600 520,720 560,860 380,980 -20,980", curve=True)
    p.flat("#d9cbb8", "1940,232 1330,232 1290,340 1380,450 1290,600 1400,740 1380,860 1560,980 1940,980", curve=True)
    roads(p, 4, "#f1dfb5", "#d5bd8c", 58)
    for x, y, k in ((80, 480, 0.7), (190, 690, 0.95), (90, 880, 1.15), (360, 850, 0.85)):
        fir(p, x, y, k, "#5aa78e", WHITE)
    for x, y, c in ((690, 810, PINK), (740, 840, RED), (1230, 850, PURPLE), (1140, 560, RED), (770, 560, PINK)):
        p.poly(CREAM, [(x - 10, y), (x - 8, y - 30), (x + 8, y - 30), (x + 10, y)], 3, lit="left")
        p.poly(c, [(x - 32, y - 26, 6), (x - 20, y - 56, 18), (x + 20, y - 56, 18), (x + 32, y - 26, 6)], 6)
        p.dot(WHITE, x - 8, y - 42, 6)
        p.dot(WHITE, x + 13, y - 36, 4)
    for x, y, k in ((1800, 520, 1), (1690, 740, 1.2), (1830, 880, 1.4)):
        with p.at(x, y, 0, k):
            p.poly("#9c8a86", "-50,0 -30,-60 -6,-88 18,-56 46,0", 6, lit="left", lamp=0)
            p.flat(ORANGE, "-12,-78 -2,-86 8,-76 0,-40", 3)


@land(5, "#c9f2f4", 0.26)
def deep_sea(p):
    for i, c in enumerate(("#8fe3e6", "#6fd0de", "#57bdd6")):
        fill(p, c, i * 80, HORIZON + 4)
    rim(p, "#54aebe", 60, 14)
    ground(p, "#f0dca6", "#e4cc90", 15)
    roads(p, 5, "#f9ecc8", "#d9c083", 56)
    for x, w in ((300, 120), (1060, 150), (1560, 110)):
        p.flat(WHITE, [(x, -4), (x + w, -4), (x + w * 0.4 - 220, HEIGHT), (x - w * 0.9 - 220, HEIGHT)], 1, alpha=0.13)
    for x, y, c, k in ((100, 560, PINK, 0.6), (180, 820, ORANGE, 0.8), (1820, 560, PURPLE, 0.6), (1730, 840, PINK, 0.8), (680, 330, YELLOW, 0.35), (1260, 330, PINK, 0.35)):
        with p.at(0, y - FLOOR - 8):
            coral(p, x, c, k)
    for x, y, h in ((280, 700, 90), (90, 930, 130), (1620, 700, 90), (1850, 940, 130), (640, 910, 80), (1260, 920, 80)):
        with p.at(0, y - FLOOR - 8):
            weed(p, x, h, GREEN)
    for x, y, c, k, f in ((760, 120, YELLOW, 0.6, False), (660, 170, ORANGE, 0.5, False), (1200, 110, RED, 0.6, True), (1310, 180, BLUE, 0.5, True)):
        fish(p, x, y, c, k, f)
    bubbles(p, (300, 300, 11), (310, 260, 7), (1180, 600, 11), (1192, 560, 7), (740, 640, 9), (1630, 300, 9))
    for x, y in ((740, 780), (1190, 800), (430, 900)):
        p.poly(ORANGE, [(x + r * math.cos(math.radians(i * 36 - 90)), y + r * 0.7 * math.sin(math.radians(i * 36 - 90))) for i, r in enumerate([34, 15] * 5)], 6, lit="none")


@land(6, "#7d78c8", 0.16)
def outer_space(p):
    fill(p, "#2c2a5e")
    fill(p, "#343270", 300)
    fill(p, "#3d3a80", 620)
    p.flat("#4a4494", "-20,330 400,240 900,330 1400,200 1940,300 1940,460 1400,380 900,520 400,400 -20,500", curve=True, alpha=0.6)
    stars(p, 120, HEIGHT - 20, 5)
    # a planet with a ring, a moon
    ringed_planet(p, 1180, 150, 0.85)
    p.oval("#8fd0c4", 700, 180, 34)
    # light roads between the rocks on which the buildings stand
    for road in road_lines(6):
        p.line("#8f8af0", road, 34, curve=True, alpha=0.35)
        p.line("#d6d2ff", road, 8, curve=True, alpha=0.7)
    for x, y, w in [(x, y, 200) for x, y in PLOTS[6]] + [(960, 830, 230)]:
        p.poly("#8d86ad", [(x - w, y + 6, 30), (x - w * 0.6, y + 64, 20), (x - w * 0.1, y + 118, 12), (x + w * 0.3, y + 76, 20), (x + w * 0.8, y + 60, 20), (x + w, y + 6, 30)], 10, lamp=0, dim=0.5)
        p.dot("#aaa4c6", x, y + 10, w, 44)
        for dx, dy, r in ((-w * 0.6, 6, 24), (w * 0.5, 18, 30), (w * 0.1, 34, 17)):
            p.dot("#8d86ad", x + dx, y + dy, r, r * 0.36)
    for x, y, r in ((120, 700, 40), (220, 790, 22), (1760, 720, 44), (1660, 830, 22), (330, 880, 26), (1820, 880, 24)):
        p.oval("#8d86ad", x, y, r, r * 0.8)
        p.dot("#726b94", x - r * 0.2, y + r * 0.1, r * 0.25)


@land(7, "#fffbe6")
def toy_land(p):
    fill(p, "#a9e0fb", 0, HORIZON)
    for x, y in ((260, 50), (860, 40), (1480, 60)):
        for dx, dy, w in ((0, 24, 160), (32, 0, 90)):
            p.box(WHITE, x + dx, y + dy, w, 34, 0)
    for i, x in enumerate(range(0, WIDTH, 96)):
        h = (32, 64, 64, 96, 64, 32, 32, 64, 32)[i % 9]
        p.rect("#8fd47c", x, HORIZON - h, 96, h + 10, 2, lit="none")
    ground(p, "#b5e38b", "#a6d97c", 3)
    # studs like on a building plate
    for row, y in enumerate(range(HORIZON + 50, HEIGHT, 66)):
        for x in range(30 + row % 2 * 60, WIDTH, 120):
            p.dot("#a0d277", x, y + 4, 20, 9)
            p.dot("#c2eb9c", x, y, 20, 9)
    roads(p, 7, "#f9d36b", "#e8a94a", 66)
    for x, y, c in ((120, 600, RED), (200, 840, BLUE), (1800, 600, YELLOW), (1730, 850, RED), (700, 850, GREEN), (1230, 860, PURPLE)):
        for dx in (-22, 22):
            p.rect(c, x + dx - 13, y - 62, 26, 16, 3)
        p.rect(c, x - 46, y - 50, 92, 50, 4)
    for x, y, k, c in ((330, 760, 0.8, PINK), (1590, 770, 0.8, TEAL)):
        p.oval(c, x, y - 34, 36)
        p.flat(WHITE, [(x - 34, y - 42), (x + 34, y - 42), (x + 34, y - 26), (x - 34, y - 26)], 3)


@land(8, "#fffdf0", 0.26)
def tiny_world(p):
    # a table top in the garden, as an ant sees it
    fill(p, "#bfe9f6", 0, HORIZON)
    dice = random.Random(2)
    for x in range(-20, WIDTH, 46):
        lean = dice.uniform(-26, 26)
        p.flat(("#7cc46a", "#93d37c", "#68b35c")[dice.randrange(3)], [(x - 20, HORIZON + 10), (x + lean, HORIZON - dice.uniform(90, 210)), (x + 20, HORIZON + 10)], 4)
    ground(p, "#e9c998", "#dfbb86", 6)
    for y in range(HORIZON + 70, HEIGHT, 116):
        p.line("#d0a871", [(-10, y), (WIDTH + 10, y)], 5)
    roads(p, 8, "#fff3d8", "#d9b98c", 54)
    # a pencil, a cup, a coin, buttons and crumbs
    with p.at(330, 840, -14):
        p.rect(YELLOW, -190, -17, 300, 34, 2, lit="none")
        p.rect(PINK, -232, -17, 44, 34, 8, lit="none")
        p.poly(CREAM, "110,-17 170,0 110,17", 2, lit="none")
        p.flat(INK, "150,-6 170,0 150,6", 1)
    for x, y, c in ((130, 600, RED), (1800, 610, TEAL), (1240, 880, BLUE)):
        p.oval(c, x, y, 50, 34, lit="none")
        for dx, dy in ((-12, -8), (12, -8), (-12, 8), (12, 8)):
            p.dot(INK, x + dx, y + dy, 5, 4)
    p.oval(GOLD, 1660, 840, 66, 44, lit="none")
    p.oval(YELLOW, 1660, 836, 50, 32, lit="none")
    for x, y in ((720, 860), (750, 880), (700, 890), (1500, 910), (640, 330), (1280, 330)):
        p.oval(BROWN, x, y, 13, 10)
    for x in (150, 196, 242):
        p.oval(DARK, x, 735, 20 if x != 196 else 15, 14)


@land(9, "#fff4fb", 0.26)
def beyond(p):
    # clouds above, embers below, and a grey nowhere between them
    fill(p, "#bfe4fb", 0, HORIZON + 120)
    fill(p, "#cdbfe6", HORIZON + 100, 700)
    fill(p, "#a98bb8", 690)
    p.dot("#fff2b0", 960, 90, 60)
    for i, c in enumerate(("#f6b3b3", "#fbdba3", "#f7f3ac", "#b7e6b3", "#a9d4f2")):
        p.line(c, [(180 - i * 4, 300), (500, 90 + i * 14), (960, 30 + i * 15), (1420, 90 + i * 14), (1740 + i * 4, 300)], 16, curve=True)
    for x, y, k in ((140, 330, 1.2), (420, 350, 1.4), (780, 320, 1.2), (1140, 330, 1.3), (1500, 350, 1.4), (1800, 320, 1.2)):
        cloud(p, x, y, k)
    fill(p, WHITE, 360, 480)
    for x in range(0, WIDTH + 100, 150):
        p.dot(WHITE, x, 480, 100, 44 + x % 40)
    p.flat("#8a4a55", "-20,800 300,740 700,800 1200,750 1600,800 1940,740 1940,980 -20,980", curve=True)
    for line in ("60,880 240,850 330,900 480,870", "1400,880 1560,850 1700,910 1860,880", "760,940 940,900 1140,940"):
        p.line(ORANGE, line, 14, curve=True)
        p.line(YELLOW, line, 5, curve=True)
    roads(p, 9, "#f7f1fb", "#b9a6d6", 54)
    for x, y, k in ((110, 690, 0.8), (1800, 680, 0.8), (690, 700, 0.6), (1240, 710, 0.6)):
        with p.at(x, y, 0, k):
            p.poly("#b8a9cc", "-80,0 -50,40 -6,74 40,40 84,0", 10, lamp=0, dim=0.4)
            p.dot("#d9cfe8", 0, 0, 82, 17)
            p.poly("#8f7fae", [(-20, 2, 2), (-20, -46, 18), (20, -46, 18), (20, 2, 2)], 2, lit="left")


@land(10, "#fff2e0", 0.26)
def headquarters(p):
    fill(p, "#f4b98a", 0, 110)
    fill(p, "#f8cf9e", 108, HORIZON)
    for x, h in ((120, 120), (300, 90), (640, 130), (1260, 110), (1560, 130), (1800, 100)):
        p.box("#a98fa6", x, HORIZON - h, 34, h + 6, 2)
        cloud(p, x + 50, HORIZON - h - 24, 0.45, "#efe1e4")
        p.poly("#b79db2", [(x - 90, HORIZON + 6), (x - 90, HORIZON - 44), (x - 50, HORIZON - 70), (x - 50, HORIZON - 44), (x - 10, HORIZON - 70), (x - 10, HORIZON + 6)], 1, lit="none")
    ground(p, "#d3c3b8", "#c8b6aa", 5)
    roads(p, 10, "#8e8a9c", "#f0d060", 72, "#f6e9b0")
    for x, y, r, c in ((120, 580, 60, ORANGE), (210, 660, 42, TEAL), (1800, 590, 60, PURPLE), (1710, 670, 42, YELLOW), (160, 900, 66, PINK), (1780, 900, 66, GREEN)):
        cog(p, x, y, r, c, 8, r)
    for x, y in ((660, 830), (700, 850), (1240, 850), (1280, 830)):
        p.rect(WOOD, x - 34, y - 52, 60, 54, 3)
        p.line(shade(WOOD, 0.4), [(x - 30, y - 48), (x + 22, y - 2)], 6)
    for x, y in ((720, 590), (1200, 590)):
        p.poly(ORANGE, [(x - 20, y), (x - 4, y - 50), (x + 4, y - 50), (x + 20, y)], 2)
        p.flat(WHITE, [(x - 12, y - 16), (x - 8, y - 30), (x + 8, y - 30), (x + 12, y - 16)], 1)
