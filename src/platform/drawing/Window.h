// The window and the picture in it. Without a display everything here still answers, and nothing is drawn.
#pragma once
#include <memory>
#include <string>

#include "platform/maths/Types.h"

class Texture;
union SDL_Event;

class Window {
 public:
  static bool Open(const std::string& title, int width, int height);  // false: there is no display
  // For somebody who sits before it: it takes an icon, fits the screen and keeps a useful size. False when
  // nobody could see it.
  static bool ShowToPlayer(const std::string& icon);
  static void Close();
  static bool IsOpen();

  // In pixels. The picture, from 4:3 to 16:9, is the measure for play, layout and fingers. A wider window
  // shows more of the scenery beside it, and a higher one has bars above and below.
  static Vec2 Size();
  static Vec2 PictureSize();
  static Vec2 PictureCorner();  // its lower left corner in the window
  static Vec2 NearestInPicture(const Vec2& point);
  static Vec2 MouseSize();    // of the window in the mouse's units, which are larger on sharp screens
  static float Millimetre();  // fingers are as big on a phone as on a tablet
  static void SetSize(int width, int height);
  // From now on the picture keeps its shape, also when the window gets another: for a game that is laid out
  // once.
  static void KeepShape();
  static void FreeShape();
  static void Handle(const SDL_Event& event);

  // Draws what the cameras see now and shows it, unless pictures are dropped to save time.
  static void RunFrame();
  static void DropPictures(bool drop);
  // The finished picture of this frame, as a texture of its own; none without a display.
  static std::shared_ptr<Texture> Capture();
  static bool SavePicture(const std::string& file);  // as PNG
};
