"""Pieces that several stage backgrounds are built from.

A background is 1920 x 960 px; the screen shows the middle 1707. The floor begins at
FLOOR, and the middle stays plain, because that is where the boss stands.
"""
import random

from gallery import figures, stages
from picture import *

WIDTH, HEIGHT, FLOOR = 1920, 960, 770


def background(number, haze="#fff3df", amount=0.42):
    """@background(7) keeps the function below it as Stage7Background."""
    def keep(draw):
        stages.add("Stage%dBackground" % number, draw, sheet=(WIDTH, HEIGHT), corner=True,
                   outer=1.5, inner=3, scene=True, haze=(haze, amount))
        return draw
    return keep


FAR = {"outer": 1.5, "inner": 3, "scene": True, "haze": ("#fff3df", 0.3)}


def prop(scale=1, stands=False, far=False):
    """A loose thing of a stage, in full colours. One that stands for good casts a shadow on the floor.
    A far one looks like the background that it drifts through.
    """
    def keep(draw):
        def standing(p):
            draw(p)
            p.stand()
        stages.add(draw.__name__, standing if stands else draw, scale=scale, **(FAR if far else {}))
        return draw
    return keep


def across(width=WIDTH, height=HEIGHT, **look):
    """A loose thing that runs across the whole stage. It is shown by a Backdrop, which goes on beyond both ends, mirrored."""
    def keep(draw):
        stages.add(draw.__name__, draw, sheet=(width, height), corner=True, **look)
        return draw
    return keep


def part_of(figure):
    """@part_of("TheaterCashier") keeps the function below it as a part of that figure's movie."""
    def keep(draw):
        figures.add(figure + "/" + draw.__name__.removeprefix(figure), draw)
        return draw
    return keep


def fill(p, colour, top=0, bottom=HEIGHT):
    p.box(colour, -4, top, WIDTH + 8, bottom - top, 0)


def floor(p, colour, edge=None, at=FLOOR):
    """Whatever was drawn before and reaches down to it casts a shadow on it."""
    standing = p.feet(at)
    fill(p, colour, at)
    fill(p, edge or shade(colour, 0.3), at, at + 12)
    for x0, x1 in standing:
        p.shadow((x0 + x1) / 2, at + 12, (x1 - x0) * 0.54 + 14, min(24, 12 + (x1 - x0) * 0.06), alpha=0.5)


def tiles(p, line, at=FLOOR + 12, columns=12, rows=(0.2, 0.5)):
    """Floor tiles running away from the viewer."""
    for i in range(-columns, columns + 1):
        x = WIDTH / 2 + i * 110
        p.line(line, [(x, at), (WIDTH / 2 + i * 190, HEIGHT)], 3)
    for r in rows:
        y = at + (HEIGHT - at) * r
        p.line(line, [(0, y), (WIDTH, y)], 3)


def planks(p, line, at=FLOOR + 12, step=60):
    dice = random.Random(7)
    for y in range(int(at) + step, HEIGHT, step):
        p.line(line, [(0, y), (WIDTH, y)], 3)
    for row, y in enumerate(range(int(at), HEIGHT, step)):
        for x in range(dice.randrange(200), WIDTH, 420):
            p.line(line, [(x, y), (x, min(HEIGHT, y + step))], 3)


def sky(p, *bands):
    """Flat bands from the top down to the floor."""
    height = FLOOR / len(bands)
    for i, colour in enumerate(bands):
        fill(p, colour, i * height - 1, FLOOR + 2)


def cloud(p, x, y, k=1, colour=WHITE):
    with p.at(x, y, 0, k):
        p.blob(colour, "-110,30 -100,0 -60,-8 -40,-46 10,-54 44,-24 84,-18 108,8 104,30", lit="none")


def stars(p, count, low=FLOOR - 200, seed=3, colour=CREAM):
    dice = random.Random(seed)
    for _ in range(count):
        r = dice.choice((2.5, 3.5, 5))
        p.dot(colour, dice.uniform(40, WIDTH - 40), dice.uniform(20, low), r)


def ringed_planet(p, x, y, k=1):
    with p.at(x, y, -18, k):
        ring = moved(ellipse(0, 0, 138, 30), p.now)
        p.shapes.append(Shape(ring, "#f4d58a", 13 * k, solid=False))
        p.dot(ORANGE, 0, 0, 74)
        p.dot("#ffb46a", -22, -34, 26, 13)
        p.shapes.append(Shape(ring[:3], "#f4d58a", 13 * k, solid=False))  # before the planet


def hills(p, colour, y, height, seed, step=260, low=FLOOR + 4):
    dice = random.Random(seed)
    ridge = [(x, y - dice.uniform(0.1, 1) * height) for x in range(-step, WIDTH + 2 * step, step)]
    p.flat(colour, [(-step, low + 40)] + ridge + [(WIDTH + step, low + 40)], curve=True)


def mountain(p, colour, corners):
    p.poly(colour, corners, 10, lit="left", lamp=0, dim=0.5)
    p.shapes[-1].stands = False


def peaks(p, colour, tops, cap=None):
    """Mountains: (x, y, half width) each."""
    for x, y, half in tops:
        mountain(p, colour, [(x - half, FLOOR + 8), (x, y), (x + half, FLOOR + 8)])
        if cap:
            k = 0.3
            h = FLOOR - y
            p.flat(cap, [(x, y + 5), (x + half * k, y + h * k), (x + half * k * 0.4, y + h * k * 0.8), (x, y + h * k * 1.15),
                         (x - half * k * 0.45, y + h * k * 0.8), (x - half * k, y + h * k)], 3)


def window(p, x, y, w, h, glass=SKY, frame=WHITE, panes=2):
    p.rect(frame, x, y, w, h, 6, lit="none")
    p.box(glass, x + 12, y + 12, w - 24, h - 24, 3)
    p.flat(light(glass, 0.5), [(x + w * 0.18, y + h - 14), (x + w * 0.4, y + 14), (x + w * 0.52, y + 14), (x + w * 0.3, y + h - 14)], 1)
    for i in range(1, panes):
        p.box(frame, x + w * i / panes - 5, y + 6, 10, h - 12, 0)


def door(p, x, w, h, colour, knob=GOLD):
    p.rect(shade(colour, 0.3), x - 14, FLOOR - h - 14, w + 28, h + 20, 6, lit="none")
    p.rect(colour, x, FLOOR - h, w, h + 4, 4, lit="none")
    for y in (0.08, 0.54):
        p.rect(shade(colour, 0.12), x + w * 0.14, FLOOR - h + h * y, w * 0.72, h * 0.36, 5, lit="none")
    p.oval(knob, x + w * 0.86, FLOOR - h * 0.49, 9)


def tree(p, x, y, k=1, crown=GREEN, trunk=BROWN):
    with p.at(x, y, 0, k):
        p.poly(trunk, "-18,0 -12,-130 12,-130 18,0", 4, lit="left")
        p.blob(crown, "-110,-150 -120,-210 -70,-240 -50,-300 20,-320 70,-280 110,-240 120,-180 90,-130 0,-110 -70,-120", lamp=0.2)


def fir(p, x, y, k=1, colour=LEAF, snow=None):
    with p.at(x, y, 0, k):
        p.rect(BROWN, -10, -30, 20, 34, 2, lit="none")
        for i, half in enumerate((90, 72, 50)):
            top = -110 - i * 66
            p.poly(colour, [(-half, top + 84), (0, top - 16), (half, top + 84)], 8, lit="left", lamp=0, dim=0.55)
            if snow:
                p.flat(snow, [(-half * 0.42, top + 26), (0, top - 12), (half * 0.42, top + 26), (half * 0.15, top + 18), (0, top + 32),
                              (-half * 0.18, top + 18)], 4)


def grass(p, colour, at=FLOOR, seed=2):
    dice = random.Random(seed)
    for x in range(20, WIDTH, 90):
        x += dice.uniform(-20, 20)
        p.flat(colour, [(x - 16, at + 6), (x - 14, at - 14), (x - 5, at), (x, at - 24), (x + 6, at), (x + 16, at - 12), (x + 16, at + 6)], 1)


def bricks(p, line, x, y, w, h, seed=5, count=26, size=(54, 24)):
    """A few loose bricks hint at a whole wall."""
    dice = random.Random(seed)
    for _ in range(count):
        bx = x + dice.randrange(max(1, int((w - size[0]) / size[0]))) * size[0] + dice.choice((0, size[0] / 2))
        by = y + dice.randrange(max(1, int(h / size[1]))) * size[1]
        p.box(line, bx, by, size[0] - 8, size[1] - 7, 4)


def bunting(p, x0, x1, y, sag, colours, size=34):
    n = int((x1 - x0) / 62)
    at = lambda t: (x0 + (x1 - x0) * t, y + sag * 4 * t * (1 - t))
    p.line(INK, [at(i / 16) for i in range(17)], 3, curve=True)
    for i in range(n):
        x, fy = at((i + 0.5) / n)
        p.poly(colours[i % len(colours)], [(x - size / 2, fy - 2), (x + size / 2, fy - 2), (x, fy + size * 1.1)], 2, lit="none")


def shine(p, colour, x, y, r, alpha=0.75):
    """The light around a lamp."""
    p.glow(colour, x, y, r, alpha=alpha)
    p.dot(colour, x, y, r * 0.12, alpha=alpha * 0.3)  # gives the picture its middle


def lamps(p, y, count, colour=YELLOW, r=11, x0=60, x1=WIDTH - 60):
    for i in range(count):
        p.oval(colour, x0 + (x1 - x0) * i / (count - 1), y, r, lit="none")
