#include "core/GameController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/GameModel.h"
#include "core/InfoDocsUpdater.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "core/TextureHelpers.h"
#include "core/VNConst.h"
#include "progression/CrownBossModel.h"
#include "progression/IAPModel.h"
#include "progression/LocalNotificationController.h"
#include "progression/VipPassModel.h"
#include "server/AccountModel.h"
#include "server/SecurityModel.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "stages/framework/MapModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/map/MapController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/LevelUpPanel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"

// Before everything else: it loads the stage and raises the first game state.
REGISTER_COMPONENT_FIRST(GameController, -2);
DEFINE_TEMPLATE_FIELDS(GameController, Singleton<GameController>, mainCamera, hudCamera, fpsCamera,
                       bossMaskCamera, depthMaskCamera, renderObject, disableMaskBuffer)

namespace {
constexpr float TABLET_CAMERA_SIZE = 6.666667f;

}  // namespace

void GameController::OnCreate() {
  Singleton::OnCreate();
  SetCameraSizes();
  const bool isNewGame = SaveModel::instance()->Load();
  SaveModel::instance()->LoadSecondarySaveFile();
  if (isNewGame || !NarratorModel::instance()->isIntroSequenceCompleted()) lastGameState = GameState::NewGame;
  GameModel::instance()->GameLoaded(isNewGame);
}

void GameController::SetCameraSizes() {
  const float aspect = GetCameraAspestRatio(true);
  for (Ref<Camera> camera : {hudCamera, mainCamera, fpsCamera}) {
    if (!camera) continue;
    if (GameModel::IsIPad()) {
      camera->halfHeight = TABLET_CAMERA_SIZE;
    } else if (aspect < VNConst::MIN_ASPECT_RATIO) {
      camera->halfHeight *= VNConst::MIN_ASPECT_RATIO / aspect;  // a narrower screen shows the same width
    }
  }
}

void GameController::OnFirstFrame() {
  switch (lastGameState) {
    case GameState::NewGame:
      StartNewGame();
      break;
    case GameState::Map:
      MapController::instance()->LoadLastMap(false);
      break;
    case GameState::InGame:
      StageController::instance()->LoadLastStage(nullptr);
      BossController::instance()->SpawnLastBoss();
      break;
  }
  GameStateUpdatedDelegate(currentGameState);
  SetupRenderTexture(true);
  InfoDocsUpdater::Run();
  SyncPlayerData(nullptr);
  const auto interval = static_cast<float>(ServerVarsModel::minuteToAutoSave) * 60;
  CallRepeatedly(CALL(SaveLoop), interval, interval);
}

// The boss comes with the opening film.
void GameController::StartNewGame() {
  StageController::instance()->LoadStage(StageID::Stage1, nullptr);
  StageModel::instance()->GetStageInfo(StageID::Stage1)->SetUnlockedFeatures(1);
  HUD::instance()->narrator->StartIntroTutorial();
}

void GameController::ChangeGameState(GameState newGameState) {
  if (newGameState == currentGameState) return;
  currentGameState = newGameState;
  GameStateUpdatedDelegate(newGameState);
}

void GameController::SaveLoop() {
  SaveModel::instance()->Save(false);
}

void GameController::OnAppPaused(bool paused) {
  if (!paused) {
    LocalNotificationController::instance()->ClearAllLocalNotifications();
    return;
  }
  SaveEverything();
  SetNotifications();
}

void GameController::OnAppQuit() {
  SaveEverything();
}

// The game may be ended at any moment from now on: what the player has earned must not wait for him.
void GameController::SaveEverything() {
  StageController::instance()->PayAllDroppedItems();
  for (const Ref<LevelUpPanel>& panel : HUD::instance()->object->GetAllBelow<LevelUpPanel>(true))
    panel->PayReward();
  SaveModel::instance()->SaveNow();
  SaveModel::instance()->WriteSecondarySaveFile();
}

void GameController::SyncPlayerData(std::function<void()> onCompleteAction) {
  Ref<AccountModel> account = AccountModel::instance();
  if (!account || account->playerID().empty()) {
    // Nothing is sent, and whoever waits for the end must not wait for ever.
    if (onCompleteAction) onCompleteAction();
    return;
  }
  const Ref<PlayerModel> player = PlayerModel::instance();
  ServerAPI::SyncData(player->gold, player->diamonds, WeaponModel::instance()->numUnlockedWeapon,
                      player->bossTrophies, BossModel::instance()->bossKills,
                      MapModel::instance()->UnlockedMapsCount(), player->bonusEarnRate, player->level,
                      {this, [this, onCompleteAction](ServerResponse& response) {
                         SyncPlayerDataCallBack(response);
                         if (onCompleteAction) onCompleteAction();
                       }});
}

void GameController::SyncPlayerDataCallBack(ServerResponse& response) {
  if (GameModel::isTestMode) Log::Debug("SyncPlayerDataCallBack:{}", response.ToString());
  IAPModel::instance()->SyncServerPurchasesByString(response.GetString("all_purchases"), false);
  Ref<PlayerModel> player = PlayerModel::instance();
  // The server counts all that it ever granted; what this device has not credited yet is news.
  struct Grant {
    const char* key;
    int credited;
    void (PlayerModel::*claim)(int);
    const char* text;
  };
  const Grant grants[] = {
      {"gold_rewards", player->goldRewards, &PlayerModel::ClaimGoldReward, "REWARD_MESSAGE_GOLD"},
      {"diamond_rewards", player->diamondRewards, &PlayerModel::ClaimDiamondReward,
       "REWARD_MESSAGE_DIAMONDS"},
      {"gold_received_server", player->goldReceivedServer, &PlayerModel::ClaimGoldReceivedServer,
       "GOLD_RESYNC"},
      {"diamonds_received_server", player->diamondReceivedServer, &PlayerModel::ClaimDiamondReceivedServer,
       "DIAMOND_RESYNC"}};
  if (response.IsSuccess) {
    for (const Grant& grant : grants) {
      const int news = response.GetInt(grant.key) - grant.credited;
      if (news <= 0) continue;
      ((*player).*grant.claim)(news);
      std::string text = Localized(grant.text);
      text = text.find("[XXX]") != std::string::npos
                 ? VNTool::ReplaceStringInString(text, "[XXX]", std::to_string(news))
                 : VNTool::Format(text, news);
      PanelModel::instance()->CreateAlertPanel(text, AlertPanelSize::Normal);
    }
    VipPassModel::instance()->Sync(response.data);
  }
  if (response.ErrorCode == "401") {
    LoginPanelScript::Relogin({this, [this] { SyncPlayerData(nullptr); }});
  }
}

namespace {
// Each phone system words its notices in its own way.
std::string TitleFor(const char* iosKey) {
  return Localized(GameModel::deviceType == DeviceType::iOS ? iosKey
                                                            : "NOTIFICATION_RETENTION_ANDROID_TITLE");
}
std::string BodyFor(const char* iosKey, const char* androidKey) {
  return Localized(GameModel::deviceType == DeviceType::iOS ? iosKey : androidKey);
}
int WholeSeconds(TimeSpan span) {
  return static_cast<int>(span.TotalSeconds());
}
}  // namespace

void GameController::SetNotifications() {
  using enum LocalNotificationController::LocalNotificationType;
  const Ref<LocalNotificationController> notifications = LocalNotificationController::instance();
  notifications->ClearAllLocalNotifications();
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<CrownBossModel> crownBoss = CrownBossModel::instance();
  if (player->level >= VNConst::LEVEL_UNLOCK_CROWN_BOSS && crownBoss->crownBossNotificationsEnabled &&
      !crownBoss->IsCrownBossAvailable()) {
    notifications->SetLocalNotification(
        WholeSeconds(crownBoss->GetCurrentTimeSpan()), TitleFor("NOTIFICATION_CROWN_BOSS_TITLE_IOS"),
        BodyFor("NOTIFICATION_CROWN_BOSS_BODY_IOS", "NOTIFICATION_CROWN_BOSS_BODY_ANDROID"), General2);
  }
  if (!player->optionPushNotifications) return;
  notifications->SetRetentionNotification(2, Retention1);
  notifications->SetRetentionNotification(5, Retention2);
  notifications->SetRetentionNotification(7, Retention3);
  const DateTime now = GetCurrentTimeUTC();
  const auto& timers = WeaponModel::instance()->weaponAssemblyTimers;
  const auto first = std::min_element(timers.begin(), timers.end(),
                                      [](const auto& a, const auto& b) { return a.second < b.second; });
  if (first != timers.end()) {
    const std::string body =
        BodyFor("NOTIFICATION_ASSEMBLY_DONE_IOS_BODY", "NOTIFICATION_ASSEMBLY_DONE_ANDROID_BODY");
    notifications->SetLocalNotification(
        WholeSeconds(first->second - now), TitleFor("NOTIFICATION_ASSEMBLY_DONE_IOS_SWIPE"),
        VNTool::ReplaceStringInString(body, "[XXX]", Localized(ToName(first->first) + "_WEAPON")), General1);
  }
  if (const TimeSpan untilTicket = player->GetNextTicketTime() - now; untilTicket > TimeSpan()) {
    notifications->SetLocalNotification(WholeSeconds(untilTicket),
                                        TitleFor("NOTIFICATION_RETENTION_IOS_SWIPE"),
                                        Localized("NOTIFICATION_BIRD_GAME"), General3);
  }
}

DateTime GameController::GetCurrentTimeUTC() {
  return SecurityModel::instance()->GetCurrentTimeUTC();
}

void GameController::RestartGame() {
  InstanceController::applicationIsQuitting = true;
  World::LoadScene("LoadingScene");
}

void GameController::HandleCriticalExceptionFound() {
  hasCrashBeenFound = true;
}

float GameController::GetCameraAspestRatio(bool forceRefresh) {
  if (cameraAspectRatio < 0 || forceRefresh) cameraAspectRatio = mainCamera->Aspect();
  return cameraAspectRatio;
}

Vec2 GameController::GetCameraPixelSize(bool forceRefresh) {
  if (cameraPixelSize == Vec2(0) || forceRefresh) cameraPixelSize = hudCamera->PixelSize();
  return cameraPixelSize;
}

// The main camera draws straight into the window. Only for what shows on the boss alone, such as paint that
// hit him, there are two pictures more: that paint, and him.
void GameController::SetupRenderTexture(bool destroyOldTextures) {
  const Vec2 size = GetCameraPixelSize(destroyOldTextures);
  GetCameraAspestRatio(destroyOldTextures);
  for (Ref<Camera> camera : {bossMaskCamera, depthMaskCamera}) {
    if (!camera) continue;
    camera->object->SetActive(!disableMaskBuffer);
    camera->halfHeight = mainCamera->halfHeight;
    if (destroyOldTextures)
      camera->target = Texture::MakeTarget(static_cast<int>(size.x), static_cast<int>(size.y));
  }
  const Ref<MaskTextureHelperScript> mask = MaskTextureHelperScript::instance();
  if (mask && !disableMaskBuffer) mask->SetRenderTexture(bossMaskCamera->target, depthMaskCamera->target);
}

void GameController::OnFrame() {
  if (GameModel::isTestMode) ReadTestKeys();
}
