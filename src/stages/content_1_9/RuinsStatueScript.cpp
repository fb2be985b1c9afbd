// A statue whose eyes glow at times. Each tap then makes it shoot at the boss.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "core/VNTool.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// The eyes light up after 10 to 15 seconds and stay lit until a first tap starts shootTimer, whose
// end dims them again.
class RuinsStatueScript : public StageFeatureScript {
 public:
  Ref<TouchableObject> statueTouchObject;
  Ref<SceneObject> statueEyePosition1, statueEyePosition2;  // shown while they glow
  Ref<SceneObject> eyeWeaponPrefab;
  float coolDownTime = 0.5f, shootTime = 5;
  float launchForce = 20;
  TEMPLATE_FIELDS(StageFeatureScript, statueTouchObject, statueEyePosition1, statueEyePosition2,
                  eyeWeaponPrefab, coolDownTime, shootTime, launchForce)

  void OnFirstFrame() override {
    statueTouchObject->WhenPressed(
        this, [this] { return canTouch; }, [this] { ShootEyes(); });
    DimEyes();
  }
  void ShowOff() override {
    // DimEyes may have left a glow waiting, which would otherwise light the eyes a second time.
    CancelCalls("GlowEyes");
    GlowEyes();
  }
  void OnFrame() override {
    coolDownTimer -= Clock::FrameTime();
    // Zero or less means that no shooting time is running. Without this return DimEyes would be
    // called in every frame and queue a new glow each time.
    if (shootTimer <= 0) return;
    shootTimer -= Clock::FrameTime();
    if (shootTimer <= 0) DimEyes();
  }

 private:
  void ShowEyes(bool glowing) {
    canTouch = glowing;
    statueEyePosition1->SetActive(glowing);
    statueEyePosition2->SetActive(glowing);
  }
  void DimEyes() {
    ShowEyes(false);
    CallLater(CALL(GlowEyes), static_cast<float>(Random::Range(10, 15)));
  }
  void GlowEyes() {
    AudioController::instance()->PlayUISound(SoundEnum::soundStage5Feature1_1, 1);
    ShowEyes(true);
    // The first tap can shoot at once, whatever was left of the last cool-down.
    coolDownTimer = 0;
  }
  // The first shot opens the time in which there can be more.
  void ShootEyes() {
    // Further taps do not lengthen the time. With shootTime 5 and coolDownTime 0.5 there is room
    // for about ten shots.
    if (shootTimer <= 0) shootTimer = shootTime;
    if (coolDownTimer > 0) return;
    const auto shot = StageWeapons::Make(eyeWeaponPrefab, AtDepth(object->Position(), -0.5f));
    if (!shot) return;
    AudioController::instance()->PlayUISound(SoundEnum::soundStage5Feature1_2, 1);
    const auto boss = BossController::instance()->GetClosestBoss(object->Position());
    const Vec2 target = boss ? Vec2(boss->head->object->Position()) : Vec2(0, -1);
    // Normalized, so the distance does not change the force: an offset of (3, -4) becomes (0.6,
    // -0.8) and, times 20, (12, -16).
    StageWeapons::Launch(shot, Vec3(Normalized(target - Vec2(object->Position())), 0) * launchForce);
    // Set last, so a tap that made no weapon costs no cool-down.
    coolDownTimer = coolDownTime;
  }

  bool canTouch = false;
  float coolDownTimer = 0, shootTimer = 0;
};
REGISTER_COMPONENT(RuinsStatueScript);

// Something that comes and goes in the background.
class RuinsFadeScript : public Component {
 public:
  float fadeInTime = 1, fadeOutTime = 1, fadehHoldTime = 10;
  Ref<SceneObject> fadeObject;
  TEMPLATE_FIELDS(Component, fadeInTime, fadeOutTime, fadehHoldTime, fadeObject)

  void OnFirstFrame() override { StartRoutine("FadeInOut", FadeInOut()); }

 private:
  Routine FadeInOut() {
    for (;;) {
      co_await Seconds(fadehHoldTime);
      VNTool::FadeTo(fadeObject, 0, fadeOutTime);
      // The fade is not awaited, so this hold includes it: with 10 and 1, about 9 seconds are left
      // after the fade, and a whole round takes 20.
      co_await Seconds(fadehHoldTime);
      VNTool::FadeTo(fadeObject, 1, fadeInTime);
    }
  }
};
REGISTER_COMPONENT(RuinsFadeScript);

}  // namespace
