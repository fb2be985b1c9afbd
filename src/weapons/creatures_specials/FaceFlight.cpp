#include "platform/Platform.h"

// Turns a picture that looks right to the side that its object flies to.
class FaceFlight : public Component {
 public:
  Ref<SceneObject> figure;
  TEMPLATE_FIELDS(Component, figure)

  void OnFirstFrame() override { body = object->Get<Rigidbody>(); }
  void OnFrame() override {
    if (std::abs(body->velocity.x) < SLOW) return;  // wavering, it would flicker
    const Vec3 scale = figure->LocalScale();
    figure->SetLocalScale({std::copysign(scale.x, body->velocity.x), scale.y, scale.z});
  }

 private:
  static constexpr float SLOW = 0.5f;
  Ref<Rigidbody> body;
};
REGISTER_COMPONENT(FaceFlight);
