// Night over the block world. A creeper walks by, and if he comes near the boss he blows up.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "stages/content_10_30/Stage19Scenery.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// A single routine runs the whole night in order: darken, walk, brighten. It shares the scenery
// with other weather through isDark, and does not begin while something else has darkened it.
class Stage19CreeperDarkness : public StageFeatureScript {
 public:
  Ref<Stage19Scenery> scenery;
  Stage19Scenery::Tint darkColors;
  Ref<Sprite> nightSky, lights;
  Ref<SceneObject> creeperGO, creeperPSPrefab;
  Vec3 creeperOffscreenPositionLeft{-12, -3.75f, 0}, creeperOffscreenPositionRight{12, -3.75f, 0};
  TEMPLATE_FIELDS(StageFeatureScript, scenery, darkColors, nightSky, lights, creeperGO, creeperPSPrefab,
                  creeperOffscreenPositionLeft, creeperOffscreenPositionRight)

  void OnFirstFrame() override {
    creeperGO->SetLocalPosition(creeperOffscreenPositionLeft);
    // One looping sound is kept throughout and only its volume changes: 1 during the walk, 0
    // otherwise.
    creeperSound = AudioController::instance()->PlaySound(SoundEnum::HissLoop, creeperGO, 1);
    creeperSound->loop = true;
    creeperSound->volume = 0;
    StartRoutine("Nights", Nights(false));
  }
  void ShowOff() override { RestartRoutine("Nights", Nights(true)); }

 private:
  static constexpr float SPEED = 2, REACH = 1.2f, PUSH = 900;

  std::vector<Ref<Sprite>> Overlays() const { return {nightSky, lights}; }
  Routine Nights(bool atOnce) {
    // Only the first round can skip the wait. The loop resets atOnce even after a continue, so a
    // round refused because of the dark is followed by a normal wait.
    for (;; atOnce = false) {
      if (!atOnce) co_await Seconds(Random::Range(15.0f, 40.0f));
      if (scenery->isDark) continue;
      co_await scenery->Darken(darkColors, Overlays());
      co_await Walk();
      creeperSound->volume = 0;
      co_await scenery->Brighten(darkColors, Overlays());
    }
  }
  // Ends either at the far side or with the explosion; the caller mutes the sound in both cases.
  Routine Walk() {
    const bool isGoingRight = Random::Chance(0.5);
    const float direction = isGoingRight ? 1.0f : -1.0f;
    const Vec3 start = isGoingRight ? creeperOffscreenPositionLeft : creeperOffscreenPositionRight;
    const Vec3 end = isGoingRight ? creeperOffscreenPositionRight : creeperOffscreenPositionLeft;
    creeperGO->SetLocalPosition(start);
    // A negative x scale mirrors the picture, so that he faces the way he walks.
    creeperGO->SetLocalScale({direction, 1, 1});
    creeperSound->volume = 1;
    // Multiplying by the direction makes one test fit both ways: going left to -12, at x = 3, it
    // is -15 * -1 = 15, still to go. The full 24 units take 12 seconds at SPEED.
    while ((end.x - creeperGO->LocalPosition().x) * direction > 0) {
      co_await NextFrame();
      creeperGO->SetLocalPosition(creeperGO->LocalPosition() +
                                  Vec3(direction * SPEED * Clock::FrameTime(), 0, 0));
      const auto boss = BossController::instance()->GetClosestBoss(creeperGO->Position());
      // Only the sideways distance counts, so a boss high above him sets him off too.
      if (boss && std::abs(boss->head->object->Position().x - creeperGO->Position().x) < REACH) {
        Explode(boss);
        // Explode has already moved him off the screen, and without leaving here he would walk on
        // from there.
        co_return;
      }
    }
  }
  void Explode(const Ref<BossScript>& boss) {
    // Remembered before he is moved at the end, since the blast, the sound and the push all start
    // from here.
    const Vec3 place = creeperGO->Position();
    World::Copy(creeperPSPrefab, place);
    AudioController::instance()->PlaySound(SoundEnum::Explosion3, place);
    boss->ApplyWound(10, WoundID::Burn, WeaponID::StageWeapon, boss->body, BossActionStateID::Ouch);
    // The added 2 lifts the push. For a boss one unit to the side and level with him, (1, 2)
    // becomes a force of about (402, 805).
    const Vec3 away(Vec2(boss->body->object->Position() - place) + Vec2(0, 2), 0);
    StageHit::Push(boss->body, Normalized(away) * PUSH);
    creeperGO->SetLocalPosition(creeperOffscreenPositionLeft);
  }

  Ref<SoundSource> creeperSound;
};
REGISTER_COMPONENT(Stage19CreeperDarkness);

}  // namespace
