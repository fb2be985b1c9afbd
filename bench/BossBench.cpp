// One frame of four bosses who beat each other up: physics, acts, faces and speech.
#include <benchmark/benchmark.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/InstanceController.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// The scene load and the two seconds of play after the spawning lie before the timed loop, so the
// figure covers only the hits and the frame itself.
void FourFightingBosses(benchmark::State& state) {
  World::Clear();
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const auto bosses = BossController::instance();
  for (const char* owner : {"Ann", "Bob", "Cid", "Dan"}) {
    bosses->SpawnBoss(BossID::DozOffice, owner, {Random::Range(-5.0f, 5.0f), 0, 0},
                      BossScript::DEFAULT_MAX_HP, 0);
  }
  World::RunFor(2);
  for (auto _ : state) {
    for (const auto& boss : bosses->GetAllBosses()) {
      // Each boss is hit in one frame of twenty, so four of them take 4 * 0.05 = 0.2 hits a frame,
      // about one every fifth frame.
      if (!Random::Chance(0.05)) continue;
      const auto part = boss->RandomBodyPart();
      boss->AttackBoss(5, 1, WoundID::Bruise, WeaponID::None, part, BossActionStateID::Ouch);
      part->AddForce(Vec3(Random::InCircle(), 0) * 9000.0f, ForceMode::Acceleration);
    }
    World::RunFrame();
  }
}
BENCHMARK(FourFightingBosses)->Unit(benchmark::kMillisecond);

}  // namespace
