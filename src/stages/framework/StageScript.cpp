#include "stages/framework/StageScript.h"

#include "core/GameModel.h"
#include "core/VNConst.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/WallScript.h"

REGISTER_COMPONENT(StageScript);

DEFINE_TEMPLATE_FIELDS(StageScript, Component, stageID, topWallGO, bottomWallGO, leftWallGO, rightWallGO,
                       background, stageFeatures, moveTopOnIpad)

void StageScript::OnCreate() {
  if (GameModel::IsIPad()) object->Move(VNConst::IPAD_STAGE_POS);
}

void StageScript::OnFirstFrame() {
  if (moveTopOnIpad && GameModel::IsIPad()) {
    const Vec3 top = topWallGO->LocalPosition();
    topWallGO->SetLocalPosition({top.x, 9.2f, top.z});
  }
  PlaceSideWall(leftWallGO, -1);
  PlaceSideWall(rightWallGO, 1);
  const std::pair<Ref<SceneObject>, WallID> walls[] = {{leftWallGO, WallID::Left},
                                                       {rightWallGO, WallID::Right},
                                                       {topWallGO, WallID::Top},
                                                       {bottomWallGO, WallID::Bottom}};
  for (const auto& [wall, wallId] : walls) {
    wall->tag = VNConst::TAG_WALL;
    wall->Add<WallScript>()->wallId = wallId;
  }
}

// Just outside the screen, however wide that is.
void StageScript::PlaceSideWall(Ref<SceneObject> wall, float side) {
  const Ref<Camera> camera = Camera::Main();
  if (!camera) return;
  const float edge = 1.01f * camera->halfHeight * camera->Aspect();
  const float halfWidth = wall->Get<Collider>()->WorldBounds().Size().x / 2;
  const Vec3 place = wall->Position();
  wall->SetPosition({camera->object->Position().x + side * (edge + halfWidth), place.y, place.z});
}

void StageScript::ShowFeature(int featureID, bool, bool justUnlocked) {
  if (featureID < 0 || featureID >= static_cast<int>(stageFeatures.size())) return;
  if (const auto feature = stageFeatures[static_cast<size_t>(featureID)]) feature->ShowFeature(justUnlocked);
}
