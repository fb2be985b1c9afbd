/*
 * Breaks a weapon into flying pieces and lets some of them stab the boss. The creator's
 * DoExplosion calls CreateShards, which copies, colours and pushes the pieces; the light bulb adds
 * its live state to damage, explosion and shards. A shard can stab once it is armed, by luck at
 * the start or by touching a wall. AttachToBoss then takes it out of the physics, fixes it to the
 * body part and starts the blood.
 */
#include "weapons/melee_thrown_explosive/Shards.h"

#include "boss/BodyPart.h"
#include "stages/framework/StageController.h"

REGISTER_COMPONENT(ShardCreatorWeaponScript);
REGISTER_COMPONENT(LightbulbWeaponScript);
REGISTER_COMPONENT(ShardWeaponScript);
DEFINE_TEMPLATE_FIELDS(ShardCreatorWeaponScript, WeaponScript, shardColor, shardExplosiveForce,
                       shardExplosionRadius, shardExplosionUpwardMult, shardsToCreate)
DEFINE_TEMPLATE_FIELDS(LightbulbWeaponScript, ShardCreatorWeaponScript, powerUpChance, powerUpBonus,
                       lightbulbPS, explosionPS)
DEFINE_TEMPLATE_FIELDS(ShardWeaponScript, WeaponScript, destroyTimeOnBoss, initialAttachChance,
                       chanceToShowBlood, shardSprites, bloodSprite, allBloodColors)

Ref<SceneObject> ShardCreatorWeaponScript::DoExplosion(Blast blast) {
  CreateShards();
  blast.forceMode = ForceMode::Force;
  return WeaponScript::DoExplosion(blast);
}

std::vector<Ref<SceneObject>> ShardCreatorWeaponScript::CreateShards() {
  std::vector<Ref<SceneObject>> shards;
  const Vec3 center = object->Position();
  for (const auto& prefab : shardsToCreate) {
    // Scattered in the picture plane only; the depth stays that of the broken weapon.
    const Vec3 place = center + Vec3(Random::InCircle() * shardExplosionRadius, 0);
    const Ref<SceneObject> made = World::Copy(prefab, place, Random::Roll());
    LetLoose(made, weaponLevel).As<ShardWeaponScript>()->SetShardColor(shardColor);
    // The push comes from the centre and has the same radius as the scatter, so that the pieces
    // fly outwards.
    made->Get<Rigidbody>()->AddExplosionForce(shardExplosiveForce, center, shardExplosionRadius,
                                              shardExplosionUpwardMult);
    shards.push_back(made);
  }
  return shards;
}

void LightbulbWeaponScript::InitWeapon(int level) {
  ShardCreatorWeaponScript::InitWeapon(level);
  // Rolled once, since the damage, the explosion and the shards all go by it later.
  isPoweredUp = Random::Chance(powerUpChance);
  lightbulbPS->SetActive(isPoweredUp);
}

void LightbulbWeaponScript::SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier,
                                           float damageMultiplier, BossActionStateID actionState) {
  // With a bonus of 5, a coin multiplier of 2 becomes 10; an ordinary bulb leaves both multipliers
  // and the boss's action as they are.
  const float bonus = isPoweredUp ? powerUpBonus : 1;
  ShardCreatorWeaponScript::SendBossDamage(bodyPart, coinMultiplier * bonus, damageMultiplier * bonus,
                                           isPoweredUp ? BossActionStateID::Electrocute : actionState);
}

Ref<SceneObject> LightbulbWeaponScript::DoExplosion(Blast blast) {
  if (isPoweredUp) StageController::instance()->CreateManagedPS(explosionPS, object->Position(), Roll(0));
  return ShardCreatorWeaponScript::DoExplosion(blast);
}

std::vector<Ref<SceneObject>> LightbulbWeaponScript::CreateShards() {
  const auto shards = ShardCreatorWeaponScript::CreateShards();
  for (const auto& shard : shards) {
    if (isPoweredUp) shard->Get<WeaponScript>()->collisionBossCooldown = 5;
  }
  return shards;
}

void ShardWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  SetBlood(false);
  canStabBoss = Random::Chance(initialAttachChance);
  // With a chance of 0.2, four shards in five lose this effect for good.
  if (!Random::Chance(chanceToShowBlood)) explosionPSOnBossPrefab.clear();
}

bool ShardWeaponScript::AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) {
  // An unarmed shard stops here, before the base class can deal any damage.
  if (!canStabBoss || !WeaponScript::AttackBoss(bodyPart, position)) return false;
  canStabBoss = false;
  AttachToBoss(bodyPart);
  return true;
}

bool ShardWeaponScript::CollideWall(Ref<Collider> wall, const Vec3& position) {
  // However it started, a shard that has touched a wall may stab.
  canStabBoss = true;
  return WeaponScript::CollideWall(wall, position);
}

Ref<SceneObject> ShardWeaponScript::DoExplosion(Blast blast) {
  blast.forceMode = ForceMode::Force;
  lastExplosionGO = WeaponScript::DoExplosion(blast);
  return lastExplosionGO;
}

void ShardWeaponScript::AttachToBoss(Ref<BodyPart> bodyPart) {
  const Ref<Collider> part = bodyPart->object->Get<Collider>();
  const Vec3 middle = bodyPart->object->Position();
  Vec3 place = object->Position();
  // A shard already within the bounds is its own nearest point and stays where it is. Depth is
  // left out of the comparison, or a shard in front of the part would seem to be outside it.
  const Vec3 nearest = part->WorldBounds().NearestPoint(place);
  if (glm::distance(Vec2(nearest), Vec2(place)) > SAME_PLACE) {
    // With the edge at x = 1 and the middle at 0, it ends up between 0.8 and 0.5.
    place = Lerp(nearest, middle, Random::Range(0.2f, 0.5f));  // a little way in
  }
  // Just off the part's own depth, and ten times farther for a head.
  place.z = middle.z - (bodyPart->bodyPartType == BodyPartType::Head ? 0.01f : 0.001f);
  const Ref<Rigidbody> body = object->Get<Rigidbody>();
  // Out of the physics before it is moved into the part, or the two would push each other apart.
  collider->SetEnabled(false);
  body->isKinematic = true;
  body->detectCollisions = false;
  object->SetPosition(place);
  object->SetRotation(PlaneTurn(middle - place));
  bodyPart->AttachGameObject(object);
  SetBlood(true);
  // Comes after the move, so that the blood starts from where the shard now sticks.
  BloodObject::RunFrom(*bodyPart, bloodSprite->object->Position(), lastExplosionGO);
  ResetDestroyTimer(destroyTimeOnBoss);
}

void ShardWeaponScript::SetBlood(bool enabled) {
  bloodSprite->visible = enabled;
  // Keeps the sprite's own colour if none has been chosen.
  if (enabled) bloodSprite->color = ColorOfChosenBlood(allBloodColors).value_or(bloodSprite->color);
}

void ShardWeaponScript::SetShardColor(const Color& color) {
  for (const auto& sprite : shardSprites) sprite->color = color;
}
