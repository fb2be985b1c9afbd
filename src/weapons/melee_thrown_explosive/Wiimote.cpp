// A game stick and its second half on a cable.
#include "weapons/framework/MeleeWeaponScript.h"

// Draws the cable anew in every frame, straightens the stick while it is dragged, and takes
// contacts passed on by the other half as its own.
class WiimoteWeaponScript : public MeleeWeaponScript {
 public:
  Ref<LineRenderer> cableLine;
  std::vector<Ref<SceneObject>> wireAttachPositions;
  TEMPLATE_FIELDS(MeleeWeaponScript, cableLine, wireAttachPositions)

  void OnFrame() override {
    MeleeWeaponScript::OnFrame();
    cableLine->points.clear();
    // The line follows the order of this list, so the places must run from one end of the cable to
    // the other.
    for (const auto& place : wireAttachPositions) cableLine->points.push_back(place->Position());
  }
  void OnDragMove() override {
    MeleeWeaponScript::OnDragMove();
    SceneObject& stick = *draggedRigidbody->object;
    // With a frame of 0.02 s and a correctionSpeed of 5, a tenth of the remaining tilt goes.
    stick.SetRotation(Lerp(stick.Rotation(), Roll(0), Clock::FrameTime() * correctionSpeed));
  }
  // What the other half strikes, the stick has struck.
  void NunchuckCollisionEnter(const Contact& contact) { OnContactStart(contact); }
};
REGISTER_COMPONENT(WiimoteWeaponScript);

class WiimoteNunchuckWeaponScript : public Component {
 public:
  Ref<WiimoteWeaponScript> wiimoteWeapon;
  TEMPLATE_FIELDS(Component, wiimoteWeapon)

  void OnContactStart(const Contact& contact) override {
    // A half that is not linked to a stick ignores its contacts.
    if (wiimoteWeapon) wiimoteWeapon->NunchuckCollisionEnter(contact);
  }
};
REGISTER_COMPONENT(WiimoteNunchuckWeaponScript);
