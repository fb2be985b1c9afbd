/*
 * Runs the transition as two routines that step the stencil's scale and angle and the backdrop's
 * opacity. Cover shrinks the shape and fades the backdrop in; Uncover goes the other way. Each
 * fires its event when its last step is over.
 */
#include "ui/framework/LoadingAnimationScript.h"

#include "ui/framework/Labels.h"

REGISTER_COMPONENT(LoadingAnimationScript);

namespace {
// Hands over a number that grows to 1 by this much at each step.
Routine InSteps(float size, std::function<void(float)> apply) {
  for (float progress = 0; progress < 1;) {
    progress += size;
    // Ends on exactly 1 whatever the size: steps of 0.4 hand over 0.4, 0.8 and 1, not 1.2.
    apply(std::min(progress, 1.0f));
    co_await Seconds(0.03333f);
  }
}
}  // namespace

void LoadingAnimationScript::OnFirstFrame() {
  ShowLocalized(loadingText, "LOADING");
}

void LoadingAnimationScript::ShowLoadingScreen() {
  cover = StartRoutine("Cover", Cover());
}

void LoadingAnimationScript::HideLoadingScreen() {
  StartRoutine("Uncover", Uncover());
}

Routine LoadingAnimationScript::Cover() {
  loadingText->object->SetActive(false);
  ShowBackdrop(0);
  co_await InSteps(0.1f, [this](float t) { PlaceStencil(glm::mix(20.0f, 0.8f, t), -30 + 30 * t); });
  // A small rebound after closing too far: 0.88, 0.96, 1.
  co_await InSteps(0.4f, [this](float t) { PlaceStencil(0.8f + 0.2f * t, 0); });
  loadingText->object->SetActive(true);
  co_await InSteps(0.2f, [this](float t) { ShowBackdrop(t); });
  LoadingAnimationInDone();
}

Routine LoadingAnimationScript::Uncover() {
  // Otherwise both routines would move the same stencil at once.
  if (cover.IsRunning()) co_await Until(cover);
  co_await Seconds(0.2f);
  co_await InSteps(0.2f, [this](float t) { ShowBackdrop(1 - t); });
  loadingText->object->SetActive(false);
  co_await InSteps(0.1f, [this](float t) { PlaceStencil(1 + 39 * t, 30 * t); });
  LoadingAnimationOutDone();
}

void LoadingAnimationScript::PlaceStencil(float scale, float angle) {
  dozStencil->SetLocalScale({scale, scale, 1});
  dozStencil->SetLocalAngles({0, 0, angle});
}

void LoadingAnimationScript::ShowBackdrop(float opacity) {
  // Set before the copy below, which gives the text the same opacity.
  BackgroundSprite->color.a = opacity;
  loadingText->color = BackgroundSprite->color;
}
