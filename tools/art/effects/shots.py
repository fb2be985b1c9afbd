"""Projectiles, casings and muzzle flashes, flying to the right. Bodies in white are there to be tinted."""
from gallery import effects
from picture import *
from weapons.explosives import flame, missile
from weapons.thrown import around

SMALL = dict(outer=2.6, inner=1.8)


@effects(**SMALL)
def Bullet(p):
    p.rect(GOLD, 0, 0, 16, 10, 1)
    p.poly(ORANGE, [(15, 0, 1), (23, 0.5, 8), (30, 5, 3), (23, 9.5, 8), (15, 10, 1)], 2)


@effects(**SMALL)
def BulletTrail(p):
    p.flat(YELLOW, "0,6 90,0 98,6 90,12", 3, alpha=0.45)
    p.flat(WHITE, "40,6 92,3 97,6 92,9", 2, alpha=0.8)


@effects(**SMALL)
def BulletShell(p):
    p.rect(GOLD, 2, 0, 20, 10, 1)
    p.rect(ORANGE, 0, -1, 5, 12, 1)


@effects(**SMALL)
def ShotgunShell(p):
    p.rect(RED, 8, 0, 22, 13, 1)
    p.rect(GOLD, 0, -1, 11, 15, 1)


@effects(**SMALL)
def Magazine(p):
    p.rect(GUN, 1, 0, 14, 34, 2, lit="right")
    p.rect(DARK, -1, 30, 18, 6, 2, lit="none")


@effects(**SMALL)
def Pellet(p):
    p.oval(STEEL, 6, 6, 6)


@effects(**SMALL)
def BBPellet(p):
    """White, to be tinted."""
    p.oval(WHITE, 8, 8, 8)


@effects(**SMALL)
def LaserBolt(p):
    p.rect(RED, 0, 0, 44, 11, 5.5, lit="none")
    p.box(WHITE, 8, 3.5, 30, 4, 2)


@effects(**SMALL)
def Nail(p):
    p.rect(STEEL, 0, 0, 5, 13, 1, lit="none")
    p.poly(STEEL, "4,4 30,4 38,6.5 30,9 4,9", 0.5, lit="none")


@effects()
def Cannonball(p):
    p.oval(DARK, 22, 22, 22)


@effects(**SMALL)
def Rocket(p):
    flame(p, -4, 9, 20, 12)
    missile(p, WHITE, RED, RED, 58, 18)


@effects()
def Snowball(p):
    p.oval(WHITE, 18, 18, 18)


@effects()
def Snowflake(p):
    p.dot(WHITE, 12, 12, 12, alpha=0.5)
    p.dot(WHITE, 12, 12, 8)


@effects()
def CementBlob(p):
    p.blob(GREY, "2,20 8,4 26,0 42,8 46,24 34,38 14,38")


def flash(p, length, width, tongues):
    """Grows out of the muzzle at the left."""
    outer, inner = [], []
    for i in range(tongues):
        a = math.radians(-70 + 140 * i / (tongues - 1))
        b = math.radians(-70 + 140 * (i + 0.5) / (tongues - 1))
        reach = length * (0.45 + 0.55 * math.cos(a) ** 2)
        outer += [(reach * math.cos(a), width * math.sin(a))]
        inner += [(reach * 0.55 * math.cos(a), width * 0.5 * math.sin(a))]
        if i < tongues - 1:
            outer += [(length * 0.42 * math.cos(b), width * 0.5 * math.sin(b))]
            inner += [(length * 0.22 * math.cos(b), width * 0.24 * math.sin(b))]
    p.poly(ORANGE, [(-4, 0)] + outer, 1, lit="none")
    p.flat(YELLOW, [(0, 0)] + [(x * 0.78 + 2, y * 0.74) for x, y in outer], 1)
    p.flat(WHITE, [(2, 0)] + inner, 1)


for n, (length, width, tongues) in enumerate(((52, 26, 5), (64, 22, 5), (44, 32, 7)), 1):
    effects.add("MuzzleFlash%d" % n, lambda p, a=(length, width, tongues): flash(p, *a), **SMALL)
effects.add("MuzzleFlashLarge", lambda p: flash(p, 104, 48, 7))


@effects(**SMALL)
def Arrowhead(p):
    p.poly(STEEL, "0,0 26,9 0,18 5,9", 1, lamp=0, dim=0.5)


def fragment(p, colour, corners):
    p.poly(colour, corners, 1.5)


SHAPES = ("0,4 12,0 20,9 10,18 2,14", "0,0 16,3 12,16 3,12", "2,8 14,0 24,4 16,12 8,15", "0,2 8,0 12,12 4,16")
for n, corners in enumerate(SHAPES, 1):
    effects.add("Fragment%d" % n, lambda p, c=corners: fragment(p, GUN, c), **SMALL)
    effects.add("WoodChip%d" % n, lambda p, c=corners: fragment(p, WOOD, c), **SMALL)
    effects.add("GlassShard%d" % n, lambda p, c=corners: fragment(p, light(SKY, 0.75), c), **SMALL)
