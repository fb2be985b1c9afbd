// Spikes that thrust out of the side of the stage, one at a time, and cut whom they meet.
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

class SpikeScript : public Component {
 public:
  std::vector<Ref<SceneObject>> spikes, startPoints;
  std::vector<float> moveX;  // how far each spike thrusts, to the left
  TEMPLATE_FIELDS(Component, spikes, startPoints, moveX)

  void OnFirstFrame() override { StartRoutine("PlayAttackEnum", PlayAttackEnum()); }

 private:
  Routine PlayAttackEnum() {
    for (;;) {
      const size_t i = Random::Index(spikes);
      spikes[i]->SetPosition(Random::Pick(startPoints)->Position());
      Tween::MoveBy(spikes[i], {-moveX[i], 0, 0}, {.duration = 0.5f, .easing = Easing::ElasticOut});
      co_await Seconds(0.5f);
      Tween::MoveBy(spikes[i], {moveX[i], 0, 0}, {.duration = 1.5f});
      co_await Seconds(0.05f);
      AudioController::instance()->PlaySound(SoundEnum::Slice3, 1);
      co_await Seconds(2.45f);
    }
  }
};
REGISTER_COMPONENT(SpikeScript);

class SpikeAttackScript : public Component {
 public:
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part) return;
    part->bossScript->AttackBoss(5, 1, WoundID::Cut, WeaponID::None, part, BossActionStateID::Ouch);
    part->AddForce({-1200, 500, 0}, ForceMode::Acceleration);
  }
};
REGISTER_COMPONENT(SpikeAttackScript);

}  // namespace
