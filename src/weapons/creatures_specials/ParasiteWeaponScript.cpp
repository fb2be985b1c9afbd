/*
 * Gives the creature two ways to go, and the first thing it touches decides between them. A body
 * part leads to GetEatenByBoss, which hides it inside the head or the body until PopoutParasite
 * shows it again and deals the hit. A wall sets isWalking, which stays set, and starts
 * WalkAroundScreen; from then on a foot crushes it and other body parts do nothing. The contact
 * handlers keep isOnGround up to date, and the walking routine reads it before each step.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/WeaponScript.h"

// The boss swallows it, and it comes out again elsewhere. One that misses him creeps about on the floor.
class ParasiteWeaponScript : public WeaponScript {
 public:
  Ref<LWFSprite> lwfSprite;
  std::vector<std::string> animations{"Worm1Enter", "Worm2Enter", "Worm3Enter"};
  TEMPLATE_FIELDS(WeaponScript, lwfSprite, animations)

  void OnCreate() override {
    WeaponScript::OnCreate();
    rigidbody = object->Get<Rigidbody>();
    lwfSprite->animationCompleteDelegate.Subscribe(
        this, [this](const std::string& name) { LWFAnimationComplete(name); });
    StartRoutine("StartAnimation", StartAnimation());
  }
  void OnContactStart(const Contact& contact) override {
    const Ref<SceneObject> other = contact.OtherObject();
    if (other->tag == VNConst::TAG_BODY_PART) {
      MeetBoss(other->Get<BodyPart>(), other->GetAbove<BossScript>());
    } else if (other->tag == VNConst::TAG_WALL) {
      // Noted ahead of the early return, because a worm that already walks and was lifted off must
      // learn that it is down again.
      if (WallScript::IdOf(*other) == WallID::Bottom) isOnGround = true;
      // A second wall must not start a second walking routine.
      if (isWalking) return;
      isWalking = true;
      StartRoutine("WalkAroundScreen", WalkAroundScreen());
    } else if (contact.Speed() >= collisionOtherVelocity && !contact.points.empty()) {
      CollideOther(contact.other, contact.points.front().position);
    }
  }
  void OnContactEnd(const Contact& contact) override {
    if (WallScript::IdOf(*contact.OtherObject()) == WallID::Bottom) isOnGround = false;
  }

  void GetEatenByBoss(Ref<BossScript> boss) {
    const auto isThere = [](bool there, const char* what) {
      if (!there) Log::Error("{} is NULL. Parasite weapon scrit", what);
      return there;
    };
    if (!isThere(bool(boss), "Boss") || !isThere(bool(collider), "collider") ||
        !isThere(bool(rigidbody), "Rigidbody")) {
      return;
    }
    const bool inHead = Random::Chance(0.5);
    const Vec3 reach =
        inHead ? Vec3(0.75f, 0.75f, -0.35f) : Vec3(0.3f, 0.25f, -0.15f);  // before its pictures
    attachedPart = inHead ? Ref<BodyPart>(boss->head) : Ref<BodyPart>(boss->body);
    // Checked before anything is changed, so a boss without that part leaves the worm as it was.
    if (!isThere(bool(attachedPart), "attachedPart")) return;
    // With the collider off it can't touch another part and be eaten twice; kinematic, it follows
    // its parent instead of falling.
    collider->SetEnabled(false);
    lwfSprite->Renderer()->visible = false;
    rigidbody->isKinematic = true;
    rigidbody->useGravity = false;
    object->SetParent(attachedPart->object);
    // The place is relative to the part, so the parent has to be set first. In the head x lies
    // between -0.75 and 0.75, with z fixed at -0.35.
    object->SetLocalPosition({Random::Range(-reach.x, reach.x), Random::Range(-reach.y, reach.y), reach.z});
    object->SetLocalRotation(Roll(static_cast<float>(Random::Range(0, 360))));
    StartRoutine("PopoutParasite", PopoutParasite());
    if (boss->bossActionMachine) boss->bossActionMachine->PlayState(BossActionStateID::Chew);
  }
  void GetSteppedOn() {
    AudioController::instance()->PlaySound(SoundEnum::Squish2, 1);
    DoExplosion();
    World::Destroy(object);
  }
  // The end of "Worm2Enter" starts "Worm2Idle"; names that aren't one of the three entrances are
  // ignored.
  void LWFAnimationComplete(const std::string& animationName) {
    for (const char* worm : {"Worm1", "Worm2", "Worm3"}) {
      if (animationName == std::string(worm) + "Enter") Loop(std::string(worm) + "Idle");
    }
  }

 private:
  void Loop(const std::string& animation) {
    lwfSprite->PlayAnimation(animation, LWFAnimationClipType::Loop, 0);
  }
  Routine StartAnimation() {
    co_await NextFrame();
    Loop("ParasiteIdle");
  }
  // Once it walks, it is nothing to eat any more.
  void MeetBoss(Ref<BodyPart> part, Ref<BossScript> boss) {
    if (!boss || !part) return;
    if (!isWalking) {
      GetEatenByBoss(boss);
    } else if (part->IsFoot()) {
      GetSteppedOn();
    }
  }
  Routine PopoutParasite() {
    co_await Seconds(Random::Range(1.0f, 2.0f));
    lwfSprite->PlayAnimation(Random::Pick(animations), LWFAnimationClipType::PlayOnce, 0);
    lwfSprite->Renderer()->visible = true;
    AudioController::instance()->PlaySound(SoundEnum::Squish2, 1);
    AttackBoss(attachedPart, object->Position());
  }
  Routine WalkAroundScreen() {
    while (isWalking) {
      if (!isBeingDragged && isOnGround) {
        // Set upright before the step; the wait lasts as long as the turn, so the two tweens don't
        // overlap.
        if (object->LocalAngles().z != 0) {
          Tween::TurnTo(object, Vec3(0), {0.1f});
          co_await Seconds(0.1f);
        }
        const float x = object->Position().x;
        // Beyond 5 units from the middle it turns back: at -5.5 it goes right, at 6 left, and in
        // between chance decides.
        const bool goesRight = x < -5 || (Random::Chance(0.5) && x <= 5);
        const float way = Random::Range(0.0f, 1.0f);
        object->SetLocalScale({goesRight ? -1 : 1, 1, 1});
        Tween::MoveBy(object, {goesRight ? way : -way, 0, 0}, {0.2f});
        Loop("ParasiteWalk");
        co_await Seconds(0.2f);
        Loop("ParasiteIdle");
      }
      // Outside the condition, since a worm that is dragged or in the air would otherwise loop
      // without ever yielding.
      co_await Seconds(Random::Range(1.0f, 3.0f));
    }
  }

  Ref<Rigidbody> rigidbody;
  Ref<BodyPart> attachedPart;  // the boss's part that it is in
  bool isWalking = false;
  bool isOnGround = false;
};
REGISTER_COMPONENT(ParasiteWeaponScript);
