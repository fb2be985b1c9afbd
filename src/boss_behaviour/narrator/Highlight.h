// Points at one control at a time: pulls it in front of everything else and puts an arrow beside it.
#pragma once
#include "platform/Platform.h"

class Highlight : public Component {
 public:
  struct Look {
    std::optional<Vec3> arrow;  // from the control; the arrow points back at it
    bool dimsTheRest = false;   // and keeps the finger from it
    bool keepsDepth = false;    // for a control that must stay on its sheet
  };

  Ref<SceneObject> blockerPrefab, arrowPrefab;
  TEMPLATE_FIELDS(Component, blockerPrefab, arrowPrefab)

  Ref<SceneObject> Control() const { return control; }  // none: nothing is highlighted
  void Show(Ref<SceneObject> newControl, const Look& newLook);
  void DimAll();  // until the next control is shown
  void Hide();

  void OnAfterFrame() override;

 private:
  void ShowBlocker();
  void PutControlBack();

  Ref<SceneObject> control, blocker, arrow;
  float home = 0;  // the control's depth
  Look look;
};
