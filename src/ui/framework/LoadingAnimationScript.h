// The transition over a change of stage: a shape closes over the screen, a backdrop with a text fades in, and
// later both make way again.
#pragma once
#include "platform/Platform.h"

class LoadingAnimationScript : public Component {
 public:
  Ref<SceneObject> dozStencil;  // the shape: a hole in a dark plane
  Ref<Sprite> BackgroundSprite;
  Ref<TextMesh> loadingText;
  TEMPLATE_FIELDS(Component, dozStencil, BackgroundSprite, loadingText)

  void ShowLoadingScreen();
  void HideLoadingScreen();  // begins when the screen has been covered
  Event<> LoadingAnimationInDone, LoadingAnimationOutDone;

  void OnFirstFrame() override;

 private:
  Routine Cover();
  Routine Uncover();
  void PlaceStencil(float scale, float angle);
  void ShowBackdrop(float opacity);

  RoutineHandle cover;
};
