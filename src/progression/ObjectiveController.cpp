#include "progression/ObjectiveController.h"

#include "core/PlayerModel.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(ObjectiveController);

namespace {
template <class Step>
bool ForEachObjective(ObjectiveID id, Step step) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<ObjectiveModel> model = ObjectiveModel::instance();
  if (!player || !model || player->level < VNConst::LEVEL_UNLOCK_OBJECTIVES) return false;
  bool found = false;
  for (const auto& objective : model->GetCurrentObjective()) {
    if (!objective || objective->objectiveID != id) continue;
    step(*objective);
    found = true;
  }
  return found;
}
}  // namespace

bool ObjectiveController::TryAndAddProgress(ObjectiveID iObjectiveID, int iProgress) {
  return ForEachObjective(iObjectiveID, [&](ObjectiveInfo& info) { info.AddProgress(iProgress); });
}

bool ObjectiveController::TryAndSetProgress(ObjectiveID iObjectiveID, int iProgress) {
  return ForEachObjective(iObjectiveID, [&](ObjectiveInfo& info) { info.SetProgress(iProgress); });
}
