// The only place that speaks to the graphics card. It knows textures, shaders and triangles, no scene
// objects.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "platform/drawing/Material.h"

struct ShaderProgram;
struct SDL_Window;

// A corner of a triangle as shaders get it.
struct Corner {
  Vec2 position{0};  // in the world
  Vec2 uv{0};        // in the main texture or on the atlas page
  Vec2 place{0};     // in the picture, from its lower left corner to (1, 1)
  float page = 0;    // of the atlas
  ColorBytes color;
  ColorBytes extra{0, 0, 0, 0};  // added
};

// Triangles that are drawn in one go.
struct Batch {
  std::shared_ptr<const Material> material;  // none: the plain one
  std::shared_ptr<const Texture> texture;    // none: the atlas
  size_t firstIndex = 0, indexCount = 0;
};

// Where a drawing goes, and how the world lies in it.
struct View {
  const Texture* target = nullptr;  // none: the window
  Vec2 corner{0}, size{0};          // in pixels of the target
  Vec2 center{0};                   // of the world's part that is seen
  Vec2 halfSize{1};
  float roll = 0;  // degrees
};

class Graphics {
 public:
  static bool Start(SDL_Window* window);
  static void Stop();
  static bool IsRunning();

  static void Fill(const View& view, const Color& color);
  static void Draw(const View& view, std::span<const Corner> corners, std::span<const uint32_t> indices,
                   std::span<const Batch> batches);
  static int DrawCalls();  // so far, for tests
  static void Show();      // what was drawn in the window

  // Pictures lie on the card in three sizes, each half as large as the one before, and with their alpha
  // multiplied into their colours. This makes them so, one size behind the other, on any thread.
  static constexpr int LEVELS = 3;
  static std::vector<ColorBytes> ForCard(std::span<const ColorBytes> picture, int width, int height,
                                         int levels = LEVELS);

  // The atlas: pages of one size, as an array so that all of them can be drawn together. It begins without
  // any, since each takes 21 MB.
  static constexpr int PAGE_SIZE = 2048, MOST_PAGES = 8;
  static int PageCount();
  static void AddPages(int count);  // the others keep their pictures
  // Width, height and place are multiples of 4, for the smaller levels.
  static void WritePage(int page, int x, int y, int width, int height, std::span<const ColorBytes> levels);

  static std::vector<ColorBytes> Read(const Texture& target, int x, int y, int width, int height);
  static void Forget(Texture& texture);

 private:
  static unsigned HandleOf(const Texture& texture);
  static unsigned FrameOf(const Texture& target);
  static void MakeBlank(Texture& target);
  static void SetInputs(const ShaderProgram& program, const Batch& batch);
};
