"""Launchers as the player sees them who holds them: from behind, with the muzzle up and far away. x 0 is the middle."""
from gallery import details
from picture import *
from weapons.specials import banknote

view = lambda name, **look: details(name=name + "View", **look)


def run(p, colour, near, far, back, front, r=5, lamp=0.24, dim=0.74, **look):
    """The top of a part that runs away from the viewer: half as wide as `near` at its back, and as `far` at its front."""
    p.poly(colour, [(-far, front), (far, front), (near, back), (-near, back)], r, lit="left", lamp=lamp, dim=dim, **look)


def end(p, colour, half, y, height, r=8):
    """The end that faces the viewer."""
    p.rect(shade(colour, 0.2), -half, y, half * 2, height, r, lamp=0.12, dim=0.8)


def hole(p, x, y, r):
    p.oval(INK, x, y, r, r * 0.7, lit="none")


@details()
def Fist(p):
    """The player's own, around a grip."""
    p.poly(WHITE, "-38,62 40,62 46,88 -42,88", 8, lit="left")
    p.blob(SKIN, "-34,-14 -8,-28 24,-26 44,-6 46,30 36,66 -32,66 -44,28", lit="ball")
    for y in (-6, 12, 30):
        p.line(shade(SKIN, 0.5), [(26, y), (45, y + 3)], 3.2)
    p.blob(SKIN, "-44,8 -36,-26 -24,-44 -10,-40 -10,-22 -20,2 -22,26 -38,30", lit="left")


@details()
def Sleeve(p):
    """Below a cuff. Stretched along the arm, it runs off any screen."""
    p.poly(NAVY, "-40,0 42,0 62,200 -60,200", 1, lit="left")


@view("WaltherP38")
def walther(p):
    """Without its slide, which moves."""
    run(p, GUN, 13, 8, 70, 0, 3)
    hole(p, 0, 5, 4)
    run(p, DARK, 34, 22, 206, 74)
    end(p, RED, 30, 196, 60)
    for y in (214, 226, 238):
        p.line(shade(RED, 0.5), [(-18, y), (18, y)], 3)


@details()
def WaltherP38Slide(p):
    run(p, GUN, 36, 23, 130, 0)
    end(p, GUN, 36, 122, 28, 6)
    p.line(shade(GUN, 0.5), "0,8 0,104", 3)
    p.rect(DARK, -20, 104, 14, 18, 2)
    p.rect(DARK, 6, 104, 14, 18, 2)
    p.rect(DARK, -5, -6, 10, 14, 2)


@details()
def HammerCocked(p):
    p.rect(GUN, -8, 0, 16, 26, 4)
    p.rect(STEEL, -10, 18, 20, 12, 4)


@details()
def HammerFallen(p):
    p.rect(GUN, -9, 0, 18, 14, 4)


@view("Magnum")
def magnum(p):
    run(p, STEEL, 20, 14, 120, 0, 4)
    p.line(GUN, "0,12 0,112", 6)
    p.rect(RED, -5, -8, 10, 18, 2)
    run(p, STEEL, 26, 24, 206, 118)
    end(p, STEEL, 26, 196, 22)
    end(p, WOOD, 24, 212, 52, 12)


def cylinder(p, half, rounds=0):
    run(p, GUN, half, half - 6, 66, 0, 10)
    for x in (-half * 0.45, half * 0.45):
        p.line(INK, [(x * 0.85, 8), (x, 46)], 4)
    p.oval(STEEL, 0, 66, half, half * 0.55, lit="none")


@details()
def MagnumCylinder(p):
    cylinder(p, 40)


@details()
def MagnumCylinderOpen(p):
    cylinder(p, 44)
    for i in range(6):
        p.dot(INK, 27 * math.cos(i * math.tau / 6), 66 + 14 * math.sin(i * math.tau / 6), 7, 5)


@details()
def Cartridge(p):
    """Its end, as one sees it in an open cylinder."""
    p.oval(GOLD, 0, 0, 8, 6, lit="none")
    p.dot(shade(GOLD, 0.4), 0, 0, 3, 2.2)


@view("DuelShot")
def duelling_pistol(p):
    run(p, GOLD, 19, 16, 24, 0, 4)
    hole(p, 0, 5, 6)
    run(p, STEEL, 19, 15, 130, 20, 4)
    run(p, WOOD, 30, 20, 200, 96, 10)
    p.line(GOLD, "0,120 0,176", 7)
    p.poly(DARK, "22,128 40,116 46,130 34,150 24,152", 4)
    end(p, WOOD, 27, 186, 66, 14)
    p.oval(GOLD, 0, 224, 11, lit="ball")


@view("AK74U")
def ak74u(p):
    run(p, DARK, 13, 11, 34, 0, 3)
    hole(p, 0, 4, 5)
    run(p, GUN, 11, 8, 84, 30, 3)
    p.rect(DARK, -6, 34, 12, 18, 2)
    run(p, WOOD, 26, 20, 140, 64, 6)
    for y in (86, 104, 122):
        p.line(shade(WOOD, 0.5), [(-12, y), (12, y)], 4)
    run(p, GUN, 36, 26, 226, 132)
    p.line(shade(GUN, 0.45), "0,150 0,206", 8)
    p.rect(DARK, -16, 140, 32, 20, 4)
    end(p, DARK, 36, 216, 44)
    p.bar(DARK, "-30,232 -58,290", 9)
    p.bar(DARK, "30,232 50,290", 9)


@view("FPS")
def rifle_with_red_dot(p):
    run(p, DARK, 13, 11, 36, 0, 3)
    hole(p, 0, 4, 5)
    run(p, GUN, 11, 8, 80, 32, 3)
    run(p, ORANGE, 27, 18, 150, 66, 7)
    p.line(shade(ORANGE, 0.45), "-8,80 -12,138", 4)
    p.line(shade(ORANGE, 0.45), "8,80 12,138", 4)
    run(p, DARK, 38, 27, 240, 142)
    end(p, ORANGE, 38, 230, 50, 12)
    p.ring(GUN, 0, 134, 27, 27, 9)
    p.dot(SKY, 0, 134, 21, alpha=0.4)
    p.line(RED, "-8,134 8,134", 4)
    p.line(RED, "0,126 0,142", 4)
    p.rect(GUN, -16, 160, 32, 18, 4)


@view("SniperRifle")
def sniper_rifle(p):
    run(p, DARK, 14, 12, 30, 0, 3)
    run(p, GUN, 10, 7, 120, 26, 3)
    run(p, GREEN, 26, 17, 190, 100, 7)
    run(p, GREEN, 38, 27, 268, 182, 8)
    end(p, GREEN, 38, 256, 40, 12)
    run(p, DARK, 22, 16, 236, 112, 8)


@details()
def ScopeRing(p):
    """The eyepiece of a scope; what it shows is drawn by its camera."""
    p.ring(GUN, 0, 0, 78, 78, 12)
    p.rect(DARK, -14, -102, 28, 20, 4)
    p.rect(DARK, 82, -14, 20, 28, 4)


@view("FPSStationaryGun")
def mounted_gun(p):
    run(p, DARK, 18, 15, 30, 0, 3)
    hole(p, 0, 4, 7)
    run(p, GUN, 20, 14, 140, 26, 4)
    for y, r in ((46, 4), (64, 4.5), (84, 5), (106, 5.5)):
        hole(p, 0, y, r)
    run(p, RED, 50, 36, 240, 130, 8)
    p.rect(DARK, -8, 116, 16, 30, 3)
    p.line(light(RED), "-22,150 -32,220", 6)
    p.rect(GOLD, 34, 160, 34, 40, 4)
    for y in (170, 180, 190):
        p.line(shade(GOLD, 0.5), [(38, y), (64, y)], 3)
    end(p, RED, 50, 230, 44, 10)
    for side in (-1, 1):
        p.bar(DARK, [(side * 34, 254), (side * 78, 258), (side * 78, 310)], 14)


@view("Paintball")
def paintball_marker(p):
    run(p, RED, 13, 11, 26, 0, 3)
    hole(p, 0, 4, 6)
    run(p, GUN, 13, 9, 130, 22, 4)
    run(p, ORANGE, 36, 26, 230, 120, 8)
    end(p, ORANGE, 36, 220, 44, 10)
    p.oval(SKY, 0, 160, 46, 38)
    for x, y, colour in ((-20, 168, RED), (2, 176, GREEN), (22, 166, YELLOW), (-8, 154, BLUE), (14, 150, PURPLE)):
        p.dot(colour, x, y, 10)
    p.dot(WHITE, -20, 142, 6)


@view("SplatoonGun")
def paint_gun(p):
    run(p, PURPLE, 22, 34, 44, 0, 5)
    p.oval(INK, 0, 4, 26, 9, lit="none")
    run(p, YELLOW, 44, 26, 230, 38, 10)
    p.blob(PINK, "-24,92 0,84 22,94 26,120 12,136 4,124 -8,142 -28,124", lit="none")
    end(p, YELLOW, 44, 218, 46, 12)
    p.oval(WHITE, 0, 184, 32, 34)
    p.blob(PINK, "-27,186 -10,180 10,188 27,184 20,208 0,214 -20,208", lit="none")
    p.rect(PURPLE, -18, 140, 36, 18, 5)


@view("FPSGrenadeLauncher")
def grenade_launcher(p):
    run(p, GREEN, 27, 22, 90, 0, 5)
    p.oval(INK, 0, 5, 17, 8, lit="none")
    run(p, DARK, 62, 48, 186, 84, 22)
    for x, y in ((-34, 112), (0, 104), (34, 112), (-40, 152), (0, 146), (40, 152)):
        p.oval(GOLD, x, y, 11, 8, lit="none")
    run(p, WOOD, 28, 24, 240, 180, 6)
    end(p, WOOD, 30, 232, 44, 12)


@view("MakeItRain")
def money_in_hand(p):
    for turn in (-26, -13, 0, 13, 26):
        with p.at(0, 170, turn):
            banknote(p, 0, -90, 90)


@details()
def OpenHand(p):
    """A palm under something that is about to be thrown."""
    p.poly(WHITE, "-36,86 38,86 44,112 -40,112", 8, lit="left")
    for x, y, turn in ((-46, 6, -34), (-24, -18, -14), (2, -26, 0), (28, -18, 14)):
        with p.at(x, y, turn):
            p.rect(SKIN, -11, -26, 22, 64, 11, lit="left")
    p.blob(SKIN, "-44,24 -20,8 22,8 44,26 40,66 28,92 -28,92 -42,62", lit="ball")
    with p.at(46, 40, 52):
        p.rect(SKIN, -11, -30, 22, 58, 11, lit="left")


# ---- the mech: its cockpit, and the cannon outside ----

@details()
def MechCockpit(p):
    """The lower edge of the window, with the instruments in it."""
    p.poly(GUN, "-500,110 -440,20 -150,0 -120,-40 120,-40 150,0 440,20 500,110", 14)
    p.rect(YELLOW, -470, 92, 940, 30, 4)
    for x in range(-450, 451, 60):
        p.flat(INK, [(x, 94), (x + 24, 94), (x + 4, 120), (x - 20, 120)], 1)
    for x, colour in ((-330, RED), (-290, YELLOW), (-250, LIME), (250, SKY), (290, PINK), (330, ORANGE)):
        p.oval(colour, x, 52, 13)
    p.rect(INK, -104, -24, 208, 104, 8, lit="none")


@details(outer=0, inner=0)
def MechScreen(p):
    p.box(TEAL, -96, -44, 192, 88, 6, alpha=0.9)
    for y in range(-36, 44, 12):
        p.line(SKY, [(-92, y), (92, y)], 1.4, alpha=0.5)


@details(outer=0, inner=0)
def MechRadar(p):
    p.line(LIME, [(30 * math.cos(i * math.tau / 24), 30 * math.sin(i * math.tau / 24)) for i in range(25)], 3)
    p.line(LIME, "0,0 0,-30", 4)


@details(outer=0, inner=0)
def MechBars(p):
    for i, height in enumerate((18, 34, 26, 40, 22)):
        p.box(LIME if i % 2 else YELLOW, i * 13, -height, 9, height, 1)


@details()
def MechCannon(p):
    for x in (-30, 30, 0):
        run(p, GUN, 18, 13, 130, 0 if x else -14, 5)
        p.shapes[-1].path = moved(p.shapes[-1].path, matrix(x=x))
        hole(p, x, 5 if x else -9, 8)
    run(p, YELLOW, 74, 58, 230, 112, 12)
    p.rect(RED, -40, 150, 80, 14, 5)
    end(p, YELLOW, 74, 216, 60, 12)
