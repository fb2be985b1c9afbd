// The kinds of body parts. They differ in how wounds spread to their neighbours; a head can be cut in half as
// well.
#pragma once
#include "boss/BodyPart.h"

class BodyPartBody;
class SheildSphereCollisionProxy;

class BodyPartHead : public BodyPart {
 public:
  Ref<BodyPartBody> connectedBody;
  Ref<SphereCollider> fullHeadCollider;
  // What is left after a small or a large cut, and the half that falls.
  Ref<SceneObject> smallMask, smallHeadPrefab;
  Ref<SceneObject> largeMask, largeHeadPrefab;
  HAS_TEMPLATE_FIELDS

  Ref<CapsuleCollider> smallCollider, largeCollider;

  Ref<SceneObject> halfHeadGO;  // the half that fell off
  bool isCutInHalf = false;
  bool isCutLarge = false;

  void CutOffHead(bool iLarge, float iCutTime);
  void FixCutOffHead();
  void FixHeadRotation();  // repeated: takes away any spin out of the picture plane

  void ApplyWoundSpread(WoundID woundID, float woundSpreadChance) override;
  void OnCreate() override;

 private:
  void SwitchColliderOnSoon(Ref<Collider> collider);
  void SwitchColliderOn();

  Ref<Collider> colliderToSwitchOn;
};

class BodyPartHand : public BodyPart {
 public:
  Ref<BodyPartBody> connectedBody;
  HAS_TEMPLATE_FIELDS

  void ApplyWoundSpread(WoundID woundID, float woundSpreadChance) override;
};

class BodyPartFoot : public BodyPart {
 public:
  Ref<Sprite> shoeSprite;  // may be missing; takes the clothes' colour
  Ref<BodyPartBody> connectedBody;
  HAS_TEMPLATE_FIELDS

  void ApplyWoundSpread(WoundID woundID, float woundSpreadChance) override;
  void SetClothesColor(const Color& color) override;
};

class BodyPartBody : public BodyPart {
 public:
  Ref<BodyPartHead> connectedHead;
  Ref<BodyPartHand> connectedLeftHand, connectedRightHand;
  Ref<BodyPartFoot> connectedLeftFoot, connectedRightFoot;
  HAS_TEMPLATE_FIELDS

  void ApplyWoundSpread(WoundID woundID, float woundSpreadChance) override;
};

// Belongs to a boss without being one of his six pieces.
class BodyPartSpecial : public BodyPart {
 public:
  Ref<BossScript> attachedBoss;
  HAS_TEMPLATE_FIELDS

  void OnCreate() override;
};

// Takes the damage for a boss who hides behind it.
class BodyPartShield : public BodyPartSpecial {
 public:
  Ref<SheildSphereCollisionProxy> shieldScript;

  void DelayedStart();  // once attachedBoss is set
  void DamageShield(float damageAmount, const Vec3& attackPosition);

  void OnFirstFrame() override;
};
