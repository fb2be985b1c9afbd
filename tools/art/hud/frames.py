"""Frames that stretch: 64 x 64 px with borders of 20 px."""
from gallery import hud
from picture import *
from weapons.thrown import around

SIZE = 64
PANEL = "#fdf0d3"
RIM = "#9a8fcf"  # around dark plates, which would drown in a dark stage


def slice_(name, **look):
    """The origin is the top left corner of the sheet."""
    def keep(draw):
        hud.add(name, draw, sheet=(SIZE, SIZE), corner=True, **look)
        return draw
    return keep


def plate(p, colour, r=16, edge=None, inset=4, low=0):
    """Plain in the middle, so that it stretches."""
    a, b = inset, SIZE - inset
    if edge:
        p.rect(edge, a, a, b - a, b - a, r, lit="none")
        p.flat(colour, [(a + 5, a + 5), (b - 5, a + 5), (b - 5, b - 5 - low), (a + 5, b - 5 - low)], r - 5)
    else:
        p.rect(colour, a, a, b - a, b - a, r, lit="none")


def push(colour):
    """A raised button: a light line above, a dark edge below."""
    def draw(p):
        p.rect(shade(colour, 0.42), 4, 4, 56, 56, 15, lit="none")
        p.flat(colour, "5.5,5.5 58.5,5.5 58.5,51 5.5,51", 14)
        p.flat(light(colour, 0.5), [(16, 9, 2), (48, 9, 2), (48, 13, 2), (16, 13, 2)], 2)
    return draw


slice_("panelBody")(lambda p: plate(p, PANEL, 16, "#b98be8"))
slice_("panelTitle")(lambda p: plate(p, PURPLE, 16, light(PURPLE, 0.35)))
slice_("panelInset")(lambda p: plate(p, "#eeddb8", 12, "#d9c191"))
slice_("panelDark")(lambda p: plate(p, DARK, 14, GUN))
slice_("slotFrame")(lambda p: plate(p, "#f7e3ba", 12, "#cda870"))
slice_("slotFrameSelected")(lambda p: plate(p, "#fff7cf", 12, ORANGE))
slice_("slotFrameLocked")(lambda p: plate(p, "#c9c5d6", 12, "#8f8aa6"))
slice_("speechBubble")(lambda p: plate(p, WHITE, 16))
slice_("textField")(lambda p: plate(p, WHITE, 10, "#cfc9dd"))
slice_("progressBarFrame")(lambda p: plate(p, "#3d3658", 16, RIM))
slice_("menuBody")(lambda p: plate(p, "#e8d7ff", 14, PURPLE))
slice_("counterFrame")(lambda p: plate(p, "#3d3658", 16, RIM))

for name, colour in {"buttonGreen": GREEN, "buttonRed": RED, "buttonBlue": BLUE, "buttonYellow": YELLOW, "buttonGrey": "#77728e",
                     "buttonPurple": PURPLE, "hudYesButton": GREEN, "hudNoButton": RED, "objectivePanelSkipButton": YELLOW,
                     "vipCollectButton": GOLD, "videoCollectButton": BLUE, "videoCollectButtonBorder": SKY}.items():
    slice_(name)(push(colour))


def fill(colour):
    """Sits inside the frame of the progress bar; no outline of its own."""
    def draw(p):
        p.flat(colour, "9,9 55,9 55,55 9,55", 11)
        p.flat(light(colour, 0.5), "17,14 47,14 47,22 17,22", 4)
    return draw


for name, colour in {"progressBarFill": GREEN, "progressBarFillRed": RED, "progressBarFillBlue": SKY,
                     "progressBarFillYellow": YELLOW, "progressBarFillWhite": WHITE}.items():
    slice_(name, outer=0, inner=0)(fill(colour))


@slice_("banner")
def banner(p):
    p.rect(RED, 4, 10, 56, 44, 4, lit="none")
    p.flat(light(RED), "4,14 60,14 60,18 4,18", 0)
    p.flat(shade(RED), "4,46 60,46 60,51 4,51", 0)


@slice_("scrollBar", outer=0, inner=0)
def scroll_bar(p):
    p.flat("#a58fd0", "20,6 44,6 44,58 20,58", 12)


hud.add("speechBubbleTail", lambda p: p.poly(WHITE, [(0, 0, 1), (34, 0, 1), (6, 34, 3)], 1, lit="none"))
hud.add("bannerEnd", lambda p: p.poly(shade(RED, 0.2), "0,0 44,0 44,44 0,44 14,22", 2, lit="none"))


def ring(p):
    """The ring that fills with experience, around the star with the level."""
    p.oval("#3d3658", 0, 0, 58, lit="none")
    p.ring(YELLOW, 0, 0, 49, 49, 9)
    p.oval(PURPLE, 0, 0, 39, lit="none")
    p.poly(YELLOW, around(0, 2, *([34, 19] * 5)), 5)


hud.add("experienceRing", ring)
hud.add("experienceRingFrame", lambda p: (p.oval("#3d3658", 0, 0, 58, lit="none"), p.oval(PURPLE, 0, 0, 39, lit="none")))
hud.add("experienceStar", lambda p: p.poly(YELLOW, around(0, 2, *([34, 19] * 5)), 5))
hud.add("experienceRingEmpty", lambda p: p.shapes.append(Shape(ellipse(0, 0, 48.5, 48.5), "#3d3658", 13.4, solid=False)),
        outer=0, inner=0)
hud.add("experienceRingFill", lambda p: p.shapes.append(Shape(ellipse(0, 0, 48.5, 48.5), YELLOW, 12, solid=False)),
        outer=0, inner=0)


def pixel(p):
    p.box("#ffffff", -1, -1, 6, 6, 0)


hud.add("white", pixel, sheet=(4, 4), corner=True)
hud.add("whitepixel", pixel, sheet=(4, 4), corner=True)


def stencil(p):
    """Closes over the screen while a stage loads: all covered but a star in the middle. What lies farther out is
    plain, so the template adds it."""
    hole = around(320, 320, *([250, 175] * 10))
    p.outer, p.inner = 0, 0
    path = rounded([(-2, -2), (642, -2), (642, 642), (-2, 642)], 0) + rounded(hole, 14)
    p.shapes.append(Shape(path, PURPLE, solid=False))
    p.shapes.append(Shape(rounded(hole, 14), INK, 22, solid=False))
    p.shapes.append(Shape(rounded(around(320, 320, *([282, 205] * 10)), 14), YELLOW, 14, solid=False))


hud.add("loadingShape", stencil, sheet=(640, 640), corner=True)
hud.add("rays", lambda p: [p.flat(WHITE, [(0, 0), (256 * math.cos(a), 256 * math.sin(a)), (256 * math.cos(a + 0.2), 256 * math.sin(a + 0.2))], 0)
                           for a in (k * math.pi / 8 for k in range(16))], outer=0, inner=0)


@hud(sheet=(116, 116), corner=True)
def skinSwatch(p):
    """White, to be painted with a weapon's skin."""
    p.rect("#ffffff", 5, 5, 106, 106, 20, lit="none")
