#include "platform/controls/TextInput.h"

#include <SDL_keyboard.h>

#include "platform/input/Input.h"
#include "platform/text/Text.h"
#include "platform/time/Clock.h"

REGISTER_COMPONENT(TextInput);

namespace {
Ref<TextInput> focused;
}

Ref<TextInput> TextInput::Focused() {
  return focused;
}
bool TextInput::HasFocus() const {
  return focused == this;
}

void TextInput::Focus() {
  if (HasFocus()) return;
  const Ref<TextInput> last = std::exchange(focused, Ref<TextInput>(this));
  if (last) last->Show();
  SDL_StartTextInput();
  Show();
}

void TextInput::Unfocus() {
  if (!HasFocus()) return;
  focused = nullptr;
  SDL_StopTextInput();
  Show();
}

void TextInput::SetText(const std::string& newText) {
  text = CutText(newText, maximumLength);
  Show();
}

void TextInput::Type(const std::string& characters) {
  std::string line = characters;
  std::erase_if(line, [](char c) { return c == '\n' || c == '\r'; });
  const std::string before = text;
  SetText(text + line);
  if (text != before) Changed(this);
}

void TextInput::EraseLast() {
  if (text.empty()) return;
  SetText(CutText(text, CharacterCount(text) - 1));
  Changed(this);
}

void TextInput::Submit() {
  Unfocus();
  Submitted(this);
}

void TextInput::OnCreate() {
  Control::OnCreate();
  if (!textMesh) textMesh = object->GetBelow<TextMesh>(true);
  if (textMesh) textColor = textMesh->color;
  Show();
}

void TextInput::Show() {
  if (!textMesh) return;
  const bool isEmpty = text.empty() && !HasFocus();
  std::string shown = isEmpty ? placeholder : text;
  if (isPassword && !isEmpty) {
    shown.clear();
    for (int i = CharacterCount(text); i > 0; --i) shown += "\u2022";
  }
  textMesh->text = shown;
  textMesh->color = isEmpty ? placeholderColor : textColor;
}

void TextInput::OnFrame() {
  for (const Finger& finger : Input::Fingers()) {
    if (finger.phase == FingerPhase::Began && !IsPressed()) Unfocus();  // touched elsewhere
  }
  if (!cursor) return;
  const bool isBlinkedOff = std::fmod(Clock::RealTime(), 1.0) > 0.6;
  cursor->SetActive(HasFocus() && !isBlinkedOff);
  if (!textMesh) return;
  const Bounds bounds = textMesh->WorldBounds();
  cursor->SetPosition({bounds.max.x, textMesh->object->Position().y, cursor->Position().z});
}

void TextInput::OnTouch(const ControlTouch& touch) {
  Control::OnTouch(touch);
  if (touch.action == ControlAction::Tap) Focus();
}
