#include "platform/drawing/Atlas.h"

#include <array>

#include "platform/drawing/Graphics.h"
#include "platform/drawing/PicturePack.h"
#include "platform/log/Log.h"

namespace {
constexpr int GAP = 8;   // transparent pixels between pictures: smaller levels of the page need that many
constexpr int STEP = 4;  // places are multiples of it, for the same reason
constexpr int MOST_PIXELS = 1 << 20;  // to be written in a frame; what goes beyond that waits for the next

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

int pixelsLeft = MOST_PIXELS;  // to be written in this frame
bool isMissing = false;        // a picture that was to be drawn

AtlasPlace white, dot, nothing;

const AtlasPlace& Nothing() {
  if (!Atlas::Has(nothing)) nothing = Atlas::Add(4, 4, std::vector<ColorBytes>(16, ColorBytes{0, 0, 0, 0}));
  return nothing;
}
}  // namespace

void Atlas::BeginFrame(float pictureHeight) {
  ++frame;
  pixelsLeft = MOST_PIXELS;
  isMissing = false;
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
  const glm::ivec2 size = PicturePack::SizeFor(collection.PixelSize(id), detail);
  if (!PictureReader::IsRead(file, size.x, size.y) || pixelsLeft <= 0) {
    isMissing = true;
    return Nothing();
  }
  const PixelBlock picture = PictureReader::Take(file, size.x, size.y);
  if (!picture.fault.empty()) {
    Log::Error("{}: {}", file, picture.fault);
    return place = White();
  }
  pixelsLeft -= picture.width * picture.height;
  return place = Add(picture.width, picture.height, picture.pixels);
}

bool Atlas::WaitForMissing() {
  if (!std::exchange(isMissing, false)) return false;
  PictureReader::WaitForAll();
  pixelsLeft = std::numeric_limits<int>::max();
  return true;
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
