// The facts of this build, and the options that the player sets for the whole app.
#pragma once
#include "core/CoreEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/App.h"
#include "platform/objects/Event.h"

class SpriteCollection;
enum class BloodID;

class GameModel : public Singleton<GameModel>, public ISavable {
 public:
  static constexpr const char* bundleIdentifier = "com.vantrelcorp.thumpwick";
  static constexpr int bundleVersion = 39;
  static constexpr const char* appVersion = "1.4.3";
  static inline bool& isTestMode = App::isTestMode;  // developer logs, keys and test panels
  static inline bool isAmazonAppStore = false;       // the store that this build is for
  static inline bool isWeaponBalanceMode = false;    // records what weapons do to the boss
  static inline bool useAssetBundles = false;        // stages and maps may come from downloaded packs
  static inline DeviceType deviceType = DeviceType::android;

  bool isDev = false;
  bool gameLoaded = false;
  float bossVoiceVolume = 1;
  BloodID optionBloodID;
  bool bossChatOn = true;
  SoundLevel mainSoundLevel = SoundLevel::Mute;
  SoundLevel bossSoundLevel = SoundLevel::Mute;
  bool showVideoAdds = true;
  std::shared_ptr<SpriteCollection> whitePixelCollection;
  HAS_TEMPLATE_FIELDS
  Event<> VolumeChangedDelegate;

  GameModel();
  static float GetAspectRatio();  // of the main camera, as it was when first asked in this scene
  static bool IsIPad();           // whether the screen takes the tablet layout
  static bool IsNarrowPhone();
  static std::string StorePage(const std::string& bundle = bundleIdentifier);
  void GameLoaded(bool iIsNewGame);
  void SetBloodInReview();
  void SetOptionBloodID(BloodID newBloodID) { optionBloodID = newBloodID; }
  void SetMainSoundLevel(SoundLevel soundLevel);
  void SetBossSoundLevel(SoundLevel soundLevel);
  void CheckVersion(const std::string& lastSavedVersion);
  void CheckIsDev(bool iIsDev);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
