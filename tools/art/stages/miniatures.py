"""The stages in small, as their buttons show them. What a stage keeps in its template is put back on the background here."""
from gallery import figures, stages
from picture import *
from scenery import FLOOR

LAMPS = [(math.cos(math.radians(turn)), math.sin(math.radians(turn))) for turn in range(0, 360, 45)]


def put(p, name, x, y, scale=1, flip=False, gallery=stages):
    """Lays a thing on the stage, its middle at the point."""
    drawing = gallery[name]
    x0, y0, x1, y1 = drawing.picture().size()
    with p.at(x, y, 0, scale, flip), p.at(-(x0 + x1) / 2, -(y0 + y1) / 2):
        drawing.draw(p)


def stand(p, name, x, y=FLOOR, scale=1, gallery=stages):
    """Lays a thing on the stage, its foot at the point."""
    x0, y0, x1, y1 = gallery[name].picture().size()
    put(p, name, x, y - (y1 - y0) / 2 * scale, scale, gallery=gallery)


def disco(p):
    put(p, "Stage16DiscoBall", 960, 220, 1.5)


def casino(p):
    for x in (250, 440, 630):
        stand(p, "SlotMachine/Body", x, gallery=figures)
    put(p, "FortuneWheel/Disc", 960, 280, gallery=figures)
    put(p, "Stage17WheelFrame", 960, 280, 0.88)
    for x, y in LAMPS:
        put(p, "Stage17WheelLamp", 960 + 173 * x, 280 + 173 * y)
    stand(p, "Stage17BigSlot", 1500)


def alien_ship(p):
    stand(p, "Stage18AlienBody", 518, 740, 1.5)
    put(p, "Stage18AlienHead", 518, 520, 1.5)
    put(p, "Stage18Teleporter", 1209, 134)


def block_world(p):
    for x, y, k in ((800, 140, 0.8), (1250, 130, 1)):
        put(p, "Stage19Cloud1", x, y, k)
    for x in (560, 1130):
        stand(p, "Stage19Tree", x, 775)
    for row, first, blocks, name in ((0, 1368, 4, "Wall"), (1, 1368, 4, "Wall"), (2, 1368, 4, "Wall"), (3, 1338, 5, "Roof"),
                                     (4, 1398, 3, "Roof"), (5, 1459, 1, "Roof")):
        for i in range(blocks):
            door = row < 2 and i == 1
            put(p, "Stage19House" + ("Door" if door else name), first + i * 60.5, 744 - row * 60.5)


def theme_park(p):
    put(p, "Stage20Wheel", 960, 364)
    put(p, "Stage20WheelStand", 960, 571)
    for i in range(12):
        turn = math.radians(i * 30)
        put(p, "Stage20Cart%d" % (i % 4 + 1), 960 + 290 * math.cos(turn), 400 + 290 * math.sin(turn), 0.8)


def retro_world(p):
    put(p, "Stage21Cloud", 508, 124)
    stand(p, "Stage21Arcade", 1574)
    stand(p, "Stage21MonsterBody", 326)
    put(p, "Stage21MonsterHead", 326, 556)


def mouth(p):
    stand(p, "Stage23Tongue", 960, 979)
    put(p, "Stage23TopTeeth", 960, 11)
    put(p, "Stage23BottomTeeth", 960, 1022)


def garden(p):
    put(p, "Stage24AntHill", 960, 681)


def sky_islands(p):
    put(p, "Stage26IslandHouse", 345, 412)
    put(p, "Stage26IslandTemple", 1574, 422)
    put(p, "Stage26IslandHouse", 1276, 268, 0.65, True)


def underworld(p):
    put(p, "Stage27Furnace", 355, 528)
    put(p, "Stage27DoorClosed", 355, 653)
    put(p, "Stage27Brazier", 1718, 710)


def toy_factory(p):
    for name, x, y, k in (("Orange", 696, 216, 0.8), ("Yellow", 830, 331, 0.62), ("Purple", 1224, 230, 0.8), ("Teal", 1200, 393, 0.7)):
        put(p, "Stage28Gear" + name, x, y, k)
    put(p, "Stage28Teddy", 960, 432)
    put(p, "Stage28TunnelBelt", 145, 241)
    put(p, "Stage28BackBelt", 578, 698)
    put(p, "Stage28Tube", 1632, 307)
    put(p, "Stage28Factory", 1593, 614)


def terminal(p):
    put(p, "Stage29ScreenCode", 960, 347)
    put(p, "Stage29Duck", 672, 597)
    put(p, "Stage29Mug", 537, 600)


def fortress(p):
    put(p, "BigDoz/Body", 960, 620, gallery=figures)
    put(p, "BigDoz/Head", 960, 330, gallery=figures)
    put(p, "Stage30Wall", 960, 652)
    for x in (158, 1761):
        put(p, "Stage30WallPanel", x, 624)


PROPS = {16: disco, 17: casino, 18: alien_ship, 19: block_world, 20: theme_park, 21: retro_world, 23: mouth, 24: garden,
         26: sky_islands, 27: underworld, 28: toy_factory, 29: terminal, 30: fortress}


def miniature(number):
    """The middle of the stage on a button of 240 x 135 pixels, with a frame."""
    picture = stages["Stage%dBackground" % number].picture()
    picture.haze = (picture.haze[0], picture.haze[1] * 0.5)
    PROPS.get(number, lambda p: None)(picture)
    k = 240 / 1707
    picture.shapes.append(Shape(polyline([(107, 0), (1813, 0), (1813, 960), (107, 960), (107, 0)]), INK, 8 / k, solid=False))
    return picture.small(240, 135, 106.5, k)
