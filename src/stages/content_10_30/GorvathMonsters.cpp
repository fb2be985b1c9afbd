// The monsters of the old games: three behind a screen to tap at, and one that stands on the stage and spits.
#include "boss/BodyPart.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// A touch on the button goes through Touched to Tap, which either wears the monster down with
// another attack clip or lets it die. Clip names are built from currentMonster, so whatever
// changes that number also decides whose picture the next clip shows.
class GorvathsGameScript : public Component {
 public:
  Ref<LWFSprite> gorvathsLWF;
  Ref<TouchableObject> button;
  Vec3 buttonUpPosition{0}, buttonDownPosition{0};
  TEMPLATE_FIELDS(Component, gorvathsLWF, button, buttonUpPosition, buttonDownPosition)

  void OnFirstFrame() override {
    if (button) {
      button->touchEventDelegate.Subscribe(this, &GorvathsGameScript::Touched);
      button->object->SetLocalPosition(buttonUpPosition);
    }
    // The upper bound is left out, so this gives 1 or 2, which GetNewMonster turns into 3 or 1
    // straight away.
    currentMonster = Random::Range(1, MONSTERS);  // never the second at first
    GetNewMonster();
    gorvathsLWF->PlayAnimation(Clip("_Idle"), LWFAnimationClipType::Loop, 0);
  }

 private:
  static constexpr int MONSTERS = 3, ATTACKS = 5;

  std::string Clip(const std::string& act) const { return "Enemy" + std::to_string(currentMonster) + act; }
  void GetNewMonster() {
    // Goes two places round the ring of three: 1 gives 3, 3 gives 2 and 2 gives 1. The same
    // monster therefore never comes twice running.
    currentMonster = (currentMonster + 1) % MONSTERS + 1;
    monsterDamage = Random::Range(10, 15);
  }
  void Touched(int, TouchType iTouchType, Vec3) {
    if (iTouchType == TouchType::Began) Tap();
    // A moving finger leaves the button as it is. Began presses it down, and any other kind of
    // touch event lets it up again.
    if (iTouchType != TouchType::Moved) {
      button->object->SetLocalPosition(iTouchType == TouchType::Began ? buttonDownPosition
                                                                      : buttonUpPosition);
    }
  }
  void Tap() {
    // Taps are ignored while one is dying, so its clip plays out and the next monster loses
    // nothing before it is seen.
    if (gorvathsLWF->currentAnimation() == "Death") return;
    // The idle clip queued by the tap before may still be waiting, and it has to make room for the
    // new attack.
    gorvathsLWF->ClearQueue();
    if (--monsterDamage <= 0) {
      // The successor is chosen before anything is queued, so the idle clip that follows the death
      // is already his. "Death" itself carries no number and serves for all three.
      GetNewMonster();
      gorvathsLWF->PlayAnimation("Death", LWFAnimationClipType::PlayOnce, 0);
    } else {
      // From the starting value 5 this runs through 2, 4, 1, 3, 5 and round again, so five attacks
      // in a row show five different clips.
      currentAttack = (currentAttack + 1) % ATTACKS + 1;
      gorvathsLWF->PlayAnimation(Clip("_Attack" + std::to_string(currentAttack)),
                                 LWFAnimationClipType::PlayOnce, 0);
    }
    gorvathsLWF->QueueAnimation(Clip("_Idle"), LWFAnimationClipType::Loop, 0);
  }

  int currentMonster = 1, currentAttack = ATTACKS;
  int monsterDamage = 0;  // taps until it dies
};
REGISTER_COMPONENT(GorvathsGameScript);

// Flies out of the monster's mouth instead of popping up.
class GorvathDroppedCoin : public DroppedCoin {
 protected:
  float minX() const override { return 15; }
  float maxX() const override { return 25; }
  float minY() const override { return 0; }
  float maxY() const override { return 0; }
};
REGISTER_COMPONENT(GorvathDroppedCoin);

class GorvathsMonsterWeaponScript : public WeaponScript {
 public:
  std::vector<Ref<SceneObject>> inkPrefabs;
  Vec3 startScale{0.3f}, endScale{1};
  Ref<SceneObject> inkPS;
  TEMPLATE_FIELDS(WeaponScript, inkPrefabs, startScale, endScale, inkPS)

  void InitWeapon(int weaponLevel) override {
    WeaponScript::InitWeapon(weaponLevel);
    Tween::Scale(object, startScale, endScale, {.duration = 1});
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // The base class decides whether the boss was hit at all. Without a hit there is no ink.
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    const auto stage = StageController::instance();
    const auto ink =
        stage->CreateManagedPS(Random::Pick(inkPrefabs), position, Roll(Random::Range(-360.0f, 360.0f)));
    // The hit has already counted, so it is still reported when no blot could be made.
    if (!ink) return true;
    ink->SetLocalScale(Vec3(Random::Range(0.3f, 0.6f)));
    // Attached to the part that was hit, so the blot goes along with it when the boss moves.
    bodyPart->AttachGameObject(ink, true);
    stage->CreateManagedPS(inkPS, explosionPSInFrontOfBoss ? AtDepth(position, -1) : position, Roll(0));
    return true;
  }
};
REGISTER_COMPONENT(GorvathsMonsterWeaponScript);

class GorvathsMonsterScript : public Component {
 public:
  Ref<SceneObject> spitPosition, spitWeaponPrefab, spitCoinPrefab;
  float launchForce = 100;
  Ref<SceneObject> monsterHead, monsterArm1, monsterArm2;
  Vec3 HeadBackRotation{0, 0, 21.8f};
  TEMPLATE_FIELDS(Component, spitPosition, spitWeaponPrefab, spitCoinPrefab, launchForce, monsterHead,
                  monsterArm1, monsterArm2, HeadBackRotation)

  void OnFirstFrame() override {
    StartRoutine("SpitNowAndThen", SpitNowAndThen());
    StartRoutine("MoveArms", MoveArms());
  }

 private:
  Routine MoveArms() {
    // The arms turn in opposite directions, 20 degrees to either side. The wait is as long as the
    // turn, so a new turn begins when the last has ended.
    for (float angle = 20;; angle = -angle) {
      Tween::TurnTo(monsterArm1, {0, 0, angle}, {.duration = 2});
      Tween::TurnTo(monsterArm2, {0, 0, -angle}, {.duration = 2});
      co_await Seconds(2);
    }
  }
  Routine SpitNowAndThen() {
    for (;;) {
      co_await Seconds(Random::Range(20.0f, 30.0f));
      // The head leans back for a second and snaps forward in a tenth of one. The spit comes after
      // that, so it leaves with the head at rest at 0.
      Tween::TurnTo(monsterHead, HeadBackRotation, {.duration = 1});
      co_await Seconds(1);
      Tween::TurnTo(monsterHead, Vec3(0), {.duration = 0.1f});
      co_await Seconds(0.1f);
      Random::Chance(0.2) ? SpitCoin() : SpitWeapon();
    }
  }
  void SpitCoin() {
    World::Copy(spitCoinPrefab)->Get<DroppedItem>()->Initialize(Flat(spitPosition->Position()), 1);
  }
  void SpitWeapon() {
    const auto blob = StageWeapons::Make(spitWeaponPrefab, spitPosition->Position());
    // Make can come back empty, and then there is nothing to push.
    if (blob) blob->object->Get<Rigidbody>()->AddForce({launchForce, 0, 0});
  }
};
REGISTER_COMPONENT(GorvathsMonsterScript);

}  // namespace
