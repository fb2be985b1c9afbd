#include "ui/framework/PanelModel.h"

#include "boss/panels/BloodCustomizationPanel.h"
#include "boss_behaviour/FinisherController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "progression/AdsModel.h"
#include "progression/BirdGame.h"
#include "progression/panels/CoinFundingPanel.h"
#include "progression/panels/CrownBossPanel.h"
#include "progression/panels/CrownBossRewardPanel.h"
#include "progression/panels/DiamondFundingPanel.h"
#include "progression/panels/FairyVideoPanel.h"
#include "progression/panels/KORewardsPanel.h"
#include "progression/panels/NoAdAvailablePanel.h"
#include "progression/panels/ObjectivePanel.h"
#include "progression/panels/VipPassPanel.h"
#include "server/panels/FileTransferPanelScript.h"
#include "server/panels/LoginPanelScript.h"
#include "social/panels/AddFriendPanelScript.h"
#include "social/panels/DeleteFriendPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/BossBattleBannerScript.h"
#include "stages/map/MapBuildingInfoPanelScript.h"
#include "stages/map/MapPanels.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/TextInputPanelScript.h"
#include "ui/panels/CustomizationConfirmScript.h"
#include "ui/panels/LevelUpPanel.h"
#include "ui/panels/OptionPanel.h"
#include "ui/panels/PlayerInfoPanel.h"
#include "ui/panels/RateGamePanel.h"
#include "weapons/panels/InventoryPanel.h"

REGISTER_COMPONENT(PanelModel);

namespace {
using Answer = AlertPanelScript::YesButtonDelegate;

// The callbacks belong to this model, because a panel is on its way out when they run.
void Append(Event<Ref<AlertPanelScript>>& event, const Answer& answer) {
  if (answer) event.Subscribe(PanelModel::instance(), answer);
}

template <class Panel>
Ref<Panel> Make(const std::string& name) {
  return PanelModel::instance()->CreatePanel(Templates::Load("Prefabs/HUD/" + name))->Get<Panel>();
}
}  // namespace

void PanelModel::OnCreate() {
  Singleton::OnCreate();
  allPanels.clear();
  panelStack.clear();
  if (!alertPanelPrefab) alertPanelPrefab = Templates::Load("Prefabs/HUD/AlertPanelPrefab");
  if (!alertPanelSmallPrefab) alertPanelSmallPrefab = Templates::Load("Prefabs/HUD/AlertPanelSmallPrefab");
}

// The stack.

void PanelModel::AddPanel(Ref<SceneObject> panel) {
  if (!allPanels.insert(panel).second) return;
  const Vec3 place = panel->Position();
  panel->SetPosition({place.x, place.y, GetNextVisibleZ()});
  panelStack.push_back(panel);
}

void PanelModel::RemovePanel(Ref<SceneObject> panel) {
  if (!allPanels.erase(panel)) return;
  while (!panelStack.empty() && (!panelStack.back() || panelStack.back() == panel)) panelStack.pop_back();
}

float PanelModel::GetNextVisibleZ() {
  while (!panelStack.empty() && !panelStack.back()) panelStack.pop_back();
  return panelStack.empty() ? GetPanelLocalZ() : panelStack.back()->Position().z - VNConst::PANEL_DELTA_Z;
}

float PanelModel::GetPanelLocalZ() {
  return VNConst::PANEL_BASE_Z;
}

Ref<SceneObject> PanelModel::CreatePanel(Ref<SceneObject> prefab, const Vec2& position) {
  const Ref<SceneObject> panel = World::Copy(prefab, Vec3(position, 0), Quat(1, 0, 0, 0));
  const Ref<HUD> hud = HUD::instance();
  if (!panel || !hud) return panel;
  panel->SetParent(hud->object);
  const Vec2 middle = Vec2(hud->hudCamera->object->LocalPosition());
  panel->SetLocalPosition(Vec3(position + middle, 0));
  panel->SetPosition({panel->Position().x, panel->Position().y, GetNextVisibleZ()});
  return panel;
}

void PanelModel::ShowInTurn(Ref<SceneObject> panel) {
  panel->SetActive(false);
  waitingPanels.push_back(panel);
}

void PanelModel::OnFrame() {
  while (!waitingPanels.empty() && !waitingPanels.front()) waitingPanels.pop_front();
  const Ref<FinisherController> finisher = FinisherController::instance();
  if (waitingPanels.empty() || !allPanels.empty() || (finisher && finisher->isDoingFinisherSequence)) return;
  const Ref<SceneObject> next = waitingPanels.front();
  waitingPanels.pop_front();
  next->SetActive(true);
  AddPanel(next);  // before its first frame, so that no other one takes the same turn
}

// Messages and questions.

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(YesButtonDelegate iYesButtonDelegate,
                                                   CloseButtonDelegate iCloseButtonDelegate,
                                                   const std::string& iDescription, const std::string& iTitle,
                                                   AlertPanelSize alertPanelSize) {
  const Ref<SceneObject> prefabs[] = {alertPanelPrefab, alertPanelSmallPrefab, alertPanelBigPrefab};
  const Ref<AlertPanelScript> panel = CreatePanel(prefabs[ToInt(alertPanelSize)])->Get<AlertPanelScript>();
  panel->SetTitle(iTitle);
  panel->SetDescription(iDescription);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_OKAY")));
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->closeButtonDelegate, iCloseButtonDelegate);
  panel->HideNoButton();
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& iDescription, const std::string& iTitle,
                                                   AlertPanelSize alertPanelSize) {
  return CreateAlertPanel(nullptr, nullptr, iDescription, iTitle, alertPanelSize);
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& iDescription,
                                                   AlertPanelSize alertPanelSize) {
  return CreateAlertPanel(iDescription, "", alertPanelSize);
}

Ref<AlertPanelScript> PanelModel::CreateForceUpdatePanel(YesButtonDelegate yesButtonDelegate,
                                                         const std::string& title,
                                                         const std::string& description,
                                                         AlertPanelSize alertPanelSize) {
  const Ref<AlertPanelScript> panel =
      CreateAlertPanel(std::move(yesButtonDelegate), nullptr, description, title, alertPanelSize);
  panel->ShowSmallCloseButton(false);
  panel->pressButtonDestroyPanel = false;
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateConfirmationPanel(YesButtonDelegate iYesButtonDelegate,
                                                          NoButtonDelegate iNoButtonDelegate,
                                                          CloseButtonDelegate iCloseButtonDelegate,
                                                          const std::string& iDescription,
                                                          const std::string& iTitle, bool isSmallPanel) {
  const Ref<SceneObject> prefab = isSmallPanel ? alertPanelSmallPrefab : alertPanelPrefab;
  const Ref<AlertPanelScript> panel = CreatePanel(prefab)->Get<AlertPanelScript>();
  panel->SetTitle(iTitle);
  panel->SetDescription(iDescription);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_YES")));
  panel->SetNoButtonText(UpperCase(Localized("PANEL_NO")));
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->closeButtonDelegate, iCloseButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateReloginPanel(std::function<void()> successAction) {
  const auto login = [this, successAction](Ref<AlertPanelScript>) {
    CreateLoginPanel(LoginPanelMode::Login, nullptr, nullptr, successAction);
  };
  return CreateAlertPanel(login, login, "RELOGIN_WARNING", "", AlertPanelSize::Normal);
}

Ref<AlertPanelScript> PanelModel::CreateGorvaths2Panel() {
  const Ref<AlertPanelScript> panel = CreatePanel(gvxPanelPrefab)->Get<AlertPanelScript>();
  panel->SetYesButtonText(Localized("FREE"));
  Append(panel->yesButtonDelegate, [](Ref<AlertPanelScript>) { AdsModel::ShowGVXPage(); });
  return panel;
}

void PanelModel::CreateAccountCreationPromptPanel(std::function<void()> panelCloseAction) {
  const Ref<SceneObject> prefab = Templates::Load("Prefabs/HUD/AccountCreationPromptPanel");
  if (!prefab) {
    Log::Error("AccountCreationPromptPanel prefab not found!!");
    panelCloseAction();
    return;
  }
  const Ref<AlertPanelScript> panel = CreatePanel(prefab)->Get<AlertPanelScript>();
  panel->SetYesButtonText(Localized("PANEL_OKAY"));
  panel->SetDescription("ACCOUNT_CREATION_PANEL_PROMPT_DESC");
  const auto goOn = [panelCloseAction](Ref<AlertPanelScript>) { panelCloseAction(); };
  Append(panel->yesButtonDelegate, goOn);
  Append(panel->closeButtonDelegate, goOn);
}

void PanelModel::CreateNewWeaponNotificationPanel() {
  const Ref<SceneObject> prefab = Templates::Load("Prefabs/HUD/NewWeaponsNotificationPanel");
  if (!prefab) return;
  const Ref<AlertPanelScript> panel = CreatePanel(prefab)->Get<AlertPanelScript>();
  panel->SetTitle("NEW_WEAPON_NOTIFICATION_TITLE");
  panel->SetDescription("NEW_WEAPON_NOTIFICATION_DESC");
  panel->SetYesButtonText(Localized("PANEL_OKAY"));
}

// All other panels.

Ref<MapBuildingInfoPanelScript> PanelModel::CreateMapBuildingInfoPanel(const Vec3& bossPosition,
                                                                       StageID panelStage,
                                                                       BossID selectedBoss) {
  const Ref<SceneObject> object = CreatePanel(mapBuildingPanelPrefab);
  if (!object) return nullptr;
  const Ref<MapBuildingInfoPanelScript> panel = object->Get<MapBuildingInfoPanelScript>();
  panel->InitializePanel(bossPosition, panelStage, selectedBoss);
  return panel;
}

Ref<ObjectivePanel> PanelModel::CreateObjectivePanel() {
  return Make<ObjectivePanel>("ObjectivePanel");
}

Ref<DiamondFundingPanel> PanelModel::CreateDiamondFundingPanel(int iJustEnough, PurchaseType purchaseType,
                                                               const std::string& itemName) {
  if (GameModel::isTestMode && itemName.size() < 2) Log::Error("Need item name and purchase type!!");
  const Ref<DiamondFundingPanel> panel = Make<DiamondFundingPanel>("DiamondFundingPanel");
  panel->InitializePanel(iJustEnough, purchaseType, itemName);
  return panel;
}

Ref<CoinFundingPanel> PanelModel::CreateWeaponFundingPanel(Ref<WeaponPanelItem> iWeapon) {
  const Ref<CoinFundingPanel> panel = Make<CoinFundingPanel>("CoinFundingPanel");
  panel->InitializeWeaponPanel(iWeapon);
  return panel;
}

Ref<CoinFundingPanel> PanelModel::CreateWeaponUpgradeFundingPanel(Ref<WeaponPanelItem> iWeapon) {
  const Ref<CoinFundingPanel> panel = Make<CoinFundingPanel>("CoinFundingPanel");
  panel->InitializeWeaponUpgradePanel(iWeapon);
  return panel;
}

Ref<CoinFundingPanel> PanelModel::CreateCustomizationFundingPanel(BossCustomizationCategory iCategory,
                                                                  int iCustomization) {
  const Ref<CoinFundingPanel> panel = Make<CoinFundingPanel>("CoinFundingPanel");
  panel->InitializeCustomizationPanel(iCategory, iCustomization);
  return panel;
}

Ref<CoinFundingPanel> PanelModel::CreateHeartFundingPanel(int iCoinForHearts) {
  const Ref<CoinFundingPanel> panel = Make<CoinFundingPanel>("CoinFundingPanel");
  panel->InitializeHeartPanel(iCoinForHearts);
  return panel;
}

Ref<CoinFundingPanel> PanelModel::CreateCoinFundingPanel(int iCoinNeeded) {
  const Ref<CoinFundingPanel> panel = Make<CoinFundingPanel>("CoinFundingPanel");
  panel->InitializeEditPanel(iCoinNeeded);
  return panel;
}

Ref<OptionPanel> PanelModel::CreateOptionsPanel() {
  return Make<OptionPanel>("OptionsPanel");
}

Ref<BloodCustomizationPanel> PanelModel::CreateBloodPanel() {
  const Ref<SceneObject> panel = CreatePanel(bloodCustomizationPanel);
  return panel ? panel->Get<BloodCustomizationPanel>() : nullptr;
}

Ref<CustomizationConfirmScript> PanelModel::CreateCustomizationConfirmPanel() {
  return Make<CustomizationConfirmScript>("CustomizationConfirmPanel");
}

Ref<CrownBossRewardPanel> PanelModel::CreateCrownBossRewardPanel(int whichDay) {
  const Ref<CrownBossRewardPanel> panel = Make<CrownBossRewardPanel>("CrownBossRewardPanel");
  panel->Initialize(whichDay);
  return panel;
}

Ref<CrownBossPanel> PanelModel::CreateCrownBossPanel() {
  return Make<CrownBossPanel>("CrownBossPanel");
}

Ref<MapDownloadPanelScript> PanelModel::CreateMapDownloadPanel(MapID mapID,
                                                               YesButtonDelegate iYesButtonDelegate,
                                                               NoButtonDelegate iNoButtonDelegate) {
  const Ref<MapDownloadPanelScript> panel = Make<MapDownloadPanelScript>("MapDownloadPanel");
  panel->InitializePanel(mapID);
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}

Ref<LoginPanelScript> PanelModel::CreateLoginPanel(LoginPanelMode panelMode,
                                                   YesButtonDelegate iYesButtonDelegate,
                                                   NoButtonDelegate iNoButtonDelegate,
                                                   std::function<void()> successAction,
                                                   std::function<void()> failAction) {
  const Ref<LoginPanelScript> panel = Make<LoginPanelScript>("LoginPanel");
  panel->SetPanelMode(panelMode);
  panel->SetReturnActions(std::move(successAction), std::move(failAction));
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}

Ref<FileTransferPanelScript> PanelModel::CreateFileTransferPanel(YesButtonDelegate iYesButtonDelegate,
                                                                 NoButtonDelegate iNoButtonDelegate) {
  const Ref<FileTransferPanelScript> panel = Make<FileTransferPanelScript>("FileTransferPanel");
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}

Ref<LevelUpPanel> PanelModel::CreateLevelUpPanel(int level, float oldBonusEarnRate, float bonusEarnRate,
                                                 int diamondRewardTotal, int heartRewardTotal,
                                                 int diamondRewardDropped, int heartRewardDropped) {
  const Ref<SceneObject> prefab = Templates::Load("Prefabs/HUD/LevelUpPanel");
  if (!prefab) {
    Log::Error("Level Up Panel prefab not found!");
    return nullptr;
  }
  const Ref<LevelUpPanel> panel = CreatePanel(prefab)->Get<LevelUpPanel>();
  panel->Initialize(level, oldBonusEarnRate, bonusEarnRate, diamondRewardTotal, heartRewardTotal,
                    diamondRewardDropped, heartRewardDropped);
  ShowInTurn(panel->object);
  return panel;
}

Ref<TextInputPanelScript> PanelModel::CreateTextInputPanel(const std::string& description,
                                                           const std::string& label,
                                                           TextInputAction submitAction,
                                                           TextInputAction cancelAction) {
  const Ref<TextInputPanelScript> panel = Make<TextInputPanelScript>("TextInputPanel");
  panel->Init(description, label, std::move(submitAction), std::move(cancelAction));
  return panel;
}

Ref<PlayerInfoPanel> PanelModel::CreatePlayerInfoPanel() {
  const Ref<SceneObject> object = CreatePanel(playerInfoPanel);
  if (!object) return nullptr;
  const Ref<PlayerInfoPanel> panel = object->Get<PlayerInfoPanel>();
  panel->Initialize();
  return panel;
}

Ref<InventoryPanel> PanelModel::CreateInventoryPanel() {
  const auto panel = Make<InventoryPanel>("InventoryPanel");
  panel->Initialize();
  return panel;
}

Ref<FairyVideoPanel> PanelModel::CreateFairyVideoPanel(std::shared_ptr<FairyBonusInfo> fairyPanelInfo) {
  const Ref<FairyVideoPanel> panel = Make<FairyVideoPanel>("FairyVideoPanel");
  panel->InitializePanel(std::move(fairyPanelInfo));
  return panel;
}

Ref<RateGamePanel> PanelModel::CreateRateGamePanel() {
  return Make<RateGamePanel>("RateGamePanel");
}

void PanelModel::CreateBirdGame() {
  Make<BirdGame>("BirdGame");
}

Ref<AddFriendPanelScript> PanelModel::CreateAddFriendPanel() {
  return Make<AddFriendPanelScript>("AddFriendPanel");
}

Ref<FriendsPanelScript> PanelModel::CreateFriendPanel() {
  return Make<FriendsPanelScript>("FriendsPanel");
}

Ref<DeleteFriendPanelScript> PanelModel::CreateDeleteFriendsPanel(std::shared_ptr<FriendsInfo> deleteFriend) {
  const auto panel = Make<DeleteFriendPanelScript>("DeleteFriendPanel");
  panel->SetupDeleteFriendPanel(deleteFriend);
  return panel;
}

Ref<MapLockedPanelScript> PanelModel::CreateMapLockedPanel(std::shared_ptr<MapInfo> mapInfo) {
  const Ref<MapLockedPanelScript> panel = Make<MapLockedPanelScript>("MapLockedPanel");
  panel->InitializePanel(std::move(mapInfo));
  return panel;
}

Ref<BossBattleFailedPanelScript> PanelModel::CreateBossBattleFailedPanel(YesButtonDelegate iYesButtonDelegate,
                                                                         NoButtonDelegate iNoButtonDelegate) {
  const Ref<BossBattleFailedPanelScript> panel = Make<BossBattleFailedPanelScript>("BossBattleFailedPanel");
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}

Ref<VipPassPanel> PanelModel::CreateVipPassPanel() {
  return Make<VipPassPanel>("VipPassPanel");
}

Ref<NoInternetPanel> PanelModel::CreateNoInternetPanel() {
  return Make<NoInternetPanel>("NoInternetPanel");
}

Ref<NoAdAvailablePanel> PanelModel::CreateNoAdAvailablePanel() {
  return Make<NoAdAvailablePanel>("NoAdAvailablePanel");
}

Ref<KORewardsPanel> PanelModel::CreateKORewardsPanel(KORewardType koRewardType,
                                                     std::function<void()> onDestroyAction) {
  const Ref<KORewardsPanel> panel = Make<KORewardsPanel>("KORewardsPanel");
  panel->Init(koRewardType, std::move(onDestroyAction));
  ShowInTurn(panel->object);
  return panel;
}
