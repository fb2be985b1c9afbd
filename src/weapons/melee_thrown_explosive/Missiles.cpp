// Heavy ones, slow ones, and one that follows the boss.
#include "core/MainCameraScript.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/HomingWeapon.h"

class ICBMWeaponScript : public WeaponScript {
 public:
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    MainCameraScript::instance()->shakeCamera(0.8f, 0.1f);
    // The blast is a copy, so the caller's own keeps its force mode.
    blast.forceMode = ForceMode::Force;
    return WeaponScript::DoExplosion(blast);
  }
};
REGISTER_COMPONENT(ICBMWeaponScript);

// Crosses the whole screen, through the place that was touched.
class SlowMissileWeaponScript : public WeaponScript {
 public:
  float verticalCutoff = -2;  // climbs when it was sent from below, else sinks
  float horizontalMin = 4, horizontalMax = 5;
  float verticalMin = 0.1f, verticalMax = 0.4f;
  float offScreenPos = 11;
  TEMPLATE_FIELDS(WeaponScript, verticalCutoff, horizontalMin, horizontalMax, verticalMin, verticalMax,
                  offScreenPos)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    // Takes the wider of the template's value and the screen: a camera reach of 12 gives 14, so
    // the missile starts and ends out of sight.
    offScreenPos = std::max(offScreenPos, 2 + Camera::Main()->Reach());
    const Vec3 touched = object->Position();
    const float side = Random::Chance(0.5) ? 1 : -1;
    const float speed = Random::Range(horizontalMin, horizontalMax);
    const float climb = Random::Range(verticalMin, verticalMax);
    moveDirection = {side * speed, touched.y < verticalCutoff ? climb : -climb, 0};
    // The time from the starting edge to the touched place. Going right at speed 4 from -11 to a
    // touch at x = 1 takes 3 seconds, so moving it back by 3 seconds of travel puts it at -11, on
    // a line through the touch.
    const float seconds = std::abs(-side * offScreenPos - touched.x) / speed;
    object->SetPosition(touched - moveDirection * seconds);
    object->SetRotation(PlaneTurn(moveDirection));
    object->SetLocalScale({side, 1, 1});  // never upside down
  }
  void OnFrame() override {
    WeaponScript::OnFrame();
    object->Move(moveDirection * Clock::FrameTime());
    // Multiplying by the direction makes one test do for both ways. Going left at 4, x = -12 gives
    // 48 against 44 and it is gone, while at its starting edge of 11 the product is -44 and it
    // flies on.
    if (object->Position().x * moveDirection.x > offScreenPos * std::abs(moveDirection.x)) DestroyWeapon();
  }

 private:
  Vec3 moveDirection{0};  // units a second
};
REGISTER_COMPONENT(SlowMissileWeaponScript);

class HomingMissileWeaponScript : public HomingWeaponScript {
 public:
  static constexpr float TIME_FOR_OBJECTIVE = 10;  // in which it must not have hit

  void InitWeapon(int level) override {
    HomingWeaponScript::InitWeapon(level);
    CallLater(CALL(CompleteObjective), TIME_FOR_OBJECTIVE);
  }
  void CompleteObjective() {
    // Progress is set and not added to, so several missiles that last do not pile it up.
    ObjectiveController::instance()->TryAndSetProgress(ObjectiveID::objHomingMissile, 1);
  }
};
REGISTER_COMPONENT(HomingMissileWeaponScript);
