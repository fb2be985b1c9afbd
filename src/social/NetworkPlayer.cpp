/*
 * Replays another player's touches on this screen: a message is matched to the touch its finger
 * holds, its place is fitted to this screen, and the finger's TouchSimulator begins, moves or
 * ends. Both maps have the finger as their key, but a simulator stays for the next touch while the
 * ID goes with the end. Destroy comes last, since it gives up the simulators' objects and the
 * weapon controller.
 */
#include "social/NetworkPlayer.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"

namespace {
void Lift(const Ref<TouchSimulator>& finger) {
  if (!finger || !finger->object->IsSwitchedOn()) return;
  finger->TouchAction(TouchType::Ended);
  finger->object->SetActive(false);
}

// Bosses don't stand on the same spots on all screens, and he means the one whom he is beside.
Vec3 PlaceHere(const TouchMessage& touch) {
  const Ref<BossScript> boss =
      touch.BesideBoss.empty() ? nullptr : BossController::instance()->GetBoss(touch.BesideBoss);
  if (!boss) return touch.Position;
  const Vec2 edge = Camera::Main()->HalfSize();
  // Keeps the distance to the boss: with his boss at (1, 0), his touch at (2, 1) and the boss here
  // at (4, 0), the place is (5, 1).
  const Vec2 place(touch.Position + boss->body->object->Position() - touch.BossPosition);
  return {glm::clamp(place, -edge, edge), touch.Position.z};
}
}  // namespace

NetworkPlayer::NetworkPlayer(const std::string& friendCode, const Ref<SceneObject>& host)
    : FriendCode(friendCode), PlayerID(_PlayerID++), WeaponController(host->Add<ProxyWeaponController>()) {}

void NetworkPlayer::Process(const TouchMessage& touchMessage) {
  const int finger = touchMessage.TouchIndex;
  const bool begins = touchMessage.TouchType == MessageTypes::TouchBegan;
  if (begins) activeTouchIDs[finger] = touchMessage.TouchID;
  const auto active = activeTouchIDs.find(finger);
  // A late move or end of an earlier touch has another ID and must not disturb the present one.
  if (active == activeTouchIDs.end() || active->second != touchMessage.TouchID) return;

  const Vec3 place = PlaceHere(touchMessage);
  Ref<TouchSimulator>& simulator = touchSimulators[finger];
  if (!simulator) {
    simulator = TouchSimulator::Create(place);
    // Finger 1 of player 2 gets 201; the ranges stay apart while fingers are below 100.
    simulator->Init(finger + PlayerID * 100, WeaponController);  // apart from the fingers of everybody else
  }
  if (begins) {
    Lift(simulator);  // its last end may have been lost
    simulator->object->SetPosition(place);
    simulator->SetTouchedObject(touchMessage.TouchedObject, touchMessage.LoginName);
    simulator->TouchAction(TouchType::Began);
    simulator->object->SetActive(true);
  } else if (touchMessage.TouchType == MessageTypes::TouchMoved) {
    simulator->Sync(place);
  } else {
    simulator->object->SetPosition(place);
    Lift(simulator);
    activeTouchIDs.erase(active);
  }
}

void NetworkPlayer::ClearTouches() {
  // Without their IDs, further moves of these touches are dropped until a new one begins.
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
