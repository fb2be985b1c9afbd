"""Second looks and small things of the stages, by the names the code switches between."""
from scenery import *
from weapons.thrown import around


def small(name, **look):
    def keep(draw):
        stages.add(name, draw, **look)
        return draw
    return keep


# ---- the office ----

def screen(p, colour):
    p.rect(DARK, 0, 0, 150, 104, 7)
    p.rect(colour, 9, 9, 132, 86, 3, lit="none")


@small("Stage1_ScreenReddit")
def forum(p):
    """A forum: rows of posts with votes."""
    screen(p, WHITE)
    for i in range(4):
        y = 18 + i * 19
        p.flat(ORANGE, [(18, y + 10), (24, y), (30, y + 10)], 1)
        p.box(GREY, 40, y + 1, (80, 60, 88, 70)[i], 8, 2)


@small("Stage1_ScreenFacebook")
def faces(p):
    """A page of friends."""
    screen(p, "#dfe9fb")
    p.box(TEAL, 10, 10, 130, 15, 1)
    for i, c in enumerate((PINK, YELLOW, LIME)):
        p.box(WHITE, 18 + i * 40, 32, 34, 54, 3)
        p.dot(c, 35 + i * 40, 50, 11)
        p.box(GREY, 23 + i * 40, 68, 24, 6, 2)


@small("Stage1_ScreenFantasy")
def fantasy(p):
    """A game with a castle and a sword."""
    screen(p, PURPLE)
    p.dot(YELLOW, 112, 30, 11)
    p.flat(NAVY, "10,94 10,66 30,66 30,50 36,58 42,50 48,58 54,50 54,66 80,74 140,70 140,94", 1)
    p.line(WHITE, "92,80 124,48", 5)
    p.line(GOLD, "92,68 104,80", 4)


@small("Stage1_ScreenBlueScreen")
def crash(p):
    screen(p, BLUE)
    p.flat(YELLOW, "38,18 54,50 22,50", 3)
    p.line(INK, "38,30 38,39", 4)
    p.dot(INK, 38, 45, 2.4)
    for y, w in ((62, 90), (74, 70), (84, 40)):
        p.box(WHITE, 22, y, w, 5, 1)


def paper(p, n):
    """A sheet from the photocopier; what is on it is for the player to judge."""
    p.rect(WHITE, 0, 0, 66, 88, 3, lamp=0, dim=1)
    if n == 0:
        for y in (16, 30, 44, 58, 72):
            p.line(GREY, [(12, y), (54, y)], 4)
    elif n == 1:
        p.dot(GREY, 24, 46, 17)
        p.dot(GREY, 43, 46, 17)
        p.line(INK, "33,30 33,62", 3)
    elif n == 2:
        p.dot(YELLOW, 33, 44, 22)
        p.dot(INK, 26, 38, 3)
        p.dot(INK, 40, 38, 3)
        p.line(INK, "22,50 33,56 44,50", 3, curve=True)
    elif n == 3:
        for i, h in enumerate((18, 34, 26, 48)):
            p.box((RED, BLUE, GREEN, ORANGE)[i], 11 + i * 12, 72 - h, 9, h, 1)
    elif n == 4:
        p.flat("#f0446c", "33,32 44,22 55,34 33,62 11,34 22,22", 7)
    else:
        p.flat(GREY, "22,70 20,46 12,36 20,34 22,20 28,20 29,36 32,16 38,16 38,36 43,20 49,22 47,40 52,44 46,70", 3)


for n in range(6):
    small("Stage1_Paper%d" % n)(lambda p, k=n: paper(p, k))


# ---- the mall: the skater of the game cabinet and the game boxes ----

def skater(p, jump):
    p.rect(RED, 4, 90 if not jump else 78, 70, 9, 4, lit="none")
    for x in (18, 60):
        p.oval(DARK, x, 103 if not jump else 91, 6, lit="none")
    if jump:
        p.bar(BLUE, "40,52 22,62 26,76", 11)
        p.bar(BLUE, "40,52 58,62 54,76", 11)
        p.bar(SKIN, "40,34 18,22", 8)
        p.bar(SKIN, "40,34 64,20", 8)
    else:
        p.bar(BLUE, "38,56 26,72 28,86", 11)
        p.bar(BLUE, "40,56 54,70 52,86", 11)
        p.bar(SKIN, "40,38 22,52", 8)
        p.bar(SKIN, "40,38 60,48", 8)
    p.rect(YELLOW, 28, 28, 24, 32, 8)
    p.oval(SKIN, 40, 14, 14)
    p.blob(GREEN, "25,10 30,-2 42,-4 54,2 62,10 44,9", lit="none")


small("Stage2_Sk8_0004")(lambda p: skater(p, False))
small("Stage2_Sk8_0005")(lambda p: skater(p, True))

COVERS = (RED, GREEN, PURPLE, ORANGE, PINK, SKY, TEAL, YELLOW, LIME, GOLD)
for n, colour in enumerate(COVERS, 1):
    def front(p, c=colour, k=n):
        p.rect(c, 0, 0, 60, 78, 3)
        p.rect(WHITE, 7, 8, 46, 14, 2, lit="none")
        radii = ([18, 8] * 5, [18, 18, 10, 10] * 3, [18, 14] * 6, [19, 9] * 4, [18] * 6)[k % 5]
        p.poly(COVERS[(k + 4) % 10], around(30, 50, *radii), 2, lit="none")

    def back(p, c=colour):
        p.rect(c, 0, 0, 60, 78, 3)
        for y in (12, 24, 36):
            p.box(WHITE, 8, y, 44, 5, 1)
        p.box(WHITE, 8, 52, 26, 16, 1)
        for x in (12, 16, 22, 27):
            p.box(INK, x, 54, 2.4, 12, 0)

    def side(p, c=colour):
        p.rect(c, 0, 0, 14, 78, 2)
        p.box(WHITE, 5, 14, 4, 48, 1)
    small("Stage2_Cart%dFront" % n)(front)
    small("Stage2_Cart%dBack" % n)(back)
    small("Stage2_Cart%dSide" % n)(side)
for name, colour in (("", WHITE), ("Blue", BLUE)):
    small("Stage2_Cart%sSide" % name)(lambda p, c=colour: p.rect(c, 0, 0, 14, 78, 2))
    small("Stage2_Cart%sTop" % name)(lambda p, c=colour: p.rect(c, 0, 0, 60, 14, 2))


# ---- the theater's snacks, the camp's privy ----

@small("Stage3_Ketchup")
def hot_dog(p):
    p.blob(TAN, "0,20 10,6 60,2 96,10 100,26 80,40 20,40", lamp=0.25)
    p.bar("#c2573d", "6,14 94,14", 14)
    p.line(RED, "12,14 24,8 36,18 48,8 60,18 72,8 86,14", 5, curve=True)


@small("Stage3_Pop")
def cup(p):
    p.bar(RED, "40,4 46,-20 58,-22", 5)
    p.poly(WHITE, "2,8 62,8 54,90 10,90", 4, lit="left")
    p.poly(RED, "5,34 59,34 56,62 8,62", 1, lit="left")
    p.rect(GREY, -4, 0, 72, 12, 4)


for name, colour in (("Occ", RED), ("Vac", GREEN)):
    def sign(p, c=colour):
        p.rect(WHITE, 0, 0, 64, 30, 6, lit="none")
        p.box(c, 7, 7, 50, 16, 4)
    small("Stage4_ToiletDoor" + name)(sign)


# ---- six ghosts ----

def ghost(p, n):
    colour = (WHITE, "#c9f2e4", "#e3d6fb", "#fbdcec", "#fdf0bf", "#cfe7fb")[n - 1]
    p.poly(colour, [(0, 96, 6), (0, 30, 40), (38, -10, 40), (76, 30, 40), (76, 96, 6), (63, 84, 4), (50, 98, 5), (38, 84, 4), (26, 98, 5), (13, 84, 4)], 5,
           lit="left", lamp=0, dim=0.75)
    for x in (26, 50):
        p.dot(INK, x, 32, 6, 9)
    if n in (1, 4):
        p.dot(INK, 38, 54, 8, 11)
    elif n in (2, 5):
        p.line(INK, "26,52 38,60 50,52", 4, curve=True)
    else:
        p.line(INK, "24,56 31,50 38,56 45,50 52,56", 4)
    if n > 3:
        p.rect((DARK, GOLD, RED)[n - 4], 16, -14, 44, 12, 4)
        p.rect((DARK, GOLD, RED)[n - 4], 25, -36, 26, 26, 3)


for n in range(1, 7):
    small("Stage9Poltegeist%d" % n)(lambda p, k=n: ghost(p, k))


# ---- eight heroes in their tube ----

SUITS = ((RED, YELLOW), (BLUE, ORANGE), (GREEN, PURPLE), (PURPLE, LIME), (ORANGE, NAVY), (PINK, TEAL), (TEAL, RED), (DARK, SKY))


def hero(p, n):
    suit, trim = SUITS[n - 1]
    p.poly(trim, "18,42 66,42 82,110 2,110", 6, lit="none")
    p.bar(suit, "26,52 8,70 22,82", 11)
    p.bar(suit, "58,52 76,70 62,82", 11)
    p.bar(suit, "34,90 32,116", 13)
    p.bar(suit, "50,90 52,116", 13)
    p.poly(suit, "22,44 62,44 56,94 28,94", 7)
    p.flat(trim, around(42, 62, *([9, 4] * (3 + n % 4))), 0)
    p.rect(trim, 27, 84, 30, 8, 2, lit="none")
    p.oval(SKIN, 42, 22, 21)
    p.flat(suit, "21,24 22,8 32,-1 52,-1 62,8 63,24 52,30 42,24 32,30", 5)
    for x in (34, 50):
        p.dot(WHITE, x, 20, 5, 4)
    if n % 3 == 0:
        p.poly(suit, "24,6 22,-14 34,2", 2, lit="none")
        p.poly(suit, "60,6 62,-14 50,2", 2, lit="none")


for n in range(1, 9):
    small("Stage15Hero%d" % n)(lambda p, k=n: hero(p, k))


# ---- the alien laboratory ----

def container(p, cracks=0):
    p.flat("#bfeaf2", "0,0 150,0 150,260 0,260", 20, alpha=0.35)  # he is to be seen in it
    p.line(INK, "0,0 150,0 150,260 0,260 0,0", 5)
    p.flat(WHITE, "22,30 44,30 44,210 22,210", 8, alpha=0.5)
    for line in ("100,60 80,96 104,120 84,150", "84,150 60,180 70,214", "104,120 130,130", "80,96 50,86 40,60", "70,214 100,232")[:cracks]:
        p.line(INK, line, 4)


small("Stage18_Glass")(container)
for n, cracks in ((1, 1), (2, 3), (3, 5)):
    small("Stage18_Glass_Crack%d" % n)(lambda p, c=cracks: container(p, c))


def alien(p, awake):
    p.blob(LIME, "50,0 86,14 100,52 78,96 50,118 22,96 0,52 14,14", lit="ball")
    for x, lean in ((28, 24), (72, -24)):
        with p.at(x, 56, lean):
            p.oval(INK, 0, 0, 12, 20, lit="none")
            p.dot(RED if awake else "#4a4562", 0, 0, 7 if awake else 4, 13 if awake else 8)
    p.line(INK, "40,98 50,102 60,98", 4, curve=True)


small("Stage18_AHead")(lambda p: alien(p, False))
small("Stage18_AHeadEye")(lambda p: alien(p, True))


# ---- clouds of blocks, the harp of smoke ----

for n, rows in enumerate(((".###..", "######"), ("..##..", "#####.", ".####."), ("####", ".###")), 1):
    def block_cloud(p, rows=rows):
        for j, row in enumerate(rows):
            for i, c in enumerate(row):
                if c == "#":
                    p.rect(WHITE, i * 44, j * 44, 44, 44, 0, lit="none")
        for j, row in enumerate(rows):
            for i, c in enumerate(row):
                if c == "#":
                    p.box(WHITE, i * 44 - 1, j * 44 - 1, 46, 46, 0)
    small("Stage19Cloud%d" % n, **FAR)(block_cloud)


def harp(p, sway):
    for x in (34, 52, 70, 88):
        p.line(BROWN, [(x, 40 - x * 0.2), (x + sway, 90), (x, 152 - x * 0.5)], 3, curve=True)
    p.bar(GOLD, "8,0 20,34 70,30 110,4", 13, curve=True)
    p.bar(GOLD, "8,0 4,80 16,166", 13, curve=True)
    p.bar(GOLD, "16,166 70,130 110,4", 13, curve=True)
    p.oval(GOLD, 110, 2, 12)


small("Stage26_Harp")(lambda p: harp(p, 0))
small("Stage26_Harp2")(lambda p: harp(p, 7))
small("Stage26_Harp3")(lambda p: harp(p, -7))


# ---- where the boss gets up ----

@part_of("RespawnBeam")
def RespawnBeamLight(p):
    """White, for the game to colour."""
    for width, alpha in ((200, 0.1), (160, 0.12), (116, 0.15), (64, 0.22)):
        p.box(WHITE, -width / 2, 0, width, 1200, 0, alpha=alpha)


@part_of("RespawnBeam")
def RespawnBeamPool(p):
    for width, alpha in ((300, 0.15), (230, 0.2), (150, 0.35)):
        p.dot(WHITE, 0, 0, width / 2, width / 9, alpha=alpha)
