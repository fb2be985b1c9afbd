// The office celebrates each knock-out with confetti.
#include "boss/BossController.h"

namespace {
class Stage1Script : public Component {
 public:
  std::vector<Ref<ParticleSystem>> confettiParticles;
  TEMPLATE_FIELDS(Component, confettiParticles)

  void OnFirstFrame() override {
    BossController::instance()->bossDeathDelegate.Subscribe(
        this, [this](const std::string&, bool, WeaponID, const Ref<BodyPart>&, bool) {
          StartRoutine("ThrowConfetti", ThrowConfetti());
        });
  }

 private:
  void EmitConfetti(int count) {
    for (const auto& confetti : confettiParticles) confetti->Emit(count);
  }
  // On the beat of the coworkers' cheer.
  Routine ThrowConfetti() {
    // The bursts come at 0, 1.1 and 2.3 seconds, on the first, third and fifth of the six cheers
    // in Stage1CoworkerFeature::Celebrate. The pauses in both places must change together. The
    // count is for each particle system.
    EmitConfetti(20);
    co_await Seconds(1.1f);
    EmitConfetti(15);
    co_await Seconds(1.2f);
    EmitConfetti(10);
  }
};
REGISTER_COMPONENT(Stage1Script);
}  // namespace
