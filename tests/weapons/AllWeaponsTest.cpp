#include <filesystem>

#include "weapons/Armed.h"

namespace {

class EveryWeapon : public Armed {
 protected:
  static std::vector<WeaponID> All() {
    std::vector<WeaponID> found;
    for (const WeaponID weapon : ValuesIn<WeaponID>()) {
      if (WeaponController::GetWeaponManagerPrefab(weapon)) found.push_back(weapon);
    }
    return found;
  }
  // Most weapons hit him from beside him; some strike the very point that is touched.
  Vec3 PlaceToTouch(bool isOnBoss) const {
    if (isOnBoss) return boss->body->object->Position();
    const Vec3 head = boss->head->object->Position();
    return head + Vec3(head.x > 0 ? -4 : 4, 0, 0);
  }
  // Shoots, throws, or makes something and swings it to and fro.
  void Use(const Vec3& place, float seconds) {
    Press(place, 0.4f);
    Touch(TouchType::Ended, place);
    World::RunFor(0.2f);
    for (const auto& tool : World::FindAll<DraggableObject>()) {
      if (!tool->object->Get<WeaponScript>()) continue;
      tool->TouchAction(0, TouchType::Began, tool->object->Position());
      for (float t = 0; t < seconds; t += Clock::FRAME) {
        tool->TouchAction(0, TouchType::Moved,
                          boss->body->object->Position() + Vec3(3 * std::sin(8 * t), 0, 0));
        World::RunFrame();
      }
      return tool->TouchAction(0, TouchType::Ended, Vec3(0));
    }
    World::RunFor(seconds);
  }
};

TEST_F(EveryWeapon, HurtsTheBossAndIsSilentInTheLog) {
  ASSERT_GT(All().size(), 60);
  for (const WeaponID weapon : All()) {
    MeetFreshBoss();
    ASSERT_TRUE(Take(weapon)) << ToName(weapon);
    for (int tries = 0; tries < 12 && Lost() <= 0; ++tries) Use(PlaceToTouch(tries % 2 == 1), 2);
    EXPECT_GT(Lost(), 0) << ToName(weapon);
    controller->ResetWeapons();
  }
}

}  // namespace
