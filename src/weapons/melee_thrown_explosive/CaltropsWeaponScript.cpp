/*
 * Spins through the air with a looping sound until it attaches to something, then stays there
 * until its time runs out or the player pulls it out. Attaching, dragging and destruction all
 * silence the loop through the same helper. While it is dragged it turns upright, by a clock that
 * starts when the drag begins.
 */
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Whirrs through the air until it sticks. The player can pull it out again.
class CaltropsWeaponScript : public ProjectileWeaponScript {
 public:
  float stuckDestroyTime = 7;
  float spinSpeed = 5;  // degrees a second
  float uprightTime = 0.75f;
  Sounds airSounds;
  TEMPLATE_FIELDS(ProjectileWeaponScript, stuckDestroyTime, spinSpeed, uprightTime, airSounds)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    airSoundSource = AudioController::instance()->PlayWeaponSound(airSounds, object, 1);
    airSoundSource->loop = true;
  }
  void OnPhysicsStep() override {
    if (hasAttached) return;
    object->TurnInWorld({0, 0, 1}, spinSpeed * Clock::PHYSICS_STEP);
    lastRotation = object->Rotation();
  }
  void AttachToObject(Ref<SceneObject> parentGO) override {
    StopAirSound();
    ProjectileWeaponScript::AttachToObject(parentGO);
    if (dragger) dragger->SetEnabled(true);  // to be pulled out
    // The countdown starts afresh here, so time spent in flight is not taken from the 7 seconds.
    ResetDestroyTimer(stuckDestroyTime);
  }
  void OnDragBegan() override {
    ProjectileWeaponScript::OnDragBegan();
    StopAirSound();
    DetachFromParent();
    rotationTimeStart = Clock::Time();
  }
  void OnDragMove() override {
    const float share = Progress(Clock::Time() - rotationTimeStart, uprightTime);
    // The blend starts from the present rotation, not from that at the start of the drag, so the
    // moves add up: a share of 0.5 halves whatever tilt is left.
    object->SetRotation(Slerp(object->Rotation(), Roll(0), share));
  }
  void DestroyWeapon() override {
    StopAirSound();
    ProjectileWeaponScript::DestroyWeapon();
  }

 private:
  void StopAirSound() {
    if (airSoundSource) airSoundSource->Stop();
  }

  Ref<SoundSource> airSoundSource;
  float rotationTimeStart = 0;
};
REGISTER_COMPONENT(CaltropsWeaponScript);
