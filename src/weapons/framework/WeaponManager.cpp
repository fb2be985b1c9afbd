/*
 * Turns touches into weapon objects and keeps the list of those alive. Touch picks the finger that
 * counts and passes it to TouchAction, which asks MayFire, aims, makes the object within the cap,
 * starts the cool-down and throws it. Both timers run down in OnFrame. An object reports its end
 * through destroyWeaponDelegate, which takes it off allActiveWeapons; cap and clean-up rest on
 * that list. A deselected manager waits until the list is empty before it destroys itself.
 */
#include "weapons/framework/WeaponManager.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/VNConst.h"
#include "platform/objects/Layers.h"
#include "weapons/framework/FairyBonuses.h"
#include "weapons/framework/WeaponCustomizationSprite.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(WeaponManager);

namespace {
constexpr float SLOWEST_STRAIGHT = 20;  // units a second; what is slower may roll to him
}

DEFINE_TEMPLATE_FIELDS(WeaponManager, Component, weaponPrefab, ownView, weaponID, maxCountPreventsCreation,
                       maximumCount, coolDownClick, coolDownAutoFire, coolDownInitialAutoFire, canSingleFire,
                       canAutoFire, launchForceMultiplier, minimumLaunchForce, autoAim,
                       disableDragOnCreateTime, forceTouchAction, torqueOnLaunchMin, torqueOnLaunchMax)

void WeaponManager::SetWeaponLevel(int level) {
  // The level indexes the PerLevel fields, so other values are dropped and the old level stays.
  if (level == 0 || level == 1) weaponLevel = level;
}

void WeaponManager::SelectWeapon() {
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  TakeInHand();
}

void WeaponManager::HideWeapon() {
  isFriends = true;
  if (ownView) ownView->SetLayerOfAll(Layers::Number("Unseen"));
}

void WeaponManager::ReselectWeapon() {
  // Without this, the call left over from DeselectWeapon could destroy the manager while it is in
  // hand.
  CancelCalls("TryAndDestroyManager");
  TakeInHand();
}

void WeaponManager::DeselectWeapon() {
  CallLater(CALL(TryAndDestroyManager), WEAPON_MANAGER_DESTROY_TIME);
}

void WeaponManager::TryAndDestroyManager() {
  if (allActiveWeapons.empty()) {
    World::Destroy(object);
  } else {
    // Destroying the manager would take its live objects along, see OnDestroy, so it asks again
    // after another 15 seconds.
    CallLater(CALL(TryAndDestroyManager), WEAPON_MANAGER_DESTROY_TIME);
  }
}

void WeaponManager::OnFrame() {
  // The bonus speeds up the clock: at 1.5 a cool-down of 3 seconds is over after 2.
  if (coolDownTimer > 0) coolDownTimer -= Clock::FrameTime() * FairyBonuses::Active().decreaseCooldownBonus;
  if (autoFireTimer > 0) autoFireTimer -= Clock::FrameTime();
}

bool WeaponManager::MayFire(TouchType touchType) {
  switch (touchType) {
    case TouchType::Began:
      autoFireTimer = coolDownInitialAutoFire;
      return false;
    case TouchType::Moved:
      // Held fire has to wait for both timers: the first delay after touching down, then the
      // cool-down between shots.
      return canAutoFire && autoFireTimer <= 0 && coolDownTimer <= 0;
    case TouchType::Ended:
      return canSingleFire && coolDownTimer <= 0;
  }
  return false;
}

Vec3 WeaponManager::Aim(int touchIndex, const Vec3& position) const {
  const Vec3 swipe = TouchController::instance()->GetTouchVelocity(touchIndex);
  // A swipe faster than the threshold goes where the finger goes, even with auto aim on.
  if (!autoAim || glm::length(swipe) > AUTO_AIM_THRESHOLD) return swipe;
  const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(position);
  if (!boss) return swipe;
  const BodyPartType target = Random::Chance(headShots) ? BodyPartType::Head : BodyPartType::Body;
  const Vec3 way = boss->GetBodyPart(target)->object->Position() - position;
  // Length 1, so that Launch alone sets the speed; LiftFor counts on this.
  return Normalized(way + LiftFor(glm::length(way)));
}

// What falls on its way has to be aimed higher, or it would not reach him from the other side.
Vec3 WeaponManager::LiftFor(float distance) const {
  const Ref<Rigidbody> body = weaponPrefab ? weaponPrefab->Get<Rigidbody>() : nullptr;
  const float speed = std::max(launchForceMultiplier, minimumLaunchForce);
  if (!body || !body->useGravity || speed < SLOWEST_STRAIGHT || BossScript::IsInWater()) return Vec3(0);
  // Example: 10 units at speed 20 take 0.5 seconds, and with a gravity of 10 the lift is 10 * 0.25
  // / 2 = 1.25 upwards.
  const float time = distance / speed;
  return -Physics::Gravity() * time * time / 2.0f;
}

void WeaponManager::Touch(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                          const Vec3& position) {
  if (showsAtFinger) {
    if (touchType == TouchType::Began && leader && leader != touchIndex) {
      // The former finger ends first, by TouchAction itself, since Touch would go through the
      // leader checks again.
      TouchAction(nullptr, *leader, TouchType::Ended, lastPlace);
    }
    // The leader has lifted while this finger stayed down: it takes over as if it had just come.
    if (touchType == TouchType::Moved && !leader) touchType = TouchType::Began;
    if (touchType == TouchType::Began) leader = touchIndex;
    if (leader != touchIndex) return;
    if (touchType == TouchType::Ended) leader.reset();
  }
  lastPlace = position;
  TouchAction(touchedObject, touchIndex, touchType, position);
}

void WeaponManager::Interrupt(int touchIndex) {
  // MayFire refuses a lifted finger while the cool-down is above 0, so one frame of it is enough
  // to hold back the shot. A longer one is kept.
  coolDownTimer = std::max(coolDownTimer, Clock::FRAME);
  Touch(nullptr, touchIndex, TouchType::Ended, lastPlace);
}

void WeaponManager::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                const Vec3& position) {
  if (!MayFire(touchType)) return;
  const Vec3 launchVector = Aim(touchIndex, position);
  Ref<WeaponScript> weapon = CreateWeapon(position, autoAim ? PlaneTurn(launchVector) : Roll(0));
  if (!weapon) return;
  // After the object is made, so a shot that the cap refuses costs no waiting.
  StartCoolDown(touchType);
  Launch(weapon, launchVector);
  Spin(weapon);
}

Ref<SoundSource> WeaponManager::PlayAtFinger(const SoundChoice& sound) const {
  return AudioController::instance()->PlayWeaponSound(sound, lastPlace, 1);
}

void WeaponManager::Spin(Ref<WeaponScript> weapon) {
  const Ref<Rigidbody> body = weapon->object->Get<Rigidbody>();
  if (!body || (torqueOnLaunchMin == 0 && torqueOnLaunchMax == 0)) return;
  body->AddTorque({0, 0, Random::Range(torqueOnLaunchMin, torqueOnLaunchMax)}, ForceMode::VelocityChange);
}

void WeaponManager::LockDrag(Ref<WeaponScript> weapon) {
  if (Ref<DraggableObject> draggable = weapon->object->GetBelow<DraggableObject>()) {
    draggable->SetDraggable(false, 0);
    draggable->SetDraggable(true, disableDragOnCreateTime);
  }
}

void WeaponManager::Launch(Ref<WeaponScript> weapon, const Vec3& launchVector) {
  LockDrag(weapon);
  if (Ref<Rigidbody> body = weapon->object->Get<Rigidbody>()) {
    body->AddForce(AtLeast(launchVector * launchForceMultiplier, minimumLaunchForce),
                   ForceMode::VelocityChange);
  }
}

bool WeaponManager::MakeRoom() {
  const int cap = maximumCount[weaponLevel];
  if (cap < 0 || static_cast<int>(allActiveWeapons.size()) < cap) return true;
  if (maxCountPreventsCreation) return false;
  // The list runs from oldest to newest, so the search stops at the oldest idle one.
  const auto idle = std::ranges::find_if_not(allActiveWeapons,
                                             [](const auto& weapon) { return weapon && weapon->IsAtWork(); });
  if (idle == allActiveWeapons.end()) return false;
  // This leads to WeaponDestroyHandler, which erases the entry; the iterator must not be used
  // afterwards.
  if (*idle) (*idle)->DestroyWeapon();
  return true;
}

Ref<WeaponScript> WeaponManager::LetLoose(const Ref<SceneObject>& made) {
  Ref<WeaponScript> weapon = WeaponScript::LetLoose(made, weaponLevel, currentCustomization);
  if (!weapon) return nullptr;
  weapon->isFriends = isFriends;
  weapon->destroyWeaponDelegate.Subscribe(this, &WeaponManager::WeaponDestroyHandler);
  allActiveWeapons.push_back(weapon);
  return weapon;
}

Ref<WeaponScript> WeaponManager::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  return MakeRoom() ? LetLoose(World::Copy(weaponPrefab, spawnPos, rotation)) : nullptr;
}

void WeaponManager::WeaponDestroyHandler(Ref<WeaponScript> weapon) {
  std::erase_if(allActiveWeapons, [&](const auto& active) { return active.Key() == weapon.Key(); });
}

void WeaponManager::InitializeCustomization() {
  weaponCustomizationSprites = WeaponCustomizationSprite::FindAll(*object);
}

void WeaponManager::ApplyCustomization(WeaponCustomizationID customizationID) {
  // Kept for objects made later; LetLoose hands it to them.
  currentCustomization = customizationID;
  for (const auto& sprite : weaponCustomizationSprites) sprite->SetCustomization(customizationID);
  for (const auto& weapon : allActiveWeapons) {
    if (weapon) weapon->ApplyCustomization(customizationID);
  }
}

void WeaponManager::OnDestroy() {
  if (isDestroyed) return;
  // Also set by OnAppQuit, so that nothing is destroyed from here while the program ends.
  isDestroyed = true;
  // A copy, because DestroyWeapon leads back to WeaponDestroyHandler, which erases from
  // allActiveWeapons during the loop.
  const auto weapons = allActiveWeapons;
  for (auto weapon = weapons.rbegin(); weapon != weapons.rend(); ++weapon) {
    if (*weapon) (*weapon)->DestroyWeapon();
  }
}
