"""Hats, hoods and masks. A hood leaves the face free, so that its expressions show."""
from boss.face import arc
from boss.wardrobe import wear
from picture import *

SHELL = [(0, -96), (44, -88), (78, -54), (96, -6), (94, 40), (70, 76), (0, 90), (-70, 76), (-94, 40), (-96, -6), (-78, -54), (-44, -88)]
FACE_HOLE = [(0, -52), (40, -46), (62, -18), (66, 22), (52, 58), (0, 70), (-52, 58), (-66, 22), (-62, -18), (-40, -46)]


def nothing(p):
    pass


def both(*draws):
    def draw(p):
        for one in draws:
            one(p)
    return draw


# ---- what sits on top ----

def brim(colour, wide=100, y=-50, high=12, dip=10):
    def draw(p):
        p.blob(colour, [(-wide, y - dip), (-wide * 0.5, y + high * 0.4), (0, y + high * 0.7), (wide * 0.5, y + high * 0.4), (wide, y - dip),
                        (wide * 0.6, y - high), (0, y - high), (-wide * 0.6, y - high)], lamp=0.3, dim=1)
    return draw


def dome(colour, y=-50, wide=72, high=62, flat=False):
    def draw(p):
        if flat:
            p.poly(colour, [(-wide, y), (-wide * 0.94, y - high), (wide * 0.94, y - high), (wide, y)], 14, lamp=0.16, dim=0.72)
        else:
            p.blob(colour, [(-wide, y), (-wide * 0.95, y - high * 0.6), (-wide * 0.5, y - high), (wide * 0.5, y - high), (wide * 0.95, y - high * 0.6), (wide, y), (0, y + 7)], lamp=0.16, dim=0.72)
    return draw


def band(colour, y=-58, wide=73, high=13):
    return lambda p: p.poly(colour, [(-wide, y - high), (wide, y - high), (wide + 1, y), (0, y + 6), (-wide - 1, y)], 2, lit="none")


def round_hat(colour, ribbon, wide=100, high=54):
    return both(dome(colour, -52, 66, high), band(ribbon, -54, 67), brim(colour, wide))


def top_hat(colour, ribbon, high=84, wide=92):
    return both(lambda p: p.poly(colour, [(-58, -56), (-66, -56 - high, 8), (66, -56 - high, 8), (58, -56)], 4, lamp=0.08, dim=0.78),
                lambda p: p.poly(ribbon, [(-60, -74), (60, -74), (59, -58), (-59, -58)], 2, lit="none"), brim(colour, wide, -52))


def cap(colour, peak=None, badge=None, y=-46):
    def draw(p):
        dome(colour, y, 74, 54)(p)
        p.line(shade(colour, 0.4), [(0, y - 52), (0, y - 12)], 3)
        p.dot(shade(colour, 0.4), 0, y - 54, 6, 4)
        p.blob(peak or colour, [(-66, y - 4), (0, y - 14), (66, y - 4), (74, y + 9), (0, y + 3), (-74, y + 9)], lamp=0, dim=0.6)
        if badge:
            with p.at(0, y - 30):
                badge(p)
    return draw


def back_cap(colour, badge=None):
    """Worn the wrong way round."""
    def draw(p):
        dome(colour, -46, 74, 54)(p)
        p.flat(shade(colour, 0.45), arc(0, -48, 24, 17, 180, 360), 1)
        p.bar(colour, [(-24, -48), (24, -48)], 5)
        if badge:
            with p.at(34, -76):
                badge(p)
    return draw


def officer(colour, peak=BLACK, badge=None, band_colour=None):
    def draw(p):
        p.blob(colour, [(-66, -60), (-92, -92), (-54, -112), (0, -118), (54, -112), (92, -92), (66, -60)], lamp=0.22, dim=0.75)
        p.poly(band_colour or shade(colour, 0.35), [(-68, -74), (68, -74), (70, -50), (0, -44), (-70, -50)], 3, lit="none")
        p.blob(peak, [(-66, -52), (0, -46), (66, -52), (60, -34), (0, -30), (-60, -34)], lamp=0.4, dim=1)
        if badge:
            with p.at(0, -82):
                badge(p)
    return draw


def cone(colour, high=100, lean=0, wide=64, y=-54):
    return lambda p: p.blob(colour, [(-wide, y), (-wide * 0.5, y - high * 0.5), (lean - 7, y - high), (lean + 7, y - high + 2), (wide * 0.5, y - high * 0.45), (wide, y), (0, y + 8)], lamp=0.14, dim=0.7)


def beanie(colour, fold=None, bobble=None):
    def draw(p):
        if bobble:
            p.oval(bobble, 0, -112, 16)
        dome(colour, -50, 76, 56)(p)
        p.poly(fold or light(colour, 0.25), [(-80, -66), (80, -66), (82, -40), (0, -36), (-82, -40)], 8, lamp=0, dim=0.7)
        for x in range(-60, 70, 20):
            p.line(shade(fold or colour, 0.3), [(x, -60), (x, -46)], 3)
    return draw


def helmet(colour, extra=None, y=-40, rim=None):
    def draw(p):
        p.blob(colour, [(-84, y), (-82, y - 34), (-52, y - 68), (0, y - 78), (52, y - 68), (82, y - 34), (84, y), (0, y + 6)], lamp=0.2, dim=0.76)
        p.flat(light(colour, 0.6), [(-52, y - 40), (-30, y - 60), (-18, y - 62), (-42, y - 34)], curve=True)
        if rim:
            p.bar(rim, [(-84, y), (0, y + 7), (84, y)], 8, curve=True)
        if extra:
            extra(p)
    return draw


def crown(colour, jewel=RED, high=46, points_=5, y=-58, wide=66):
    def draw(p):
        tops = []
        for i in range(2 * points_ - 1):
            x = -wide * 1.12 + 2.24 * wide * i / (2 * points_ - 2)
            tops.append((x, y - (high if i % 2 == 0 else high * 0.42)))
        p.poly(colour, [(-wide, y), *tops, (wide, y), (0, y + 8)], 2, lamp=0.2, dim=0.76)
        for x, top in tops[::2]:
            p.oval(jewel, x, top - 3, 7)
        p.line(light(colour, 0.6), [(-wide + 6, y - 8), (0, y - 1), (wide - 6, y - 8)], 3, curve=True)
        p.dot(jewel, 0, y - 14, 7, 8)
    return draw


def ears(colour, inner, shape="round", out=58, y=-82, size=24):
    def draw(p):
        for s in (-1, 1):
            if shape == "round":
                p.oval(colour, s * out, y, size, lit="none")
                p.dot(inner, s * out, y + 2, size * 0.58)
            elif shape == "long":
                p.blob(colour, [(s * (out - 16), -70), (s * (out - 20), -124), (s * out, -160), (s * (out + 14), -124), (s * (out + 6), -66)], lit="none")
                p.flat(inner, [(s * (out - 10), -80), (s * (out - 12), -122), (s * out, -146), (s * (out + 6), -122), (s * out, -78)], curve=True)
            elif shape == "pointed":
                p.poly(colour, [(s * (out - 26), -74), (s * (out + 8), y - size * 1.7), (s * (out + 22), -50)], 5, lit="none")
                p.flat(inner, [(s * (out - 12), -74), (s * (out + 6), y - size * 1.1), (s * (out + 13), -58)], 3)
            else:  # floppy
                p.blob(colour, [(s * 52, -84), (s * 82, -88), (s * 104, -50), (s * 102, 4), (s * 84, 10), (s * 76, -30)], lamp=0, dim=0.7)
    return draw


def horns(colour, out=56, size=1.0, y=-66):
    def draw(p):
        for s in (-1, 1):
            p.blob(colour, [(s * (out - 14), y), (s * (out + 2), y - 24 * size), (s * (out + 4), y - 48 * size), (s * (out + 20), y - 22 * size), (s * (out + 14), y + 8)], lamp=0, dim=0.62)
    return draw


def feelers(colour, tip, out=34, high=58):
    def draw(p):
        for s in (-1, 1):
            p.bar(colour, [(s * 20, -76), (s * (out - 6), -84 - high * 0.6), (s * out, -84 - high)], 5, curve=True)
            p.oval(tip, s * out, -84 - high, 11)
    return draw


def halo(colour=YELLOW):
    return lambda p: p.ring(colour, 0, -122, 52, 14, 9)


def phones(colour):
    def draw(p):
        p.bar(colour, arc(0, -10, 92, 92, 186, 354), 9, curve=True)
        for s in (-1, 1):
            p.rect(colour, s * 88 - 13, -28, 26, 52, 11, lamp=0.2, dim=0.7)
            p.rect(DARK, s * 78 - 7, -22, 14, 40, 6, lit="none")
    return draw


def flower(colour, x, y, r=12, heart=YELLOW):
    def draw(p):
        for i in range(5):
            a = i * math.tau / 5 - 1.57
            p.oval(colour, x + r * math.cos(a), y + r * math.sin(a), r * 0.72, lit="none")
        p.dot(heart, x, y, r * 0.62)
    return draw


def bow(colour, x=0, y=-84, r=26):
    def draw(p):
        for s in (-1, 1):
            p.blob(colour, [(x, y), (x + s * r, y - r * 0.7), (x + s * r * 1.25, y), (x + s * r, y + r * 0.7)], lamp=0, dim=0.7)
        p.oval(colour, x, y, r * 0.34)
    return draw


# ---- what goes over the head ----

def hood(colour, extra=None, lining=None, hole=FACE_HOLE, shell=SHELL):
    def draw(p):
        if extra:
            extra(p)
        path = smooth(shell, True) + smooth(hole, True)
        p.solid(colour, path, lamp=0.14, dim=0.8)
        if lining:
            p.shapes.append(Shape(moved(smooth(hole, True), p.now), lining, 7, solid=False))
    return draw


def fringe(colour, count=9):
    """Petals, rays or spikes around the face."""
    def draw(p):
        for i in range(count):
            a = math.tau * i / count - 1.57
            with p.at(84 * math.cos(a), 84 * math.sin(a), math.degrees(a) + 90):
                p.blob(colour, [(-17, 12), (-20, -16), (0, -28), (20, -16), (17, 12)], lamp=0.2, dim=0.7)
    return draw


def square(colour, extra=None):
    """A head of one block, open in front."""
    def draw(p):
        p.solid(colour, rounded([(-94, -100), (94, -100), (94, 88), (-94, 88)], 5) + rounded([(-60, -50), (60, -50), (60, 66), (-60, 66)], 2), lamp=0.08, dim=0.9)
        for x, y, c in ((-84, -88, 0.3), (-30, -76, -0.2), (24, -90, -0.2), (62, -70, 0.3), (-86, 10, -0.2), (70, 24, 0.3), (-84, 54, 0.3), (66, 62, -0.2), (-56, -76, 0.3)):
            p.box(light(colour, c) if c > 0 else shade(colour, -c), x, y, 17, 17, 0)
        if extra:
            extra(p)
    return draw


def star_badge(colour=YELLOW, r=11):
    return lambda p: p.poly(colour, [((r if i % 2 == 0 else r * 0.45) * math.sin(i * math.pi / 5), -(r if i % 2 == 0 else r * 0.45) * math.cos(i * math.pi / 5)) for i in range(10)], 1, lit="none")


def stars(colour, *places):
    def draw(p):
        for x, y, r in places:
            with p.at(x, y):
                star_badge(colour, r)(p)
    return draw


def mask_band(colour):
    """Down to the cheeks on both sides."""
    return lambda p: [p.blob(colour, [(s * 64, -44), (s * 86, -44), (s * 88, 10), (s * 76, 34), (s * 70, 0)], lamp=0, dim=0.8) for s in (-1, 1)]


def letter(colour, line, width=5):
    return lambda p: p.line(colour, line, width)


FUR, LEAD = "#9a6236", "#7d8aa0"

HATS = {
    "None": nothing,
    "CrownDoz": crown(GOLD),
    "DozTuxedo": top_hat("#4a4763", RED),
    "JackSpoiler": both(cap("#3b3a50"), lambda p: (p.poly("#f4f2ea", [(40, -90), (78, -100), (82, -72), (44, -62)], 3, lit="none"), p.line(INK, [(48, -82), (74, -90)], 3), p.line(INK, [(50, -74), (72, -81)], 3))),
    "EllaTourGuide": round_hat("#e8c987", GREEN, 104, 46),
    "RobBear": hood(FUR, ears(FUR, "#e0b184", out=70, y=-78, size=28), "#c98f5a"),
    "ShaneHunter": both(round_hat("#7f8f4a", ORANGE, 92, 50), lambda p: p.blob(RED, [(50, -66), (62, -110), (76, -126), (78, -96), (64, -62)], lamp=0, dim=0.7)),
    "RosenbergBird": both(round_hat("#b98b58", BROWN, 96, 44), lambda p: (p.blob(SKY, [(-22, -98), (-12, -118), (10, -122), (20, -108), (34, -104), (16, -94), (0, -90)], lamp=0, dim=0.6),
                                                                         p.dot(INK, 8, -111, 3), p.flat(ORANGE, [(17, -113), (30, -108), (17, -104)], 1))),
    "GitaShaman": both(lambda p: (p.blob("#efe6cf", [(-46, -70), (-40, -108), (0, -120), (40, -108), (46, -70), (24, -60), (-24, -60)], lamp=0, dim=0.8),
                                                        p.dot(INK, -17, -92, 9, 10), p.dot(INK, 17, -92, 9, 10), p.flat(INK, [(0, -82), (5, -74), (-5, -74)], 1)), horns("#d9c9a4", 52, 1.2)),
    "DanielPygmy": lambda p: ([p.blob(c, [(x - 13, -58), (x * 1.25 - 13, -96), (x * 1.5, -130 + abs(x) * 0.5), (x * 1.25 + 13, -94), (x + 13, -58)], lamp=0, dim=0.7) for c, x in ((LEAF, -54), (LEAF, 54), (GREEN, -28), (GREEN, 28), (LIME, 0))],
                              band("#8f5534", -50, 72, 12)(p)),
    "EastMonkey": hood(FUR, ears("#efc79a", "#d99a6a", out=94, y=-10, size=24), "#efc79a"),
    "DaveProducer": both(cap("#5b6c8f", "#46546f"), lambda p: p.line(WHITE, [(-40, -70), (40, -70)], 6)),
    "DickDino": hood("#6cb84e", lambda p: [p.poly("#f2a23c", [(x - 15, -84 + abs(x) * 0.45), (x, -122 + abs(x) * 0.5), (x + 15, -84 + abs(x) * 0.45)], 3, lit="none") for x in (-60, 60, -32, 32, 0)], "#d8e89a"),
    "DmitrySpawn": horns("#8f1f2a", 48, 1.0),
    "IanDr": both(top_hat("#5b3a7a", "#b7d84b"), lambda p: (p.oval("#efe6cf", 38, -78, 15, 14, lit="none"), p.dot(INK, 33, -79, 3.6), p.dot(INK, 43, -79, 3.6))),
    "ZudidoGraveRobber": round_hat("#5b5570", "#8a4b3a", 96, 56),
    "ZombieWalking": lambda p: (p.blob("#f08a9a", [(14, -78), (22, -98), (42, -100), (58, -86), (56, -66), (34, -60)], lamp=0, dim=0.7), [p.line("#a83a5c", l, 3, curve=True) for l in ([(24, -80), (34, -92), (44, -84)], [(36, -70), (46, -78), (54, -72)])]),
    "DozVasper": top_hat("#3a3350", "#c8352f", 70),
    "DrakulSkeleton": hood("#eee9dc", None, "#bdb6a4"),
    "RobDigger": both(cap("#7a7263", "#5f584c"), lambda p: p.flat("#5a4535", [(-34, -84), (-14, -90), (-18, -74), (-36, -72)], curve=True)),
    "AlwinExecutioner": hood("#3f3a52", lambda p: p.blob("#3f3a52", [(-40, -80), (0, -136), (40, -80)], lamp=0.2, dim=0.8), "#c8352f"),
    "JustinPumpkin": hood("#f58a26", lambda p: p.bar("#5c8f3a", [(0, -88), (4, -112), (18, -122)], 13), "#8f3f14"),
    "MarlaMistress": officer("#3b364c", "#2f2a3f", star_badge()),
    "RoseNurse": lambda p: (p.poly(WHITE, [(-46, -64), (-58, -108), (58, -108), (46, -64)], 8, lamp=0, dim=0.76), p.box(RED, -5, -100, 10, 28, 1), p.box(RED, -14, -91, 28, 10, 1)),
    "JustinJigsaw": both(dome("#d8d2e2", -40, 78, 62), lambda p: [p.line("#8f7fa8", l, 4) for l in ([(-26, -98), (-26, -70), (-14, -70), (-14, -62), (-26, -62), (-26, -40)], [(24, -98), (24, -84), (36, -84), (36, -74), (24, -74), (24, -40)], [(-74, -64), (74, -64)])]),
    "MarlaGoth": both(bow("#4b3a6b", 44, -84, 24), lambda p: p.dot("#e7e3ef", 44, -84, 6)),
    "SamGhostbuster": both(helmet("#d9c9a0", lambda p: (p.rect(LEAD, -15, -116, 30, 24, 5), p.oval(YELLOW, 0, -103, 9)), -46, "#b39b62")),
    "KatieReporter": both(round_hat("#d9c08f", "#5a4a3a", 88, 46), lambda p: p.poly(WHITE, [(34, -90), (66, -98), (70, -74), (38, -66)], 2, lit="none")),
    "SatoHaunted": lambda p: (p.blob("#eaf4ff", [(-30, -88), (-30, -128), (0, -148), (30, -128), (32, -88), (18, -96), (6, -84), (-8, -96), (-18, -84)], lamp=0, dim=0.8),
                              p.dot(INK, -10, -122, 5, 7), p.dot(INK, 10, -122, 5, 7), p.dot(INK, 0, -108, 5, 6)),
    "HarryElf": both(cone("#3fa653", 92, 58), band(RED, -48, 68, 16), lambda p: p.oval(YELLOW, 60, -148, 12)),
    "BorisDwarf": both(helmet("#a9b7ca", lambda p: p.rect(GOLD, -8, -118, 16, 78, 4, lamp=0, dim=0.7), -46, GOLD), horns("#f2e6c8", 84, 1.2, -66)),
    "JackWizard": both(cone("#5457c2", 108, 26, 58), stars(YELLOW, (-16, -86, 10), (18, -102, 8), (14, -128, 6)), brim("#5457c2", 104)),
    "JustinMonster": lambda p: [p.poly("#a9e4fa", [(x - 12, -64), (x * 1.2, -124 + abs(x) * 0.5), (x + 12, -64)], 2, lamp=0.3, dim=0.7) for x in (-52, 52, -26, 26, 0)],
    "DmitryBadMinion": both(dome("#8f5ac0", -48, 74, 50), lambda p: (p.line("#5f3a8a", [(-40, -88), (-14, -62)], 5), p.line("#5f3a8a", [(-14, -88), (-40, -62)], 5), p.line("#5f3a8a", [(20, -60), (44, -86)], 5))),
    "DanielGoodMinion": both(dome("#7fd8b0", -48, 74, 50), lambda p: (p.bar("#8ea0b5", [(0, -98), (0, -112)], 6), p.blob(RED, [(0, -112), (-40, -124), (-44, -110)], lit="none"), p.blob(BLUE, [(0, -112), (40, -100), (44, -114)], lit="none"))),
    "DmitryDragon": hood("#4aa66a", both(horns("#f2dfae", 50, 1.2, -70), ears("#4aa66a", "#f2a23c", "pointed", 80, -30, 18)), "#f2c76a"),
    "IanLava": hood("#4f4350", lambda p: [p.poly(c, [(x - 17, -74), (x * 1.1, -136 + abs(x) * 0.6), (x + 17, -74)], 5, lit="none") for c, x in ((ORANGE, -46), (ORANGE, 46), (YELLOW, 0))], "#ff7a2b"),
    "DickPrince": crown("#ffd34f", BLUE, 34, 5),
    "DozHula": lambda p: [flower(c, x, y, 13)(p) for c, x, y in ((PINK, -62, -50), (YELLOW, -38, -74), (PINK, -6, -82), (ORANGE, 28, -78), (PINK, 56, -56))],
    "AmyBelly": both(band("#e0a82c", -54, 72, 9), lambda p: (p.oval("#d0406a", 0, -66, 10, 12), [p.oval(GOLD, x, -44 + abs(x) * 0.06, 6) for x in (-56, -36, 36, 56)])),
    "JackAquaman": both(crown("#c9a6f0", TEAL, 26, 5), lambda p: [p.blob("#6f7fe0", [(s * 70, -40), (s * 108, -66), (s * 100, -30), (s * 110, -4), (s * 76, 0)], lit="none") for s in (-1, 1)]),
    "CarloChef": lambda p: (p.blob(WHITE, [(-56, -66), (-88, -92), (-72, -128), (-36, -134), (0, -148), (36, -134), (72, -128), (88, -92), (56, -66)], lamp=0, dim=0.76), p.rect(WHITE, -60, -78, 120, 28, 6, lamp=0, dim=0.7),
                            [p.line("#c9c6d6", [(x, -100), (x * 0.9, -82)], 3) for x in (-30, 0, 30)]),
    "DaveDeadGuy": both(lambda p: (p.blob("#4d4560", [(-104, -52), (-84, -86), (-40, -112), (0, -122), (40, -112), (84, -86), (104, -52), (50, -46), (0, -40), (-50, -46)], lamp=0.14, dim=0.82),
                                   p.oval(WHITE, 0, -84, 15, 13, lit="none"), p.dot(INK, -5, -86, 3.6), p.dot(INK, 5, -86, 3.6), p.line(WHITE, [(-20, -62), (20, -70)], 5), p.line(WHITE, [(20, -62), (-20, -70)], 5))),
    "RosenbergJaws": hood("#7f9db8", lambda p: p.poly("#7f9db8", [(-26, -84), (8, -148), (30, -84)], 8, lamp=0, dim=0.7), "#e9f1f6"),
    "SatoNavy": officer(WHITE, NAVY, lambda p: (p.line(GOLD, [(0, -10), (0, 10)], 5), p.line(GOLD, [(-9, 3), (0, 11), (9, 3)], 4, curve=True)), NAVY),
    "TrishaParrot": both(lambda p: [p.blob(c, [(x - 10, -74), (x * 1.4 - 8, -112), (x * 1.8, -132), (x * 1.5 + 10, -106), (x + 10, -72)], lit="none") for c, x in ((BLUE, -26), (YELLOW, 26), (RED, 0))]),
    "DickFatman": both(helmet("#e8863a", stars(CREAM, (0, -92, 15)), -44, "#b35a24"), mask_band("#b35a24")),
    "ZudidoDrFreeze": helmet("#bfeaf7", lambda p: [p.line("#6fb6d8", [(x, -112), (x, -96)], 4) for x in (-12, 0, 12)], -40, "#5f8fb0"),
    "AlisonSuperRatGirl": ears("#8f86a0", "#f0a7b8", out=64, y=-82, size=30),
    "GitaPoison": lambda p: [p.blob(c, [(x, y), (x + 17 * s, y - 22), (x + 34 * s, y - 10), (x + 18 * s, y + 6)], lamp=0, dim=0.6) for c, x, y, s in ((GREEN, -10, -78, -1), (LEAF, -34, -70, -1), (GREEN, 10, -78, 1), (LEAF, 34, -70, 1))] + [flower("#c84fb0", 0, -88, 13)(p)],
    "DipaNeon": both(phones("#ff4fd0"), lambda p: p.line("#6ff5ff", arc(0, -10, 92, 92, 200, 340), 4, curve=True)),
    "MiriamGrandma": both(round_hat("#c9a7d8", "#8f5aa8", 84, 40), flower(PINK, 40, -72, 11)),
    "ChrisRichDude": round_hat("#f4efe0", "#3a3a50", 98, 50),
    "KatieBunny": both(ears(WHITE, PINK, "long", 34), band("#3b364c", -64, 62, 9)),
    "HarryDealer": lambda p: (p.solid("#3fa653", rounded([(-74, -50), (-70, -72), (70, -72), (74, -50), (92, -30), (40, -24), (-40, -24), (-92, -30)], 10), lamp=0.3, dim=0.8), p.line(light(GREEN, 0.6), [(-66, -34), (0, -32), (66, -34)], 4)),
    "EllaVamp": both(lambda p: p.poly("#4a2f52", [(-62, -62), (-50, -96), (0, -80), (50, -96), (62, -62), (0, -54)], 4, lamp=0, dim=0.7), lambda p: p.oval(RED, 0, -72, 9)),
    "JackFarmer": both(round_hat("#edc55f", "#c8453a", 110, 48), lambda p: [p.line("#b98a2c", l, 3) for l in ([(-40, -70), (-34, -96)], [(0, -74), (0, -100)], [(40, -70), (34, -96)])]),
    "RayAndroid": both(lambda p: (p.rect("#b9c6d6", -72, -106, 144, 56, 12, lamp=0.2, dim=0.75), p.box("#4fe0ff", -40, -84, 80, 12, 4)), feelers("#8ea0b5", "#ff5a5a", 52, 24)),
    "GitaR1D1": both(helmet("#f08a5a", lambda p: (p.rect("#8fd8e0", -40, -84, 80, 16, 7, lit="none"), [p.dot("#b3562f", x, -54, 4) for x in (-56, -28, 28, 56)]), -42, "#b3562f"), lambda p: (p.bar("#8ea0b5", [(0, -118), (0, -134)], 6), p.oval("#8fd8e0", 0, -140, 10))),
    "AlienBlob": hood("#8fe05a", lambda p: [p.blob("#8fe05a", [(x - 16, -80), (x - 12, -112 + abs(x) * 0.3), (x + 12, -112 + abs(x) * 0.3), (x + 16, -80)], lit="none") for x in (-50, 0, 44)], "#c9f59a"),
    "IanUsher": lambda p: (p.rect("#c8352f", -46, -112, 92, 48, 8, lamp=0.12, dim=0.75), p.box(GOLD, -44, -78, 88, 8, 1)),
    "JustinDiamond": lambda p: (p.poly("#8fe6f7", [(-70, -60), (-46, -110), (46, -110), (70, -60), (0, -46)], 2, lamp=0.2, dim=0.7), [p.line("#4fb6d8", l, 3) for l in ([(-70, -62), (70, -62)], [(-22, -108), (-30, -62)], [(22, -108), (30, -62)])]),
    "AlienEnderman": square("#2f6a78"),
    "ZombieHero": square("#8a9f6f"),
    "DrakulMonster": both(square("#d9793a"), horns("#f2e6c8", 62, 1.1, -92)),
    "SamMascot": hood("#ffcf3f", ears("#ffcf3f", "#f08a2c", out=74, y=-86, size=30), "#ffe9a0"),
    "CarloBully": back_cap("#d8413a", letter(WHITE, [(-7, 6), (-7, -8), (7, -8)])),
    "ShaneAttendant": cap("#e0413a", WHITE, star_badge()),
    "DanielHarassing": both(lambda p: p.poly("#5a9fe0", [(-60, -62), (0, -150), (60, -62), (0, -52)], 6, lamp=0.1, dim=0.8), lambda p: ([p.dot(c, x, y, 7) for c, x, y in ((YELLOW, -20, -80), (PINK, 18, -92), (WHITE, -2, -112), (YELLOW, 30, -70))], p.oval(RED, 0, -148, 11))),
    "AmyIceCream": lambda p: (p.poly("#e0a85f", [(-52, -62), (-44, -84), (44, -84), (52, -62), (0, -54)], 3, lamp=0, dim=0.7), p.blob("#ffb3cf", [(-50, -82), (-46, -112), (0, -134), (46, -112), (50, -82), (24, -74), (0, -84), (-24, -74)], lamp=0.2, dim=0.8), p.oval(RED, 0, -138, 11)),
    "DaveRacer": hood("#e0413a", None, "#3a3a50"),
    "RosenbergDrEvil": both(dome("#c9cdd8", -46, 70, 56), lambda p: (p.rect("#8ea0b5", -76, -66, 152, 16, 6), p.oval("#ff5a5a", 0, -76, 11))),
    "DozSuper": both(cap("#f2c14e", "#c98a2a"), lambda p: (p.line(INK, [(0, -100), (-15, -108), (15, -116), (-15, -124), (15, -132), (0, -138)], 9), p.line("#c9d3e0", [(0, -100), (-15, -108), (15, -116), (-15, -124), (15, -132), (0, -138)], 4.4))),
    "SatoLouis": cap("#4a8fe0", "#2f62b0", lambda p: p.line(WHITE, [(-8, -7), (0, -12), (8, -6), (-8, 9), (9, 9)], 5)),
    "DickHeroSpeed": helmet("#2fb9a8", lambda p: p.poly("#ffb02e", [(-12, -108), (66, -150), (34, -92)], 5, lamp=0, dim=0.7), -44, "#ffb02e"),
    "JustinNerd": both(phones("#5a5f7a")),
    "CarloHacker": hood("#4a4f5f", None, "#33363f"),
    "KatieConsulting": both(lambda p: (p.poly("#3b4a6b", [(-54, -64), (-44, -96), (44, -96), (54, -64), (0, -56)], 10, lamp=0.1, dim=0.7), p.box("#f2c14e", -48, -76, 96, 7, 2))),
    "DaveRepair": helmet("#ffc42e", lambda p: p.rect("#ffc42e", -9, -124, 18, 74, 6, lamp=0.1, dim=0.8), -46, "#e59a1f"),
    "DozRobo": both(lambda p: p.rect("#9fb3c6", -66, -108, 132, 56, 8, lamp=0.2, dim=0.72), lambda p: ([p.dot("#5f7085", x, -60, 4) for x in (-50, -17, 17, 50)], p.bar("#8ea0b5", [(0, -108), (0, -130)], 6), p.oval(RED, 0, -138, 12))),
    "SatoCavity": both(lambda p: (p.blob("#fbfaf0", [(-70, -56), (-76, -98), (-44, -116), (0, -104), (44, -116), (76, -98), (70, -56), (0, -48)], lamp=0, dim=0.78), p.dot("#6a4a3a", 30, -86, 11, 9), p.dot("#6a4a3a", 42, -74, 6, 5))),
    "GitaHygenist": lambda p: (p.rect("#52c6d8", -64, -72, 128, 20, 7, lamp=0.2, dim=0.75), [p.rect(c, x, -112, 17, 42, 4, lamp=0, dim=0.8) for c, x in ((WHITE, -58), (SKY, -38), (WHITE, -18), (WHITE, 2), (SKY, 22), (WHITE, 42))]),
    "HarrySilly": lambda p: [p.blob(c, [(0, -70), (x * 0.5, -110), (x, -118), (x * 1.2, -92), (x * 0.8, -62)], lamp=0, dim=0.7) for c, x in ((RED, -76), (BLUE, 76), (YELLOW, -34), (GREEN, 34))] + [p.oval(GOLD, x, y, 9) for x, y in ((-92, -92), (92, -92), (-38, -122), (38, -122))] + [band(PURPLE, -50, 70, 14)(p)],
    "AlwinBugman": hood("#6f9a3a", feelers("#4a6a2a", "#d8e05a", 44, 46), "#c9d86a"),
    "MiriamFlowerGirl": hood("#5fb04a", fringe("#ff9ac4", 11), "#ffd84a"),
    "DipaBumblebee": hood("#ffcf3a", feelers("#3a3448", "#3a3448", 36, 44), "#3a3448"),
    "HeatherDog": hood("#c9925a", ears("#8a5a35", "", "floppy"), "#eac79a"),
    "JackPigeon": hood("#93a0b8", lambda p: p.blob("#93a0b8", [(-8, -92), (-2, -118), (12, -122), (10, -92)], lit="none"), "#6fc0a8"),
    "DaveTourist": round_hat("#f4e3b8", "#e0534a", 96, 36),
    "TrishaTeacher": lambda p: (dome("#3b3a55", -52, 62, 34)(p), p.poly("#4a4968", [(-92, -94), (0, -122), (92, -94), (0, -66)], 3, lamp=0.2, dim=0.8), p.line(GOLD, [(0, -94), (74, -86), (76, -56)], 4), p.rect(GOLD, 70, -58, 13, 22, 3)),
    "AmyFish": hood("#ff9a3f", lambda p: (p.blob("#ffd06a", [(-20, -86), (-10, -138), (18, -146), (34, -118), (30, -84)], lamp=0, dim=0.7), [p.blob("#ffd06a", [(s * 86, 0), (s * 112, -18), (s * 112, 32), (s * 86, 26)], lit="none") for s in (-1, 1)]), "#ffe0b0"),
    "DanielChoirboy": lambda p: (p.rect("#e0413a", -60, -74, 120, 18, 7, lit="none"), halo()(p)),
    "DozZeus": lambda p: [p.blob(GOLD, [(x, y), (x + 13 * s, y - 20), (x + 25 * s, y - 8), (x + 13 * s, y + 6)], lamp=0, dim=0.6) for s in (-1, 1) for x, y in ((s * 8, -78), (s * 28, -72), (s * 46, -58))],
    "KatieAngel": halo(),
    "ZodozCloud": lambda p: p.blob("#f4f8ff", [(-84, -50), (-98, -76), (-70, -100), (-44, -94), (-22, -126), (20, -124), (42, -98), (74, -102), (98, -76), (84, -50), (40, -44), (0, -48), (-40, -44)], lamp=0, dim=0.74),
    "DozDevil": horns("#c8352f", 46, 1.3),
    "ZodozReaper": hood("#3c364a", lambda p: p.blob("#3c364a", [(-46, -84), (8, -132), (46, -84)], lamp=0.2, dim=0.8), "#5a5268"),
    "SamAmish": round_hat("#4a4458", "#2f2a3f", 106, 56),
    "MarlaJudge": lambda p: ([p.oval("#f4f1ea", s * x, y, 17, 13, lit="none") for s in (-1, 1) for x, y in ((84, 62), (86, 38), (86, 14), (84, -10), (78, -34))],
                             p.blob("#f4f1ea", [(-84, -30), (-70, -82), (0, -104), (70, -82), (84, -30), (62, -34), (30, -56), (0, -62), (-30, -56), (-62, -34)], lamp=0, dim=0.8), [p.line("#bdb8ae", [(x, -92), (x, -66)], 3) for x in (-24, 0, 24)]),
    "DozRobotic": lambda p: (p.bar("#d9a23a", [(0, -78), (0, -104)], 8), p.ring("#d9a23a", -20, -118, 14, 12, 8), p.ring("#d9a23a", 20, -118, 14, 12, 8)),
    "DozGrapefruit": hood("#ff8f5a", lambda p: (p.blob(LEAF, [(0, -90), (22, -118), (46, -112), (28, -92)], lit="none"), p.bar(BROWN, [(0, -88), (-4, -106)], 7)), "#ffc0a0"),
    "DozSleepy": both(cone("#7a9fe0", 84, 78, 68), band(WHITE, -46, 74, 17), lambda p: p.oval(WHITE, 82, -138, 14)),
    "DozBurping": both(cap("#5fb04a", "#3e8a3a"), lambda p: [p.rect(c, s * 84 - 14, -104, 28, 50, 6, lamp=0.1, dim=0.8) for c, s in ((RED, -1), (RED, 1))]),
    "DozRulebook": lambda p: (p.poly("#b0413a", [(-78, -64), (-70, -104), (0, -92), (70, -104), (78, -64), (0, -52)], 3, lit="none"), p.poly(WHITE, [(-66, -72), (-60, -106), (0, -95), (60, -106), (66, -72), (0, -62)], 2, lit="none"),
                              p.line(INK, [(0, -94), (0, -62)], 3), [p.line("#a9a6ba", [(s * 12, y), (s * 52, y - 6)], 3) for s in (-1, 1) for y in (-86, -77)]),
    "ChrisBoss": round_hat("#4f4a66", "#e0a82c", 88, 52),
    "MarkGameStudio": beanie("#e0703a", "#3f4a6b"),
    "AmyOffice": lambda p: (p.bar("#f2b02c", [(62, -40), (96, -74)], 9), p.flat(CREAM, [(92, -78), (104, -84), (100, -70)], 1), p.flat(PINK, [(58, -36), (64, -42), (58, -30)], 1)),
    "DozMech": both(lambda p: (p.poly("#5f6d8a", [(-88, -40), (-80, -84), (-40, -112), (40, -112), (80, -84), (88, -40), (0, -34)], 6, lamp=0.16, dim=0.76), p.poly("#ff5a4a", [(-8, -112), (0, -146), (8, -112)], 2, lit="none"), p.box(GOLD, -60, -62, 120, 9, 2))),
    "DozMother": both(lambda p: [p.rect(PINK, x - 15, y, 30, 22, 8, lamp=0.2, dim=0.7) for x, y in ((-54, -86), (-20, -102), (20, -102), (54, -86))], lambda p: p.line("#d0407a", [(-70, -60), (0, -72), (70, -60)], 4, curve=True)),
    "DozBossy": crown(GOLD, BLUE, 62, 5, -60, 70),
    "EllaLadyJosephine": both(round_hat("#7a3f8f", "#f2c14e", 112, 42), lambda p: [p.blob(c, [(x, -76), (x + 14, -124), (x + 38, -138), (x + 36, -104), (x + 18, -74)], lamp=0, dim=0.7) for c, x in (("#c98ae0", 18), (WHITE, 36))]),
    "DmitryRich": top_hat("#3f3a55", "#f2c14e", 74),
    "DozTimo": lambda p: (p.blob("#8f7a52", [(-84, -46), (-74, -90), (-30, -112), (26, -110), (72, -92), (86, -46), (0, -42)], lamp=0.14, dim=0.8), [p.blob(LEAF, [(x, y), (x + 10, y - 14), (x + 22, y - 4), (x + 10, y + 4)], lit="none") for x, y in ((-50, -86), (10, -100), (40, -74))]),
    "JustinIceMonster": hood("#a9e0f5", lambda p: [p.poly("#d8f4ff", [(x - 14, -76), (x * 1.25, -138 + abs(x) * 0.6), (x + 14, -76)], 2, lamp=0.3, dim=0.7) for x in (-56, 56, -28, 28, 0)], "#e9faff"),
}
for name, draw in HATS.items():
    wear("Hat", name, Head=draw)
