"""Hair and beards."""
from boss.wardrobe import wear
from picture import *


def nothing(p):
    pass


def strands(p, colour, lines, width=3):
    for line in lines:
        p.line(shade(colour, 0.35), line, width, curve=True)


def tufts(p, colour):
    """What is left of the hair above the ears."""
    for side in (-1, 1):
        p.blob(colour, [(side * 60, -48), (side * 74, -42), (side * 86, -18), (side * 84, 6), (side * 74, 14), (side * 67, -10)],
               lamp=0, dim=0.7)
        p.line(shade(colour, 0.35), [(side * 74, -30), (side * 77, -8)], 3)


def combover(colour):
    """A few long hairs, laid carefully over a bald head."""
    def front(p):
        for line in ([(-66, -50), (-44, -60), (-4, -65), (40, -60), (64, -46)], [(-58, -60), (-34, -77), (2, -82), (40, -76), (60, -58)],
                     [(20, -81), (52, -92), (74, -84)], [(-4, -83), (16, -100), (38, -102)]):
            p.line(INK, line, 9, curve=True)
            p.line(light(colour, 0.08), line, 4.2, curve=True)
        tufts(p, colour)
    return front


wear("Hair", "None", Front=nothing, Back=nothing)
wear("Hair", "DozOffice", Front=combover("#7a4326"))


def moustache(colour, through=None):
    through = through or [(0, 14), (16, 12), (34, 20), (48, 36), (34, 38), (14, 34), (0, 30), (-14, 34), (-34, 38), (-48, 36), (-34, 20), (-16, 12)]

    def draw(p):
        p.blob(colour, through, lamp=0, dim=0.66)
        strands(p, colour, [[(-30, 24), (-24, 32)], [(-12, 20), (-10, 28)], [(12, 20), (10, 28)], [(30, 24), (24, 32)]])
    return draw


wear("Beard", "None", Head=nothing, Moustache=nothing)
wear("Beard", "DozOffice", Moustache=moustache("#7a4326"))
wear("Hat", "None", Head=nothing)
wear("Glasses", "None", Head=nothing)
