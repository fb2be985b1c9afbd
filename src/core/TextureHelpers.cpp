#include "core/TextureHelpers.h"

REGISTER_COMPONENT(RenderTextureHelperScript);
REGISTER_COMPONENT(MaskTextureHelperScript);

namespace {
Ref<RenderTextureHelperScript> renderTextureHelper;
Ref<MaskTextureHelperScript> maskTextureHelper;
}  // namespace

Ref<RenderTextureHelperScript> RenderTextureHelperScript::instance() {
  return renderTextureHelper;
}
void RenderTextureHelperScript::OnCreate() {
  renderTextureHelper = this;
}

void RenderTextureHelperScript::SetRenderTexture(std::shared_ptr<Texture> texture) {
  object->Get<MeshRenderer>()->OwnMaterial()->Set("_MainTex", texture);
}

Ref<MaskTextureHelperScript> MaskTextureHelperScript::instance() {
  return maskTextureHelper;
}
void MaskTextureHelperScript::OnCreate() {
  maskTextureHelper = this;
}

void MaskTextureHelperScript::SetRenderTexture(std::shared_ptr<Texture> texture,
                                               std::shared_ptr<Texture> depthTexture) {
  const auto& material = object->Get<MeshRenderer>()->OwnMaterial();
  material->Set("_MainTex", texture);
  material->Set("_DepthTex", depthTexture);
}
