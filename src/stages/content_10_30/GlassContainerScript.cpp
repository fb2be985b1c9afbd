/*
 * Holds the boss captive in a glass that slides in from the side. ShowBoss hides the real one and
 * puts his picture inside, and after about four seconds showBoss opens the glass to touches and
 * hits. From then on both wear it down: DropGlass lets it fall off the wall, and DestroyGlass
 * frees him and puts everything back for the next time. While he is inside, OnFrame keeps the
 * hidden boss at the glass.
 */
#include "stages/content_10_30/GlassContainerScript.h"

#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "platform/physics/Contact.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(GlassContainerScript);

void GlassContainerScript::OnFirstFrame() {
  object->Get<TouchableObject>()->WhenPressed(
      this, [this] { return showBoss; },
      [this] {
        // The first totalCount touches drop the glass from the wall, and the same number again
        // breaks it.
        if (++currentCount < totalCount) return;
        currentCount = 0;
        isOnWall ? DropGlass() : DestroyGlass();
      });
  // Both places are kept as they are at the start, because DestroyGlass returns to them.
  waitingPlace = object->LocalPosition();
  bossOutPlace = lwf->object->LocalPosition();
  currentHitPoints = maxHitPoints;
}

void GlassContainerScript::ShowBoss(Ref<BossScript> iBoss) {
  boss = iBoss;
  boss->HideBoss();
  // Hits on the hidden boss go to the glass. LetHimOut ends this.
  boss->HitWhileHiddenDelegate.Subscribe(this, &GlassContainerScript::Hit);
  lwf->SetBossSheet(boss->CurrentBossInfo());
  StartRoutine("ShowBossEnum", ShowBossEnum());
}

Routine GlassContainerScript::ShowBossEnum() {
  Tween::MoveTo(object, {Side() * wallX, waitingPlace.y, waitingPlace.z},
                {.duration = 3, .easing = Easing::QuadraticOut});
  co_await Seconds(3);
  const Vec3 inside(Side() * bossX, bossOutPlace.y, bossOutPlace.z);
  Tween::MoveTo(lwf->object, inside, {.duration = 1, .easing = Easing::SinusoidalOut});
  co_await Seconds(1);
  showBoss = true;
}

void GlassContainerScript::OnFrame() {
  if (!boss) {  // nobody is in it, or somebody else has taken him
    // If he is gone before showBoss is set, the empty glass first finishes its arrival and breaks
    // then.
    if (showBoss) DestroyGlass();
    return;
  }
  // All of him is in the glass, so that what aims at his head hits it.
  boss->MoveBossTo(Flat(object->Position()));
  // He is placed anew in each frame, so speed gathered meanwhile must not carry him off.
  boss->SetBossVelocityTo(Vec3(0));
  if (!showBoss) return;
  sinPos = Repeat(sinPos + Clock::FrameTime() / bossCycleTime, 1);
  SetLocalX(lwf->object, Side() * bossX + std::sin(sinPos * 2 * PI) * bossAmp);
}

void GlassContainerScript::OnContactStart(const Contact& contact) {
  constexpr float HARD_HIT = 10;
  if (const auto weapon = contact.other->object->Get<WeaponScript>()) {
    Hit(weapon->damage[weapon->weaponLevel]);
  }
  const bool isWall = contact.other->object->tag == VNConst::TAG_WALL;
  // Only a hard knock against a wall counts, so resting on it or sliding along does no damage.
  if (isWall && glm::length(contact.relativeVelocity) > HARD_HIT) Hit(10);
}

void GlassContainerScript::Hit(float damage) {
  if (!showBoss) return;
  // Damage of 0.4 is cut to 0 and raised to 1.
  currentHitPoints -= std::max(1, CutToInt(damage));  // even the weakest frees him
  currentHitPoints > 0 ? UpdateGlass() : DestroyGlass();
}

void GlassContainerScript::UpdateGlass() {
  AudioController::instance()->PlaySound(SoundEnum::glassCrack, 0.5f);
  const float left = static_cast<float>(currentHitPoints) / static_cast<float>(maxHitPoints);
  // Below half the glass falls by itself. Later hits repeat this without further effect.
  if (left < 0.5f) DropGlass();
  // Of 100 points, 95 show whole glass, 80 the first crack, 50 the second and 20 the third.
  glassGO->SetSprite(left > 0.9f   ? "Stage18_Glass"
                     : left > 0.6f ? "Stage18_Glass_Crack1"
                     : left > 0.3f ? "Stage18_Glass_Crack2"
                                   : "Stage18_Glass_Crack3");
}

void GlassContainerScript::DropGlass() {
  object->Get<Rigidbody>()->isKinematic = false;
  isOnWall = false;
  overlay->SetActive(false);
}

void GlassContainerScript::DestroyGlass() {
  const Vec3 place(Vec2(object->Position()), 0);
  // LetHimOut clears boss, so he is kept here for ResetBoss, which needs him after he is shown
  // again.
  const Ref<BossScript> freed = boss;
  LetHimOut();
  if (freed) BossController::instance()->ResetBoss(freed, place);
  showBoss = false;
  isOnWall = true;
  const auto body = object->Get<Rigidbody>();
  body->isKinematic = true;
  body->velocity = body->angularVelocity = Vec3(0);
  object->SetLocalPosition(waitingPlace);
  object->SetLocalRotation(Roll(0));
  lwf->object->SetLocalPosition(bossOutPlace);
  // The points must be full before UpdateGlass, or it would show cracks and drop the glass again.
  currentHitPoints = maxHitPoints;
  UpdateGlass();
  overlay->SetActive(true);
  AudioController::instance()->PlaySound(SoundEnum::glassContainerSmash, 1);
}

void GlassContainerScript::LetHimOut() {
  if (!boss) return;
  boss->HitWhileHiddenDelegate.Unsubscribe(this);
  boss->ShowBoss();
  boss = nullptr;
}
