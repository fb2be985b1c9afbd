// A field to type in. It shows its text in the TextMesh below it and opens the phone's keyboard while it has
// the focus.
#pragma once
#include "platform/controls/Control.h"
#include "platform/controls/TextMesh.h"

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
  std::string text;
  Color textColor;
};
