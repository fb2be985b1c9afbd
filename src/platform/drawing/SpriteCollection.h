// A folder of pictures that sprites show by name: resources/Collections/<name>/*.svg and *.png. A picture is
// read when it is first drawn; 96 of its pixels are one world unit.
#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/maths/Types.h"

// Where a picture lies on the pages that sprites are drawn from.
struct AtlasPlace {
  int page = -1;
  unsigned filling = 0;  // the page has been emptied since when this is not its present one
  Vec2 low{0}, high{0};  // lower left and upper right corner, in fractions of the page
};

class SpriteCollection {
 public:
  static constexpr float PIXELS_PER_UNIT = 96;

  // "Stages"; none without such a folder.
  static std::shared_ptr<SpriteCollection> Load(const std::string& name);

  const std::string& Name() const { return name_; }
  int IdOf(const std::string& spriteName) const;  // 0 for an unknown one
  const std::string& NameOf(int id) const;
  int Count() const { return static_cast<int>(names_.size()) - 1; }
  Vec2 PixelSize(int id) const;  // of the whole picture, empty edges included

 private:
  friend class Atlas;
  std::string name_;
  std::vector<std::string> names_{""};  // by id
  std::vector<std::string> files_{""};
  std::unordered_map<std::string, int> ids_;
  // Known once they are asked for.
  mutable std::vector<Vec2> sizes_;
  mutable std::vector<AtlasPlace> places_;
};
