#include "weapons/framework/MeleeWeaponScript.h"

// Loses a piece every few hits, until nothing is left.
class PlankWeaponScript : public MeleeWeaponScript {
 public:
  std::vector<Ref<SceneObject>> pieces;  // the last one breaks off first
  int hitsPerPiece = 4;
  float pieceLength = 2;
  Ref<SceneObject> explosionPS;
  TEMPLATE_FIELDS(MeleeWeaponScript, pieces, hitsPerPiece, pieceLength, explosionPS)

  void OnCreate() override {
    MeleeWeaponScript::OnCreate();
    currentPieces = pieces.size();
    hitsLeft = hitsPerPiece;
  }
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override {
    MeleeWeaponScript::SendBossDamage(bodyPart, coinMultiplier, damageMultiplier, actionState);
    if (--hitsLeft > 0) return;
    hitsLeft = hitsPerPiece;
    World::Copy(explosionPS, object->Position());
    if (currentPieces == 0) return DestroyWeapon();
    pieces[--currentPieces]->SetActive(false);
    const Ref<BoxCollider> box = object->Get<BoxCollider>();
    box->size.y -= pieceLength;
    box->center.y -= pieceLength / 2;  // the handle stays where it is
  }

 private:
  size_t currentPieces = 0;
  int hitsLeft = 0;
};
REGISTER_COMPONENT(PlankWeaponScript);
