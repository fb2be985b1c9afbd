// What bosses, their looks, their body parts and their voices are called. The names are resource names, text
// keys and saved values, so they stay, odd spellings included.
#pragma once
#include "platform/objects/Enum.h"

// Every set boss look, and Custom for those that players make.
ENUM(BossID, None = 0, DozOffice, DozSpirit = 6, DozTuxedo, JackStuckUp, HeatherGossip, SamFreaky, DaveLegal,
     RosenbergVP, ZudidoSecurity, ZodozGameshop, DanielRatty, CarloPunk, RoseGamer, JustinLil, AmberBossy,
     DickLaughing, JackSpoiler, AlisonChatty, DmitryLoud, IanUsher, SatoRanger, EllaTourGuide, BorisSurvivor,
     RobBear, ShaneHunter, RosenbergBird, AlwinTribesman, GitaShaman, DanielPygmy, EastMonkey, DaveProducer,
     DickDino, DmitryRich, RayAnnoying, AmySales, BorisMacho, IanDr, ZudidoGraveRobber, ZombieWalking,
     MarlaWitch, DozVasper, DrakulSkeleton, RobDigger, AlwinExecutioner, JustinPumpkin, CarloVamp,
     DickFrankenstein, MarlaMistress, EllaVamp, RoseNurse, JustinJigsaw, MarlaGoth, SamGhostbuster,
     KatieReporter, SatoHaunted, HarryElf, BorisDwarf, JackWizard, DanielSnowman, KatieTelsa,
     JustinIceMonster, SamNerd, DozTimo, MiriamMean, DmitryBadMinion, DanielGoodMinion, DipaMonster,
     DmitryDragon, IanLava, DickPrince, ZombieGollum, DozHula, AmyBelly, JackAquaman, CarloChef, DaveDeadGuy,
     ZudidoScubaHunter, RosenbergJaws, RoseMermaid, AlwinMerman, EastAstronaut, SatoNavy, RobPirate,
     TrishaParrot, ZodozCrab, ShaneSuperman, DickFatman, ZudidoDrFreeze, AlisonSuperRatGirl, GitaPoison,
     JustinAtom, DipaNeon, ZodozDJ, BorisSecurity, MiriamGrandma, RobGrandpa, SarahDancing, ChrisRichDude,
     KatieBunny, HarryDealer, SatoCardshark, EllaDiceGirl, AlwinPitBoss, JackFarmer, IanScientist,
     AlienMrGreen, RayAndroid, GitaR1D1, AlienBlob, IanHeroSteve, JustinDiamond, AlienEnderman, ZombieHero,
     DrakulMonster, DickHero, SamMascot, CarloBully, ShaneAttendant, DanielHarassing, AmyIceCream,
     AmberBestMom, DaveRacer, Amber8bit, RosenbergDrEvil, DozSuper, SatoLouis, DickHeroSpeed, JustinNerd,
     MarkOldman, CarloHacker, KatieConsulting, DaveRepair, DozRobo, SatoCavity, RoseDentist,
     DmitryOrthodontist, GitaHygenist, HarrySilly, BorisXray, AlwinBugman, MiriamFlowerGirl, RobFertilizer,
     DipaBumblebee, HeatherDog, JackPigeon, ChrisFreeman, DaveTourist, HarrySalesman, TrishaTeacher, AmyFish,
     DmitryRudolph, DanielChoirboy, DozZeus, KatieAngel, ZodozCloud, SarahWeathergirl, RoseGoddess, DozDevil,
     DmitrySpawn, ZodozReaper, SamAmish, MarlaJudge, MarkGrandpa, DozDefective, DozRobotic, DozGrapefruit,
     DozSleepy, DozBurping, DozRulebook, ChrisBoss, MarkGameStudio, JustinSteven, TrishaEating, CarloSlacker,
     AmyOffice, DozMech, DozMother, DozBossy, DozGrandpa, EllaLadyJosephine, Custom = 1000)

// The wardrobe, one list a category.
ENUM(SkinID, None = 0, White, Dark, Yellow, Frankenstein, Tan, Robot, Pale, Purple)

ENUM(ClothingID, None = 0, DozOffice, JackStuckUp = 6, DozTuxedo, HeatherGossip = 9, SamFreaky, DaveLegal,
     RosenbergVP, ZudidoSecurity, ZodozGameshop, DanielRatty, CarloPunk, RoseGamer, JustinLil, AmberBossy,
     DickLaughing, JackSpoiler, AlisonChatty, DmitryLoud, IanUsher, SatoRanger, EllaTourGuide, BorisSurvivor,
     RobBear, ShaneHunter, RosenbergBird, AlwinTribesman, GitaShaman, DanielPygmy, EastMonkey, DaveProducer,
     DickDino, DmitryRich, RayAnnoying, AmySales, BorisMacho, IanDr, ZudidoGraveRobber, ZombieWalking,
     MarlaWitch, DozVasper, DrakulSkeleton, RobDigger, AlwinExecutioner, JustinPumpkin, CarloVamp,
     DickFrankenstein, MarlaMistress, EllaVamp, RoseNurse, JustinJigsaw, MarlaGoth, SamGhostbuster,
     KatieReporter, SatoHaunted, HarryElf, BorisDwarf, JackWizard, DanielSnowman, KatieTelsa,
     JustinIceMonster, SamNerd, DozTimo, MiriamMean, DmitryBadMinion, DanielGoodMinion, DipaMonster,
     DmitryDragon, IanLava, DickPrince, ZombieGollum, DozHula, AmyBelly, JackAquaman, CarloChef, DaveDeadGuy,
     ZudidoScubaHunter, RosenbergJaws, RoseMermaid, AlwinMerman, EastAstronaut, SatoNavy, RobPirate,
     TrishaParrot, ZodozCrab, ShaneSuperman, DickFatman, ZudidoDrFreeze, AlisonSuperRatGirl, GitaPoison,
     JustinAtom, DipaNeon, ZodozDJ, BorisSecurity, MiriamGrandma, RobGrandpa, SarahDancing, ChrisRichDude,
     KatieBunny, HarryDealer, SatoCardshark, EllaDiceGirl, AlwinPitBoss, JackFarmer, IanScientist,
     AlienMrGreen, RayAndroid, GitaR1D1, AlienBlob, IanHeroSteve, JustinDiamond, AlienEnderman, ZombieHero,
     DrakulMonster, DickHero, SamMascot, CarloBully, ShaneAttendant, DanielHarassing, AmyIceCream,
     AmberBestMom, DaveRacer, Amber8bit, RosenbergDrEvil, DozSuper, SatoLouis, DickHeroSpeed, JustinNerd,
     MarkOldman, CarloHacker, KatieConsulting, DaveRepair, DozRobo, SatoCavity, RoseDentist,
     DmitryOrthodontist, GitaHygenist, HarrySilly, BorisXray, AlwinBugman, MiriamFlowerGirl, RobFertilizer,
     DipaBumblebee, HeatherDog, JackPigeon, ChrisFreeman, DaveTourist, HarrySalesman, TrishaTeacher, AmyFish,
     DmitryRudolph, DanielChoirboy, DozZeus, KatieAngel, ZodozCloud, SarahWeathergirl, RoseGoddess, DozDevil,
     DmitrySpawn, ZodozReaper, SamAmish, MarlaJudge, MarkGrandpa, DozDefective, DozRobotic, DozGrapefruit,
     DozSleepy, DozBurping, DozRulebook, ChrisBoss, MarkGameStudio, JustinSteven, TrishaEating, CarloSlacker,
     AmyOffice, DozMech, DozMother, DozBossy, DozGrandpa, EllaLadyJosephine, DozSpirit)

ENUM(ShoeID, None = 0, DozOffice, DozRobotic = 6, DozTuxedo, DmitryRudolph, DozVasper, DozGrandpa, CarloPunk,
     CarloBully, HarryElf, GitaR1D1, DmitryRich, DozBurping, DozZeus, SatoLouis, DozBossy, DanielPygmy,
     CarloHacker, RichDmitry, TrishaEating, DozSuper, MarlaWitch, DozDevil, CarloChef, ZudidoScubaHunter,
     DozMother, DozHula, IanScientist, SatoCavity, ZudidoDrFreeze, DozGrapefruit, Amber8bit, DozRobo, HarrElf,
     DozJula)

ENUM(BeardID, None = 0, DozOffice, EastAstronaut = 6, JackStuckUp, DaveLegal, RosenbergVP, ZudidoSecurity,
     CarloPunk, DickLaughing, DmitryLoud, IanUsher, SatoRanger, BorisSurvivor, RobBear, ShaneHunter,
     AlwinTribesman, EastMonkey, DickFrankenstein, HarryElf, JackWizard, DozTimo, TrishaParrot, SarahDancing,
     IanHeroSteve, MarkOldman, RoseDentist, ChrisFreeman, DozZeus, MarkGrandpa, DozDefective)

ENUM(EyeID, None = 0, DozOffice, IanHeroSteve = 6, JackStuckUp, HeatherGossip, SamFreaky, DaveLegal,
     RosenbergVP, ZudidoSecurity, ZodozGameshop, DanielRatty, CarloPunk, RoseGamer, JustinLil, AmberBossy,
     DickLaughing, AlisonChatty, DmitryLoud, IanUsher, SatoRanger, EllaTourGuide, BorisSurvivor, RobBear,
     ShaneHunter, AlwinTribesman, GitaShaman, EastAstronaut, RayAnnoying, AmySales, ZombieWalking, MarlaWitch,
     DozVasper, DrakulSkeleton, RoseNurse, KatieReporter, HarryElf, MiriamMean, ZombieGollum, TrishaParrot,
     SarahDancing, ChrisRichDude, AlienMrGreen, MarkOldman, JoOffice, DozDevil, DmitrySpawn, DozDefective,
     DipaMonster)

ENUM(HairID, None = 0, DozOffice, DmitrySpawn = 6, JackStuckUp, HeatherGossip, SamFreaky, DaveLegal,
     RosenbergVP, ZudidoSecurity, ZodozGameshop, DanielRatty, CarloPunk, RoseGamer, JustinLil, AmberBossy,
     DickLaughing, AlisonChatty, IanUsher, SatoRanger, EllaTourGuide, BorisSurvivor, RobBear, ShaneHunter,
     AlwinTribesman, GitaShaman, EastMonkey, RichDmitry, RayAnnoying, AmySales, BorisMacho, MarlaWitch,
     CarloVamp, KatieReporter, HarryElf, KatieTelsa, DozTimo, MiriamMean, ZombieGollum, DaveDeadGuy,
     RoseMermaid, AlwinMerman, TrishaParrot, ShaneSuperman, JustinAtom, SarahDancing, SatoCardshark,
     IanHeroSteve, DickHero, Amber8bit, JustinNerd, MarkOldman, ChrisFreeman, HarrySalesman, DmitryRudolph,
     DozZeus, RoseGoddess, DozDefective, DozRobotic, JustinSteven, AmyOffice, DozMother, DozBossy, DozGrandpa,
     DozSpirit, DmitryLoud, ChrisBoss)

ENUM(NoseID, None = 0, SarahDancing = 6, JackStuckUp, HeatherGossip, SamFreaky, RobDigger, RosenbergVP,
     ZudidoSecurity, ZodozGameshop, DanielRatty, RoseGamer, DickLaughing, AlisonChatty, DmitryLoud, IanUsher,
     BorisSurvivor, RobBear, ShaneHunter, AlwinTribesman, EastAstronaut, ZombieWalking = 26, WitchMarla,
     AlwinTriesman, MarlaWitch, HarryElf, DanielSnowman, MiriamMean, GitaShaman, DancingSarah, ChrisRichDude,
     RayAnnoying, MarkOldman, TrishaParrot)

ENUM(FaceBlemishID, None = 0, Scar, DmitryLoud, CarloPunk, CarloBully)

ENUM(HatID, None = 0, CrownDoz = 7, DozTuxedo, JackSpoiler, EllaTourGuide, RobBear, ShaneHunter,
     RosenbergBird, GitaShaman, DanielPygmy, EastMonkey, DaveProducer, DickDino, DmitrySpawn, IanDr,
     ZudidoGraveRobber, ZombieWalking, DozVasper, DrakulSkeleton, RobDigger, AlwinExecutioner, JustinPumpkin,
     MarlaMistress, RoseNurse, JustinJigsaw, MarlaGoth, SamGhostbuster, KatieReporter, SatoHaunted, HarryElf,
     BorisDwarf, JackWizard, JustinMonster, DmitryBadMinion = 40, DanielGoodMinion, DmitryDragon, IanLava,
     DickPrince, DozHula, AmyBelly, JackAquaman, CarloChef, DaveDeadGuy, RosenbergJaws, SatoNavy,
     TrishaParrot, DickFatman, ZudidoDrFreeze, AlisonSuperRatGirl, GitaPoison, DipaNeon, MiriamGrandma,
     ChrisRichDude, KatieBunny, HarryDealer, EllaVamp, JackFarmer, RayAndroid, GitaR1D1, AlienBlob, IanUsher,
     JustinDiamond, AlienEnderman, ZombieHero, DrakulMonster, SamMascot, CarloBully, ShaneAttendant,
     DanielHarassing, AmyIceCream, DaveRacer, RosenbergDrEvil, DozSuper, SatoLouis, DickHeroSpeed, JustinNerd,
     CarloHacker, KatieConsulting, DaveRepair, DozRobo, SatoCavity, GitaHygenist, HarrySilly, AlwinBugman,
     MiriamFlowerGirl, DipaBumblebee, HeatherDog, JackPigeon, DaveTourist, TrishaTeacher, AmyFish,
     DanielChoirboy, DozZeus, KatieAngel, ZodozCloud, DozDevil, ZodozReaper, SamAmish, MarlaJudge, DozRobotic,
     DozGrapefruit, DozSleepy, DozBurping, DozRulebook, ChrisBoss, MarkGameStudio, AmyOffice, DozMech,
     DozMother, DozBossy, EllaLadyJosephine, DmitryRich, DozTimo, JustinIceMonster)

ENUM(GlassesID, None = 0, SamFreaky = 7, RoseGamer, JustinLil, EastMonkey, IanScientist, DozGrandpa,
     RoseNurse, KatieReporter, HarryElf, JackWizard, JustinMonster, SamNerd, AmyBelly, CarloChef,
     ZudidoScubaHunter, RoseMermaid, EastAstronaut, ZudidoDrFreeze, AlisonSuperRatGirl, GitaPoison, ZodozDj,
     BorisSecurity, ChrisRichDude, HarryDealer, AlwinPitBoss, GitaR1D1, AmyIceCream, AmberBestMom, Amber8bit,
     RosenbergDrEvil, DickHeroSpeed, CarloHacker, KatieConsulting, DozRobo, RoseDentist, DmitryOrthodontist,
     HarrySilly, JackPigeon, HarrySalesman, ZodozCloud, RoseGoddess, TrishaEating, DozMech, JustinIceMonster)

ENUM(MouthID, None = 0, DozOffice, MarlaJudge = 6, JackStuckUp, HeatherGossip, SamFreaky, DaveLegal,
     RosenbergVP, ZudidoSecurity, ZodozGameshop, DanielRatty, CarloPunk, RoseGamer, JustinLil, AmberBossy,
     DickLaughing, AlisonChatty, IanUsher, EllaTourGuide, BorisSurvivor, RobBear, ShaneHunter, AlwinTribesman,
     GitaShaman, EastAstronaut, RayAnnoying, AmySales, ZombieWalking, MarlaWitch, DrakulSkeleton, EllaVamp,
     KatieReporter, HarryElf, MiriamMean, DipaMonster, TrishaParrot, SarahDancing, ChrisRichDude, AlienBlob)

// The tabs of the boss panel.
ENUM(BossCustomizationCategory, NewBoss, Skin, Hat, Hair, Beard, Eye, Glasses, Nose, Shoe, Mouth, Clothes)

// How far the player has come with a set boss.
ENUM(BossState, None = -1, Locked, Unlocked, Defeated)

// Whose voice cries out.
ENUM(BossVoiceID, Default = 1, Female1 = 2)

// What unlocks a set boss.
ENUM(BossUnlockRequirement, None, Weapon, WeaponCount, WeaponCategoryCount, Level, BossTrophy)

// What a boss battle pays.
ENUM(BossRewardType, None, WeaponPart, Diamonds, Coins, Hearts, BossTrophy)

// Sizes of the look sheet: 1024, 512 and 256 pixels.
ENUM(BossSizeLWF, Normal = 1, Small = 2, Tiny = 3)

// What magic can make of a boss.
ENUM(BossSpecialType, SNOWMAN, SKELETON, FROG, TINYBOSS, DUPLICATEBOSS)

// The kinds of lines that bosses say.
ENUM(BossTextID, None = 0, Notification, NeedMoreCash, OhNo, DeadComment, MadComment, Revived, NotDead,
     NoMoreRevive, WakeUp, Fart, Swear, StartUpComment, BuyHeart, ReviveMeFirst, Weapon = 15, Stage = 16,
     Intro = 17)

// The boss's voice clips.
ENUM(BossSound, None = 0, DieAww1 = 1, Ouch0 = 2, Ouch1 = 3, Ouch2 = 4, Ouch3 = 5, DamnYou = 6,
     UnrealisticOuch0 = 7, UnrealisticOuch1 = 8, ShortLaugh0 = 9, ShortLaugh1 = 10, LongLaugh = 11, Ah = 12,
     Possessed = 13, Sputter = 14, Whacked = 15, Puke = 16, Dizzy = 17, Fart1 = 18, Fart2 = 19, Fart3 = 20,
     Fart4 = 21, Fart5 = 22, Eating = 23, Ouch0_Unreal = 24, Ouch1_Unreal = 25, Ouch2_Unreal = 26,
     Ouch3_Unreal = 27)

// The faces that a boss can pull.
ENUM(BossExpression, Normal, Happy, Angry, Sad, Surprised, Taunt, Dizzy, Dead, Puke, Rage, Laugh, Dazzled,
     Hmm, Possessed, DumbDumb, Ehehe, Ouch, Chew, BossBattle)

// The clips of the boss's movie.
ENUM(BossAnimations, None = 0, Head = 1, BodySkin = 2, BodyClothes = 3, ArmLeftSkin = 4, ArmLeftClothes = 5,
     ArmRightSkin = 6, ArmRightClothes = 7, LegLeftSkin = 8, LegLeftClothes = 9, LegRightSkin = 10,
     LegRightClothes = 11, Stand = 12, NormalStart = 13, NormalLoop = 14, HappyStart = 15, HappyLoop = 16,
     AngryStart = 17, AngryLoop = 18, SadStart = 19, SadLoop = 20, SurprisedStart = 21, SurprisedLoop = 22,
     TauntStart = 23, TauntLoop = 24, DizzyStart = 25, DizzyLoop = 26, DeadStart = 27, DeadLoop = 28,
     PukeStart = 29, PukeLoop = 30, RageStart = 31, RageLoop = 32, LaughStart = 33, LaughLoop = 34,
     DazzledStart = 35, DazzledLoop = 36, HmmStart = 37, HmmLoop = 38, PossessedStart = 39,
     PossessedLoop = 40, DumbDumbStart = 41, DumbDumbLoop = 42, EheheStart = 43, EheheLoop = 44,
     OuchStart = 45, OuchLoop = 46, ChewStart = 47, ChewLoop = 48, Finisher = 49, BossBattleStart = 50,
     BossBattleLoop = 51)

// The pieces of a boss.
ENUM(BodyPartType, Head, Body, LeftHand, RightHand, LeftFoot, RightFoot, Special)

// What a hit leaves behind.
ENUM(WoundID, None, Bruise, Bandage, Cut, Burn, NoWound, Freeze, Swollen)

// What bosses bleed.
ENUM(BloodID, None, Red, Black, Rainbow, Zombie, Gear)
