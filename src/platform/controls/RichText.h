// Text with tags: <color=#RRGGBB>, </color> and <sprite name=coin>.
#pragma once
#include "platform/controls/TextRenderer.h"

class RichText : public TextRenderer {
 public:
  std::shared_ptr<SpriteCollection> pictures;  // where the <sprite> tags find theirs
  TEMPLATE_FIELDS(TextRenderer, pictures)

 protected:
  std::vector<Character> Read(const std::string& marked) const override;
  const SpriteCollection* Pictures() const override { return pictures.get(); }
};
