// Clothes that tear as a boss loses health. The clothes' shader draws the rip; these scripts give it the
// pattern, what shows below, and the damage from 0 to 1.
#pragma once
#include "platform/Platform.h"

class BossLWFSprite;
class Material;
class Texture;

ENUM(ClothesType, None, Sleeve, Shirt, Pants)
ENUM(ClothesSide, None, Right, Left, Front)

// Base of both: which pattern, the same one for as long as the clothes live.
class RipPattern : public Component {
 public:
  ClothesType clothType = ClothesType::None;
  Vec4 ripTexSize{0};
  std::string ripId;
  TEMPLATE_FIELDS(Component, clothType)

  void GenerateRandomRip();
  virtual std::shared_ptr<Texture> GetRipTexture(ClothesType type) = 0;
  virtual void UpdateRipTexture() = 0;
  virtual void SetDamage(float damage) = 0;

 protected:
  // "RippedClothes" or "DetailClothes"; none when there is no such picture.
  std::shared_ptr<Texture> LoadPattern(const char* folder, ClothesType type, const std::string& number = "");
};

// Beside clothes that are a plain sprite.
class RipHelperScript : public RipPattern {
 public:
  std::shared_ptr<Texture> GetRipTexture(ClothesType type) override;
  std::shared_ptr<Texture> GetDetailTexture(ClothesType type) { return LoadPattern("DetailClothes", type); }
  void UpdateRipTexture() override;
  void SetDamage(float damage) override;

  void OnFirstFrame() override { UpdateRipTexture(); }
};

// Beside clothes that are a vector animation, painted on the boss's look sheet.
class RipHelperScriptLWF : public RipPattern {
 public:
  ClothesSide clothSide = ClothesSide::None;
  TEMPLATE_FIELDS(RipPattern, clothSide)

  float damageAmount = 0;
  std::array<std::shared_ptr<Texture>, 3> detTextures;  // the worse the damage, the later one shows

  std::shared_ptr<Texture> GetRipTexture(ClothesType type) override;  // a private copy
  void GetDetailTextures(ClothesType type, bool rotated);
  void UpdateRipTexture() override;
  void SetDamage(float damage) override;

  void OnFirstFrame() override;

 private:
  Routine UpdateSoon();
  Material* Look() const;
};
