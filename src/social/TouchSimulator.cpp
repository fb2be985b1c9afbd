/*
 * Plays another player's finger on this screen. Sync sets the two ends of a glide, OnFrame moves
 * the object along it and reports a move through TouchAction, which tells the TouchController, the
 * touched object and the proxy weapon. SetTouchedObject has to come before TouchAction with Began,
 * since that call decides from the touched object whether the finger aims and how far its touches
 * are shifted.
 */
#include "social/TouchSimulator.h"

#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/ProxyWeaponController.h"

REGISTER_COMPONENT(TouchSimulator);

namespace {
// Used as exp(-3 * seconds), which does not depend on the frame rate: after one second about 5% of
// the shift is left.
constexpr float MEETING = 3;  // a second: so fast a boss who is held comes to where the other player sees him

Ref<SceneObject> BossPart(const std::string& owner, const std::string& part) {
  const Ref<BossScript> boss = BossController::instance()->GetBoss(owner);
  if (!boss) return nullptr;
  for (const Ref<BodyPart>& candidate : boss->AllBodyParts()) {
    if (candidate && candidate->object->Name() == part) return candidate->object;
  }
  return nullptr;
}
}  // namespace

Ref<TouchSimulator> TouchSimulator::Create(const Vec3& position) {
  return World::Copy(Templates::Load("Prefabs/TouchSimulator"), position)->Get<TouchSimulator>();
}

void TouchSimulator::Init(int newTouchID, Ref<ProxyWeaponController> owner) {
  touchID = newTouchID;
  weaponController = owner;
}

void TouchSimulator::OnEnable() {
  lastSynchronizationTime = Clock::Time();
  // With both ends equal the finger rests where it is until the first Sync, which measures its
  // delay from the time taken here.
  syncStartPosition = syncEndPosition = object->Position();
}

void TouchSimulator::OnDisable() {
  touchedObject = nullptr;
}

// The way to a new place takes as long as its message was apart from the one before.
void TouchSimulator::Sync(const Vec3& newPos) {
  // The glide starts from where the finger is now, not from the old end, so a message that comes
  // early causes no jump.
  syncStartPosition = object->Position();
  syncEndPosition = newPos;
  syncTime = 0;
  syncDelay = Clock::Time() - lastSynchronizationTime;
  lastSynchronizationTime = Clock::Time();
}

void TouchSimulator::OnFrame() {
  syncTime += Clock::FrameTime();
  // With messages 0.1 s apart, the finger is halfway after 0.05 s and waits at the end if the next
  // one is late. Without a delay it goes there at once, which also avoids dividing by zero.
  const float way = syncDelay > 0 ? std::clamp(syncTime / syncDelay, 0.0f, 1.0f) : 1;
  object->SetPosition(glm::mix(syncStartPosition, syncEndPosition, way));
  if (!isAiming) aside *= std::exp(-MEETING * Clock::FrameTime());
  TouchAction(TouchType::Moved);
}

void TouchSimulator::SetTouchedObject(const std::string& touchedObjString, const std::string& sender) {
  if (touchedObjString.empty()) return;
  Ref<SceneObject> touched;
  if (touchedObjString.starts_with("boss")) {
    const size_t owner = touchedObjString.find('/'), part = touchedObjString.rfind('/');
    // Equal positions mean one slash or none, so there is no part to name. In "boss/Ann/head" the
    // slashes are at 4 and 8, which gives the owner "Ann" and the part "head".
    if (owner == part) return;
    const std::string ownerName = touchedObjString.substr(owner + 1, part - owner - 1);
    touched = BossPart(ownerName.empty() ? sender : ownerName, touchedObjString.substr(part + 1));
  } else {
    touched = World::Find(touchedObjString);
  }
  if (touched) touchedObject = touched->Get<TouchableObject>();
}

void TouchSimulator::TouchAction(TouchType touchType) {
  if (touchType == TouchType::Began) {
    // Decided once, when the touch begins, and kept for the moves that follow.
    isAiming =
        weaponController && StageController::IsTarget(touchedObject, weaponController->currentWeaponManager);
    const bool isOnBoss = touchedObject && touchedObject->object->tag == VNConst::TAG_BODY_PART;
    // The boss may stand elsewhere here than on the sender's screen, so the gap from the finger to
    // the part is added to the positions passed on. OnFrame lets it fade unless the finger is
    // aiming.
    aside = isOnBoss ? Flat(touchedObject->object->Position() - object->Position()) : Vec3(0);
  }
  const Vec3 position = object->Position() + aside;
  TouchController::instance()->SetProxyTouch(touchID, touchType, position);
  // While the finger aims, the object itself is not told, but the weapon still gets it as its
  // target.
  if (touchedObject && !isAiming) touchedObject->TouchAction(touchID, touchType, position);
  if (weaponController) weaponController->TouchAction(touchedObject, touchID, touchType, position);
}
