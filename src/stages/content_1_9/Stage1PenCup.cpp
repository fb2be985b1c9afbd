// A cup of pens that comes flying, and the pens out of it.
#include "weapons/framework/WeaponScript.h"

namespace {
class Stage1PenCup : public WeaponScript {
 public:
  std::vector<Ref<SceneObject>> pens;  // weapons of their own, whose bodies are at rest until then
  TEMPLATE_FIELDS(WeaponScript, pens)

  void InitWeapon(int weaponLevel) override {
    WeaponScript::InitWeapon(weaponLevel);
    CallLater(CALL(ThrowPens), 0.1f);
  }

 private:
  void ThrowPens() {
    for (const auto& pen : pens) {
      pen->SetParent(nullptr);
      const auto body = pen->Get<Rigidbody>();
      body->isKinematic = false;
      body->AddForce(pen->Up() * 1000.0f, ForceMode::Acceleration);
      pen->Get<Collider>()->SetEnabled(true);
      LetLoose(pen, weaponLevel);
    }
  }
};
REGISTER_COMPONENT(Stage1PenCup);
}  // namespace
