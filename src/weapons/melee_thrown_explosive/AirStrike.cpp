// A plane that flies past and drops its rockets. Each sinks to its own height before it fires.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Letting go of a touch sends the plane and starts the cooldown, which then serves as the clock of
// the flight: OnFrame derives from it both the plane's place and the moments of the drops. Rockets
// report their hits on the boss back here for the objective.
class AirStrikeWeaponManager : public WeaponManager {
 public:
  Ref<SceneObject> fighterPlane;
  Ref<SceneObject> bombPosition;  // below it
  PerLevel<int> numBombs{4, 6};
  float startDropPercent = 0.2f;  // of the way past; then one more after each further share
  float dropAdditionalPercent = 0.05f;
  int objectiveHitRequirement = 5;  // in one pass
  std::shared_ptr<SoundClip> jetSound;
  TEMPLATE_FIELDS(WeaponManager, fighterPlane, bombPosition, numBombs, startDropPercent,
                  dropAdditionalPercent, objectiveHitRequirement, jetSound)

  void SendPlane();
  void DropBomb();
  void CheckObjective();  // a rocket has hit the boss

  void OnFrame() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;

 private:
  bool planeFlying = false;
  bool flyingRight = false;
  int bombsDroppped = 0;
  int bossHitCount = 0;
  bool objectiveCompleted = false;  // the smoke has colours since
  Vec3 fromPosition{0}, toPosition{0};
};
REGISTER_COMPONENT(AirStrikeWeaponManager);

// A rocket with two phases: a tween brings it to its height, then Fire turns on the push that
// OnPhysicsStep applies along its own up direction.
class AirStrikeWeaponScript : public WeaponScript {
 public:
  float moveForce = 100;
  float moveTime = 0.5f;  // on its way to its height
  Ref<ParticleSystem> smokePS;
  std::vector<Color> smokeColors;
  TEMPLATE_FIELDS(WeaponScript, moveForce, moveTime, smokePS, smokeColors)

  Ref<AirStrikeWeaponManager> airStrikeManager;

  void SetWeaponY(float yValue, bool movingRight, bool hasColoredSmoke) {
    object->SetRotation(PlaneTurn({movingRight ? 1 : -1, 0, 0}));
    if (hasColoredSmoke) smokePS->startColor = Random::Pick(smokeColors);
    const Vec3 place = object->LocalPosition();
    Tween::MoveTo(object, {place.x, yValue, place.z}, {moveTime});
    // The same time as the tween, so it fires on reaching its height.
    CallLater(CALL(Fire), moveTime);
  }
  void Fire() {
    // From now on the collider is solid rather than a trigger.
    collider->isTrigger = false;
    isMoving = true;
  }
  void OnPhysicsStep() override {
    if (isMoving) object->Get<Rigidbody>()->AddForce(object->Up() * moveForce, ForceMode::Acceleration);
  }
  void OnContactStart(const Contact& contact) override {
    // Reported before the base class handles the contact; a rocket already destroyed no longer
    // counts.
    if (!isDestroyed && airStrikeManager && IsHardHitOnBoss(contact)) airStrikeManager->CheckObjective();
    WeaponScript::OnContactStart(contact);
  }
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    LetGo(smokePS->object);
    return WeaponScript::DoExplosion(blast);
  }

 private:
  bool isMoving = false;
};
REGISTER_COMPONENT(AirStrikeWeaponScript);

void AirStrikeWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3&) {
  // A touch during the cooldown is ignored, so a second pass can't begin while the first still
  // runs on the same timer.
  if (touchType != TouchType::Ended || coolDownTimer > 0) return;
  SendPlane();
  StartCoolDown(touchType);
}

void AirStrikeWeaponManager::SendPlane() {
  AudioController::instance()->PlayWeaponSound(jetSound, 1);
  planeFlying = true;
  // Both counts belong to one pass; hits from the last one are not carried over.
  bossHitCount = bombsDroppped = 0;
  flyingRight = Random::Chance(0.5);
  // Starts and ends 4 units beyond the edge of the view: a half width of 10 gives 14, flown from
  // -14 to 14 or the other way round.
  const float side = (4 + GameController::instance()->mainCamera->HalfSize().x) * (flyingRight ? 1 : -1);
  const float height = StageScript::VisibleTop() - 1;
  fromPosition = {-side, height, VNConst::WEAPON_FRONT_Z};
  toPosition = {side, height, VNConst::WEAPON_FRONT_Z};
  fighterPlane->SetLocalScale({flyingRight ? 1 : -1, 1, 1});
}

// The pass takes as long as the weapon has to rest.
void AirStrikeWeaponManager::OnFrame() {
  WeaponManager::OnFrame();
  if (!planeFlying) return;
  // Runs from 0 to 1 as the timer runs down: with 3 of 4 seconds left it is 0.25.
  const float progress = 1 - coolDownTimer / coolDownClick[weaponLevel];
  fighterPlane->SetPosition(Lerp(fromPosition, toPosition, progress));
  // With the defaults, drops come at 0.2, 0.25, 0.3 and 0.35 of the way. At most one falls per
  // frame, so after a long frame the late ones follow in the next frames.
  const float nextDropPercent = startDropPercent + dropAdditionalPercent * static_cast<float>(bombsDroppped);
  if (bombsDroppped < numBombs[weaponLevel] && progress >= nextDropPercent) DropBomb();
  // Checked last, so the plane is still placed once at the end of its path.
  planeFlying = coolDownTimer > 0;
}

// Evenly spread between the floor and as much above the middle.
void AirStrikeWeaponManager::DropBomb() {
  // Counted before the rocket is made: the share below starts at 1, and a rocket that can't be
  // created is skipped, not tried again.
  ++bombsDroppped;
  const auto rocket = CreateWeapon(bombPosition->Position(), Roll(0)).As<AirStrikeWeaponScript>();
  if (!rocket) return;
  rocket->airStrikeManager = this;
  const float share = static_cast<float>(bombsDroppped) / static_cast<float>(numBombs[weaponLevel] + 1);
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  const float floor = stage ? stage->FloorHeight() : 0;
  // With 4 rockets and the floor at -5, the shares 0.2, 0.4, 0.6 and 0.8 give the heights -3, -1,
  // 1 and 3. Without a stage all of them go to 0.
  rocket->SetWeaponY(floor * (1 - 2 * share), flyingRight, objectiveCompleted);
}

void AirStrikeWeaponManager::CheckObjective() {
  // Acts only on the hit that reaches the number; as the count then returns to 0, five more in the
  // same pass would add progress again.
  if (++bossHitCount != objectiveHitRequirement) return;
  // Stays set for later passes, so each rocket dropped from now on gets coloured smoke.
  objectiveCompleted = true;
  bossHitCount = 0;
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objAirStrikeHit, 1);
}
