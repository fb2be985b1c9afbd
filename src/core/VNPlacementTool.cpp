/*
 * Turns places given in half widths and half heights of the screen into world positions, and sends
 * objects there. A move reads the object's location component, bakes the position with the
 * interface camera, then either sets it at once or gives a tween the target in the parent's space.
 */
#include "core/VNPlacementTool.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/physics/Collider.h"

REGISTER_COMPONENT(UILocationInfo);
DEFINE_TEMPLATE_FIELDS(UILocationInfo, Component, Pos_IN, Pos_OUT, Pos_IN_IPAD, Pos_OUT_IPAD, anchor,
                       InAnimationType, OutAnimationType, animDuration, delay)

namespace {
constexpr float TABLET_HALF_HEIGHT = 6.666667f;

Ref<Camera> InterfaceCamera() {
  const Ref<GameController> game = GameController::instance();
  // The controller's camera comes first; the search by name serves scenes where no controller has
  // one, and there the named object must exist.
  if (game && game->hudCamera) return game->hudCamera;
  return World::Find("HUD Camera")->Get<Camera>();
}
}  // namespace

Vec3 VNPlacementTool::GetBakedPosition(Ref<SceneObject> object, bool isIn, bool iIgoreMinAspectRatio) {
  const auto info = object->Get<UILocationInfo>();
  // The origin also stands for a missing component, which a caller can't tell from a real place.
  // Move therefore checks for the component itself.
  if (!info) return Vec3(0);
  const Ref<Camera> camera = InterfaceCamera();
  const float size = camera->halfHeight;
  // On screens wider than the maximum ratio, places stay where the widest allowed screen would
  // have them.
  const float aspect = std::min(camera->Aspect(), VNConst::MAX_ASPECT_RATIO);
  const bool isTablet = GameModel::IsIPad();
  float halfHeight = size;
  if (isTablet) {
    halfHeight = TABLET_HALF_HEIGHT;
  } else if (!iIgoreMinAspectRatio && aspect < VNConst::MIN_ASPECT_RATIO) {
    // At three quarters of the minimum ratio the half height is three quarters of the camera's, so
    // heights shrink in step with the width.
    halfHeight = aspect * size / VNConst::MIN_ASPECT_RATIO;
  }

  const Vec3 onPhones = isIn ? info->Pos_IN : info->Pos_OUT;
  const Vec3 onTablets = isIn ? info->Pos_IN_IPAD : info->Pos_OUT_IPAD;
  Vec2 place = Vec2(isTablet ? onTablets : onPhones) * Vec2(size * aspect, halfHeight);
  if (object->Layer() == VNConst::LAYER_HUD) place += Vec2(camera->object->Position());

  Vec3 position(place, object->Position().z);
  if (const auto collider = object->Get<Collider>()) {
    const Bounds bounds = collider->WorldBounds();
    // First the collider's centre is put on the place. Then the anchor shifts it: a fraction of 0
    // adds half the size, so the lower edge lies there, and 0.5 adds nothing.
    position -= bounds.Center() - object->Position();
    position += Vec3((0.5f - FractionOf(info->anchor)) * Vec2(bounds.Size()), 0);
  }
  return position;
}

void VNPlacementTool::Move(Ref<SceneObject> object, bool isIn) {
  if (!object) {
    Log::Warning("there is nothing to move");
    return;
  }
  const auto info = object->Get<UILocationInfo>();
  if (!info) {
    Log::Error("{} doesn't have UILocationInfo", object->Name());
    return;
  }
  const Vec2 place = Vec2(GetBakedPosition(object, isIn));
  // Without a duration the delay is skipped too. Both ways keep the object's own z and drop the
  // baked one.
  if (info->animDuration == 0) {
    object->SetPosition(Vec3(place, object->Position().z));
    return;
  }
  const Ref<SceneObject> parent = object->Parent();
  const Vec2 target = parent ? place - Vec2(parent->Position()) : place;
  // Pieces of the display move evenly, or along the spring's curve.
  const bool springs = (isIn ? info->InAnimationType : info->OutAnimationType) == Easing::Spring;
  Tween::MoveTo(object, Vec3(target, object->LocalPosition().z),
                {info->animDuration, info->delay, springs ? Easing::Spring : Easing::Linear});
}
