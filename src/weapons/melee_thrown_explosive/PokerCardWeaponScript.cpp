#include "weapons/melee_thrown_explosive/PokerCardWeaponScript.h"

#include "core/VNConst.h"

REGISTER_COMPONENT(PokerCardWeaponScript);

int PokerCardWeaponScript::numCardsAttachedToBoss = 0;

void PokerCardWeaponScript::InitWeapon(int level) {
  ProjectileWeaponScript::InitWeapon(level);
  isRotating = true;
  rotationZ = Random::Chance(0.8);
}

void PokerCardWeaponScript::OnFrame() {
  ProjectileWeaponScript::OnFrame();
  if (!isRotating) return;
  rotationTimer = Repeat(rotationTimer + Clock::FrameTime(), rotationTime);
  const float turn = rotationTimer / rotationTime * 360;
  Vec3 angles = object->Angles();
  (rotationZ ? angles.z : angles.x) = turn;
  object->SetAngles(angles);
}

void PokerCardWeaponScript::OnContactStart(const Contact& contact) {
  ProjectileWeaponScript::OnContactStart(contact);
  isRotating = false;
}

void PokerCardWeaponScript::AttachToObject(Ref<SceneObject> parentGO) {
  if (hasAttached || !parentGO) return;
  lastRotation = Roll(object->Angles().z);  // flat, so that it can be seen
  ProjectileWeaponScript::AttachToObject(parentGO);
  if (parentGO->tag != VNConst::TAG_BODY_PART) return;
  isAttachedToBoss = true;
  ++numCardsAttachedToBoss;
}

void PokerCardWeaponScript::DestroyWeapon() {
  if (std::exchange(isAttachedToBoss, false)) --numCardsAttachedToBoss;
  ProjectileWeaponScript::DestroyWeapon();
}

void PokerCardWeaponScript::SetAlternateImage() {
  ProjectileWeaponScript::SetAlternateImage();
  alternateImageSprite2->SetSprite(Random::Pick(alternateImageNames2));
}
