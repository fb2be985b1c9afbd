// Reads picture files on threads of its own, several at a time, so that the game need not wait for them.
#pragma once
#include <string>
#include <vector>

#include "platform/maths/Color.h"

struct PixelBlock {
  int width = 0, height = 0;
  std::vector<ColorBytes> pixels;  // from the lowest row up
  std::string fault;               // why there are none
};

class PictureReader {
 public:
  // Sizes are for .svg files; 0 is the picture's own.
  static void ReadAhead(const std::string& file, int width = 0, int height = 0);
  // What else is to be done with a picture on the thread that has read it.
  using Finish = void (*)(PixelBlock&);
  static bool IsRead(const std::string& file, int width, int height, Finish finish);  // asks for it at first
  // Waits for it if need be.
  static PixelBlock Take(const std::string& file, int width = 0, int height = 0, Finish finish = nullptr);
  static void WaitForAll();

  // Here and now, on whichever thread.
  static PixelBlock Read(const std::string& file, int width, int height);
  static std::string TextOf(const std::string& file);
};
