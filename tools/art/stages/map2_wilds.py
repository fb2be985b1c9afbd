"""Map 2: the camp site, the ruins and the land of dinosaurs."""
from scenery import *


@background(4, "#fff3df", 0.28)
def camp(p):
    sky(p, "#8fd6f7", "#a9e0f8", "#c8ebf7", "#e2f3ea")
    p.dot("#ffe27a", 1500, 140, 62)
    cloud(p, 420, 150)
    cloud(p, 1150, 110, 0.7)
    peaks(p, "#9fc3d6", ((500, 300, 360), (1010, 360, 320), (1450, 270, 380)), WHITE)
    hills(p, "#9ccf7a", 640, 90, 5)
    # a lake with a canoe
    p.dot("#79ad57", 1090, 724, 400, 40)
    p.dot("#7cc9e8", 1090, 726, 384, 33)
    p.dot("#b5e4f4", 1010, 716, 180, 8)
    with p.at(1130, 724):
        p.blob(RED, "-88,-8 -52,-2 52,-2 88,-8 68,18 0,24 -66,18", lit="top")
        p.line(WOOD, "-28,-34 38,32", 6)
    for x, k in ((70, 1.5), (250, 1.2), (400, 1.0), (1540, 1.1), (1700, 1.4), (1870, 1.5)):
        fir(p, x, FLOOR + 6, k)
    # a tent
    p.poly(ORANGE, "520,774 660,560 800,774", 8, lit="left", lamp=0, dim=0.5)
    p.poly(DARK, "622,774 660,640 698,774", 6, lit="none")
    p.line(INK, "660,560 660,540", 5)
    # firewood
    with p.at(1300, 776):
        p.rect("#b98358", -38, -52, 76, 52, 6, lit="left")
        p.oval("#e6c08c", 0, -52, 38, 11, lit="none")
        p.bar(WOOD, "-4,-60 40,-136", 9)
        p.poly(STEEL, "-28,-60 -12,-100 20,-82 6,-54", 5, lit="none")
    floor(p, "#93c46a", "#79ad57")
    grass(p, "#79ad57")
    p.flat("#d8bf8b", "560,960 720,800 1180,800 1380,960", 30)


@background(5, "#eef3d0", 0.24)
def ruins(p):
    sky(p, "#c8ecc2", "#d8f1c9", "#e6f4d2")
    hills(p, "#9fd09a", 560, 260, 8)
    hills(p, "#83bd82", 660, 160, 11)
    # the stepped temple
    for i in range(6):
        p.rect("#d8cfa4", 560 + i * 62, 690 - i * 78, 800 - i * 124, 84, 3, lit="none")
    p.rect("#cbbf90", 890, 224, 140, 82, 3, lit="none")
    # at its top a gate below a sun of gold, with a fire on each side
    p.rect("#6d6550", 926, 246, 68, 62, 4, lit="none")
    p.poly("#cbbf90", "860,236 960,176 1060,236", 4, lit="none")
    p.oval(GOLD, 960, 212, 17, lit="none")
    for x in (838, 1082):
        p.poly("#a99c6c", [(x - 26, 342), (x + 26, 342), (x + 16, 380), (x - 16, 380)], 3, lit="none")
        p.blob(ORANGE, [(x - 20, 340), (x - 16, 310), (x, 282), (x + 16, 312), (x + 20, 340)], lit="none")
        p.dot(YELLOW, x, 328, 8, 11)
    p.poly("#bfb282", "900,774 930,310 990,310 1020,774", 2, lit="none")
    for y in range(330, 760, 34):
        p.line("#a99c6c", [(920 - (y - 310) * 0.05, y), (1000 + (y - 310) * 0.05, y)], 4)
    for i in range(4):
        for x in (574 + i * 62, 1036):
            bricks(p, "#c6ba8a", x, 694 - i * 78, 310 - i * 62, 76, x + i, 4, (60, 38))
    for side in (-1, 1):  # snakes of stone along the stairs
        p.bar("#8fae63", [(960 + side * 68, 770), (960 + side * 56, 540), (960 + side * 42, 318)], 16)
        p.blob("#8fae63", [(960 + side * 50, 776), (960 + side * 46, 730), (960 + side * 74, 716), (960 + side * 104, 736), (960 + side * 108, 776)], lit="none")
        p.dot(INK, 960 + side * 80, 744, 5)
    # broken pillars
    for x, h in ((250, 400), (420, 250), (1500, 300), (1670, 430)):
        p.rect("#ddd3aa", x - 42, FLOOR - h, 84, h + 4, 4, lit="none")
        for dx in (-20, 0, 20):
            p.line("#bfb282", [(x + dx, FLOOR - h + 26), (x + dx, FLOOR - 30)], 5)
        p.rect("#cbbf90", x - 58, FLOOR - h - 8, 116, 28, 5, lit="none")
        p.rect("#cbbf90", x - 58, FLOOR - 26, 116, 30, 5, lit="none")
        p.flat(GREEN, [(x - 58, FLOOR - h - 10), (x + 40, FLOOR - h - 16), (x + 30, FLOOR - h + 34), (x, FLOOR - h + 14), (x - 40, FLOOR - h + 70)], 9)
    # jungle leaves frame the view
    for x, flip in ((0, False), (WIDTH, True)):
        with p.at(x, 0, flip=flip):
            for y, turn, n in ((120, 10, 260), (40, 34, 300), (230, -4, 220), (0, 60, 250)):
                with p.at(-20, y, turn):
                    p.blob(LEAF, [(0, 0), (n * 0.4, -46), (n, 0), (n * 0.4, 46)], lit="none")
                    p.line(GREEN, [(20, 0), (n * 0.85, 0)], 5)
    floor(p, "#b9b27c", "#8fae63")
    grass(p, "#8fae63")
    tiles(p, "#a69f6a", rows=(0.35,), columns=7)


def bones(p, x, y):
    """Somebody large has lain here for long."""
    with p.at(x, y):
        for i, h in enumerate((90, 150, 176, 160, 120, 80)):
            dx = i * 44 - 90
            p.bar(CREAM, [(dx, 10), (dx - 26, -h * 0.5), (dx + 6, -h * 0.92), (dx + 34, -h)], 13, curve=True)
        p.bar(CREAM, "-190,-60 -100,-104 0,-170 90,-164 190,-84 300,0", 17, curve=True)
        p.blob(CREAM, "-340,0 -330,-54 -270,-110 -206,-100 -186,-50 -210,-8", lamp=0.2)
        p.dot("#8a6a5c", -244, -66, 17)
        p.dot("#8a6a5c", -318, -36, 6)
        for dx in range(-320, -220, 22):
            p.flat(WHITE, [(dx - 8, -4), (dx + 8, -4), (dx, 16)], 1)


def nest(p, x, y):
    with p.at(x, y, 0, 0.7):
        p.shadow(0, 22, 170, 26)
        for dx, turn in ((-62, -12), (62, 12), (0, 0)):
            with p.at(dx - 40, -96, turn, 0.9):
                Stage6Egg(p)
        p.blob(TAN, "-140,-14 -70,-30 0,-22 70,-30 140,-14 110,30 0,42 -110,30", lit="none")
        for dx in range(-110, 120, 38):
            p.line(WOOD, [(dx - 22, 16), (dx + 24, -12)], 6)
            p.line(WOOD, [(dx - 16, -12), (dx + 20, 20)], 6)


@background(6, "#fff0dc", 0.28)
def dinosaurs(p):
    sky(p, "#ffc9a0", "#ffd8ae", "#ffe6bf", "#fff0cf")
    p.dot("#fff3c4", 430, 250, 90)
    # a smoking volcano
    for x, y, r in ((1300, 160, 56), (1364, 120, 48), (1440, 80, 60), (1250, 210, 36)):
        p.dot("#d7bdb9", x, y, r)
    mountain(p, "#b98a7c", "940,780 1210,260 1380,260 1680,780")
    p.flat("#ff7d4a", "1206,266 1384,266 1416,330 1376,390 1340,330 1300,440 1262,330 1230,350 1180,320", 9)
    hills(p, "#c9c98a", 690, 120, 4)
    for x, k in ((120, 1.3), (820, 0.7), (1760, 1.35)):
        with p.at(x, FLOOR + 4, 0, k):
            p.poly(WOOD, "-16,0 -6,-210 14,-210 16,0", 5, lit="left")
            for y in range(-180, 0, 34):
                p.line(BROWN, [(-10, y), (12, y + 6)], 4)
            for turn in (-165, -130, -90, -50, -15):
                with p.at(4, -212, turn):
                    p.blob(GREEN, "0,0 46,-22 104,-2 118,22 76,12 36,14", lit="none")
    bones(p, 560, FLOOR + 6)
    floor(p, "#d2a878", "#a9b565")
    grass(p, "#a9b565")
    for x, y, k in ((50, FLOOR + 26, 0.8), (1170, FLOOR + 22, 0.6), (1880, 950, 1.5), (40, 955, 1.6)):
        with p.at(x, y, 0, k):
            p.shadow(0, 0, 90, 14)
            with p.at(-90, -130):
                Stage6Fern(p)
    nest(p, 700, 872)
    for x, y in ((420, 880), (980, 860), (1500, 900)):
        for dx in (-18, 0, 18):
            p.dot("#bb9063", x + dx, y - 18, 8, 13)
        p.dot("#bb9063", x, y + 6, 21, 15)


@prop(stands=True)
def Stage4Campfire(p):
    p.blob(RED, "60,66 34,58 26,34 40,20 42,-10 60,6 72,-26 86,8 98,36 84,60", lit="none")
    p.flat(ORANGE, "60,62 42,52 42,36 54,18 70,0 80,30 78,52", curve=True)
    p.flat(YELLOW, "60,58 52,46 62,28 72,44", curve=True)
    p.bar(BROWN, "14,84 106,60", 15)
    p.bar(BROWN, "14,60 106,84", 15)


@prop(stands=True)
def Stage4Toilet(p):
    """Open; its door is a picture of its own."""
    p.rect(BLUE, 0, 0, 150, 270, 8)
    p.rect(shade(BLUE, 0.55), 16, 28, 118, 238, 5, lit="none")
    p.rect(WHITE, 48, 170, 54, 20, 6)
    p.poly(WHITE, "54,190 96,190 88,262 62,262", 4)
    p.rect(GREY, 40, 120, 70, 52, 6, lit="none")
    p.rect(GREY, -8, -12, 166, 22, 7)


@prop()
def Stage4ToiletDoor(p):
    p.rect(light(BLUE, 0.25), 0, 0, 118, 238, 5)
    p.flat(shade(BLUE), "48,26 62,20 72,32 62,44 50,40", 4)
    p.oval(GOLD, 98, 124, 8)


@prop(stands=True)
def Stage4RV(p):
    for x in (80, 350):
        p.oval(DARK, x, 206, 38)
        p.oval(GREY, x, 206, 16)
    p.rect(CREAM, 0, 0, 430, 206, 34)
    p.box(TEAL, 4, 124, 422, 26, 0)
    p.rect(SKY, 36, 42, 130, 62, 10)
    p.rect(SKY, 350, 42, 56, 62, 10)
    p.poly(GREY, "60,-16 150,-16 160,2 50,2", 5)
    p.rect(DARK, 220, 30, 90, 172, 8, lit="none")


@prop()
def Stage4RVDoor(p):
    p.rect(WOOD, 0, 0, 90, 172, 8)
    p.rect(SKY, 18, 18, 54, 50, 6)
    p.oval(GOLD, 76, 100, 6)


@prop()
def Stage4RVDoorOpen(p):
    p.poly(WOOD, "0,8 34,0 34,180 0,172", 4, lit="left")
    p.poly(SKY, "8,28 26,24 26,74 8,74", 3, lit="none")


@prop()
def Stage4Camper(p):
    """The man who lives in the van, in his vest."""
    p.poly(WHITE, "6,74 72,74 80,150 -2,150", 10)
    p.bar(SKIN, "4,88 -6,140", 15)
    p.bar(SKIN, "74,88 84,140", 15)
    p.oval(SKIN, 39, 40, 34, 36)
    p.flat(BROWN, "6,50 14,64 39,60 64,64 72,50 70,84 39,96 8,84", 8)
    p.dot(INK, 28, 36, 5)
    p.dot(INK, 50, 36, 5)
    p.line(INK, "20,24 34,28", 4)
    p.line(INK, "58,24 44,28", 4)
    p.line(WHITE, "30,72 48,72", 5)


@prop()
def Stage4Bush(p):
    p.blob(LEAF, "0,80 6,44 28,40 40,12 74,6 100,18 112,42 136,46 144,80", lit="top")


@part_of("Skunk")
def SkunkBody(p):
    p.blob(BLACK, "14,90 6,52 26,40 60,42 76,60 74,90")
    p.oval(BLACK, 78, 40, 26, 24)
    p.poly(BLACK, "62,22 66,4 78,18", 3, lit="none")
    p.poly(BLACK, "84,18 94,6 98,24", 3, lit="none")
    p.flat(WHITE, "74,16 82,16 84,34 78,36", 3)
    p.dot(WHITE, 70, 38, 6)
    p.dot(WHITE, 88, 38, 6)
    p.dot(INK, 71, 39, 3)
    p.dot(INK, 89, 39, 3)
    p.dot(PINK, 80, 50, 4)


@part_of("Skunk")
def SkunkTail(p):
    p.blob(BLACK, "40,110 14,92 0,56 10,16 38,0 56,16 44,34 40,60 54,90")
    p.flat(WHITE, "36,98 18,80 12,50 20,22 36,12 30,40 34,70", 10, curve=True)


@prop(stands=True)
def Stage5Statue(p):
    p.poly(GREY, "6,230 0,60 30,10 110,10 140,60 134,230", 10, lit="left")
    p.poly(shade(GREY, 0.3), "22,70 62,84 60,106 26,100", 4, lit="none")
    p.poly(shade(GREY, 0.3), "118,70 78,84 80,106 114,100", 4, lit="none")
    p.rect(GREY, 56, 86, 28, 66, 8)
    p.rect(shade(GREY, 0.3), 34, 172, 72, 24, 5, lit="none")
    for x in (50, 70, 90):
        p.line(GREY, [(x, 176), (x, 192)], 4)
    p.flat(GREEN, "20,20 60,8 110,12 122,36 96,26 80,44 60,24 36,50", 8)


@prop()
def Stage5Boulder(p):
    p.oval(GREY, 80, 80, 80)
    p.line(shade(GREY, 0.4), "60,20 76,50 62,76", 5)
    p.line(shade(GREY, 0.4), "110,70 126,96", 5)
    p.dot(shade(GREY, 0.3), 50, 116, 12, 9)


@prop()
def Stage6Egg(p):
    p.blob(CREAM, "46,0 76,24 92,66 78,104 46,116 14,104 0,66 16,24", lit="ball")
    for x, y, r in ((26, 46, 9), (58, 32, 7), (66, 74, 11), (34, 88, 8)):
        p.dot(TEAL, x, y, r)


@prop()
def Stage6Fern(p):
    for turn, n in ((-165, 80), (-140, 110), (-112, 120), (-84, 126), (-58, 116), (-34, 106), (-12, 78)):
        with p.at(90, 130, turn):
            p.blob(GREEN, [(0, 0), (n * 0.5, -13), (n, 0), (n * 0.5, 13)], lamp=0.3)


@part_of("RuinsNative")
def RuinsNativeBody(p):
    """The people of the ruins: little lizards behind wooden masks."""
    p.bar(LEAF, "20,70 -4,96 -26,92", 13, curve=True)
    p.blob(GREEN, "36,0 62,24 64,66 50,92 22,92 8,66 10,24", lamp=0.15, dim=0.75)
    p.blob(LIME, "36,22 50,42 48,76 36,86 24,76 22,42", lit="none")
    for x in (18, 54):
        p.oval(LEAF, x, 96, 14, 9, lit="none")


@part_of("RuinsNative")
def RuinsNativeHead(p):
    for x, turn, c in ((14, -34, RED), (36, 0, YELLOW), (58, 34, RED)):
        with p.at(x, 10, turn):
            p.blob(c, "0,6 -10,-20 0,-48 10,-20", lit="left")
    p.poly(WOOD, "2,4 70,4 76,46 54,88 18,88 -4,46", 10, lit="left")
    for x in (20, 52):
        p.flat(INK, [(x - 11, 34), (x + 11, 28 if x > 36 else 40), (x + 8, 48), (x - 8, 48)], 3)
        p.dot(YELLOW, x, 41, 4)
    p.flat(INK, "20,62 52,62 46,76 26,76", 4)
    for x in (28, 36, 44):
        p.flat(WHITE, [(x - 4, 62), (x + 4, 62), (x, 70)], 1)
    p.line(RED, "36,10 36,28", 5)


@part_of("RuinsNative")
def RuinsNativeArm(p):
    p.bar(GREEN, "8,8 10,44", 15)
    p.oval(LIME, 10, 50, 10, lit="none")


@prop()
def Stage5Spear(p):
    p.bar(WOOD, "12,30 12,130", 6)
    p.poly(GREY, "12,0 24,26 12,40 0,26", 2, lit="left")
    p.flat(RED, "4,42 20,42 16,52 8,52", 2)


@prop()
def Stage5Button(p):
    p.poly(GREY, "0,20 20,0 100,0 120,20 120,100 100,120 20,120 0,100", 8)
    p.oval(ORANGE, 60, 60, 36)
    p.line(shade(ORANGE, 0.45), "60,60 72,60 72,74 50,74 50,46 82,46", 5)


@prop()
def Stage5ButtonPressed(p):
    p.poly(GREY, "0,20 20,0 100,0 120,20 120,100 100,120 20,120 0,100", 8)
    p.oval(shade(ORANGE, 0.4), 60, 62, 32, lit="none")


@prop()
def Stage5ButtonGlow(p):
    shine(p, "#ffe27a", 90, 90, 84)


@prop()
def Stage5Sunbeams(p):
    """Light that falls through the leaves, down to the temple."""
    for top, width, bottom, spread in ((60, 70, 250, 150), (190, 46, 470, 110), (300, 90, 730, 190)):
        for k, alpha in ((1.5, 0.16), (1, 0.26)):
            p.flat("#fff3b0", [(top - width * k / 2, 0), (top + width * k / 2, 0), (bottom + spread * k / 2, 770), (bottom - spread * k / 2, 770)], 1, alpha=alpha)


@prop()
def Stage5Eye(p):
    for r, a in ((26, 0.3), (19, 0.5)):
        p.dot("#ff5a3c", 28, 28, r, alpha=a)
    p.dot("#fff0a0", 28, 28, 10)


@part_of("Gorilla")
def GorillaBody(p):
    p.blob(DARK, "100,0 176,40 190,130 160,210 100,226 40,210 10,130 24,40", lamp=0.12, dim=0.75)
    p.blob(GREY, "100,56 150,80 150,140 100,160 50,140 50,80", lit="none")
    for x in (56, 144):
        p.oval(BLACK, x, 226, 34, 18, lit="none")


@part_of("Gorilla")
def GorillaHead(p):
    p.blob(DARK, "70,0 120,26 130,80 110,122 30,122 10,80 20,26", lamp=0.12, dim=0.8)
    p.blob(GREY, "70,36 112,52 112,100 70,120 28,100 28,52", lit="none")
    p.bar(DARK, "28,46 112,46", 14)
    for x in (50, 90):
        p.dot(WHITE, x, 62, 9)
        p.dot(INK, x + 1, 63, 5)
    p.dot(INK, 62, 80, 4)
    p.dot(INK, 78, 80, 4)
    p.flat(INK, "44,92 96,92 88,112 52,112", 6)
    p.flat(WHITE, "50,92 58,92 54,102", 1)
    p.flat(WHITE, "82,92 90,92 86,102", 1)


@part_of("Gorilla")
def GorillaArm(p):
    p.bar(DARK, "30,26 24,90 34,150", 46, curve=True)
    p.oval(GREY, 34, 170, 30, 26)


@part_of("RuinsSnake")
def RuinsSnakeBody(p):
    """Long enough to leave wide pictures."""
    p.bar(LEAF, "570,116 410,122 330,110 250,120 180,128 140,96 110,60 70,56", 42, curve=True)
    for x, y in ((520, 118), (460, 122), (400, 121), (340, 111), (280, 115), (226, 122), (180, 122), (146, 98), (118, 66)):
        p.dot(YELLOW, x, y, 9)


@part_of("RuinsSnake")
def RuinsSnakeHead(p):
    p.blob(LEAF, "92,40 70,10 34,6 6,24 2,40 34,46 70,56", lamp=0.2, dim=0.8)
    p.line(RED, "4,40 -18,44", 4)
    p.line(RED, "-18,44 -26,38", 4)
    p.dot(YELLOW, 48, 22, 9)
    p.dot(INK, 46, 22, 4)


@part_of("RuinsSnake")
def RuinsSnakeBite(p):
    p.blob(LEAF, "92,40 74,2 40,-16 8,-10 0,4 36,14 60,34", lamp=0.2, dim=0.8)
    p.blob(LEAF, "92,44 60,40 34,62 14,72 22,84 56,78", lit="none")
    p.flat(RED, "60,34 30,14 10,8 22,66 40,58", 4)
    for x, y in ((16, 6), (34, 12)):
        p.flat(WHITE, [(x - 5, y), (x + 5, y), (x, y + 22)], 1)
    p.dot(YELLOW, 48, 2, 9)
    p.dot(INK, 46, 3, 4)


HIDE = "#6fae6a"


@part_of("GreatDino")
def GreatDinoLeg(p):
    p.blob(HIDE, "20,0 150,0 200,110 176,230 150,300 150,420 110,440 70,420 74,310 30,220 0,110", lamp=0.08, dim=0.8)
    p.blob(HIDE, "60,400 150,400 210,436 226,470 60,474 44,440", lit="top")
    for x in (150, 184, 216):
        p.poly(CREAM, [(x - 14, 452), (x + 12, 456), (x + 20, 478), (x - 12, 478)], 3, lit="none")
    for x, y in ((60, 90), (120, 60), (130, 150), (80, 200)):
        p.dot(shade(HIDE, 0.3), x, y, 13, 10)


@part_of("GreatDino")
def GreatDinoNeck(p):
    p.bar(HIDE, "70,30 64,170 48,310 60,450", 124, curve=True)
    for y in range(120, 450, 90):
        p.dot(shade(HIDE, 0.3), 20 + (y % 4) * 8, y, 14, 18)


@part_of("GreatDino")
def GreatDinoHead(p):
    p.blob(HIDE, "10,70 40,10 120,0 200,30 290,60 300,100 280,120 150,120 90,150 30,140", lamp=0.15, dim=0.8)
    for x in (170, 206, 242, 272):
        p.flat(WHITE, [(x - 11, 114), (x + 11, 114), (x, 136)], 1)
    p.oval(YELLOW, 118, 44, 20, lit="none")
    p.dot(INK, 124, 46, 8)
    p.line(INK, "92,20 138,26", 7)
    p.dot(INK, 272, 76, 7)


@part_of("GreatDino")
def GreatDinoWatching(p):
    """How he looks on from behind: the lower end is hidden by his belly."""
    p.bar(HIDE, "20,300 60,150 130,60 210,70", 124, curve=True)
    for x, y in ((14, 190), (48, 96), (110, 40)):
        p.dot(shade(HIDE, 0.3), x, y, 15)
    with p.at(150, 0, 16):
        GreatDinoHead(p)


@part_of("GreatDino")
def GreatDinoBite(p):
    p.blob(HIDE, "40,110 100,130 180,170 260,190 270,216 230,230 130,214 50,180", lit="none")
    for x, y in ((170, 158), (206, 174), (240, 184)):
        p.flat(WHITE, [(x - 11, y + 8), (x + 11, y + 10), (x + 2, y - 16)], 1)
    p.flat(RED, "70,120 160,120 190,160 110,140", 6)
    p.blob(HIDE, "10,70 40,0 120,-24 200,-10 290,0 306,36 290,60 160,92 90,140 30,140", lamp=0.15, dim=0.8)
    for x, y in ((180, 82), (214, 72), (248, 64), (276, 56)):
        p.flat(WHITE, [(x - 11, y), (x + 11, y - 4), (x + 2, y + 22)], 1)
    p.oval(YELLOW, 118, 20, 20, lit="none")
    p.dot(INK, 124, 22, 8)
    p.line(INK, "92,-4 138,2", 7)


@part_of("SmallDino")
def SmallDinoBody(p):
    p.blob(ORANGE, "0,60 50,50 90,30 130,40 140,70 110,100 70,104 40,84", lamp=0.2, dim=0.75)
    for x, y in ((60, 58), (84, 46), (108, 48)):
        p.flat(RED, [(x - 7, y), (x + 7, y - 2), (x + 2, y + 18), (x - 4, y + 18)], 2)
    p.bar(ORANGE, "126,84 140,92 136,104", 9)


@part_of("SmallDino")
def SmallDinoHead(p):
    p.bar(ORANGE, "10,80 24,40", 24)
    p.blob(ORANGE, "6,30 20,4 50,2 88,20 90,34 50,46 20,48", lamp=0.2, dim=0.8)
    p.flat(WHITE, "56,42 62,42 59,50", 1)
    p.flat(WHITE, "70,38 76,37 74,46", 1)
    p.dot(WHITE, 40, 18, 8)
    p.dot(INK, 43, 19, 4)


@part_of("SmallDino")
def SmallDinoLeg(p):
    p.bar(ORANGE, "14,8 4,34 18,60", 15, curve=True)
    p.bar(ORANGE, "18,62 34,64", 11)


@prop(stands=True)
def Stage6Car(p):
    p.poly(TEAL, "70,0 210,0 250,60 250,70 60,70", 16)
    p.poly(SKY, "82,12 136,12 136,58 70,58", 6, lit="none")
    p.poly(SKY, "148,12 202,12 230,58 148,58", 6, lit="none")
    p.poly(TEAL, "0,70 20,56 280,60 310,80 312,130 0,130", 12)
    p.rect(GREY, -6, 116, 324, 16, 6)
    for x in (62, 246):
        p.oval(DARK, x, 132, 34)
        p.oval(GREY, x, 132, 15)
    p.flat(BROWN, "30,84 60,80 66,100 40,108", 6)
    p.flat(BROWN, "180,92 200,86 214,104 190,112", 6)
    p.oval(CREAM, 296, 94, 13, lit="none")


@prop()
def Stage6Vines(p):
    p.bar(LEAF, "0,10 60,-6 130,8 200,-8 250,30", 9, curve=True)
    for x, y, l in ((30, 4, 50), (90, 0, 76), (150, 2, 40), (216, 6, 66)):
        p.bar(LEAF, [(x, y), (x + 6, y + l)], 7)
        for k in range(12, l, 20):
            p.flat(GREEN, [(x, y + k), (x + 18, y + k - 8), (x + 22, y + k + 6)], 4)
            p.flat(GREEN, [(x + 4, y + k + 6), (x - 14, y + k), (x - 16, y + k + 12)], 4)


@prop()
def Stage6Headlight(p):
    p.flat("#fff3b8", "0,40 150,0 150,100 0,62", 6, alpha=0.55)


@prop()
def Stage6Puddle(p):
    p.flat("#5aa9c9", "0,26 40,6 120,0 200,10 226,30 180,48 80,52 20,44", 16)
    p.flat("#a6ddf0", "50,18 110,10 120,16 60,26", 6)


@part_of("GreatDino")
def GreatDinoBelly(p):
    p.blob(HIDE, "-160,0 0,0 330,-30 460,60 470,190 380,280 180,300 0,290 -160,290", lamp=0.1, dim=0.78)
    for x, y in ((150, 70), (260, 40), (330, 120), (200, 160)):
        p.dot(shade(HIDE, 0.3), x, y, 20, 15)
