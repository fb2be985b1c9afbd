// How play begins: on the stage or map that the player left last, or with the opening film.
#include "boss/BossController.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "progression/PlayerSync.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/map/MapController.h"

namespace {
class GameStart : public Component {
 public:
  void OnCreate() override {
    const bool knowsTheGame = NarratorModel::instance()->isIntroSequenceCompleted();
    if (!knowsTheGame) GameController::instance()->lastGameState = GameState::NewGame;
  }
  void OnFirstFrame() override {
    const Ref<GameController> game = GameController::instance();
    // Who left in a fight begins on the map, but not before he has been shown the way there.
    if (game->lastGameState == GameState::Map && PlayerModel::instance()->level < VNConst::LEVEL_UNLOCK_MAP)
      game->lastGameState = GameState::InGame;
    switch (game->lastGameState) {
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
    // The player model lies too low in the house to know the bosses that bring him on.
    BossController::instance()->bossDeathDelegate.Subscribe(
        PlayerModel::instance(), [](auto&&...) { PlayerModel::instance()->HandleBossDeath(); });
    game->GameStateUpdatedDelegate(game->currentGameState);
    PlayerModel::instance()->UpdateBonusEarnRate();  // friends are told of it
    SyncPlayerData(nullptr);
  }

 private:
  // The boss comes with the opening film.
  static void StartNewGame() {
    StageController::instance()->LoadStage(StageID::Stage1, nullptr);
    StageModel::instance()->GetStageInfo(StageID::Stage1)->SetUnlockedFeatures(1);
    StartIntroTutorial();
  }
};
// Right after the game controller.
REGISTER_COMPONENT_FIRST(GameStart, -2);
}  // namespace
