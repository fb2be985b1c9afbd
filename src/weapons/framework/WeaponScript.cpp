/*
 * Runs a weapon object from its making to its end: what it does on contact, how it explodes and
 * how it hurts a boss. LetLoose sets it up and registers it; then contacts that are fast enough
 * lead by tag to AttackBoss, CollideWall or CollideOther, each with its own cool-down. These go on
 * to DoExplosion, which can reach further bosses through HurtAround and AttackBoss again;
 * isExploding keeps that from running in circles. Timer, explosion, manager and removal of the
 * object all end in DestroyWeapon, where isDestroyed lets the work be done once.
 */
#include "weapons/framework/WeaponScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/RecycleObject.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/DetonatableObject.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponCustomizationSprite.h"

REGISTER_COMPONENT(WeaponScript);

namespace {
constexpr double CUT_HEAD_CHANCE = 0.1;
constexpr float HEAD_STAYS_CUT = 5;
constexpr float FIRST_MOMENT = 0.05f;

// Sets a flag for its own lifetime, so that a fault cannot leave it set.
struct Flagged {
  explicit Flagged(bool& which) : flag(which) { flag = true; }
  ~Flagged() { flag = false; }
  bool& flag;
};
}  // namespace

DEFINE_TEMPLATE_FIELDS(WeaponScript, Component, weaponID, damage, coinsPerHit, woundID, actionStateID,
                       weaponInFrontOfBoss, severLimbChance, collisionBossVelocity, collisionWallVelocity,
                       collisionOtherVelocity, collisionBossCooldown, collisionWallCooldown,
                       collisionOtherCooldown, explosionDamagesBoss, canDetonateOtherObject,
                       explosionPSInFrontOfBoss, explosionPSOnBossPrefab, explosionPSOnWallPrefab,
                       explosionTorque, explosionForce, explosionRadius, explosionUpwardMult,
                       explosionForceMode, explosionCooldown, remainPrefabs, destroyOnExplosion,
                       autoDestroyTime, resetDestroyTimerOnTap, destroyPSPrefab, creationSounds,
                       collideWallSounds, collideBossSounds, explosionSounds, destroySounds,
                       alternateImageSprite, alternateCustomizationSprite, alternateImageUpgradedOnly,
                       alternateImageNames, alternateCustomizationNames, alternateImagePercentage,
                       alternateImageMultiplier)

void WeaponScript::OnCreate() {
  collider = object->Get<Collider>();
}

Ref<WeaponScript> WeaponScript::LetLoose(const Ref<SceneObject>& made, int level,
                                         WeaponCustomizationID skin) {
  if (!made) return nullptr;
  const Ref<WeaponScript> weapon = made->Get<WeaponScript>();
  if (!weapon) {
    Log::Error("Unable to find WeaponScript in <{}>", made->Name());
    return nullptr;
  }
  weapon->InitWeapon(level);
  // After InitWeapon, which collects the sprites that take the skin.
  weapon->ApplyCustomization(skin);
  WeaponController::instance()->RegisterWeapon(made);
  return weapon;
}

void WeaponScript::InitWeapon(int level) {
  InitializeCustomization();
  dragger = object->GetBelow<DraggableObject>();
  LieAt(weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z);
  // Has to be set before SetAlternateImage, which may leave the plain image to weapons of level 0.
  weaponLevel = level;
  // What begins beside a wall, or a thing of its own kind, has not struck it.
  canCollideWallTime = canCollideOtherTime = Clock::Time() + FIRST_MOMENT;
  SetAlternateImage();
  PlaySounds(creationSounds);
  if (autoDestroyTime > 0) CallLater(CALL(DestroyWeapon), autoDestroyTime);
}

void WeaponScript::LieAt(float depth) {
  constexpr int LAYERS = 32;
  constexpr float APART = 0.003f;  // about as deep as one with its parts
  const Ref<WeaponController> controller = WeaponController::instance();
  const int laid = controller ? ++controller->laidWeapons : 0;
  // Later objects get a smaller offset and so lie further in front, until the count wraps: number
  // 1 gets 31 * 0.003 = 0.093, number 31 gets 0.003, and number 32 starts over at 0.096.
  SetDepth(object, depth + APART * static_cast<float>(LAYERS - laid % LAYERS));
}

void WeaponScript::OnFrame() {
  if (!dragger) return;
  // The dragger's flag is the present state, the weapon's own the one it saw last; where they
  // differ, a drag has just begun or ended.
  if (dragger->isBeingDragged) {
    isBeingDragged ? OnDragMove() : OnDragBegan();
  } else if (isBeingDragged) {
    OnDragEnded();
  }
}

void WeaponScript::OnContactStart(const Contact& contact) {
  if (contact.points.empty() || isDestroyed) return;
  const SceneObject& other = *contact.OtherObject();
  // Too slow for this kind of thing: not a hit, and no cool-down is spent.
  if (contact.Speed() < SpeedToHit(other)) return;
  const Vec3 position = contact.points.front().position;
  if (other.tag == VNConst::TAG_BODY_PART) {
    AttackBoss(other.Get<BodyPart>(), position);
  } else if (other.tag == VNConst::TAG_WALL) {
    CollideWall(contact.other, position);
  } else {
    CollideOther(contact.other, position);
  }
}

float WeaponScript::SpeedToHit(const SceneObject& other) const {
  if (other.tag == VNConst::TAG_BODY_PART) return collisionBossVelocity;
  return other.tag == VNConst::TAG_WALL ? collisionWallVelocity : collisionOtherVelocity;
}

Ref<SceneObject> WeaponScript::OneOf(const Prefabs& prefabs) {
  return prefabs.empty() ? nullptr : Random::Pick(prefabs);
}

void WeaponScript::PlaySounds(const Sounds& sounds) {
  AudioController::instance()->PlayWeaponSound(sounds, object->Position(), 1);
}

// What a weapon throws off counts as the weapon itself: it gets the same skin and ID, and the ID
// goes along with its damage in SendBossDamage.
Ref<WeaponScript> WeaponScript::LetLoose(const Ref<SceneObject>& made, int level) const {
  const Ref<WeaponScript> weapon = LetLoose(made, level, currentCustomization);
  if (weapon) weapon->weaponID = weaponID;
  return weapon;
}

void WeaponScript::LetGo(const Ref<SceneObject>& effect) {
  if (!effect) return;
  effect->SetParent(nullptr);
  if (Ref<ParticleSystem> particles = effect->Get<ParticleSystem>()) particles->Stop();
}

Blast WeaponScript::BlastAt(const Ref<SceneObject>& effect, const Vec3& position) const {
  return {effect,
          position,
          explosionForce,
          explosionTorque,
          explosionRadius,
          explosionUpwardMult,
          explosionDamagesBoss,
          explosionForceMode};
}

Ref<SceneObject> WeaponScript::ExplodeAt(const Ref<SceneObject>& effect, const Vec3& position) {
  return ExplodeAt(effect, position, explosionForceMode);
}

Ref<SceneObject> WeaponScript::ExplodeAt(const Ref<SceneObject>& effect, const Vec3& position,
                                         ForceMode forceMode) {
  Blast blast = BlastAt(effect, position);
  blast.forceMode = forceMode;
  return DoExplosion(blast);
}

// Lets a weapon hurt the same boss once per collisionBossCooldown, whichever part is hit, since
// the time is kept by the boss's owner. With a cool-down of 0.5, a first hit at 10.0 counts, one
// at 10.3 does not and leaves the clock alone, and one at 10.5 counts again.
bool WeaponScript::TakeTurnAt(const Ref<BodyPart>& bodyPart) {
  if (!bodyPart || !bodyPart->bossScript) return false;
  const float now = Clock::Time();
  const auto [last, isFirst] = lastAttackBossTimes.try_emplace(bodyPart->bossScript->OwnerPlayerID(), now);
  if (!isFirst && last->second + collisionBossCooldown > now) return false;
  last->second = now;
  return true;
}

bool WeaponScript::TakeTurnAtWall() {
  if (canCollideWallTime > Clock::Time()) return false;
  canCollideWallTime = Clock::Time() + collisionWallCooldown;
  return true;
}

bool WeaponScript::Hurt(const Ref<BodyPart>& bodyPart, BossActionStateID reaction) {
  // A refused turn means no damage and no severing; AttackBoss uses the answer to leave out
  // effects and sounds too.
  if (!TakeTurnAt(bodyPart)) return false;
  SendBossDamage(bodyPart, 1, 1, reaction);
  if (Random::Chance(severLimbChance)) bodyPart->SeverBodyPart();
  return true;
}

bool WeaponScript::IsHardHitOnBoss(const Contact& contact) const {
  return contact.OtherObject()->tag == VNConst::TAG_BODY_PART && contact.Speed() >= collisionBossVelocity;
}

void WeaponScript::KnockAway(const Ref<BodyPart>& bodyPart, float factor) {
  const Vec3 away = bodyPart->object->Position() - object->Position();
  bodyPart->AddForce(Flat(away) * factor, ForceMode::VelocityChange);
}

// Needs a part with a boss, which a Hurt that returned true has made sure of. On average, one head
// in ten that an upgraded weapon brings here is cut.
void WeaponScript::MaybeCutHead(const Ref<BodyPart>& bodyPart) {
  if (weaponLevel == 1 && bodyPart->bodyPartType == BodyPartType::Head && Random::Chance(CUT_HEAD_CHANCE)) {
    bodyPart->bossScript->CutInHalf(BodyPartType::Head, HEAD_STAYS_CUT);
  }
}

bool WeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  if (!Hurt(bodyPart, actionStateID)) return false;
  // typeid of the object gives its real class and matches BodyPartShield alone, not classes
  // derived from it. The part is not null here, as Hurt has returned true.
  const bool isShielded = typeid(*bodyPart) == typeid(BodyPartShield);
  ExplodeAt(isShielded ? nullptr : OneOf(explosionPSOnBossPrefab), position);
  if (!remainPrefabs.empty()) CreateRemains(bodyPart, position, OneOf(remainPrefabs));
  PlaySounds(collideBossSounds);
  return true;
}

bool WeaponScript::CollideWall(Ref<Collider>, const Vec3& position) {
  if (!TakeTurnAtWall()) return false;
  Bump(position);
  return true;
}

bool WeaponScript::CollideOther(Ref<Collider>, const Vec3& position) {
  if (canCollideOtherTime > Clock::Time()) return false;
  canCollideOtherTime = Clock::Time() + collisionOtherCooldown;
  Bump(position);
  return true;
}

// Only what goes off there pushes things away. Whatever stays whole would kick itself off the floor for ever.
void WeaponScript::Bump(const Vec3& position) {
  Blast blast = BlastAt(OneOf(explosionPSOnWallPrefab), position);
  if (!destroyOnExplosion && !explosionDamagesBoss) blast.force = 0;
  DoExplosion(blast);
  PlaySounds(collideWallSounds);
}

// Sends damage and coins of the current level, changed by the multipliers and the drawn image.
// With damage 20, damageMultiplier 1 and an image multiplier of 2, dealt is 40, which gives a
// chance of 40 / 200 = 0.2 for 2 to 10 coins on the ground; from 200 on it is certain.
void WeaponScript::SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                                  BossActionStateID actionState) {
  if (!bodyPart || !bodyPart->bossScript) return;
  float dealt = damage[weaponLevel] * damageMultiplier;
  float coins = coinsPerHit[weaponLevel] * coinMultiplier;
  if (alternateImageIndex != -1) {
    const float multiplier = alternateImageMultiplier.at(static_cast<size_t>(alternateImageIndex));
    dealt *= multiplier;
    coins *= multiplier;
  }
  const float groundCoins = Random::Chance(dealt / 200) ? Random::Range(2.0f, 10.0f) : 0;
  bodyPart->bossScript->AttackBoss(dealt, coins, woundID, weaponID, bodyPart, groundCoins, actionState);
}

Ref<SceneObject> WeaponScript::DoExplosion() {
  return ExplodeAt(OneOf(explosionPSOnWallPrefab), object->Position());
}

Ref<SceneObject> WeaponScript::DoExplosion(Blast blast) {
  const float now = Clock::Time();
  // An object explodes once at a time: a hit in its own blast must not set it off again.
  if (isExploding || now < lastExplosionTime + explosionCooldown) return nullptr;
  lastExplosionTime = now;
  Ref<SceneObject> effect;
  const Vec3& place = blast.position;
  if (blast.effect) {
    const float depth = explosionPSInFrontOfBoss ? VNConst::WEAPON_FRONT_PS_Z : place.z;
    effect = StageController::instance()->CreateManagedPS(blast.effect, AtDepth(place, depth), Roll(0));
  }
  AudioController::instance()->PlayWeaponSound(explosionSounds, place, 1);
  // The search is skipped for a blast without any of these, and ReachedByExplosion is then not
  // called either.
  if (blast.force > 0 || blast.torque > 0 || blast.damagesBoss || canDetonateOtherObject) HurtAround(blast);
  // Last, so that the object is still whole while it hurts what is around.
  if (destroyOnExplosion) DestroyWeapon();
  return effect;
}

// How far below a blast its push comes from. One on top of a boss throws him up as a whole: it would lift his
// head, press down the rest, and he would stand there like a statue.
float WeaponScript::LiftOf(const Blast& blast, const SceneObject& thrown) {
  constexpr float ON_TOP = 0.8f;
  const Ref<BodyPart> part = thrown.Get<BodyPart>();
  if (!blast.damagesBoss || !part || !part->bossScript) return blast.upwardMult;
  const Vec3 down = blast.position - part->bossScript->body->object->Position();
  // Example with upwardMult 1: a blast 0.5 above the boss's body and 0.3 to the side gives 1 + 2 *
  // 0.5 = 2. From 0.8 to the side, or from below, it stays 1.
  return blast.upwardMult + (std::abs(down.x) < ON_TOP ? 2 * std::max(0.0f, down.y) : 0);
}

void WeaponScript::HurtAround(const Blast& blast) {
  // While this lives, DoExplosion returns at once, so the AttackBoss below adds damage but no
  // second blast.
  const Flagged exploding(isExploding);
  // Depth is dropped, so how far forward a blast lies does not shorten its reach.
  const Vec3 center(Vec2(blast.position), 0);
  for (const auto& near : Physics::OverlapSphere(center, blast.radius, VNConst::MASK_NO_EXPLOSION)) {
    if (!near) continue;
    if (Ref<Rigidbody> body = near->object->Get<Rigidbody>()) {
      body->AddTorque({0, 0, blast.torque}, ForceMode::Force);
      body->AddExplosionForce(blast.force, center, blast.radius, LiftOf(blast, *near->object),
                              blast.forceMode);
    }
    if (blast.damagesBoss && near->object->tag == VNConst::TAG_BODY_PART) {
      // Runs for several parts of one boss, but with a collisionBossCooldown above 0 just the
      // first gets a turn. After a direct hit on the same boss that turn is already spent.
      AttackBoss(near->object->Get<BodyPart>(), near->object->Position());
    }
    if (canDetonateOtherObject) {
      if (Ref<DetonatableObject> detonatable = near->object->Get<DetonatableObject>())
        detonatable->Detonate(this);
    }
    ReachedByExplosion(near);
  }
}

Ref<SceneObject> WeaponScript::CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                             Ref<SceneObject> remainPrefab) {
  if (!remainPrefab || !bodyPart) return nullptr;
  const float scale = Random::Range(0.8f, 1.0f);
  const Quat rotation = Random::Roll();
  const Vec3 partPosition = bodyPart->object->Position();
  Vec3 place = position;
  if (Ref<Collider> skin = bodyPart->object->Get<Collider>()) {
    // Somewhere between the skin and the middle of the part.
    const Vec3 nearest = skin->WorldBounds().NearestPoint(position);
    place.x = (nearest.x + partPosition.x) / Random::Range(1.7f, 2.2f);
    place.y = (nearest.y + partPosition.y) / Random::Range(1.7f, 2.2f);
  }
  // Just before the part's pictures, which are not all at its own depth.
  const Ref<SceneObject> pictures = bodyPart->spritesContainer;
  place.z = (pictures ? pictures->Position().z : partPosition.z) - 0.05f;
  Ref<SceneObject> piece = StageController::instance()->CreateManagedPS(remainPrefab, place, rotation);
  if (piece) {
    piece->SetLocalScale(Vec3(scale));
    bodyPart->AttachGameObject(piece);
  }
  return piece;
}

void WeaponScript::AttachToObject(Ref<SceneObject> parentGO) {
  // A second parent is ignored until DetachFromParent has run.
  if (hasAttached || !parentGO) return;
  hasAttached = true;
  if (const Ref<Rigidbody> body = object->Get<Rigidbody>()) {
    // As a kinematic body it follows its parent instead of gravity, and without collisions it
    // causes no more contacts.
    body->isKinematic = true;
    body->detectCollisions = false;
  }
  if (dragger) dragger->SetEnabled(false);  // or it would take the fingers that are meant for others
  object->SetParent(parentGO);
}

void WeaponScript::DetachFromParent() {
  if (!hasAttached) return;
  hasAttached = false;
  if (const Ref<Rigidbody> body = object->Get<Rigidbody>()) {
    body->isKinematic = false;
    body->detectCollisions = true;
  }
  object->SetParent(nullptr);
}

void WeaponScript::ComeInFromAbove(float roomAtWalls) {
  if (const Ref<StageScript> stage = StageController::instance()->currentStage) {
    const Bounds own = collider->WorldBounds();
    const float left = stage->leftWallGO->Get<Collider>()->WorldBounds().max.x + roomAtWalls;
    const float right = stage->rightWallGO->Get<Collider>()->WorldBounds().min.x - roomAtWalls;
    // Shifts it just far enough to fit between the walls. With the left limit at -4 and its own
    // left edge at -4.5, the first term gives 0.5 and the second 0, as long as its right edge is
    // inside. One that fits already is not moved.
    object->Move({std::max(0.0f, left - own.min.x) + std::min(0.0f, right - own.max.x), 0, 0});
  }
  ComeInFromOutside();
}

// Lets an object through the walls on its way in: it waits in another layer, looks again at each
// physics step and takes layerInside once it lies within the stage with 0.2 to spare. Being
// attached ends the wait early, and without a stage there is none.
Routine WeaponScript::PassWalls(int layerInside) {
  object->SetLayer(Layers::Number("OnlyCollideBoss"));
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  const auto isInside = [&] {
    const Vec3 room(0.2f);  // right beside a wall it would still touch it
    const Bounds own = collider->WorldBounds();
    return stage->Encloses({own.min - room, own.max + room});
  };
  while (stage && !hasAttached && !isInside()) co_await NextPhysicsStep();
  object->SetLayer(layerInside);
}

void WeaponScript::StopDestroyTimer() {
  // Calls are cancelled by name, so this text must match the method given to CALL.
  CancelCalls("DestroyWeapon");
}
void WeaponScript::ResetDestroyTimer() {
  ResetDestroyTimer(autoDestroyTime);
}
void WeaponScript::ResetDestroyTimer(float destroyTime) {
  // Remembered, so a later reset without a time, as after a drag, uses the new one.
  autoDestroyTime = destroyTime;
  CancelCalls("DestroyWeapon");
  if (destroyTime > 0) CallLater(CALL(DestroyWeapon), destroyTime);
}

void WeaponScript::DestroyWeapon() {
  if (isDestroyed) return;
  // Set before all else: OnDestroy, contacts and listeners that come back here find the work done.
  isDestroyed = true;
  CancelAllCalls();  // what is used up must not explode
  if (Ref<StageController> stage = StageController::instance()) {
    stage->CreateManagedPS(destroyPSPrefab, object->Position(), Roll(0));
  }
  if (Ref<AudioController> audio = AudioController::instance()) {
    audio->PlayWeaponSound(destroySounds, object->Position(), 1);
  }
  if (Ref<WeaponController> controller = WeaponController::instance()) controller->UnregisterWeapon(object);
  // An object with a RecycleObject is recycled instead of destroyed, unless that is already
  // ending.
  if (Ref<RecycleObject> recycle = object->Get<RecycleObject>(); recycle && !recycle->IsEnding()) {
    recycle->Recycle(0);
    OnRecycle();
  } else {
    World::Destroy(object);
  }
  // Last: the manager answers by striking the object off its list, which makes room under the cap.
  destroyWeaponDelegate(this);
}

// Gone by other means, for example with its stage: clean up once.
void WeaponScript::OnDestroy() {
  if (!isDestroyed) DestroyWeapon();
}

void WeaponScript::OnDragBegan() {
  isBeingDragged = true;
  // While it is held it has no time limit; letting go starts the full time anew.
  if (resetDestroyTimerOnTap) StopDestroyTimer();
}

void WeaponScript::OnDragEnded() {
  isBeingDragged = false;
  if (resetDestroyTimerOnTap) ResetDestroyTimer();
}

// Draws once and takes the first image whose limit lies above the draw, so the percentages work as
// running sums. With 0.1 and 0.4, a draw of 0.05 takes the first, 0.3 the second, and 0.7 keeps
// the plain image with index -1. An entry not above an earlier one cannot be drawn.
void WeaponScript::SetAlternateImage() {
  if (!alternateImageSprite || alternateImageNames.empty() || alternateImagePercentage.empty() ||
      alternateImageMultiplier.empty() || (alternateImageUpgradedOnly && weaponLevel == 0)) {
    return;
  }
  const double drawn = Random::Fraction();
  // The three lists belong together by index, so the shortest sets the limit. This also keeps the
  // index valid for the multiplier in SendBossDamage.
  const size_t count = std::min(
      {alternateImageNames.size(), alternateImagePercentage.size(), alternateImageMultiplier.size()});
  for (size_t i = 0; i < count; ++i) {
    if (drawn >= alternateImagePercentage[i]) continue;
    alternateImageSprite->SetSprite(alternateImageNames[i]);
    if (i < alternateCustomizationNames.size() && alternateCustomizationSprite) {
      alternateCustomizationSprite->SetSprite(alternateCustomizationNames[i]);
      ApplyCustomization(currentCustomization);
    }
    alternateImageIndex = static_cast<int>(i);
    return;
  }
}

void WeaponScript::InitializeCustomization() {
  weaponCustomizationSprites = WeaponCustomizationSprite::FindAll(*object);
}

void WeaponScript::ApplyCustomization(WeaponCustomizationID customizationID) {
  // Kept for what this weapon lets loose later.
  currentCustomization = customizationID;
  for (const auto& sprite : weaponCustomizationSprites) sprite->SetCustomization(customizationID);
}
