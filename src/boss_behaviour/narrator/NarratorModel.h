// What the narrator may say and how often he has said it, and which parts of the game the player has already
// found.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"

enum class WeaponID;

// A hint makes way when the menu opens; a lesson stands before everything else.
ENUM(NarratorMessageType, Tutorial, Hint, Notification)

ENUM(NarratorMessageID, None,
     TextMessage,  // a text of the caller's own
     NotificationWeaponCollected, NotificationWeaponCollected1, NotificationWeaponCollected2, IntroSequence1,
     IntroSequence2, IntroSequence3, IntroSequence4, IntroSequence5, IntroRevive, NewStageSequence1,
     NewStageSequence2, NewStageSequence3, NewStageSequence4, PartsPickUp, AssembleWeapon0, AssembleWeapon1,
     AssembleWeapon2, AssembleWeapon3, IntroEggs, IntroGuns, IntroPlates, IntroGrenade, IntroSilverBlade,
     IntroExactoKnife, IntroAimWeapon, IntroFPSWeapon, IntroSlashWeapon, IntroMeleeWeapon, IntroTapToCreate,
     IntroTapAgain, IntroCannon, IntroTapAndHold, IntroFPSMelee, FinisherFirstTime, BirdGameIntro,
     FavMenuIntro, ResetButtonIntro, NotificationWeaponAssembled)

// One message. Its text stands in the text table under "NarratorMessage_" and its name.
struct NarratorMessageInfo {
  NarratorMessageID narratorMessageID = NarratorMessageID::None;
  NarratorMessageType narratorMessageType = NarratorMessageType::Tutorial;
  int maxTimesCanShow = -1;  // in the player's life; -1 for ever
  int timesHasShown = 0;

  std::string GetMessage() const;  // in the language of the moment
  bool canShow() const { return maxTimesCanShow == -1 || timesHasShown < maxTimesCanShow; }
  void increaseTimesSeen() { ++timesHasShown; }
  void SetTimesHasShownBySaveFile(int iTimesHasShown) { timesHasShown = iTimesHasShown; }
};

class NarratorModel : public Singleton<NarratorModel>, public ISavable {
 public:
  // None, and a line in the log, for a message without a row in the table: it cannot be shown.
  NarratorMessageInfo* GetNarratorMessageInfo(NarratorMessageID iNarratorMessageID);
  NarratorMessageID GetWeaponHint(WeaponID weaponID) const;  // how it is used; often none

  // Each assembled weapon is celebrated once.
  bool CanPlayWeaponAssembleHype(WeaponID weaponID) const;
  void AssembleWeaponHypeSeen(WeaponID weaponID) { coolGuyWeaponList.push_back(weaponID); }

  bool isIntroSequenceCompleted() const { return introSequenceCompleted; }
  bool HasPlayerPlayedBirdgame() const { return hasPlayedBirdgame; }
  bool HasOpenedFavMenu() const { return hasOpenedFavMenu; }  // the quick bar of weapons
  bool HasUsedResetButton() const { return hasUsedResetButton; }
  bool HasDoneMultiplayerTutorial() const { return hasDoneMultiplayerTutorial; }
  void MarkIntroSequenceCompleted() { introSequenceCompleted = true; }
  void MarkBirdGamePlayed();
  void MarkFavMenuOpen() { hasOpenedFavMenu = true; }
  void MarkResetButtonUsed() { hasUsedResetButton = true; }
  void MarkHasDoneMultiplayerTutorial() { hasDoneMultiplayerTutorial = true; }

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void Initialize();
  void LoadWeaponHints();

  bool narratorModelInitialized = false;
  std::map<NarratorMessageID, NarratorMessageInfo> allNarratorMessageInfo;
  std::map<WeaponID, NarratorMessageID> weaponHints;
  std::vector<WeaponID> coolGuyWeaponList;
  bool introSequenceCompleted = false;
  bool hasPlayedBirdgame = false;
  bool hasOpenedFavMenu = false;
  bool hasUsedResetButton = false;
  bool hasDoneMultiplayerTutorial = false;
};
