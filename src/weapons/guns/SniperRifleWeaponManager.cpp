/*
 * Moves a detached scope camera along with the touch, kept within the edges of the stage and
 * turned like the gun. Without a camera it acts as its base class does.
 */
#include "weapons/guns/FPSGun.h"

// Its scope hangs over the point it aims at.
class SniperRifleWeaponManager : public FPSGunWeaponManager {
 public:
  Ref<Camera> scopeCamera;
  TEMPLATE_FIELDS(FPSGunWeaponManager, scopeCamera)

  void SelectWeapon() override {
    FPSGunWeaponManager::SelectWeapon();
    if (scopeCamera) scopeCamera->object->SetParent(nullptr);
  }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    FPSGunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    if (!scopeCamera) return;
    constexpr float BEFORE_THE_STAGE = 15;
    const Vec2 edge(7.8f, 3.6f);
    // Only x and y are clamped: a touch at x 9 puts the scope at 7.8.
    scopeCamera->object->SetPosition(
        Vec3(glm::clamp(Vec2(position), -edge, edge), position.z - BEFORE_THE_STAGE));
    scopeCamera->object->SetRotation(object->Rotation());
  }
  void OnDestroy() override {
    // Detached from the gun, the camera has to be destroyed on its own.
    if (scopeCamera) World::Destroy(scopeCamera->object);
    FPSGunWeaponManager::OnDestroy();
  }
};
REGISTER_COMPONENT(SniperRifleWeaponManager);
