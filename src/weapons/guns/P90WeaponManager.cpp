/*
 * Turns ammoLeft into the widths of two magazine sprites, cutting one of them whenever a shell is
 * popped and filling both when the reload sound plays.
 */
#include "weapons/framework/GunWeaponManager.h"

// Shows the rounds that are left in two rows on its back, which shrink in turn.
class P90WeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> magUpper, magLower;
  int bulletCountUpper = 25, bulletCountLower = 25;
  TEMPLATE_FIELDS(GunWeaponManager, magUpper, magLower, bulletCountUpper, bulletCountLower)

  void OnCreate() override {
    ammoCount = PerLevel<int>(bulletCountUpper + bulletCountLower);
    GunWeaponManager::OnCreate();
  }
  Ref<SceneObject> PopBulletShell() override {
    // Odd counts cut the upper row and even ones the lower: with 25 in a row, 49 and 48 both give
    // 24/25, and 1 and 0 both give an empty row.
    const bool isUpper = ammoLeft % 2 != 0;
    ShowRow(
        isUpper ? magUpper : magLower,
        static_cast<float>(ammoLeft / 2) / static_cast<float>(isUpper ? bulletCountUpper : bulletCountLower));
    return GunWeaponManager::PopBulletShell();
  }
  void PlayReloadSound() override {
    GunWeaponManager::PlayReloadSound();
    ShowRow(magUpper, 1);
    ShowRow(magLower, 1);
  }

 private:
  static void ShowRow(const Ref<Sprite>& row, float fraction) { row->clip = {0, 0, fraction, 1}; }
};
REGISTER_COMPONENT(P90WeaponManager);
