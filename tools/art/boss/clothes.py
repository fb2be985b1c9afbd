"""Clothes and shoes."""
from boss.wardrobe import wear
from picture import *

TRUNK = [(-22, -58, 6), (22, -58, 6), (44, -44, 14), (52, 8, 20), (47, 54, 12), (-47, 54, 12), (-52, 8, 20), (-44, -44, 14)]
LONG = [(-22, -58, 6), (22, -58, 6), (44, -44, 14), (48, 0, 20), (58, 70, 8), (-58, 70, 8), (-48, 0, 20), (-44, -44, 14)]


def nothing(p):
    pass


def both(*draws):
    def draw(p):
        for one in draws:
            if one:
                one(p)
    return draw


# ---- sleeves, trousers, shoes ----

def sleeve(colour, cuff=None, cuff_width=9, stripe=None):
    def draw(p):
        p.poly(colour, [(-8, -17), (30, -16, 10), (34, 0, 10), (30, 16, 10), (-8, 17)], 4, lamp=0, dim=0.62)
        if stripe:
            p.flat(stripe, [(8, -15), (17, -15), (17, 15), (8, 15)], 1)
        if cuff:
            p.rect(cuff, -14, -16, cuff_width, 32, 3, lamp=0, dim=0.7)
    return draw


def short_sleeve(colour, hem=None):
    return lambda p: (p.poly(colour, [(8, -18), (31, -16, 10), (35, 0, 10), (31, 16, 10), (8, 18)], 4, lamp=0, dim=0.62), p.line(hem or shade(colour, 0.4), [(14, -15), (14, 15)], 3))


def wide_sleeve(colour, trim=None):
    return lambda p: (p.poly(colour, [(-12, -26), (30, -16, 10), (34, 0, 10), (30, 16, 10), (-12, 26)], 5, lamp=0, dim=0.62), p.line(trim or shade(colour, 0.4), [(-7, -22), (-7, 22)], 5))


def glove(colour, sleeve_=None):
    """A paw, mitten or gauntlet over the hand; only the fingers' tips show."""
    def draw(p):
        if sleeve_:
            sleeve_(p)
        p.rect(colour, -15, -18, 17, 36, 7, lamp=0, dim=0.66)
    return draw


def trousers(colour, cuff=None):
    def draw(p):
        p.poly(colour, [(-19, -34), (19, -34), (17, 10), (-17, 10)], 5, lamp=0, dim=0.72)
        p.line(shade(colour, 0.4), [(0, -26), (0, 2)], 2.4)
        if cuff:
            p.rect(cuff, -20, 3, 40, 9, 3, lamp=0, dim=1)
    return draw


def shorts(colour, hem=None):
    return lambda p: (p.poly(colour, [(-20, -34), (20, -34), (22, -9), (-22, -9)], 5, lamp=0, dim=0.72), p.line(hem or shade(colour, 0.4), [(-18, -13), (18, -13)], 3))


def stocking(colour, ring=None):
    def draw(p):
        p.rect(colour, -13, -34, 26, 46, 5, lamp=0, dim=0.8)
        for y in (-22, -10, 2) if ring else ():
            p.box(ring, -12, y, 24, 6, 0.5)
    return draw


def shoe(colour, sole="#4a4257", extra=None):
    def draw(p):
        p.blob(colour, [(14, -6), (18, 14), (14, 26), (-16, 26), (-33, 22), (-31, 8), (-14, 2), (-4, -6)], lamp=0, dim=0.6)
        p.rect(sole, -33, 22, 52, 8, 3, lit="none")
        p.dot(light(colour, 0.6), -20, 10, 5, 2.6)
        if extra:
            extra(p)
    return draw


def sandal(colour):
    return lambda p: (p.rect(colour, -33, 23, 52, 8, 3, lit="none"), p.bar(colour, [(-14, 22), (-8, 8), (10, 10)], 6, curve=True))


def laces(colour=WHITE):
    return lambda p: [p.line(colour, [(x, 4), (x + 8, 10)], 3) for x in (-14, -6)]


# ---- emblems on the chest ----

def starry(colour=YELLOW, r=17, y=-8):
    return lambda p: p.poly(colour, [((r if i % 2 == 0 else r * 0.45) * math.sin(i * math.pi / 5), y - (r if i % 2 == 0 else r * 0.45) * math.cos(i * math.pi / 5)) for i in range(10)], 1, lit="none")


def heart(colour=RED, y=-8, r=15):
    return lambda p: p.blob(colour, [(0, y - r * 0.45), (r * 0.6, y - r), (r * 1.1, y - r * 0.3), (0, y + r), (-r * 1.1, y - r * 0.3), (-r * 0.6, y - r)], lit="none")


def bolt(colour=YELLOW):
    return lambda p: p.poly(colour, [(4, -32), (-16, -4), (-3, -4), (-8, 18), (16, -12), (2, -12), (12, -32)], 1, lit="none")


def skull(colour=WHITE):
    return lambda p: (p.blob(colour, [(-15, -16), (0, -28), (15, -16), (10, 0), (-10, 0)], lit="none"), p.dot(INK, -6, -14, 4), p.dot(INK, 6, -14, 4), p.line(INK, [(-4, -3), (-4, 1)], 2), p.line(INK, [(4, -3), (4, 1)], 2))


def words(colour, *lines):
    return lambda p: [p.line(colour, line, 6) for line in lines]


ONE = words(WHITE, [(-7, -16), (2, -24), (2, 8)])
TWO = words(WHITE, [(-10, -16), (0, -24), (10, -15), (-10, 8), (11, 8)])


def stripes(colour, *ys):
    return lambda p: [p.flat(colour, [(-47 - y * 0.06, y), (47 + y * 0.06, y), (48 + y * 0.06, y + 9), (-48 - y * 0.06, y + 9)], 1) for y in ys or (-28, -8, 12, 32)]


def spots(colour, r=5, rows=((-30, -16), (12, -22), (-10, 4), (28, 2), (-34, 18), (8, 26), (32, 30), (-18, 38))):
    return lambda p: [p.dot(colour, x, y, r) for x, y in rows]


def buttons(colour=GOLD, *ys):
    return lambda p: [(p.dot(INK, 0, y, 4.4), p.dot(colour, 0, y, 3)) for y in ys or (-24, -4, 16, 36)]


def belt(colour, buckle=GOLD, y=30):
    return lambda p: (p.poly(colour, [(-50, y), (50, y), (49, y + 13), (-49, y + 13)], 2, lit="none"), p.rect(buckle, -9, y - 2, 18, 17, 3, lit="none"))


def beads(*colours, y=-46):
    return lambda p: [p.oval(colours[i % len(colours)], -32 + 8 * i, y + 16 * math.sin(math.pi * i / 8), 5.4, lit="none") for i in range(9)]


def badge(colour=GOLD):
    return lambda p: p.poly(colour, [(20, -26), (36, -26), (35, -12), (28, -5), (21, -12)], 2, lit="none")


def bow_tie(colour=RED):
    return lambda p: ([p.poly(colour, [(0, -46), (s * 17, -56), (s * 17, -36)], 2, lit="none") for s in (-1, 1)], p.oval(colour, 0, -46, 5, lit="none"))


def scarf(colour):
    return lambda p: (p.blob(colour, [(-36, -58), (0, -48), (36, -58), (36, -42), (0, -32), (-36, -42)], lit="none"), p.poly(colour, [(12, -40), (28, -42), (30, -2), (14, -2)], 3, lamp=0, dim=0.8))


def chain(colour=GOLD, charm=None):
    return lambda p: (p.line(INK, [(-26, -54), (0, -18), (26, -54)], 8, curve=True), p.line(colour, [(-26, -54), (0, -18), (26, -54)], 4.4, curve=True), (charm or starry(colour, 11, -12))(p))


# ---- the trunk ----

def shirt(colour, *extras, collar=None, cut=TRUNK):
    def draw(p):
        p.poly(colour, cut, 8, lamp=0, dim=0.74)
        for extra in extras:
            if extra:
                extra(p)
        if collar:
            for s in (-1, 1):
                p.poly(collar, [(0, -48), (s * 22, -61), (s * 27, -44), (s * 11, -36)], 2, lit="none")
        else:
            p.flat(shade(colour, 0.42), [(-20, -57), (20, -57), (12, -48), (0, -45), (-12, -48)], curve=True)
    return draw


def suit(jacket, shirt_=WHITE, tie=RED, button=GOLD, extra=None):
    def draw(p):
        p.poly(jacket, TRUNK, 8, lamp=0, dim=0.74)
        p.poly(shirt_, [(-20, -58), (20, -58), (0, 8)], 2, lit="none")
        p.flat(shade(shirt_, 0.2), [(-15, -54), (15, -54), (6, -42), (-6, -42)], 2)
        if tie:
            p.poly(tie, [(-6, -50), (6, -50), (4, -40), (10, -8), (0, 4), (-10, -8), (-4, -40)], 1, lamp=0, dim=0.6)
        for side in (-1, 1):
            p.poly(light(jacket, 0.14), [(side * 16, -59), (side * 27, -55), (side * 31, -30), (side * 22, -27), (side * 2, 12)], 2, lit="none")
        p.line(INK, [(0, 12), (0, 52)], 2.6)
        p.dot(INK, 7, 24, 4)
        p.dot(button, 7, 24, 2.6)
        if extra:
            extra(p)
        else:
            p.flat(WHITE, [(24, -18), (38, -18), (35, -26), (30, -22), (26, -27)], 1)
            p.line(shade(jacket, 0.5), [(23, -17), (39, -17)], 3)
    return draw


def coat(colour, inner, *extras):
    """Open in front."""
    def draw(p):
        p.poly(inner, TRUNK, 8, lamp=0, dim=0.74)
        for extra in extras:
            if extra:
                extra(p)
        for s in (-1, 1):
            p.poly(colour, [(s * 14, -60), (s * 26, -57), (s * 46, -42, 14), (s * 54, 10), (s * 58, 70), (s * 22, 70), (s * 16, 0)], 5, lamp=0, dim=0.78)
            p.poly(light(colour, 0.2), [(s * 14, -60), (s * 26, -57), (s * 32, -26), (s * 17, -6)], 2, lit="none")
    return draw


def vest(colour, under, *extras):
    def draw(p):
        p.poly(under, TRUNK, 8, lamp=0, dim=0.8)
        for extra in extras:
            if extra:
                extra(p)
        for s in (-1, 1):
            p.poly(colour, [(s * 20, -59), (s * 42, -46, 10), (s * 51, 8), (s * 47, 50), (s * 6, 54), (s * 4, 0)], 5, lamp=0, dim=0.74)
    return draw


def overall(colour, under, *extras):
    def draw(p):
        p.poly(under, TRUNK, 8, lamp=0, dim=1)
        p.poly(colour, [(-27, -26), (27, -26), (32, 2), (51, 10), (46, 54, 12), (-46, 54, 12), (-51, 10), (-32, 2)], 5, lamp=0, dim=0.7)
        for s in (-1, 1):
            p.line(INK, [(s * 22, -22), (s * 28, -54)], 11)
            p.line(colour, [(s * 22, -22), (s * 28, -54)], 6)
            p.oval(GOLD, s * 21, -20, 5, lit="none")
        p.rect(light(colour, 0.12), -13, -8, 26, 20, 4, lit="none")
        for extra in extras:
            extra(p)
    return draw


def dress(colour, *extras, sash=None, hem=None):
    def draw(p):
        p.poly(colour, [(-18, -54, 6), (18, -54, 6), (34, -48, 10), (34, -4, 10), (60, 66, 8), (-60, 66, 8), (-34, -4, 10), (-34, -48, 10)], 8, lamp=0, dim=0.74)
        for x in (-26, 0, 26):
            p.line(shade(colour, 0.35), [(x * 0.7, 14), (x * 1.3, 58)], 3)
        if hem:
            p.flat(hem, [(-57, 54), (57, 54), (60, 65), (-60, 65)], 3)
        if sash:
            p.poly(sash, [(-35, -8), (35, -8), (38, 5), (-38, 5)], 3, lit="none")
        p.flat(shade(colour, 0.42), [(-16, -53), (16, -53), (9, -42), (-9, -42)], 4)
        for extra in extras:
            extra(p)
    return draw


def robe(colour, trim=None, *extras):
    def draw(p):
        p.poly(colour, LONG, 8, lamp=0, dim=0.78)
        p.line(shade(colour, 0.4), [(0, -40), (0, 66)], 3)
        if trim:
            p.line(trim, [(-17, -56), (0, -34), (17, -56)], 7)
            p.flat(trim, [(-57, 58), (57, 58), (58, 68), (-58, 68)], 2)
        for extra in extras:
            extra(p)
    return draw


def fur(colour, belly, *extras):
    """The body of an animal."""
    return lambda p: (p.poly(colour, TRUNK, 12, lamp=0, dim=0.78), p.flat(belly, [(0, -34), (24, -26), (33, 8), (24, 40), (0, 46), (-24, 40), (-33, 8), (-24, -26)], curve=True), [extra(p) for extra in extras])


def plates(colour, trim, *extras):
    """Armour, or the shell of a machine."""
    return lambda p: (p.poly(colour, TRUNK, 10, lamp=0.14, dim=0.7), p.line(shade(colour, 0.5), [(-50, 8), (0, 18), (50, 8)], 3.4, curve=True), p.poly(trim, [(-49, 30), (49, 30), (47, 46), (-47, 46)], 3, lit="none"),
                      [p.dot(shade(colour, 0.55), s * 38, y, 3.4) for s in (-1, 1) for y in (-34, -6)], [extra(p) for extra in extras])


def panel(*lamps):
    return lambda p: (p.rect("#33405c", -22, -28, 44, 30, 5, lit="none"), [p.dot(c, -13 + 13 * i, -20, 4) for i, c in enumerate(lamps)], p.line("#6ff0ff", [(-14, -6), (-5, -6), (0, -13), (5, -3), (15, -6)], 2.6))


def bones(colour="#f0ecdf"):
    return lambda p: (p.poly("#3b364c", TRUNK, 10, lit="none"), p.line(colour, [(0, -48), (0, 44)], 7), [p.line(colour, [(-w, y - 3), (0, y + 3), (w, y - 3)], 6, curve=True) for w, y in ((32, -30), (34, -14), (30, 2), (22, 16))])


def block(colour, extra=None):
    def draw(p):
        p.poly(colour, [(-50, -58), (50, -58), (50, 54), (-50, 54)], 1, lamp=0, dim=0.86)
        for x, y, c in ((-44, -50, 0.25), (10, -34, -0.2), (26, 12, 0.25), (-30, 20, -0.2), (-8, -10, 0.25), (30, -52, -0.2)):
            p.box(light(colour, c) if c > 0 else shade(colour, -c), x, y, 14, 14, 0)
        if extra:
            extra(p)
    return draw


# ---- on the back ----

def cape(colour, inner=None):
    return lambda p: (p.blob(colour, [(-30, -62), (30, -62), (66, -10), (88, 70), (44, 62), (0, 74), (-44, 62), (-88, 70), (-66, -10)], lamp=0, dim=0.7), [p.line(shade(inner or colour, 0.35), [(x * 0.5, -30), (x, 56)], 4) for x in (-46, 46)])


def wings(colour, kind="bird"):
    def draw(p):
        for s in (-1, 1):
            if kind == "bat":
                p.poly(colour, [(s * 30, -40), (s * 74, -80), (s * 104, -60), (s * 98, -8), (s * 80, -20), (s * 72, 12), (s * 56, -2), (s * 36, 22)], 4, lamp=0, dim=0.7)
            elif kind == "insect":
                p.blob(colour, [(s * 30, -30), (s * 66, -80), (s * 104, -70), (s * 96, -24), (s * 50, -8)], lit="none")
                p.blob(colour, [(s * 34, -4), (s * 84, -4), (s * 90, 30), (s * 60, 40)], lit="none")
            else:
                p.blob(colour, [(s * 30, -36), (s * 62, -82), (s * 102, -76), (s * 104, -44), (s * 92, -36), (s * 98, -14), (s * 80, -8), (s * 82, 12), (s * 56, 14), (s * 34, 8)], lamp=0, dim=0.72)
                for x, y in ((70, -50), (64, -28), (58, -8)):
                    p.line(shade(colour, 0.3), [(s * x, y), (s * (x + 22), y - 8)], 3)
    return draw


def tail(colour, tip=None, thick=14):
    return lambda p: (p.bar(colour, [(30, 44), (64, 52), (88, 26), (80, -12)], thick, curve=True), p.oval(tip or colour, 80, -16, thick * 0.72, lit="none"))


def pack(colour):
    return lambda p: (p.rect(colour, -62, -52, 124, 84, 14, lamp=0.12, dim=0.75), p.line(shade(colour, 0.4), [(-56, -20), (56, -20)], 3))


def tanks(colour):
    return lambda p: [p.rect(colour, x, -66, 30, 96, 13, lamp=0.14, dim=0.74) for x in (-66, 36)]


def shell(colour, ring=None):
    return lambda p: (p.blob(colour, [(0, -76), (62, -56), (80, 0), (62, 54), (0, 68), (-62, 54), (-80, 0), (-62, -56)], lamp=0.1, dim=0.78), p.ring(ring or shade(colour, 0.3), 0, 0, 66, 58, 5))


def legs(colour):
    """Two more pairs of them."""
    return lambda p: [p.bar(colour, [(s * 40, y), (s * 78, y - 16), (s * 98, y + 12)], 9, curve=True) for s in (-1, 1) for y in (-24, 14)]


# ---- the clothes ----

def clothes(names, front, arm=None, leg=None, back=None):
    wear("Clothes", names, ShirtFront01=front, SleeveLeft01=arm or nothing, PantsLeft01=leg or nothing, Back=back)


def office(names, colour, tie, legs_=None, shirt_=WHITE, extra=None, back=None):
    clothes(names, suit(colour, shirt_, tie, extra=extra), sleeve(colour, shirt_, 7), trousers(legs_ or shade(colour, 0.2)), back)


def tee(names, colour, legs_, *extras, back=None):
    clothes(names, shirt(colour, *extras), short_sleeve(colour), trousers(legs_), back)


def animal(names, colour, belly, *extras, back=None, paw=None):
    clothes(names, fur(colour, belly, *extras), glove(paw or colour, sleeve(colour)), trousers(colour), back)


wear("Clothes", "None", ShirtFront01=nothing, SleeveLeft01=nothing, SleeveRight01=nothing, PantsLeft01=shorts("#f2f2f7", RED), PantsRight01=shorts("#f2f2f7", RED), Back=nothing)

# Town
office("DozOffice", "#5a63b8", RED, "#454d92")
office("JackStuckUp", "#8a5aa8", "#f2c14e", "#6b4488", shirt_="#ffe9f2", extra=bow_tie("#f2c14e"))
clothes("HeatherGossip", dress("#f2708a", beads(WHITE), sash="#c8405e"), short_sleeve("#f2708a"), nothing)
tee("SamFreaky", "#6f8f4a", "#6b5a4a", stripes("#4f6a34"))
office("DaveLegal", "#4a4f63", "#5a9fe0")
office("RosenbergVP", "#8f8a7a", "#3fa653", "#6b6658")
clothes("ZudidoSecurity", shirt("#3f5a8f", badge(), belt("#33364a", y=32), collar="#2f4570"), short_sleeve("#3f5a8f"), trousers("#33405f"))
tee("ZodozGameshop", "#f2b02c", "#4a5f8f", lambda p: (p.rect("#4a4568", -24, -20, 48, 26, 11, lit="none"), p.dot(RED, 14, -8, 4), p.dot(SKY, 8, -14, 3), p.line(WHITE, [(-17, -8), (-7, -8)], 4), p.line(WHITE, [(-12, -13), (-12, -3)], 4)))
clothes("DanielRatty", coat("#8f8474", "#c9bda6", buttons("#6b5f50")), sleeve("#8f8474"), trousers("#6f665a"), tail("#e0a0a8", thick=8))
clothes("CarloPunk", vest("#3f3a52", "#e8e4ee", skull(INK)), nothing, trousers("#c8353f"))
clothes("RoseGamer", shirt("#5fc9d8", bolt()), short_sleeve("#5fc9d8"), trousers("#6b5ac0"))
clothes("JustinLil", shirt("#ffffff", chain(), cut=LONG), short_sleeve("#ffffff"), trousers("#3d6fc0"))
clothes("AmberBossy", suit("#c8405e", WHITE, None), sleeve("#c8405e", WHITE, 6), stocking("#4a3f55"))
tee("DickLaughing", "#5fc06a", "#5a4a8f", spots(YELLOW, 6))
# Theatre and camp
tee("JackSpoiler", "#3f3a55", "#6f7a95", words(RED, [(-18, -24), (18, 6)], [(18, -24), (-18, 6)]))
clothes("AlisonChatty", dress("#8e5bd0", spots("#ffd84a", 4), sash="#ffd84a"), short_sleeve("#8e5bd0"), nothing)
tee("DmitryLoud", "#e0703a", "#5a5f7a", stripes("#f2e0c0", -20, 10))
clothes("IanUsher", vest("#c8353f", WHITE, bow_tie("#3a3448")), sleeve(WHITE, "#c8353f"), trousers("#3f3a52"))
clothes("SatoRanger", shirt("#b99a5f", badge(GREEN), buttons("#7a6238"), belt("#6b4a2f"), collar="#9a7f48"), short_sleeve("#b99a5f"), shorts("#7f8f4a"))
clothes("EllaTourGuide", shirt("#f4e6c0", scarf("#e0534a"), buttons("#b98b58", 10, 30), collar="#e0d0a0"), short_sleeve("#f4e6c0"), shorts("#b98b58"), pack("#7f9a4a"))
clothes("BorisSurvivor", vest("#8a5a35", "#d9b98a"), nothing, shorts("#7a6a4a"))
animal("RobBear", "#9a6236", "#e0b184")
clothes("ShaneHunter", vest("#f28a2c", "#7f8f4a", buttons("#5a6434")), sleeve("#7f8f4a"), trousers("#6b5a3a"))
clothes("RosenbergBird", shirt("#b98b58", lambda p: (p.line(INK, [(-24, -54), (-10, -14)], 4), p.line(INK, [(24, -54), (10, -14)], 4), p.rect("#3f3a52", -20, -16, 18, 24, 4, lit="none"), p.rect("#3f3a52", 2, -16, 18, 24, 4, lit="none")), collar="#9a7040"), sleeve("#b98b58"), shorts("#8f9a5a"))
# Jungle
clothes("AlwinTribesman", both(lambda p: [p.line(c, [(-38, -50 + k), (0, -28 + k), (38, -50 + k)], 9, curve=True) for c, k in ((INK, 0), ("#f2b83a", 0), ("#2f8f9a", 8))], lambda p: p.poly(WHITE, [(-47, 20), (47, 20), (50, 64), (-50, 64)], 4, lamp=0, dim=0.74), lambda p: p.poly("#f2b83a", [(-12, 20), (12, 20), (15, 66), (-15, 66)], 2, lit="none")), lambda p: p.rect("#f2b83a", -12, -17, 11, 34, 4, lamp=0, dim=0.7), nothing)
clothes("GitaShaman", robe("#a8502f", "#f2c14e", beads("#efe6cf", TEAL)), wide_sleeve("#a8502f", "#f2c14e"), nothing)
clothes("DanielPygmy", lambda p: [p.blob(c, [(x - 10, y), (x + 10, y), (x + 8, y + 38), (x - 4, y + 44)], lit="none") for y, row in ((22, ((-38, LEAF), (38, LEAF), (-20, GREEN), (20, GREEN), (0, LEAF))), (-52, ((-28, GREEN), (28, GREEN), (-10, LEAF), (10, LIME)))) for x, c in row], nothing, nothing)
animal("EastMonkey", "#8f5a34", "#efc79a", back=tail("#8f5a34"))
clothes("DaveProducer", vest("#5b6c8f", "#f2f0e8"), sleeve("#f2f0e8"), trousers("#b9a07a"))
animal("DickDino", "#6cb84e", "#d8e89a", back=tail("#6cb84e", "#f2a23c", 20))
clothes("DmitryRich", suit("#f2e9d8", "#8e5bd0", GOLD, extra=chain()), sleeve("#f2e9d8", GOLD), trousers("#e0d4ba"))
tee("RayAnnoying", "#ffd84a", "#3d86e6", lambda p: (p.dot(INK, -8, -18, 4), p.dot(INK, 8, -18, 4), p.line(INK, [(-14, -6), (0, 4), (14, -6)], 5, curve=True)))
clothes("AmySales", suit("#3fae9a", WHITE, None, extra=badge(WHITE)), sleeve("#3fae9a"), stocking("#4a4458"))
clothes("BorisMacho", shirt("#e0534a", starry(WHITE)), nothing, trousers("#4a5f9a"))
# Graveyard, pain chamber, haunted house
clothes("IanDr", robe("#5b3a7a", "#b7d84b", beads("#efe6cf")), wide_sleeve("#5b3a7a", "#b7d84b"), nothing)
clothes("ZudidoGraveRobber", coat("#6b6478", "#a89f8f", buttons("#4a4458")), sleeve("#6b6478"), trousers("#4f4a5c"))
clothes("ZombieWalking", shirt("#7f9ab0", lambda p: (p.flat("#5f7a4a", [(14, -2), (30, 6), (24, 24), (8, 18)], 3), p.line("#4f6678", [(-36, 10), (-20, 22), (-30, 36)], 4))), short_sleeve("#7f9ab0"), shorts("#6b5f4a"))
clothes("MarlaWitch", dress("#5f3f8a", belt("#3a2f4a", GOLD, -6), hem="#b7d84b"), wide_sleeve("#5f3f8a", "#b7d84b"), stocking("#b7d84b", "#3f3a52"))
clothes("DozVasper", vest("#c8352f", WHITE, bow_tie("#3a3350")), sleeve("#3a3350", WHITE), trousers("#3a3350"), cape("#3a3350", "#c8352f"))
clothes("DrakulSkeleton", bones(), sleeve("#3b364c", "#f0ecdf"), trousers("#3b364c", "#f0ecdf"))
clothes("RobDigger", overall("#6f7a5a", "#b98b6a"), sleeve("#b98b6a"), trousers("#6f7a5a"))
clothes("AlwinExecutioner", both(shirt("#4a4458", belt("#8a5a35"), lambda p: p.line("#8a5a35", [(-40, -40), (40, 26)], 9))), nothing, trousers("#3b364c"))
animal("JustinPumpkin", "#f58a26", "#f58a26", lambda p: [p.line("#b85a14", [(x, -46), (x * 1.6, 0), (x, 46)], 4, curve=True) for x in (-18, 18)])
clothes("CarloVamp", suit("#3f3552", "#f4eef4", "#c8352f"), sleeve("#3f3552", "#f4eef4"), trousers("#3f3552"), wings("#5a3f6a", "bat"))
clothes("DickFrankenstein", coat("#5a5f4a", "#8a7a6a", buttons("#4a4438")), sleeve("#5a5f4a"), trousers("#4a4a55"))
clothes("MarlaMistress", shirt("#3b364c", belt(RED, GOLD, 28), lambda p: p.line(RED, [(0, -42), (0, 26)], 4)), sleeve("#3b364c", RED), stocking("#3b364c"))
clothes("EllaVamp", dress("#8f1f3a", sash="#2f2a3f", hem="#2f2a3f"), wide_sleeve("#8f1f3a"), stocking("#2f2a3f"), cape("#4a2f52"))
clothes("RoseNurse", dress("#f8f8fb", lambda p: (p.box(RED, 14, -34, 6, 18, 1), p.box(RED, 8, -28, 18, 6, 1)), sash="#7fd0c0"), short_sleeve("#f8f8fb", "#7fd0c0"), stocking(WHITE))
clothes("JustinJigsaw", suit("#4a4458", "#e6e1ee", "#c8352f", extra=lambda p: [p.line("#8f7fa8", l, 4) for l in ([(-46, 0), (-30, 0), (-30, 12)], [(46, 12), (30, 12), (30, 26)])]), sleeve("#4a4458"), trousers("#3b364c"))
clothes("MarlaGoth", dress("#3f3852", lambda p: [p.line("#8e5bd0", [(-10, y), (10, y + 8)], 3) for y in (-34, -22, -10)], hem="#8e5bd0"), wide_sleeve("#3f3852", "#8e5bd0"), stocking("#8e5bd0", "#3f3852"))
clothes("SamGhostbuster", shirt("#c9b27a", belt("#6b5f48"), lambda p: p.line("#a08a52", [(0, -44), (0, 28)], 4), badge(RED), collar="#b39b62"), sleeve("#c9b27a"), trousers("#c9b27a"), pack("#5f6d8a"))
clothes("KatieReporter", suit("#3d86e6", WHITE, None, extra=badge(YELLOW)), sleeve("#3d86e6"), stocking("#3f3a52"))
clothes("SatoHaunted", shirt("#b9a6d8", lambda p: (p.blob(WHITE, [(-14, -2), (-12, -24), (0, -32), (12, -24), (14, -2), (5, -8), (-5, -8)], lit="none"), p.dot(INK, -5, -19, 2.6), p.dot(INK, 5, -19, 2.6))), sleeve("#b9a6d8"), trousers("#8f7fb0"))
# North, forest, dragon's lair
clothes("HarryElf", shirt("#3fa653", belt("#5a3f2a"), buttons(RED, -24, -4, 14), lambda p: p.poly("#c8352f", [(-44, -48), (-22, -38), (0, -50), (22, -38), (44, -48), (24, -61), (-24, -61)], 2, lit="none")), sleeve("#3fa653", RED), stocking(WHITE, RED))
clothes("BorisDwarf", plates("#a9b7ca", "#8a5a35", belt("#8a5a35")), glove("#8a5a35", sleeve("#b5622a")), trousers("#6b4a2f"))
clothes("JackWizard", robe("#5457c2", "#f2c14e", starry("#f2c14e", 10, 10)), wide_sleeve("#5457c2", "#f2c14e"), nothing)
animal("DanielSnowman", "#f4f8ff", "#ffffff", buttons("#3b364c", -18, 2, 22), scarf(RED), paw="#c8352f")
clothes("KatieTelsa", dress("#3fb6e0", bolt(), hem=YELLOW), short_sleeve("#3fb6e0", YELLOW), stocking("#3f3a6a"))
animal("JustinIceMonster", "#a9e0f5", "#e4f8ff", lambda p: [p.line("#6fb6d8", [(x, -30), (x + 8, -12), (x - 4, 4)], 3) for x in (-30, 22)])
clothes("SamNerd", shirt("#ffffff", lambda p: (p.rect("#c9d3e6", 12, -26, 22, 22, 3, lit="none"), p.line(RED, [(18, -32), (18, -22)], 4), p.line(BLUE, [(25, -32), (25, -22)], 4)), bow_tie(), collar="#e0e6f0"), short_sleeve("#ffffff"), trousers("#8f7a4a"))
clothes("DozTimo", robe("#8f7a52", "#5f8f4a", belt("#6b5a38", "#5f8f4a", 6)), wide_sleeve("#8f7a52", "#5f8f4a"), nothing)
clothes("MiriamMean", dress("#6a8fd0", lambda p: p.poly(WHITE, [(-20, 0), (20, 0), (26, 44), (-26, 44)], 6, lamp=0, dim=0.8), hem=WHITE), short_sleeve("#6a8fd0", WHITE), stocking(WHITE))
clothes("DmitryBadMinion", overall("#4a3f6a", "#b98ae0"), sleeve("#b98ae0"), trousers("#4a3f6a"))
clothes("DanielGoodMinion", overall("#d8705a", "#a8e6c8"), sleeve("#a8e6c8"), trousers("#d8705a"))
animal("DipaMonster", "#58a85a", "#b9e07a", spots("#3f7f45", 6, ((-40, -30), (40, -26), (-42, 20), (41, 24))), back=tail("#58a85a"))
animal("DmitryDragon", "#4aa66a", "#f2c76a", lambda p: [p.line("#d89a3a", [(-22, y), (22, y)], 3) for y in (-14, 0, 14, 28)], back=both(wings("#f2a23c", "bat"), tail("#4aa66a", "#f2a23c")))
animal("IanLava", "#4f4350", "#ff7a2b", lambda p: [p.line(YELLOW, l, 4) for l in ([(-12, -20), (0, -4), (-8, 12)], [(14, -8), (6, 10), (14, 28)])])
clothes("DickPrince", shirt("#4a6fd0", buttons(GOLD), lambda p: p.line(GOLD, [(-36, -48), (36, 20)], 8), belt(WHITE), collar=GOLD), sleeve("#4a6fd0", GOLD), trousers(WHITE), cape("#c8353f"))
clothes("ZombieGollum", lambda p: p.poly("#8a7350", [(-46, 22), (46, 22), (40, 58), (16, 50), (0, 62), (-18, 50), (-42, 58)], 3, lamp=0, dim=0.7), nothing, nothing)
# Sea
clothes("DozHula", both(lambda p: [p.oval(c, -30 + 10 * i, -46 + 15 * math.sin(math.pi * i / 6), 8, lit="none") for i, c in enumerate((PINK, YELLOW, ORANGE, PINK, YELLOW, ORANGE, PINK))],
                        lambda p: [p.blob(c, [(x - 8, 24), (x + 8, 24), (x * 1.2 + 7, 66), (x * 1.2 - 7, 68)], lit="none") for x, c in ((-42, "#d9c04a"), (42, "#d9c04a"), (-25, "#b9a83a"), (25, "#b9a83a"), (-8, "#d9c04a"), (9, "#b9a83a"))]), nothing, nothing)
clothes("AmyBelly", both(lambda p: (p.poly("#d0406a", [(-40, -40), (40, -40), (36, -12), (0, -18), (-36, -12)], 8, lamp=0, dim=0.7), p.poly("#d0406a", [(-48, 22), (48, 22), (58, 68), (-58, 68)], 5, lamp=0, dim=0.7), [p.oval(GOLD, x, 26, 6, lit="none") for x in range(-40, 44, 16)])), wide_sleeve("#f29ac0", GOLD), nothing)
clothes("JackAquaman", shirt("#6f7fe0", lambda p: [p.line("#c9a6f0", arc_, 3, curve=True) for arc_ in [[(x - 8, y), (x, y + 7), (x + 8, y)] for y in (-28, -12, 4) for x in (-24, -8, 8, 24)]], belt("#c9a6f0", TEAL)), glove("#2fa89a", sleeve("#6f7fe0")), trousers("#2fa89a"))
clothes("CarloChef", shirt(WHITE, lambda p: [p.dot("#4a4458", s * 11, y, 3.6) for s in (-1, 1) for y in (-24, -8, 8)], scarf(RED), lambda p: p.poly("#e8e6ee", [(-44, 22), (44, 22), (46, 52), (-46, 52)], 4, lit="none")), sleeve(WHITE, "#e0dfe8"), trousers("#6f7a95"))
clothes("DaveDeadGuy", coat("#4f6f6a", "#9fb0a0", buttons("#3f5a52")), sleeve("#4f6f6a"), shorts("#3f4f5a"))
clothes("ZudidoScubaHunter", shirt("#33405c", lambda p: p.line(ORANGE, [(0, -44), (0, 50)], 5), lambda p: [p.flat(ORANGE, [(s * 46, -30), (s * 34, -30), (s * 38, 46), (s * 48, 46)], 3) for s in (-1, 1)]), glove(ORANGE, sleeve("#33405c")), trousers("#33405c"), tanks("#f2c14e"))
animal("RosenbergJaws", "#7f9db8", "#eef4f8", back=both(lambda p: p.poly("#7f9db8", [(40, 30), (104, 8), (82, 40), (104, 70), (44, 54)], 5, lamp=0, dim=0.7)))
clothes("RoseMermaid", lambda p: ([p.blob("#f29ac0", [(s * 4, -26), (s * 20, -40), (s * 34, -26), (s * 20, -12)], lit="none") for s in (-1, 1)], p.poly("#2fb9a8", [(-48, 14), (48, 14), (46, 60, 14), (-46, 60, 14)], 8, lamp=0, dim=0.7), [p.line("#1f8f84", [(x - 8, y), (x, y + 7), (x + 8, y)], 3, curve=True) for x, y in ((-28, 24), (0, 24), (28, 24), (-14, 38), (14, 38))]), nothing, stocking("#2fb9a8"))
clothes("AlwinMerman", lambda p: (beads(CREAM, TEAL)(p), p.poly("#3c9b6e", [(-48, 14), (48, 14), (46, 60, 14), (-46, 60, 14)], 8, lamp=0, dim=0.7), [p.line("#2a7552", [(x - 8, y), (x, y + 7), (x + 8, y)], 3, curve=True) for x, y in ((-28, 24), (0, 24), (28, 24), (-14, 38), (14, 38))]), nothing, stocking("#3c9b6e"))
clothes("EastAstronaut", plates("#eef1f6", "#f2a93a", panel(RED, GREEN, YELLOW)), glove("#8ea0b5", sleeve("#eef1f6", None, 9, "#f2a93a")), trousers("#eef1f6", "#8ea0b5"), pack("#c3ccd9"))
clothes("SatoNavy", suit(NAVY, WHITE, "#2f2a3f", extra=lambda p: [p.dot(GOLD, s * 12, y, 4) for s in (-1, 1) for y in (18, 34)]), sleeve(NAVY, GOLD), trousers(WHITE))
clothes("RobPirate", vest("#8f2f3a", "#f4ecd8", lambda p: p.line("#c9bda0", [(0, -40), (0, 0)], 3), belt("#4a3a2c")), sleeve("#f4ecd8"), shorts("#4f5a7a"))
animal("TrishaParrot", "#e0413a", "#ffd06a", back=both(wings("#3d86e6"), tail("#3fae5a")))
animal("ZodozCrab", "#f0603a", "#ffb08a", back=legs("#f0603a"), paw="#f0603a")
# City of heroes
clothes("ShaneSuperman", shirt("#3fae6a", starry("#ffd84a", 20, -10), belt("#f28a2c")), glove("#f28a2c", sleeve("#3fae6a")), trousers("#3fae6a"), cape("#f28a2c"))
clothes("DickFatman", shirt("#e8863a", lambda p: (p.oval("#f29ac0", 0, -8, 20, lit="none"), p.dot("#e8863a", 0, -8, 7)), belt("#b35a24")), glove("#b35a24", sleeve("#e8863a")), trousers("#b35a24"), cape("#b35a24"))
clothes("ZudidoDrFreeze", plates("#9fc3d6", "#5f8fb0", panel(SKY, WHITE, SKY)), glove("#5f8fb0", sleeve("#9fc3d6")), trousers("#7fa8c0"), tanks("#bfeaf7"))
clothes("AlisonSuperRatGirl", shirt("#8e5bd0", heart(PINK), belt(PINK, GOLD)), glove(PINK, sleeve("#8e5bd0")), trousers("#6b3fae"), both(cape("#f29ac0"), tail("#e0a0a8", thick=8)))
clothes("GitaPoison", lambda p: (p.poly("#4f9a4a", [(-34, -44), (34, -44), (40, 0), (50, 52), (-50, 52), (-40, 0)], 8, lamp=0, dim=0.72), [p.blob(c, [(x, y), (x + 9, y - 8), (x + 18, y), (x + 9, y + 7)], lit="none") for x, y, c in ((-30, -30, GREEN), (4, -20, LIME), (-24, 0, LIME), (12, 8, GREEN), (-36, 28, GREEN), (-4, 32, LIME))]), glove("#8e5bd0"), stocking("#4f9a4a"))
clothes("JustinAtom", shirt("#ffd84a", lambda p: (p.ring("#e0534a", 0, -6, 22, 8, 3), p.ring("#e0534a", 0, -6, 8, 22, 3), p.dot("#e0534a", 0, -6, 5)), belt("#e0534a", WHITE)), glove("#e0534a", sleeve("#ffd84a")), trousers("#ffd84a"))
clothes("DipaNeon", dress("#3b3452", lambda p: (p.line("#ff4fd0", [(-30, -30), (30, 10)], 5), p.line("#6ff5ff", [(-34, -10), (34, 30)], 5)), hem="#ff4fd0"), short_sleeve("#3b3452", "#6ff5ff"), stocking("#ff4fd0"))
clothes("ZodozDJ", shirt("#3f3a5a", lambda p: (p.oval("#2b2233", 0, -6, 22, lit="none"), p.dot(RED, 0, -6, 8), p.dot(WHITE, 0, -6, 2.4)), chain()), short_sleeve("#3f3a5a"), trousers("#5a8fd0"))
office("BorisSecurity", "#3b3850", "#3b3850", shirt_="#5a5670", extra=badge(WHITE))
clothes("MiriamGrandma", dress("#b98ad0", spots(WHITE, 4), beads(WHITE), hem="#e6d0f0"), sleeve("#e6c0e0"), stocking("#d9b090"))
clothes("RobGrandpa", vest("#a8743f", "#e6e0d0", bow_tie("#8f2f3a")), sleeve("#e6e0d0"), trousers("#7a6a5a"))
clothes("SarahDancing", dress("#f2c14e", lambda p: [p.dot(c, x, y, 3.6) for x, y, c in ((-20, -28, WHITE), (14, -18, PINK), (-6, 0, WHITE), (24, 22, PINK), (-30, 30, WHITE), (4, 40, PINK))], sash=PINK), nothing, nothing)
clothes("ChrisRichDude", suit("#e8e2f4", "#3f3a55", GOLD), sleeve("#e8e2f4", "#3f3a55"), trousers("#e8e2f4"))
clothes("KatieBunny", lambda p: (p.poly("#3f3a55", [(-36, -34), (0, -22), (36, -34), (42, 6), (40, 50), (-40, 50), (-42, 6)], 9, lamp=0, dim=0.72), bow_tie()(p)), glove(WHITE), stocking("#6b6480"), lambda p: p.oval(WHITE, 62, 40, 17))
clothes("HarryDealer", vest("#3fa653", WHITE, bow_tie("#3b364c")), sleeve(WHITE, "#3fa653"), trousers("#3b364c"))
office("SatoCardshark", "#6a3f5a", "#3b364c", extra=lambda p: (p.rect(WHITE, 20, -30, 16, 22, 2, lit="none"), p.poly(RED, [(28, -26), (33, -19), (28, -12), (23, -19)], 0.5, lit="none")))
clothes("EllaDiceGirl", dress(WHITE, lambda p: [p.dot("#3b364c", x, y, 6) for x, y in ((-20, -26), (20, -26), (0, 16), (-28, 42), (28, 42))], sash=RED), short_sleeve(WHITE, RED), stocking(RED))
office("AlwinPitBoss", "#5f2f3f", GOLD)
# Space
clothes("JackFarmer", overall("#4a6fb0", "#e0534a"), sleeve("#e0534a"), trousers("#4a6fb0"))
clothes("IanScientist", coat("#f6f8fb", "#7fc0b0", buttons("#4f8f80")), sleeve("#f6f8fb"), trousers("#5f6d8a"))
clothes("AlienMrGreen", plates("#8fd05a", "#5fa03a", panel(RED, YELLOW, SKY)), glove("#5fa03a", sleeve("#8fd05a")), trousers("#5fa03a"))
clothes("RayAndroid", plates("#b9c6d6", "#4fb0d0", panel("#4fe0ff", "#4fe0ff", RED)), glove("#8ea0b5", sleeve("#b9c6d6")), trousers("#8ea0b5"))
clothes("GitaR1D1", plates("#f08a5a", "#b3562f", panel(TEAL, WHITE, TEAL)), glove("#8ea0b5", sleeve("#f08a5a")), trousers("#b3562f"))
animal("AlienBlob", "#8fe05a", "#b9f08a", spots("#5fb03a", 6, ((-34, -20), (36, -6), (-30, 30), (20, 36))))
# Blocks and fun fair
clothes("IanHeroSteve", block("#c8703a", lambda p: p.box("#8f4a24", -50, 30, 100, 12, 0)), sleeve("#c8703a"), trousers("#6b5a48"))
clothes("JustinDiamond", lambda p: (p.poly("#8fe6f7", [(-48, -46), (0, -60), (48, -46), (54, 6), (0, 56), (-54, 6)], 2, lamp=0.14, dim=0.72), [p.line("#4fb6d8", l, 3) for l in ([(-52, 2), (52, 2)], [(-20, 2), (0, -56), (20, 2), (0, 52), (-20, 2)])]), sleeve("#8fe6f7"), trousers("#6fc8e0"))
clothes("AlienEnderman", block("#2f6a78"), sleeve("#2f6a78"), trousers("#2f6a78"))
clothes("ZombieHero", block("#b9a05a"), sleeve("#b9a05a"), trousers("#8a5a3a"))
clothes("DrakulMonster", block("#d9793a"), sleeve("#d9793a"), trousers("#b05a24"))
clothes("DickHero", shirt("#c9b04a", belt("#8a5a35"), lambda p: p.line("#8a5a35", [(-36, -48), (34, 26)], 8), collar="#e6d48a"), glove("#8a5a35", sleeve("#f4ecd8")), trousers("#f4ecd8"))
animal("SamMascot", "#ffcf3f", "#ffe9a0", starry(RED, 15, 2))
clothes("CarloBully", vest("#3f5a8f", "#d8413a", skull()), sleeve("#d8413a"), trousers("#6f7a95"))
clothes("ShaneAttendant", shirt(WHITE, stripes("#e0413a", -30, -10, 10, 30), collar="#e0413a"), short_sleeve("#e0413a"), trousers("#3f4a6b"))
tee("DanielHarassing", "#7fd0e0", "#b98b58", lambda p: (p.poly(YELLOW, [(-20, -20), (20, -26), (22, -4), (-18, 2)], 2, lit="none"), p.line(INK, [(-12, -9), (14, -14)], 3)))
clothes("AmyIceCream", dress("#ffb3cf", lambda p: [p.line(c, [(x, y), (x + 6, y + 5)], 4) for x, y, c in ((-20, -30, SKY), (12, -22, YELLOW), (-10, -2, WHITE), (20, 12, SKY), (-30, 26, YELLOW), (2, 36, WHITE))], sash=WHITE), short_sleeve("#ffb3cf", WHITE), stocking(WHITE))
tee("AmberBestMom", "#f4f0e6", "#6a8fd0", heart())
# Eight bits, inside a computer
clothes("DaveRacer", shirt("#e0413a", lambda p: [p.box(c, x, y, 9, 9, 0) for x in range(-27, 27, 9) for y in (-6, 3) for c in (WHITE if (x // 9 + y // 9) % 2 else "#3b364c",)], stripes(WHITE, 24)), glove("#3b364c", sleeve("#e0413a", None, 9, WHITE)), trousers("#e0413a"))
clothes("Amber8bit", block("#5fd0c0", lambda p: [p.box(PINK, x, y, 9, 9, 0) for x, y in ((-14, -20), (5, -20), (-23, -11), (-14, -11), (-5, -11), (4, -11), (13, -11), (-14, -2), (-5, -2), (4, -2), (-5, 7))]), short_sleeve("#5fd0c0"), trousers("#5a4f9a"))
clothes("RosenbergDrEvil", coat("#c9cdd8", "#5f3a52", buttons("#8ea0b5")), glove("#3b364c", sleeve("#c9cdd8")), trousers("#5f5f75"))
clothes("DozSuper", shirt("#3fb6c0", starry("#f28a4a"), stripes("#f2e9d8", 26)), short_sleeve("#3fb6c0"), trousers("#f28a4a"))
tee("SatoLouis", "#4a8fe0", "#6f7a95", TWO)
clothes("DickHeroSpeed", shirt("#2fb9a8", bolt("#ffb02e"), belt("#ffb02e", WHITE)), glove(WHITE, sleeve("#2fb9a8")), trousers("#2fb9a8"))
clothes("JustinNerd", shirt("#5f8f6a", stripes("#4a7556", -20, 10), collar="#f4f0e6"), sleeve("#5f8f6a"), trousers("#6f665a"))
clothes("MarkOldman", vest("#8f6a5a", "#d9d3c4", buttons("#6b4f42")), sleeve("#8f6a5a"), trousers("#8a8474"))
clothes("CarloHacker", shirt("#4a4f5f", lambda p: (p.line("#5fe07a", [(-18, -16), (-8, -8), (-18, 0)], 5), p.line("#5fe07a", [(0, 0), (16, 0)], 5), p.line("#c9ccd6", [(-8, -44), (-10, -30)], 3), p.line("#c9ccd6", [(8, -44), (10, -30)], 3))), sleeve("#4a4f5f"), trousers("#33405c"))
clothes("KatieConsulting", suit("#5a6f8f", WHITE, None, extra=lambda p: p.rect("#f2c14e", 20, -28, 14, 18, 2, lit="none")), sleeve("#5a6f8f"), stocking("#4a4458"))
clothes("DaveRepair", overall("#5f8fd0", "#ffc42e", lambda p: p.line("#c9cdd8", [(6, -4), (6, 8)], 4)), sleeve("#ffc42e"), trousers("#5f8fd0"))
clothes("DozRobo", plates("#9fb3c6", "#5f7085", panel(RED, YELLOW, GREEN)), glove("#5f7085", sleeve("#9fb3c6")), trousers("#7f92a6"))
# Inside a mouth, backyard
clothes("SatoCavity", lambda p: (p.poly("#fbfaf0", [(-46, -50, 18), (0, -56), (46, -50, 18), (50, 10), (42, 58, 8), (14, 58), (0, 36), (-14, 58), (-42, 58, 8), (-50, 10)], 8, lamp=0, dim=0.78), p.dot("#6a4a3a", 20, -14, 11, 9), p.dot("#6a4a3a", -24, 14, 7)), sleeve("#fbfaf0"), trousers("#fbfaf0"))
clothes("RoseDentist", coat("#dff6fa", "#7fd0e0", badge(WHITE)), sleeve("#dff6fa"), trousers("#7fd0e0"))
clothes("DmitryOrthodontist", coat("#f6f8fb", "#b9a6e0", lambda p: (p.line("#8ea0b5", [(-14, 2), (14, 2)], 5), [p.box("#8ea0b5", x, -3, 6, 10, 1) for x in (-13, -3, 7)])), sleeve("#f6f8fb"), trousers("#8f7fc0"))
clothes("GitaHygenist", shirt("#52c6d8", stripes(WHITE, -24, 0, 24)), short_sleeve("#52c6d8", WHITE), trousers(WHITE))
clothes("HarrySilly", lambda p: (p.poly(RED, TRUNK, 8, lamp=0, dim=0.78), p.flat(YELLOW, [(0, -56), (40, -44), (50, 6), (45, 52), (0, 52)], 5), buttons(BLUE)(p), [p.poly(c, [(x - 9, -50), (x + 9, -50), (x, -28)], 2, lit="none") for x, c in ((-32, YELLOW), (-11, BLUE), (11, RED), (32, BLUE))]), sleeve(YELLOW, RED), trousers(BLUE))
clothes("BorisXray", bones("#bff0ff"), sleeve("#3b364c", "#bff0ff"), trousers("#3b364c", "#bff0ff"))
animal("AlwinBugman", "#6f9a3a", "#c9d86a", lambda p: [p.line("#9aaa3a", [(-22, y), (22, y)], 4) for y in (-12, 4, 20)], back=both(wings("#dff5e6", "insect"), legs("#4a6a2a")))
clothes("MiriamFlowerGirl", dress("#5fb04a", lambda p: [p.blob(LIME, [(s * 8, 10), (s * 30, -4), (s * 40, 14), (s * 22, 26)], lit="none") for s in (-1, 1)]), short_sleeve("#ff9ac4"), stocking("#5fb04a"))
clothes("RobFertilizer", lambda p: (p.poly("#d9c08f", [(-44, -52), (44, -52), (52, 54, 10), (-52, 54, 10)], 7, lamp=0, dim=0.78), p.blob("#8a5a35", [(-16, 14), (-12, -2), (0, -12), (12, -2), (16, 14)], lit="none"), p.line(LEAF, [(0, -12), (0, -24), (9, -30)], 4)), sleeve("#8a6a45"), trousers("#6f5a3a"))
animal("DipaBumblebee", "#ffcf3a", "#ffcf3a", stripes("#3a3448", -30, -4, 22), back=wings("#e6f5ff", "insect"))
animal("HeatherDog", "#c9925a", "#eac79a", lambda p: (p.poly(RED, [(-34, -56), (34, -56), (32, -42), (-32, -42)], 4, lit="none"), p.oval(GOLD, 0, -36, 8, lit="none")), back=tail("#c9925a"))
animal("JackPigeon", "#93a0b8", "#c3ccd9", lambda p: p.flat("#6fc0a8", [(-34, -54), (34, -54), (26, -38), (-26, -38)], 5), back=wings("#7f8ca6"))
# Limbo and heaven
clothes("ChrisFreeman", shirt("#f28a2c", ONE, lambda p: [p.box("#4a4f5f", s * 36 - 5, -46, 10, 92, 1) for s in (-1, 1)]), sleeve("#f28a2c", "#4a4f5f"), trousers("#f28a2c"))
clothes("DaveTourist", shirt("#3fae9a", lambda p: [(p.dot(c, x, y, 7), p.dot(YELLOW, x, y, 2.6)) for x, y, c in ((-30, -28, PINK), (22, -30, ORANGE), (-10, -6, WHITE), (30, 2, PINK), (-32, 20, ORANGE), (8, 28, PINK))], lambda p: (p.line(INK, [(-20, -56), (0, -6)], 4), p.line(INK, [(20, -56), (0, -6)], 4), p.rect("#4a4458", -14, -10, 28, 19, 4, lit="none"), p.dot(SKY, 0, 0, 5)), collar="#2f8f7e"), short_sleeve("#3fae9a"), shorts("#e6d0a0"))
office("HarrySalesman", "#b0803f", "#3fae6a", "#8a6230", extra=badge(YELLOW))
clothes("TrishaTeacher", shirt("#a85a6a", buttons(CREAM), collar="#f4e6ea"), sleeve("#a85a6a"), stocking("#5f5a70"))
animal("AmyFish", "#ff9a3f", "#ffe0b0", lambda p: [p.line("#e0702a", [(x - 8, y), (x, y + 7), (x + 8, y)], 3, curve=True) for x, y in ((-38, -20), (38, -20), (-40, 4), (40, 4))], back=lambda p: p.poly("#ffd06a", [(36, 20), (102, -10), (88, 26), (104, 62), (40, 46)], 6, lamp=0, dim=0.7))
animal("DmitryRudolph", "#9a6236", "#e0b184", lambda p: (p.poly(RED, [(-34, -56), (34, -56), (32, -40), (-32, -40)], 4, lit="none"), [p.oval(GOLD, x, -38, 6, lit="none") for x in (-18, 0, 18)]), paw="#5a3f2a")
clothes("DanielChoirboy", robe("#e0413a", None, lambda p: (p.poly(WHITE, [(-46, -46, 10), (46, -46, 10), (56, 20), (-56, 20)], 6, lamp=0, dim=0.84), bow_tie()(p))), wide_sleeve(WHITE), nothing)
clothes("DozZeus", lambda p: (p.poly(WHITE, [(-40, -54), (-16, -58), (48, 0), (56, 66), (-56, 66), (-50, 0)], 8, lamp=0, dim=0.78), p.line(GOLD, [(-36, -52), (46, 4)], 7), belt(GOLD, "#f7d98a", 22)(p), [p.line("#c9c6d6", [(x, 40), (x * 1.2, 62)], 3) for x in (-26, 0, 26)]), lambda p: p.rect(GOLD, -12, -17, 11, 34, 4, lamp=0, dim=0.7), nothing)
clothes("KatieAngel", robe(WHITE, "#f2c14e"), wide_sleeve(WHITE, "#f2c14e"), nothing, wings(WHITE))
clothes("ZodozCloud", lambda p: p.blob("#f4f8ff", [(-36, -52), (0, -60), (36, -52), (58, -26), (50, 2), (60, 30), (36, 56), (0, 50), (-36, 56), (-60, 30), (-50, 2), (-58, -26)], lamp=0, dim=0.74), sleeve("#f4f8ff"), trousers("#c3d3ea"))
clothes("SarahWeathergirl", dress("#5a9fe0", lambda p: (p.oval(YELLOW, -10, -26, 10, lit="none"), p.blob(WHITE, [(-10, -14), (-2, -26), (12, -26), (20, -14), (8, -8)], lit="none")), sash=YELLOW), short_sleeve("#5a9fe0"), stocking("#e0b090"))
clothes("RoseGoddess", dress("#fff6e0", lambda p: p.line(GOLD, [(-30, -46), (30, -8)], 6), sash=GOLD, hem=GOLD), lambda p: p.rect(GOLD, -12, -17, 11, 34, 4, lamp=0, dim=0.7), nothing)
# Hell
clothes("DozDevil", suit("#a82f3a", "#3a1f2c", GOLD), glove("#3a1f2c", sleeve("#a82f3a")), trousers("#7a1f2c"), both(wings("#7a1f2c", "bat"), tail("#c8352f", thick=9)))
clothes("DmitrySpawn", lambda p: p.poly("#4a2438", [(-47, 14), (47, 14), (45, 56, 10), (-45, 56, 10)], 6, lamp=0, dim=0.7), glove("#8f1f2a"), trousers("#4a2438"), both(wings("#8f1f2a", "bat"), tail("#8f1f2a", thick=8)))
clothes("ZodozReaper", robe("#3c364a", "#5a5268"), wide_sleeve("#3c364a", "#5a5268"), nothing, cape("#2f2a3f"))
clothes("SamAmish", vest("#4a4458", "#f2f0e8", buttons("#b9b4a4")), sleeve("#f2f0e8"), trousers("#4a4458"))
clothes("MarlaJudge", robe("#3f3852", None, lambda p: (p.poly(WHITE, [(-9, -52), (9, -52), (12, -16), (-12, -16)], 2, lit="none"), [p.flat("#c8352f", [(s * 24, -56), (s * 34, -50), (s * 40, 66), (s * 26, 66)], 2) for s in (-1, 1)])), wide_sleeve("#3f3852", "#c8352f"), nothing)
clothes("MarkGrandpa", shirt("#c9a06a", stripes("#a87f48", -30, -12, 6, 24), lambda p: [p.line("#5a3f2a", [(s * 24, -54), (s * 20, 50)], 6) for s in (-1, 1)]), sleeve("#c9a06a"), trousers("#6f665a"))
# Boss factory
clothes("DozDefective", suit("#7a8fd0", "#f4ecd8", None, extra=lambda p: (p.flat("#e0a85f", [(14, 14), (38, 10), (40, 34), (18, 36)], 2), p.line(INK, [(10, 16), (20, 12)], 2.4), p.bar("#c9cdd8", [(-14, -8), (-6, -18), (2, -6), (10, -18)], 3))), sleeve("#7a8fd0"), shorts("#5f6fa8"))
clothes("DozRobotic", plates("#c9a04a", "#8f6a24", lambda p: (p.ring("#8f6a24", 0, -10, 18, 18, 6), [p.box("#8f6a24", -3, -35 + 46 * i, 6, 7, 1) for i in (0, 1)])), glove("#8f6a24", sleeve("#c9a04a")), trousers("#a8823a"), lambda p: (p.bar("#d9a23a", [(50, -10), (76, -10)], 8), p.ring("#d9a23a", 88, -24, 11, 11, 7), p.ring("#d9a23a", 88, 4, 11, 11, 7)))
clothes("DozGrapefruit", lambda p: (p.oval("#ff8f5a", 0, -2, 58, 56, lit="none"), p.dot("#ffd9b0", 0, -2, 47, 45), p.dot("#ff6f6a", 0, -2, 41, 39), [p.line("#ffd9b0", [(0, -2), (42 * math.cos(a), -2 + 40 * math.sin(a))], 4) for a in (i * math.pi / 4 for i in range(8))]), sleeve("#ff8f5a"), trousers("#ff8f5a"))
clothes("DozSleepy", shirt("#8fb0e8", lambda p: [p.line(WHITE, [(x - 5, y - 5), (x + 5, y - 5), (x - 5, y + 5), (x + 5, y + 5)], 3) for x, y in ((-26, -24), (18, -14), (-12, 8), (28, 22), (-30, 32))], collar="#6f90d0"), sleeve("#8fb0e8", "#6f90d0"), trousers("#8fb0e8"))
clothes("DozBurping", shirt("#5fb04a", lambda p: (p.blob("#f2c14e", [(-15, -18), (15, -18), (12, 14), (-12, 14)], lit="none"), p.blob(WHITE, [(-18, -18), (-10, -28), (4, -26), (18, -18), (0, -12)], lit="none"))), short_sleeve("#5fb04a"), shorts("#8f7a52"))
clothes("DozRulebook", lambda p: (p.poly("#b0413a", [(-52, -58), (52, -58), (52, 56), (-52, 56)], 5, lamp=0, dim=1), p.rect(CREAM, -34, -40, 68, 34, 3, lit="none"), [p.line("#8a7a5f", [(-24, y), (24, y)], 4) for y in (-30, -17)], p.flat(GOLD, [(-51, 30), (51, 30), (51, 38), (-51, 38)], 0.5)), sleeve("#5a4a6a"), trousers("#5a4a6a"))
# Game studio
office("ChrisBoss", "#3f3a52", "#e0a82c", shirt_="#d8d2f0")
tee("MarkGameStudio", "#e0703a", "#4a5f8f", lambda p: (p.dot(CREAM, 0, -8, 17), p.dot(INK, -6, -12, 3), p.dot(INK, 6, -12, 3), [p.line(INK, [(s * 15, y), (s * 24, y + k)], 3) for s in (-1, 1) for y, k in ((-16, -6), (-6, 0), (2, 6))]))
tee("JustinSteven", "#f4f0e6", "#5f6d8a", lambda p: [p.dot(c, x, y, r) for x, y, r, c in ((-22, -22, 8, RED), (14, -12, 10, BLUE), (-8, 10, 9, YELLOW), (26, 22, 7, GREEN), (-30, 28, 6, PURPLE))])
tee("TrishaEating", "#ffc9dd", "#8e5bd0", lambda p: (p.ring("#e0a05a", 0, -8, 15, 15, 11), [p.line(c, [(x, y), (x + 3, y + 3)], 3) for x, y, c in ((-12, -18, PINK), (8, -20, SKY), (12, -2, WHITE), (-10, 4, YELLOW))]))
clothes("CarloSlacker", shirt("#8f9ab0", lambda p: (p.line("#f4f0e6", [(-8, -44), (-10, -26)], 3), p.line("#f4f0e6", [(8, -44), (10, -26)], 3), p.poly("#7f8aa0", [(-26, 8), (26, 8), (32, 34), (-32, 34)], 6, lit="none"), p.dot("#b98b58", 18, -14, 7, 5))), sleeve("#8f9ab0"), shorts("#6f7a5a"))
clothes("AmyOffice", shirt("#f2d06a", beads(WHITE), buttons("#c98a2a", -6, 12, 30), collar=WHITE), sleeve("#f2d06a"), stocking("#5a5570"))
# The last office
clothes("DozMech", plates("#5f6d8a", "#ff5a4a", panel(RED, RED, YELLOW)), glove("#33405c", sleeve("#5f6d8a", None, 9, GOLD)), trousers("#46546f"), lambda p: [(p.rect("#46546f", s * 76 - 22, -80, 44, 44, 6, lamp=0.2, dim=0.7), [p.dot(RED, s * 76 + x, -58 + y, 6) for x in (-9, 9) for y in (-9, 9)]) for s in (-1, 1)])
clothes("DozMother", dress("#e07fb2", lambda p: p.poly("#fff1cf", [(-22, -14), (22, -14), (30, 48), (-30, 48)], 6, lamp=0, dim=0.82), lambda p: heart(RED, 18, 9)(p), hem="#fff1cf"), short_sleeve("#e07fb2", "#fff1cf"), stocking("#d9b090"))
clothes("DozBossy", suit("#f2b82c", WHITE, "#8e5bd0", RED, extra=chain(WHITE, starry(RED, 12, -10))), sleeve("#f2b82c", WHITE), trousers("#d99a1f"), cape("#8f2f4a"))
clothes("DozGrandpa", vest("#6f7a5a", "#f4ecd8", bow_tie("#8a5a35"), lambda p: p.line(GOLD, [(8, 12), (26, 18), (34, 8)], 3, curve=True)), sleeve("#f4ecd8"), trousers("#5f5a48"))
clothes("EllaLadyJosephine", dress("#7a3f8f", beads(WHITE), lambda p: [p.line("#f2c14e", [(x - 8, 48), (x, 55), (x + 8, 48)], 4, curve=True) for x in (-36, -12, 12, 36)], sash="#f2c14e"), wide_sleeve("#7a3f8f", WHITE), nothing)
clothes("DozSpirit", suit("#a9d8ee", "#e9f8ff", "#6fb6d8"), sleeve("#a9d8ee", "#e9f8ff"), trousers("#8fc6e0"))
office("DozTuxedo", "#3a3754", None, extra=bow_tie())
# For the tested looks of the plain boss.
clothes("DozToy1", plates("#e0534a", "#f2c14e", buttons(WHITE, -20, 0)), sleeve("#3d86e6"), trousers("#3d86e6"))
clothes("DozRobo2", plates("#9fc3d6", "#e2574c", panel(RED, YELLOW, GREEN)), glove("#6f8fa0", sleeve("#9fc3d6")), trousers("#6f8fa0"))
clothes("DozZombie1", suit("#6f7a8f", "#d9d69a", "#8f4a3a"), sleeve("#6f7a8f"), shorts("#5a6478"))
clothes("DozPlush4", fur("#c98a4f", "#f2d3a0", heart()), sleeve("#c98a4f"), trousers("#c98a4f"))
clothes("DozPlush1", fur("#e88aa8", "#ffd3e0", heart()), sleeve("#e88aa8"), trousers("#e88aa8"))

# ---- the shoes ----

SHOES = {
    "None": nothing,
    "DozOffice": shoe("#5c4038"),
    "DozRobotic": shoe("#c9a04a", "#8f6a24", lambda p: p.ring("#8f6a24", 4, 8, 6, 6, 3)),
    "DozTuxedo": shoe("#34304a", "#2b2233", lambda p: p.line(WHITE, [(-24, 9), (-12, 5)], 4)),
    "DmitryRudolph": shoe("#5a3f2a", "#3a2a20", lambda p: p.line(INK, [(-33, 16), (-18, 16)], 3)),
    "DozVasper": shoe("#3a3350", "#c8352f"),
    "DozGrandpa": shoe("#a87f5a", "#e6dcc8", lambda p: p.oval("#e6dcc8", 4, -4, 13, 6, lit="none")),
    "CarloPunk": shoe("#4a4458", "#c9b04a", laces("#c9b04a")),
    "CarloBully": shoe("#d8413a", WHITE, laces()),
    "HarryElf": lambda p: (p.blob("#3fa653", [(14, -6), (18, 14), (14, 28), (-20, 28), (-35, 16), (-33, 2), (-27, 10), (-12, 8), (-4, -6)], lamp=0, dim=0.64), p.oval(GOLD, -33, 0, 5, lit="none")),
    "GitaR1D1": shoe("#f08a5a", "#8ea0b5", lambda p: p.dot(TEAL, -6, 12, 5)),
    "DmitryRich": shoe("#f4efe0", "#f2c14e"),
    "DozBurping": sandal("#5fb04a"),
    "DozZeus": sandal("#f2b82c"),
    "SatoLouis": shoe("#2f62b0", "#f4efe0"),
    "DozBossy": shoe("#f2b82c", "#8f2f4a", lambda p: p.dot(RED, -10, 10, 5)),
    "DanielPygmy": lambda p: (p.bar("#efe6cf", [(-12, 4), (14, 4)], 5), p.oval(RED, 0, 5, 5, lit="none")),
    "CarloHacker": shoe("#4a4f5f", "#5fe07a", laces("#5fe07a")),
    "RichDmitry": shoe("#f2c14e", "#a8702a", lambda p: p.dot(WHITE, -8, 12, 4)),
    "TrishaEating": shoe("#ff9ac4", WHITE, laces()),
    "DozSuper": shoe("#8a5a35", "#c9d3e0", lambda p: p.line(INK, [(-22, 26), (-8, 26)], 2)),
    "MarlaWitch": lambda p: (shoe("#4a3558", "#2f2a3f")(p), p.rect("#4a3558", 6, 18, 12, 14, 2, lit="none"), p.rect(GOLD, -12, 4, 14, 11, 2, lit="none")),
    "DozDevil": lambda p: (p.poly("#5a2a35", [(12, -8), (18, 30), (-4, 30), (-8, 20), (-12, 30), (-32, 30), (-26, 10), (-10, -6)], 4, lamp=0, dim=0.64)),
    "CarloChef": lambda p: (p.blob("#f4f4f8", [(10, 4), (18, 16), (14, 28), (-24, 28), (-35, 20), (-28, 8), (-10, 4)], lamp=0, dim=0.64), [p.dot("#c9c6d6", x, 13, 2.4) for x in (-22, -14, -6)]),
    "ZudidoScubaHunter": lambda p: p.poly("#f2a93a", [(12, 0), (16, 30), (-37, 32), (-38, 18), (-10, 8)], 5, lamp=0, dim=0.64),
    "DozMother": lambda p: (p.blob("#d0406a", [(14, 2), (18, 16), (12, 26), (-18, 26), (-33, 22), (-28, 12), (-12, 14), (0, 8)], lamp=0, dim=0.64), p.rect("#a82f52", 6, 20, 10, 12, 2, lit="none")),
    "DozHula": sandal("#f28a2c"),
    "IanScientist": shoe("#dfe6ee", "#7fc0b0"),
    "SatoCavity": shoe("#fbfaf0", "#d9c98a"),
    "ZudidoDrFreeze": shoe("#9fc3d6", "#5f8fb0", lambda p: p.poly("#dff6fa", [(-30, 8), (-22, -4), (-14, 8)], 1, lit="none")),
    "DozGrapefruit": shoe("#ff8f5a", "#ffd9b0"),
    "Amber8bit": lambda p: (p.poly("#5fd0c0", [(16, -6), (16, 22), (-34, 22), (-34, 8), (-14, 8), (-14, -6)], 0.5, lit="none"), p.rect(WHITE, -34, 20, 50, 10, 0.5, lit="none")),
    "DozRobo": shoe("#7f92a6", "#5f7085", lambda p: [p.dot("#5f7085", x, 14, 3) for x in (-20, -8, 4)]),
    "HarrElf": lambda p: (p.blob("#c8352f", [(14, -6), (18, 14), (14, 28), (-20, 28), (-35, 16), (-33, 2), (-27, 10), (-12, 8), (-4, -6)], lamp=0, dim=0.64), p.oval(WHITE, -33, 0, 5, lit="none")),
    "DozJula": sandal("#e07fb2"),
}
for name, draw in SHOES.items():
    wear("Shoe", name, Shoe=draw)
