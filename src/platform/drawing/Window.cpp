/*
 * Keeps one SDL window with its OpenGL ES context, works out which part of it the picture takes,
 * and has frames drawn there. Open comes first, ShowToPlayer follows it where somebody watches,
 * and RunFrame draws until Close. The shared size is in drawable pixels and changes through
 * SetSize; PictureSize and PictureCorner work from it anew at each call, so they answer without a
 * window too.
 */
#include "platform/drawing/Window.h"

#include <SDL.h>
#include <SDL_image.h>

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Drawing.h"
#include "platform/drawing/Graphics.h"
#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/objects/World.h"

namespace {
constexpr float NARROWEST = 4.0f / 3, WIDEST = 16.0f / 9;
constexpr int SMALLEST_WIDTH = 480, SMALLEST_HEIGHT = 270;
constexpr float PHONE_HEIGHT = 65, TABLET_HEIGHT = 150;  // mm, of a screen that doesn't tell its size
constexpr float TABLET_SHAPE = 1.5f;                     // width / height of the widest one

SDL_Window* window = nullptr;
Vec2 size{1280, 720};
float shape = 0;  // width / height of the picture; 0: that of the window
bool dropsPictures = false;
// Starts true and is reset only by a shown picture, so the very first one waits for its missing
// parts too.
bool isNewScene = true;
const bool hearsOfScenes = (World::OnNewScene([] { isNewScene = true; }), true);

// Only shrinks, with one factor for both sides so that the shape stays: 1280x720 in a room of
// 1600x360 has a share of 0.5 and becomes 640x360, with its corner at 480, 0. SDL places the
// inside of a window, so the borders are taken off the room and added to the position.
void FitScreen() {
  SDL_Rect free;  // of the screen, beside its bars
  if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &free) != 0) return;
  SDL_PumpEvents();  // the borders arrive with them
  int top = 0, left = 0, bottom = 0, right = 0;
  SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
  const Vec2 room(free.w - left - right, free.h - top - bottom), wanted = Window::MouseSize();
  const float share = std::min(room.x / wanted.x, room.y / wanted.y);
  if (share >= 1) return;
  const Vec2 fitting = glm::floor(wanted * share), corner = glm::floor((room - fitting) / 2.0f);
  SDL_SetWindowSize(window, static_cast<int>(fitting.x), static_cast<int>(fitting.y));
  SDL_SetWindowPosition(window, free.x + left + static_cast<int>(corner.x),
                        free.y + top + static_cast<int>(corner.y));
}
}  // namespace

bool Window::Open(const std::string& title, int width, int height) {
  // Comes before anything that can fail, so that the picture has a size without a display.
  SetSize(width, height);
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the click that brings it to the front counts
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
    Log::Warning("no display: {}", SDL_GetError());
    return false;
  }
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 0);
  window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                            SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) Log::Warning("no window: {}", SDL_GetError());
  if (!window || !Graphics::Start(window)) {
    Close();
    return false;
  }
  SDL_DisableScreenSaver();
  // A sharp screen can have more pixels than were asked for: 1280x720 may turn out as 2560x1440.
  int pixelWidth, pixelHeight;
  SDL_GL_GetDrawableSize(window, &pixelWidth, &pixelHeight);
  SetSize(pixelWidth, pixelHeight);
  return true;
}

bool Window::ShowToPlayer(const std::string& icon) {
  // Where there is no display, SDL draws into memory even when nobody has asked it to.
  if (!SDL_GetHint(SDL_HINT_VIDEODRIVER) && std::string(SDL_GetCurrentVideoDriver()) == "offscreen") {
    Log::Warning("no display");
    return false;
  }
  SDL_SetWindowMinimumSize(window, SMALLEST_WIDTH, SMALLEST_HEIGHT);
  FitScreen();
  SDL_Surface* picture = IMG_Load((Resources::Folder() + icon).c_str());
  SDL_SetWindowIcon(window, picture);
  SDL_FreeSurface(picture);
  return true;
}

// The window goes last, since the graphics were started on it. The null pointer then sends the
// other methods down their windowless paths.
void Window::Close() {
  Graphics::Stop();
  Atlas::Clear();
  if (window) SDL_DestroyWindow(window);
  window = nullptr;
}

bool Window::IsOpen() {
  return window != nullptr;
}

Vec2 Window::Size() {
  return size;
}

Vec2 Window::MouseSize() {
  if (!window) return size;
  int width, height;
  SDL_GetWindowSize(window, &width, &height);
  return {width, height};
}

// In pixels: 254 dots per inch make 10. Without an answer from the display the shape decides:
// 1280x720 is wider than 1.5 and gives 720 / 65, about 11; 1024x768 gives 768 / 150, about 5.
float Window::Millimetre() {
  constexpr float INCH = 25.4f;
  float dotsPerInch = 0;
  if (window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), nullptr, nullptr, &dotsPerInch) == 0) {
    return dotsPerInch / INCH;
  }
  const Vec2 picture = PictureSize();
  return picture.y / (picture.x / picture.y > TABLET_SHAPE ? PHONE_HEIGHT : TABLET_HEIGHT);
}

// Each side is worked out from the other, and the smaller result fits. At 2000x1000 the shape 2 is
// held to 16:9, which gives 1778x1000; at 1000x1000 it is raised to 4:3, which gives 1000x750 and
// a corner at 0, 125.
Vec2 Window::PictureSize() {
  const float wanted = shape > 0 ? shape : std::clamp(size.x / size.y, NARROWEST, WIDEST);
  return glm::min(size, glm::round(Vec2(size.y * wanted, size.x / wanted)));
}

void Window::KeepShape() {
  const Vec2 picture = PictureSize();
  shape = picture.x / picture.y;
}

void Window::FreeShape() {
  shape = 0;
}

Vec2 Window::PictureCorner() {
  return glm::floor((size - PictureSize()) / 2.0f);
}

Vec2 Window::NearestInPicture(const Vec2& point) {
  return glm::clamp(point, PictureCorner(), PictureCorner() + PictureSize());
}

// At least one pixel each way, since PictureSize divides by the height and a window may report 0.
void Window::SetSize(int width, int height) {
  size = glm::max(Vec2(width, height), Vec2(1));
}

void Window::Handle(const SDL_Event& event) {
  if (event.type != SDL_WINDOWEVENT || event.window.event != SDL_WINDOWEVENT_SIZE_CHANGED || !window) return;
  int width, height;
  // The event carries the size in the mouse's units, so the pixels are asked for instead.
  SDL_GL_GetDrawableSize(window, &width, &height);
  SetSize(width, height);
}

void Window::DropPictures(bool drop) {
  dropsPictures = drop;
}

void Window::RunFrame() {
  // Returning here leaves isNewScene set, so the first picture after the dropping still waits to
  // be whole.
  if (!IsOpen() || dropsPictures) return;
  // The first picture of a scene is whole. Later on what is new follows within some frames.
  do Drawing::DrawFrame(nullptr);
  while (isNewScene && Atlas::WaitForMissing());
  isNewScene = false;
  Graphics::Show();
}

// Waits for missing parts in any scene, also while pictures are dropped. The target is copied, so
// painting on the result doesn't touch it.
std::shared_ptr<Texture> Window::Capture() {
  if (!IsOpen()) return nullptr;
  const auto target = Texture::MakeTarget(static_cast<int>(size.x), static_cast<int>(size.y));
  do Drawing::DrawFrame(target.get());
  while (Atlas::WaitForMissing());
  auto capture = target->Copy();
  auto pixels = capture->Pixels();
  // Alpha left by the drawing would make the saved picture see-through.
  for (ColorBytes& pixel : pixels) pixel.a = 255;
  capture->SetPixels(pixels);
  return capture;
}

bool Window::SavePicture(const std::string& file) {
  const auto picture = Capture();
  return picture && picture->SavePng(file);
}
