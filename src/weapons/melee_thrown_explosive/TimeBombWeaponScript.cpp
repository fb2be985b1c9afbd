/*
 * Takes over the grenade's explosion and puts a countdown routine in its place, which changes the
 * picture, beeps and finally calls DoExplosion itself. A blast that reaches the stage clock blows
 * that up and sets an objective.
 */
#include "core/AudioController.h"
#include "progression/ObjectiveController.h"
#include "stages/content_1_9/Stage1Clock.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Counts down from three, with a beep for each second.
class TimeBombWeaponScript : public GrenadeWeaponScript {
 public:
  Ref<Sprite> timerSprite;
  std::shared_ptr<SoundClip> beep;
  TEMPLATE_FIELDS(GrenadeWeaponScript, timerSprite, beep)

  void InitWeapon(int level) override {
    GrenadeWeaponScript::InitWeapon(level);
    // Has to follow the base call, or an explosion scheduled there would go off beside the
    // countdown.
    CancelCalls("DoExplosion");
    StartRoutine("DoTimerSequence", DoTimerSequence());
  }

 protected:
  void ReachedByExplosion(Ref<Collider> collider) override {
    const Ref<Stage1Clock> clock = collider->object->Get<Stage1Clock>();
    if (!clock) return;
    clock->BlowUpClock();
    ObjectiveController::instance()->TryAndSetProgress(ObjectiveID::objClockKiller, 1);
  }

 private:
  Routine DoTimerSequence() {
    timerSprite->SetSprite("TimebombCD3");
    co_await Seconds(1);
    // The 3 appears silently; beeps come after one and two seconds, and the third goes with the
    // explosion.
    for (const char* next : {"TimebombCD2", "TimebombCD1"}) {
      Beep();
      timerSprite->SetSprite(next);
      co_await Seconds(1);
    }
    Beep();
    DoExplosion();
  }
  void Beep() { AudioController::instance()->PlaySound(beep, object, 0.5f); }
};
REGISTER_COMPONENT(TimeBombWeaponScript);
