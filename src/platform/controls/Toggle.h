// A control that is on or off, alone or as one of a group of which one is on.
#pragma once
#include "platform/controls/Button.h"

class Toggle : public Button {
 public:
  std::vector<Ref<SceneObject>> shownOn, shownOff;  // active while it is on, or off
  std::vector<BoundCall> onChange;
  TEMPLATE_FIELDS(Button, shownOn, shownOff, onChange, isOn)

  bool IsOn() const { return isOn; }
  void SetOn(bool on);  // raises Changed when that is news
  Event<Ref<Toggle>> Changed;

  void OnEnable() override;

 protected:
  friend class ToggleGroup;
  void OnTouch(const ControlTouch& touch) override;

 private:
  void ShowState();
  bool isOn = false;
  Ref<class ToggleGroup> group;
};

class ToggleGroup : public Component {
 public:
  std::vector<Ref<Toggle>> toggles;
  bool mayBeOff = false;  // a tap on the one that is on switches it off
  TEMPLATE_FIELDS(Component, toggles, mayBeOff, selectedIndex)

  const std::vector<Ref<Toggle>>& Toggles() const { return toggles; }
  int SelectedIndex() const { return selectedIndex; }  // -1: none
  Ref<Toggle> Selected() const;
  void SetSelectedIndex(int index);  // raises the same events as a tap
  void Add(Ref<Toggle> toggle);
  Event<Ref<ToggleGroup>> Changed;

  void OnCreate() override;

 private:
  friend class Toggle;
  void Select(const Toggle& toggle);
  int selectedIndex = 0;
};
