"""What the opening film is made of. An arm's pieces begin at the joint and point to the right."""
from gallery import opening
from picture import *
from weapons.thrown import around

IRON, JOINT, GLOVE = "#8d9bb8", "#565f86", "#ffcf3f"


def piece(width, height, x, y):
    """On a sheet of its own, with the origin where the movie has its pivot."""
    def keep(draw):
        opening.add(draw.__name__, lambda p: moved_by(p, x, y, draw), sheet=(width, height), corner=True)
        return draw
    return keep


def moved_by(p, x, y, draw):
    with p.at(x, y):
        draw(p)


def segment(p, length):
    p.rect(IRON, 0, -13, length, 26, 8, lamp=0.3)
    for x in range(34, length - 24, 26):
        p.line(shade(IRON, 0.4), [(x, -9), (x, 9)], 4)
    p.oval(JOINT, 0, 0, 22)
    p.oval(YELLOW, 0, 0, 8)


@piece(225, 66, 30, 33)
def ArmUpper(p):
    segment(p, 165)


@piece(285, 66, 30, 33)
def ArmFore(p):
    segment(p, 225)


@piece(160, 170, 20, 75)
def Hand(p):
    """A rubber glove, flat and ready to slap."""
    for turn, y, length in ((-14, -34, 72), (-5, -13, 82), (5, 10, 80), (14, 32, 68)):
        with p.at(44, y, turn):
            p.rect(GLOVE, 0, -13, length, 26, 13, lamp=0.25)
    with p.at(36, 40, 68):
        p.rect(GLOVE, 0, -13, 40, 26, 13, lamp=0.25)
    p.blob(GLOVE, "8,-34 50,-48 78,-30 80,20 56,44 10,34", lamp=0.12)
    p.rect(ORANGE, -6, -36, 26, 72, 10)


@piece(1000, 400, 500, 100)
def Desk(p):
    p.rect("#9a5f38", -460, 6, 920, 280, 10, lamp=0, dim=0.8)
    p.rect("#c98850", -490, -28, 980, 46, 12, lamp=0.3)
    with p.at(300, -28):
        p.rect(CREAM, -70, -22, 140, 22, 3)
        p.rect(SKY, -60, -40, 120, 20, 3)
    with p.at(-330, -28):
        p.rect(RED, -26, -52, 50, 52, 8)
        p.ring(RED, 32, -28, 14, 16, 7)


@piece(400, 480, 200, 200)
def Worker(p):
    """The player, as his colleagues see him from behind. He reaches below the picture, even when he jumps on a tablet."""
    p.blob("#4fae9c", "-150,280 -148,130 -140,50 -70,14 70,14 140,50 148,130 150,280", lamp=0.1, dim=0.9)
    p.rect("#f0c09a", -30, -20, 60, 50, 14, lit="none")
    p.oval("#f0c09a", -98, -70, 18, 26)
    p.oval("#f0c09a", 98, -70, 18, 26)
    p.blob("#d9793b", "-92,-60 -96,-130 -50,-176 -6,-160 30,-186 84,-146 98,-90 90,-20 40,6 -40,6 -86,-16", lamp=0.1, dim=0.8)
    for x in (-44, 4, 50):
        p.line(shade("#d9793b", 0.35), [(x, -120), (x - 8, -60), (x + 2, -14)], 5, curve=True)


@piece(150, 300, 75, 250)
def Fist(p):
    """The player's own, with the first weapon in it."""
    with p.at(0, -110, 18):
        p.rect(YELLOW, -13, -70, 26, 190, 4, lit="left")
        p.poly("#f6d5a8", "-13,-70 0,-112 13,-70", 2)
        p.flat(INK, "-5,-94 0,-112 5,-94", 1)
        p.rect(PINK, -13, 112, 26, 20, 5)
    p.rect("#4fae9c", -32, -64, 64, 110, 12)
    p.oval("#f0c09a", 0, -96, 40, 36)
    for x in (-20, 0, 20):
        p.line(shade("#f0c09a", 0.4), [(x, -120), (x, -98)], 4)


@piece(200, 200, 100, 100)
def Smack(p):
    p.poly(YELLOW, [(x, y) for x, y in around(0, 0, *([88, 44] * 8))], 3, lit="none")
    p.poly(WHITE, [(x, y) for x, y in around(0, 0, *([50, 26] * 8))], 2, lit="none")


@piece(300, 520, 150, 10)
def Bolt(p):
    p.poly("#fff3a6", "20,0 -70,210 -10,200 -90,490 110,150 40,164 110,0", 3, lit="none")


@piece(260, 240, 130, 120)
def Puff(p):
    p.blob(WHITE, "-100,50 -118,0 -88,-40 -50,-44 -24,-90 34,-92 58,-50 104,-36 112,20 88,62 30,78 -40,84", lamp=0, dim=0.75)


@piece(8, 8, 4, 4)
def Flash(p):
    p.box(WHITE, -8, -8, 16, 16, 0)
