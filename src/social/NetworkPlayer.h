// Another player in the room: his fingers and his weapons on this screen.
#pragma once
#include "social/TouchMessage.h"
#include "social/TouchSimulator.h"
#include "weapons/framework/ProxyWeaponController.h"

class NetworkPlayer {
 public:
  const std::string FriendCode;  // his login name
  const int PlayerID;
  const Ref<ProxyWeaponController> WeaponController;
  double lastRevival = -100;  // of the bosses, which he may do now and then
  double lastLook = -100;     // when his boss was last dressed here

  NetworkPlayer(const std::string& friendCode, const Ref<SceneObject>& host);

  void Process(const TouchMessage& touchMessage);
  void ClearTouches();  // lifts all his fingers
  void Destroy();

 private:
  static inline int _PlayerID = 1;  // the next one's

  std::map<int, Ref<TouchSimulator>> touchSimulators;  // by finger, like the next
  std::map<int, std::string> activeTouchIDs;           // of the touches that have begun and not ended
};
