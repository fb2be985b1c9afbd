#include "social/NetworkPlayer.h"

namespace {
void Lift(const Ref<TouchSimulator>& finger) {
  if (!finger || !finger->object->IsSwitchedOn()) return;
  finger->TouchAction(TouchType::Ended);
  finger->object->SetActive(false);
}
}  // namespace

NetworkPlayer::NetworkPlayer(const std::string& friendCode, const Ref<SceneObject>& host)
    : FriendCode(friendCode), PlayerID(_PlayerID++), WeaponController(host->Add<ProxyWeaponController>()) {}

void NetworkPlayer::Process(const TouchMessage& touchMessage) {
  const int finger = touchMessage.TouchIndex;
  const bool begins = touchMessage.TouchType == MessageTypes::TouchBegan;
  if (begins) activeTouchIDs[finger] = touchMessage.TouchID;
  const auto active = activeTouchIDs.find(finger);
  if (active == activeTouchIDs.end() || active->second != touchMessage.TouchID) return;

  Ref<TouchSimulator>& simulator = touchSimulators[finger];
  if (!simulator) {
    simulator = TouchSimulator::Create(touchMessage.Position);
    simulator->Init(finger + PlayerID * 100, WeaponController);  // apart from the fingers of everybody else
  }
  if (begins) {
    Lift(simulator);  // its last end may have been lost
    simulator->object->SetPosition(touchMessage.Position);
    simulator->SetTouchedObject(touchMessage.TouchedObject, touchMessage.LoginName);
    simulator->AimBeside(touchMessage.BesideBoss, touchMessage.BossPosition);
    simulator->TouchAction(TouchType::Began);
    simulator->object->SetActive(true);
  } else if (touchMessage.TouchType == MessageTypes::TouchMoved) {
    simulator->Sync(touchMessage.Position);
  } else {
    simulator->object->SetPosition(touchMessage.Position);
    Lift(simulator);
    activeTouchIDs.erase(active);
  }
}

void NetworkPlayer::ClearTouches() {
  activeTouchIDs.clear();
  for (const auto& [finger, simulator] : touchSimulators) Lift(simulator);
}

void NetworkPlayer::Destroy() {
  WeaponController->EmptyHand();  // or it would shoot once more
  ClearTouches();
  for (const auto& [finger, simulator] : touchSimulators) {
    if (simulator) World::Destroy(simulator->object);
  }
  World::Remove(WeaponController);
}
