/*
 * Carries a collectible from its launch on the stage to its payment. An item is thrown by
 * Initialize, waits for a tap or its timer, flies to its counter once ItemCollecting has run, and
 * ends in PayOnce, whichever of arrival, time-out or PayAll comes first. Live items are kept in
 * allItems, so the static methods can touch, pay or add up what is on the stage. GotchaBall puts a
 * phase of its own before the flight: it moves to the middle, opens, and then sends its part off.
 */
#include "stages/framework/DroppedItem.h"

#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(DroppedCoin);
REGISTER_COMPONENT(DroppedDiamond);
REGISTER_COMPONENT(DroppedHeart);
REGISTER_COMPONENT(DroppedTrophy);
REGISTER_COMPONENT(GotchaBall);

namespace {
constexpr float OFF_SCREEN_DISTANCE_SQUARED = 300;
constexpr float OPENING_TIME = 1.5f;

std::vector<Ref<DroppedItem>> allItems;  // every live one

// Later items may come while the earlier ones are paid.
template <class Code>
void ForEachItem(Code code) {
  std::erase_if(allItems, [](const auto& item) { return !item; });
  // OnCreate adds to allItems, which would invalidate iterators over it, so the loop walks a copy;
  // items that appear meanwhile wait for the next call.
  for (const auto& item : std::vector(allItems)) {
    if (CanReceive(item)) code(*item);
  }
}
}  // namespace

void DroppedItem::TouchAll(const Vec3& touchPosition) {
  ForEachItem([&](DroppedItem& item) { item.ItemTouched(touchPosition); });
}
void DroppedItem::CollectAllItemsNow() {
  ForEachItem([](DroppedItem& item) { item.CollectNow(); });
}
void DroppedItem::PayAll() {
  ForEachItem([](DroppedItem& item) { item.PayOnce(); });
}

void DroppedItem::AddAllTo(OwedRewards& owed) {
  ForEachItem([&](DroppedItem& item) { item.AddTo(owed, item.containedCount); });
}

void DroppedItem::OnCreate() {
  rigidBody = object->Get<Rigidbody>();
  allItems.push_back(this);
}

void DroppedItem::OnFirstFrame() {
  StageController::instance()->itemDroppedDelegate(kind());
}

Ref<SceneObject> DroppedItem::itemCounterTransform() const {
  return StageController::instance()->counters[kind()];
}

void DroppedItem::Initialize(const Vec3& startingPosition, int count) {
  object->SetPosition(startingPosition);
  containedCount = count;
  rigidBody->velocity = {Random::Range(minX(), maxX()), Random::Range(minY(), maxY()), 0};
  autoCollectTimer = autoCollectTime;
  forceCollectTimer = forceCollectTime;
  CallLater(CALL(OffScreenCheck), 3);
}

void DroppedItem::OffScreenCheck() {
  const Vec3 place = object->Position();
  // The limit of 300 is a squared distance, so an item more than about 17.3 units from the origin
  // is put back there.
  if (object->IsActive() && glm::dot(place, place) > OFF_SCREEN_DISTANCE_SQUARED)
    object->SetPosition(Vec3(0));
}

void DroppedItem::OnFrame() {
  if (!collecting) {
    autoCollectTimer -= Clock::FrameTime();
    if (autoCollectTimer <= 0) ItemCollecting();
  }
  // This timer also runs during the flight. With the default times an untouched item sets off
  // after 10 seconds and is paid after 15, even if it has not arrived.
  forceCollectTimer -= Clock::FrameTime();
  if (forceCollectTimer <= 0) PayOnce();
}

bool DroppedItem::IsWithinReach(const Vec3& touchPosition) const {
  const Vec2 away(object->Position() - touchPosition);
  return glm::dot(away, away) <= touchCollectRadius;
}

void DroppedItem::ItemTouched(const Vec3& touchPosition) {
  if (!collecting && IsWithinReach(touchPosition)) ItemCollecting();
}

void DroppedItem::ItemCollecting() {
  // A check still pending would throw an item in flight back to the origin.
  CancelCalls("OffScreenCheck");
  collecting = true;
  object->Get<Collider>()->isTrigger = true;
  rigidBody->useGravity = false;
  Vec3 place = object->Position();
  // The item takes the counter's depth, as the velocity steers it in x and y alone and the two
  // colliders have to meet.
  place.z = itemCounterTransform()->Position().z;
  object->SetPosition(place);
  UpdateVelocity();
  CallLater(CALL(Collected), flyTimeout);
  StageController::instance()->itemCollectingDelegate(kind());
}

Vec2 DroppedItem::WayToCounter() const {
  return Vec2(itemCounterTransform()->Position() - object->Position());
}

void DroppedItem::UpdateVelocity() {
  rigidBody->velocity = Vec3(Normalized(WayToCounter()) * flySpeed, 0);
}

// A hidden counter cannot be touched, as during a finisher.
void DroppedItem::OnPhysicsStep() {
  if (!collecting) return;
  // With less than one step left the item would overshoot and turn back, so it counts as arrived.
  if (glm::length(WayToCounter()) < flySpeed * Clock::PHYSICS_STEP) return Collected();
  UpdateVelocity();
}

void DroppedItem::OnTriggerEnter(Collider& other) {
  if (collecting && other.object == itemCounterTransform()) Collected();
}

void DroppedItem::Collected() {
  collecting = false;
  PayOnce();
}

void DroppedItem::PayOnce() {
  if (isPaid) return;
  // Set before anything is paid, so that a listener that leads back here, through PayAll for
  // instance, cannot pay the item twice.
  isPaid = true;
  ItemCollected();
  StageController::instance()->itemCollectedDelegate(kind());
  World::Destroy(object);
}

// The count is a parameter because StageController also asks prefabs, on behalf of items that have
// yet to drop.
void DroppedCoin::AddTo(OwedRewards& owed, int count) const {
  owed.gold += count;
}

void DroppedCoin::ItemCollected() {
  StageController::instance()->Chime(SoundEnum::Impact13);
  PlayerModel::instance()->AddGold(containedCount);
}

void DroppedDiamond::AddTo(OwedRewards& owed, int count) const {
  owed.diamonds += count;
}

void DroppedDiamond::ItemCollected() {
  StageController::instance()->Chime(SoundEnum::Impact16);
  PlayerModel::instance()->AddDiamond(containedCount);
}

void DroppedHeart::AddTo(OwedRewards& owed, int count) const {
  owed.hearts += count;
}

void DroppedHeart::ItemCollected() {
  StageController::instance()->Chime(SoundEnum::Impact14);
  PlayerModel::instance()->AddHeart(containedCount);
}

void GotchaBall::AddTo(OwedRewards& owed, int count) const {
  owed.weaponParts += count;
}

void GotchaBall::Initialize(const Vec3& startingPosition, int count) {
  Initialize(startingPosition, count, WeaponWorkshop::instance()->GetRandomDroppedWeaponPart(-1));
}

void GotchaBall::Initialize(const Vec3& startingPosition, int count, WeaponPartID part) {
  // Parts are for players who can assemble weapons.
  if (PlayerModel::instance()->level < ServerVarsModel::levelBeforePartsDrops) World::Destroy(object);
  DroppedItem::Initialize(startingPosition, count);
  droppedPart = part;
}

// While the ball moves to the middle neither branch applies; the second countdown starts once Open
// has set ballOpened.
void GotchaBall::OnFrame() {
  if (!collecting && !ballToMiddle) {
    autoCollectTimer -= Clock::FrameTime();
    if (autoCollectTimer <= 0) ItemCollecting();
  } else if (ballOpened) {
    autoCollectPartTimer -= Clock::FrameTime();
    if (autoCollectPartTimer <= 0) FlyPart();
  }
}

void GotchaBall::ItemTouched(const Vec3& touchPosition) {
  if (!IsWithinReach(touchPosition)) return;
  if (ballOpened) {
    FlyPart();
  } else if (!ballToMiddle && !collecting) {
    ItemCollecting();
  }
}

// The flag collecting stays false here, which keeps the inherited steering and arrival checks off
// until FlyPart. The body is kinematic so that the tweens move it, not physics.
void GotchaBall::ItemCollecting() {
  ballToMiddle = true;
  autoCollectPartTimer = autoCollectPartTime;
  object->Get<Collider>()->isTrigger = true;
  rigidBody->useGravity = false;
  rigidBody->isKinematic = true;
  Tween::MoveTo(object, {0, 0, VNConst::ON_CAMERA_Z},
                {.duration = OPENING_TIME, .onEnd = [this] { Open(); }});
  Tween::TurnTo(object, Vec3(0), {OPENING_TIME});
  Tween::ScaleTo(ballSprite->object, Vec3(1), {OPENING_TIME});
}

void GotchaBall::Open() {
  ballSprite->SetSprite("gotchaBallOpen");
  partSprite->SetSprite("weaponPart" + ToName(droppedPart));
  partSprite->object->SetActive(true);
  ballOpened = true;
}

// The body leaves kinematic mode first, because the flight works through its velocity. The call
// names the base class, since the ball's own ItemCollecting would start the opening again.
void GotchaBall::FlyPart() {
  ballOpened = false;
  rigidBody->isKinematic = false;
  ballSprite->visible = false;
  DroppedItem::ItemCollecting();
}

void GotchaBall::ItemCollected() {
  WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(droppedPart, 1);
}
