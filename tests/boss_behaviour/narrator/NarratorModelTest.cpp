/*
 * Checks that what the player has heard and used survives a save and a load into a fresh model,
 * and that a message keeps to its limit.
 */
#include <gtest/gtest.h>

#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/PlayScene.h"
#include "weapons/framework/WeaponEnums.h"

namespace {
using enum NarratorMessageID;

TEST(NarratorModelTest, RemembersWhatThePlayerHasHeard) {
  const Ref<NarratorModel> first = PlayScene().Add<NarratorModel>();
  first->GetNarratorMessageInfo(IntroGuns)->increaseTimesSeen();
  first->AssembleWeaponHypeSeen(WeaponID::UFO);
  first->MarkResetButtonUsed();
  const SaveDict saved = first->GetSaveDict();
  EXPECT_EQ(saved.GetValueOrDefault("IntroGuns", 0), 1);

  // The first model goes with its world, so what the later one knows has to come from the
  // dictionary.
  World::Clear();
  const Ref<NarratorModel> later = PlayScene().AddAsleep<NarratorModel>();
  later->LoadSaveDict(saved);  // comes before its own creation step
  EXPECT_EQ(later->GetNarratorMessageInfo(IntroGuns)->timesHasShown, 1);
  EXPECT_FALSE(later->CanPlayWeaponAssembleHype(WeaponID::UFO));
  EXPECT_TRUE(later->CanPlayWeaponAssembleHype(WeaponID::Mech));
  EXPECT_TRUE(later->HasUsedResetButton());
  EXPECT_FALSE(later->HasPlayerPlayedBirdgame());
}

TEST(NarratorModelTest, AMessageIsShownAsOftenAsItMay) {
  // A maximum of -1 sets no limit, so 99 showings still allow another; 0 forbids even the first.
  for (const auto& [maximum, shown, mayShow] :
       {std::tuple{-1, 99, true}, {0, 0, false}, {2, 1, true}, {2, 2, false}}) {
    EXPECT_EQ((NarratorMessageInfo{IntroGuns, NarratorMessageType::Hint, maximum, shown}.canShow()), mayShow)
        << shown << " of " << maximum;
  }
}
}  // namespace
