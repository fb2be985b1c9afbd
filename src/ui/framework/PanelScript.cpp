/*
 * Takes a panel from its first frame to its end. Show puts it on the stack and springs it into
 * view; Destroy locks its controls, shrinks it, then takes it off the stack and destroys it. The
 * flag isClosing makes this a one-way path, so neither a second Destroy nor a late Show has an
 * effect.
 */
#include "ui/framework/PanelScript.h"

#include "core/AudioController.h"
#include "core/VNTool.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(PanelScript);

void PanelScript::OnCreate() {
  if (const Ref<SceneObject> cross = object->Child("CloseButton")) closeButton = cross->Get<Button>();
  // Calls a derived panel's override of CloseButtonClicked, since the method is virtual.
  if (closeButton) OnClick(closeButton, this, &PanelScript::CloseButtonClicked);
}

void PanelScript::OnFirstFrame() {
  Show();
}

void PanelScript::OnDestroy() {
  // Takes a panel off the stack even when its object is destroyed without Destroy having been
  // called.
  Hide();
}

void PanelScript::OnFrame() {
  if (!Input::WentDown(Key::Escape)) return;
  // The cross comes first, and one press of the key clicks at most one of the two.
  for (const Ref<Button>& button : {closeButton, backKeyButton}) {
    if (button && button->IsInReach()) return button->Click();
  }
}

void PanelScript::Show() {
  if (isClosing) return;
  PanelModel::AddPanel(object);
  if (animateInOut) StartRoutine("ShowAnimated", ShowAnimated());
}

void PanelScript::Hide() {
  PanelModel::RemovePanel(object);
}

void PanelScript::Destroy() {
  if (isClosing) return;
  // Set before the questions are closed, so a chain that leads back to this panel stops at the
  // check above.
  isClosing = true;
  for (const Ref<PanelScript>& question : questions) {
    if (question) question->Destroy();
  }
  // A second tap on a panel that is on its way out must not buy or confirm again.
  for (const Ref<Control>& control : object->GetAllBelow<Control>(true)) control->SetEnabled(false);
  // An inactive panel, such as one still waiting its turn, has nothing to animate and goes at
  // once.
  if (animateInOut && object->IsActive()) {
    StartRoutine("HideAnimated", HideAnimated(true));
  } else {
    PanelModel::RemovePanel(object);
    World::Destroy(object);
  }
}

void PanelScript::CloseButtonClicked() {
  AudioController::instance()->PlaySound(SoundEnum::soundButtonClick, 1);
  Destroy();
}

namespace {
Vec3 Scaled(const Vec3& scale, float factor) {
  // Leaves z alone, so the spacing in depth of the panel's parts does not change.
  return {scale.x * factor, scale.y * factor, scale.z};
}
}  // namespace

Routine PanelScript::ShowAnimated() {
  if (darkScreen) {
    // The template's alpha is the target, so it has to be read before it is set to 0.
    const float darkness = darkScreen->color.a;
    darkScreen->color.a = 0;
    VNTool::FadeTo(darkScreen->object, darkness, 0.1f);
  }
  const Vec3 scale = object->LocalScale();
  // Overshoots to 1.05 of its size, then settles at the template's own scale.
  Tween::Scale(object, Scaled(scale, 0.95f), Scaled(scale, 1.05f), {0.1f});
  co_await Seconds(0.1f);
  Tween::ScaleTo(object, scale, {0.1f});
}

Routine PanelScript::HideAnimated(bool destroyPanel) {
  // An opening still under way would otherwise scale the panel back up while it shrinks.
  StopRoutine("ShowAnimated");
  Tween::Stop(object);
  if (darkScreen) VNTool::FadeTo(darkScreen->object, 0, 0.1f);
  const Vec3 scale = object->LocalScale();
  Tween::ScaleTo(object, Scaled(scale, 0.8f), {0.1f});
  co_await Seconds(0.1f);
  PanelModel::RemovePanel(object);
  if (destroyPanel) {
    World::Destroy(object);
  } else {
    if (darkScreen) VNTool::FadeTo(darkScreen->object, 1, 0.2f);
    Tween::ScaleTo(object, scale, {0.1f});
  }
}
