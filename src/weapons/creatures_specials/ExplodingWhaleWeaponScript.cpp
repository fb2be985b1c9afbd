/*
 * Drops a whale, lets it be pumped up and bursts it. The air is kept in `tapCount`: touches and
 * InflateForObjective add to it, OnFrame lets it leak, and UpdateSize turns it into a picture and
 * a collider radius or calls DoExplosion. All of this waits for `canGrow`, which is set when the
 * landing animation is over and cleared by the burst. Separately, `isFalling` holds while the
 * collider comes down, and makes a touched boss be pushed aside.
 */
#include "weapons/creatures_specials/ExplodingWhaleWeaponScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"

REGISTER_COMPONENT(ExplodingWhaleWeaponScript);

void ExplodingWhaleWeaponScript::OnCreate() {
  LWFWeaponScript::OnCreate();
  // Kept before DropCollider begins to move it, as the place where the drop ends.
  colliderCenter = Body()->center;
}

void ExplodingWhaleWeaponScript::OnFirstFrame() {
  if (Ref<TouchableObject> skin = object->Get<TouchableObject>()) {
    skin->touchEventDelegate.Subscribe(this, &ExplodingWhaleWeaponScript::TouchAction);
  }
  if (const auto grow = lwfSprite->GetLWFAnimationInfo(ExplodingWhaleAnim::Grow)) {
    growAnimStartFrame = grow->startFrame;
    growAnimFrameCount = grow->frameCount;
  }
}

void ExplodingWhaleWeaponScript::InitWeapon(int level) {
  LWFWeaponScript::InitWeapon(level);
  Body()->radius = RADIUS_INIT;
  object->SetLocalScale(Vec3(level == 1 ? 1.5f : 1));
  // Looks straight down from the origin, so with a floor there it lands at x = 0 wherever the
  // touch was. The larger whale of level 1 needs more lift. If nothing is hit, it stays where it
  // was made.
  if (const auto floor = Physics::Ray(Vec3(0), {0, -1, 0}, 20, Layers::Mask("Wall"))) {
    const float lift = level == 1 ? 6.25f : 4.25f;
    object->SetPosition({floor->point.x, floor->point.y + lift, object->Position().z});
  }
  lwfSprite->SetDefaultAnimation(ToName(ExplodingWhaleAnim::Idle));
  lwfSprite->PlayAnimation(ExplodingWhaleAnim::Enter, LWFAnimationClipType::PlayOnce, 0);
  lwfSprite->QueueAnimation(ExplodingWhaleAnim::Land, LWFAnimationClipType::PlayOnce, 0);
  lwfSprite->QueueAnimation(ExplodingWhaleAnim::Idle, LWFAnimationClipType::Loop, 0);
  StartRoutine("DropCollider", DropCollider());
}

// It hits what it falls on.
Routine ExplodingWhaleWeaponScript::DropCollider() {
  co_await OverTime(0.2f, [this](float done) {
    // The object already stands in its final place, and just the collider falls. The 10 is in
    // local units, so at a scale of 1.5 it starts 15 higher.
    Body()->center = Lerp(colliderCenter + Vec3(0, 10, 0), colliderCenter, done);
  });
  co_await Seconds(0.1f);  // until the last touch has been told
  isFalling = false;
}

void ExplodingWhaleWeaponScript::AnimationCompleteHandler(const std::string& animation) {
  if (animation == ToName(ExplodingWhaleAnim::Enter)) {
    MainCameraScript::instance()->shakeCamera(0.5f, 0.03f);
    PlaySound(landSound);
  } else if (animation == ToName(ExplodingWhaleAnim::Land)) {
    canGrow = true;
  }
}

void ExplodingWhaleWeaponScript::PlaySound(const std::shared_ptr<SoundClip>& sound) {
  AudioController::instance()->PlaySound(sound, 1);
}

void ExplodingWhaleWeaponScript::TouchAction(int, TouchType touchType, Vec3) {
  if (touchType != TouchType::Began || !canGrow) return;
  PlaySound(inflateSound);
  // The last push decides whether the burst counts for the objective, so a finger takes that away
  // from the gun.
  isDeflating = lastTapFromDubstepGun = false;
  tapTimer = 0;
  ++tapCount;
  UpdateSize();
}

void ExplodingWhaleWeaponScript::InflateForObjective() {
  if (!canGrow) return;
  // Already marked as deflating, so OnFrame plays no deflate sound after a beat. The timer is not
  // reset, so the leak may go on at once. Without a leak, four beats give 36 and the fifth bursts
  // it.
  isDeflating = lastTapFromDubstepGun = true;
  tapCount += 9;
  UpdateSize();
}

void ExplodingWhaleWeaponScript::OnFrame() {
  LWFWeaponScript::OnFrame();
  if (!canGrow || tapCount <= 0) return;
  tapTimer += Clock::FrameTime();
  // Taps less than 0.3 seconds apart lose nothing. After that, 30 taps' worth of air is gone in 2
  // seconds.
  if (tapTimer < DEFLATION_DELAY) return;
  if (!isDeflating) {
    isDeflating = true;
    PlaySound(deflateSound);
  }
  tapCount = std::max(tapCount - DEFLATION_RATE * Clock::FrameTime(), 0.0f);
  UpdateSize();
}

void ExplodingWhaleWeaponScript::UpdateSize() {
  if (tapCount >= EXPLODE_COUNT) {
    DoExplosion();
  } else if (tapCount > 0) {
    // At 20 taps it is half full: half of the Grow frames and a radius of 3.75.
    const float air = tapCount / EXPLODE_COUNT;
    lwfSprite->Stop();
    lwfSprite->GoToFrame(growAnimStartFrame + static_cast<int>(air * static_cast<float>(growAnimFrameCount)));
    Body()->radius = Lerp(RADIUS_INIT, RADIUS_FINAL, air);
  } else if (lwfSprite->currentAnimation() != ToName(ExplodingWhaleAnim::Idle)) {
    lwfSprite->PlayAnimation(ExplodingWhaleAnim::Idle, LWFAnimationClipType::Loop, 0);
  }
}

// It would press his limbs out to all sides.
void ExplodingWhaleWeaponScript::PushAside(BossScript& boss) {
  constexpr float BESIDE = 1, SPEED = 5;
  const Vec3 him = boss.body->object->Position(), middle = object->Position();
  const float side = him.x < middle.x ? -1 : 1;
  // With the whale at 0, a scale of 1.5 and the boss at 1, the place is 2.5 * 1.5 + 1 = 4.75. A
  // boss who is already further out is not pulled back, and just gets the speed.
  const float place = middle.x + side * (RADIUS_INIT * object->WorldScale().x + BESIDE);
  if ((place - him.x) * side > 0) boss.MoveBossTo({place, him.y, him.z});
  boss.SetBossVelocityTo({side * SPEED, 0, 0});
}

bool ExplodingWhaleWeaponScript::AttackBoss(Ref<BodyPart> touchedPart, const Vec3& position) {
  // Remembered for Puke, which comes 2 seconds later, when the part or its boss may be gone.
  bodyPart = touchedPart;
  CallLater(CALL(Puke), 2);
  if (isFalling && touchedPart->bossScript) PushAside(*touchedPart->bossScript);
  return LWFWeaponScript::AttackBoss(touchedPart, position);
}

void ExplodingWhaleWeaponScript::SendBossDamage(Ref<BodyPart> touchedPart, float coinMultiplier,
                                                float damageMultiplier, BossActionStateID actionState) {
  // The count is not reset by the burst, so damage sent from then on has its full share, and a
  // mere touch before it a quarter.
  const float share = tapCount >= EXPLODE_COUNT ? 1 : TOUCH_SHARE;
  LWFWeaponScript::SendBossDamage(touchedPart, share * coinMultiplier, share * damageMultiplier, actionState);
}

void ExplodingWhaleWeaponScript::Puke() {
  const Ref<BossScript> boss = bodyPart ? bodyPart->bossScript : nullptr;
  if (boss) boss->Vomit(3);
}

Ref<SceneObject> ExplodingWhaleWeaponScript::DoExplosion() {
  // First of all, so that no tap, beat or leak can reach UpdateSize again and burst it twice.
  canGrow = false;
  PlaySounds(destroySounds);
  for (const char* piece : {"WhaleGuts01", "WhaleGuts02", "WhaleGuts03"}) {
    const Ref<SceneObject> guts = World::Copy(whaleGuts, object->Position(), Roll(0));
    guts->GetBelow<Sprite>()->SetSprite(piece);
    LetLoose(guts, weaponLevel);
  }
  lastAttackBossTimes.clear();  // whoever has just touched it is not spared
  const Ref<SceneObject> effect = LWFWeaponScript::DoExplosion();
  MainCameraScript::instance()->shakeCamera(0.5f, 0.05f);
  if (lastTapFromDubstepGun) {
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objDubstepWhale, 1);
  }
  // Hidden after the effect has been made at its old place. It lives on for 2 seconds, which
  // leaves time for Puke calls that earlier touches put off.
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  lwfSprite->PlayAnimation(ExplodingWhaleAnim::Enter, LWFAnimationClipType::Stop, 0);
  lastTapFromDubstepGun = false;
  CallLater(CALL(DestroyWeapon), 2);
  return effect;
}
