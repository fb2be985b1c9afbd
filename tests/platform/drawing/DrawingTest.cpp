/*
 * Draws small scenes into an offscreen window and reads pixels back to check order, clipping,
 * textures, camera targets and the atlas that pictures share. The fixture opens the window and a
 * camera that sees layer 0; Square puts a coloured quad into the scene, Window::Capture draws and
 * returns the picture, and ColorAt looks up a point in world units. The atlas tests count pages
 * instead, and depend on which pictures were used in recent frames. The last two tests need only
 * the size of the window and no drawing.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "platform/Platform.h"
#include "platform/drawing/Atlas.h"
#include "platform/drawing/ClipArea.h"
#include "platform/drawing/Graphics.h"
#include "platform/drawing/ScreenOverlay.h"
#include "platform/files/Resources.h"

namespace {
const Color RED(1, 0, 0), GREEN(0, 1, 0), BLUE(0, 0, 1), BLACK(0, 0, 0);

// A camera of half height 5 in a window of 300 x 200 pixels: a unit is 20 pixels, and (0, 0) lies in the
// middle.
class DrawingTest : public testing::Test {
 protected:
  void SetUp() override {
    // The 0 keeps a driver that the environment has already chosen.
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    ASSERT_TRUE(Window::Open("test", 300, 200));
    camera = World::Create("Camera")->Add<Camera>();
    camera->layers.Add(0);
    camera->object->SetPosition({0, 0, -10});
  }
  void TearDown() override { Window::Close(); }

  static Ref<MeshRenderer> Square(const Color& color, const Vec3& position, float size = 2) {
    auto renderer = World::Create("Square")->Add<MeshRenderer>();
    renderer->mesh = Mesh::Quad(Vec2(size));
    // A material of its own, so that the colour does not reach other squares.
    renderer->OwnMaterial()->Set("_Color", color);
    renderer->object->SetPosition(position);
    return renderer;
  }
  // The middle column comes from the picture's width, so wider windows work too, but the middle
  // row is fixed at 100: the window must be 200 high. Rows count from the bottom.
  static Color ColorAt(const Texture& picture, float x, float y) {
    const ColorBytes c =
        picture.Pixel(picture.Width() / 2 + static_cast<int>(x * 20), 100 + static_cast<int>(y * 20));
    return Color::FromBytes(c.r, c.g, c.b, c.a);
  }
  Ref<Camera> camera;
};

TEST_F(DrawingTest, NearerThingsLieOnTopWhateverTheirParents) {
  Square(RED, {0, 0, 1});
  // Nearer than red by only 0.00001, which must still be enough to cover it.
  auto green = Square(GREEN, {0.5f, 0, 0.99999f});
  auto blue = Square(BLUE, {1, 0, 2});
  blue->object->SetParent(green->object);
  Square(GREEN, {0, 0, -11});  // behind the camera
  auto water = Square(BLUE, {-1, 0, -5});
  // At z -5 it would be in front of all the others; the queue puts it behind them, so it shows
  // only where red ends, left of -1.
  water->OwnMaterial()->queue = Material::BEHIND_EVERYTHING;
  auto picture = Window::Capture();
  EXPECT_EQ(ColorAt(*picture, -1.5f, 0), BLUE);
  EXPECT_EQ(ColorAt(*picture, -0.8f, 0), RED);
  EXPECT_EQ(ColorAt(*picture, 0.5f, 0), GREEN);
  EXPECT_EQ(ColorAt(*picture, 1.8f, 0), BLUE);
  EXPECT_EQ(ColorAt(*picture, 0, 3), BLACK);

  green->visible = blue->visible = false;
  // With green gone red shows at 0.5, and at 1.8 nothing is left.
  picture = Window::Capture();
  EXPECT_EQ(ColorAt(*picture, 0.5f, 0), RED);
  EXPECT_EQ(ColorAt(*picture, 1.8f, 0), BLACK);
}

TEST_F(DrawingTest, MoreSpritesAndTextsNeedNoMoreDrawCalls) {
  const auto calls = [] {
    Window::Capture();  // draws again until every picture has been read
    const int before = Graphics::DrawCalls();
    Window::Capture();
    return Graphics::DrawCalls() - before;
  };
  const auto add = [](int count) {
    for (int i = 0; i < count; ++i) {
      auto sprite = World::Create("Sprite")->Add<Sprite>();
      // Collections take turns, and texts lie at the same depths as sprites, so drawing in order
      // of depth changes its source all the time. The number of calls stays the same only if they
      // share pages.
      auto collection = SpriteCollection::Load(i % 2 ? "WeaponIcons" : "Effects");
      sprite->SetSprite(collection, collection->NameOf(1 + i % 20));
      sprite->object->SetPosition({i % 9 - 4, 0, i * 0.01f});
      auto text = World::Create("Text")->Add<TextMesh>();
      text->text = std::to_string(i);
      text->object->SetPosition({i % 9 - 4, 1, i * 0.01f});
    }
  };
  // Two sprites already use both collections, so the larger scene brings more of the same and no
  // new kind.
  add(2);
  const int few = calls();
  add(300);
  EXPECT_EQ(calls(), few);
}

TEST_F(DrawingTest, PaintingOnATextureShowsOnAllWhoUseIt) {
  auto texture = Texture::Make(2, 2, GREEN);
  auto left = Square(Color(), {-2, 0, 0}), right = Square(Color(), {2, 0, 0});
  left->OwnMaterial()->SetMainTexture(texture);
  right->OwnMaterial()->SetMainTexture(texture);
  // Brings the texture to the card in its first state, so that the painting below has to replace
  // it.
  EXPECT_EQ(ColorAt(*Window::Capture(), -2, 0), GREEN);
  texture->Fill(RED);
  // The upper row.
  texture->SetPixels(0, 1, 2, 1, std::vector<ColorBytes>{{0, 0, 255, 255}, {0, 0, 255, 255}});
  texture->Apply();
  auto picture = Window::Capture();
  // Points near the edges, because the two rows may blend into each other around the middle.
  EXPECT_EQ(ColorAt(*picture, -2, -0.8f), RED);
  EXPECT_EQ(ColorAt(*picture, 2, 0.8f), BLUE);
}

TEST_F(DrawingTest, HighPicturesReachTheCardWhole) {
  // An odd height, which does not halve evenly. The square is 200 pixels high, so red, rows 0 to
  // 149, ends at about -1.26 and blue begins at about 3.73; the points below lie on either side.
  constexpr int HEIGHT = 401;
  auto texture = Texture::Make(5, HEIGHT, GREEN);
  const auto paintRows = [&](int from, int to, const Color& color) {
    for (int y = from; y < to; ++y)
      texture->SetPixels(0, y, 5, 1, std::vector<ColorBytes>(5, color.ToBytes()));
  };
  paintRows(0, 150, RED);
  paintRows(350, HEIGHT, BLUE);
  Square(Color(), {0, 0, 0}, 10)->OwnMaterial()->SetMainTexture(texture);  // half as high: a smaller level
  auto picture = Window::Capture();
  EXPECT_EQ(ColorAt(*picture, 0, -4.8f), RED);
  EXPECT_EQ(ColorAt(*picture, 0, -1.5f), RED);
  EXPECT_EQ(ColorAt(*picture, 0, 0), GREEN);
  EXPECT_EQ(ColorAt(*picture, 0, 4.8f), BLUE);
}

TEST_F(DrawingTest, ACameraKeepsItsLastPictureInItsTarget) {
  auto red = Square(RED, {0, 0, 0}, 10);
  red->object->SetLayer(5);
  auto second = World::Create("Second")->Add<Camera>();
  second->layers.Add(5);
  second->target = Texture::MakeTarget(64, 64);
  second->object->SetPosition({0, 0, -1});
  // Disabled, it draws only when DrawNow is called. So the frame after the red square is gone does
  // not overwrite the target.
  second->SetEnabled(false);
  second->DrawNow();
  World::Destroy(red->object);
  World::RunFrame();
  EXPECT_EQ(second->target->Pixel(32, 32), RED.ToBytes());

  auto screen = Square(Color(), {0, 0, 0});
  screen->OwnMaterial()->SetMainTexture(second->target);
  EXPECT_EQ(ColorAt(*Window::Capture(), 0, 0), RED);
  EXPECT_EQ(ColorAt(*Window::Capture(), 3, 0), BLACK);
}

TEST_F(DrawingTest, ATargetMayBeShownBeforeItHasAPicture) {
  // On layer 5 the main camera does not see this square itself. Red can reach the window only
  // through the target.
  Square(RED, {0, 0, 0}, 10)->object->SetLayer(5);
  auto second = World::Create("Second")->Add<Camera>();
  second->layers.Add(5);
  second->target = Texture::MakeTarget(64, 64);
  second->SetEnabled(false);
  Square(Color(), {0, 0, 0})->OwnMaterial()->SetMainTexture(second->target);
  EXPECT_EQ(ColorAt(*Window::Capture(), 0, 0), BLACK);
  second->DrawNow();
  EXPECT_EQ(ColorAt(*Window::Capture(), 0, 0), RED);
}

TEST_F(DrawingTest, TheAtlasGrowsOnlyWhileAllPicturesAreNeeded) {
  const auto add = [](int count) {
    constexpr int SIDE = 1000;  // a page has room for four
    for (int i = 0; i < count; ++i) Atlas::Add(SIDE, SIDE, std::vector<ColorBytes>(SIDE * SIDE));
  };
  Square(RED, {0, 0, 0});
  EXPECT_EQ(ColorAt(*Window::Capture(), 0, 0), RED);
  const int pages = Graphics::PageCount();
  // Each scene fills about a page and is out of use after the short run, so its room can be given
  // to the next one.
  for (int scene = 0; scene < 2 * pages; ++scene) {
    add(4);
    World::RunFor(0.04f);
  }
  EXPECT_EQ(Graphics::PageCount(), pages) << "scenes that have just gone make room";
  // All added within one frame and therefore all needed: one more than the present pages can hold,
  // which calls for exactly one new page.
  add(4 * pages + 1);
  EXPECT_EQ(Graphics::PageCount(), pages + 1);
  EXPECT_EQ(ColorAt(*Window::Capture(), 0, 0), RED);
}

// A letter in every row keeps all rows in use.
class Scattered : public Renderer {
 public:
  Bounds WorldBounds() const override { return {}; }
  // Looks up every letter at each drawing and adds those again that the atlas has dropped. Drawing
  // is const, hence the mutable list.
  void Draw(Painter&) const override {
    for (AtlasPlace& letter : letters)
      if (!Atlas::Has(letter)) letter = Add(SIDE);
  }
  // Puts a letter into each row and fills the rest of it with a wide picture that is not asked for
  // again. The bound is read anew each time because adding can open pages. Without the check for 0
  // pages an empty atlas would end the loop before it began.
  void FillPages() {
    while (Graphics::PageCount() == 0 || letters.size() < static_cast<size_t>(Graphics::PageCount()) * ROWS) {
      letters.push_back(Add(SIDE));
      // Counting 8 pixels of space for each picture, letter and filler take up the row exactly: 56
      // + 8 + (PAGE_SIZE - 72) + 8.
      Add(Graphics::PAGE_SIZE - SIDE - 16);  // soon out of use
    }
  }

 private:
  static constexpr int SIDE = 56, ROWS = Graphics::PAGE_SIZE / (SIDE + 8);
  static AtlasPlace Add(int width) {
    return Atlas::Add(width, SIDE, std::vector<ColorBytes>(static_cast<size_t>(width) * SIDE));
  }
  mutable std::vector<AtlasPlace> letters;
};
REGISTER_COMPONENT(Scattered);

TEST_F(DrawingTest, AFullAtlasMovesWhatShowsTogether) {
  World::Create("Letters")->Add<Scattered>()->FillPages();
  // Lets the fillers fall out of use. The letters stay and leave no row empty, so the large
  // background fits only once they have been moved together, and no page may be added for it.
  World::RunFor(0.1f);
  const int pages = Graphics::PageCount();
  const auto scenery = World::Create("Scenery")->Add<Sprite>();
  scenery->SetSprite(SpriteCollection::Load("Stages"), "Stage12Background");
  EXPECT_NE(ColorAt(*Window::Capture(), 0, 0), BLACK);
  EXPECT_EQ(Graphics::PageCount(), pages);
}

TEST_F(DrawingTest, APictureTakenBetweenTwoFramesIsWholeThoughTheAtlasIsFull) {
  World::Create("Letters")->Add<Scattered>()->FillPages();
  World::RunFor(0.1f);
  const auto scenery = World::Create("Scenery")->Add<Sprite>();
  scenery->SetSprite(SpriteCollection::Load("Stages"), "Stage12Background");
  camera->target = Texture::MakeTarget(64, 64);
  // Draws outside World::RunFrame, so room has to be made in the middle of this one drawing.
  camera->DrawNow();
  EXPECT_NE(camera->target->Pixel(32, 32), (ColorBytes{0, 0, 0, 0}));
}

TEST_F(DrawingTest, AFullAtlasKeepsWhatThePictureHasShown) {
  constexpr int SIDE = 2000;  // a page each
  for (int picture = 0; picture < 2; ++picture) {
    // Starts a new picture, which frees the pages the one before has filled. Without it the second
    // round would find no room, as the first has taken MOST_PAGES. Within a round none of the
    // places may be given away.
    Atlas::BeginFrame(720);
    std::vector<AtlasPlace> shown;
    for (int page = 0; page < Graphics::MOST_PAGES; ++page)
      shown.push_back(Atlas::Add(SIDE, SIDE, std::vector<ColorBytes>(SIDE * SIDE)));
    EXPECT_TRUE(std::ranges::all_of(shown, &Atlas::Has));
  }
}

TEST_F(DrawingTest, ClipAreasCutAndOverlaysCover) {
  auto area = World::Create("Area")->Add<ClipArea>();
  area->size = Vec2(2);
  auto red = Square(RED, {0, 0, 0}, 6);
  red->object->SetParent(area->object);
  auto picture = Window::Capture();
  EXPECT_EQ(ColorAt(*picture, 0.9f, -0.9f), RED);
  EXPECT_EQ(ColorAt(*picture, 1.1f, 0), BLACK);
  // Turned by 45 degrees the area reaches 1.41 along x, so 1.3 is now inside. The corner point
  // (0.9, -0.9) lies 1.27 from the middle, straight across a side that is only 1 away.
  area->object->SetAngles({0, 0, 45});
  picture = Window::Capture();
  EXPECT_EQ(ColorAt(*picture, 1.3f, 0), RED);
  EXPECT_EQ(ColorAt(*picture, 0.9f, -0.9f), BLACK);
  area->object->SetAngles(Vec3(0));
  auto overlay = World::Create("Flash")->Add<ScreenOverlay>();
  overlay->color = Color(1, 1, 1, 0.5f);
  // White at half strength over black gives 0.5, even far outside the clip area.
  EXPECT_NEAR(ColorAt(*Window::Capture(), 4, 4).r, 0.5f, 0.01f);
}

TEST_F(DrawingTest, AWideWindowShowsTheSceneryBesideThePicture) {
  // The window reaches 15 units to either side of the middle. The square covers x from -11.5 to
  // -8.5 and so lies across the picture's edge.
  Window::SetSize(600, 200);  // the picture ends at 8.9 units
  const auto isRed = [](float x) { return ColorAt(*Window::Capture(), x, 0).r > 0.3f; };
  auto beside = Square(RED, {-10, 0, 0}, 3);
  EXPECT_TRUE(isRed(-11));

  // Parts of the display wait there unseen, but what covers the picture covers it all.
  camera->isInterface = true;
  EXPECT_FALSE(isRed(-11));
  EXPECT_TRUE(isRed(-8.7f));
  // Now 60 units wide, it covers the whole picture and may fill the strips beside it as well.
  beside->object->SetLocalScale({20, 1, 1});
  beside->object->SetPosition(Vec3(0));
  EXPECT_TRUE(isRed(-14));
  EXPECT_TRUE(isRed(14));

  beside->object->SetActive(false);
  World::Create("Flash")->Add<ScreenOverlay>()->color = RED;
  EXPECT_TRUE(isRed(14));
}

TEST_F(DrawingTest, EveryShaderCompilesForSpritesAndMeshes) {
  for (const auto& file : std::filesystem::directory_iterator(Resources::Folder() + "Shaders")) {
    const std::string shader = file.path().stem();
    // Each shader is used with and without a texture. One that fails to compile leaves an error in
    // the log once Capture draws, and the loop at the end looks for those.
    Square(RED, {0, 0, 0})->OwnMaterial()->shader = shader;
    auto textured = Square(RED, {0, 0, 0});
    textured->OwnMaterial()->shader = shader;
    textured->OwnMaterial()->SetMainTexture(Texture::Make(1, 1));
  }
  Window::Capture();
  for (const LogEntry& entry : Log::Entries()) EXPECT_NE(entry.kind, LogKind::Error) << entry.text;
}

TEST(Window, ThePictureIsNeitherNarrowNorWide) {
  // The picture keeps between 4:3 and 16:9 and sits in the middle. 1080 * 16 / 9 is 1920, which
  // leaves 240 on each side of 2400; 720 * 3 / 4 is 540, which leaves 370 above and below.
  const auto expect = [](const Vec2& window, const Vec2& size, const Vec2& corner) {
    Window::SetSize(static_cast<int>(window.x), static_cast<int>(window.y));
    EXPECT_EQ(Window::PictureSize(), size);
    EXPECT_EQ(Window::PictureCorner(), corner);
  };
  expect({1280, 720}, {1280, 720}, {0, 0});
  expect({1024, 768}, {1024, 768}, {0, 0});
  expect({2400, 1080}, {1920, 1080}, {240, 0});
  expect({720, 1280}, {720, 540}, {0, 370});
  // Keeps the 4:3 that the upright window had. In 1280 x 720 that makes 960 x 720, though the
  // window could take a wider picture.
  Window::KeepShape();  // and then the phone is turned
  expect({1280, 720}, {960, 720}, {160, 0});
}

TEST(Camera, PointsGoBetweenScreenAndWorld) {
  Window::SetSize(2000, 1000);  // 1778 pixels of them picture
  auto camera = World::Create("Camera")->Add<Camera>();
  camera->object->SetPosition({3, 100, -20});
  EXPECT_NEAR(camera->Aspect(), 16.0f / 9, 0.001f);
  // A point without depth lands at the camera's own z. With a third number it lies that far in
  // front: 7 gives -13 below, and pixel 111 is the picture's left edge, 8.889 units from its
  // middle.
  EXPECT_LT(glm::distance(camera->ScreenToWorld(Vec2(1000, 500)), Vec3(3, 100, -20)), 0.001f);
  EXPECT_LT(glm::distance(camera->ScreenToWorld(Vec3(111, 0, 7)), Vec3(3 - 8.889f, 95, -13)), 0.01f);
  camera->object->SetAngles({0, 0, 90});
  // The middle of the upper edge, 5 units up. Turned by 90 degrees, up points to -x, so 3 becomes
  // -2.
  EXPECT_LT(glm::distance(camera->ViewToWorld({0.5f, 1, 0}), Vec3(-2, 100, -20)), 0.001f);
  const Vec3 point(4, 98, 0);
  EXPECT_LT(glm::distance(camera->ScreenToWorld(camera->WorldToScreen(point)), point), 0.001f);
}
}  // namespace
