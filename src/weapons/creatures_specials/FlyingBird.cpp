// A bird that is its own catapult: the finger stretches its neck, and off it goes.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AutoDestroyObject.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// The bird in the air. It turns along its flight until the first contact, and from then on physics
// alone moves it. The manager sets `birdSwiped` at launch, before anything can be hit.
class FlyingBirdWeaponScript : public WeaponScript {
 public:
  float rotationSpeed = 100;
  float newDestroyTime = 10;  // of what it breaks into
  Ref<SceneObject> birdHead, birdBody;
  TEMPLATE_FIELDS(WeaponScript, rotationSpeed, newDestroyTime, birdHead, birdBody)

  bool birdSwiped = false;  // launched by a stretch; any other flies for fun and hurts nobody

  void OnFrame() override {
    if (!collided) rotateBird();
    WeaponScript::OnFrame();
    if (object->Position().y < -20 && !isDestroyed) DestroyWeapon();
  }
  void OnContactStart(const Contact& contact) override {
    collided = true;
    // A bird that was not stretched stops steering on contact too, but the contact does not reach
    // the base class.
    if (!birdSwiped) return;
    WeaponScript::OnContactStart(contact);
    if (IsHardHitOnBoss(contact)) completeObjective();
  }

  virtual void rotateBird() {
    const Vec3 velocity = object->Get<Rigidbody>()->velocity;
    // Without speed there is no direction to turn to.
    if (velocity == Vec3(0)) return;
    object->SetRotation(Slerp(object->Rotation(), PlaneTurn(velocity), Clock::FrameTime() * rotationSpeed));
  }
  // It was only stuck together.
  virtual void completeObjective() {
    for (const auto& part : {birdBody, birdHead}) {
      // Freed before the bird is destroyed below, or they would go with it. Each takes over the
      // bird's velocity, so that the pieces fly on.
      part->SetParent(nullptr);
      part->Get<CapsuleCollider>()->SetEnabled(true);
      part->Get<Rigidbody>()->isKinematic = false;
      part->Get<Rigidbody>()->velocity = object->Get<Rigidbody>()->velocity;
      part->Add<AutoDestroyObject>()->destroyTime = newDestroyTime;
    }
    World::Destroy(object);
  }

 private:
  bool collided = false;
};
REGISTER_COMPONENT(FlyingBirdWeaponScript);

// Shows a bird under the finger, its head where the finger came down.
class FlyingBirdWeaponManager : public WeaponManager {
 public:
  static constexpr float MAX_MAGNITUDE = 5;  // of a stretch

  Ref<SceneObject> birdHead, birdNeck, birdBody;
  TEMPLATE_FIELDS(WeaponManager, birdHead, birdNeck, birdBody)

  void OnFirstFrame() override {
    // The pose at rest, to which TakeBird returns after each stretch.
    bodyLocalPosition = birdBody->LocalPosition();
    neckLocalPosition = birdNeck->LocalPosition();
    neckLocalScale = birdNeck->LocalScale();
    headRadius = object->Get<SphereCollider>()->radius;
    bodyLength = birdBody->Get<CapsuleCollider>()->height;
    neckLength = birdNeck->Get<CapsuleCollider>()->height;
  }
  void TouchAction(Ref<TouchableObject>, int, TouchType iTouchType, const Vec3& position) override {
    // While one touch holds the bird, another that begins is ignored.
    if (iTouchType == TouchType::Began && !touchingScreen) {
      TakeBird(position);
    } else if (iTouchType == TouchType::Moved && touchingScreen) {
      RotateAndStretchBird(object->Position(), position);
    } else if (iTouchType == TouchType::Ended && touchingScreen) {
      LetBirdGo(position);
    }
  }

  virtual void RotateBird(const Vec3& aimVector) {
    if (aimVector != Vec3(0)) object->SetRotation(PlaneTurnUpsideDown(aimVector));
  }
  virtual void RotateAndStretchBird(const Vec3& iBeganPos, const Vec3& iEndedPos) {
    object->SetPosition(iBeganPos);
    const Vec3 end = AtDepth(iEndedPos, iBeganPos.z), way = end - iBeganPos;
    // Turned before the parts are placed, because PutAlong relies on the local y axis lying along
    // the pull.
    RotateBird(way);
    const float stretch = glm::length(way);
    // Nearer than this the body would sit in the head, and further out it keeps its last pose.
    // With a head radius of 0.5 and a body of 1, stretches between 1 and 5 count, and these alone
    // mark the bird as swiped.
    if (stretch <= headRadius + 0.5f * bodyLength || stretch >= MAX_MAGNITUDE) return;
    birdSwiped = true;
    PutAlong(birdBody, end, bodyLocalPosition);
    PutAlong(birdNeck, (end + iBeganPos) * 0.5f, neckLocalPosition);
    // A neck of length 2 under a stretch of 4 gets a scale of 3.
    birdNeck->SetLocalScale({1, 1.5f * stretch / neckLength, 1});
  }

 private:
  void TakeBird(const Vec3& position) {
    touchingScreen = true;
    birdSwiped = false;
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    object->SetPosition(AtDepth(position, VNConst::WEAPON_Z));
    birdBody->SetLocalPosition(bodyLocalPosition);
    birdNeck->SetLocalPosition(neckLocalPosition);
    birdNeck->SetLocalScale(neckLocalScale);
    // Points from the boss to the finger, the same sense as a pull away from him.
    if (boss) RotateBird(Normalized(position - boss->head->object->Position()));
  }
  void LetBirdGo(const Vec3& position) {
    // Both are read before the bird goes off screen. The way leads from body to head, against the
    // pull: a body drawn 3 down gives 3 up.
    const Vec3 launchPoint = birdHead->Position();
    const Vec3 way = object->Position() - birdBody->Position();
    touchingScreen = false;
    object->SetPosition(VNConst::POS_OFF_SCREEN);
    Ref<FlyingBirdWeaponScript> bird =
        CreateWeapon(launchPoint, autoAim ? PlaneTurn(way) : Roll(0)).As<FlyingBirdWeaponScript>();
    if (!bird) return;
    // Measured from the head at release, so a finger that has come back to the head counts as a
    // tap as well. Such a bird goes up, leaning a little to one side.
    if (glm::distance(Vec2(launchPoint), Vec2(position)) < 0.5f) {  // a tap
      bird->object->Get<Rigidbody>()->velocity = Vec3(0);
      LaunchWeapon(bird, {-Random::Range(-0.25f, 0.25f), 1, 0});
    } else {
      LaunchWeapon(bird, way);
    }
  }
  void LaunchWeapon(Ref<FlyingBirdWeaponScript> bird, const Vec3& iLaunchVector) {
    bird->birdSwiped = birdSwiped;
    const float length = glm::length(iLaunchVector);
    // So that short ones fly, too.
    const float boost = length > 0.01f ? -std::log10(length / MAX_MAGNITUDE) : 0;
    // A full stretch of 5 gets no boost, one of 2.5 gets 0.3 * 400 = 120 on top, and one of 0.5
    // gets 400. As an acceleration, the push does not depend on the bird's mass.
    bird->object->Get<Rigidbody>()->AddForce(
        Normalized(iLaunchVector) * (minimumLaunchForce * length + 400 * boost), ForceMode::Acceleration);
    bird->object->SetRotation(length > 0 ? PlaneTurn(iLaunchVector) : object->Rotation());
  }
  // Only its distance from the head changes.
  static void PutAlong(const Ref<SceneObject>& part, const Vec3& place, const Vec3& rest) {
    part->SetPosition(place);
    // Comes after SetPosition, since it keeps the local y that resulted from it and puts x and z
    // back to rest.
    part->SetLocalPosition({rest.x, part->LocalPosition().y, rest.z});
  }

  bool touchingScreen = false;
  bool birdSwiped = false;  // by the present touch
  float headRadius = 0, bodyLength = 0, neckLength = 0;
  Vec3 bodyLocalPosition{0}, neckLocalPosition{0}, neckLocalScale{1};
};
REGISTER_COMPONENT(FlyingBirdWeaponManager);
