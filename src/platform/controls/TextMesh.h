// The usual text. "^C" and eight hexadecimal digits RRGGBBAA change its colour from there on:
// "^Cff0000ffred". A broken mark, as players type them, is shown as it is.
#pragma once
#include "platform/controls/TextRenderer.h"

class TextMesh : public TextRenderer {
 public:
  void SetText(std::string newText) { text = std::move(newText); }
  void Commit() {}  // changes show by themselves; for callers that like to say when they are done

 protected:
  std::vector<Character> Read(const std::string& marked) const override;
};
