/*
 * Sends flies up from below the stage while the swatter is in hand, lets them roam on their own,
 * and counts those struck without a miss in between. The manager hands a new fly a reference to
 * itself. A strike squishes the flies within its radius, and a fly reports its end once through
 * AddHit. That tally decides whether flies that come later may wear the special team's look. A
 * dead fly hangs for a second, then falls and removes itself below the stage.
 */
#include "weapons/guns/FlySwatter.h"

#include "boss/BodyPart.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

REGISTER_COMPONENT(FPSSwatterWeaponManager);
REGISTER_COMPONENT(FPSSwatterWeaponScript);
REGISTER_COMPONENT(FPSSwatterFlyScript);

namespace {
constexpr float BELOW_THE_STAGE = -10;
}

void FPSSwatterWeaponManager::TakeInHand() {
  SmackWeaponManager::TakeInHand();
  RestartRoutine("RandomlySpawnFlies", RandomlySpawnFlies());
}

void FPSSwatterWeaponManager::DeselectWeapon() {
  SmackWeaponManager::DeselectWeapon();
  StopRoutine("RandomlySpawnFlies");
  // The list is emptied before its flies are destroyed. Flies that removed themselves earlier are
  // null by now and are skipped.
  for (const auto& fly : std::exchange(currentFlies, {})) {
    if (fly) World::Destroy(fly);
  }
}

Routine FPSSwatterWeaponManager::RandomlySpawnFlies() {
  while (true) {
    co_await Seconds(1);
    // A reference turns null once its fly is destroyed, so a squished fly still counts towards
    // MOST_FLIES until it has fallen out of sight.
    std::erase_if(currentFlies, [](const auto& fly) { return !fly; });
    if (currentFlies.size() >= MOST_FLIES) continue;
    if (!flyPrefab) flyPrefab = Templates::Load("Prefabs/Weapons/FPSSwatterFly");
    const Ref<SceneObject> fly = World::Copy(flyPrefab, {Random::Range(-3.0f, 3.0f), BELOW_THE_STAGE, 0});
    if (!fly) continue;
    currentFlies.push_back(fly);
    fly->Get<FPSSwatterFlyScript>()->SetManager(this, swatTeamReady);
  }
}

// The row breaks at the strike after a miss. With the default of 10, strikes that get 4, 4 and 3
// flies make 11 and bring the team, while 4, none and 7 leave the tally at 7.
void FPSSwatterWeaponManager::BeforeStrike() {
  if (lastHitSwats == 0) currentSwats = 0;
  lastHitSwats = 0;
}

void FPSSwatterWeaponManager::AddHit() {
  ++lastHitSwats;
  if (++currentSwats <= swatsRequired) return;
  swatTeamReady = true;
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objSwatTeam, 1);
}

// One boss at most, and every fly.
void FPSSwatterWeaponScript::DoAttack() {
  const Vec3 place = object->Position();
  bool hasHit = false;
  for (const auto& near : Physics::OverlapSphere(Flat(place), attackRadius)) {
    if (!near) continue;
    if (const auto fly = near->object->Get<FPSSwatterFlyScript>()) {
      fly->Squish();
    } else if (!hasHit && near->object->tag == VNConst::TAG_BODY_PART) {
      hasHit = AttackBoss(near->object->Get<BodyPart>(), place);
    }
  }
  // Flies do not set hasHit, so a swat that gets nothing but flies still lands on the wall.
  if (!hasHit) CollideWall(nullptr, place);
}

void FPSSwatterFlyScript::SetManager(Ref<FPSSwatterWeaponManager> weaponManager, bool swatTeamReady) {
  flyManager = weaponManager;
  if (swatTeamReady && Random::Chance(0.5)) bodySprite->SetSprite("SwatterFlySwatTeam");
}

void FPSSwatterFlyScript::OnFirstFrame() {
  constexpr float FROM_THE_WALLS = 5;
  const StageScript& stage = *StageController::instance()->currentStage;
  lowerLeft =
      Vec2(stage.leftWallGO->LocalPosition().x, stage.bottomWallGO->LocalPosition().y) + FROM_THE_WALLS;
  upperRight =
      Vec2(stage.rightWallGO->LocalPosition().x, stage.topWallGO->LocalPosition().y) - FROM_THE_WALLS;
  StartRoutine("FlapWings", FlapWings());
  CallRepeatedly(CALL(ChangeDirections), 0.2f, 0.2f);
}

void FPSSwatterFlyScript::OnFrame() {
  Buzz();
  if (isFlying) Steer();
  // Living flies enter at exactly this height and may stray below it, so only squished ones are
  // removed here.
  if (squished && object->Position().y < BELOW_THE_STAGE) World::Destroy(object);
}

void FPSSwatterFlyScript::Buzz() {
  if (!isFlying) {
    if (buzzing && buzzing->IsPlaying()) buzzing->Pause();
  } else if (!buzzing) {
    buzzing = AudioController::instance()->PlaySound(SoundEnum::FlyBuzz, 1);
  } else if (!buzzing->IsPlaying()) {
    buzzing->Play();
  }
}

void FPSSwatterFlyScript::Steer() {
  constexpr float TURN = 420;  // degrees a second
  constexpr float WAY_BACK = 7;
  const Vec2 place(object->Position());
  const bool isInside =
      glm::all(glm::greaterThan(place, lowerLeft)) && glm::all(glm::lessThan(place, upperRight));
  object->Move(object->Up() * flySpeed * Clock::FrameTime());
  if (!isInside) {
    // Minus its place points from the fly to the origin, which brings strays and newcomers back
    // in. At 60 frames a second it makes up 7/60, about 12%, of the remaining turn in a frame.
    object->SetRotation(Slerp(object->Rotation(), PlaneTurn(Vec3(-place, 0)), WAY_BACK * Clock::FrameTime()));
  } else if (isTurning) {
    object->Turn({0, 0, (turningRight ? TURN : -TURN) * Clock::FrameTime()});
  }
}

// Runs five times a second. With a chance of 0.1 a fly changes between flying and sitting every
// two seconds on average.
void FPSSwatterFlyScript::ChangeDirections() {
  if (Random::Chance(0.4)) isTurning = !isTurning;
  if (Random::Chance(0.5)) turningRight = !turningRight;
  if (!Random::Chance(0.1)) return;
  isFlying = !isFlying;
  if (isFlying) {
    StartRoutine("FlapWings", FlapWings());
  } else {
    StopRoutine("FlapWings");
  }
}

Routine FPSSwatterFlyScript::FlapWings() {
  while (true) {
    wingsSprite->SetSprite("SwatterFlyWingsIn");
    co_await Seconds(0.02f);
    wingsSprite->SetSprite("SwatterFlyWingsOut");
    co_await Seconds(0.02f);
  }
}

void FPSSwatterFlyScript::Squish() {
  if (std::exchange(squished, true)) return;
  isFlying = false;
  wingsSprite->visible = false;
  bodySprite->SetSprite("SwatterFlyDead");
  AudioController::instance()->PlaySound(SoundEnum::Squish, 1);
  if (flyManager) flyManager->AddHit();
  // A later call could set isFlying again and send the dead fly off.
  CancelCalls("ChangeDirections");
  CallLater(CALL(FallSoon), 1);
  if (Random::Chance(0.25)) StageController::instance()->DropCoins(Random::Range(1, 6), object->Position());
}

void FPSSwatterFlyScript::FallSoon() {
  const Ref<Rigidbody> body = object->Get<Rigidbody>();
  body->useGravity = true;
  body->isKinematic = false;
}

void FPSSwatterFlyScript::OnDestroy() {
  if (buzzing) buzzing->Stop();
}
