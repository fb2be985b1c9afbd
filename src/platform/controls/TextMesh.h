// The usual text. "^C" and eight hexadecimal digits RRGGBBAA change its colour from there on:
// "^Cff0000ffred". A broken mark, as players type them, is shown as it is.
#pragma once
#include "platform/controls/TextRenderer.h"

class TextMesh : public TextRenderer {
 public:
  void SetText(std::string newText) { text = std::move(newText); }

 protected:
  std::vector<Character> Read(const std::string& marked) const override;
};
