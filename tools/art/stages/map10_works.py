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


@background(28, "#fff4e4", 0.4)
def toy_factory(p):
    fill(p, "#f3d9b6")
    for x in range(0, WIDTH, 240):
        p.box("#eccfa8", x, 0, 120, FLOOR, 0)
    for x, y, r, c in ((260, 230, 150, ORANGE), (470, 340, 100, TEAL), (1640, 210, 160, PURPLE), (1420, 330, 100, YELLOW), (130, 430, 90, PINK), (1820, 420, 90, GREEN)):
        cog(p, x, y, r, c, 10 if r > 100 else 8, r)
    # the machine in the middle with its funnel
    p.poly("#8fb8d8", "800,60 1120,60 1040,190 880,190", 8, lit="none")
    p.rect("#7fa6cf", 760, 186, 400, 270, 18, lit="none")
    p.oval(WHITE, 870, 300, 56, lit="none")
    p.line(RED, "870,300 900,264", 8)
    for i, c in enumerate((RED, YELLOW, GREEN)):
        p.oval(c, 980 + i * 60, 270, 20, lit="none")
    p.rect("#5d7fa8", 980, 330, 140, 80, 8, lit="none")
    for x in (700, 1220):
        p.bar("#c9a1d8", [(x, 260), (x, 470), (x + (60 if x < 900 else -60), 530)], 26, curve=True)
    # the belt with toys
    for x, c in ((170, RED), (470, SKY), (1430, GREEN), (1730, PURPLE)):
        doll(p, x, 570, c, 0.95)
    p.rect(RED, 900, 560, 120, 76, 8, lit="none")
    p.rect(YELLOW, 950, 560, 20, 76, 1, lit="none")
    p.blob(YELLOW, "960,560 916,548 930,524 960,548 990,524 1004,548", lit="none")
    p.rect("#6b6f90", -20, 632, WIDTH + 40, 44, 8, lit="none")
    for x in range(40, WIDTH, 100):
        p.oval("#c3c7da", x, 654, 15, lit="none")
    for x in (150, 560, 1360, 1770):
        p.rect("#6b6f90", x - 16, 676, 32, 100, 2, lit="none")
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
    dice = random.Random(8)
    for row in range(9):
        x = 560 + (row % 3) * 40
        for _ in range(dice.randrange(2, 6)):
            w = dice.choice((40, 70, 110, 150))
            if x + w > 1330:
                break
            p.box("#5fd38d" if dice.random() < 0.8 else "#e8d36a", x, 150 + row * 44, w, 16, 3)
            x += w + 20
    p.box("#d6ffe0", 560, 546, 26, 20, 1)
    # racks with blinking lights
    for x in (70, 270, 1460, 1660):
        p.rect("#4d6a68", x, 200, 180, 576, 8, lit="none")
        for y in range(220, 740, 66):
            p.rect("#2f4b4a", x + 14, y, 152, 50, 4, lit="none")
            for i in range(4):
                p.dot(("#5fd38d", "#5fd38d", YELLOW, RED)[dice.randrange(4)], x + 34 + i * 22, y + 25, 7)
            p.box("#6b8a86", x + 126, y + 12, 30, 26, 2)
    # the keyboard desk
    p.poly("#56756f", "620,776 660,670 1260,670 1300,776", 8, lit="none")
    for row in range(3):
        for i in range(13 - row):
            p.rect("#a9c4bb", 690 + row * 18 + i * 42, 684 + row * 28, 34, 20, 4, lit="none")
    floor(p, "#33524f", "#5fd38d")
    tiles(p, "#3f625e")


@background(30, "#e2c3bd", 0.34)
def fortress(p):
    sky(p, "#7f4a6b", "#a05a6c", "#c87468", "#e89a72")
    p.dot("#ffd99a", 960, 330, 170)
    # the giant looks over the wall
    p.blob("#6e5474", "560,640 580,470 700,380 960,350 1220,380 1340,470 1360,640", lit="none")
    p.blob("#8b6a84", "800,430 770,270 830,150 960,116 1090,150 1150,270 1120,430 960,480", lit="none")
    p.poly("#5a4464", "790,190 850,90 960,60 1070,90 1130,190 960,160", 12, lit="none")
    for flip in (False, True):
        with p.at(960, 0, flip=flip):
            p.flat("#ffd34f", "30,274 110,250 100,300 46,306", 6)
            p.dot(INK, 70, 280, 9)
            p.line("#5a4464", "20,262 118,228", 13)
            p.poly("#8b6a84", [(250, 640), (256, 520), (300, 500), (400, 500), (440, 530), (440, 640)], 18, lit="none")
            for x in (300, 346, 392):
                p.line("#6e5474", [(x, 520), (x, 600)], 6)
    p.line("#5a4464", "900,390 960,372 1020,390", 11, curve=True)
    # the wall with its guns
    p.rect("#8f7f95", -10, 580, WIDTH + 20, 196, 2, lit="none")
    for x in range(-20, WIDTH, 130):
        p.rect("#8f7f95", x, 526, 78, 62, 3, lit="none")
    bricks(p, "#80708a", 40, 610, 1840, 150, 7, 44, (74, 34))
    for x, w, top in ((110, 210, 240), (1600, 210, 240)):
        p.rect("#9d8ca3", x, top, w, FLOOR - top + 6, 3, lit="none")
        for i in range(4):
            p.rect("#9d8ca3", x - 16 + i * 64, top - 46, 46, 56, 3, lit="none")
        p.rect("#9d8ca3", x - 22, top, w + 44, 34, 4, lit="none")
        p.oval("#4a3b58", x + w / 2, top + 130, 44, lit="none")
        p.rect("#4a3b58", (x + w / 2) if x < 900 else (x + w / 2 - 130), top + 112, 130, 38, 6, lit="none")
        p.poly(RED, [(x + 60, top + 230), (x + w - 60, top + 230), (x + w - 60, top + 400), (x + w / 2, top + 360), (x + 60, top + 400)], 3, lit="none")
    floor(p, "#a58c95", "#c4adb2")
    tiles(p, "#957c87")


@prop()
def Stage28Doll(p):
    doll(p, 0, 0, PINK)


@prop()
def Stage28Gear(p):
    cog(p, 0, 0, 70, ORANGE)


@prop()
def Stage28GiftBox(p):
    p.rect(TEAL, 0, 24, 110, 84, 5)
    p.rect(TEAL, -8, 6, 126, 26, 4)
    p.rect(YELLOW, 44, 6, 22, 102, 1, lit="none")
    p.blob(YELLOW, "55,6 8,2 12,-26 44,-16", lit="none")
    p.blob(YELLOW, "55,6 102,2 98,-26 66,-16", lit="none")


@prop()
def Stage29Server(p):
    p.rect(GUN, 0, 0, 130, 250, 7, lit="left")
    for i, y in enumerate(range(16, 220, 44)):
        p.rect(DARK, 12, y, 106, 34, 4, lit="none")
        for j in range(3):
            p.dot((LIME, YELLOW, LIME, RED)[(i + j) % 4], 28 + j * 18, y + 17, 5)
        p.box(STEEL, 86, y + 9, 24, 16, 2)


@prop()
def Stage30WallGun(p):
    p.rect(BLACK, 120, 24, 22, 62, 5)
    p.rect(GUN, 50, 32, 84, 46, 5)
    p.oval(GUN, 46, 56, 46)
    p.oval(RED, 46, 56, 15)
    p.rect(GREY, -14, 0, 30, 112, 5, lit="left")
