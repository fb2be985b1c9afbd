// The boss tab of the main menu: the player's own bosses, and the looks to dress them in. Its first tab shows
// the bosses; once one is chosen, there is a tab for each kind of look.
#pragma once
#include "boss/BossInfo.h"
#include "core/CoreEnums.h"
#include "core/Singleton.h"
#include "platform/Platform.h"

class BossesItem;
class BossesTab;
class CustomBossesContainer;
class CustomBossesItem;
class CustomizationPanel;
struct BossCustomizationInfo;

class BossesPanel : public Singleton<BossesPanel> {
 public:
  Ref<CustomizationPanel> customizationPanel;
  Ref<Button> closeButton;  // the room beside the menu
  // In the order of BossCustomizationCategory.
  std::vector<Ref<ScrollList>> bossesScrollLists;
  std::vector<Ref<Button>> tabButtons;
  Ref<Button> voiceButton, bigBuyButton;
  Ref<TextMesh> voiceNumber, bigBuyCost, map1Note;
  Ref<SceneObject> bigBuyIcon, scrollListTransform, bottomMaskTransform;
  Ref<TextInput> nameInput;
  HAS_TEMPLATE_FIELDS

  std::map<BossCustomizationCategory, std::map<int, Ref<BossesItem>>> allItems;  // by number
  std::vector<Ref<CustomBossesItem>> allCustomItems;
  std::shared_ptr<BossInfo> currentCustomBoss;  // the one being dressed, as the boss model has him
  int currentCustomBossIndex = -1;
  Ref<BossesItem> currentWantToBuy;

  void BossTabOpen();
  void BossTabClose();
  void TabButtonHandler(Ref<Button> iButton);

  // Looks.
  void ClickOn(BossCustomizationCategory iCategory, int iCustomization, bool iFirstClick);
  void WantToBuy(BossCustomizationCategory iCategory, int iCustomization);
  // The payment has been taken.
  void BoughtThoughPanel(BossCustomizationCategory iCategory, int iCustomization);

  // His own bosses.
  void ClickOnCustom(int iIndex);
  void AddCustomBossItem();  // shows the newest
  void ResetCustomBoss();    // none is chosen any more

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  using Category = BossCustomizationCategory;

  void Init();
  void InitializeCustomizationList(Category iCategory);
  void CloseButtonClicked(Ref<Button>);
  void LocalizeStrings(Language iLang);

  size_t TabOf(Ref<Button> button) const;
  Category ShownCategory() const;
  Ref<ScrollList> GetScrollList(Category iCategory) const;
  void SwitchFromScrollList(size_t iTabNum);
  void SwitchToScrollList(size_t iTabNum);
  void MoveCustomizationPanel(bool iShow);
  void ShowCustomizationTabs(bool isShow);

  // None for a look that is not on sale.
  Ref<BossesItem> ItemOf(Category iCategory, int iCustomization) const;
  void UpdateCurrentSelector(Category iCategory, int iCustomization);
  void UpdateCurrentSelector(Category iCategory);  // to what the chosen boss wears
  void UpdateAllSelectors(const BossInfo& iInfo);
  void PutWornLookBack();
  void UpdateCurrentWantToBuy(Ref<BossesItem> next);
  void BigBuyButton(const BossCustomizationInfo& iInfo);
  void BigBuyButtonClicked(Ref<Button>);
  void TellTrophiesNeeded(int price);
  bool TakePayment(const BossCustomizationInfo& look);
  void GiveLook(Category iCategory, int iCustomization);
  void UnlockedCustomization(Category iCategory, int iCustomization);

  void InitializeCustomBossList();
  void AddCustomBossRow();
  void SetCustomBossState(size_t slot);
  void SaveSheets();
  void NameChangeHandler(Ref<TextInput> iInput);
  void VoiceButtonClicked(Ref<Button>);

  std::vector<Ref<BossesTab>> tabs;
  Ref<Button> currentTabButton;
  std::map<Category, Ref<BossesItem>> currentSelector;
  Ref<CustomBossesItem> currentCustomSelector;
  Category bigCategory{};  // the look on the large button
  int bigCustomization = 0;
  std::shared_ptr<BossInfo> tempBossInfo;  // the boss's look when the tab was opened
  bool isInit = false;                     // the lists have been built
  bool showingCustomizationPanel = false;
};
