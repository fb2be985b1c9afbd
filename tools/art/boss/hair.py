"""Hair and beards."""
from boss.wardrobe import wear
from picture import *


def nothing(p):
    pass


def both(*draws):
    """Several drawings, one over the other."""
    def draw(p):
        for one in draws:
            one(p)
    return draw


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


# Hairlines over the forehead, from the right temple to the left one.
HIGH = [(64, -34), (40, -58), (0, -64), (-40, -58), (-64, -34)]
LOW = [(68, -24), (36, -42), (0, -45), (-36, -42), (-68, -24)]
SIDE_PART = [(66, -28), (52, -50), (24, -62), (-18, -48), (-52, -38), (-68, -22)]
MIDDLE_PART = [(70, -8), (54, -34), (24, -52), (0, -72), (-24, -52), (-54, -34), (-70, -8)]
PEAK = [(64, -30), (44, -62), (20, -60), (0, -44), (-20, -60), (-44, -62), (-64, -30)]
TOP = [(-78, -6), (-78, -42), (-58, -82), (-24, -100), (24, -100), (58, -82), (78, -42), (78, -6)]


def crown(colour, line=HIGH, top=TOP, lines=((-40, -70, -20, -92), (0, -74, 2, -96), (40, -70, 24, -92))):
    """Hair all over the top of the head, down to the hairline."""
    def draw(p):
        p.blob(colour, [*top, *line], lamp=0.16, dim=0.7)
        strands(p, colour, [[(a, b), (c, d)] for a, b, c, d in lines])
    return draw


def spikes(colour, line=HIGH, count=7, length=26, wild=0):
    def draw(p):
        tips = []
        for i in range(2 * count + 1):
            a = math.pi * (1.06 - 1.12 * i / (2 * count))
            r = length + wild * ((i * 7) % 3) if i % 2 else 0
            tips.append((math.cos(a) * (74 + r * 0.8), -22 - math.sin(a) * (64 + r)))
        p.poly(colour, [*tips, *line], 4, lamp=0.16, dim=0.7)
    return draw


def curls(colour, r=19, line=((-70, -30), (-62, -58), (-38, -80), (-8, -88), (24, -86), (52, -70), (68, -44), (74, -18), (-76, -6)), inner=True):
    def draw(p):
        for x, y in line:
            p.oval(colour, x, y, r, lit="none")
        if inner:
            p.flat(colour, [(-64, -30), (-50, -66), (0, -82), (50, -66), (66, -30), (40, -58), (0, -64), (-40, -58)], curve=True)
        for x, y in line:
            p.line(shade(colour, 0.35), [(x - r * 0.4, y + 2), (x, y - r * 0.4), (x + r * 0.45, y)], 3, curve=True)
    return draw


def mohawk(colour, length=34):
    def draw(p):
        tips = [(-14, -70)]
        for i in range(5):
            x = -26 + i * 13
            tips += [(x - 8, -84 - length * (0.5, 0.85, 1, 0.85, 0.5)[i]), (x + 5, -84 - length * 0.28)]
        p.poly(colour, [*tips, (16, -70), (8, -58), (-8, -58)], 3, lamp=0.3, dim=0.75)
        for side in (-1, 1):
            p.flat(shade("#d9a78f", 0.25), [(side * 40, -66), (side * 62, -40), (side * 68, -10), (side * 60, -30), (side * 44, -54)], curve=True, alpha=0.45)
    return draw


def bun(colour, x=0, y=-106, r=21):
    def draw(p):
        p.oval(colour, x, y, r, r * 0.9)
        p.line(shade(colour, 0.35), [(x - r * 0.5, y), (x, y - r * 0.5), (x + r * 0.5, y)], 3, curve=True)
    return draw


def long_back(colour, low=112, wide=94, curl=0):
    def draw(p):
        p.blob(colour, [(0, -104), (50, -94), (84, -56), (wide, 10), (wide + curl, low - 22), (wide - 22 + curl, low), (58, low - 18), (44, 58), (0, 40),
                        (-44, 58), (-58, low - 18), (22 - wide - curl, low), (-wide - curl, low - 22), (-wide, 10), (-84, -56), (-50, -94)], lamp=0, dim=0.62)
        strands(p, colour, [[(s * (wide - 14), 24), (s * (wide - 16), low - 30)] for s in (-1, 1)], 3.4)
    return draw


def tails(colour, y=20, r=26, out=80):
    """One on each side."""
    def draw(p):
        for s in (-1, 1):
            p.blob(colour, [(s * (out - 12), y - r), (s * (out + 14), y - r * 0.8), (s * (out + 24), y + r * 0.4), (s * (out + 10), y + r * 1.6), (s * (out - 8), y + r * 0.8)], lamp=0.2, dim=0.66)
    return draw


def ponytail(colour, side=1):
    def draw(p):
        p.blob(colour, [(side * 40, -96), (side * 78, -108), (side * 102, -78), (side * 100, -30), (side * 88, 6), (side * 84, -40), (side * 66, -66)], lamp=0.2, dim=0.66)
    return draw


def afro(colour, r=1.0):
    def draw(p):
        ring = [(96 * r * math.cos(a), -30 - 84 * r * math.sin(a)) for a in (math.pi * (-0.12 + 1.24 * i / 12) for i in range(13))]
        for x, y in ring:
            p.oval(colour, x * 0.86, y * 0.9, 22 * r, lit="none")
        p.flat(colour, ring, curve=True)
    return draw


def blocks(colour, line=-34):
    """Hair of large square pixels."""
    def draw(p):
        steps = [(-84, 8), (-84, -96), (84, -96), (84, 8), (66, 8), (66, line - 8), (36, line - 8), (36, line - 22), (-30, line - 22), (-30, line), (-66, line), (-66, 8)]
        p.poly(colour, steps, 0.5, lamp=0, dim=1)
        for x, y in ((-66, -80), (-18, -92), (30, -76), (54, -60), (-48, -62), (6, -74)):
            p.box(light(colour, 0.25), x, y, 12, 12, 0)
            p.box(shade(colour, 0.25), x + 12, y + 12, 12, 12, 0)
    return draw


def flames(colour, tip=YELLOW):
    def draw(p):
        out, inner = [], []
        for i in range(13):
            a = math.pi * (1.04 - 1.08 * i / 12)
            r = (30, 2)[i % 2 == 0] + 5 * (i % 3)
            out.append((math.cos(a) * (72 + r * 0.6), -26 - math.sin(a) * (62 + r)))
            inner.append((math.cos(a) * (62 + r * 0.4), -26 - math.sin(a) * (54 + r * 0.6)))
        p.poly(colour, [*out, *HIGH], 5, lamp=0, dim=1)
        p.flat(tip, [*inner, (50, -50), (0, -72), (-50, -50)], 5)
    return draw


def plait(colour, band=RED):
    def draw(p):
        for s in (-1, 1):
            for i in range(4):
                p.oval(colour, s * (84 + i * 2), 10 + i * 22, 14 - i, 13, lit="none")
            p.oval(band, s * 90, 94, 9, 7, lit="none")
    return draw


def hair(names, front=None, back=None):
    wear("Hair", names, Front=front or nothing, Back=back or nothing)


BROWN_HAIR, DARK_HAIR, BLACK_HAIR, BLOND, GINGER, GREY_HAIR, WHITE_HAIR = \
    "#8a5230", "#54362c", "#3b3448", "#f2c14e", "#e8752f", "#a3a2b3", "#ecebf2"

hair("None")
hair("DozOffice", combover("#7a4326"))
hair("DozGrandpa", combover(WHITE_HAIR))
hair("DozSpirit", combover("#a9d8ee"))
hair("DozBossy", combover("#f5b82c"))
hair("DozMother", both(combover("#7a4326"), curls("#e07fb2", 12, ((-44, -82), (-14, -94), (18, -94), (46, -82)), False)))
hair("DozRobotic", combover("#8ea0b5"))
hair("DozDefective", both(combover("#c58a3a"), lambda p: p.line("#f4efe2", [(40, -60), (52, -46), (44, -36), (58, -26)], 4)))
hair("JackStuckUp", both(crown(BLOND, SIDE_PART), lambda p: p.blob(BLOND, [(20, -84), (56, -104), (84, -86), (72, -60), (44, -62)], lamp=0.2, dim=0.7)))
hair("HeatherGossip", crown(GINGER, SIDE_PART), long_back(GINGER, 64, 92, 8))
hair("SamFreaky", both(crown(BLACK_HAIR, [(70, 10), (52, -44), (30, -30), (14, -52), (-10, -24), (-30, -50), (-48, -26), (-72, 10)])), long_back(BLACK_HAIR, 70, 84))
hair("DaveLegal", crown(GREY_HAIR, SIDE_PART))
hair("RosenbergVP", lambda p: tufts(p, WHITE_HAIR))
hair("ZudidoSecurity", crown(BLACK_HAIR, LOW, [(-70, -10), (-68, -46), (-48, -78), (0, -88), (48, -78), (68, -46), (70, -10)], ()))
hair("ZodozGameshop", spikes("#4fae5c", LOW, 6, 18, 5))
hair("DanielRatty", both(lambda p: tufts(p, "#9a8478"), lambda p: strands(p, "#9a8478", [[(-30, -76), (-40, -96)], [(-4, -80), (-2, -104)], [(24, -78), (36, -98)]], 5)))
hair("CarloPunk", mohawk("#ff4f9a"))
hair("RoseGamer", crown("#8e5bd0", LOW), tails("#8e5bd0", 10, 30))
hair("JustinLil", both(crown(BLACK_HAIR, LOW, [(-72, -10), (-80, -70), (-60, -112), (60, -112), (80, -70), (72, -10)], ()),
                       lambda p: strands(p, "#7c7590", [[(-50, -50), (-46, -104)], [(-20, -50), (-18, -108)], [(14, -50), (14, -108)], [(46, -50), (44, -104)]])))
hair("AmberBossy", both(bun(DARK_HAIR, 0, -104, 22), crown(DARK_HAIR, HIGH)))
hair("DickLaughing", curls(GINGER))
hair("AlisonChatty", curls(DARK_HAIR, 22), afro(DARK_HAIR, 1.0))
hair("DmitryLoud", crown(BROWN_HAIR, [(74, -2), (66, -36), (0, -38), (-66, -36), (-74, -2)]))
hair("IanUsher", crown(DARK_HAIR, MIDDLE_PART))
hair("SatoRanger", spikes(BLACK_HAIR, HIGH, 8, 12))
hair("EllaTourGuide", crown(BROWN_HAIR, SIDE_PART), ponytail(BROWN_HAIR))
hair("BorisSurvivor", spikes("#b5622a", LOW, 7, 22, 9), long_back("#b5622a", 54, 92))
hair("RobBear", curls("#8a5a35", 15))
hair("ShaneHunter", crown("#a5733f", LOW))
hair("AlwinTribesman", both(crown("#f2b83a", LOW, lines=()), lambda p: [p.flat("#2f8f9a", l, 3) for l in ([(-64, -52), (-50, -78), (-36, -90), (-44, -48)], [(64, -52), (50, -78), (36, -90), (44, -48)], [(-14, -98), (14, -98), (16, -48), (-16, -48)])],
                            lambda p: p.oval(RED, 0, -50, 9)),
     both(long_back("#f2b83a", 88, 88), lambda p: [p.line("#2f8f9a", [(s * x, 10), (s * x, 66)], 8) for s in (-1, 1) for x in (66, 82)]))
hair("GitaShaman", both(crown("#7d6f86", MIDDLE_PART), lambda p: [p.oval(c, x, y, 7, lit="none") for c, x, y in ((TEAL, -62, -12), (RED, 62, -12), (YELLOW, -54, -34), (TEAL, 54, -34))]),
     long_back("#7d6f86", 118, 88))
hair("EastMonkey", both(spikes("#8f5a34", HIGH, 9, 12)))
hair("RichDmitry", both(crown("#f5b82c", SIDE_PART), lambda p: p.blob("#f5b82c", [(-40, -88), (-6, -116), (48, -112), (74, -84), (40, -74), (0, -78)], lamp=0.2, dim=0.7)))
hair("RayAnnoying", spikes(GINGER, HIGH, 5, 34))
hair("AmySales", crown(BLOND, SIDE_PART), long_back(BLOND, 78, 88, 14))
hair("BorisMacho", crown(BLACK_HAIR, LOW, [(-72, -10), (-74, -60), (-66, -106), (66, -106), (74, -60), (72, -10)], ((-40, -96, -40, -84), (0, -96, 0, -84), (40, -96, 40, -84))))
hair("MarlaWitch", crown("#4d8b4a", MIDDLE_PART), long_back("#4d8b4a", 120, 88))
hair("CarloVamp", crown(BLACK_HAIR, PEAK))
hair("KatieReporter", crown("#c8352f", SIDE_PART), long_back("#c8352f", 50, 90))
hair("HarryElf", spikes("#f0a03a", LOW, 5, 22))
hair("KatieTelsa", spikes("#dff3ff", HIGH, 8, 40, 3), lambda p: [p.line(YELLOW, [(s * 88, -60), (s * 100, -44), (s * 90, -36), (s * 102, -18)], 5) for s in (-1, 1)])
hair("DozTimo", crown("#8c7a5c", MIDDLE_PART), long_back("#8c7a5c", 114, 90))
hair("MiriamMean", crown(BLOND, LOW), both(plait(BLOND)))
hair("ZombieGollum", lambda p: [(p.line(INK, l, 8, curve=True), p.line("#6f7263", l, 4, curve=True)) for l in
                                ([(-44, -66), (-66, -40), (-72, 0)], [(-16, -78), (-50, -70), (-60, -46)], [(30, -74), (62, -54), (76, -10)], [(6, -80), (40, -78), (58, -60)])])
hair("DaveDeadGuy", both(crown("#4f8f6a", [(70, 4), (56, -40), (34, -20), (16, -50), (-14, -28), (-40, -52), (-58, -16), (-72, 4)])))
hair("RoseMermaid", crown("#2fb9a8", SIDE_PART), long_back("#2fb9a8", 122, 92, 8))
hair("AlwinMerman", crown("#3c9b6e", MIDDLE_PART), long_back("#3c9b6e", 96, 90, 6))
hair("TrishaParrot", lambda p: [p.blob(c, [(x - 12, -70), (x * 1.5 - 14, -108), (x * 1.7, -124), (x * 1.5 + 12, -104), (x + 12, -68)], lamp=0, dim=0.7)
                                for c, x in ((BLUE, -40), (YELLOW, 40), (GREEN, -20), (ORANGE, 20), (RED, 0))])
hair("ShaneSuperman", both(crown("#2f3550", PEAK), lambda p: p.bar("#2f3550", [(4, -62), (18, -50), (8, -38), (-4, -46)], 6, curve=True)))
hair("JustinAtom", flames("#ff6a2b"))
hair("DmitrySpawn", flames("#d8342f", ORANGE))
hair("SarahDancing", curls("#ffd257", 20), afro("#ffd257", 1.0))
hair("SatoCardshark", both(crown(BLACK_HAIR, HIGH)), ponytail(BLACK_HAIR, -1))
hair("IanHeroSteve", blocks("#6b4328"))
hair("DickHero", crown("#f2c14e", [(74, 8), (60, -34), (30, -48), (0, -34), (-28, -52), (-58, -36), (-74, 8)]))
hair("Amber8bit", blocks("#ff7fb8", -30), lambda p: p.poly("#ff7fb8", [(-96, -60), (96, -60), (96, 72), (72, 72), (72, 84), (-72, 84), (-72, 72), (-96, 72)], 0.5, lamp=0, dim=1))
hair("JustinNerd", crown(DARK_HAIR, [(74, -8), (64, -40), (0, -42), (-64, -40), (-74, -8)]))
hair("MarkOldman", both(lambda p: tufts(p, WHITE_HAIR), curls(WHITE_HAIR, 11, ((-78, -16), (-80, -34), (78, -16), (80, -34)), False)))
hair("ChrisFreeman", curls(BLACK_HAIR, 13))
hair("HarrySalesman", crown("#5a3524", SIDE_PART, lines=((-50, -52, 30, -90), (-40, -66, 10, -94), (-20, -54, 50, -78))))
hair("DmitryRudolph", both(crown("#9a6236", LOW), lambda p: [p.bar("#c79058", l, 8) for s in (-1, 1)
                                                            for l in ([(s * 36, -88), (s * 56, -118)], [(s * 47, -104), (s * 72, -108)], [(s * 42, -98), (s * 34, -118)])]))
hair("DozZeus", crown(WHITE_HAIR, MIDDLE_PART), long_back(WHITE_HAIR, 90, 96, 8))
hair("RoseGoddess", both(crown("#f2c14e", MIDDLE_PART), lambda p: [p.blob(GREEN, [(x, y), (x + 7, y - 9), (x + 14, y - 2), (x + 6, y + 4)], lit="none")
                                                                  for x, y in ((-66, -44), (-50, -62), (-30, -74), (16, -76), (36, -64), (52, -46))]), long_back("#f2c14e", 116, 90, 6))
hair("JustinSteven", spikes("#a8693b", LOW, 6, 16, 6))
hair("AmyOffice", both(bun("#7a4630", 30, -102, 20), crown("#7a4630", SIDE_PART)))
hair("ChrisBoss", crown("#8a8499", PEAK, lines=((-56, -40, -48, -70), (56, -40, 48, -70))))
hair("DozToy1", crown("#f7b733", LOW, lines=()))
hair("DozRobo2", lambda p: [p.bar("#e2574c", [(0, -80), (0, -104)], 7), p.oval(YELLOW, 0, -112, 10)])
hair("DozZombie1", lambda p: tufts(p, "#6f7a58"))
hair("DozPlush4 DozPlush1", curls("#8c5a3c", 14, ((-24, -84), (0, -90), (24, -84)), False))


# ---- beards ----

def moustache(colour, through=None):
    through = through or [(0, 14), (16, 12), (34, 20), (48, 36), (34, 38), (14, 34), (0, 30), (-14, 34), (-34, 38), (-48, 36), (-34, 20), (-16, 12)]

    def draw(p):
        p.blob(colour, through, lamp=0, dim=0.66)
        strands(p, colour, [[(-30, 24), (-24, 32)], [(-12, 20), (-10, 28)], [(12, 20), (10, 28)], [(30, 24), (24, 32)]])
    return draw


def thin(colour, curl=0):
    """A line of a moustache, its ends turned up."""
    def draw(p):
        for s in (-1, 1):
            p.bar(colour, [(s * 3, 24), (s * 22, 26), (s * 40, 24 - curl * 0.3), (s * (48 + curl * 0.3), 14 - curl)], 5, curve=True)
    return draw


def goatee(colour, low=94, wide=16):
    def draw(p):
        p.blob(colour, [(-wide, 70), (0, 66), (wide, 70), (wide * 0.8, low - 12), (0, low), (-wide * 0.8, low - 12)], lamp=0, dim=0.7)
    return draw


def full(colour, low=96, wide=84, pointed=False, ragged=0):
    """From ear to ear, with room for the mouth."""
    def draw(p):
        edge = [(wide - 4, 10), (wide, 40), (wide - 16, 72), (34, low - (18 if pointed else 4)), (0, low), (-34, low - (18 if pointed else 4)), (16 - wide, 72), (-wide, 40), (4 - wide, 10)]
        if ragged:
            edge = [q for i, (x, y) in enumerate(edge) for q in ((x, y), (x * 0.88, y - ragged))]
        inner = [(-62, 6), (-56, 30), (-40, 30), (0, 26), (40, 30), (56, 30), (62, 6)]
        (p.poly if ragged else p.blob)(colour, [*edge, *inner], lamp=0, dim=0.72)
        strands(p, colour, [[(-46, 66), (-38, low - 24)], [(0, 78), (0, low - 12)], [(46, 66), (38, low - 24)]])
    return draw


def stubble(colour):
    def draw(p):
        p.flat(colour, [(-72, 20), (-70, 50), (-44, 72), (0, 78), (44, 72), (70, 50), (72, 20), (54, 24), (0, 24), (-54, 24)], curve=True, alpha=0.35)
        for x in range(-56, 60, 16):
            for y in (42, 60):
                p.dot(shade(colour, 0.3), x + (y - 42) * 0.4, y + 8 - abs(x) * 0.12, 1.8, alpha=0.7)
    return draw


def beard(names, under=None, over=None):
    wear("Beard", names, Head=under or nothing, Moustache=over or nothing)


beard("None")
beard("DozOffice", over=moustache("#7a4326"))
beard("DozDefective", over=moustache("#c58a3a", [(0, 14), (16, 12), (34, 20), (48, 36), (34, 38), (14, 34), (0, 30), (-12, 32), (-14, 16)]))
beard("EastAstronaut", over=moustache(GREY_HAIR))
beard("JackStuckUp", over=thin(BLOND, 8))
beard("DaveLegal", over=moustache(GREY_HAIR, [(0, 16), (22, 16), (40, 26), (38, 36), (12, 32), (0, 30), (-12, 32), (-38, 36), (-40, 26), (-22, 16)]))
beard("RosenbergVP", full(WHITE_HAIR, 92, 82), moustache(WHITE_HAIR))
beard("ZudidoSecurity", goatee("#655a7a"), moustache("#655a7a", [(0, 18), (24, 18), (36, 30), (32, 56), (26, 56), (24, 34), (0, 30), (-24, 34), (-26, 56), (-32, 56), (-36, 30), (-24, 18)]))
beard("CarloPunk", both(stubble("#6b5a66"), goatee("#ff4f9a", 104, 9)))
beard("DickLaughing", full(GINGER, 88, 82), moustache(GINGER))
beard("DmitryLoud", stubble("#7a5a48"))
beard("IanUsher", over=thin(DARK_HAIR))
beard("SatoRanger", stubble("#4a4458"))
beard("BorisSurvivor", full("#b5622a", 116, 86, ragged=12), moustache("#b5622a"))
beard("RobBear", full("#8a5a35", 90, 84, ragged=8))
beard("ShaneHunter", full("#a5733f", 94, 82), moustache("#a5733f"))
beard("AlwinTribesman", goatee("#655a7a", 118, 12))
beard("EastMonkey", full("#8f5a34", 88, 86, ragged=8))
beard("DickFrankenstein", stubble("#3f8a2c"))
beard("HarryElf", goatee("#f0a03a", 106, 20))
beard("JackWizard", full(WHITE_HAIR, 126, 82, pointed=True), moustache(WHITE_HAIR))
beard("DozTimo", full("#8c7a5c", 124, 84, ragged=10), moustache("#8c7a5c"))
beard("TrishaParrot", lambda p: [p.blob(c, [(x - 14, 70), (x + 14, 70), (x + 8, 96), (x - 4, 100)], lit="none") for c, x in ((GREEN, -30), (YELLOW, 30), (RED, 0))])
beard("SarahDancing", lambda p: [p.dot(PINK, s * 52, 26, 13, 9, alpha=0.7) for s in (-1, 1)])
beard("IanHeroSteve", lambda p: p.poly("#6b4328", [(-72, 14), (-72, 66), (-36, 66), (-36, 82), (36, 82), (36, 66), (72, 66), (72, 14), (54, 14), (54, 30), (-54, 30), (-54, 14)], 0.5, lamp=0, dim=1))
beard("MarkOldman", over=moustache(WHITE_HAIR, [(0, 14), (20, 14), (40, 26), (56, 54), (40, 50), (16, 36), (0, 32), (-16, 36), (-40, 50), (-56, 54), (-40, 26), (-20, 14)]))
beard("MarkGrandpa", full(WHITE_HAIR, 122, 84), moustache(WHITE_HAIR))
beard("RoseDentist", lambda p: (p.poly("#bfe9ee", [(-70, 20), (0, 26), (70, 20), (60, 66), (0, 80), (-60, 66)], 12, lamp=0, dim=0.74),
                                [p.line("#8cc4cd", [(-54, y), (0, y + 7), (54, y)], 3, curve=True) for y in (38, 52)]))
beard("ChrisFreeman", full("#655a7a", 90, 80), moustache("#655a7a"))
beard("DozZeus", full(WHITE_HAIR, 122, 88, ragged=10), moustache(WHITE_HAIR))
beard("DozToy1 DozRobo2 DozZombie1")
beard("DozPlush4 DozPlush1", over=moustache("#8c5a3c"))
