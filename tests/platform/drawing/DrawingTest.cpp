#include <gtest/gtest.h>

#include "platform/Platform.h"

namespace {
class DrawingTest : public testing::Test {
 protected:
  void SetUp() override {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    ASSERT_TRUE(Window::Open("test", 1280, 720));
    camera = World::Create("Camera")->Add<Camera>();
    camera->layers = LayerMask(-1);
    camera->object->SetPosition({0, 0, -100});
  }
  void TearDown() override { Window::Close(); }
  Ref<Camera> camera;
};

TEST_F(DrawingTest, Demo) {
  auto sprite = [](const char* collection, const char* name, Vec3 position) {
    auto object = World::Create(name);
    auto s = object->Add<Sprite>();
    s->SetSprite(SpriteCollection::Load(collection), name);
    object->SetPosition(position);
    return s;
  };
  sprite("Stages", "Stage1Background", {0, 0, 10});
  sprite("Stages", "Stage1Desk", {-3, -2, 5});
  sprite("Stages", "Stage1Chair", {-1, -2, 4})->object->SetAngles({0, 0, 30});
  auto names = SpriteCollection::Load("WeaponIcons")->SpriteNames();
  for (int i = 0; i < 12; ++i) sprite("WeaponIcons", names[i * 3].c_str(), {i * 1.2f - 7, 3.5f, 3});
  const char* fonts[] = {"RobotoWhite", "CooperGoldCoin", "CooperBlueDiamond", "FightOutline", "Chinese", "Japanese", "Korean"};
  const char* texts[] = {"Hello 1234 ^Cff6060ffred^Cffffffff Größe", "12,345", "678", "FIGHT!", "打老闆 武器", "ボスをたたけ", "보스를 때려라"};
  for (int i = 0; i < 7; ++i) {
    auto text = World::Create("text")->Add<TextMesh>();
    text->font = Font::Load(std::string("Font/Font") + fonts[i] + "data");
    text->text = texts[i];
    text->anchor = Anchor::CenterLeft;
    text->object->SetPosition({1, 2.2f - i * 0.6f, 1});
    if (i == 3) text->scale = Vec3(2);
  }
  auto wrapped = World::Create("text")->Add<TextMesh>();
  wrapped->text = "A longer text that wraps at a width, with Привет and Türkçe in it.";
  wrapped->wrapWidth = 250;
  wrapped->scale = Vec3(0.7f);
  wrapped->object->SetPosition({6, 1, 1});
  auto line = World::Create("line")->Add<LineRenderer>();
  line->points = {{-8, 1, 0}, {-6, 2, 0}, {-5, 0, 0}, {-3, 1, 0}};
  line->startWidth = 0.4f;
  line->endColor = Color(1, 0, 0, 0.2f);
  auto effect = World::Create("effect")->Add<ParticleSystem>();
  effect->sprites = {"Flame1", "Flame2"};
  effect->rate = 60;
  effect->object->SetPosition({5, -3, 0});
  World::RunFor(0.6f);
  ASSERT_TRUE(Window::SavePicture("/tmp/demo.png"));
}
}  // namespace
