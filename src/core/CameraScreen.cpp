/*
 * Makes a texture of the wanted size that the camera draws into and the mesh shows; without a main
 * camera, the layers stay as they were set.
 */
#include "core/CameraScreen.h"

#include "platform/drawing/Texture.h"

REGISTER_COMPONENT(CameraScreen);

void CameraScreen::OnCreate() {
  const Ref<Camera> main = Camera::Main();
  if (main) camera->layers = main->layers;
  camera->clears = true;
  camera->target = Texture::MakeTarget(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
  screen->OwnMaterial()->SetMainTexture(camera->target);
}
