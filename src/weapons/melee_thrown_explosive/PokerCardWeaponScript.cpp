/*
 * Whirls a card until its first contact, then lays it flat and counts it while it sticks to a
 * boss. InitWeapon picks the kind of whirl, OnFrame plays it and OnContactStart ends it. The count
 * is shared by all cards, so AttachToObject and DestroyWeapon have to keep it in balance.
 */
#include "weapons/melee_thrown_explosive/PokerCardWeaponScript.h"

#include "core/VNConst.h"

REGISTER_COMPONENT(PokerCardWeaponScript);

int PokerCardWeaponScript::numCardsAttachedToBoss = 0;

void PokerCardWeaponScript::InitWeapon(int level) {
  ProjectileWeaponScript::InitWeapon(level);
  isRotating = true;
  rotationZ = Random::Chance(0.8);
  Turn(rotationZ && Random::Chance(0.4) ? BACK_SIDE : 0);
}

void PokerCardWeaponScript::OnFrame() {
  ProjectileWeaponScript::OnFrame();
  if (!isRotating) return;
  rotationTimer = Repeat(rotationTimer + Clock::FrameTime(), rotationTime);
  // With 0.5 seconds to a turn, 0.125 on the timer gives 90 degrees.
  const float turn = rotationTimer / rotationTime * 360;
  rotationZ ? object->SetRotation(Roll(turn)) : Turn(turn);
}

void PokerCardWeaponScript::Turn(float headOverHeels) {
  alternateImageSprite->object->SetLocalAngles({headOverHeels, 0, 0});
}

void PokerCardWeaponScript::OnContactStart(const Contact& contact) {
  ProjectileWeaponScript::OnContactStart(contact);
  isRotating = false;
  // Stopped at 120 degrees, the picture's axis has a negative depth and the back is shown; at 60
  // it is the front.
  const float depth = alternateImageSprite->object->DirectionToWorld({0, 0, 1}).z;
  Turn(depth < 0 ? BACK_SIDE : 0);  // flat, so that it can be seen
}

void PokerCardWeaponScript::AttachToObject(Ref<SceneObject> parentGO) {
  if (hasAttached || !parentGO) return;
  ProjectileWeaponScript::AttachToObject(parentGO);
  if (parentGO->tag != VNConst::TAG_BODY_PART) return;
  isAttachedToBoss = true;
  ++numCardsAttachedToBoss;
}

void PokerCardWeaponScript::DestroyWeapon() {
  // The flag is cleared as it is read, so a second call can't count the card off twice.
  if (std::exchange(isAttachedToBoss, false)) --numCardsAttachedToBoss;
  ProjectileWeaponScript::DestroyWeapon();
}

void PokerCardWeaponScript::SetAlternateImage() {
  ProjectileWeaponScript::SetAlternateImage();
  alternateImageSprite2->SetSprite(Random::Pick(alternateImageNames2));
}
