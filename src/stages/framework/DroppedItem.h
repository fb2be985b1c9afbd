// A collectible on the stage: it can be tapped, collects itself after a while, flies to its counter and is
// paid there, exactly once.
#pragma once
#include "core/VNConst.h"
#include "platform/Platform.h"
#include "platform/physics/Physics.h"
#include "stages/framework/StageEnums.h"

struct OwedRewards;
enum class WeaponPartID;

class DroppedItem : public Component {
 public:
  float autoCollectTime = 10;
  float touchCollectRadius = 3;  // compared with the squared distance
  float flySpeed = 10;
  float flyTimeout = 5;
  float forceCollectTime = 15;  // paid by then, whatever it is doing
  TEMPLATE_FIELDS(Component, autoCollectTime, touchCollectRadius, flySpeed, flyTimeout, forceCollectTime)

  static void TouchAll(const Vec3& touchPosition);
  static void CollectAllItemsNow();
  static void PayAll();
  static void AddAllTo(OwedRewards& owed);
  virtual void AddTo(OwedRewards& owed, int count) const = 0;  // so many of its kind

  virtual void Initialize(const Vec3& startingPosition, int containedCount);
  virtual void CollectNow() { ItemTouched(object->Position()); }
  virtual void ItemCollecting();
  virtual void ItemTouched(const Vec3& touchPosition);
  bool IsCollecting() const { return collecting; }  // on its way to the player
  void OffScreenCheck();
  void Collected();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  virtual Collectible kind() const = 0;
  virtual void ItemCollected() = 0;             // pays; the object goes by itself
  virtual float minX() const { return -7.5f; }  // of the launch velocity; so the next
  virtual float maxX() const { return 7.5f; }
  virtual float minY() const { return 20; }
  virtual float maxY() const { return 30; }

  Ref<SceneObject> itemCounterTransform() const;
  bool IsWithinReach(const Vec3& touchPosition) const;
  Vec2 WayToCounter() const;
  void UpdateVelocity();
  void PayOnce();
  void KeepFor(float seconds) { autoCollectTimer = forceCollectTimer = seconds; }

  bool collecting = false;
  int containedCount = 0;
  Ref<Rigidbody> rigidBody;
  float autoCollectTimer = 0;

 private:
  float forceCollectTimer = 0;
  bool isPaid = false;  // arrival, time-out and collect-all can fall into one frame
};

class DroppedCoin : public DroppedItem {
 public:
  void AddTo(OwedRewards& owed, int count) const override;

 protected:
  Collectible kind() const override { return Collectible::Coin; }
  void ItemCollected() override;
};

class DroppedDiamond : public DroppedItem {
 public:
  void AddTo(OwedRewards& owed, int count) const override;

 protected:
  Collectible kind() const override { return Collectible::Diamond; }
  void ItemCollected() override;
};

class DroppedHeart : public DroppedItem {
 public:
  void AddTo(OwedRewards& owed, int count) const override;

 protected:
  Collectible kind() const override { return Collectible::Heart; }
  void ItemCollected() override;
};

// It was counted when it was won.
class DroppedTrophy : public DroppedItem {
 public:
  void AddTo(OwedRewards&, int) const override {}

 protected:
  Collectible kind() const override { return Collectible::Trophy; }
  void ItemCollected() override {}
};

// A capsule that opens to show the weapon part in it.
class GotchaBall : public DroppedItem {
 public:
  Ref<Sprite> ballSprite, partSprite;
  float autoCollectPartTime = 5;
  TEMPLATE_FIELDS(DroppedItem, ballSprite, partSprite, autoCollectPartTime)

  void AddTo(OwedRewards& owed, int count) const override;
  void Initialize(const Vec3& startingPosition, int containedCount) override;
  void Initialize(const Vec3& startingPosition, int containedCount, WeaponPartID droppedPart);
  void CollectNow() override { PayOnce(); }
  void ItemCollecting() override;
  void ItemTouched(const Vec3& touchPosition) override;
  void OnFrame() override;

 protected:
  Collectible kind() const override { return Collectible::WeaponPart; }
  void ItemCollected() override;

 private:
  void Open();
  void FlyPart();

  WeaponPartID droppedPart{};
  float autoCollectPartTimer = 0;
  bool ballToMiddle = false;
  bool ballOpened = false;
};
