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
    for x, c in ((460, ORANGE), (550, SKY), (1330, SKY), (1420, ORANGE)):
        p.rect(c, x, 610, 62, 164, 16, lit="left")
        p.box(WHITE, x + 40, 630, 10, 130, 2)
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
    for i in range(-5, 6):
        x = 960 + i * 164
        top = 60 + abs(i) ** 1.7 * 7
        p.poly(WHITE, [(x - 74, top, 20), (x + 74, top, 20), (x + 62, top + 150, 40), (x - 62, top + 150, 40)], 20, lit="left", lamp=0, dim=0.82)
    for i in (-5, -4, -3, 3, 4, 5):
        x = 960 + i * 176
        low = 800 - abs(i) ** 1.6 * 5
        p.poly(WHITE, [(x - 76, low, 16), (x + 76, low, 16), (x + 64, low - 150, 40), (x - 64, low - 150, 40)], 20, lit="left", lamp=0, dim=0.82)
    p.flat("#f08a9a", [(-40, 980), (-40, 700), (280, 760), (420, 800), (420, 980)], 20)
    p.flat("#f08a9a", [(1960, 980), (1960, 700), (1640, 760), (1500, 800), (1500, 980)], 20)
    # the tongue is the floor
    p.blob("#ef7186", "360,800 500,762 960,766 1420,762 1560,800 1700,1040 960,1080 220,1040", lit="none")
    p.line("#d4566f", "960,790 960,960", 9)
    for x, y in ((560, 850), (720, 900), (1200, 850), (1380, 910), (820, 840), (1090, 920)):
        p.dot("#f693a2", x, y, 13, 8)


@background(24, "#f6fbe6", 0.38)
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
    # an ant hill
    p.poly("#c79a68", [(780, FLOOR + 8), (900, 600), (1020, 600), (1140, FLOOR + 8)], 30, lit="left", lamp=0, dim=0.6)
    p.oval("#6b4a3c", 960, 620, 40, 18, lit="none")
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
