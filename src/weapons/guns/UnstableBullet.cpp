/*
 * Decides at each contact between exploding and bouncing on, with effect and sound at the first
 * contact point.
 */
#include "weapons/guns/UnstableBullet.h"

#include "core/AudioController.h"

void UnstableBullet::OnContactStart(const Contact& contact) {
  if (isDestroyed) return;
  if (Random::Range(0.0f, 1.0f) < explode) {
    DoExplosion();
    return;
  }
  // With the defaults the chances run 0.25, 0.5, 0.75, 1. A contact without points raises them
  // too.
  explode += explodeChance;
  if (!contact.points.empty()) Bounce(contact, contact.points.front().position);
}

void UnstableBullet::Bounce(const Contact&, const Vec3& place) {
  ShowBounce(explosionPSOnWallPrefab, place);
  AudioController::instance()->PlaySound(collideWallSounds, place, 1);
}

void UnstableBullet::ShowBounce(const Prefabs& effects, const Vec3& place) {
  if (!effects.empty() && effects.front()) World::Copy(effects.front(), place, Roll(0));
}
