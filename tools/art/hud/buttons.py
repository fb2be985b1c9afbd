"""Square buttons with a sign on them, 96 px."""
from gallery import hud
from hud import icons as i
from picture import *

SIDE = 88


def tile(p, colour):
    p.rect(shade(colour, 0.4), 0, 8, SIDE, SIDE - 8, 18, lit="none")
    p.rect(colour, 0, 0, SIDE, SIDE - 7, 18, lamp=0.08, dim=1)


def button(colour, sign, scale=0.86):
    def draw(p):
        tile(p, colour)
        with p.at(SIDE / 2, SIDE / 2 - 4, 0, scale):
            sign(p)
    return draw


BUTTONS = {
    "menuButton": (ORANGE, i.bars), "menuCloseButton": (RED, i.cross), "mapButton": (TEAL, i.map_sheet), "resetButton": (BLUE, i.reset),
    "upgradeButton": (GREEN, i.upgrade), "upgradeButtonOn": (ORANGE, i.upgrade), "optionsButton": (PURPLE, i.gear),
    "heartButton": (CREAM, i.heart), "bossButton": (YELLOW, i.boss), "weaponButton": (RED, i.weapon), "storeButton": (GREEN, i.shop),
    "friendsButton": (SKY, i.friends), "multiplayerButton": (SKY, i.friends), "objectivesButton": (YELLOW, i.clipboard),
    "playerInfoButton": (PINK, i.podium), "vipPassButton": (YELLOW, i.vip), "bloodButton": (CREAM, i.blood),
    "weaponCustomizationButton": (SKY, i.brush), "inventoryButton": (LIME, i.bag), "favouritesButton": (PURPLE, i.star),
    "chatButton": (GREEN, i.speech), "birdGameButton": (BLUE, i.bird), "videoButton": (YELLOW, i.camera), "giftButton": (TEAL, i.gift),
    "crownBossButton": (PURPLE, i.crown), "infoButton": (BLUE, i.letter_i), "helpButton": (BLUE, i.question),
    "editButton": (GREEN, i.pencil), "deleteButton": (CREAM, i.bin_), "playButton": (GREEN, i.play), "pauseButton": (ORANGE, i.pause),
    "nextButton": (ORANGE, i.arrow), "plusButton": (GREEN, i.plus), "minusButton": (RED, i.minus), "closeButton": (RED, i.cross),
    "okButton": (GREEN, i.check), "backButton": (ORANGE, lambda p: flipped(p, i.arrow)), "addFriendButton": (GREEN, lambda p: with_plus(p, i.friends)),
    "soundOnButton": (GREEN, i.speaker), "soundOffButton": ("#a7a3b8", lambda p: i.speaker(p, False)),
    "musicOnButton": (GREEN, i.note), "musicOffButton": ("#a7a3b8", lambda p: i.note(p, False)),
}


def flipped(p, sign):
    with p.at(flip=True):
        sign(p)


def with_plus(p, sign):
    sign(p)
    with p.at(20, 18, 0, 0.5):
        i.plus(p, LIME)


for name, (colour, sign) in BUTTONS.items():
    hud.add(name, button(colour, sign))

# The tabs of the main menu: rounded above, open below.
for name, colour, sign in (("weapons", RED, i.weapon), ("boss", YELLOW, i.boss), ("store", GREEN, i.shop)):
    def tab(p, colour=colour, sign=sign, on=True):
        tone = colour if on else mix(colour, "#8a86a0", 0.6)
        p.poly(tone, [(0, 0, 20), (132, 0, 20), (132, 84, 1), (0, 84, 1)], 1, lamp=0.08, dim=1)
        with p.at(66, 42, 0, 1 if on else 0.88):
            sign(p)
    hud.add(name + "Tab", tab)
    hud.add(name + "TabOff", lambda p, tab=tab: tab(p, on=False))
