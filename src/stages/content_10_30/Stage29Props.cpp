// The desk of whoever programs all this: his screens, and the things that stand about.
#include "boss/BossScript.h"

namespace {

// Work, a game, a crash, work.
class Stage29ScreenCycler : public Component {
 public:
  Ref<Sprite> sprite1, sprite2, sprite3;
  TEMPLATE_FIELDS(Component, sprite1, sprite2, sprite3)

  void OnFirstFrame() override {
    sprite2->object->SetActive(false);
    sprite3->object->SetActive(false);
    StartRoutine("CycleScreens", CycleScreens());
  }

 private:
  Routine CycleScreens() {
    for (;;) {
      co_await Seconds(Random::Range(5.0f, 15.0f));
      Switch(sprite1, sprite2);
      co_await Seconds(Random::Range(5.0f, 15.0f));
      Switch(sprite2, sprite3);
      co_await Seconds(Random::Range(5.0f, 15.0f));
      Switch(sprite3, sprite1);
    }
  }
  static void Switch(const Ref<Sprite>& from, const Ref<Sprite>& to) {
    to->object->SetActive(true);
    from->object->SetActive(false);
  }
};
REGISTER_COMPONENT(Stage29ScreenCycler);

// Its shelf: the thing may be thrown up, and comes back to its place.
class Stage29ObjectsController : public Component {
 public:
  void OnCreate() override { initialPosition = object->Position(); }
  void OnFrame() override {
    if (object->Position().y >= initialPosition.y) return;
    object->SetPosition(initialPosition);
    if (const auto body = object->Get<Rigidbody>()) body->velocity = Vec3(0);  // or it would fall ever faster
  }

 private:
  Vec3 initialPosition{0};
};
REGISTER_COMPONENT(Stage29ObjectsController);

// A doll with a loose neck, whose head floats.
class Stage29BossScript : public Component {
 public:
  Ref<Rigidbody> head;
  float holdForce = 0, gravity = 0;
  TEMPLATE_FIELDS(Component, head, holdForce, gravity)

  void OnFrame() override {
    head->AddForce({0, holdForce, 0});
    head->AddForce({0, -gravity, 0}, ForceMode::Acceleration);
  }
};
REGISTER_COMPONENT(Stage29BossScript);

// Tells whose doll it is.
class Stage29ExtraBossScript : public Component {
 public:
  Ref<SceneObject> bossContainer;
  Ref<BossScript> bossScript;
  TEMPLATE_FIELDS(Component, bossContainer, bossScript)
};
REGISTER_COMPONENT(Stage29ExtraBossScript);

}  // namespace
