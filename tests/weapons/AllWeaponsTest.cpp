#include <gmock/gmock.h>

#include <filesystem>
#include <numeric>

#include "boss/BossEnums.h"
#include "core/Hand.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/animation/Movie.h"
#include "platform/sound/SoundDevice.h"
#include "platform/sound/SoundSource.h"
#include "stages/content_10_30/GlassContainerScript.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/Armed.h"
#include "weapons/framework/WeaponCustomizationSprite.h"
#include "weapons/framework/WeaponModel.h"

namespace {

std::vector<WeaponID> AllWeapons() {
  std::vector<WeaponID> found;
  for (const WeaponID weapon : ValuesIn<WeaponID>()) {
    if (WeaponController::HasWeaponManagerPrefab(weapon)) found.push_back(weapon);
  }
  return found;
}

// Tells what the boss loses, and gives it back to him in every frame.
class Nurse : public Component {
 public:
  float hurt = 0;

  void OnAfterFrame() override {
    constexpr float PLENTY = 10000;  // more health than any weapon takes in a frame
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    if (boss == patient) hurt += PLENTY - boss->CurrentHP();
    patient = boss;
    boss->SetHP(PLENTY);
  }

 private:
  Ref<BossScript> patient;
};
REGISTER_COMPONENT(Nurse);

// A weapon in the whole game, used by a finger on the screen.
class WeaponInPlay : public testing::TestWithParam<WeaponID> {
 protected:
  // What the player does to hurt the boss, beginning at some place.
  using Way = void (WeaponInPlay::*)(const Vec3& place);
  static Way WayToUse(WeaponID weapon);
  static Way WayOf(NarratorMessageID hint);

  void Tap(const Vec3& place) {
    Press(place);
    hand.Lift();
  }
  void Hold(const Vec3& place) {
    Press(place);
    hand.Hold(2.5f);
    hand.Lift();
  }
  void HoldNearHim(const Vec3& place) { Hold(glm::mix(PlaceOfBoss(), place, 0.5f)); }
  void HoldOnHim(const Vec3&) { Hold(PlaceOfBoss()); }
  void TapHim(const Vec3&) { Tap(PlaceOfBoss()); }
  void TapAboveHim(const Vec3&) { Tap({PlaceOfBoss().x, 3, 0}); }
  void TapHereAndThere(const Vec3& place) {
    for (const Way tap : {&WeaponInPlay::Tap, &WeaponInPlay::TapHim, &WeaponInPlay::TapAboveHim}) {
      for (int i = 0; i < 2; ++i) {
        (this->*tap)(place);
        World::RunFor(1);
      }
    }
  }
  void ThrowAtHim(const Vec3& place) {
    const Vec3 way = PlaceOfBoss() - place;
    Press(place);
    for (float i = 1; i <= 6; ++i) Move(place + way * i / 8.0f);
    hand.Lift();
  }
  void PullBackAndLetGo(const Vec3& place) {
    const Vec3 start = glm::mix(PlaceOfBoss(), place, 0.4f);
    Press(start);
    for (float i = 1; i <= 6; ++i) Move(glm::mix(start, place, i / 6.0f));
    hand.Lift();
  }
  void DragThroughHim(const Vec3& place) {
    Press(place);
    Swing(PlaceOfBoss);
    hand.Lift();
  }
  void BeatHimWithIt(const Vec3& place) {
    Tap(place);
    World::RunFor(0.7f);
    DragThroughHim(PlaceOfMade(place));
  }
  // By the head, or the finger might get a chair before him.
  void TakeHim() { Press(Boss()->head->object->Position()); }
  void PullHimThrough(const Vec3&) {
    const Vec3 middle = PlaceOfBoss() * 0.4f;  // off the walls, where there is no way through
    for (const float side : {-1.5f, 1.5f}) {
      Tap(middle + Vec3(side, 0, 0));
      World::RunFor(0.5f);
    }
    TakeHim();
    Swing([=] { return middle; });
    hand.Lift();
  }
  void SetItOff(const Vec3& place) {
    const Vec3 him = PlaceOfBoss();
    const float side = place.x > him.x ? 1.6f : -1.6f;  // near, but not on his head
    const Vec3 near(him.x + side, glm::mix(him.y, place.y, 0.3f), 0);
    Tap(near);
    for (int i = 0; i < 10; ++i) {
      World::RunFor(0.2f);
      Tap(PlaceOfMade(near));
    }
    for (const auto& button :
         WeaponController::instance()->currentWeaponManager->object->GetAllBelow<Button>())
      hand.Tap(button);
  }
  void TapAgainAndAgain(const Vec3& place) {
    for (int i = 0; i < 70; ++i) {
      Tap(PlaceOfMade(place));
      World::RunFor(0.05f);
    }
  }
  void SendThroughHim(const Vec3&) {
    if (std::abs(PlaceOfBoss().x) > 6) {  // behind the barrels
      TakeHim();
      for (int i = 0; i < 30; ++i) Move({0, -2, 0});
      hand.Lift();
    }
    for (const Vec3& corner : {Vec3(5, -3, 0), Vec3(-5, 3, 0), Vec3(5, 3, 0), Vec3(-5, -3, 0)}) {
      Tap(corner);
      World::RunFor(1);
    }
  }

  void SetUp() override {
    StartGame();
    // These would take the finger, or the blow, that is meant for him: a helper whom he conjures up, and what
    // stands in his corner.
    ServerVarsModel::instance()->bossDuplicateChance = 0;
    World::Destroy(World::Find("TrashCan"));
    Log::ClearEntries();
    nurse = World::Create("Nurse")->Add<Nurse>();
    WeaponController::instance()->SelectWeapon(GetParam());
    World::RunFrame();
  }
  void TearDown() override { ExpectSilentLog(); }
  Ref<Nurse> nurse;
  const WeaponID another = GetParam() == WeaponID::Feather ? WeaponID::Pencil : WeaponID::Feather;

  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  static Vec3 PlaceOfBoss() { return Boss()->body->object->Position(); }
  static Vec3 AtHisSide() { return PlaceOfBoss() + Vec3(FreeSide() * 3.5f, 0.5f, 0); }
  static Vec3 HighUp() { return {PlaceOfBoss().x + FreeSide() * 2, 3, 0}; }
  static float FreeSide() { return PlaceOfBoss().x > 0 ? -1 : 1; }
  // Of what the weapon has made and a finger can touch.
  static Vec3 PlaceOfMade(const Vec3& otherwise) {
    for (const auto& made : World::FindAll<TouchableObject>()) {
      const auto weapon = made->object->GetAbove<WeaponScript>();
      if (!weapon || weapon->weaponID != GetParam()) continue;
      return made->object->GetBelow<Collider>()->WorldBounds().Center();
    }
    return otherwise;
  }

  // A finger gets anywhere on the screen, or it would not reach him in a corner. But it does not come down on
  // the buttons along the upper edges.
  void Press(const Vec3& place) { hand.Press(OnGlass(place, place.y < 0 ? 0.01f : 0.1f)); }
  void Move(const Vec3& place) { hand.MoveTo(OnGlass(place, 0.01f), Clock::FRAME); }
  void Swing(const std::function<Vec3()>& middle) {
    for (float t = 0; t < 3; t += Clock::FRAME) Move(middle() + Vec3(2.5f * std::sin(8 * t), 0, 0));
  }

  Way way = WayToUse(GetParam());

  // Another weapon has weakened him, and the player is asked for a knock-out with this one.
  ObjectiveModel::Objective AskForKnockOut() {
    PlayerModel::instance()->level = VNConst::LEVEL_UNLOCK_OBJECTIVES;
    const auto objective = std::make_shared<ObjectiveInfo>();
    objective->objectiveID = ObjectiveID::obWeaponKill1;
    objective->objectiveCategory = ObjectiveCategory::WeaponKill;
    objective->weapon = GetParam();
    ObjectiveModel::instance()->objectiveA = objective;
    Weaken(50);
    return objective;
  }
  void Weaken(float health) {
    nurse->SetEnabled(false);
    Boss()->SetHP(health + 1);
    Boss()->AttackBoss(1, 0, WoundID::NoWound, another, Boss()->head, BossActionStateID::Ouch);
  }

  // But for what is in hand, and money on its way to the player.
  static void ExpectNothingLeft() {
    for (const auto& weapon : World::FindAll<WeaponScript>()) {
      if (weapon->weaponID != GetParam() || weapon->object->Get<DroppedItem>()) continue;
      EXPECT_TRUE(weapon->object->GetAbove<WeaponManager>()) << weapon->object->Name() << " stays";
    }
  }

  // What each use costs him, on a tidied stage. One that misses is repeated for a while.
  std::vector<float> UseAt(Vec3 (*place)(), int times) {
    WeaponController::instance()->ResetWeapons();
    World::RunFrame();
    ExpectNothingLeft();
    BossController::instance()->ResetBoss(Boss());
    World::RunFor(1);
    std::vector<float> harm;
    for (int i = 0; i < times; ++i) {
      Boss()->ReviveBoss();  // the use before would have beaten him, and then he gets up in one piece
      World::RunFrame();
      nurse->hurt = 0;
      for (const float end = Clock::Time() + 12; nurse->hurt < 1 && Clock::Time() < end;) {
        (this->*way)(place());
        World::RunFor(1);
      }
      harm.push_back(nurse->hurt);
    }
    return harm;
  }

 private:
  static Vec3 OnGlass(const Vec3& place, float edge) {
    const Vec2 pixel(Camera::Main()->WorldToScreen(place));
    return Camera::Main()->ScreenToWorld(
        glm::clamp(pixel, Window::Size() * edge, Window::Size() * (1 - edge)));
  }

  Hand hand;
};

float Sum(const std::vector<float>& numbers, size_t from, size_t to) {
  return std::accumulate(numbers.begin() + from, numbers.begin() + to, 0.0f);
}

TEST_P(WeaponInPlay, HurtsAgainAndAgainAndFromEverywhere) {
  const std::vector<float> harm = UseAt(AtHisSide, 10);
  EXPECT_LE(std::ranges::count_if(harm, [](float each) { return each < 1; }), 4)
      << testing::PrintToString(harm);
  EXPECT_GT(Sum(harm, 5, 10), Sum(harm, 0, 5) / 8) << testing::PrintToString(harm);

  WeaponModel::instance()->BoughtThoughPanel(GetParam());
  WeaponModel::instance()->UpgradeThoughPanel(GetParam());
  const auto nearWall = [] { return Vec3(FreeSide() * 6.5f, -1.5f, 0); };
  EXPECT_GT(Sum(UseAt(nearWall, 3), 0, 3), 0) << "near a wall";
  EXPECT_GT(Sum(UseAt(HighUp, 3), 0, 3), 0) << "high up";
}

// Nobody keeps a weapon that does nothing when it is used as he was told.
TEST_P(WeaponInPlay, HurtsInTheWayThatItsHintTells) {
  const NarratorMessageID hint = NarratorModel::instance()->GetWeaponHint(GetParam());
  if (hint == NarratorMessageID::None) return;
  way = WayOf(hint);
  const std::vector<float> harm = UseAt(AtHisSide, 3);
  EXPECT_GT(Sum(harm, 0, 3), 5) << ToName(hint);
}

// He presses them on the boss himself, whom the finger takes, too.
class WeaponHeldToHim : public WeaponInPlay {};

TEST_P(WeaponHeldToHim, HurtsHimAndTakesHimAlong) {
  World::RunFor(1);
  const Vec3 place = Boss()->head->object->Position();
  TakeHim();
  for (float t = 0; t < 3; t += Clock::FRAME) Move(place);
  EXPECT_GT(nurse->hurt, 3);
  EXPECT_TRUE(Boss()->IsBeingDragged());
  if (Boss()->head->bodyPartSevered) return;  // a saw may do that
  EXPECT_LT(glm::distance(Boss()->head->object->Position(), PlaceOfBoss()), 2) << "in one piece";
}

// However fast the player taps, what takes its time has to get it.
class WeaponTapped : public WeaponInPlay {};

TEST_P(WeaponTapped, DoesItsWorkAtAnySpeed) {
  // What comes of it, where a hit is not all.
  static const std::map<WeaponID, std::string> traces{
      {WeaponID::Blowfish, "BlowfishSpikeWeaponPrefab(Clone)"},
      {WeaponID::CornBomb, "Explosion(Clone)"},
      {WeaponID::FrogMagic, "FrogBossPrefab(Clone)"},
  };
  const auto trace = traces.find(GetParam());
  float calm = 0;
  for (const float pause : {1.2f, 0.4f, 0.05f}) {
    WeaponController::instance()->ResetWeapons();
    nurse->hurt = 0;
    bool isDone = false;
    for (const float end = Clock::Time() + 12; Clock::Time() < end;) {
      Tap(AtHisSide());
      World::RunFor(pause);
      isDone |= trace != traces.end() && World::Find(trace->second);
    }
    if (calm == 0) calm = nurse->hurt;
    if (trace == traces.end()) isDone = nurse->hurt > calm / 8;
    EXPECT_TRUE(isDone) << "every " << pause << " seconds: " << nurse->hurt << " of " << calm;
  }
}

// What acts by itself makes room for the next when it has done its work, has been pushed over or flies off.
class WeaponRelieved : public WeaponInPlay {};

TEST_P(WeaponRelieved, NeverLeavesThePlayerWithNothing) {
  float lastHit = Clock::Time(), longest = 0;
  for (const float end = lastHit + 50; Clock::Time() < end; World::RunFor(0.4f)) {
    Tap(AtHisSide());
    if (std::exchange(nurse->hurt, 0.0f) > 0) lastHit = Clock::Time();
    longest = std::max(longest, Clock::Time() - lastHit);
  }
  EXPECT_LT(longest, 8);
}

class WeaponOnTablet : public WeaponInPlay {
 protected:
  void SetUp() override {
    Window::SetSize(1024, 768);
    WeaponInPlay::SetUp();
  }
};

// By a player in a hurry, who has put it away and taken it up again, and leaves it no time between two uses.
TEST_P(WeaponOnTablet, KnocksHimOutFromHighUpAndGetsTheCredit) {
  WeaponController::instance()->SelectWeapon(another);
  World::RunFor(0.5f);
  WeaponController::instance()->SelectWeapon(GetParam());
  const auto objective = AskForKnockOut();
  for (const float end = Clock::Time() + 90; !objective->isCollectable() && Clock::Time() < end;) {
    (this->*way)(HighUp());
    World::RunFor(0.1f);
  }
  EXPECT_TRUE(objective->isCollectable()) << Boss()->CurrentHP();
}

// All that would hurt him breaks the glass in which he floats.
class WeaponAtGlass : public WeaponInPlay {
 protected:
  void SetUp() override {
    WeaponInPlay::SetUp();
    StageController::instance()->LoadStage(StageID::Stage18, nullptr);
    const auto stage = StageController::instance()->currentStage;
    stage->ShowFeature(0, true, false);
    glass = stage->object->Child("Teleport/Glass1")->Get<GlassContainerScript>();
    WeaponController::instance()->SelectWeapon(GetParam());
    World::RunFrame();
    glass->ShowBoss(Boss());
    World::RunFor(5);
  }
  Ref<GlassContainerScript> glass;
};

TEST_P(WeaponAtGlass, FreesTheBoss) {
  for (int i = 0; i < 5; ++i) {  // so it comes down
    Tap(glass->object->Position());
    World::RunFor(0.4f);
  }
  glass->totalCount = 1000;  // as many taps again would break it without the weapon
  for (const float end = Clock::Time() + 60; glass->HasBoss() && Clock::Time() < end;) {
    (this->*way)(AtHisSide());
    World::RunFor(0.5f);
  }
  EXPECT_FALSE(glass->HasBoss());
}

// What was let loose hits him when the player has another weapon in hand.
class WeaponLeftAtWork : public WeaponInPlay {};

TEST_P(WeaponLeftAtWork, GetsTheCredit) {
  const auto objective = AskForKnockOut();
  for (int i = 0; i < 10 && !objective->isCollectable(); ++i) {
    WeaponController::instance()->SelectWeapon(GetParam());
    nurse->SetEnabled(true);
    (this->*way)(AtHisSide());
    WeaponController::instance()->SelectWeapon(another);
    Weaken(5);
    World::RunFor(7);
  }
  EXPECT_TRUE(objective->isCollectable()) << Boss()->CurrentHP();
}

WeaponInPlay::Way WeaponInPlay::WayOf(NarratorMessageID hint) {
  using enum NarratorMessageID;
  using Play = WeaponInPlay;
  static const std::map<NarratorMessageID, Way> ways{
      {IntroEggs, &Play::ThrowAtHim},
      {IntroPlates, &Play::ThrowAtHim},
      {IntroGrenade, &Play::ThrowAtHim},
      {IntroAimWeapon, &Play::ThrowAtHim},
      {IntroSilverBlade, &Play::BeatHimWithIt},
      {IntroGuns, &Play::Hold},
      {IntroFPSWeapon, &Play::HoldOnHim},
      {IntroFPSMelee, &Play::TapHim},
      {IntroTapAgain, &Play::TapAgainAndAgain},
      {IntroCannon, &Play::TapHim},
      {IntroTapToCreate, &Play::TapHereAndThere},
      {IntroTapAndHold, &Play::PullBackAndLetGo},
      {IntroMeleeWeapon, &Play::BeatHimWithIt},
      {IntroExactoKnife, &Play::DragThroughHim},
      {IntroSlashWeapon, &Play::DragThroughHim},
  };
  return ways.at(hint);
}

WeaponInPlay::Way WeaponInPlay::WayToUse(WeaponID weapon) {
  using enum WeaponID;
  using Play = WeaponInPlay;
  static const std::vector<std::pair<Way, std::set<WeaponID>>> ways{
      {&Play::Hold, {BeamGun, DiarrheaGun, GDaddy, Lightbulb, MAC11, MP5, Nuke, P90, Uzi}},
      {&Play::TapHim,
       {AK74U, Cannon, DuelShot, FountainAttack, FPS, FPSGrenadeLauncher, FPSHamsterGun, FPSStationaryGun,
        FPSSwatter, JavelinLauncher, Magnum, Mech, Paintball, PoopOnStick, SelfieStick, SniperRifle,
        SplatoonGun, SportBalls, WaltherP38}},
      {&Play::ThrowAtHim,
       {AirStrike, ArrowStorm, DankMemes, Dessert, Fart, Flashbang, FuseBomb, GiantBuddha, Hadoken, Landmine,
        Monkey, SamuraiSword, SlowMissile, StickyBomb}},
      {&Play::TapAboveHim, {DeliveryDrone, Dynamite, Thwomp}},
      {&Play::DragThroughHim,
       {BeanSoup, Brander, BuzzSaw, Chainsaw, ChainsawGrenadeLauncher, Dagger, Drill, DubstepGun, Feather,
        MakeItRain, RCHomingPlane, SlapWheel}},
      {&Play::BeatHimWithIt,
       {BarrelHammer, Bee, ButcherKnife, CloudSword, CornBomb, Crowbar, EnergySword, FireSword, FireballSword,
        HandAxe, Machete, MagicWand, MedievalDagger, Plank, Scythe, VikingAxe, Wiimote}},
      {&Play::HoldNearHim, {Stickers, Whip}},
      {&Play::PullBackAndLetGo, {FlyingBird}},
      {&Play::SetItOff, {C4}},
      {&Play::TapAgainAndAgain, {Cloud, ExplodingWhale}},
      {&Play::SendThroughHim, {DKBarrels}},
      {&Play::PullHimThrough, {LaserGrid}},
  };
  const auto found = std::ranges::find_if(ways, [&](const auto& way) { return way.second.contains(weapon); });
  return found == ways.end() ? &Play::Tap : found->first;
}

std::string NameOf(const testing::TestParamInfo<WeaponID>& info) {
  return ToName(info.param);
}
INSTANTIATE_TEST_SUITE_P(All, WeaponInPlay, testing::ValuesIn(AllWeapons()), NameOf);
INSTANTIATE_TEST_SUITE_P(All, WeaponOnTablet, testing::ValuesIn(AllWeapons()), NameOf);
std::vector<WeaponID> WeaponsForGlass() {
  std::vector<WeaponID> found = AllWeapons();
  // The one waits at his feet, and he has to be pulled through the other.
  std::erase_if(found,
                [](WeaponID weapon) { return weapon == WeaponID::Spider || weapon == WeaponID::LaserGrid; });
  return found;
}
INSTANTIATE_TEST_SUITE_P(All, WeaponAtGlass, testing::ValuesIn(WeaponsForGlass()), NameOf);

using enum WeaponID;
INSTANTIATE_TEST_SUITE_P(All, WeaponHeldToHim,
                         testing::Values(Brander, BuzzSaw, Chainsaw, ChainsawGrenadeLauncher, Dagger, Drill,
                                         Feather, SamuraiSword, SlapWheel, Whip),
                         NameOf);

INSTANTIATE_TEST_SUITE_P(All, WeaponLeftAtWork,
                         testing::Values(AttackDrone, AutoTurret, BeanStalk, Bee, BrainLeech, C4,
                                         DanglingSpider, DeliveryDrone, Fireball, FlyingBird, FuseBomb,
                                         GasGrenade, Grenade, HomingChicken, HomingMissile, LaserGrid,
                                         MarioPlant, MiniBombs, Molotov, Mosquito, Parasite, PoopMonkey,
                                         Scythe, Spider, StickFighter, StickyBomb, TimeBomb, ToySoldier, UFO),
                         NameOf);

INSTANTIATE_TEST_SUITE_P(All, WeaponTapped,
                         testing::Values(AttackDrone, Banana, BeanStalk, Blowfish, Boombox, BrainLeech,
                                         Caltrops, CaptShield, Coin, CornBomb, Crow, DanglingSpider, Dynamite,
                                         Fireball, Flashbang, FluVirus, FrogMagic, FuseBomb, GasGrenade,
                                         GlowingDisc, Grenade, Hadoken, HomingChicken, HomingMissile,
                                         Landmine, MarioPlant, MiniBombs, Mosquito, Parasite, Pineapple,
                                         PoopMonkey, PropaneTank, RCHomingPlane, ShockGrenade, Shuriken,
                                         SlowMissile, SodaPop, Spider, StickFighter, StickyBomb, TimeBomb,
                                         Watermelon),
                         NameOf);

INSTANTIATE_TEST_SUITE_P(All, WeaponRelieved,
                         testing::Values(Blowfish, DanglingSpider, FlyingPenguin, MarioPlant, Mosquito,
                                         Spider, StickFighter, ToySoldier),
                         NameOf);

class EveryWeapon : public Armed {
 protected:
  // Magic may have put another in his place.
  Vec3 PlaceOfBoss() {
    boss = bosses->GetLocalBoss();
    return boss->body->object->Position();
  }
  // Shoots, throws, pulls back like a sling, or makes something and swings it to and fro. Some have to be
  // aimed at him, or rubbed against him.
  void Use(float seconds, bool rubs) {
    boss = bosses->GetLocalBoss();
    const Vec3 head = boss->head->object->Position();
    const Vec3 away(head.x > 0 ? -1 : 1, 0, 0);
    Vec3 place = rubs ? head : head + away * 4.0f;
    Press(place, 0.4f);
    if (!rubs) KeepDown(place += away * 2.0f, 0.2f);
    for (float t = 0; rubs && t < seconds; t += Clock::FRAME) {
      KeepDown(PlaceOfBoss() + Vec3(std::sin(8 * t), 0, 0), Clock::FRAME);
    }
    Touch(TouchType::Ended, place);
    World::RunFor(0.6f);
    for (const auto& button : controller->currentWeaponManager->object->GetAllBelow<Button>())
      button->Click();
    for (const auto& tool : World::FindAll<DraggableObject>()) {
      if (!tool->object->Get<WeaponScript>()) continue;
      tool->TouchAction(0, TouchType::Began, tool->object->Position());
      for (float t = 0; tool && t < seconds; t += Clock::FRAME) {
        tool->TouchAction(0, TouchType::Moved, PlaceOfBoss() + Vec3(3 * std::sin(8 * t), 0, 0));
        World::RunFrame();
      }
      if (tool) tool->TouchAction(0, TouchType::Ended, Vec3(0));
      return;
    }
    // Some want to be tapped before they do anything.
    for (float t = 0; t < seconds; t += 0.2f) {
      for (const auto& skin : World::FindAll<TouchableObject>()) {
        if (!skin->object->GetAbove<WeaponScript>()) continue;
        skin->TouchAction(0, TouchType::Began, skin->object->Position());
        skin->TouchAction(0, TouchType::Ended, skin->object->Position());
      }
      World::RunFor(0.2f);
    }
  }
};

// Compares the boss's voice with all else that plays while he cries.
class Hearing : public Component {
 public:
  void OnAfterFrame() override {
    double cry = 0, rest = 0;
    for (const Ref<SoundSource>& source : World::FindAll<SoundSource>()) {
      if (!source->IsPlaying()) continue;
      (source->group == voices ? cry : rest) += Power(*source);
      const bool isNew = begun.insert(source->Id()).second;
      if (isNew && source->volume > 0 && source->Loudness() == 0) unheard.insert(source->clip->Name());
    }
    if (cry < 1e-5) return;
    ++cries;
    heard += cry > rest / 4;  // 6 dB less is still well heard
  }
  int cries = 0, heard = 0;
  std::set<std::string> unheard;  // what began out of earshot

 private:
  double Power(const SoundSource& source) {
    std::vector<int16_t>& samples = known[source.clip.get()];
    if (samples.empty()) samples = source.clip->Samples();
    const size_t start = source.SamplePosition(), length = source.clip->SampleRate() / 60;
    double sum = 0;
    for (size_t i = start; i < std::min(start + length, samples.size()); ++i)
      sum += std::pow(samples[i] / 32768.0, 2);
    return sum / length * std::pow(source.Loudness(), 2);
  }

  std::set<int> begun;
  std::map<const SoundClip*, std::vector<int16_t>> known;
  const std::shared_ptr<SoundGroup> voices = SoundGroup::Load("Players");
};
REGISTER_COMPONENT(Hearing);

class WeaponSound : public EveryWeapon, public testing::WithParamInterface<WeaponID> {
 protected:
  void SetUp() override { ASSERT_TRUE(SoundDevice::OpenRecorder()); }
  void TearDown() override {
    SoundDevice::Close();
    EveryWeapon::TearDown();
  }
  void SetVolume(SoundLevel level) {
    AudioController::instance()->ResetUISound(level, level);
    World::RunFor(1.1f);
    SoundDevice::TakeRecording();
  }
  // Since the last look.
  static float Loudest() {
    float peak = 0;
    for (const float sample : SoundDevice::TakeRecording()) peak = std::max(peak, std::abs(sample));
    return peak;
  }
};

TEST_P(WeaponSound, LeavesRoomForTheBossAndIsSilentWhenMuted) {
  SetVolume(SoundLevel::Medium);
  Take(GetParam());
  const Ref<Hearing> hearing = World::Create("Ears")->Add<Hearing>();
  for (const bool rubs : {false, true}) Use(1, rubs);
  EXPECT_LT(Loudest(), 1);
  EXPECT_GE(hearing->heard, hearing->cries / 3);
  EXPECT_THAT(hearing->unheard, testing::IsEmpty());

  SetVolume(SoundLevel::Mute);
  Use(1, false);
  EXPECT_EQ(Loudest(), 0);
}
INSTANTIATE_TEST_SUITE_P(All, WeaponSound, testing::ValuesIn(AllWeapons()), NameOf);

// What the player buys for a weapon has to show on it.
TEST_F(EveryWeapon, WearsItsSkin) {
  const auto isPainted = [](const Ref<SceneObject>& object) {
    return std::ranges::any_of(WeaponCustomizationSprite::FindAll(*object), [](const auto& layer) {
      const Ref<Movie> movie = layer->object->template Get<Movie>();
      const Ref<Renderer> renderer =
          movie ? movie->Renderer().template As<Renderer>() : layer->object->template Get<Renderer>();
      return renderer && renderer->visible && renderer->SharedMaterial()->TextureOf("_MainTex2");
    });
  };
  for (const WeaponID weapon : AllWeapons()) {
    if (!WeaponModel::instance()->IsCustomizable(weapon)) continue;
    const auto manager = Take(weapon);
    manager->ApplyCustomization(WeaponCustomizationID::ColourGold);
    // Some are there while the finger is down, others when it is lifted.
    bool shows = isPainted(manager->object);
    const auto look = [&] {
      for (const auto& made : InPlay()) shows |= made->weaponID == weapon && isPainted(made->object);
    };
    Press(leftOfBoss, 0.2f);
    look();
    Touch(TouchType::Ended, leftOfBoss);
    look();
    EXPECT_TRUE(shows) << ToName(weapon);
    controller->ResetWeapons();
  }
}

}  // namespace
