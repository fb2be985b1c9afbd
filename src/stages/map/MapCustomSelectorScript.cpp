/*
 * Lets the player send his own boss to one of three stages. InitializeButtons dresses a button for
 * each stage, locks those not yet open and then fits the selector into the screen. A press spawns
 * the chosen boss and loads the stage.
 */
#include "stages/map/MapCustomSelectorScript.h"

#include "boss/BossController.h"
#include "server/AccountModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageNumbers.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/panels/BossesPanel.h"

REGISTER_COMPONENT(MapCustomSelectorScript);

int MapCustomSelectorScript::ChosenCustomBoss() {
  const Ref<BossesPanel> panel = BossesPanel::instance();
  // The panel counts from 0 and has a negative index for no choice: 2 gives boss 3, while -1 or a
  // missing panel gives boss 1.
  return panel && panel->currentCustomBossIndex >= 0 ? panel->currentCustomBossIndex + 1 : 1;
}

void MapCustomSelectorScript::InitializeButtons(const std::array<StageID, 3>& stages) {
  for (size_t i = 0; i < stages.size(); ++i) {
    const StageID stage = stages[i];
    const StageInfo* info = StageModel::instance()->GetStageInfo(stage);
    if (!info) continue;
    lockIcons[i]->SetActive(info->IsLocked());
    stageButtons[i]->SetEnabled(!info->IsLocked());
    stageIcons[i]->SetSprite("StageIcon" + ToName(OriginalStage(stage)));
    stageButtons[i]->Clicked.Subscribe(this, [this, stage](Ref<Button>) { StageButtonPressed(stage); });
  }
  PlaceWithinScreen();
}

void MapCustomSelectorScript::PlaceWithinScreen() {
  const Vec3 anchor = object->Parent()->Position();
  Vec3 place = anchor + defaultPosition;
  object->SetPosition(place);
  const Ref<Camera> camera = HUD::instance()->hudCamera;
  const Vec2 half = camera->HalfSize();
  const Vec2 middle = Vec2(camera->object->Position());
  // With half a screen of 8 and a width of 2, the place may lie up to 6 from the middle. The lower
  // bound of 0 keeps the limits of the clamp in order on a very narrow view.
  const float reach = std::max(0.0f, half.x - width);
  place.x = std::clamp(place.x, middle.x - reach, middle.x + reach);
  place.y = std::min(place.y, middle.y + half.y - height);
  // It starts at the default place and slides to the corrected one, which is given relative to the
  // parent.
  Tween::MoveTo(object, place - anchor, {0.2f});
}

void MapCustomSelectorScript::StageButtonPressed(StageID stage) {
  PlayClick();
  BossController::instance()->SpawnCustomBoss(ChosenCustomBoss(), AccountModel::instance()->loginName,
                                              Vec3(0), BossScript::DEFAULT_MAX_HP, 0);
  StageController::instance()->LoadStage(stage, nullptr);
}
