"""The colleague who explains the game: shades, headphones, and a mouth that talks."""
from gallery import hud
from picture import *

FACE, HAIR, CUPS, SHADES = "#e9ac7d", "#3f4a8f", ORANGE, "#2f2d4a"


def mouth(p, open_by):
    if not open_by:
        p.line(INK, [(-14, 35), (2, 38), (17, 31)], 4, curve=True)
        return
    p.oval("#7c2632", 2, 36, 13, open_by, lit="none")
    p.flat(WHITE, [(-8, 36 - open_by * 0.82), (12, 36 - open_by * 0.82), (10, 36 - open_by * 0.3), (-6, 36 - open_by * 0.3)], 2)


def draw(p, open_by):
    p.bar(CUPS, [(-60, 2), (-56, -42), (0, -74), (56, -42), (60, 2)], 9, curve=True)
    p.blob(FACE, [(0, -52), (38, -42), (52, -6), (44, 32), (20, 56), (-20, 56), (-44, 32), (-52, -6), (-38, -42)], lamp=0, dim=0.86)
    p.blob(HAIR, [(-54, -8), (-58, -44), (-34, -62), (-8, -80), (34, -78), (26, -66), (52, -58), (58, -34), (54, -8), (44, -30), (18, -36),
                  (-14, -30), (-42, -28)], lamp=0, dim=0.8)
    p.oval(FACE, 4, 16, 9, 7)
    for side in (-1, 1):
        p.rect(SHADES, side * 23 - 20, -20, 40, 26, 9, lit="none")
        p.line("#8fa4e6", [(side * 23 - 11, -2), (side * 23 - 1, -14)], 5)
    p.line(INK, [(-5, -13), (5, -13)], 5)
    mouth(p, open_by)
    for side in (-1, 1):
        p.rect(CUPS, side * 60 - 12, -20, 24, 44, 11, lit="left")


for name, open_by in {"narratorSilent": 0, "narratorTalk1": 12, "narratorTalk2": 6}.items():
    hud.add(name, lambda p, open_by=open_by: draw(p, open_by), sheet=(164, 164))
