// Now and then something in the scenery sparkles, and whoever taps it in time gets coins.
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

class RandomCoinScript : public Component {
 public:
  float minTimeBetween = 12, maxTimeBetween = 30;
  Ref<SceneObject> shinePS;
  TEMPLATE_FIELDS(Component, minTimeBetween, maxTimeBetween, shinePS)

  void OnCreate() override {
    coinAreas = object->GetAll<BoxCollider>();
    for (const auto& area : coinAreas) area->SetEnabled(false);
    DrawTime();
  }
  void OnFirstFrame() override {
    if (const auto toucher = object->Get<TouchableObject>()) {
      toucher->touchEventDelegate.Subscribe(this, [this](int, TouchType touchType, Vec3 place) {
        if (touchType == TouchType::Began) Pay(Vec2(place));
      });
    }
  }
  void OnFrame() override {
    currentTime -= Clock::FrameTime();
    if (currentTime > 0) return;
    StartRoutine("PlayShine", PlayShine(Random::Pick(coinAreas)));
    DrawTime();
  }
  // All places at once, and each gives away what it hides.
  void ShowAll() {
    for (const auto& area : coinAreas) {
      StartRoutine("PlayShine", PlayShine(area));
      StageController::instance()->DropCoins(COINS, Vec2(object->PointToWorld(area->center)));
    }
  }

 private:
  static constexpr int COINS = 3;

  void DrawTime() { currentTime = Random::Range(minTimeBetween, maxTimeBetween); }
  void Pay(const Vec2& place) {
    StageController::instance()->DropCoins(COINS, place);
    for (const auto& area : coinAreas) area->SetEnabled(false);
  }
  Routine PlayShine(Ref<BoxCollider> area) {
    area->SetEnabled(true);
    World::Copy(shinePS, area->object->PointToWorld(area->center));
    co_await Seconds(3);
    area->SetEnabled(false);
  }

  std::vector<Ref<BoxCollider>> coinAreas;  // of its own object; only the one that sparkles can be touched
  float currentTime = 0;                    // until the next sparkle
};
REGISTER_COMPONENT(RandomCoinScript);

// For a stage where they have to be won.
class HiddenCoinsScript : public StageFeatureScript {
 public:
  void ShowOff() override { object->Get<RandomCoinScript>()->ShowAll(); }
};
REGISTER_COMPONENT(HiddenCoinsScript);

}  // namespace
