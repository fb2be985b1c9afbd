// How something is drawn: a shader and the named values it reads. Materials that come from a file are shared.
#pragma once
#include <map>
#include <memory>
#include <string>

#include "platform/drawing/Texture.h"

class Material {
 public:
  // A queue below the usual one is drawn first, whatever its z.
  static constexpr int BEHIND_EVERYTHING = 1000;

  // From resources/<path>.json: { "shader": "Glow", "queue": 1000, "_Width": 0.2, "_MainTex": "Textures/Sky"
  // }
  static std::shared_ptr<Material> Load(const std::string& path);
  explicit Material(std::string shaderName = "Default") : shader(std::move(shaderName)) {}
  std::shared_ptr<Material> Copy() const { return std::make_shared<Material>(*this); }

  std::string shader;  // a file below resources/Shaders/
  int queue = 3000;

  bool Has(const std::string& name) const;
  void Set(const std::string& name, float value) { values_[name] = Vec4(value, 0, 0, 0); }
  void Set(const std::string& name, const Vec4& value) { values_[name] = value; }
  void Set(const std::string& name, const Color& value) {
    values_[name] = {value.r, value.g, value.b, value.a};
  }
  void Set(const std::string& name, std::shared_ptr<Texture> texture) {
    textures_[name] = std::move(texture);
  }
  // 0 or none for a value that was never set; white for a colour.
  float Number(const std::string& name) const;
  Vec4 Vector(const std::string& name) const;
  Color ColorOf(const std::string& name) const;
  std::shared_ptr<Texture> TextureOf(const std::string& name) const;

  std::shared_ptr<Texture> MainTexture() const { return TextureOf("_MainTex"); }
  void SetMainTexture(std::shared_ptr<Texture> texture) { Set("_MainTex", std::move(texture)); }
  // How often a texture repeats and how far it is shifted, in fractions of it.
  void SetTiling(const std::string& texture, const Vec2& tiling);
  void SetOffset(const std::string& texture, const Vec2& offset);
  Vec2 Tiling(const std::string& texture) const;
  Vec2 Offset(const std::string& texture) const;

  const std::map<std::string, Vec4>& Values() const { return values_; }
  const std::map<std::string, std::shared_ptr<Texture>>& Textures() const { return textures_; }

 private:
  std::map<std::string, Vec4> values_;
  std::map<std::string, std::shared_ptr<Texture>> textures_;
};
