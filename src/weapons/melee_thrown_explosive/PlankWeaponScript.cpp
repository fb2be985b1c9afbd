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
    const Ref<SceneObject> piece = pieces[--currentPieces], picture = piece->Parent();
    piece->SetActive(false);
    object->Get<BoxCollider>()->size.y -= pieceLength;
    // The finger holds the middle, or the handle would hang behind it, out of reach of the boss.
    picture->SetLocalPosition(picture->LocalPosition() + Vec3(0, pieceLength / 2, 0));
  }

 private:
  size_t currentPieces = 0;
  int hitsLeft = 0;
};
REGISTER_COMPONENT(PlankWeaponScript);
