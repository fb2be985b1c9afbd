// Everything in the sky hovers. Who flings up an island that shakes wakes a larger one, which comes down on
// the boss.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

// Something that rises and sinks back without end.
struct Stage26FloatingObject {
  Ref<SceneObject> gameObject;
  // The rest position. Stage26FloatingIslands fills it in when the feature is enabled; Hover
  // itself starts from wherever the object is and doesn't read it.
  Vec3 localPosition{0};
  float hoverYMagnitude = 0.3f;
  float hoverInterval = 4;  // seconds up and down
  RECORD_FIELDS(gameObject, hoverYMagnitude, hoverInterval)

  void Hover() const {
    // The range is measured from the current height, so a call halfway through a hover would lift
    // the whole range. From y = 2 with the default values it swings between 2 and 2.3, two seconds
    // each way.
    const float height = gameObject->LocalPosition().y + hoverYMagnitude;
    Tween::MoveAxisTo(gameObject, 1, height, {.duration = hoverInterval / 2, .legs = 0});
  }
};

// Sets the shield hovering once and starts the clouds. Each cloud then renews itself through the
// end callback of FloatCloud, so nothing has to run per frame.
class Stage26Script : public Component {
 public:
  Stage26FloatingObject mainPlatformShield;
  std::vector<Ref<SceneObject>> clouds;
  float cloudMinY = 0, cloudMaxY = 3;
  float cloudMinXSpeed = 0.4f, cloudMaxXSpeed = 1;
  float borderX = 12;  // where clouds come from and go to
  float cloudWaitMin = 0, cloudWaitMax = 10;
  TEMPLATE_FIELDS(Component, mainPlatformShield, clouds, cloudMinY, cloudMaxY, cloudMinXSpeed, cloudMaxXSpeed,
                  borderX, cloudWaitMin, cloudWaitMax)

  void OnFirstFrame() override {
    mainPlatformShield.Hover();
    for (const auto& cloud : clouds) FloatCloud(cloud);
  }

 private:
  void FloatCloud(const Ref<SceneObject>& cloud) {
    const float start = Random::Chance(0.5) ? borderX : -borderX;
    const float speed = Random::Range(cloudMinXSpeed, cloudMaxXSpeed);
    cloud->SetLocalPosition({start, Random::Range(cloudMinY, cloudMaxY), 0});
    // Crosses to the opposite border, then starts over with a new side, height, speed and wait.
    // The speed is in units a second and must be above zero: 24 units take 60 seconds at 0.4 and
    // 24 seconds at 1.
    Tween::MoveAxisTo(cloud, 0, -start,
                      {.duration = 2 * borderX / speed,
                       .delay = Random::Range(cloudWaitMin, cloudWaitMax),
                       .onEnd = [this, cloud] { FloatCloud(cloud); }});
  }
};
REGISTER_COMPONENT(Stage26Script);

// One call of Smash runs the whole cycle: fall, impact, rest on the ground, return to startY.
// Stage26FloatingIslands plans its own calls around the times set here.
class Stage26SmashIsland : public Component {
 public:
  StageHit hit;
  Ref<SceneObject> explosionPS, explosionPSTransform;
  float startY = 12, endY = -2.4f;
  float smashDownTime = 0.5f, stayOnGroundTime = 2;
  TEMPLATE_FIELDS(Component, hit, explosionPS, explosionPSTransform, startY, endY, smashDownTime,
                  stayOnGroundTime)

  void Smash() {
    const auto boss = BossController::instance()->GetLocalBoss();
    // The boss's x is read once, so the island doesn't follow him while it falls. Without a local
    // boss it comes down at x = 0.
    object->SetLocalPosition({boss ? boss->body->object->Position().x : 0, startY, -0.5f});
    Fall(endY, smashDownTime, [this] { IslandSmashedGround(); });
    canDamage = true;
  }
  void OnContactStart(const Contact& contact) override {
    // The first contact uses up the chance even if it is no part of a boss; later ones do nothing
    // until the next Smash.
    if (!std::exchange(canDamage, false)) return;
    if (const auto part = StageHit::PartOf(*contact.other)) hit.Land(part);
  }

 private:
  void Fall(float height, float time, std::function<void()> then = {}) {
    Tween::MoveAxisTo(object, 1, height, {.duration = time, .onEnd = std::move(then)});
  }
  void IslandSmashedGround() {
    AudioController::instance()->PlaySound(SoundEnum::soundBigImpact, 1);
    MainCameraScript::instance()->shakeCamera(0.8f, 0.1f);
    const Vec3 place(Vec2(explosionPSTransform->Position()), -1);
    StageController::instance()->CreateManagedPS(explosionPS, place, Roll(0));
    CallLater(CALL(Hide), stayOnGroundTime);
  }
  void Hide() { Fall(startY, 2 * smashDownTime); }

  bool canDamage = false;  // only the first thing that it meets on its way down
};
REGISTER_COMPONENT(Stage26SmashIsland);

class Stage26FloatingIslands : public StageFeatureScript {
 public:
  std::vector<Stage26FloatingObject> islands;
  Ref<Stage26SmashIsland> smashIsland;
  float islandAttackWaitTimeMin = 6, islandAttackWaitTimeMax = 14;
  float islandFlyUpTime = 1;
  TEMPLATE_FIELDS(StageFeatureScript, islands, smashIsland, islandAttackWaitTimeMin, islandAttackWaitTimeMax,
                  islandFlyUpTime)

  void OnFeatureEnabled() override {
    for (auto& island : islands) {
      // Saved before the first hover moves the island, and in the list itself: ShakeIsland copies
      // an element, and that copy must know the way home.
      island.localPosition = island.gameObject->LocalPosition();
      HoverIsland(island);
    }
    ShakeIslandLater();
  }

 private:
  static void HoverIsland(const Stage26FloatingObject& island) {
    // The old tween has to end and the island has to be back in its place before Hover measures
    // from it, or the range would creep with each round.
    Tween::CancelMoves(island.gameObject);
    island.gameObject->SetLocalPosition(island.localPosition);
    island.Hover();
  }
  void ShakeIslandLater() {
    CancelCalls("ShakeIsland");
    CallLater(CALL(ShakeIsland), Random::Range(islandAttackWaitTimeMin, islandAttackWaitTimeMax));
  }
  // There is no time limit: the island shakes until it is touched, and the next shake is planned
  // only once it is home again. The collider and the subscription go on here and off at the touch.
  void ShakeIsland() {
    flyUpIsland = Random::Pick(islands);
    const Ref<SceneObject> island = flyUpIsland.gameObject;
    Tween::CancelMoves(island);
    Tween::MoveAxisTo(island, 0, island->LocalPosition().x + 0.05f, {.duration = 0.08f, .legs = 0});
    island->Get<Collider>()->SetEnabled(true);
    island->Get<TouchableObject>()->touchEventDelegate.Subscribe(
        this, &Stage26FloatingIslands::ShakingIslandTouched);
  }
  void ShakingIslandTouched(int, TouchType, Vec3) {
    constexpr float OUT_OF_VIEW = 8;
    const Ref<SceneObject> island = flyUpIsland.gameObject;
    Tween::CancelMoves(island);
    Tween::MoveAxisTo(island, 1, OUT_OF_VIEW, {.duration = islandFlyUpTime});
    island->Get<Collider>()->SetEnabled(false);
    island->Get<TouchableObject>()->touchEventDelegate.Unsubscribe(this);
    // With the default values, counted from the touch: out of view at 1 second, Smash at 1.7,
    // impact at 2.2, Hide at 4.2, the large island up again at 5.2. The small one starts back at 6
    // and is home at 8, so the two don't cross.
    CallLater({"Smash", [this] { smashIsland->Smash(); }}, islandFlyUpTime + 0.7f);
    CallLater(CALL(RestoreAttackedIsland),
              islandFlyUpTime + smashIsland->smashDownTime + smashIsland->stayOnGroundTime + 2.5f);
  }
  void RestoreAttackedIsland() {
    Tween::MoveAxisTo(flyUpIsland.gameObject, 1, flyUpIsland.localPosition.y,
                      {.duration = 2 * islandFlyUpTime, .onEnd = [this] {
                         // The shake may have stopped a little to the side, and the way down
                         // corrects only the height; this puts x right too.
                         HoverIsland(flyUpIsland);
                         ShakeIslandLater();
                       }});
  }

  Stage26FloatingObject flyUpIsland;  // the one that shakes or has been flung up
};
REGISTER_COMPONENT(Stage26FloatingIslands);

}  // namespace
