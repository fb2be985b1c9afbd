/*
 * Throws a random number out of its parent and takes it back a second later to be used again.
 * PopOut lets it fly free, and Init hangs it up again, hidden and still.
 */
#include "boss/BLHitTextScript.h"

#include "core/VNTool.h"

REGISTER_COMPONENT(BLHitTextScript);

void BLHitTextScript::OnCreate() {
  rig = object->Get<Rigidbody>();
  text = object->GetBelow<TextMesh>();
}

void BLHitTextScript::Init() {
  // While usable it still hangs in its place, so the parent is noted here for the return after
  // PopOut has detached it.
  if (canUse) {
    par = object->Parent();
  } else if (!par) {
    World::Destroy(object);  // its boss has gone meanwhile
    return;
  } else {
    object->SetParent(par);
  }
  object->SetLocalPosition(Vec3(0));
  if (text) VNTool::FadeTo(text->object, 0, 0);
  if (rig) rig->isKinematic = true;
  canUse = true;
}

void BLHitTextScript::PopOut() {
  canUse = false;
  if (text) {
    text->SetText(std::to_string(Random::Range(101, 999)));
    VNTool::FadeTo(text->object, 1, 0);
    // The fade ends after 0.5 + 0.25 seconds, before Init takes the number back.
    CallLater(CALL(Fade), 0.5f);
  }
  if (rig) {
    object->SetParent(nullptr);
    object->SetRotation(Roll(0));
    rig->isKinematic = false;
    rig->AddForce(Vec3(Random::Range(-0.2f, 0.2f), 1, 0) * forceMultiplier, ForceMode::Impulse);
  }
  CallLater(CALL(Init), 1);
}

void BLHitTextScript::Fade() {
  VNTool::FadeTo(text->object, 0, 0.25f);
}
