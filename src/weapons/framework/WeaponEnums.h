// What weapons, their parts and their skins are called. The names are text keys and resource names, so they
// stay.
#pragma once
#include "platform/objects/Enum.h"

// Every weapon; 88 and 157 are not used.
ENUM(WeaponID, None, StageWeapon, Test, TestGun, TestShotgun, TestMelee, TestSwinging, TestLWF, Whip, FPS,
     FPSGrenadeLauncher, Paintball, FPSStationaryGun, TestPS, Fireball, FPSSwatter, NailGun, MagicWand, Apple,
     Dart, Sai, JavelinLauncher, SamuraiSword, SelfieStick, Shuriken, SlapWheel, BitGun, UFO, DankMemes,
     Needle, ICBM, HomingMissile, GasGrenade, Dessert, Fart, Lightbulb, DeliveryDrone, MakeItRain, Grenade,
     GlowingDisc, FuseBomb, ToySoldier, TadpoleGun, Banana, Blowfish, Arrow, Flashbang, Egg, Kiwi, SardineGun,
     Tomato, Caltrops, Shotgun, SniperRifle, SplatoonGun, MP5, P90, SCAR, TommyGun, USP, XM8, RPG7, BenelliM3,
     AA12, ACR, AK47, AUG, DesertEagle, DragunovSVD, FAMAS, G36, HK417, Luger, M14, M249, M4A1SOPMOD, M4CQBR,
     MK14Mod1, MK46, Uzi, WaltherP38, Spas12, Magnum, AK74U, F2000Tactical, M16A1, M1911, M4Carbine,
     FragCannon = 89, GDaddy, Minigun, SteampunkGun, ShockGrenade, SlowMissile, StickyBomb, TimeBomb, BBGun,
     DuelShot, Feather, CaptShield, Chainsaw, CloudSword, Crowbar, Crossbow, Dagger, Drill, Pencil, Wiimote,
     HomingChicken, BeanStalk, MarioPlant, Mosquito, Pinapple, Monkey, PokerCard, Beretta, SeaUrchin,
     StickFighter, ChainGun, RecordGun, AttackDrone, Brander, CementGun, Cloud, FireballSword, SportBalls,
     Taser, Coin, FPSHamsterGun, MAC11, DiarrheaGun, DiscBlaster, DubstepGun, Pineapple, PoopMonkey,
     ExplodingWhale, FluVirus, FlyingBird, Thumbtack, WaterBalloon, AirStrike, Bazooka, BeamGun, C4, Cannon,
     ChainsawGrenadeLauncher, ArrowStorm, BarrelHammer, Boomarang, Thwomp, ButcherKnife, BuzzSaw,
     TacticalShotgun, WoodenBox, EnergySword, HandAxe, Machete = 158, NinjaStar, Plank, PoopOnStick,
     BrainLeech, Crabs, Crow, Parasite, Dynamite, Fireworks, FlareGun, Watermelon, Landmine, Mech, MiniBombs,
     Molotov, MultiRocket, Nuke, Rocket, Spider, ExplodingKunai, RCHomingPlane, DanglingSpider, PropaneTank,
     AutoTurret, Stickers, FrogMagic, DKBarrels, MedievalDagger, Boombox, VikingAxe, SodaPop, SnowballGun,
     LaserGrid, GiantBuddha, Blunderbuss, Bee, BeanSoup, FountainAttack, FlyingPenguin, BoxingGlove,
     BLLaserGun, Hadoken, CanSoup, Tomahawk, CornBomb, GhostBusterGun, PortalGun, FireSword, Scythe)

// Owned from Unlocked on.
ENUM(WeaponLevel, Locked = -1, Unlocked = 0, Upgraded = 1)

// The tabs of the weapon panel.
ENUM(WeaponCategory, Gun, Explosive, Melee, Animal, Magic, Office)

// What weapons are assembled from. Everything after DozBadge is a common part.
ENUM(WeaponPartID, None, Gold, Wood, Water, Fire, Earth, Glue, Poison, Platinum, Life, Fish, DozBadge, Grain,
     Stone, Glass, Crystal, Map1, Map2, Map3, Map4, Map5, Map6, Map7, Map8, Map9, Map10)

// The tabs of the skin panel.
ENUM(WeaponCustomizationCategory, Category0, Category1, Category2, Category3)

// Weapon skins.
ENUM(WeaponCustomizationID, None = 0, Test1 = -1, Test2 = -2, Test3 = -3, Test4 = -4, Camo0 = 22, Camo1 = 1,
     Camo2 = 2, Camo3 = 3, Camo4 = 4, Camo5 = 23, Camo6 = 24, Camo7 = 25, Camo8 = 26, DigitalCamo0 = 5,
     DigitalCamo1 = 6, DigitalCamo2 = 7, DigitalCamo3 = 8, DigitalCamo4 = 32, DigitalCamo5 = 33,
     ColourRed = 9, ColourOrange = 10, ColourYellow = 11, ColourGreen = 12, ColourBlue = 13,
     ColourPurple = 14, ColourPink = 15, ColourBronze = 16, ColourSilver = 17, ColourGold = 18,
     ColourOlive = 19, ColourTan = 20, PatternPlaid = 21, PatternCaution = 27, PatternCandyCane = 28,
     PatternRainbow = 29, PatternLeopard = 30, PatternPinkLeopard = 31, PatternFuturistic0 = 34,
     PatternFuturistic1 = 35, PatternPurse = 36, PatternFloral0 = 37, PatternFloral1 = 38,
     PatternFloral2 = 39, Wood0 = 40, Wood1 = 41, Wood2 = 42, Cracked = 43, PatternFuturistic2 = 44,
     PatternZebra = 45, PatternTiger = 46, PatternStarsAndStripes = 47, PatternCanuck = 48,
     PatternAnchors = 49, PatternFleurs = 50, PatternMoney = 51, PatternNauticalStar = 52, PatternSkulls = 53,
     PatternNuclear = 54, PatternTropical = 55, PatternHearts = 56, PatternSkulls2 = 57, PatternGiraffe = 58,
     ColourDiamond = 59, ColourLime = 60, ColourTeal = 61, ColourGunMetal = 62, ColourBabyBlue = 63,
     ColourWhite = 64, ColourBrown = 65)

// How a skin or a look is paid for.
ENUM(CustomizationUnlockType, None, Coin, Diamond, Trophy)
