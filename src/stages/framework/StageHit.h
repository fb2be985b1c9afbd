// How the things on a stage hurt a boss: damage, some coins on the ground, and a push.
#pragma once
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"

class StageHit {
 public:
  float damage = 7;
  float coin = 0;     // gold for the player at once
  int dropCoins = 5;  // on the ground
  WoundID woundID = WoundID::Cut;
  RECORD_FIELDS(damage, coin, dropCoins, woundID)

  void Land(const Ref<BodyPart>& part) const;
  // What part of a boss this is, or none. The stage leaves him alone in his finisher.
  static Ref<BodyPart> PartOf(const Collider& collider);
  // Throws him.
  static void Push(const Ref<BodyPart>& part, const Vec3& impulse);
};
