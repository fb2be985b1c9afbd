"""Currencies and signs. Each icon is drawn around (0, 0), about 60 px across."""
from gallery import hud, weapons
from parts.materials import DozBadge
from picture import *
from weapons.thrown import around


def coin(p):
    p.oval(GOLD, 0, 0, 30)
    p.oval(GOLD, 0, 0, 21, lit="none")
    p.flat(ORANGE, around(0, 1, *([14, 6] * 5)), 1)


def diamond(p):
    p.poly(SKY, "-20,-24 20,-24 34,-6 0,32 -34,-6", 3, lit="none")
    p.flat(light(SKY, 0.6), "-17,-21 0,-21 -12,-7 -29,-7", 1)
    p.flat("#3fa9e6", "12,-6 31,-6 3,27", 1)
    p.flat(WHITE, "-8,-4 8,-4 0,20", 1)
    p.line(INK, "-32,-6 32,-6", 2.6)


def heart(p):
    p.poly("#f0446c", "0,-14 18,-30 36,-12 34,6 0,34 -34,6 -36,-12 -18,-30", 15, lit="ball")


def trophy(p):
    for side in (-1, 1):
        p.bar(GOLD, [(side * 20, -22), (side * 36, -18), (side * 30, 0), (side * 16, 2)], 6, curve=True)
    p.rect(BROWN, -18, 24, 36, 12, 3)
    p.rect(GOLD, -6, 8, 12, 18, 2)
    p.poly(GOLD, [(-24, -30, 3), (24, -30, 3), (21, 0, 14), (8, 13, 5), (-8, 13, 5), (-21, 0, 14)], 3, lit="left")
    p.flat(WHITE, around(0, -10, *([11, 5] * 5)), 0.5)


def ticket(p):
    with p.at(0, 0, -18):
        p.poly(ORANGE, "-36,-20 36,-20 36,-6 29,0 36,6 36,20 -36,20 -36,6 -29,0 -36,-6", 3, lamp=0.16, dim=0.75)
        for y in (-13, -4, 5, 14):
            p.line(CREAM, [(14, y), (14, y + 2)], 3)
        p.flat(CREAM, around(-8, 0, *([13, 6] * 5)), 0.5)


def star(p, colour=YELLOW):
    p.poly(colour, around(0, 3, *([37, 18] * 5)), 5)


def experience(p):
    p.oval(PURPLE, 0, 0, 32)
    p.flat(YELLOW, around(0, 1, *([22, 10] * 5)), 2)


def gift(p):
    p.rect(RED, -26, -6, 52, 38, 4)
    p.rect(RED, -31, -16, 62, 15, 3)
    p.rect(YELLOW, -7, -16, 14, 48, 1, lit="none")
    p.blob(YELLOW, "0,-16 -22,-18 -22,-32 -8,-30", lit="none")
    p.blob(YELLOW, "0,-16 22,-18 22,-32 8,-30", lit="none")


def capsule(p, gap=0):
    """A toy capsule: a clear half and a coloured half, with a weapon part inside."""
    with p.at(0, 0, -28):
        half = [(32 * math.cos(math.radians(t)), 32 * math.sin(math.radians(t))) for t in range(0, 181, 15)]
        p.poly(SKY, [(x, -y - gap) for x, y in half], 1, lit="none")
        p.flat(light(SKY, 0.6), [(-22, -7 - gap), (-12, -22 - gap), (-5, -24 - gap), (-14, -6 - gap)], 3)
        p.poly(PURPLE, [(x, y + gap) for x, y in half], 1, lamp=0, dim=0.6)
        p.rect(YELLOW, -34, -3 + gap, 68, 8, 4, lit="none")
        if not gap:
            p.flat(ORANGE, around(5, -15, *([11, 5] * 5)), 1)


def random_map_part(p):
    """A piece of some map or other."""
    map_sheet(p)
    p.line(INK, "-10,-12 -4,-22 8,-20 8,-9 0,-3 0,4", 13, curve=True)
    p.dot(INK, 0, 15, 7)
    p.line(WHITE, "-10,-12 -4,-22 8,-20 8,-9 0,-3 0,4", 6, curve=True)
    p.dot(WHITE, 0, 15, 4)


def cross(p):
    for turn in (45, -45):
        with p.at(0, 0, turn):
            p.bar(WHITE, "-20,0 20,0", 10)
    for turn in (45, -45):
        with p.at(0, 0, turn):
            p.line(WHITE, "-20,0 20,0", 8)


def check(p):
    p.bar(WHITE, "-22,0 -7,16 22,-18", 11)


def padlock(p):
    p.bar(STEEL, "-14,0 -14,-18 0,-30 14,-18 14,0", 8, curve=True)
    p.rect(GOLD, -25, -4, 50, 38, 7)
    p.dot(INK, 0, 11, 6)
    p.box(INK, -2.5, 11, 5, 12, 2)


def arrow(p, colour=WHITE):
    """To the right."""
    p.poly(colour, "-30,-10 0,-10 0,-27 32,0 0,27 0,10 -30,10", 4, lamp=0, dim=0.6)


def plus(p, colour=WHITE):
    p.poly(colour, "-8,-26 8,-26 8,-8 26,-8 26,8 8,8 8,26 -8,26 -8,8 -26,8 -26,-8 -8,-8", 4, lit="none")


def minus(p):
    p.rect(WHITE, -26, -8, 52, 16, 4, lit="none")


def bars(p):
    for y in (-18, 0, 18):
        p.bar(WHITE, [(-22, y), (22, y)], 8)


def map_sheet(p):
    p.poly(CREAM, "-34,-20 -12,-28 12,-20 34,-28 34,20 12,28 -12,20 -34,28", 2, lit="none")
    p.flat(GREEN, "-32,-4 -12,-14 0,-4 -8,12 -32,20", 5)
    p.flat(SKY, "12,-17 32,-24 32,0 18,0", 4)
    p.line(INK, "-12,-26 -12,18", 2)
    p.line(INK, "12,-18 12,26", 2)
    p.line(RED, "-20,10 -4,4 6,14", 4, curve=True)
    p.line(RED, "14,4 26,16", 5)
    p.line(RED, "26,4 14,16", 5)


def reset(p):
    ends = [(23 * math.cos(math.radians(t)), 23 * math.sin(math.radians(t)) + 2) for t in range(-30, 256, 22)]
    p.bar(WHITE, ends, 9, curve=True)
    p.poly(WHITE, "-6,-39 17,-21 -6,-5", 2, lit="none")


def gear(p):
    teeth = []
    for i in range(8):
        for turn, r in ((-13, 32), (13, 32), (17, 23), (28, 23)):
            a = math.radians(i * 45 + turn)
            teeth.append((r * math.cos(a), r * math.sin(a)))
    p.poly(WHITE, teeth, 2, lamp=0, dim=0.65)
    p.oval(DARK, 0, 0, 10, lit="none")


def boss(p):
    """Any boss: a round head with a tie and a temper."""
    p.poly(BLUE, "-30,34 -24,18 24,18 30,34", 5, lit="none")
    p.poly(RED, "-5,18 5,18 7,30 0,36 -7,30", 1, lit="none")
    p.oval(SKIN, 0, -4, 27, 26)
    p.blob(BROWN, "-28,-8 -24,-28 0,-35 24,-28 28,-8 18,-18 -18,-18", lit="none")
    p.line(INK, "-16,-9 -5,-5", 4)
    p.line(INK, "16,-9 5,-5", 4)
    p.dot(INK, -9, 0, 3)
    p.dot(INK, 9, 0, 3)
    p.line(INK, "-10,13 0,9 10,13", 3.4, curve=True)


def weapon(p, name="HandAxe", side=72):
    """A weapon as a sign."""
    drawing = weapons[name]
    x0, y0, x1, y1 = drawing.picture().size(drawing.icon_turn)
    k = side / max(x1 - x0, y1 - y0)
    with p.at(-k * (x0 + x1) / 2, -k * (y0 + y1) / 2, drawing.icon_turn, k):
        drawing.draw(p)


def friends(p):
    for x, c, k in ((15, ORANGE, 0.86), (-11, TEAL, 1)):
        p.poly(c, [(x - 20 * k, 30), (x - 16 * k, 6 * k), (x + 16 * k, 6 * k), (x + 20 * k, 30)], 9, lit="none")
        p.oval(SKIN, x, -9 * k, 15 * k, lit="none")


def target(p):
    p.oval(WHITE, 0, 0, 32, lit="none")
    p.dot(RED, 0, 0, 24)
    p.dot(WHITE, 0, 0, 16)
    p.dot(RED, 0, 0, 8)


def clipboard(p):
    p.rect(WOOD, -25, -28, 50, 62, 5, lit="none")
    p.rect(WHITE, -19, -20, 38, 48, 2, lit="none")
    p.rect(STEEL, -12, -35, 24, 13, 4)
    for y in (-8, 4, 16):
        p.line(GREEN, [(-14, y), (-11, y + 4), (-5, y - 4)], 3.4)
        p.line(INK, [(1, y), (13, y)], 3)


def shop(p):
    p.rect(CREAM, -27, -6, 54, 38, 3, lit="none")
    p.rect(BLUE, -19, 4, 17, 16, 2, lit="none")
    p.rect(BROWN, 5, 4, 15, 28, 2, lit="none")
    for i in range(4):
        p.poly(RED if i % 2 == 0 else WHITE, [(-26 + i * 13, -30, 1), (-13 + i * 13, -30, 1), (-15.5 + i * 15.5, -4, 6), (-31 + i * 15.5, -4, 6)], 1, lit="none")


def wrench(p):
    with p.at(0, 0, 45):
        p.bar(STEEL, "0,28 0,-8", 12)
        p.poly(STEEL, "-17,-12 -17,-28 -8,-36 -8,-22 8,-22 8,-36 17,-28 17,-12 7,-2 -7,-2", 4, lit="none")


def upgrade(p):
    for y, c in ((14, YELLOW), (-8, WHITE)):
        p.poly(c, [(0, y - 24), (30, y + 2), (20, y + 13), (0, y - 4), (-20, y + 13), (-30, y + 2)], 3, lit="none")


def brush(p):
    with p.at(0, 0, 45):
        p.rect(WOOD, -6, -38, 12, 38, 5, lit="left")
        p.rect(STEEL, -10, -4, 20, 12, 2)
        p.blob(PINK, "-11,8 11,8 12,22 0,40 -11,24", lit="none")


def blood(p):
    p.blob(RED, "0,-34 10,-14 21,4 15,24 0,32 -15,24 -21,4 -10,-14", lit="ball")


def crown(p):
    p.poly(GOLD, "-32,-16 -14,0 0,-28 14,0 32,-16 26,22 -26,22", 3)
    for x, y in ((-32, -18), (0, -30), (32, -18)):
        p.oval(RED, x, y, 5.5, lit="none")
    p.dot(SKY, 0, 11, 5)


def camera(p):
    """A film camera: watch a video."""
    for x in (-17, 8):
        p.oval(DARK, x, -19, 12, lit="none")
        p.dot(STEEL, x, -19, 4)
    p.poly(DARK, "20,4 36,-6 36,26 20,16", 3, lit="none")
    p.rect(DARK, -30, -8, 52, 36, 6)
    p.flat(WHITE, "-10,0 8,10 -10,20", 2)


def speech(p):
    p.poly(WHITE, "-32,-26 32,-26 32,14 -2,14 -16,30 -16,14 -32,14", 8, lit="none")
    for x in (-15, 0, 15):
        p.dot(INK, x, -6, 4.4)


def speaker(p, on=True):
    p.poly(WHITE, "-30,-10 -16,-10 2,-26 2,26 -16,10 -30,10", 3, lit="none")
    if on:
        p.bar(WHITE, "12,-12 17,0 12,12", 5, curve=True)
        p.bar(WHITE, "21,-22 30,0 21,22", 5, curve=True)
    else:
        p.bar(RED, "12,-9 30,9", 6)
        p.bar(RED, "30,-9 12,9", 6)


def note(p, on=True):
    p.bar(WHITE, "-14,18 -14,-20 18,-26 18,12", 7)
    p.oval(WHITE, -21, 20, 10, 8, lit="none")
    p.oval(WHITE, 11, 14, 10, 8, lit="none")
    if not on:
        p.bar(RED, "-28,-26 28,26", 7)


def question(p):
    p.bar(WHITE, "-15,-14 -8,-27 9,-27 16,-13 0,2 0,9", 10, curve=True)
    p.oval(WHITE, 0, 26, 6.5, lit="none")


def letter_i(p):
    p.oval(WHITE, 0, -23, 7.5, lit="none")
    p.rect(WHITE, -7, -8, 14, 38, 5, lit="none")


def pencil(p):
    with p.at(8, -8, 135):
        p.rect(PINK, -30, -8, 12, 16, 3)
        p.rect(YELLOW, -20, -8, 42, 16, 1)
        p.poly(TAN, "21,-8 40,0 21,8", 1, lit="none")


def bin_(p):
    p.poly(STEEL, "-23,-14 23,-14 18,33 -18,33", 5, lit="left")
    for x in (-9, 0, 9):
        p.line(INK, [(x, -4), (x * 0.85, 24)], 3)
    p.rect(STEEL, -29, -24, 58, 11, 4)
    p.rect(STEEL, -9, -32, 18, 9, 3)


def bag(p):
    p.bar(BROWN, "-12,-14 -12,-30 12,-30 12,-14", 6, curve=True)
    p.rect(WOOD, -30, -16, 60, 48, 9)
    p.rect(BROWN, -30, -2, 60, 9, 1, lit="none")
    p.rect(GOLD, -7, -5, 14, 16, 3)


def play(p):
    p.poly(WHITE, "-18,-28 28,0 -18,28", 6, lit="none")


def pause(p):
    p.rect(WHITE, -20, -26, 14, 52, 4, lit="none")
    p.rect(WHITE, 6, -26, 14, 52, 4, lit="none")


def clock(p):
    p.oval(WHITE, 0, 0, 31, lit="none")
    p.line(INK, "0,0 0,-19", 5)
    p.line(INK, "0,0 13,8", 5)
    p.dot(RED, 0, 0, 4)


def vip(p):
    p.rect(PURPLE, -35, -24, 70, 48, 7)
    p.flat(GOLD, "-25,-10 -14,0 0,-15 14,0 25,-10 20,13 -20,13", 2)


def bird(p):
    p.blob(YELLOW, "-32,4 -24,-18 0,-28 24,-18 30,8 16,28 -14,28", lit="ball")
    p.oval(WHITE, 8, -8, 10, lit="none")
    p.dot(INK, 11, -8, 4.4)
    p.poly(ORANGE, "24,-4 42,4 24,12", 2, lit="none")
    p.blob(ORANGE, "-26,6 -6,2 -4,18 -20,20", lit="none")


def briefcase(p):
    p.bar(BLACK, "-11,-16 -11,-28 11,-28 11,-16", 6)
    p.rect(BROWN, -32, -18, 64, 48, 6)
    p.line(shade(BROWN, 0.5), "-27,4 27,4", 3)
    p.rect(GOLD, -6, -2, 12, 13, 2)


def awake(p):
    """An alarm clock: the boss wakes up."""
    for side in (-1, 1):
        p.oval(GOLD, side * 19, -24, 12, 10)
        p.bar(RED, [(side * 16, 24), (side * 23, 33)], 7)
    p.oval(RED, 0, 2, 29)
    p.dot(WHITE, 0, 2, 20)
    p.line(INK, "0,2 0,-11", 4.4)
    p.line(INK, "0,2 10,6", 4.4)


def shirt(p):
    p.poly(TEAL, "-12,-28 12,-28 34,-16 28,4 18,0 18,30 -18,30 -18,0 -28,4 -34,-16", 4)
    p.blob(SKIN, "-11,-28 0,-18 11,-28 0,-31", lit="none")


def wheel_fist(p):
    """Knock-out: stars around a bump."""
    p.poly(ORANGE, around(0, 0, *([37, 22] * 9)), 1, lit="none")
    p.poly(YELLOW, around(0, 0, *([25, 15] * 9)), 1, lit="none")


def dollar_note(p):
    p.rect(GREEN, -35, -21, 70, 42, 4)
    p.dot(CREAM, 0, 0, 12)
    p.flat(LEAF, around(0, 0, *([9, 4] * 5)), 0)


def podium(p):
    p.rect(STEEL, -34, 8, 22, 24, 2)
    p.rect(GOLD, -12, -8, 24, 40, 2)
    p.rect(ORANGE, 12, 14, 22, 18, 2)
    p.flat(YELLOW, around(0, -21, *([13, 6] * 5)), 0.5)
    p.poly(YELLOW, around(0, -21, *([13, 6] * 5)), 1, lit="none")


def chest(p, opened=False):
    if opened:
        p.blob(YELLOW, "-24,-2 -18,-18 0,-22 18,-18 24,-2", lit="none")
        p.poly(WOOD, "-33,-16 -28,-36 28,-36 33,-16", 5)
    else:
        p.poly(WOOD, "-33,0 -30,-20 -20,-28 20,-28 30,-20 33,0", 5)
    p.rect(WOOD, -33, -4, 66, 34, 4)
    p.rect(GOLD, -33, -5, 66, 8, 2)
    p.rect(GOLD, -8, -4, 16, 18, 3)
    p.dot(INK, 0, 6, 3)


# ---- the icons by the names the game asks for ----

CURRENCY = {"goldIcon": coin, "diamondIcon": diamond, "heartIcon": heart, "gotchaBallClosed": capsule}
for name, draw in CURRENCY.items():
    hud.add(name, draw, fit=56)
    hud.add(name + "Big", draw, fit=160)
hud.add("coin", coin, fit=40)  # among words
hud.add("diamond", diamond, fit=40)

SIGNS = {
    "BossTrophyIcon": trophy, "ticketIcon": ticket, "xpIcon": experience, "giftIcon": gift, "levelUpPanelTopIcon": star,
    "crownIcon": crown, "lockIcon": padlock, "videoIcon": camera, "clockIcon": clock, "coinsNoteIcon": dollar_note,
    "closeCross": cross, "checkMark": check, "star": star, "plus": plus, "minus": minus, "arrow": arrow,
    "partOK": lambda p: (p.oval(GREEN, 0, 0, 32), check(p)), "partMissing": lambda p: (p.oval(RED, 0, 0, 32), cross(p)),
    "favouriteOn": lambda p: star(p, YELLOW), "favouriteOff": lambda p: star(p, "#a7a3b8"),
    "upgradedStar": lambda p: star(p, ORANGE), "fairyChest": chest, "fairyChestOpen": lambda p: chest(p, True),
}
for name, draw in SIGNS.items():
    hud.add(name, draw, fit=64)
hud.add("gotchaBallOpen", lambda p: capsule(p, 13), fit=160)
hud.add("tutorialArrow", lambda p: arrow(p, YELLOW), fit=128)
hud.add("newBadge", lambda p: (p.poly(RED, around(0, 0, *([32, 25] * 10)), 2), p.bar(WHITE, "0,-14 0,4", 8),
                               p.oval(WHITE, 0, 16, 4.5, lit="none")), fit=44)
hud.add("counterBadge", lambda p: p.oval(RED, 0, 0, 20, lit="none"), fit=40)
hud.add("weaponPartDozBadge", DozBadge, fit=56)
hud.add("MapPartRandom", random_map_part, fit=56)

# The goals' categories, as the objective cards ask for them.
GOALS = {"BossKill": boss, "CrownKill": crown, "Multiplayer": friends, "BirdSpin": bird, "Money": dollar_note, "BossWakeUp": awake,
         "Stage_Map": map_sheet, "weapon": weapon, "weaponCustomization": brush, "bossCustomization": shirt,
         "weaponUpgrade": upgrade, "LevelBoss": podium}
for name, draw in GOALS.items():
    hud.add(name, draw, fit=96)

# The tabs of the weapon list, by `WeaponCategory`.
CATEGORIES = {"Gun": "Beretta", "Explosive": "FuseBomb", "Melee": "HandAxe", "Animal": "Monkey", "Magic": "MagicWand"}
for name, shown in CATEGORIES.items():
    hud.add("weaponCategory%sIcon" % name, weapons[shown].draw, fit=80, icon_turn=weapons[shown].icon_turn)
hud.add("weaponCategoryOfficeIcon", briefcase, fit=80)

# The fairy's gifts.
FAIRY = {"Coins": coin, "Diamonds": diamond, "Hearts": heart, "IncreaseDamage": wheel_fist, "DecreaseCooldown": clock,
         "IncreaseDamageCategory": target, "DecreaseReviveTime": awake, "CoinBossHit": boss,
         "PirateShip": bird}  # a free round of the bird game
for name, draw in FAIRY.items():
    hud.add("fairyIcon" + name, draw, fit=96)
    hud.add("fairyVideoIcon" + name, lambda p, draw=draw: (draw(p), small_camera(p)), fit=96)
hud.add("fairyVideoIconDiamondsPlus", lambda p: (diamond(p), small_camera(p)), fit=96)


def small_camera(p):
    with p.at(24, 24, 0, 0.5):
        camera(p)
