// A field to type in. It shows its text in the TextMesh below it and opens the phone's keyboard while it has
// the focus.
#pragma once
#include "platform/controls/Control.h"
#include "platform/controls/TextMesh.h"

union SDL_Event;

class TextInput : public Control {
 public:
  Ref<TextMesh> textMesh;   // none: the first below its object
  std::string placeholder;  // shown while it is empty
  Color placeholderColor{1, 1, 1, 0.5f};
  int maximumLength = 100;  // in characters
  bool isPassword = false;  // shows a dot for each character
  Ref<SceneObject> cursor;  // shown at the end of the text while it has the focus
  TEMPLATE_FIELDS(Control, textMesh, placeholder, placeholderColor, maximumLength, isPassword, cursor, text)

  const std::string& Text() const { return text; }
  void SetText(const std::string& newText);  // raises no event
  Event<Ref<TextInput>> Changed;             // the player has changed the text
  Event<Ref<TextInput>> Submitted;           // with the return key

  void Focus();
  void Unfocus();
  bool HasFocus() const;
  static Ref<TextInput> Focused();

  static void Handle(const SDL_Event& event);  // of the keyboard, for the field that has the focus

  // What the player types.
  void Type(const std::string& characters);
  void EraseLast();
  void Submit();

  void OnCreate() override;
  void OnFrame() override;
  void OnDisable() override { Unfocus(); }

 protected:
  void OnTouch(const ControlTouch& touch) override;

 private:
  void Show();
  void Compose(const std::string& characters);
  void PressKey(int key, int modifiers);
  void FocusNext(bool backwards);

  std::string text;
  std::string composed;  // by an input method, which has not settled on it yet
  Color textColor;
  Listed<TextInput> listed_{*this};
};
