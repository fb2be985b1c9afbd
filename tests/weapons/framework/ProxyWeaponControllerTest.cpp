#include "weapons/Armed.h"
#include "weapons/framework/ProxyWeaponController.h"

namespace {

class AnotherPlayer : public Armed {};

TEST_F(AnotherPlayer, ShowsNobodyWhatHeHoldsBeforeHisOwnEyes) {
  const auto hand = World::Create("Bob")->Add<ProxyWeaponController>();
  for (const WeaponID weapon : {WeaponID::Magnum, WeaponID::JavelinLauncher}) {
    hand->SelectWeapon(weapon, 0);
    hand->SetCustomization(weapon, WeaponCustomizationID::ColourGold);
    World::RunFrame();
    const auto pictures = hand->currentWeaponManager->object->GetAllBelow<Renderer>();
    ASSERT_FALSE(pictures.empty());
    for (const auto& picture : pictures) EXPECT_FALSE(picture->visible) << picture->object->Name();
  }
}

}  // namespace
