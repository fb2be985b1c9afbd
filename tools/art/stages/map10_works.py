"""Map 10: the toy factory, the terminal and the giant's fortress."""
from scenery import *


def cog(p, x, y, r, colour, teeth=10, turn=0):
    rim = []
    for i in range(teeth):
        step = 360 / teeth
        for a, k in ((-0.22, 1), (0.22, 1), (0.3, 0.8), (0.7, 0.8)):
            t = math.radians((i + a) * step + turn)
            rim.append((x + r * k * math.cos(t), y + r * k * math.sin(t)))
    p.poly(colour, rim, 4, lit="none")
    p.oval(shade(colour, 0.3), x, y, r * 0.3, lit="none")


def doll(p, x, y, colour, k=1):
    with p.at(x, y, 0, k):
        p.blob(colour, "0,-60 42,-30 46,40 30,60 -30,60 -46,40 -42,-30", lit="none")
        p.oval(SKIN, 0, -62, 38, lit="none")
        p.blob(BROWN, "-40,-66 -28,-96 0,-106 28,-96 40,-66 20,-82 -20,-82", lit="none")
        for dx in (-13, 13):
            p.dot(INK, dx, -58, 5)
        p.dot(RED, -22, -46, 6)
        p.dot(RED, 22, -46, 6)
        p.dot(WHITE, 0, 10, 9)


def toy(p, x, y, kind):
    """Stands on a board."""
    with p.at(x, y):
        if kind == 0:  # a ball
            p.oval(RED, 0, -31, 30, lit="none")
            p.line(WHITE, "-26,-36 0,-26 26,-36", 8, curve=True)
        elif kind == 1:  # building blocks
            for dx, dy, c in ((-20, 0, BLUE), (20, 0, YELLOW), (0, -38, GREEN)):
                p.rect(c, dx - 19, dy - 38, 38, 38, 4, lit="none")
        elif kind == 2:  # a robot
            p.rect(STEEL, -22, -44, 44, 38, 5, lit="none")
            p.rect(STEEL, -17, -74, 34, 28, 5, lit="none")
            for dx in (-8, 8):
                p.dot(INK, dx, -61, 4)
                p.rect(GUN, dx * 1.5 - 7, -8, 14, 8, 2, lit="none")
        elif kind == 3:  # a drum
            p.rect(ORANGE, -30, -46, 60, 46, 5, lit="none")
            p.line(CREAM, "-28,-8 -14,-38 0,-8 14,-38 28,-8", 4)
            p.oval(CREAM, 0, -46, 30, 9, lit="none")
        else:  # a spinning top
            p.poly(PURPLE, "-32,-46 32,-46 0,0", 8, lit="none")
            p.line(GOLD, "-24,-36 24,-36", 7)
            p.bar(WOOD, "0,-52 0,-70", 6)


@background(28, "#fff4e4", 0.3)
def toy_factory(p):
    fill(p, "#f3d9b6")
    for x in range(0, WIDTH, 240):
        p.box("#eccfa8", x, 0, 120, FLOOR, 0)
    for x in (330, 1290):
        window(p, x, 150, 300, 230, "#bfe3ee", "#fff6e2", 3)
    # pipes, lamps, plans on the wall, and toys that wait for their paint
    p.bar("#c9a27a", [(-20, 60), (WIDTH + 20, 60)], 22)
    for x in (180, 640, 1210, 1760):
        p.rect("#b58a60", x - 16, 42, 32, 36, 5, lit="none")
    for x in (240, 960, 1680):
        p.line(INK, [(x, 60), (x, 120)], 4)
        p.poly("#6fa79c", [(x - 52, 166), (x - 22, 116), (x + 22, 116), (x + 52, 166)], 6, lit="none")
        p.flat("#fff3b8", [(x - 44, 168), (x + 44, 168), (x + 150, 430), (x - 150, 430)], 4, alpha=0.3)
    for x, turn in ((700, -4), (1240, 3)):
        with p.at(x, 470 if x < 960 else 560, turn):
            p.rect("#6f9fd0", -76, -56, 152, 112, 4, lit="none")
            p.line(WHITE, "-40,30 -40,-14 0,-36 40,-14 40,30 -40,30", 4)
            p.line(WHITE, "-56,42 56,42", 3)
            p.dot(WHITE, 0, 4, 12)
    for x0, boards in ((110, (500, 612, 724)), (1400, (500, 612, 724))):
        p.rect("#b98b62", x0, 410, 400, 366, 6, lit="none")
        p.box("#e6c79e", x0 + 14, 424, 372, 346, 2)
        for y in boards:
            p.rect("#b98b62", x0, y, 400, 12, 2, lit="none")
        for i, y in enumerate(boards):
            for j in range(4):
                toy(p, x0 + 62 + j * 92, y, (i + j + (x0 > 900) * 2) % 5)
    for x, y, c in ((700, 676, TEAL), (800, 690, RED), (1110, 680, PURPLE)):
        p.rect(c, x, y, 90, 770 - y, 4, lit="none")
        p.box(YELLOW, x + 38, y, 14, 770 - y, 0)
    floor(p, "#d9b78d", YELLOW)
    for x in range(0, WIDTH, 80):
        p.flat(INK, [(x, 782), (x + 24, 770), (x + 54, 770), (x + 30, 782)], 0)
    planks(p, "#c9a577")


@background(29, "#9cc9b4", 0.26)
def terminal(p):
    fill(p, "#24403f")
    for x in range(0, WIDTH, 60):
        p.line("#2b4c4a", [(x, 0), (x, FLOOR)], 3)
    for y in range(0, FLOOR, 60):
        p.line("#2b4c4a", [(0, y), (WIDTH, y)], 3)
    # the great screen
    p.rect("#56756f", 480, 80, 960, 540, 26, lit="none")
    p.rect("#142b2a", 514, 112, 892, 470, 14, lit="none")
    # asleep: a game pad drifts across it
    with p.at(960, 330, -8):
        p.line("#3f8f78", "-130,60 -150,-10 -110,-60 -50,-56 50,-56 110,-60 150,-10 130,60 90,50 50,14 -50,14 -90,50 -130,60", 9, curve=True)
        p.line("#3f8f78", "-84,-42 -84,-2", 9)
        p.line("#3f8f78", "-104,-22 -64,-22", 9)
        for x, y in ((84, -38), (84, -6), (66, -22), (102, -22)):
            p.dot("#3f8f78", x, y, 7)
    p.line("#5fd38d", "550,530 570,544 550,558", 6)
    p.line("#5fd38d", "584,560 612,560", 6)
    p.flat("#cfeee0", "1180,112 1290,112 1090,582 980,582", 1, alpha=0.06)
    for x, y, c, t in ((498, 200, YELLOW, -6), (496, 262, PINK, 5), (1424, 170, SKY, 4), (1422, 420, YELLOW, -7)):
        with p.at(x, y, t):
            p.rect(c, -24, -24, 48, 48, 2, lit="none")
            p.line(shade(c, 0.4), "-14,-8 14,-8", 4)
            p.line(shade(c, 0.4), "-14,6 6,6", 4)
    # cables sag between the racks
    for line, c in (("160,200 300,60 560,40 700,86", ORANGE), ("360,200 420,110 500,100", SKY), ("1760,200 1600,50 1380,36 1200,86", PINK), ("1550,200 1500,120 1430,110", LIME)):
        p.line(c, line, 8, curve=True)
    dice = random.Random(8)
    # racks with blinking lights
    for x in (70, 270, 1460, 1660):
        p.rect("#4d6a68", x, 200, 180, 576, 8, lit="none")
        for y in range(220, 740, 66):
            p.rect("#2f4b4a", x + 14, y, 152, 50, 4, lit="none")
            for i in range(4):
                p.dot(("#5fd38d", "#5fd38d", YELLOW, RED)[dice.randrange(4)], x + 34 + i * 22, y + 25, 7)
            p.box("#6b8a86", x + 126, y + 12, 30, 26, 2)
    # the desk with the keyboard
    for x in (500, 1390):
        p.rect("#4d6a68", x, 660, 30, 116, 3, lit="none")
    p.rect("#7d9a90", 440, 640, 1040, 34, 6, lit="none")
    p.poly("#56756f", "730,640 760,594 1160,594 1190,640", 6, lit="none")
    for row in range(2):
        for i in range(9 + row):
            p.rect("#a9c4bb", 774 - row * 12 + i * 42, 602 + row * 19, 32, 13, 3, lit="none")
    # what a long night needs
    p.rect("#c98a54", 1200, 616, 110, 24, 3, lit="none")
    p.rect("#d99a63", 1196, 600, 118, 18, 3, lit="none")
    for x, c in ((1350, RED), (1384, TEAL)):
        p.rect(c, x, 592, 26, 48, 5, lit="none")
        p.box(CREAM, x + 4, 606, 18, 14, 2)
    floor(p, "#33524f", "#5fd38d")
    tiles(p, "#3f625e")


@background(30, "#e2c3bd", 0.34)
def fortress(p):
    sky(p, "#7f4a6b", "#a05a6c", "#c87468", "#e89a72")
    p.dot("#ffd99a", 960, 330, 170)
    hills(p, "#8d5068", 640, 90, 4, 200)
    floor(p, "#a58c95", "#c4adb2")
    tiles(p, "#957c87")


@prop()
def Stage28Doll(p):
    doll(p, 0, 0, PINK)


@prop()
def Stage28GearOrange(p):
    cog(p, 0, 0, 150, ORANGE)


@prop()
def Stage28GearTeal(p):
    cog(p, 0, 0, 100, TEAL, 8)


@prop()
def Stage28GearPurple(p):
    cog(p, 0, 0, 150, PURPLE)


@prop()
def Stage28GearYellow(p):
    cog(p, 0, 0, 100, YELLOW, 8)


FUR = "#b98355"


@prop()
def Stage28Teddy(p):
    """Far too large for a child, and he never blinks. His eyes lie 58 px to either side of the middle."""
    p.blob(FUR, "-150,330 -190,230 -120,150 0,130 120,150 190,230 150,330", lamp=0.1, dim=0.85)
    p.oval("#e6c08c", 0, 250, 84, 74, lit="none")
    p.line("#8a5a3a", "0,180 0,320", 4)
    for y in range(196, 316, 24):
        p.line("#8a5a3a", [(-10, y), (10, y + 6)], 4)
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            p.oval(FUR, 118, -120, 54, lit="none")
            p.oval("#e6c08c", 118, -120, 28, lit="none")
    p.blob(FUR, "0,-150 110,-120 156,-10 120,100 0,140 -120,100 -156,-10 -110,-120", lamp=0.14, dim=0.8)
    p.oval("#e6c08c", 0, 62, 66, 52, lit="none")
    p.oval(INK, 0, 36, 22, 15, lit="none")
    p.line(INK, "-34,74 0,90 34,74", 6, curve=True)
    for x in (-58, 58):
        p.oval(DARK, x, -24, 27, lit="none")
        for a in (45, 135, 225, 315):
            p.dot(GREY, x + 9 * math.cos(math.radians(a)), -24 + 9 * math.sin(math.radians(a)), 4)
    p.line("#8a5a3a", "96,-100 130,-56", 5)
    for i in range(3):
        p.line("#8a5a3a", [(98 + i * 12, -76 + i * 14), (116 + i * 10, -92 + i * 14)], 4)


@prop()
def Stage28RedEyes(p):
    for x in (-58, 58):
        p.dot("#ff3020", x, 0, 40, alpha=0.4)
        p.dot("#ff3020", x, 0, 27)
        p.dot("#ffd0a0", x, 0, 12)


@prop()
def Stage28Laser(p):
    p.box("#ff3020", -13, 0, 26, 96, 0, alpha=0.45)
    p.box("#ff5a3c", -8, 0, 16, 96, 0)
    p.box("#ffe9c8", -3, 0, 6, 96, 0)


BELT = "#6b6f90"


@prop()
def Stage28BackBelt(p):
    """It comes from far beyond the left edge, for wide windows."""
    for x in range(-210, 1500, 330):
        p.rect(GUN, x, 40, 26, 130, 3, lit="left")
    p.rect(BELT, -340, 0, 1840, 30, 4, lit="none")
    p.rect(DARK, -340, 30, 1840, 24, 8, lit="none")
    for x in range(-290, 1500, 80):
        p.dot(GREY, x, 42, 7)


@prop()
def Stage28BeltLine(p):
    p.box(DARK, 0, 0, 7, 28, 2)


@prop()
def Stage28TunnelBelt(p):
    for x in (-180, 120, 420):
        p.bar(GUN, [(x, -400), (x, 10)], 10)
    p.rect(BELT, -400, 0, 960, 26, 6, lit="none")
    p.rect(DARK, -400, 26, 960, 20, 8, lit="none")
    for x in range(-342, 560, 62):
        p.dot(GREY, x, 36, 6)


@prop()
def Stage28Tunnel(p):
    p.rect(GREY, -16, -200, 32, 150, 3, lit="left")
    p.poly(TEAL, "-34,-60 34,-60 58,70 -58,70", 10, lit="left")
    p.rect(YELLOW, -66, 62, 132, 30, 8)


@prop(stands=True)
def Stage28Factory(p):
    """Its mouth lies around (-40, 60)."""
    p.rect(RED, 84, -210, 44, 190, 3, lit="left")
    p.poly(SKY, "-170,160 -170,-60 -110,-110 -110,-60 -40,-110 -40,-60 30,-110 30,-60 170,-110 170,160", 4, lamp=0, dim=0.85)
    for x in (70, 122):
        p.rect(YELLOW, x, -30, 34, 44, 3, lit="none")
    p.poly(DARK, [(-130, 160, 2), (-130, -20, 70), (50, -20, 70), (50, 160, 2)], 2, lit="none")
    p.rect(YELLOW, -142, 146, 204, 22, 4, lit="none")


@prop()
def Stage28FactoryCover(p):
    p.poly(ORANGE, [(-88, 90, 2), (-88, -84, 68), (88, -84, 68), (88, 90, 2)], 2, lit="none")
    for y in (-40, -10, 20, 50):
        p.line(shade(ORANGE), [(-82, y), (82, y)], 5)


@prop()
def Stage28Tube(p):
    """Glass, from the ceiling down into the factory's roof."""
    path = "150,-260 150,-110 120,-60 20,-30 0,20 0,110"
    p.line(INK, path, 108, curve=True, alpha=0.9)
    p.line("#d9f1f8", path, 98, curve=True)
    p.line("#f6fdff", [(118, -260), (118, -120)], 12)
    p.rect(GREY, -62, 96, 124, 26, 6)


@prop()
def Stage28RightBelt(p):
    """Comes towards the viewer."""
    p.poly(DARK, "-64,0 64,0 250,430 -90,430", 2, lit="none")
    p.flat(BELT, "-50,4 50,4 216,430 -58,430", 0)


@prop()
def Stage28WideLine(p):
    p.box(DARK, -165, 0, 330, 14, 4)


@prop()
def Stage28GiftBox(p):
    p.rect(TEAL, 0, 24, 110, 84, 5)
    p.rect(TEAL, -8, 6, 126, 26, 4)
    p.rect(YELLOW, 44, 6, 22, 102, 1, lit="none")
    p.blob(YELLOW, "55,6 8,2 12,-26 44,-16", lit="none")
    p.blob(YELLOW, "55,6 102,2 98,-26 66,-16", lit="none")


SCREEN = "#12302d"


def screen(p):
    p.box(SCREEN, 0, 0, 880, 460, 12)
    p.box("#1d4440", 0, 0, 880, 34, 12)
    for i, c in enumerate((RED, YELLOW, LIME)):
        p.dot(c, 24 + i * 26, 17, 8)


@prop()
def Stage29ScreenCode(p):
    screen(p)
    dice = random.Random(8)
    for row in range(9):
        x = 40 + (0, 40, 80, 80, 40, 0, 40, 40, 0)[row]
        for _ in range(dice.randrange(2, 6)):
            w = dice.choice((40, 70, 110, 150))
            if x + w > 820:
                break
            p.box("#5fd38d" if dice.random() < 0.8 else "#e8d36a", x, 66 + row * 42, w, 16, 3)
            x += w + 20


@prop()
def Stage29ScreenGame(p):
    """Work can wait."""
    screen(p)
    for x in range(60, 840, 60):
        p.dot("#2f6b5f", x, 380, 7)
    for i, x in enumerate(range(130, 760, 110)):
        for dx, dy in ((-1, 0), (0, 0), (1, 0), (0, -1), (-2, 1), (2, 1), (-1, -1.6), (1, -1.6)):
            p.box((LIME, PINK, SKY)[i % 3], x + dx * 16 - 8, 150 + dy * 16 + (i % 2) * 40, 15, 15, 1)
    p.poly(YELLOW, "440,330 470,370 410,370", 2, lit="none")
    for y in (300, 260):
        p.box(WHITE, 437, y, 6, 20, 2)


@prop()
def Stage29ScreenCrash(p):
    p.box("#2f56b8", 0, 0, 880, 460, 12)
    p.line(WHITE, "120,110 120,130", 18)
    p.line(WHITE, "120,170 120,190", 18)
    p.line(WHITE, "210,80 180,150 210,220", 18, curve=True)
    dice = random.Random(3)
    for y in range(270, 420, 34):
        p.box("#c9d8ff", 100, y, dice.randrange(240, 660), 14, 3)


@prop()
def Stage29Panel(p):
    """Behind the text of the terminal."""
    p.rect("#0c1c1a", 0, 0, 880, 460, 12, lit="none")
    p.box("#1d4440", 0, 0, 880, 34, 10)
    for i, c in enumerate((RED, YELLOW, LIME)):
        p.dot(c, 24 + i * 26, 17, 8)


@prop()
def Stage29Mug(p):
    p.ring(ORANGE, 72, 34, 20, 20, 10)
    p.rect(ORANGE, 0, 0, 70, 74, 9, lit="left")
    p.line(WHITE, "22,24 12,37 22,50", 6)
    p.line(WHITE, "46,24 56,37 46,50", 6)


@prop()
def Stage29Duck(p):
    """He has heard it all."""
    p.blob(YELLOW, "0,50 30,34 60,46 96,24 92,70 60,92 16,84")
    p.oval(YELLOW, 30, 22, 27)
    p.poly(ORANGE, "6,18 -20,28 6,36", 5, lit="none")
    p.dot(INK, 22, 16, 5)


@prop()
def Stage29FigureHead(p):
    p.oval(SKIN, 0, 0, 44, 40)
    p.blob(BROWN, "-44,-8 -36,-38 0,-50 38,-38 44,-8 22,-24 -22,-24", lit="none")
    for x in (-15, 15):
        p.oval(WHITE, x, 2, 11, lit="none")
        p.dot(INK, x, 4, 4)
    p.line(INK, "-14,24 0,20 14,24", 4, curve=True)


@prop()
def Stage29FigureBody(p):
    p.poly(WHITE, "-26,0 26,0 34,56 -34,56", 10)
    p.poly(RED, "-6,2 6,2 9,34 0,44 -9,34", 2, lit="none")
    p.rect(DARK, -44, 54, 88, 16, 7)


WALL = "#9a89a2"


@across(height=280)
def Stage30Wall(p):
    """What the giant looks over."""
    p.rect(WALL, -20, 67, WIDTH + 40, 206, 2, lit="none")
    for x in range(25, WIDTH, 128):
        p.rect(WALL, x, 7, 78, 68, 3, lit="none")
    bricks(p, "#84738f", 35, 97, 1840, 150, 7, 44, (74, 34))
    for x in (245, 1495):
        p.poly(RED, [(x, 47), (x + 180, 47), (x + 180, 217), (x + 90, 177), (x, 217)], 3, lit="none")
        p.oval(YELLOW, x + 90, 107, 32, lit="none")


@across(1960, 640, **FAR)
def Stage30Ceiling(p):
    """The hall's upper half and its roof, with all that hangs on it. It reaches down behind the wall."""
    p.rect("#6d5a80", -20, 0, 2000, 630, 4, lit="none")
    bricks(p, "#624f74", 30, 130, 1900, 470, 9, 60, (84, 38))
    for x in (250, 610, 1350, 1710):  # evening shines in
        p.poly("#534265", [(x - 76, 500, 2), (x - 76, 190, 76), (x + 76, 190, 76), (x + 76, 500, 2)], 2, lit="none")
        p.flat("#ffb27a", [(x - 58, 486, 2), (x - 58, 210, 58), (x + 58, 210, 58), (x + 58, 486, 2)], 2)
        p.flat("#ffd79a", [(x - 58, 486), (x - 58, 400), (x + 58, 370), (x + 58, 486)], 2)
        p.line("#534265", [(x, 206), (x, 490)], 9)
        p.line("#534265", [(x - 60, 350), (x + 60, 350)], 9)
    for x in (0, 430, 1530, 1960):
        p.rect("#84709a", x - 38, 100, 76, 530, 2, lit="left")
        p.rect("#9682ab", x - 54, 118, 108, 34, 6, lit="none")
    # the lord's colours
    p.rect(GOLD, 810, 140, 340, 18, 8, lit="none")
    p.poly("#c9404c", "826,150 1134,150 1134,520 980,580 826,520", 3, lit="none")
    p.line(GOLD, "846,160 846,508 980,560 1114,508 1114,160", 8)
    p.poly(GOLD, "900,390 880,260 936,316 980,240 1024,316 1080,260 1060,390", 5, lit="none")
    for x, y in ((880, 254), (980, 232), (1080, 254)):
        p.dot(GOLD, x, y, 12)
    p.rect("#7d4f46", -20, 60, 2000, 56, 3, lit="none")
    for x in range(70, 1960, 260):
        p.rect("#93604f", x - 34, 0, 68, 132, 5, lit="none")
    # lights
    for x in (430, 1530):
        p.line(INK, [(x, 110), (x, 250)], 5)
        p.line(INK, [(x - 100, 300), (x, 236), (x + 100, 300)], 5)
        p.bar(DARK, [(x - 110, 306), (x + 110, 306)], 15)
        for dx in (-96, -32, 32, 96):
            p.rect(CREAM, x + dx - 8, 262, 16, 38, 2, lit="none")
            p.blob(ORANGE, [(x + dx - 9, 254), (x + dx, 226), (x + dx + 9, 254), (x + dx, 264)], lit="none")


@prop()
def Stage30WallSlot(p):
    p.rect(DARK, 0, 0, 110, 230, 6, lit="none")
    p.box(INK, 14, 14, 82, 202, 4)


@prop()
def Stage30WallPanel(p):
    p.rect(GUN, 0, 0, 110, 230, 6, lit="left", lamp=0, dim=0.8)
    for y in range(20, 200, 44):
        p.flat(YELLOW, [(12, y + 22), (98, y - 4), (98, y + 16), (12, y + 42)], 1)
    for x in (14, 96):
        for y in (12, 218):
            p.dot(GREY, x, y, 5)


@prop()
def Stage30WallGun(p):
    p.rect(BLACK, 120, 24, 22, 62, 5)
    p.rect(GUN, 50, 32, 84, 46, 5)
    p.oval(GUN, 46, 56, 46)
    p.oval(RED, 46, 56, 15)
    p.rect(GREY, -14, 0, 30, 112, 5, lit="left")


@prop()
def Stage30WallLaser(p):
    p.rect(DARK, 120, 24, 22, 62, 5)
    p.poly(TEAL, "40,20 134,12 134,98 40,90", 12)
    p.rect(GREY, 0, 44, 44, 22, 4)
    for x in (8, 22):
        p.rect(RED, x, 36, 8, 38, 3, lit="none")
    p.oval(RED, -6, 55, 13)


@prop()
def Stage30WallFlares(p):
    p.rect(DARK, 120, 24, 22, 62, 5)
    p.rect(ORANGE, 40, 14, 92, 82, 14)
    p.poly(GUN, "48,26 -4,12 -4,98 48,84", 6)
    p.flat(INK, "0,22 8,24 8,86 0,88", 2)
    p.oval(YELLOW, 88, 55, 18, lit="none")


# ---- the giant ----

HIDE = "#8b6a9a"


@part_of("BigDoz")
def BigDozBody(p):
    p.blob("#4f5f9c", "0,300 20,120 140,30 330,0 520,30 640,120 660,300", lamp=0.08, dim=0.9)
    p.poly(WHITE, "270,4 390,4 330,110", 4, lit="none")
    p.poly(RED, "314,40 346,40 362,190 330,230 298,190", 3, lit="none")


def head(p, mouth, brow=0):
    for x in (-196, 196):
        p.oval(HIDE, x, 20, 34, 46, lit="none")
    p.blob(HIDE, "-170,130 -196,-20 -130,-160 0,-196 130,-160 196,-20 170,130 0,190", lamp=0.14, dim=0.82)
    p.blob("#3c2f4c", "-178,-70 -130,-180 0,-216 130,-180 178,-70 100,-130 0,-110 -100,-130", lit="none")
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            p.oval(WHITE, 70, -20, 44, 38, lit="none")
            p.dot(INK, 58, -12, 13)
            p.bar("#3c2f4c", [(24, -50 + brow), (124, -86 + brow / 2)], 20)
    p.oval("#a583b4", 0, 34, 38, 30, lit="none")
    mouth()


@part_of("BigDoz")
def BigDozHead(p):
    head(p, lambda: p.line(INK, "-70,112 0,94 70,112", 11, curve=True))


@part_of("BigDoz")
def BigDozHeadRoar(p):
    def roar():
        p.blob("#5a1f33", "-84,92 0,76 84,92 66,160 0,176 -66,160", lit="none")
        for x in (-50, -17, 17, 50):
            p.flat(WHITE, [(x - 15, 86), (x + 15, 86), (x + 10, 112), (x - 10, 112)], 4)
    head(p, roar, 10)


@part_of("BigDoz")
def BigDozHeadLaugh(p):
    def laugh():
        p.blob("#5a1f33", "-90,80 0,96 90,80 60,158 0,172 -60,158", lit="none")
        p.flat(WHITE, "-72,90 0,102 72,90 64,112 0,120 -64,112", 5)
    head(p, laugh, -16)


@part_of("BigDoz")
def BigDozHand(p):
    """Over the edge of the wall."""
    p.blob(HIDE, "0,110 4,30 70,0 150,8 190,50 184,110", lit="none")
    for x in (0, 46, 92, 138):
        p.oval(HIDE, x + 26, 106, 27, 40, lit="none")


@part_of("BigDoz")
def BigDozFist(p):
    """Seen from below, on its way down."""
    p.rect("#4f5f9c", 70, -420, 190, 330, 10, lit="left", lamp=0, dim=0.8)
    p.rect(WHITE, 54, -140, 222, 60, 14)
    p.blob(HIDE, "10,140 0,10 60,-80 270,-80 330,10 320,140 165,180", lamp=0.12, dim=0.8)
    for x in (24, 98, 172, 246):
        p.rect(HIDE, x, 70, 66, 100, 28, lit="none")
    p.blob(HIDE, "20,50 120,20 240,40 250,86 120,90 40,96", lit="none")


@part_of("BigDoz")
def BigDozBehind(p):
    """He has turned round and bends down: spotted drawers, a belt and the seat of his trousers."""
    TROUSERS = "#4f5f9c"
    p.blob(HIDE, "150,190 196,96 300,62 390,56 480,62 584,96 630,190", lamp=0, dim=1)
    p.poly(CREAM, [(150, 120, 20), (390, 92, 300), (630, 120, 20), (660, 200, 4), (120, 200, 4)], 10, lit="none")
    for x, y in ((210, 142), (300, 128), (390, 124), (480, 128), (570, 142)):
        p.dot(RED, x, y, 13)
    p.blob(TROUSERS, "110,176 390,150 670,176 750,250 776,340 740,420 560,440 390,410 220,440 40,420 4,340 30,250", lamp=0, dim=0.86)
    p.line(INK, "390,214 380,290 390,412", 11, curve=True)
    for side in (-1, 1):
        p.line(shade(TROUSERS, 0.4), [(390 + side * 60, 410), (390 + side * 170, 424), (390 + side * 290, 396)], 8, curve=True)
        with p.at(390 + side * 190, 0, side * 5):
            p.poly(light(TROUSERS, 0.16), "-62,236 62,236 62,318 0,346 -62,318", 8, lit="none")
            p.line(GOLD, "-50,252 50,252", 5)
    p.poly(BROWN, [(112, 180), (390, 152, 300), (668, 180), (712, 216), (390, 190, 300), (68, 216)], 2, lit="none")
    for x, y in ((200, 184), (390, 170), (580, 184)):
        p.rect(TROUSERS, x - 14, y - 30, 28, 62, 5, lit="none")
