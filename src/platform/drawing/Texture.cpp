/*
 * Holds a picture's pixels in memory, rows from the bottom up, and reads, changes and writes them.
 * Copies share one block of pixels until one of them is written to: OwnPixels then makes a
 * separate block, while Replace and Fill put a new one in place. Load shares textures by path and
 * takes its pictures from PictureReader; Decode and ToPng go through SDL_image. The pixels of a
 * target lie on the graphics card, so Pixels reads them back from there. Replace and TakeOver call
 * Apply themselves, SetPixels and Fill don't.
 */
#include "platform/drawing/Texture.h"

#include <SDL_image.h>

#include <algorithm>
#include <atomic>
#include <cstring>
#include <fstream>
#include <unordered_map>

#include "platform/drawing/Graphics.h"
#include "platform/drawing/PictureReader.h"
#include "platform/files/Files.h"
#include "platform/files/Resources.h"
#include "platform/log/Log.h"

namespace {
// Weak, so a texture goes with its last holder and is read again when next asked for.
std::unordered_map<std::string, std::weak_ptr<Texture>> loaded;

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

std::optional<std::string> FileOf(const std::string& path) {
  // A PNG file goes before an SVG file of the same name.
  for (const char* extension : {".png", ".svg"}) {
    if (std::string file = Resources::Folder() + path + extension; Files::Exists(file)) return file;
  }
  return std::nullopt;
}

// The longer side of a PNG or JPEG picture, from the beginning of its file; 0 when that doesn't tell.
int LongerSide(std::string_view bytes) {
  const auto number = [&](size_t at, int length) {
    int value = 0;
    for (int i = 0; i < length; ++i) value = value << 8 | static_cast<uint8_t>(bytes[at + i]);
    return value;
  };
  // Width and height are the big-endian numbers at bytes 16 and 20, hence at least 24 bytes.
  if (bytes.size() >= 24 && bytes.starts_with("\x89PNG")) return std::max(number(16, 4), number(20, 4));
  // A JPEG file is a row of segments; the one that begins the frame has the size.
  for (size_t at = 2; at + 9 <= bytes.size(); at += 2 + static_cast<size_t>(number(at + 2, 2))) {
    const int kind = number(at, 2);
    // Frame markers lie between these two, but c4, c8 and cc among them are no frames.
    const bool isFrame =
        kind >= 0xffc0 && kind <= 0xffcf && kind != 0xffc4 && kind != 0xffc8 && kind != 0xffcc;
    if (isFrame) return std::max(number(at + 5, 2), number(at + 7, 2));
    // No marker, so the row of segments is broken and the size unknown.
    if (kind < 0xff00) break;
  }
  return 0;
}

std::vector<ColorBytes> Filled(int width, int height, const ColorBytes& color) {
  if (width <= 0 || height <= 0) throw std::invalid_argument("a texture needs a size");
  return std::vector<ColorBytes>(static_cast<size_t>(width) * height, color);
}

// Takes over the surface. Rows go from the bottom up in a texture.
std::vector<ColorBytes> PixelsOf(Surface surface) {
  // Other formats are converted first, because the rows are copied as ColorBytes below.
  if (surface->format->format != SDL_PIXELFORMAT_RGBA32) {
    surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
  }
  std::vector<ColorBytes> pixels(static_cast<size_t>(surface->w) * surface->h);
  for (int y = 0; y < surface->h; ++y) {
    // The top row of the surface becomes the last one. The pitch may be longer than the pixels of
    // a row, so the rows can't be copied in one go.
    std::memcpy(&pixels[static_cast<size_t>(surface->h - 1 - y) * surface->w],
                static_cast<char*>(surface->pixels) + static_cast<size_t>(y) * surface->pitch,
                static_cast<size_t>(surface->w) * sizeof(ColorBytes));
  }
  return pixels;
}
}  // namespace

Texture::Texture(int width, int height, Block pixels)
    : width_(width), height_(height), pixels_(std::make_shared<Block>(std::move(pixels))) {}

Texture::~Texture() {
  Graphics::Forget(*this);
}

void Texture::ReadAhead(const std::string& path) {
  // Ordered at its own size and without a Finish, just as Load takes it; otherwise Load would read
  // the file a second time. Nothing is ordered while the texture is still in use.
  if (const auto file = FileOf(path); file && loaded[path].expired()) PictureReader::ReadAhead(*file);
}

std::shared_ptr<Texture> Texture::Load(const std::string& path) {
  if (auto known = loaded[path].lock()) return known;
  const auto file = FileOf(path);
  if (!file) return nullptr;
  // Waits if the file isn't read yet, and reads it now if nobody has asked before.
  PixelBlock picture = PictureReader::Take(*file);
  if (!picture.fault.empty()) {
    Log::Error("{}: {}", *file, picture.fault);
    // Failures aren't remembered, so the next Load tries again.
    return nullptr;
  }
  std::shared_ptr<Texture> texture(new Texture(picture.width, picture.height, std::move(picture.pixels)));
  loaded[path] = texture;
  return texture;
}

std::shared_ptr<Texture> Texture::Make(int width, int height, const Color& fill) {
  return std::shared_ptr<Texture>(new Texture(width, height, Filled(width, height, fill.ToBytes())));
}

std::shared_ptr<Texture> Texture::MakeTarget(int width, int height) {
  if (width <= 0 || height <= 0) throw std::invalid_argument("a texture needs a size");
  std::shared_ptr<Texture> target(new Texture(width, height, {}));  // its pixels lie on the card alone
  target->target_ = true;
  return target;
}

std::shared_ptr<Texture> Texture::FromBytes(std::string_view bytes) {
  // A texture of one pixel to begin with; Decode gives it the size and pixels of the picture.
  const std::shared_ptr<Texture> texture = Make(1, 1);
  return texture->Decode(bytes) ? texture : nullptr;
}

std::shared_ptr<Texture> Texture::Copy() const {
  std::shared_ptr<Texture> copy(new Texture(width_, height_, {}));
  // A copy costs no pixels until one side is written to. That of a target is an ordinary texture
  // with the pixels read back.
  copy->pixels_ = target_ ? std::make_shared<Block>(Pixels()) : pixels_;
  return copy;
}

Texture::Block& Texture::OwnPixels() {
  // Somebody else holds the block too, so writing into it would change their picture.
  if (pixels_.use_count() > 1) pixels_ = std::make_shared<Block>(*pixels_);
  // Another thread may just have let go of them, and must be done with reading.
  std::atomic_thread_fence(std::memory_order_acquire);
  return *pixels_;
}

void Texture::Replace(int width, int height, Block pixels) {
  width_ = width;
  height_ = height;
  pixels_ = std::make_shared<Block>(std::move(pixels));
  Apply();
}

ColorBytes Texture::Pixel(int x, int y) const {
  return Pixels(x, y, 1, 1)[0];
}

void Texture::SetPixel(int x, int y, ColorBytes color) {
  SetPixels(x, y, 1, 1, std::span(&color, 1));
}

std::vector<ColorBytes> Texture::Pixels(int x, int y, int width, int height) const {
  // An empty block within the texture is allowed.
  if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > width_ || y + height > height_) {
    throw std::out_of_range("pixels outside the texture");
  }
  if (target_) return Graphics::Read(*this, x, y, width, height);
  std::vector<ColorBytes> block;
  block.reserve(static_cast<size_t>(width) * height);
  for (int row = y; row < y + height; ++row) {
    // Rows lie one behind another: in a texture 10 wide, x 2 in row 1 is index 12.
    const auto begin = pixels_->begin() + static_cast<ptrdiff_t>(row) * width_ + x;
    block.insert(block.end(), begin, begin + width);
  }
  return block;
}

void Texture::SetPixels(int x, int y, int width, int height, std::span<const ColorBytes> colors) {
  // The colours lie without gaps, width of them to a row, the lowest row first. All is checked
  // before OwnPixels, so a refused call changes nothing.
  if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > width_ || y + height > height_ ||
      colors.size() < static_cast<size_t>(width) * height) {
    throw std::out_of_range("pixels outside the texture");
  }
  Block& pixels = OwnPixels();
  for (int row = 0; row < height; ++row) {
    std::copy_n(colors.begin() + static_cast<ptrdiff_t>(row) * width, width,
                pixels.begin() + static_cast<ptrdiff_t>(y + row) * width_ + x);
  }
}

void Texture::SetPixels(int x, int y, const Texture& picture) {
  // Holding the block keeps it as it is even when the picture is this texture: OwnPixels then sees
  // two holders and writes to a new one. Copy also fetches the pixels of a target.
  const std::shared_ptr<const Block> pixels = picture.Copy()->pixels_;
  SetPixels(x, y, picture.width_, picture.height_, *pixels);
}

void Texture::Fill(const Color& color) {
  // A new block rather than OwnPixels, which might copy pixels that are overwritten at once.
  pixels_ = std::make_shared<Block>(Filled(width_, height_, color.ToBytes()));
}

void Texture::TakeOver(const Texture& other) {
  const auto isSame = [](const ColorBytes& a, const ColorBytes& b) {
    return std::memcmp(&a, &b, sizeof a) == 0;
  };
  // Equal pictures skip Apply. The same width and the same number of pixels mean the same height
  // too.
  if (pixels_ == other.pixels_ ||
      (width_ == other.width_ && std::ranges::equal(*pixels_, *other.pixels_, isSame)))
    return;
  width_ = other.width_;
  height_ = other.height_;
  pixels_ = other.pixels_;
  Apply();
}

void Texture::TurnRight() {
  // Resize puts another block into pixels_, so the old one must be held here to be read from.
  const std::shared_ptr<const Block> old = pixels_;
  const int width = width_, height = height_;
  Resize(height, width);
  // Width and height have changed places. A picture of 3 x 2 becomes 2 x 3: its lower right pixel,
  // index 2, goes to the lower left, and its upper left one, index 3, to the upper right.
  for (int y = 0; y < width; ++y) {
    for (int x = 0; x < height; ++x) {
      (*pixels_)[static_cast<size_t>(y) * height + x] =
          (*old)[static_cast<size_t>(x) * width + width - 1 - y];
    }
  }
}

void Texture::Resize(int width, int height) {
  // The old pixels aren't kept; the texture is transparent afterwards.
  Replace(width, height, Filled(width, height, {0, 0, 0, 0}));
}

void Texture::Resample(int width, int height) {
  const std::shared_ptr<const Block> old = pixels_;
  const int oldWidth = width_, oldHeight = height_;
  Resize(width, height);
  // Colours count by their alpha, so that no fringe comes in from transparent pixels.
  const auto at = [&](int x, int y) {
    // Beyond an edge its last pixel goes on.
    const ColorBytes& c = (*old)[static_cast<size_t>(std::clamp(y, 0, oldHeight - 1)) * oldWidth +
                                 std::clamp(x, 0, oldWidth - 1)];
    return Vec4(Vec3(c.r, c.g, c.b) * (c.a / 255.0f), c.a);
  };
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      // Measured between the centres of pixels. From 4 to 2 wide, x 0 falls on 0.5, halfway
      // between the pixels 0 and 1; from 2 to 4 wide it falls on -0.25.
      const float fromX = (x + 0.5f) * oldWidth / width - 0.5f,
                  fromY = (y + 0.5f) * oldHeight / height - 0.5f;
      // Rounded down and not towards zero: -0.25 must give -1, so that the weight fromX - left is
      // 0.75 and not negative.
      const int left = static_cast<int>(std::floor(fromX)), low = static_cast<int>(std::floor(fromY));
      const Vec4 sum =
          glm::mix(glm::mix(at(left, low), at(left + 1, low), fromX - left),
                   glm::mix(at(left, low + 1), at(left + 1, low + 1), fromX - left), fromY - low);
      // Takes the alpha out of the colour again. Halfway between opaque red and transparent green
      // the sum is 127.5 red at alpha 127.5, which gives full red at alpha 128. Without any alpha
      // there is nothing to divide by.
      const Vec3 color = sum.a > 0 ? Vec3(sum) * (255 / sum.a) : Vec3(0);
      const auto byte = [](float value) {
        return static_cast<uint8_t>(std::lround(std::clamp(value, 0.0f, 255.0f)));
      };
      (*pixels_)[static_cast<size_t>(y) * width + x] = {byte(color.r), byte(color.g), byte(color.b),
                                                        byte(sum.a)};
    }
  }
}

bool Texture::Decode(std::string_view bytes) {
  constexpr int LONGEST_SIDE = 2048;  // a small file may unpack to a picture that fills the memory
  // Looks at the size told in the file before unpacking it; the texture stays as it was.
  if (LongerSide(bytes) > LONGEST_SIDE) return false;
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
  if (!stream) return false;
  // Other formats that SDL_image knows are refused. Both tests put the stream back to where it
  // was, so loading begins at the start.
  const bool isKnown = IMG_isPNG(stream) || IMG_isJPG(stream);
  Surface surface(isKnown ? IMG_Load_RW(stream, 0) : nullptr);
  SDL_RWclose(stream);
  if (!surface) return false;
  // Read before the surface is handed over below.
  const int width = surface->w, height = surface->h;
  Replace(width, height, PixelsOf(std::move(surface)));
  return true;
}

std::string Texture::ToPng() const {
  std::vector<ColorBytes> rows;
  const std::shared_ptr<const Block> pixels = Copy()->pixels_;
  rows.reserve(pixels->size());
  // A PNG file begins with the top row, so the rows are turned round.
  for (int y = height_ - 1; y >= 0; --y) {
    rows.insert(rows.end(), pixels->begin() + static_cast<ptrdiff_t>(y) * width_,
                pixels->begin() + static_cast<ptrdiff_t>(y + 1) * width_);
  }
  // The surface uses the memory of rows without owning it, so rows must outlive it.
  Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(rows.data(), width_, height_, 32, width_ * 4,
                                                     SDL_PIXELFORMAT_RGBA32));
  std::string png;
  // A stream that appends to the string. It can't be read, its size is unknown, and seeking moves
  // nothing: it tells the present end, which is where the next bytes go.
  SDL_RWops* stream = SDL_AllocRW();
  stream->hidden.unknown.data1 = &png;
  stream->write = [](SDL_RWops* self, const void* data, size_t size, size_t count) {
    static_cast<std::string*>(self->hidden.unknown.data1)
        ->append(static_cast<const char*>(data), size * count);
    return count;
  };
  stream->size = [](SDL_RWops*) -> Sint64 { return -1; };
  stream->seek = [](SDL_RWops* self, Sint64, int) -> Sint64 {
    return static_cast<Sint64>(static_cast<std::string*>(self->hidden.unknown.data1)->size());
  };
  stream->read = [](SDL_RWops*, void*, size_t, size_t) -> size_t { return 0; };
  stream->close = [](SDL_RWops* self) {
    // Frees the stream alone; the string belongs to this method.
    SDL_FreeRW(self);
    return 0;
  };
  // The 1 has the stream closed by SDL_image, so it isn't closed here.
  if (IMG_SavePNG_RW(surface.get(), stream, 1) != 0) throw std::runtime_error(SDL_GetError());
  return png;
}

bool Texture::SavePng(const std::string& file) const {
  std::ofstream out(file, std::ios::binary);
  out << ToPng();
  out.close();
  // False when the file couldn't be opened or written to the end. A picture that can't be encoded
  // throws from ToPng instead.
  return out.good();
}
