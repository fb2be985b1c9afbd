/*
 * Runs one limb, head or trunk of a boss: its pictures, wounds, attachments, joint and physics.
 * OnCreate notes the unharmed state, hits and weapons then change it, and healing leads back to
 * it, at once or over time, with Mend as the common end. Two timers meanwhile watch where the part
 * is: they free a stuck piece or bring back a boss who has left the stage. Hits, dragging and
 * drastic effects are passed on to the BossScript above, which the parts share.
 */
#include "boss/BodyPart.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossLWFSprite.h"
#include "boss/RipHelperScript.h"
#include "boss/WoundScript.h"
#include "core/AutoDestroyObject.h"
#include "core/DraggableObject.h"
#include "core/GameController.h"
#include "core/VNTool.h"
#include "platform/drawing/Sprite.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(BodyPart);

DEFINE_TEMPLATE_FIELDS(BodyPart, Component, bodyPartType, skinSprite, clothesSprite, skinLWFSprite,
                       clothesLWFSprite, spritesContainer, woundPrefab, isRegularBoss, MAX_DISTANCE,
                       MAX_LIMB_DISTANCE)

void BodyPart::OnCreate() {
  KeepOriginalPose();
  partSpritesOriginalScale = spritesContainer->LocalScale();
  partSpritesOriginalPosition = spritesContainer->LocalPosition();
  partSpritesOriginalRotation = spritesContainer->LocalAngles();
  draggableObject = object->Get<DraggableObject>();
  if (draggableObject) draggableObject->draggingObjectDelegate.Subscribe(this, &BodyPart::DraggedHandler);
  myRigidBody = object->Get<Rigidbody>();
  if (myRigidBody) partOriginalMass = myRigidBody->mass;
  const bool isTrunk = bodyPartType == BodyPartType::Head || bodyPartType == BodyPartType::Body;
  // Head and trunk are measured against the stage, the limbs against the trunk. Both checks run
  // every two seconds, not every frame.
  CallRepeatedly(isTrunk ? CALL(CheckBoundary) : CALL(CheckLimbBoundary), 2, 2);
  bossScript = object->GetAbove<BossScript>();
}

bool BodyPart::IsFoot() const {
  return bodyPartType == BodyPartType::LeftFoot || bodyPartType == BodyPartType::RightFoot;
}

// Healing returns to the scale noted here, so it must be taken while the part is unharmed.
void BodyPart::KeepOriginalPose() {
  partOriginalScale = object->LocalScale();
  partOriginalPosition = object->LocalPosition();
  partOriginalRotation = object->LocalAngles();
}

void BodyPart::OnFirstFrame() {
  using enum BossAnimations;
  struct Stills {
    BossAnimations clothes, skin;
  };
  static const std::map<BodyPartType, Stills> STILLS{
      {BodyPartType::Head, {None, Head}},
      {BodyPartType::Body, {BodyClothes, BodySkin}},
      {BodyPartType::LeftHand, {ArmLeftClothes, ArmLeftSkin}},
      {BodyPartType::RightHand, {ArmRightClothes, ArmRightSkin}},
      {BodyPartType::LeftFoot, {LegLeftClothes, LegLeftSkin}},
      {BodyPartType::RightFoot, {LegRightClothes, LegRightSkin}},
  };
  auto found = STILLS.find(bodyPartType);
  if (found == STILLS.end()) return;
  auto show = [](const Ref<BossLWFSprite>& animation, BossAnimations still) {
    if (!animation) return;
    // None keeps the clip that is there, but the frame step below still runs.
    if (still != None) animation->PlayAnimation(still, LWFAnimationClipType::Stop, 0);
    animation->OnFrame();  // a movie takes up its clip in its frame step, and he is drawn before the next one
  };
  show(clothesLWFSprite, found->second.clothes);
  show(skinLWFSprite, found->second.skin);
  if (bodyPartType == BodyPartType::Head) show(bossScript->bossLWFSprite, None);  // his face has one already
}

Ref<Rigidbody> BodyPart::Body() {
  // Looked up again as long as there is none, so forces also work before OnCreate or when the body
  // is added later.
  if (!myRigidBody) myRigidBody = object->Get<Rigidbody>();
  return myRigidBody;
}

void BodyPart::AddForce(const Vec3& force, ForceMode mode) {
  if (auto body = Body()) body->AddForce(force, mode);
}

void BodyPart::AddForceAtPosition(const Vec3& force, const Vec3& position, ForceMode mode) {
  if (auto body = Body()) body->AddForceAtPosition(force, position, mode);
}

void BodyPart::ToggleRigidBodyKinematic(bool isKinematic) {
  if (auto body = Body()) body->isKinematic = isKinematic;
}

// A hidden boss lets everything pass, yet it strikes what hides him.
void BodyPart::OnTriggerEnter(Collider& other) {
  if (!bossScript || !bossScript->IsHidden()) return;
  if (const auto weapon = other.object->GetAbove<WeaponScript>())
    weapon->AttackBoss(this, object->Position());
}

// Goes through the draggable, so the part must have one.
void BodyPart::SetMass(float mass) {
  draggableObject->SetMass(mass);
}

void BodyPart::OnContactStart(const Contact& contact) {
  if (contact.OtherObject()->tag != VNConst::TAG_WALL) return;
  // The cooldown starts when it is asked for, so only a hard hit may ask.
  if (contact.Speed() < bossScript->wallDamageVelocity || !bossScript->CanHitWall()) return;
  bossScript->AttackBoss(bossScript->wallCollideDamage, 0.5f, WoundID::Bruise, WeaponID::None, this,
                         BossActionStateID::Ouch);
}

void BodyPart::DraggedHandler(bool isDragged) {
  if (isDragged == isBeingDragged || !bossScript) return;
  // The part's own flag has to change before all parts are asked. The boss counts as dragged while
  // any is held: with both hands held, letting one go changes nothing for him.
  isBeingDragged = isDragged;
  bossScript->SetBeingDragged(std::ranges::any_of(
      bossScript->AllBodyParts(), [](const auto& part) { return part && part->isBeingDragged; }));
}

// Off the stage. A place that is not a number is nowhere on it, so the tests ask what lies within.

void BodyPart::CheckBoundary() {
  if (!object->IsActive() || !bossScript) return;
  const Vec3 place = object->Position();
  // The limit holds for each axis by itself and is a plain distance, unlike MAX_LIMB_DISTANCE,
  // which is compared with a square.
  if (std::abs(place.x) < MAX_DISTANCE && std::abs(place.y) < MAX_DISTANCE) {
    FreeIfCaught();
  } else if (!bossScript->MayLeaveStage()) {
    BringBossBack();
  }
}

void BodyPart::CheckLimbBoundary() {
  if (!object->IsActive() || !bossScript || bossScript->MayLeaveStage()) return;
  if (IsAwayFromBody(MAX_LIMB_DISTANCE)) {
    // A limb may be flung far for a moment, so it is measured again half a second later before the
    // boss is brought back.
    StartRoutine("CheckLimbAgain", CheckLimbAgain());
  } else {
    FreeIfCaught();
  }
}

bool BodyPart::IsAwayFromBody(float squaredDistance) const {
  const Vec3 distance = bossScript->body->object->Position() - object->Position();
  // The negated comparison also counts a place that is not a number as away, since each comparison
  // with one is false.
  return !(glm::dot(distance, distance) <= squaredDistance);
}

Routine BodyPart::CheckLimbAgain() {
  co_await Seconds(0.5f);
  // Asked anew, because the boss may have been allowed to leave during the wait.
  if (!bossScript->MayLeaveStage() && IsAwayFromBody(MAX_LIMB_DISTANCE)) BringBossBack();
}

// Something heavy has come down between him and this piece, and the joint cannot pull it through below.
bool BodyPart::IsCaught() const {
  // A squared distance too: 4 means two units from the trunk.
  constexpr float STRETCHED = 4;
  // Severed, dragged and kinematic parts may be far away for good reason. The trunk is at distance
  // zero from itself and so is never caught.
  return !bodyPartSevered && !isBeingDragged && !myRigidBody->isKinematic && IsAwayFromBody(STRETCHED);
}

void BodyPart::FreeIfCaught() {
  if (IsCaught()) StartRoutine("FreeSoon", FreeSoon());
}

Routine BodyPart::FreeSoon() {
  co_await Seconds(0.5f);
  // Still stuck after half a second: the piece is put right into the trunk, on the same side of
  // the obstacle, and the joint takes over from there.
  if (IsCaught()) object->SetPosition(bossScript->body->object->Position());
}

void BodyPart::BringBossBack() {
  // A regular boss is reset through the controller by his owner's ID. Any other is destroyed
  // whole, not just this part.
  if (isRegularBoss) {
    BossController::instance()->ResetBoss(bossScript->OwnerPlayerID());
  } else if (object->Parent()) {
    World::Destroy(bossScript->object);
  }
}

void BodyPart::ApplyWound(WoundID woundID) {
  if (!woundPrefab) return;  // skeletons and the like show none
  // One slot for each kind of wound, made at the first hit and used again afterwards. The ID must
  // lie within the array, or at() throws.
  Ref<SceneObject>& wound = currentWounds.at(static_cast<size_t>(woundID));
  if (!wound) {
    wound = World::Copy(woundPrefab, Vec3(0), Roll(0));
    // The parent comes first, as the scale and place set below are relative to it.
    wound->SetParent(spritesContainer);
    wound->SetLocalScale(Vec3(1));
    wound->SetRotation(object->Rotation());
    wound->SetLocalPosition({0, 0, VNConst::WOUND_Z});
  }
  wound->Get<WoundScript>()->ApplyWound(woundID, bodyPartType);
}

void BodyPart::SeverBodyPart() {
  auto joint = object->Get<RagdollJoint>();
  // The trunk cannot come off, since the others hang on it. A part that is off already is left
  // alone, so each start of the drastic effect has one stop in ReconnectBodyPart.
  if (bodyPartSevered || bodyPartType == BodyPartType::Body || !joint) return;
  // Frees the movement in the plane and the turn about z; the joint itself stays, to be locked
  // again by healing.
  joint->xMotion = joint->yMotion = joint->angularZMotion = JointMotion::Free;
  object->Get<Collider>()->SetEnabled(true);
  bossScript->StartBossDrasticEffect();
  bodyPartSevered = true;
}

void BodyPart::ReconnectBodyPart() {
  // Mend calls this for whole parts too; without the test they would stop a drastic effect that
  // they never started.
  if (!bodyPartSevered || bodyPartType == BodyPartType::Body) return;
  auto joint = object->Get<RagdollJoint>();
  joint->xMotion = joint->yMotion = JointMotion::Locked;
  joint->angularZMotion = JointMotion::Limited;
  bossScript->StopBossDrasticEffect();
  bodyPartSevered = false;
}

void BodyPart::AttachGameObject(Ref<SceneObject> attachGO, bool useMask) {
  attachedGameObjects.push_back(attachGO);
  if (spritesContainer) attachGO->SetParent(spritesContainer);
  if (useMask && !GameController::instance()->disableMaskBuffer) {
    attachGO->SetLayerOfAll(Layers::Number("MaskedByBoss"));
  }
}

void BodyPart::ClearAttachedObjects() {
  // The list is emptied before anything is destroyed, so it holds no dying objects whatever the
  // destruction sets off.
  for (const auto& attached : std::exchange(attachedGameObjects, {})) World::Destroy(attached);
}

void BodyPart::AddBulletHole(const Vec3& attackedPos) {
  bossScript->AddBulletHole(bodyPartType, attackedPos);
}

void BodyPart::ToggleBodyPartVisibility(bool isVisible) {
  spritesContainer->SetActive(isVisible);
}

// Healing.

void BodyPart::HealNow() {
  // Ends a slower healing that is still under way; its FinishHealing would otherwise mend once
  // more later and take away what was attached since.
  StopAllRoutines();
  SetClothesColor(clothesOriginalColor);
  SetSkinColor(skinOriginalColor);
  SetBodyPartScale(partOriginalScale);
  SetBodyPartSpritesScale(partSpritesOriginalScale);
  SetBodyPartSpritesPosition(partSpritesOriginalPosition);
  SetBodyPartSpritesRotation(partSpritesOriginalRotation);
  for (const auto& wound : currentWounds) {
    if (wound) wound->Get<WoundScript>()->RemoveWound();
  }
  ToggleRigidBodyKinematic(false);
  Mend();
}

void BodyPart::HealOverTime(float healTime) {
  // No time to spread the healing over, so it happens at once.
  if (healTime <= 0) {
    HealNow();
    return;
  }
  StopAllRoutines();
  SetClothesColorOverTime(clothesOriginalColor, healTime);
  SetSkinColorOverTime(skinOriginalColor, healTime);
  SetBodyPartScaleOverTime(partOriginalScale, healTime);
  SetBodyPartSpritesScaleOverTime(partSpritesOriginalScale, healTime);
  SetBodyPartSpritesRotationOverTime(partSpritesOriginalRotation, healTime);
  SetBodyPartSpritesPositionOverTime(partSpritesOriginalPosition, healTime);
  for (const auto& wound : currentWounds) {
    if (wound) wound->Get<WoundScript>()->FadeAndRemoveWound(healTime);
  }
  // The part can move from the start of the healing, though a severed one is joined again only at
  // its end.
  ToggleRigidBodyKinematic(false);
  for (const auto& attached : attachedGameObjects) {
    // An attachment may have gone by itself in the meantime, as the list is not told of it.
    if (!attached) continue;
    VNTool::FadeTo(attached, 0, healTime);
    // An existing timer is reset rather than joined by a second one, so the object lasts just as
    // long as its fade.
    auto end = attached->Get<AutoDestroyObject>();
    (end ? end : attached->Add<AutoDestroyObject>())->ResetDestroyTimer(healTime);
  }
  StartRoutine("FinishHealing", FinishHealing(healTime));
}

Routine BodyPart::FinishHealing(float healTime) {
  co_await Seconds(healTime);
  Mend();
}

// The part of healing that cannot be done gradually: attachments go, the joint locks and the rips
// in the clothes close. HealOverTime therefore leaves it until the colours and shapes are back.
void BodyPart::Mend() {
  ClearAttachedObjects();
  ReconnectBodyPart();
  if (auto rip = GetRipHelper()) rip->SetDamage(0);
  if (auto rip = GetRipHelperLWF()) rip->SetDamage(0);
}

// Clothes are either a plain sprite or an LWF movie, each with its own rip helper; a part without
// that kind gives none.
Ref<RipHelperScript> BodyPart::GetRipHelper() const {
  return clothesSprite ? clothesSprite->object->Get<RipHelperScript>() : nullptr;
}

Ref<RipHelperScriptLWF> BodyPart::GetRipHelperLWF() const {
  return clothesLWFSprite ? clothesLWFSprite->object->Get<RipHelperScriptLWF>() : nullptr;
}
