// The one texture that holds all pictures of a movie, and where each of them lies on it. It is shared by all
// movies that are loaded from one file and one texture folder, so that painting on it dresses them all.
#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "platform/animation/MovieFile.h"
#include "platform/drawing/Texture.h"

struct MoviePictures {
  struct Picture {
    Vec2 size{0};  // in pixels of the stage; zero for a missing one
    // Places on the texture: lower left, lower right, upper right, upper left.
    std::array<Vec2, 4> corners;
  };
  std::shared_ptr<Texture> texture;
  std::vector<Picture> pictures;  // by the file's list of parts
  std::string folder;

  // A texture like the one above, with other pictures at the same places: those whose names have this ending.
  // None when there isn't one.
  std::shared_ptr<Texture> LoadOthers(const MovieFile& movie, const std::string& ending) const;

  static std::shared_ptr<const MoviePictures> Load(const std::string& path, const MovieFile& movie,
                                                   const std::string& textureFolder);
};
