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
  if (!result.texture) result.texture = blanks[folder + movie.sheet].lock();
  if (!result.texture) {
    result.texture = Texture::Make(static_cast<int>(movie.sheetSize.x), static_cast<int>(movie.sheetSize.y));
    blanks[folder + movie.sheet] = result.texture;
  }

  const Json atlas = Json::parse(Resources::Text(movie.atlas, ".json").value_or("{}"));
  Vec2 atlasSize(2048);
  std::unordered_map<std::string, const Json*> frames;  // they stand in groups
  for (const auto& [group, members] : atlas.items()) {
    if (group == "meta") {
      if (members.contains("size"))
        atlasSize = {members["size"]["w"].get<float>(), members["size"]["h"].get<float>()};
      continue;
    }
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
    const Vec2 taken = rotated ? Vec2(size.y, size.x) : size;
    const Vec2 low(place.at("x").get<float>(), atlasSize.y - place.at("y").get<float>() - taken.y);
    auto corners = Corners(low / atlasSize, (low + taken) / atlasSize);
    // A quarter turn on the sheet: the picture's lower left corner lies at the upper left.
    if (rotated) std::rotate(corners.begin(), corners.begin() + 3, corners.end());
    result.pictures.push_back({size, corners});
  }
  return result;
}

// Single pictures, painted side by side in rows.
MoviePictures SideBySide(const MovieFile& movie, const std::string& folder) {
  constexpr int WIDTH = 1024, GAP = 2;
  for (const std::string& part : movie.parts) Texture::ReadAhead(folder + part);
  std::vector<std::shared_ptr<Texture>> textures;
  for (const std::string& part : movie.parts) {
    textures.push_back(Texture::Load(folder + part));
    if (!textures.back()) Log::Error("there is no picture {}{}", folder, part);
  }
  std::vector<size_t> order(textures.size());
  std::iota(order.begin(), order.end(), 0);
  std::erase_if(order, [&](size_t i) { return !textures[i]; });
  std::stable_sort(order.begin(), order.end(),
                   [&](size_t a, size_t b) { return textures[a]->Height() > textures[b]->Height(); });

  int width = WIDTH;
  for (size_t i : order) width = std::max(width, textures[i]->Width() + 2 * GAP);
  std::vector<glm::ivec2> places(textures.size());
  glm::ivec2 next(GAP);
  int rowHeight = 0;
  for (size_t i : order) {
    if (next.x + textures[i]->Width() + GAP > width) next = {GAP, next.y + rowHeight + GAP}, rowHeight = 0;
    places[i] = next;
    next.x += textures[i]->Width() + GAP;
    rowHeight = std::max(rowHeight, textures[i]->Height());
  }

  MoviePictures result;
  result.texture = Texture::Make(width, next.y + rowHeight + GAP);
  result.pictures.resize(textures.size());
  const Vec2 whole(result.texture->Width(), result.texture->Height());
  for (size_t i : order) {
    const Texture& texture = *textures[i];
    result.texture->SetPixels(places[i].x, places[i].y, texture.Width(), texture.Height(), texture.Pixels());
    const Vec2 size(texture.Width(), texture.Height()), low(places[i]);
    result.pictures[i] = {size, Corners(low / whole, (low + size) / whole)};
  }
  result.texture->Apply();
  return result;
}

}  // namespace

std::shared_ptr<Texture> MoviePictures::LoadOthers(const MovieFile& movie, const std::string& ending) const {
  std::shared_ptr<Texture> others;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const auto other = Texture::Load(folder + movie.parts[i] + ending);
    if (!other || Vec2(other->Width(), other->Height()) != pictures[i].size) continue;
    if (!others) others = Texture::Make(texture->Width(), texture->Height());
    const glm::ivec2 place = glm::round(pictures[i].corners[0] * Vec2(texture->Width(), texture->Height()));
    others->SetPixels(place.x, place.y, other->Width(), other->Height(), other->Pixels());
  }
  return others;
}

std::shared_ptr<const MoviePictures> MoviePictures::Load(const std::string& path, const MovieFile& movie,
                                                         const std::string& textureFolder) {
  static std::unordered_map<std::string, std::weak_ptr<const MoviePictures>> loaded;
  auto& known = loaded[path + " " + textureFolder];
  if (auto pictures = known.lock()) return pictures;
  auto pictures = std::make_shared<MoviePictures>(movie.sheet.empty() ? SideBySide(movie, textureFolder)
                                                                      : OnSheet(movie, textureFolder));
  pictures->folder = textureFolder;
  known = pictures;
  return pictures;
}
