/*
 * Five small components that change what sprites show, over time or by chance. The fading screens
 * run in a routine, while the pulsing and the flipping pair count frame time in OnFrame; the
 * colour and picture choosers act only when called. Sprites and objects are references set from
 * the scene's fields.
 */
#include "core/SpriteChanges.h"

#include "core/VNTool.h"

REGISTER_COMPONENT(ScreensScript);
REGISTER_COMPONENT(AlternateSpriteScript);
REGISTER_COMPONENT(AutoObjectFlipFlop);
REGISTER_COMPONENT(ColourChangingScript);
REGISTER_COMPONENT(SpriteRandomizerScript);

void ScreensScript::OnFirstFrame() {
  screen1->color = Color();
  screen2->color = Color(1, 1, 1, 0);
  StartRoutine("ChangeScreens", ChangeScreens());
}

Routine ScreensScript::ChangeScreens() {
  // The loop has no end. It starts with false, so the first fade clears screen1 and brings up
  // screen2, matching the state set in OnFirstFrame.
  for (bool showFirst = false;; showFirst = !showFirst) {
    co_await Seconds(static_cast<float>(Random::Range(15, 30)));
    VNTool::FadeTo(screen1->object, showFirst ? 1 : 0, 1);
    VNTool::FadeTo(screen2->object, showFirst ? 0 : 1, 1);
  }
}

void AlternateSpriteScript::OnFirstFrame() {
  sprite1->color = sprite1Col.WithAlpha(alpha);
  sprite2->color = sprite2Col.WithAlpha(1);
}

void AlternateSpriteScript::OnFrame() {
  // At alternateSpeed 2, a frame of 0.02 s moves alpha by 0.01. The direction turns only when
  // alpha is exactly 0 or 1, so the step must stop at its target.
  alpha = MoveTowards(alpha, countDown ? 0 : 1, Clock::FrameTime() / alternateSpeed);
  if (alpha == 0 || alpha == 1) countDown = alpha == 1;
  sprite1->color = sprite1Col.WithAlpha(alpha);
}

void AutoObjectFlipFlop::OnFirstFrame() {
  flipTimer = Random::Range(minFlipTime, maxFlipTime);
  FlipFlop();
}

void AutoObjectFlipFlop::OnFrame() {
  flipTimer -= Clock::FrameTime();
  if (flipTimer >= 0) return;
  // The new time replaces what is left of the old one, so a long frame causes one flip, not
  // several.
  flipTimer = Random::Range(minFlipTime, maxFlipTime);
  FlipFlop();
}

void AutoObjectFlipFlop::FlipFlop() {
  // The first call, with flipflop still false, shows flopGO.
  flipGO->SetActive(flipflop);
  flopGO->SetActive(!flipflop);
  flipflop = !flipflop;
}

void ColourChangingScript::SwapColours(Color newColor) {
  const auto any = [] { return Random::Range(0.0f, 1.0f); };
  if (newColor == Color(0, 0, 0, 0)) newColor = Color(any(), any(), any());
  for (const auto& sprite : objectsToChange) sprite->color = newColor;
}

void SpriteRandomizerScript::ShowAnyImage() {
  if (imageSpriteNames.empty()) {
    Log::Error("imageSpriteNames for WeaponSprite not set!");
    return;
  }
  object->Get<Sprite>()->SetSprite(Random::Pick(imageSpriteNames));
}
