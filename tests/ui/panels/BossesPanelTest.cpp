/*
 * Drives the boss tab inside the running game and checks which bosses and looks can be chosen,
 * tried on, bought and kept. The fixture starts the game and holds the tab; Open shows it through
 * the HUD, and the tests then press its buttons or call the panel directly. Results are read back
 * from the tab, the local boss and the player's purse, which are reached through singletons. A
 * custom boss has to be chosen before the lists of looks appear.
 */
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossModel.h"
#include "boss/BossSheets.h"
#include "core/GameController.h"
#include "core/Hand.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "progression/CrownBossController.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "ui/framework/NotificationModel.h"
#include "ui/panels/BossesItem.h"
#include "ui/panels/BossesPanel.h"
#include "ui/panels/CustomBossesItem.h"
#include "ui/panels/CustomizationPanel.h"
#include "weapons/framework/WeaponEnums.h"

namespace {
using Category = BossCustomizationCategory;

// The whole game with the boss tab open.
class BossesPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    tab = BossesPanel::instance();
  }

  // The bosses are added before the menu opens, and they add to those already there, so Open(0)
  // reopens the tab without earning another.
  void Open(int customBosses) {
    for (int i = 0; i < customBosses; ++i) BossController::instance()->AddNewCustomBoss();
    HUD::instance()->MenuButtonClicked();
    HUD::instance()->bossTab->SetOn(true);
    World::RunFor(0.5f);
  }

  // The value of the category is the index of its button, so the buttons must stand in the order
  // of the enum.
  void Tap(Category category) {
    tab->tabButtons[static_cast<size_t>(category)]->Click();
    World::RunFor(0.1f);
  }

  // Looked up anew each time, because a choice, a spawn or a crown battle can change who the local
  // boss is.
  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  // A reference into the model, not a copy: a test that holds it sees isUnlocked change when the
  // look is bought.
  BossCustomizationInfo& Look(Category category, int number) {
    return *BossCustomizationModel::instance()->GetCustomizationInfo(category, number);
  }
  // The first one of its kind that is still to be had.
  Ref<BossesItem> FirstFor(CustomizationUnlockType payment) {
    // The search taps its way through the tabs and stops on the one where it finds something, so
    // that tab stays open. It gives null if nothing of this payment is left locked, and the
    // callers count on finding one.
    for (const Category category : ValuesIn<Category>()) {
      if (category == Category::NewBoss || category == Category::Skin) continue;
      Tap(category);
      for (const auto& [number, item] : tab->allItems[category]) {
        const BossCustomizationInfo& look = Look(category, number);
        if (!look.isUnlocked && look.unlockType == payment) return item;
      }
    }
    return nullptr;
  }

  // With a finger, wherever in its list it stands.
  void TapPrice(const Ref<BossesItem>& item) {
    const Ref<ScrollList> list = tab->bossesScrollLists[static_cast<size_t>(item->category)];
    list->ScrollToItem(list->IndexOf(item->object->GetAbove<ScrollItem>()));
    World::RunFor(0.5f);
    // The button is placed for the HUD's camera, but a finger is given a place in the main
    // camera's world. The pixel is what both have in common.
    const Vec3 pixel = GameController::instance()->hudCamera->WorldToScreen(item->buyButton->Position());
    Hand().Tap(Camera::Main()->ScreenToWorld(Vec2(pixel)));
  }

  Ref<BossesPanel> tab;
};

// Each string has one letter per slot, the first of its state's name, and expected[n] belongs to n
// earned bosses. Slots come in threes: two bosses give "UUL", and the third fills that row, so
// "UUULHH" has six. From ten on the string stays the same.
TEST_F(BossesPanelTest, ShowsTheBossesThatWereEarnedAndTheNextOne) {
  Open(0);
  EXPECT_TRUE(tab->map1Note->IsActive());
  const auto states = [&] {
    std::string letters;
    for (const auto& slot : tab->allCustomItems) letters += ToName(slot->state)[0];
    return letters;
  };
  const char* expected[] = {"HHH",       "ULH",          "UUL",          "UUULHH",
                            "UUUULH",    "UUUUUL",       "UUUUUULHH",    "UUUUUUULH",
                            "UUUUUUUUL", "UUUUUUUUULHH", "UUUUUUUUUUHH", "UUUUUUUUUUHH"};
  EXPECT_EQ(states(), expected[0]);
  for (int count = 1; count <= 11; ++count) {
    BossController::instance()->AddNewCustomBoss();
    EXPECT_EQ(states(), expected[count]) << count;
    // The newest boss carries the icon. The eleventh gets no slot of his own, so for counts 10 and
    // 11 this looks at index 9.
    EXPECT_TRUE(tab->allCustomItems[static_cast<size_t>(std::min(count, 10) - 1)]->newIcon->IsSwitchedOn());
  }
  // The tab stays open meanwhile, so the names have to follow the language without being built
  // again.
  LocalizationModel::instance()->SetLanguage(Language::German);
  EXPECT_EQ(tab->allCustomItems.front()->itemName->WrappedText(), "Mein Boss");
  EXPECT_FALSE(tab->map1Note->IsActive());
}

TEST_F(BossesPanelTest, NeedsAChosenBossToDress) {
  Open(1);
  Tap(Category::Hat);
  // The lists are indexed by category: 2 is that of the hats, 0 that of the bosses.
  EXPECT_FALSE(tab->bossesScrollLists[2]->IsActive());
  EXPECT_EQ(tab->allCustomItems[1]->itemName->text, "Map 2");
  tab->allCustomItems[1]->selectButton->Click();  // not earned yet
  EXPECT_EQ(tab->currentCustomBossIndex, -1);
  EXPECT_FALSE(NotificationModel::instance()->allCenterNotificationContainers.empty());

  // One flag is set at a time and cleared again, so each must block the choice alone. Were one
  // left on, the click after the loop would be refused, too.
  for (bool* fight : {&CrownBossController::instance()->isCrownBattle,
                      &BossBattleController::instance()->isDoingBattleSequence}) {
    *fight = true;
    tab->allCustomItems[0]->selectButton->Click();
    EXPECT_EQ(tab->currentCustomBossIndex, -1);
    *fight = false;
  }
  tab->allCustomItems[0]->selectButton->Click();
  EXPECT_EQ(Boss()->CurrentBossInfo(), BossModel::instance()->GetCustomBoss(0));
  for (size_t i = 0; i < tab->tabButtons.size(); ++i) {
    EXPECT_EQ(tab->tabButtons[i]->IsActive(), i != static_cast<size_t>(Category::Skin)) << i;
  }
  Tap(Category::Hat);
  EXPECT_TRUE(tab->bossesScrollLists[2]->IsActive());
  EXPECT_FALSE(tab->bossesScrollLists[0]->IsActive());

  // A boss who comes from elsewhere ends the choice, and the tab falls back to the list of bosses.
  BossController::instance()->SpawnBoss(BossID::DozOffice, "", Vec3(0), 100, 0);
  EXPECT_EQ(tab->currentCustomBossIndex, -1);
  EXPECT_TRUE(tab->bossesScrollLists[0]->IsActive());
}

TEST_F(BossesPanelTest, ShowsTheTeethWhileMouthsAreChosen) {
  Open(1);
  tab->ClickOnCustom(0);
  const auto face = tab->customizationPanel->face;
  Tap(Category::Mouth);
  EXPECT_EQ(face->currentAnimation(), BossAnimations::EheheLoop);
  Tap(Category::Nose);
  EXPECT_EQ(face->currentAnimation(), BossAnimations::NormalLoop);
}

// Leaving a tab of looks puts the chosen boss's own look back on. Here the battle begins in
// between, so the crown boss must not be dressed with it and lose his hat.
TEST_F(BossesPanelTest, LeavesTheCrownBossAsHeIs) {
  Open(1);
  tab->allCustomItems[0]->selectButton->Click();
  Tap(Category::Hat);
  CrownBossController::instance()->StartCrownBossBattle();
  Tap(Category::NewBoss);
  EXPECT_EQ(Boss()->CurrentBossInfo()->hatID, HatID::CrownDoz);
  EXPECT_EQ(tab->currentCustomBossIndex, -1);
}

TEST_F(BossesPanelTest, SellsALookAtTheSecondTap) {
  Open(1);
  tab->ClickOnCustom(0);
  const Ref<PlayerModel> player = PlayerModel::instance();
  for (const auto payment : {CustomizationUnlockType::Coin, CustomizationUnlockType::Diamond}) {
    const Ref<BossesItem> item = FirstFor(payment);
    const BossCustomizationInfo& look = Look(item->category, item->customization);
    // Noted before the first tap, to show that neither wanting a look nor trying it on changes
    // what the boss owns.
    const int worn = tab->currentCustomBoss->GetCustomization(item->category);
    // A reference to the player's own field: writing it sets his money, and reading it shows what
    // the sale took.
    int& purse = payment == CustomizationUnlockType::Coin ? player->gold : player->diamonds;
    // One short of the price, so the first tap may mark the look as wanted but not sell it.
    purse = look.unlockPrice - 1;
    Tap(item->category);

    TapPrice(item);
    EXPECT_EQ(tab->currentWantToBuy, item);
    EXPECT_TRUE(tab->bigBuyButton->IsActive());
    item->selectButton->Click();
    EXPECT_FALSE(look.isUnlocked);
    EXPECT_EQ(purse, look.unlockPrice - 1);
    EXPECT_EQ(tab->currentCustomBoss->GetCustomization(item->category), worn);

    World::RunFor(1);
    PressBack();  // he is offered what he lacks
    purse = look.unlockPrice + 5;
    TapPrice(item);
    EXPECT_TRUE(look.isUnlocked);
    EXPECT_EQ(purse, 5);
    EXPECT_EQ(Boss()->CurrentBossInfo()->GetCustomization(item->category), item->customization);
    EXPECT_FALSE(item->buyButton->IsActive());

    // Exactly the price, so a second sale would go through and leave 0.
    purse = look.unlockPrice;
    tab->WantToBuy(item->category, item->customization);  // never twice
    EXPECT_EQ(purse, look.unlockPrice);
  }
}

TEST_F(BossesPanelTest, ANewLookIsKeptThoughTheGameEndsWithTheTabOpen) {
  Open(1);
  tab->ClickOnCustom(0);
  const Ref<BossesItem> hat = FirstFor(CustomizationUnlockType::Coin);
  tab->BoughtThoughPanel(hat->category, hat->customization);
  GameController::instance()->OnAppPaused(true);
  // The loaded sheet has to equal, pixel by pixel, one drawn afresh from the present look. Only
  // the pause comes between purchase and loading, so the sheet must have been written by then.
  EXPECT_EQ(BossSheets::LoadCustomLWFSheet(1, BossSizeLWF::Small, nullptr)->Pixels(),
            BossSheets::CreateCustomLWFSheet(1, BossSizeLWF::Small)->Pixels());
}

TEST_F(BossesPanelTest, TakesATriedLookOffAgain) {
  Open(1);
  tab->ClickOnCustom(0);
  const Ref<BossesItem> tried = FirstFor(CustomizationUnlockType::Coin);
  // The item of the look he wears in the same category, which has to be marked again once the
  // trial ends.
  const auto worn = tab->allItems[tried->category][tab->currentCustomBoss->GetCustomization(tried->category)];
  // Changing to another tab goes first, as the menu is still open after it. Closing the menu has
  // to come last, since nothing opens it again.
  for (const bool byClosing : {false, true}) {
    Tap(tried->category);
    tried->selectButton->Click();
    EXPECT_TRUE(tried->selectorIcon->IsSwitchedOn());
    if (byClosing) {
      HUD::instance()->CloseMainMenu(false);
      World::RunFor(0.5f);
    } else {
      Tap(Category::NewBoss);
    }
    EXPECT_FALSE(tried->selectorIcon->IsSwitchedOn());
    EXPECT_FALSE(tried->buyIcon->IsSwitchedOn());
    EXPECT_TRUE(worn->selectorIcon->IsSwitchedOn());
  }
}

TEST_F(BossesPanelTest, TellsOfAChangedLookWhenItCloses) {
  int changes = 0;
  // Subscribed before the tab opens, so that no message is missed. The count then runs on through
  // three openings.
  GameController::instance()->ChangeCustomizationDelegate.Subscribe(
      tab, [&](std::shared_ptr<BossInfo>) { ++changes; });
  Open(1);
  tab->ClickOnCustom(0);
  const auto close = [&] {
    HUD::instance()->CloseMainMenu(false);
    World::RunFor(0.5f);
  };
  close();
  EXPECT_EQ(changes, 1);  // another boss than before

  // A new name alone is kept by the boss but is not a changed look, so the count stays at 1.
  Open(0);
  tab->nameInput->Focus();
  tab->nameInput->Type(" the Terrible");
  close();
  EXPECT_EQ(changes, 1);
  EXPECT_EQ(tab->currentCustomBoss->bossName, tab->nameInput->Text());
  // The typed text alone has 13 characters, so whatever name stood before it, the field must cut
  // the whole to 12.
  EXPECT_EQ(CharacterCount(tab->currentCustomBoss->bossName), 12);

  Open(0);
  tab->voiceButton->Click();
  EXPECT_EQ(Boss()->CurrentBossInfo()->bossVoiceID, BossVoiceID::Female1);
  close();
  EXPECT_EQ(changes, 2);
}

}  // namespace
