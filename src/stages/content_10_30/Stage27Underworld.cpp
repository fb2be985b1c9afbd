// The underworld has a furnace for those who are dragged into it, and a beast at its gate that breathes fire.
#include "boss/BodyPartKinds.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "platform/input/Input.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Runs a furnace that roasts a boss who is dragged into it. A tap on the button opens the door and
// arms the trigger; the first dragged part to enter settles who the boss is, and the time spent
// inside runs holdTimeLeft down. At zero the chamber shuts and hides him for chamberCloseTime,
// then opens, gives him back and hurts him. isRoasting marks the stretch in which he is hidden and
// can't be dragged, so that leaving the trigger doesn't forget him and OnDestroy knows to let him
// out.
class Stage27CoalChamber : public StageFeatureScript {
 public:
  Ref<SceneObject> doorClosed, doorOpen;
  Ref<TouchableObject> doorButton;
  Ref<Collider> chamberCollider;
  float cooldownMin = 30, cooldownMax = 45;
  float holdTime = 5;  // with several of his parts inside it runs down as many times faster
  float chamberCloseTime = 3;
  float chamberDamage = 10;
  TEMPLATE_FIELDS(StageFeatureScript, doorClosed, doorOpen, doorButton, chamberCollider, cooldownMin,
                  cooldownMax, holdTime, chamberCloseTime, chamberDamage)

  void OnCreate() override {
    StageFeatureScript::OnCreate();
    doorButton->touchEventDelegate.Subscribe(this, &Stage27CoalChamber::DoorButtonClicked);
    chamberCollider->SetEnabled(false);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (boss || !part || !part->bossScript->IsBeingDragged()) return;
    boss = part->bossScript;
    holdTimeLeft = holdTime;
  }
  void OnTriggerStay(Collider& other) override {
    // The test for zero keeps a second part in the same frame from closing the chamber again.
    if (!boss || holdTimeLeft <= 0 || !StageHit::PartOf(other)) return;
    // Each part inside takes off a frame's time: with two of them the 5 seconds are over in 2.5.
    holdTimeLeft -= Clock::FrameTime();
    if (holdTimeLeft <= 0) ChamberCloseWithBoss();
  }
  void OnTriggerExit(Collider& other) override {
    // Only the body counts; an arm that swings out for a moment doesn't end the hold.
    if (!isRoasting && boss && other.object == boss->body->object) boss = nullptr;  // he got away
  }
  void OnDestroy() override {
    // Otherwise he would be left far away, with dragging off and his head still kinematic.
    if (isRoasting && boss) LetBossOut();
  }

 private:
  void DoorButtonClicked(int, TouchType touchType, Vec3) {
    if (touchType != TouchType::Ended) return;
    doorIsOpen ? CloseDoor() : OpenDoor();
    chamberCollider->SetEnabled(doorIsOpen);
  }
  void OpenDoor() { SetDoor(true); }
  void CloseDoor() { SetDoor(false); }
  void SetDoor(bool open) {
    AudioController::instance()->PlaySound(SoundEnum::CasketOpening, 1);
    doorClosed->SetActive(!open);
    doorOpen->SetActive(open);
    doorIsOpen = open;
  }
  void ChamberCloseWithBoss() {
    AudioController::instance()->PlaySound(SoundEnum::soundScream, 1);
    AudioController::instance()->PlaySound(SoundEnum::soundStage12Feature1, 1);
    // Hidden until the cooldown has passed, so that no tap can open the door during the roast.
    doorButton->object->SetActive(false);
    chamberCollider->SetEnabled(false);
    CloseDoor();
    isRoasting = true;
    boss->DisableDragging();
    boss->head->ToggleRigidBodyKinematic(true);
    MoveBossToDepth(OUT_OF_SIGHT);
    CallLater(CALL(ChamberOpenWithBoss), chamberCloseTime);
  }
  void ChamberOpenWithBoss() {
    OpenDoor();
    // Both delays count from this opening: the door shuts after 3 seconds, the button returns
    // after 30 to 45 by default. The trigger stays off until a tap opens the door again.
    CallLater(CALL(CloseDoor), 3);
    CallLater(CALL(SetDoorButtonEnabled), Random::Range(cooldownMin, cooldownMax));
    // He may have vanished while he was hidden; the door and the button carry on without him.
    if (boss) {
      LetBossOut();
      boss->AttackBoss(chamberDamage, 0, WoundID::NoWound, WeaponID::StageWeapon, boss->body,
                       BossActionStateID::Ouch);
      for (int burn = 0; burn < 3; ++burn) boss->body->ApplyWoundSpread(WoundID::Burn, 0.8f);
    }
    isRoasting = false;
    boss = nullptr;
  }
  void LetBossOut() {
    boss->EnableDragging();
    boss->head->ToggleRigidBodyKinematic(false);
    MoveBossToDepth(VNConst::BOSS_Z);
  }
  void MoveBossToDepth(float z) { SetDepth(boss->object, z); }
  void SetDoorButtonEnabled() { doorButton->object->SetActive(true); }

  static constexpr float OUT_OF_SIGHT = 100;
  bool doorIsOpen = false, isRoasting = false;
  Ref<BossScript> boss;  // who was dragged in
  float holdTimeLeft = 0;
};
REGISTER_COMPONENT(Stage27CoalChamber);

// Alternates between Rest, in which the eyes pulse and the next breath is scheduled, and a breath
// of breathDuration seconds, in which the damage area is on. StopFireBreath leads back to Rest,
// which keeps the cycle going.
class Stage27FireBreathing : public StageFeatureScript {
 public:
  Ref<Sprite> eyes;
  Ref<ParticleSystem> breathPS;
  Ref<Collider> breathDamageArea;
  float breathFireDamage = 1;
  float eyeFlashHalfInterval = 1.5f;
  float breathDuration = 5;
  float breathBreakTimeVariation = 30;
  float breathDamageCD = 0.5f;
  TEMPLATE_FIELDS(StageFeatureScript, eyes, breathPS, breathDamageArea, breathFireDamage,
                  eyeFlashHalfInterval, breathDuration, breathBreakTimeVariation, breathDamageCD)

  void OnFeatureEnabled() override {
    breathDamageArea->SetEnabled(false);
    Rest();
  }
  void OnFrame() override {
    breathDamageTimer -= Clock::FrameTime();
    // Left Alt with Q starts a breath at once, without waiting for the scheduled one.
    if (Input::IsHeld(Key::LeftAlt) && Input::WentDown(Key::Q)) StartFireBreath();
  }
  void OnTriggerStay(Collider& other) override {
    constexpr float PUSH = 300;
    // One timer serves all parts, so a boss with several of them in the fire is still burnt only
    // once per breathDamageCD. At 0.5 seconds that makes about ten burns in a breath of 5.
    const auto part = breathDamageTimer <= 0 ? StageHit::PartOf(other) : nullptr;
    if (part) {
      breathDamageTimer = breathDamageCD;
      part->bossScript->AttackBoss(breathFireDamage, 0, WoundID::Burn, WeaponID::StageWeapon, part,
                                   BossActionStateID::Ouch);
    }
    // The push doesn't depend on the timer or on a part being hit: whatever has a body is driven
    // away from the mouth on every call.
    const Vec3 away = Normalized(other.object->Position() - breathPS->object->Position());
    if (const auto body = other.Body()) body->AddForce(away * PUSH);
  }

 private:
  void Rest() {
    Tween::Stop(eyes->object);
    Tween::Value(eyes->object, 0, 0.6f, [this](float alpha) { eyes->color.a = alpha; },
                 {.duration = eyeFlashHalfInterval, .legs = 0});
    // A breath started by the keys leaves the scheduled one pending; without this there would be
    // two chains of breaths.
    CancelCalls("StartFireBreath");
    // With the default of 30 the pause lasts 15 to 30 seconds.
    CallLater(CALL(StartFireBreath), breathBreakTimeVariation * Random::Range(0.5f, 1.0f));
  }
  void StartFireBreath() {
    AudioController::instance()->PlaySound(SoundEnum::soundStage27Fire, 1);
    Tween::Stop(eyes->object);
    eyes->color.a = 1;
    breathDamageArea->SetEnabled(true);
    breathPS->Play();
    CallLater(CALL(StopFireBreath), breathDuration);
  }
  void StopFireBreath() {
    breathDamageArea->SetEnabled(false);
    breathPS->Stop();
    Rest();
  }

  float breathDamageTimer = 0;
};
REGISTER_COMPONENT(Stage27FireBreathing);

}  // namespace
