#include "social/MultiplayerController.h"

#include "core/GameController.h"

REGISTER_COMPONENT(MultiplayerController);

void MultiplayerController::OnCreate() {
  Singleton::OnCreate();
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this, [this](GameState state) {
    if (state != GameState::InGame) {
      UpdateRoomState(RoomState::None);
    } else if (roomState == RoomState::None) {
      UpdateRoomState(RoomState::SinglePlayer);
    }
  });
}

void MultiplayerController::UpdateRoomState(RoomState newRoomState) {
  if (newRoomState == roomState) return;
  roomState = newRoomState;
  GameController::instance()->RoomStateUpdatedDelegate(roomState);
}
