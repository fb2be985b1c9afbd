"""Map 9: limbo, the sky islands and the underworld."""
from scenery import *
from weapons.creatures import eye


@background(25, "#cfc4e8", 0.36)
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
    for x, y, k in ((250, 330, 1.0), (1660, 400, 1.1), (560, 180, 0.62), (1330, 230, 0.6)):
        with p.at(x, y, 0, k):
            p.poly("#b58a60", "-150,0 150,0 110,80 50,110 10,190 -40,120 -110,84", 12, lit="left", lamp=0, dim=0.6)
            p.rect(GREEN, -160, -26, 320, 46, 20, lit="none")
            tree(p, -40, -20, 0.5, LEAF)
            p.rect(CREAM, 40, -90, 70, 66, 3, lit="none")
            p.poly(RED, "26,-86 75,-134 124,-86", 4, lit="none")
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
    for x in (200, 1720):
        p.rect("#5a2a3f", x - 12, 600, 24, 176, 2, lit="none")
        p.poly("#5a2a3f", [(x - 56, 590), (x + 56, 590), (x + 34, 630), (x - 34, 630)], 5, lit="none")
        p.flat("#ff9440", [(x - 44, 590), (x - 34, 520), (x - 8, 550), (x + 6, 480), (x + 26, 540), (x + 44, 590)], curve=True)
    floor(p, "#7d4250", "#ff9440")
    for line in ("180,850 300,890 420,850 540,890", "800,920 980,860 1100,900", "1360,860 1500,900 1680,850"):
        p.line("#ffa04d", line, 8)


@prop()
def Stage25Portal(p):
    for r, c in ((90, NAVY), (70, PURPLE), (46, PINK)):
        p.oval(c, 0, 0, r * 0.7, r, lit="none")
    p.line(WHITE, "0,0 14,-14 18,14 -4,30 -26,8 -16,-34 14,-46", 5, curve=True)


@prop()
def Stage26Island(p):
    p.poly(WOOD, "6,30 214,30 186,90 130,110 100,168 70,116 30,92", 10)
    p.rect(GREEN, 0, 0, 220, 44, 20)
    p.blob(LEAF, "60,4 56,-30 80,-50 108,-30 104,4")


@prop()
def Stage26Cloud(p):
    p.blob(WHITE, "0,70 10,34 44,26 66,-2 118,-8 150,20 186,26 206,50 200,72 100,80", lamp=0, dim=0.72)


@prop()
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
