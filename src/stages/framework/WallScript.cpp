/*
 * Plays an impact sound when a body part hits the wall fast enough, then ignores contacts for 0.2
 * seconds so that one slam doesn't knock repeatedly.
 */
#include "stages/framework/WallScript.h"

#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(WallScript);

void WallScript::OnContactStart(const Contact& contact) {
  if (hitCooldown || contact.OtherObject()->tag != VNConst::TAG_BODY_PART) return;
  // A negative speed is replaced once by this boss's own, which then holds for later bosses too.
  if (collisionSpeed < 0) {
    const Ref<BodyPart> part = contact.OtherObject()->Get<BodyPart>();
    if (!part || !part->bossScript) return;
    collisionSpeed = part->bossScript->wallDamageVelocity;
  }
  if (contact.Speed() >= collisionSpeed) {
    AudioController::instance()->PlaySound(SoundEnum::Impact8, object, 0.6f);
  }
  StartRoutine("HitCooldown", HitCooldown());
}

Routine WallScript::HitCooldown() {
  hitCooldown = true;
  co_await Seconds(0.2f);
  hitCooldown = false;
}
