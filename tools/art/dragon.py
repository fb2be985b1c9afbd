"""The dragon of the north. He looks to the left, and his neck begins at (190, 80)."""
from picture import *

DRAGON = "#5fa35f"


def spikes(p, along, size=1):
    """Each stands at (x, y) and is turned."""
    for x, y, turn in along:
        with p.at(x, y, turn, size):
            p.poly(CREAM, "-18,10 4,-34 18,10", 3, lit="none")


def face(p, awake=True, colour=DRAGON):
    for x, y, t in ((168, 22, -24), (200, 34, 0)):
        with p.at(x, y, t):
            p.poly(CREAM, "-12,4 8,-62 16,6", 3, lit="left")
    p.blob(colour, "0,70 30,40 90,24 150,10 210,30 222,90 176,122 90,110 20,100", lamp=0.15, dim=0.8)
    p.dot(INK, 22, 62, 6, 5)
    if awake:
        p.oval(YELLOW, 128, 46, 17, lit="none")
        p.dot(INK, 123, 48, 5, 11)
        p.line(INK, "102,22 148,34", 8)
        for x in (40, 66, 92):
            p.flat(WHITE, [(x - 8, 100), (x + 8, 101), (x, 118)], 1)
    else:
        p.line(INK, "104,52 124,62 146,52", 6, curve=True)
        p.line(shade(colour, 0.4), "10,86 60,92 110,90", 5, curve=True)


def neck(p, colour=DRAGON):
    """Longer than the picture is wide."""
    spikes(p, ((262, 44, 24), (330, 66, 16), (410, 80, 6), (500, 82, -4), (590, 72, -8), (690, 60, -8)))
    p.blob(colour, "150,30 230,34 340,74 470,92 620,78 900,40 900,190 620,216 440,210 300,180 200,126 150,110", lamp=0.1, dim=0.62)
    for x, y in ((252, 146), (316, 174), (388, 190), (464, 198), (542, 200)):
        p.line(shade(colour, 0.45), [(x, y), (x + 12, y - 34)], 5)


def jaw(p, colour=DRAGON):
    """Hangs from (160, 4)."""
    p.blob(colour, "10,6 70,10 150,-10 176,14 120,46 40,36", lit="none")
    p.flat(RED, "36,10 110,12 104,26 46,24", 4)
    for x in (34, 58):
        p.flat(WHITE, [(x - 7, 12), (x + 7, 12), (x, -4)], 1)
