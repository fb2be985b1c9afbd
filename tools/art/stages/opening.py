"""The boss's office in a stormy night, for the opening film. It is higher than the stages, for tablets."""
from scenery import *

TOP, LOW = -220, 1180


def night(p):
    with p.at(0, 220):
        p.box("#3a2a63", -4, TOP, WIDTH + 8, LOW - TOP, 0)
        p.rect("#241a45", 250, -120, 1420, 780, 16, lit="none")
        p.box("#4b4a8f", 272, -98, 1376, 736, 4)
        for x, y, k in ((480, 20, 2), (980, -30, 2.6), (1480, 30, 2.1)):
            cloud(p, x, y, k, "#6d69ad")
        for x, w, h in ((300, 170, 250), (450, 130, 380), (590, 190, 300), (1060, 150, 330), (1200, 170, 430), (1380, 240, 280)):
            p.box("#2c2458", x, 638 - h, w, h, 2)
            for n, (wx, wy) in enumerate((a, b) for a in range(x + 18, x + w - 20, 32) for b in range(660 - h, 610, 44)):
                if n % 3:
                    p.box("#ffd76a", wx, wy, 14, 20, 1)
        dice = random.Random(4)
        for _ in range(90):
            x, y = dice.randrange(300, 1630), dice.randrange(-90, 600)
            p.line("#a9b4ee", [(x, y), (x - 10, y + 34)], 3, alpha=0.7)
        for x in (725, 1180):
            p.rect("#241a45", x, -110, 18, 760, 1, lit="none")
        for x in (60, 1700):
            p.rect("#6b2f6d", x, -160, 170, 900, 12, lit="none")
            for fold in (40, 85, 130):
                p.line("#52235c", [(x + fold, -150), (x + fold, 730)], 6)
        p.box("#2b2050", -4, 770, WIDTH + 8, LOW - 770, 0)


stages.add("OpeningNight", night, sheet=(WIDTH, 1400), corner=True, outer=1.5, inner=3, scene=True)
