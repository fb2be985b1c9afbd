// Charges that stick where they are put, and wait for the button.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/melee_thrown_explosive/C4WeaponScript.h"
#include "weapons/melee_thrown_explosive/WaterBalloonWeaponScript.h"

// The manager places charges by touch, fastens them to a body part or a water balloon, and sets
// them off one after another when the button is pressed. A charge on a balloon bursts the balloon
// along with itself and makes a stronger blast. The list of active weapons ties the parts
// together: it tells what the button sets off and whether the button is still needed. While a
// sequence runs, isExploding keeps out new charges and a second sequence.
class C4BombWeaponScript : public C4WeaponScript {
 public:
  Ref<SceneObject> C4Light;
  Ref<SceneObject> waterExplodePS;  // when it sits on a water balloon
  std::shared_ptr<SoundClip> waterExplosionSound;
  TEMPLATE_FIELDS(C4WeaponScript, C4Light, waterExplodePS, waterExplosionSound)

  void TurnOnC4Light() { C4Light->SetActive(true); }
  void AttachedToBalloon() { balloonAttached = true; }
  void Explode() override;

 private:
  bool balloonAttached = false;
  bool exploded = false;
};
REGISTER_COMPONENT(C4BombWeaponScript);

void C4BombWeaponScript::Explode() {
  // A charge goes off once, however often it is asked to.
  if (std::exchange(exploded, true)) return;
  if (!balloonAttached) return C4WeaponScript::Explode();
  if (const auto balloon = object->GetAbove<WaterBalloonWeaponScript>()) {
    // The charge lets go first, because the balloon is destroyed below while the charge still has
    // its own blast to make.
    object->SetParent(nullptr);
    // StickTo had turned this off when the charge was fastened to the balloon.
    balloon->destroyOnExplosion = true;
    balloon->DoExplosion();
    balloon->DestroyWeapon();  // it may have splashed a moment ago
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objC4Balloon, 1);
  }
  AudioController::instance()->PlayWeaponSound(waterExplosionSound, object->Position(), 1);
  Blast blast = BlastAt(waterExplodePS, object->Position());
  // Ten times the force and twice the radius that BlastAt gives.
  blast.force *= 10;
  blast.radius *= 2;
  DoExplosion(blast);
}

class C4WeaponManagerScript : public WeaponManager {
 public:
  Ref<SceneObject> c4Controller;  // with the button, on the interface
  float controllerXOffset = -2;   // from the right edge
  TEMPLATE_FIELDS(WeaponManager, c4Controller, controllerXOffset)

  void OnCreate() override {
    WeaponManager::OnCreate();
    c4Controller->GetBelow<Button>(true)->Clicked.Subscribe(
        this, [this](Ref<Button>) { C4ControllerButtonPressed(); });
  }
  void TakeInHand() override {
    isSelected = true;
    ShowController();
  }
  // What still lies about can be set off with another weapon in hand.
  void DeselectWeapon() override {
    WeaponManager::DeselectWeapon();
    isSelected = false;
    if (allActiveWeapons.empty()) HideController();
  }
  void WeaponDestroyHandler(Ref<WeaponScript> charge) override {
    WeaponManager::WeaponDestroyHandler(charge);
    // With another weapon in hand, the button goes when the last charge is gone. DeselectWeapon
    // covers the case that none was left at the change.
    if (!isSelected && allActiveWeapons.empty() && c4Controller) HideController();
  }
  void TouchAction(Ref<TouchableObject> touchedObject, int, TouchType touchType,
                   const Vec3& position) override {
    if (touchType != TouchType::Began || coolDownTimer > 0 || isExploding) return;
    StartCoolDown(touchType);
    const auto charge = CreateWeapon(position, Roll(0)).As<C4BombWeaponScript>();
    if (charge && touchedObject) StickTo(*touchedObject->object, charge);
  }
  void C4ControllerButtonPressed() {
    if (!allActiveWeapons.empty() && !isExploding)
      StartRoutine("StartExplosionSequence", StartExplosionSequence());
  }
  Routine StartExplosionSequence() {
    if (!isSelected) HideController();
    isExploding = true;
    // A copy, because the list can change while the routine waits between two blasts.
    const auto charges = allActiveWeapons;
    // The lights go on together, before the first blast.
    for (const auto& charge : charges) charge.As<C4BombWeaponScript>()->TurnOnC4Light();
    for (const auto& charge : charges) {
      // An earlier blast or the wait may have ended this charge before its turn.
      if (!charge || charge->isDestroyed) continue;
      charge.As<C4BombWeaponScript>()->Explode();
      // Three charges go off at 0, 0.5 and 1 second, and isExploding ends at 1.5, since the wait
      // also follows the last one.
      if (charges.size() != 2) co_await Seconds(0.5f);  // a pair goes together
    }
    isExploding = false;
  }
  void ShowController() {
    const Ref<Camera> camera = GameController::instance()->hudCamera;
    const Vec2 center(camera->object->Position()), half = camera->HalfSize();
    // With the camera at x = 0, a half width of 8 and an offset of -2, the controller stands at x
    // = 6, level with the lower edge.
    c4Controller->SetPosition({center.x + half.x + controllerXOffset, center.y - half.y, 5});
    c4Controller->SetActive(true);
  }
  void HideController() { c4Controller->SetActive(false); }

 private:
  static void StickTo(SceneObject& touched, const Ref<C4BombWeaponScript>& charge) {
    const bool isBalloon = touched.GetAbove<WaterBalloonWeaponScript>() != nullptr;
    // On anything else the charge stays where it was put, without a parent and at its full size.
    if (touched.tag != VNConst::TAG_BODY_PART && !isBalloon) return;
    charge->object->SetParent(&touched);
    charge->object->SetLocalScale({0.5f, 0.5f, 1});
    if (!isBalloon) return;
    // Keeps the balloon from being destroyed by its own explosion, until Explode of the charge
    // allows it again.
    touched.GetAbove<WaterBalloonWeaponScript>()->destroyOnExplosion = false;
    charge->object->SetLocalPosition({0, 0, -0.01f});
    charge->AttachedToBalloon();
  }

  bool isExploding = false;
  bool isSelected = false;
};
REGISTER_COMPONENT(C4WeaponManagerScript);
