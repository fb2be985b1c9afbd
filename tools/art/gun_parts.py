"""Parts that many guns share. Guns point right; y 0 is about the top of the receiver."""
from picture import *


def grip(p, colour, x, y, lean=9, width=23, height=42, plate=None):
    corners = [(x, y), (x + width, y), (x + width - lean, y + height), (x - lean - 3, y + height)]
    p.poly(colour, corners, 5, lit="right")
    if plate:
        p.poly(plate, [(x + 3, y + 9), (x + width - 5, y + 9), (x + width - lean - 3, y + height - 6),
                       (x - lean + 3, y + height - 6)], 4, lit="right", lamp=0, dim=0.7)


def trigger(p, x, y, width=24, colour=BLACK, moves=False):
    p.bar(colour, [(x, y + 2), (x + 3, y + 14), (x + width - 6, y + 14), (x + width, y)], 4.5, curve=True)
    with p.part("Trigger" if moves else "Body"):
        p.line(INK, [(x + 9, y + 1), (x + 7, y + 9)], 3.4)


def handle(p, colour, x, y, height=34):
    """The pistol grip of a long gun, with its trigger guard."""
    trigger(p, x + 15, y, 22, colour)
    grip(p, colour, x, y - 6, lean=8, width=18, height=height)


def magazine(p, colour, x, y, width=17, height=36, bend=0, ribs=2, falls=True):
    """Hangs down from (x, y); a positive bend curves it forwards. It falls out of a gun that is seen from the side in play."""
    mid, end = bend * 0.25, bend
    with p.part("Magazine" if falls else "Body"):
        p.poly(colour, [(x, y, 1), (x + width, y, 1), (x + width + mid, y + height * 0.5, 20),
                        (x + width + end, y + height - bend * 0.25), (x + end, y + height + bend * 0.1),
                        (x + mid, y + height * 0.55, 20)], 3, lit="right")
        for i in range(ribs):
            t = 0.38 + 0.2 * i
            dx = bend * (t * 0.45 if t < 0.55 else 0.25 + (t - 0.55) * 1.67)
            p.line(shade(colour, 0.5), [(x + dx + 4, y + height * t + 1), (x + dx + width - 4, y + height * t)], 2.2)


def scope(p, x, y, length=50, colour=DARK, glass=SKY):
    """Stands on (x, y)."""
    for at in (x + length * 0.3, x + length * 0.62):
        p.rect(colour, at, y - 8, 6, 10, 1)
    p.rect(colour, x + 4, y - 16, length - 8, 10, 3)
    p.poly(colour, [(x, y - 18), (x + 11, y - 17), (x + 11, y - 5), (x, y - 4)], 3)
    p.poly(colour, [(x + length - 15, y - 17), (x + length, y - 20), (x + length, y - 2), (x + length - 15, y - 5)], 3)
    p.box(glass, x + length - 5, y - 16, 4, 10, 1)


def barrel(p, colour, x, y, length, width=7, tip=DARK, tip_length=12):
    """Along y."""
    p.rect(colour, x, y - width / 2, length, width, 2)
    if tip:
        p.rect(tip, x + length - tip_length, y - width / 2 - 2.5, tip_length, width + 5, 2.5)


def front_sight(p, x, y, colour=DARK, height=12):
    p.poly(colour, [(x, y), (x + 4, y - height), (x + 9, y - height), (x + 12, y)], 2)


def slots(p, colour, x, y, count, step=11, width=6, height=5):
    for i in range(count):
        p.box(shade(colour, 0.6), x + i * step, y, width, height, 2)


def rail(p, colour, x, y, length):
    p.rect(colour, x, y - 4, length, 6, 1, lamp=0, dim=1)
    for at in range(int(x) + 6, int(x + length) - 3, 7):
        p.line(INK, [(at, y - 3), (at, y)], 2)


def bipod(p, colour, x, y):
    p.bar(colour, [(x, y), (x - 12, y + 30)], 4)
    p.bar(colour, [(x, y), (x + 12, y + 30)], 4)
