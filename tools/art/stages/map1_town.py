"""Map 1: the office, the game shop and the theater."""
from scenery import *
from weapons.thrown import around


@background(1, "#fff6e6", 0.45)
def office(p):
    fill(p, "#e9d9c0")
    fill(p, "#d3bd9c", 640, FLOOR)
    # the window front, with the town behind it
    p.rect(WHITE, 430, 110, 1060, 400, 8, lit="none")
    p.box("#8fd3f5", 446, 126, 1028, 368, 3)
    for x, w, h, c in ((470, 110, 190, "#7d9fd0"), (600, 90, 260, "#9db7e0"), (710, 130, 150, "#7d9fd0"), (860, 100, 230, "#9db7e0"),
                       (980, 80, 130, "#7d9fd0"), (1080, 120, 280, "#9db7e0"), (1220, 90, 180, "#7d9fd0"), (1330, 120, 240, "#9db7e0")):
        p.box(c, x, 494 - h, w, h, 2)
        for wy in range(int(510 - h), 470, 38):
            for wx in range(x + 16, x + w - 18, 30):
                p.box("#dcecfb", wx, wy, 13, 18, 1)
    for x in (773, 1130):
        p.rect(WHITE, x, 116, 18, 388, 1, lit="none")
    for y in range(130, 226, 20):
        p.rect(CREAM, 440, y, 1040, 14, 4, lit="none")
    p.rect(WHITE, 410, 502, 1100, 22, 6, lit="none")
    # left: the door; right: a board with a chart
    door(p, 150, 190, 430, "#b98a5b")
    p.rect(STEEL, 1560, 190, 270, 210, 8, lit="none")
    p.box(WHITE, 1574, 204, 242, 182, 4)
    for i, (h, c) in enumerate(((50, BLUE), (84, GREEN), (62, ORANGE), (126, RED))):
        p.box(c, 1600 + i * 50, 366 - h, 34, h, 3)
    # cubicles along the wall
    for x in (450, 800, 1150):
        p.rect("#8fb0c9", x, 590, 320, 186, 10, lit="none")
        p.rect("#a9c6da", x + 14, 604, 292, 150, 6, lit="none")
    for x, c in ((520, YELLOW), (560, PINK), (880, LIME), (1240, YELLOW), (1280, SKY)):
        p.box(c, x, 626, 32, 32, 1)
    for x in (1560, 1700):
        p.rect(GREY, x, 520, 128, 256, 6, lit="none")
        for y in (532, 614, 696):
            p.rect(light(GREY), x + 10, y, 108, 70, 4, lit="none")
            p.box(INK, x + 44, y + 14, 40, 8, 3)
    for x in (380, 960, 1540):
        p.rect(WHITE, x - 130, 0, 260, 26, 4, lit="none")
        p.box(YELLOW, x - 116, 18, 232, 10, 3)
    floor(p, "#8fa6c4", "#f2ead9")
    tiles(p, "#7f96b6")


def gamepad(p, x, y, k=1, colour=WHITE):
    with p.at(x, y, 0, k):
        p.blob(colour, "-72,-36 -30,-42 30,-42 72,-36 100,30 78,54 44,22 -44,22 -78,54 -100,30", lit="none")
        p.box(INK, -66, -16, 36, 11, 2)
        p.box(INK, -53.5, -28.5, 11, 36, 2)
        for dx, dy, c in ((36, -10, RED), (60, -10, BLUE), (48, -22, YELLOW), (48, 2, GREEN)):
            p.dot(c, dx, dy, 7)


def boxes(p, x, y, width, seed):
    """Games in a row on a board at that height, some with their front to the customer."""
    dice = random.Random(seed)
    end = x + width
    while x < end - 70:
        c = dice.choice((RED, ORANGE, YELLOW, GREEN, TEAL, BLUE, PURPLE, PINK))
        if dice.random() < 0.2:
            p.rect(c, x, y - 84, 62, 84, 3, lit="none")
            p.box(WHITE, x + 9, y - 58, 44, 34, 3)
            x += 68
        else:
            p.rect(c, x, y - dice.choice((72, 80)), 21, 80, 2, lit="none")
            x += 21


@background(2, "#fff4ec", 0.42)
def game_shop(p):
    fill(p, "#d9c8ef")
    fill(p, "#b79ddf", 0, 150)
    # a row of pixels goes round the shop
    for x in range(0, WIDTH, 30):
        p.box((PINK, YELLOW, SKY)[x // 30 % 3], x, 150, 30, 15, 0)
        p.box((YELLOW, SKY, PINK)[x // 30 % 3], x, 165, 30, 15, 0)
    # the shelves full of games, and the sign above them
    p.rect("#a9866c", 646, 300, 628, FLOOR - 294, 6, lit="none")
    p.box("#8a6a58", 664, 316, 592, FLOOR - 316, 3)
    for y in (440, 560, 680):
        boxes(p, 672, y, 590, y)
        p.rect("#c9a78a", 650, y, 620, 14, 3, lit="none")
    p.rect(PURPLE, 700, 190, 520, 140, 24, lit="none")
    gamepad(p, 960, 258, 1.15)
    for x in (770, 1150):
        p.poly(YELLOW, around(x, 260, *([42, 18] * 5)), 5, lit="none")
    # posters: an invader, a hero's heart, a racing flag
    for x, c in ((345, NAVY), (546, RED), (1310, TEAL)):
        p.rect(WHITE, x - 84, 240, 168, 220, 4, lit="none")
        p.box(c, x - 72, 252, 144, 196, 2)
    for left, top, colour, rows in ((345, 350, LIME, ("..o..o..", ".oooooo.", "oo.oo.oo", "oooooooo", "o.o..o.o")),
                                    (546, 350, WHITE, (".oo.oo.", "ooooooo", "ooooooo", ".ooooo.", "..ooo..", "...o...")),
                                    (1310, 350, WHITE, ("o.o.o.", ".o.o.o", "o.o.o.", ".o.o.o"))):
        for row, line in enumerate(rows):
            for column, spot in enumerate(line):
                if spot == "o":
                    p.box(colour, left + (column - len(line) / 2) * 15, top + (row - len(rows) / 2) * 15, 15.6, 15.6, 0)
    # cabinets for the television, the stereo and the rows of games
    for x, w, boards in ((1430, 232, (574, 732)), (1682, 170, (602, 698, 794)), (68, 170, (307, 403))):
        top, low = boards[0] - 136, FLOOR + 24 if boards[-1] > 700 else boards[-1] + 14
        p.rect("#a9866c", x, top, w, low - top, 6, lit="none")
        p.box("#c9a78a", x + 12, top + 12, w - 24, low - top - 20, 3)
        for y in boards:
            p.rect("#a9866c", x - 8, y, w + 16, 14, 3, lit="none")
    floor(p, "#e6d5ea", WHITE)
    tiles(p, "#cfbbd9")


@background(3, "#6b4a70", 0.36)
def theater(p):
    fill(p, "#7d3b56")
    for x in range(0, WIDTH, 96):
        p.box("#74344f", x, 0, 48, FLOOR, 0)
    # the screen
    p.rect("#5b2b46", 660, 120, 600, 470, 14, lit="none")
    p.rect("#f7ecd6", 684, 144, 552, 422, 8, lit="none")
    p.dot("#ecdcbf", 960, 350, 170)
    p.dot("#f7ecd6", 960, 350, 140)
    p.line("#ecdcbf", "960,148 960,562", 8)
    p.line("#ecdcbf", "688,350 1232,350", 8)
    p.poly("#e3cfa9", around(960, 350, *([96, 44] * 5)), 8, lit="none")
    # the cases that the posters scroll in
    for x in (560, 1360):
        p.rect(GOLD, x - 88, 196, 176, 272, 8, lit="none")
        p.rect("#3b1c33", x - 76, 208, 152, 248, 3, lit="none")
    # curtains
    p.rect(GOLD, -10, 14, WIDTH + 20, 22, 6, lit="none")
    for side in (0, 1):
        with p.at(WIDTH if side else 0, 0, flip=bool(side)):
            for i in range(5):
                x = -30 + i * 92
                p.poly(RED if i % 2 == 0 else "#d13a3e", [(x, 28), (x + 100, 28), (x + 92 - i * 16, 420), (x + 60 - i * 34, FLOOR + 6), (x - 50 - i * 20, FLOOR + 6)], 6, lit="none")
            # the rope that holds them back, with a tassel
            p.bar(GOLD, "-20,470 170,506 352,430", 16, curve=True)
            p.poly(GOLD, "342,440 364,440 382,540 324,540", 5, lit="none")
            for x in (340, 353, 366):
                p.line(shade(GOLD, 0.4), [(352 + (x - 353) * 0.5, 462), (x, 534)], 4)
            p.oval(GOLD, 353, 434, 20, lit="none")
    for i in range(12):
        x = i * 160 + 80
        p.poly(RED, [(x - 92, 20), (x + 92, 20), (x + 80, 74), (x, 104), (x - 80, 74)], 20, lit="none")
    lamps(p, 640, 13, YELLOW, 10, 470, 1450)
    p.rect("#4e2440", 440, 660, 1040, 120, 8, lit="none")
    for x in range(500, 1440, 130):
        p.poly("#b8414f", [(x - 52, FLOOR + 4), (x - 50, 690), (x + 50, 690), (x + 52, FLOOR + 4)], 18, lit="none")
    floor(p, "#8c4a63", "#d9a65a")
    planks(p, "#7d3f58")


# ---- loose things ----

@prop(stands=True)
def Stage1Desk(p):
    p.rect(GREY, 16, 66, 90, 110, 5)
    for y in (76, 110, 144):
        p.rect(light(GREY), 24, y, 74, 26, 3, lit="none")
        p.box(INK, 50, y + 8, 22, 5, 2)
    p.rect(GREY, 236, 66, 18, 110, 3)
    p.rect(WOOD, 0, 46, 272, 22, 5)
    p.rect(DARK, 140, 26, 26, 22, 2)
    p.rect(DARK, 98, -56, 110, 84, 7)
    p.rect(SKY, 106, -48, 94, 62, 3, lamp=0, dim=1)
    p.rect(WHITE, 100, 38, 100, 10, 3)
    p.rect(RED, 226, 20, 24, 28, 4, lit="left")


@prop()
def Stage1WaterCooler(p):
    p.rect(WHITE, 0, 70, 74, 130, 7, lit="left")
    p.rect(GREY, 12, 112, 50, 34, 4, lit="none")
    p.rect(BLUE, 18, 96, 13, 20, 3, lit="none")
    p.rect(RED, 43, 96, 13, 20, 3, lit="none")
    p.poly(SKY, "22,76 22,58 6,46 6,0 14,-10 60,-10 68,0 68,46 52,58 52,76", 8, lit="left")
    p.line(WHITE, "18,6 18,36", 5)
    p.dot(WHITE, 46, 30, 5)


@prop()
def Stage1Plant(p):
    for turn, length in ((-150, 70), (-30, 70), (-125, 96), (-55, 96), (-100, 118), (-78, 110)):
        with p.at(44, 100, turn):
            p.blob(GREEN, [(0, 0), (length * 0.45, -15), (length, 0), (length * 0.45, 15)], lamp=0.3)
            p.line(LEAF, [(6, 0), (length * 0.8, 0)], 3)
    p.poly(ORANGE, "12,94 76,94 66,152 22,152", 5, lit="left")
    p.rect(ORANGE, 6, 86, 76, 16, 4)


@prop()
def Stage1Chair(p):
    p.bar(DARK, "50,130 50,164", 9)
    p.bar(DARK, "16,176 50,160 84,176", 8)
    for x in (16, 50, 84):
        p.oval(DARK, x, 180, 8)
    p.rect(RED, 2, 108, 92, 24, 10)
    p.rect(RED, 0, 10, 26, 92, 12, lit="left")
    p.bar(DARK, "12,100 20,116", 9)


@prop(stands=True)
def Stage1Photocopier(p):
    p.rect(GREY, 0, 40, 170, 130, 7)
    p.rect(WHITE, -4, 14, 178, 30, 6)
    p.rect(WHITE, 160, 78, 50, 8, 2, lit="none")
    p.rect(WHITE, 14, 66, 142, 20, 4, lit="none")
    for y in (98, 132):
        p.rect(light(GREY), 14, y, 142, 28, 4, lit="none")
        p.box(INK, 68, y + 8, 34, 6, 2)
    p.rect(DARK, 112, 20, 50, 16, 3, lit="none")
    p.dot(GREEN, 124, 28, 4)


@prop(stands=True)
def Stage1TrashCan(p):
    p.poly(GUN, "0,4 70,4 60,88 10,88", 5, lit="left")
    for x in (18, 35, 52):
        p.line(INK, [(x, 18), (x * 0.9 + 3, 76)], 3)
    p.rect(GUN, -5, -2, 80, 13, 4)


@prop()
def Stage2Bench(p):
    for x in (20, 200):
        p.rect(GUN, x, 50, 14, 62, 3)
        p.rect(GUN, x, -22, 12, 70, 3)
    for y in (-26, 2):
        p.rect(WOOD, 0, y, 232, 20, 5)
    p.rect(WOOD, -8, 40, 248, 20, 5)


@prop()
def Stage2Shelf(p):
    p.rect(PURPLE, 0, 0, 190, 250, 7)
    for row, y in enumerate((14, 92, 170)):
        p.rect(shade(PURPLE, 0.45), 12, y, 166, 66, 3, lit="none")
        for i in range(6):
            c = (RED, YELLOW, GREEN, SKY, ORANGE, PINK)[(i + row * 2) % 6]
            p.rect(c, 18 + i * 26, y + 12 + (i * 7 + row * 5) % 12, 23, 50 - (i * 7 + row * 5) % 12, 2, lit="none")


@prop()
def Stage2Arcade(p):
    """A game cabinet."""
    p.poly(BLUE, "0,20 16,0 120,0 134,20 128,110 150,136 150,250 0,250", 6)
    p.rect(YELLOW, 16, 6, 104, 26, 4)
    p.rect(DARK, 16, 42, 104, 70, 5)
    p.flat(LIME, "40,98 40,84 52,84 52,72 66,72 66,84 78,84 78,98", 0)
    p.dot(RED, 96, 60, 6)
    p.poly(DARK, "8,124 132,124 146,142 8,142", 3)
    p.bar(STEEL, "44,132 44,112", 5)
    p.oval(RED, 44, 108, 9)
    for x, c in ((84, YELLOW), (106, GREEN)):
        p.oval(c, x, 131, 8, 5, lit="none")
    p.rect(shade(BLUE, 0.4), 44, 172, 60, 54, 5, lit="none")
    p.box(GOLD, 70, 184, 8, 20, 2)


@prop(stands=True)
def Stage2SecurityGate(p):
    for x in (0, 150):
        p.rect(WHITE, x, 0, 34, 226, 10, lit="left")
        p.rect(SKY, x + 8, 20, 18, 130, 6, lit="none")
        p.oval(RED, x + 17, 176, 7)
        p.rect(GUN, x - 8, 216, 50, 16, 4)


@prop()
def Stage2PottedPalm(p):
    p.bar(WOOD, "60,170 66,90 58,40", 14, curve=True)
    for turn in (-170, -135, -95, -50, -12):
        with p.at(58, 36, turn):
            p.blob(GREEN, "0,0 36,-18 80,-4 92,16 60,8 30,12", lamp=0.3)
    p.rect(WHITE, 16, 164, 90, 56, 8, lit="left")
    p.rect(TEAL, 16, 182, 90, 14, 1, lit="none")


@prop()
def Stage3Curtain(p):
    p.rect(GOLD, -14, -8, 250, 18, 8)
    for i in range(5):
        p.poly(RED if i % 2 == 0 else "#cf3136", [(i * 44, 8), (i * 44 + 46, 8), (i * 44 + 50, 440), (i * 44 - 4, 440)], 8, lit="left", lamp=0.25, dim=0.75)
    p.rect(GOLD, -6, 424, 234, 16, 4)


@prop(stands=True)
def Stage3PopcornStand(p):
    p.rect(RED, 0, 120, 150, 110, 6)
    for x in (26, 76, 126):
        p.box(WHITE, x - 12, 126, 24, 98, 1)
    for x in (30, 120):
        p.oval(GOLD, x, 236, 24, lit="none")
        p.dot(RED, x, 236, 8)
    p.rect(SKY, 8, 20, 134, 102, 4, lamp=0, dim=1)
    dice = random.Random(4)
    p.flat(YELLOW, "12,118 14,80 40,66 76,72 112,64 138,82 138,118", 6)
    for _ in range(26):
        p.dot(CREAM if dice.random() < 0.6 else GOLD, dice.uniform(20, 130), dice.uniform(78, 112), 8)
    p.rect(STEEL, 54, 24, 42, 26, 5)
    p.poly(RED, "-6,20 16,-20 134,-20 156,20", 5)
    p.rect(GOLD, -10, 16, 170, 12, 4)
    p.oval(YELLOW, 75, -30, 10)


@prop()
def Stage3Seats(p):
    for x in (0, 104, 208):
        p.rect(RED, x, 0, 92, 92, 18)
        p.rect(RED, x - 2, 72, 96, 34, 10)
        p.rect(GUN, x + 36, 104, 20, 30, 2)
    for x in (-12, 92, 196, 300):
        p.rect(DARK, x, 54, 16, 60, 5)


@prop()
def Stage3Poster(p):
    p.rect(GOLD, 0, 0, 140, 196, 6)
    p.rect(NAVY, 11, 11, 118, 174, 2, lit="none")
    p.dot(YELLOW, 88, 60, 28)
    p.flat(GREEN, "18,170 18,128 40,96 62,130 84,110 122,146 122,170", 8)
    p.flat(RED, [(26, 150), (66, 80), (78, 92), (44, 164)], 2)


@prop(stands=True)
def Stage3CashDesk(p):
    p.rect(PURPLE, 0, 54, 240, 130, 8)
    for x in (24, 92, 160):
        p.rect(light(PURPLE, 0.25), x, 76, 56, 86, 6, lit="none")
    p.rect(GOLD, -10, 42, 260, 18, 6)
    p.rect(GREY, 20, 4, 68, 40, 6)
    p.rect(LIME, 30, -12, 40, 18, 3)
    p.poly(WHITE, "170,-6 204,-6 198,42 176,42", 3, lit="left")
    p.rect(RED, 166, -12, 42, 9, 3)
    p.bar(RED, "190,-12 196,-34", 4)


def film(p, number, w, h):
    """A poster: each film has its own."""
    k = w / 140
    sky = ("#9fdcf5", "#2f8f5b", "#39306b", "#f7a04b", "#e85d75", "#d7ecf7")[number]
    p.rect(sky, 0, 0, w, h, 3, lit="none")
    with p.at(0, h - 200 * k, 0, k):
        if number == 0:  # the penguin of the ice
            p.flat(WHITE, "2,198 2,150 34,120 60,150 96,112 138,150 138,198", 4)
            p.oval(INK, 70, 120, 28, 40, lit="none")
            p.dot(WHITE, 70, 130, 18, 28)
            p.flat(ORANGE, "62,96 78,96 70,108", 2)
            p.dot(WHITE, 61, 88, 5)
            p.dot(WHITE, 79, 88, 5)
        elif number == 1:  # the lost jungle
            for x, turn in ((20, 4), (46, 8), (96, -8), (120, -4)):
                with p.at(x, 198, turn):
                    p.flat(LIME, "-16,0 -10,-70 0,-110 10,-70 16,0", 6)
            p.poly(TAN, "44,190 44,120 56,120 56,104 84,104 84,120 96,120 96,190", 2, lit="none")
            p.box(INK, 62, 150, 16, 40, 2)
        elif number == 2:  # the rocket
            p.dot(YELLOW, 106, 50, 18)
            with p.at(64, 116, 24):
                p.blob(WHITE, "0,-60 20,-24 18,34 -18,34 -20,-24", lit="none")
                p.dot(SKY, 0, -14, 9)
                p.flat(RED, "-18,10 -34,40 -14,34", 2)
                p.flat(RED, "18,10 34,40 14,34", 2)
                p.flat(ORANGE, "-10,38 0,72 10,38", 3)
        elif number == 3:  # the long road
            p.dot(YELLOW, 70, 110, 34)
            p.flat("#7a3d5c", "2,198 2,130 50,118 90,122 138,132 138,198", 3)
            p.flat(INK, "62,126 78,126 110,198 30,198", 2)
            p.line(WHITE, "70,134 70,192", 4)
        elif number == 4:  # two hearts
            for x, y, s in ((52, 110, 1), (92, 140, 0.7)):
                with p.at(x, y, 0, s):
                    p.blob(RED, "0,34 -36,-2 -30,-30 -8,-30 0,-16 8,-30 30,-30 36,-2", lit="none")
        else:  # the snow monster
            p.flat("#8fa9c9", "2,198 40,110 70,150 104,96 138,160 138,198", 4)
            p.blob(WHITE, "70,70 110,100 118,160 100,196 40,196 22,160 30,100", lit="none")
            p.dot(INK, 56, 116, 6)
            p.dot(INK, 84, 116, 6)
            p.flat(INK, "50,136 90,136 80,152 60,152", 4)
    p.box(CREAM, 12 * k, 12 * k, w - 24 * k, 14 * k, 3)
    p.box(CREAM, 30 * k, 32 * k, w - 60 * k, 7 * k, 3)


def films():
    for number in range(6):
        def small(p, number=number):
            film(p, number, 140, 236)
        stages.add("Stage3Film%d" % (number + 1), small)
    for name, number in (("Stage3RipPoster1", 0), ("Stage3RipPoster2", 1), ("Stage3RipPoster3", 5)):
        def large(p, number=number):
            p.rect(GOLD, -14, -14, 218, 338, 6)
            film(p, number, 190, 310)
        stages.add(name, large)


films()


@prop()
def Stage3PosterHole(p):
    p.flat(INK, around(70, 70, *([70, 50, 62, 44] * 4)), 3)


@prop()
def Stage3TornEdge(p):
    """Of the paper, as high as a head."""
    p.poly(WHITE, "18,0 28,44 40,66 24,90 40,112 22,136 38,160 26,184 28,206 18,236 8,206 2,184 14,160 -2,136 16,112 0,90 16,66 6,44", 2, lit="none")


@prop()
def Stage3Spotlight(p):
    p.rect(DARK, 22, -26, 12, 30, 2)
    p.poly(GUN, "8,0 48,0 58,54 -2,54", 5, lit="left")
    p.oval(YELLOW, 28, 56, 30, 9, lit="none")


@prop()
def Stage3Beam(p):
    """Ends in a round spot on the floor."""
    end = ellipse(110, 690, 110, 34)
    p.shapes.append(Shape([("M", (84, 0)), ("L", (136, 0)), ("L", (220, 690)), end[1], end[2], ("Z",)], "#fff3b8", solid=False, alpha=0.3))
    p.dot("#fff3b8", 110, 690, 100, 28, alpha=0.3)


@part_of("TheaterCashier")
def TheaterCashierBody(p):
    p.poly(RED, "16,0 84,0 100,140 0,140", 16)
    p.poly(WHITE, "36,0 64,0 62,140 38,140", 3, lit="none")
    p.flat(INK, "50,14 34,4 34,24", 2)
    p.flat(INK, "50,14 66,4 66,24", 2)


@part_of("TheaterCashier")
def TheaterCashierHead(p):
    p.blob(SKIN, "50,0 90,26 88,78 50,104 12,78 10,26", lamp=0, dim=0.8)
    p.blob(ORANGE, "4,40 8,12 50,-6 92,12 96,40 82,28 50,22 18,28", lit="none")
    p.poly(RED, "10,12 16,-22 84,-22 90,12", 6)
    p.box(WHITE, 34, -14, 32, 16, 3)
    for x in (34, 66):
        p.dot(WHITE, x, 50, 11, 13)
        p.dot(INK, x + 2, 52, 5)
    p.line(INK, "36,80 50,86 66,78", 4, curve=True)
    for x, y in ((20, 66), (28, 72), (76, 72), (82, 64)):
        p.dot("#e08a5c", x, y, 2.6)


@part_of("TheaterCashier")
def TheaterCashierArm(p):
    p.bar(RED, "10,10 12,50", 24)
    p.bar(SKIN, "12,54 12,88", 18)
    p.oval(SKIN, 12, 98, 14, lit="none")


@prop()
def Stage3_Popcorn(p):
    for x, y in ((10, 8), (28, 0), (46, 8), (20, -6), (38, -8)):
        p.dot(CREAM, x, y, 12)
        p.dot(YELLOW, x + 3, y + 2, 4)
    p.poly(WHITE, "-2,12 58,12 50,74 6,74", 3)
    for x in (8, 28, 46):
        p.flat(RED, [(x - 6, 14), (x + 6, 14), (x + 4, 72), (x - 4, 72)], 1)


@prop()
def Stage3JungleHat(p):
    for x, turn in ((14, -46), (40, -18), (70, 6), (96, 34)):
        with p.at(x + 6, 50, turn):
            p.blob(GREEN, "0,10 -16,-20 0,-62 16,-20", lit="left")
    p.bar(BROWN, "2,52 60,62 118,52", 12, curve=True)
    p.oval(RED, 60, 58, 10)


@prop()
def Stage3JungleSkirt(p):
    for i, x in enumerate(range(8, 112, 17)):
        p.blob(GREEN if i % 2 else LIME, [(x - 12, 8), (x + 12, 8), (x + 9, 50), (x, 66), (x - 9, 50)], lit="none")
    p.bar(BROWN, "0,8 110,8", 11)


# ---- the office comes to life ----

@prop()
def Stage1Clock(p):
    p.oval(WHITE, 0, 0, 48, lit="none")
    for turn in range(0, 360, 30):
        with p.at(0, 0, turn):
            p.line(INK, "0,-40 0,-34", 4)


@prop()
def Stage1ClockHand(p):
    p.bar(DARK, "0,0 0,-26", 5)


@prop()
def Stage1Calendar(p):
    p.rect(WHITE, 0, 0, 92, 78, 5, lit="none")
    p.rect(RED, 0, 0, 92, 20, 5, lit="none")
    for x in (24, 68):
        p.bar(STEEL, [(x, -6), (x, 6)], 5)


@prop()
def Stage1Thermostat(p):
    p.rect(WHITE, 0, 0, 84, 84, 14)
    p.oval(GREY, 42, 42, 30, lit="none")


@prop()
def Stage1ThermostatGlow(p):
    p.flat("#ffffff", around(0, 0, *([25, 25] * 12)), 6)


@prop()
def Stage1ThermostatDial(p):
    p.oval(DARK, 0, 0, 15, lit="none")
    p.bar(RED, "0,-3 0,-13", 4)


@prop(stands=True)
def Stage1Partition(p):
    p.rect("#c3d4dc", 0, 0, 320, 190, 10, lit="none")
    p.rect("#d3dfe4", 14, 14, 292, 152, 6, lit="none")
    for x, c in ((206, "#ffdf85"), (250, "#fcb3cd")):
        p.box(c, x, 34, 30, 30, 1)


@prop()
def Stage1PaperBall(p):
    p.poly(WHITE, "0,-20 14,-16 21,-2 15,14 2,20 -14,16 -21,2 -15,-13", 4)
    p.line(GREY, "-8,-8 2,-2 10,-10", 3)
    p.line(GREY, "-6,8 3,5 8,10", 3)


@prop()
def Stage1Calculator(p):
    p.rect(GUN, 0, 0, 34, 44, 4, lit="none")
    p.box(LIME, 5, 5, 24, 9, 1)
    for y in (19, 27, 35):
        for x in (5, 14, 23):
            p.box(WHITE, x, y, 6, 5, 1)


@prop()
def Stage1Light(p):
    p.dot("#ffffff", 0, 0, 5)


@prop()
def Stage1Mouse(p):
    p.rect(WHITE, 0, 0, 26, 14, 7, lit="none")


@prop()
def Stage1BrokenScreen(p):
    p.flat(INK, "0,0 94,0 94,62 0,62", 3)
    for turn, length in ((10, 44), (75, 30), (130, 40), (190, 46), (250, 28), (310, 40)):
        with p.at(47, 31, turn):
            p.line(WHITE, [(2, 0), (length * 0.5, 5), (length, -2)], 2)


@prop()
def Stage1PenCup(p):
    p.rect(BLUE, 0, 0, 42, 52, 6, lit="left")
    p.box(WHITE, 4, 16, 34, 8, 1)


@prop()
def Stage1Pen(p):
    p.rect(RED, 0, 10, 10, 46, 3, lit="left")
    p.poly(STEEL, "0,10 10,10 5,-2", 1, lit="none")


@prop()
def Stage1ShortPencil(p):
    p.rect(YELLOW, 0, 10, 10, 40, 1, lit="left")
    p.poly(SKIN, "0,10 10,10 5,-3", 1, lit="none")


@prop()
def Stage1Mug(p):
    p.bar(WHITE, "40,14 56,14 56,34 40,34", 7)
    p.rect(WHITE, 0, 0, 44, 48, 7, lit="left")
    p.flat(RED, "22,34 10,20 14,13 22,18 30,13 34,20", 3)


@prop()
def Stage1Stapler(p):
    p.rect(DARK, 0, 26, 78, 10, 3)
    p.poly(RED, "4,24 2,8 14,0 74,8 78,20 70,24", 5)


@prop()
def Stage1Parcel(p):
    p.rect(TAN, 0, 0, 84, 70, 4)
    p.box("#f0dcae", 34, 0, 16, 70, 0)
    p.rect(WHITE, 54, 44, 24, 16, 2, lit="none")


for number, (top, hair, skin) in enumerate(((TEAL, BROWN, SKIN), (ORANGE, BLACK, "#d99a6c")), 1):
    def coworker(number=number, top=top, hair=hair, skin=skin):
        figure = "Stage1Coworker%d" % number

        def body(p):
            p.poly(top, "14,0 86,0 104,150 -4,150", 18)
            p.flat(WHITE, "34,0 66,0 50,26", 2)

        def arm(p):
            p.bar(top, "10,10 12,48", 24)
            p.bar(skin, "12,52 12,82", 17)
            p.oval(skin, 12, 94, 14, lit="none")

        def head(p):
            if number == 1:
                p.oval(hair, 50, -22, 20, lit="none")
            p.blob(hair, "0,62 2,14 50,-14 98,14 100,62 88,70 50,76 12,70", lit="none")
            p.blob(skin, "50,8 88,30 86,78 50,104 14,78 12,30", lamp=0, dim=0.82)
            p.blob(hair, "10,40 14,10 50,-6 88,10 92,40 70,24 40,30 22,26", lit="none")
            for x in (34, 66):
                p.dot(WHITE, x, 52, 11, 12)
                p.dot(INK, x + 1, 54, 5)
                if number == 1:
                    p.line(RED, around(x, 52, *([15, 15] * 6)) + [around(x, 52, 15, 15, 15)[0]], 4)
            if number == 2:
                p.blob(hair, "14,70 30,78 50,72 70,78 86,70 78,98 50,112 22,98", lit="none")
                p.flat(WHITE, "36,84 64,84 58,94 42,94", 4)
            else:
                p.line(INK, "36,82 50,90 66,80", 4, curve=True)

        for name, draw in (("Body", body), ("Arm", arm), ("Head", head)):
            figures.add(figure + "/" + name, draw)
    coworker()


@part_of("Stage1MailMan")
def Stage1MailManBody(p):
    p.poly(BLUE, "12,0 88,0 98,140 2,140", 16)
    p.bar(BROWN, "22,2 80,112", 9)
    p.rect(BROWN, 58, 92, 52, 44, 6)
    p.rect(NAVY, 12, 138, 34, 66, 6)
    p.rect(NAVY, 54, 138, 34, 66, 6)
    for x in (4, 54):
        p.rect(DARK, x, 198, 46, 20, 8)


@part_of("Stage1MailMan")
def Stage1MailManHead(p):
    p.blob(SKIN, "50,6 90,28 88,78 50,104 12,78 10,28", lamp=0, dim=0.82)
    p.blob(BLUE, "0,30 10,-6 50,-22 92,-6 98,30 50,22", lit="none")
    p.poly(NAVY, "-18,34 30,24 98,26 98,36 30,38", 5, lit="none")
    p.dot(YELLOW, 50, 2, 8)
    for x in (28, 58):
        p.dot(WHITE, x, 54, 11, 12)
        p.dot(INK, x - 3, 55, 5)
    p.flat(RED, "26,74 64,74 56,92 34,92", 6)


@part_of("Stage1MailMan")
def Stage1MailManArm(p):
    p.bar(BLUE, "10,10 12,52", 24)
    p.bar(SKIN, "12,56 12,84", 17)
    p.oval(SKIN, 12, 96, 14, lit="none")


@part_of("Stage1Flower")
def Stage1FlowerPot(p):
    p.poly(ORANGE, "6,10 64,10 56,56 14,56", 5, lit="left")
    p.rect(ORANGE, 0, 0, 70, 14, 4)


@part_of("Stage1Flower")
def Stage1FlowerStem(p):
    p.bar(GREEN, "0,0 0,70", 7)


@part_of("Stage1Flower")
def Stage1FlowerLeaf(p):
    p.blob(GREEN, "0,0 22,-14 48,0 22,10", lamp=0.3)


@part_of("Stage1Flower")
def Stage1FlowerHead(p):
    for turn in range(0, 360, 45):
        with p.at(0, 0, turn):
            p.oval(PINK, 0, -24, 12, 17, lit="none")
    p.oval(YELLOW, 0, 0, 15, lit="none")


# ---- the mall comes to life ----

@prop()
def Stage2ArcadeScreen(p):
    """Two tiles of this scroll past the skater."""
    p.box("#9fdcf5", 0, 0, 240, 150, 0)
    for x, h in ((10, 60), (66, 84), (126, 50), (182, 74)):
        p.box("#b9c7ea", x, 116 - h, 44, h, 0)
    p.box("#8a8fa8", 0, 116, 240, 34, 0)
    for x in range(12, 240, 60):
        p.box(WHITE, x, 130, 30, 5, 0)


@prop()
def Stage2PhoneBooth(p):
    p.rect(RED, 0, 0, 40, 84, 5)
    p.rect(SKY, 8, 14, 24, 46, 2, lit="none")


@prop(stands=True)
def Stage2ArcadeFrame(p):
    """A big cabinet: its screen is a hole."""
    hole = rounded([(20, 20), (300, 20), (300, 190), (20, 190)], 10)
    body = rounded([(0, 0), (320, 0), (320, 330), (0, 330)], 22)
    p.shapes.append(Shape(body + hole, BLUE, solid=False))
    p.shapes.append(Shape(body, INK, 8, solid=False))
    p.shapes.append(Shape(hole, INK, 6, solid=False))
    p.poly(DARK, "6,206 314,206 326,238 -6,238", 6, lit="none")
    for x, c in ((60, RED), (96, YELLOW), (132, GREEN)):
        p.oval(c, x, 221, 11, 7, lit="none")
    p.rect(shade(BLUE, 0.4), 120, 254, 80, 58, 6, lit="none")
    p.box(GOLD, 156, 266, 8, 24, 2)


@prop()
def Stage2Row(p):
    """A row of game boxes on its shelf board."""
    p.rect(PURPLE, -6, 62, 192, 12, 3)
    for i in range(7):
        c = (RED, YELLOW, GREEN, SKY, ORANGE, PINK, LIME)[i]
        h = 46 + (i * 5) % 12
        p.rect(c, i * 26, 62 - h, 22, h, 2, lit="none")


@prop()
def Stage2RowSpilled(p):
    p.rect(PURPLE, -6, 62, 192, 12, 3)
    for x, turn, c in ((8, 0, RED), (50, 62, YELLOW), (104, -74, SKY), (150, 20, PINK)):
        with p.at(x + 11, 40, turn):
            p.rect(c, -11, -24, 22, 46, 2, lit="none")


@prop()
def Stage2AlarmLight(p):
    p.flat("#ff8a80", around(0, 0, *([40, 40] * 12)), 8, alpha=0.4)
    p.oval(RED, 0, 0, 17)


@prop(stands=True)
def Stage2Guard(p):
    p.rect(NAVY, 10, 180, 34, 70, 6)
    p.rect(NAVY, 56, 180, 34, 70, 6)
    for x in (4, 54):
        p.rect(BLACK, x, 242, 44, 18, 7)
    p.poly(BLUE, "6,86 94,86 100,190 0,190", 16)
    p.box(GOLD, 62, 108, 16, 18, 3)
    p.bar(BLACK, "2,176 98,176", 10)
    p.bar(BLUE, "86,100 132,112", 24)
    p.oval(SKIN, 148, 114, 17)
    p.blob(SKIN, "50,-6 86,14 84,64 50,88 16,64 14,14", lamp=0, dim=0.82)
    p.blob(NAVY, "6,22 14,-10 50,-22 86,-10 96,22 50,14", lit="none")
    p.poly(BLACK, "40,16 108,18 108,27 40,27", 4, lit="none")
    for x in (46, 72):
        p.dot(INK, x, 40, 5)
    p.line(INK, "38,32 56,36", 4)
    p.line(INK, "80,32 66,36", 4)
    p.blob(BROWN, "40,58 58,52 78,58 78,66 58,62 40,66", lit="none")


@prop()
def Stage2Wire(p):
    p.bar(DARK, "2,30 8,70 -10,112 12,150", 8, curve=True)
    for x, y in ((0, 168), (14, 170), (26, 162)):
        p.line(GOLD, [(12, 150), (x, y)], 4)
    p.flat(YELLOW, "34,138 52,134 44,148 58,148 34,172 40,154 28,154", 1)
    p.rect(GREY, -18, 4, 40, 34, 5)
    for x in (-6, 6):
        p.box(INK, x, 14, 4, 13, 1)


@prop()
def Stage2Door(p):
    p.rect("#b0727f", -12, -12, 144, 262, 6)
    p.rect(TEAL, 0, 0, 120, 250, 4)
    p.rect(light(TEAL, 0.3), 18, 18, 84, 90, 4, lit="none")
    p.oval(GOLD, 102, 136, 7, lit="none")


@prop()
def Stage2DoorAjar(p):
    p.rect("#b0727f", -12, -12, 144, 262, 6)
    p.rect("#2c2338", 0, 0, 120, 250, 4, lit="none")
    p.poly(TEAL, "0,0 94,8 94,244 0,250", 3)
    p.oval(GOLD, 80, 136, 7, lit="none")


@prop()
def Stage2DoorOpen(p):
    p.rect("#b0727f", -12, -12, 144, 262, 6)
    p.rect("#2c2338", 0, 0, 120, 250, 4, lit="none")
    p.poly(TEAL, "0,0 24,16 24,238 0,250", 2)


@prop()
def Stage2Nerd(p):
    p.poly(WHITE, "10,98 82,98 90,190 2,190", 14)
    p.flat(RED, "46,100 54,108 50,150 46,156 42,150 38,108", 2)
    p.blob(SKIN, "46,6 78,26 76,74 46,96 16,74 14,26", lamp=0, dim=0.82)
    p.blob(ORANGE, "8,40 14,0 46,-10 78,0 84,40 62,20 30,24", lit="none")
    for x in (32, 60):
        p.oval(WHITE, x, 48, 14, lit="none")
        p.dot(INK, x, 50, 5)
    p.line(INK, "44,48 48,48", 5)
    p.flat(WHITE, "38,74 54,74 54,84 38,84", 1)


@prop()
def Stage2Television(p):
    p.rect(DARK, 0, 0, 210, 136, 10)
    p.rect(SKY, 12, 12, 186, 104, 4, lit="none")
    p.rect(GUN, 84, 134, 42, 14, 3)


def advert(p, colour, draw):
    p.rect(colour, 0, 0, 186, 104, 4, lit="none")
    draw()


@prop()
def Stage2Advert1(p):
    advert(p, PURPLE, lambda: (p.poly(YELLOW, around(93, 52, *([42, 19] * 5)), 4)))


@prop()
def Stage2Advert2(p):
    advert(p, ORANGE, lambda: (p.rect(WHITE, 46, 40, 94, 44, 20), p.dot(RED, 118, 62, 8), p.bar(DARK, "62,62 82,62", 6), p.bar(DARK, "72,52 72,72", 6)))


@prop()
def Stage2Advert3(p):
    advert(p, GREEN, lambda: (p.flat(WHITE, "93,88 46,46 60,20 93,36 126,20 140,46", 8)))


@prop()
def Stage2ScreenCrack(p):
    for turn, length in ((20, 84), (70, 46), (120, 60), (165, 88), (215, 70), (265, 44), (330, 80)):
        with p.at(93, 52, turn):
            p.line(INK, [(2, 0), (length * 0.4, 7), (length * 0.7, -5), (length, 2)], 3)


@part_of("Stage2Groove")
def Stage2GrooveLine(p):
    p.rect("#ffffff", 0, 0, 16, 90, 8, lit="none")


@part_of("Stage2Groove")
def Stage2GrooveNote(p):
    p.bar(PINK, "22,40 22,0 44,8", 7)
    p.oval(PINK, 12, 42, 13, 10, lit="none")


@prop()
def Stage2Stereo(p):
    """The music shows on its front."""
    p.rect(GUN, 0, 0, 190, 112, 10)
    p.rect("#2c2338", 34, 14, 122, 84, 6, lit="none")
    for x in (17, 173):
        for y in (34, 78):
            p.oval(DARK, x, y, 11, lit="none")
