// One piece of a boss's ragdoll: head, body, hand or foot, with the pictures drawn on it. All that weapons
// and stages do to a boss they do to a piece: push it, wound it, tear it off, stick things to it, tint it.
#pragma once
#include "core/VNConst.h"
#include "platform/Platform.h"

class BossLWFSprite;
class BossScript;
class DraggableObject;
class RipHelperScript;
class RipHelperScriptLWF;
class Sprite;
enum class BodyPartType;
enum class WoundID;

class BodyPart : public Component {
 public:
  BodyPartType bodyPartType{};
  Ref<Sprite> skinSprite, clothesSprite;  // any of these four may be missing
  Ref<BossLWFSprite> skinLWFSprite, clothesLWFSprite;
  Ref<SceneObject> spritesContainer;  // holds the pictures, wounds and all that sticks to it
  Ref<SceneObject> woundPrefab;
  bool isRegularBoss = true;      // comes back when it leaves the stage; others go for good
  float MAX_DISTANCE = 20;        // from the stage's middle, for the head and the body
  float MAX_LIMB_DISTANCE = 500;  // from the body, squared, for hands and feet
  HAS_TEMPLATE_FIELDS

  Ref<BossScript> bossScript;
  Ref<Rigidbody> myRigidBody;
  Ref<DraggableObject> draggableObject;
  bool bodyPartSevered = false;
  bool isBeingDragged = false;
  std::array<Ref<SceneObject>, VNConst::WOUND_ID_COUNT> currentWounds;  // one for each WoundID
  std::vector<Ref<SceneObject>> attachedGameObjects;

  // As it was made; rotations in degrees, all in local measure.
  float partOriginalMass = 0;
  Vec3 partOriginalPosition{0}, partOriginalRotation{0}, partOriginalScale{1};
  Vec3 partSpritesOriginalPosition{0}, partSpritesOriginalRotation{0}, partSpritesOriginalScale{1};
  Color skinOriginalColor, clothesOriginalColor;

  bool IsFoot() const;

  // Pushes. A piece without a rigid body takes none.
  virtual void AddForce(const Vec3& force, ForceMode mode = ForceMode::Force);
  virtual void AddForceAtPosition(const Vec3& force, const Vec3& position, ForceMode mode = ForceMode::Force);
  void ToggleRigidBodyKinematic(bool isKinematic);
  void SetMass(float mass);  // a finger that drags it makes it heavier still, and gives it back like this

  // A severed piece falls off, yet stays the boss's own and comes back with a heal. The body cannot be
  // severed.
  virtual void SeverBodyPart();
  virtual void ReconnectBodyPart();

  // Another wound of one kind makes it worse. The spread is the chance of each neighbour to get it too.
  virtual void ApplyWound(WoundID woundID);
  virtual void ApplyWoundSpread(WoundID woundID, float woundSpreadChance) { ApplyWound(woundID); }
  virtual void AttachGameObject(Ref<SceneObject> attachGO, bool useMask = false);  // until the next heal
  void ClearAttachedObjects();
  virtual void AddBulletHole(const Vec3& attackedPos);
  virtual void ToggleBodyPartVisibility(bool isVisible);

  void HealNow();
  void HealOverTime(float healTime);
  Ref<RipHelperScript> GetRipHelper() const;
  Ref<RipHelperScriptLWF> GetRipHelperLWF() const;

  // Colours. A timed change replaces the one of its kind that is running; so with the poses below.
  void SetSkinColor(const Color& color);
  virtual void SetClothesColor(const Color& color);
  void SetSkinColorOverTime(const Color& color, float time);
  void SetClothesColorOverTime(const Color& color, float time);
  void SubtractFromSkinColor(const Color& amountToSubtractBy);
  void SetStencilShader();

  // Poses, of the piece or of its pictures alone. The depth of both is kept, and so is the piece's own scale.
  virtual void SetBodyPartPosition(const Vec3& position);
  virtual void SetBodyPartRotation(const Vec3& degrees);
  virtual void SetBodyPartScale(const Vec3& scale) {}
  virtual void SetBodyPartSpritesPosition(const Vec3& position);
  virtual void SetBodyPartSpritesRotation(const Vec3& degrees);
  virtual void SetBodyPartSpritesScale(const Vec3& scale);
  void SetBodyPartPositionOverTime(const Vec3& position, float time);
  void SetBodyPartRotationOverTime(const Vec3& degrees, float time);
  void SetBodyPartScaleOverTime(const Vec3& scale, float time);
  void SetBodyPartSpritesPositionOverTime(const Vec3& position, float time);
  void SetBodyPartSpritesRotationOverTime(const Vec3& degrees, float time);
  void SetBodyPartSpritesScaleOverTime(const Vec3& scale, float time);

  // Repeated every two seconds: a boss that has left the stage is brought back.
  void CheckBoundary();
  void CheckLimbBoundary();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnContactStart(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void KeepOriginalPose();

 private:
  using SetColor = void (BodyPart::*)(const Color&);
  using SetVector = void (BodyPart::*)(const Vec3&);

  Ref<Rigidbody> Body();
  void DraggedHandler(bool isDragged);
  void BringBossBack();
  bool IsAwayFromBody(float squaredDistance) const;
  Routine CheckLimbAgain();
  bool IsCaught() const;
  void FreeIfCaught();
  Routine FreeSoon();
  void Mend();
  Routine FinishHealing(float healTime);
  Routine ChangeColor(Ref<BossLWFSprite> animation, Ref<Sprite> sprite, Color target, float time,
                      SetColor set);
  void StartChange(const char* name, const Vec3& from, const Vec3& to, const Vec3& target, float time,
                   SetVector set);
  Routine Change(Vec3 from, Vec3 to, Vec3 target, float time, SetVector set);
};
