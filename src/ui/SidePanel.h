// A panel that slides out from under the weapon list. It is made when it is first shown, and waits out of
// view while it is not needed.
#pragma once
#include "platform/Platform.h"

class SidePanel : public Component {
 public:
  std::string panelPrefab;  // its path
  TEMPLATE_FIELDS(Component, panelPrefab)

  bool IsShowing() const { return isShowing; }
  // Slides in, unless it shows already; from where it is unless told otherwise.
  Ref<SceneObject> Show(const Vec3& place, std::optional<Vec3> from = std::nullopt);
  void Hide(const Vec3& towards);

 private:
  void Park();

  Ref<SceneObject> panel;
  bool isShowing = false;
};
