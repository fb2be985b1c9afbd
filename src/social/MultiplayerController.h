// The room in which players meet. Alone, the player has the whole reward.
#pragma once
#include "core/Singleton.h"
#include "social/SocialEnums.h"
#include "weapons/framework/WeaponEnums.h"

class MultiplayerController : public Singleton<MultiplayerController> {
 public:
  int playerCount = 1;
  RoomState roomState = RoomState::None;

  // Each player's share of rewards.
  float GetMultiplayerNerfAmount() const {
    switch (playerCount) {
      case 2:
        return 0.65f;
      case 3:
        return 0.5f;
      default:
        return playerCount <= 1 ? 1.0f : 0.35f;
    }
  }
  void UpdateRoomState(RoomState newRoomState);  // tells who listens when it is news
  // Outside a room there is nobody else to tell.
  void SelectWeapon(WeaponID weaponID) {}
  void ReviveAllBosses() {}
  void SetRandomMatching(bool isEnabled) {}

  void OnCreate() override;
};
