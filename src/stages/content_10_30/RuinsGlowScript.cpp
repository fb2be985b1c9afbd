/*
 * Moves a band of light through ground and stones by raising the "_Position" of each material a
 * little every frame. Darken sets width, rotation and starting place, so it has to come before any
 * sweep. The routines of RuneStones differ in how far they let the band run, and RuinsGlowScript
 * picks among two of them at random.
 */
#include "stages/content_10_30/RuinsGlowScript.h"

#include "platform/drawing/Material.h"

REGISTER_COMPONENT(RuinsGlowScript);

namespace {

// Where the band begins, where it stays when a stone is charged, where it has left the stone, and its width.
struct Sweep {
  float start, charged, end, width;
};
constexpr Sweep STONES[RuneStones::COUNT] = {{-0.63f, 0.34f, 1.3f, 1.68f},
                                             {-0.95f, 0.17f, 1.13f, 1.84f},
                                             {-1.23f, 0.21f, 1.52f, 2.49f},
                                             {-1.02f, 0.34f, 1.58f, 2.39f}};
constexpr Sweep GROUND = {-0.23f, 0.34f, 0.34f, 0.26f};
constexpr float GROUND_STEP = 0.01f, STONE_STEP = 0.03f;  // a frame

void Place(MeshRenderer& mesh, float position) {
  mesh.OwnMaterial()->Set("_Position", position);
}

Routine Run(Ref<MeshRenderer> mesh, float start, float end, float step) {
  // Steps first and compares afterwards, so the band can stop up to a step beyond the end.
  // Charging the first stone takes 33 frames and leaves it at 0.36 rather than 0.34.
  for (float position = start; position < end;) {
    position += step;
    Place(*mesh, position);
    co_await NextFrame();
  }
}

void Prepare(MeshRenderer& mesh, const Sweep& sweep, bool isRotated) {
  const auto material = mesh.OwnMaterial();
  material->Set("_Position", sweep.start);
  material->Set("_Width", sweep.width);
  material->Set("_IsRotated", isRotated ? 1.0f : 0.0f);
}

}  // namespace

void RuneStones::Darken() const {
  Prepare(*ground, GROUND, false);
  for (int stone = 0; stone < COUNT; ++stone) Prepare(*stones[stone], STONES[stone], true);
}

Routine RuneStones::SweepGround() const {
  return Run(ground, GROUND.start, GROUND.end, GROUND_STEP);
}
Routine RuneStones::Charge(int stone) const {
  return Run(stones[stone], STONES[stone].start, STONES[stone].charged, STONE_STEP);
}
Routine RuneStones::Shine(int stone) const {
  return Run(stones[stone], STONES[stone].start, STONES[stone].end, STONE_STEP);
}

Routine RuneStones::Surge() const {
  // A copy, so that the routine doesn't depend on the member list between frames.
  const auto all = stones;
  for (int frame = 0; frame < 40; ++frame) {
    // Goes on from wherever each band is now, 1.2 further in forty frames. The first stone,
    // charged to 0.36, ends at 1.56.
    for (const auto& stone : all) Place(*stone, stone->OwnMaterial()->Number("_Position") + STONE_STEP);
    co_await NextFrame();
  }
}

Routine RuinsGlowScript::RandomRuinShine() {
  for (;;) {
    co_await Seconds(Random::Range(5.0f, 10.0f));
    if (Random::Chance(0.5)) {
      co_await runes.SweepGround();
    } else {
      // The upper bound is left out, so this gives 0 to 3, and the list must hold four stones.
      co_await runes.Shine(Random::Range(0, RuneStones::COUNT));
    }
  }
}
