#include "platform/drawing/Atlas.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "platform/drawing/Graphics.h"
#include "platform/drawing/PicturePack.h"
#include "platform/log/Log.h"

namespace {
constexpr int GAP = 8;   // transparent pixels between pictures: smaller levels of the page need that many
constexpr int STEP = 4;  // places are multiples of it, for the same reason
constexpr int PATIENCE = 10;    // frames for which a picture waits for room before there is another page
constexpr int SCENERY = 900;    // higher pictures are one
constexpr int OUT_OF_USE = 60;  // frames after which pictures make room for others
constexpr int MOST_PIXELS = 1 << 20;  // to be written in a frame; what goes beyond that waits for the next

int frame = 0;
float detail = 1;  // read pixels for each of a picture's own

int pixelsLeft = MOST_PIXELS;  // to be written in this frame
bool isMissing = false;        // a picture that was to be drawn
bool isFull = false;           // so that a picture waits for room
int fullFrames = 0;            // in a row

AtlasPlace white, dot, nothing;

int RoundedUp(int size) {
  return (size + STEP - 1) / STEP * STEP;
}

// Pictures lie in rows from the left to the right.
unsigned newestFilling = 0;
struct Row {
  static constexpr int NEVER = -OUT_OF_USE;
  int y, height;                       // as if each page lay above the one before
  int lastFrame = NEVER;               // in which one of its pictures was drawn
  int end = 0;                         // how far it is filled
  unsigned filling = ++newestFilling;  // tells its pictures from those that lay there before
  int Page() const { return y / Graphics::PAGE_SIZE; }
};
std::vector<Row> rows;  // all pages from end to end

Row* FindRow(const AtlasPlace& place) {
  const int y = place.page * Graphics::PAGE_SIZE + static_cast<int>(place.low.y * Graphics::PAGE_SIZE);
  const auto next =
      std::upper_bound(rows.begin(), rows.end(), y, [](int at, const Row& row) { return at < row.y; });
  if (next == rows.begin()) return nullptr;
  Row& row = *std::prev(next);
  return row.filling == place.filling ? &row : nullptr;
}

// The lowest row with room for a picture, if there is one.
Row* FindRoom(int width, int height, int mostHeight) {
  Row* best = nullptr;
  for (Row& row : rows) {
    const bool hasRoom = row.end > 0 && row.end + width <= Graphics::PAGE_SIZE;
    const bool fits = hasRoom && row.height >= height && row.height <= mostHeight;
    if (fits && (!best || row.height < best->height)) best = &row;
  }
  return best;
}

// One empty row in place of neighbours that nobody has drawn since a frame, or none. It takes the smallest
// place that will do, and sceneries take half a page each, so that the next one finds room.
Row* MakeRoom(int height, int drawnLast) {
  if (height > SCENERY) height = std::max(height, Graphics::PAGE_SIZE / 2);
  size_t from = 0, to = 0;
  int smallest = std::numeric_limits<int>::max();
  for (size_t first = 0; first < rows.size(); ++first) {
    int joined = 0;
    size_t next = first;
    for (; next < rows.size() && rows[next].Page() == rows[first].Page() && joined < height; ++next) {
      if (rows[next].lastFrame > drawnLast) break;
      joined += rows[next].height;
    }
    if (joined < height || joined >= smallest) continue;
    from = first;
    to = next;
    smallest = joined;
  }
  if (to == 0) return nullptr;
  const int y = rows[from].y, top = rows[to - 1].y + rows[to - 1].height;
  rows.erase(rows.begin() + static_cast<ptrdiff_t>(from), rows.begin() + static_cast<ptrdiff_t>(to));
  const auto at = rows.begin() + static_cast<ptrdiff_t>(from);
  if (y + height < top) {
    rows.insert(at, {Row{y, height}, Row{y + height, top - y - height}});
  } else {
    rows.insert(at, Row{y, height});
  }
  return &rows[from];
}

// What play fills: sceneries are as large on sharper screens, all else grows.
int UsualPages() {
  return 1 + static_cast<int>(2 * detail);
}

void AddPages(int count) {
  for (int page = Graphics::PageCount(); page < Graphics::PageCount() + count; ++page)
    rows.push_back({page * Graphics::PAGE_SIZE, Graphics::PAGE_SIZE});
  Graphics::AddPages(count);
}

Row* FindPlace(int width, int height) {
  if (Row* neat = FindRoom(width, height, height * 3 / 2)) return neat;
  if (Row* unused = MakeRoom(height, Row::NEVER)) return unused;
  if (Row* emptied = MakeRoom(height, frame - OUT_OF_USE)) return emptied;
  if (Row* wasteful = FindRoom(width, height, Graphics::PAGE_SIZE)) return wasteful;
  return MakeRoom(height, frame - 2);  // what was not in the last picture
}

Row& RowFor(int width, int height) {
  if (std::max(width, height) > Graphics::PAGE_SIZE)
    throw std::invalid_argument("a picture is too large for the atlas");
  if (Row* place = FindPlace(width, height)) return *place;
  if (Graphics::PageCount() < Graphics::MOST_PAGES) AddPages(rows.empty() ? UsualPages() : 1);
  // Whatever else goes, this picture's own pieces stay while they can.
  if (Row* notYetDrawn = MakeRoom(height, frame - 1)) return *notYetDrawn;
  return *MakeRoom(height, frame);
}

// A new page takes long, and mostly another scene has just gone and makes room in the next frames.
bool ShouldWaitForRoom(const Vec2& size) {
  if (fullFrames >= PATIENCE ||
      FindPlace(RoundedUp(static_cast<int>(size.x) + GAP), RoundedUp(static_cast<int>(size.y) + GAP)))
    return false;
  return isFull = true;
}

const AtlasPlace& Nothing() {
  if (!Atlas::Has(nothing)) nothing = Atlas::Add(4, 4, std::vector<ColorBytes>(16, ColorBytes{0, 0, 0, 0}));
  return nothing;
}
}  // namespace

void Atlas::BeginFrame(float pictureHeight) {
  ++frame;
  pixelsLeft = MOST_PIXELS;
  isMissing = false;
  fullFrames = std::exchange(isFull, false) ? fullFrames + 1 : 0;
  const float needed = std::clamp(std::ceil(pictureHeight / 720 * 2) / 2, 1.0f, 2.0f);
  if (needed == detail) return;
  detail = needed;
  Clear();
}

void Atlas::Clear() {
  rows.clear();
  for (int page = 0; page < Graphics::PageCount(); ++page)
    rows.push_back({page * Graphics::PAGE_SIZE, Graphics::PAGE_SIZE});
}

bool Atlas::Has(const AtlasPlace& place) {
  Row* row = place.page < 0 ? nullptr : FindRow(place);
  if (row) row->lastFrame = frame;
  return row;
}

namespace {
// Half of the gap lies on either side.
void MakeReady(PixelBlock& picture) {
  const int fullWidth = RoundedUp(picture.width + GAP), fullHeight = RoundedUp(picture.height + GAP);
  std::vector<ColorBytes> block(static_cast<size_t>(fullWidth) * fullHeight, ColorBytes{0, 0, 0, 0});
  for (int row = 0; row < picture.height; ++row) {
    std::copy_n(picture.pixels.begin() + static_cast<ptrdiff_t>(row) * picture.width, picture.width,
                block.begin() + static_cast<ptrdiff_t>(row + GAP / 2) * fullWidth + GAP / 2);
  }
  picture.pixels = Graphics::ForCard(block, fullWidth, fullHeight);
}

AtlasPlace AddReady(const PixelBlock& picture) {
  const int fullWidth = RoundedUp(picture.width + GAP), fullHeight = RoundedUp(picture.height + GAP);
  Row& row = RowFor(fullWidth, fullHeight);
  const int x = std::exchange(row.end, row.end + fullWidth), y = row.y % Graphics::PAGE_SIZE;
  row.lastFrame = frame;
  Graphics::WritePage(row.Page(), x, y, fullWidth, fullHeight, picture.pixels);
  const Vec2 low(x + GAP / 2, y + GAP / 2);
  const auto fraction = [](const Vec2& pixel) { return pixel / static_cast<float>(Graphics::PAGE_SIZE); };
  return {row.Page(), row.filling, fraction(low), fraction(low + Vec2(picture.width, picture.height))};
}
}  // namespace

AtlasPlace Atlas::Add(int width, int height, std::span<const ColorBytes> pixels) {
  PixelBlock picture{width, height, {pixels.begin(), pixels.end()}, ""};
  MakeReady(picture);
  return AddReady(picture);
}

const AtlasPlace& Atlas::Find(const SpriteCollection& collection, int id) {
  AtlasPlace& place = collection.places_[static_cast<size_t>(id)];
  if (Has(place)) return place;
  const std::string& file = collection.files_[static_cast<size_t>(id)];
  const glm::ivec2 size = PicturePack::SizeFor(collection.PixelSize(id), detail);
  if (!PictureReader::IsRead(file, size.x, size.y, MakeReady) || pixelsLeft <= 0 ||
      ShouldWaitForRoom(size.x > 0 ? Vec2(size) : collection.PixelSize(id))) {
    isMissing = true;
    return Nothing();
  }
  const PixelBlock picture = PictureReader::Take(file, size.x, size.y, MakeReady);
  if (!picture.fault.empty()) {
    Log::Error("{}: {}", file, picture.fault);
    return place = White();
  }
  pixelsLeft -= picture.width * picture.height;
  return place = AddReady(picture);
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
