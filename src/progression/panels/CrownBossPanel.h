// The calendar of the daily crown boss: what each of the thirty days pays, and the way into today's fight.
#pragma once
#include "ui/framework/PanelScript.h"

// Declared ahead because a cell refers to its panel and the panel, defined below, holds the cells.
class CrownBossPanel;

class CrownBossPanelCalendarItem : public Component {
 public:
  Ref<Sprite> rewardIcon;
  Ref<SceneObject> selectedGO, checkMarkGO;
  Ref<TextMesh> numberText;
  Ref<Button> button;
  TEMPLATE_FIELDS(Component, rewardIcon, selectedGO, checkMarkGO, numberText, button)

  int whichDay = 0;

  // Must be called after the panel has checked the day, since the cell compares iWhichDay, which
  // counts from 1, with the model's current day.
  void Initialize(Ref<CrownBossPanel> iOwnerPanel, int iWhichDay);
  void SelectBox(bool selected) { selectedGO->SetActive(selected); }
  void ButtonPressed();

 private:
  // Receives the presses; the cell never marks itself as selected on a press.
  Ref<CrownBossPanel> ownerPanel;
};

class CrownBossPanel : public PanelScript {
 public:
  Ref<Button> enageButton, notifactionButton;
  Ref<Sprite> engageButtonSprite;
  Ref<TextMesh> titleText, enageButtonText, notifactionDescription;
  Ref<TextMesh> infoColumnDayText, infoColumnTimerText, rewardAmount;  // of the selected day
  Ref<Sprite> rewardIcon;
  Ref<SceneObject> yesSprite, noSprite;  // whether the phone tells when he is back
  Color currentDayColour;
  Ref<SceneObject> calendarItemPrefab;
  // The order matters: the place at index 0 is day 1. There must be at least as many places as the
  // highest day that can be current.
  std::vector<Ref<Sprite>> calendarItemPositions;  // a day each
  TEMPLATE_FIELDS(PanelScript, enageButton, notifactionButton, engageButtonSprite, titleText, enageButtonText,
                  notifactionDescription, infoColumnDayText, infoColumnTimerText, rewardAmount, rewardIcon,
                  yesSprite, noSprite, currentDayColour, calendarItemPrefab, calendarItemPositions)

  std::vector<Ref<CrownBossPanelCalendarItem>> calendarItems;
  // Empty until CreateCalendar selects today's cell.
  Ref<CrownBossPanelCalendarItem> currentCalendarItem;

  // Meant to run once for each panel, because it appends to calendarItems without clearing it.
  void Initialize();
  void UpdateInfoColumn(int whichDay);
  // Repeated while the boss is awaited. It may destroy this panel.
  void UpdateTimerText();
  void SelectCalendarItem(Ref<CrownBossPanelCalendarItem> item);
  void EngageButtonClicked();
  void NotifactionButtonClicked();

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void CreateCalendar(int today);
  void DisableEngageButton();
  void ShowNotificationSwitch();
};
