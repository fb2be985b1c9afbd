// The SVG pictures as they were drawn when the game was built, in one file beside the program: drawing them
// takes long. Each is found by the text of its SVG file, so one that has been edited is simply not there.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "platform/drawing/PictureReader.h"
#include "platform/maths/Types.h"

class PicturePack {
 public:
  // Sprites are read larger on sharper screens. The size 0 is a picture's own.
  static constexpr float DETAILS[] = {1, 1.5f, 2};
  static glm::ivec2 SizeFor(const Vec2& ownSize, float detail);

  static std::optional<PixelBlock> Find(std::string_view svg, int width, int height);

  // Draws all SVG pictures below a folder, as far as the present pack doesn't have them.
  static void Build(const std::string& folder, const std::string& file);
};
