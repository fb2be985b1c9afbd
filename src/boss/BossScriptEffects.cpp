// What weapons, stages and finishers do to a boss's body: crush, pin, hide, shift and shock it.
#include "boss/BodyPartKinds.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossSpecialScripts.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/BubbleScript.h"
#include "core/DraggableObject.h"
#include "platform/animation/Tween.h"
#include "platform/drawing/Sprite.h"
#include "platform/maths/Random.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {
constexpr float DEPTH_SHIFT = 5;
constexpr float PIN_TIME = 0.5f;

// The pieces that there are, without the empty places of the list.
auto PartsOf(const BossScript& boss) {
  std::vector<Ref<BodyPart>> parts;
  for (const auto& part : boss.AllBodyParts()) {
    if (part) parts.push_back(part);
  }
  return parts;
}

// The round collider that stands for the whole piece.
Ref<Collider> ColliderOf(const BodyPart& part) {
  // Either lookup may give nothing. A piece needs at least one of the two, for the callers use the
  // result at once.
  const Ref<Collider> sphere = part.object->Get<SphereCollider>(),
                      capsule = part.object->Get<CapsuleCollider>();
  const bool prefersSphere = part.bodyPartType == BodyPartType::Head;
  return prefersSphere ? (sphere ? sphere : capsule) : (capsule ? capsule : sphere);
}
}  // namespace

// Single pieces.

Ref<BodyPart> BossScript::RandomBodyPart() const {
  // A place of the list can be empty, so the caller must be ready for null.
  return allBodyParts[Random::Range(0, 6)];
}
// The boss must have the piece: here and in the next two methods the result of GetBodyPart is used
// without a check.
void BossScript::SeverBodyPart(BodyPartType type) {
  GetBodyPart(type)->SeverBodyPart();
}
void BossScript::ReconnectBodyPart(BodyPartType type) {
  GetBodyPart(type)->ReconnectBodyPart();
}
void BossScript::AttachGameObject(BodyPartType type, Ref<SceneObject> attachGO) {
  GetBodyPart(type)->AttachGameObject(attachGO);
}

void BossScript::AddBulletHole(BodyPartType bodyPartType, const Vec3& attackedPos) {
  // Loaded at the first hole and kept for the later ones.
  if (!bulletHolePrefab) bulletHolePrefab = Templates::Load("Boss/BulletHolePrefab");
  const Ref<BodyPart> part = GetBodyPart(bodyPartType);
  if (!part) return;
  // How far from the middle of a piece a hole may lie, so that it does not hang in the air beside
  // him. A type without an entry would make at() throw.
  static const std::map<BodyPartType, float> REACH{
      {BodyPartType::Head, 0.65f},     {BodyPartType::Body, 0.4f},      {BodyPartType::LeftFoot, 0.2f},
      {BodyPartType::RightFoot, 0.2f}, {BodyPartType::LeftHand, 0.18f}, {BodyPartType::RightHand, 0.18f},
      {BodyPartType::Special, 0.0f}};
  constexpr float BEFORE_PICTURES = 0.02f;  // his clothes lie 0.01 before his skin
  const bool isHead = bodyPartType == BodyPartType::Head;
  const Vec3 center = part->object->Position();
  // Shots at the same spot are scattered a little, on the head up to 0.25 and elsewhere up to
  // 0.02.
  Vec2 fromCenter = Vec2(attackedPos - center) + Random::InCircle() * (isHead ? 0.25f : 0.02f);
  const float reach = REACH.at(bodyPartType), distance = glm::length(fromCenter);
  // Pulls a hole that is too far out back to the edge, in the same direction. On the head, a hit
  // 1.3 from the middle is multiplied by 0.65 / 1.3 = 0.5. A distance of 0 never gets here, so
  // nothing is divided by zero.
  if (distance > reach) fromCenter *= reach / distance;
  const Ref<SceneObject> pictures = part->spritesContainer ? part->spritesContainer : part->object;
  // Depth is taken from the pictures and not from the hit, so the hole shows before both skin and
  // clothes.
  const Vec3 place(Vec2(center) + fromCenter, pictures->Position().z - BEFORE_PICTURES);
  // Follows the turn of the piece, with up to 20 degrees either way so that the holes do not look
  // alike.
  const Quat turn = part->object->Rotation() * Roll(Random::Range(-20.0f, 20.0f));
  if (auto hole = World::Copy(bulletHolePrefab, place, turn)) part->AttachGameObject(hole);
}

void BossScript::CutInHalf(BodyPartType iPart, float iTime) {
  const bool isTiny = dynamic_cast<BossTinyScript*>(this) != nullptr;
  // Only a head can be cut, and not that of a tiny boss; other requests are ignored. The first
  // argument is a toss of a coin.
  if (iPart == BodyPartType::Head && !isTiny) head->CutOffHead(Random::Range(0.0f, 1.0f) > 0.5f, iTime);
}

void BossScript::FixCutInHalf(BodyPartType iPart) {
  if (iPart == BodyPartType::Head) head->FixCutOffHead();
}

// Crushed flat.

namespace {
// His face slips down while he lies flat. Snowmen and the like have none of their own.
void ShiftFace(const BossScript& boss, const Vec3& way) {
  if (const auto& face = boss.bossLWFSprite)
    face->object->SetLocalPosition(face->object->LocalPosition() + way);
}
// Added when he is crushed and taken away again when he is freed. The two must come in pairs or
// his face would wander off, and isCrushed sees to that.
constexpr Vec3 CRUSHED_FACE{0, -0.6f, -0.1f};

// What stands before other pieces would float above them.
void Flatten(const BodyPart& part, bool isFlat) {
  // The depth that the pictures had at first is kept in the piece, so flattening twice loses
  // nothing.
  if (part.spritesContainer)
    SetLocalZ(part.spritesContainer, isFlat ? 0 : part.partSpritesOriginalPosition.z);
}

// The piece that he stands or lies on.
Ref<SceneObject> LowestOf(const BossScript& boss) {
  // Compares the positions of the pieces, not their lower edges. There must be at least one piece,
  // for the result of the search is dereferenced.
  const auto parts = PartsOf(boss);
  return (*std::ranges::min_element(parts, {}, [](const auto& part) { return part->object->Position().y; }))
      ->object;
}

// What comes down on him takes him along.
void PutOnFloor(const BossScript& boss) {
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  if (!stage) return;
  // The gap between the lower edge of the lowest piece and the floor. With the edge at 1.5 and the
  // floor at -2 it is 3.5, and each piece goes down by 3.5. On or below the floor he stays where
  // he is.
  const float height = LowestOf(boss)->Get<Collider>()->WorldBounds().min.y - stage->FloorHeight();
  if (height <= 0) return;
  for (const auto& part : PartsOf(boss)) part->object->Move({0, -height, 0});
}
}  // namespace

// One who runs along the walls or stands behind his shield cannot be caught.
void BossScript::CrushBoss(float time) {
  // A second crush while he lies flat is ignored, since it would shift his face and turn him once
  // more.
  if (isCrushed || bossDead || isBossForward || isInvincible) return;
  ShiftFace(*this, CRUSHED_FACE);
  isCrushed = true;
  for (const auto& part : PartsOf(*this)) {
    // Each piece goes back to its first angle and is taken from the physics before he is measured
    // and turned, so that he falls over as one stiff figure.
    part->object->SetLocalAngles(allBodyPartsOrigRot[static_cast<size_t>(part->bodyPartType)]);
    part->ToggleRigidBodyKinematic(true);
    Flatten(*part, true);
  }
  PutOnFloor(*this);
  // Kept because UncrushBoss has to turn him back about this very point. It is taken after the
  // drop to the floor, or he would turn about a place in the air.
  crushedOver = LowestOf(*this)->Position();
  object->TurnAround(crushedOver, {1, 0, 0}, 80);
  // With a time of 0 or less he lies there until something else calls UncrushBoss, as pinning,
  // moving him or a finisher does.
  if (time > 0) StartRoutine("UncrushInSeconds", UncrushInSeconds(time));
}

Routine BossScript::UncrushInSeconds(float seconds) {
  co_await Seconds(seconds);
  // Does nothing if he is no longer crushed by then.
  UncrushBoss();
}

void BossScript::UncrushBoss() {
  // Makes the call harmless for a boss who stands, so others call it first without asking.
  if (!isCrushed) return;
  ShiftFace(*this, -CRUSHED_FACE);
  isCrushed = false;
  // Undoes the turn of CrushBoss about the same point. The drop to the floor is not undone: he
  // gets up where he landed.
  object->TurnAround(crushedOver, {1, 0, 0}, -80);
  for (const auto& part : PartsOf(*this)) {
    SetLocalZ(part->object, part->partOriginalPosition.z);  // something may have moved it meanwhile
    // The physics takes over only after the piece is back at its depth; otherwise it could push
    // pieces about while they are still being placed.
    part->ToggleRigidBodyKinematic(false);
    Flatten(*part, false);
  }
}

// Pinned by his body, to a place or to another body.

// His depth stays his own: he may just be running along the walls.
Routine BossScript::PinSoon(Vec2 place) {
  // Remembered at the start, since an empty pinTo later on can mean two things: a pin to a mere
  // place, or a body that has vanished during the slide.
  const bool toBody = static_cast<bool>(pinTo);
  const Vec2 from(body->object->Position());
  co_await OverTime(PIN_TIME, [=, this](float done) {
    // Moves evenly from start to goal: from x = 0 to x = 4, a quarter of the time brings him to 1.
    // The goal was fixed when the pin began and does not follow a moving body.
    body->object->SetPosition({from + (place - from) * done, body->object->Position().z});
  });
  if (toBody && !pinTo) co_return;  // it has gone meanwhile
  // What speed he has left is taken away before the joint holds him.
  body->myRigidBody->velocity = Vec3(0);
  // For a pin to a place pinTo is null, and the joint then holds him where he is instead of tying
  // him to a body.
  body->object->Add<FixedJoint>()->connectedBody = pinTo;
}

void BossScript::StartPin(const Vec2& place, bool stopOtherPins) {
  // A crushed boss has to stand up first, because the turn back would carry him away from the pin.
  UncrushBoss();
  Unpin(false);
  // Set only after Unpin, which clears it.
  stopOtherPin = stopOtherPins;
  // Unpin starts this routine when it finds no joint, and the new pin must not lose its joint to
  // it.
  StopRoutine("UnpinSoon");
  StartRoutine("PinSoon", PinSoon(place));
}

namespace {
Routine UnpinSoon(Ref<BossScript> boss) {
  co_await Seconds(0.1f);
  // Looks once more for a joint that was not there yet when Unpin looked.
  if (auto joint = boss->body->object->Get<FixedJoint>()) World::Remove(joint);
}
}  // namespace

void BossScript::Pin(const Vec2& iPosition, bool iStopOtherPins) {
  // As long as a pin that stops others holds, new ones are ignored.
  if (stopOtherPin) return;
  // Cleared before the routine starts, for PinSoon reads it to tell a place from a body.
  pinTo = nullptr;
  StartPin(iPosition, iStopOtherPins);
}

void BossScript::Pin(Ref<Rigidbody> iPinTo, bool iStopOtherPins) {
  if (!iPinTo || stopOtherPin) return;
  pinTo = iPinTo;
  StartPin(Vec2(iPinTo->object->Position()), iStopOtherPins);
}

void BossScript::Unpin(bool iUnpinAStopOtherPins) {
  // A pin that stops others gives way only to a call with true.
  if (stopOtherPin && !iUnpinAStopOtherPins) return;
  stopOtherPin = false;
  if (auto joint = body->object->Get<FixedJoint>()) {
    World::Remove(joint);
    return;
  }
  // Without a joint he may still be sliding to his pin, so the slide is stopped as well.
  StopRoutine("PinSoon");
  RestartRoutine("UnpinSoon", UnpinSoon(this));
}

// Nearer to the viewer, out of reach of what flies across the stage.

void BossScript::MoveBossForwardZ() {
  // The flag keeps a second call from shifting him by another 5.
  if (isBossForward) return;
  for (const auto& part : PartsOf(*this)) part->object->Move({0, 0, -DEPTH_SHIFT});
  if (offscreenCollider) offscreenCollider->SetActive(true);
  isBossForward = true;
}

namespace {
// His stand-in has come back with him, so that what sticks in it is too deep by now.
void TakeOverWhatSticks(const SceneObject& standIn, const Ref<SceneObject>& body) {
  // A copy of the list, because a new parent takes each weapon out of the children while the loop
  // runs.
  const std::vector<SceneObject*> stuck(standIn.Children().begin(), standIn.Children().end());
  for (SceneObject* weapon : stuck) {
    weapon->SetParent(body);
    weapon->Move({0, 0, -DEPTH_SHIFT});
  }
}
}  // namespace

void BossScript::MoveBossNormalZ() {
  if (!isBossForward) return;
  // Sets the first depth instead of adding 5, so what moved a piece in depth meanwhile is undone
  // too.
  for (const auto& part : PartsOf(*this)) SetLocalZ(part->object, part->partOriginalPosition.z);
  if (offscreenCollider) {
    TakeOverWhatSticks(*offscreenCollider, body->object);
    offscreenCollider->SetActive(false);
  }
  isBossForward = false;
}

void BossScript::MoveBossCollidersForwardZ() {
  // Only the colliders move; the pieces and their pictures stay. No flag guards this, so each call
  // needs exactly one MoveBossCollidersNormalZ: two in a row would shift them by 10.
  for (const auto& part : PartsOf(*this)) ColliderOf(*part)->center.z -= DEPTH_SHIFT;
}

void BossScript::MoveBossCollidersNormalZ() {
  for (const auto& part : PartsOf(*this)) ColliderOf(*part)->center.z += DEPTH_SHIFT;
}

void BossScript::MakeLimbsLoose(bool iLoose) {
  if (!iLoose) {
    for (const Ref<BodyPart>& hand : {Ref<BodyPart>(leftHand), Ref<BodyPart>(rightHand)}) {
      // Before the joints are tightened, the hands are held still and set 2 to the left and right
      // of the body. A hand that had swung far round would otherwise be torn back by the narrower
      // limit.
      hand->ToggleRigidBodyKinematic(true);
      const float side = hand == leftHand ? -2 : 2;
      hand->SetBodyPartPosition(body->object->LocalPosition() + Vec3(side, 0, 0));
    }
  }
  for (const Ref<BodyPart>& hand : {Ref<BodyPart>(leftHand), Ref<BodyPart>(rightHand)}) {
    if (hand->bodyPartSevered) continue;
    // Loose hands may swing half a turn either way and have no collider, so they do not knock
    // against things.
    hand->object->Get<RagdollJoint>()->angularZLimit = iLoose ? 180.0f : 40.0f;
    hand->object->Get<Collider>()->SetEnabled(!iLoose);
  }
  if (!iLoose) {
    // Let go only now that limits and colliders are back in force.
    leftHand->ToggleRigidBodyKinematic(false);
    rightHand->ToggleRigidBodyKinematic(false);
  }
}

void BossScript::SetHidden(bool hidden) {
  isHidding = hidden;
  for (const auto& part : PartsOf(*this)) {
    part->ToggleBodyPartVisibility(!hidden);
    Ref<Collider> whole = part->object->Get<CapsuleCollider>();
    // The head has a collider of its own for the whole, in place of the capsule that the other
    // pieces use.
    if (part == head) whole = head->fullHeadCollider;
    // As a trigger it no longer blocks what touches it, so things pass through him while he hides.
    whole->isTrigger = hidden;
    if (!part->draggableObject) continue;
    part->draggableObject->ResetTouch();
    part->draggableObject->SetEnabled(!hidden);
  }
}

void BossScript::HideBoss() {
  SetHidden(true);
}
void BossScript::ShowBoss() {
  SetHidden(false);
}

void BossScript::MoveBossTo(const Vec3& pos) {
  // First of all, since the turn back needs him at the place where he was crushed.
  UncrushBoss();
  // Measured before anything moves. With the body at z = 1 and a goal of z = 3 it is 2, so a hand
  // at 0.5 goes to 2.5. All pieces land on the same x and y but keep their order in depth.
  const float depth = pos.z - body->object->Position().z;
  for (const auto& part : PartsOf(*this)) {
    if (part != body) part->object->SetPosition(AtDepth(pos, part->object->Position().z + depth));
  }
  body->object->SetPosition(pos);
}

void BossScript::SetBossVelocityTo(const Vec3& vel) {
  for (const auto& part : PartsOf(*this)) part->myRigidBody->velocity = vel;
}

void BossScript::DisableDragging() {
  for (const auto& part : PartsOf(*this)) {
    if (!part->draggableObject) continue;
    // A touch that is under way is dropped first, so that he does not stay on the finger.
    part->draggableObject->ResetTouch();
    part->draggableObject->SetDraggable(false, 0);
  }
}

void BossScript::EnableDragging() {
  for (const auto& part : PartsOf(*this)) {
    if (part->draggableObject) part->draggableObject->SetDraggable(true, 0);
  }
}

// The electric shock: bright copies of his pieces that blink over them.

Routine BossScript::BlinkElectrifiedPartsEnum(std::vector<Ref<Sprite>> sprites) {
  // A heal may take some of them away meanwhile.
  auto setAlpha = [&](float alpha) {
    for (const auto& sprite : sprites) {
      if (sprite) sprite->color = {1, 1, 1, alpha};
    }
  };
  // Blinks at least twice, about half a second, and then on while stillElectrifying is set. The
  // flag is read once a round, so a stop lets the current blink end.
  for (int blinks = 0; blinks < 2 || stillElectrifying; ++blinks) {
    co_await Seconds(0.14f);
    setAlpha(0.1f);
    co_await Seconds(0.09f);
    setAlpha(1);
  }
  for (const auto& sprite : sprites) {
    if (sprite) World::Destroy(sprite->object);
  }
}

Routine BossScript::PlayShockActionEnum() {
  struct Overlay {
    Ref<SceneObject> prefab;
    BodyPartType part;
  };
  const Overlay overlays[] = {
      {bossShockHeadPrefab, BodyPartType::Head},     {bossShockBodyPrefab, BodyPartType::Body},
      {bossShockHandPrefab, BodyPartType::LeftHand}, {bossShockHandPrefab, BodyPartType::RightHand},
      {bossShockFootPrefab, BodyPartType::LeftFoot}, {bossShockFootPrefab, BodyPartType::RightFoot}};
  std::vector<Ref<Sprite>> sprites;
  for (const auto& [prefab, type] : overlays) {
    const Ref<SceneObject> overlay = World::Copy(prefab);
    AttachGameObject(type, overlay);
    // Place, turn and size are set after attaching, for they count from the piece it hangs on.
    overlay->SetLocalPosition({0, 0, -0.1f});
    overlay->SetLocalRotation(Roll(0));
    // Both sides share one prefab, and the left one is flipped by a width of -1.
    const bool isMirrored = type == BodyPartType::LeftHand || type == BodyPartType::LeftFoot;
    overlay->SetLocalScale({isMirrored ? -1 : 1, 1, 1});
    sprites.push_back(overlay->Get<Sprite>());
  }
  StartRoutine("BlinkElectrifiedPartsEnum", BlinkElectrifiedPartsEnum(sprites));
  co_await Seconds(1);
}

void BossScript::PlayShockAction() {
  PlayShockAction(false);
}

void BossScript::PlayShockAction(bool iPlayUntilStopped) {
  if (bossDead || IsDrasticEffect()) return;
  // Set before the routine starts, because the blinking reads it to know when to end.
  stillElectrifying = iPlayUntilStopped;
  RestartRoutine("PlayShockActionEnum", PlayShockActionEnum());
}

void BossScript::PlayShockAction(float iDuration) {
  // A stop that is still due from an earlier shock would cut this one short: after a shock of 3
  // seconds, a new one begun at second 2 would end at second 3.
  CancelCalls("StopShockAction");
  PlayShockAction(true);
  CallLater(CALL(StopShockAction), iDuration);
}

void BossScript::StopShockAction() {
  // Only lowers the flag; the blinking routine removes the bright copies itself when its round is
  // over.
  stillElectrifying = false;
  actionTimer = nextRandomActionWait;
}

// The finisher: he is put together in the middle of the stage and stands there for it.

namespace {
Routine FinisherHealHelper(Ref<BossScript> boss, Vec3 healToPosition, float totalHealTime) {
  // The head gets most of the time and the other pieces gather round it afterwards: of 2 seconds,
  // 1.4 and 0.6.
  const float headTime = 0.7f * totalHealTime, restTime = 0.3f * totalHealTime;
  for (const auto& part : PartsOf(*boss)) part->HealOverTime(headTime);
  // Held by hand from here on, so that the physics does not pull against the movement.
  boss->head->ToggleRigidBodyKinematic(true);
  boss->head->SetBodyPartPositionOverTime(healToPosition, headTime);
  boss->head->SetBodyPartRotationOverTime(Vec3(0), headTime);
  co_await Seconds(headTime);

  for (const auto& part : PartsOf(*boss)) part->ToggleRigidBodyKinematic(true);
  // Read only now that the head has had its time to arrive, since the places of the other pieces
  // are offsets from it.
  const Vec3 center = boss->head->object->LocalPosition();
  auto pose = [&](const Ref<BodyPart>& part, const Vec3& offset, const Vec3& degrees) {
    part->SetBodyPartPositionOverTime(center + offset, restTime);
    part->SetBodyPartRotationOverTime(degrees, restTime);
  };
  pose(boss->body, boss->bodyPositionForFatality, boss->bodyRotationForFatality);
  pose(boss->leftHand, boss->leftHandPositionForFatality, boss->leftHandRotationForFatality);
  pose(boss->leftFoot, boss->leftFootPositionForFatality, boss->leftFootRotationForFatality);
  pose(boss->rightHand, boss->rightHandPositionForFatality, boss->rightHandRotationForFatality);
  pose(boss->rightFoot, boss->rightFootPositionForFatality, boss->rightFootRotationForFatality);
}
}  // namespace

void BossScript::BeginFinisher() {
  UncrushBoss();
  isDoingFinisher = isInFilm = true;
  if (bossBubble) bossBubble->FadeOutText();
  // A dead boss keeps his state; a living one drops what he was doing.
  if (bossActionMachine && !bossDead)
    bossActionMachine->SwitchToState(bossActionMachine->defaultActionStateID);
}

void BossScript::PerformBossFinisherHeal(const Vec3& healToPosition, float totalHealTime) {
  StartRoutine("FinisherHealHelper",
               FinisherHealHelper(this, object->PointToLocal(healToPosition), totalHealTime));
}

void BossScript::PerformFinisherBossDissapear() {
  for (const auto& part : PartsOf(*this)) {
    part->ToggleBodyPartVisibility(false);
    // Unseen pieces must not be hit either. PerformFinisherCleanUp turns both back on.
    part->myRigidBody->detectCollisions = false;
  }
}

void BossScript::PerformFinisherCleanUp() {
  isDoingFinisher = false;
  for (const auto& part : PartsOf(*this)) {
    part->ToggleBodyPartVisibility(true);
    part->myRigidBody->detectCollisions = true;
    // Gives the pieces back to the physics after the finisher healer had held them.
    part->ToggleRigidBodyKinematic(false);
  }
}
