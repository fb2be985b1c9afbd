"""What living and summoned weapons are put together from, so that they can walk, flap and bite."""
from gallery import details, weapons
from picture import *
from weapons.creatures import eye, flower_pot, monkey_head, toothy_bud, virus
from weapons.thrown import around

SMALL = dict(outer=2.8, inner=1.8)


# ---- insects ----

def bee(p, wings):
    for x, turn in ((22, -18), (32, 14)):
        with p.at(x, 14, turn if wings else turn + 150):
            p.oval(SKY, 0, -13, 8, 14, lit="none")
    p.poly(INK, "-2,22 -10,24 -2,27", 0.5, lit="none")
    p.oval(YELLOW, 24, 24, 24, 15)
    for x in (12, 23):
        p.line(INK, [(x, 12), (x, 36)], 6)
    eye(p, 38, 20, 6, (1.5, 0))


for n, wings in ((1, True), (2, False)):
    details.add("BeeFly%d" % n, lambda p, w=wings: bee(p, w), **SMALL)


@details(**SMALL)
def BeeComb(p):
    for x, y in ((0, 0), (22, 0), (11, 19)):
        p.poly(GOLD, [(x + 12 * math.cos(i * math.pi / 3 + math.pi / 6), y + 12 * math.sin(i * math.pi / 3 + math.pi / 6)) for i in range(6)], 1)
        p.dot(shade(GOLD, 0.35), x, y, 5)


@details(**SMALL)
def MosquitoBody(p):
    """White, to take the colour of what it drinks; its top is its rear."""
    p.blob(WHITE, "14,0 26,14 27,34 14,48 1,34 2,14", lit="left", lamp=0.25)
    for y in (14, 25, 36):
        p.line(shade(GREY, 0.25), [(4, y), (14, y + 3), (24, y)], 3, curve=True)


@details(**SMALL)
def MosquitoHead(p):
    for side in (-1, 1):
        for y, out in ((-6, 26), (2, 24)):
            p.bar(DARK, [(side * 6, y - 4), (side * out, y - 12), (side * (out + 3), y + 16)], 2.6)
    p.bar(DARK, "0,10 0,36", 3)
    p.oval(PURPLE, 0, 0, 14)
    eye(p, -6, 0, 6, (-1, 1.5))
    eye(p, 6, 0, 6, (-1, 1.5))


@details(**SMALL)
def MosquitoLids(p):
    for x in (0, 13):
        p.oval(PURPLE, x, 0, 6.5, lit="none")
        p.line(INK, [(x - 5, 1), (x + 5, 1)], 2.6)


details.add("MosquitoWing", lambda p: p.blob(SKY, "0,0 10,-12 34,-16 44,-8 34,2 12,5", lit="none"), **SMALL)


# ---- spiders ----

def side_legs(p, step):
    for i, (hip, foot) in enumerate(((-16, -44), (-6, -18), (6, 20), (16, 46))):
        shift = step if i % 2 else -step
        p.bar(DARK, [(hip, 0), ((hip + foot) / 2 + shift / 2, -22), (foot + shift, 22)], 5)


def top_legs(p, step):
    for side in (-1, 1):
        for i, (y, out) in enumerate(((-24, 38), (-9, 46), (9, 46), (26, 38))):
            shift = step if (i % 2) == (side > 0) else -step
            p.bar(DARK, [(side * 12, y * 0.4), (side * out * 0.7, y - 6 + shift / 2), (side * out, y + 8 + shift)], 5)


for n, step in ((1, 6), (2, -6)):
    details.add("SpiderSideLegs%d" % n, lambda p, s=step: side_legs(p, s))
    details.add("SpiderTopLegs%d" % n, lambda p, s=step: top_legs(p, s))


@details()
def SpiderSide(p):
    """Looks left."""
    p.oval(DARK, 22, -6, 24, 20)
    p.flat(RED, "15,-20 29,-20 23,-12 29,-4 15,-4 21,-12", 1)
    p.oval(DARK, -12, 0, 15)
    for x in (-19, -7):
        eye(p, x, -3, 6, (-1.5, 1))
    p.poly(WHITE, "-20,10 -14,10 -17,18", 0.5, lit="none")


@details()
def SpiderTop(p):
    p.oval(DARK, 0, 14, 20, 24)
    p.flat(RED, "-7,2 7,2 1,12 7,22 -7,22 -1,12", 1)
    p.oval(DARK, 0, -14, 14)
    for x in (-6, 6):
        p.dot(WHITE, x, -21, 4)
        p.dot(INK, x, -22, 2)


@details()
def DanglingSpiderBody(p):
    weapons["DanglingSpider"].draw(p)
    del p.shapes[0]  # without its thread, which the game draws


details.add("SilkBall", lambda p: (p.oval(WHITE, 0, 0, 13), p.line(GREY, "-8,-5 0,0 9,-4", 2.4, curve=True), p.line(GREY, "-8,4 1,6 8,3", 2.4, curve=True)), **SMALL)


# ---- fish, leeches, worms ----

@details()
def BlowfishFlat(p):
    p.poly(TEAL, "-18,12 4,24 4,32 -18,44", 4)
    p.blob(YELLOW, "0,28 18,12 44,8 68,18 76,30 62,42 36,48 14,42", lit="top", lamp=0.25, dim=0.68)
    p.blob(TEAL, "26,26 38,30 32,42 22,38", lit="none")
    eye(p, 58, 22, 8, (2, 0))
    p.oval(RED, 76, 32, 5, 4, lit="none")


@details()
def BlowfishPuffed(p):
    """Its eye is a part of its own."""
    p.poly(TEAL, "-10,30 8,38 8,52 -10,62", 4)
    p.poly(YELLOW, around(44, 44, *([50, 37] * 12)), 1, lit="ball")
    p.flat(CREAM, "10,52 30,60 60,60 78,52 68,72 44,81 20,72", 8)
    p.oval(WHITE, 56, 32, 13, lit="none")
    p.oval(RED, 74, 50, 6, 5, lit="none")
    p.blob(TEAL, "26,40 38,46 30,58 20,54", lit="none")


details.add("BlowfishEye", lambda p: p.dot(INK, 0, 0, 5), **SMALL)
details.add("BlowfishSpike", lambda p: p.poly(GOLD, "0,-24 8,22 -8,22", 2, lit="left"), **SMALL)


@details()
def BrainLeechTail(p):
    """Grows from the right."""
    for y, low in ((0, 20), (6, 34), (12, 46)):
        p.bar(PURPLE, [(44, y), (26, y + 4), (14, low - 8), (0, low)], 7, curve=True)


def worm_piece(p, r):
    p.oval(PINK, 0, 0, r)
    p.line(shade(PINK, 0.4), [(-r * 0.2, -r * 0.75), (r * 0.1, r * 0.75)], 3, curve=True)


details.add("WormPiece", lambda p: worm_piece(p, 12))
details.add("WormTail", lambda p: p.blob(PINK, "-16,4 0,-9 10,-7 11,7 0,9"))
details.add("WormHole", lambda p: (p.flat("#6d4a5e", around(0, 0, *([26, 19] * 7)), 2), p.dot(INK, 0, 0, 15, 13)))


def worm_head(p, bites):
    p.oval(PINK, 0, 0, 19)
    p.oval(INK, -7, 7, 9, 10 if bites else 5, lit="none")
    for x in (-12, -6, -1):
        p.flat(WHITE, [(x - 2.5, 1), (x + 2.5, 1), (x, 7)], 0)
    eye(p, -7, -9, 6, (-1.5, 0))
    eye(p, 5, -10, 5, (-1.5, 0))


for n, bites in ((1, False), (2, True)):
    details.add("WormHead%d" % n, lambda p, b=bites: worm_head(p, b))


# ---- birds ----

@details(scale=0.8)
def ChickenBody(p):
    p.poly(WHITE, "-12,16 10,28 14,50 -6,44 -16,32", 4)
    for x, y in ((66, -16), (76, -19), (86, -13)):
        p.oval(RED, x, y, 7, 9, lit="none")
    p.blob(WHITE, "4,40 26,38 52,36 58,6 72,-10 90,-2 92,18 88,52 70,74 42,80 14,68", lit="top", lamp=0, dim=0.72)
    p.poly(ORANGE, "90,2 110,10 90,16", 3)
    p.oval(RED, 92, 24, 5.5, 8, lit="none")
    eye(p, 79, 4, 7, (2, 1))


details.add("ChickenWing", lambda p: p.blob(GREY, "0,0 -18,-6 -42,4 -50,20 -36,24 -26,18 -12,16", lit="none"), scale=0.8)
details.add("ChickenFeather", lambda p: (p.blob(WHITE, "0,0 10,-9 30,-9 40,-2 30,5 10,7"), p.line(GREY, "-6,2 10,-1 30,-3", 2.4)), **SMALL)
details.add("ChickenLeg", lambda p: p.bar(ORANGE, "0,0 0,22 10,22", 5), scale=0.8)


@details()
def BirdHead(p):
    """Looks up; the neck is below."""
    for x, turn in ((-20, 195), (-22, 170), (-20, 145)):
        with p.at(x * 0.7, 4, turn):
            p.bar(RED, "6,0 18,0", 4)
    p.poly(YELLOW, "-9,-18 0,-46 9,-18", 3, lit="left")
    p.oval(TEAL, 0, 0, 24)
    eye(p, 10, -7, 9, (0, -2.5))


details.add("BirdNeck", lambda p: p.rect(TEAL, -9, 0, 18, 40, 8, lit="left"))


@details()
def BirdBody(p):
    p.poly(RED, "-9,26 9,26 14,52 -14,52", 3)
    p.oval(TEAL, 0, 0, 30, 34)
    p.blob(CREAM, "12,-20 26,-4 22,18 10,24 8,0", lit="none")


details.add("BirdWing", lambda p: p.blob(NAVY, "0,-10 20,-14 44,-2 48,14 30,12 12,14 0,8", lamp=0.3))


@details()
def PenguinBody(p):
    """Flies to the left, on its belly."""
    for y in (34, 42):
        p.oval(ORANGE, 92, y, 12, 5, lit="none")
    p.blob(NAVY, "0,20 12,2 34,-2 64,6 92,24 96,36 70,48 36,50 10,42", lit="top", lamp=0.16)
    p.blob(WHITE, "8,38 28,30 60,34 84,38 66,46 36,49", lit="none")


details.add("PenguinWing", lambda p: p.blob(NAVY, "0,-8 18,-14 48,-4 62,10 40,12 12,10", lamp=0.3))
details.add("PenguinBeak", lambda p: p.poly(ORANGE, "0,-8 -24,2 0,8", 3))


# ---- plants ----

details.add("PlantStem", lambda p: (p.bar(LEAF, "0,0 5,40 -5,90 3,140 0,190", 12, curve=True)))
details.add("PlantLeaf", lambda p: (p.blob(GREEN, "0,4 24,-22 62,-24 84,-4 52,12", lamp=0.3), p.line(shade(GREEN, 0.4), "10,0 38,-8 66,-8", 3, curve=True)))


@details()
def PlantThroat(p):
    p.flat(shade(PINK, 0.3), "-40,0 -30,-40 0,-50 30,-40 40,0 0,16", 14)


@details()
def PlantJaw(p):
    """The left one; its hinge is at its lower right."""
    p.blob(PURPLE, "0,4 -34,0 -56,-30 -50,-72 -26,-100 -10,-84 -14,-44", lit="left")
    for y in (-78, -60, -42):
        p.poly(CREAM, [(-13, y - 7), (3, y), (-13, y + 7)], 0.5, lit="none")
    eye(p, -34, -46, 9, (2, -3), 0.9)
    for x, y in ((-42, -72), (-28, -14)):
        p.dot(LIME, x, y, 5)


details.add("PlantTongue", lambda p: p.blob(RED, "-9,0 -10,-36 0,-48 10,-36 9,0", lit="left"))
details.add("PlantSpit", lambda p: (p.line(SKY, "-14,0 -6,6 2,0 10,6 16,0", 4, curve=True)), **SMALL)


details.add("StalkPot", flower_pot)
details.add("StalkHead", toothy_bud)


# ---- machines ----

@details()
def DeliveryDroneEmpty(p):
    for x in (14, 106):
        p.bar(GUN, [(x, 0), (60, 18)], 7)
        p.rect(DARK, x - 5, -9, 10, 14, 3)
    p.bar(GUN, "40,34 34,48", 5)
    p.bar(GUN, "80,34 86,48", 5)
    p.blob(WHITE, "28,22 40,6 80,6 92,22 80,38 40,38", lamp=0, dim=0.6)
    p.dot(GREEN, 48, 20, 5)
    p.dot(GREEN, 72, 20, 5)


details.add("DroneRotor", lambda p: p.oval(SKY, 0, 0, 28, 5, lit="none"))


@details()
def TurretBase(p):
    """Its feet are below."""
    p.blob(WHITE, "-46,20 -44,-10 -24,-30 0,-34 24,-30 44,-10 46,20", lit="ball")
    p.rect(GUN, -50, 14, 100, 14, 5)
    p.oval(RED, 0, -8, 12)


details.add("TurretPipe", lambda p: (p.rect(STEEL, -7, 0, 14, 44, 3, lit="left"), p.rect(BLACK, -9, -4, 18, 12, 3)))
details.add("TurretLegs", lambda p: [p.bar(GUN, [(s * 20, 0), (s * 44, 14), (s * 48, 34)], 9) for s in (-1, 1)])


@details()
def LaserPost(p):
    p.rect(DARK, -8, 92, 38, 14, 4)
    p.rect(GUN, 0, 6, 22, 90, 5, lit="left")
    p.oval(RED, 11, 50, 8)
    p.oval(YELLOW, 11, 2, 10)


@details(scale=1.7)
def Saucer(p):
    weapons["UFO"].draw(p)
    del p.shapes[0]  # without its beam


@details(scale=1.3)
def BoomboxCase(p):
    weapons["Boombox"].draw(p)


@details(scale=1.3)
def BoomboxSpeaker(p):
    p.oval(BLACK, 0, 0, 24, lit="none")
    p.oval(GREY, 0, 0, 13)
    p.dot(INK, 0, 0, 5)


for n in (1, 2, 3, 4):
    details.add("BoomboxBar%d" % n, lambda p, n=n: [p.box(c, 0, -i * 7, 9, 5, 1) for i, c in enumerate((LIME, LIME, YELLOW, RED)[:n])], **SMALL)


# ---- food and weather ----

details.add("Bean", lambda p: p.blob("#b0502f", "0,0 10,-8 24,-6 30,4 22,12 14,6 6,10", lit="top", lamp=0.35), **SMALL)


@details(scale=1.3)
def CloudFace(p):
    eye(p, 0, 0, 8, (2, 2), 0.9)
    p.oval(WHITE, 36, 0, 8, lit="none")
    p.dot(INK, 35, 2, 3.6)
    p.line(INK, "26,-1 45,-8", 4)
    p.line(INK, "8,20 18,16 28,20", 4, curve=True)


@details()
def Rainbow(p):
    for i, colour in enumerate((RED, ORANGE, YELLOW, GREEN, BLUE, PURPLE)):
        r = 440 - i * 26
        p.line(colour, [(r * math.cos(a * math.pi / 24), -r * math.sin(a * math.pi / 24)) for a in range(25)], 27, curve=True)


@details(scale=0.75)
def FluVirusPale(p):
    """Pale, to take a colour."""
    virus(p, "#d9f5a2")


# ---- apes ----

details.add("ApeBody", lambda p: (p.oval(BROWN, 0, 0, 25, 30), p.dot(SKIN, 0, 4, 14, 18)))
details.add("ApeHead", lambda p: monkey_head(p, 0, 0))


@details()
def ApeHeadScreaming(p):
    monkey_head(p, 0, 0)
    p.oval(INK, 0, 12, 9, 8, lit="none")
    p.flat(RED, "-6,15 6,15 3,19 -3,19", 1)


details.add("ApeArm", lambda p: (p.bar(BROWN, "0,0 4,24 0,50", 10, curve=True), p.oval(SKIN, 0, 54, 7)))
details.add("ApeLeg", lambda p: p.bar(BROWN, "0,0 4,22 -6,26", 11))
details.add("ApeTail", lambda p: p.bar(BROWN, "0,0 20,8 34,-4 30,-24", 6, curve=True))


@details()
def Poop(p):
    p.blob(shade(BROWN, 0.15), "-22,18 -18,4 -12,-8 2,-24 10,-8 18,4 24,18", lit="left", lamp=0.2)
    for y, w in ((3, 14), (-8, 8)):
        p.line(INK, [(-w, y), (w, y - 3)], 2.6, curve=True)


# ---- a whale that can be pumped up ----

@details(scale=2.4)
def WhaleBody(p):
    p.blob(BLUE, "0,56 16,20 50,0 100,-8 150,0 186,30 196,66 176,100 100,112 36,104 8,84", lit="ball")
    p.flat(CREAM, "18,88 90,80 192,74 174,100 100,109 40,102", 8)
    for x in (50, 78, 106, 134):
        p.line(shade(CREAM, 0.3), [(x, 87), (x + 4, 104)], 3)
    p.line(INK, "128,66 160,72 193,64", 4, curve=True)


details.add("WhaleEye", lambda p: eye(p, 0, 0, 10, (2, 1)), scale=2.4)
details.add("WhaleEyeShut", lambda p: p.line(INK, "-11,-4 0,4 11,-4", 5, curve=True), scale=2.4)
details.add("WhaleEyeWide", lambda p: (eye(p, 0, 0, 15, (0, 0))), scale=2.4)
details.add("WhaleTail", lambda p: p.blob(BLUE, "40,30 16,24 -14,26 -34,4 -18,0 -6,8 0,-12 14,-8 22,8 46,14", lit="none"), scale=2.4)
details.add("WhaleFin", lambda p: p.blob(NAVY, "-14,0 14,2 8,34 -8,28", lit="none"), scale=2.4)
details.add("WhaleSpout", lambda p: (p.bar(SKY, "0,0 -2,-22 -20,-30", 6, curve=True), p.bar(SKY, "2,0 6,-22 24,-30", 6, curve=True)), scale=2.4)


# ---- a fighter of lines ----

# He is drawn all in black: thin limbs without an outline, or he is a blot.
details.add("StickBone", lambda p: p.line(BLACK, "0,0 0,26", 7))
details.add("StickSpine", lambda p: p.line(BLACK, "0,0 0,32", 7))


@details()
def StickHead(p):
    """With the ends of his headband."""
    p.dot(BLACK, 0, 0, 15)
    p.line(BLACK, "10,-8 26,-18 38,-10", 4, curve=True)
    p.line(BLACK, "10,-6 26,-6 36,4", 4, curve=True)


# ---- jokes ----

@details()
def MemeSoda(p):
    p.rect(LIME, 0, 0, 50, 86, 8, lit="left")
    p.rect(GREY, 5, -6, 40, 10, 3)
    p.flat(WHITE, "2,62 14,40 24,52 34,30 48,62", 1)
    p.flat(RED, "14,18 38,14 36,26 16,28", 2)


@details()
def MemeChips(p):
    p.poly(ORANGE, "0,0 70,6 30,62", 7, lit="top", lamp=0.3)
    for x, y in ((24, 16), (42, 20), (32, 36), (54, 14)):
        p.dot(RED, x, y, 2.6)


@details(scale=1.5)
def MemeTriangle(p):
    p.poly(GREEN, "50,0 104,90 -4,90", 4, lit="left")
    p.flat(CREAM, "22,56 50,38 78,56 50,74", 4, curve=True)
    p.dot(INK, 50, 56, 10)
    p.dot(WHITE, 53, 52, 3)


@details(scale=1.4)
def MemeFlare(p):
    for turn in range(0, 180, 45):
        with p.at(0, 0, turn):
            p.flat(SKY, "-70,0 0,-5 70,0 0,5", 0, alpha=0.75)
    p.dot(WHITE, 0, 0, 22, alpha=0.9)
    for x, r, colour in ((36, 10, PINK), (56, 14, LIME), (-44, 8, YELLOW)):
        p.dot(colour, x, x * 0.5, r, alpha=0.55)


details.add("MemeTick", lambda p: [p.bar(WHITE, [(x * 12, y * 12), (x * 30, y * 30)], 5) for x in (-1, 1) for y in (-1, 1)])


@details()
def MemeGlasses(p):
    """They slide over the screen when the boss is out."""
    p.poly(BLACK, "-100,-14 100,-14 100,6 88,6 80,26 26,26 16,6 -16,6 -26,26 -80,26 -88,6 -100,6", 1, lit="none")
    for x in (-66, 40):
        p.line(WHITE, [(x, 0), (x + 18, 14)], 6)
        p.line(WHITE, [(x + 16, 0), (x + 26, 8)], 4)
