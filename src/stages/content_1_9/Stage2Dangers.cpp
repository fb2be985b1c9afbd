// What the boss had better keep away from in the mall: the gate with its guard, and a live wire.
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "platform/physics/Contact.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

void AttackWith(const Ref<BodyPart>& part, WoundID wound, BossActionStateID reaction) {
  part->bossScript->AttackBoss(1, 1, wound, WeaponID::StageWeapon, part, reaction);
}

// Whoever is carried through it sets off the alarm, and the guard comes.
class Stage2SecurityGate : public Component {
 public:
  Ref<SceneObject> lightObject, securityGuardGO;
  float restTime = 25;
  TEMPLATE_FIELDS(Component, lightObject, securityGuardGO, restTime)

  void OnFirstFrame() override {
    lightObject->SetActive(false);
    // His place in the scene is where he stands on duty. It is read before he first moves, and the
    // way out lies 4 to the left of it.
    guardInPos = securityGuardGO->LocalPosition();
    securityGuardGO->SetActive(false);
  }
  void OnTriggerEnter(Collider& other) override {
    if (!isDoingSequence && StageHit::PartOf(other)) StartRoutine("DoSequence", DoSequence());
  }

 private:
  Routine DoSequence() {
    // Held through the alarm, the visit and the rest: 3.6 + 0.35 + 2.5 + 0.35 + 25, or about 32
    // seconds in which nobody sets it off again.
    isDoingSequence = true;
    const Vec3 guardOutPos = guardInPos - Vec3(4, 0, 0);
    AudioController::instance()->PlaySound(SoundEnum::Alarm0, 0.25f);
    for (int i = 0; i < 12; ++i) {
      // Odd steps are dark, so the twelfth and last leaves the light off.
      lightObject->SetActive(i % 2 == 0);
      co_await Seconds(0.3f);
    }
    securityGuardGO->SetActive(true);
    co_await SlideGuard(guardOutPos, guardInPos);
    AudioController::instance()->PlaySound(SoundEnum::MailMan, securityGuardGO, 1);
    co_await Seconds(2.5f);
    co_await SlideGuard(guardInPos, guardOutPos);
    securityGuardGO->SetActive(false);
    co_await Seconds(restTime);
    isDoingSequence = false;
  }
  Routine SlideGuard(Vec3 from, Vec3 to) {
    AudioController::instance()->PlaySound(SoundEnum::Swing2, securityGuardGO, 1);
    co_await OverTime(0.35f,
                      [=, this](float done) { securityGuardGO->SetLocalPosition(Lerp(from, to, done)); });
  }

  Vec3 guardInPos{0};
  bool isDoingSequence = false;
};
REGISTER_COMPONENT(Stage2SecurityGate);

// The guard's fists.
class Stage2SecurityWeapon : public Component {
 public:
  Ref<SceneObject> hitPsPrefab;
  float coolDownTime = 0.25f;
  TEMPLATE_FIELDS(Component, hitPsPrefab, coolDownTime)

  void OnFrame() override { coolDownTimer -= Clock::FrameTime(); }
  void OnTriggerStay(Collider& other) override {
    // The event keeps coming while the two touch, so the timer spaces the blows: at 0.25, about
    // four a second. While it runs, PartOf is not asked at all.
    const Ref<BodyPart> part = coolDownTimer < 0 ? StageHit::PartOf(other) : nullptr;
    if (!part) return;
    // Set once a part is found, so touching something else does not delay the next blow.
    coolDownTimer = coolDownTime;
    AttackWith(part, WoundID::Bruise, BossActionStateID::Ouch);
    AudioController::instance()->PlaySound({SoundEnum::Punch1, SoundEnum::Punch2, SoundEnum::Punch3}, 1);
    // The effect goes halfway between the two: x at 2 and 3 gives 2.5. Its depth is set apart from
    // theirs, to -1.
    const Vec3 between = (object->Position() + other.object->Position()) / 2.0f;
    StageController::instance()->CreateManagedPS(hitPsPrefab, AtDepth(between, -1), object->Rotation());
  }

 private:
  float coolDownTimer = 0;
};
REGISTER_COMPONENT(Stage2SecurityWeapon);

class Stage2WireFeature : public Component {
 public:
  std::vector<std::shared_ptr<SoundClip>> zapSounds;
  float restTime = 2.5f;
  TEMPLATE_FIELDS(Component, zapSounds, restTime)

  void OnContactStart(const Contact& contact) override {
    // A waiting Recharge call is the mark that the wire is resting, so no timer field is needed.
    // The text must match the method's name.
    const Ref<BodyPart> part = HasCall("Recharge") ? nullptr : StageHit::PartOf(*contact.other);
    if (!part) return;
    AudioController::instance()->PlaySound(zapSounds, object->Position());
    AttackWith(part, WoundID::Burn, BossActionStateID::Electrocute);
    CallLater(CALL(Recharge), restTime);
  }
  // Empty on purpose: what counts is that the call is waiting. Once it has run, the wire can
  // strike again.
  void Recharge() {}
};
REGISTER_COMPONENT(Stage2WireFeature);

}  // namespace
