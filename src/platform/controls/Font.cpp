/*
 * Turns a font description into measured widths and coloured pictures of characters. Load opens
 * the faces in their order, and FaceOf picks the first that has a character. CharacterWidth
 * measures at one fixed size and scales the result, while GlyphOf draws at the wanted pixel size
 * and puts fill and outline into the Atlas. Both keep their results per font. They share the
 * opened faces, whose size and outline are changeable state, so each sets what it needs before it
 * asks a face for anything.
 */
#include "platform/controls/Font.h"

#include <SDL_ttf.h>

#include <filesystem>
#include <unordered_map>

#include "platform/drawing/Atlas.h"
#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/maths/Numbers.h"
#include "platform/objects/Fields.h"
#include "platform/text/Text.h"

namespace {
constexpr int MEASURED_SIZE = 64;                          // in pixels; widths at other sizes follow from it
constexpr const char* FACE_OF_SMILES = "DejaVuSans-Bold";  // the last of every font, for what players type
constexpr char32_t SMILE = U'\u263a';

// Weak, so that a font goes with its last owner and a later Load reads it again.
std::unordered_map<std::string, std::weak_ptr<Font>> loaded;

// In the game's own folder, or where phones and desktops keep their fonts.
std::string PathOfFace(const std::string& name) {
  const std::string own = Resources::Folder() + "Font/";
  for (const std::string folder :
       {own.c_str(), "/usr/share/fonts/truetype/noto/", "/usr/share/fonts/truetype/droid/",
        "/usr/share/fonts/truetype/nanum/", "/usr/share/fonts/truetype/dejavu/", "/system/fonts/"}) {
    for (const char* extension : {".ttf", ".otf", ".ttc"}) {
      // With an error code, a folder that can't be looked into counts as one without the file
      // instead of throwing.
      std::error_code error;
      if (std::filesystem::exists(folder + name + extension, error)) return folder + name + extension;
    }
  }
  // Load takes the empty path as a missing face, warns and goes on with the next one.
  return "";
}

// How much of each pixel a character covers, around its beginning on the line.
struct Coverage {
  int left = 0, top = 0, width = 0, height = 0;  // rows from the top down; top above the line
  std::vector<uint8_t> alpha;

  uint8_t At(int x, int y) const {
    // Rows count downwards while y counts upwards, so with top at 20 the height 17 is row 3.
    // Outside the rectangle the coverage is 0, which lets strokes of different sizes be compared.
    const int column = x - left, row = top - y;
    const bool isInside = column >= 0 && column < width && row >= 0 && row < height;
    return isInside ? alpha[static_cast<size_t>(row) * width + column] : 0;
  }
};

Coverage CoverageOf(TTF_Font* face, char32_t character, int border) {
  TTF_SetFontOutline(face, border);
  Coverage coverage;
  SDL_Surface* surface = TTF_RenderGlyph32_Blended(face, character, {255, 255, 255, 255});
  if (!surface) return coverage;
  int leftmost = 0;
  TTF_GlyphMetrics32(face, character, &leftmost, nullptr, nullptr, nullptr, nullptr);
  // A character that reaches left of its beginning has a negative leftmost, and the picture then
  // starts there. One that begins further right keeps the empty columns from 0 on.
  coverage.left = std::min(0, leftmost) - border;
  coverage.top = TTF_FontAscent(face) - 1 - border;  // that ascent counts the border twice
  coverage.width = surface->w;
  coverage.height = surface->h;
  coverage.alpha.reserve(static_cast<size_t>(surface->w) * surface->h);
  for (int y = 0; y < surface->h; ++y) {
    const auto* row =
        reinterpret_cast<const Uint32*>(static_cast<char*>(surface->pixels) + y * surface->pitch);
    // The blended surface has 32 bits a pixel with alpha in the highest eight. The rest is the
    // white asked for above and isn't needed.
    for (int x = 0; x < surface->w; ++x) coverage.alpha.push_back(static_cast<uint8_t>(row[x] >> 24));
  }
  SDL_FreeSurface(surface);
  return coverage;
}
// With a stroke around it. One that is not a whole number of pixels wide lies between its neighbours, so that
// a text looks the same at all sizes.
Coverage StrokedCoverageOf(TTF_Font* face, char32_t character, float border, const Coverage& plain) {
  // A border of 1.28 gives a whole part of 1, so the strokes of 1 and 2 pixels are mixed with 0.28
  // of the wider one. Where they cover 100 and 200, the result is 128.
  const int whole = static_cast<int>(border);
  const Coverage narrow = whole == 0 ? plain : CoverageOf(face, character, whole);
  if (border - static_cast<float>(whole) < 0.05f) return narrow;
  Coverage stroke = CoverageOf(face, character, whole + 1);
  for (int row = 0; row < stroke.height; ++row) {
    for (int column = 0; column < stroke.width; ++column) {
      uint8_t& alpha = stroke.alpha[static_cast<size_t>(row) * stroke.width + column];
      // The two pictures differ in size and corner, so the pixel is looked up by its place around
      // the beginning of the character, not by its index.
      const float less = narrow.At(stroke.left + column, stroke.top - row);
      alpha = static_cast<uint8_t>(
          std::lerp(less, static_cast<float>(alpha), border - static_cast<float>(whole)));
    }
  }
  return stroke;
}
}  // namespace

struct Font::Files {
  struct Face {
    TTF_Font* font;
    int size;

    TTF_Font* AtSize(int newSize) {
      // Setting a size makes the library drop its cached glyphs, so it is done only on a change.
      if (size != newSize) TTF_SetFontSize(font, size = newSize);
      return font;
    }
  };
  std::vector<Face> faces;
  std::unordered_map<char32_t, float> widths;
  std::unordered_map<uint64_t, Glyph> glyphs;

  // None for a character that nobody has. It is left out, since a box tells nobody anything. Only an emoji
  // becomes a plain smile, or a message of nothing else would look empty.
  Face* FaceOf(char32_t& character) {
    for (Face& face : faces) {
      if (TTF_GlyphIsProvided32(face.font, character)) return &face;
    }
    // The caller's character changes too, so that it measures and draws the smile. The exchange
    // yields SMILE the second time, which ends the search when no face has that either.
    return IsEmoji(character) && std::exchange(character, SMILE) != SMILE ? FaceOf(character) : nullptr;
  }
  ~Files() {
    for (const Face& face : faces) TTF_CloseFont(face.font);
  }
};

Font::Font() : files(std::make_unique<Files>()) {}
Font::~Font() = default;

std::shared_ptr<Font> Font::Load(const std::string& path) {
  // Texts that name the same path share one font, along with its widths and glyphs.
  if (auto known = loaded[path].lock()) return known;
  const auto text = Resources::Text(path, ".json");
  if (!text) return nullptr;
  if (!TTF_WasInit() && TTF_Init() != 0) Log::Error("no fonts: {}", TTF_GetError());

  std::shared_ptr<Font> font(new Font);
  loaded[path] = font;
  Guarded("Font", path.c_str(), [&] {
    const Json json = Json::parse(*text, nullptr, true, /*ignore_comments=*/true);
    font->size = json.value("size", font->size);
    font->weight = json.value("weight", 0.0f);
    font->outline = json.value("outline", 0.0f);
    font->outlineColor = Color::FromText(json.value("outlineColor", "000000")).value_or(Color(0, 0, 0));
    const Json colors = json.value("colors", Json::array({"ffffff"}));
    // The first and last colours count; a single one serves as both, and the letter has no
    // gradient.
    font->topColor = Color::FromText(colors.front().get<std::string>()).value_or(Color());
    font->footColor = Color::FromText(colors.back().get<std::string>()).value_or(Color());
    // Unlike the fields above, this one has no default, and at throws when it is missing.
    std::vector<std::string> faces = json.at("faces");
    faces.emplace_back(FACE_OF_SMILES);
    for (const std::string& face : faces) {
      const std::string file = PathOfFace(face);
      TTF_Font* opened = file.empty() ? nullptr : TTF_OpenFont(file.c_str(), MEASURED_SIZE);
      if (!opened) {
        Log::Warning("font {}: there is no face {}", path, face);
        continue;
      }
      TTF_SetFontHinting(opened, TTF_HINTING_LIGHT_SUBPIXEL);
      font->files->faces.push_back({opened, MEASURED_SIZE});
    }
  });
  if (!font->files->faces.empty()) {
    // The first face that could be opened sets the line for all others, so a character from a
    // later face doesn't change the line height.
    TTF_Font* first = font->files->faces[0].font;
    font->ascent = static_cast<float>(TTF_FontAscent(first)) * font->size / MEASURED_SIZE;
    font->lineHeight = static_cast<float>(TTF_FontHeight(first)) * font->size / MEASURED_SIZE;
  }
  return font;
}

std::shared_ptr<Font> Font::Usual() {
  static const std::shared_ptr<Font> usual = Load("Font/FontRobotoWhitedata");
  return usual;
}

float Font::CharacterWidth(char32_t character) const {
  // A character that no face has is kept with width 0, so the faces are searched for it once.
  auto [width, isNew] = files->widths.try_emplace(character, 0.0f);
  Files::Face* face = isNew ? files->FaceOf(character) : nullptr;
  if (face) {
    // Glyphs leave their stroke set on the face, which would otherwise count in the metrics.
    TTF_SetFontOutline(face->font, 0);
    int advance = 0;
    TTF_GlyphMetrics32(face->AtSize(MEASURED_SIZE), character, nullptr, nullptr, nullptr, nullptr, &advance);
    // An advance of 40 at 64 pixels is 20 texels at size 32. A weight of 0.02 adds 0.64 on both
    // sides, which makes 21.28.
    width->second = static_cast<float>(advance) * size / MEASURED_SIZE + 2 * weight * size;
  }
  return width->second;
}

bool Font::HasCharacter(char32_t character) const {
  return files->FaceOf(character) != nullptr;
}

const Glyph* Font::GlyphOf(char32_t character, int pixelSize) const {
  if (character <= U' ' || character == U'\u3000') return nullptr;
  // The character fills the upper 32 bits of the key and the pixel size the lower ones, so sizes
  // don't mix. The map doesn't move its entries when it grows, so the pointers handed out stay
  // good while the font lives.
  auto [found, isNew] =
      files->glyphs.try_emplace(uint64_t{character} << 32 | static_cast<uint32_t>(pixelSize));
  Glyph& glyph = found->second;
  // A known glyph is drawn again if the Atlas no longer has one of its pictures.
  if (!isNew && Atlas::Has(glyph.fill) && (outline <= 0 || Atlas::Has(glyph.outline))) return &glyph;
  Files::Face* face = files->FaceOf(character);
  if (!face) return nullptr;

  TTF_Font* sized = face->AtSize(pixelSize);
  const Coverage plain = CoverageOf(sized, character, 0);
  // Pixels become texels with this: size 32 drawn at 64 pixels makes a pixel half a texel.
  const float texels = size / static_cast<float>(pixelSize);

  // A stroke of some width around the plain character makes it heavier, and a wider one is its outline.
  const auto make = [&](float border, const Color& top, const Color& foot, Vec2& low, Vec2& high) {
    const Coverage stroke = StrokedCoverageOf(sized, character, border, plain);
    const float height = ascent / size * static_cast<float>(pixelSize);
    std::vector<ColorBytes> picture;
    // The picture is built from its lowest row up, while the coverage is stored from the top down.
    for (int row = stroke.height - 1; row >= 0; --row) {
      const int y = stroke.top - row;
      // The foot colour belongs to the line and the top colour to 0.7 of the ascent. With an
      // ascent of 24 at size 32, drawn at 64 pixels, that is 33.6 pixels above the line.
      const Color color = Lerp(foot, top, static_cast<float>(y) / (height * 0.7f));
      ColorBytes bytes = color.ToBytes();
      for (int x = stroke.left; x < stroke.left + stroke.width; ++x) {
        // The plain character is laid over its stroke, so that no thin place is left inside.
        bytes.a = std::max(stroke.At(x, y), plain.At(x, y));
        picture.push_back(bytes);
      }
    }
    // The heavier letter stands in the middle of its wider room.
    low = Vec2(static_cast<float>(stroke.left), static_cast<float>(stroke.top - stroke.height + 1)) * texels;
    // CharacterWidth adds the weight on both sides; moving by one of them centres the letter.
    low.x += weight * size;
    high = low + Vec2(stroke.width, stroke.height) * texels;
    return Atlas::Add(stroke.width, stroke.height, picture);
  };
  const float extra = weight * static_cast<float>(pixelSize);
  glyph.fill = make(extra, topColor, footColor, glyph.fillLow, glyph.fillHigh);
  if (outline > 0) {
    // The outline is measured from the edge of the heavier letter and is at least one pixel wide,
    // or it would vanish at small sizes. Its colour isn't drawn in here.
    glyph.outline = make(extra + std::max(1.0f, outline * static_cast<float>(pixelSize)), Color(), Color(),
                         glyph.outlineLow, glyph.outlineHigh);
  }
  return &glyph;
}
