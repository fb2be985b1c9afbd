#include "weapons/framework/ProxyWeaponController.h"

#include "weapons/Armed.h"

namespace {

class AnotherPlayer : public Armed {};

TEST_F(AnotherPlayer, ShowsNobodyWhatHeHoldsBeforeHisOwnEyes) {
  const auto hand = World::Create("Bob")->Add<ProxyWeaponController>();
  hand->SelectWeapon(WeaponID::Magnum, 0);
  hand->SetCustomization(WeaponID::Magnum, WeaponCustomizationID::ColourGold);
  World::RunFrame();
  const auto pictures = hand->currentWeaponManager->object->GetAllBelow<Renderer>();
  ASSERT_FALSE(pictures.empty());
  for (const auto& picture : pictures) EXPECT_FALSE(picture->visible) << picture->object->Name();
}

}  // namespace
