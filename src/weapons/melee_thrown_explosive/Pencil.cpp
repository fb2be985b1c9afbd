// Pencils, and the prize for a boss with one in every hand and foot: for a while all of them draw coloured
// lines.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/ProjectileWeaponScript.h"
#include "weapons/framework/WeaponManager.h"

class PencilWeaponScript;

// Keeps track of which pencils stick in which part and runs the prize. While that lasts,
// removeTrail is false.
class PencilWeaponManager : public WeaponManager {
 public:
  bool removeTrail = true;  // trails end with the first hit

  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;
  void AddBodyPartHit(BodyPartType bodypart, Ref<PencilWeaponScript> pencilWeapon);
  void RemoveBodyPart(BodyPartType bodypart, Ref<PencilWeaponScript> pencilWeapon);

 private:
  void CheckObjective();
  Routine ClearTrails();

  // Parts other than hands and feet are listed too: they do not count for the prize, but their
  // pencils share in it.
  std::map<BodyPartType, std::vector<Ref<PencilWeaponScript>>> pencilsIn;
};
REGISTER_COMPONENT(PencilWeaponManager);

class PencilWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<PencilWeaponManager> pencilManager;

  void SetAlternateImage() override {
    ProjectileWeaponScript::SetAlternateImage();
    ResetTrail();
  }
  // The picture's name decides the colour: yellow for Pencil1, red for Pencil3, blue for the rest.
  // The line drawn so far is dropped, so the new one starts where the pencil is now.
  void ResetTrail() {
    const std::string& picture = alternateImageSprite->SpriteName();
    ColorTrail(picture == "Pencil1"   ? Color(1, 1, 0)
               : picture == "Pencil3" ? Color(1, 0, 0)
                                      : Color(0, 0, 1));
    if (Ref<TrailRenderer> trail = Trail()) trail->Clear();
  }
  void ClearTrail() {
    ColorTrail({0, 0, 0, 0});
    // The manager has already let go of its lists by now, so recycling the pencil later has
    // nothing to remove.
    hitPart.reset();
  }
  void OnContactStart(const Contact& contact) override {
    if (isDestroyed) return;
    ProjectileWeaponScript::OnContactStart(contact);
    const Ref<BodyPart> bodyPart = contact.OtherObject()->Get<BodyPart>();
    // Stays true for whatever is not a body part, so a wall ends the line even during the prize.
    bool trailEnds = true;
    if (bodyPart && pencilManager) {
      hitPart = bodyPart->bodyPartType;
      // This call may start the prize itself, so removeTrail is read after it. The pencil that
      // completes the set then keeps its colour.
      pencilManager->AddBodyPartHit(*hitPart, this);
      trailEnds = pencilManager->removeTrail;
    }
    if (trailEnds) ColorTrail({0, 0, 0, 0});
  }
  void OnRecycle() override {
    ProjectileWeaponScript::OnRecycle();
    // A recycled pencil must not go on counting for a limb that it has left. The part is needed
    // here, so it is forgotten afterwards.
    if (hitPart && pencilManager) pencilManager->RemoveBodyPart(*hitPart, this);
    hitPart.reset();
  }

 private:
  Ref<TrailRenderer> Trail() const { return object->GetBelow<TrailRenderer>(true); }
  void ColorTrail(const Color& color) {
    if (Ref<TrailRenderer> trail = Trail()) trail->OwnMaterial()->Set("_TintColor", color);
  }

  std::optional<BodyPartType> hitPart;
};
REGISTER_COMPONENT(PencilWeaponScript);

Ref<WeaponScript> PencilWeaponManager::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  Ref<WeaponScript> weapon = WeaponManager::CreateWeapon(spawnPos, rotation);
  // Without this link the pencil would not report its hits, and its line would end at any contact.
  if (Ref<PencilWeaponScript> pencil = weapon.As<PencilWeaponScript>()) pencil->pencilManager = this;
  return weapon;
}

void PencilWeaponManager::AddBodyPartHit(BodyPartType bodypart, Ref<PencilWeaponScript> pencilWeapon) {
  pencilsIn[bodypart].push_back(pencilWeapon);
  CheckObjective();
}

void PencilWeaponManager::RemoveBodyPart(BodyPartType bodypart, Ref<PencilWeaponScript> pencilWeapon) {
  // Takes out all entries of this pencil under the part, should it be listed twice.
  std::erase(pencilsIn[bodypart], pencilWeapon);
}

void PencilWeaponManager::CheckObjective() {
  for (const BodyPartType limb :
       {BodyPartType::LeftHand, BodyPartType::RightHand, BodyPartType::LeftFoot, BodyPartType::RightFoot}) {
    // A running prize cannot start another. A limb that was never hit gets an empty list here and
    // ends the check.
    if (!removeTrail || pencilsIn[limb].empty()) return;
  }
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objPencilHit, 1);
  removeTrail = false;
  for (const auto& [part, pencils] : pencilsIn) {
    for (const auto& pencil : pencils) {
      // A pencil may be gone by now while its entry is still listed.
      if (pencil) pencil->ResetTrail();
    }
  }
  StartRoutine("ClearTrails", ClearTrails());
}

Routine PencilWeaponManager::ClearTrails() {
  co_await Seconds(15);
  // Empties the map as it takes the pencils out, those that landed during the 15 seconds included.
  // The next prize therefore needs new hits on all four limbs.
  for (const auto& [part, pencils] : std::exchange(pencilsIn, {})) {
    for (const auto& pencil : pencils) {
      if (pencil) pencil->ClearTrail();
    }
  }
  removeTrail = true;
}
