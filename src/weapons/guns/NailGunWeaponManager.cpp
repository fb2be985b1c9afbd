#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Its row of nails jumps between two pictures, and none is left to see when it is empty.
class NailGunWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> frame1, frame2;
  TEMPLATE_FIELDS(GunWeaponManager, frame1, frame2)

  void SelectWeapon() override {
    GunWeaponManager::SelectWeapon();
    ShowNails(true, false);
  }
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    Ref<WeaponScript> nail = GunWeaponManager::FireGun(aimVector, isAutoFire);
    const bool isFirst = frame1->IsSwitchedOn();
    ShowNails(nail && !isFirst, nail && isFirst);
    return nail;
  }

 private:
  void ShowNails(bool first, bool second) {
    frame1->SetActive(first);
    frame2->SetActive(second);
  }
};
REGISTER_COMPONENT(NailGunWeaponManager);
