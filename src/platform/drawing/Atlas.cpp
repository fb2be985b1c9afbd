#include "platform/drawing/Atlas.h"

#include <SDL_image.h>

#include <array>

#include "platform/drawing/Graphics.h"
#include "platform/log/Log.h"

namespace {
constexpr int GAP = 8;   // transparent pixels between pictures: smaller levels of the page need that many
constexpr int STEP = 4;  // places are multiples of it, for the same reason

int RoundedUp(int size) {
  return (size + STEP - 1) / STEP * STEP;
}

// Pictures lie in rows from the left to the right.
struct Page {
  struct Row {
    int y, height, end;
  };
  std::vector<Row> rows;
  unsigned filling = 1;
  int lastFrame = 0;

  bool Find(int width, int height, int& x, int& y) {
    Row* best = nullptr;
    for (Row& row : rows) {
      const bool fits = row.height >= height && row.end + width <= Graphics::PAGE_SIZE;
      if (fits && (!best || row.height < best->height)) best = &row;
    }
    const int top = rows.empty() ? 0 : rows.back().y + rows.back().height;
    const bool isWasteful = best && best->height > height * 3 / 2;
    if ((!best || isWasteful) && top + height <= Graphics::PAGE_SIZE) {
      best = &rows.emplace_back(Row{top, height, 0});
    }
    if (!best) return false;
    x = best->end;
    y = best->y;
    best->end += width;
    return true;
  }
};
std::array<Page, Graphics::PAGE_COUNT> pages;
int frame = 0;
float detail = 1;  // read pixels for each of a picture's own

AtlasPlace white, dot;
}  // namespace

void Atlas::BeginFrame(float pictureHeight) {
  ++frame;
  const float needed = std::clamp(std::ceil(pictureHeight / 720 * 2) / 2, 1.0f, 2.0f);
  if (needed == detail) return;
  detail = needed;
  Clear();
}

void Atlas::Clear() {
  for (Page& page : pages) {
    page.rows.clear();
    ++page.filling;
  }
}

bool Atlas::Has(const AtlasPlace& place) {
  if (place.page < 0 || pages[static_cast<size_t>(place.page)].filling != place.filling) return false;
  pages[static_cast<size_t>(place.page)].lastFrame = frame;
  return true;
}

AtlasPlace Atlas::Add(int width, int height, std::span<const ColorBytes> pixels) {
  const int fullWidth = RoundedUp(width + GAP), fullHeight = RoundedUp(height + GAP);
  int x = 0, y = 0;
  Page* page = nullptr;
  for (Page& candidate : pages) {
    if (!candidate.Find(fullWidth, fullHeight, x, y)) continue;
    page = &candidate;
    break;
  }
  if (!page) {
    page = &*std::min_element(pages.begin(), pages.end(),
                              [](const Page& a, const Page& b) { return a.lastFrame < b.lastFrame; });
    page->rows.clear();
    ++page->filling;
    if (!page->Find(fullWidth, fullHeight, x, y))
      throw std::invalid_argument("a picture is too large for the atlas");
  }
  page->lastFrame = frame;

  // Half of the gap lies on either side.
  std::vector<ColorBytes> block(static_cast<size_t>(fullWidth) * fullHeight, ColorBytes{0, 0, 0, 0});
  for (int row = 0; row < height; ++row) {
    std::copy_n(pixels.begin() + static_cast<ptrdiff_t>(row) * width, width,
                block.begin() + static_cast<ptrdiff_t>(row + GAP / 2) * fullWidth + GAP / 2);
  }
  const int number = static_cast<int>(page - pages.data());
  Graphics::WritePage(number, x, y, fullWidth, fullHeight, std::move(block));
  const Vec2 low(x + GAP / 2, y + GAP / 2);
  const auto fraction = [](const Vec2& pixel) { return pixel / static_cast<float>(Graphics::PAGE_SIZE); };
  return {number, page->filling, fraction(low), fraction(low + Vec2(width, height))};
}

const AtlasPlace& Atlas::Find(const SpriteCollection& collection, int id) {
  AtlasPlace& place = collection.places_[static_cast<size_t>(id)];
  if (Has(place)) return place;
  const std::string& file = collection.files_[static_cast<size_t>(id)];
  const Vec2 size = collection.PixelSize(id);
  const float scale = std::min(detail, (Graphics::PAGE_SIZE - 2 * GAP) / std::max({size.x, size.y, 1.0f}));
  const int width = std::max(1, static_cast<int>(std::lround(size.x * scale)));
  const int height = std::max(1, static_cast<int>(std::lround(size.y * scale)));

  SDL_RWops* stream = SDL_RWFromFile(file.c_str(), "rb");
  SDL_Surface* read = !stream                  ? nullptr
                      : file.ends_with(".svg") ? IMG_LoadSizedSVG_RW(stream, width, height)
                                               : IMG_Load_RW(stream, 0);
  if (stream) SDL_RWclose(stream);
  SDL_Surface* surface = read ? SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
  SDL_FreeSurface(read);
  if (!surface) {
    Log::Error("{}: {}", file, SDL_GetError());
    return place = White();
  }
  std::vector<ColorBytes> pixels(static_cast<size_t>(surface->w) * surface->h);
  for (int y = 0; y < surface->h; ++y) {
    const auto* row =
        reinterpret_cast<const ColorBytes*>(static_cast<char*>(surface->pixels) + y * surface->pitch);
    std::copy_n(row, surface->w, pixels.begin() + static_cast<ptrdiff_t>(surface->h - 1 - y) * surface->w);
  }
  place = Add(surface->w, surface->h, pixels);
  SDL_FreeSurface(surface);
  return place;
}

const AtlasPlace& Atlas::White() {
  if (Has(white)) return white;
  const std::vector<ColorBytes> pixels(64);
  white = Add(8, 8, pixels);
  // Its inside alone: areas have hard edges.
  const Vec2 middle = (white.low + white.high) * 0.5f;
  white.low = white.high = middle;
  return white;
}

const AtlasPlace& Atlas::Dot() {
  if (Has(dot)) return dot;
  constexpr int SIZE = 32;
  std::vector<ColorBytes> pixels;
  for (int y = 0; y < SIZE; ++y) {
    for (int x = 0; x < SIZE; ++x) {
      const float distance = glm::distance(Vec2(x, y), Vec2((SIZE - 1) / 2.0f)) / (SIZE / 2.0f);
      const float alpha = std::clamp(1 - distance, 0.0f, 1.0f);
      pixels.push_back({255, 255, 255, static_cast<uint8_t>(255 * alpha * (2 - alpha))});
    }
  }
  return dot = Add(SIZE, SIZE, pixels);
}
