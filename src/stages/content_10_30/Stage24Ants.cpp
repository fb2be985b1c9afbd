// The ants of the garden. They walk their way in three streams, and some of them carry a coin.
#include "core/AudioController.h"
#include "stages/framework/DroppedItem.h"

namespace {

// Sends ants along fixed ways in three timed streams, with a pacing ant and a sprinkler that work
// on their own. Each ant is a copy that walks from point to point, swaps its two pictures and
// destroys itself at the end of its way. Some carry a real coin, which is placed on the ant every
// frame until it is being collected. The ant then lets go of it and sends a shower of worthless
// coins after it.
class Stage24BaseAntScript : public Component {
 public:
  std::vector<Vec3> wayPoints;   // on the stage; it begins at its own place
  std::vector<float> scales{1};  // at each point; a negative one walks upside down
  float moveSpeed = 0.25f;       // ways a second
  float animationTime = 0.15f;   // of each of its two pictures
  Ref<SceneObject> coin;
  int numberOfAnimatedCoins = 5, coinValue = 5;
  float coinPercentage = 0.35f;
  Vec3 coinPlace{0};
  TEMPLATE_FIELDS(Component, wayPoints, scales, moveSpeed, animationTime, coin, numberOfAnimatedCoins,
                  coinValue, coinPercentage, coinPlace)

  void OnFirstFrame() override {
    // Its own place becomes point 0, so the first entry of scales belongs to the start. This has
    // to happen before Walk reads the list.
    wayPoints.insert(wayPoints.begin(), object->LocalPosition());
    StartRoutine("Walk", Walk());
    CallRepeatedly(CALL(SetFrame), animationTime, animationTime);
    // About one ant in three carries a coin. The rest of the method is for carriers only, so what
    // every ant needs goes above this line.
    if (!Random::Chance(coinPercentage)) return;
    carried = MakeCoin(coinValue);
    // Keeps physics from moving the coin while OnFrame places it.
    carried->object->Get<Rigidbody>()->isKinematic = true;
    carried->CancelCalls("OffScreenCheck");  // it goes where the ant goes
  }
  void OnFrame() override {
    if (!carried) return;
    if (!carried->IsCollecting()) {
      carried->object->SetPosition(object->PointToWorld(coinPlace));
      return;
    }
    // The coin is being collected, so physics gets it back. Clearing the Ref makes OnFrame return
    // early from now on, and the shower starts just once.
    carried->object->Get<Rigidbody>()->isKinematic = false;
    carried = nullptr;
    StartRoutine("ShowerCoins", ShowerCoins());
  }

 private:
  Ref<DroppedCoin> MakeCoin(int value) {
    const auto made = World::Copy(coin)->Get<DroppedCoin>();
    made->Initialize(object->PointToWorld(coinPlace), value);
    return made;
  }
  Routine Walk() {
    // The list may be shorter than the way; its last entry then serves for the remaining points.
    // It must not be empty, since size() - 1 would wrap round.
    const auto scaleAt = [this](size_t point) { return scales[std::min(point, scales.size() - 1)]; };
    for (size_t point = 1; point < wayPoints.size(); ++point) {
      const Vec3 from = wayPoints[point - 1], to = wayPoints[point];
      const float first = scaleAt(point - 1), last = scaleAt(point);
      const float side = to.x < from.x ? -1.0f : 1.0f;
      // The ant is mirrored when it walks to the left, so the slope is measured as if it went
      // right, and its sign is turned with side. From (0, 0) to (-3, 3), side is -1 and the angle
      // -45 degrees, which points the mirrored ant up and to the left.
      object->SetRotation(Roll(glm::degrees(std::atan2((to.y - from.y) * side, std::abs(to.x - from.x)))));
      // Every stretch takes 1 / 0.25 = 4 seconds whatever its length, so the ant walks faster
      // between points that lie far apart.
      co_await OverTime(1 / moveSpeed, [=, this](float done) {
        object->SetLocalPosition(Lerp(from, to, done));
        const float scale = Lerp(first, last, done);
        object->SetLocalScale({scale * side, scale, 1});
      });
    }
    World::Destroy(object);
  }
  void SetFrame() {
    // The flag starts as true, so the first call shows the second picture.
    isFrame1 = !isFrame1;
    object->Get<Sprite>()->SetSprite(isFrame1 ? "Stage24SideAnt1" : "Stage24SideAnt2");
  }
  // For looks only: they are worth nothing.
  Routine ShowerCoins() {
    const Vec3 place = object->PointToWorld(coinPlace);
    for (int i = 0; i < numberOfAnimatedCoins; ++i) {
      // Counts as touched from the moment it is made, so it flies off without the player doing
      // anything. Five coins at 0.05 seconds leave within 0.2 seconds.
      MakeCoin(0)->ItemTouched(place);
      co_await Seconds(0.05f);
    }
  }

  Ref<DroppedCoin> carried;
  bool isFrame1 = true;
};
REGISTER_COMPONENT(Stage24BaseAntScript);

// Starts the three streams together. With gaps of 6, 4 and 5 seconds, all three next set off at
// the same moment after 60.
class Stage24AntFeatureScript : public Component {
 public:
  Ref<SceneObject> frontAnt, sideAnt, backAnt;
  float frontAntSpawnTime = 6, sideAntSpawnTime = 4, backAntSpawnTime = 5;
  TEMPLATE_FIELDS(Component, frontAnt, sideAnt, backAnt, frontAntSpawnTime, sideAntSpawnTime,
                  backAntSpawnTime)

  void OnFirstFrame() override {
    CallRepeatedly(CALL(CreateFrontAnt), 0, frontAntSpawnTime);
    CallRepeatedly(CALL(CreateSideAnt), 0, sideAntSpawnTime);
    CallRepeatedly(CALL(CreateBackAnt), 0, backAntSpawnTime);
  }

 private:
  void CreateFrontAnt() { CreateAnt(frontAnt); }
  void CreateSideAnt() { CreateAnt(sideAnt); }
  void CreateBackAnt() { CreateAnt(backAnt); }
  void CreateAnt(const Ref<SceneObject>& ant) { World::Copy(ant, object); }
};
REGISTER_COMPONENT(Stage24AntFeatureScript);

class Stage24AntHillAntFeatureScript : public Component {
 public:
  float upAndDownRate = 2, speed = 0.008f;
  TEMPLATE_FIELDS(Component, upAndDownRate, speed)

  void OnFrame() override {
    time += Clock::FrameTime();
    // In spite of its name, upAndDownRate is the number of seconds between two turns.
    if (time > upAndDownRate) {
      time = 0;
      isUp = !isUp;
    }
    // A step for each frame and not for each second, so the distance covered depends on the frame
    // rate. It begins with the negative direction, as isUp starts as false.
    object->MoveAlongOwnAxes({isUp ? speed : -speed, 0, 0});
    object->Get<Sprite>()->flipX = !isUp;  // its picture looks to the right
  }

 private:
  float time = 0;
  bool isUp = false;
};
REGISTER_COMPONENT(Stage24AntHillAntFeatureScript);

class Stage24SprinklerFeatureScript : public Component {
 public:
  Ref<SceneObject> waterDroplets;
  std::vector<Ref<ParticleSystem>> ps;
  std::vector<std::shared_ptr<SoundClip>> sprinklerSounds;
  TEMPLATE_FIELDS(Component, waterDroplets, ps, sprinklerSounds)

  void OnFirstFrame() override { StartSprinklers(); }

 private:
  // Ten seconds on, then ten off, for as long as the component lives. In each spell the droplets
  // come at 0.5, 2, 3.5 and so on up to 9.5 seconds, seven times in all.
  void StartSprinklers() {
    for (const auto& jet : ps) jet->Play();
    CallRepeatedly(CALL(PlaySounds), 0, 0.7f);
    CallRepeatedly(CALL(CreateWaterDroplets), 0.5f, 1.5f);
    CallLater(CALL(StopSprinklers), 10);
  }
  void PlaySounds() { AudioController::instance()->PlaySound(sprinklerSounds, object->Position()); }
  void CreateWaterDroplets() { World::Copy(waterDroplets, {Random::Range(-10.0f, 10.0f), 5, 0}); }
  void StopSprinklers() {
    for (const auto& jet : ps) jet->Stop();
    // Ends both repeated calls. It must come before the CallLater below, or it would cancel the
    // restart too.
    CancelAllCalls();
    CallLater(CALL(StartSprinklers), 10);
  }
};
REGISTER_COMPONENT(Stage24SprinklerFeatureScript);

}  // namespace
