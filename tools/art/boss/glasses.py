"""Glasses and goggles."""
from boss.wardrobe import wear
from picture import *

EYES = (-25, -14), (25, -14)  # in the middle of each eye


def shape(kind, x, y, rx, ry):
    if kind == "round":
        return ellipse(x, y, rx, ry)
    if kind == "square":
        return rounded([(x - rx, y - ry), (x + rx, y - ry), (x + rx, y + ry), (x - rx, y + ry)], 6)
    if kind == "pilot":
        return smooth([(x - rx, y - ry), (x + rx * 0.9, y - ry), (x + rx, y), (x + rx * 0.3, y + ry * 1.15), (x - rx * 0.8, y + ry * 0.7)], True)
    if kind == "cat":
        s = 1 if x > 0 else -1
        return smooth([(x - s * rx * 0.9, y - ry * 0.6), (x + s * rx * 1.35, y - ry * 1.35), (x + s * rx, y + ry * 0.4), (x, y + ry), (x - s * rx * 0.9, y + ry * 0.4)], True)
    if kind == "heart":
        return smooth([(x, y - ry * 0.5), (x + rx * 0.55, y - ry), (x + rx, y - ry * 0.3), (x, y + ry), (x - rx, y - ry * 0.3), (x - rx * 0.55, y - ry)], True)
    r = lambda i: 1 if i % 2 == 0 else 0.5
    return rounded([(x + 1.25 * rx * r(i) * math.sin(i * math.pi / 5), y - 1.25 * ry * r(i) * math.cos(i * math.pi / 5)) for i in range(10)], 2)


def pair(frame, kind="round", lens=None, rx=24, ry=25, width=6, one=None):
    """Without lenses the eyes show. `one` shows only the left (0) or right (1) side."""
    def draw(p):
        if one is None:
            for s in (-1, 1):
                p.line(INK, [(s * 46, -16), (s * 78, -12)], width + 4)
                p.line(frame, [(s * 46, -16), (s * 78, -12)], width)
            p.line(INK, [(-8, -16), (0, -20), (8, -16)], width + 4, curve=True)
            p.line(frame, [(-8, -16), (0, -20), (8, -16)], width, curve=True)
        for i, (x, y) in enumerate(EYES):
            if one not in (None, i):
                continue
            path = shape(kind, x, y, rx, ry)
            if lens:
                p.solid(lens, path, lamp=0.34, dim=0.72)
                p.line(light(lens, 0.7), [(x - rx * 0.5, y + ry * 0.3), (x + rx * 0.1, y - ry * 0.5)], 5)
            p.shapes.append(Shape(moved(path, p.now), INK, width + 4, solid=False))
            p.shapes.append(Shape(moved(path, p.now), frame, width, solid=False))
    return draw


def visor(frame, lens, y=-38, high=48, strap=None):
    def draw(p):
        if strap:
            p.rect(strap, -90, y + 10, 180, high - 20, 6, lit="none")
        p.poly(frame, [(-66, y), (66, y), (62, y + high), (12, y + high), (0, y + high - 12), (-12, y + high), (-62, y + high)], 14, lit="none")
        p.flat(lens, [(-57, y + 8), (57, y + 8), (53, y + high - 9), (16, y + high - 9), (0, y + high - 21), (-16, y + high - 9), (-53, y + high - 9)], 9)
        p.line(light(lens, 0.75), [(-42, y + high - 18), (-24, y + 14)], 6)
        p.line(light(lens, 0.75), [(-30, y + high - 18), (-16, y + 20)], 3)
    return draw


def mask(colour):
    """Over the eyes, with holes to look through."""
    def draw(p):
        path = smooth([(-74, -30), (-40, -46), (0, -34), (40, -46), (74, -30), (66, 4), (34, 14), (0, 0), (-34, 14), (-66, 4)], True)
        p.solid(colour, path + ellipse(-25, -14, 19, 21) + ellipse(25, -14, 19, 21), lit="none")
    return draw


def monocle(p):
    pair(GOLD, one=1, width=5)(p)
    p.line(GOLD, [(46, -4), (60, 20), (54, 38)], 3, curve=True)


GLASSES = {
    "None": lambda p: None,
    "SamFreaky": pair("#c9cdd8", "round", rx=20, ry=20, width=4),
    "RoseGamer": pair("#ff5ab0", "square"),
    "JustinLil": pair("#f2c14e", "square", "#4a4568", 26, 17),
    "EastMonkey": pair("#8f5534", "round", "#f2a93a"),
    "IanScientist": pair("#4a4f66", "round", "#b9e8d8", 25, 25, 8),
    "DozGrandpa": pair("#c9a04a", "round", rx=19, ry=17, width=4),
    "RoseNurse": pair("#e0534a", "cat", rx=23, ry=21),
    "KatieReporter": pair("#3b3a50", "cat", rx=23, ry=21),
    "HarryElf": pair("#3fa653", "round", rx=21, ry=21, width=5),
    "JackWizard": pair("#c9a04a", "round", rx=18, ry=16, width=4),
    "JustinMonster": visor("#6fb6d8", "#bfeaf7"),
    "SamNerd": lambda p: (pair("#3b3448", "square", rx=26, ry=24, width=8)(p), p.rect(WHITE, -9, -26, 18, 14, 2, lit="none")),
    "AmyBelly": lambda p: (p.line(GOLD, [(-70, 4), (-34, 22), (0, 27), (34, 22), (70, 4)], 4, curve=True), [p.oval(c, x, 28 - abs(x) * 0.2, 5.5, lit="none") for c, x in ((RED, -40), (GOLD, -22), (RED, 0), (GOLD, 22), (RED, 40))]),
    "CarloChef": pair("#4a4458", "round", rx=18, ry=18, width=4),
    "ZudidoScubaHunter": visor("#f2a93a", "#8fd8f0", -44, 60, "#3b3a50"),
    "RoseMermaid": pair("#f29ac0", "heart", "#ffc9dd", 26, 24),
    "EastAstronaut": visor("#dfe4ee", "#f2b84a", -46, 58),
    "ZudidoDrFreeze": pair("#8ea0b5", "round", "#ff6a5a", 22, 22, 8),
    "AlisonSuperRatGirl": mask("#8e5bd0"),
    "GitaPoison": mask("#4f9a4a"),
    "ZodozDj": pair("#3b3a50", "square", "#4fe0c8", 27, 17),
    "BorisSecurity": pair("#2f2a3f", "square", "#3b3a55", 27, 18),
    "ChrisRichDude": pair("#d9a23a", "pilot", "#5a4a6a", 25, 24, 4),
    "HarryDealer": pair("#3b3a50", "round", "#3fa653", 20, 19, 5),
    "AlwinPitBoss": pair("#c9a04a", "pilot", "#3b3a55", 26, 25, 4),
    "GitaR1D1": visor("#5f7fb0", "#2f3550", -34, 40),
    "AmyIceCream": pair("#7fd0c0", "heart", "#ff9ac4", 26, 24),
    "AmberBestMom": pair("#c8553a", "round", rx=22, ry=21, width=5),
    "Amber8bit": lambda p: (p.poly(INK, [(-80, -34), (80, -34), (80, -22), (62, -22), (62, 2), (50, 2), (50, 12), (20, 12), (20, 2), (8, 2), (8, -22), (-8, -22), (-8, 2), (-20, 2), (-20, 12), (-50, 12), (-50, 2), (-62, 2), (-62, -22), (-80, -22)], 0.3, lit="none"),
                            [p.box(WHITE, x, y, 8, 8, 0) for x, y in ((-50, -20), (-42, -12), (18, -20), (26, -12))]),
    "RosenbergDrEvil": monocle,
    "DickHeroSpeed": visor("#f4f5fa", "#ff8f3a", -36, 42),
    "CarloHacker": pair("#3b3448", "square", "#5fe07a", 25, 18),
    "KatieConsulting": pair("#5a6f8f", "square", rx=23, ry=17, width=4),
    "DozRobo": lambda p: (p.rect("#5f7085", -64, -38, 128, 46, 10, lamp=0.1, dim=0.8), p.flat("#2b2233", [(-54, -28), (54, -28), (54, -2), (-54, -2)], 7), p.dot("#ff5a4a", 24, -15, 11), p.dot("#ffd0b8", 21, -18, 4), p.line("#ff5a4a", [(-44, -15), (8, -15)], 3)),
    "RoseDentist": pair("#7fd0e0", "square", "#dff6fa", 26, 20, 5),
    "DmitryOrthodontist": lambda p: (pair("#8ea0b5", "round", rx=20, ry=20, width=5)(p), p.oval("#e8edf4", 0, -48, 17), p.dot("#f7f3c0", 0, -48, 9)),
    "HarrySilly": lambda p: (pair("#3b3448", "round", rx=23, ry=23, width=7)(p), [p.line(c, [(x - 9, y), (x, y - 4), (x + 9, y)], 5, curve=True) for c, x, y in ((RED, -25, -46), (BLUE, 25, -46))]),
    "JackPigeon": pair("#f28a3a", "round", rx=20, ry=20, width=5),
    "HarrySalesman": pair("#8a5a35", "square", rx=23, ry=19, width=5),
    "ZodozCloud": pair("#7fb8e8", "round", "#dff0ff", 23, 20),
    "RoseGoddess": mask("#f2c14e"),
    "TrishaEating": pair("#e0534a", "round", rx=24, ry=24, width=6),
    "DozMech": visor("#46546f", "#ff5a4a", -34, 36),
    "JustinIceMonster": pair("#a9e0f5", "star", "#e9faff", 24, 24, 5),
}
for name, draw in GLASSES.items():
    wear("Glasses", name, Head=draw)
