// Two jagged bolts that strike the graveyard every so often, and at once when the player has won them.
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "platform/drawing/LineRenderer.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

class LightningScript : public Component {
 public:
  Ref<SceneObject> backgroundLight;
  std::shared_ptr<SoundClip> thunderSound;
  float minTimeBetween = 10, maxTimeBetween = 20;
  // At least 2, because the branch is copied from the third point on; with exactly 2 it is empty.
  int numNodes = 6;
  float rndVarX = 1, rndVarY = 1;
  Ref<LineRenderer> lightningA, branchA, lightningB, branchB;
  Ref<BoxCollider> endBoxA, endBoxB;  // where they strike
  TEMPLATE_FIELDS(Component, backgroundLight, thunderSound, minTimeBetween, maxTimeBetween, numNodes, rndVarX,
                  rndVarY, lightningA, branchA, lightningB, branchB, endBoxA, endBoxB)

  void OnFirstFrame() override { StartRoutine("StrickCycle", StrickCycle()); }
  void LightningStrikeOnUnlock() { StartRoutine("Strike", Strike()); }

 private:
  Routine StrickCycle() {
    for (;;) {
      co_await Seconds(Random::Range(minTimeBetween, maxTimeBetween));
      // The strike runs as a routine of its own and is not awaited, so the next wait counts from
      // its start.
      StartRoutine("Strike", Strike());
    }
  }
  Routine Strike() {
    // Both bolts are laid anew for each strike, so no two need look alike.
    Lay(*lightningA, *branchA, *endBoxA);
    Lay(*lightningB, *branchB, *endBoxB);
    backgroundLight->SetActive(true);
    MainCameraScript::instance()->shakeCamera(1, 0.2f);
    AudioController::instance()->PlaySound(thunderSound, 1);
    co_await Seconds(0.25f);
    // Without points there is nothing to draw; the bolts vanish together with the light after a
    // quarter of a second.
    for (const auto& line : {lightningA, branchA, lightningB, branchB}) line->points.clear();
    backgroundLight->SetActive(false);
  }
  Vec3 Jitter() const { return {Random::Range(-rndVarX, rndVarX), Random::Range(-rndVarY, rndVarY), 0}; }
  void Lay(LineRenderer& bolt, LineRenderer& branch, const BoxCollider& endBox) const {
    // Half the size of the box, so the end is drawn from its whole width and height around the
    // centre.
    const Vec3 reach = endBox.WorldBounds().Size() * 0.5f, start = bolt.object->Position();
    const Vec3 end = endBox.object->PointToWorld(endBox.center) +
                     Vec3(Random::Range(-reach.x, reach.x), Random::Range(-reach.y, reach.y), 0);
    bolt.points.clear();
    // With 6 nodes the points lie at 0, 1/6 and so on up to 5/6 of the way, and each is jittered,
    // the first one too.
    for (int i = 0; i < numNodes; ++i) {
      bolt.points.push_back(Lerp(start, end, static_cast<float>(i) / static_cast<float>(numNodes)) +
                            Jitter());
    }
    // The branch leaves at the third point and runs beside the rest.
    branch.points.assign(bolt.points.begin() + 2, bolt.points.end());
    // Starts at 1 so that the first point stays on the bolt and the two remain joined. The others
    // move 2 units to the left and get a jitter on top of the one they copied.
    for (size_t i = 1; i < branch.points.size(); ++i) branch.points[i] += Jitter() - Vec3(2, 0, 0);
  }
};
REGISTER_COMPONENT(LightningScript);

// Passes the show on to the lightning. That strike comes on top of the regular cycle, whose wait
// runs on undisturbed.
class Stage7LightningFeature : public StageFeatureScript {
 public:
  Ref<LightningScript> lightningScript;
  TEMPLATE_FIELDS(StageFeatureScript, lightningScript)

  void ShowOff() override { lightningScript->LightningStrikeOnUnlock(); }
};
REGISTER_COMPONENT(Stage7LightningFeature);

}  // namespace
