/*
 * Builds a calendar with one cell for each place in the template, selects today's cell and shows
 * the reward of whichever cell is selected. Initialize takes the day and the availability from
 * CrownBossModel and either leaves the fight open or starts a countdown. When the countdown finds
 * the boss available, the panel replaces itself with a new one. A cell reports its press to the
 * panel, which alone decides what is selected.
 */
#include "progression/panels/CrownBossPanel.h"

#include "core/VNTool.h"
#include "progression/CrownBossController.h"
#include "progression/CrownBossRewardLook.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(CrownBossPanel);
REGISTER_COMPONENT(CrownBossPanelCalendarItem);

namespace {
constexpr float TIMER_PERIOD = 0.33f;
const Color TAKEN(1, 1, 1, 0.5f);
const Color DISABLED(0.5f, 0.5f, 0.5f);
}  // namespace

void CrownBossPanel::OnCreate() {
  OnClick(enageButton, this, &CrownBossPanel::EngageButtonClicked);
  OnClick(notifactionButton, this, &CrownBossPanel::NotifactionButtonClicked);
  PanelScript::OnCreate();
}

void CrownBossPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  Initialize();
}

void CrownBossPanel::Initialize() {
  const Ref<CrownBossModel> model = CrownBossModel::instance();
  // Runs before the day is read, so the title, the calendar and its cells all work with the day
  // this check leaves in the model.
  model->CheckCrownBossDay();
  const int today = model->currentCrownBossDay;
  ShowText(titleText, VNTool::Format(Localized("CROWN_BOSS_DAY"), today));
  ShowLocalized(enageButtonText, "ENGAGE");
  ShowLocalized(notifactionDescription, "CROWN_BOSS_NOTIFICATION");
  ShowNotificationSwitch();
  CreateCalendar(today);
  if (model->IsCrownBossAvailable()) {
    ShowText(infoColumnTimerText, Exclaimed("NOW"));
    // The boss may be available while a fight is already going on. Then the text still says "now",
    // but a second fight can't be started from here.
    if (BossBattleController::IsDoingBattleSequence() || CrownBossController::instance()->isCrownBattle) {
      DisableEngageButton();
    }
  } else {
    DisableEngageButton();
    // Called once directly, so that the countdown is there from the start and not only after the
    // first period.
    UpdateTimerText();
    CallRepeatedly(CALL(UpdateTimerText), TIMER_PERIOD, TIMER_PERIOD);
  }
}

void CrownBossPanel::CreateCalendar(int today) {
  for (const Ref<Sprite>& place : calendarItemPositions) {
    const Ref<SceneObject> cell = World::Copy(calendarItemPrefab);
    cell->SetParent(place->object, false);
    cell->SetLocalPosition({0, 0, -0.2f});
    calendarItems.push_back(cell->Get<CrownBossPanelCalendarItem>());
    // The size is read after the cell was added, so the first cell becomes day 1, the second day 2
    // and so on.
    calendarItems.back()->Initialize(this, static_cast<int>(calendarItems.size()));
  }
  // Days count from 1 and the lists from 0: day 30 is index 29. The at() calls below throw if the
  // template has fewer places than the day needs.
  const auto index = static_cast<size_t>(today - 1);
  // This colours the place behind the cell, so today stays marked when another day is selected.
  calendarItemPositions.at(index)->color = currentDayColour;
  SelectCalendarItem(calendarItems.at(index));
}

void CrownBossPanel::DisableEngageButton() {
  enageButton->SetEnabled(false);
  engageButtonSprite->color = DISABLED;
}

void CrownBossPanel::ShowNotificationSwitch() {
  const bool isOn = CrownBossModel::instance()->crownBossNotificationsEnabled;
  yesSprite->SetActive(isOn);
  noSprite->SetActive(!isOn);
}

void CrownBossPanel::UpdateInfoColumn(int whichDay) {
  ShowCrownBossReward(rewardIcon, rewardAmount,
                      CrownBossModel::instance()->GetDailyCrownBossReward(whichDay));
  ShowText(infoColumnDayText, VNTool::Format(Localized("DAY_REWARD"), whichDay));
}

void CrownBossPanel::UpdateTimerText() {
  if (CrownBossModel::instance()->IsCrownBossAvailable()) {  // another day has begun
    // A new panel is opened instead of calling Initialize again, which would add a second set of
    // cells and leave the button disabled.
    Destroy();
    PanelModel::Open<CrownBossPanel>("CrownBossPanel");
    return;
  }
  ShowText(infoColumnTimerText, CrownBossCountdown());
}

void CrownBossPanel::SelectCalendarItem(Ref<CrownBossPanelCalendarItem> item) {
  // There is no current cell on the first call, from CreateCalendar. The old cell is cleared
  // before the new one is marked, so pressing the selected cell again leaves it selected.
  if (currentCalendarItem) currentCalendarItem->SelectBox(false);
  currentCalendarItem = item;
  item->SelectBox(true);
  UpdateInfoColumn(item->whichDay);
}

void CrownBossPanel::EngageButtonClicked() {
  PlayClick();
  CrownBossController::instance()->EngageCrownBossBattle();
  HUD::instance()->CloseMainMenu(false);
  Destroy();
}

void CrownBossPanel::NotifactionButtonClicked() {
  PlayClick();
  CrownBossModel::instance()->ToggleCrownBossNotifications();
  ShowNotificationSwitch();
}

void CrownBossPanelCalendarItem::Initialize(Ref<CrownBossPanel> iOwnerPanel, int iWhichDay) {
  ownerPanel = iOwnerPanel;
  whichDay = iWhichDay;
  OnClick(button, this, &CrownBossPanelCalendarItem::ButtonPressed);
  numberText->SetText(std::to_string(whichDay));
  const Ref<CrownBossModel> model = CrownBossModel::instance();
  const int today = model->currentCrownBossDay;
  // Today counts as taken only when the boss is no longer available. On day 5 the cells 1 to 4 are
  // taken while he waits, and 1 to 5 afterwards.
  const bool isTaken = whichDay < today || (whichDay == today && !model->IsCrownBossAvailable());
  if (isTaken) rewardIcon->color = TAKEN;
  checkMarkGO->SetActive(isTaken);
  // A cell has no text for the amount, hence the null; the amount is shown in the info column when
  // the day is selected.
  ShowCrownBossReward(rewardIcon, nullptr, model->GetDailyCrownBossReward(whichDay));
  SelectBox(false);
}

void CrownBossPanelCalendarItem::ButtonPressed() {
  PlayClick();
  ownerPanel->SelectCalendarItem(this);
}
