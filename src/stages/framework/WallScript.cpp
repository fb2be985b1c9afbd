#include "stages/framework/WallScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(WallScript);

void WallScript::OnContactStart(const Contact& contact) {
  if (hitCooldown || contact.OtherObject()->tag != VNConst::TAG_BODY_PART) return;
  if (collisionSpeed < 0)
    collisionSpeed = contact.OtherObject()->Get<BodyPart>()->bossScript->wallDamageVelocity;
  if (contact.Speed() >= collisionSpeed)
    AudioController::instance()->PlaySound(SoundEnum::Impact8, object, 0.6f);
  StartRoutine("Cooldown", Cooldown());
}

Routine WallScript::Cooldown() {
  hitCooldown = true;
  co_await Seconds(0.2f);
  hitCooldown = false;
}
