// A picture in memory that can be read, painted on and drawn. Load gives one shared object for a path: what
// is painted on it shows wherever the path is used, for as long as somebody holds it.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "platform/maths/Color.h"
#include "platform/maths/Types.h"

class Texture : public std::enable_shared_from_this<Texture> {
 public:
  // By path without extension, from a .png or .svg file; none when there is no such file.
  static std::shared_ptr<Texture> Load(const std::string& path);
  static void ReadAhead(const std::string& path);  // several files are then read at once
  static std::shared_ptr<Texture> Make(int width, int height, const Color& fill = {0, 0, 0, 0});
  // A PNG or JPEG file; none for anything else.
  static std::shared_ptr<Texture> FromBytes(std::string_view bytes);
  // What a camera can draw into. It keeps its last picture when the camera is off.
  static std::shared_ptr<Texture> MakeTarget(int width, int height);
  std::shared_ptr<Texture> Copy() const;  // a private one; costs little until one of the two is painted on
  ~Texture();

  int Width() const { return width_; }
  int Height() const { return height_; }
  bool IsTarget() const { return target_; }

  // Rows count from the bottom. Writing replaces, alpha included, and shows after Apply.
  ColorBytes Pixel(int x, int y) const;
  void SetPixel(int x, int y, ColorBytes color);
  std::vector<ColorBytes> Pixels() const { return Pixels(0, 0, width_, height_); }
  std::vector<ColorBytes> Pixels(int x, int y, int width, int height) const;
  void SetPixels(std::span<const ColorBytes> colors) { SetPixels(0, 0, width_, height_, colors); }
  void SetPixels(int x, int y, int width, int height, std::span<const ColorBytes> colors);
  void SetPixels(int x, int y, const Texture& picture);  // the whole of it
  void Fill(const Color& color);
  // Another one's size and picture, shown at once. Costs little when it has them already.
  void TakeOver(const Texture& other);
  void Apply() { ++version_; }

  void Resize(int width, int height);    // in place; its pixels become transparent
  void Resample(int width, int height);  // in place, with its picture
  void TurnRight();                      // in place, by a quarter

  // Decodes a PNG or JPEG file into this texture, which takes the picture's size; false leaves it as it was.
  bool Decode(std::string_view bytes);
  std::string ToPng() const;
  bool SavePng(const std::string& file) const;

 private:
  friend class Graphics;
  using Block = std::vector<ColorBytes>;
  Texture(int width, int height, Block pixels);
  Block& OwnPixels();  // to be painted on
  void Replace(int width, int height, Block pixels);

  int width_, height_;
  std::shared_ptr<Block> pixels_;  // from the lowest row up; copies share them
  unsigned version_ = 1;            // of the pixels to show

  // The graphics side.
  bool target_ = false;
  unsigned uploadedVersion_ = 0;
  unsigned handle_ = 0, frame_ = 0;
};
