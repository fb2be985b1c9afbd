/*
 * Tints the whole scenery by one darkness value from 0 to 1 and keeps clouds and trees moving in
 * small steps. Darken and Brighten run that value up and down over time and hand it to Apply,
 * which sets each color afresh. The flag isDark is raised when Darken starts and lowered when
 * Brighten ends, so a caller checks it first and then runs both, in that order and with the same
 * tint and overlays. The two movements run on their own from the first frame and do not depend on
 * the light.
 */
#include "stages/content_10_30/Stage19Scenery.h"

REGISTER_COMPONENT(Stage19Scenery);

namespace {
constexpr float FADE_TIME = 5, STEP_TIME = 0.33f;
}

void Stage19Scenery::OnFirstFrame() {
  StartRoutine("MoveClouds", MoveClouds());
  StartRoutine("MoveTrees", MoveTrees());
}

void Stage19Scenery::Apply(const Tint& tint, const std::vector<Ref<Sprite>>& overlays, float darkness) {
  // Mixed from the plain color each time, not from the current one, so repeated calls do not add
  // up and darkness 0 brings back the untinted look.
  const auto shade = [darkness](const Color& dark) { return Lerp(Color(), dark, darkness); };
  for (const auto& cloud : clouds) cloud->color = shade(tint.clouds);
  for (const auto& tree : trees) tree->color = shade(tint.trees);
  for (const auto& sprite : worldSprites) sprite->color = shade(tint.world);
  if (waterfallLWF) waterfallLWF->SetColors(shade(tint.world));
  // Effects keep their own transparency; only their color is shaded.
  for (const auto& effect : effects) effect->startColor = shade(tint.world).WithAlpha(effect->startColor.a);
  for (const auto& overlay : overlays) overlay->color = Color().WithAlpha(darkness);
}

Routine Stage19Scenery::Darken(Tint tint, std::vector<Ref<Sprite>> overlays,
                               std::function<void(float)> code) {
  // Raised before the first wait, so that nothing else can start a fade while this one runs.
  isDark = true;
  // Holds copies of the tint, the overlays and the code, since it is called over many frames.
  const std::function<void(float)> step = [=, this](float done) {
    Apply(tint, overlays, done);
    if (code) code(done);
  };
  co_await OverTime(FADE_TIME, step);
}

Routine Stage19Scenery::Brighten(Tint tint, std::vector<Ref<Sprite>> overlays,
                                 std::function<void(float)> code) {
  const std::function<void(float)> step = [=, this](float done) {
    Apply(tint, overlays, 1 - done);
    if (code) code(1 - done);
  };
  co_await OverTime(FADE_TIME, step);
  // Lowered only when the light is fully back, so a new Darken starts from the plain colors.
  isDark = false;
}

// In steps, like everything in this world. A cloud that is too low comes back upstream with another look.
Routine Stage19Scenery::MoveClouds() {
  const Vec3 step(0.2f, -0.1f, 0);
  for (;;) {
    co_await Seconds(STEP_TIME);
    for (const auto& cloud : clouds) {
      cloud->object->Move(step);
      if (cloud->object->Position().y >= 2.5f) continue;
      // Fifty steps back are 10 to the left and 5 up: a cloud at height 2.4 returns to 7.4 and
      // needs about 16 seconds to sink again.
      cloud->object->Move(step * -50.0f);
      cloud->SetSprite("Stage19Cloud" + std::to_string(Random::Range(1, 4)));
    }
  }
}

Routine Stage19Scenery::MoveTrees() {
  for (int currentRot = 0;;) {
    co_await Seconds(STEP_TIME);
    currentRot += rotAmount;
    const auto angle = static_cast<float>(currentRot);
    for (const auto& tree : trees) tree->object->SetLocalRotation(FromEuler({angle, angle, 0}));
    // With the defaults the angle climbs 2 degrees a step to 18, pauses briefly, and then falls to
    // -16 before it turns again. The test allows for passing a limit, so rotAmount need not divide
    // the range evenly.
    if (currentRot >= maxRot || currentRot <= minRot) {
      co_await Seconds(0.1f);
      rotAmount = -rotAmount;
    }
  }
}
