/*
 * Checks helpers that change sprites by name, grey out buttons, shrink texts, spell out paths and
 * stretch a picture to its rectangle. The VNSceneTool helpers take effect at once, so their
 * results are read without running a frame, while SpriteRectAdjustor follows a later change of its
 * rectangle in the next frame.
 */
#include <gtest/gtest.h>

#include "core/SpriteRectAdjustor.h"
#include "core/VNSceneTool.h"

namespace {
Ref<Sprite> MakeSprite(const char* name) {
  auto sprite = World::Create(name)->Add<Sprite>();
  sprite->SetSprite(SpriteCollection::Load("WeaponIcons"), name);
  return sprite;
}

TEST(VNSceneTool, ChangesSpritesByKnownNamesOnly) {
  auto sprite = MakeSprite("weaponIconAK47");
  const std::string other = "weaponIconAttackDrone";
  int changes = 0;
  sprite->SpriteChanged.Subscribe(sprite, [&](Ref<Sprite>) { ++changes; });
  // Spaces around the name are ignored. The three calls after it change nothing: an unknown name,
  // the picture the sprite already shows, and an object without a sprite. So SpriteChanged is
  // heard once.
  VNSceneTool::ChangeSprite(sprite, " " + other + " ");
  EXPECT_EQ(sprite->SpriteName(), other);
  VNSceneTool::ChangeSprite(sprite, "Nobody");
  VNSceneTool::ChangeSprite(sprite->object, other);
  VNSceneTool::ChangeSprite(World::Create("Empty"), other);
  EXPECT_EQ(sprite->SpriteName(), other);
  EXPECT_EQ(changes, 1);
}

TEST(VNSceneTool, GreysOutWhatLiesBelowAButton) {
  auto button = World::Create("Button")->Add<Button>();
  auto label = World::Create("Label", button->object)->Add<TextMesh>();
  // The label is hidden and must be reached all the same. Its alpha is set, not multiplied: 0.7
  // becomes 0.4, and then 1 instead of the earlier 0.7.
  label->object->SetActive(false);
  label->color = Color(1, 0, 0, 0.7f);
  VNSceneTool::SetEnableWithAlpha(button, false);
  EXPECT_FALSE(button->IsEnabled());
  EXPECT_EQ(label->color, Color(1, 0, 0, 0.4f));
  VNSceneTool::SetEnableWithAlpha(button, true);
  EXPECT_EQ(label->color, Color(1, 0, 0, 1));
}

TEST(VNSceneTool, FitsTexts) {
  auto text = World::Create("Text")->Add<TextMesh>();
  text->text = "Four words in here";
  const float width = text->EstimateBounds().Size().x;
  VNSceneTool::SizeTextToMaxWidth(text, width + 1);
  EXPECT_EQ(text->scale, Vec3(1));
  // Half the width asks for a scale of 0.5, and the result lies 0.03 below it. With 2 as the last
  // argument, three quarters give 2 * 0.75 - 0.03 = 1.47.
  VNSceneTool::SizeTextToMaxWidth(text, width / 2);
  EXPECT_NEAR(text->scale.x, 0.47f, 0.0001f);
  text->scale = Vec3(1);
  VNSceneTool::SizeTextToMaxWidth(text, width * 0.75f, 2);
  EXPECT_NEAR(text->scale.x, 1.47f, 0.0001f);

  text->scale = Vec3(1);
  text->wrapWidth = 100;
  // A bound of 0 means no bound and leaves the text as it is.
  VNSceneTool::BoundText(text, 0);
  EXPECT_EQ(text->scale, Vec3(1));
  VNSceneTool::BoundText(text, 0.5f);
  EXPECT_LE(text->EstimateBounds().Size().y, 0.5f);
}

TEST(VNSceneTool, TellsWhereAnObjectIs) {
  auto label = World::Create("Label", World::Create("Panel", World::Create("HUD")));
  EXPECT_EQ(VNSceneTool::GetObjectPath(*label), "/HUD/Panel/Label");
}

TEST(SpriteRectAdjustor, FitsThePictureIntoTheRectangle) {
  auto sprite = MakeSprite("weaponIconAK47");
  const Vec2 natural = sprite->NaturalSize();
  ASSERT_GT(natural.x, 0);
  auto rect = sprite->object->Add<LayoutRect>();
  rect->anchorMin = Vec2(0);
  rect->anchorMax = Vec2(1);
  // The rectangle is 4 times as wide and 2 times as high as the picture. With the aspect kept, the
  // smaller factor counts for both sides; without it, each side has its own.
  rect->sizeDelta = natural * Vec2(4, 2);
  auto adjustor = sprite->object->Add<SpriteRectAdjustor>();
  EXPECT_NEAR(sprite->scale.x, 2, 0.001f);
  EXPECT_NEAR(sprite->scale.y, 2, 0.001f);
  adjustor->preserveAspect = false;
  rect->sizeDelta = natural * Vec2(3, 1);
  World::RunFrame();
  EXPECT_NEAR(sprite->scale.x, 3, 0.001f);
  EXPECT_NEAR(sprite->scale.y, 1, 0.001f);
}
}  // namespace
