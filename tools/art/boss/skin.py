"""Heads, bodies, hands and feet in all skins."""
from boss.wardrobe import wear
from picture import *

JAW = [(0, -80), (34, -75), (58, -52), (66, -20), (76, 18), (72, 54), (46, 76), (0, 82),
       (-46, 76), (-72, 54), (-76, 18), (-66, -20), (-58, -52), (-34, -75)]


def flat_shade(p, colour, through, alpha=1):
    p.flat(shade(colour, 0.16), through, curve=True, alpha=alpha)


def head(colour, extra=None):
    def draw(p):
        for side in (-1, 1):
            p.blob(colour, [(side * 68, -12), (side * 84, -16), (side * 94, -2), (side * 90, 18), (side * 76, 28), (side * 66, 20)], lit="none")
            p.line(shade(colour, 0.4), [(side * 78, -4), (side * 85, 0), (side * 82, 12)], 3, curve=True)
        p.blob(colour, JAW, lit="none")
        # The shaded side runs along the jaw, the light lies on the forehead.
        flat_shade(p, colour, [(70, 2), (73, 20), (69, 52), (44, 73), (0, 79), (-44, 73), (-69, 52), (-40, 64), (0, 68), (38, 60), (58, 40)])
        p.flat(light(colour, 0.5), [(-44, -56), (-24, -70), (-4, -72), (-20, -62), (-38, -44), (-46, -42)], curve=True)
        if extra:
            extra(p, colour)
    return draw


def lid(colour):
    def draw(p):
        arc = [(19 * math.cos(math.radians(a)), 22 * math.sin(math.radians(a))) for a in range(186, 355, 12)]
        p.solid(shade(colour, 0.13), rounded([(-19, -2), *arc, (19, -2), (0, -5)], 1), lit="none")
    return draw


def body(colour):
    def draw(p):
        p.blob(colour, [(0, -58), (24, -54), (38, -36), (45, 0), (42, 34), (24, 50), (0, 52), (-24, 50), (-42, 34), (-45, 0), (-38, -36), (-24, -54)], lit="none")
        flat_shade(p, colour, [(42, 6), (40, 32), (22, 47), (0, 49), (-22, 47), (-38, 34), (0, 38), (28, 28)])
        for side in (-1, 1):
            p.dot(shade(colour, 0.32), side * 19, -16, 3.4)
        p.line(shade(colour, 0.4), [(-4, 18), (0, 22), (4, 18)], 3, curve=True)
    return draw


def arm(colour):
    def draw(p):
        p.rect(colour, -8, -11, 38, 22, 9, lamp=0, dim=0.62)
        p.blob(colour, [(-2, -17), (-20, -18), (-32, -9), (-33, 6), (-24, 17), (-6, 17), (4, 4)], lit="none")
        p.blob(colour, [(-4, -13), (-6, -25), (-15, -26), (-19, -15), (-14, -6)], lit="none")
        p.flat(colour, [(-2, -13), (-20, -14), (-24, 0), (0, 10), (6, 0)], curve=True)
        for y in (-3, 6):
            p.line(INK, [(-32, y), (-22, y + 1)], 2.4)
        flat_shade(p, colour, [(-26, 12), (-8, 14), (0, 8), (-10, 9)])
    return draw


def leg(colour):
    def draw(p):
        p.rect(colour, -11, -34, 24, 52, 9, lamp=0, dim=1)
        p.blob(colour, [(12, 4), (14, 26), (2, 31), (-22, 31), (-30, 23), (-24, 13), (-10, 8)], lit="none")
        p.flat(colour, [(-8, 0), (10, 0), (10, 18), (-8, 16)], 3)
        for x in (-24, -17):
            p.line(INK, [(x, 21), (x, 27)], 2.4)
    return draw


def skin(names, colour, extra=None):
    wear("Skin", names, Head=head(colour, extra), Lid=lid(colour), Body=body(colour), Arm=arm(colour), Leg=leg(colour))


def rivets(p, colour):
    p.line(shade(colour, 0.5), [(-62, -36), (0, -42), (62, -36)], 3, curve=True)
    p.line(shade(colour, 0.5), [(-40, 74), (-34, 40), (34, 40), (40, 74)], 3)
    for x, y in ((-54, -48), (54, -48), (-64, 30), (64, 30), (-28, 64), (28, 64)):
        p.dot(shade(colour, 0.6), x, y, 4)
        p.dot(light(colour, 0.6), x - 1, y - 1, 1.8)


def patches(p, colour):
    p.flat(mix(colour, "#6f9a4f", 0.5), [(-66, 0), (-46, -8), (-40, 12), (-56, 26), (-70, 20)], curve=True)
    p.flat(mix(colour, "#6f9a4f", 0.5), [(30, -70), (50, -56), (54, -40), (36, -46)], curve=True)


def seams(p, colour):
    """The stitches of a soft toy."""
    for y in range(-70, 76, 16):
        p.line(shade(colour, 0.5), [(0, y), (0, y + 8)], 3)


skin("White None DozOffice", "#fdd1c1")
skin("Dark", "#c18767")
skin("Yellow", "#ffe3b6")
skin("Frankenstein", "#a8c843")
skin("Tan", "#bb8e6c")
skin("Robot", "#b1b1b9", rivets)
skin("Pale", "#dfdfdf")
skin("Purple", "#9f4f9d")
# Looks that some players get instead, to learn which they like.
skin("DozToy1", "#ffd27a")
skin("DozRobo2", "#9fc3d6", rivets)
skin("DozZombie1", "#b9cf95", patches)
skin("DozPlush4", "#e3a86b", seams)
skin("DozPlush1", "#f3a7bd", seams)
