#include "boss/BodyPartKinds.h"

#include "boss/BossHalfHeadScript.h"
#include "boss/BossScript.h"
#include "boss_behaviour/SheildSphere.h"
#include "core/DraggableObject.h"
#include "platform/drawing/Sprite.h"
#include "platform/maths/Random.h"

REGISTER_COMPONENT(BodyPartHead);
REGISTER_COMPONENT(BodyPartBody);
REGISTER_COMPONENT(BodyPartHand);
REGISTER_COMPONENT(BodyPartFoot);
REGISTER_COMPONENT(BodyPartSpecial);
REGISTER_COMPONENT(BodyPartShield);

DEFINE_TEMPLATE_FIELDS(BodyPartHead, BodyPart, connectedBody, fullHeadCollider, smallMask, smallHeadPrefab,
                       largeMask, largeHeadPrefab)
DEFINE_TEMPLATE_FIELDS(BodyPartBody, BodyPart, connectedHead, connectedLeftHand, connectedRightHand,
                       connectedLeftFoot, connectedRightFoot)
DEFINE_TEMPLATE_FIELDS(BodyPartHand, BodyPart, connectedBody)
DEFINE_TEMPLATE_FIELDS(BodyPartFoot, BodyPart, shoeSprite, connectedBody)
DEFINE_TEMPLATE_FIELDS(BodyPartSpecial, BodyPart, attachedBoss)

namespace {
// A severed neighbour is out of reach. The wound goes no further than to neighbours.
void SpreadWound(const Ref<BodyPart>& neighbour, WoundID woundID, float chance) {
  if (!neighbour->bodyPartSevered && chance > Random::Range(0.0f, 1.0f)) neighbour->ApplyWound(woundID);
}
}  // namespace

void BodyPartBody::ApplyWoundSpread(WoundID woundID, float woundSpreadChance) {
  ApplyWound(woundID);
  const Ref<BodyPart> neighbours[] = {connectedHead, connectedLeftHand, connectedLeftFoot, connectedRightHand,
                                      connectedRightFoot};
  for (const auto& neighbour : neighbours) SpreadWound(neighbour, woundID, woundSpreadChance);
}

void BodyPartHead::ApplyWoundSpread(WoundID woundID, float woundSpreadChance) {
  ApplyWound(woundID);
  SpreadWound(connectedBody, woundID, woundSpreadChance);
}

void BodyPartHand::ApplyWoundSpread(WoundID woundID, float woundSpreadChance) {
  ApplyWound(woundID);
  SpreadWound(connectedBody, woundID, woundSpreadChance);
}

void BodyPartFoot::ApplyWoundSpread(WoundID woundID, float woundSpreadChance) {
  ApplyWound(woundID);
  SpreadWound(connectedBody, woundID, woundSpreadChance);
}

void BodyPartFoot::SetClothesColor(const Color& color) {
  BodyPart::SetClothesColor(color);
  if (shoeSprite) shoeSprite->color = color;
}

// The head.

void BodyPartHead::OnCreate() {
  BodyPart::OnCreate();
  // They lie on the head itself, so that a hit on what is left of it is one on the head.
  if (const auto remains = object->GetAll<CapsuleCollider>(); remains.size() == 2) {
    smallCollider = remains[0];
    largeCollider = remains[1];
  }
  CallRepeatedly(CALL(FixHeadRotation), 5, 5);
}

void BodyPartHead::FixHeadRotation() {
  myRigidBody->angularVelocity = {0, 0, myRigidBody->angularVelocity.z};
}

void BodyPartHead::CutOffHead(bool iLarge, float iCutTime) {
  const Ref<SceneObject> mask = iLarge ? largeMask : smallMask;
  if (isCutInHalf || !mask) return;  // the heads of snowmen and the like are of one piece
  isCutLarge = iLarge;
  isCutInHalf = true;
  fullHeadCollider->SetEnabled(false);
  mask->SetActive(true);
  const float drop = 1.4f * object->WorldScale().y;
  halfHeadGO = World::Copy(iLarge ? largeHeadPrefab : smallHeadPrefab,
                           object->Position() - Vec3(0, drop, 0.5f), Roll(0));
  SwitchColliderOnSoon(iLarge ? largeCollider : smallCollider);
  if (halfHeadGO) {
    halfHeadGO->SetParent(object->Parent());
    halfHeadGO->SetLocalScale(Vec3(1));
    halfHeadGO->Get<BossHalfHeadScript>()->WearLookOf(*bossScript);
  }
  object->SetLocalRotation(Roll(0));
  CallLater(CALL(FixCutOffHead), iCutTime);
}

void BodyPartHead::FixCutOffHead() {
  if (!isCutInHalf) return;
  CancelCalls("FixCutOffHead");  // mended early, the next cut must have its full time
  isCutInHalf = false;
  World::Destroy(halfHeadGO);
  (isCutLarge ? largeMask : smallMask)->SetActive(false);
  (isCutLarge ? largeCollider : smallCollider)->SetEnabled(false);
  SwitchColliderOnSoon(fullHeadCollider);
}

// The head hangs still for a moment, so that the halves do not burst apart. A call does it, no routine: a
// heal in between would leave the head without any collider.
void BodyPartHead::SwitchColliderOnSoon(Ref<Collider> collider) {
  ToggleRigidBodyKinematic(true);
  colliderToSwitchOn = collider;
  CancelCalls("SwitchColliderOn");
  CallLater(CALL(SwitchColliderOn), 0.1f);
}

void BodyPartHead::SwitchColliderOn() {
  colliderToSwitchOn->SetEnabled(true);
  ToggleRigidBodyKinematic(false);
}

// What belongs to a boss without being a piece of him.

void BodyPartSpecial::OnCreate() {
  bossScript = attachedBoss;
  KeepOriginalPose();
}

void BodyPartShield::OnFirstFrame() {
  shieldScript = object->Get<SheildSphereCollisionProxy>();
}

void BodyPartShield::DelayedStart() {
  bossScript = attachedBoss;
  BodyPart::OnFirstFrame();
}

void BodyPartShield::DamageShield(float damageAmount, const Vec3& attackPosition) {
  if (shieldScript) shieldScript->DamageShield(damageAmount, attackPosition);
}
