// Something on a stage that a won battle brings to life.
#pragma once
#include "platform/Platform.h"
#include "stages/framework/StageEnums.h"

class StageFeatureScript : public Component {
 public:
  FeatureID featureID = FeatureID::None;
  std::vector<Ref<SceneObject>> unlockParticlePlayPositions;
  std::vector<Ref<StageFeatureScript>> companions;  // come with it
  TEMPLATE_FIELDS(Component, featureID, unlockParticlePlayPositions, companions)

  virtual void ShowFeature(bool justUnlocked);
  virtual void OnFeatureUnlocked();  // sparks greet it
  virtual void ShowOff() {}          // when it has begun after that: at once what otherwise takes its time
  virtual void OnFeatureEnabled() {}
  virtual void OnStageReset() {}

  void OnCreate() override;
  void OnEnable() override { OnFeatureEnabled(); }

 private:
  Routine ShowOffSoon();
};
