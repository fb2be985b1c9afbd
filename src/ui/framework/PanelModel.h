// Opens every panel of the game and keeps the open ones in order, the newest in front. A panel whose template
// is missing gives none.
#pragma once
#include <deque>

#include "boss/BossEnums.h"
#include "core/Singleton.h"
#include "progression/ProgressionEnums.h"
#include "stages/framework/StageEnums.h"
#include "ui/framework/AlertPanelScript.h"

class AddFriendPanelScript;
class BloodCustomizationPanel;
class BossBattleFailedPanelScript;
class CoinFundingPanel;
class CrownBossPanel;
class CrownBossRewardPanel;
class CustomizationConfirmScript;
class DeleteFriendPanelScript;
class DiamondFundingPanel;
class FairyVideoPanel;
class FileTransferPanelScript;
class FriendsPanelScript;
class InventoryPanel;
class KORewardsPanel;
class LevelUpPanel;
class LoginPanelScript;
class MapBuildingInfoPanelScript;
class MapDownloadPanelScript;
class MapLockedPanelScript;
class NoAdAvailablePanel;
class NoInternetPanel;
class ObjectivePanel;
class OptionPanel;
class PlayerInfoPanel;
class RateGamePanel;
class TextInputPanelScript;
class VipPassPanel;
class WeaponPanelItem;
struct FairyBonusInfo;
struct FriendsInfo;
struct MapInfo;

class PanelModel : public Singleton<PanelModel> {
 public:
  using YesButtonDelegate = AlertPanelScript::YesButtonDelegate;
  using NoButtonDelegate = AlertPanelScript::NoButtonDelegate;
  using CloseButtonDelegate = AlertPanelScript::CloseButtonDelegate;
  using TextInputAction = std::function<void(Ref<TextInputPanelScript>)>;

  Ref<SceneObject> alertPanelPrefab, alertPanelSmallPrefab, alertPanelBigPrefab, objectivePanel,
      diamondFundingPanel, coinFundingPanel, loginPanel, textInputPanel, playerInfoPanel, inventoryPanel,
      fairyVideoPanel, addFriendPanel, friendsPanel, deleteFriendPanel, bloodCustomizationPanel,
      customizationConfirmPanel, bossBattleFailedPanel, gvxPanelPrefab, mapBuildingPanelPrefab;
  TEMPLATE_FIELDS(Singleton<PanelModel>, alertPanelPrefab, alertPanelSmallPrefab, alertPanelBigPrefab,
                  objectivePanel, diamondFundingPanel, coinFundingPanel, loginPanel, textInputPanel,
                  playerInfoPanel, inventoryPanel, fairyVideoPanel, addFriendPanel, friendsPanel,
                  deleteFriendPanel, bloodCustomizationPanel, customizationConfirmPanel,
                  bossBattleFailedPanel, gvxPanelPrefab, mapBuildingPanelPrefab)

  // Messages with one button. Texts may be keys or ready texts, callbacks may be left out.
  Ref<AlertPanelScript> CreateAlertPanel(YesButtonDelegate iYesButtonDelegate,
                                         CloseButtonDelegate iCloseButtonDelegate,
                                         const std::string& iDescription, const std::string& iTitle,
                                         AlertPanelSize alertPanelSize);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& iDescription, const std::string& iTitle,
                                         AlertPanelSize alertPanelSize);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& iDescription, AlertPanelSize alertPanelSize);
  // Cannot be closed by the player.
  Ref<AlertPanelScript> CreateForceUpdatePanel(YesButtonDelegate yesButtonDelegate, const std::string& title,
                                               const std::string& description, AlertPanelSize alertPanelSize);
  // A question: yes or no.
  Ref<AlertPanelScript> CreateConfirmationPanel(YesButtonDelegate iYesButtonDelegate,
                                                NoButtonDelegate iNoButtonDelegate,
                                                CloseButtonDelegate iCloseButtonDelegate,
                                                const std::string& iDescription, const std::string& iTitle,
                                                bool isSmallPanel);
  // The login is no longer valid. The action runs after a new one has succeeded.
  Ref<AlertPanelScript> CreateReloginPanel(std::function<void()> successAction);

  // The panels of the game, each filled with what it is about.
  Ref<MapBuildingInfoPanelScript> CreateMapBuildingInfoPanel(const Vec3& bossPosition, StageID panelStage,
                                                             BossID selectedBoss);
  Ref<ObjectivePanel> CreateObjectivePanel();
  Ref<DiamondFundingPanel> CreateDiamondFundingPanel(int iJustEnough, PurchaseType purchaseType,
                                                     const std::string& itemName);
  Ref<CoinFundingPanel> CreateWeaponFundingPanel(Ref<WeaponPanelItem> iWeapon);
  Ref<CoinFundingPanel> CreateWeaponUpgradeFundingPanel(Ref<WeaponPanelItem> iWeapon);
  Ref<CoinFundingPanel> CreateCustomizationFundingPanel(BossCustomizationCategory iCategory,
                                                        int iCustomization);
  Ref<CoinFundingPanel> CreateHeartFundingPanel(int iCoinForHearts);
  Ref<CoinFundingPanel> CreateCoinFundingPanel(int iCoinNeeded);
  Ref<OptionPanel> CreateOptionsPanel();
  Ref<AlertPanelScript> CreateGorvaths2Panel();
  Ref<BloodCustomizationPanel> CreateBloodPanel();
  Ref<CustomizationConfirmScript> CreateCustomizationConfirmPanel();
  Ref<CrownBossRewardPanel> CreateCrownBossRewardPanel(int whichDay);
  Ref<CrownBossPanel> CreateCrownBossPanel();
  Ref<MapDownloadPanelScript> CreateMapDownloadPanel(MapID mapID, YesButtonDelegate iYesButtonDelegate,
                                                     NoButtonDelegate iNoButtonDelegate);
  Ref<LoginPanelScript> CreateLoginPanel(LoginPanelMode panelMode,
                                         YesButtonDelegate iYesButtonDelegate = nullptr,
                                         NoButtonDelegate iNoButtonDelegate = nullptr,
                                         std::function<void()> successAction = nullptr,
                                         std::function<void()> failAction = nullptr);
  Ref<FileTransferPanelScript> CreateFileTransferPanel(YesButtonDelegate iYesButtonDelegate,
                                                       NoButtonDelegate iNoButtonDelegate);
  Ref<LevelUpPanel> CreateLevelUpPanel(int level, float oldBonusEarnRate, float bonusEarnRate,
                                       int diamondRewardTotal, int heartRewardTotal, int diamondRewardDropped,
                                       int heartRewardDropped);
  Ref<TextInputPanelScript> CreateTextInputPanel(const std::string& description, const std::string& label,
                                                 TextInputAction submitAction, TextInputAction cancelAction);
  Ref<PlayerInfoPanel> CreatePlayerInfoPanel();
  Ref<InventoryPanel> CreateInventoryPanel();
  Ref<FairyVideoPanel> CreateFairyVideoPanel(std::shared_ptr<FairyBonusInfo> fairyPanelInfo);
  Ref<RateGamePanel> CreateRateGamePanel();
  void CreateBirdGame();
  Ref<AddFriendPanelScript> CreateAddFriendPanel();
  Ref<FriendsPanelScript> CreateFriendPanel();
  Ref<DeleteFriendPanelScript> CreateDeleteFriendsPanel(std::shared_ptr<FriendsInfo> deleteFriend);
  Ref<MapLockedPanelScript> CreateMapLockedPanel(std::shared_ptr<MapInfo> mapInfo);
  // The action always runs: when the prompt closes, or at once when there is none.
  void CreateAccountCreationPromptPanel(std::function<void()> panelCloseAction);
  void CreateNewWeaponNotificationPanel();
  Ref<BossBattleFailedPanelScript> CreateBossBattleFailedPanel(YesButtonDelegate iYesButtonDelegate,
                                                               NoButtonDelegate iNoButtonDelegate);
  Ref<VipPassPanel> CreateVipPassPanel();
  Ref<NoInternetPanel> CreateNoInternetPanel();
  Ref<NoAdAvailablePanel> CreateNoAdAvailablePanel();
  Ref<KORewardsPanel> CreateKORewardsPanel(KORewardType koRewardType, std::function<void()> onDestroyAction);

  // Puts a copy of any template in front of the display. It joins the stack on its first frame.
  Ref<SceneObject> CreatePanel(Ref<SceneObject> prefab, const Vec2& position = Vec2(0));

  // For a panel that comes by itself: it waits until the player has closed the others and no finisher runs.
  void ShowInTurn(Ref<SceneObject> panel);
  bool IsAnyPanelOpen() const { return !allPanels.empty() || !waitingPanels.empty(); }

  // The stack, for the panels themselves.
  static void AddPanel(Ref<SceneObject> panel);
  static void RemovePanel(Ref<SceneObject> panel);
  static float GetNextVisibleZ();
  static float GetPanelLocalZ();

  void OnCreate() override;
  void OnFrame() override;

 private:
  static inline std::set<Ref<SceneObject>> allPanels;  // the open ones
  static inline std::vector<Ref<SceneObject>>
      panelStack;  // in order of showing; may hold some that have closed
  std::deque<Ref<SceneObject>> waitingPanels;
};
