/*
 * Sets up a stage's walls and passes requests on to its features and splatter areas. OnCreate
 * shifts the whole stage on tablets; OnFirstFrame then settles the top wall, adds a ceiling for
 * the boss, moves the side walls to the screen's edges and marks all four as walls. FloorHeight
 * and Encloses measure these walls, while both CreateSplatObject overloads find their area through
 * AreaAt.
 */
#include "stages/framework/StageScript.h"

#include "core/GameModel.h"
#include "core/VNConst.h"
#include "core/VNPlacementTool.h"
#include "stages/framework/WallScript.h"

REGISTER_COMPONENT(StageScript);

namespace {
constexpr float TOP_WALL_ON_TABLETS = 9.2f;
constexpr float LOWER_EDGE_OF_BAND = 3.4f;
constexpr float JUST_OUTSIDE = 1.01f;  // of the half screen's width

// Side walls stand just outside the visible edges, whatever the screen's shape.
void PlaceAtEdge(Ref<SceneObject> wall, float side) {
  Ref<UILocationInfo> place = wall->Add<UILocationInfo>();
  place->Pos_IN = place->Pos_OUT = place->Pos_IN_IPAD = place->Pos_OUT_IPAD = {side * JUST_OUTSIDE, 0, 0};
  place->anchor = side < 0 ? Anchor::CenterRight : Anchor::CenterLeft;
  place->animDuration = 0;
  VNPlacementTool::MoveIn(wall);
}
}  // namespace

void StageScript::OnCreate() {
  if (GameModel::IsIPad()) object->SetPosition(object->Position() + VNConst::IPAD_STAGE_POS);
}

void StageScript::OnFirstFrame() {
  if (moveTopOnIpad && GameModel::IsIPad()) {
    // Only the height changes, and it is local: 9.2 counts from the wall's parent, not from the
    // world's origin.
    Vec3 place = topWallGO->LocalPosition();
    place.y = TOP_WALL_ON_TABLETS;
    topWallGO->SetLocalPosition(place);
  }
  // Runs before the loop below, so the copied top wall does not bring along the WallScript added
  // there.
  KeepBossInView();
  PlaceAtEdge(leftWallGO, -1);
  PlaceAtEdge(rightWallGO, 1);
  for (auto [wall, id] : {std::pair{leftWallGO, WallID::Left},
                          {rightWallGO, WallID::Right},
                          {topWallGO, WallID::Top},
                          {bottomWallGO, WallID::Bottom}}) {
    wall->Add<WallScript>()->wallId = id;
    wall->tag = VNConst::TAG_WALL;
  }
}

// What is thrown may fly out at the top, or behind the display's band, but he may not.
void StageScript::KeepBossInView() {
  const Ref<SceneObject> ceiling = World::Copy(topWallGO, object);
  ceiling->SetLayer(Layers::Number("OnlyCollideBoss"));
  // Half the collider's height is added so that the underside, not the middle, lies at the visible
  // top: with an unscaled, centred box 2 high and a top of 3.4, the middle goes to 4.4.
  ceiling->SetPosition({0, VisibleTop() + topWallGO->Get<BoxCollider>()->size.y / 2, 0});
  ceiling->Add<WallScript>()->wallId = WallID::Top;
}

float StageScript::VisibleTop() {
  return GameModel::IsIPad() ? LOWER_EDGE_OF_BAND : Camera::Main()->halfHeight;
}

float StageScript::FloorHeight() const {
  // Without a bottom wall or box the floor counts as 0; an unscaled wall at -6 with a centred box
  // 2 high gives -5.
  const Ref<BoxCollider> floor = bottomWallGO ? bottomWallGO->Get<BoxCollider>() : nullptr;
  return floor ? bottomWallGO->Position().y + floor->size.y / 2 : 0;
}

bool StageScript::Encloses(const Bounds& thing) const {
  const auto bounds = [](const Ref<SceneObject>& wall) { return wall->Get<Collider>()->WorldBounds(); };
  // Touching a wall still counts as inside, and depth is not compared. All four walls need a
  // collider.
  return bounds(leftWallGO).max.x <= thing.min.x && thing.max.x <= bounds(rightWallGO).min.x &&
         bounds(bottomWallGO).max.y <= thing.min.y && thing.max.y <= bounds(topWallGO).min.y;
}

void StageScript::ShowFeature(int featureID, bool, bool justUnlocked) {
  // An index into stageFeatures, not a FeatureID value: with five features 0 to 4 are valid.
  // Others are ignored, as is an empty slot.
  if (featureID < 0 || featureID >= static_cast<int>(stageFeatures.size())) return;
  if (const auto& feature = stageFeatures[static_cast<size_t>(featureID)]) feature->ShowFeature(justUnlocked);
}

Ref<StageSplatterArea> StageScript::AreaAt(const Vec3& point,
                                           std::optional<SplatterAreaOrientation> orientation) const {
  for (const SplatterAreasPair& pair : splatterAreas) {
    // Without an orientation all pairs are searched; where areas overlap, the first in list order
    // wins.
    if (orientation && pair.type != *orientation) continue;
    for (const auto& area : pair.splatterAreas) {
      if (area && area->IsPointInArea(point)) return area;
    }
  }
  return nullptr;
}

namespace {
Ref<SceneObject> SplatOn(Ref<StageSplatterArea> area, Ref<SceneObject> prefab, const Vec3& position,
                         const Quat& rotation, bool adjust) {
  return area ? area->CreateSplatterObject(prefab, position, rotation, adjust) : nullptr;
}
}  // namespace

Ref<SceneObject> StageScript::CreateSplatObject(Ref<SceneObject> prefab, const Vec3& position,
                                                const Quat& rotation, bool adjustGameObject) {
  return SplatOn(AreaAt(position, std::nullopt), prefab, position, rotation, adjustGameObject);
}
Ref<SceneObject> StageScript::CreateSplatObject(Ref<SceneObject> prefab, const Vec3& position,
                                                const Quat& rotation, SplatterAreaOrientation whereToSplat,
                                                bool adjustGameObject) {
  return SplatOn(AreaAt(position, whereToSplat), prefab, position, rotation, adjustGameObject);
}
