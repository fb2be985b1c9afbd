/*
 * Reads materials from JSON files and answers for their named values. Numbers, vectors and colours
 * share one map as four floats, and textures have another; a texture's tiling and offset are
 * packed into one vector in the first. Load goes through a cache, so that callers who ask for a
 * path while its material is in use hold the same object and see each other's changes.
 */
#include "platform/drawing/Material.h"

#include <unordered_map>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/objects/Fields.h"

namespace {
// Weak, so the cache keeps no material alive: once the last holder lets go, the next Load reads
// the file again.
std::unordered_map<std::string, std::weak_ptr<Material>> loaded;

// Kept beside the texture's other values, as shaders read them: repeats in x and y, then the shift.
std::string PlaceOf(const std::string& texture) {
  return texture + "_ST";
}

template <class Map>
auto ValueIn(const Map& map, const std::string& name, typename Map::mapped_type otherwise) {
  auto found = map.find(name);
  return found == map.end() ? otherwise : found->second;
}
}  // namespace

std::shared_ptr<Material> Material::Load(const std::string& path) {
  if (auto known = loaded[path].lock()) return known;
  const auto text = Resources::Text(path, ".json");
  if (!text) return nullptr;
  auto material = std::make_shared<Material>();
  loaded[path] = material;
  Guarded("Material", path.c_str(), [&] {
    const Json json = Json::parse(*text, nullptr, true, /*ignore_comments=*/true);
    for (const auto& [name, value] : json.items()) {
      if (name == "shader") {
        material->shader = value.get<std::string>();
      } else if (name == "queue") {
        material->queue = value.get<int>();
      } else if (value.is_string()) {
        // Colour is tried first: only text that does not read as one is taken for a texture's
        // path.
        if (auto color = Color::FromText(value.get<std::string>())) {
          material->Set(name, *color);
        } else {
          material->Set(name, Texture::Load(value.get<std::string>()));
        }
      } else if (value.is_number()) {
        material->Set(name, value.get<float>());
      } else {
        Vec4 vector(0);
        for (size_t i = 0; i < value.size(); ++i) vector[static_cast<int>(i)] = value.at(i).get<float>();
        material->Set(name, vector);
      }
    }
  });
  return material;
}

bool Material::Has(const std::string& name) const {
  return values_.contains(name) || textures_.contains(name);
}
float Material::Number(const std::string& name) const {
  return Vector(name).x;
}
Vec4 Material::Vector(const std::string& name) const {
  return ValueIn(values_, name, Vec4(0));
}
Color Material::ColorOf(const std::string& name) const {
  // White leaves a picture unchanged when Painter multiplies by it.
  const Vec4 value = ValueIn(values_, name, Vec4(1));
  return {value.r, value.g, value.b, value.a};
}
std::shared_ptr<Texture> Material::TextureOf(const std::string& name) const {
  return ValueIn(textures_, name, nullptr);
}

void Material::SetTiling(const std::string& texture, const Vec2& tiling) {
  values_[PlaceOf(texture)] = Vec4(tiling, Offset(texture));
}
void Material::SetOffset(const std::string& texture, const Vec2& offset) {
  // The right side is evaluated before [] inserts a missing entry, so an unset tiling is still
  // read as (1, 1): a shift of (0.5, 0) alone stores (1, 1, 0.5, 0).
  values_[PlaceOf(texture)] = Vec4(Tiling(texture), offset);
}
Vec2 Material::Tiling(const std::string& texture) const {
  return Vec2(ValueIn(values_, PlaceOf(texture), Vec4(1, 1, 0, 0)));
}
Vec2 Material::Offset(const std::string& texture) const {
  const Vec4 place = ValueIn(values_, PlaceOf(texture), Vec4(1, 1, 0, 0));
  return {place.z, place.w};
}
