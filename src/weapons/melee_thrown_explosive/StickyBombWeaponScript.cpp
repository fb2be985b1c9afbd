#include "core/VNConst.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Sticks to the boss and explodes there.
class StickyBombWeaponScript : public GrenadeWeaponScript {
 public:
  void InitWeapon(int level) override {
    hasAttached = false;
    GrenadeWeaponScript::InitWeapon(level);
  }
  void OnPhysicsStep() override {
    if (hasAttached) return;
    lastPosition = object->Position();
    lastRotation = object->Rotation();
  }
  void OnContactStart(const Contact& contact) override {
    if (hasAttached) return;
    const bool wasHard = PlayContactSound(contact);
    if (wasHard && contact.OtherObject()->tag == VNConst::TAG_BODY_PART)
      AttachToObject(contact.OtherObject());
  }
  // Where it was before it dug itself in.
  virtual void AttachToObject(Ref<SceneObject> parent) {
    if (hasAttached || !parent) return;
    hasAttached = true;
    if (Ref<Rigidbody> body = object->Get<Rigidbody>()) {
      body->isKinematic = true;
      body->detectCollisions = false;
    }
    object->SetPosition(lastPosition);
    object->SetRotation(lastRotation);
    object->SetParent(parent);
  }

 private:
  bool hasAttached = false;
  Vec3 lastPosition{0};
  Quat lastRotation{1, 0, 0, 0};
};
REGISTER_COMPONENT(StickyBombWeaponScript);
