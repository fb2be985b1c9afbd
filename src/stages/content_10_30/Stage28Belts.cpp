// The toy factory never stands still: toys tumble down its tube, ride its belts and drop from its tunnels. A
// tap may shake a coin out of one.
#include "boss/BossLWFSprite.h"
#include "boss/BossModel.h"
#include "boss/BossSheets.h"
#include "core/AudioController.h"
#include "core/AutoDestroyObject.h"
#include "core/TouchableObject.h"
#include "core/VNTool.h"
#include "stages/framework/StageController.h"

namespace {

// Keeps the belts, the tube and the tunnels supplied with moving toys. Repeated calls and routines
// copy a prefab under its belt with PutOnBelt, tween it along and hand it to RemoveAfter, so that
// it goes when its ride is over. The boss dolls of the right belt are different: a fixed set is
// used in turn, and each gets a new look and a new coin for every ride. Taps are handled by
// Stage28Doll, which shares only hasCoin with that belt.
Ref<SceneObject> PutOnBelt(const Ref<SceneObject>& prefab, const Ref<SceneObject>& belt, const Vec3& place) {
  const Ref<SceneObject> thing = World::Copy(prefab, belt);
  thing->SetLocalPosition(place);
  return thing;
}

void RemoveAfter(const Ref<SceneObject>& thing, float time) {
  thing->Add<AutoDestroyObject>()->destroyTime = time;
}

class Stage28Doll : public Component {
 public:
  bool hasCoin = true;

  void OnFirstFrame() override {
    if (const auto toucher = object->Get<TouchableObject>()) {
      toucher->touchEventDelegate.Subscribe(this, &Stage28Doll::Touched);
    }
  }

 private:
  void Touched(int, TouchType touchType, Vec3) {
    constexpr float SHAKE_TIME = 1.3f;
    // Taps during a shake are ignored, so shakes don't pile up and a coin can't be forced out by
    // tapping fast.
    if (touchType != TouchType::Ended || Clock::Time() < shakesUntil) return;
    Tween::Shake(object, {0, 0, 3}, 15, {SHAKE_TIME});
    shakesUntil = Clock::Time() + SHAKE_TIME;
    // A lost toss leaves the coin inside, so a later tap may still win it: the chance is one half
    // with the first shake and three quarters within two.
    if (!hasCoin || Random::Chance(0.5)) return;
    hasCoin = false;
    StageController::instance()->DropCoins(1, Vec2(object->Position()));
  }

  float shakesUntil = 0;
};
REGISTER_COMPONENT(Stage28Doll);

// What goes into the factory comes out of it as somebody.
class Stage28RightBelt : public Component {
 public:
  Ref<SceneObject> beltLine;
  Vec3 startPos{0, 0, -0.01f}, endPos{0, 0, -0.01f};
  float beltGapTime = 1, fullBeltTime = 5;
  std::vector<Ref<SceneObject>> tubePoints;
  float tubeTime = 2;
  Ref<SceneObject> tubeDoll;
  std::vector<Ref<BossLWFSprite>> dolls;
  float betweenDollTime = 2;
  Vec3 startDollPos{0, 0, -0.01f}, endDollPos{0, 0, -0.01f};
  float startScale = 0.5f, endScale = 1.3f;
  float factoryTime = 0.5f;
  Ref<SceneObject> factoryCover;
  float fadeTime = 0.5f;
  TEMPLATE_FIELDS(Component, beltLine, startPos, endPos, beltGapTime, fullBeltTime, tubePoints, tubeTime,
                  tubeDoll, dolls, betweenDollTime, startDollPos, endDollPos, startScale, endScale,
                  factoryTime, factoryCover, fadeTime)

  void OnFirstFrame() override {
    StartRoutine("ChooseModels", ChooseModels());
    for (size_t i = 0; i < dolls.size(); ++i) {
      // Gives each doll a folder of its own, "0/", "1/" and so on below the common one. It has to
      // be set before Initialize.
      dolls[i]->animationTextureFolder += std::to_string(i) + "/";
      dolls[i]->Initialize();
    }
    CallRepeatedly(CALL(SendALine), 1, beltGapTime);
    CallRepeatedly(CALL(SendADoll), 1, betweenDollTime);
  }

 private:
  // Anybody may go into production. The looks of beaten bosses were painted for the maps; painting one takes
  // too long while one plays, so each visit brings only a few of the others, painted one at a time before the
  // first doll leaves the factory.
  Routine ChooseModels() {
    constexpr int NEW_MODELS = 3;
    std::vector<BossID> others;
    for (BossID boss : ValuesIn<BossID>()) {
      // Bosses without info go into neither list and are never produced.
      if (!BossModel::instance()->GetBossInfo(boss)) continue;
      const bool isBeaten = BossModel::instance()->GetBossState(boss) == BossState::Defeated;
      (isBeaten ? bosses : others).push_back(boss);
    }
    for (int i = 0; i < NEW_MODELS && !others.empty(); ++i) {
      const BossID boss = Random::Pick(others);
      // Taken out so that the next round can't pick the same boss again.
      std::erase(others, boss);
      BossSheets::LoadLWFSheet(boss, dolls.front()->size, nullptr);
      // Added only after the call that loads the sheet, since SendLWFDoll may pick from this list
      // between two rounds.
      bosses.push_back(boss);
      // The pauses spread the work over about a second. The first doll leaves the factory after 1
      // + tubeTime + factoryTime, 3.5 seconds by default.
      co_await Seconds(0.5f);
    }
  }
  void SendALine() {
    const auto line = PutOnBelt(beltLine, object, startPos);
    Ride(line, endPos, 1);
    // Goes just as its ride ends. With a new line every second and rides of 5 seconds, about five
    // are under way at a time.
    RemoveAfter(line, fullBeltTime);
  }
  // Slowly far away, fast close by.
  void Ride(const Ref<SceneObject>& thing, const Vec3& end, float scale) {
    // Place and size share one easing and one duration, so a thing grows in step with its
    // approach.
    Tween::MoveTo(thing, end, {.duration = fullBeltTime, .easing = Easing::QuadraticIn});
    Tween::ScaleTo(thing, Vec3(scale), {.duration = fullBeltTime, .easing = Easing::QuadraticIn});
  }
  void SendADoll() {
    StartRoutine("SendATubeDoll", SendATubeDoll());
    // The toy in the tube and the boss doll are two separate objects. This delay lets the first
    // arrive and spend factoryTime out of sight before the second appears.
    CallLater(CALL(SendLWFDoll), tubeTime + factoryTime);
  }
  Routine SendATubeDoll() {
    const auto doll = PutOnBelt(tubeDoll, object, tubePoints.front()->LocalPosition());
    // The extra tenth of a second lets the last stretch finish before the doll is removed.
    RemoveAfter(doll, tubeTime + 0.1f);
    Tween::Spin(doll, {0, 0, -1}, Random::Range(180.0f, 360.0f), tubeTime);
    float wholeWay = 0;
    for (size_t i = 1; i < tubePoints.size(); ++i) wholeWay += TubeLength(i);
    for (size_t i = 1; i < tubePoints.size(); ++i) {
      // Each stretch gets its share of tubeTime by length, which keeps the average speed equal
      // along the tube: stretches of 1 and 3 units in 2 seconds take 0.5 and 1.5.
      const float time = TubeLength(i) / wholeWay * tubeTime;
      Tween::MoveTo(doll, tubePoints[i]->LocalPosition(), {.duration = time});
      co_await Seconds(time);
    }
  }
  // Length of the stretch that ends at this point, so the index must be at least 1.
  float TubeLength(size_t end) const {
    return glm::distance(tubePoints[end - 1]->LocalPosition(), tubePoints[end]->LocalPosition());
  }
  void SendLWFDoll() {
    // Each doll comes round again after dolls.size() * betweenDollTime, which must not be shorter
    // than fullBeltTime, or it would be pulled back in mid-ride. By default three dolls are
    // enough: 6 seconds against 5.
    const auto doll = dolls[nextLWFDoll];
    nextLWFDoll = (nextLWFDoll + 1) % dolls.size();
    // The cover turns opaque in the same step in which the doll changes its look and jumps to the
    // start, then fades away.
    factoryCover->Get<Sprite>()->color.a = 1;
    VNTool::FadeTo(factoryCover, 0, fadeTime);
    doll->SetSetBossSheet(Random::Pick(bosses));
    doll->object->SetLocalScale(Vec3(startScale));
    doll->object->SetLocalPosition(startDollPos);
    // A tap may have left the doll tilted from its last ride.
    doll->object->SetLocalRotation(Roll(0));
    doll->object->Get<Stage28Doll>()->hasCoin = true;
    Ride(doll->object, endDollPos, endScale);
  }

  std::vector<BossID> bosses;  // whom a doll may look like
  size_t nextLWFDoll = 0;
};
REGISTER_COMPONENT(Stage28RightBelt);

class Stage28BackBelt : public Component {
 public:
  Ref<SceneObject> beltLine, beltDoll;
  Vec3 startPos{0, 0, -0.01f}, endPos{0, 0, -0.01f};
  float beltGapTime = 1, fullBeltTime = 5;
  float endRotation = -30;
  TEMPLATE_FIELDS(Component, beltLine, beltDoll, startPos, endPos, beltGapTime, fullBeltTime, endRotation)

  void OnFirstFrame() override {
    CallRepeatedly(CALL(SendALine), 0, beltGapTime);
    // Half a gap late and at every second gap: lines set out at 0, 1, 2 and 3 seconds, toys at 0.5
    // and 2.5, so each toy rides midway between two lines.
    CallRepeatedly(CALL(SendADoll), beltGapTime / 2, beltGapTime * 2);
  }

 private:
  void SendALine() { Tween::TurnTo(Send(beltLine, Vec3(0)), {0, 0, endRotation}, {fullBeltTime}); }
  void SendADoll() { Send(beltDoll, {0, 0.4f, 0}); }
  Ref<SceneObject> Send(const Ref<SceneObject>& prefab, const Vec3& above) {
    const auto thing = PutOnBelt(prefab, object, startPos + above);
    // The same offset at both ends keeps the toy at a constant height over the belt.
    Tween::MoveTo(thing, endPos + above, {.duration = fullBeltTime});
    RemoveAfter(thing, fullBeltTime);
    return thing;
  }
};
REGISTER_COMPONENT(Stage28BackBelt);

// Two tunnels come down in turn and leave a toy each time.
class Stage28BackTunnelBelt : public Component {
 public:
  Ref<SceneObject> tunnelOne, tunnelTwo;
  float tunnelTime = 2;  // for both
  Ref<SceneObject> doll;
  float dollTime = 1;
  TEMPLATE_FIELDS(Component, tunnelOne, tunnelTwo, tunnelTime, doll, dollTime)

  void OnFirstFrame() override {
    smallScale = tunnelOne->LocalScale();
    // The upper places are noted before anything moves; all later strokes are measured from them.
    // The two depths differ so that the toys of the two tunnels don't lie in one plane.
    one = {tunnelOne, tunnelOne->LocalPosition(), 0.04f};
    two = {tunnelTwo, tunnelTwo->LocalPosition(), 0.06f};
    StartRoutine("Tunnels", Tunnels());
  }

 private:
  struct Tunnel {
    Ref<SceneObject> object;
    Vec3 up{0};
    float dollDepth = 0;  // behind its mouth
  };
  static constexpr float STROKE = 0.8f;

  // Both tunnels work half a cycle apart. Lower and DropDoll each take tunnelTime / 2, so while
  // one goes up the other comes down, and by default a toy lands every second. Changing the waits
  // in DropDoll would break this rhythm.
  Routine Tunnels() {
    Lower(one, Easing::QuarticIn);
    co_await Seconds(tunnelTime / 2);
    for (;;) {
      Lower(two, Easing::QuadraticIn);
      co_await DropDoll(one);
      Lower(one, Easing::QuarticIn);
      co_await DropDoll(two);
    }
  }
  void Lower(const Tunnel& tunnel, Easing easing) {
    // Starts from the exact top each time, so small leftovers of the last stroke don't add up.
    tunnel.object->SetLocalPosition(tunnel.up);
    tunnel.object->SetLocalScale(smallScale);
    Pump(tunnel, tunnel.up - Vec3(0, STROKE, 0), Vec3(1), easing);
  }
  void Pump(const Tunnel& tunnel, const Vec3& place, const Vec3& scale, Easing easing) {
    Tween::MoveTo(tunnel.object, place, {.duration = tunnelTime / 2, .easing = easing});
    Tween::ScaleTo(tunnel.object, scale, {.duration = tunnelTime / 2});
  }
  Routine DropDoll(Tunnel tunnel) {
    Pump(tunnel, tunnel.up, smallScale, Easing::QuarticOut);
    // Placed below the lowest point of the stroke: with up.y at 2 the tunnel reaches 1.2 and the
    // toy appears at 0.15.
    const auto dropped = PutOnBelt(doll, object, tunnel.up + Vec3(0, -STROKE - 1.05f, tunnel.dollDepth));
    AudioController::instance()->PlaySound(SoundEnum::soundHeartPop, 0.01f);
    co_await Seconds(tunnelTime / 8);
    // Four units a second to the left, whatever dollTime is. The toy has rested for tunnelTime / 8
    // while the tunnel lifts off it.
    Tween::MoveBy(dropped, {-4 * dollTime, 0, 0}, {.duration = dollTime});
    RemoveAfter(dropped, dollTime);
    co_await Seconds(tunnelTime * 3 / 8);
  }

  Vec3 smallScale{1};
  Tunnel one, two;
};
REGISTER_COMPONENT(Stage28BackTunnelBelt);

}  // namespace
