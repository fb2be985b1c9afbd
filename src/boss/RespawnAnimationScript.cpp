/*
 * Waits, with the beam hidden, for the controller to tell that a boss woke up. Then it moves to
 * the local boss, plays the sound, restarts the particles on the ground and runs the beam's clip
 * once at half speed. The end of the clip hides the beam again until the next time.
 */
#include "boss/RespawnAnimationScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

REGISTER_COMPONENT(RespawnAnimationScript);

void RespawnAnimationScript::OnFirstFrame() {
  lightBeam->object->SetActive(false);
  lightBeam->animationCompleteDelegate.Subscribe(this,
                                                 &RespawnAnimationScript::LightBeamAnimationCompleteHandler);
  groundPs->Stop();
  StartRoutine("ColorBeam", ColorBeam());
  BossController::instance()->bossWokeUpDelegate.Subscribe(this, &RespawnAnimationScript::BossRespawnHandler);
}

Routine RespawnAnimationScript::ColorBeam() {
  co_await NextFrame();
  const auto renderer = lightBeam->object->GetBelow<MeshRenderer>(true);
  if (renderer) renderer->OwnMaterial()->Set("_Color", Color(0, 1, 1, 1));
}

void RespawnAnimationScript::PlayRespawnAnimation() {
  constexpr float aboveGround = 4.8f;
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  if (!boss || !stage) return;
  // Sideways it follows the boss, but its height comes from the stage's bottom wall, wherever he
  // is in the air: a wall at -3 puts it at 1.8.
  respawnPos = {boss->body->object->Position().x, stage->bottomWallGO->Position().y + aboveGround, -0.4f};
  object->SetPosition(respawnPos);
  AudioController::instance()->PlaySound(SoundEnum::LazerShot, 1);
  // Removes particles left from an earlier run, so that each run starts afresh.
  groundPs->Clear();
  groundPs->Stop();
  groundPs->Play();
  lightBeam->object->SetActive(true);
  lightBeam->SetAnimationSpeed(0.5f);
  lightBeam->PlayClipOnce();
}
