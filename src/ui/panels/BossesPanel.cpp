/*
 * Builds the boss tab of the main menu, opens and closes it, and switches between its lists.
 * OnCreate gathers the tabs and subscribes to the buttons, Init builds the list of bosses when it
 * is first needed, and a list of looks is built when its tab is first opened. Two fields steer the
 * rest: currentTabButton picks the list on show by its place in tabButtons, and currentCustomBoss
 * decides whether the tabs of looks can be opened. The chosen boss's sheets are saved on closing,
 * on going back to the first tab and when the app is left.
 */
#include "ui/panels/BossesPanel.h"

#include "boss/BossController.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossModel.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/SaveModel.h"
#include "platform/objects/Placing.h"
#include "ui/HUD.h"
#include "ui/MainMenu.h"
#include "ui/framework/Labels.h"
#include "ui/panels/BossesItem.h"
#include "ui/panels/CustomBossesItem.h"
#include "ui/panels/CustomizationPanel.h"

REGISTER_COMPONENT(BossesPanel);
DEFINE_TEMPLATE_FIELDS(BossesPanel, Singleton<BossesPanel>, customizationPanel, closeButton,
                       bossesScrollLists, tabButtons, voiceButton, bigBuyButton, voiceNumber, bigBuyCost,
                       map1Note, bigBuyIcon, scrollListTransform, bottomMaskTransform, nameInput)

namespace {
const Vec2 BOSS_ASIDE{5, 0};  // behind the menu, while his picture is out
constexpr float PREVIEW_SHOWN_X = -3.8f, PREVIEW_HIDDEN_X = 3;
}  // namespace

void BossesPanel::OnCreate() {
  Singleton::OnCreate();
  const Ref<BossController> bosses = BossController::instance();
  bosses->customBossAddedDelegate.Subscribe(this, &BossesPanel::AddCustomBossItem);
  bosses->setBossChosenDelegate.Subscribe(this, &BossesPanel::ResetCustomBoss);
  GameController::instance()->AppLeavingDelegate.Subscribe(this, [this] {
    // BossTabOpen switches the close button on and BossTabClose switches it off, so its state
    // tells whether the tab is open.
    const bool isOpen = closeButton->object->IsSwitchedOn();
    if (isOpen && currentCustomBoss) SaveSheets();
  });
  for (const Ref<Button>& button : tabButtons) {
    // Filled in the order of the buttons, so that one index serves tabButtons, tabs and
    // bossesScrollLists.
    tabs.push_back(button->object->Get<BossesTab>());
    button->Clicked.Subscribe(this, &BossesPanel::TabButtonHandler);
  }
  closeButton->Clicked.Subscribe(this, &BossesPanel::CloseButtonClicked);
  voiceButton->Clicked.Subscribe(this, &BossesPanel::VoiceButtonClicked);
  bigBuyButton->Clicked.Subscribe(this, &BossesPanel::BigBuyButtonClicked);
  nameInput->Changed.Subscribe(this, &BossesPanel::NameChangeHandler);
  for (SceneObject* hidden : {map1Note->object, bigBuyButton->object, closeButton->object}) {
    hidden->SetActive(false);
  }
}

void BossesPanel::OnFirstFrame() {
  for (const Ref<ScrollList>& list : bossesScrollLists) list->object->SetActive(false);
  GameController::instance()->UnlockedCustomizationDelegate.Subscribe(this,
                                                                      &BossesPanel::UnlockedCustomization);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &BossesPanel::LocalizeStrings);
  const bool isTablet = GameModel::IsIPad();
  scrollListTransform->SetLocalPosition(isTablet ? MainMenu::bossesScrollListPositionIpad
                                                 : MainMenu::bossesScrollListPosition);
  if (!isTablet) return;
  for (const Ref<ScrollList>& list : bossesScrollLists)
    list->SetViewSize(MainMenu::bossesScrollListViewableAreaIpad);
  SetLocalY(bottomMaskTransform, -8.24f);
}

void BossesPanel::Init() {
  // The slots have to exist before the tab handler runs, because with a boss chosen it reaches
  // into allCustomItems.
  InitializeCustomBossList();
  TabButtonHandler(tabButtons.front());
  const auto shown =
      currentCustomBoss ? currentCustomBoss : BossModel::instance()->GetBossInfo(BossID::DozOffice);
  if (shown) UpdateAllSelectors(*shown);
  isInit = true;
}

void BossesPanel::InitializeCustomizationList(Category iCategory) {
  const Ref<SceneObject> rowPrefab = Templates::Load("Prefabs/HUD/BossesPanelContainer");
  const auto looks = BossCustomizationModel::instance()->GetOrderedCustomizationInfoFrom(iCategory);
  // Three looks to a row. With 7 looks, rows start at 0, 3 and 6, and the last row fills one cell
  // and hides the other two.
  for (size_t i = 0; i < looks.size(); i += 3) {
    const Ref<BossesContainer> row = World::Copy(rowPrefab)->Get<BossesContainer>();
    size_t next = i;
    for (const Ref<BossesItem>& item : {row->item1, row->item2, row->item3}) {
      if (next >= looks.size()) {
        item->Hide();
        continue;
      }
      const BossCustomizationInfo& look = *looks[next];
      // The step happens before the number is passed, so the look at index 0 shows as 1. The
      // reference was bound before the step and still means the look at the old index.
      item->Initialize(static_cast<int>(++next), look);
      allItems[iCategory][look.customizationID] = item;
    }
    GetScrollList(iCategory)->Add(row->object->Get<ScrollItem>());
  }
}

void BossesPanel::BossTabOpen() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  PlayClick();
  closeButton->object->SetActive(true);
  // A copy of the info rather than the shared pointer, so that later changes to the boss leave it
  // alone and BossTabClose can compare against the look as it was.
  tempBossInfo = std::make_shared<BossInfo>(*boss->CurrentBossInfo());
  if (!isInit) Init();
  bossesScrollLists[TabOf(currentTabButton)]->object->SetActive(true);
  MoveCustomizationPanel(currentCustomBoss != nullptr);
  ShowCustomizationTabs(currentCustomBoss != nullptr);
}

void BossesPanel::BossTabClose() {
  closeButton->object->SetActive(false);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (boss && tempBossInfo && !boss->CurrentBossInfo()->CompareTo(tempBossInfo)) {
    GameController::instance()->ChangeCustomizationDelegate(boss->CurrentBossInfo());
  }
  PutWornLookBack();
  if (currentCustomBoss) {
    SaveSheets();
    SaveModel::instance()->WriteSecondarySaveFile();
  }
  bossesScrollLists[TabOf(currentTabButton)]->object->SetActive(false);
  MoveCustomizationPanel(false);
}

void BossesPanel::CloseButtonClicked(Ref<Button>) {
  HUD::instance()->CloseMainMenu(false);
}

void BossesPanel::LocalizeStrings(Language iLang) {
  ShowLocalized(map1Note, "BEAT_BOSSES_ON_MAP_1");
  for (const Ref<CustomBossesItem>& slot : allCustomItems) slot->ShowName();
  if (currentCustomBoss) nameInput->SetText(currentCustomBoss->ShownName());
}

// Tabs and their lists.

size_t BossesPanel::TabOf(Ref<Button> button) const {
  // A button that is not in the list, such as the null one before a tab was picked, counts as the
  // first tab.
  const auto found = std::find(tabButtons.begin(), tabButtons.end(), button);
  return found == tabButtons.end() ? 0 : static_cast<size_t>(found - tabButtons.begin());
}

BossCustomizationCategory BossesPanel::ShownCategory() const {
  return tabs[TabOf(currentTabButton)]->category;
}

Ref<ScrollList> BossesPanel::GetScrollList(Category iCategory) const {
  // Works because the lists stand in the same order as the tabs. A category without a tab gives
  // null.
  for (size_t i = 0; i < tabs.size(); ++i) {
    if (tabs[i]->category == iCategory) return bossesScrollLists[i];
  }
  return nullptr;
}

void BossesPanel::TabButtonHandler(Ref<Button> iButton) {
  PlayClick();
  // Nothing happens for the tab already on show, nor for a tab of looks while no boss is chosen to
  // wear them.
  if (iButton == currentTabButton || (iButton != tabButtons.front() && !currentCustomBoss)) return;
  if (currentTabButton) {
    // Has to come before currentTabButton changes: PutWornLookBack asks ShownCategory, which goes
    // by that button.
    PutWornLookBack();
    SwitchFromScrollList(TabOf(currentTabButton));
  }
  currentTabButton = iButton;
  SwitchToScrollList(TabOf(iButton));
  if (ShownCategory() != Category::NewBoss || !currentCustomBoss) return;
  SaveSheets();
  if (const auto boss = BossController::instance()->GetLocalBoss()) {
    // The index counts from 0 and the boss's number from 1, so index 2 loads boss 3.
    boss->LoadCustomBossCustomization(currentCustomBossIndex + 1);
  }
  allCustomItems[static_cast<size_t>(currentCustomBossIndex)]->UpdateLWF();
}

void BossesPanel::SwitchFromScrollList(size_t iTabNum) {
  tabs[iTabNum]->SetGlow(false);
  bossesScrollLists[iTabNum]->object->SetActive(false);
}

void BossesPanel::SwitchToScrollList(size_t iTabNum) {
  tabs[iTabNum]->SetGlow(true);
  const Category category = tabs[iTabNum]->category;
  // The first visit builds the list. Storing an item puts the category into allItems, and that
  // makes later visits skip this. The bosses are left out, as Init builds their list.
  if (category != Category::NewBoss && !allItems.contains(category)) InitializeCustomizationList(category);
  bossesScrollLists[iTabNum]->object->SetActive(true);
  // Comes after the list is built, since ItemOf finds nothing in a category without items. A mark
  // that UpdateAllSelectors could not place earlier is placed here.
  UpdateCurrentSelector(category);
  customizationPanel->PoseFor(category);
}

void BossesPanel::MoveCustomizationPanel(bool iShow) {
  // Opening, closing and choosing a boss all call this, so a repeated request ends here instead of
  // starting the slide and pinning the boss again.
  if (iShow == showingCustomizationPanel) return;
  showingCustomizationPanel = iShow;
  customizationPanel->ShowBossLWF(iShow);
  Vec3 place = customizationPanel->object->LocalPosition();
  place.x = iShow ? PREVIEW_SHOWN_X : PREVIEW_HIDDEN_X;
  Tween::MoveTo(customizationPanel->object, place, {0.25f});

  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  iShow ? boss->Pin(BOSS_ASIDE, false) : boss->Unpin(false);
}

// Skins come with the set bosses: their tab never shows.
void BossesPanel::ShowCustomizationTabs(bool isShow) {
  for (const Ref<BossesTab>& tab : tabs) {
    if (tab->category != Category::NewBoss) tab->object->SetActive(isShow && tab->category != Category::Skin);
  }
}
