/*
 * Flies a drone on a straight, swaying line from one side of the view to the other with a sleeping
 * weapon below it. InitWeapon settles path and times, and FlyOn works out each position from the
 * clock until DropPackage wakes the parcel and lets it go. ShootDown ends the steering and leaves
 * the drone to physics until a new end time.
 */
#include "weapons/creatures_specials/DroneWeaponScript.h"

#include "core/AudioController.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/guns/FPSGun.h"

REGISTER_COMPONENT(DroneWeaponScript);

void DroneWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  startTime = Clock::Time();
  duration = Random::Range(2.5f, 3.0f);
  endTime = startTime + duration;
  sinAmp = Random::Range(0.1f, 0.2f);
  sinPeriod = Random::Range(4.0f, 6.0f);
  direction = Random::Chance(0.5) ? 1 : -1;
  const Vec3 place = object->Position();
  // Read before the drone is moved to its start, because the touched place is known from its
  // position alone.
  dropX = place.x;
  object->Get<Rigidbody>()->isKinematic = true;
  const Ref<Camera> camera = Camera::Main();
  const float outside = 2 + camera->Reach();
  // With the camera at 0, a reach of 8 and a flight to the right, it goes from -10 to 10.
  startPos = {camera->object->Position().x - static_cast<float>(direction) * outside,
              StageScript::VisibleTop() * Random::Range(0.5f, 0.7f), place.z};
  endPos = {-startPos.x, startPos.y, place.z};
  AttachPackage(World::Copy(Random::Pick(allPackages), VNConst::POS_OFF_SCREEN, Roll(0)));
  object->SetPosition(startPos);
}

namespace {
// The weapon in a parcel sleeps, and meets nothing.
void SetAwake(const SceneObject& parcel, bool isAwake) {
  if (Ref<WeaponScript> content = parcel.Get<WeaponScript>()) content->SetEnabled(isAwake);
  if (Ref<Rigidbody> body = parcel.Get<Rigidbody>()) {
    body->isKinematic = !isAwake;
    body->detectCollisions = isAwake;
  }
  if (Ref<Collider> skin = parcel.Get<Collider>()) skin->SetEnabled(isAwake);
}
}  // namespace

void DroneWeaponScript::AttachPackage(Ref<SceneObject> newPackage) {
  if (!newPackage) return;
  package = newPackage;
  packageDropped = false;
  SetAwake(*package, false);
  package->SetParent(object);
  package->SetLocalPosition({0, -0.2f, 0.1f});
}

void DroneWeaponScript::DropPackage() {
  if (!package) return;
  SetAwake(*package, true);
  package->SetParent(nullptr);
  LetLoose(package, weaponLevel);  // only now a fuse is lit
  packageDropped = true;
}

void DroneWeaponScript::OnFrame() {
  WeaponScript::OnFrame();
  if (!shotDown) FlyOn();
  if (Clock::Time() > endTime) DestroyWeapon();
}

void DroneWeaponScript::FlyOn() {
  Vec3 place = Lerp(startPos, endPos, Progress(Clock::Time() - startTime, duration));
  place.y += std::sin(Clock::Time() * sinPeriod) * sinAmp;
  object->SetPosition(place);
  // Compares by side, since a frame can carry the drone past the exact spot. Once shot down, it no
  // longer gets here.
  if (!packageDropped && (direction > 0 ? dropX <= place.x : dropX >= place.x)) DropPackage();
}

void DroneWeaponScript::OnTriggerEnter(Collider& other) {
  if (other.object->Get<GunWeaponScript>() || other.object->Get<FPSGunWeaponScript>()) ShootDown();
}

void DroneWeaponScript::ShootDown() {
  ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objDroneShot, 1);
  // Replaces the end of the flight, which might otherwise cut the fall short.
  endTime = Clock::Time() + 5;
  const Ref<Rigidbody> body = object->Get<Rigidbody>();
  // Has to be off before the torque, as a kinematic body ignores forces.
  body->isKinematic = false;
  body->AddTorque({0, 0, 100}, ForceMode::Force);
  shotDown = true;
  AudioController::instance()->PlaySound(SoundEnum::Impact17, 1);
}
