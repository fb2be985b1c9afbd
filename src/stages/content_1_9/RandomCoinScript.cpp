// Now and then something in the scenery sparkles, and whoever taps it in time gets coins.
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"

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
    StartRoutine("PlayShine", PlayShine());
    DrawTime();
  }

 private:
  void DrawTime() { currentTime = Random::Range(minTimeBetween, maxTimeBetween); }
  void Pay(const Vec2& place) {
    StageController::instance()->DropCoins(3, place, false);
    for (const auto& area : coinAreas) area->SetEnabled(false);
  }
  Routine PlayShine() {
    const Ref<BoxCollider> area = Random::Pick(coinAreas);
    area->SetEnabled(true);
    World::Copy(shinePS, area->object->PointToWorld(area->center));
    co_await Seconds(3);
    area->SetEnabled(false);
  }

  std::vector<Ref<BoxCollider>> coinAreas;  // of its own object; only the one that sparkles can be touched
  float currentTime = 0;                    // until the next sparkle
};
REGISTER_COMPONENT(RandomCoinScript);

}  // namespace
