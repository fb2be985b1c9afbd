/*
 * Sorts screens into layouts by their aspect ratio and keeps the player's options, passing sound
 * changes on to the audio and to subscribers. The ratio is read once per scene and shared by the
 * layout checks. GetSaveDict and LoadSaveDict carry the options through the save under matching
 * keys; a key renamed in one alone would read back as its default.
 */
#include "core/GameModel.h"

#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(GameModel);
REGISTER_SAVABLE(GameModel);
DEFINE_TEMPLATE_FIELDS(GameModel, Singleton<GameModel>, whitePixelCollection)

GameModel::GameModel() : optionBloodID(BloodID::Gear) {}

namespace {
constexpr float TABLET_ASPECT = 1.4133334f;
constexpr float NARROW_PHONE_ASPECT = 1.55f;
constexpr int HIGHEST_LEVEL_OF_MILD_BLOOD = 3;

constexpr float NOT_READ = -1;
float aspectRatio = NOT_READ;
// The value is unused: its initializer registers the callback at program start, and the comma
// operator then yields true. Each new scene thus forgets the ratio and releases the window shape
// that GetAspectRatio fixed.
const bool aspectRatioIsOfOneScene = (World::OnNewScene([] {
                                        aspectRatio = NOT_READ;
                                        Window::FreeShape();
                                      }),
                                      true);
}  // namespace

float GameModel::GetAspectRatio() {
  if (aspectRatio == NOT_READ) {
    Window::KeepShape();  // stages and the display are laid out for it
    aspectRatio = Camera::Main()->Aspect();
  }
  return aspectRatio;
}

bool GameModel::IsIPad() {
  const Ref<GameController> game = GameController::instance();
  // Until the controller and its HUD camera exist, that camera is found by name and held against a
  // limit of its own, without filling the cache. With no camera found, the screen is no tablet.
  if (game && game->hudCamera) return GetAspectRatio() <= TABLET_ASPECT;
  Ref<SceneObject> camera = World::Find("HUD Camera");
  return camera && camera->Get<Camera>()->Aspect() <= VNConst::IPAD_ASPECT_RATIO;
}

bool GameModel::IsNarrowPhone() {
  // Once the controller is ready, 1.4 is a tablet, 1.5 a narrow phone and 1.6 neither.
  return !IsIPad() && GetAspectRatio() <= NARROW_PHONE_ASPECT;
}

std::string GameModel::StorePage(const std::string& bundle) {
  return (isAmazonAppStore ? "amzn://apps/android?p=" : "market://details?id=") + bundle;
}

void GameModel::GameLoaded(bool iIsNewGame) {
  if (iIsNewGame) Log::Debug("VN: is new game!!");
  CallLater(CALL(SetBloodInReview), 3);
  gameLoaded = true;
}

void GameModel::SetBloodInReview() {
  // Changes Black alone, and only up to level 3; from level 4 on the choice stays. The new value
  // goes into the next save.
  if (!ServerVarsModel::inReview && PlayerModel::instance()->level <= HIGHEST_LEVEL_OF_MILD_BLOOD &&
      optionBloodID == BloodID::Black) {
    optionBloodID = BloodID::Red;
  }
}

void GameModel::SetMainSoundLevel(SoundLevel soundLevel) {
  mainSoundLevel = soundLevel;
  AudioController::instance()->SetSoundsLevel(soundLevel);
  // Raised last, when the field and the audio controller already have the new level.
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
  // Sticks once set: a test build turns it on, the save keeps it, and a later run outside test
  // mode reads it back as true.
  isDev = iIsDev || isTestMode;
  if (isTestMode) Log::Debug("VN: is dev:{}", isDev ? "True" : "False");
}

SaveDict GameModel::GetSaveDict() {
  GameState state = GameController::instance()->currentGameState;
  // Changes only the local copy that is saved; the running game stays in its state.
  if (state == GameState::InGame && GameController::instance()->IsFighting())
    state = GameState::Map;  // a battle can't be taken up again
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
  // Assigned directly, so loading neither calls the audio controller nor raises
  // VolumeChangedDelegate.
  mainSoundLevel = saveDict.GetValueOrDefault("mainSoundLevel", SoundLevel::Medium);
  bossSoundLevel = saveDict.GetValueOrDefault("bossSoundLevel", SoundLevel::Medium);
  // A save without a version counts as the current one and logs no update.
  CheckVersion(saveDict.GetValueOrDefault("lastSavedVersion", appVersion));
  CheckIsDev(saveDict.GetValueOrDefault("isDev", isDev));
  optionBloodID = saveDict.GetValueOrDefault("bloodID", optionBloodID);
  showVideoAdds = saveDict.GetValueOrDefault("showVideoAdds", true);
}
