#include "weapons/framework/ProjectileWeaponScript.h"

// Comes in many colours, and one in fifty is a giant.
class ThumbtackWeaponScript : public ProjectileWeaponScript {
 public:
  void InitWeapon(int level) override {
    const float size = Random::Chance(0.02) ? 2 : 1;
    object->SetLocalScale({size, size, 1});
    ProjectileWeaponScript::InitWeapon(level);
  }
  // The rarer colours, which are worth more, are for the upgraded one.
  void SetAlternateImage() override {
    const float drawn = Random::Range(0.0f, weaponLevel == 1 ? 1.0f : 0.4f);
    for (size_t i = 0; i < alternateImageNames.size(); ++i) {
      if (drawn >= alternateImagePercentage.at(i)) continue;
      alternateImageSprite->SetSprite(alternateImageNames[i]);
      alternateImageIndex = static_cast<int>(i);
      return;
    }
  }
};
REGISTER_COMPONENT(ThumbtackWeaponScript);
