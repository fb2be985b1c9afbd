/*
 * Slides a panel in and out, makes it on the first Show and parks it far away after Hide.
 */
#include "ui/SidePanel.h"

#include "core/GameModel.h"

REGISTER_COMPONENT(SidePanel);

namespace {
const Vec3 PARKED{0, 100, 0};
// Parking waits longer than the slide lasts, so the panel is not snatched away in mid-move.
constexpr float SLIDE_TIME = 0.15f, PARK_DELAY = 0.3f;
}  // namespace

Ref<SceneObject> SidePanel::Show(const Vec3& place, std::optional<Vec3> from) {
  if (!panel) {
    panel = World::Copy(Templates::Load(panelPrefab));
    panel->SetParent(object);
    if (GameModel::IsNarrowPhone())
      panel->SetLocalScale({0.8f, 0.8f, 1});  // there is less room beside the menu
  }
  if (std::exchange(isShowing, true)) return panel;
  // A Park still pending from Hide would throw the reopened panel out of view.
  CancelCalls("Park");
  if (from) panel->SetLocalPosition(*from);
  Tween::MoveTo(panel, place, {SLIDE_TIME});
  return panel;
}

void SidePanel::Hide(const Vec3& towards) {
  // This also covers a Hide before the first Show, when there is no panel yet.
  if (!std::exchange(isShowing, false)) return;
  Tween::MoveTo(panel, towards, {SLIDE_TIME});
  CallLater(CALL(Park), PARK_DELAY);
}

void SidePanel::Park() {
  panel->SetLocalPosition(PARKED);
}
