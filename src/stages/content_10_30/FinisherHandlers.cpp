// What single stages add to their finishers.
#include "boss/BossController.h"
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/FinisherLWFSprite.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "platform/objects/Placing.h"
#include "stages/content_10_30/BigDozController.h"
#include "stages/content_10_30/BirdTowerScript.h"
#include "stages/content_10_30/LimboMonsterController.h"

namespace {

// Base of them: they hear how the finisher goes on. A group of inputs reports how many of its inputs are
// left.
class FinisherHandler : public Component {
 public:
  // A handler with an OnFirstFrame of its own must call this one too, or it hears nothing of the
  // finisher.
  void OnFirstFrame() override {
    const auto game = GameController::instance();
    game->BossFinisherStarted.Subscribe(this, &FinisherHandler::FinisherStarted);
    game->BossFinisherActionCompleted.Subscribe(this, &FinisherHandler::FinisherActionCompleted);
    game->BossFinisherEnded.Subscribe(this, &FinisherHandler::FinisherEnded);
  }

 protected:
  virtual void FinisherStarted() {}
  // Comes with the number of the group and how many of its inputs are still open; 0 means that the
  // group is done.
  virtual void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) = 0;
  virtual void FinisherEnded() = 0;
};

// The frozen lake: a dragon's fire sweeps by, and the film comes before it.
class Stage10FinisherHandlerScript : public FinisherHandler {
 public:
  Ref<SceneObject> dragonFirePS;
  TEMPLATE_FIELDS(Component, dragonFirePS)

 protected:
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    // The fire starts when one input of the third group is left, not when the group is done.
    if (actionGroup != 3 || actionsLeftInGroup != 1) return;
    World::Copy(dragonFirePS, GameModel::IsIPad() ? Vec3(-3.08f, -2.5f, -1) : Vec3(-3.63f, -0.57f, -1));
    // The fire stands at -1, so -1.1 puts the film just in front of it.
    SetFilmDepth(-1.1f);
  }
  // Also runs when the third group was not reached. The depth is 0 again either way.
  void FinisherEnded() override { SetFilmDepth(0); }

 private:
  static void SetFilmDepth(float z) {
    // There may be no film at this moment, and then there is nothing to move.
    const auto film = FinisherController::instance()->finisherLWF;
    if (film) SetLocalZ(film->object, z);
  }
};
REGISTER_COMPONENT(Stage10FinisherHandlerScript);

// The standing stones: the bird towers stay down meanwhile.
class Stage11FinisherHandlerScript : public FinisherHandler {
 public:
  Ref<SceneObject> leftBlocker, rightBlocker;
  Ref<BirdTowerScript> birdTowers;
  TEMPLATE_FIELDS(Component, leftBlocker, rightBlocker, birdTowers)

 protected:
  void FinisherStarted() override {
    if (birdTowers) birdTowers->PauseTowers();
    ShowBlockers(true);
  }
  void FinisherActionCompleted(int actionGroup, int) override {
    // The first input of the third group already takes the blockers away, however many are left.
    if (actionGroup == 3) ShowBlockers(false);
  }
  void FinisherEnded() override {
    if (birdTowers) birdTowers->ResumeTowers();
    // The finisher may end before its third group, so the blockers are hidden here again. Doing it
    // twice changes nothing.
    ShowBlockers(false);
  }

 private:
  void ShowBlockers(bool shown) {
    for (const auto& blocker : {leftBlocker, rightBlocker}) {
      // Either blocker may be missing.
      if (blocker) blocker->SetActive(shown);
    }
  }
};
REGISTER_COMPONENT(Stage11FinisherHandlerScript);

// Limbo: its monster plays along, with a flash.
class Stage25FinisherHandlerScript : public FinisherHandler {
 public:
  Ref<LWFSprite> limboMonsterLWF;
  Ref<LimboMonsterController> limboMonster;
  Ref<Sprite> fadeSprite;
  float FADE_TIME = 2;
  TEMPLATE_FIELDS(Component, limboMonsterLWF, limboMonster, fadeSprite, FADE_TIME)

  void OnFirstFrame() override {
    FinisherHandler::OnFirstFrame();
    fadeSprite->color.a = 0;
    // The end of the Mash clip sends the monster back to its summons, even if the finisher has not
    // yet ended.
    limboMonsterLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Mash") BackToSummons();
    });
  }

 protected:
  // Set for as long as the finisher owns the monster's animation. BackToSummons clears it.
  void FinisherStarted() override { limboMonster->isRunningFinisher = true; }
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    // Scene01 waits for the whole first group. In the second group an input brings Mash and the
    // flash as long as others are left.
    if (actionGroup == 1 && actionsLeftInGroup == 0) {
      limboMonsterLWF->PlayAnimation("Scene01", LWFAnimationClipType::PlayOnce, 0);
    } else if (actionGroup == 2 && actionsLeftInGroup > 0) {
      limboMonsterLWF->PlayAnimation("Mash", LWFAnimationClipType::PlayOnce, 0);
      // A further input starts the flash from the beginning, so that two fades don't pull at the
      // same alpha.
      RestartRoutine("FadeOutScreen", FadeOutScreen());
    }
  }
  void FinisherEnded() override {
    if (const auto boss = FinisherController::instance()->bossLWF) boss->object->SetActive(false);
    fadeSprite->color.a = 0;
    BackToSummons();  // also when the finisher failed
  }

 private:
  void BackToSummons() {
    // Both the end of Mash and the end of the finisher lead here. Whichever comes second finds the
    // flag cleared and does not restart the idle clip.
    if (!limboMonster->isRunningFinisher) return;
    limboMonster->isRunningFinisher = false;
    limboMonsterLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  Routine FadeOutScreen() {
    co_await Seconds(1.5f);
    // With FADE_TIME at 2 the screen fills in 0.8 seconds, stays full for 0.2 and clears in about
    // 0.67, all after a wait of 1.5.
    co_await OverTime(FADE_TIME / 2.5f, [this](float done) { fadeSprite->color.a = done; });
    co_await Seconds(0.2f);
    co_await OverTime(FADE_TIME / 3, [this](float done) { fadeSprite->color.a = 1 - done; });
  }
};
REGISTER_COMPONENT(Stage25FinisherHandlerScript);

// The programmer's desk: whoever works the cues deletes the boss, command by command.
class Stage29FinisherHelperScript : public FinisherHandler {
 public:
  Ref<TextMesh> terminalText;
  Ref<SceneObject> bossExplodePS;  // may be missing
  // Even places hold what is typed, odd ones what the terminal prints at once, so pieces must be
  // added in pairs to keep that order.
  std::vector<std::string> terminalString{
      "> mv -f /boss/leftArm /boss/head",
      "\n>",
      " loop -slam /boss",
      "\n>",
      " rm -all /boss/limbs",
      "\n>",
      " kill -obj /boss",
      "\nPermission denied\n>",
      " sudo kill -obj /boss\n>"};  // one for each group of cues from the second on
  TEMPLATE_FIELDS(Component, terminalText, bossExplodePS, terminalString)

  void OnFirstFrame() override {
    FinisherHandler::OnFirstFrame();
    terminalText->object->SetActive(false);
  }

 protected:
  void FinisherStarted() override {
    terminalText->object->SetActive(true);
    terminalText->SetText("");
  }
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    // Group 2 gives piece 0 and group 10 gives piece 8, the last one. Group 1 gives -1 and prints
    // nothing.
    const int piece = actionGroup - 2;
    if (actionsLeftInGroup != 0 || piece < 0 || piece >= static_cast<int>(terminalString.size())) return;
    const bool isCommand = piece % 2 == 0;
    if (isCommand) {
      // Commands appear letter by letter; the prompts and replies between them come in one go.
      StartRoutine("TypeOutString", TypeOutString(terminalString[piece]));
    } else {
      AddText(terminalString[piece]);
    }
  }
  void FinisherEnded() override {
    terminalText->object->SetActive(false);
    if (bossExplodePS) World::Copy(bossExplodePS, {0, -4, 0});
  }

 private:
  // The command is taken by value, because the routine goes on after its caller has returned and
  // needs a copy of its own.
  Routine TypeOutString(std::string command) {
    for (const char letter : command) {
      AddText({letter});
      // The 16 letters of " kill -obj /boss" take 0.8 seconds.
      co_await Seconds(0.05f);
    }
  }
  void AddText(const std::string& text) {
    // Adds to what is on the screen, which FinisherStarted has emptied. A typed command sounds
    // once a letter, a printed reply once as a whole.
    terminalText->SetText(terminalText->text + text);
    AudioController::instance()->PlaySound(
        {SoundEnum::KeyboardType1, SoundEnum::KeyboardType2, SoundEnum::KeyboardType3,
         SoundEnum::KeyboardType4, SoundEnum::KeyboardType5, SoundEnum::KeyboardType6,
         SoundEnum::KeyboardType7, SoundEnum::KeyboardType8},
        1);
  }
};
REGISTER_COMPONENT(Stage29FinisherHelperScript);

// The last stage: its giant lends a hand, and has the last word until the boss wakes up.
class Stage30FinisherHandlerScript : public FinisherHandler {
 public:
  Ref<BigDozController> bigDoz;
  TEMPLATE_FIELDS(Component, bigDoz)

  void OnFirstFrame() override {
    FinisherHandler::OnFirstFrame();
    bigDoz->bossFrontLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      // Scene03 plays once. Wait03 then loops until BackToWork replaces it.
      if (clip == "Scene03") bigDoz->PlayAnimation("Wait03", LWFAnimationClipType::Loop);
    });
  }
  void OnFrame() override {
    // The boss is looked up only after a finisher has ended, so a living boss during the finisher
    // does not send the giant back.
    const auto boss = isOver ? BossController::instance()->GetLocalBoss() : nullptr;
    if (boss && !boss->IsDead()) BackToWork();
  }

 protected:
  void FinisherStarted() override {
    // A new finisher ends the watch left over from the last one, or OnFrame could break into it
    // with the idle clip.
    isOver = false;
    bigDoz->BeginFinisher();
  }
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    if (actionGroup == 1 && actionsLeftInGroup == 0) {
      PlayOnce("Scene01");
    } else if (actionGroup == 2 && actionsLeftInGroup == 0) {
      PlayOnce("Scene02");
    } else if ((actionGroup == 3 && actionsLeftInGroup == 1) ||
               (actionGroup == 4 && actionsLeftInGroup > 0)) {
      PlayOnce("Mash");
      // Reaching a Mash cue is what earns the closing scene in FinisherEnded.
      finishedWholeAnimation = true;
    }
  }
  void FinisherEnded() override {
    isOver = true;
    // Read and cleared in one step, so that the next finisher has to earn its closing scene again.
    // Without it the giant just idles.
    if (!std::exchange(finishedWholeAnimation, false)) {
      return bigDoz->PlayAnimation("Idle", LWFAnimationClipType::Loop);
    }
    PlayOnce("Scene03");
    if (const auto boss = FinisherController::instance()->bossLWF) boss->object->SetActive(false);
  }

 private:
  void PlayOnce(const std::string& clip) { bigDoz->PlayAnimation(clip, LWFAnimationClipType::PlayOnce); }
  // The boss has got up, or another one has taken his place.
  void BackToWork() {
    // Clearing isOver makes this happen once, not in every frame in which the boss lives.
    isOver = bigDoz->isRunningFinisher = false;
    bigDoz->PlayAnimation("Idle", LWFAnimationClipType::Loop);
  }

  bool isOver = false;
  bool finishedWholeAnimation = false;  // the player has come as far as the last cue
};
REGISTER_COMPONENT(Stage30FinisherHandlerScript);

}  // namespace
