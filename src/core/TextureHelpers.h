// The two meshes that show what the game's off-screen cameras see. The game controller hands them the
// pictures.
#pragma once
#include "platform/Platform.h"

class RenderTextureHelperScript : public Component {
 public:
  static Ref<RenderTextureHelperScript> instance();
  void SetRenderTexture(std::shared_ptr<Texture> texture);
  void OnCreate() override;
};

// The boss alone, for what is drawn only where the boss is.
class MaskTextureHelperScript : public Component {
 public:
  static Ref<MaskTextureHelperScript> instance();
  void SetRenderTexture(std::shared_ptr<Texture> texture, std::shared_ptr<Texture> depthTexture);
  void OnCreate() override;
  void OnFrame() override;
};
