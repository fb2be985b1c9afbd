// The main menu of the display: opening and closing its sheet, its tabs and their badges.
#include "boss/BossModel.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "progression/CrownBossModel.h"
#include "progression/ObjectiveReminderScript.h"
#include "progression/panels/StorePanel.h"
#include "social/FriendsController.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/map/MapController.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/panels/BossesPanel.h"
#include "ui/panels/CustomizationPanel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/WeaponPanel.h"

namespace {
constexpr float OPEN_ON_MAP_Z = -33;  // in front of everything on the map
constexpr float MENU_WIDTH = 7.9f;
}  // namespace

// Both ways of limiting the menu on the map hang on this one boss. Until it is defeated,
// MapMenuButtonClicked returns at once and DisplayButtonsAndTabs leaves the buttons as they are.
bool HUD::MenuOpensOnMap() {
  return BossModel::instance()->GetBossState(BossID::ZodozGameshop) == BossState::Defeated;
}

void HUD::MenuButtonClicked() {
  PlayClick();
  mainMenuOpen = true;
  // The width stays reserved for as long as the menu is open; CloseMainMenu gives it back by
  // passing 0.
  NotificationModel::instance()->KeepRightFree(MENU_WIDTH);
  objectiveReminder->MoveOutReminder();  // the panels beside the menu need its place
  UpdateStorePanelNewIcon();
  Tween::MoveTo(menuPosGO, menuPlaces.in, {menuShowHideAnimDur, 0, Easing::Spring});
  if (!hideGold) Tween::MoveTo(currentGold, goldPlaces.in, {menuShowHideAnimDur / 2});
  if (!hideDiamond) Tween::MoveTo(currentDiamond, diamondPlaces.out, {menuShowHideAnimDur / 2});
  // On tablets the opening button stays active next to the closing one; on phones the two take
  // turns.
  menuButton->object->SetActive(GameModel::IsIPad());
  menuCloseButton->object->SetActive(true);
  for (int button = 0; button < SIDE_BUTTON_COUNT; ++button) SlideIn(SideButton(button));
  const auto friends = FriendsController::instance();
  if (friends->friendsPanel && friends->friendsPanel->isVisible) friends->ShowFriendsPanel(true);
  // Opening the menu does not toggle a tab, so a boss tab that was left on has to be filled from
  // here. CloseMainMenu does the reverse.
  if (bossTab->IsOn()) StartRoutine("ShowBossTabEnum", ShowBossTabEnum(true));

  const bool isOnMap = static_cast<bool>(MapController::instance()->currentMap);
  // Without a current map everything is displayed. With one, the menu is cut down to the weapons
  // and moved in front, until CloseMainMenu puts the depth back to 0.
  DisplayButtonsAndTabs(!isOnMap);
  if (isOnMap) SetDepth(mainMenu->object, OPEN_ON_MAP_Z);
}

// Returns false, with the menu still open, when the skin panel holds changes that are not settled;
// its question is then on the screen. That check comes before any state is touched, so a refused
// close leaves nothing half done. The argument only decides whether the click is heard.
bool HUD::CloseMainMenu(bool leaveStage) {
  if (!leaveStage) PlayClick();
  if (!HideWeaponCustomizationPanel()) return false;
  if (bossTab->IsOn()) StartRoutine("ShowBossTabEnum", ShowBossTabEnum(false));
  mainMenuOpen = false;
  SetUpgrading(false);
  NotificationModel::instance()->KeepRightFree(0);
  Tween::MoveTo(menuPosGO, menuPlaces.out, {menuShowHideAnimDur / 2});
  if (!hideGold) Tween::MoveTo(currentGold, goldPlaces.out, {menuShowHideAnimDur / 2});
  menuButton->object->SetActive(true);
  menuCloseButton->object->SetActive(false);
  HideAssemblyPanel();
  MoveSideButtonsOut(!multiplayerButtonAlwaysShow);
  SetDepth(mainMenu->object, 0);
  // Brings back what opening on the map had hidden, without asking whether a map is there now.
  DisplayButtonsAndTabs(true);
  return true;
}

// The phone's back key closes what lies in front: a side panel first, then the menu.
void HUD::OnFrame() {
  // The key counts in the frame it goes down, so one press closes one layer. With the skin panel
  // showing, the first press hides it or raises its question, and a later one gets to the menu.
  if (!mainMenuOpen || !Input::WentDown(Key::Escape) || !menuCloseButton->IsInReach()) return;
  if (WeaponCustomizationPanelShowing()) {
    HideWeaponCustomizationPanel();
  } else if (AssemblyPanelShowing()) {
    HideAssemblyPanel();
  } else {
    CloseMainMenu(false);
  }
}

// For callers that cannot wait for an answer. The skin panel is hidden first without asking about
// its changes, so the question in CloseMainMenu has no reason to stop the close.
void HUD::CloseMainMenuNow() {
  if (!mainMenuOpen) return;
  ForceHideCustomizationPanel();
  CloseMainMenu(false);
}

void HUD::MapMenuButtonClicked() {
  if (!MenuOpensOnMap()) return;
  // The tab is chosen before the menu opens, because the buttons of the other two are hidden on
  // the map. A menu left on the store would otherwise show it with no tab to leave by.
  weaponsTab->SetOn(true);
  MenuButtonClicked();
}

// With the menu open on the map, only the weapons can be reached.
void HUD::DisplayButtonsAndTabs(bool isDisplay) {
  if (!MenuOpensOnMap()) return;
  // The weapons tab is missing from this list on purpose of the rule above: it is the one that
  // stays in reach.
  for (const Ref<Button>& button :
       {Ref<Button>(bossTab), Ref<Button>(storeTab), resetButton, upgradeButton, bloodButton}) {
    button->object->SetActive(isDisplay);
  }
  // Two conditions meet here: hideMapButton keeps the button away even when the rest comes back.
  mapButton->object->SetActive(isDisplay && !hideMapButton);
  weaponCustomizationButton->object->SetActive(isDisplay);
  mapMenuMaskForWeaponPanel->SetActive(!isDisplay);
}

void HUD::ShowTab(Ref<Toggle> toggle, Ref<SceneObject> panel) {
  // A panel is moved 500 units aside and not switched off, so its components stay active while
  // another tab is in view. Turning the tab on puts it back at zero on all three axes.
  panel->SetLocalPosition({toggle->IsOn() ? 0.0f : 500.0f, 0, 0});
}

void HUD::OnWeaponsTabToggle(Ref<Toggle> toggle) {
  if (!toggle->IsOn()) {
    // False means there are unsettled changes, so the tab goes back on and the method ends before
    // ShowTab could move the list away.
    if (!HideWeaponCustomizationPanel()) return toggle->SetOn(true);  // the question comes first
    HideAssemblyPanel();
  }
  ShowTab(toggle, weaponsPanel);
  if (toggle->IsOn()) mainMenu->SetWeaponPanelLayout();
}

void HUD::OnBossTabToggle(Ref<Toggle> toggle) {
  ShowTab(toggle, bossPanel);
  if (toggle->IsOn()) mainMenu->SetBossPanelLayout();
  StartRoutine("ShowBossTabEnum", ShowBossTabEnum(IsShowing(toggle)));
  if (!toggle->IsOn()) return;
  // This runs ahead of BossTabOpen, which ShowBossTabEnum puts off until the next frame.
  if (const auto look = bossPanel->GetBelow<CustomizationPanel>(true)) look->UpdateCurrentID();
}

void HUD::OnStoreTabToggle(Ref<Toggle> toggle) {
  ShowTab(toggle, storePanel);
  if (toggle->IsOn()) mainMenu->SetStorePanelLayout();
  if (storePanel2) storePanel2->ShowScrollList(true);
}

// Filling the tab takes a moment, so it happens behind a cover that has been drawn before.
Routine HUD::ShowBossTabEnum(bool show) {
  const auto tab = bossPanel->Get<BossesPanel>();
  // Without the panel the routine ends before the blocker goes up, since taking it down is the
  // last step below.
  if (!tab) co_return;
  brellBlocker->SetActive(true);
  co_await NextFrame();
  Guarded("BossesPanel", show ? "BossTabOpen" : "BossTabClose",
          [&] { show ? tab->BossTabOpen() : tab->BossTabClose(); });
  brellBlocker->SetActive(false);
}

// The store's badge tells of a free ticket for the bird game or of the crown boss.
void HUD::UpdateStorePanelNewIcon() {
  // Both reasons count only from the level LEVEL_UNLOCK_MAP on; below it the badge stays hidden
  // even if a ticket is due. The ticket time is compared with UTC, and a ticket is due from that
  // very moment. MenuButtonClicked asks again at each opening.
  const Ref<PlayerModel> player = PlayerModel::instance();
  const bool ticketIsDue = DateTime::UtcNow() >= player->GetNextTicketTime();
  const bool isNew = ticketIsDue || CrownBossModel::instance()->IsCrownBossAvailable();
  storePanelNewIcon->SetActive(player->level >= VNConst::LEVEL_UNLOCK_MAP && isNew);
}

// One list feeds both the badge on the tab and those on the categories. An empty list is passed on
// as well, so that the categories hear when nothing is new.
void HUD::UpdateWeaponPanelNewIcons() {
  const std::vector<WeaponID>& newWeapons = WeaponWorkshop::instance()->newAssembledWeapons;
  weaponsPanelNewIcon->SetActive(!newWeapons.empty());
  if (const auto panel = weaponsPanel->Get<WeaponPanel>()) panel->SetCategoryNewIcons(newWeapons);
}
