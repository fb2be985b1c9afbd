#include "core/GameModel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "progression/CrownBossController.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"

REGISTER_COMPONENT(GameModel);
REGISTER_SAVABLE(GameModel);
DEFINE_TEMPLATE_FIELDS(GameModel, Singleton<GameModel>, whitePixelCollection)

namespace {
constexpr float TABLET_ASPECT = 1.4133334f;
constexpr int HIGHEST_LEVEL_OF_MILD_BLOOD = 3;
}  // namespace

bool GameModel::IsIPad() {
  if (Ref<HUD> hud = HUD::instance()) return hud->GetAspectRatio() <= TABLET_ASPECT;
  Ref<SceneObject> camera = World::Find("HUD Camera");
  return camera && camera->Get<Camera>()->Aspect() <= VNConst::IPAD_ASPECT_RATIO;
}

std::string GameModel::mayorAppVersion() {
  const std::string version = appVersion;
  return version.substr(0, version.find('.', version.find('.') + 1));
}

void GameModel::GameLoaded(bool iIsNewGame) {
  if (iIsNewGame) Log::Debug("VN: is new game!!");
  CallLater(CALL(SetBloodInReview), 3);
  gameLoaded = true;
}

void GameModel::SetBloodInReview() {
  if (!ServerVarsModel::inReview && PlayerModel::instance()->level <= HIGHEST_LEVEL_OF_MILD_BLOOD &&
      optionBloodID == BloodID::Black) {
    optionBloodID = BloodID::Red;
  }
}

void GameModel::SetMainSoundLevel(SoundLevel soundLevel) {
  mainSoundLevel = soundLevel;
  AudioController::instance()->SetSoundsLevel(soundLevel);
  VolumeChangedDelegate();
}

void GameModel::SetBossSoundLevel(SoundLevel soundLevel) {
  bossSoundLevel = soundLevel;
  AudioController::instance()->SetPlayerSoundLevel(soundLevel);
  VolumeChangedDelegate();
}

void GameModel::CheckVersion(const std::string& lastSavedVersion) {
  if (lastSavedVersion != appVersion) {
    Log::Debug("Player just updated from {} to {}.", lastSavedVersion, appVersion);
  }
}

void GameModel::CheckIsDev(bool iIsDev) {
  isDev = iIsDev || isTestMode;
  if (isTestMode) Log::Debug("VN: is dev:{}", isDev ? "True" : "False");
}

SaveDict GameModel::GetSaveDict() {
  GameState state = GameController::instance()->currentGameState;
  const bool isFighting = BossBattleController::instance()->isDoingBattleSequence ||
                          CrownBossController::instance()->isCrownBattle;
  if (state == GameState::InGame && isFighting) state = GameState::Map;  // a battle can't be taken up again
  SaveDict saveDict;
  saveDict.Set("lastGameState", state);
  saveDict.Set("bossChatOn", bossChatOn);
  saveDict.Set("mainSoundLevel", mainSoundLevel);
  saveDict.Set("bossSoundLevel", bossSoundLevel);
  saveDict.Set("lastSavedVersion", std::string(appVersion));
  saveDict.Set("isDev", isDev);
  saveDict.Set("bloodID", optionBloodID);
  saveDict.Set("showVideoAdds", showVideoAdds);
  return saveDict;
}

void GameModel::LoadSaveDict(const SaveDict& saveDict) {
  GameController::instance()->lastGameState = saveDict.GetValueOrDefault("lastGameState", GameState::Map);
  bossChatOn = saveDict.GetValueOrDefault("bossChatOn", true);
  mainSoundLevel = saveDict.GetValueOrDefault("mainSoundLevel", SoundLevel::Medium);
  bossSoundLevel = saveDict.GetValueOrDefault("bossSoundLevel", SoundLevel::Medium);
  CheckVersion(saveDict.GetValueOrDefault("lastSavedVersion", appVersion));
  CheckIsDev(saveDict.GetValueOrDefault("isDev", isDev));
  optionBloodID = saveDict.GetValueOrDefault("bloodID", optionBloodID);
  showVideoAdds = saveDict.GetValueOrDefault("showVideoAdds", true);
}
