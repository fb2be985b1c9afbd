// The whole game, a second after the start, for a player who knows the first steps: he is on his last stage
// with the boss. A bare World::LoadScene("PlayScene") begins with the opening film.
#pragma once
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameController.h"
#include "progression/panels/VipPassPanel.h"
#include "stages/content_1_9/Stage1Coworkers.h"

inline void StartGame() {
  World::LoadScene("PlayScene");
  World::RunFrame();  // everything has been made and loaded, and nothing has begun
  NarratorModel::instance()->MarkIntroSequenceCompleted();
  GameController::instance()->lastGameState = GameState::InGame;
  World::RunFor(1);
  for (const auto& offer : World::FindAll<VipPassPanel>())
    World::Destroy(offer->object);  // it greets him at each start
  World::RunFrame();
  // What they throw would hurt the boss now and then, and earn coins.
  World::Find("Feature1Coworkers")->Get<Stage1CoworkerFeature>()->ToggleAllowThrowing(false);
}
