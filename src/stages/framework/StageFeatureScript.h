// Base of a stage's features: props that appear when a boss battle has been won. Templates hold them switched
// off.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class StageFeatureScript : public Component {
 public:
  FeatureID featureID = FeatureID::None;
  std::vector<Ref<SceneObject>> unlockParticlePlayPositions;
  TEMPLATE_FIELDS(Component, featureID, unlockParticlePlayPositions)

  virtual void ShowFeature(bool justUnlocked);
  virtual void OnFeatureUnlocked();  // shows off
  virtual void OnFeatureEnabled() {}
  virtual void OnStageReset() {}

  void OnCreate() override;
  void OnEnable() override { OnFeatureEnabled(); }
};
