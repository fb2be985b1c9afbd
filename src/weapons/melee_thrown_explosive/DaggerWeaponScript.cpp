/*
 * Each touch switches off the other level's trail and shows its own; 1 - weaponLevel picks the
 * other, so weaponLevel has to be 0 or 1.
 */
#include "weapons/framework/HeldWeapon.h"

// Draws a trail, a finer one when it is upgraded.
class DaggerWeaponScript : public HeldWeaponScript {
 public:
  PerLevel<Ref<SceneObject>> trails;
  TEMPLATE_FIELDS(HeldWeaponScript, trails)

  void OnTouchBegan(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) override {
    trails[1 - weaponLevel]->SetActive(false);
    HeldWeaponScript::OnTouchBegan(touchedObject, touchIndex, position);
    trails[weaponLevel]->SetActive(true);
    // Drops points left from an earlier touch.
    trails[weaponLevel]->Get<TrailRenderer>()->Clear();
  }
};
REGISTER_COMPONENT(DaggerWeaponScript);
