"""Map 4: the frozen lake, the standing stones and the dragon's castle."""
import dragon
from dragon import DRAGON
from scenery import *


def penguin(p, x, y, k=1, flip=False):
    with p.at(x, y, 0, k, flip):
        p.shadow(0, 0, 40, 8)
        for dx in (-15, 17):
            p.oval(ORANGE, dx, -4, 15, 7, lit="none")
        p.blob("#3f4a70", "0,-150 34,-126 42,-60 30,-6 -30,-6 -42,-60 -34,-126", lit="none")
        p.blob(WHITE, "6,-104 26,-90 28,-44 18,-12 -14,-12 -20,-50 -12,-92", lit="none")
        p.blob("#3f4a70", "-34,-96 -58,-60 -50,-46 -30,-64", lit="none")
        p.dot(WHITE, 12, -122, 9)
        p.dot(INK, 14, -121, 4)
        p.poly(ORANGE, "24,-122 48,-112 24,-106", 3, lit="none")


@background(10, "#f0fbff", 0.2)
def frozen(p):
    sky(p, "#9fd0f2", "#b6dcf5", "#cfe9f8", "#e3f4fb")
    p.flat("#b7f0dd", "200,120 620,60 1100,130 1560,50 1800,110 1560,110 1100,200 620,120 240,190", curve=True, alpha=0.7)
    peaks(p, "#8eb6de", ((330, 250, 420), (860, 330, 360), (1560, 220, 460)), WHITE)
    hills(p, "#d6ecf8", 690, 70, 3)
    for x, k in ((90, 1.3), (250, 0.95), (1700, 1.0), (1850, 1.35)):
        fir(p, x, FLOOR + 6, k, "#5aa78e", WHITE)
    # an igloo
    p.poly("#e8f6fd", [(1130, 776, 2), (1130, 560, 150), (1450, 560, 150), (1450, 776, 2)], 4, lit="none")
    for y, x0, x1 in ((640, 1146, 1434), (706, 1132, 1448)):
        p.line("#a9cfe6", [(x0, y), (x1, y)], 5)
    for x, y in ((1220, 640), (1350, 640), (1180, 706), (1410, 706), (1290, 580)):
        p.line("#a9cfe6", [(x, y), (x, y + 60)], 5)
    p.poly("#6f9cc4", [(1240, 776, 2), (1240, 660, 50), (1340, 660, 50), (1340, 776, 2)], 2, lit="none")
    # seen out of a cave of ice
    rim = lambda x: 26 + 270 * abs(x / 960 - 1) ** 5
    for x in range(-10, WIDTH, 62):
        p.flat("#e9f8ff", [(x, rim(x) - 20), (x + 50, rim(x + 50) - 20), (x + 25, rim(x + 25) + 34 + (x * 37) % 56)], 5)
    p.flat("#7fb2dc", [(-4, -4)] + [(x, rim(x)) for x in range(-4, WIDTH + 5, 48)] + [(WIDTH + 4, -4)], 1)
    p.line(WHITE, [(x, rim(x)) for x in range(-4, WIDTH + 5, 48)], 9)
    floor(p, "#c4e5f5", WHITE)
    p.shadow(1363, 786, 170, 20, alpha=0.25)
    penguin(p, 640, 806, 0.72)
    penguin(p, 730, 800, 0.5)
    penguin(p, 1640, 850, 0.9, True)
    for line in ("300,880 420,850 480,900", "900,910 1010,870 1120,905 1200,870", "1500,860 1600,900"):
        p.line("#a3d2ea", line, 5)
    p.flat("#e6f6fd", "560,830 760,830 720,850 520,850", 8)


def runes(p, h, colour):
    for i, y in enumerate((-h * 0.78, -h * 0.55, -h * 0.32)):
        p.line(colour, [[(-18, y + 20), (0, y - 20), (18, y + 20)], [(-18, y - 16), (16, y - 4), (-14, y + 18)], [(0, y - 22), (0, y + 22)]][i], 8)


@background(11, "#f3eefb", 0.18)
def standing_stones(p):
    sky(p, "#c2a9e6", "#d3b8e6", "#edc7d8", "#fbdcc8")
    p.dot("#fff2c9", 960, 470, 130)
    p.glow("#fff2c9", 960, 470, 330, alpha=0.7)
    hills(p, "#b6a4cf", 640, 140, 12)
    # a second ring of stones on the hill
    for x, w, h, lean in ((90, 60, 190, 4), (345, 56, 170, -4), (585, 50, 150, 3), (800, 46, 130, -2), (1130, 46, 130, 2), (1320, 50, 150, -3), (1545, 56, 170, 4), (1830, 60, 190, -4)):
        with p.at(x, 724, lean):
            p.poly("#a394c4", [(-w / 2, 20), (-w * 0.44, -h * 0.92), (w * 0.1, -h), (w / 2, 20)], 10, lit="none")
    hills(p, "#a2b58a", 720, 60, 14)
    for x, y, w in ((420, 716, 360), (1500, 706, 420), (980, 730, 300)):
        p.dot(WHITE, x, y, w, 17, alpha=0.3)
    for x, w, h, lean in ((230, 130, 430, -3), (470, 110, 330, 2), (1420, 110, 340, -2), (1660, 130, 440, 3)):
        with p.at(x, FLOOR + 8, lean):
            p.poly("#a9adc4", [(-w / 2, 0), (-w * 0.46, -h * 0.9), (-w * 0.2, -h), (w * 0.34, -h * 0.97), (w / 2, 0)], 14, lit="left", lamp=0, dim=0.6)
            runes(p, h, "#6a5f9e")
    for x in (700, 1100):
        p.rect("#b5b8cd", x, 500, 70, 276, 8, lit="none")
    p.rect("#b5b8cd", 660, 446, 550, 66, 12, lit="none")
    floor(p, "#a6bf86", "#8ba86e")
    grass(p, "#8ba86e")
    # the low sun throws the stones' shadows towards us
    for x, w in ((230, 130), (470, 110), (700, 70), (1135, 70), (1420, 110), (1660, 130)):
        far = x + (x - 960) * 0.42
        p.flat("#5f6f86", [(x - w / 2, FLOOR + 8), (x + w / 2, FLOOR + 8), (far + w * 0.7, 960), (far - w * 0.7, 960)], 2, alpha=0.3)
    # a groove, carved into a slab
    p.poly("#b5b8cd", "470,792 1450,792 1556,850 364,850", 8, lit="none")
    p.flat("#5d5a82", "500,806 1420,806 1500,834 420,834", 8)
    p.line("#dfe0ee", "428,838 1492,838", 4)
    # one has fallen
    with p.at(1370, 896, -84, 0.8):
        p.shadow(-12, 60, 60, 170, alpha=0.35)
        p.poly("#a9adc4", "-50,-180 -40,150 10,170 46,140 50,-180", 14, lit="left", lamp=0, dim=0.6)
        with p.at(0, 84):
            runes(p, 210, "#6a5f9e")


@background(12, "#f6ecf2", 0.26)
def castle(p):
    sky(p, "#8f9fd6", "#a9afdc", "#c9bfe0", "#e8cfd8")
    peaks(p, "#9c9cc6", ((180, 330, 330), (1740, 300, 350)), WHITE)
    cloud(p, 620, 130, 0.8, "#e6e0f2")
    # The dragon has wound himself around the castle: his back shows over the wall, and goes down to the left.
    for x, y in ((196, 560), (236, 476), (300, 420), (620, 388), (880, 330), (960, 316), (1040, 330)):
        p.poly("#f3e6cf", [(x - 22, y + 34), (x, y - 26), (x + 22, y + 34)], 3, lit="none")
    p.bar("#6f9f6a", "-60,760 120,700 220,540 380,440 620,440 900,390 1100,390 1400,500", 96, curve=True)
    # towers, wall and gate
    for x, w, top in ((400, 190, 230), (1330, 190, 230), (690, 130, 330), (1100, 130, 330)):
        p.rect("#b9b4cc", x, top, w, FLOOR - top + 6, 3, lit="none")
        p.poly("#7f6fc0", [(x - 20, top + 6), (x + w / 2, top - 150), (x + w + 20, top + 6)], 4, lit="left", lamp=0, dim=0.5)
        p.rect("#6a6288", x + w / 2 - 18, top + 70, 36, 76, 18, lit="none")
        p.box("#ffc24a", x + w / 2 - 11, top + 78, 22, 62, 11)
        p.line(INK, [(x + w / 2, top - 150), (x + w / 2, top - 196)], 4)
        p.poly(RED, [(x + w / 2, top - 196), (x + w / 2 + 62, top - 180), (x + w / 2, top - 162)], 2, lit="none")
    p.rect("#c6c1d6", 560, 470, 800, 306, 2, lit="none")
    for x in range(560, 1340, 84):
        p.rect("#c6c1d6", x, 430, 50, 50, 2, lit="none")
        p.flat(WHITE, [(x - 5, 440), (x - 2, 424), (x + 52, 424), (x + 55, 440), (x + 36, 446), (x + 18, 438)], 5)
    bricks(p, "#b3adc8", 580, 500, 240, 250, 5, 16)
    bricks(p, "#b3adc8", 1110, 500, 240, 250, 6, 16)
    p.poly("#6b5a78", [(850, 776, 2), (850, 560, 100), (1070, 560, 100), (1070, 776, 2)], 2, lit="none")
    p.flat("#ffb347", [(862, 774), (862, 610, 84), (962, 566, 60), (1058, 610, 84), (1058, 774)], 4)
    p.flat("#ffdd7a", [(900, 774), (900, 650, 60), (1020, 650, 60), (1020, 774)], 4)
    for x in range(876, 1060, 36):
        p.line("#463c5c", [(x, 582), (x, 772)], 8)
    for y in (640, 710):
        p.line("#463c5c", [(854, y), (1066, y)], 8)
    for x in (250, 1670):
        fir(p, x, FLOOR + 6, 1.1, "#6f9f8f", WHITE)
    floor(p, "#dfe6f2", WHITE)
    p.shadow(1600, 796, 330, 34, alpha=0.7)
    p.flat("#c9d3e6", "820,782 1100,782 1240,960 680,960", 6)
    p.flat("#ffe3a6", "852,782 1068,782 1120,860 800,860", 10, alpha=0.7)


@prop()
def Stage10IceBlock(p):
    p.rect(SKY, 0, 0, 130, 120, 12)
    p.line(WHITE, "18,30 18,76", 8)
    p.line(WHITE, "36,24 36,40", 8)
    p.blob(ORANGE, "46,66 64,50 92,56 104,66 92,78 64,82", lit="none")
    p.dot(INK, 90, 64, 3.4)


@prop()
def Stage12Snowman(p):
    p.bar(BROWN, "22,96 -14,70", 6)
    p.bar(BROWN, "98,96 134,70", 6)
    p.oval(WHITE, 60, 156, 54, 48)
    p.oval(WHITE, 60, 88, 41, 37)
    p.oval(WHITE, 60, 34, 30)
    p.poly(RED, "30,54 92,54 90,68 74,68 78,96 62,96 60,68 32,68", 5)
    for x in (50, 72):
        p.dot(INK, x, 26, 4)
    p.poly(ORANGE, "60,34 96,42 60,44", 3)
    p.rect(DARK, 36, -34, 48, 40, 4)
    p.rect(DARK, 24, 0, 72, 11, 4)
    p.box(RED, 38, -10, 44, 9, 0)
    for y in (92, 140, 166):
        p.dot(INK, 60, y, 4.6)


@part_of("Snowman")
def SnowmanBody(p):
    p.oval(WHITE, 60, 156, 54, 48)
    p.oval(WHITE, 60, 88, 41, 37)
    for y in (92, 140, 166):
        p.dot(INK, 60, y, 4.6)


@part_of("Snowman")
def SnowmanHead(p):
    p.oval(WHITE, 60, 34, 30)
    for x in (50, 72):
        p.dot(INK, x, 26, 4)
    p.line(INK, "48,48 60,54 72,48", 4, curve=True)
    p.rect(DARK, 36, -34, 48, 40, 4)
    p.rect(DARK, 24, 0, 72, 11, 4)
    p.box(RED, 38, -10, 44, 9, 0)
    p.poly(RED, "32,58 90,58 92,72 30,72", 5)


@part_of("Snowman")
def SnowmanNose(p):
    p.poly(ORANGE, "0,0 38,8 0,12", 3)


@part_of("Snowman")
def SnowmanArm(p):
    p.bar(BROWN, "0,30 50,10", 7)
    p.bar(BROWN, "40,14 46,-4", 5)
    p.bar(BROWN, "42,14 60,18", 5)


@prop()
def Stage10Carrot(p):
    p.poly(ORANGE, "0,12 12,0 76,10 12,24", 4)
    for x in (22, 38):
        p.line(shade(ORANGE, 0.4), [(x, 4), (x + 4, 10)], 3)
    for turn in (-30, 0, 30):
        with p.at(4, 12, turn):
            p.flat(GREEN, "0,-4 -26,0 0,4", 2)


@prop()
def Stage10SleepingDragon(p):
    ICE = "#7fb9e6"
    p.bar(ICE, "30,112 6,96 -20,110 -40,100", 18, curve=True)
    p.blob(ICE, "20,120 30,60 80,30 140,36 180,80 190,120", lamp=0.2, dim=0.75)
    for x, y in ((56, 44), (84, 28), (114, 24), (142, 34)):
        p.poly(WHITE, [(x - 11, y + 8), (x + 11, y + 8), (x + 2, y - 16)], 2, lit="none")
    p.blob(ICE, "150,122 150,92 178,76 216,84 244,104 242,120", lamp=0.2, dim=0.75)
    p.line(INK, "184,98 194,104 204,98", 4, curve=True)
    p.dot(INK, 234, 106, 3)
    p.poly(WHITE, "168,82 160,56 180,76", 2, lit="none")


def rune_glow(number, h, lean):
    def draw(p):
        with p.at(0, 0, lean):
            runes(p, h, "#9ffff0")
            for y in (-h * 0.78, -h * 0.55, -h * 0.32):
                p.dot("#9ffff0", 0, y, 34, alpha=0.25)
    stages.add("Stage11Runes%d" % number, draw)


for number, (h, lean) in enumerate(((430, -3), (330, 2), (340, -2), (440, 3)), 1):
    rune_glow(number, h, lean)


def thorny_vine(p, colour, foot, height, sway, wave):
    """Grows to a point, with a thorn at each bend and between."""
    at = lambda t: (foot + sway * math.sin(wave + 7 * t) * (0.4 + t), -height * t)
    edges = [[], []]
    for i in range(17):
        t = i / 16
        (x, y), half = at(t), 19 * (1 - t) + 2
        edges[0].append((x - half, y))
        edges[1].append((x + half, y))
        if 0 < i < 15:
            side = -1 if i % 2 else 1
            p.poly("#e9dcc4", [(x, y - 12), (x + side * (half + 22), y - 12), (x, y + 14)], 2, lit="none")
    p.blob(colour, edges[0] + edges[1][::-1], lit="left", lamp=0, dim=0.6)


@prop(stands=True)
def Stage11Thorns(p):
    """A hedge that shuts the circle of stones as long as there is magic."""
    for foot, height, sway, wave in ((40, 520, 44, 2), (250, 460, 40, 0), (150, 610, 52, 4.4), (95, 380, 36, 0.6), (205, 330, 34, 3)):
        thorny_vine(p, mix("#4f8a58", "#6a5f9e", foot % 3 * 0.14), foot, height, sway, wave)


@prop()
def Stage11GroundGlow(p):
    p.flat("#9ffff0", "80,0 1000,0 1080,28 0,28", 8)


@prop(stands=True)
def Stage11BirdTower(p):
    """A stone bird that looks to the right."""
    STONE = "#9aa0bd"
    p.poly(STONE, "10,90 130,90 150,460 -10,460", 8, lit="left", lamp=0.1, dim=0.7)
    for y in (170, 260, 350):
        p.poly(shade(STONE, 0.25), [(20, y), (70, y + 34), (120, y), (120, y + 22), (70, y + 56), (20, y + 22)], 3, lit="none")
    p.blob(STONE, "0,40 30,0 90,-10 130,20 136,90 70,110 6,96", lamp=0.15, dim=0.75)
    p.poly(GOLD, "126,34 190,60 128,80", 4)
    p.oval(TEAL, 92, 42, 17)
    p.dot(WHITE, 92, 42, 7)
    p.poly(STONE, "20,10 4,-36 44,-6", 4, lit="none")


@prop()
def Stage11Laser(p):
    for w, a in ((26, 0.3), (17, 0.5)):
        p.line("#58f3dd", "14,16 14,90", w, alpha=a)
    p.line(WHITE, "14,16 14,90", 8)


@part_of("Dragon")
def DragonNeck(p):
    """Rises out of his back at (330, 290), where nothing parts it from the body behind."""
    dragon.spikes(p, ((268, 30, 22), (338, 66, 42), (388, 132, 66), (408, 208, 84)))
    p.blob(DRAGON, "150,40 220,22 310,46 380,116 408,206 404,310 250,310 252,240 232,176 196,138 150,120", lit="none")
    for x, y in ((222, 142), (246, 190), (256, 246)):
        p.line(shade(DRAGON, 0.35), [(x, y), (x + 30, y - 16)], 5)
    p.flat(DRAGON, "244,276 410,276 410,336 244,336", 0)


@part_of("Dragon")
def DragonHead(p):
    dragon.face(p)


@part_of("Dragon")
def DragonJaw(p):
    dragon.jaw(p)


@part_of("Dragon")
def DragonSleeper(p):
    """The head that lies on the paws as long as he sleeps."""
    p.blob(DRAGON, "160,30 250,10 380,0 380,120 260,128 180,116", lamp=0.1, dim=0.7)
    dragon.face(p, awake=False)


@part_of("Dragon")
def DragonBody(p):
    dragon.spikes(p, ((70, 92, -44), (118, 52, -30), (174, 26, -14), (236, 14, 0), (298, 22, 12), (354, 48, 30)), 1.15)
    p.blob(DRAGON, "0,270 10,160 60,80 140,30 240,16 350,50 430,130 560,200 560,300 200,304", lamp=0.1, dim=0.84)
    # the belly, in plates
    p.blob(CREAM, "30,300 40,256 90,236 170,234 250,250 280,300", lit="none")
    for x in range(74, 260, 34):
        p.line(shade(CREAM, 0.3), [(x, 238 + abs(x - 150) * 0.08), (x + 8, 298)], 4)
    for x, y in ((170, 90), (220, 120), (270, 84), (310, 130), (250, 160)):
        p.line(shade(DRAGON, 0.35), [(x - 13, y), (x, y + 9), (x + 13, y)], 5, curve=True)
    # the hind leg, drawn up
    p.blob(DRAGON, "200,268 206,200 256,158 326,166 370,226 366,302 250,304", lamp=0.12, dim=0.85)
    p.blob(DRAGON, "140,304 146,274 186,256 250,262 300,286 300,306", lamp=0.2, dim=0.8)
    for x in (150, 176, 202):
        p.poly(CREAM, [(x - 10, 288), (x + 10, 288), (x - 6, 312)], 3, lit="left")


@part_of("Dragon")
def DragonPaw(p):
    p.blob(DRAGON, "0,50 4,18 40,2 120,0 200,-20 220,30 200,54 60,56", lamp=0.2, dim=0.8)
    for x in (8, 32, 56):
        p.poly(CREAM, [(x - 9, 38), (x + 11, 38), (x - 4, 62)], 3, lit="left")


@part_of("Dragon")
def DragonWing(p):
    p.poly("#d8785a", "0,160 40,20 150,-40 270,-10 230,60 180,60 150,120 110,100 60,180", 8, lit="top")
    for end in ("230,60", "150,120"):
        p.line(shade("#d8785a", 0.4), "46,30 " + end, 5)
    p.bar(DRAGON, "10,170 44,24 150,-34 268,-8", 13)


@part_of("Dragon")
def DragonTail(p):
    """It turns around (0, 0). Its root lies so far to the left that wide pictures don't show it either."""
    dragon.spikes(p, ((150, -46, 0), (230, -42, 4), (304, -34, 6), (372, -24, 6), (434, -16, 6)))
    p.poly(CREAM, "500,-30 610,4 506,40 528,4", 6, lit="top")
    p.blob(DRAGON, "-300,-74 0,-60 160,-50 340,-30 516,-12 518,22 340,36 160,56 0,70 -300,90", lamp=0.15, dim=0.66)


@prop()
def Stage12Banner(p):
    p.rect(GOLD, -10, -8, 120, 14, 6)
    p.poly(RED, "0,4 100,4 100,180 50,150 0,180", 3)
    p.flat(YELLOW, "50,40 66,66 90,60 74,90 84,112 50,100 16,112 26,90 10,60 34,66", 3)
