"""Map 8: inside the computer, inside a mouth and down in the garden."""
from scenery import *


@background(22, "#cfe9dd", 0.34)
def computer(p):
    fill(p, "#3f8f76")
    # tracks on the board
    for points_ in ("0,90 300,90 360,150 700,150", "0,220 180,220 240,280 240,520", "1920,110 1600,110 1540,170 1240,170", "1920,260 1720,260 1660,320 1660,560",
                    "420,0 420,80 500,160 500,420", "1480,0 1480,70 1400,150 1400,420", "0,600 330,600 390,660", "1920,640 1600,640 1530,710"):
        p.line("#6fc39b", points_, 10)
        pts = points(points_)
        p.dot("#f0d58a", *pts[-1], 16)
        p.dot("#3f8f76", *pts[-1], 7)
    # the processor with its fins
    for i in range(9):
        p.rect("#d4dde8", 690 + i * 60, 130, 44, 330, 5, lit="none")
    p.rect("#9fb0c4", 670, 440, 560, 60, 6, lit="none")
    for i in range(14):
        p.rect(GOLD, 690 + i * 38, 496, 20, 40, 2, lit="none")
    p.oval("#5f6f8d", 960, 290, 120, lit="none")
    for turn in range(0, 360, 60):
        with p.at(960, 290, turn):
            p.flat("#b9c6d8", "14,-10 60,-48 104,-30 80,6 30,14", 12)
    p.oval("#dfe7ef", 960, 290, 30, lit="none")
    # memory sticks
    for x in (130, 250, 1610, 1730):
        p.rect("#57b58d", x, 330, 76, 446, 5, lit="none")
        for y in range(350, 720, 92):
            p.rect("#3c4660", x + 12, y, 52, 70, 4, lit="none")
        for y in range(740, 772, 12):
            p.box(GOLD, x + 4, y, 68, 7, 0)
    for x, c in ((460, ORANGE), (550, SKY), (1516, SKY)):
        p.rect(c, x, 610, 62, 164, 16, lit="left")
        p.box(WHITE, x + 40, 630, 10, 130, 2)
    # ribbons of wires, a chip and the battery of the clock
    for line, x in (("0,0 0,170 -110,270 -110,420", 600), ("0,0 0,150 110,250 110,360", 1320)):
        for i, c in enumerate((RED, ORANGE, YELLOW, GREEN, BLUE, PURPLE)):
            p.line(c, [(x + i * 13 + dx, dy - 10) for dx, dy in points(line)], 12, curve=True)
    p.rect(DARK, 470, 402, 114, 40, 6, lit="none")
    p.rect(DARK, 1410, 342, 114, 40, 6, lit="none")
    with p.at(740, 640):
        for x in range(-54, 50, 24):
            for y in (-58, 38):
                p.rect(GOLD, x, y, 12, 20, 2, lit="none")
        p.rect(DARK, -59, -46, 118, 92, 6, lit="none")
        p.dot(GREY, -39, -26, 7)
        p.line(GREY, "-33,6 33,6", 6)
    with p.at(1300, 632):
        p.oval(STEEL, 0, 0, 66)
        p.ring(GUN, 0, 0, 48, 48, 4)
        p.line(GUN, "-20,0 20,0", 8)
        p.line(GUN, "0,-20 0,20", 8)
    floor(p, "#4c9f84", "#f0d58a")
    for i in range(9):
        x = 100 + i * 215
        p.line("#6fc39b", [(x, 784), (960 + (x - 960) * 1.4, 960)], 8)


@background(23, "#ffe9e4", 0.36)
def mouth(p):
    fill(p, "#b8425a")
    p.blob("#93304d", "380,380 520,220 960,170 1400,220 1540,380 1450,640 960,720 470,640", lit="none")
    p.blob("#6f2341", "560,420 700,300 960,270 1220,300 1360,420 1280,610 960,660 640,610", lit="none")
    p.blob("#e0637a", "910,236 1010,236 1016,330 990,420 930,420 904,330", lit="none")
    # gums and teeth, above and below
    p.flat("#f08a9a", [(-40, -20), (1960, -20), (1960, 250), (1600, 150), (1240, 96), (960, 84), (680, 96), (320, 150), (-40, 250)], curve=True)
    p.flat("#f08a9a", [(-40, 980), (-40, 700), (280, 760), (420, 800), (420, 980)], 20)
    p.flat("#f08a9a", [(1960, 980), (1960, 700), (1640, 760), (1500, 800), (1500, 980)], 20)
    p.flat("#d4566f", [(-40, 790), (1960, 790), (1960, 980), (-40, 980)], 4)


@background(24, "#f6fbe6", 0.26)
def garden(p):
    """Seen by an ant."""
    sky(p, "#9fdcf5", "#b9e7f3", "#d6f1e4")
    p.dot("#ffe27a", 300, 150, 76)
    # a fence far away
    for x in range(-10, WIDTH, 132):
        p.poly("#f7efe0", [(x, FLOOR), (x, 330), (x + 50, 280), (x + 100, 330), (x + 100, FLOOR)], 4, lit="none")
    for y in (400, 620):
        p.rect("#f7efe0", -10, y, WIDTH + 20, 34, 2, lit="none")
    # blades of grass and flowers as tall as trees
    dice = random.Random(12)
    for x in list(range(-20, 520, 66)) + list(range(1400, 1960, 66)):
        h = dice.uniform(260, 520)
        lean = dice.uniform(-70, 70)
        p.poly((GREEN, LEAF, "#7fcf5e")[x % 3], [(x - 30, FLOOR + 10, 1), (x - 16 + lean * 0.4, FLOOR - h * 0.6, 60), (x + lean, FLOOR - h, 1), (x + 20 + lean * 0.4, FLOOR - h * 0.6, 60), (x + 34, FLOOR + 10, 1)], 2, lit="none")
    for x, y, c, k in ((420, 330, PINK, 1.15), (1560, 260, YELLOW, 1.25), (140, 480, SKY, 0.85), (1800, 470, PURPLE, 0.85)):
        p.bar(LEAF, [(x, y), (x + 16, y + 200), (x, FLOOR + 10)], 18, curve=True)
        for turn in range(0, 360, 45):
            with p.at(x, y, turn, k):
                p.blob(c, "20,0 50,-28 92,-18 92,18 50,28", lit="none")
        p.oval(ORANGE if c != YELLOW else BROWN, x, y, 36 * k, lit="none")
    floor(p, "#b98c5c", "#86c766")
    grass(p, "#86c766")
    for x, y, r in ((300, 880, 30), (700, 910, 20), (1260, 870, 26), (1620, 910, 34)):
        p.oval("#cdb491", x, y, r, r * 0.6, lit="none")


@prop()
def Stage22Chip(p):
    for i in range(5):
        for y in (-14, 104):
            p.rect(GOLD, 10 + i * 22, y, 12, 18, 2, lit="none")
        for x in (-14, 112):
            p.rect(GOLD, x, 10 + i * 20, 18, 11, 2, lit="none")
    p.rect(DARK, 0, 0, 116, 108, 6)
    p.rect(STEEL, 26, 24, 64, 60, 4)


@prop()
def Stage23Toothbrush(p):
    for i in range(7):
        p.rect(WHITE if i % 2 else SKY, 170 + i * 13, -26, 13, 30, 2, lit="none")
    p.rect(TEAL, 0, 0, 270, 22, 10)
    p.rect(WHITE, 12, 5, 70, 12, 5, lit="none")


@prop()
def Stage24Mushroom(p):
    p.rect(CREAM, 44, 60, 44, 90, 14, lit="left")
    p.blob(ORANGE, "-8,70 10,20 66,-4 124,20 140,70 66,82", lamp=0.2, dim=0.72)
    for x, y, r in ((34, 44, 12), (74, 22, 11), (104, 50, 10)):
        p.dot(CREAM, x, y, r)


@prop()
def Stage24SideAnt1(p):
    for x, dx in ((34, -12), (46, 2), (58, 14)):
        p.line(INK, [(x, 34), (x + dx, 46), (x + dx - 4, 58)], 4)
    p.oval(RED, 16, 26, 19, 14)
    p.oval(RED, 46, 30, 12, 9)
    p.oval(RED, 74, 22, 15, 13)
    p.line(INK, "82,10 92,-2 100,0", 3.4)
    p.dot(WHITE, 80, 19, 5)
    p.dot(INK, 82, 19, 2.4)


@prop()
def Stage24SideAnt2(p):
    for x, dx in ((34, 2), (46, -10), (58, 2)):
        p.line(INK, [(x, 34), (x + dx, 46), (x + dx - 4, 58)], 4)
    p.oval(RED, 16, 26, 19, 14)
    p.oval(RED, 46, 30, 12, 9)
    p.oval(RED, 74, 22, 15, 13)
    p.line(INK, "82,10 94,0 100,4", 3.4)
    p.dot(WHITE, 80, 19, 5)
    p.dot(INK, 82, 19, 2.4)


# ---- the mouth ----

GUM = "#f08a9a"
TEETH, TOOTH = 11, 164  # how many, and how far from one to the next


@across(TEETH * TOOTH, 500)
def Stage23TopTeeth(p):
    """As high as the picture is above them when they bite."""
    p.poly(GUM, "-50,10 1854,10 1854,370 -50,370", 30, lit="none")
    for i in range(TEETH):
        x = 11 + i * TOOTH
        p.poly(WHITE, [(x, 340, 20), (x + 142, 340, 20), (x + 130, 490, 40), (x + 12, 490, 40)], 20, lit="left", lamp=0, dim=0.82)


@across(TEETH * TOOTH, 580)
def Stage23BottomTeeth(p):
    for i in range(TEETH):
        x = 11 + i * TOOTH
        p.poly(WHITE, [(x + 12, 10, 40), (x + 130, 10, 40), (x + 142, 160, 20), (x, 160, 20)], 20, lit="left", lamp=0, dim=0.82)
    p.poly(GUM, "-50,130 1854,130 1854,570 -50,570", 30, lit="none")


@prop()
def Stage23Cheek(p):
    """It reaches far out, for wide windows."""
    p.blob("#d9667c", "-336,0 0,0 120,36 190,275 190,570 120,825 0,860 -336,860", lit="none")


@prop()
def Stage23Tongue(p):
    p.blob("#ef7186", "0,60 200,10 600,0 1000,10 1200,60 1330,300 600,340 -130,300", lit="none")
    p.line("#d4566f", "600,30 600,230", 9)
    for x, y in ((200, 110), (360, 160), (840, 110), (1020, 170), (460, 80), (730, 190)):
        p.dot("#f693a2", x, y, 13, 8)


@prop()
def Stage23Lamp(p):
    shine(p, "#fff6cf", 300, 300, 300, 0.5)


@prop()
def Stage23Dentist(p):
    """He stands behind the lower teeth."""
    p.poly("#7fd0c9", "-40,270,50 300,270,50 350,650,4 -90,650,4", 40, lamp=0.06, dim=1)
    p.flat(WHITE, "70,276 190,276 130,380", 6)
    for x, c in ((222, RED), (244, BLUE)):
        p.bar(c, [(x, 420), (x, 372)], 8)
    p.line(shade("#7fd0c9", 0.35), "196,420 270,420 264,486 202,486 196,420", 5)
    p.oval(SKIN, 130, 150, 120, 134)
    p.blob(BROWN, "14,120 30,30 130,0 230,30 246,120 200,70 60,70", lit="none")
    p.poly("#cdeeea", "34,170 226,170 210,262 130,290 50,262", 24)
    p.line(shade(TEAL), "60,210 200,210", 4)
    p.ring(GUN, 130, 40, 34, 22, 8)
    p.oval("#fff6cf", 130, 40, 24, 16, lit="none")


def dentist_eyes():
    for name, r in (("Open", 14), ("Closed", 0)):
        def draw(p, r=r):
            for x in (20, 110):
                if r:
                    p.oval(WHITE, x, 20, 20, lit="none")
                    p.dot(INK, x, 22, 9)
                else:
                    p.line(INK, [(x - 18, 20), (x, 28), (x + 18, 20)], 6, curve=True)
        stages.add("Stage23Eyes" + name, draw)


dentist_eyes()


@prop()
def Stage23Drill(p):
    p.bar(GUN, "20,-420 20,10", 12)
    p.poly(GREY, "0,0 40,0 46,110 -6,110", 8, lit="left")
    p.poly(TEAL, "4,110 36,110 30,150 10,150", 4)
    p.poly(STEEL, "12,150 28,150 20,212", 2, lit="left")


# ---- the garden ----

@prop(stands=True)
def Stage24AntHill(p):
    p.poly("#c79a68", [(0, 190), (120, 18), (240, 18), (360, 190)], 30, lit="left", lamp=0, dim=0.6)
    p.oval("#6b4a3c", 180, 38, 40, 18, lit="none")


@prop(stands=True)
def Stage24Sprinkler(p):
    p.rect(GUN, 14, 30, 20, 80, 4)
    p.rect(RED, -14, 14, 76, 22, 8)
    p.poly(GUN, "-6,104 54,104 64,124 -16,124", 4)


# ---- limbo ----

@part_of("LimboMonster")
def LimboMonsterBody(p):
    p.blob("#4b3a7a", "150,0 250,40 290,160 330,330 260,300 220,350 170,300 120,350 80,300 -30,340 20,160 50,40", lamp=0, dim=0.8)
    for x, t in ((104, 16), (196, -16)):
        with p.at(x, 110, t):
            p.dot("#ffb13b", 0, 0, 24, 15)
            p.dot(INK, 0, 0, 6, 14)
    p.flat(INK, "90,172 210,172 190,230 110,230", 12)
    for x in (112, 138, 164, 188):
        p.flat(WHITE, [(x - 9, 172), (x + 9, 172), (x, 194)], 1)


@part_of("LimboMonster")
def LimboMonsterHorn(p):
    p.poly("#cbb8ee", "0,90 10,30 50,0 40,40 44,96", 6, lit="left")


@part_of("LimboMonster")
def LimboMonsterArm(p):
    p.bar("#4b3a7a", "26,20 20,90 30,160", 42, curve=True)
    for x in (6, 28, 50):
        p.poly("#cbb8ee", [(x - 8, 166), (x + 8, 166), (x, 206)], 2, lit="none")


@prop()
def Stage25Meteor(p):
    p.flat(ORANGE, "46,-110 84,-20 96,50 46,96 -4,50 8,-20", 20, alpha=0.7)
    p.flat(YELLOW, "46,-60 74,0 82,50 46,84 10,50 18,0", 16, alpha=0.8)
    p.blob("#6a4a5a", "46,10 78,26 84,60 60,90 26,88 8,58 16,24", lit="ball")


@part_of("Lizard")
def LizardBody(p):
    p.bar(TEAL, "230,90 180,110 130,70 70,80", 30, curve=True)
    p.blob(TEAL, "40,40 110,20 160,50 150,96 80,108 30,84", lamp=0.2, dim=0.8)
    for x in (60, 90, 120):
        p.poly(ORANGE, [(x - 12, 34), (x + 12, 32), (x, 8)], 2, lit="none")
    for x in (58, 128):
        p.bar(TEAL, [(x, 96), (x - 8, 126), (x - 24, 128)], 12)


@part_of("Lizard")
def LizardHead(p):
    p.blob(TEAL, "100,50 70,12 20,16 0,44 20,60 70,74", lamp=0.2, dim=0.8)
    p.oval(YELLOW, 48, 28, 12, lit="none")
    p.dot(INK, 45, 29, 5)
    p.line(INK, "6,48 50,54", 4)


@part_of("Lizard")
def LizardBite(p):
    p.blob(TEAL, "100,40 70,-6 20,-16 2,6 40,26", lamp=0.2, dim=0.8)
    p.blob(TEAL, "100,50 50,46 8,66 30,84 78,78", lit="none")
    p.flat(RED, "80,44 30,22 16,58 60,50", 3)
    p.line(PURPLE, "30,40 -30,44 -44,34", 6)
    p.oval(YELLOW, 48, 6, 12, lit="none")
    p.dot(INK, 45, 7, 5)


@prop()
def Stage22RobotHead(p):
    p.bar(GUN, "70,-30 70,6", 8)
    p.oval(RED, 70, -36, 12)
    p.rect(GREY, 0, 0, 140, 112, 18, lamp=0.15, dim=0.75)
    for x in (40, 100):
        p.oval(DARK, x, 44, 20, lit="none")
        p.dot(LIME, x, 44, 10)
    p.rect(DARK, 34, 78, 72, 18, 4, lit="none")
    for x in (50, 68, 86):
        p.box(WHITE, x, 80, 5, 14, 1)
    for x in (-14, 140):
        p.rect(GUN, x, 36, 14, 34, 4)
