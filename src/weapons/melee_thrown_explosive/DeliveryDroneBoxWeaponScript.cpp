#include "boss/BodyPart.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/WeaponScript.h"

// A parcel for the boss. Dropped on him it hurts; put into his hands it is a present.
class DeliveryDroneBoxWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> openSprite;
  float sidePush = 200;  // the most speed that it gives the part it falls on
  TEMPLATE_FIELDS(WeaponScript, openSprite, sidePush)

  void OnContactStart(const Contact& contact) override {
    if (!canCollide) return;
    if (isBeingDragged && contact.OtherObject()->Get<BodyPart>()) {
      OpenPacakge();
    } else {
      WeaponScript::OnContactStart(contact);
    }
  }
  void OpenPacakge() {
    if (openSprite) openSprite->SetActive(true);
    canCollide = false;
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objDeliverPackage, 1);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    bodyPart->AddForce({Random::Range(-sidePush, sidePush), 0, 0}, ForceMode::VelocityChange);
    return WeaponScript::AttackBoss(bodyPart, position);
  }

 private:
  bool canCollide = true;
};
REGISTER_COMPONENT(DeliveryDroneBoxWeaponScript);
