// The soft shadow that a boss casts on the floor: as wide as he is, and the smaller and paler the higher he flies.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "platform/drawing/Sprite.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {

class BossShadow : public Component {
 public:
  Ref<BossScript> boss;
  TEMPLATE_FIELDS(Component, boss)

  void OnAfterFrame() override {
    const Ref<Sprite> picture = object->Get<Sprite>();
    const Ref<StageController> stages = StageController::instance();
    const Ref<StageScript> stage = stages ? stages->currentStage : nullptr;
    picture->visible = stage && IsSeen(*boss->body) && !boss->IsCrushed();  // flat as he lies then
    if (!picture->visible) return;

    const Bounds room = Room();
    const float floor = stage->FloorHeight();
    const float nearness = std::clamp(1 - (room.min.y - floor) / VANISHING_HEIGHT, 0.0f, 1.0f);
    object->SetPosition({room.Center().x, floor, DEPTH});
    object->SetRotation(Roll(0));
    picture->scale = Vec3(room.Size().x * nearness / picture->NaturalSize().x / object->WorldScale().x);
    picture->color.a = nearness;
  }

 private:
  static constexpr float VANISHING_HEIGHT = 9;
  static constexpr float DEPTH = 5;  // behind what stands on the stage

  static bool IsSeen(const BodyPart& part) {
    return !part.spritesContainer || part.spritesContainer->IsActive();
  }
  // What hangs together of him.
  Bounds Room() const {
    Bounds room = boss->body->object->Get<Collider>()->WorldBounds();
    for (const Ref<BodyPart>& part : boss->AllBodyParts()) {
      if (!part || part->bodyPartSevered) continue;
      const Bounds more = part->object->Get<Collider>()->WorldBounds();
      room = room.With(more.min).With(more.max);
    }
    return room;
  }
};
REGISTER_COMPONENT(BossShadow);

}  // namespace
