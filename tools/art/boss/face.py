"""Eyes, noses, mouths and scars."""
from boss.wardrobe import wear
from picture import *


def arc(x, y, rx, ry, a, b, step=12):
    """Points of an ellipse; degrees, clockwise from the right."""
    n = max(2, round(abs(b - a) / step))
    return [(x + rx * math.cos(math.radians(a + (b - a) * i / n)), y + ry * math.sin(math.radians(a + (b - a) * i / n)))
            for i in range(n + 1)]


# ---- eyes: the left one, as large as the box; the movie mirrors it ----

def lashes(p, colour=INK, low=-8):
    for a in (188, 212, 236):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        p.line(colour, [(18 * c, 21 * s), (25 * c, 28 * s - 1)], 3.4)


def eye(names, iris="#4a2f2a", brow="#5b3425", thick=9, white=WHITE, lashed=False, shadow=None, pupil=6.5, bag=False,
        arch=4, closed=INK, glow=None):
    """The brow's arch bends it upwards; a glow stands in for the pupil."""
    def ball(p):
        p.solid(white, ellipse(0, 0, 19, 22), lit="none")
        p.flat(shade(white, 0.16), arc(0, 0, 17, 20, 200, 340) + [(14, -9), (0, -13), (-14, -9)], 2)
        if shadow:
            p.flat(shadow, arc(0, 0, 18, 21, 192, 348) + [(0, -9)], 3)
        if lashed:
            p.line(INK, arc(0, 0, 19, 22, 180, 320), 4.6, curve=True)
            lashes(p)
        if bag:
            p.line(shade("#e9b3a0", 0.35), arc(0, 4, 17, 21, 50, 130), 2.6, curve=True)

    def dot(p):
        if glow:
            p.dot(mix(glow, white, 0.45), 0, 0, 11)
            p.dot(glow, 0, 0, 7.5)
            p.dot(light(glow, 0.8), 0, 0, 3)
            return
        p.dot(INK, 0, 0, pupil + 3)
        p.dot(iris, 0, 0, pupil + 1)
        p.dot("#1d1626", 0, 0, pupil * 0.62)
        p.dot("#ffffff", -2.6, -3, 2.5)

    def shut(p):
        p.line(closed, arc(0, -4, 18, 12, 170, 10), 5, curve=True)
        if lashed:
            for x, y in ((-15, 8), (-8, 12)):
                p.line(closed, [(x, y - 5), (x - 5, y + 3)], 3.4)

    def happy(p):
        p.line(closed, arc(0, 10, 17, 18, 190, 350), 5.4, curve=True)
        if lashed:
            p.line(closed, [(-16, 2), (-22, -4)], 3.4)

    def brows(p):
        t = thick / 2
        if thick:
            p.blob(brow, [(-27, 2 + t * 0.3), (-14, -t - arch), (8, -t - arch * 0.4), (26, -t * 0.5 + 2), (26, t * 0.7 + 2),
                          (8, t - arch * 0.4), (-14, t - arch)], lamp=0, dim=0.66)
    wear("Eye", names, White=ball, Pupil=dot, Closed=shut, Happy=happy, Brow=brows)


def squeezed(p):
    p.line(INK, [(-15, -12), (12, 0), (-15, 12)], 5.4)


def cross(p):
    p.line(INK, [(-13, -14), (13, 14)], 6)
    p.line(INK, [(13, -14), (-13, 14)], 6)


def spiral(p):
    p.solid(WHITE, ellipse(0, 0, 19, 22), lit="none")
    p.line("#7b4fb0", [(r * 0.93 * math.cos(a), r * 1.08 * math.sin(a)) for a, r in ((i * 0.42, 1.2 + i * 0.42) for i in range(36))], 3.2, curve=True)


def star(p):
    p.poly(YELLOW, [((21 if i % 2 == 0 else 10) * math.sin(i * math.pi / 5), -(21 if i % 2 == 0 else 10) * math.cos(i * math.pi / 5) + 1)
                    for i in range(10)], 2, lamp=0, dim=0.6)


def tear(p):
    p.blob(SKY, [(0, -12), (5, -2), (8, 5), (0, 12), (-8, 5), (-5, -2)], lit="none")
    p.dot("#ffffff", -3, 4, 2.2, 3)


def vein(p):
    """The cross that swells on an angry forehead."""
    for turn in (0, 90, 180, 270):
        with p.at(0, 0, turn):
            p.line(INK, [(3, -13), (4, -4), (13, -3)], 8, curve=True)
    for turn in (0, 90, 180, 270):
        with p.at(0, 0, turn):
            p.line(RED, [(3, -13), (4, -4), (13, -3)], 4, curve=True)


# ---- mouths ----

PEEKING = {"fangs": (-13, 13), "buck": (-5, 5), "gap": (-10, 10), "gold": (9,), "gem": (9,), "chipped": (9,), "single": (-13,),
           "pointed": (-13,)}  # where teeth show below a shut mouth
LONG_TEETH = ("fangs", "buck")  # not even lips hide them
JEWELS = {"gold": GOLD, "gem": "#37b6f0"}


def mouth(names, lips=None, teeth="flat", tongue=None, line=INK, inside="#6b1f35", tooth=WHITE, mole=0):
    """teeth: flat, gap, gold, gem, chipped, single, tiny, pointed, fangs, buck, braces, stumps, sharp or none; lips: a colour,
    or none for a plain line; a tongue with a colour of its own is always seen; mole: the side, -1 or 1."""
    licks, tongue = bool(tongue), tongue or "#ef6f7f"

    def stroke(p, through, width=5):
        if lips:
            p.line(INK, through, width + 7, curve=True)
            p.line(lips, through, width + 3, curve=True)
        p.line(line if not lips else shade(lips, 0.5), through, width if not lips else 2.4, curve=True)

    def hole(p, through, curve=True):
        if lips:
            path = smooth(through, True) if curve else rounded(through, 5)
            p.solid(lips, path, lit="none")
            x0, y0, x1, y1 = bounds(path)
            cx, cy = (x0 + x1) / 2, (y0 + y1) / 2
            k = lambda v, half: (half - 6) / half
            through = [(cx + (x - cx) * k(x, (x1 - x0) / 2), cy + (y - cy) * k(y, (y1 - y0) / 2)) for x, y in [q[:2] for q in through]]
        path = smooth(through, True) if curve else rounded(through, 5)
        p.solid(inside, path, lit="none")

    def upper(p, x, y, w, drop=8):
        """The upper row of teeth, hanging from y."""
        if teeth == "none":
            return
        if teeth == "sharp" or teeth == "fangs":
            xs = (-0.66, 0.66) if teeth == "fangs" else (-0.7, -0.25, 0.25, 0.7)
            if teeth == "fangs":
                p.flat(tooth, [(x - w, y), (x + w, y), (x + w * 0.92, y + drop * 0.6), (x - w * 0.92, y + drop * 0.6)], 2)
            for k in xs:
                p.flat(tooth, [(x + w * k - w * 0.2, y), (x + w * k + w * 0.2, y), (x + w * k, y + drop * 1.9)], 1)
            return
        if teeth == "buck":
            p.flat(tooth, [(x - w * 0.36, y - 1), (x + w * 0.36, y - 1), (x + w * 0.34, y + drop * 1.8), (x - w * 0.34, y + drop * 1.8)], 3)
            p.line(INK, [(x, y), (x, y + drop * 1.7)], 2)
            return
        if teeth == "stumps":
            for k, c in ((-0.6, tooth), (0.1, shade(tooth, 0.2)), (0.62, tooth)):
                p.flat(c, [(x + w * k - 6, y), (x + w * k + 6, y), (x + w * k + 4, y + drop * 1.2), (x + w * k - 4, y + drop * 1.2)], 2)
            return
        if teeth == "single":
            p.flat(tooth, [(x - w * 0.62, y), (x - w * 0.05, y), (x - w * 0.08, y + drop), (x - w * 0.56, y + drop)], 3)
            return
        if teeth == "pointed":
            for k in (-0.8, -0.4, 0, 0.4, 0.8):
                p.flat(tooth, [(x + w * (k - 0.2), y), (x + w * (k + 0.2), y), (x + w * k, y + drop * 0.7)], 1)
            return
        if teeth == "tiny":
            drop = min(drop, 10)
        p.flat(tooth, [(x - w, y), (x + w, y), (x + w * 0.86, y + drop), (x - w * 0.86, y + drop)], 3)
        if teeth == "tiny":
            for k in (-0.66, -0.33, 0, 0.33, 0.66):
                p.line(INK, [(x + w * k, y + 1), (x + w * k, y + drop - 1)], 1.8)
        if teeth == "chipped":
            p.flat(inside, [(x + w * 0.02, y + drop + 1), (x + w * 0.1, y + drop * 0.35), (x + w * 0.34, y + drop * 0.6), (x + w * 0.6, y + drop + 1)], 1)
        if teeth == "gem":
            p.flat(JEWELS["gem"], [(x + w * 0.3, y + drop * 0.2), (x + w * 0.3 + 6, y + drop * 0.5), (x + w * 0.3, y + drop * 0.8), (x + w * 0.3 - 6, y + drop * 0.5)], 1)
        if teeth == "gap":
            p.box(inside, x - 5, y, 10, drop + 1, 1)
        if teeth == "gold":
            p.box(GOLD, x + w * 0.3, y, 10, drop, 2)
        if teeth == "braces":
            p.line("#8ea2b8", [(x - w * 0.9, y + drop / 2), (x + w * 0.9, y + drop / 2)], 2.4)
            for i in range(-2, 3):
                p.box("#8ea2b8", x + i * w * 0.36 - 2.5, y + drop / 2 - 2.5, 5, 5, 1)

    def spot(p):
        if mole:
            p.dot("#5b3425", mole * 40, 12, 3.4)

    def normal(p):
        stroke(p, [(-25, 2), (-8, 6), (12, 3), (27, -8)])
        p.line(line, [(23, -13), (31, -5)], 3.4)
        spot(p)
        if lips and teeth not in LONG_TEETH:
            return
        foot, end = 0 if teeth in ("fangs", "pointed") else 5, 17 if teeth in LONG_TEETH else 13
        for x in PEEKING.get(teeth, ()):
            p.poly(JEWELS.get(teeth, tooth), [(x - 5, 4), (x + 5, 4), (x + foot, 8 if teeth == "chipped" else end), (x - foot, end)], 1, lit="none")

    def smile(p):
        stroke(p, [(-30, -9), (-16, 6), (0, 10), (16, 6), (30, -9)])
        for side in (-1, 1):
            p.line(line, [(side * 25, -12), (side * 34, -8)], 3.4)

    def frown(p):
        stroke(p, [(-26, 12), (-14, 0), (0, -4), (14, 0), (26, 12)])
        p.line(shade("#e9b3a0", 0.45), [(-8, 15), (8, 15)], 3)

    def grin(p):
        hole(p, [(-35, -14), (0, -8), (35, -14), (29, 8), (0, 20), (-29, 8)])
        if licks:
            p.flat(tongue, [(-17, 12), (-7, 5), (0, 8), (7, 5), (17, 12), (8, 16), (-8, 16)], curve=True)
        upper(p, 0, -8, 24 if lips else 27, 11 if licks else 21)
        spot(p)
        if teeth in ("flat", "gap", "gold", "gem", "chipped", "braces") and not licks:
            for x in (-16, 0, 16):
                p.line(INK, [(x, -7), (x, 13)], 2)

    def laugh(p):
        hole(p, [(-36, -21), (0, -17), (36, -21), (31, 9), (14, 25), (-14, 25), (-31, 9)])
        p.flat(tongue, [(-18, 17), (-8, 8), (0, 11), (8, 8), (18, 17), (9, 22), (-9, 22)], curve=True)
        upper(p, 0, -17, 28, 9)

    def grit(p):
        hole(p, [(-31, -13), (0, -17), (31, -13), (34, 10), (0, 14), (-34, 10)])
        if teeth == "none":
            return
        p.flat(tooth, [(-29, -10), (0, -13), (29, -10), (31, 8), (0, 11), (-31, 8)], 4)
        p.line(INK, [(-30, -1), (0, -2), (30, -1)], 2.2)
        for x in (-20, -10, 0, 10, 20):
            p.line(INK, [(x, -11), (x * 1.05, 9)], 2)
        if teeth == "gold":
            p.box(GOLD, 11, -11, 8, 9, 1)

    def round_(p):
        hole(p, [(0, -20), (15, -11), (17, 8), (0, 22), (-17, 8), (-15, -11)])
        p.flat(tongue, [(-11, 13), (0, 7), (11, 13), (0, 19)], curve=True)

    def wavy(p):
        stroke(p, [(-30, 3), (-20, -6), (-10, 4), (0, -5), (10, 4), (20, -6), (30, 3)])

    def tongue_out(p):
        hole(p, [(-32, -15), (0, -10), (32, -15), (23, 6), (0, 11), (-23, 6)])
        upper(p, 0, -11, 23, 7)
        p.blob(tongue, [(-12, 0), (0, -3), (12, 0), (14, 17), (0, 28), (-14, 17)], lamp=0, dim=0.7)
        p.line(shade(tongue, 0.4), [(0, 3), (0, 16)], 2.6)

    def pout(p):
        stroke(p, [(2, -2), (12, -7), (22, -3), (26, 3)])
        p.line(line, [(8, 9), (18, 8)], 3)

    wear("Mouth", names, Normal=normal, Smile=smile, Frown=frown, Grin=grin, Laugh=laugh, Grit=grit, Round=round_,
         Wavy=wavy, Tongue=tongue_out, Pout=pout)


# ---- noses: painted in greys, the game tints them with the skin ----

PALE = "#f4eff0"


def within(shape, point):
    """The point, or the next one towards the shape's middle that lies in it."""
    (x, y), n = point, len(shape)
    sides = [(a, b) for a, b in zip(shape, shape[1:] + shape[:1]) if (a[1] > y) != (b[1] > y)]
    if sum(a[0] + (y - a[1]) * (b[0] - a[0]) / (b[1] - a[1]) > x for a, b in sides) % 2:
        return point
    middle = [sum(values) / n for values in zip(*shape)]
    return within(shape, [p + (m - p) * 0.1 for p, m in zip(point, middle)])


def nose(names, through, nostrils=(), extra=None, dark=0.13):
    def draw(p):
        p.blob(PALE, through, lit="none")
        x0, y0, x1, y1 = bounds(smooth(through, True))
        w, h = x1 - x0, y1 - y0
        cx, cy = (x0 + x1) / 2, (y0 + y1) / 2
        inner = [(cx + (x - cx) * 0.9, cy + (y - cy) * 0.93) for x, y in through]  # clear of the outline
        shade = ((0.1, 0.68), (0.5, 0.84), (0.9, 0.64), (0.8, 0.88), (0.5, 0.98), (0.2, 0.9))
        p.flat(mix(PALE, "#8a6a80", dark * 2), [within(inner, (x0 + w * x, y0 + h * y)) for x, y in shade], curve=True)
        x, y = within([(cx + (x - cx) * 0.5, y) for x, y in inner], (x0 + w * 0.34, y0 + h * 0.3))
        p.dot("#ffffff", x, y, w * 0.13, h * 0.1)
        for x, y in nostrils:
            p.dot("#6a4455", x, y, 3, 2.4)
        if extra:
            extra(p)
    wear("Nose", names, Head=draw)


BIG = [(0, -18), (13, -12), (21, 4), (17, 18), (0, 22), (-17, 18), (-21, 4), (-13, -12)]

# ---- eyes ----

LADY = dict(lashed=True, thick=6, arch=8)

eye("None DozOffice", bag=True, thick=12, arch=2)
wear("Eye", "None", Squeezed=squeezed, Cross=cross, Spiral=spiral, Star=star, Tear=tear, Vein=vein)
eye("IanHeroSteve", "#3f9b57", "#6b4328", 10, arch=0)
eye("JackStuckUp", "#4a8fd0", "#c79a35", 7, arch=9)
eye("HeatherGossip", "#3f9b57", "#c25d1f", shadow="#b98be0", **LADY)
eye("SamFreaky", "#8a4fb8", "#3b3448", 6, arch=8, pupil=3.4, bag=True)
eye("DaveLegal", "#5a6f8f", "#8a8a9c", 9, arch=3)
eye("RosenbergVP", "#4a6a9a", "#dcdce6", 13, arch=4, bag=True)
eye("ZudidoSecurity", "#3a2a28", "#3b3448", 13, arch=0)
eye("ZodozGameshop", "#3f9b57", "#3a8a48", 8, arch=5, bag=True)
eye("DanielRatty", "#b03a3a", "#7a685e", 6, arch=2, pupil=4.5)
eye("CarloPunk", "#3fb0a0", "#8a2f5c", 8, arch=3, shadow="#5b4a6a")
eye("RoseGamer", "#8e5bd0", "#6b3fae", bag=True, **LADY)
eye("JustinLil", "#3f9b57", "#3b3448", 7, arch=5)
eye("AmberBossy", "#7a4a2c", "#54362c", shadow="#e0607a", lashed=True, thick=8, arch=3)
eye("DickLaughing", "#4a8fd0", "#c25d1f", 9, arch=9)
eye("AlisonChatty", "#6a4530", "#54362c", shadow="#58b5d8", **LADY)
eye("DmitryLoud", "#5a6f8f", "#6b452c", 14, arch=0)
eye("IanUsher", "#6f8fae", "#54362c", 8, arch=4)
eye("SatoRanger", "#3b2a24", "#3b3448", 9, arch=2)
eye("EllaTourGuide", "#3f9b57", "#6b452c", **LADY)
eye("BorisSurvivor", "#4a8fd0", "#b5622a", 14, arch=4, bag=True)
eye("RobBear", "#4a2f20", "#5f3d24", 10, arch=4, pupil=8)
eye("ShaneHunter", "#4f7a3a", "#8a5f32", 11, arch=1)
eye("AlwinTribesman", "#3b2a24", "#3b3448", 8, arch=2, shadow="#e0534a")
eye("GitaShaman", "#d0a030", "#6b6074", shadow="#2fb9a8", **LADY)
eye("EastAstronaut", "#4a8fd0", "#a3a2b3", 9, arch=6)
eye("RayAnnoying", "#3f9b57", "#c25d1f", 7, arch=10, pupil=8)
eye("AmySales", "#3d86e6", "#c79a35", shadow="#f29ac0", **LADY)
eye("ZombieWalking", "#8a8f5a", "#5d6b45", 7, arch=0, white="#f3efb0", pupil=3.6, bag=True)
eye("MarlaWitch", "#c9a21f", "#3f6a3a", white="#fdf6c4", shadow="#8e5bd0", lashed=True, thick=8, arch=10, pupil=4.6)
eye("DozVasper", "#c8352f", "#2f2a40", 8, arch=8, shadow="#8c7fa6")
eye("DrakulSkeleton", "#ffffff", "#d8d5cc", 0, white="#2b2233", glow="#ff5a4a")
eye("RoseNurse", "#3d86e6", "#c79a35", shadow="#7fd0c0", **LADY)
eye("KatieReporter", "#3f9b57", "#8f2a26", shadow="#e9a05a", **LADY)
eye("HarryElf", "#3f9b57", "#d08a2c", 7, arch=9, pupil=8)
eye("MiriamMean", "#5a6f8f", "#c79a35", lashed=True, thick=8, arch=0)
eye("ZombieGollum", "#6fb0d8", "#6f7263", 0, white="#eef6e0", pupil=9)
eye("TrishaParrot", "#2b2233", "#e0413a", lashed=True, thick=5, arch=8, white="#fff3b0", pupil=5)
eye("SarahDancing", "#d050a0", "#c79a35", shadow="#f2c14e", **LADY)
eye("ChrisRichDude", "#4a8fd0", "#54362c", 9, arch=8)
eye("AlienMrGreen", "#2b2233", "#6a9a4a", 0, white="#2b2233", glow="#8fe05a")
eye("MarkOldman", "#6f8fae", "#ecebf2", 13, arch=5, bag=True)
eye("JoOffice", "#3f9b57", "#7a4326", 9, arch=6)
eye("DozDevil", "#c8352f", "#3a1f2c", 11, arch=6, white="#ffe48a", pupil=4.5)
eye("DmitrySpawn", "#ffffff", "#8f1f2a", 9, arch=8, white="#3a1726", glow="#ffb02e")
eye("DozDefective", "#4a8fd0", "#c58a3a", 11, arch=2, pupil=9)
eye("DipaMonster", "#e0702c", "#3f7a3a", 10, arch=8, white="#fbf3b8", pupil=8)
eye("DozToy1", "#2b2233", "#c98a2a", 9, arch=4, pupil=9)
eye("DozRobo2", "#ffffff", "#6f8fa0", 7, arch=0, white="#26324a", glow="#4fe0ff")
eye("DozZombie1", "#9a8f4a", "#6f7a58", 8, arch=0, white="#f3efb0", pupil=3.6, bag=True)
eye("DozPlush4 DozPlush1", "#2b2233", "#8c5a3c", 8, arch=4, white="#3b3448", pupil=10)

# ---- mouths ----

mouth("None DozOffice")
mouth("MarlaJudge", "#c45aa0")
mouth("JackStuckUp", teeth="gold")
mouth("HeatherGossip", "#ee5a72")
mouth("SamFreaky", teeth="stumps")
mouth("DaveLegal", teeth="tiny", line="#5a3a44")
mouth("RosenbergVP", teeth="gold", tongue="#d86a7c")
mouth("ZudidoSecurity", teeth="gap")
mouth("ZodozGameshop", teeth="braces")
mouth("DanielRatty", teeth="buck")
mouth("CarloPunk", teeth="gap", tongue="#7fd06a")
mouth("RoseGamer", "#a46be0")
mouth("JustinLil", teeth="gold", tooth="#ffe9a0")
mouth("AmberBossy", "#c8283c", mole=1)
mouth("DickLaughing", tongue="#ff8a98")
mouth("AlisonChatty", "#e0486a", tongue="#ff8a98")
mouth("IanUsher", teeth="single")
mouth("EllaTourGuide", "#f08a4a")
mouth("BorisSurvivor", teeth="stumps", tooth="#f0e2b0")
mouth("RobBear", teeth="fangs", line="#4a2f20")
mouth("ShaneHunter", teeth="gap", tooth="#f0d890")
mouth("AlwinTribesman", teeth="sharp")
mouth("GitaShaman", "#8a3f5a", teeth="stumps")
mouth("EastAstronaut", teeth="chipped")
mouth("RayAnnoying", teeth="buck", tongue="#5aa0e0")
mouth("AmySales", "#ff6fa5")
mouth("ZombieWalking", teeth="stumps", tooth="#d9d69a", tongue="#9ab06a", inside="#3f3a2c")
mouth("MarlaWitch", "#6a3f8a", teeth="stumps", tooth="#e6e0a0")
mouth("DrakulSkeleton", teeth="sharp", inside="#2b2233", tongue="#8f1f2a")
mouth("EllaVamp", "#b01f3a", teeth="fangs")
mouth("KatieReporter", "#d8362f")
mouth("HarryElf", teeth="pointed")
mouth("MiriamMean", "#c86a7a", teeth="gap")
mouth("DipaMonster", teeth="fangs", tongue="#8e5bd0")
mouth("TrishaParrot", "#f0a02c", teeth="none")
mouth("SarahDancing", "#ff5ab0", teeth="gem")
mouth("ChrisRichDude", teeth="gem")
mouth("AlienBlob", teeth="none", tongue="#7fe05a", inside="#2f4a3a")
mouth("DozToy1", teeth="flat", line="#8a4a2a")
mouth("DozRobo2", teeth="braces", tooth="#bcd6e4", inside="#26324a", tongue="#4fe0ff")
mouth("DozZombie1", teeth="stumps", tooth="#d9d69a", tongue="#9ab06a")
mouth("DozPlush4 DozPlush1", teeth="none", line="#6a4530")

# ---- noses ----

def warts(*places):
    return lambda p: [p.dot("#9c8a90", x, y, 3.4) for x, y in places]


BUTTON = [(0, -8), (9, -4), (12, 5), (8, 13), (0, 15), (-8, 13), (-12, 5), (-9, -4)]
HOOK = [(0, -26), (9, -20), (15, -2), (22, 16), (12, 30), (2, 24), (-10, 20), (-14, 8), (-9, -18)]
LONG = [(0, -24), (8, -18), (12, 6), (14, 20), (6, 28), (-6, 28), (-14, 20), (-12, 6), (-8, -18)]
WIDE = [(0, -14), (10, -8), (26, 6), (24, 18), (10, 18), (0, 22), (-10, 18), (-24, 18), (-26, 6), (-10, -8)]
UP = [(0, -14), (10, -8), (17, 4), (14, 14), (0, 12), (-14, 14), (-17, 4), (-10, -8)]
HOLES = ((-7, 10), (7, 10))

nose("None", BIG)
nose("AlisonChatty", BUTTON)
nose("SarahDancing", BUTTON, (), lambda p: p.dot(GOLD, 7, 7, 5))
nose("DancingSarah", [(0, -14), (7, -6), (15, 2), (12, 12), (0, 9), (-12, 12), (-15, 2), (-7, -6)], ((-6, 7), (6, 7)))
nose("JackStuckUp", UP, HOLES)
nose("HeatherGossip", [(0, -18), (7, -8), (12, 6), (0, 16), (-12, 6), (-7, -8)], ((-4, 10), (4, 10)))
nose("SamFreaky", LONG, ((-5, 22), (5, 22)))
nose("RobDigger", WIDE, ((-12, 12), (12, 12)), warts((14, 2)))
nose("RosenbergVP", [(0, -18), (12, -12), (25, 4), (20, 20), (0, 25), (-20, 20), (-25, 4), (-12, -12)], ((-9, 16), (9, 16)))
nose("ZudidoSecurity", WIDE, ((-12, 12), (12, 12)))
nose("ZodozGameshop", [(0, -22), (10, -10), (16, 8), (10, 20), (-10, 20), (-16, 8), (-10, -10)], ((-5, 14), (5, 14)))
nose("DanielRatty", [(0, -16), (10, -6), (12, 10), (0, 26), (-12, 10), (-10, -6)], (), lambda p: (
    p.dot("#4a2f3c", 0, 20, 7, 5), [p.line("#8a7078", [(s * 9, 12 + k), (s * 29, 8 + 3 * k)], 2.2) for s in (-1, 1) for k in (0, 4)]))
nose("RoseGamer", BUTTON, ((-4, 8), (4, 8)))
nose("DickLaughing", [(0, -24), (17, -18), (26, 0), (20, 20), (0, 28), (-20, 20), (-26, 0), (-17, -18)])
nose("DmitryLoud", [(0, -16), (12, -10), (23, 6), (16, 20), (0, 18), (-16, 20), (-23, 6), (-12, -10)], ((-10, 14), (10, 14)))
nose("IanUsher", LONG)
nose("BorisSurvivor", [(-2, -22), (8, -14), (4, -4), (18, 8), (14, 20), (0, 22), (-16, 18), (-18, 6), (-8, -12)], HOLES)
nose("RobBear", [(0, -10), (16, -8), (20, 2), (8, 14), (0, 22), (-8, 14), (-20, 2), (-16, -8)], (), lambda p: (
    p.flat("#4a2f20", [(-16, -5), (16, -5), (10, 8), (0, 14), (-10, 8)], 5), p.dot("#ffffff", -6, -1, 4, 2)))
nose("ShaneHunter", BIG, HOLES)
BRIDGE = [(0, -26), (9, -18), (14, 10), (11, 19), (-11, 19), (-14, 10), (-9, -18)]
nose("AlwinTribesman", BRIDGE)
nose("AlwinTriesman", BRIDGE, (), lambda p: [p.line("#e0534a", [(-w, y), (w, y)], 4) for w, y in ((7, -10), (9, 0))])
nose("EastAstronaut", [(0, -11), (13, -9), (17, 4), (13, 15), (0, 18), (-13, 15), (-17, 4), (-13, -9)], (), lambda p: p.dot("#ffffff", 6, -1, 4, 3))
nose("ZombieWalking", [(0, -16), (8, -8), (12, 8), (2, 8), (4, 18), (-10, 18), (-14, 6), (-8, -8)], ((-6, 10),))
nose("MarlaWitch", HOOK, (), warts((10, -4), (4, 12)))
nose("WitchMarla", [(-x, y) for x, y in HOOK], ((-8, 20), (3, 20)), lambda p: p.dot("#7fae5a", -5, 2, 6))
nose("HarryElf", [(0, -12), (10, -10), (20, -16), (26, -10), (18, 4), (10, 14), (-8, 15), (-13, 4), (-9, -6)])
nose("DanielSnowman", [(-12, -8), (0, -12), (30, 6), (31, 11), (0, 13), (-12, 9)], (), lambda p: (
    p.flat("#ff9232", [(-9, -5), (0, -9), (28, 7), (28, 10), (0, 10), (-9, 6)], 3), [p.line("#c8601c", [(x, -3), (x + 2, 3)], 2.2) for x in (0, 10)]))
nose("MiriamMean", HOOK, HOLES)
nose("GitaShaman", LONG, (), lambda p: p.dot(GOLD, 9, 18, 3.4))
nose("ChrisRichDude", UP)
nose("RayAnnoying", [(0, -10), (13, -12), (20, 2), (14, 15), (0, 18), (-14, 15), (-20, 2), (-13, -12)], (), lambda p: [p.dot("#e0a090", x, y, 2) for x, y in ((-8, -2), (0, 3), (8, -3))])
nose("MarkOldman", [(0, -20), (12, -14), (18, 4), (22, 18), (8, 25), (0, 22), (-8, 25), (-22, 18), (-18, 4), (-12, -14)], ((-9, 18), (9, 18)))
nose("TrishaParrot", [(0, -20), (16, -12), (20, 6), (8, 20), (2, 33), (-6, 20), (-20, 6), (-16, -12)], (), lambda p: (
    p.flat("#ffc02e", [(0, -16), (13, -9), (16, 5), (5, 17), (1, 28), (-4, 17), (-16, 5), (-13, -9)], curve=True), p.line("#a86a14", [(-14, 6), (0, 10), (14, 6)], 2.6, curve=True)))

# ---- blemishes ----

def stitched(p, line, colour="#a84a50"):
    p.line(colour, line, 4, curve=True)
    for (a, b), (c, d) in zip(line, line[1:]):
        x, y = (a + c) / 2, (b + d) / 2
        length = math.hypot(c - a, d - b) or 1
        nx, ny = (b - d) / length * 6, (c - a) / length * 6
        p.line(colour, [(x - nx, y - ny), (x + nx, y + ny)], 3)


wear("FaceBlemish", "None", Head=lambda p: None)
wear("FaceBlemish", "Scar", Head=lambda p: stitched(p, [(-58, -52), (-50, -34), (-54, -16), (-50, 2), (-56, 20)]))
wear("FaceBlemish", "DmitryLoud", Head=lambda p: [p.dot("#e0605a", x, y, 4, alpha=0.75) for x, y in ((-54, 26), (-44, 34), (50, 30), (58, 20), (-58, 38), (44, -50))])
wear("FaceBlemish", "CarloPunk", Head=lambda p: (p.flat("#3d3550", [(44, 18), (52, 30), (66, 30), (55, 39), (59, 53), (46, 45), (34, 52), (38, 39), (28, 30), (41, 29)], 1),
                                                p.dot("#dfe6ee", -30, 62, 4), p.dot("#dfe6ee", -40, 58, 3)))
wear("FaceBlemish", "CarloBully", Head=lambda p: (p.box("#f6cf9c", -64, 16, 34, 13, 5), p.box("#e3ac74", -53, 18, 12, 9, 1), stitched(p, [(44, 30), (56, 40), (64, 54)])))
