#include "platform/drawing/Window.h"

#include <SDL.h>

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Drawing.h"
#include "platform/drawing/Graphics.h"
#include "platform/log/Log.h"
#include "platform/objects/World.h"

namespace {
constexpr float NARROWEST = 4.0f / 3, WIDEST = 16.0f / 9;
constexpr float PHONE_HEIGHT = 65, TABLET_HEIGHT = 150;  // mm, of a screen that doesn't tell its size
constexpr float TABLET_SHAPE = 1.5f;                     // width / height of the widest one

SDL_Window* window = nullptr;
Vec2 size{1280, 720};
float shape = 0;  // width / height of the picture; 0: that of the window
bool dropsPictures = false;
bool isNewScene = true;
const bool hearsOfScenes = (World::OnNewScene([] { isNewScene = true; }), true);
}  // namespace

bool Window::Open(const std::string& title, int width, int height) {
  SetSize(width, height);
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
  if (!window || !Graphics::Start(window)) {
    Log::Warning("no window: {}", SDL_GetError());
    Close();
    return false;
  }
  SDL_DisableScreenSaver();
  int pixelWidth, pixelHeight;
  SDL_GL_GetDrawableSize(window, &pixelWidth, &pixelHeight);
  SetSize(pixelWidth, pixelHeight);
  return true;
}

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

float Window::Millimetre() {
  constexpr float INCH = 25.4f;
  float dotsPerInch = 0;
  if (window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), nullptr, nullptr, &dotsPerInch) == 0) {
    return dotsPerInch / INCH;
  }
  const Vec2 picture = PictureSize();
  return picture.y / (picture.x / picture.y > TABLET_SHAPE ? PHONE_HEIGHT : TABLET_HEIGHT);
}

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

void Window::SetSize(int width, int height) {
  size = glm::max(Vec2(width, height), Vec2(1));
}

void Window::Handle(const SDL_Event& event) {
  if (event.type != SDL_WINDOWEVENT || event.window.event != SDL_WINDOWEVENT_SIZE_CHANGED || !window) return;
  int width, height;
  SDL_GL_GetDrawableSize(window, &width, &height);
  SetSize(width, height);
}

void Window::DropPictures(bool drop) {
  dropsPictures = drop;
}

void Window::RunFrame() {
  if (!IsOpen() || dropsPictures) return;
  // The first picture of a scene is whole. Later on what is new follows within some frames.
  do Drawing::DrawFrame(nullptr);
  while (isNewScene && Atlas::WaitForMissing());
  isNewScene = false;
  Graphics::Show();
}

std::shared_ptr<Texture> Window::Capture() {
  if (!IsOpen()) return nullptr;
  const auto target = Texture::MakeTarget(static_cast<int>(size.x), static_cast<int>(size.y));
  do Drawing::DrawFrame(target.get());
  while (Atlas::WaitForMissing());
  auto capture = target->Copy();
  auto pixels = capture->Pixels();
  for (ColorBytes& pixel : pixels) pixel.a = 255;
  capture->SetPixels(pixels);
  return capture;
}

bool Window::SavePicture(const std::string& file) {
  const auto picture = Capture();
  return picture && picture->SavePng(file);
}
