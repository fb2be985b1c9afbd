/*
 * Three small components that each change one thing at the start: their object's scale, the
 * world's gravity or a mesh's shader.
 */
#include "core/SetupScripts.h"

#include "core/VNTool.h"

REGISTER_COMPONENT(AutoResizeScript);
REGISTER_COMPONENT(LowGravityPhysicsScript);
REGISTER_COMPONENT(ChangeShaderStartScript);

void AutoResizeScript::OnCreate() {
  // A 4:3 screen gives 1.333 / 1.777, a scale of about 0.75.
  const float size = Camera::Main()->Aspect() / originalAspect;
  if (size <= 1) object->SetLocalScale({size, size, 1});
}

void LowGravityPhysicsScript::OnFirstFrame() {
  VNTool::SetGravity(gravity);
}
void LowGravityPhysicsScript::OnDisable() {
  VNTool::ResetGavity();
}

void ChangeShaderStartScript::OnFirstFrame() {
  if (!newShaderName.empty()) object->Get<MeshRenderer>()->OwnMaterial()->shader = newShaderName;
}
