/*
 * Puts off-screen pictures on the materials of two meshes, and switches the mask cameras off while
 * they have nothing to draw. Each component stores itself in a file-wide reference when created,
 * through which instance() finds it. The textures come in through SetRenderTexture, while the
 * mask's need is worked out anew in each frame.
 */
#include "core/TextureHelpers.h"

#include "core/GameController.h"

REGISTER_COMPONENT(RenderTextureHelperScript);
REGISTER_COMPONENT(MaskTextureHelperScript);

namespace {
// Empty until OnCreate has run; a second component of the same class would take the place of the
// first.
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

// Most of the time nothing is masked, and the two pictures need not be drawn.
void MaskTextureHelperScript::OnFrame() {
  const GameController& game = *GameController::instance();
  // Leaves the cameras and the mesh in whatever state they have.
  if (game.disableMaskBuffer) return;
  const auto& all = Listed<Renderer>::All();
  // One shown renderer on a layer of the boss mask camera is enough to need both cameras.
  const bool isNeeded = std::any_of(all.begin(), all.end(), [&](const Renderer* renderer) {
    return game.bossMaskCamera->layers.Has(renderer->object->Layer()) && renderer->IsShown();
  });
  for (const Ref<Camera>& camera : {game.bossMaskCamera, game.depthMaskCamera})
    camera->object->SetActive(isNeeded);
  // Hides only the mesh and leaves the object on, since this check must go on to bring the mask
  // back.
  object->Get<MeshRenderer>()->visible = isNeeded;
}
