"""Things that are seen only in finishers. Limbs are long enough to leave the picture."""
import dragon
from effects.bursts import breath, puff
from gallery import finishers as prop
from picture import *
from weapons.thrown import around


def hand(p, sleeve, cuff, skin=WHITE):
    """Holds what was drawn before, from the right."""
    p.bar(sleeve, "1100,66 40,10", 84)
    for x in range(110, 600, 90):
        p.dot(cuff, x, x / 20 + (16, -14)[x // 90 % 2], 15)
    p.poly(cuff, "8,-54 40,-44 62,-24 54,6 62,38 36,56 6,50", 12, lit="none")
    for y in (-34, -8, 18):
        p.bar(skin, [(8, y * 0.4 - 4), (-48, y - 24)], 21)
    p.oval(skin, 2, -2, 34, 40, lit="none")
    p.bar(skin, "-4,28 -48,22", 21)


@prop()
def Stamp(p):
    p.rect(WOOD, -34, -250, 68, 120, 22, lit="left")
    p.oval(WOOD, 0, -262, 48, 40)
    p.rect(BROWN, -90, -136, 180, 40, 8)
    p.rect(RED, -96, -98, 192, 22, 4, lit="none")


@prop()
def StampMark(p):
    with p.at(0, 0, -12):
        p.ring(RED, 0, 0, 46, 46, 9)
        p.bar(RED, "-20,-20 20,20", 11)
        p.bar(RED, "20,-20 -20,20", 11)


@prop()
def PoliceCar(p):
    p.poly(WHITE, "-190,0 -186,-56 -128,-66 -92,-122 58,-122 106,-66 182,-54 190,0", 12)
    p.poly(NAVY, "-190,0 -188,-34 186,-34 190,0", 4, lit="none")
    p.flat(SKY, "-108,-68 -82,-110 -24,-110 -24,-68", 5)
    p.flat(SKY, "-10,-68 -10,-110 50,-110 84,-68", 5)
    p.flat(GOLD, around(-16, -16, *([16, 7] * 5)), 1)
    p.rect(RED, -46, -144, 32, 24, 7, lit="none")
    p.rect(BLUE, -14, -144, 32, 24, 7, lit="none")
    for x in (-112, 112):
        p.oval(DARK, x, 2, 33)
        p.oval(STEEL, x, 2, 15, lit="none")


@prop()
def Brawl(p):
    """Somebody is in there, and not alone."""
    for x, y, t, c in ((-150, -110, -50, SKIN), (40, -170, 12, "#bb8e6c"), (176, -70, 62, SKIN)):
        with p.at(x, y, t):
            p.bar(c, "0,20 0,-56", 22)
            p.rect(c, -23, -94, 46, 44, 15)
            for dx in (-9, 6):
                p.line(shade(c, 0.4), [(dx, -90), (dx, -72)], 3)
    for x, y, t, c in ((-160, 40, -120, NAVY), (150, 50, 116, RED)):
        with p.at(x, y, t):
            p.bar(c, "0,20 0,-60", 26)
            p.blob(DARK, "-16,-58 18,-58 22,-86 -34,-90 -36,-72", lit="none")
    puff(p, [(-60, 40, 70), (70, 44, 74), (-130, -10, 66), (134, -6, 70), (-70, -84, 68), (64, -90, 72), (0, -20, 90)])
    for x, y, r in ((-96, -70, 34), (110, -60, 30), (12, 40, 26)):
        p.poly(YELLOW, around(x, y, *([r, r * 0.45] * 5)), 2, lit="none")
    for line in ("-70,-6 -44,-34 -10,-16 -20,12 -44,4", "40,-40 70,-56 90,-30 66,-12", "60,40 90,20 112,44"):
        p.line("#b9b2cc", line, 8, curve=True)
    for x, y in ((-20, -96), (-120, 34)):
        p.line(RED, [(x - 16, y - 16), (x + 16, y + 16)], 9)
        p.line(RED, [(x + 16, y - 16), (x - 16, y + 16)], 9)


@prop(pinned=True)
def TrapDoor(p):
    """Open. Its place is the middle of its far edge; who falls in goes behind it."""
    p.flat(INK, "-150,0 150,0 196,96 -196,96", 4)
    p.flat("#3a2030", "-134,9 134,9 176,96 -176,96", 3)
    for side in (-1, 1):
        p.poly(WOOD, [(side * 150, 0), (side * 196, 96), (side * 300, 84), (side * 236, -14)], 4, lit="none")
        for k in (0.35, 0.7):
            p.line(shade(WOOD, 0.4), [(side * (150 + 86 * k), -14 * k), (side * (196 + 104 * k), 96 - 12 * k)], 4)


@prop(pinned=True)
def Bear(p):
    """Stands on its hind legs at its place. Its other arm strikes: BearArm, from the shoulder at (-100, 300)."""
    for x in (-70, 70):
        p.bar(BROWN, [(x, -90), (x, -24)], 78)
        p.blob(BROWN, [(x - 62, 4), (x - 52, -34), (x + 10, -44), (x + 46, -10), (x + 40, 4)], lamp=0, dim=0.7)
    p.bar(BROWN, "104,-306 150,-220 120,-150", 62, curve=True)
    p.blob(BROWN, "-136,-90 -140,-220 -96,-340 0,-370 96,-340 140,-220 136,-90 0,-44", lamp=0.1, dim=0.8)
    p.flat(TAN, "-76,-96 -84,-200 -40,-270 40,-270 84,-200 76,-96 0,-70", curve=True)
    for x in (-80, 80):
        p.oval(BROWN, x, -500, 34)
        p.dot(TAN, x, -496, 17)
    p.blob(BROWN, "-118,-390 -112,-470 -56,-522 56,-522 112,-470 118,-390 60,-336 -60,-336", lamp=0.12, dim=0.86)
    p.oval(TAN, 0, -398, 60, 48, lit="none")
    p.oval(INK, 0, -428, 21, 14, lit="none")
    for x in (-48, 48):
        p.dot(WHITE, x, -458, 17)
        p.dot(INK, x - 8, -455, 9)
        p.line(INK, [(x * 1.5, -492), (x * 0.6, -474)], 9)
    p.flat(INK, "-38,-404 38,-404 26,-364 -26,-364", 8)
    for x in (-24, 24):
        p.flat(WHITE, [(x - 8, -404), (x + 8, -404), (x, -386)], 1)


@prop(pinned=True)
def BearArm(p):
    """Hangs down from its place."""
    p.bar(BROWN, "0,0 -8,190", 66)
    for x in (-38, -14, 12, 36):
        p.poly(CREAM, [(x - 8, 262), (x, 304), (x + 8, 262)], 2, lit="none")
    p.oval(BROWN, -2, 226, 52)
    p.dot(TAN, -2, 232, 22)


@prop()
def Spit(p):
    for x in (-160, 160):
        p.bar(WOOD, [(x, 40), (x, -110)], 12)
        p.bar(WOOD, [(x, -100), (x - 20, -134)], 9)
        p.bar(WOOD, [(x, -100), (x + 20, -134)], 9)


@prop()
def FlyingLizard(p):
    for side in (-1, 1):
        p.poly(ORANGE, [(0, -20), (side * 120, -110), (side * 260, -60), (side * 190, -40), (side * 150, 0), (side * 90, -10), (side * 40, 30)], 8, lit="none")
        p.bar(LEAF, [(0, -16), (side * 120, -106), (side * 258, -58)], 11)
    p.blob(LEAF, "-34,60 -40,-30 0,-60 40,-30 34,60", lamp=0.25)
    p.poly(LEAF, "-24,-50 0,-150 24,-50", 10)
    p.poly(ORANGE, "-30,-58 30,-58 0,20", 4, lit="none")
    for x in (-16, 16):
        p.dot(WHITE, x, -72, 10)
        p.dot(INK, x, -70, 5)
        p.bar(ORANGE, [(x, 58), (x, 92)], 9)


@prop(pinned=True)
def DinoHead(p):
    p.blob(GREEN, "120,-110 260,-96 500,-40 1300,-60 1300,170 500,150 260,100 120,40", lamp=0.12, dim=0.7)
    for x, y, r in ((300, -40, 20), (420, 20, 26), (560, -6, 18), (700, 30, 24)):
        p.dot(shade(GREEN, 0.2), x, y, r, r * 0.8)
    p.blob(GREEN, "190,-120 60,-130 -60,-70 -150,-50 -170,-6 -60,14 60,20 200,40", lamp=0.2)
    p.dot(WHITE, 44, -78, 24)
    p.dot(INK, 36, -74, 11)
    p.line(INK, "10,-112 74,-96", 11)
    p.dot(INK, -140, -34, 7)
    for x in range(-140, 90, 34):
        p.flat(WHITE, [(x - 13, 2 + (x + 140) * 0.05), (x + 13, 4 + (x + 140) * 0.05), (x, 36 + (x + 140) * 0.05)], 1)


@prop(pinned=True)
def DinoJaw(p):
    """Lies below the head at the same place."""
    p.blob(GREEN, "190,10 -40,24 -130,20 -140,52 -40,86 190,100", lamp=0, dim=0.7)
    for x in range(-110, 90, 34):
        p.flat(WHITE, [(x - 12, 26), (x + 12, 26), (x, -2)], 1)


@prop()
def GraveHand(p):
    p.bar("#8fb36a", "0,110 0,10", 34)
    p.rect("#8fb36a", -34, -40, 68, 62, 18, lit="left")
    for x, h in ((-27, 46), (-9, 60), (9, 56), (27, 42)):
        p.bar("#8fb36a", [(x, -30), (x * 1.2, -30 - h)], 15)
    p.bar("#8fb36a", "-32,-4 -58,-26", 15)
    p.line(shade("#8fb36a", 0.4), "-14,-6 8,-12", 4)


@prop()
def Earth(p):
    p.blob(BROWN, "-200,20 -160,-20 -90,-34 -30,-56 40,-44 100,-30 160,-20 200,20 0,34", lamp=0.2)
    for x, y in ((-90, -8), (20, -24), (100, 0)):
        p.oval(GREY, x, y, 12, 9, lit="none")


@prop(pinned=True)
def Rack(p):
    """A table that pulls whoever lies on it to its length. Its place is the middle of the top."""
    for x in (-330, 330):
        p.bar(BROWN, [(x - 40, 20), (x, 116)], 24)
        p.bar(BROWN, [(x + 40, 20), (x, 116)], 24)
    p.rect(WOOD, -470, 0, 940, 36, 8)
    for x in (-420, 420):
        p.poly(BROWN, [(x - 30, 8), (x - 14, -92), (x + 14, -92), (x + 30, 8)], 5, lit="left")


@prop(pinned=True)
def RackWheel(p):
    for t in (0, 60, 120):
        with p.at(0, 0, t):
            p.bar(WOOD, "-84,0 84,0", 13)
    p.ring(WOOD, 0, 0, 56, 56, 13)
    p.oval(GOLD, 0, 0, 16, lit="none")


@prop(pinned=True)
def RackRope(p):
    """Ties two hands or feet at its place, and goes to the right into the wheel."""
    p.bar(TAN, "6,-30 50,0 190,0", 11)
    p.bar(TAN, "6,30 50,0", 11)
    for y in (-30, 30):
        p.rect(TAN, -9, y - 17, 18, 34, 6, lit="none")


@prop()
def Piano(p):
    p.poly(DARK, "-170,60 -170,-70 -120,-104 60,-112 170,-84 176,60", 14)
    p.rect(WHITE, -168, 10, 342, 34, 2, lit="none")
    for i in range(1, 14):
        p.line(INK, [(-168 + i * 24.4, 12), (-168 + i * 24.4, 42)], 3)
        if i % 7 not in (3, 0):
            p.box(INK, -168 + i * 24.4 - 7, 10, 14, 20, 1)
    for x in (-140, 140):
        p.bar(DARK, [(x, 60), (x, 116)], 14)
        p.oval(GOLD, x, 122, 9, lit="none")
    p.flat(WHITE, "-140,-60 -110,-84 -90,-84 -124,-54", 3, alpha=0.4)


@prop()
def IceCube(p):
    path = rounded([(-130, -150), (130, -150), (130, 130), (-130, 130)], 26)
    p.shapes.append(Shape(path, "#7cc8f5", solid=False, alpha=0.6))
    p.shapes.append(Shape(path, INK, 7, solid=False))
    p.flat(WHITE, "-116,-136 116,-136 92,-108 -92,-108", 8, alpha=0.7)
    p.line(WHITE, "-102,-90 -102,10", 15, alpha=0.85)
    p.line(WHITE, "-72,-90 -72,-50", 12, alpha=0.85)
    p.line(WHITE, "66,104 104,66", 10, alpha=0.7)


@prop()
def Mallet(p):
    p.bar(WOOD, "0,0 0,240", 22)
    p.rect(STEEL, -110, -70, 220, 96, 10)
    for x in (-110, 82):
        p.rect(GUN, x, -76, 28, 108, 6)


@prop()
def Roots(p):
    for line, w in (("-150,130 -110,60 10,40 100,10 90,-20 -20,-30 -90,-50", 20), ("150,130 100,70 -20,70 -96,40 -80,0 30,0 96,-36", 18), ("-60,134 -60,90 60,96", 15)):
        p.bar(BROWN, line, w, curve=True)
    for x, y in ((-100, 50), (96, 6), (-86, -50), (94, -40), (60, 94)):
        p.blob(GREEN, [(x, y), (x + 16, y - 20), (x + 34, y - 12), (x + 20, y + 6)], lit="none")


@prop()
def Frog(p):
    for x in (-54, 54):
        p.oval(GREEN, x, 44, 40, 22)
    p.blob(GREEN, "-70,50 -76,0 -44,-34 44,-34 76,0 70,50 0,60", lamp=0.2)
    p.blob(LIME, "-40,48 -38,16 38,16 40,48 0,54", lit="none")
    for x in (-30, 30):
        p.oval(GREEN, x, -42, 22)
        p.dot(WHITE, x, -44, 14)
        p.dot(INK, x, -42, 7)
    p.line(INK, "-40,-4 0,10 40,-4", 5, curve=True)
    p.poly(GOLD, "-24,-66 -28,-98 -12,-84 0,-104 12,-84 28,-98 24,-66", 2)


ELDER = "#c4604c"  # the sleeping dragon's elder sister


@prop(pinned=True)
def DragonFoot(p):
    """Stands 70 px below its place."""
    p.blob(ELDER, "-330,-1200 -220,-720 -90,-460 -6,-250 -64,-60 64,-60 150,-210 130,-430 110,-660 260,-1200", lit="left", lamp=0.12, dim=0.7)
    for x, y in ((40, -150), (74, -236), (60, -330), (10, -400), (66, -460), (-30, -520), (40, -590)):
        p.line(shade(ELDER, 0.35), [(x - 20, y), (x, y + 13), (x + 20, y)], 6, curve=True)
    p.blob(ELDER, "-150,40 -140,-30 -70,-90 70,-90 140,-30 150,40", lamp=0.2)
    for x in (-100, 0, 100):
        p.poly(CREAM, [(x - 26, 30), (x + 26, 30), (x, 70)], 6, lit="left")


@prop(pinned=True)
def FireBreath(p):
    breath(p)


def breathing(p, colour, k):
    """Comes from the left; its place is between its jaws."""
    with p.at(56 * k, -122 * k, 0, k, flip=True):
        with p.at(160, 104, -26), p.at(-160, -4):
            dragon.jaw(p, colour)
        dragon.neck(p, colour)
        dragon.face(p, colour=colour)


@prop(pinned=True)
def DragonMouth(p):
    breathing(p, ELDER, 1.4)


@prop(pinned=True)
def IceDragonMouth(p):
    breathing(p, "#7fb9e6", 1.1)


@prop(pinned=True)
def BigDrill(p):
    p.bar(GUN, "300,0 1300,-60", 70)
    p.rect(YELLOW, 60, -80, 260, 160, 30)
    p.rect(DARK, 34, -60, 40, 120, 8)
    p.poly(STEEL, "40,-56 -150,0 40,56", 4)
    for x in (-90, -40, 10):
        p.line(DARK, [(x + 20, -22 - (x + 90) * 0.25), (x - 10, 20 + (x + 90) * 0.25)], 6)


@prop(pinned=True)
def GlassBell(p):
    """Stands on the floor at its place, and is high enough for a boss who jumps."""
    path = rounded([(-290, 0, 4), (-290, -560, 280), (290, -560, 280), (290, 0, 4)], 4)
    p.shapes.append(Shape(path, "#d6f6ff", solid=False, alpha=0.36))
    p.line(WHITE, "-290,0 -290,-300 -230,-470 -110,-548 0,-560 110,-548 230,-470 290,-300 290,0", 11, curve=True)
    p.line(WHITE, "-240,-70 -240,-300 -190,-420", 17, curve=True, alpha=0.8)
    p.line(WHITE, "-196,-180 -196,-270", 11, alpha=0.8)
    p.oval(GOLD, 0, -584, 30)
    p.rect(GOLD, -316, -14, 632, 30, 12)


@prop()
def Wave(p):
    p.blob("#4fb9e0", "-620,260 -620,-60 -480,-160 -330,-120 -260,-30 -320,30 -240,20 -80,-60 80,-20 200,-70 340,-20 460,-60 620,-10 620,260", lit="none")
    p.line(WHITE, "-600,-70 -480,-146 -340,-106 -276,-30", 13, curve=True)
    p.line(WHITE, "-200,10 -80,-46 80,-6 200,-56 340,-6 460,-46", 9, curve=True)


@prop()
def BigCannon(p):
    p.poly(DARK, "-160,40 -150,-60 90,-84 150,-104 168,30 100,50", 16)
    p.oval(BLACK, 158, -38, 26, 66, lit="none")
    p.oval(WOOD, -70, 56, 62)
    for t in range(0, 180, 45):
        with p.at(-70, 56, t):
            p.line(BROWN, "-50,0 50,0", 9)
    p.oval(GOLD, -70, 56, 15, lit="none")
    p.bar(CREAM, "-150,-30 -176,-70", 6)
    p.flat(ORANGE, around(-180, -80, *([20, 9] * 5)), 1)


@prop()
def Shark(p):
    p.poly(GUN, "10,-120 70,-200 90,-100", 10)
    p.blob(GUN, "-200,30 -190,-60 -90,-130 60,-130 200,-70 300,40 200,90 40,110 -120,100", lamp=0.15)
    p.flat(WHITE, "-180,40 -60,80 100,70 220,50 160,88 40,104 -110,96", 16)
    p.flat("#8f2f45", "-200,26 -100,-10 20,20 -60,70 -160,70", 10)
    for x, y in ((-170, 16), (-130, 2), (-90, 0), (-50, 6), (-10, 14)):
        p.flat(WHITE, [(x - 12, y), (x + 12, y), (x, y + 26)], 1)
    p.dot(WHITE, -40, -66, 17)
    p.dot(INK, -46, -64, 8)
    p.line(INK, "-76,-92 -24,-80", 9)


@prop(pinned=True)
def HeroFist(p):
    p.bar(BLUE, "1300,-20 90,0", 74)
    p.rect(YELLOW, 66, -48, 44, 96, 10)
    p.rect(RED, -46, -54, 120, 108, 30, lit="left")
    for y in (-26, 0, 26):
        p.line(shade(RED, 0.45), [(-40, y), (4, y)], 6)


@prop(pinned=True)
def AlienArm(p):
    """Reaches down from above."""
    ALIEN = "#7cc46a"
    for x, turn in ((-30, 24), (0, 0), (30, -24)):
        with p.at(x * 0.6, -14, turn):
            p.bar(ALIEN, "0,0 0,52", 15)
            p.oval(ALIEN, 0, 56, 14)
    p.bar(ALIEN, "30,-1200 -20,-600 16,-260 0,-30", 36, curve=True)
    p.oval(ALIEN, 0, -24, 34, 30)


@prop(pinned=True)
def RayGun(p):
    """Its muzzle is at its place."""
    with p.at(90, 14):
        p.poly(TEAL, "60,-40 150,-46 170,10 150,90 110,90 112,20 60,14", 12)
        p.rect(GREY, -60, -34, 130, 40, 12)
        for x in (-40, -10, 20):
            p.ring(PINK, x, -14, 10, 34, 7)
        p.oval(YELLOW, -74, -14, 17)
    with p.at(240, 62, 0, 0.8):
        hand(p, PURPLE, LIME)


@prop()
def SoundWaves(p):
    """What a loudspeaker sends to the right."""
    for r, colour in ((60, YELLOW), (110, ORANGE), (160, PINK)):
        p.bar(colour, [(r * math.cos(math.radians(a)), r * math.sin(math.radians(a))) for a in range(-48, 49, 16)], 15, curve=True)


@prop()
def Beam(p):
    p.box("#7dff9a", -500, -20, 500, 40, 18, alpha=0.6)
    p.box(WHITE, -500, -8, 500, 16, 8, alpha=0.9)


@prop()
def Roulette(p):
    p.oval(WOOD, 0, 0, 240, 240, lit="none")
    for i in range(16):
        a, b = math.radians(i * 22.5), math.radians((i + 1) * 22.5)
        p.flat(GREEN if i == 0 else (RED if i % 2 else INK), [(0, 0), (210 * math.cos(a), 210 * math.sin(a)), (210 * math.cos(b), 210 * math.sin(b))], 1)
    p.oval(GOLD, 0, 0, 90, lit="none")


@prop()
def CoinFace(p):
    p.oval(GOLD, 0, 0, 26, lit="none")
    p.ring(ORANGE, 0, 0, 15, 15, 3)


@prop()
def Saucer(p):
    p.oval("#9ff0d0", 0, -50, 80, 66, lit="left")
    p.oval(LIME, 0, -48, 30, 34, lit="none")
    for x in (-12, 12):
        p.dot(INK, x, -48, 9, 11)
    p.blob("#a9a2d4", "-190,-6 -110,-46 0,-56 110,-46 190,-6 110,36 0,46 -110,36", lamp=0.2)
    for x in (-130, -65, 0, 65, 130):
        p.oval(YELLOW, x, 0, 13, lit="none")


@prop()
def SaucerBeam(p):
    p.flat("#d7ff9a", "-60,0 60,0 180,520 -180,520", 6, alpha=0.5)


@prop()
def RedBlock(p):
    p.rect(RED, -70, -70, 140, 140, 2, lamp=0.2, dim=1)
    p.rect(WHITE, -70, -22, 140, 44, 1, lit="none")
    for x in (-40, 0, 40):
        p.box(INK, x - 10, -12, 20, 24, 1)


@prop()
def Soil(p):
    p.rect(GREEN, -70, -35, 140, 70, 1, lamp=0.3, dim=1)
    p.box(BROWN, -66, -4, 132, 36, 0)


@prop(pinned=True)
def Pit(p):
    """A hole in a floor of blocks. Its place is the middle of its far edge; who sinks goes behind it."""
    p.box("#4b3226", -270, 0, 540, 62, 0)
    p.box(INK, -270, 12, 540, 50, 0)
    for i in range(6):
        for y in (56, 136):
            p.rect("#d5bda0", -270 + 90 * i, y, 90, 80, 4, lit="none")
            p.rect("#e4d3bd", -256 + 90 * i, y + 14, 62, 52, 6, lit="none")


@prop()
def Striker(p):
    p.rect(RED, -40, -620, 80, 660, 8, lit="left")
    for y in range(-560, 20, 60):
        p.line(WHITE, [(-26, y), (26, y)], 6)
    p.oval(GOLD, 0, -650, 56)
    p.rect(WOOD, -150, 30, 300, 30, 8)


@prop(pinned=True)
def CandyFloss(p):
    """Leaves his head free; the stick goes down from its place."""
    p.poly(CREAM, "-15,60 15,60 6,260 -6,260", 3, lit="left")
    lumps = [(x, y, r) for y, row in ((-62, (-84, 0, 84)), (4, (-112, -40, 40, 112)), (66, (-76, 0, 76))) for x, r in zip(row, (56, 62, 62, 56))]
    puff(p, lumps, PINK, PINK)
    for x, y, r in lumps[:4]:
        p.dot(light(PINK, 0.4), x - 8, y - 10, r * 0.62)
    for x, y, r in lumps[6:]:
        p.dot(shade(PINK, 0.14), x + 4, y + 16, r * 0.55)
    p.line(light(PINK, 0.75), "-96,10 -50,-36 10,-30 30,6 -4,26 -24,4", 7, curve=True)
    p.line(light(PINK, 0.75), "50,40 86,2 122,22 104,50", 7, curve=True)


@prop(pinned=True)
def ClownHorn(p):
    """Blows at its place, in a clown's hand."""
    p.poly(GOLD, "0,-66 150,-15 210,-15 210,15 150,15 0,66", 6)
    p.oval(RED, 246, 0, 50)
    with p.at(310, 24):
        hand(p, YELLOW, PURPLE)


@prop()
def PartyRocket(p):
    p.bar(WOOD, "0,60 0,240", 13)
    p.rect(RED, -46, -110, 92, 180, 10, lit="left")
    p.rect(YELLOW, -46, -50, 92, 26, 1, lit="none")
    p.rect(YELLOW, -46, 10, 92, 26, 1, lit="none")
    p.poly(BLUE, "-60,-104 0,-200 60,-104", 6)


def pixels(p, rows, colour, s=22):
    for y, row in enumerate(rows):
        for x, c in enumerate(row):
            if c != ".":
                p.box(colour if c == "o" else WHITE if c == "w" else INK, (x - len(row) / 2) * s, (y - len(rows) / 2) * s, s + 0.7, s + 0.7, 0)


@prop()
def Invader(p):
    pixels(p, ("..o.....o..", "...o...o...", "..ooooooo..", ".oo.ooo.oo.", "ooooooooooo", "o.ooooooo.o", "o.o.....o.o", "...oo.oo..."), LIME)


@prop()
def PixelCoin(p):
    pixels(p, (".oooo.", "oowooo", "oowooo", "oowooo", "oowooo", ".oooo."), GOLD, 14)


@prop()
def Envelope(p):
    p.rect(CREAM, -140, -90, 280, 180, 10, lamp=0, dim=1)
    p.line(INK, "-136,-84 0,20 136,-84", 7)
    p.ring(STEEL, 96, -90, 15, 34, 8)


@prop()
def Fan(p):
    p.rect(DARK, -190, -190, 380, 380, 30)
    p.oval(BLACK, 0, 0, 168, lit="none")


@prop()
def FanBlades(p):
    for i in range(5):
        with p.at(0, 0, i * 72):
            p.blob(STEEL, "0,-20 50,-130 110,-110 80,-20", lit="none")
    p.oval(GREY, 0, 0, 34)


@prop()
def Mower(p):
    p.bar(DARK, "150,-20 300,-190 350,-190", 14)
    p.poly(RED, "-170,30 -160,-40 -90,-70 110,-70 170,-30 176,30", 14)
    p.rect(DARK, -60, -112, 110, 48, 10)
    for x in (-120, 120):
        p.oval(DARK, x, 40, 38)
        p.oval(YELLOW, x, 40, 15, lit="none")


@prop()
def Drain(p):
    for r, c in ((210, "#8f7bf2"), (160, "#6a55d0"), (110, "#4a38a0"), (58, INK)):
        p.dot(c, 0, 0, r, r * 0.42)
    p.line("#d6c3ff", "-170,-10 -60,-62 90,-50 150,0 90,40 -30,40 -90,10 -40,-20 40,-16", 9, curve=True)


@prop(pinned=True)
def Trident(p):
    """Its points are at its place, its owner is a devil."""
    p.bar(DARK, "110,0 620,0", 18)
    p.bar(STEEL, "116,-70 116,70", 17)
    for y in (-70, 0, 70):
        p.bar(STEEL, [(116, y), (44, y)], 15)
        p.poly(STEEL, [(48, y - 22), (0, y), (48, y + 22)], 2, lit="none")
    with p.at(470, 10):
        hand(p, RED, BLACK, "#c9404c")


@prop()
def Lava(p):
    p.blob(ORANGE, "-300,40 -260,0 -150,-16 0,-22 150,-16 260,0 300,40 150,76 0,84 -150,76", lit="none")
    p.flat(YELLOW, "-230,34 -120,6 20,0 160,8 220,34 100,56 -80,58", 20)
    for x, y in ((-110, 26), (60, 34), (130, 20)):
        p.dot(ORANGE, x, y, 17, 11)


@prop(pinned=True)
def Press(p):
    """Its lower edge is at its place."""
    p.rect(STEEL, -60, -864, 120, 804, 6, lit="left")
    p.rect(GUN, -190, -84, 380, 84, 10)
    for i in range(7):
        p.flat(YELLOW, [(-186 + i * 56, -4), (-160 + i * 56, -30), (-136 + i * 56, -30), (-162 + i * 56, -4)], 0)


@prop(pinned=True)
def RobotArm(p):
    p.bar(ORANGE, "1300,-330 420,-250 160,-60 40,-10", 44)
    p.oval(DARK, 420, -250, 26)
    p.oval(DARK, 160, -60, 26)
    p.bar(STEEL, "40,-10 -50,10", 15)
    p.rect(RED, 10, -34, 60, 48, 10)


@prop()
def KeyCap(p):
    p.poly(GREY, "-74,60 -54,-50 54,-50 74,60", 12)
    p.rect(WHITE, -50, -46, 100, 76, 12, lit="none")
    p.bar(INK, "30,-24 30,2 -24,2", 7)
    p.flat(INK, "-38,2 -18,-12 -18,16", 1)


@prop()
def Beetle(p):
    for y in (-22, 0, 22):
        p.line(INK, [(-50, y * 1.4), (0, y), (50, y * 1.4)], 6)
    p.oval(RED, 0, 0, 34, 42)
    p.line(INK, "0,-38 0,40", 5)
    p.oval(DARK, 0, -44, 20, 14)
    for x, y in ((-15, -10), (15, -10), (-13, 18), (13, 18)):
        p.dot(INK, x, y, 6)


@prop()
def TrashBin(p):
    p.poly(STEEL, "-130,-130 130,-130 100,140 -100,140", 10, lit="left")
    for x in (-60, 0, 60):
        p.line(GUN, [(x * 1.15, -90), (x * 0.9, 110)], 9)
    p.rect(STEEL, -146, -150, 292, 32, 10)


@prop(pinned=True)
def WarMachine(p):
    """On two legs, 205 px above the ground, with its gun's mouth at (240, 40)."""
    for x, colour in ((56, GUN), (-50, STEEL)):
        p.bar(colour, [(x, 0), (x - 84, 96), (x - 14, 186)], 34)
        p.oval(DARK, x - 84, 96, 26)
        p.rect(DARK, x - 66, 176, 130, 30, 10)
    p.rect(STEEL, 40, 16, 180, 48, 8)
    p.rect(DARK, 196, 4, 44, 72, 10)
    p.rect(GUN, -190, -240, 310, 270, 50)
    p.rect(DARK, -60, -190, 190, 92, 26, lit="none")
    for x in (4, 76):
        p.dot(RED, x, -144, 24)
        p.dot(YELLOW, x, -144, 10)
    for i in range(5):
        p.flat(YELLOW, [(-150 + i * 50, -10), (-126 + i * 50, -50), (-100 + i * 50, -50), (-124 + i * 50, -10)], 0)
    p.bar(STEEL, "-130,-236 -150,-320", 11)
    p.oval(RED, -152, -328, 15)


@prop(pinned=True)
def DeathRay(p):
    p.box("#ff5a4a", -20, -38, 230, 76, 34, alpha=0.6)
    p.box("#fff2b0", -10, -17, 214, 34, 16, alpha=0.95)
