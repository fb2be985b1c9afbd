/*
 * Destroys its object when the mask buffer is disabled; otherwise scales it to the camera's view,
 * so a halfHeight of 5 and an aspect of 0.5 give 5 by 10.
 */
#include "boss/BossMaskSetupScript.h"

#include "core/GameController.h"
#include "core/GameModel.h"

REGISTER_COMPONENT(BossMaskSetupScript);

void BossMaskSetupScript::OnFirstFrame() {
  const GameController& game = *GameController::instance();
  if (game.disableMaskBuffer) {
    World::Destroy(object);
    return;
  }
  const float height = 2 * game.mainCamera->halfHeight;
  object->SetLocalScale({GameModel::GetAspectRatio() * height, height, 1});
  object->SetPosition({0, 0, -0.45f});
}
