/*
 * Lists the pictures of a folder and numbers them from 1 in the order of their paths; id 0 stands
 * for no picture. Load shares a collection as long as somebody holds it. Sizes are read from the
 * head of a file when first asked for, without decoding the picture.
 */
#include "platform/drawing/SpriteCollection.h"

#include <SDL_rwops.h>

#include <algorithm>
#include <charconv>
#include <filesystem>

#include "platform/files/Resources.h"

namespace {
// Weak, so a collection goes with its last holder, and the next Load lists the folder again.
std::unordered_map<std::string, std::weak_ptr<SpriteCollection>> loaded;

// Of an attribute like width="96" in the first tag of an SVG file.
float Attribute(std::string_view head, std::string_view name) {
  const size_t at = head.find(name);
  if (at == std::string_view::npos) return 0;
  float value = 0;
  const char* begin = head.data() + at + name.size();
  // Stops at the first character that isn't part of the number, so 96px gives 96; without a number
  // the value stays 0.
  std::from_chars(begin, head.data() + head.size(), value);
  return value;
}

int BigEndian(const char* bytes) {
  int value = 0;
  // The bytes 0, 0, 1, 44 give 300. Without the cast, bytes from 128 on could count as negative.
  for (int i = 0; i < 4; ++i) value = value << 8 | static_cast<unsigned char>(bytes[i]);
  return value;
}

// The beginning of a file tells the size of its picture.
Vec2 SizeOf(const std::string& file) {
  char head[600] = {};
  SDL_RWops* stream = SDL_RWFromFile(file.c_str(), "rb");
  if (!stream) return Vec2(0);
  const size_t size = SDL_RWread(stream, head, 1, sizeof head - 1);
  SDL_RWclose(stream);
  if (file.ends_with(".png")) return size < 24 ? Vec2(0) : Vec2(BigEndian(head + 16), BigEndian(head + 20));
  // The space before the name keeps stroke-width from being taken for width.
  return {Attribute(head, " width=\""), Attribute(head, " height=\"")};
}
}  // namespace

std::shared_ptr<SpriteCollection> SpriteCollection::Load(const std::string& name) {
  if (auto known = loaded[name].lock()) return known;
  const std::string folder = Resources::Folder() + "Collections/" + name;
  std::error_code missing;
  std::vector<std::filesystem::path> files;
  for (const auto& entry : std::filesystem::directory_iterator(folder, missing)) {
    const auto extension = entry.path().extension();
    if (extension == ".svg" || extension == ".png") files.push_back(entry.path());
  }
  if (missing) return nullptr;
  // A directory comes in no certain order; sorted, the same files get the same ids.
  std::sort(files.begin(), files.end());

  auto collection = std::make_shared<SpriteCollection>();
  collection->name_ = name;
  for (const auto& file : files) {
    // Of two files with the same stem the later one has the name: with a.png and a.svg, a.svg.
    collection->ids_[file.stem().string()] = static_cast<int>(collection->names_.size());
    collection->names_.push_back(file.stem().string());
    collection->files_.push_back(file.string());
  }
  // -1 marks a size not read yet. Id 0 has its size from the start, so no file is opened for it.
  collection->sizes_.resize(files.size() + 1, Vec2(-1));
  collection->sizes_[0] = Vec2(0);
  collection->places_.resize(files.size() + 1);
  loaded[name] = collection;
  return collection;
}

int SpriteCollection::IdOf(const std::string& spriteName) const {
  auto found = ids_.find(spriteName);
  return found == ids_.end() ? 0 : found->second;
}

const std::string& SpriteCollection::NameOf(int id) const {
  return names_.at(static_cast<size_t>(id));
}

Vec2 SpriteCollection::PixelSize(int id) const {
  Vec2& size = sizes_.at(static_cast<size_t>(id));
  // An unreadable file gets the size 0, which counts as known, so it isn't opened again.
  if (size.x < 0) size = SizeOf(files_[static_cast<size_t>(id)]);
  return size;
}
