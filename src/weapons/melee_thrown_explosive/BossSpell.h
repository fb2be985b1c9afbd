// Lies on a boss who was turned into something else. He is himself again as soon as the player wants to dress
// him, and some spells wear off.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class BossScript;

class BossSpell : public Component {
 public:
  // What he becomes keeps his health, his look and the time of his last knock-out. 0 seconds: for good.
  static void Cast(const Ref<BossScript>& boss, BossSpecialType becomes, const Vec3& place,
                   float seconds = 0);

  void OnFirstFrame() override;

 private:
  void WearOff();

  float lasts = 0;  // seconds
};
