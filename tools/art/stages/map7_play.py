"""Map 7: the block world, the fun fair and the retro game."""
from scenery import *
from weapons.thrown import around


def block(p, colour, x, y, side=80, top=None):
    """A rounded block with a bevel."""
    p.rect(colour, x, y, side, side, 10, lit="none")
    p.flat(light(colour, 0.3), [(x + side * 0.18, y + side * 0.18), (x + side * 0.82, y + side * 0.18), (x + side * 0.82, y + side * 0.82),
                                (x + side * 0.18, y + side * 0.82)], 7)
    if top:
        p.poly(top, [(x, y), (x + side, y), (x + side, y + side * 0.3), (x, y + side * 0.3)], 8, lit="none")


@background(19, "#f2f8ef", 0.36)
def blocks(p):
    sky(p, "#8fd3f7", "#a5dcf8", "#c0e7f9")
    p.box("#ffe27a", 1500, 90, 120, 120, 0)
    # far mountains, and woods before them
    for colour, cap, side, heights in (("#a9c9e6", WHITE, 80, (2, 3, 5, 4, 3, 2, 3, 4, 6, 5, 3, 2, 1, 2, 4, 3, 5, 4, 3, 2, 2, 3, 2, 1)),
                                       ("#8fd0a8", None, 40, [2, 3, 3, 2, 4, 4, 3, 2, 2, 3, 3, 3, 2, 1, 2, 2, 3, 4, 3, 2] * 3)):
        for i, h in enumerate(heights):
            p.box(colour, i * side, FLOOR - h * side, side + 1, h * side, 0)
            if cap and h > 3:
                p.box(cap, i * side, FLOOR - h * side, side + 1, side * 0.5, 0)
    # square hills
    for x0, heights in ((0, (4, 4, 3, 2, 2, 1)), (1520, (1,))):
        for i, h in enumerate(heights):
            for j in range(h):
                block(p, "#b58a60", x0 + i * 80, FLOOR - 80 * (j + 1), 80, GREEN if j == h - 1 else None)
    # a cliff with a ledge, from which the water falls into a pool
    for i, (x, low) in enumerate(((1600, 290), (1680, 290), (1760, 690), (1840, 690))):
        for y in range(290, low + 1, 80):
            block(p, "#b58a60", x, y, 80, GREEN if y == 290 else None)
    for x in (1600, 1680):
        p.rect("#58b4ea", x, 700, 80, 74, 4, lit="none")
        p.box("#a9e2fb", x + 8, 706, 64, 12, 0)
    floor(p, "#b58a60", GREEN)
    for i in range(24):
        for j in range(3):
            block(p, "#b58a60", i * 80, FLOOR + j * 80, 80, GREEN if j == 0 else None)


def tent(p, x, w, c):
    for i in range(6):
        p.poly(c if i % 2 == 0 else WHITE, [(x + i * w / 6, 600), (x + (i + 1) * w / 6, 600), (x + (i + 1) * w / 6, 776), (x + i * w / 6, 776)], 1, lit="none")
        p.poly(c if i % 2 == 0 else WHITE, [(x + w / 2, 470), (x - 24 + (i + 1) * (w + 48) / 6, 606), (x - 24 + i * (w + 48) / 6, 606)], 3, lit="none")
    p.line(INK, [(x + w / 2, 472), (x + w / 2, 420)], 5)
    p.poly(YELLOW, [(x + w / 2, 420), (x + w / 2 + 54, 434), (x + w / 2, 450)], 2, lit="none")


def merry_go_round(p, x, y):
    with p.at(x, y):
        p.rect("#cf8fc0", -22, -190, 44, 180, 4, lit="none")
        for hx, hy, c in ((-92, -74, WHITE), (0, -54, "#f2b48a"), (92, -80, "#c9b6f0")):
            p.line(GOLD, [(hx, -190), (hx, -10)], 6)
            with p.at(hx, hy):
                p.blob(c, "-38,14 -34,-14 0,-10 16,-40 36,-42 46,-24 30,-20 28,12 20,34 10,14 -20,14 -28,36", lit="none")
                p.box(RED, -14, -14, 20, 14, 4)
        p.rect(RED, -150, -30, 300, 32, 8, lit="none")
        for i in range(6):
            p.poly((RED, CREAM)[i % 2], [(0, -296), (-160 + (i + 1) * 53.4, -196), (-160 + i * 53.4, -196)], 3, lit="none")
        for i in range(7):
            p.oval(YELLOW, -150 + i * 50, -190, 9, lit="none")
        p.poly(YELLOW, "0,-344 44,-330 0,-314", 2, lit="none")
        p.line(INK, "0,-344 0,-294", 4)


def stall(p, x, y):
    """Sells candy floss."""
    with p.at(x, y):
        p.rect("#9fdcd0", -80, -120, 160, 112, 6, lit="none")
        for dx in (-72, 72):
            p.line(WOOD, [(dx, -230), (dx, -110)], 8)
        for dx, c in ((-44, PINK), (0, "#bfe0ff"), (44, PINK)):
            p.line(WOOD, [(dx, -120), (dx, -160)], 5)
            p.oval(c, dx, -176, 24, 27, lit="none")
        for i in range(5):
            p.poly((WHITE, PINK)[i % 2], [(-100 + i * 40, -270, 2), (-60 + i * 40, -270, 2), (-60 + i * 40, -222, 16), (-100 + i * 40, -222, 16)], 2, lit="none")
        for dx in (-46, 46):
            p.oval(WOOD, dx, -8, 22, lit="none")


FAIR_HAZE = ("#fff1e6", 0.22)


def tents_in_front():
    """The same tents once more: the train passes behind them."""
    for name, x, w, c in (("Stage20TentLeft", 110, 330, RED), ("Stage20TentRight", 1430, 380, BLUE)):
        def draw(p, x=x, w=w, c=c):
            tent(p, x, w, c)
        stages.add(name, draw, sheet=(WIDTH, HEIGHT), corner=True, outer=1.5, inner=3, scene=True, haze=FAIR_HAZE)


tents_in_front()


def coaster_track():
    """Two tracks in the sky and one across the ground. The train's movie follows them."""
    def draw(p):
        for colour, track, posts in (("#c5a6d8", [(-290, 335), (335, 268), (960, 207), (1585, 258), (2210, 315)], (470, 800, 1120, 1410)),
                                     ("#a58bd0", [(-290, 443), (385, 378), (1060, 317), (1635, 378), (2210, 443)], (500, 860, 1150, 1390))):
            for x in posts:
                p.line(colour, [(x, height_at(track, x)), (x, FLOOR)], 8)
            p.line(colour, track, 20, curve=True)
            p.line(WHITE, track, 6, curve=True)
        for x in range(-20, WIDTH + 40, 56):
            p.poly(WOOD, [(x, 844), (x + 24, 844), (x + 18, 884), (x - 10, 884)], 4, lit="none")
        for y in (850, 869):
            p.box("#8f7fc0", -4, y, WIDTH + 8, 8, 0)
    stages.add("Stage20Track", draw, sheet=(WIDTH, HEIGHT), corner=True, outer=1.5, inner=3, scene=True, haze=("#fff1e6", 0.25))


def height_at(track, x):
    (x0, y0), (x1, y1) = next(ends for ends in zip(track, track[1:]) if ends[1][0] >= x)
    return y0 + (y1 - y0) * (x - x0) / (x1 - x0)


coaster_track()


@background(20, *FAIR_HAZE)
def fun_fair(p):
    sky(p, "#a8d8f8", "#c2e3fa", "#dfeefa", "#fbeee6")
    # the roller coaster behind striped tents
    track = [(-30, 470), (120, 300), (290, 560), (430, 420), (560, 660)]
    for x in range(20, 540, 74):
        p.line("#c5a6d8", [(x, 560), (x, FLOOR)], 8)
    p.line("#c5a6d8", track, 26, curve=True)
    p.line(WHITE, track, 8, curve=True)
    merry_go_round(p, 690, FLOOR + 4)
    stall(p, 1270, FLOOR + 4)
    tent(p, 110, 330, RED)
    tent(p, 1430, 380, BLUE)
    bunting(p, 300, 960, 330, 40, (YELLOW, RED, SKY, LIME))
    bunting(p, 960, 1596, 330, 40, (PINK, YELLOW, TEAL, RED))
    p.line("#a58bb5", [(960, 324), (960, FLOOR + 4)], 9)
    for x, y, c in ((560, 170, RED), (600, 214, YELLOW), (526, 226, SKY), (1330, 150, PINK), (1372, 190, LIME)):
        p.line(INK, [(x, y + 30), (x + 10, y + 100)], 2)
        p.oval(c, x, y, 25, 31, lit="none")
    floor(p, "#e8cfa2", "#b8d987")
    for x, y, c in ((240, 860, PINK), (660, 900, SKY), (1140, 850, LIME), (1560, 890, YELLOW), (900, 930, RED)):
        p.box(c, x, y, 18, 10, 2)


@background(21, "#fdeef6", 0.36)
def retro(p):
    """An old platform game at dusk, all in squares."""
    for i, c in enumerate(("#7f7fd6", "#9b8ce0", "#c39be0", "#eeb0cf")):
        fill(p, c, i * 193, FLOOR)

    def pixels(rows, x, y, colours, size):
        for j, row in enumerate(rows):
            for i, c in enumerate(row):
                if c != ".":
                    p.box(colours[c], x + i * size, y + j * size, size + 2, size + 2, 0)
    pixels((".MMMM.", "MMMNMM", "MMMMMM", "MNMMMM", "MMMMNM", ".MMMM."), 1440, 80, {"M": "#fff0b5", "N": "#f0d78a"}, 26)
    for x in (40, 520, 1010, 1500):
        pixels(("....P....", "...PPP...", "..PPPQP..", ".PPQPPPP.", "PPPPPPPQP"), x, FLOOR - 170, {"P": "#6f6bc0", "Q": "#8a84d4"}, 34)
    for x in (120, 1640):
        pixels(("..TTT..", ".TTTTT.", "TTUTTTT", "TTTTTUT", ".TTTTT.", "...B...", "...B...", "...B..."), x, FLOOR - 272, {"T": TEAL, "U": "#7fe0cc", "B": BROWN}, 34)
    # steps in the air with prizes above them
    for x, y, n in ((390, 430, 5), (1170, 430, 5), (760, 270, 6)):
        for i in range(n):
            px = x + i * 72
            p.rect("#5fb7c9", px, y, 70, 46, 2, lit="none")
            p.box("#a6e3ec", px + 8, y + 7, 54, 9, 0)
            if i % 2 == 0:
                pixels((".GG.", "GCWG", "GCWG", "GCWG", ".GG."), px + 14, y - 66, {"G": GOLD, "C": ORANGE, "W": CREAM}, 11)
    fill(p, "#4f6fb0", FLOOR)
    for j in range(3):
        for i in range(-1, 18):
            p.rect("#5f82c4" if (i + j) % 2 else "#5475b6", i * 112, FLOOR + 18 + j * 62, 112, 62, 2, lit="none")
    p.box("#8fe0b4", -4, FLOOR, WIDTH + 8, 20, 0)


@prop()
def Stage19Block(p):
    block(p, "#b58a60", 0, 0, 90, GREEN)


@prop()
def Stage20Balloons(p):
    for x, y, c in ((20, 30, RED), (90, 24, SKY), (56, 0, YELLOW)):
        p.line(INK, [(x, y + 30), (56, 170)], 3)
        p.oval(c, x, y, 30, 36)


@prop()
def Stage20Tent(p):
    for i in range(5):
        p.poly(RED if i % 2 == 0 else WHITE, [(i * 40, 80), (i * 40 + 40, 80), (i * 40 + 40, 200), (i * 40, 200)], 1, lit="none")
    p.poly(DARK, "70,200 100,110 130,200", 4, lit="none")
    for i in range(5):
        p.poly(RED if i % 2 == 0 else WHITE, [(100, 0), (-14 + (i + 1) * 45.6, 88), (-14 + i * 45.6, 88)], 3, lit="none")
    p.line(INK, "100,0 100,-34", 4)
    p.poly(YELLOW, "100,-36 142,-24 100,-12", 2, lit="none")


@prop()
def Stage21Brick(p):
    p.rect(ORANGE, 0, 0, 80, 80, 4)
    for line in ("2,28 78,28", "2,54 78,54", "28,2 28,28", "54,28 54,54", "28,54 28,78"):
        p.line(shade(ORANGE, 0.5), line, 4)


@prop()
def Stage21CoinBlock(p):
    p.rect(GOLD, 0, 0, 80, 80, 6)
    for x in (11, 69):
        for y in (11, 69):
            p.dot(INK, x, y, 3.6)
    p.poly(ORANGE, around(40, 41, *([24, 11] * 5)), 2, lit="none")


@prop()
def Stage19Tree(p):
    for j in range(3):
        block(p, "#9b6b48", 120, 360 - 60 * (j + 1), 60)
    for i in range(5):
        for j in range(3 if 0 < i < 4 else 2):
            block(p, LEAF, i * 60, 120 - j * 60, 60)


@prop()
def Stage19Apple(p):
    p.rect(RED, 0, 8, 34, 32, 7)
    p.rect(BROWN, 14, 0, 6, 10, 1, lit="none")


def house_blocks():
    for name, colour in (("Wall", "#d9b98a"), ("Roof", RED), ("Door", BROWN)):
        def draw(p, colour=colour):
            block(p, colour, 0, 0, 62)
        stages.add("Stage19House" + name, draw)


house_blocks()


@prop()
def Stage19Creeper(p):
    """A hedge that has learned to walk: one eye, crooked teeth and a flower behind the ear."""
    G = "#5fb84f"
    for x in (-2, 50):
        p.rect(BROWN, x, 156, 40, 38, 4, lit="none")
    p.rect(G, 6, 92, 78, 70, 5)
    p.rect(G, -8, 6, 106, 90, 7)
    for x, y in ((-18, 30), (86, 52), (70, 110), (-2, 118)):
        p.rect(LEAF, x, y, 26, 26, 4, lit="none")
    for x, h in ((8, 30), (34, 18), (60, 34)):
        p.rect(LEAF, x, 14 - h, 20, h, 4, lit="none")
    p.rect(WHITE, 24, 24, 44, 34, 5, lit="none")
    p.box(INK, 42, 32, 16, 20, 1)
    p.rect(INK, 14, 68, 64, 17, 3, lit="none")
    for x in (20, 40, 58):
        p.box(WHITE, x, 68 if x != 40 else 76, 10, 9, 0)
    for dx, dy in ((0, 0), (12, 0), (0, 12), (12, 12)):
        p.box(PINK, 80 + dx, 2 + dy, 10, 10, 1)
    p.box(YELLOW, 86, 8, 10, 10, 1)


@prop()
def Stage19Night(p):
    p.box("#141b4d", 0, 0, 64, 36, 0, alpha=0.72)


@prop()
def Stage19NightLights(p):
    dice = random.Random(9)
    for _ in range(34):
        s = dice.choice((7, 10, 14))
        p.box("#fff6c9", dice.uniform(0, 1700), dice.uniform(0, 380), s, s, 0)
    # The moon stands before the sun of the background.
    p.box("#f4f3ff", 1396, 92, 125, 125, 0)
    p.box("#dfddf5", 1430, 124, 34, 34, 0)


@prop()
def Stage19RainSky(p):
    p.box("#5d7288", 0, 0, 64, 36, 0, alpha=0.5)


@prop()
def Stage19Drop(p):
    p.box("#e9f6ff", 0, 0, 12, 34, 0)


@prop()
def Stage19Rock(p):
    for j in range(5):
        for i in range(2):
            block(p, "#b58a60", i * 70, j * 70, 70, GREEN if j == 0 else None)


@part_of("BlockWaterfall")
def BlockWaterfallWater(p):
    for i in range(3):
        for j in range(6):
            p.box(("#58b4ea", "#7fcdf5", "#a9e2fb")[(i + j) % 3], i * 40, j * 60, 40, 60, 0)


def wheel(p, blurred):
    p.ring(PURPLE, 300, 300, 290, 290, 16)
    p.ring(PINK, 300, 300, 246, 246, 8)
    for i in range(12):
        a = math.radians(i * 30)
        for turn, alpha in ((-0.06, 0.35), (0, 0.6), (0.06, 0.35)) if blurred else ((0, 1),):
            p.line("#8f7fc0", [(300, 300), (300 + 286 * math.cos(a + turn), 300 + 286 * math.sin(a + turn))], 7, alpha=alpha)
    p.oval(YELLOW, 300, 300, 34, lit="none")


@prop()
def Stage20Wheel(p):
    wheel(p, False)


@prop()
def Stage20WheelBlur(p):
    wheel(p, True)


@prop(stands=True)
def Stage20WheelStand(p):
    p.bar("#8f7fc0", "140,0 0,430", 22)
    p.bar("#8f7fc0", "140,0 280,430", 22)


def carts():
    for number, c in enumerate((RED, YELLOW, TEAL, ORANGE), 1):
        def draw(p, c=c):
            p.bar(GUN, "44,0 44,22", 6)
            p.blob(c, [(4, 46), (84, 46), (74, 82), (14, 82)], lit="none")
            p.oval(SKIN, 32, 40, 11, lit="none")
            p.oval(SKIN, 58, 40, 11, lit="none")
            p.poly(c, [(0, 28), (44, 8), (88, 28)], 6, lit="none")
        stages.add("Stage20Cart%d" % number, draw)


carts()


@prop()
def Stage20FallingMan(p):
    p.bar(SKIN, "20,40 -6,10", 13)
    p.bar(SKIN, "60,40 88,10", 13)
    p.poly(TEAL, "14,34 68,34 64,96 18,96", 10)
    p.bar(BLUE, "28,96 14,140", 17)
    p.bar(BLUE, "54,96 70,138", 17)
    p.oval(SKIN, 41, 14, 23)
    p.dot(INK, 33, 10, 3)
    p.dot(INK, 49, 10, 3)
    p.dot(INK, 41, 22, 6)


@part_of("Coaster")
def CoasterCar(p):
    p.blob(RED, "0,40 20,20 150,20 176,46 170,80 10,80", lit="top")
    p.box(YELLOW, 20, 52, 132, 9, 3)
    for x in (36, 140):
        p.oval(DARK, x, 84, 15)
    for x, c in ((52, SKIN), (106, "#c98d63")):
        p.bar(c, [(x - 16, 10), (x - 26, -28)], 9)
        p.bar(c, [(x + 16, 10), (x + 24, -28)], 9)
        p.oval(c, x, 0, 22, lit="none")
        p.dot(INK, x + 4, -4, 3)
        p.dot(INK, x + 15, -4, 3)
        p.dot(INK, x + 10, 9, 6)


# ---- the old games ----

def pixels(p, rows, colours, size=12):
    for y, row in enumerate(rows.split()):
        for x, c in enumerate(row):
            if c in colours:
                p.box(colours[c], x * size, y * size, size + 0.6, size + 0.6, 0)


MONSTERS = (
    ("..aaaa.. .aaaaaa. aawaawaa aabaabaa aaaaaaaa .awwwwa. .aaaaaa. .a.aa.a.", LIME),
    (".a....a. ..a..a.. .aaaaaa. aabaabaa aaaaaaaa a.aaaa.a a.a..a.a ...aa...", PINK),
    ("...aa... ..aaaa.. .aaaaaa. aabaabaa aaaaaaaa ..a..a.. .a.aa.a. a.a..a.a", ORANGE),
)


def game_monsters():
    for number, (rows, c) in enumerate(MONSTERS, 1):
        def draw(p, rows=rows, c=c):
            pixels(p, rows, {"a": c, "b": INK, "w": WHITE}, 10)
        figures.add("ArcadeMonsters/Monster%d" % number, draw)


game_monsters()


@part_of("ArcadeMonsters")
def ArcadeMonstersBoom(p):
    pixels(p, "a..a..a .a.b.a. ..bbb.. abbbbba ..bbb.. .a.b.a. a..a..a", {"a": ORANGE, "b": YELLOW}, 12)


@prop(stands=True)
def Stage21Arcade(p):
    p.poly(PURPLE, "0,30 30,0 200,0 230,30 230,330 0,330", 6, lit="left", lamp=0.08, dim=0.85)
    p.rect(INK, 24, 46, 182, 132, 8, lit="none")
    p.box("#241b4a", 34, 56, 162, 112, 4)
    p.poly(GREY, "10,196 220,196 240,232 -10,232", 4)
    p.bar(INK, "60,214 60,186", 6)
    p.oval(RED, 60, 182, 13)


@prop()
def Stage21ArcadeButton(p):
    p.oval(YELLOW, 22, 14, 22, 14)


@prop()
def Stage21MonsterBody(p):
    pixels(p, "..aaaaaa.. .aaaaaaaa. aaalllaaaa aalllllaaa aalllllaaa aalllllaaa aaalllaaaa .aaaaaaaa. .aa....aa. aaa....aaa", {"a": TEAL, "l": "#a9e8dc"}, 16)


@prop()
def Stage21MonsterHead(p):
    pixels(p, ".y......y. .aa....aa. .aaaaaaaa. aaaaaaaaaa aawbaawbaa aawwaawwaa aaaaaaaaaa aammmmmmma .amwmwmwma ..aaaaaaa.", {"a": TEAL, "b": INK, "w": WHITE, "m": "#7a2f4d", "y": YELLOW}, 15)


@prop()
def Stage21MonsterArm(p):
    pixels(p, ".aa. aaaa aaaa .aa. .aa. .aa. aaaa a.aa", {"a": TEAL}, 15)


@prop()
def Stage21Blob(p):
    pixels(p, "..aa.. .aaaa. aawaaa aaaaaa .aaaa. ..aa..", {"a": PURPLE, "w": WHITE}, 10)


@prop()
def Stage21Cloud(p):
    pixels(p, "....aaaa.... ..aaaaaaaa.. aaaaaaaaaaaa .aaaaaaaaaa.", {"a": WHITE}, 22)


def platform_bricks():
    for name, rows in (("Stage21-Brick", "aaaaaaaa abbbbbba abccccba abcyycba abcyycba abccccba abbbbbba aaaaaaaa"),
                       ("Stage21-BrokenBrick", "aaa.aaaa abbbb.ba abc.ccba ab.yycba abcy.cba ab.ccc.a abbb.bba aaaa.aaa")):
        def draw(p, rows=rows):
            pixels(p, rows, {"a": "#8f4a2e", "b": ORANGE, "c": GOLD, "y": CREAM}, 12)
        stages.add(name, draw)


platform_bricks()


# ---- inside the computer ----

@part_of("Processor")
def ProcessorChip(p):
    for i in range(9):
        for x, y, w, h in ((20 + i * 24, -14, 12, 20), (20 + i * 24, 234, 12, 20), (-14, 20 + i * 24, 20, 12), (234, 20 + i * 24, 20, 12)):
            p.rect(GOLD, x, y, w, h, 2, lit="none")
    p.rect(DARK, 0, 0, 240, 240, 10)
    p.rect(GREY, 44, 44, 152, 152, 8)
    p.line(GUN, "70,84 170,84", 7)
    p.line(GUN, "70,108 140,108", 7)
    for x in (92, 148):
        p.dot(INK, x, 146, 8)
    p.line(INK, "100,168 120,176 140,168", 5, curve=True)


@part_of("Memory")
def MemoryStick(p):
    p.rect(GREEN, 0, 0, 90, 330, 6, lit="left")
    for y in range(24, 300, 70):
        p.rect(DARK, 16, y, 58, 50, 5, lit="none")
    for i in range(7):
        p.rect(GOLD, 8 + i * 11, 322, 7, 20, 1, lit="none")


@part_of("Memory")
def MemoryLamp(p):
    p.dot("#eaffc9", 22, 22, 22, alpha=0.5)
    p.dot(LIME, 22, 22, 13)


@prop()
def Stage22Heat(p):
    shine(p, WHITE, 150, 150, 150)


@prop(far=True)
def Stage20Cloud(p):
    p.blob(WHITE, "0,70 20,36 64,30 96,4 150,8 180,36 232,44 250,70 200,82 40,84", lit="none")
