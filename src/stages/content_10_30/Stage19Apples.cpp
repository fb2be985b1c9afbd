// Apples that ripen on the trees of the block world, and the waterfall.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Each apple has a step count in growth: NOT_GROWING, then 0 up to RIPE. One routine wakes apples
// at random, a repeated call makes them grow, and a touch collects the ripe ones. The box collider
// serves as the switch: it is on only while there is something to collect.
class Stage19AppleTree : public Component {
 public:
  std::vector<Ref<SceneObject>> apples;
  Ref<SceneObject> appleSplatPSPrefab;
  TEMPLATE_FIELDS(Component, apples, appleSplatPSPrefab)

  void OnFirstFrame() override {
    object->Get<TouchableObject>()->touchEventDelegate.Subscribe(
        this, [this](int, TouchType, Vec3) { CollectApples(); });
    object->Get<BoxCollider>()->SetEnabled(false);
    // Both lists share their index, so growth gets its length before the routine and the repeated
    // call use it.
    growth.assign(apples.size(), NOT_GROWING);
    for (const auto& apple : apples) apple->SetLocalScale(Vec3(0));
    StartRoutine("StartApplesGrowing", StartApplesGrowing());
    CallRepeatedly(CALL(GrowApples), 2, 2);
  }

 private:
  static constexpr int NOT_GROWING = -1, RIPE = 10;

  // Sets the count and the size together, so that they always agree. Step 4 shows as 0.4 of full
  // size; NOT_GROWING is raised to 0 first, which hides the apple instead of giving it a negative
  // scale.
  void SetGrowth(size_t apple, int steps) {
    growth[apple] = steps;
    apples[apple]->SetLocalScale(Vec3(static_cast<float>(std::max(steps, 0)) / RIPE));
  }
  Routine StartApplesGrowing() {
    for (;;) {
      co_await Seconds(Random::Range(3.0f, 15.0f));
      const auto next = Random::Index(apples);
      // An apple that is already growing or ripe is left alone and the round passes, so new ones
      // come more slowly on a full tree.
      if (growth[next] == NOT_GROWING) SetGrowth(next, 0);
    }
  }
  void GrowApples() {
    for (size_t apple = 0; apple < apples.size(); ++apple) {
      // A ripe apple waits until it is collected. From step 0 it takes ten calls to get there, at
      // most 20 seconds.
      if (growth[apple] == NOT_GROWING || growth[apple] == RIPE) continue;
      SetGrowth(apple, growth[apple] + 1);
      if (growth[apple] == RIPE) object->Get<BoxCollider>()->SetEnabled(true);
    }
  }
  void CollectApples() {
    object->Get<BoxCollider>()->SetEnabled(false);
    for (size_t apple = 0; apple < apples.size(); ++apple) {
      // Apples still growing keep their steps, and the first of them to ripen switches the
      // collider on again.
      if (growth[apple] != RIPE) continue;
      SetGrowth(apple, NOT_GROWING);
      const Vec3 place = apples[apple]->Position();
      StageController::instance()->DropCoins(1, Vec2(place));
      World::Copy(appleSplatPSPrefab, place);
      AudioController::instance()->PlaySound({SoundEnum::Impact15, SoundEnum::Impact9}, place);
    }
  }

  std::vector<int> growth;  // steps of each apple
};
REGISTER_COMPONENT(Stage19AppleTree);

class Stage19WaterfallFeature : public StageFeatureScript {
 public:
  Ref<SceneObject> waterfallHider;  // covers its place before it is won
  Ref<LWFSprite> waterfallLWF;
  Ref<ParticleSystem> waterfallPS;
  TEMPLATE_FIELDS(StageFeatureScript, waterfallHider, waterfallLWF, waterfallPS)

  void ShowFeature(bool justUnlocked) override {
    // The base class does its own part of the showing first; then the cover goes and the particles
    // and the picture start.
    StageFeatureScript::ShowFeature(justUnlocked);
    waterfallHider->SetActive(false);
    waterfallPS->Play();
    waterfallLWF->Play();
  }
};
REGISTER_COMPONENT(Stage19WaterfallFeature);

}  // namespace
