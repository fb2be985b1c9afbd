/*
 * Builds the texture with a movie's pictures and notes where each one lies on it. If the movie
 * names a sheet, OnSheet takes the places from an atlas; otherwise SideBySide packs single
 * pictures into rows on a new texture. Both fill the list in the order of the movie's parts and
 * leave an empty entry for a missing picture, so that a part's number finds its picture. Load
 * shares the result for as long as somebody holds it, and LoadOthers uses the same places for a
 * second set of pictures.
 */
#include "platform/animation/MoviePictures.h"

#include <algorithm>
#include <numeric>
#include <unordered_map>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/objects/Fields.h"

namespace {

std::array<Vec2, 4> Corners(const Vec2& low, const Vec2& high) {
  return {low, Vec2(high.x, low.y), high, Vec2(low.x, high.y)};
}

// A ready sheet, with the places from an atlas file.
MoviePictures OnSheet(const MovieFile& movie, const std::string& folder) {
  // A folder without the picture gets a blank one of its own, for the game to paint on.
  static std::unordered_map<std::string, std::weak_ptr<Texture>> blanks;
  MoviePictures result;
  result.texture = Texture::Load(folder + movie.sheet);
  // Movies that name the same sheet in the same folder share one blank while any of them holds it,
  // so what is painted shows on all of them.
  if (!result.texture) result.texture = blanks[folder + movie.sheet].lock();
  if (!result.texture) {
    result.texture = Texture::Make(static_cast<int>(movie.sheetSize.x), static_cast<int>(movie.sheetSize.y));
    blanks[folder + movie.sheet] = result.texture;
  }

  // A missing atlas counts as an empty one: each part is then logged and gets an empty picture.
  const Json atlas = Json::parse(Resources::Text(movie.atlas, ".json").value_or("{}"));
  Vec2 atlasSize(2048);
  std::unordered_map<std::string, const Json*> frames;  // they stand in groups
  for (const auto& [group, members] : atlas.items()) {
    if (group == "meta") {
      if (members.contains("size"))
        atlasSize = {members["size"]["w"].get<float>(), members["size"]["h"].get<float>()};
      continue;
    }
    // Points into the atlas, which must therefore outlive this map. If two groups have the same
    // name, the later one wins.
    for (const auto& [name, frame] : members.items()) frames[name] = &frame;
  }
  for (const std::string& part : movie.parts) {
    auto found = frames.find(part);
    if (found == frames.end()) {
      Log::Error("{} has no frame {}", movie.atlas, part);
      result.pictures.emplace_back();
      continue;
    }
    const Json& place = found->second->at("frame");
    const bool rotated = found->second->value("rotated", false);
    const Vec2 size(place.at("w").get<float>(), place.at("h").get<float>());
    // The atlas gives the upright size. A rotated picture of 30 by 50 takes 50 by 30 on the sheet.
    const Vec2 taken = rotated ? Vec2(size.y, size.x) : size;
    // The atlas counts y from the top, the texture from the bottom: in a height of 2048, a picture
    // 50 high at y 100 has its lower edge at 1898.
    const Vec2 low(place.at("x").get<float>(), atlasSize.y - place.at("y").get<float>() - taken.y);
    // Kept as fractions of the atlas size, so the sheet itself may have another resolution.
    auto corners = Corners(low / atlasSize, (low + taken) / atlasSize);
    // A quarter turn on the sheet: the picture's lower left corner lies at the upper left.
    if (rotated) std::rotate(corners.begin(), corners.begin() + 3, corners.end());
    result.pictures.push_back({size, corners});
  }
  return result;
}

// Places for pictures, side by side in rows.
struct Rows {
  // By the order of the sizes handed in, not by the order of placing.
  std::vector<glm::ivec2> places;
  glm::ivec2 whole{0};  // what they take
};

// Fills rows from left to right, the highest pictures first, so that the first in a row sets its
// height. With a width of 50, sizes 30x10 and 20x40 put the second at (2, 2); the first would need
// 56, so it starts a row at (2, 44), and the whole takes 34 by 56.
Rows InRows(const std::vector<glm::ivec2>& sizes, int mostWidth) {
  // Kept free around each picture, so that smoothed sampling at its edge doesn't reach a
  // neighbour.
  constexpr int GAP = 2;
  std::vector<size_t> highestFirst(sizes.size());
  std::iota(highestFirst.begin(), highestFirst.end(), 0);
  std::stable_sort(highestFirst.begin(), highestFirst.end(),
                   [&](size_t a, size_t b) { return sizes[a].y > sizes[b].y; });
  Rows rows{std::vector<glm::ivec2>(sizes.size())};
  glm::ivec2 next(GAP);
  for (size_t i : highestFirst) {
    // The first picture of a row is placed even if it is too wide; the whole then becomes wider
    // than asked. The height so far already includes the gap.
    if (next.x > GAP && next.x + sizes[i].x + GAP > mostWidth) next = {GAP, rows.whole.y};
    rows.places[i] = next;
    rows.whole = glm::max(rows.whole, next + sizes[i] + GAP);
    next.x += sizes[i].x + GAP;
  }
  return rows;
}

// The width that wastes least: the whole texture goes to the graphics card within a frame.
Rows InFewestPixels(const std::vector<glm::ivec2>& sizes) {
  constexpr int WIDEST = 2048, STEP = 32;
  Rows best = InRows(sizes, WIDEST);
  for (int width = STEP; width < WIDEST; width += STEP) {
    Rows rows = InRows(sizes, width);
    const bool fits = std::max(rows.whole.x, rows.whole.y) <= WIDEST;
    // The real extent counts, not the width tried: 96 by 50 is 4800 pixels and beats 130 by 40
    // with 5200.
    if (fits && rows.whole.x * rows.whole.y < best.whole.x * best.whole.y) best = std::move(rows);
  }
  return best;
}

MoviePictures SideBySide(const MovieFile& movie, const std::string& folder) {
  for (const std::string& part : movie.parts) Texture::ReadAhead(folder + part);
  std::vector<std::shared_ptr<Texture>> textures;
  std::vector<glm::ivec2> sizes;
  for (const std::string& part : movie.parts) {
    textures.push_back(Texture::Load(folder + part));
    if (!textures.back()) Log::Error("there is no picture {}{}", folder, part);
    // A missing picture stays in the lists with size zero, or all later parts would show the wrong
    // picture.
    sizes.push_back(textures.back() ? glm::ivec2(textures.back()->Width(), textures.back()->Height())
                                    : glm::ivec2(0));
  }
  const Rows rows = InFewestPixels(sizes);

  MoviePictures result;
  // A movie without parts takes no room, but the texture still gets one pixel.
  result.texture = Texture::Make(std::max(rows.whole.x, 1), std::max(rows.whole.y, 1));
  result.pictures.resize(textures.size());
  const Vec2 whole(result.texture->Width(), result.texture->Height());
  for (size_t i = 0; i < textures.size(); ++i) {
    if (!textures[i]) continue;
    result.texture->SetPixels(rows.places[i].x, rows.places[i].y, *textures[i]);
    const Vec2 size(sizes[i]), low(rows.places[i]);
    result.pictures[i] = {size, Corners(low / whole, (low + size) / whole)};
  }
  result.texture->Apply();
  return result;
}

}  // namespace

// The movie must be the one these pictures were loaded for, since both lists are read with the
// same number.
std::shared_ptr<Texture> MoviePictures::LoadOthers(const MovieFile& movie, const std::string& ending) const {
  std::shared_ptr<Texture> others;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const auto other = Texture::Load(folder + movie.parts[i] + ending);
    // Another size wouldn't fit the place, so such a picture is skipped like a missing one.
    if (!other || Vec2(other->Width(), other->Height()) != pictures[i].size) continue;
    if (!others) others = Texture::Make(texture->Width(), texture->Height());
    // Back from fractions to pixels. The product may come out as 41.9999, which a mere cast would
    // cut to 41.
    const glm::ivec2 place = glm::round(pictures[i].corners[0] * Vec2(texture->Width(), texture->Height()));
    others->SetPixels(place.x, place.y, *other);
  }
  return others;
}

std::shared_ptr<const MoviePictures> MoviePictures::Load(const std::string& path, const MovieFile& movie,
                                                         const std::string& textureFolder) {
  // Weak, so that this map doesn't keep textures alive that nobody shows any more.
  static std::unordered_map<std::string, std::weak_ptr<const MoviePictures>> loaded;
  auto& known = loaded[path + " " + textureFolder];
  if (auto pictures = known.lock()) return pictures;
  auto pictures = std::make_shared<MoviePictures>(movie.sheet.empty() ? SideBySide(movie, textureFolder)
                                                                      : OnSheet(movie, textureFolder));
  // LoadOthers looks for its pictures in this folder.
  pictures->folder = textureFolder;
  known = pictures;
  return pictures;
}
