// Creatures so small that they come by the dozen.
#include "weapons/framework/HomingWeapon.h"

// Wriggles after the boss and lasts for a few hits.
class TadpoleGunWeaponScript : public HomingWeaponScript {
 public:
  PerLevel<int> totalHitsMin{1, 1}, totalHitsMax{1, 1};
  Ref<Sprite> sprite, customSprite;
  float blinkInterval = 0.15f;
  TEMPLATE_FIELDS(HomingWeaponScript, totalHitsMin, totalHitsMax, sprite, customSprite, blinkInterval)

  void InitWeapon(int level) override {
    HomingWeaponScript::InitWeapon(level);
    hitsLeft = Random::Range(totalHitsMin[level], totalHitsMax[level] + 1);
    StartRoutine("BlinkImage", BlinkImage());
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (--hitsLeft <= 0) destroyOnExplosion = true;
    return HomingWeaponScript::AttackBoss(bodyPart, position);
  }

 private:
  Routine BlinkImage() {
    co_await Seconds(Random::Range(0.0f, blinkInterval));  // so that a swarm is out of step
    for (int image = 2;; image = 3 - image) {
      const std::string name = "Tadpole" + std::to_string(image);
      sprite->SetSprite(name);
      customSprite->SetSprite(name + "_gradient");
      ApplyCustomization(currentCustomization);
      co_await Seconds(blinkInterval);
    }
  }

  int hitsLeft = 0;
};
REGISTER_COMPONENT(TadpoleGunWeaponScript);

// Comes in three colours. Saucers eat them.
class FluVirusWeaponScript : public HomingWeaponScript {
 public:
  void OnCreate() override {
    static constexpr Color COLORS[] = {{1, 1, 1}, {1, 0, 1}, {1, 0, 0}};
    const Ref<SceneObject> picture = object->Child("Sprite");
    if (Ref<Sprite> sprite = picture ? picture->Get<Sprite>() : nullptr) sprite->color = Random::Pick(COLORS);
    HomingWeaponScript::OnCreate();
  }
};
REGISTER_COMPONENT(FluVirusWeaponScript);
