"""Map 3: the graveyard, the whispering wood and the haunted house."""
from scenery import *


def grave(p, x, k=1, cross=False):
    with p.at(x, FLOOR + 6, 0, k):
        if cross:
            p.poly("#aeb0c6", "-14,0 -14,-92 -46,-92 -46,-120 -14,-120 -14,-156 14,-156 14,-120 46,-120 46,-92 14,-92 14,0", 4, lit="none")
        else:
            p.poly("#aeb0c6", [(-48, 0, 3), (-48, -130, 46), (48, -130, 46), (48, 0, 3)], 3, lit="none")
            p.line("#8b8dab", "-20,-84 20,-84", 6)
            p.line("#8b8dab", "-20,-62 20,-62", 6)
        p.flat("#7fa58a", "-58,4 -44,-16 -30,0 -12,-12 10,0 34,-14 58,4", 3)


def bare_tree(p, x, k=1, flip=False):
    with p.at(x, FLOOR + 6, 0, k, flip):
        p.bar("#5d5577", "0,0 -8,-120 10,-230 -10,-330", 34, curve=True)
        for line, w in (("2,-180 70,-250 90,-340", 18), ("6,-230 -70,-300 -110,-380", 18), ("50,-230 120,-260 170,-250", 12),
                        ("-50,-280 -120,-290 -160,-330", 11), ("-6,-300 30,-390", 13), ("80,-296 120,-322 186,-318", 10)):
            p.bar("#5d5577", line, w, curve=True)


@background(7, "#8c8fc0", 0.34)
def graveyard(p):
    sky(p, "#4b4a86", "#5c5a99", "#7270aa", "#908dbd")
    stars(p, 50, 420)
    p.dot("#fff6cf", 1440, 170, 84)
    p.dot("#f3e6b4", 1416, 150, 15)
    p.dot("#f3e6b4", 1470, 200, 20)
    hills(p, "#64639c", 620, 130, 6)
    # a chapel on the hill
    p.rect("#565483", 860, 450, 190, 240, 2, lit="none")
    p.poly("#47456f", "840,456 955,340 1070,456", 3, lit="none")
    p.rect("#565483", 925, 300, 60, 70, 2, lit="none")
    p.poly("#47456f", "912,304 955,220 998,304", 2, lit="none")
    p.rect("#ffe08a", 930, 500, 50, 90, 22, lit="none")
    hills(p, "#57577f", 730, 60, 9)
    bare_tree(p, 210, 1.35)
    bare_tree(p, 1730, 1.2, True)
    for x in range(0, WIDTH, 74):
        p.rect("#45436b", x, 640, 12, 134, 2, lit="none")
        p.poly("#45436b", [(x - 5, 642), (x + 6, 616), (x + 17, 642)], 1, lit="none")
    p.rect("#45436b", -5, 664, WIDTH + 10, 12, 2, lit="none")
    for x, k, c in ((420, 1.1, False), (610, 0.9, True), (1260, 0.95, False), (1440, 1.1, True), (1580, 0.8, False)):
        grave(p, x, k, c)
    floor(p, "#6f8a7c", "#5f7a6d")
    grass(p, "#5f7a6d")


@background(8, "#9db7c4", 0.36)
def wood(p):
    sky(p, "#47627f", "#54748c", "#6b8d99", "#8aa9a8")
    p.dot("#e8f4da", 960, 240, 110)
    for x, w in ((300, 60), (520, 44), (760, 36), (1120, 36), (1390, 46), (1620, 60)):
        p.poly("#52758a", [(x - w * 0.5, 0), (x + w * 0.5, 0), (x + w * 0.8, FLOOR), (x - w * 0.8, FLOOR)], 2, lit="none")
    # two old trees with faces
    for x, flip in ((185, False), (WIDTH - 185, True)):
        with p.at(x, 0, flip=flip):
            p.poly("#5b5069", "-130,-10 90,-10 76,300 110,640 200,776 -160,776 -110,560 -100,260", 30, lit="none")
            p.bar("#5b5069", "60,230 170,170 250,180 350,192", 34, curve=True)
            p.bar("#5b5069", "190,172 220,100", 20)
            for dx in (-40, 44):
                p.oval("#ffe27a", dx, 380, 26, 20, lit="none")
                p.dot(INK, dx + 4, 382, 9)
            p.flat(INK, "-50,500 0,470 50,500 36,560 0,536 -36,560", 14)
            p.flat("#6fa06a", "-150,0 240,0 280,110 190,80 120,150 40,90 -40,170 -140,110", 24)
    # glowing mushrooms and wisps
    for x, k, c in ((430, 1, PINK), (510, 0.7, PURPLE), (1400, 0.8, TEAL), (1480, 1.1, PINK)):
        with p.at(x, FLOOR + 6, 0, k):
            p.rect(CREAM, -14, -66, 28, 70, 8, lit="none")
            p.blob(c, "-60,-62 -44,-104 0,-122 44,-104 60,-62 0,-54", lit="none")
            for dx, dy in ((-26, -84), (4, -100), (30, -80)):
                p.dot(WHITE, dx, dy, 8)
    for x, y in ((640, 420), (1240, 350), (820, 560), (1130, 600)):
        p.dot("#d7fff0", x, y, 30, alpha=0.35)
        p.dot("#f2fff8", x, y, 13)
    floor(p, "#5f7f70", "#4e6d60")
    for x in (672, 1286):
        p.shadow(x, FLOOR + 10, 50, 11)
    grass(p, "#4e6d60")


@background(9, "#a58bb5", 0.36)
def haunted_house(p):
    fill(p, "#6a5a8e")
    for x in range(40, WIDTH, 120):
        p.box("#625285", x, 0, 44, 640, 0)
    fill(p, "#5c4368", 600, FLOOR)
    p.rect("#7a5a72", -8, 586, WIDTH + 16, 24, 3, lit="none")
    for x in range(40, WIDTH, 230):
        p.rect("#6b4d6e", x, 634, 180, 112, 5, lit="none")
    # a tall window with the moon
    p.rect("#3f3560", 820, 110, 280, 420, 120, lit="none")
    p.dot("#57679f", 960, 320, 116, 180)
    p.dot("#fff3c0", 990, 240, 52)
    p.line("#3f3560", "960,124 960,522", 12)
    p.line("#3f3560", "834,330 1086,330", 12)
    # portraits whose eyes follow you
    for x, c in ((480, "#86a884"), (1290, "#b08a7c")):
        p.rect(GOLD, x, 150, 190, 240, 8, lit="none")
        p.rect("#5d4a67", x + 18, 168, 154, 204, 3, lit="none")
        p.blob(c, [(x + 95, 190), (x + 140, 220), (x + 136, 290), (x + 95, 322), (x + 54, 290), (x + 50, 220)], lit="none")
        for dx in (75, 115):
            p.oval(WHITE, x + dx, 248, 17, lit="none")
            if x == 480:  # the other one's pupils are a prop that moves
                p.dot(INK, x + dx + 5, 251, 7)
        p.rect("#453a5e", x + 44, 322, 102, 48, 10, lit="none")
    # a fireplace and a candlestick
    p.rect("#8d8aa8", 130, 470, 270, 304, 6, lit="none")
    p.rect("#4a4468", 180, 550, 170, 224, 60, lit="none")
    p.flat("#7cf0b4", "200,770 214,690 240,720 262,640 290,710 316,680 330,770", curve=True)
    p.rect("#a6a3c0", 108, 448, 314, 30, 6, lit="none")
    for x in (160, 370):
        p.rect(CREAM, x - 9, 396, 18, 54, 3, lit="none")
        p.flat(YELLOW, [(x, 396), (x - 9, 380), (x, 358), (x + 9, 380)], curve=True)
    door(p, 1560, 200, 440, "#5b3f52")
    for x, flip in ((0, False), (WIDTH, True)):
        with p.at(x, 0, flip=flip):
            for r in (90, 160, 230):
                p.line("#d9d3ea", [(r, 0), (r * 0.62, r * 0.62), (0, r)], 3, curve=True)
            for a, b in ((260, 60), (190, 190), (60, 260)):
                p.line("#d9d3ea", [(0, 0), (a, b)], 3)
    floor(p, "#76597a", "#8a6a80")
    planks(p, "#6a4e70")
    for x, y, w in ((614, 792, 90), (1372, 800, 104)):  # the clown and the rocking chair
        p.shadow(x, y, w, 16, alpha=0.6)


@prop(stands=True)
def Stage7Coffin(p):
    p.poly(BROWN, "40,0 110,0 150,70 116,270 34,270 0,70", 5, lit="left")
    p.poly(WOOD, "50,16 100,16 130,72 102,252 48,252 20,72", 4, lit="left")
    p.rect(GOLD, 66, 60, 18, 90, 3)
    p.rect(GOLD, 44, 84, 62, 18, 3)


@prop()
def Stage7Gravestone(p):
    p.poly(GREY, [(0, 130, 3), (0, 0, 44), (96, 0, 44), (96, 130, 3)], 3, lit="left")
    for y, w in ((48, 46), (66, 46), (84, 30)):
        p.line(shade(GREY, 0.45), [(48 - w / 2, y), (48 + w / 2, y)], 6)
    p.blob(GREEN, "-14,132 0,112 18,126 34,112 52,128 74,112 94,124 110,132", lit="none")


@prop()
def Stage7BatHang(p):
    p.blob(PURPLE, "30,6 54,26 50,66 30,84 10,66 6,26")
    p.poly(PURPLE, "14,80 18,100 30,84", 2, lit="none")
    p.poly(PURPLE, "46,80 42,100 30,84", 2, lit="none")
    p.bar(DARK, "22,8 22,-6", 4)
    p.bar(DARK, "38,8 38,-6", 4)
    for x in (22, 38):
        p.dot(YELLOW, x, 66, 4.5)
    p.line(shade(PURPLE, 0.5), "30,14 30,52", 3)


@prop()
def Stage7BatBase(p):
    """In flight; its wings are a picture of their own."""
    p.oval(PURPLE, 60, 34, 18, 21)
    p.poly(PURPLE, "46,20 46,0 58,14", 2, lit="none")
    p.poly(PURPLE, "74,20 74,0 62,14", 2, lit="none")
    for x in (53, 67):
        p.dot(YELLOW, x, 30, 4.5)
    p.line(WHITE, "56,44 56,49", 3)
    p.line(WHITE, "64,44 64,49", 3)


@prop()
def Stage7BatWing(p):
    p.poly(PURPLE, "0,26 34,0 70,12 62,46 48,34 36,50 24,36 6,42", 3)


@prop(stands=True)
def Stage7CoffinOpen(p):
    p.poly(WOOD, "-30,16 34,0 34,270 -20,262 -46,80", 5, lit="left")
    p.poly(BROWN, "40,0 110,0 150,70 116,270 34,270 0,70", 5, lit="left")
    p.poly(BLACK, "50,16 100,16 130,72 102,252 48,252 20,72", 4, lit="none")
    p.flat(PURPLE, "50,150 100,150 104,240 48,240", 4)


@prop()
def Stage7Flash(p):
    p.box("#fdfbff", 0, 0, 64, 36, 0)


@part_of("Zombie")
def ZombieBody(p):
    p.poly("#5f7fa8", "10,0 90,0 104,130 -4,130", 14)
    p.poly(WHITE, "34,0 66,0 60,60 40,60", 3, lit="none")
    p.flat(RED, "46,4 54,4 56,44 50,54 44,44", 2)
    p.flat(INK, "70,80 92,74 88,96 74,100", 3)


@part_of("Zombie")
def ZombieHead(p):
    p.blob("#9cc76b", "50,0 94,22 100,70 76,104 24,104 0,70 6,22", lamp=0.15, dim=0.8)
    p.flat("#4f4a3a", "10,26 20,-2 34,12 46,-8 60,10 76,-4 92,28 70,18 50,24 30,16", 4)
    p.oval(WHITE, 30, 48, 14, lit="none")
    p.oval(WHITE, 70, 46, 10, lit="none")
    p.dot(INK, 34, 50, 4)
    p.dot(INK, 70, 46, 4)
    p.flat(INK, "28,78 74,74 70,94 34,94", 4)
    p.flat(WHITE, "36,78 46,77 44,86 38,86", 1)
    p.flat(WHITE, "58,76 66,75 64,84 59,84", 1)


@part_of("Zombie")
def ZombieArm(p):
    p.bar("#5f7fa8", "14,12 12,60", 26)
    p.bar("#9cc76b", "12,64 14,100", 18)
    for dx in (-10, 0, 10):
        p.bar("#9cc76b", [(14 + dx * 0.5, 106), (14 + dx, 124)], 8)


@part_of("Zombie")
def ZombieHand(p):
    p.bar("#9cc76b", "30,60 30,130", 22)
    for x, y in ((8, 22), (22, 6), (38, 6), (54, 24)):
        p.bar("#9cc76b", [(30 + (x - 30) * 0.4, 52), (x, y)], 10)


@part_of("Zombie")
def ZombieEarth(p):
    p.blob("#6b5a4a", "0,40 20,14 50,22 80,4 116,18 150,12 176,40 90,50", lit="none")


@prop()
def Stage9Flames(p):
    """Of the candles and the fireplace: they burn on when the light goes out."""
    for x in (160, 370):
        p.glow("#ffe9a0", x, 378, 80, alpha=0.5)
        p.flat(ORANGE, [(x, 398), (x - 13, 380), (x, 346), (x + 13, 380)], curve=True)
        p.flat(YELLOW, [(x, 396), (x - 7, 382), (x, 364), (x + 7, 382)], curve=True)
    p.glow("#7cf0b4", 265, 710, 180, 110, alpha=0.5)
    p.flat("#3fd08c", "200,770 214,690 240,720 262,640 290,710 316,680 330,770", curve=True)
    p.flat("#c9ffe0", "232,770 240,726 262,690 284,738 300,770", curve=True)


@part_of("Wisp")
def WispGlow(p):
    shine(p, "#c9fff0", 48, 48, 46)


@part_of("Wisp")
def WispBody(p):
    p.blob("#e8fff8", "30,60 4,44 4,18 24,0 50,8 58,30 80,36 62,48 46,62", lit="none")
    p.dot(INK, 20, 24, 4)
    p.dot(INK, 38, 24, 4)
    p.line(INK, "24,36 30,40 36,36", 3, curve=True)


@part_of("Worm")
def WormHead(p):
    p.oval(PINK, 40, 40, 38, 42)
    for x in (24, 56):
        p.oval(WHITE, x, 26, 13, lit="none")
        p.dot(INK, x, 22, 6)
    p.line(INK, "26,56 40,64 54,56", 4, curve=True)


@part_of("Worm")
def WormRing(p):
    p.oval(PINK, 34, 30, 34, 28)


@prop()
def Stage8Hive(p):
    p.bar(BROWN, "75,-20 75,8", 10)
    for x, y, w in ((75, 112, 34), (75, 92, 58), (75, 66, 70), (75, 40, 62), (75, 18, 38)):
        p.oval(GOLD, x, y, w, 19, lit="top", lamp=0.25)
    p.oval(INK, 75, 78, 17, lit="none")


@prop()
def Stage8Bee(p):
    p.oval(YELLOW, 30, 24, 26, 18)
    for x in (22, 36):
        p.line(INK, [(x, 9), (x, 39)], 7)
    p.dot(WHITE, 48, 20, 6)
    p.dot(INK, 50, 20, 3)
    p.poly(INK, "4,20 -8,24 4,28", 1, lit="none")


@prop()
def Stage8BeeWing(p):
    p.blob("#e2f6ff", "14,36 0,12 14,0 28,12", lit="none")


@prop()
def Stage8Thorn(p):
    p.bar("#6f5a86", "60,40 200,36 420,50 620,38 800,46", 44, curve=True)
    p.poly("#cdbfe0", "0,38 74,8 90,40 74,74", 4, lit="top")
    for x, y, s in ((140, 14, -1), (220, 62, 1), (310, 18, -1), (420, 74, 1), (520, 20, -1), (640, 62, 1), (730, 18, -1)):
        p.poly("#cdbfe0", [(x - 14, y), (x + 14, y), (x - 12, y + s * 26)], 2, lit="none")


@prop()
def Stage8Mushroom(p):
    p.rect(CREAM, 34, 50, 34, 70, 12, lit="left")
    p.blob(RED, "-8,58 8,16 50,-4 94,16 110,58 52,68", lamp=0.2, dim=0.72)
    for x, y, r in ((26, 34, 11), (58, 16, 9), (80, 42, 10)):
        p.dot(WHITE, x, y, r)


@prop()
def Stage9Candle(p):
    p.bar(GOLD, "0,40 4,70 40,78 76,70 80,40", 8, curve=True)
    p.rect(GOLD, 34, 44, 12, 110, 3)
    p.rect(GOLD, 10, 150, 60, 14, 6)
    for x, y in ((0, 40), (40, 26), (80, 40)):
        p.rect(CREAM, x - 9, y - 34, 18, 40, 3, lit="left")
        p.blob(ORANGE, [(x, y - 34), (x - 8, y - 46), (x, y - 66), (x + 8, y - 46)], lit="none")


@prop()
def Stage9ClownBody(p):
    p.poly("#7a5fc0", "20,0 90,0 112,130 -2,130", 18)
    for y, c in ((30, YELLOW), (66, ORANGE), (102, YELLOW)):
        p.dot(c, 55, y, 11)
    p.blob(WHITE, "-2,4 14,-14 34,0 54,-16 76,0 96,-14 112,4 90,20 70,10 54,22 36,10 18,20", lit="none")


@prop()
def Stage9ClownHead(p):
    for x, flip in ((14, False), (106, True)):
        with p.at(x, 40, 0, 1, flip):
            p.blob(RED, "14,-34 -16,-38 -34,-14 -30,14 -10,30 16,22", lit="none")
    p.oval(CREAM, 60, 56, 50, 56)
    for x in (40, 80):
        p.oval(WHITE, x, 44, 14, 17, lit="none")
    p.oval(RED, 60, 66, 12)
    p.line(INK, "36,88 60,95 84,88", 4, curve=True)
    p.line(BLUE, "40,18 40,28", 5)
    p.line(BLUE, "80,18 80,28", 5)


@prop()
def Stage9ClownEyes(p):
    p.dot(INK, 8, 8, 6)
    p.dot(INK, 48, 8, 6)


@prop()
def Stage9ClownSmile(p):
    p.flat(INK, "0,4 16,12 36,15 56,12 72,4 66,26 36,40 6,26", 8)
    p.flat(WHITE, "8,10 36,19 64,10 60,20 36,28 12,20", 3)
    for x in (20, 36, 52):
        p.line(INK, [(x, 12), (x, 27)], 2.6)


@prop()
def Stage9ClownArm(p):
    p.bar("#7a5fc0", "12,10 22,60 14,104", 26, curve=True)
    p.oval(WHITE, 14, 114, 17, lit="none")


@prop()
def Stage9ClownKnife(p):
    p.poly(STEEL, "8,0 22,22 22,76 4,76 4,14", 3, lit="left")
    p.rect(BROWN, 2, 74, 22, 34, 5)


@prop()
def Stage9ClownFoot(p):
    p.bar("#7a5fc0", "26,0 26,40", 24)
    p.blob(RED, "8,40 44,36 76,52 80,72 8,74 -2,58", lit="top")


@prop()
def Stage9RockingChair(p):
    for x in (34, 132):
        p.bar(BROWN, [(x, 100), (x + 4, 196)], 9)
    p.bar(BROWN, "22,0 34,110", 10)
    p.bar(BROWN, "-2,184 40,204 100,208 160,186", 10, curve=True)
    p.blob(RED, "32,8 46,12 52,60 48,94 38,98", lit="left")
    p.rect(WOOD, 20, 104, 128, 16, 6)
    p.bar(BROWN, "30,66 132,70 132,106", 9)


@prop()
def Stage9Darkness(p):
    p.box("#120a26", 0, 0, 64, 36, 0)


@prop()
def Stage9WindowGlow(p):
    p.dot("#f4f7ff", 116, 180, 116, 180)
    p.line("#8f8bd0", "116,4 116,356", 12)
    p.line("#8f8bd0", "4,190 228,190", 12)


@prop()
def Stage9PortraitEyes(p):
    p.dot(INK, 8, 8, 7)
    p.dot(INK, 46, 8, 7)
