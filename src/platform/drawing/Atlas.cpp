#include "platform/drawing/Atlas.h"

#include <algorithm>
#include <limits>
#include <optional>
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
constexpr int NEVER = -OUT_OF_USE;
unsigned newestFilling = 0;
struct Placed {
  int begin, end;
  int lastFrame;     // in which it was drawn
  unsigned filling;  // tells it from those that lay there before
};
struct Row {
  int y, height;          // as if each page lay above the one before
  int lastFrame = NEVER;  // in which one of its pictures was drawn
  std::vector<Placed> pictures;
  bool isClearing = false;  // its pictures move elsewhere when they are next drawn
  int Page() const { return y / Graphics::PAGE_SIZE; }
};
std::vector<Row> rows;  // all pages from end to end

// Where a picture can be put.
struct Room {
  Row* row;
  int x = 0;
};

// The one before or at a place in a sorted list, if there is one.
template <class T>
T* LastUpTo(std::vector<T>& sorted, int at, int T::* place) {
  const auto next = std::ranges::upper_bound(sorted, at, {}, place);
  return next == sorted.begin() ? nullptr : &*std::prev(next);
}

// Where a row has room between the pictures that were drawn after a frame.
std::optional<int> Gap(const Row& row, int width, int drawnLast) {
  int x = 0;
  for (const Placed& picture : row.pictures) {
    if (picture.lastFrame <= drawnLast) continue;
    if (picture.begin - x >= width) return x;
    x = picture.end;
  }
  return Graphics::PAGE_SIZE - x >= width ? std::optional(x) : std::nullopt;
}

// In the lowest row that has some.
std::optional<Room> FindRoom(int width, int height, int mostHeight, int drawnLast) {
  std::optional<Room> best;
  for (Row& row : rows) {
    if (row.isClearing || row.pictures.empty() || row.height < height || row.height > mostHeight) continue;
    if (best && row.height >= best->row->height) continue;
    if (const auto x = Gap(row, width, drawnLast)) best = {&row, *x};
  }
  return best;
}

// Sceneries take half a page each, so that the next one finds room.
int RowHeightFor(int height) {
  return height > SCENERY ? std::max(height, Graphics::PAGE_SIZE / 2) : height;
}

// The neighbours on a page that are high enough together and cost least. Where a row has no cost, it can't be
// taken.
template <class CostOf>
std::pair<size_t, size_t> FindNeighbours(int height, CostOf costOf) {
  std::pair<size_t, size_t> best;
  int lowest = std::numeric_limits<int>::max();
  for (size_t first = 0; first < rows.size(); ++first) {
    int joined = 0, cost = 0;
    size_t next = first;
    for (; next < rows.size() && rows[next].Page() == rows[first].Page() && joined < height; ++next) {
      const std::optional<int> more = costOf(rows[next]);
      if (!more) break;
      joined += rows[next].height;
      cost += *more;
    }
    if (joined < height || cost >= lowest) continue;
    best = {first, next};
    lowest = cost;
  }
  return best;
}

// One empty row in the smallest place of neighbours that nobody has drawn since a frame, or none.
std::optional<Room> MakeRoom(int height, int drawnLast) {
  height = RowHeightFor(height);
  const auto [from, to] = FindNeighbours(height, [&](const Row& row) {
    return row.lastFrame > drawnLast ? std::nullopt : std::optional(row.height);
  });
  if (to == 0) return std::nullopt;
  const int y = rows[from].y, top = rows[to - 1].y + rows[to - 1].height;
  rows.erase(rows.begin() + static_cast<ptrdiff_t>(from), rows.begin() + static_cast<ptrdiff_t>(to));
  const auto at = rows.begin() + static_cast<ptrdiff_t>(from);
  if (y + height < top) {
    rows.insert(at, {Row{y, height}, Row{y + height, top - y - height}});
  } else {
    rows.insert(at, Row{y, height});
  }
  return Room{&rows[from]};
}

// In time nearly every row has a letter or a button that shows, beside much that is out of use. So the rows
// where least shows are cleared, which makes room in a few frames.
void ClearRows(int height) {
  const auto shows = [](const auto& thing) { return thing.lastFrame >= frame - 1; };
  if (std::ranges::any_of(rows, [&](const Row& row) { return row.isClearing && shows(row); })) return;
  const auto [from, to] = FindNeighbours(RowHeightFor(height), [&](const Row& row) {
    int shown = 1;
    for (const Placed& picture : row.pictures) shown += shows(picture) ? picture.end - picture.begin : 0;
    return std::optional(shown * row.height);
  });
  for (size_t i = from; i < to; ++i) rows[i].isClearing = true;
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

std::optional<Room> FindPlace(int width, int height) {
  const int neat = height * 3 / 2, outOfUse = frame - OUT_OF_USE, notInTheLastPicture = frame - 2;
  auto room = FindRoom(width, height, neat, NEVER);
  if (!room) room = MakeRoom(height, NEVER);
  if (!room) room = FindRoom(width, height, neat, outOfUse);
  if (!room) room = MakeRoom(height, outOfUse);
  if (!room) room = FindRoom(width, height, Graphics::PAGE_SIZE, outOfUse);
  if (!room) room = MakeRoom(height, notInTheLastPicture);
  if (!room) room = FindRoom(width, height, Graphics::PAGE_SIZE, notInTheLastPicture);
  return room;
}

Room RoomFor(int width, int height) {
  if (std::max(width, height) > Graphics::PAGE_SIZE)
    throw std::invalid_argument("a picture is too large for the atlas");
  auto room = FindPlace(width, height);
  if (!room && Graphics::PageCount() < Graphics::MOST_PAGES) AddPages(rows.empty() ? UsualPages() : 1);
  // Whatever else goes, this picture's own pieces stay while they can.
  if (!room) room = MakeRoom(height, frame - 1);
  return room ? *room : *MakeRoom(height, frame);
}

// A new page takes long, and mostly there is room in the next frames.
bool ShouldWaitForRoom(const Vec2& size) {
  const int width = RoundedUp(static_cast<int>(size.x) + GAP),
            height = RoundedUp(static_cast<int>(size.y) + GAP);
  if (fullFrames >= PATIENCE || FindPlace(width, height)) return false;
  ClearRows(height);
  return isFull = true;
}

// Whether a picture is still there, which keeps it from being emptied in this frame.
bool Keep(const AtlasPlace& place, bool alsoWhileClearing) {
  if (place.page < 0) return false;
  const glm::ivec2 at(place.low * static_cast<float>(Graphics::PAGE_SIZE));
  Row* row = LastUpTo(rows, place.page * Graphics::PAGE_SIZE + at.y, &Row::y);
  Placed* picture = row ? LastUpTo(row->pictures, at.x, &Placed::begin) : nullptr;
  if (!picture || picture->filling != place.filling || (row->isClearing && !alsoWhileClearing)) return false;
  picture->lastFrame = row->lastFrame = frame;
  return true;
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
  return Keep(place, false);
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
  const auto [row, x] = RoomFor(fullWidth, fullHeight);
  const Placed placed{x, x + fullWidth, frame, ++newestFilling};
  std::erase_if(row->pictures,
                [&](const Placed& old) { return old.begin < placed.end && old.end > placed.begin; });
  row->pictures.insert(std::ranges::upper_bound(row->pictures, x, {}, &Placed::begin), placed);
  row->lastFrame = frame;
  const int page = row->Page(), y = row->y % Graphics::PAGE_SIZE;
  Graphics::WritePage(page, x, y, fullWidth, fullHeight, picture.pixels);
  const Vec2 low(x + GAP / 2, y + GAP / 2);
  const auto fraction = [](const Vec2& pixel) { return pixel / static_cast<float>(Graphics::PAGE_SIZE); };
  return {page, placed.filling, fraction(low), fraction(low + Vec2(picture.width, picture.height))};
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
    if (Keep(place, true)) return place;  // it shows where it lies until it can move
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
  ++fullFrames;  // or a picture between two frames would wait for room for ever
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
