/*
 * Strikes four limbs of the boss with a pencil apiece and finds no trail lit, then strikes the
 * fifth and finds all five lit, and dark again 15.1 seconds later.
 */
#include "weapons/Armed.h"

namespace {

using PencilTest = Armed;

TEST_F(PencilTest, APencilInEveryLimbLightsThemAll) {
  const auto pencils = Take(WeaponID::Pencil);
  std::vector<Ref<WeaponScript>> thrown;
  // A trail counts as lit when the tint of its own material has any alpha at all.
  const auto lit = [&] {
    return std::ranges::count_if(thrown, [](const auto& pencil) {
      return pencil->object->Child("Trail")
                 ->template Get<TrailRenderer>()
                 ->OwnMaterial()
                 ->ColorOf("_TintColor")
                 .a > 0;
    });
  };
  const auto strike = [&](BodyPartType part) {
    thrown.push_back(pencils->CreateWeapon({-7, 3, 0}, Roll(0)));
    thrown.back()->StopDestroyTimer();
    Contact contact;
    contact.other = boss->GetBodyPart(part)->object->Get<Collider>();
    thrown.back()->OnContactStart(contact);
  };
  for (const BodyPartType part :
       {BodyPartType::LeftHand, BodyPartType::RightHand, BodyPartType::LeftFoot, BodyPartType::Head}) {
    strike(part);
    EXPECT_EQ(lit(), 0);
  }
  // The right foot completes the set, so this one strike both advances the objective and lights
  // the four pencils thrown before it.
  EXPECT_EQ(ProgressOf(ObjectiveID::objPencilHit, [&] { strike(BodyPartType::RightFoot); }), 1);
  EXPECT_EQ(lit(), 5);
  World::RunFor(15.1f);
  EXPECT_EQ(lit(), 0);
}

}  // namespace
