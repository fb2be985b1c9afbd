// The portal gun. The two portals that stand carry the boss from one to the other.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/GunWeaponScript.h"

// Its lights come on one after another while the finger is down.
class PortalWeaponManager : public GunWeaponManager {
 public:
  float chargeTime = 0.5f;  // for each light
  std::vector<Ref<SceneObject>> charges;
  std::shared_ptr<SoundClip> chargingSound;
  TEMPLATE_FIELDS(GunWeaponManager, chargeTime, charges, chargingSound)

  void OnCreate() override {
    GunWeaponManager::OnCreate();
    Discharge();
  }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    if (touchType == TouchType::Began) Discharge();
    if (touchType != TouchType::Moved) return;
    currentChargeTime -= Clock::FrameTime();
    if (currentChargeTime > 0) return;
    Charge();
    currentChargeTime += chargeTime;
  }

 private:
  void Discharge() {
    currentChargeTime = chargeTime;
    currentChargeCount = 0;
    for (const auto& light : charges) light->SetActive(false);
  }
  void Charge() {
    if (currentChargeCount == charges.size()) return Discharge();
    if (currentChargeCount == 0) AudioController::instance()->PlayWeaponSound(chargingSound, object, 1);
    charges[currentChargeCount++]->SetActive(true);
  }

  float currentChargeTime = 0;  // until the next light
  size_t currentChargeCount = 0;
};
REGISTER_COMPONENT(PortalWeaponManager);

// A portal. It flies like a bullet, lies flat on the wall that it meets, and stands until two newer ones do.
class PortalWeaponScript : public GunWeaponScript {
 public:
  Ref<SceneObject> spawnPoint;            // where one comes out, just off its face
  Ref<SceneObject> portalPSH, portalPSV;  // the burst of a passage, on floor or ceiling and on a side wall
  Ref<SceneObject> psHor, psVer;          // its lasting look, likewise
  std::shared_ptr<SoundClip> portaling;
  TEMPLATE_FIELDS(GunWeaponScript, spawnPoint, portalPSH, portalPSV, psHor, psVer, portaling)

  // The one that stands, or will stand, beside this one.
  Ref<PortalWeaponScript> GetOtherPortal() const {
    return portals[attacedToWall ? 1 - portalNum : portalCounter];
  }
  void LineUpWithWall(const Vec3& size, const Vec3& pos);
  void BeforeDestroy();  // shrinks away

  void InitWeapon(int level) override;
  void OnContactStart(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void DestroyWeapon() override;

 private:
  // The two that stand, and the place that was taken last.
  static inline Ref<PortalWeaponScript> portals[2];
  static inline int portalCounter = 0;

  bool IsTooNear(const Ref<PortalWeaponScript>& other) const {
    constexpr float ROOM = 0.9f;
    return other && glm::distance(other->object->Position(), object->Position()) < ROOM;
  }
  // On tablets the walls go on behind the display's band.
  void StayBelow(float top) {
    const Vec3 place = object->Position();
    object->SetPosition({place.x, std::min(place.y, top), place.z});
  }
  void Settle() {
    object->Get<Rigidbody>()->isKinematic = true;
    collider->isTrigger = true;
  }
  void PlaySound() { AudioController::instance()->PlaySound(portaling, object->Position(), 1); }
  void PlayPortalPS() {
    const Ref<SceneObject> burst = onWall ? portalPSV : portalPSH;
    if (burst) World::Copy(burst, object->Position());
  }
  Routine SizeToOne();
  Routine DestroyEnum();
  Routine GoInToPortal(Ref<BossScript> boss);
  Vec3 ComeOutOfPortal(const Vec3& velocity, const PortalWeaponScript& exit) const;

  bool isPortaling = false;  // busy: it takes nobody in
  bool attacedToWall = false;
  bool onWall = false;  // a side wall
  int portalNum = 0;    // its place among the two
};
REGISTER_COMPONENT(PortalWeaponScript);

void PortalWeaponScript::InitWeapon(int level) {
  GunWeaponScript::InitWeapon(level);
  psHor->SetActive(false);
  psVer->SetActive(false);
  StartRoutine("SizeToOne", SizeToOne());
}

Routine PortalWeaponScript::SizeToOne() {
  constexpr float GROWTH = 10;  // a second, in a second
  float size = 0.01f;
  for (float speed = 1; size < 1; speed += GROWTH * Clock::FrameTime()) {
    object->SetLocalScale(Vec3(size));
    co_await NextFrame();
    size += speed * Clock::FrameTime();
  }
  object->SetLocalScale(Vec3(1));
}

void PortalWeaponScript::BeforeDestroy() {
  if (std::exchange(isPortaling, true)) return;
  StopRoutine("SizeToOne");
  StartRoutine("DestroyEnum", DestroyEnum());
}

Routine PortalWeaponScript::DestroyEnum() {
  constexpr float SHRINKING = 10;  // a second
  PlaySound();
  for (float size = object->LocalScale().x; size > 0.1f; size -= SHRINKING * Clock::FrameTime()) {
    object->SetLocalScale(Vec3(size));
    co_await NextFrame();
  }
  DestroyWeapon();
}

void PortalWeaponScript::OnContactStart(const Contact& contact) {
  if (isDestroyed || isPortaling || attacedToWall) return;
  GunWeaponScript::OnContactStart(contact);
  const auto wall = contact.other.As<BoxCollider>();
  Settle();
  StayBelow(StageScript::VisibleTop());
  if (wall && wall->object->tag == VNConst::TAG_WALL && !IsTooNear(GetOtherPortal())) {
    LineUpWithWall(wall->WorldBounds().Size(), wall->WorldBounds().Center());
  } else {
    BeforeDestroy();
  }
}

// Its own top points into the wall.
void PortalWeaponScript::LineUpWithWall(const Vec3& size, const Vec3& pos) {
  onWall = size.x < size.y;
  object->SetRotation(PlaneTurn(onWall ? Vec3(pos.x, 0, 0) : Vec3(0, pos.y, 0)));
  (onWall ? psVer : psHor)->SetActive(true);
  portalCounter = portalNum = 1 - portalCounter;
  attacedToWall = true;
  if (const auto older = std::exchange(portals[portalNum], this)) older->DestroyWeapon();
}

void PortalWeaponScript::DestroyWeapon() {
  for (auto& standing : portals) {
    if (standing == this) standing = nullptr;
  }
  GunWeaponScript::DestroyWeapon();
}

void PortalWeaponScript::OnTriggerEnter(Collider& other) {
  if (isPortaling || isDestroyed || other.object->tag != VNConst::TAG_BODY_PART) return;
  const Ref<BossScript> boss = other.object->Get<BodyPart>()->bossScript;
  if (!boss || boss->IsDead() || boss->IsBeingDragged()) return;
  SendBossDamage(boss->head, 1, 1, BossActionStateID::Ouch);
  if (!attacedToWall || !GetOtherPortal() || boss->IsDead()) return;
  isPortaling = true;
  PlaySound();
  PlayPortalPS();
  StartRoutine("GoInToPortal", GoInToPortal(boss));
}

Routine PortalWeaponScript::GoInToPortal(Ref<BossScript> boss) {
  constexpr float HIS_SIZE = 1.5f;  // from his middle to his head
  const Vec3 velocity = boss->body->myRigidBody->velocity;
  co_await NextFrame();
  const Ref<PortalWeaponScript> exit = GetOtherPortal();
  if (boss && exit) {
    exit->isPortaling = true;
    exit->PlayPortalPS();
    const Vec3 place = exit->spawnPoint->Position();
    const float highest = StageScript::VisibleTop() - HIS_SIZE;
    boss->MoveBossTo({place.x, std::min(place.y, highest), boss->object->Position().z});
    co_await NextFrame();
    if (boss && exit) boss->SetBossVelocityTo(ComeOutOfPortal(velocity, *exit));
  }
  isPortaling = false;
  co_await Seconds(0.5f);  // until he is well away from it
  if (exit) exit->isPortaling = false;
}

// What went into this wall comes out of the other one. What went along this wall goes on only along a
// parallel one.
Vec3 PortalWeaponScript::ComeOutOfPortal(const Vec3& velocity, const PortalWeaponScript& exit) const {
  const float speedIn = glm::dot(velocity, object->Up());
  const Vec3 along = velocity - object->Up() * speedIn;
  return (exit.onWall == onWall ? along : Vec3(0)) - exit.object->Up() * speedIn;
}
