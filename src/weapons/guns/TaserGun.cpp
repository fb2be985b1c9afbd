// The taser. Its dart stays tied to the gun by a wire.
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/ProjectileWeaponScript.h"

class TaserWeaponScript : public ProjectileWeaponScript {
 public:
  std::vector<Ref<SceneObject>> taserRopePieces;  // from the dart outwards; a spring joint is on the last one
  std::vector<Ref<SceneObject>> taserRopeSprites;  // one between each two pieces
  TEMPLATE_FIELDS(ProjectileWeaponScript, taserRopePieces, taserRopeSprites)

  virtual void AttachTaserClip(Ref<SceneObject> clip) {
    if (taserRopePieces.empty() || !clip) return;
    taserRopePieces.back()->Get<SpringJoint>()->connectedBody = clip->Get<Rigidbody>();
    movingRope = true;
  }
  // The gun is put away: the wire hangs from the dart.
  void LetGoOfClip() {
    if (!taserRopePieces.empty()) taserRopePieces.back()->Get<SpringJoint>()->spring = 0;
  }
  virtual void AdjustRopeSprite(Ref<SceneObject> ropeSprite, Ref<SceneObject> ropePiece1,
                                Ref<SceneObject> ropePiece2) {
    const Vec3 from = ropePiece1->Position(), to = ropePiece2->Position();
    ropeSprite->SetPosition((from + to) / 2.0f);
    ropeSprite->SetRotation(PlaneTurn(to - from));
    ropeSprite->SetLocalScale({1, glm::distance(from, to), 1});
  }
  void OnFrame() override {
    ProjectileWeaponScript::OnFrame();
    if (!movingRope) return;
    for (size_t i = 0; i < taserRopeSprites.size() && i + 1 < taserRopePieces.size(); ++i) {
      AdjustRopeSprite(taserRopeSprites[i], taserRopePieces[i], taserRopePieces[i + 1]);
    }
  }

 private:
  bool movingRope = false;
};
REGISTER_COMPONENT(TaserWeaponScript);

class TaserWeaponManager : public GunWeaponManager {
 public:
  // The new cartridge has no wires.
  void ReloadWeapon() override {
    LetGoOfDarts();
    GunWeaponManager::ReloadWeapon();
  }

 protected:
  Ref<WeaponScript> ShootOnce(const Vec3& aimVector) override {
    const Ref<WeaponScript> dart = GunWeaponManager::ShootOnce(aimVector);
    if (const auto tied = dart.As<TaserWeaponScript>()) tied->AttachTaserClip(ammoClip);
    return dart;
  }
  void HideGun() override {
    LetGoOfDarts();
    GunWeaponManager::HideGun();
  }

 private:
  void LetGoOfDarts() {
    for (const auto& dart : allActiveWeapons) {
      if (const auto tied = dart.As<TaserWeaponScript>()) tied->LetGoOfClip();
    }
  }
};
REGISTER_COMPONENT(TaserWeaponManager);
