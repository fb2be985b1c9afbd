/*
 * Runs a hive that loses bees and wears out as it strikes the boss, and the bees that then hunt
 * him. The manager hands itself to each hive it makes; on contact with a body part the hive asks
 * it for a bee, which gets the manager's level and customization. A bee homes in on the head as a
 * trigger at first and turns solid later. Its first solid contact with a body part ends the
 * flight, and it falls and is destroyed.
 */
#include "weapons/creatures_specials/Bee.h"

#include "boss/BodyPart.h"
#include "boss/BossEnums.h"

REGISTER_COMPONENT(BeeWeaponManager);
REGISTER_COMPONENT(BeeHiveWeaponScript);
REGISTER_COMPONENT(BeeWeaponScript);

Ref<WeaponScript> BeeWeaponManager::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  Ref<WeaponScript> weapon = WeaponManager::CreateWeapon(spawnPos, rotation);
  // A hive that is not given its manager here makes no bees, since its CreateBee tests for one.
  if (Ref<BeeHiveWeaponScript> hive = weapon.As<BeeHiveWeaponScript>()) hive->InitManager(this);
  return weapon;
}

// Bees are not among the manager's weapons: they neither count for the cap nor keep it from leaving.
void BeeWeaponManager::CreateBee(Ref<BeeHiveWeaponScript> beeHive) {
  if (!beeHive) return;
  WeaponScript::LetLoose(World::Copy(beePrefab, beeHive->object->Position(), Roll(0)), weaponLevel,
                         currentCustomization);
}

void BeeHiveWeaponScript::ShowHive() {
  // Picture 1 gives "beeWeaponHive_1" and, for the customizable layer, "beeWeaponHive_1_gradient".
  const std::string name = hiveSpriteName + std::to_string(hiveSpriteCount);
  hiveSprite->SetSprite(name);
  hiveSpriteCust->SetSprite(name + "_gradient");
}

void BeeHiveWeaponScript::InitWeapon(int level) {
  ShowHive();
  MeleeWeaponScript::InitWeapon(level);
}

void BeeHiveWeaponScript::OnContactStart(const Contact& contact) {
  // Touching him is enough for a bee, whether or not the base class makes a hit of it. With a
  // cooldown of 1, contacts at 5.0 and 5.6 seconds give one bee, and the next can come after 6.0.
  if (contact.OtherObject()->tag == VNConst::TAG_BODY_PART &&
      Clock::Time() > lastBeeCreateTime + beeCreateCooldown) {
    lastBeeCreateTime = Clock::Time();
    CreateBee();
  }
  MeleeWeaponScript::OnContactStart(contact);
}

bool BeeHiveWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  if (!MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
  // With 10 hits and 4 pictures, the picture changes on hits 11, 22 and 33, and hit 44 breaks the
  // hive. Hits that the base class refuses do not wear it down.
  if (++hitCount > hiveChangeHitCount) {
    hitCount = 0;
    if (++hiveSpriteCount > numHiveImages) {
      DestroyWeapon();
    } else {
      ShowHive();
      // Comes after ShowHive, so that the new pictures are customized too.
      ApplyCustomization(currentCustomization);
    }
  }
  if (Random::Chance(0.25)) CreateBeeHivePiece();
  return true;
}

Ref<SceneObject> BeeHiveWeaponScript::CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                                    Ref<SceneObject> remainPrefab) {
  return Random::Chance(0.2) ? MeleeWeaponScript::CreateRemains(bodyPart, position, remainPrefab) : nullptr;
}

void BeeHiveWeaponScript::CreateBee() {
  if (beeManager) beeManager->CreateBee(this);
}

void BeeHiveWeaponScript::CreateBeeHivePiece() {
  if (isDestroyed || !beeHivePiecePrefab) return;  // the last hit leaves nobody to tidy up after it
  beeHivePieces.push_back(World::Copy(beeHivePiecePrefab, object->Position(), Roll(0)));
}

void BeeHiveWeaponScript::DestroyBeeHivePieces() {
  // The list is emptied before the loop, so a second call finds nothing to destroy. A piece may be
  // gone already, hence the test.
  for (const auto& piece : std::exchange(beeHivePieces, {})) {
    if (piece) World::Destroy(piece);
  }
}

void BeeHiveWeaponScript::OnDestroy() {
  DestroyBeeHivePieces();
  MeleeWeaponScript::OnDestroy();
}

void BeeWeaponScript::OnCreate() {
  HomingWeaponScript::OnCreate();
  bodyPartToHomeTo = BodyPartType::Head;
}

void BeeWeaponScript::InitWeapon(int level) {
  HomingWeaponScript::InitWeapon(level);
  buzzingSound->StartLoop();
  object->SetRotation(Roll(90));
  StartRoutine("EnableCollider", EnableCollider());
  // Flips showBee1 to false, so the second picture shows first and the two are never both on,
  // however the prefab left them.
  SwitchBeeSprite();
}

// Until then it flies through everything.
Routine BeeWeaponScript::EnableCollider() {
  co_await Seconds(10);
  // As a trigger it gets no solid contacts, so it cannot sting before this.
  collider->isTrigger = false;
}

void BeeWeaponScript::OnTriggerEnter(Collider& other) {
  if (other.object->Name() == "head") StartRoutine("TurnOnOffHoming", TurnOnOffHoming());
}

// For two seconds after reaching the head it does not steer, so it flies on before it turns back
// to him.
Routine BeeWeaponScript::TurnOnOffHoming() {
  DisableHoming();
  co_await Seconds(2);
  EnableHoming();
}

// While homing is off, OnFrame no longer updates the mirroring, so turn and scale are put back to
// their plain values here.
void BeeWeaponScript::DisableHoming() {
  object->SetRotation(Roll(90));
  object->SetLocalScale(Vec3(1));
  HomingWeaponScript::DisableHoming();
}

void BeeWeaponScript::OnFrame() {
  if (!isFlying) return;
  beeSpriteSwitchTimer += Clock::FrameTime();
  if (beeSpriteSwitchTimer > beeSpriteSwitchTime) {
    // Keeps the remainder for an even beat: 0.53 seconds at an interval of 0.5 leaves 0.03.
    beeSpriteSwitchTimer -= beeSpriteSwitchTime;
    SwitchBeeSprite();
  }
  if (!homingEnabled) return;
  HomingWeaponScript::OnFrame();
  // At 270 degrees the picture is mirrored, at 90 it is not.
  const float turn = object->Angles().z;
  object->SetLocalScale({turn > 180 && turn < 360 ? -1 : 1, 1, 1});  // the right way up in either direction
}

void BeeWeaponScript::SwitchBeeSprite() {
  showBee1 = !showBee1;
  beeSprite1->SetActive(showBee1);
  beeSprite2->SetActive(!showBee1);
}

void BeeWeaponScript::OnContactStart(const Contact& contact) {
  if (contact.OtherObject()->tag != VNConst::TAG_BODY_PART) return;
  HomingWeaponScript::OnContactStart(contact);
  thisRigidbody->useGravity = true;
  // A routine still waiting would switch homing on again within the three seconds that the stung
  // bee has left.
  StopRoutine("TurnOnOffHoming");
  DisableHoming();
  randomSeekBeforeHomingEnabled = false;
  isFlying = false;
  buzzingSound->StopLoop();
  StartRoutine("DelayedDestroy", DelayedDestroy());
}

Routine BeeWeaponScript::DelayedDestroy() {
  co_await Seconds(3);
  DestroyWeapon();
}

void BeeWeaponScript::OnDestroy() {
  // Also needed for a bee that is removed in flight, without having stung.
  buzzingSound->StopLoop();
  HomingWeaponScript::OnDestroy();
}
