// Draws a frame: every camera's view in turn, then the overlays.
#pragma once

class Camera;
class Texture;

class Drawing {
 public:
  static void DrawFrame(const Texture* target);  // none: the window
  // Into its own target, or else into the given one.
  static void DrawCamera(const Camera& camera, const Texture* screen);
};
