"""The finishers of all stages."""
import math

from finishers.stagecraft import finisher, mash, swipe, tap, FLOOR


@finisher(1)
def office(f):
    with f.scene("soundStage1Finisher1", tap(-1.2, -1), tap(1.2, -1), frames=56, delay=0.4) as s:  # the copier falls on him, and copies
        s.drop("Stage1Photocopier", 12, y=30, draw=1.7)
        for i in range(3):
            sheet = s.prop("Stage1_Paper%d" % i, 28 + 6 * i, at=(120, 0), draw=1.4)
            sheet(44 + 4 * i, at=(330 + 60 * i, FLOOR + 10), turn=200, ease="QuadraticOut")
    with f.scene("soundStage1Finisher2", swipe("Down"), frames=40, delay=0.2) as s:  # fired
        s.boss(4, face="Up", pose="Hands")
        stamp = s.prop("Stamp", 0, at=(0, 900))
        stamp(9, at=(0, 900))(15, at=(0, 140), ease="QuadraticIn")(24, at=(0, 140))(36, at=(0, 900), ease="QuadraticIn")
        s.boss(15, flat=0.45, face="Ouch", ease="QuadraticIn")
        s.boss(28, flat=0.8, face="Dizzy", ease="BackOut")
        s.prop("StampMark", 16, at=(10, 40))


@finisher(2)
def game_shop(f):
    with f.scene("soundPoliceSiren", swipe("Left"), tap(0, -1)) as s:  # the law comes for the queue jumper
        car = s.prop("PoliceCar", 0, at=(-1350, FLOOR + 60))
        car(26, at=(-250, FLOOR + 60), ease="QuadraticOut")
        s.boss(10, face="Shock", pose="Hands")
        s.boss(25, at=(0, 0))
        s.boss(38, at=(190, 40), turn=-70, face="Dizzy", ease="QuadraticOut")
        s.boss(44, at=(210, -50), turn=-90, ease="QuadraticIn")
    with f.scene("soundBrawl2", tap(-1.5, 0), tap(1.5, 0), tap(0, -2), frames=60) as s:  # all the customers in one cloud
        s.boss(5, face="Fear")
        fight = s.prop("Brawl", 6, at=(0, 6), size=0.2)
        fight(12, size=1.2, ease="BackOut")
        for frame in range(14, 56, 5):
            fight(frame, turn=6 if frame % 2 else -6, size=1.25 if frame % 2 else 1.1)
        fight(59, size=0.1, ease="QuadraticIn")
        s.boss(40, face="Dead", pose="Mixed", tint="CBB4C4")


@finisher(3)
def theatre(f):
    with f.scene("SplatHit", tap(-2, 0), tap(2, 0), tap(0, 0), delay=0.3) as s:  # the critics
        for i, (x, y) in enumerate(((-40, 70), (36, 20), (-6, 110))):
            fruit = s.prop("Tomato", i * 3, at=((-1 if i % 2 else 1) * 1200, 220))
            fruit(i * 3 + 9, at=(x, y), turn=300).hide(i * 3 + 10)
            s.prop("SplatTomato", i * 3 + 9, at=(x, y), turn=i * 70)
        s.hit(9, push=-16)
    with f.scene("soundScream", swipe("Down"), frames=40) as s:  # one man, one trapdoor
        s.prop("TrapDoor", 6, at=(0, FLOOR + 16))
        s.boss(8, face="Shock")
        s.boss(14, at=(0, 12), pose="Hands")
        s.boss(18, at=(0, 20), face="Fear")  # a moment to understand
        s.boss(32, at=(0, -480), ease="QuadraticIn")
        s.boss(33, alpha=0)


@finisher(4)
def camp(f):
    with f.scene("soundStage4Finisher1", tap(1.8, 0), swipe("Left")) as s:  # it was no tent, it was a bear
        bear, arm = s.prop("Bear", 0, at=(330, -800)), s.prop("BearArm", 0, at=(230, -500))
        bear(12, at=(330, FLOOR), ease="BackOut")
        arm(12, at=(230, FLOOR + 300), ease="BackOut")(22, turn=-150, ease="QuadraticOut")(29, turn=-50, ease="QuadraticIn")(40, turn=0)
        s.boss(12, face="Shock", pose="Hands")
        s.boss(29, at=(0, 0), face="Ouch")
        s.boss(44, at=(-380, -40), turn=430, face="Dizzy", ease="QuadraticOut")
    with f.scene("soundStage4Finisher2", swipe("Up"), tap(0, -2), frames=60) as s:  # toasted like a marshmallow
        s.prop("Spit", 0, at=(0, FLOOR + 90))
        s.boss(8, at=(0, 60), turn=90, face="Fear", pose="Stiff")
        for frame, turn in ((24, 450), (42, 810)):
            s.boss(frame, turn=turn)
        s.boss(44, tint="8A5A3C", face="Sick")
        for i in range(5):
            flame = s.prop("Flame%d" % (i % 3 + 1), 4, at=(-100 + 50 * i, FLOOR + 30), draw=1.6)
            for frame in range(6, 56, 6):
                flame(frame + i % 3, size=1.2 if (frame // 6 + i) % 2 else 0.85)


@finisher(5)
def ruins(f):
    with f.scene("soundStage5Finisher", swipe("Right"), tap(0, -1), swipe("Right"), frames=66) as s:  # the boulder
        s.boss(10, face="Shock", pose="Hands")
        ball = s.prop("Stage5Boulder", 0, at=(-1350, FLOOR + 210), draw=2.6)
        ball(45, at=(0, FLOOR + 210), turn=-360)(60, at=(1450, FLOOR + 210), turn=-750)
        s.shake(20, 40, by=3)
        s.boss(42, at=(0, 0), size=1)
        s.boss(46, flat=0.16, face="Dead", pose="Star", ease="QuadraticIn")


@finisher(6)
def dinosaurs(f):
    with f.scene("soundStage6Finisher1", tap(0, 1.5), swipe("Up"), frames=54) as s:  # a flying lizard picks him up
        lizard = s.prop("FlyingLizard", 0, at=(-1400, 620))
        lizard(20, at=(0, 250), ease="QuadraticOut")(50, at=(400, 640), ease="QuadraticInOut")
        for frame in range(4, 50, 6):
            lizard(frame, size=1.1 if frame % 12 == 4 else 0.95)
        s.boss(12, face="Up")
        s.boss(20, at=(0, 0), face="Shock", pose="Hands")
        s.boss(50, at=(400, 390), ease="QuadraticInOut")
    with f.scene("soundStage6Finisher2", tap(2, 0), tap(1, -1), frames=54) as s:  # chomp, chomp, gulp
        jaw, head = s.prop("DinoJaw", 0, at=(1350, 20)), s.prop("DinoHead", 0, at=(1350, 40))
        for frame, x, gape in ((14, 210, 44), (17, 60, 0), (21, 90, 36), (25, 60, 0), (40, 60, 0), (52, 1350, 0)):
            head(frame, at=(x, 40 + gape), ease="QuadraticInOut")
            jaw(frame, at=(x, 20 - gape), ease="QuadraticInOut")
        s.boss(8, face="Fear", pose="Stiff")
        s.boss(16, at=(0, 0), alpha=1)
        s.boss(17, alpha=0)


@finisher(7)
def graveyard(f):
    with f.scene("soundStage7Finisher1", tap(-1, -2), tap(1, -2), swipe("Down"), frames=60) as s:  # hands take him along
        s.boss(10, face="Fear")
        for i, x in enumerate((-110, 100, -30)):
            hand = s.prop("GraveHand", 2 + 4 * i, at=(x, FLOOR - 160), turn=(-14, 14, 0)[i])
            hand(12 + 4 * i, at=(x * 0.7, FLOOR + 60), ease="BackOut")(30, at=(x * 0.6, FLOOR + 70))(52, at=(x * 0.6, FLOOR - 200), ease="QuadraticIn")
            hand.hide(53)
        s.shake(22, 32, by=5)
        s.boss(30, face="Shock", pose="Hands")
        s.boss(50, at=(0, -250), ease="QuadraticIn")
        s.boss(51, alpha=0)
        s.prop("Earth", 0, at=(0, FLOOR - 10), size=0.4)(10, size=1, ease="BackOut")
        s.prop("Earth", 4, at=(0, FLOOR - 70), draw=1.2)


@finisher(8)
def chamber(f):
    with f.scene("soundStage8Finisher1", swipe("Left"), swipe("Right"), tap(0, -1), frames=60) as s:  # one notch too far
        s.prop("Rack", 0, at=(0, FLOOR + 90))
        s.boss(8, turn=90, at=(75, 56), pose="Tied", face="Fear")
        for i in range(6):
            s.boss(14 + 4 * i, long=1.2 + 0.24 * i, face="Ouch" if i > 1 else "Fear")
        s.boss(40, long=3, ease="ElasticOut")
        s.boss(44, face="Dizzy")
        for side, end in ((-1, 200), (1, 180)):
            rope, wheel = s.prop("RackRope", 8, at=(side * end, 56), size=(side, 1)), s.prop("RackWheel", 0, at=(side * 420, 56))
            for i in range(6):
                wheel(14 + 4 * i, turn=side * 40 * (i + 1))
                rope(14 + 4 * i, at=(side * (end + 56 * (0.2 + 0.24 * i)), 56))
            rope(40, at=(side * (end + 112), 56), ease="ElasticOut")


@finisher(9)
def mansion(f):
    with f.scene("soundStage9Finisher1", tap(-2, 0), swipe("Right")) as s:  # a ghost goes right through him
        ghost = s.prop("Ghost", 0, at=(-1250, 60), draw=1.6, alpha=0.85)
        ghost(24, at=(0, 40))(44, at=(1250, 120)).hide(46)
        s.boss(14, face="Shock", pose="Hands")
        s.boss(24, tint="A9C4FF", face="Fear", pose="Stiff")
        s.shake(24, 46, by=4)
    with f.scene("soundStage9Finisher2", tap(0, 1.5), tap(0, -1), frames=50) as s:  # the piano finds its way down
        s.drop("Piano", 25, y=20, flat=0.2)
        for i, x in enumerate((-260, 250, 40)):
            note = s.prop("Note", 26, at=(x * 0.4, 60), draw=1.6)
            note(46, at=(x, 260 + 40 * i), alpha=0, ease="QuadraticOut")


MOTHER = (-350, 233)  # where Stage10FinisherHandlerScript lets the fire begin


@finisher(10)
def frozen_castle(f):
    with f.scene("soundStage10Finisher1", tap(0, -1), tap(0, 0)) as s:  # ice grows over him
        s.boss(6, face="Fear", pose="Stiff")
        s.shake(6, 24, by=4)
        s.boss(34, tint="8FC8F5", face="Shock")
        s.prop("IceCube", 10, at=(0, -130), size=(1.1, 0.05), draw=1.2)(34, at=(0, 0), size=(1.1, 1.05), ease="QuadraticOut")
    with f.scene("soundStage10Finisher2", swipe("Down"), tap(0, 0), stay=True, frames=44) as s:  # the hammer
        cube = s.prop("IceCube", 0, draw=1.2, size=(1.1, 1.05))
        hammer = s.prop("Mallet", 0, at=(420, 260), turn=0)
        hammer(8, at=(420, 300), turn=-30)(14, at=(160, 110), turn=60, ease="QuadraticIn")(30, at=(1300, 500), turn=-20)
        cube.hide(14)
        for i in range(8):
            shard = s.prop("GlassShard%d" % (i % 4 + 1), 14, at=(0, 20), draw=1.5)
            shard(30, at=(-420 + 120 * i, FLOOR + (i % 3) * 16), turn=300, ease="QuadraticOut")
        s.boss(14, size=0.42, at=(0, -62), face="Dizzy", ease="")
        s.prop("IceDragonMouth", 26, at=(-1200, 300))(42, at=MOTHER, ease="QuadraticOut")
    with f.scene("soundStage27Fire", swipe("Right"), tap(0, -1), stay=True, frames=50) as s:  # the little dragon's mother thaws what is left
        s.boss(8, face="Up")
        s.prop("IceDragonMouth", 0, at=MOTHER)(38, at=MOTHER)(49, at=(-1200, 300), ease="QuadraticIn")
        fire = s.prop("FireBreath", 10, at=MOTHER, turn=-33, size=0.2)
        fire(18, size=1, ease="QuadraticOut")(38, size=1.1)(46, size=0.2, alpha=0)
        s.boss(16, face="Ouch", pose="Hands")
        s.shake(18, 38, by=6)
        s.boss(38, tint="3D3540", face="Dizzy")


@finisher(11)
def standing_stones(f):
    with f.scene("soundStage11Finisher1", tap(-1, 1), tap(1, 1)) as s:  # fairy dust makes him sneeze
        for i in range(10):
            dust = s.prop("Twinkle", i * 2, at=(-180 + 40 * i, 360), draw=1.4)
            dust(i * 2 + 18, at=(-90 + 20 * i, 60 - 10 * (i % 3)), turn=120, alpha=0.2).hide(i * 2 + 19)
        s.boss(16, face="Up")
        s.boss(26, at=(0, 14), face="Sick", pose="Hands", turn=10)
        s.boss(31, at=(0, -16), face="Ouch", turn=-16, ease="QuadraticIn")
        s.boss(40, at=(0, 0), turn=0, face="Dizzy")
    with f.scene("soundStage11Finisher2", swipe("DownRight"), delay=0.4) as s:  # poof, a frog
        s.boss(10, face="Shock")
        s.burst(12, drawing="SmokePuff1", draw=2.4, length=18)
        s.boss(14, alpha=0, ease="")
        frog = s.prop("Frog", 14, at=(0, FLOOR + 60))
        frog(24, at=(0, FLOOR + 60))(29, at=(40, FLOOR + 130), ease="QuadraticOut")(34, at=(80, FLOOR + 60), ease="QuadraticIn")
    with f.scene("soundStage11Finisher3", swipe("Left"), swipe("Right")) as s:  # roots tie him up
        s.boss(8, face="Fear")
        s.prop("Roots", 6, at=(0, -150), size=0.3)(26, at=(0, -10), size=1.05, ease="BackOut")
        s.boss(26, size=(0.82, 1.06), pose="Stiff", face="Ouch")
        s.shake(28, 44, by=3)
    with f.scene("soundStage11Finisher4", tap(0, -2), swipe("Up"), frames=56) as s:  # a mushroom throws him over the trees
        cap = s.prop("Stage24Mushroom", 0, at=(0, FLOOR - 140), draw=1.5)
        cap(12, at=(0, FLOOR + 20), ease="BackOut")(18, size=(1.2, 0.7))(22, size=(0.9, 1.3), ease="QuadraticOut")(30, size=1)
        s.boss(8, face="Shock")
        s.boss(12, at=(0, 120), ease="BackOut")
        s.boss(18, at=(0, 80), pose="Crouch")
        s.boss(44, at=(760, 1050), turn=-900, pose="Star", face="Ouch", ease="QuadraticOut")


@finisher(12)
def dragon_lair(f):
    with f.scene("soundStage12Finisher1", tap(0, 1.5), swipe("Down"), frames=64) as s:  # another dragon: a foot first
        s.drop("DragonFoot", 45, y=FLOOR + 70, flat=0.15)
        s.boss(20, face="Up")
    with f.scene("soundStage12Finisher2", swipe("Right"), tap(0, -1), frames=64) as s:  # a breath of fire, a cough of ash
        head = s.prop("DragonMouth", 0, at=(-1250, 90))
        head(12, at=(-230, 30), ease="QuadraticOut")(46, at=(-230, 30))(60, at=(-1250, 90))
        fire = s.prop("FireBreath", 16, at=(-230, 30), size=0.2)
        fire(22, size=1.1, ease="QuadraticOut")(42, size=1.2)(48, size=0.2, alpha=0)
        s.boss(10, face="Fear", pose="Hands")
        s.shake(20, 44, by=6)
        s.boss(46, tint="37303A", face="Calm", pose="Stiff")
        s.burst(54, at=(0, 60), drawing="SmokePuff2", length=9)


@finisher(13)
def deep_city(f):
    with f.scene("soundStage13Finisher1", tap(2, 0), swipe("Left"), frames=54) as s:  # the big diver's drill
        drill = s.prop("BigDrill", 0, at=(1400, 0))
        drill(14, at=(240, 0), ease="QuadraticOut")(34, at=(150, 0))(46, at=(1400, 0))
        s.boss(12, face="Fear")
        s.shake(14, 40, by=9)
        s.boss(16, face="Ouch", pose="Hands")
        s.boss(42, face="Dizzy", turn=20)
        s.prop("GlassBell", 38, at=(0, 800))(50, at=(0, FLOOR), ease="QuadraticIn")
    with f.scene("soundStage13Finisher2", tap(-2, 1), tap(0, 1), tap(2, 1), frames=60) as s:  # the diver's glass bell gives way to the ocean
        s.boss(8, face="Up")
        s.prop("GlassBell", 0, at=(0, FLOOR)).hide(12)
        for i, (x, y) in enumerate(((-190, 290), (0, 350), (190, 290))):
            s.prop("Crack", 0, at=(x, y), draw=2, size=0.4)(9, size=1.1).hide(12)
            for j in range(3):
                shard = s.prop("GlassShard%d" % ((i + j) % 4 + 1), 12, at=(x, y), draw=1.5)
                shard(32, at=(x * 2.4 + 120 * (j - 1), FLOOR), turn=300, ease="QuadraticIn")
        wave = s.prop("Wave", 12, at=(-1950, -60), draw=1.1)
        wave(34, at=(0, -60))(58, at=(1950, -60))
        s.boss(28, at=(0, 0), face="Shock", pose="Hands")
        s.boss(52, at=(1300, 60), turn=-500, ease="QuadraticIn")


@finisher(14)
def pirates(f):
    with f.scene("soundStage14Finisher1", swipe("Left"), tap(-2, -1), frames=54) as s:  # stuffed into the cannon
        s.prop("BigCannon", 0, at=(-1400, FLOOR + 90), draw=1.3)(10, at=(-330, FLOOR + 90), ease="QuadraticOut")
        s.boss(10, face="Fear")
        s.boss(24, at=(-30, 170), turn=100, pose="Stiff", ease="QuadraticOut")
        s.boss(34, at=(-170, 0), size=0.6, turn=90, ease="QuadraticIn")
        s.boss(36, alpha=0)
    with f.scene("soundStage14Finisher2", tap(-3, -1), swipe("UpRight"), stay=True, frames=56) as s:  # far away over the sea
        cannon = s.prop("BigCannon", 0, at=(-330, FLOOR + 90), draw=1.3)
        cannon(4, at=(-400, FLOOR + 90), ease="QuadraticOut")(16, at=(-330, FLOOR + 90))
        s.burst(2, at=(-90, 10), drawing="Explosion3", draw=1.2)
        s.boss(2, at=(-90, 10), size=0.6, alpha=1, face="Shock", ease="")
        s.boss(24, at=(330, 420), turn=-400, size=0.4, ease="QuadraticOut")
        s.boss(42, at=(640, -60), turn=-900, size=0.2, ease="QuadraticIn")
        s.boss(43, alpha=0)
    with f.scene("soundStage14Finisher3", swipe("Up"), tap(0, -2), frames=56) as s:  # the shark has waited
        shark = s.prop("Shark", 0, at=(700, -420), turn=0)
        shark(22, at=(330, -140), turn=-30)(30, at=(150, 20), turn=0, ease="QuadraticIn")(34, at=(120, 10))(52, at=(500, -500), ease="QuadraticIn")
        s.boss(16, face="Fear")
        s.boss(29, at=(0, 0))
        s.boss(30, alpha=0)


@finisher(15)
def hero_lab(f):
    with f.scene("Swing5", tap(-2, 0), swipe("Left"), frames=30) as s:  # the hero has arrived
        s.boss(8, face="Shock")
        fist = s.prop("HeroFist", 0, at=(1200, 60))
        fist(14, at=(180, 60), ease="QuadraticOut")(24, at=(240, 60))
        s.boss(20, face="Fear", pose="Stiff")
    with f.scene("soundStage15Finisher1", mash(), frames=96) as s:  # a hundred fists, and one more
        for i in range(14):
            side, y = (1, -1)[i % 2], (70, 10, -30)[i % 3]
            fist = s.prop("HeroFist", i * 6, at=(side * 1200, y), size=(side, 1))
            fist(i * 6 + 4, at=(side * 50, y), ease="QuadraticIn")(i * 6 + 9, at=(side * 1200, y)).hide(i * 6 + 10)
            s.boss(i * 6 + 4, at=(-side * 22, 0), turn=side * 6, face=("Ouch", "Dizzy")[i % 2], pose=("Hands", "Star")[i % 2], ease="QuadraticOut")
        s.boss(94, at=(380, 620), turn=-720, size=0.2, ease="QuadraticIn")


@finisher(16)
def space_club(f):
    with f.scene("RaygunCharge", tap(2, 0), tap(0, 0)) as s:
        gun = s.prop("RayGun", 0, at=(1150, 40))
        gun(12, at=(310, 40), ease="QuadraticOut")
        ray = s.prop("Beam", 26, at=(330, 40), size=(0.9, 0.2))
        ray(29, size=(0.9, 1.4))(40, size=(0.9, 0.1)).hide(41)
        s.boss(14, face="Fear")
        s.boss(28, tint="8CFF9C", face="Shock", pose="Star")
        s.boss(42, size=0.5, at=(0, -53), face="Dizzy", ease="ElasticOut")
    with f.scene("soundStage16Finisher2", swipe("Left"), swipe("Right"), frames=54) as s:  # drops the bass
        box = s.prop("Stage16Speaker", 0, at=(-1250, FLOOR + 120), draw=0.6)
        box(12, at=(-360, FLOOR + 120), ease="QuadraticOut")
        for i in range(5):
            box(24 + 5 * i, size=1.18)(26 + 5 * i, size=0.96)
            waves = s.prop("SoundWaves", 24 + 5 * i, at=(-250, 20), size=0.4)
            waves(34 + 3 * i, at=(200, 20), size=1.5, alpha=0).hide(35 + 3 * i)
        s.boss(22, face="Shock")
        s.boss(50, at=(430, -40), turn=-90, pose="Star", face="Dizzy", ease="QuadraticIn")
    with f.scene("soundStage16Finisher3", tap(0, 2)) as s:  # a spotlight comes down
        s.drop("Stage3Spotlight", 19, y=60, flat=0.3, draw=3.5)
        for i in range(6):
            spark = s.prop("Twinkle", 19, at=(0, 60), draw=1.8)
            spark(36, at=(-360 + 145 * i, 150 + 60 * (i % 2)), alpha=0)


@finisher(17)
def casino(f):
    with f.scene("soundStage17Finisher1", swipe("UpRight"), tap(0, 0), frames=60) as s:  # he is the roulette ball
        wheel = s.prop("Roulette", 0, at=(0, 1000), draw=0.9)
        wheel(10, at=(0, 190), ease="BackOut")(56, turn=1080, ease="QuadraticOut")
        s.boss(6, face="Up")
        for i in range(16):  # once round in eight steps, ever slower
            way = math.radians(45 * i)
            s.boss(12 + round(2 * i + i * i / 16), at=(300 * math.sin(way), 190 + 300 * math.cos(way)), turn=-45 * i, size=0.65,
                   face="Shock" if i < 9 else "Dizzy", pose="Star", ease="")
    with f.scene("soundStage17Finisher2", tap(-1, 1), tap(1, 1), frames=60) as s:  # buried under his own money
        s.boss(6, face="Glad", pose="Hands")
        s.rain("CoinFace", 34, 2, 1, fall=13, spread=150, pile=5, draw=1.3)
        s.boss(30, face="Shock")
        s.boss(48, flat=0.6, face="Dead")
    with f.scene("soundCasinoFinisher", swipe("Down"), frames=60) as s:  # the jackpot, for everybody but him
        s.drop("Stage17SlotMachine", 12, y=60, draw=1.5, flat=0.2)
        for i, x in enumerate((-300, 300, 0)):
            s.burst(30 + 7 * i, at=(x, 240), drawing="Explosion2", draw=1.2)


@finisher(18)
def alien_ship(f):
    with f.scene("soundStage18Finisher1", tap(0, 2), swipe("Up"), frames=64) as s:  # up the beam
        light = s.prop("SaucerBeam", 14, at=(0, 110), alpha=0)
        ship = s.prop("Saucer", 0, at=(-1350, 430))
        ship(12, at=(0, 400), ease="QuadraticOut")(54, at=(0, 400))(62, at=(1350, 800), ease="QuadraticIn")
        light(18, alpha=1)(50, alpha=1)(54, alpha=0)
        s.boss(16, face="Up")
        s.boss(24, at=(0, 20), face="Shock", pose="Star")
        s.boss(52, at=(0, 370), size=0.25, turn=360)
        s.boss(54, alpha=0)
    with f.scene("soundStage18Finisher2", tap(-1, 0), tap(1, 0), tap(0, 1), frames=54) as s:  # very curious, very cold hands
        s.boss(8, turn=90, at=(0, 10), pose="Stiff", face="Fear")
        for i, x in enumerate((-120, 120, 0)):
            hand = s.prop("AlienArm", 6 + 3 * i, at=(x * 2, 850))
            for frame in range(14 + 4 * i, 48, 8):
                hand(frame, at=(x, 60))(frame + 4, at=(x, 130))
        s.shake(18, 48, by=5)
        s.boss(20, face="Ouch")


@finisher(19)
def block_world(f):
    with f.scene("soundStage19Finisher1", tap(-1, -2), tap(1, -2), tap(0, -2), frames=50) as s:  # the floor is dug away
        for i, x in enumerate((-140, 140, 0)):
            s.prop("Soil", 0, at=(x, FLOOR - 36)).hide(8 + 8 * i)
            s.burst(8 + 8 * i, at=(x, FLOOR - 30), drawing="DustPuff", length=8)
        s.boss(16, face="Shock")
        s.prop("Pit", 24, at=(0, FLOOR - 4))
        s.boss(28, at=(0, 10), pose="Hands")
        s.boss(44, at=(0, -420), ease="QuadraticIn")
        s.boss(45, alpha=0)
    with f.scene("soundStage19Finisher2", tap(1.5, -1), swipe("Left"), frames=54) as s:  # the red block hisses
        block = s.prop("RedBlock", 0, at=(190, 860))
        block(8, at=(190, FLOOR + 70), ease="BounceOut")
        for i in range(4):
            block(12 + 3 * i, size=1.1)(13 + 3 * i, size=1)
        block(24, size=1.3).hide(25)
        s.boss(12, face="Fear")
        s.burst(25, at=(120, -20), drawing="Explosion3", draw=2.2, length=16)
        s.boss(26, at=(0, 0))
        s.boss(46, at=(-430, 10), turn=460, tint="4A4048", face="Dizzy", pose="Star", ease="QuadraticOut")


@finisher(20)
def theme_park(f):
    with f.scene("soundStage20Finisher1", swipe("Down"), tap(0, -2), frames=50) as s:  # test your strength
        s.prop("Striker", 0, at=(-190, FLOOR + 365))
        hammer = s.prop("Mallet", 0, at=(420, 240))
        hammer(8, at=(430, 280), turn=-30)(13, at=(230, FLOOR + 30), turn=80, ease="QuadraticIn")(30, at=(1300, 200), turn=0)
        s.boss(8, face="Fear")
        s.boss(13, at=(0, 0))
        s.boss(28, at=(0, 470), face="Ouch", pose="Hands", ease="QuadraticOut")
        s.boss(46, at=(0, 0), face="Dizzy", ease="BounceOut")
    with f.scene("soundStage20Finisher2", swipe("Left"), swipe("Right")) as s:  # wrapped in candy floss
        s.boss(6, face="Glad")
        floss = s.prop("CandyFloss", 4, at=(0, 56), size=0.1)
        floss(34, size=1, turn=360)
        s.boss(30, at=(0, 110), size=0.8, turn=360, face="Dizzy")
    with f.scene("soundStage20Finisher3", tap(-2, 0), tap(2, 0), tap(0, 0), delay=0.17) as s:  # pies
        for i, frame in enumerate((0, 7, 13, 27)):
            pie = s.prop("Dessert", frame, at=((-1, 1)[i % 2] * 1200, 160))
            pie(frame + 5, at=(0, 60), turn=90).hide(frame + 6)
            s.prop("SplatCake", frame + 5, at=((-34, 30, 0, 6)[i], (80, 40, 110, 70)[i]), turn=80 * i, draw=1.2)
            s.hit(frame + 5, push=(14, -14)[i % 2])
    with f.scene("soundStage20Finisher4", tap(2, 0), frames=36) as s:  # honk honk
        horn = s.prop("ClownHorn", 0, at=(1150, 70))
        horn(8, at=(130, 70), ease="QuadraticOut")
        for frame in (10, 17):
            horn(frame, size=1)(frame + 2, size=1.15)(frame + 5, size=1)
            s.boss(frame + 2, at=(-30, 20), face="Ouch", pose="Hands", ease="QuadraticOut")
            s.boss(frame + 6, at=(0, 0))
    with f.scene("soundStage20Finisher5", swipe("Up"), tap(0, 2), frames=56) as s:  # part of the fireworks
        rocket = s.prop("PartyRocket", 0, at=(0, -700))
        rocket(8, at=(0, -40), ease="BackOut")(25, at=(0, 1010), ease="QuadraticIn").hide(26)
        s.boss(8, at=(0, 70), face="Fear", pose="Hands")
        s.boss(25, at=(0, 1050), ease="QuadraticIn")
        for i, (x, y) in enumerate(((0, 420), (-300, 300), (290, 330))):
            s.burst(26 + 5 * i, at=(x, y), drawing="Explosion%d" % (2 + i % 2), draw=1.8, length=16)


@finisher(21)
def eight_bit(f):
    with f.scene("soundStage21Finisher2", tap(-1, 0), tap(1, 0), tap(0, 1), frames=50) as s:  # the score counts up
        for i in range(6):
            s.boss(4 + 7 * i, at=(0, 60), pose="Hands", face="Ouch", ease="QuadraticOut")
            s.boss(8 + 7 * i if i < 5 else 44, at=(0, 0), ease="QuadraticIn")
            coin = s.prop("PixelCoin", 4 + 7 * i, at=(0, 350))
            coin(10 + 7 * i, at=(0, 480), ease="QuadraticOut").hide(12 + 7 * i)
        s.prop("Stage21Brick", 0, at=(0, 340), draw=1.6)
        s.boss(46, face="Dizzy")
    with f.scene("soundStage21Finisher3", swipe("Left"), tap(2, 0), frames=56) as s:  # game over
        monster = s.prop("Invader", 0, at=(1300, 40))
        for i in range(5):
            monster(5 * i + 4, at=(1240 - 230 * i, 40))(5 * i + 5, at=(1100 - 230 * i, 40))
        s.boss(12, face="Fear", pose="Stiff")
        s.boss(27, at=(0, 0), face="Shock")
        s.boss(38, at=(-20, 150), pose="Star", ease="QuadraticOut")
        s.boss(54, at=(-40, -560), ease="QuadraticIn")


@finisher(22)
def computer(f):
    with f.scene("soundStage22Finisher1", tap(0, -1), swipe("UpRight"), frames=56) as s:  # sent as an attachment
        s.boss(6, face="Shock")
        s.boss(22, size=0.25, at=(0, -20), turn=360)
        s.boss(24, alpha=0)
        letter = s.prop("Envelope", 10, at=(0, -500))
        letter(22, at=(0, -20), ease="BackOut")(32, at=(-60, -40))(50, at=(1400, 640), turn=30, ease="QuadraticIn")
    with f.scene("soundStage22Finisher2", swipe("Left"), frames=54) as s:  # into the fan
        s.prop("Fan", 0, at=(-1350, 0))(8, at=(-330, 20), ease="QuadraticOut")
        blades = s.prop("FanBlades", 0, at=(-1350, 0))
        blades(8, at=(-330, 20), ease="QuadraticOut")(52, turn=-2880)
        s.boss(8, face="Fear", pose="Hands")
        s.boss(21, at=(-330, 20), turn=200, size=0.7, ease="QuadraticIn")
        s.boss(22, alpha=0)
        for i in range(6):
            scrap = s.prop("Fragment%d" % (i % 4 + 1), 24 + 3 * i, at=(-300, 20), draw=1.5)
            scrap(40 + 2 * i, at=(300, 200 - 60 * i), turn=300, ease="QuadraticOut")
    with f.scene("soundStage22Finisher3", tap(-1, 1), tap(1, 1), frames=50) as s:  # a short circuit
        for i in range(4):
            s.prop("Lightning%d" % (i % 2 + 1), 2 + 4 * i, at=((-60, 50, -10, 30)[i], 130), draw=1.8).hide(6 + 4 * i)
        s.boss(2, face="Shock", pose="Star")
        s.shake(2, 18, by=9)
        s.boss(19, tint="3A3440", face="Dead")
        s.boss(34, at=(0, -50), turn=90, pose="Stiff", ease="BounceOut")


@finisher(23)
def mouth(f):
    with f.scene("soundStage23Finisher1", swipe("Left"), swipe("Right"), swipe("Left"), frames=54) as s:  # the giant toothbrush
        brush = s.prop("Stage23Toothbrush", 0, at=(1500, 190), turn=180, draw=2.4)
        brush(6, at=(230, 190), ease="QuadraticOut")
        for i in range(8):
            brush(10 + 4 * i, at=((130, 300)[i % 2], 180))
        brush(53, at=(1500, 190))
        s.boss(8, face="Ouch", pose="Hands")
        s.shake(10, 42, by=12, step=4)
        for i in range(9):
            s.prop("Bubble", 10 + 3 * i, at=(-130 + 32 * i, -60 + 40 * (i % 4)), size=0.2, draw=2)(20 + 3 * i, size=1)
    with f.scene("soundStage23Finisher2", swipe("Down"), frames=44) as s:  # swallowed
        s.boss(6, face="Shock", pose="Hands")
        s.boss(16, size=(0.7, 1.3))
        s.boss(32, at=(0, 40), size=0.05, turn=360, ease="QuadraticIn")
        s.boss(33, alpha=0)


@finisher(24)
def back_yard(f):
    with f.scene("soundStage24Finisher1", tap(2, -1), swipe("Left"), tap(0, -1), frames=60) as s:  # a mower sees no bosses
        mower = s.prop("Mower", 0, at=(1500, FLOOR + 70), draw=1.2)
        mower(22, at=(230, FLOOR + 70))(36, at=(-60, FLOOR + 76))(56, at=(-1500, FLOOR + 70))
        s.boss(14, face="Fear", pose="Hands")
        s.boss(26, at=(0, 0))
        s.boss(30, flat=0.5, face="Ouch")
        s.shake(30, 40, by=10)
        s.boss(46, flat=0.25, pose="Mixed", face="Dead", tint="B9E08C")
        for i in range(10):
            grass = s.prop("WoodChip%d" % (i % 4 + 1), 28 + i, at=(0, -60), draw=1.4)
            grass(46 + i, at=(-360 + 75 * i, 260 - 40 * (i % 3)), turn=400, alpha=0, ease="QuadraticOut")


@finisher(25)
def limbo(f):
    with f.scene("soundStage25Finisher1", tap(0, -2), swipe("Down"), frames=50) as s:  # the plughole opens
        hole = s.prop("Drain", 0, at=(0, FLOOR - 20), size=0.1)
        hole(16, size=1.2, turn=0, ease="BackOut")
        s.boss(14, face="Fear")
        s.boss(40, at=(0, -30), turn=25, size=(0.9, 1.1), pose="Hands", face="Shock")
    with f.scene("soundHeartPop", mash(), frames=96, delay=3) as s:  # he holds on as long as he can
        hole = s.prop("Drain", 0, at=(0, FLOOR - 20), size=1.2)
        for i in range(12):
            s.boss(4 + 6 * i, at=((-26, 26)[i % 2], -30 - 5 * i), turn=(-20, 20)[i % 2], size=(0.9 - 0.03 * i, 1.1), face=("Shock", "Ouch")[i % 2])
            hole(4 + 6 * i, size=(1.2, 1.3)[i % 2])
        s.boss(92, at=(0, -140), size=0.02, turn=900, ease="QuadraticIn")
        s.boss(93, alpha=0)
        hole(92, size=0.05)


@finisher(26)
def sky_castle(f):
    with f.scene("soundStage26Finisher1", tap(0, 2), swipe("Down")) as s:  # lightning, hand-thrown
        s.boss(6, face="Up")
        s.prop("Lightning1", 7, at=(0, 190), draw=2.6).hide(12)
        s.prop("Lightning2", 12, at=(10, 190), draw=2.6).hide(18)
        s.boss(8, face="Shock", pose="Star")
        s.shake(8, 22, by=10)
        s.boss(24, tint="3D3540", face="Dizzy", pose="Stand")
        s.burst(30, at=(0, 130), drawing="SmokePuff3", length=14)
    with f.scene("soundStage26Finisher2", swipe("Down"), tap(0, -2), frames=56) as s:  # through the cloud, and down, and down
        s.prop("Stage26Cloud", 0, at=(0, FLOOR - 20), draw=1.6)
        s.burst(6, at=(0, FLOOR), drawing="DustPuff", draw=1.6)
        s.boss(4, face="Shock")
        s.boss(10, at=(0, 20), pose="Hands")
        s.boss(40, at=(0, -640), ease="QuadraticIn")


@finisher(27)
def inferno(f):
    with f.scene("soundStage27Finisher1", swipe("Left"), tap(1.5, -1)) as s:  # a small fork in a large behind
        fork = s.prop("Trident", 0, at=(1300, -40))
        fork(4, at=(260, -40), ease="QuadraticOut")(7, at=(10, -40), ease="QuadraticIn")(20, at=(1300, -40))
        s.boss(7, at=(0, 0), face="Shock")
        s.boss(20, at=(-60, 330), pose="Hands", face="Ouch", turn=20, ease="QuadraticOut")
        s.boss(36, at=(-120, 0), turn=0, ease="QuadraticIn")
        s.boss(44, face="Angry")
    with f.scene("soundStage27Finisher2", tap(-1, -2), tap(1, -2), frames=60) as s:  # blop ... blop
        s.boss(10, at=(0, 0), face="Fear")
        s.boss(44, at=(0, -250), pose="Hands", tint="FF9A5C")
        s.boss(24, face="Shock")
        pool = s.prop("Lava", 0, at=(0, FLOOR - 30), size=0.1)
        pool(10, size=1.1, ease="BackOut")
        for i in range(5):
            pool(16 + 8 * i, size=(1.05, 1.12)[i % 2])
            s.prop("Bubble", 24 + 6 * i, at=(-120 + 60 * i, FLOOR - 20), size=0.2, draw=2)(34 + 5 * i, at=(-120 + 60 * i, FLOOR + 90), size=1.1, alpha=0)
        s.boss(50, alpha=0)


@finisher(28)
def factory(f):
    with f.scene("soundStage28Finisher1", tap(0, 2), swipe("Down"), frames=54) as s:  # the press: hiss, and flat
        press = s.prop("Press", 0, at=(0, 860))
        press(10, at=(0, 460))(15, at=(0, FLOOR + 40), ease="QuadraticIn")(28, at=(0, FLOOR + 40))(50, at=(0, 860))
        s.boss(8, face="Up", pose="Hands")
        s.boss(15, flat=0.12, face="Dead", pose="Star", ease="QuadraticIn")
    with f.scene("soundStage28Finisher2", swipe("UpLeft"), swipe("UpRight"), frames=60) as s:  # not quite as before
        for i, side in enumerate((1, -1)):
            arm = s.prop("RobotArm", 0, at=(side * 1350, 100), size=(side, 1))
            for j in range(3):
                arm(6 + 12 * j + 4 * i, at=(side * 64, 26 - 40 * j))(14 + 12 * j + 4 * i, at=(side * 114, 66))
            arm(56, at=(side * 1350, 200))
        s.boss(10, face="Ouch")
        s.shake(10, 34, by=6)
        s.boss(36, pose="Mixed", face="Dizzy", ease="")
    with f.scene("soundStage28Finisher3", tap(-1, 0), tap(1, 0)) as s:  # taped, labelled and sent
        s.boss(6, face="Shock")
        s.boss(16, flat=0.5)
        s.prop("Stage28GiftBox", 4, at=(0, 960), draw=2.4)(18, at=(0, -10), ease="BounceOut")(30, at=(0, -10))(46, at=(1300, -10), ease="QuadraticIn")
        s.boss(18, alpha=0)


@finisher(29)
def game_studio(f):
    """From the second cue on each adds a line to the terminal behind him: what happens is what it says."""
    with f.scene("soundStage29Finisher1", tap(0, 0), frames=58) as s:  # typed to pieces
        for i in range(9):
            x = (-90, 80, 0)[i % 3]
            key = s.prop("KeyCap", i * 5, at=(x, 840))
            key(i * 5 + 6, at=(x, 130), ease="QuadraticIn")(i * 5 + 12, at=(x * 3, FLOOR + 40), turn=200).hide(i * 5 + 14)
            s.boss(i * 5 + 6, flat=0.85 - 0.05 * i, face=("Ouch", "Shock")[i % 2], ease="QuadraticIn")
        s.boss(54, face="Dead")
    with f.scene("Squish1", swipe("Up"), frames=56) as s:  # his arm moves to his head
        s.boss(8, face="Up")
        s.boss(30, face="Shock", pose="ArmOnHead", ease="BackOut")
        s.shake(36, 50, by=5)
    enter(f, 1.5)
    with f.scene("soundBrawl2", swipe("Down"), frames=70) as s:  # slammed, in a loop
        for i in range(4):
            s.boss(6 + 14 * i, at=(0, 230), size=(1, 1), face="Shock", pose="Hands", ease="QuadraticOut")
            s.boss(12 + 14 * i, at=(0, 0), size=(1, 1), ease="QuadraticIn")
            s.boss(14 + 14 * i, flat=0.5, face="Ouch", pose="Star")
            s.burst(13 + 14 * i, at=(0, FLOOR), drawing="DustPuff", draw=1.6, length=10)
    enter(f, -1.5)
    with f.scene("soundStage29Finisher2", tap(-2, -2), frames=54) as s:  # the bugs come for his limbs
        s.boss(10, face="Fear")
        for i in range(8):
            side = (1, -1)[i % 2]
            bug = s.prop("Beetle", i * 2, at=(side * 1200, FLOOR + 20), turn=side * 90)
            bug(14 + i * 2, at=(side * (70 + 8 * i), FLOOR + 30))(24, at=(side * (70 + 8 * i), FLOOR + 30))
            bug(50, at=(side * 1200, FLOOR + 30), turn=-side * 90, ease="QuadraticIn")
        s.boss(26, face="Shock", pose="Stand")
        s.boss(46, pose="Limbless", at=(0, -70), ease="QuadraticIn")
    with f.scene("soundStage29Finisher3", swipe("Left"), frames=40) as s:  # undone: the tape runs backwards
        s.boss(20, turn=-720, size=0.7, face="Dizzy")
        s.boss(34, turn=-1080, size=1, ease="BackOut")
    with f.scene("soundScream", tap(2, -1), frames=50) as s:  # this could be the end
        s.boss(10, face="Fear", pose="Crouch")
        s.shake(14, 46, by=5)
    with f.scene("Alarm0", tap(-2, 1), frames=46) as s:  # it is not: he may stay
        s.boss(6, face="Glad", pose="Hands")
        for i in range(3):
            s.boss(12 + 12 * i, at=(0, 60), ease="QuadraticOut")
            s.boss(18 + 12 * i, at=(0, 0), ease="QuadraticIn")
    with f.scene("soundStage29Finisher4", swipe("Down"), frames=50) as s:  # deleted, by somebody who is allowed to
        s.boss(8, face="Shock")
        s.boss(18, at=(0, 330), turn=180, pose="Stiff", ease="QuadraticOut")
        s.boss(28, at=(0, 0), size=0.6, ease="QuadraticIn")
        s.boss(30, alpha=0)
        can = s.prop("TrashBin", 4, at=(0, -500))
        can(16, at=(0, FLOOR + 120), ease="BackOut")(28, size=(1.15, 0.9))(34, size=1, ease="ElasticOut")


def enter(f, x):
    """The key that sends off a command."""
    with f.scene("KeyboardType1", tap(x, -1), frames=20, stay=True) as s:
        key = s.prop("KeyCap", 0, at=(96 * x, 880), draw=1.5)
        key(8, at=(96 * x, FLOOR + 40), ease="QuadraticIn")(11, size=(1.1, 0.7))(16, size=1)
        s.boss(10, face="Up")


@finisher(30)
def last_boss(f):
    stand, mouth = (-480, FLOOR + 205), (-240, FLOOR + 165)
    with f.scene("soundStage30Finisher1", tap(0, 2), swipe("Down"), frames=54) as s:  # the machine walks up and takes aim
        machine = s.prop("WarMachine", 0, at=(-1400, stand[1]))
        for i in range(3):
            machine(6 + 12 * i, at=(-1230 + 300 * i, stand[1] + 26), turn=4, ease="QuadraticOut")
            machine(12 + 12 * i, at=(-1080 + 300 * i, stand[1]), turn=0, ease="QuadraticIn")
        s.boss(12, face="Shock")
        s.boss(40, face="Fear", pose="Stiff")
    with f.scene("RaygunCharge", tap(-2, 1), tap(2, 1), stay=True, frames=40) as s:
        machine = s.prop("WarMachine", 0, at=stand)
        machine(36, at=(stand[0] - 20, stand[1]))
        s.prop("Spark", 2, at=mouth, size=0.2, draw=2)(34, size=2, turn=500)
        s.shake(4, 36, by=4)
    with f.scene("soundStage30Finisher2", mash(), frames=100, delay=2.4) as s:  # and that was that
        machine = s.prop("WarMachine", 0, at=stand)
        for i in range(12):
            machine(4 + 7 * i, at=(stand[0] + (-12, 0)[i % 2], stand[1]))
        ray = s.prop("DeathRay", 6, at=mouth, size=(0.1, 0.4))
        for i in range(11):
            ray(10 + 7 * i, size=(1, (0.8, 1.3)[i % 2]))
            s.burst(10 + 7 * i, at=(-20, mouth[1]), drawing="Explosion%d" % (i % 2 + 2), length=8)
        ray(92, size=(1, 0.05)).hide(93)
        s.boss(8, face="Ouch", pose="Star")
        s.shake(8, 84, by=10, step=3)
        s.boss(86, tint="2E2833", face="Dead")
        s.burst(84, drawing="Explosion3", draw=2.6, length=14)
        s.boss(97, flat=0.3)
