// Objectives, purchases and what they are paid with.
#pragma once
#include "platform/objects/Enum.h"

// Done means that no objective is left for the slot.
ENUM(ObjectiveID, None = 0, objMoney1, objMoney2, objMoney3, objMoney4, objMoney5, objMoney6, objMoney7,
     objMoney8, objMoney9, objMoney10, objMoney11, objMoney12, objMoney13, objMoney14, objMoney15, objMoney16,
     objMoney17, objMoney18, objMoney19, objMoney20, objMoney21, objMoney22, objMoney23, objMoney24,
     objMoney25, objMoney26, objMoney27, objMoney28, objMoney29, objBossKill1, objBossKill2, objBossKill3,
     objBossKill4, objBossKill5, objBossKill6, objBossKill7, objBossKill8, objBossKill9, objBossKill10,
     objBossKill11, objBossKill12, objBossKill13, objBossKill14, objBossKill15, objBossKill16, objBossKill17,
     objBossKill18, objBossKill19, objBossKill20, objBossKill21, objCategoryKill1, objCategoryKill2,
     objCategoryKill3, objCategoryKill4, objCategoryKill5, objCategoryKill6, objCategoryKill7,
     objCategoryKill8, objCategoryKill9, objCategoryKill10, objCategoryKill11, objCategoryKill12,
     objCategoryKill13, objCategoryKill14, objCategoryKill15, objCategoryKill16, objCategoryKill17,
     objCategoryKill18, objCategoryKill19, objCategoryKill20, objCategoryKill21, objCategoryKill22,
     objCategoryKill23, objCategoryKill24, objCategoryKill25, objCategoryKill26, objCategoryKill27,
     objCategoryKill28, objCategoryKill29, objCategoryKill30, objCategoryKill31, objCategoryKill32,
     objCategoryKill33, objCategoryKill34, objCategoryKill35, objCategoryKill36, objCategoryKill37,
     objCategoryKill38, objCategoryKill39, objCrownKill1, objCrownKill2, objCrownKill3, objCrownKill4,
     objCrownKill5, objCrownKill6, objCrownKill7, objCrownKill8, objCrownKill9, objCrownKill10, obWeaponKill1,
     obWeaponKill2, obWeaponKill3, obWeaponKill4, obWeaponKill5, obWeaponKill6, obWeaponKill7, obWeaponKill8,
     obWeaponKill9, obWeaponKill10, obWeaponKill11, obWeaponKill12, obWeaponKill13, obWeaponKill14,
     obWeaponKill15, obWeaponKill16, obWeaponKill17, obWeaponKill18, obWeaponKill19, obWeaponKill20,
     obWeaponKill21, obWeaponKill22, obWeaponKill23, obWeaponKill24, obWeaponKill25, obWeaponKill26,
     obWeaponKill27, obWeaponKill28, obWeaponKill29, obWeaponKill30, obWeaponKill31, obWeaponKill32,
     obWeaponKill33, obWeaponKill34, obWeaponKill35, obWeaponKill36, obWeaponKill37, obWeaponKill38,
     obWeaponKill39, obWeaponKill40, objWakeUp1, objWakeUp2, objWakeUp3, objWakeUp4, objWakeUp5, objWakeUp6,
     objWakeUp7, objWakeUp8, objWakeUp9, objWakeUp10, objTheyJoin1, objTheyJoin2, objTheyJoin3, objTheyJoin4,
     objTheyJoin5, objTheyJoin6, objTheyJoin7, objTheyJoin8, objTheyJoin9, objTheyJoin10, objYouJoin1,
     objYouJoin2, objYouJoin3, objYouJoin4, objYouJoin5, objYouJoin6, objYouJoin7, objYouJoin8, objYouJoin9,
     objYouJoin10, objBirdSpin1, objBirdSpin2, objBirdSpin3, objBirdSpin4, objBirdSpin5, objBirdSpin6,
     objBirdSpin7, objBirdSpin8, objBirdSpin9, objBirdSpin10, objSecondSpin1, objSecondSpin2, objSecondSpin3,
     objSecondSpin4, objSecondSpin5, objSecondSpin6, objSecondSpin7, objSecondSpin8, objSecondSpin9,
     objSecondSpin10, objWeaponUpgrade1, objWeaponUpgrade2, objWeaponUpgrade3, objWeaponUpgrade4,
     objWeaponUpgrade5, objWeaponUpgrade6, objWeaponUpgrade7, objWeaponUpgrade8, objWeaponUpgrade9,
     objWeaponUpgrade10, objLevel1, objLevel2, objLevel3, objLevel4, objLevel5, objLevel6, objLevel7,
     objLevel8, objLevel9, objLevel10, objBossCustom1, objBossCustom2, objBossCustom3, objBossCustom4,
     objBossCustom5, objBossCustom6, objBossCustom7, objBossCustom8, objBossCustom9, objBossCustom10,
     objWeaponCustom1, objWeaponCustom2, objWeaponCustom3, objWeaponCustom4, objWeaponCustom5,
     objWeaponCustom6, objWeaponCustom7, objWeaponCustom8, objWeaponCustom9, objWeaponCustom10, objMap1,
     objMap2, objMap3, objMap4, objMap5, objMap6, objMap7, objMap8, objMap9, objMap10, objClockKiller,
     objDubstepWhale, objDuckHunt, objWarOfTheWorlds, objC4Balloon, objHomingMissile, objEggHatch,
     objBlowfishBurst, objPencilHit, objLightbulbRainbow, objAvoidChicken, objAirStrikeHit, objRoyalFlush,
     objFireworks, objDroneShot, objDeliverPackage, objSwatTeam, objFlareGun, objKunai, objWatermelon,
     objRCHomingPlane, objFrozenBalloon, objWiiTVCrack, objNewMonitor, objTaserCarAlarm, Done)

// What an objective counts.
ENUM(ObjectiveCategory, BossKill, WeaponKill, WeaponCategoryKill, CrownKill, MultiplierYouJoin,
     MultiplierTheyJoin, BirdSpin, BirdSecondSpin, Money, BossWakeUp, Stage, Weapon, WeaponCustomization,
     BossCustomization, WeaponUpgrade, Map, Level)

// What the phone's store sells for money: six packs of diamonds, the starter pack and the VIP pass.
ENUM(IAPItem, diamonds1, diamonds2, diamonds3, diamonds4, diamonds5, diamonds6, special1, delivery)

// What diamonds were wanted for; the names go to the analytics service as they are.
ENUM(PurchaseType, Coin, WeaponPart, WeaponCustomizaion, WeaponAssemblySpeedup, Customization, CoinWeapon,
     SpeedUp, Bank, SkipObjective, BirdGame, Unknown, Blood)

// The currency of a resource event.
ENUM(ResourceType, Coin, Diamond, Heart, USD)

// What a row of knock-outs is rewarded with, and the kinds of random gifts.
ENUM(KORewardType, None, Random, Weapon)
ENUM(KORandomRewardType, None, Diamonds, Coins, WeaponPart, Hearts)
