// Every minute or two a beam comes down and takes the boss away, into one of the glass containers.
#include "boss/BodyPartKinds.h"
#include "boss_behaviour/FinisherController.h"
#include "stages/content_10_30/GlassContainerScript.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageHit.h"

namespace {

class BeamScript;

// Runs the beam's timetable and pulse, while BeamScript does the catching. The canTeleport here
// lets the beam pulse; the beam's own one lets it lift a boss.
class TeleporterScript : public Component {
 public:
  float minTimeBetween = 60, maxTimeBetween = 120, teleporterStayTime = 10;
  Ref<BeamScript> beam;
  float beamMaxY = 10, beamMaxX = 3;  // the scale of a beam that is down, and at its widest
  float beamCycleTime = 2;
  TEMPLATE_FIELDS(Component, minTimeBetween, maxTimeBetween, teleporterStayTime, beam, beamMaxY, beamMaxX,
                  beamCycleTime)

  void OnFirstFrame() override { StartRoutine("PlayTeleportEnum", PlayTeleportEnum()); }
  void OnFrame() override;
  void StopBeamEarly() { StartRoutine("PlayBeamUpEnum", PlayBeamUpEnum()); }

 private:
  // With the default times a new beam starts 70 to 130 seconds after the last one: 60 to 120 of
  // waiting, then 10 of staying. A catch doesn't shorten this, since StopBeamEarly leaves the loop
  // running.
  Routine PlayTeleportEnum() {
    for (;;) {
      co_await Seconds(Random::Range(minTimeBetween, maxTimeBetween));
      StartRoutine("PlayBeamDownEnum", PlayBeamDownEnum());
      co_await Seconds(teleporterStayTime);
      StartRoutine("PlayBeamUpEnum", PlayBeamUpEnum());
    }
  }
  Routine PlayBeamDownEnum();
  Routine PlayBeamUpEnum();

  bool canTeleport = false;
  float sinPos = 0;
};
REGISTER_COMPONENT(TeleporterScript);

class BeamScript : public Component {
 public:
  Vec3 upVelocity{0, 5, 0};
  Ref<TeleporterScript> teleporter;
  Ref<GlassContainerScript> glassContainer, glassContainer2;
  TEMPLATE_FIELDS(Component, upVelocity, teleporter, glassContainer, glassContainer2)

  bool canTeleport = false;

  void OnTriggerStay(Collider& other) override {
    const auto part = canTeleport ? StageHit::PartOf(other) : nullptr;
    if (!part || part->bossScript->IsHidden()) return;
    const auto container = EmptyContainer();
    if (!container) return;
    const Ref<BossScript> boss = part->bossScript;
    // Set and not added, so that he climbs at a steady speed. With both containers full the method
    // has returned by now, and nobody is lifted.
    boss->head->myRigidBody->velocity = upVelocity;
    if (boss->head->object->Position().y <= teleporter->object->Position().y - 2) return;
    // Cleared before he is moved, so that another of his parts in the beam can't send him into the
    // second container as well.
    canTeleport = false;
    container->ShowBoss(boss);
    teleporter->StopBeamEarly();
  }

 private:
  // Tries the two in random order and gives null when both hold a boss.
  Ref<GlassContainerScript> EmptyContainer() const {
    auto first = glassContainer, second = glassContainer2;
    if (Random::Chance(0.5)) std::swap(first, second);
    return !first->HasBoss() ? first : !second->HasBoss() ? second : nullptr;
  }
};
REGISTER_COMPONENT(BeamScript);

// In a battle or a finisher the beam only stops pulsing.
void TeleporterScript::OnFrame() {
  const auto finisher = FinisherController::instance();
  const bool isFinishing = finisher && finisher->isDoingFinisherSequence();
  if (!canTeleport || isFinishing || BossBattleController::IsDoingBattleSequence()) return;
  sinPos = Repeat(sinPos + Clock::FrameTime() / beamCycleTime, 1);
  // Half the range between widths 1 and beamMaxX. With 3 it is 1, so the width is 3 at sinPos 0.25
  // and 1 at 0.75.
  const float swing = (beamMaxX - 1) / 2;
  beam->object->SetLocalScale({1 + swing + std::sin(sinPos * 2 * PI) * swing, beamMaxY, 1});
}

Routine TeleporterScript::PlayBeamDownEnum() {
  Tween::ScaleTo(beam->object, {1, beamMaxY, 1}, {.duration = 0.1f});
  // Outlasts the tween of 0.1 seconds, so that the pulse doesn't set the scale while the beam
  // still grows.
  co_await Seconds(0.15f);
  canTeleport = beam->canTeleport = true;
}

Routine TeleporterScript::PlayBeamUpEnum() {
  // Otherwise a beam that is still coming down would set both flags again after they are cleared
  // below.
  StopRoutine("PlayBeamDownEnum");
  canTeleport = beam->canTeleport = false;
  Tween::ScaleTo(beam->object, {1, 0, 1}, {.duration = 0.1f});
  co_await Seconds(0.1f);
}

}  // namespace
