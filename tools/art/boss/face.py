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

def mouth(names, lips=None, teeth="flat", tongue="#ef6f7f", line=INK, inside="#6b1f35", tooth=WHITE):
    """teeth: flat, gap, gold, fangs, buck, braces, stumps, sharp or none; lips: a colour, or none for a plain line."""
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
            k = lambda v, half: (half - 4.5) / half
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
        p.flat(tooth, [(x - w, y), (x + w, y), (x + w * 0.86, y + drop), (x - w * 0.86, y + drop)], 3)
        if teeth == "gap":
            p.box(inside, x - 5, y, 10, drop + 1, 1)
        if teeth == "gold":
            p.box(GOLD, x + w * 0.3, y, 10, drop, 2)
        if teeth == "braces":
            p.line("#8ea2b8", [(x - w * 0.9, y + drop / 2), (x + w * 0.9, y + drop / 2)], 2.4)
            for i in range(-2, 3):
                p.box("#8ea2b8", x + i * w * 0.36 - 2.5, y + drop / 2 - 2.5, 5, 5, 1)

    def normal(p):
        stroke(p, [(-25, 2), (-8, 6), (12, 3), (27, -8)])
        p.line(line, [(23, -13), (31, -5)], 3.4)
        if teeth in ("fangs", "buck"):
            for x in ((-13, 13) if teeth == "fangs" else (-5, 5)):
                p.poly(tooth, [(x - 5, 4), (x + 5, 4), (x + (0 if teeth == "fangs" else 5), 17), (x - (0 if teeth == "fangs" else 5), 17)], 1, lit="none")

    def smile(p):
        stroke(p, [(-30, -9), (-16, 6), (0, 10), (16, 6), (30, -9)])
        for side in (-1, 1):
            p.line(line, [(side * 25, -12), (side * 34, -8)], 3.4)

    def frown(p):
        stroke(p, [(-26, 12), (-14, 0), (0, -4), (14, 0), (26, 12)])
        p.line(shade("#e9b3a0", 0.45), [(-8, 15), (8, 15)], 3)

    def grin(p):
        hole(p, [(-35, -14), (0, -8), (35, -14), (29, 8), (0, 20), (-29, 8)])
        upper(p, 0, -8, 27, 21)
        if teeth in ("flat", "gap", "gold", "braces"):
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


def nose(names, through, nostrils=(), extra=None, dark=0.13):
    def draw(p):
        p.blob(PALE, through, lit="none")
        x0, y0, x1, y1 = bounds(smooth(through, True))
        w, h = x1 - x0, y1 - y0
        p.flat(mix(PALE, "#8a6a80", dark * 2), [(x0 + w * 0.1, y0 + h * 0.68), (x0 + w * 0.5, y0 + h * 0.84), (x0 + w * 0.9, y0 + h * 0.64),
                                                (x0 + w * 0.8, y0 + h * 0.88), (x0 + w * 0.5, y0 + h * 0.98), (x0 + w * 0.2, y0 + h * 0.9)], curve=True)
        p.dot("#ffffff", x0 + w * 0.34, y0 + h * 0.3, w * 0.13, h * 0.1)
        for x, y in nostrils:
            p.dot("#6a4455", x, y, 3, 2.4)
        if extra:
            extra(p)
    wear("Nose", names, Head=draw)


BIG = [(0, -18), (13, -12), (21, 4), (17, 18), (0, 22), (-17, 18), (-21, 4), (-13, -12)]

nose("None", BIG)
eye("None DozOffice", bag=True, thick=12, arch=2)
wear("Eye", "None", Squeezed=squeezed, Cross=cross, Spiral=spiral, Star=star, Tear=tear, Vein=vein)
mouth("None DozOffice")
wear("FaceBlemish", "None", Head=lambda p: None)
