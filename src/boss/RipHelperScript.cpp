/*
 * Hands the clothes' material a rip mask, detail pictures and the damage. The base draws one
 * pattern number and loads every picture by it. Plain sprites are set up on the first frame, with
 * their corners in the atlas. Animated clothes wait a frame, then look up their place on the
 * boss's sheet, turn the pictures if that place is turned, and centre the mask there. Damage that
 * arrives before that is remembered and handed over with the rest.
 */
#include "boss/RipHelperScript.h"

#include "boss/BossCustomizationModel.h"
#include "boss/BossLWFSprite.h"
#include "core/VNConst.h"
#include "platform/drawing/Sprite.h"
#include "platform/maths/Random.h"

REGISTER_COMPONENT(RipHelperScript);
REGISTER_COMPONENT(RipHelperScriptLWF);

namespace {
Vec4 SizeOf(const Texture& texture) {
  return {texture.Width(), texture.Height(), 0, 0};
}
}  // namespace

void RipPattern::GenerateRandomRip() {
  ripId = fmt::format("{:02}", Random::Range(1, VNConst::RIP_TEXTURE_COUNT));
}

std::shared_ptr<Texture> RipPattern::LoadPattern(const char* folder, ClothesType type,
                                                 const std::string& number) {
  // Drawn only once, so that mask and details belong together: number 7 gives
  // "RippedClothes/Shirt/07" and, for animations, "DetailClothes/Shirt/07/1" to "/3".
  if (ripId.empty()) GenerateRandomRip();
  return Texture::Load(fmt::format("{}/{}/{}{}", folder, ToName(type), ripId, number));
}

// Plain sprites.

std::shared_ptr<Texture> RipHelperScript::GetRipTexture(ClothesType type) {
  auto mask = LoadPattern("RippedClothes", type);
  if (mask) ripTexSize = SizeOf(*mask);
  return mask;
}

void RipHelperScript::UpdateRipTexture() {
  auto clothes = object->Get<Sprite>();
  if (!clothes) return;
  Material& look = *clothes->OwnMaterial();
  look.Set("_RipTex", GetRipTexture(clothType));
  // Without a mask the size is still zero, and the material keeps its own.
  if (ripTexSize != Vec4(0)) look.Set("_RipSize", ripTexSize);
  look.Set("_DetailTex", GetDetailTexture(clothType));
  const Vec4 corners = clothes->TextureCorners();
  look.Set("_StartUV", Vec4(corners.x, corners.y, 0, 0));
  look.Set("_EndUV", Vec4(corners.z, corners.w, 0, 0));
  look.Set("_AtlasSize", Vec4(Sprite::TextureSize(), 0, 0));
}

void RipHelperScript::SetDamage(float damage) {
  if (auto clothes = object->Get<Sprite>()) clothes->OwnMaterial()->Set("_Damage", damage);
}

// Animations.

void RipHelperScriptLWF::OnFirstFrame() {
  StartRoutine("UpdateSoon", UpdateSoon());
}

Routine RipHelperScriptLWF::UpdateSoon() {
  co_await NextFrame();  // by then the animation has its sheet
  UpdateRipTexture();
}

Material* RipHelperScriptLWF::Look() const {
  auto clothes = object->Get<BossLWFSprite>();
  return clothes && clothes->IsLoaded() ? &clothes->Look() : nullptr;
}

std::shared_ptr<Texture> RipHelperScriptLWF::GetRipTexture(ClothesType type) {
  auto shared = LoadPattern("RippedClothes", type);
  if (!shared) return nullptr;
  // The mask may be turned later, which must not turn the shared picture for others who use it.
  auto mask = shared->Copy();
  ripTexSize = SizeOf(*mask);
  return mask;
}

void RipHelperScriptLWF::GetDetailTextures(ClothesType type, bool rotated) {
  for (size_t i = 0; i < detTextures.size(); ++i) {
    const auto shared = LoadPattern("DetailClothes", type, "/" + std::to_string(i + 1));
    detTextures[i] = shared ? shared->Copy() : nullptr;
    if (rotated && detTextures[i]) detTextures[i]->TurnRight();
  }
}

void RipHelperScriptLWF::UpdateRipTexture() {
  Material* look = Look();
  if (!look) return;
  auto mask = GetRipTexture(clothType);
  if (!mask) return;

  const std::string name = clothType == ClothesType::None
                               ? "None"
                               : ToName(clothType) + ToName(clothSide) + "01";  // "SleeveLeft01"
  const BossCustomizationLayout* place = nullptr;
  for (const auto& [key, layout] :
       BossCustomizationModel::instance()->GetLayoutsFor(BossCustomizationCategory::Clothes)) {
    // Compares what lies between the first underscore and the last dot: "Boss_SleeveLeft01.png"
    // gives "SleeveLeft01". Without an underscore, find() + 1 wraps to 0 and the name starts at
    // the beginning. If several keys match, the last one counts.
    const size_t from = key.find('_') + 1;
    if (key.substr(from, key.rfind('.') - from) == name) place = &layout;
  }
  if (!place) {
    Log::Error("Final layout is null!");
    return;
  }
  // Must come before the mask is measured below: turned, 64 by 32 becomes 32 by 64.
  if (place->rotated) mask->TurnRight();
  GetDetailTextures(clothType, place->rotated);

  // The pattern lies in the middle of the clothes' place on the sheet.
  const auto sheetTexture = look->MainTexture();
  if (!sheetTexture) return;
  const Vec4 maskSize = SizeOf(*mask), sheetSize = SizeOf(*sheetTexture);
  // A place at (100, 200) of size (80, 60) and a mask of (64, 32) give the corner (108, 214); on a
  // sheet of 1000 by 1000 that is (0.108, 0.214) in _RipUV.
  const Vec2 corner = place->point + (place->size - Vec2(maskSize)) * 0.5f;
  look->Set("_RipTex", mask);
  look->Set("_DetailTex", detTextures[0]);
  look->Set("_RipUV", Vec4(corner / Vec2(sheetSize), 0, 0));
  look->Set("_AtlasSize", sheetSize);
  look->Set("_RipSize", maskSize);
  look->Set("_Damage", damageAmount);
  // Changed last, so that clothes for which a step above gave up keep their usual shader.
  look->shader = "RippedClothes";
}

void RipHelperScriptLWF::SetDamage(float damage) {
  // Stored even when there is no material yet; UpdateRipTexture passes it on later.
  damageAmount = damage;
  Material* look = Look();
  if (!look) return;
  look->Set("_Damage", damage);
  // Goes from the worst picture down and takes the first whose limit is passed: 0.6 is not above
  // 0.75 but above 0.5, so detTextures[1] shows. At 0.25 or less the picture stays as it is.
  for (size_t i = detTextures.size(); i > 0; --i) {
    if (damage <= static_cast<float>(i) * 0.25f) continue;
    look->Set("_DetailTex", detTextures[i - 1]);
    break;
  }
}
