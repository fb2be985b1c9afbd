/*
 * Two seconds after its creation the banner slides in with the title, progress and rewards of the
 * first objective, and at eight seconds it slides out again. The texts are filled just before the
 * move, and when there is nothing to show the banner stays parked.
 */
#include "progression/ObjectiveReminderScript.h"

#include "core/VNTool.h"
#include "progression/ObjectiveLook.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(ObjectiveReminderScript);

namespace {
constexpr int ENOUGH_COMPLETED = 50;  // by then the player knows
constexpr float TITLE_WIDTH = 7.7f;
const Vec3 SHOWN{-1, 1, -0.25f}, PARKED{-1, 5, -0.25f};
}  // namespace

void ObjectiveReminderScript::OnCreate() {
  CallLater(CALL(MoveInReminder), 2);
  CallLater(CALL(MoveOutReminder), 8);
}

void ObjectiveReminderScript::MoveInReminder() {
  if (!HUD::instance()->IsObjectiveButtonHidden() && UpdateReminder()) Tween::MoveTo(object, SHOWN, {1});
}

void ObjectiveReminderScript::MoveOutReminder() {
  // An entry that is still pending would bring the banner back after it has been parked, so it is
  // dropped before the way out begins.
  CancelCalls("MoveInReminder");
  Tween::MoveTo(object, PARKED, {1});
}

bool ObjectiveReminderScript::UpdateReminder() {
  const Ref<ObjectiveModel> model = ObjectiveModel::instance();
  if (!model || model->GetTotalComplete() >= ENOUGH_COMPLETED) return false;
  const ObjectiveModel::Objective& info = model->objectiveA;
  if (!info) return false;
  ShowText(title,
           fmt::format("{}  ( {} / {} )", ObjectiveTitle(*info), info->currentProgress, info->totalProgress));
  VNTool::SizeTextToMaxWidth(title, TITLE_WIDTH);
  ShowLocalized(reward, "REWARD");
  ShowObjectiveRewards(*info, {rewardIcon1, reward1}, {rewardIcon2, reward2});
  return true;
}
