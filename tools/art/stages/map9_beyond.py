"""Map 9: limbo, the sky islands and the underworld."""
from scenery import *
from weapons.creatures import eye


def island(p, half=150):
    p.poly("#b58a60", [(-half, 0), (half, 0), (half * 0.73, 80), (half / 3, 110), (10, 190), (-half / 4, 120), (-half * 0.73, 84)], 12, lit="left", lamp=0, dim=0.6)
    p.rect(GREEN, -half - 10, -26, 2 * half + 20, 46, 20, lit="none")


@background(25, "#cfc4e8", 0.26)
def limbo(p):
    sky(p, "#4c3f80", "#5d4f94", "#7563a6", "#8f7db8")
    stars(p, 60, 500, 9)
    for r, c in ((330, "#6a57a6"), (250, "#8a70c4"), (170, "#b491de"), (90, "#ecd0f5")):
        p.dot(c, 960, 340, r, r * 0.8)
    p.line("#ecd0f5", "960,340 1040,300 1060,400 960,450 830,400 850,260 980,200 1130,240", 10, curve=True)
    # broken pieces of somewhere else, adrift
    for x, y, k, turn in ((300, 260, 1, -8), (1580, 230, 1.1, 10), (480, 520, 0.7, 6), (1440, 520, 0.75, -6)):
        with p.at(x, y, turn, k):
            p.poly("#7d7399", "-120,0 120,0 90,60 40,80 10,130 -30,90 -90,66", 8, lit="none")
            p.rect("#a99ec9", -126, -22, 252, 30, 8, lit="none")
    with p.at(300, 236, -8):
        p.poly("#c9bfe2", [(-40, 0, 2), (-40, -130, 40), (40, -130, 40), (40, 0, 2)], 3, lit="none")
        p.oval(GOLD, 24, -60, 6, lit="none")
    with p.at(1580, 206, 10, 1.1):
        p.bar("#c9bfe2", "0,0 0,-120", 14)
        p.oval("#fff0b5", 0, -140, 26, lit="none")
    with p.at(1440, 505, -6):
        p.oval("#c9bfe2", 0, -52, 46, lit="none")
        p.line(INK, "0,-52 0,-82", 5)
        p.line(INK, "0,-52 20,-44", 5)
    # and whatever has ever been lost: an umbrella, a sock, a key, a suitcase
    with p.at(500, 150, 24, 0.85):
        p.line("#e9dcf2", "0,-20 0,86 14,98 26,86", 7, curve=True)
        p.poly("#d97a9c", [(-74, 6, 4), (-60, -54, 40), (0, -74, 20), (60, -54, 40), (74, 6, 4)], 6, lit="left")
        for x in (-26, 26):
            p.line(INK, [(0, -70), (x, 2)], 3)
    with p.at(1260, 620, -20):
        p.poly("#7fc4c9", "-20,-60 22,-60 22,10 70,24 70,54 -4,54 -20,30", 14, lit="left")
        p.box("#e9f4f0", -17, -50, 36, 12, 2)
        p.box("#e9f4f0", -17, -28, 36, 12, 2)
    with p.at(660, 600, -30):
        p.ring("#e8b95a", -40, 0, 22, 22, 10)
        p.bar("#e8b95a", "-14,0 60,0", 9)
        p.bar("#e8b95a", "40,2 40,20", 7)
        p.bar("#e8b95a", "58,2 58,20", 7)
    with p.at(480, 500, 6):
        p.rect("#b06f5a", -52, -66, 104, 70, 9, lit="left")
        p.bar("#7d4f4a", "-18,-68 -18,-84 18,-84 18,-68", 6)
        for x in (-34, 26):
            p.box("#e8c98a", x, -64, 9, 66, 0)
    hills(p, "#5b4d86", 730, 70, 17, 180)
    floor(p, "#85769f", "#a99ec9")
    for line in ("200,860 320,830 380,880 500,850", "820,900 960,860 1040,910", "1340,850 1460,890 1600,850"):
        p.line("#6f6189", line, 6)


@background(26, "#ffffff", 0.36)
def sky_islands(p):
    fill(p, "#7cc8f5", 0, 330)
    fill(p, "#95d4f8", 320, 640)
    fill(p, "#b4e2fa", 630)
    p.dot("#fff0a8", 1560, 160, 84)
    with p.at(960, 760):
        for r, c in ((760, "#f9b3b3"), (726, "#fbd6a0"), (692, "#fbf3a8"), (658, "#b9ecb4"), (624, "#b2dcf7")):
            p.shapes.append(Shape(moved(ellipse(0, 0, r, r * 0.82), p.now), c, 36, solid=False, alpha=0.75))
    with p.at(560, 210, 0, 0.5):
        island(p)
        tree(p, -40, -20, 0.5, LEAF)
    # two rows of pillars, to whoever lives up here
    for x, h, k in ((700, 300, 0.5), (1220, 300, 0.5), (560, 360, 0.72), (1360, 360, 0.72), (330, 420, 1), (1590, 420, 1)):
        with p.at(x, 770, 0, k):
            p.rect("#f3ead2", -44, -h * 1.25, 88, h * 1.25 + 60, 3, lit="left")
            for dx in (-18, 6, 30):
                p.line("#d9cba6", [(dx, -h * 1.25 + 40), (dx, 40)], 5)
            for side in (-1, 1):
                p.oval(GOLD, side * 50, -h * 1.25 + 4, 22, lit="none")
            p.rect(GOLD, -64, -h * 1.25 - 34, 128, 32, 6, lit="none")
    for x, y, k in ((100, 640, 1.3), (520, 690, 1.1), (960, 700, 1.4), (1420, 690, 1.1), (1840, 650, 1.4)):
        cloud(p, x, y, k)
    # the floor is cloud
    for i in range(15):
        x = i * 140 - 20
        p.oval(WHITE, x, FLOOR + 30 + (i % 2) * 8, 110, 62, lit="none")
    fill(p, WHITE, FLOOR + 34)
    for x, y in ((220, 880), (700, 900), (1220, 870), (1640, 910)):
        p.line("#d5ebf7", [(x, y), (x + 40, y - 18), (x + 80, y), (x + 120, y - 14), (x + 150, y)], 7, curve=True)


@background(27, "#f0b79c", 0.32)
def underworld(p):
    sky(p, "#6a2f45", "#7d3748", "#964449", "#b0564b")
    for x, w, h in ((90, 130, 330), (290, 90, 200), (500, 110, 150), (720, 70, 90), (1180, 80, 110), (1400, 120, 180), (1620, 100, 250), (1830, 130, 340)):
        p.poly("#5a2a3f", [(x - w, -10), (x + w, -10), (x, h)], 8, lit="none")
    # rivers of lava
    for x in (420, 1500):
        p.poly("#ff9440", [(x - 36, 200), (x + 36, 200), (x + 50, FLOOR + 6), (x - 50, FLOOR + 6)], 10, lit="none")
        p.flat("#ffd45e", [(x - 12, 214), (x + 14, 214), (x + 22, FLOOR), (x - 20, FLOOR)], 8)
        p.rect("#5a2a3f", x - 80, 176, 160, 46, 16, lit="none")
    # a gate shaped like a beast
    p.blob("#71394c", "700,776 690,520 760,380 960,330 1160,380 1230,520 1220,776", lit="none")
    for flip in (False, True):
        with p.at(960, 0, flip=flip):
            p.poly("#e8cfae", [(150, 392), (260, 330), (290, 210), (330, 330), (280, 430), (210, 470)], 14, lit="none")
            p.poly("#ffd45e", "50,470 160,430 140,510 70,520", 6, lit="none")
            p.dot(INK, 106, 480, 13)
    p.poly("#4a2136", [(800, 776, 2), (800, 590, 90), (1120, 590, 90), (1120, 776, 2)], 2, lit="none")
    for x in (830, 900, 970, 1040):
        p.poly("#f5e6cc", [(x, 592), (x + 50, 592), (x + 25, 650)], 2, lit="none")
    floor(p, "#7d4250", "#ff9440")
    for x in (420, 1500):  # the lava lights the ground
        p.glow("#ffb04a", x, FLOOR + 14, 150, 34, alpha=1)
    for line in ("180,850 300,890 420,850 540,890", "800,920 980,860 1100,900", "1360,860 1500,900 1680,850"):
        p.line("#ffa04d", line, 8)


@prop()
def Stage25Portal(p):
    for r, c in ((90, NAVY), (70, PURPLE), (46, PINK)):
        p.oval(c, 0, 0, r * 0.7, r, lit="none")
    p.line(WHITE, "0,0 14,-14 18,14 -4,30 -26,8 -16,-34 14,-46", 5, curve=True)


@prop()
def Stage26IslandHouse(p):
    island(p)
    tree(p, -70, -20, 0.5, LEAF)
    p.rect(CREAM, 20, -98, 84, 76, 3, lit="left")
    p.rect(BROWN, 50, -62, 26, 40, 3, lit="none")
    p.poly(RED, "4,-94 62,-150 120,-94", 4)


@prop()
def Stage26IslandTemple(p):
    island(p)
    for x in (-78, -26, 26, 78):
        p.rect(CREAM, x - 11, -110, 22, 88, 3, lit="left")
    p.rect(CREAM, -104, -32, 208, 14, 3, lit="none")
    p.poly(CREAM, "-110,-106 0,-162 110,-106", 3)
    p.oval(GOLD, 0, -124, 11)


@prop()
def Stage26SmashIsland(p):
    """Its bottom is what he gets to see."""
    p.poly("#9b7350", "-210,-90 210,-90 224,20 170,96 96,80 40,120 -30,92 -104,124 -180,84 -226,10", 20, lit="left", lamp=0, dim=0.7)
    p.rect(GREEN, -232, -126, 464, 60, 26)
    for x, y, r in ((-130, 10, 24), (20, 34, 30), (130, -6, 20)):
        p.oval("#b89272", x, y, r, r * 0.7, lit="none")
    with p.at(0, 40):  # the grumpy face of a rock that has been woken
        for flip in (False, True):
            with p.at(0, 0, flip=flip):
                p.dot(INK, 60, -40, 12, 15)
                p.line(INK, "30,-74 92,-56", 10)
        p.line(INK, "-40,10 0,-6 40,10", 9, curve=True)
    for x in (-150, 120):
        with p.at(x, -110):
            tree(p, 0, 0, 0.4, LEAF)


@prop()
def Stage26Shield(p):
    """The coat of arms that keeps the platform aloft."""
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            for i, (dx, dy) in enumerate(((210, -70), (186, -20), (150, 26))):
                p.poly(WHITE, [(60, -40 + i * 34), (dx, dy - 20), (dx + 14, dy + 8), (60, 20 + i * 26)], 14, lit="top", lamp=0, dim=0.7)
    p.poly(GOLD, [(-92, -96, 12), (0, -116, 10), (92, -96, 12), (86, 30, 60), (0, 120, 6), (-86, 30, 60)], 8)
    p.poly(BLUE, [(-68, -76, 10), (0, -92, 8), (68, -76, 10), (62, 22, 50), (0, 90, 6), (-62, 22, 50)], 8, lit="none")
    p.poly(YELLOW, "14,-66 -34,8 -4,8 -18,62 34,-14 4,-14", 2, lit="none")


@prop()
def Stage26Cloud(p):
    p.blob(WHITE, "0,70 10,34 44,26 66,-2 118,-8 150,20 186,26 206,50 200,72 100,80", lamp=0, dim=0.72)


@prop(stands=True)
def Stage27Brazier(p):
    p.blob(RED, "14,40 24,-6 44,14 60,-40 76,0 92,-16 100,40", lit="none")
    p.flat(YELLOW, "32,38 42,16 60,-8 74,20 84,38", curve=True)
    p.rect(DARK, 50, 70, 16, 90, 3)
    p.poly(DARK, "0,32 116,32 90,76 26,76", 6)
    p.rect(DARK, 24, 154, 68, 14, 5)


@prop()
def Stage27Coal(p):
    for x, y, r in ((18, 40, 22), (62, 44, 24), (40, 20, 24)):
        p.poly(DARK, [(x + r * math.cos(i), y + r * 0.8 * math.sin(i)) for i in range(0, 6)], 4)
    p.line(ORANGE, "30,40 40,32 50,40", 5)


IRON = "#6b5a6e"


@prop(stands=True)
def Stage27Furnace(p):
    """The hole lies around (0, 20)."""
    p.rect(GUN, 60, -330, 74, 150, 6, lit="left")
    p.rect(DARK, 46, -346, 102, 34, 8)
    p.poly(IRON, [(-176, 190, 6), (-176, -120, 70), (-100, -200, 70), (100, -200, 70), (176, -120, 70), (176, 190, 6)], 6, lit="left", lamp=0, dim=0.82)
    for x in (-150, 150):
        for y in (-90, 0, 90, 160):
            p.oval(GREY, x, y, 9, lit="none")
    p.poly(DARK, [(-122, 170, 4), (-122, -60, 100), (122, -60, 100), (122, 170, 4)], 4, lit="none")
    p.rect(DARK, -196, 176, 392, 30, 8)


@prop()
def Stage27DoorOpen(p):
    """The glow inside, and the door beside it."""
    p.flat("#7a2626", [(-112, 166, 4), (-112, -54, 94), (112, -54, 94), (112, 166, 4)], 4)
    p.flat(ORANGE, "-110,166 -96,70 -70,104 -44,20 -14,86 16,-10 44,80 70,30 92,100 110,60 110,166", 8, curve=True)
    p.flat(YELLOW, "-80,166 -66,116 -40,136 -12,76 14,130 44,100 70,166", 8, curve=True)
    p.poly(GUN, [(116, 166, 4), (116, -40, 8), (160, -84, 8), (166, 184, 4)], 4, lit="left")


@prop()
def Stage27DoorClosed(p):
    p.poly(GUN, [(-116, 168, 4), (-116, -56, 96), (116, -56, 96), (116, 168, 4)], 4, lamp=0.12, dim=0.8)
    for y in (-10, 40, 90):
        p.rect(DARK, -64, y, 128, 20, 8, lit="none")
        p.box(ORANGE, -54, y + 6, 108, 8, 4)
    p.rect(GREY, 78, 40, 20, 60, 8)


@prop()
def Stage27DoorButton(p):
    p.rect(STEEL, -40, -46, 80, 92, 12)
    p.oval(RED, 0, 0, 28)


@prop()
def Stage27Eyes(p):
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            p.flat("#ff7a1a", "36,12 172,-42 150,58 60,70", 14, alpha=0.55)
            p.flat("#fff2a0", "50,20 160,-20 140,60 70,70", 6)
            p.flat("#e0261a", "98,-6 114,-10 112,62 100,64", 7)
