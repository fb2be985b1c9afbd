/*
 * Holds what the player types, for the one field that focused names. Handle passes SDL's events to
 * that field: settled text goes to Type, an input method's unfinished text to Compose, and keys to
 * PressKey. Changes end in Show, which writes the text with composed behind it, dots or the
 * placeholder into the mesh. SetText raises no event, while Type and EraseLast raise Changed.
 */
#include "platform/controls/TextInput.h"

#include <SDL.h>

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
  // The new holder is set before the last one redraws, so that HasFocus is already false there and
  // an empty field shows its placeholder again.
  const Ref<TextInput> last = std::exchange(focused, Ref<TextInput>(this));
  if (last) last->Compose("");
  SDL_StartTextInput();
  Show();
}

void TextInput::Unfocus() {
  if (!HasFocus()) return;
  composed.clear();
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
  // Line feeds and tabs from a paste become spaces, which keeps the text on one line. Bytes of
  // longer UTF-8 characters are left alone: they are negative where char is signed and above 127
  // elsewhere.
  std::ranges::replace_if(
      line, [](char c) { return c >= 0 && c < ' '; }, ' ');
  composed.clear();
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

void TextInput::Compose(const std::string& characters) {
  composed = characters;
  Show();
}

void TextInput::PressKey(int key, int modifiers) {
  switch (key) {
    case SDLK_BACKSPACE:
      return EraseLast();
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      return Submit();
    case SDLK_TAB:
      return FocusNext(modifiers & KMOD_SHIFT);
    case SDLK_v:
      if (!(modifiers & (KMOD_CTRL | KMOD_GUI)) || modifiers & KMOD_ALT) return;
      if (char* copied = SDL_GetClipboardText()) {
        Type(Trimmed(copied));
        SDL_free(copied);
      }
      return;
    default:
      return;
  }
}

void TextInput::FocusNext(bool backwards) {
  std::vector<TextInput*> fields = Listed<TextInput>::All();
  // This field stays in the list even when it is out of reach, since the search below needs its
  // place.
  std::erase_if(fields, [this](const TextInput* field) { return field != this && !field->IsInReach(); });
  std::ranges::sort(fields, {}, [](const TextInput* field) {
    const Vec3 place = field->object->Position();
    return std::pair(-place.y, place.x);
  });
  const size_t own = std::ranges::find(fields, this) - fields.begin();
  // Adding size - 1 steps back without going below zero: of three fields, the first leads to (0 +
  // 2) % 3, the last.
  fields[(own + (backwards ? fields.size() - 1 : 1)) % fields.size()]->Focus();
}

void TextInput::Handle(const SDL_Event& event) {
  const Ref<TextInput> field = focused;
  if (!field) return;
  if (event.type == SDL_TEXTINPUT) field->Type(event.text.text);
  if (event.type == SDL_TEXTEDITING) field->Compose(event.edit.text);
  if (event.type == SDL_TEXTEDITING_EXT) {  // a longer one
    field->Compose(event.editExt.text);
    SDL_free(event.editExt.text);
  }
  // While an input method is composing, backspace and return belong to it and must not also edit
  // or submit the settled text.
  if (event.type == SDL_KEYDOWN && field->composed.empty()) {
    field->PressKey(event.key.keysym.sym, event.key.keysym.mod);
  }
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
  std::string shown = isEmpty ? placeholder : text + composed;
  if (isPassword && !isEmpty) {
    shown.clear();
    for (int i = CharacterCount(text + composed); i > 0; --i) shown += "\u2022";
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
  cursor->SetPosition(Vec3(Vec2(textMesh->WorldEnd()), cursor->Position().z));
}

void TextInput::OnTouch(const ControlTouch& touch) {
  Control::OnTouch(touch);
  if (touch.action == ControlAction::Tap) Focus();
}
