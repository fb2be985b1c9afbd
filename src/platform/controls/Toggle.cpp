/*
 * Switches toggles on and off and keeps a group to one selected index. Switching on a grouped
 * toggle is handed to its group, which stores the new index and then calls SetOn on the old and
 * the new toggle; the second call finds itself selected and goes through.
 */
#include "platform/controls/Toggle.h"

REGISTER_COMPONENT(Toggle);
REGISTER_COMPONENT(ToggleGroup);

void Toggle::ShowState() {
  for (const auto& part : shownOn) part->SetActive(isOn);
  for (const auto& part : shownOff) part->SetActive(!isOn);
}

void Toggle::OnEnable() {
  Button::OnEnable();
  ShowState();
}

void Toggle::SetOn(bool on) {
  if (isOn == on) return;
  if (on && group && group->Selected() != this) return group->Select(*this);
  isOn = on;
  ShowState();
  Changed(this);
  for (const BoundCall& call : onChange) call.Run(this);
}

void Toggle::OnTouch(const ControlTouch& touch) {
  if (touch.action == ControlAction::Tap) {
    if (!group) {
      SetOn(!isOn);
    } else if (!isOn) {
      group->Select(*this);
    } else if (group->mayBeOff) {
      group->SetSelectedIndex(-1);
    }
  }
  // The state changes first, so that whatever Button does with the tap finds the new one.
  Button::OnTouch(touch);
}

Ref<Toggle> ToggleGroup::Selected() const {
  const bool isOne = selectedIndex >= 0 && selectedIndex < static_cast<int>(toggles.size());
  return isOne ? toggles[static_cast<size_t>(selectedIndex)] : nullptr;
}

void ToggleGroup::SetSelectedIndex(int index) {
  if (index == selectedIndex) return;
  const Ref<Toggle> last = Selected();
  // Stored before the toggles are told, or SetOn would send the new one back to the group.
  selectedIndex = index;
  if (last) last->SetOn(false);
  if (const Ref<Toggle> now = Selected()) now->SetOn(true);
  Changed(this);
}

void ToggleGroup::Select(const Toggle& toggle) {
  SetSelectedIndex(static_cast<int>(std::find(toggles.begin(), toggles.end(), &toggle) - toggles.begin()));
}

void ToggleGroup::Add(Ref<Toggle> toggle) {
  toggle->group = this;
  toggles.push_back(toggle);
  toggle->SetOn(selectedIndex == static_cast<int>(toggles.size()) - 1);
}

void ToggleGroup::OnCreate() {
  if (toggles.empty()) toggles = object->GetAllBelow<Toggle>(true);
  for (size_t i = 0; i < toggles.size(); ++i) {
    toggles[i]->group = this;
    // Set directly rather than by SetOn, so the state at the start raises no events.
    toggles[i]->isOn = static_cast<int>(i) == selectedIndex;
    toggles[i]->ShowState();
  }
}
