"""The signs that tell the player what to do."""
from gallery import figures, maps
from picture import *


def cue(draw):
    figures.add("Finishers/Cues/" + draw.__name__, draw)
    return draw


@cue
def Ring(p):
    p.ring(YELLOW, 0, 0, 88, 88, 13)


@cue
def Target(p):
    p.oval(RED, 0, 0, 62, lit="none")
    p.oval(WHITE, 0, 0, 42, lit="none")
    p.oval(RED, 0, 0, 22, lit="none")


@cue
def Arrow(p):
    """Points up."""
    p.poly(YELLOW, "-44,190 -44,-30 -112,-30 0,-190 112,-30 44,-30 44,190", 14, lit="left")


@cue
def Right(p):
    p.bar(GREEN, "-44,4 -10,40 50,-36", 30)


@cue
def Wrong(p):
    p.bar(RED, "-38,-38 38,38", 28)
    p.bar(RED, "38,-38 -38,38", 28)


@maps()
def Finger(p):
    """Its tip is near the upper left."""
    p.bar("#f8c49a", "0,0 26,66", 30)
    p.rect("#f8c49a", 4, 52, 86, 74, 24, lit="left")
    for x in (44, 64):
        p.line(shade("#f8c49a", 0.35), [(x, 56), (x + 4, 76)], 4)
    p.rect(BLUE, 16, 116, 78, 46, 8)


@cue
def Disc(p):
    p.dot(YELLOW, 0, 0, 90, alpha=0.55)


@maps()
def MashCircle(p):
    """Grows with every tap."""
    p.dot("#ffd036", 0, 0, 74, alpha=0.5)
    p.ring(ORANGE, 0, 0, 74, 74, 8)
