// What single stages add to their finishers.
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/FinisherLWFSprite.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "stages/content_10_30/BirdTowerScript.h"
#include "stages/content_10_30/LimboMonsterController.h"

namespace {

// Base of them: they hear how the finisher goes on. A group of inputs reports how many of its inputs are left.
class FinisherHandler : public Component {
 public:
  void OnFirstFrame() override {
    const auto game = GameController::instance();
    game->BossFinisherStarted.Subscribe(this, [this] { FinisherStarted(); });
    game->BossFinisherActionCompleted.Subscribe(this, [this](int group, int left) { FinisherActionCompleted(group, left); });
    game->BossFinisherDone.Subscribe(this, [this] { FinisherDone(); });
  }

 protected:
  virtual void FinisherStarted() {}
  virtual void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) = 0;
  virtual void FinisherDone() = 0;
};

// The frozen lake: a dragon's fire sweeps by, and the film comes before it.
class Stage10FinisherHandlerScript : public FinisherHandler {
 public:
  Ref<SceneObject> dragonFirePS;
  TEMPLATE_FIELDS(Component, dragonFirePS)

 protected:
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    if (actionGroup != 3 || actionsLeftInGroup != 1) return;
    World::Copy(dragonFirePS, GameModel::IsIPad() ? Vec3(-3.08f, -2.5f, -1) : Vec3(-3.63f, -0.57f, -1));
    SetFilmDepth(-1.1f);
  }
  void FinisherDone() override { SetFilmDepth(0); }

 private:
  static void SetFilmDepth(float z) {
    const auto film = FinisherController::instance()->finisherLWF;
    if (film) film->object->SetLocalPosition(Vec3(Vec2(film->object->LocalPosition()), z));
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
    if (actionGroup == 3) ShowBlockers(false);
  }
  void FinisherDone() override {
    if (birdTowers) birdTowers->ResumeTowers();
    ShowBlockers(false);
  }

 private:
  void ShowBlockers(bool shown) {
    for (const auto& blocker : {leftBlocker, rightBlocker}) {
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
    limboMonsterLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Mash") BackToSummons();
    });
  }

 protected:
  void FinisherStarted() override { limboMonster->isRunningFinisher = true; }
  void FinisherActionCompleted(int actionGroup, int actionsLeftInGroup) override {
    if (actionGroup == 1 && actionsLeftInGroup == 0) {
      limboMonsterLWF->PlayAnimation("Scene01", LWFAnimationClipType::PlayOnce, 0);
    } else if (actionGroup == 2 && actionsLeftInGroup > 0) {
      limboMonsterLWF->PlayAnimation("Mash", LWFAnimationClipType::PlayOnce, 0);
      RestartRoutine("FadeOutScreen", FadeOutScreen());
    }
  }
  void FinisherDone() override {
    if (const auto boss = FinisherController::instance()->bossLWF) boss->object->SetActive(false);
    fadeSprite->color.a = 0;
    BackToSummons();  // also when the finisher failed
  }

 private:
  void BackToSummons() {
    if (!limboMonster->isRunningFinisher) return;
    limboMonster->isRunningFinisher = false;
    limboMonsterLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  Routine FadeOutScreen() {
    co_await Seconds(1.5f);
    co_await OverTime(FADE_TIME / 2.5f, [this](float done) { fadeSprite->color.a = done; });
    co_await Seconds(0.2f);
    co_await OverTime(FADE_TIME / 3, [this](float done) { fadeSprite->color.a = 1 - done; });
  }
};
REGISTER_COMPONENT(Stage25FinisherHandlerScript);

}  // namespace
