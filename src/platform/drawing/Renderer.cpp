#include "platform/drawing/Renderer.h"

#include "platform/objects/SceneObject.h"

void Renderer::SetVisibleBelow(const SceneObject& object, bool visible) {
  for (const auto& renderer : object.GetAllBelow<Renderer>(true)) renderer->visible = visible;
}

const std::shared_ptr<Material>& Renderer::OwnMaterial() {
  if (!materialIsOwn_) {
    material = material ? material->Copy() : std::make_shared<Material>();
    materialIsOwn_ = true;
  }
  return material;
}

void Renderer::SetMaterial(std::shared_ptr<Material> newMaterial) {
  material = std::move(newMaterial);
  materialIsOwn_ = material != nullptr;
}
