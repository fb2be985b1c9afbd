/*
 * Tests the animated sprite that shows a boss, and the menu doll put together from several such
 * sprites. An expression plays a start animation and then a loop, and listeners hear of each
 * animation as it starts. The texture belongs to the sprite's folder, so dressing one sprite
 * changes the others in that folder too. The tests run the world between a call and its check,
 * since animations and sheets need time to take effect.
 */
#include "boss/BossLWFSprite.h"
#include "boss/BossScene.h"
#include "boss/BossSheets.h"
#include "boss/LWFDoll.h"

class BossLWFSpriteTest : public BossScene {
 protected:
  void SetUp() override {
    scene.Add<BossModel>();
    scene.Add<BossCustomizationModel>();
    World::RunFrame();
  }

  // The folder is part of the template's name, so that sprites with different folders do not go by
  // the same template.
  static Ref<BossLWFSprite> Sprite(const std::string& folder = "LWFSprites/Boss/") {
    const Json sprite{{"animationBytesPath", "LWFSprites/Boss/Boss"},
                      {"animationFlagsPath", "LWFSprites/Boss/AnimationFlags"},
                      {"animationTextureFolder", folder}};
    const Json boss{{"components", {{"BossLWFSprite", sprite}}}};
    return World::Copy(Templates::Read("Tests/" + folder, CompactText(boss)))->Get<BossLWFSprite>();
  }
  static std::shared_ptr<Texture> SheetOf(Ref<BossLWFSprite> sprite) {
    return sprite->Renderer()->OwnMaterial()->MainTexture();
  }
};

TEST_F(BossLWFSpriteTest, HasAllAnimations) {
  const auto sprite = Sprite();
  for (BossAnimations animation : ValuesIn<BossAnimations>()) {
    EXPECT_EQ(sprite->AnimationInfoExists(animation), animation != BossAnimations::None) << ToName(animation);
  }
  for (BossExpression expression : ValuesIn<BossExpression>()) {
    sprite->SetBossExpression(expression);
    // A second is enough to get past the start animation, so each expression is now in its loop,
    // such as DizzyLoop for Dizzy.
    World::RunFor(1);
    EXPECT_EQ(ToName(sprite->currentAnimation()), ToName(expression) + "Loop");
  }
  EXPECT_EQ(Errors(), 0);
}

TEST_F(BossLWFSpriteTest, ReturnsToItsNormalFace) {
  const auto sprite = Sprite();
  std::vector<BossAnimations> started;
  sprite->animationStartDelegate.Subscribe(sprite,
                                           [&](BossAnimations animation) { started.push_back(animation); });
  sprite->SetBossExpression(BossExpression::Dizzy);
  World::RunFor(4);
  // Playing Stand once ends the dizziness for good: the sprite goes on to NormalLoop, not back to
  // DizzyLoop.
  sprite->PlayAnimation(BossAnimations::Stand, LWFAnimationClipType::PlayOnce, 0);
  World::RunFor(4);
  using enum BossAnimations;
  EXPECT_EQ(started, (std::vector{DizzyStart, DizzyLoop, Stand, NormalLoop}));
}

TEST_F(BossLWFSpriteTest, WearsALookInItsFolder) {
  const auto doz = Sprite(), twin = Sprite(), other = Sprite("LWFSprites/Boss0/");
  // Only doz is dressed here. The twin must show the same texture object because it has the same
  // folder, while the sprite in Boss0 keeps its own look.
  doz->SetSetBossSheet(BossID::RobBear);
  other->SetBossSheet(std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom)));
  World::RunFor(0.1f);
  // The expected sheet is made separately, so it is another texture, and only the pixels can be
  // compared.
  const auto bear = BossSheets::CreateLWFSheet(BossID::RobBear, BossSizeLWF::Normal);
  EXPECT_EQ(SheetOf(doz)->Pixels(), bear->Pixels());
  EXPECT_EQ(SheetOf(twin), SheetOf(doz));
  EXPECT_NE(SheetOf(other)->Pixels(), bear->Pixels());
  EXPECT_EQ(Errors(), 0);
}

TEST_F(BossLWFSpriteTest, DollsStandStill) {
  const auto doll = World::Create("Doll")->Add<LWFMenuBoss>();
  // Addresses of the doll's fields, so that one loop can fill them all before InitBossLWF needs
  // them.
  const std::vector pieces{&doll->headSkin,        &doll->bodySkin,       &doll->leftArmSkin,
                           &doll->leftLegSkin,     &doll->rightArmSkin,   &doll->rightLegSkin,
                           &doll->bodyClothes,     &doll->leftArmClothes, &doll->leftLegClothes,
                           &doll->rightArmClothes, &doll->rightLegClothes};
  for (auto* piece : pieces) *piece = Sprite();
  doll->InitBossLWF(3);
  World::RunFor(0.1f);
  std::set<int> frames;
  for (auto* piece : pieces) frames.insert((*piece)->CurrentFrame());
  // A set drops repeated values, so equal sizes mean that each piece stands on a frame of its own.
  EXPECT_EQ(frames.size(), pieces.size());
  World::RunFor(2);
  EXPECT_EQ(doll->rightLegClothes->currentAnimation(), BossAnimations::LegRightClothes);
  EXPECT_EQ(doll->headSkin->animationTextureFolder, "LWFSprites/Boss/");
  // The 3 given to InitBossLWF becomes a subfolder for the body skin, while the head stays in the
  // common folder.
  EXPECT_EQ(doll->bodySkin->animationTextureFolder, "LWFSprites/Boss/3/");
}
