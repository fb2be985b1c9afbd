"""What stands for each stage on its map. The ground is at y 0, the building's middle at x 0."""
from gallery import maps
from scenery import *
from stages.map10_works import cog
from weapons.thrown import around


def building(number):
    def keep(draw):
        maps.add("MapBuildingStage%d" % number, draw)
        return draw
    return keep


def windows(p, colour, columns, rows, size=(22, 24), r=3):
    for x in columns:
        for y in rows:
            p.rect(colour, x - size[0] / 2, y, *size, r, lit="none")


def arch(p, colour, x, w, h, r=None):
    r = w / 2 if r is None else r
    p.poly(colour, [(x - w / 2, 0, 1), (x - w / 2, -h, r), (x + w / 2, -h, r), (x + w / 2, 0, 1)], 2, lit="none")


def toadstool(p, x, colour):
    p.poly(CREAM, [(x - 9, 2), (x - 7, -26), (x + 7, -26), (x + 9, 2)], 3, lit="left")
    p.poly(colour, [(x - 30, -22, 6), (x - 19, -50, 17), (x + 19, -50, 17), (x + 30, -22, 6)], 6)
    p.dot(WHITE, x - 7, -37, 5)
    p.dot(WHITE, x + 12, -32, 4)


def sign(p, colour, y, w, h=34, lamps_=0):
    p.rect(colour, -w / 2, y, w, h, 8, lit="none")
    for i in range(lamps_):
        p.dot(YELLOW, -w / 2 + w * (i + 0.5) / lamps_, y + h / 2, 5)


@building(1)
def office(p):
    p.rect("#8fb8e8", -58, -262, 116, 262, 5, lit="left")
    p.rect("#6f97cf", -124, -150, 74, 150, 5, lit="left")
    p.rect("#6f97cf", 50, -190, 74, 190, 5, lit="left")
    windows(p, WHITE, (-32, 0, 32), range(-240, -60, 36))
    windows(p, "#d8ebfb", (-100, -74), range(-130, -30, 36), (15, 22))
    windows(p, "#d8ebfb", (76, 102), range(-170, -30, 36), (15, 22))
    p.rect(DARK, -26, -48, 52, 48, 3, lit="none")
    p.box(SKY, -20, -42, 18, 42, 1)
    p.box(SKY, 2, -42, 18, 42, 1)
    sign(p, RED, -66, 84, 20)


@building(2)
def game_shop(p):
    p.rect(PURPLE, -120, -150, 240, 150, 6, lit="left")
    p.rect(SKY, -100, -84, 82, 62, 4, lamp=0, dim=1)
    p.rect(DARK, 20, -88, 62, 88, 4, lit="none")
    p.flat(WHITE, "-90,-30 -62,-80 -48,-80 -76,-30", 1)
    for i in range(8):
        x = -132 + i * 33
        p.poly(YELLOW if i % 2 else WHITE, [(x, -126, 1), (x + 33, -126, 1), (x + 33, -92, 12), (x, -92, 12)], 2, lit="none")
    # a gamepad on the roof
    p.blob(GREY, "-70,-204 -40,-226 40,-226 70,-204 88,-152 62,-146 40,-172 -40,-172 -62,-146 -88,-152")
    p.box(DARK, -54, -203, 28, 9, 2)
    p.box(DARK, -45, -212, 9, 28, 2)
    for x, y, c in ((36, -210, RED), (52, -196, GREEN), (36, -184, BLUE), (22, -197, YELLOW)):
        p.dot(c, x, y, 7)


@building(3)
def theatre(p):
    p.poly("#c9485a", "-126,0 -126,-150 -70,-150 -70,-214 70,-214 70,-150 126,-150 126,0", 6, lit="left")
    p.poly(GOLD, "-84,-210 0,-264 84,-210", 4)
    p.oval(WHITE, 0, -228, 13, lit="none")
    p.rect("#5b2b46", -46, -88, 92, 88, 4, lit="none")
    for x in (-90, 90):
        p.rect(GOLD, x - 22, -110, 44, 62, 3, lit="none")
        p.box((SKY, LIME)[x > 0], x - 16, -104, 32, 50, 2)
    p.flat(RED, "-46,-88 -8,-88 -30,-40 -46,0", 3)
    p.flat(RED, "46,-88 8,-88 30,-40 46,0", 3)
    sign(p, "#fff1cf", -140, 210, 42)
    for i in range(11):
        p.dot(ORANGE, -95 + i * 19, -132, 4)
        p.dot(ORANGE, -95 + i * 19, -106, 4)
    p.flat(RED, around(0, -119, *([14, 6] * 5)), 1)
    for x in (-46, 46):
        p.box(INK, x - 22, -123, 44, 8, 2)


@building(4)
def camp(p):
    fir(p, -104, 2, 0.8)
    fir(p, 112, 2, 0.95)
    p.poly(ORANGE, "-100,0 -18,-150 18,-150 100,0", 6, lit="left", lamp=0, dim=0.6)
    p.flat("#6b3a2a", "-34,0 0,-112 34,0", 3)
    p.flat(light(ORANGE), "-34,0 0,-112 -14,0", 2)
    p.bar(WOOD, "-12,-142 10,-168", 6)
    p.bar(WOOD, "12,-142 -10,-168", 6)
    for turn in (20, -20):
        with p.at(72, 8, turn):
            p.rect(BROWN, -26, -6, 52, 11, 4, lit="none")
    p.flat(ORANGE, "54,0 58,-34 72,-58 84,-30 90,0", 8)
    p.flat(YELLOW, "62,0 72,-34 82,0", 6)


@building(5)
def ruins(p):
    for i, (w, y) in enumerate(((250, 0), (200, -46), (150, -92), (104, -138))):
        p.rect("#c9bd94" if i % 2 else "#b9ab80", -w / 2, y - 48, w, 48, 3, lamp=0.14)
    p.rect("#c9bd94", -38, -232, 76, 50, 3)
    p.rect("#b9ab80", -50, -248, 100, 20, 4)
    arch(p, "#4f4a3a", 0, 1, 1)
    p.rect("#4f4a3a", -17, -222, 34, 38, 3, lit="none")
    p.poly("#ded3ab", "-30,0 -18,-184 18,-184 30,0", 2, lit="none")
    for y in range(-170, 0, 20):
        p.line("#a29570", [(-24, y), (24, y)], 3)
    for x, y in ((-110, -46), (74, -92), (-60, -138), (112, 0)):
        p.blob(GREEN, [(x - 18, y + 4), (x - 12, y - 12), (x, y - 6), (x + 12, y - 14), (x + 20, y + 4), (x, y + 24)], lit="none")


@building(6)
def dinosaurs(p):
    p.poly("#a8755a", "-130,0 -44,-170 36,-170 118,0", 12, lit="left", lamp=0, dim=0.6)
    p.flat(ORANGE, "-46,-172 36,-172 26,-146 10,-156 2,-110 -14,-150 -30,-134", 4)
    p.blob(GREY, "-30,-186 -46,-216 -12,-248 26,-236 44,-206 20,-182", lit="none")
    # one looks round the corner
    p.bar(GREEN, "96,2 88,-76 60,-128", 42, curve=True)
    p.blob(GREEN, "84,-160 40,-164 4,-138 8,-118 46,-112 84,-118", lamp=0.3)
    p.dot(WHITE, 52, -146, 10)
    p.dot(INK, 49, -145, 5)
    p.line(INK, "10,-124 34,-122 54,-126", 3.5, curve=True)
    for x, y in ((106, -92), (112, -54), (116, -14)):
        p.poly(LEAF, [(x - 5, y + 13), (x + 20, y), (x - 5, y - 13)], 2, lit="none")
    for turn in (-160, -120, -90, -60, -20):
        with p.at(-104, -80, turn):
            p.blob(LIME, "0,0 24,-11 54,0 24,8", lit="none")
    p.bar(WOOD, "-104,0 -108,-40 -104,-78", 12, curve=True)


@building(7)
def graveyard(p):
    p.rect("#8c88ac", -62, -140, 124, 140, 4, lit="left")
    p.poly("#5a4f86", "-80,-132 0,-214 80,-132", 4)
    p.rect("#8c88ac", -20, -240, 40, 60, 3)
    p.poly("#5a4f86", "-30,-234 0,-286 30,-234", 3)
    p.line(GOLD, "0,-286 0,-312", 6)
    p.line(GOLD, "-11,-302 11,-302", 6)
    p.oval(YELLOW, 0, -150, 17, lit="none")
    arch(p, "#3d3360", 0, 48, 70)
    for x in list(range(-134, -66, 17)) + list(range(80, 150, 17)):
        p.poly(DARK, [(x - 4, 0), (x - 4, -56), (x, -68), (x + 4, -56), (x + 4, 0)], 1, lit="none")
    for y in (-46, -16):
        p.bar(DARK, [(-140, y), (-68, y)], 3)
        p.bar(DARK, [(72, y), (144, y)], 3)


@building(8)
def whispering_woods(p):
    for x, k in ((-84, 0.8), (84, 0.86), (0, 1)):
        with p.at(x, 0, 0, k):
            p.poly("#6d5a78", "-34,0 -20,-40 -20,-130 20,-130 20,-40 34,0 10,-8 -10,-8", 8, lit="left")
            p.blob("#4f8f86", "-78,-104 -84,-160 -50,-200 -30,-250 0,-268 34,-248 52,-198 84,-156 76,-102 30,-92 -30,-92", lamp=0.16)
    for x in (-14, 14):
        p.oval(YELLOW, x, -140, 12, 15, lit="none")
        p.dot(INK, x, -138, 4, 9)
    p.oval("#3a2f4a", 0, -62, 12, 18, lit="none")
    for x, c in ((-112, RED), (116, PURPLE)):
        toadstool(p, x, c)
    for x, y in ((-58, -48), (52, -30), (-126, -96)):
        p.oval("#d9fff0", x, y, 9, lit="none")


@building(9)
def mansion(p):
    p.rect("#6f5a8c", -110, -128, 220, 128, 4, lit="left")
    p.poly("#4a3b68", "-126,-122 -96,-176 96,-176 126,-122", 5)
    for x, top in ((-82, -196), (82, -226)):
        p.rect("#7d679c", x - 28, top, 56, -top, 3, lit="left")
        p.poly("#4a3b68", [(x - 40, top + 6), (x, top - 66), (x + 40, top + 6)], 3)
        p.rect(YELLOW, x - 11, top + 22, 22, 34, 10, lit="none")
    arch(p, "#3a2c52", 0, 46, 66)
    windows(p, YELLOW, (-82, -42, 42, 82), (-92,), (24, 34), 5)
    for x in (-82, -42, 42, 82):
        p.line("#4a3b68", [(x, -92), (x, -58)], 3)
    p.oval(YELLOW, 0, -146, 15, lit="none")
    # somebody lives here
    p.blob(WHITE, "18,-182 22,-220 40,-236 58,-222 62,-182 52,-192 40,-182 28,-192", lit="none")
    p.dot(INK, 34, -214, 4)
    p.dot(INK, 47, -214, 4)


@building(10)
def frozen_lake(p):
    for x, k in ((-118, 0.9), (120, 0.75)):
        with p.at(x, -6, 0, k):
            p.rect(BROWN, -8, -30, 16, 30, 2, lit="none")
            for y, w in ((-24, 46), (-76, 36), (-124, 26)):
                p.poly("#4f9f8c", [(-w, y), (0, y - 80), (w, y)], 5, lit="left")
            p.flat(WHITE, "0,-200 14,-170 2,-176 -14,-168", 3)
    p.poly("#e4f3fc", [(-92, 0, 2), (-92, -60, 60), (-50, -150, 50), (50, -150, 50), (92, -60, 60), (92, 0, 2)], 4, lit="left", lamp=0)
    for y, w in ((-48, 88), (-96, 74)):
        p.line("#9cc5e0", [(-w, y), (w, y)], 5)
    for x, y in ((-58, -48), (58, -48), (-30, -96), (34, -96), (0, -142)):
        p.line("#9cc5e0", [(x, y), (x, y + 46)], 5)
    p.poly("#cfe7f6", [(-44, 0, 1), (-44, -62, 40), (44, -62, 40), (44, 0, 1)], 3, lit="none")
    arch(p, "#4a7fb8", 0, 54, 56)
    p.flat("#9fdcf5", "-150,6 -90,-6 60,-8 150,4 90,22 -80,22", 8)


@building(11)
def stone_circle(p):
    STONE = "#b5b8cd"
    for x, h, lean in ((-122, 130, -5), (122, 140, 5)):
        with p.at(x, 0, lean):
            p.poly(STONE, [(-24, 0), (-22, -h * 0.9), (-8, -h), (18, -h * 0.96), (24, 0)], 7, lit="left", lamp=0)
    p.oval("#ffe9a3", 0, -88, 38, lit="none")
    for x in (-56, 56):
        p.rect(STONE, x - 22, -170, 44, 170, 6, lit="left", lamp=0)
        p.line("#7a63c9", [(x - 9, -120), (x, -138), (x + 9, -120)], 6)
        p.line("#7a63c9", [(x, -100), (x, -66)], 6)
    p.rect(STONE, -98, -212, 196, 46, 9)
    for x in range(-132, 140, 24):
        p.flat(LEAF, [(x - 14, 4), (x - 6, -16), (x, -2), (x + 8, -18), (x + 14, 4)], 2)


@building(12)
def dragon_castle(p):
    WALL = "#b3a9cf"
    for x, w, top in ((-96, 56, -176), (96, 56, -176)):
        p.rect(WALL, x - w / 2, top, w, -top, 3, lit="left")
        p.poly("#7f5fc0", [(x - w / 2 - 12, top + 6), (x, top - 76), (x + w / 2 + 12, top + 6)], 3)
        p.rect("#4d4272", x - 9, top + 26, 18, 32, 9, lit="none")
    with p.at(0, -128, 0, 1.25):
        for x, t in ((-26, -20), (28, 20)):
            with p.at(x, -54, t):
                p.poly(CREAM, "-7,4 0,-30 7,4", 2, lit="none")
        p.blob(GREEN, "-40,20 -46,-36 -16,-62 26,-62 48,-36 42,20 0,24", lamp=0.2)
        for x in (-18, 18):
            p.dot(YELLOW, x, -36, 10, 8)
            p.dot(INK, x, -36, 3, 7)
            p.dot(INK, x * 0.5, -10, 3)
    p.rect(WALL, -72, -116, 144, 116, 3, lit="left")
    for x in (-60, -20, 20, 60):
        p.rect(WALL, x - 12, -136, 24, 28, 3, lit="none")
    arch(p, "#4d4272", 0, 58, 74)
    for x in (-14, 0, 14):
        p.line("#8d84ad", [(x, -66), (x, 0)], 4)


@building(13)
def pirate_wreck(p):
    with p.at(0, -16, -7):
        for x, h in ((-36, 220), (50, 180)):
            p.rect(WOOD, x - 6, -h, 12, h, 2, lit="none")
            p.poly(CREAM, [(x - 50, -h + 20), (x + 50, -h + 20), (x + 42, -h + 100), (x + 10, -h + 84), (x - 42, -h + 106)], 4, lit="left", lamp=0)
        p.poly(DARK, "-36,-222 20,-214 12,-200 20,-188 -36,-184", 2, lit="none")
        p.dot(WHITE, -18, -204, 7)
        p.poly("#a8693f", "-140,-86 -108,-66 100,-66 140,-98 118,-6 92,34 -96,34 -124,-6", 8, lamp=0, dim=0.6)
        for y in (-40, -14, 10):
            p.line("#7d4a2a", [(-116, y), (112, y)], 3)
        for x in (-70, -18, 34, 84):
            p.oval(DARK, x, -30, 12, lit="none")
    p.flat("#f0dca6", "-150,26 -120,2 -40,12 30,0 100,12 150,26", 10)


@building(14)
def coral_reef(p):
    for x, k, c in ((-100, 1.1, PINK), (104, 1.2, ORANGE), (-44, 0.7, YELLOW)):
        with p.at(x, 6, 0, k):
            for line, w in (("0,0 0,-80 -8,-140", 20), ("0,-36 32,-70 38,-116", 15), ("0,-54 -36,-78 -44,-116", 15)):
                p.bar(c, line, w, curve=True)
    TOWER = "#e7c7a2"
    p.poly(TOWER, [(-36, 4), (-30, -120), (62, -120), (68, 4)], 4, lit="left")
    for x in (-22, 16, 54):
        p.rect(TOWER, x - 12, -142, 24, 28, 3, lit="none")
    with p.at(16, 4):
        arch(p, "#5d7f96", 0, 44, 62)
    p.blob("#c29cf0", "-92,6 -104,-34 -80,-58 -58,-50 -36,-58 -14,-34 -24,6", lamp=0.2)
    for x in (-78, -58, -38):
        p.line("#8d66c4", [(x, -36), (-58 + (x + 58) * 0.5, -4)], 5)
    with p.at(8, -196, -6):
        p.poly(ORANGE, "-34,0 -64,-24 -56,0 -64,24", 4, lit="none")
        p.blob(YELLOW, "-40,0 -8,-28 30,-22 50,0 30,22 -8,28")
        p.dot(WHITE, 26, -6, 9)
        p.dot(INK, 28, -6, 4)
    for x, y, r in ((76, -214, 9), (84, -240, 6)):
        p.oval("#d8f6ff", x, y, r, lit="none")


@building(15)
def hero_lab(p):
    p.poly("#dfe9f2", [(-118, 0, 3), (-118, -70, 60), (-60, -150, 60), (60, -150, 60), (118, -70, 60), (118, 0, 3)], 6, lit="left")
    p.oval(SKY, 0, -82, 50, lamp=0)
    p.flat(RED, "6,-116 -26,-76 -4,-76 -10,-46 26,-90 4,-90", 1)
    for x in (-86, 86):
        p.oval(SKY, x, -48, 17, lit="none")
    p.rect(GUN, -30, -26, 60, 26, 4, lit="none")
    p.rect("#c3d2e0", -20, -190, 40, 46, 4)
    p.poly(RED, "-58,-186 58,-186 44,-206 -44,-206", 5)
    p.bar(GUN, "0,-206 0,-240", 6)
    p.oval(YELLOW, 0, -246, 11)
    for x in (-118, 118):
        p.rect(YELLOW, x - 12, -30, 24, 30, 4)


@building(16)
def space_club(p):
    p.poly("#5b4bb8", [(-120, 0, 3), (-120, -90, 20), (120, -90, 20), (120, 0, 3)], 6, lit="left")
    p.oval("#8f7bf2", 0, -150, 78, 76)
    for y, r in ((-190, 62), (-160, 76), (-126, 74)):
        p.line("#c9bdfd", [(-r, y), (0, y + 11), (r, y)], 4, curve=True)
    for x in (-40, 0, 40):
        p.line("#c9bdfd", [(x * 0.4, -222), (x * 1.25, -150), (x * 0.9, -90)], 4, curve=True)
    p.dot(WHITE, -28, -186, 12)
    arch(p, "#241c5c", 0, 56, 60, 10)
    for x, c in ((-84, PINK), (84, TEAL)):
        p.rect(DARK, x - 21, -72, 42, 66, 5, lit="none")
        p.oval(c, x, -52, 10, lit="none")
        p.oval(c, x, -24, 15, lit="none")
    for x, t, c in ((-66, -28, PINK), (66, 28, YELLOW)):
        with p.at(x, -214, t):
            p.flat(c, "-7,0 7,0 26,-64 -26,-64", 2, alpha=0.6)


@building(17)
def casino(p):
    p.rect("#c93f63", -118, -130, 236, 130, 6, lit="left")
    p.rect(GOLD, -130, -144, 260, 22, 6)
    arch(p, "#5c1b3a", 0, 60, 74)
    for x in (-80, 80):
        p.rect(WHITE, x - 21, -92, 42, 56, 5, lit="none")
        p.flat(RED if x < 0 else INK, around(x, -64, 17, 12, 17, 12), 2)
    # dice on the roof
    with p.at(-36, -186, -12):
        p.rect(WHITE, -36, -36, 72, 72, 12)
        for x, y in ((-17, -17), (17, -17), (0, 0), (-17, 17), (17, 17)):
            p.dot(INK, x, y, 6)
    with p.at(44, -178, 10):
        p.rect(RED, -30, -30, 60, 60, 11)
        for x, y in ((-13, -13), (0, 0), (13, 13)):
            p.dot(WHITE, x, y, 6)
    for i in range(12):
        p.dot(YELLOW, -114 + i * 20.7, -133, 5)


@building(18)
def alien_ship(p):
    for x in (-74, 0, 74):
        p.bar(STEEL, [(x, -70), (x * 1.35, 0)], 9)
        p.oval(GUN, x * 1.35, 2, 15, 7, lit="none")
    p.flat("#d7ff9a", "-24,-70 24,-70 46,0 -46,0", 3, alpha=0.6)
    p.oval("#9ff0d0", 0, -150, 66, 62, lit="left")
    p.oval(LIME, 0, -146, 26, 30, lit="none")
    for x in (-10, 10):
        p.dot(INK, x, -146, 7, 9)
    p.blob("#a9a2d4", "-142,-98 -90,-130 0,-140 90,-130 142,-98 80,-66 0,-58 -80,-66", lamp=0.2)
    for x in (-100, -52, 0, 52, 100):
        p.oval((YELLOW, PINK, LIME, PINK, YELLOW)[(x + 100) // 50 % 5], x, -94 + abs(x) * -0.04, 11, lit="none")


@building(19)
def block_world(p):
    def block(x, y, c, s=50):
        p.rect(c, x, y, s, s, 1, lamp=0.24, dim=1)
    for x, y in ((-100, -50), (-50, -50), (50, -50), (-100, -100), (-50, -100), (0, -100), (50, -100)):
        block(x, y, WOOD)
    p.rect("#5c3a24", 0, -50, 50, 50, 1, lit="none")
    p.box(GOLD, 36, -28, 7, 7, 0)
    p.rect(SKY, -88, -88, 34, 34, 1, lit="none")
    for x in range(-120, 81, 40):
        p.rect(RED, x, -126, 40, 28, 1, lit="none")
    for x in range(-100, 61, 40):
        p.rect("#c93a36", x, -152, 40, 28, 1, lit="none")
    for x in range(-80, 41, 40):
        p.rect(RED, x, -178, 40, 28, 1, lit="none")
    for y in (-34, -68):
        block(108, y, BROWN, 34)
    for x, y in ((80, -102), (114, -102), (148, -102), (97, -136), (131, -136)):
        block(x, y, GREEN, 34)


@building(20)
def theme_park(p):
    for x in (-70, 70):
        p.bar(GUN, [(0, -140), (x, 0)], 10)
    for i in range(8):
        a = math.radians(i * 45 + 10)
        p.line(GREY, [(0, -140), (112 * math.cos(a), -140 + 112 * math.sin(a))], 6)
    p.ring(PINK, 0, -140, 112, 112, 10)
    p.oval(YELLOW, 0, -140, 18)
    for i in range(8):
        a = math.radians(i * 45 + 10)
        x, y = 112 * math.cos(a), -140 + 112 * math.sin(a)
        p.poly((RED, SKY, LIME, ORANGE)[i % 4], [(x - 18, y, 3), (x + 18, y, 3), (x + 14, y + 23, 9), (x - 14, y + 23, 9)], 3)
        p.line(INK, [(x, y - 4), (x, y + 4)], 4)
    for i in range(4):
        x = -132 + i * 22
        p.poly(RED if i % 2 == 0 else WHITE, [(x + 10, -54), (x + 22, 0), (x, 0)], 1, lit="none")
    p.poly(RED, "-146,-46 -88,-96 -30,-46", 3)
    p.rect(WHITE, -136, -48, 96, 48, 2)
    p.box(RED, -110, -48, 20, 48, 0)
    p.box(RED, -66, -48, 20, 48, 0)


@building(21)
def eight_bit(p):
    def row(y, text, key, s=17):
        for i, c in enumerate(text):
            if c != ".":
                p.box(key[c], (i - len(text) / 2) * s, y, s + 0.6, s + 0.6, 0)
    p.rect("#7c6fe0", -110, -112, 220, 112, 1, lamp=0.14)
    for x in range(-110, 110, 44):
        p.rect("#7c6fe0", x + 5, -140, 34, 34, 1, lit="none")
    p.rect(INK, -26, -60, 52, 60, 1, lit="none")
    for x in (-70, 70):
        p.rect(YELLOW, x - 17, -84, 34, 34, 1, lit="none")
        p.box(INK, x - 3, -78, 7, 12, 0)
        p.box(INK, x - 3, -62, 7, 6, 0)
    p.flat(INK, "-104,-262 104,-262 104,-134 -104,-134", 10)
    for i, line in enumerate(("..o.....o..", "...o...o...", "..ooooooo..", ".oo.ooo.oo.", "ooooooooooo", "o.ooooooo.o")):
        row(-252 + i * 17, line, {"o": LIME})


@building(22)
def computer(p):
    p.rect("#d9d5c6", -84, -226, 168, 226, 10, lit="left")
    p.rect(DARK, -64, -206, 128, 30, 5, lit="none")
    p.box("#8d897a", -54, -194, 82, 7, 2)
    p.rect("#c3bfae", -64, -164, 128, 24, 4, lit="none")
    p.dot(GREEN, 50, -152, 6)
    p.oval(DARK, 0, -82, 46, lit="none")
    for i in range(5):
        with p.at(0, -82, i * 72):
            p.blob(STEEL, "0,-4 18,-34 34,-26 24,-6", lit="none")
    p.oval(GREY, 0, -82, 11, lit="none")
    arch(p, "#3a5a4c", 0, 34, 28, 6)
    for x, y in ((-108, 0), (108, 0)):
        p.rect(LEAF, x - 22, -62, 44, 62, 3)
        for i in range(4):
            p.box(GOLD, x - 17 + i * 10, -10, 6, 10, 0)
        p.rect(DARK, x - 13, -50, 26, 28, 2, lit="none")


@building(23)
def mouth(p):
    p.blob("#f08a9c", "-134,-10 -128,-110 -76,-160 -26,-178 0,-158 26,-178 76,-160 128,-110 134,-10 60,16 -60,16", lamp=0.2)
    p.blob("#8f2f45", "-104,-20 -96,-92 -50,-122 50,-122 96,-92 104,-20 50,-4 -50,-4", lit="none")
    p.blob("#f2677f", "-58,-8 -44,-44 0,-52 44,-44 58,-8 0,2", lit="none")
    p.line("#d84a63", "0,-44 0,-6", 4)
    for x, h in ((-70, 30), (-35, 36), (0, 38), (35, 36), (70, 30)):
        p.rect(WHITE, x - 16, -124 + abs(x) * 0.2, 32, h, 8, lit="none")
    for x in (-78, 78):
        p.rect(WHITE, x - 15, -34, 30, 28, 8, lit="none")
    # a toothbrush leans on it
    with p.at(112, -100, 18):
        p.rect(TEAL, -8, -70, 16, 170, 7)
        for y in range(-68, -14, 13):
            p.rect(WHITE, -30, y, 24, 11, 2, lit="none")


@building(24)
def backyard(p):
    for x in range(-130, 131, 37):
        p.poly(WHITE, [(x - 15, 0), (x - 15, -66), (x, -86), (x + 15, -66), (x + 15, 0)], 2, lit="left")
    for y in (-52, -20):
        p.rect(WHITE, -146, y, 292, 11, 3, lit="none")
    # a bird house on a pole, and a flower as tall as a tree
    p.rect(WOOD, -52, -130, 16, 130, 3)
    p.rect(SKY, -88, -214, 88, 84, 4, lit="left")
    p.poly(RED, "-104,-206 -44,-262 16,-206", 4)
    p.oval(DARK, -44, -178, 17, lit="none")
    p.bar(YELLOW, "-44,-150 -44,-142", 6)
    p.bar(LEAF, "78,0 70,-90 78,-170", 12, curve=True)
    for t in (-150, -30):
        with p.at(74, -66, t):
            p.blob(GREEN, "0,0 24,-14 58,0 24,12", lamp=0.3)
    for i in range(9):
        with p.at(78, -186, i * 40):
            p.blob(YELLOW, "0,-16 15,-40 0,-60 -15,-40", lit="none")
    p.oval(BROWN, 78, -186, 23)


@building(25)
def limbo(p):
    p.poly("#a29ab8", "-92,0 -76,-34 76,-34 92,0", 4)
    p.ring("#b8b0cc", 0, -134, 84, 96, 24)
    p.dot("#7d5fd0", 0, -134, 74, 86)
    p.dot("#a98bf0", 0, -134, 54, 64)
    p.dot("#d6c3ff", 0, -134, 32, 40)
    p.line(WHITE, "-40,-156 -10,-186 34,-164 38,-116 0,-94 -28,-116 -12,-146 12,-140", 5, curve=True)
    for i in range(8):
        a = math.radians(i * 45 + 22)
        p.dot("#7a7294", 85 * math.cos(a), -134 + 97 * math.sin(a), 6)
    for x, y, k in ((-122, -80, 1), (120, -170, 0.8), (116, -50, 0.7)):
        with p.at(x, y, 0, k):
            p.poly("#a29ab8", "-24,-6 -8,22 20,8 26,-8", 4, lamp=0.3)


@building(26)
def sky_islands(p):
    p.poly("#a9784f", "-104,-70 104,-70 62,-30 40,-32 10,14 -20,-26 -58,-30", 8, lamp=0, dim=0.5)
    p.poly(GREEN, "-120,-92 120,-92 112,-64 70,-58 30,-66 -20,-56 -70,-64 -112,-62", 9, lamp=0.3, dim=1)
    for x in (-52, -18, 18, 52):
        p.rect(CREAM, x - 9, -164, 18, 74, 3, lit="left")
    p.rect(CREAM, -74, -184, 148, 22, 3, lit="none")
    p.poly("#5fa8ec", "-86,-182 0,-242 86,-182", 4)
    p.oval(GOLD, 0, -202, 10, lit="none")
    for x, y, k in ((-96, 8, 0.6), (92, 4, 0.66)):
        with p.at(x, y, 0, k):
            p.blob(WHITE, "-90,24 -84,0 -50,-8 -30,-36 14,-40 44,-20 78,-16 94,8 88,26", lamp=0, dim=0.72)


@building(27)
def inferno(p):
    p.poly("#8d3f3f", "-130,0 -116,-110 -70,-160 70,-160 116,-110 130,0", 10, lit="left", lamp=0)
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            p.poly(CREAM, [(56, -140, 6), (96, -170, 30), (118, -240, 2), (80, -214, 20), (40, -168, 6)], 8, lit="left")
            p.flat(YELLOW, "22,-120 66,-138 58,-108 28,-104", 4)
            p.flat(INK, "38,-126 50,-130 46,-110", 2)
    p.poly("#2f1722", [(-62, 0, 1), (-66, -58, 26), (0, -90, 40), (66, -58, 26), (62, 0, 1)], 6, lit="none")
    p.flat(ORANGE, "-44,0 -40,-34 -24,-20 -8,-58 10,-26 26,-44 42,0", 4)
    p.flat(YELLOW, "-24,0 -8,-30 8,-10 20,-22 26,0", 4)
    for x in (-40, -14, 14, 40):
        p.flat(WHITE, [(x - 9, -72 + abs(x) * 0.2), (x + 9, -72 + abs(x) * 0.2), (x, -50 + abs(x) * 0.2)], 1)


@building(28)
def factory(p):
    for x, h in ((60, 230), (100, 200)):
        p.rect("#c77f5a", x - 15, -h, 30, h, 2, lit="left")
        p.rect(WHITE, x - 17, -h + 18, 34, 13, 1, lit="none")
        p.blob(WHITE, [(x - 10, -h - 6), (x - 30, -h - 22), (x - 10, -h - 42), (x + 14, -h - 34), (x + 20, -h - 14)], lit="none")
    p.poly("#e09a5c", "-126,0 -126,-120 -80,-164 -80,-120 -34,-164 -34,-120 12,-164 12,-120 126,-120 126,0", 2, lit="left", lamp=0, dim=0.7)
    for x in (-103, -57, -11):
        p.flat(SKY, [(x + 19, -124), (x + 19, -148), (x - 8, -124)], 1)
    cog(p, 70, -72, 36, TEAL, 8)
    p.rect(DARK, -104, -78, 96, 78, 4, lit="none")
    for i in range(6):
        p.flat(YELLOW, [(-104 + i * 16, -78), (-96 + i * 16, -78), (-102 + i * 16, -66), (-104 + i * 16, -66)], 0)
    p.rect(RED, -74, -38, 36, 38, 4)
    p.rect(YELLOW, -60, -38, 9, 38, 0, lit="none")


@building(29)
def studio(p):
    p.rect("#3f6f74", -110, -118, 220, 118, 6, lit="left")
    windows(p, "#bff5d0", (-80, -46, 46, 80), (-96, -54), (24, 26))
    arch(p, "#1f3f44", 0, 42, 60, 8)
    # a monitor for a roof
    p.rect(GREY, -18, -142, 36, 30, 2)
    p.rect(DARK, -92, -256, 184, 122, 10)
    p.rect("#173a34", -80, -244, 160, 98, 5, lit="none")
    for y, spans in ((-230, ((-68, 40), (-20, 60))), (-210, ((-54, 70),)), (-190, ((-54, 30), (-16, 50))), (-170, ((-68, 52),))):
        for x, w in spans:
            p.box("#5fe38d" if w != 50 else YELLOW, x, y, w, 9, 2)
    p.box(WHITE, -8, -172, 11, 13, 0)


@building(30)
def fortress(p):
    for x, top in ((-92, -188), (92, -188)):
        p.rect("#8b7a9c", x - 34, top, 68, -top, 3, lit="left")
        for dx in (-38, -11, 16):
            p.rect("#8b7a9c", x + dx, top - 22, 22, 28, 2, lit="none")
        p.poly(RED, [(x - 15, top + 40), (x + 15, top + 40), (x + 15, top + 96), (x, top + 82), (x - 15, top + 96)], 2, lit="none")
    # his face is the gate house
    p.poly("#9a88ad", "-66,0 -66,-180 -40,-222 40,-222 66,-180 66,0", 8, lit="left")
    for x in range(-44, 45, 29):
        p.poly(GOLD, [(x - 14, -214), (x, -258 + abs(x) * 0.4), (x + 14, -214)], 2)
    p.rect(GOLD, -52, -220, 104, 17, 4)
    for flip in (False, True):
        with p.at(0, 0, flip=flip):
            p.flat(YELLOW, "8,-150 46,-168 44,-138 14,-134", 4)
            p.dot(INK, 28, -149, 5)
    p.poly("#3c2c4c", [(-42, 0, 1), (-42, -84, 24), (42, -84, 24), (42, 0, 1)], 4, lit="none")
    for x in (-28, -9, 10, 29):
        p.flat(WHITE, [(x - 9, -98), (x + 9, -98), (x, -74)], 1)
