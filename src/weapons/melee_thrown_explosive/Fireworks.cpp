// Rockets that come from outside the picture and burst on the boss. Five in a row that miss him and leave
// through the top make him sparkle.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Launches the rockets and keeps the count of those that left through the top. The rockets report
// back through SetPassedCeiling, and the reward is given there.
class FireworksWeaponManagerScript : public WeaponManager {
 public:
  FireworksWeaponManagerScript() { headShots = 1; }

  Ref<SceneObject> sparksPS;
  std::shared_ptr<SoundClip> sparkleSound;
  int numHitsRequired = 5;
  TEMPLATE_FIELDS(WeaponManager, sparksPS, sparkleSound, numHitsRequired)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;
  void SetPassedCeiling(bool passedCeiling);

 private:
  // Rockets in a row that went out through the top, not hits on the boss. A miss of the top or a
  // reward sets it back to 0.
  int numHits = 0;
};
REGISTER_COMPONENT(FireworksWeaponManagerScript);

// Tells its manager how its flight ended: true on climbing out through the top, false if it is
// destroyed before it got above the edge. One that gets above the edge beside the picture, or
// while not climbing, reports nothing and leaves the count as it is.
class FireworksWeaponScript : public WeaponScript {
 public:
  std::vector<Color> fireworksColors;
  int baseColours = 3;  // so many of them are for the weapon as it is bought
  Ref<ParticleSystem> ps;
  TEMPLATE_FIELDS(WeaponScript, fireworksColors, baseColours, ps)

  Ref<FireworksWeaponManagerScript> fireworksManager;

  void OnFrame() override {
    WeaponScript::OnFrame();
    const Vec3 place = object->Position();
    const Vec2 edge = GameController::instance()->mainCamera->HalfSize();
    if (passedThreshold || place.y <= edge.y) return;
    passedThreshold = true;
    // A rocket aimed downward can start above the edge, and that must not count as having passed
    // it.
    const bool isClimbing = object->Get<Rigidbody>()->velocity.y > 0;
    if (std::abs(place.x) < edge.x && isClimbing && fireworksManager)
      fireworksManager->SetPassedCeiling(true);
  }
  void DestroyWeapon() override {
    // Asked before the base class call, while isDestroyed still tells a first call from a repeated
    // one.
    if (!isDestroyed && !passedThreshold && fireworksManager) fireworksManager->SetPassedCeiling(false);
    WeaponScript::DestroyWeapon();
  }
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    // The trail is let go before the base class explodes the rocket, so that it can outlast it.
    LetGo(ps->object);
    const Ref<SceneObject> burst = WeaponScript::DoExplosion(blast);
    if (!burst) return nullptr;
    const Color inner = LookForLevel(fireworksColors, baseColours);
    const Color outer = LookForLevel(fireworksColors, baseColours);
    const auto sparks = burst->GetAllBelow<ParticleSystem>();
    // The second particle system gets the inner colour and the others share the outer one. The two
    // are picked independently, so they may be the same.
    for (size_t i = 0; i < sparks.size(); ++i) sparks[i]->startColor = i == 1 ? inner : outer;
    return burst;
  }

 private:
  bool passedThreshold = false;  // of the top edge
};
REGISTER_COMPONENT(FireworksWeaponScript);

// Starts just outside the picture, behind the finger.
void FireworksWeaponManagerScript::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                               const Vec3& position) {
  if (!MayFire(touchType)) return;
  Vec3 launchVector = Aim(touchIndex, position);
  // Without a direction there would be no way back for the loop below to follow, and it might not
  // end. Straight up is the fallback.
  if (launchVector == Vec3(0)) launchVector = {0, 1, 0};
  const Vec2 edge = GameController::instance()->mainCamera->HalfSize();
  // Steps of 0.2 against the flight until the start is outside. With a half height of 5, a finger
  // at (0, 0.1) and a launch straight up, the rocket starts at about (0, -5.1).
  const Vec3 back = -0.2f * Normalized(launchVector);
  Vec3 start = position;
  while (std::abs(start.x) <= edge.x && std::abs(start.y) <= edge.y) start += back;
  const Ref<WeaponScript> rocket = CreateWeapon(start, PlaneTurn(launchVector));
  // No rocket, no cooldown: the next touch may try again at once.
  if (!rocket) return;
  StartCoolDown(touchType);
  Launch(rocket, launchVector);
}

Ref<WeaponScript> FireworksWeaponManagerScript::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  const auto rocket = WeaponManager::CreateWeapon(spawnPos, rotation).As<FireworksWeaponScript>();
  // Without this link a rocket flies and bursts as usual but doesn't count.
  if (rocket) rocket->fireworksManager = this;
  return rocket;
}

void FireworksWeaponManagerScript::SetPassedCeiling(bool passedCeiling) {
  // With 5 required, four passes and then a miss lead back to 0, while a fifth pass in a row earns
  // the reward.
  numHits = passedCeiling ? numHits + 1 : 0;
  if (numHits < numHitsRequired) return;
  // Reset before the early returns below, so that a new row starts even if there is no boss to
  // sparkle. The objective's progress doesn't depend on him either.
  numHits = 0;
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objFireworks, 1);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  const auto sparkles = StageController::instance()->CreateManagedPS(sparksPS, Vec3(0), Roll(0));
  if (!sparkles) return;
  AudioController::instance()->PlaySound(sparkleSound, 1);
  sparkles->SetParent(boss->body->object);
  // Measured from the boss's body, so it has to follow SetParent.
  sparkles->SetLocalPosition({0, 0, -0.5f});
}
