// The first play: the opening film, and the first steps from the menu to the first weapon.
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/narrator/IntroLWFHelper.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/TouchableObject.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
constexpr float PATIENCE = 5;       // until the menu button is pointed out
constexpr float SLIDE_TIME = 0.5f;  // of the pieces of the display that come into view
const Vec3 BELOW{0, -0.5f, 0};
}  // namespace

void Narrator::StartIntroTutorial() {
  introLWFGO = World::Copy(Templates::Load("LWFSprites/IntroLWF/IntroAnimation"),
                           {0, GameModel::IsIPad() ? -3.9f : -3.2f, VNConst::ON_CAMERA_Z});
  tapToStartGO = World::Copy(Templates::Load("Prefabs/NarratorTapToStartPrefab"), {0, 0, -25});
  tapToStartGO->Get<TouchableObject>()->touchEventDelegate.Subscribe(this, &Narrator::StartIntroAnimations);
  if (const auto prompt = tapToStartGO->GetBelow<TextMesh>()) {
    LocalizationModel::instance()->SetFont(prompt, false);
    prompt->SetText(LocalizationModel::instance()->GetLocalizedString("TAP_TO_START"));
  }
}

void Narrator::StartIntroAnimations(int, TouchType touchType, Vec3) {
  // The finger has to lift again, and the other phases of the touch are passed over. Destroying
  // the prompt then keeps a second tap from starting the film again.
  if (touchType != TouchType::Ended) return;
  World::Destroy(tapToStartGO);
  introLWFGO->Get<IntroLWFHelper>()->StartAnimations();
}

// The boss is spawned before IntroTutorialHelper asks for the local one, and kept silent so that
// he does not talk during the lesson. intro may be null, and the lesson starts all the same.
void Narrator::IntroTutorialAnimationCallback2(Ref<IntroLWFHelper> intro) {
  const Ref<BossScript> boss = BossController::instance()->SpawnLastBoss();
  boss->StopRoutine("SayRandomBossTextStartUpSoon");
  boss->ToggleAllowBossSpeech(false);
  if (intro) intro->StartScene3();
  StartRoutine("IntroTutorialHelper", IntroTutorialHelper());
}

Routine Narrator::IntroTutorialHelper() {
  runningTutorial = true;
  co_await Seconds(1.75f);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Speech is let through for this one laugh and shut off again until the end of the lesson.
  boss->ToggleAllowBossSpeech(true);
  boss->PlayExpressionWithText(BossModel::instance()->GetRandomBossText(BossTextID::Intro),
                               BossExpression::Laugh, 3, BossSound::LongLaugh, true);
  boss->ToggleAllowBossSpeech(false);
  co_await Seconds(1.5f);

  Log::Debug("Play intro 1");
  HoldMessage(NarratorMessageID::IntroSequence1);
  hud->SetMenuButtonHidden(false, SLIDE_TIME);
  introMenuOpened = false;
  // The player gets 5 seconds to find the menu alone. Opened after 2, it ends the wait and
  // IntroSequence2 is left out; after 5 the arrow comes, and the next wait has no time limit.
  const double patienceEnds = Clock::Time() + PATIENCE;
  co_await Until([=, this] { return introMenuOpened || Clock::Time() >= patienceEnds; });
  hud->KoRewardsBar->SetActive(true);
  ReleaseMessage(NarratorMessageID::IntroSequence1);
  if (!introMenuOpened) {
    Log::Debug("Play intro 2, highlight menu button");
    HoldMessage(NarratorMessageID::IntroSequence2);
    HighlightObject(hud->menuButton->object, false, true, false, BELOW);
    co_await Until([this] { return introMenuOpened; });
    ReleaseMessage(NarratorMessageID::IntroSequence2);
    UnhighlightAll();
  }

  Log::Debug("Play intro 3, highlight weapon button");
  HoldMessage(NarratorMessageID::IntroSequence3);
  hud->SetCurrentGoldHidden(false, SLIDE_TIME);
  hud->SetCurrentDiamondHidden2(false, SLIDE_TIME);
  hud->SetOptionsButtonHidden(false, SLIDE_TIME);
  constexpr WeaponID firstWeaponID = WeaponID::Pencil;
  // Who left in the middle has it already.
  const int price = WeaponModel::instance()->GetWeaponInfo(firstWeaponID)->unlockCost;
  // Tops the gold up to the starting coins plus the price instead of adding a fixed sum. With,
  // say, 100 starting coins and a price of 30, a player with 0 gets 130, one with 110 gets 20, and
  // one with 130 or more gets nothing.
  const int missing = ServerVarsModel::startingCoin + price - PlayerModel::instance()->gold;
  if (missing > 0 && !WeaponModel::instance()->HasWeapon(firstWeaponID))
    PlayerModel::instance()->AddGold(missing);
  co_await WaitForTapOn(ShowWeaponCell(firstWeaponID), BELOW);
  WeaponController::instance()->SelectWeapon(firstWeaponID);
  hud->SetFavouritesPanelHidden(false);
  hud->CloseMainMenu(false);
  ReleaseMessage(NarratorMessageID::IntroSequence3);

  Log::Debug("Play intro 4, how to use weapon");
  HoldMessage(NarratorMessageID::IntroSequence4);
  co_await Seconds(3);
  // Lifts the hold without ReleaseMessage, so IntroSequence4 is not taken away here and
  // IntroSequence5 can be queued after it.
  closeImmunity = false;
  Log::Debug("Play intro 5, buy other weapons");
  PlayMessage(NarratorMessageID::IntroSequence5);
  if (boss) boss->ToggleAllowBossSpeech(true);
  // Marked only now, so the flag stays false for a player who leaves halfway.
  NarratorModel::instance()->MarkIntroSequenceCompleted();
  AnalyticsModel::LogTutorialStart();
  runningTutorial = false;
}

// Opens the tab and the category and scrolls to the cell. The category number picks both the
// category button and the list, so the two must be in the same order. A weapon without a cell
// gives null.
Ref<WeaponPanelItem> Narrator::ShowWeaponCell(WeaponID weapon) {
  hud->weaponsTab->SetOn(true);
  const Ref<WeaponPanel> panel = hud->weaponsPanel->Get<WeaponPanel>();
  const int category = ToInt(WeaponModel::instance()->GetWeaponInfo(weapon)->weaponCategory);
  panel->weaponCategoriesGroup->SetSelectedIndex(category);
  const Ref<ScrollList> list = panel->weaponScrollLists.at(static_cast<size_t>(category));
  for (const Ref<WeaponPanelItem>& cell : list->object->GetAllBelow<WeaponPanelItem>(true)) {
    if (cell->weapon != weapon) continue;
    list->ScrollToItem(list->IndexOf(cell->object->GetAbove<ScrollItem>()));
    return cell;
  }
  Log::Error("there is no {} in the weapons tab", ToName(weapon));
  return nullptr;
}

// A null cell, as ShowWeaponCell gives for a missing weapon, ends the wait at once.
Routine Narrator::WaitForTapOn(Ref<WeaponPanelItem> cell, Vec3 arrowOffset) {
  if (!cell) co_return;
  const Ref<ScrollList> list = cell->object->GetAbove<ScrollList>();
  // Scrolling would carry the cell away from under the arrow, so it is off until the tap has come.
  list->scrollsByTouch = false;
  HighlightObject(cell->object, true, true, false, arrowOffset);
  cell->weaponIcon->color = Color();
  // Cleared before subscribing, or the tap of an earlier step would end the wait.
  introWeaponBought = false;
  cell->selectButton->Touched.Subscribe(this, &Narrator::IntroSequenceSelectedButtonClicked);
  co_await Until([this] { return introWeaponBought; });
  cell->selectButton->Touched.Unsubscribe(this, &Narrator::IntroSequenceSelectedButtonClicked);
  UnhighlightAll();
  list->scrollsByTouch = true;
}

// Touched reports other actions too, and only a tap may end the wait.
void Narrator::IntroSequenceSelectedButtonClicked(Ref<Control>, const ControlTouch& touch) {
  if (touch.action == ControlAction::Tap) introWeaponBought = true;
}
