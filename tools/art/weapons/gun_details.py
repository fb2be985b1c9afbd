"""What moves on the guns, and what the odd ones fire."""
from gallery import details
from picture import *
from weapons.thrown import around

SMALL = dict(outer=2.8, inner=1.8)


def pixels(p, rows, u, **colours):
    """A picture of squares, in the manner of the bit gun."""
    for layer in (True, False):
        for y, row in enumerate(rows):
            for x, c in enumerate(row):
                if c in colours:
                    place = (x * u, y * u, u, u, 0) if layer else (x * u - 0.3, y * u - 0.3, u + 0.6, u + 0.6, 0)
                    (p.rect if layer else p.box)(colours[c], *place, **({"lit": "none"} if layer else {}))


@details()
def BitGunFlash(p):
    pixels(p, ["..O....", "O.YY.O.", ".YWWYYO", ".YWWWWY", ".YWWYYO", "O.YY.O.", "..O...."], 9, O=ORANGE, Y=YELLOW, W=WHITE)


@details(**SMALL)
def BitShot(p):
    pixels(p, [".YY.", "YWWY", "YWWY", ".YY."], 6, Y=YELLOW, W=WHITE)


@details()
def BitChargeShot(p):
    pixels(p, ["..BBBB..", ".BSSSSB.", "BSSWWSSB", "BSWWWWSB", "BSWWWWSB", "BSSWWSSB", ".BSSSSB.", "..BBBB.."], 10, B=BLUE, S=SKY, W=WHITE)


@details(**SMALL)
def SteampunkGear(p):
    p.poly(GOLD, around(0, 0, *([17, 12] * 9)), 1, lit="ball")
    p.oval(shade(GOLD, 0.35), 0, 0, 5, lit="none")


@details(**SMALL)
def SteampunkLever(p):
    p.bar(STEEL, "0,0 10,-16", 5)
    p.oval(RED, 10, -18, 5)


@details(**SMALL)
def SteampunkCover(p):
    p.rect(GOLD, 0, 0, 26, 12, 3)
    for x in (6, 13, 20):
        p.dot(shade(GOLD, 0.5), x, 6, 1.8)


@details(**SMALL)
def GDaddyLoader(p):
    p.poly(GOLD, "-20,-12 20,-12 26,0 20,12 -20,12 -26,0", 3)
    for x, colour in ((-12, RED), (0, SKY), (12, LIME)):
        p.poly(colour, [(x - 5, 0), (x, -6), (x + 5, 0), (x, 6)], 0.5, lit="none")


@details(**SMALL)
def Diamond(p):
    """Fired by who has too many of them. Its top flies first."""
    p.poly(SKY, "-16,10 -9,-2 9,-2 16,10 0,30", 1, lamp=0.25, dim=0.6)
    p.line(WHITE, "-14,10 14,10", 2.4)
    p.line(WHITE, "-5,10 0,26", 2)


@details(outer=0, inner=0)
def BeamGunLines(p):
    for side in (-1, 1):
        p.line(PINK, [(0, side * 4), (14, side * 12), (24, side * 5), (38, side * 13), (50, side * 6)], 4)
        p.line(WHITE, [(0, side * 4), (14, side * 12), (24, side * 5), (38, side * 13), (50, side * 6)], 1.6)


@details(outer=0, inner=0)
def BeamGunBall(p):
    for r, alpha in ((20, 0.35), (14, 0.6), (8, 1)):
        p.dot(PINK if r > 8 else WHITE, 0, 0, r, alpha=alpha)


@details(outer=0, inner=0)
def Beam(p):
    """A unit long, to be stretched."""
    p.box(PINK, 0, 0, 44, 96, 0, alpha=0.35)
    p.box(PINK, 8, 0, 28, 96, 0, alpha=0.8)
    p.box(WHITE, 16, 0, 12, 96, 0)


@details(**SMALL)
def TaserDart(p):
    p.rect(YELLOW, -5, 8, 10, 22, 3)
    p.poly(STEEL, "-2,8 0,-12 2,8", 0.5, lit="none")


@details(outer=1.6, inner=0)
def TaserWire(p):
    """A unit long, to be stretched."""
    p.box(SKY, 0, 0, 4, 96, 0)


@details(**SMALL)
def Flare(p):
    p.dot(ORANGE, 0, 0, 17, alpha=0.4)
    p.oval(RED, 0, 0, 10)
    p.dot(WHITE, 0, 0, 5)


@details(**SMALL)
def Record(p):
    p.oval(BLACK, 0, 0, 34, lit="none")
    for r in (28, 22, 16):
        p.ring(GUN, 0, 0, r, r, 0.1)
    p.line("#6a6a88", "-24,-12 -14,-7", 3)
    p.line("#6a6a88", "24,12 14,7", 3)
    p.oval(YELLOW, 0, 0, 11, lit="none")
    p.flat(RED, "0,0 0,-9 9,-3", 1)
    p.dot(INK, 0, 0, 2.4)


@details(**SMALL)
def RecordNeedle(p):
    """It turns about its upper end."""
    p.bar(CREAM, "0,0 0,34 -6,44", 5)
    p.oval(CREAM, 0, 0, 7)


@details(**SMALL)
def PortalGunLight(p):
    p.oval(LIME, 0, 0, 4.5, lit="none")


@details()
def Portal(p):
    """Flat against a wall above it, seen from the side."""
    p.oval(TEAL, 0, 0, 66, 22, lit="none")
    p.dot(SKY, 0, 2, 54, 15)
    p.dot(WHITE, 0, 4, 38, 9)
    p.dot(SKY, 0, 5, 20, 5)


@details()
def ToiletLid(p):
    """Hinged at its left end."""
    p.poly(WHITE, "0,0 92,0 104,6 92,12 0,12", 5)


@details(**SMALL)
def Dropping(p):
    p.blob(BROWN, "0,-16 8,-4 14,6 8,16 -8,16 -14,6 -6,-4", lit="ball")


@details(**SMALL)
def SmallDropping(p):
    p.oval(BROWN, 0, 0, 7, 10)


# ---- the cannon, in pieces; its barrel lies along its own top ----

@details(scale=1.5)
def CannonBarrel(p):
    p.oval(DARK, 0, 8, 10)
    p.poly(DARK, "-17,0 17,0 27,-20 25,-140 -25,-140 -27,-20", 9, lit="left")
    p.rect(DARK, -31, -150, 62, 18, 6, lit="left")
    p.rect(GOLD, -28, -66, 56, 11, 3, lit="left")


@details(scale=1.5)
def CannonCarriage(p):
    p.poly(WOOD, "-62,18 -20,-12 22,-12 46,18", 6)


@details(scale=1.5)
def CannonWheel(p):
    p.oval(WOOD, 0, 0, 32, lit="none")
    p.ring(BROWN, 0, 0, 22, 22, 3)
    for turn in (0, 60, 120):
        with p.at(0, 0, turn):
            p.line(BROWN, "-20,0 20,0", 5)
    p.oval(GOLD, 0, 0, 8)


@details(**SMALL)
def CannonFuse(p):
    p.line(CREAM, "0,0 -5,-14 4,-26 0,-40", 5, curve=True)
    p.line(BROWN, "0,0 -5,-14 4,-26 0,-40", 1.6, curve=True)


@details(scale=1.5)
def JavelinTube(p):
    """As one sees it from behind one's own shoulder."""
    p.poly(OLIVE, "-30,-150 30,-150 52,60 -52,60", 8, lit="left")
    p.rect(BLACK, -36, -166, 72, 24, 8, lit="left")
    p.oval(INK, 0, -160, 24, 7, lit="none")
    p.poly(BLACK, "-58,44 58,44 66,90 -66,90", 10, lit="left")
    p.line(YELLOW, "-18,-120 -26,20", 5)


# ---- balls ----

@details()
def SoccerBall(p):
    p.oval(WHITE, 0, 0, 34)
    p.flat(INK, around(0, 0, *[12] * 5), 1)
    for i in range(5):
        a = math.tau * (i - 0.25) / 5
        x, y = math.cos(a), math.sin(a)
        p.line(INK, [(x * 12, y * 12), (x * 26, y * 26)], 3)
        p.dot(INK, x * 29, y * 29, 6)


@details()
def TennisBall(p):
    p.oval(LIME, 0, 0, 26)
    p.line(WHITE, "-22,-12 -8,-4 -6,8 -14,21", 4, curve=True)
    p.line(WHITE, "22,12 8,4 6,-8 14,-21", 4, curve=True)


@details()
def BowlingBall(p):
    p.oval(NAVY, 0, 0, 38)
    for x, y in ((-4, -14), (10, -14), (3, 0)):
        p.dot(INK, x, y, 4.5)


@details()
def SelfieFrame(p):
    """An instant picture with a hole for what was taken."""
    p.rect(WHITE, -106, -96, 212, 232, 6, lamp=0, dim=1)
    p.box(INK, -90, -80, 180, 160, 2)
