// A can that bursts, and the soup that the boss may eat, with consequences.
#include "boss/BodyPartKinds.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponScript.h"

class CanSoupWeaponScript : public WeaponScript {
 public:
  Prefabs brokenPiecesPrefabs;
  TEMPLATE_FIELDS(WeaponScript, brokenPiecesPrefabs)

  void DestroyWeapon() override {
    // The pieces come with the first destruction only, and not while the game quits, when copies
    // would be put into a world that is being torn down.
    if (!isDestroyed && !World::IsQuitting()) {
      for (const auto& prefab : brokenPiecesPrefabs) {
        const Ref<SceneObject> piece = World::Copy(prefab, object->Position());
        LetLoose(piece, 0);
        // Up, rolled by a random angle, gives a direction in the plane of the picture, so each
        // piece flies its own way at a speed of 10 to 20 whatever its mass.
        const Vec3 direction = Random::Roll() * Vec3(0, 1, 0);
        piece->Get<Rigidbody>()->AddForce(direction * Random::Range(10.0f, 20.0f), ForceMode::VelocityChange);
      }
    }
    WeaponScript::DestroyWeapon();
  }
};
REGISTER_COMPONENT(CanSoupWeaponScript);

class CanSoupRemainScript : public Component {
 public:
  Ref<Sprite> sprite;
  float eatSoupChance = 0.3f;
  float destroyTime = 3, gotEatenTime = 2;
  Ref<SceneObject> fartPSPrefab;
  int fartsMin = 3, fartsMax = 4;
  float fartWaitTimeMin = 0.5f, fartWaitTimeMax = 1.5f;
  float fartForce = 20;
  TEMPLATE_FIELDS(Component, sprite, eatSoupChance, destroyTime, gotEatenTime, fartPSPrefab, fartsMin,
                  fartsMax, fartWaitTimeMin, fartWaitTimeMax, fartForce)

  void OnCreate() override {
    if (Random::Chance(0.5)) sprite->SetSprite("CanSoupRemain2");
    // The lot is drawn once, at birth: by default three in ten wait 2 seconds to be eaten, the
    // others vanish after 3.
    if (Random::Chance(eatSoupChance)) {
      CallLater(CALL(EatSoup), gotEatenTime);
    } else {
      World::Destroy(object, destroyTime);
    }
  }
  void EatSoup() {
    // The boss is looked up only now, through the body part above this object. Soup that hangs on
    // no boss by this time just disappears.
    const Ref<BodyPart> bodyPart = object->GetAbove<BodyPart>();
    boss = bodyPart ? bodyPart->bossScript : nullptr;
    if (!boss) return World::Destroy(object);
    boss->PlayExpression(BossExpression::Chew, 0.5f, BossSound::Eating, true);
    // The count is shared by all the soup there is. Four helpings are simply removed, the fifth
    // sets the count back to 0 and goes on to the sequence.
    if (++eatCount < eatCountToFart) return World::Destroy(object);
    eatCount = 0;
    // Hidden instead of destroyed, because the routine runs on this component and removes the
    // object itself at its end.
    sprite->visible = false;
    StartRoutine("FartSequence", FartSequence());
  }
  Routine FartSequence() {
    co_await Seconds(3);
    // The boss is checked again before each round, since he may die or vanish during the wait.
    for (int left = Random::Range(fartsMin, fartsMax + 1); left > 0 && boss && !boss->IsDead(); --left) {
      Fart();
      co_await Seconds(Random::Range(fartWaitTimeMin, fartWaitTimeMax));
    }
    World::Destroy(object);
  }
  void Fart() {
    const Vec3 place = boss->body->object->Position();
    World::Copy(fartPSPrefab, {place.x, place.y - 0.3f, VNConst::WEAPON_FRONT_PS_Z});
    boss->PlayExpression(BossExpression::Surprised, fartWaitTimeMin, BossSound::Fart4, false);
    boss->body->AddForce({0, fartForce, 0}, ForceMode::VelocityChange);
  }

 private:
  static constexpr int eatCountToFart = 5;
  static inline int eatCount = 0;  // over all bosses

  Ref<BossScript> boss;
};
REGISTER_COMPONENT(CanSoupRemainScript);
