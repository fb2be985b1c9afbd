/*
 * Copies a shared material before its first change, so that other renderers keep theirs.
 */
#include "platform/drawing/Renderer.h"

const std::shared_ptr<Material>& Renderer::OwnMaterial() {
  if (!materialIsOwn_) {
    material = material ? material->Copy() : std::make_shared<Material>();
    materialIsOwn_ = true;
  }
  return material;
}

void Renderer::SetMaterial(std::shared_ptr<Material> newMaterial) {
  material = std::move(newMaterial);
  // Without one, the next OwnMaterial makes a new one.
  materialIsOwn_ = material != nullptr;
}
