/*
 * Shows a localized text and fades it out after destroyTime or at a touch, whichever comes first.
 * Both ways end in FadeOutAndDestroy.
 */
#include "stages/map/MapBubbleScript.h"

#include "core/VNTool.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(MapBubbleScript);

namespace {
constexpr float FADE_TIME = 0.5f;
}

void MapBubbleScript::InitializeBubble(const std::string& iText) {
  ShowLocalized(bubbleText, iText);
  OnClick(bubbleButton, this, &MapBubbleScript::FadeOutAndDestroy);
  StartRoutine("FadeOutAndDestroyDelayed", FadeOutAndDestroyDelayed());
}

Routine MapBubbleScript::FadeOutAndDestroyDelayed() {
  co_await Seconds(destroyTime);
  FadeOutAndDestroy();
}

void MapBubbleScript::FadeOutAndDestroy() {
  // Touch and timer can both arrive here; the flag lets only the first one start the fade.
  if (std::exchange(isFading, true)) return;
  VNTool::FadeTo(object, 0, FADE_TIME);
  VNTool::FadeTo(bubbleText->object, 0, FADE_TIME);
  World::Destroy(object, FADE_TIME);
}
