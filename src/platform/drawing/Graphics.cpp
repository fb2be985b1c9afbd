/*
 * Keeps the OpenGL state and turns batches of triangles into draw calls. Start must succeed first:
 * it makes the context and leaves one vertex layout with its two buffers bound, which Draw then
 * refills on each call. Textures and shaders reach the card on first use, through HandleOf and
 * ProgramOf, and textures again when their version changes. Colours are premultiplied on the way
 * in and divided again in Read, and the blending, the clearing and the vertex shader rely on that.
 * Stop forgets the handles, so that a later Start can build them anew.
 */
#include "platform/drawing/Graphics.h"

#include <SDL.h>
#include <epoxy/gl.h>

#include <cstddef>
#include <unordered_map>
#include <unordered_set>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"

// A shader and the values it asks its material for: vec4 for numbers, vectors and colours, sampler2D for
// textures.
struct ShaderProgram {
  // One uniform that the linked program really uses; place is its location for the glUniform
  // calls.
  struct Input {
    std::string name;
    int place;
    bool isTexture;
  };
  unsigned handle = 0;
  int center, axisX, axisY;
  std::vector<Input> inputs;
};

namespace {
// Set only once Start has a good context, so it also tells whether graphics are running.
SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
unsigned corners, indices, layout;  // the buffers that every drawing streams through
unsigned atlas;
int pageCount = 0;
unsigned clamped, repeated;  // samplers
int drawCalls = 0;
// The textures that have a place on the card. Never destroyed: some textures live until the program's very
// end.
auto& uploaded = *new std::unordered_set<Texture*>;

// Colours carry their alpha within (premultiplied), so that edges stay clean when pictures are scaled.
const char* const VERTEX_SHADER = R"(#version 300 es
uniform vec2 center, axisX, axisY;
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uvIn;
layout(location = 2) in vec2 placeIn;
layout(location = 3) in float pageIn;
layout(location = 4) in vec4 colorIn;
layout(location = 5) in vec4 extraIn;
out vec2 uv, place;
out vec4 color, extra;
flat out float page;
void main() {
  vec2 offset = position - center;
  gl_Position = vec4(dot(offset, axisX), dot(offset, axisY), 0, 1);
  uv = uvIn;
  place = placeIn;
  page = pageIn;
  color = vec4(colorIn.rgb * colorIn.a, colorIn.a);
  extra = extraIn;
}
)";

// What every shader file begins with. It writes "vec4 Paint()".
const char* const PIXEL_SHADER = R"(
precision highp float;
precision highp sampler2DArray;
in vec2 uv, place;
in vec4 color, extra;
flat in float page;
out vec4 shown;
#ifdef FROM_ATLAS
uniform sampler2DArray atlas;
vec4 Picture(vec2 at) { return texture(atlas, vec3(at, page)); }
#else
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST;
vec4 Picture(vec2 at) { return texture(_MainTex, at * _MainTex_ST.xy + _MainTex_ST.zw); }
#endif
vec4 Paint();
void main() { shown = Paint(); }
)";

// By shader name, with a "+" for the variant that reads the atlas. References to entries outlive
// later insertions, which ProgramOf needs when it calls itself.
std::unordered_map<std::string, ShaderProgram> programs;

// A failure is only logged, and the handle comes back all the same.
unsigned Compile(unsigned kind, const std::string& text, const std::string& name) {
  const unsigned shader = glCreateShader(kind);
  const char* source = text.c_str();
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  int isGood = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &isGood);
  if (!isGood) {
    char message[2000];
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    Log::Error("shader {}: {}", name, message);
  }
  return shader;
}

// Builds a program on its first use and keeps it. A name without a file gets a copy of the Default
// entry, with the same handle, so the error is logged once for each variant and not on every draw.
ShaderProgram& ProgramOf(const std::string& shader, bool fromAtlas) {
  auto [found, isNew] = programs.try_emplace(shader + (fromAtlas ? "+" : ""));
  ShaderProgram& program = found->second;
  if (!isNew) return program;
  const auto paint = Resources::Text("Shaders/" + shader, ".glsl");
  if (!paint) {
    Log::Error("there is no shader {}", shader);
    if (shader != "Default") return program = ProgramOf("Default", fromAtlas);
  }
  // The version has to be the very first line of a shader, so the define can only follow it.
  const std::string start = fromAtlas ? "#version 300 es\n#define FROM_ATLAS\n" : "#version 300 es\n";
  program.handle = glCreateProgram();
  for (unsigned part : {Compile(GL_VERTEX_SHADER, VERTEX_SHADER, shader),
                        Compile(GL_FRAGMENT_SHADER, start + PIXEL_SHADER + paint.value_or(""), shader)}) {
    glAttachShader(program.handle, part);
    // Only marks the shader: it lives on while it is attached to the program.
    glDeleteShader(part);
  }
  glLinkProgram(program.handle);
  program.center = glGetUniformLocation(program.handle, "center");
  program.axisX = glGetUniformLocation(program.handle, "axisX");
  program.axisY = glGetUniformLocation(program.handle, "axisY");
  int count = 0;
  glGetProgramiv(program.handle, GL_ACTIVE_UNIFORMS, &count);
  for (int i = 0; i < count; ++i) {
    char name[100];
    int size;
    unsigned type;
    glGetActiveUniform(program.handle, static_cast<unsigned>(i), sizeof name, nullptr, &size, &type, name);
    // The underscore marks what a material supplies. The view's uniforms are set in Draw, and the
    // atlas sampler is left at its initial 0, the unit where SetInputs binds the atlas.
    if (name[0] != '_') continue;
    program.inputs.push_back({name, glGetUniformLocation(program.handle, name), type == GL_SAMPLER_2D});
  }
  return program;
}

// Works in place. The 127 rounds to the nearest: 150 at alpha 100 is 58.8 and becomes 59, where
// plain division would give 58.
void Premultiply(std::vector<ColorBytes>& pixels) {
  for (ColorBytes& p : pixels) {
    if (p.a == 255) continue;
    const auto scaled = [&](int channel) { return static_cast<uint8_t>((channel * p.a + 127) / 255); };
    p = {scaled(p.r), scaled(p.g), scaled(p.b), p.a};
  }
}

// Adds a picture of half the size behind the one that begins there.
void AddHalfSize(std::vector<ColorBytes>& pixels, size_t begin, int width, int height) {
  const size_t end = pixels.size();
  pixels.resize(end + static_cast<size_t>(width / 2) * (height / 2));
  // Pointers are taken only after the resize, which may move the pixels.
  ColorBytes* half = pixels.data() + end;
  for (int y = 0; y < height / 2; ++y) {
    for (int x = 0; x < width / 2; ++x) {
      // The lower left of a block of four. An odd last column or row is dropped: a width of 5
      // gives 2.
      const ColorBytes* low = &pixels[begin + static_cast<size_t>(2 * y) * width + 2 * x];
      const ColorBytes* high = low + width;
      const auto mean = [&](uint8_t ColorBytes::* channel) {
        return static_cast<uint8_t>(
            (low[0].*channel + low[1].*channel + high[0].*channel + high[1].*channel + 2) / 4);
      };
      *half++ = {mean(&ColorBytes::r), mean(&ColorBytes::g), mean(&ColorBytes::b), mean(&ColorBytes::a)};
    }
  }
}

// Into the bound texture, in strips: so it needs little memory beside the picture.
void Upload(std::span<const ColorBytes> picture, int width, int height) {
  // A multiple of 4, so that strips still begin on whole rows two levels down: the one at 128 goes
  // to row 64, then 32. Only the last strip can have a row count that doesn't halve evenly.
  constexpr int STRIP = 128;
  // With a side below 4 the third level would have no pixels. The highest level is set to match,
  // as a texture that lacks levels it claims is incomplete and can't be sampled.
  const int levels = std::min(width, height) < 4 ? 1 : Graphics::LEVELS;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, levels - 1);
  for (int level = 0; level < levels; ++level) {
    glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width >> level, height >> level, 0, GL_RGBA,
                 GL_UNSIGNED_BYTE, nullptr);
  }
  for (int y = 0; y < height; y += STRIP) {
    const int rows = std::min(STRIP, height - y);
    const auto strip = picture.subspan(static_cast<size_t>(y) * width, static_cast<size_t>(rows) * width);
    const std::vector<ColorBytes> pixels = Graphics::ForCard(strip, width, rows, levels);
    const ColorBytes* next = pixels.data();
    for (int level = 0; level < levels; ++level) {
      const int levelWidth = width >> level, levelRows = rows >> level;
      glTexSubImage2D(GL_TEXTURE_2D, level, 0, y >> level, levelWidth, levelRows, GL_RGBA, GL_UNSIGNED_BYTE,
                      next);
      next += static_cast<ptrdiff_t>(levelWidth) * levelRows;
    }
  }
}

// A sampler bound to a unit overrides the texture's own filters and wrapping, so one texture can
// be clamped in one batch and repeated in the next.
unsigned MakeSampler(int wrapping) {
  unsigned sampler;
  glGenSamplers(1, &sampler);
  glSamplerParameteri(sampler, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  glSamplerParameteri(sampler, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glSamplerParameteri(sampler, GL_TEXTURE_WRAP_S, wrapping);
  glSamplerParameteri(sampler, GL_TEXTURE_WRAP_T, wrapping);
  return sampler;
}

template <class T>
void Attribute(unsigned place, int count, unsigned type, bool isFraction, T Corner::* member) {
  const Corner corner;
  const auto offset =
      reinterpret_cast<const char*>(&(corner.*member)) - reinterpret_cast<const char*>(&corner);
  glEnableVertexAttribArray(place);
  // Remembers the array buffer bound at this moment, so corners must be bound before. The places
  // match the layout locations in the vertex shader.
  glVertexAttribPointer(place, count, type, isFraction, sizeof(Corner), reinterpret_cast<void*>(offset));
}
}  // namespace

bool Graphics::Start(SDL_Window* forWindow) {
  context = SDL_GL_CreateContext(forWindow);
  if (!context || epoxy_gl_version() < 30) {
    Log::Warning("no graphics: {}", SDL_GetError());
    return false;
  }
  window = forWindow;

  glGenVertexArrays(1, &layout);
  // Stays bound for good, and so do the two buffers: Draw fills and reads them without binding
  // them again.
  glBindVertexArray(layout);
  glGenBuffers(1, &corners);
  glGenBuffers(1, &indices);
  glBindBuffer(GL_ARRAY_BUFFER, corners);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
  Attribute(0, 2, GL_FLOAT, false, &Corner::position);
  Attribute(1, 2, GL_FLOAT, false, &Corner::uv);
  Attribute(2, 2, GL_FLOAT, false, &Corner::place);
  Attribute(3, 1, GL_FLOAT, false, &Corner::page);
  Attribute(4, 4, GL_UNSIGNED_BYTE, true, &Corner::color);
  Attribute(5, 4, GL_UNSIGNED_BYTE, true, &Corner::extra);

  clamped = MakeSampler(GL_CLAMP_TO_EDGE);
  repeated = MakeSampler(GL_REPEAT);

  glEnable(GL_BLEND);
  // The source is added as it is, since its colour already holds its alpha; only what lies beneath
  // is dimmed.
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  return true;
}

void Graphics::Stop() {
  // The textures outlive the context. Without a handle, Forget leaves the card alone when they end
  // later, and HandleOf makes a new one after the next Start.
  for (Texture* texture : uploaded) texture->handle_ = texture->frame_ = texture->uploadedVersion_ = 0;
  uploaded.clear();
  if (context) SDL_GL_DeleteContext(context);
  context = nullptr;
  window = nullptr;
  atlas = 0;
  pageCount = 0;
  programs.clear();
}

bool Graphics::IsRunning() {
  return window != nullptr;
}
int Graphics::DrawCalls() {
  return drawCalls;
}
void Graphics::Show() {
  SDL_GL_SwapWindow(window);
}

// Leaves the texture bound to the active unit, which SetInputs and the upload itself rely on.
unsigned Graphics::HandleOf(const Texture& constant) {
  Texture& texture = const_cast<Texture&>(constant);  // what lies on the card is no part of its value
  if (uploaded.insert(&texture).second) glGenTextures(1, &texture.handle_);
  glBindTexture(GL_TEXTURE_2D, texture.handle_);
  if (texture.uploadedVersion_ == texture.version_) return texture.handle_;
  // Noted before the upload, because MakeBlank comes back here through FrameOf and would otherwise
  // call itself without end.
  texture.uploadedVersion_ = texture.version_;
  const Doing doing("Graphics", "Upload");
  if (texture.target_) {
    MakeBlank(texture);
    return texture.handle_;
  }
  Upload(*texture.pixels_, texture.width_, texture.height_);
  return texture.handle_;
}

// It may be shown before a camera has drawn into it.
void Graphics::MakeBlank(Texture& target) {
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 0);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, target.width_, target.height_, 0, GL_RGBA, GL_UNSIGNED_BYTE,
               nullptr);
  // Draw has already aimed at its own target when a texture is first used in SetInputs, so that
  // frame must be bound again afterwards.
  int current = 0;
  glGetIntegerv(GL_FRAMEBUFFER_BINDING, &current);
  FrameOf(target);
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
  glBindFramebuffer(GL_FRAMEBUFFER, static_cast<unsigned>(current));
}

unsigned Graphics::FrameOf(const Texture& constant) {
  Texture& target = const_cast<Texture&>(constant);
  const unsigned handle = HandleOf(target);
  // Asked only after HandleOf, which on a target's first use has already made and attached the
  // frame through MakeBlank. The frame is left bound for the caller.
  const bool isNew = !target.frame_;
  if (isNew) glGenFramebuffers(1, &target.frame_);
  glBindFramebuffer(GL_FRAMEBUFFER, target.frame_);
  if (isNew) glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle, 0);
  return target.frame_;
}

void Graphics::Forget(Texture& texture) {
  if (!texture.handle_) return;  // also on other threads, which never upload one
  uploaded.erase(&texture);
  glDeleteTextures(1, &texture.handle_);
  if (texture.frame_) glDeleteFramebuffers(1, &texture.frame_);
}

namespace {
void Aim(const View& view, unsigned frame) {
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  glViewport(static_cast<int>(view.corner.x), static_cast<int>(view.corner.y), static_cast<int>(view.size.x),
             static_cast<int>(view.size.y));
}
}  // namespace

void Graphics::Fill(const View& view, const Color& color) {
  Aim(view, view.target ? FrameOf(*view.target) : 0);
  // Clearing ignores the viewport; only the scissor keeps it within the view.
  glEnable(GL_SCISSOR_TEST);
  glScissor(static_cast<int>(view.corner.x), static_cast<int>(view.corner.y), static_cast<int>(view.size.x),
            static_cast<int>(view.size.y));
  // Replaces what was there, without blending: red at alpha 0.5 is stored as (0.5, 0, 0, 0.5).
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);
}

void Graphics::SetInputs(const ShaderProgram& program, const Batch& batch) {
  // The atlas keeps the first place, whether the shader reads it or not.
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D_ARRAY, atlas);
  glBindSampler(0, clamped);
  unsigned unit = 1;
  static const Material plain;
  static const std::shared_ptr<Texture> white = Texture::Make(1, 1, Color());
  const Material& material = batch.material ? *batch.material : plain;
  for (const ShaderProgram::Input& input : program.inputs) {
    if (input.isTexture) {
      // The main texture comes from the batch, not from the material, so that one material can
      // serve many pictures.
      auto texture = input.name == "_MainTex" ? batch.texture : material.TextureOf(input.name);
      if (!texture) texture = white;
      // The unit has to be active before HandleOf, which binds and perhaps uploads there. Unit 0
      // would lose the atlas.
      glActiveTexture(GL_TEXTURE0 + unit);
      glBindTexture(GL_TEXTURE_2D, HandleOf(*texture));
      // Only a tiling other than 1 or an offset can lead beyond the picture's edge on purpose, so
      // all else is clamped.
      const bool repeats = material.Tiling(input.name) != Vec2(1) || material.Offset(input.name) != Vec2(0);
      glBindSampler(unit, repeats ? repeated : clamped);
      glUniform1i(input.place, static_cast<int>(unit++));
      continue;
    }
    Vec4 value = material.Vector(input.name);
    if (!material.Has(input.name)) {
      // Values the material doesn't set: a tiling of 1 with no offset leaves the uv as it is, and
      // a colour of ones changes nothing when multiplied.
      if (input.name.ends_with("_ST")) value = {1, 1, 0, 0};
      if (input.name.ends_with("Color")) value = Vec4(1);
    }
    glUniform4f(input.place, value.x, value.y, value.z, value.w);
  }
}

void Graphics::Draw(const View& view, std::span<const Corner> newCorners,
                    std::span<const uint32_t> newIndices, std::span<const Batch> batches) {
  if (newIndices.empty()) return;
  const Doing doing("Graphics", "Draw");
  Aim(view, view.target ? FrameOf(*view.target) : 0);
  glBufferData(GL_ARRAY_BUFFER, static_cast<ptrdiff_t>(newCorners.size_bytes()), newCorners.data(),
               GL_STREAM_DRAW);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<ptrdiff_t>(newIndices.size_bytes()), newIndices.data(),
               GL_STREAM_DRAW);
  const float roll = glm::radians(view.roll);
  const Vec2 right(std::cos(roll), std::sin(roll)), up(-right.y, right.x);
  // Divided by the half size, so that the shader's dot products end at -1 and 1 on the view's
  // edges. With halfSize.x 8 and no roll, a point 4 to the right of the centre lands at 0.5.
  const Vec2 axisX = right / view.halfSize.x, axisY = up / view.halfSize.y;

  for (const Batch& batch : batches) {
    if (batch.indexCount == 0) continue;  // out of view, and its texture need not be on the card yet
    const ShaderProgram& program =
        ProgramOf(batch.material ? batch.material->shader : "Default", !batch.texture);
    glUseProgram(program.handle);
    glUniform2f(program.center, view.center.x, view.center.y);
    glUniform2f(program.axisX, axisX.x, axisX.y);
    glUniform2f(program.axisY, axisY.x, axisY.y);
    SetInputs(program, batch);
    // The last value is an offset in bytes into the bound index buffer: index 6 begins at byte 24.
    glDrawElements(GL_TRIANGLES, static_cast<int>(batch.indexCount), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(batch.firstIndex * sizeof(uint32_t)));
    ++drawCalls;
  }
}

int Graphics::PageCount() {
  return pageCount;
}

// Storage made by glTexStorage3D can't grow, so a longer array is made and the old pages are
// copied on the card, level by level. The first call has nothing to copy, and deleting texture 0
// does nothing. New pages hold no defined pixels until WritePage fills them.
void Graphics::AddPages(int count) {
  const Doing doing("Graphics", "AddPages");
  unsigned longer, frame;
  glGenTextures(1, &longer);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D_ARRAY, longer);
  glTexStorage3D(GL_TEXTURE_2D_ARRAY, LEVELS, GL_RGBA8, PAGE_SIZE, PAGE_SIZE, pageCount + count);
  glGenFramebuffers(1, &frame);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
  for (int page = 0; page < pageCount; ++page) {
    for (int level = 0; level < LEVELS; ++level) {
      // The old layer is read through the frame, while the copy goes to the longer array, which is
      // still bound.
      glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, atlas, level, page);
      glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, 0, 0, page, 0, 0, PAGE_SIZE >> level,
                          PAGE_SIZE >> level);
    }
  }
  glDeleteFramebuffers(1, &frame);
  glDeleteTextures(1, &atlas);
  atlas = longer;
  pageCount += count;
}

// Alpha goes in first, so that clear pixels add no colour to the averages. Each size is made from
// the one before: 8 by 8 gives 64, 16 and 4 pixels in a row.
std::vector<ColorBytes> Graphics::ForCard(std::span<const ColorBytes> picture, int width, int height,
                                          int levels) {
  std::vector<ColorBytes> pixels;
  pixels.reserve(picture.size() * 4 / 3);  // with the smaller ones
  pixels.assign(picture.begin(), picture.end());
  Premultiply(pixels);
  size_t begin = 0;
  for (int level = 1; level < levels; ++level) {
    const size_t next = pixels.size();
    AddHalfSize(pixels, begin, width, height);
    begin = next;
    width /= 2;
    height /= 2;
  }
  return pixels;
}

// Expects all the sizes that ForCard makes by default, one behind the other. A picture 16 wide at
// x = 8 goes to 4 with width 8 on the next level, then to 2 with width 4.
void Graphics::WritePage(int page, int x, int y, int width, int height, std::span<const ColorBytes> levels) {
  const Doing doing("Graphics", "WritePage");
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D_ARRAY, atlas);
  const ColorBytes* next = levels.data();
  for (int level = 0; level < LEVELS; ++level) {
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, x >> level, y >> level, page, width, height, 1, GL_RGBA,
                    GL_UNSIGNED_BYTE, next);
    next += static_cast<ptrdiff_t>(width) * height;
    width /= 2;
    height /= 2;
  }
}

// Rows come from the bottom up. While graphics aren't running, all pixels are transparent.
std::vector<ColorBytes> Graphics::Read(const Texture& target, int x, int y, int width, int height) {
  std::vector<ColorBytes> pixels(static_cast<size_t>(width) * height, ColorBytes{0, 0, 0, 0});
  if (!IsRunning()) return pixels;
  glBindFramebuffer(GL_FRAMEBUFFER, FrameOf(target));
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
  for (ColorBytes& p : pixels) {
    // Alpha 0 would divide by zero, and 255 needs no change. In between, 50 at alpha 100 becomes
    // 127; the limit of 255 catches a channel above its alpha, which would not fit a byte.
    if (p.a == 255 || p.a == 0) continue;
    const auto straight = [&](int channel) {
      return static_cast<uint8_t>(std::min(255, channel * 255 / p.a));
    };
    p = {straight(p.r), straight(p.g), straight(p.b), p.a};
  }
  return pixels;
}
