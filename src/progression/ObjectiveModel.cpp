#include "progression/ObjectiveModel.h"

#include "ui/HUD.h"

REGISTER_COMPONENT(ObjectiveModel);

void ObjectiveInfo::SetProgress(int iNewProgress) {
  currentProgress = std::min(iNewProgress, totalProgress);
  if (isCollectable()) HUD::instance()->ObjectiveCompleteIcon(true);
}
