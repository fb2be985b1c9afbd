// The talking head on the display: says one thing at a time in a speech bubble, points at buttons, and leads
// the player through the game's lessons. Its .cpp files each hold one side of it.
#pragma once
#include <deque>

#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class HUD;
class IntroLWFHelper;
class WeaponPanelItem;

class Narrator : public Component {
 public:
  Ref<SceneObject> bubbleGO;
  Ref<Button> bubbleButton;
  Ref<TextMesh> bubbleText;
  Ref<SpriteAnimator> bossHeadAnimation;  // with the clips "Talk" and "Silence"
  Ref<SceneObject> tutorialBlockerPrefab, tutorialArrowPrefab;
  float bottomY = -4.2f, normalY = 3.91f, narratorX = -0.218f;
  float maxTimeMessageStay = 5;
  HAS_TEMPLATE_FIELDS

  // Messages wait in line; one that may not be shown any more is left out.
  void PlayMessage(NarratorMessageID messageID);
  void PlayMessage(const std::string& text);
  void RemoveMessage(NarratorMessageID messageID);
  void clearAllMessages();
  void speechBubbleButtonDelegate();  // on to the next one
  bool messageAlreadyInQueue(NarratorMessageID messageId) const;

  std::vector<NarratorMessageID> narratorMessages;             // the first is the one that shows
  NarratorMessageID currentMessage = NarratorMessageID::None;  // also after it has gone
  bool isShowingBubble = false;
  bool closeImmunity = false;    // a lesson keeps its line on the screen
  bool runningTutorial = false;  // and asks other lessons to wait

  // Pulls a control in front of everything else. Offsets are from the control to the arrow, which points back
  // at it.
  void HighlightObject(Ref<SceneObject> objectToHighlight, bool blockBackground, bool useArrow,
                       bool dontChangeZ, const Vec3& additionalArrowOffset);
  void UnhighlightAll();
  Ref<SceneObject> highlightedObject;

  // The first play.
  void StartIntroTutorial();
  void StartIntroAnimations(int touchIndex, TouchType touchType, Vec3 pos);
  void IntroTutorialAnimationCallback2(Ref<IntroLWFHelper> intro);  // the opening film makes way for the boss

  // What the player meets on the way up.
  void PlayerXPUpdatedHandler(int level, int xp, int levelUpXP, bool hasLevelUp);
  void ShowFirstLevelUpUI();
  void DoObjectiveButtonTutorial();
  void StartStageTutorial();
  void StartCreateAccountTutorial();
  void StartMultiplayerTutorial();
  void StartWeaponAssemblyTutorial();

  // Weapons and the quick bar.
  void GotNewWeapon(WeaponID weaponID);
  void WeaponSelectedDelegate(WeaponID weaponID);
  void WeaponLevelChangedDelegate(WeaponID weaponID, WeaponLevel weaponLevel);
  void DoFavMenuTutorial();

  // These wait until the menu opens. Nothing happens before the player's level is high enough.
  void PrimeResetButtonSoftTutorial();
  void PrimeBirdGameSoftTutorial();

  void DoFinisherTutorial();  // as a finisher begins

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  static constexpr float highlightZ = -30;

  bool MayPlay(NarratorMessageID messageID) const;
  void AddMessageToQueue(NarratorMessageID messageID);
  void setTextToNextMessage();
  NarratorMessageInfo* InfoOfCurrentMessage() const;  // none before the first one
  void showSpeechBubble();
  void HideThis();
  static bool doesMessageAppearAtBottomOfScreen(NarratorMessageID messageID);
  Routine SetTextsEnum(std::string iString);
  void hudMenuOpenedDelegate(Ref<Button> button);
  void HoldMessage(NarratorMessageID messageID);  // stays until it is released
  void ReleaseMessage(NarratorMessageID messageID);

  Routine UseArrowSoon(Vec3 additionalArrowOffset);
  void UseArrowNow(const Vec3& additionalArrowOffset);

  Routine IntroTutorialHelper();
  void IntroSequenceSelectedButtonClicked(Ref<Control> control, const ControlTouch& touch);
  Ref<WeaponPanelItem> ShowWeaponCell(WeaponID weapon);  // in the open menu
  Routine WaitForTapOn(Ref<WeaponPanelItem> cell, Vec3 arrowOffset);

  static Routine WaitForLevelUpPanel();
  // Until the player has pressed it, or it is gone. The handler is the one that notes the press.
  Routine WaitForPress(Ref<Button> button, void (Narrator::*handler)(Ref<Button>),
                       bool Narrator::* isPressed);
  void MapButtonClicked(Ref<Button>) { introMapButtonPressed = true; }
  void ObjectiveButtonPressedDelegate(Ref<Button>) { objectiveButtonPressed = true; }
  void AccountButtonClicked(Ref<Button>) { introAccountButtonPressed = true; }
  void PublicButtonClicked(Ref<Button>) { publicButtonPressed = true; }
  void IntroSequenceOtherButtonClicked(Ref<Button>) { introWeaponBought = true; }
  Routine FirstLevelUpUIIphoneHelper();
  Routine ObjectiveButtonTutorialHelper();
  Routine StageTutorialHelper();
  Routine LeadToMultiplayerButton();
  Routine CreateAccountHelper();
  Routine MultiplayerHelper();
  static bool HasAssembledWeapon();
  Routine WeaponAssemblyTutorialHelper();
  void GiveAssemblyGifts(WeaponID weapon);
  Routine RefreshWeaponCells();

  void PlayWeaponCollectedMessage(WeaponID weaponID);
  void WeaponSelected(WeaponID selectedWeapon);
  Routine FavMenuTutorialHelper();

  Ref<ToggleGroup> MenuTabs() const;
  bool ShowsTab(int tab) const;
  void UnprimeResetButtonTutorial();
  void ResetMenuButtonPressedHandler(Ref<Button> button);
  Routine ResetTutorialHelper();
  void UnprimeBirdGameTutorial();
  void BirdGameMenuButtonPressedHandler(Ref<Button> button);
  Routine BirdGameTutorialHelper();
  Routine FinisherTutorialHelper();

  Ref<HUD> hud;
  std::deque<std::string> textMessages;
  Vec3 bubblePosition{0};
  float messageStayTimer = 0;

  Vec3 highlightedObjectOriginalPos{0};
  Ref<SceneObject> tutorialBlocker, tutorialArrow;

  Ref<SceneObject> tapToStartGO, introLWFGO;
  bool resetButtonSoftTutorialPrimed = false, birdGameSoftTutorialPrimed = false;  // at most one
  // Presses that lessons wait for.
  bool introMenuOpened = true, introWeaponBought = true, introMapButtonPressed = true,
       objectiveButtonPressed = true, introAccountButtonPressed = true, publicButtonPressed = true;
};
