#include "core/VNConst.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Sticks to the boss and explodes there.
class StickyBombWeaponScript : public GrenadeWeaponScript {
 public:
  void OnPhysicsStep() override {
    if (!hasAttached) lastRotation = object->Rotation();
  }
  void OnContactStart(const Contact& contact) override {
    if (hasAttached) return;
    const bool wasHard = PlayContactSound(contact);
    if (wasHard && contact.OtherObject()->tag == VNConst::TAG_BODY_PART)
      AttachToObject(contact.OtherObject());
  }
  void AttachToObject(Ref<SceneObject> parent) override {
    if (hasAttached) return;
    object->SetRotation(lastRotation);
    GrenadeWeaponScript::AttachToObject(parent);
  }

 private:
  Quat lastRotation{1, 0, 0, 0};  // before something stopped it, which may have turned it
};
REGISTER_COMPONENT(StickyBombWeaponScript);
