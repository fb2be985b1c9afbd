/*
 * Runs the bar that leads from map to map, with one row for the first MAPS maps and one for the
 * mirrored maps after them. Each button keeps its map's info and either loads the map or tells
 * what it still asks for. The bar's place also serves as its state: the toggle compares heights to
 * choose a direction, and so does the mirror button to find the row in view. Whether the bar is up
 * is noted in MapModel too, from where a new bar takes its first position.
 */
#include "stages/map/MapSelectorScript.h"

#include "core/GameModel.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageNumbers.h"
#include "stages/map/MapController.h"
#include "stages/map/MapPanels.h"
#include "stages/map/MapScript.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(MapSelectorScript);
REGISTER_COMPONENT(MapSelectorButtonScript);

namespace {
// The hidden row stays active and is just moved this far down.
constexpr float OUT_OF_SIGHT = -50;
}  // namespace

// The buttons.

void MapSelectorButtonScript::OnFirstFrame() {
  OnClick(mapButton, this, &MapSelectorButtonScript::MapButtonPressedHandler);
}

void MapSelectorButtonScript::SetUpMapButton(std::shared_ptr<MapInfo> mapInfo) {
  buttonMapInfo = std::move(mapInfo);
  UpdateMapButton();
}

// Needs the info from SetUpMapButton. The number is the map's own, while the picture goes by
// OriginalMapNumber.
void MapSelectorButtonScript::UpdateMapButton() {
  const MapID map = buttonMapInfo->mapID;
  const Ref<MapScript> shownMap = MapController::instance()->currentMap;
  lockBox->SetActive(buttonMapInfo->isLocked());
  selectedBox->SetActive(shownMap && shownMap->mapID == map);
  mapNumber->SetText(std::to_string(ToInt(map)));
  mapImageBG->SetSprite("MapSelectorButtonMap" + std::to_string(OriginalMapNumber(map)));
}

void MapSelectorButtonScript::MapButtonPressedHandler() {
  PlayClick();
  // A button that was given no info clicks but leads nowhere.
  if (!buttonMapInfo) return;
  if (buttonMapInfo->isLocked()) {
    PanelModel::Open<MapLockedPanelScript>("MapLockedPanel")->InitializePanel(buttonMapInfo);
  } else {
    MapController::instance()->LoadMap(buttonMapInfo->mapID, false);
  }
}

// The bar.

void MapSelectorScript::OnFirstFrame() {
  const Ref<Camera> camera = HUD::instance()->hudCamera;
  const bool isTablet = GameModel::IsIPad();
  const float lowerEdge = camera->object->Position().y - camera->halfHeight;
  // With the default offsets and a lower edge at -5, the bar rests at -4.2 when up and -5.6 when
  // down; a tablet raises the upper place to -3.85.
  upY = lowerEdge + topOffset + (isTablet ? iPadExtraY : 0);
  downY = lowerEdge + BottomOffset;
  OnClick(toggleButton, this, &MapSelectorScript::ToggleButtonHandler);
  OnClick(mirrorButton, this, &MapSelectorScript::MirrorModeButtonHandler);
  ResizeSelector(camera->halfHeight);
  InitializeButtons();
  SetLocalY(object, upY);
  if (isTablet) {
    mirrorButton->object->Move({-2, 0, 0});
    // Without the toggle the bar stays up on tablets, whatever MapModel has noted.
    toggleButton->object->SetActive(false);
  } else if (!MapModel::instance()->isMapSelectorShowing) {
    // The player had put the bar away on an earlier map screen, so it goes down at once, without a
    // slide.
    MoveMapSelectorDown(false);
  }
}

void MapSelectorScript::ResizeSelector(float halfHeight) {
  // Screens wider than the maximum ratio don't widen the bar further. A half height of 5 at a
  // ratio of 1.5 gives 7.5, and with the default testCameraWidth of 8.95 a stretch of about 0.84.
  const float halfWidth = halfHeight * std::min(GameModel::GetAspectRatio(), VNConst::MAX_ASPECT_RATIO);
  const float stretch = halfWidth / testCameraWidth;
  const Vec3 scale = selectorBG->LocalScale();
  selectorBG->SetLocalScale({scale.x * stretch, scale.y, scale.z});
  SetLocalX(topButtons, -halfWidth);
  for (const Ref<ScrollList>& list : {selectorScrollList, selectorMirrorScrollList}) {
    list->SetViewSize(list->viewSize * Vec2(stretch, 1));
  }
}

void MapSelectorScript::InitializeButtons() {
  ShowRow(selectorScrollList, selectorMirrorScrollList);
  const Ref<SceneObject> prefab = Templates::Load("Prefabs/Maps/MapSelectorButton");
  // If MAPS were 5, numbers 1 to 5 would go to the first row and 6 to 10 to the mirror row. A map
  // without info still gets a button in its row, but no entry in mapButtonDic, so updates pass it
  // by.
  for (int number = 1; number <= 2 * MAPS; ++number) {
    const auto map = static_cast<MapID>(number);
    const Ref<SceneObject> button = World::Copy(prefab);
    if (const auto info = MapModel::instance()->GetMapInfo(map)) {
      mapButtonDic[map] = button->Get<MapSelectorButtonScript>();
      mapButtonDic[map]->SetUpMapButton(info);
    }
    (number <= MAPS ? selectorScrollList : selectorMirrorScrollList)->Add(button->Get<ScrollItem>());
  }
}

void MapSelectorScript::UpdateAllButtons() {
  for (const auto& [map, button] : mapButtonDic) button->UpdateMapButton();
}

// Moves the bar in height alone and turns the arrow along with it; a time of 0 is used for a
// change without animation.
void MapSelectorScript::Slide(float y, float arrowAngle, float time) {
  const Vec3 place = object->LocalPosition();
  Tween::MoveTo(object, {place.x, y, place.z}, {time});
  Tween::TurnTo(toggleArrow, {0, 0, arrowAngle}, {time});
}

void MapSelectorScript::MoveMapSelectorUp() {
  Slide(upY, 0, moveTime);
  mirrorButton->object->SetActive(true);
  MapModel::instance()->isMapSelectorShowing = true;
}

void MapSelectorScript::MoveMapSelectorDown(bool iNeedAnimation) {
  Slide(downY, 180, iNeedAnimation ? moveTime : 0);
  mirrorButton->object->SetActive(false);
  MapModel::instance()->isMapSelectorShowing = false;
}

Routine MapSelectorScript::ToggleMapSelector() {
  PlayClick();
  // The button is off for as long as the slide takes, so a second press can't turn the bar round
  // midway.
  toggleButton->SetEnabled(false);
  // Exactly upY counts as up; from any other height the bar is sent up.
  if (object->LocalPosition().y != upY) {
    MoveMapSelectorUp();
  } else {
    MoveMapSelectorDown(true);
  }
  co_await Seconds(moveTime);
  toggleButton->SetEnabled(true);
}

void MapSelectorScript::ShowRow(Ref<ScrollList> shown, Ref<ScrollList> other) {
  SetLocalY(shown->object, buttonUpY);
  SetLocalY(other->object, OUT_OF_SIGHT);
}

void MapSelectorScript::MirrorModeButtonHandler() {
  PlayClick();
  const bool showsMirrors = selectorMirrorScrollList->object->LocalPosition().y == buttonUpY;
  if (showsMirrors) {
    ShowRow(selectorScrollList, selectorMirrorScrollList);
  } else {
    ShowRow(selectorMirrorScrollList, selectorScrollList);
  }
  // It names the maps that it leads to.
  const int first = showsMirrors ? MAPS + 1 : 1;
  mirrorText->SetText(fmt::format("{}-{}", first, first + MAPS - 1));
}
