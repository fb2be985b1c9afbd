/*
 * Paints the items of a boss's look, frame by frame, onto one sheet and keeps finished sheets as
 * files. The Load methods try the kept file first; when it is missing or damaged, the matching
 * Save method paints the sheet and hands a copy over for writing. The Switch methods repaint the
 * sheet that a boss already shows and leave the files alone. Both ways end in ApplyTexture and
 * ApplyNoseTexture, which look up a picture for each frame. The nose goes last and has its own
 * path, because its colour depends on the skin and the blemish is painted with it.
 */
#include "boss/BossSheets.h"

#include "boss/BossController.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossModel.h"
#include "core/ABTestingModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "platform/files/FileWorker.h"
#include "platform/files/Files.h"

namespace {

using Category = BossCustomizationCategory;
using Sheet = BossSheets::Sheet;

const std::string SPRITES = "Boss/BossSprites/";

// Later ones are painted over earlier ones; the nose comes last.
constexpr Category PAINTING_ORDER[] = {Category::Beard,   Category::Clothes, Category::Eye,
                                       Category::Glasses, Category::Hair,    Category::Hat,
                                       Category::Mouth,   Category::Shoe,    Category::Skin};

// What lengths are divided by: a side of 1024 becomes 512 for a small boss and 256 for a tiny one.
// Sheet, pictures and places must share it to fit together.
int Reduction(BossSizeLWF size) {
  return size == BossSizeLWF::Small ? 2 : size == BossSizeLWF::Tiny ? 4 : 1;
}

std::string ItemFolder(Category category, int item) {
  return SPRITES + ToName(category) + "/" + BossCustomizationModel::GetCustomizationName(category, item);
}

Color NoseColor(SkinID skin) {
  switch (skin) {
    case SkinID::Dark:
      return VNConst::NOSE_COLOR_DARK;
    case SkinID::Yellow:
      return VNConst::NOSE_COLOR_YELLOW;
    case SkinID::Frankenstein:
      return VNConst::NOSE_COLOR_FRANKENSTEIN;
    case SkinID::Tan:
      return VNConst::NOSE_COLOR_TAN;
    case SkinID::Robot:
      return VNConst::NOSE_COLOR_ROBOT;
    case SkinID::Pale:
      return VNConst::NOSE_COLOR_PALE;
    case SkinID::Purple:
      return VNConst::NOSE_COLOR_PURPLE;
    default:
      // Skins without a nose colour of their own get the white one.
      return VNConst::NOSE_COLOR_WHITE;
  }
}

void Tint(Texture& texture, const Color& color) {
  constexpr int FAINT = 25;  // of 255: soft edges keep their colour
  std::vector<ColorBytes> pixels = texture.Pixels();
  const auto times = [](uint8_t byte, float part) {
    // Rounds to the nearest step instead of cutting off: 201 * 0.5 gives 100, 203 * 0.5 gives 102.
    // The parts must lie between 0 and 1, or the result would not fit a byte.
    return static_cast<uint8_t>(std::nearbyint(byte * part));
  };
  for (ColorBytes& pixel : pixels) {
    if (pixel.a > FAINT)
      pixel = {times(pixel.r, color.r), times(pixel.g, color.g), times(pixel.b, color.b), pixel.a};
  }
  texture.SetPixels(pixels);
}

// An item's picture for one frame of the sheet. Items need not have them all: a right one may look like the
// left, and the item "None" has those of everybody else.
struct PartPicture {
  std::shared_ptr<Texture> texture;
  bool isTinted = true;  // if it is a nose
};
std::string OwnPicture(const std::string& folder, const std::string& frameKey) {
  // The name of the item is put in at the first bar, and the ending is dropped. With a folder
  // ending in "/Bald", the key "Hair_Front.png" becomes "Hair_Bald_Front". A key without a bar
  // would make substr throw.
  const size_t bar = frameKey.find('_');
  const std::string name =
      frameKey.substr(0, bar + 1) + folder.substr(folder.rfind('/') + 1) + frameKey.substr(bar);
  return name.substr(0, name.rfind('.'));
}

PartPicture FindPicture(const std::string& folder, const std::string& frameKey) {
  const std::string name = OwnPicture(folder, frameKey);
  // Tries the item's own picture, then for a right side the left one, then that of "None". The
  // first one found is taken.
  if (auto own = Texture::Load(folder + "/" + name)) return {own};
  const bool isRight = name.find("Right") != std::string::npos;
  if (isRight) {
    std::string left = name;
    // Replaces each "Right" in the name, for the item's own name may hold the word too.
    for (size_t at; (at = left.find("Right")) != std::string::npos;) left.replace(at, 5, "Left");
    if (auto other = Texture::Load(folder + "/" + left)) return {other};
  }
  // Keeps what stands before the first bar and after the last, so bars within the item's name do
  // no harm: "Shoe_Big_Boot_Left" becomes "Shoe_None_Left".
  const std::string placeholder = name.substr(0, name.find('_') + 1) + "None" + name.substr(name.rfind('_'));
  if (auto nobodys = Texture::Load(folder.substr(0, folder.rfind('/')) + "/None/" + placeholder))
    return {nobodys, isRight};
  // The result has no texture then, and the painters leave that frame of the sheet as it was.
  Log::Error("Cant find: {}/{}", folder, name);
  return {};
}

void PaintFrame(Texture& sheet, const BossCustomizationLayout& layout,
                const std::shared_ptr<Texture>& picture, BossSizeLWF size, const Color* tint) {
  const int reduction = Reduction(size);
  // Works on a copy, because turning, shrinking and tinting would otherwise change the loaded
  // picture for its next use.
  const auto part = picture->Copy();
  // Turned before it is shrunk, so that width and height are already those of the frame on the
  // sheet.
  if (layout.rotated) part->TurnRight();
  if (reduction > 1) part->Resample(part->Width() / reduction, part->Height() / reduction);
  if (tint) Tint(*part, *tint);
  // The place shrinks with the picture: the point (300, 200) is (75, 50) on a tiny sheet.
  // Fractions are cut off.
  sheet.SetPixels(static_cast<int>(layout.point.x) / reduction, static_cast<int>(layout.point.y) / reduction,
                  *part);
}

void ReadAhead(const std::string& folder, Category category) {
  // Asks only for the item's own pictures, not for the substitutes that FindPicture may fall back
  // on.
  for (const auto& [key, layout] : BossCustomizationModel::instance()->GetLayoutsFor(category))
    Texture::ReadAhead(folder + "/" + OwnPicture(folder, key));
}

void ApplyTexture(const std::string& iFolderPath, Category iCategory, Texture& iTexture, BossSizeLWF iSize) {
  // A nose needs the skin's colour and a blemish, which this method does not get, so it paints
  // nothing.
  if (iCategory == Category::Nose) {
    Log::Error("Should use ApplyNoseTexture instead");
    return;
  }
  for (const auto& [key, layout] : BossCustomizationModel::instance()->GetLayoutsFor(iCategory)) {
    if (auto picture = FindPicture(iFolderPath, key).texture)
      PaintFrame(iTexture, layout, picture, iSize, nullptr);
  }
  // Once after the last frame and not for each one.
  iTexture.Apply();
}

void ApplyNoseTexture(const std::string& iNoseFolderPath, const std::string& iFBFolderPath, Texture& iTexture,
                      SkinID iSkin, BossSizeLWF iSize) {
  const Color skin = NoseColor(iSkin);
  for (const auto& [key, layout] : BossCustomizationModel::instance()->GetLayoutsFor(Category::Nose)) {
    // The layouts of the nose hold the frames of the blemish as well, and the key tells which
    // folder to search.
    const bool isBlemish = key.find("FaceBlemish") != std::string::npos;
    const PartPicture found = FindPicture(isBlemish ? iFBFolderPath : iNoseFolderPath, key);
    if (!found.texture) continue;
    // A blemish keeps its own colours, and so does a substitute that is marked as not tinted.
    PaintFrame(iTexture, layout, found.texture, iSize, !isBlemish && found.isTinted ? &skin : nullptr);
  }
  iTexture.Apply();
}

std::string BlemishFolder(FaceBlemishID blemish) {
  return SPRITES + "FaceBlemish/" + ToName(blemish);
}

// Some players see the plain boss as a toy or a zombie, to learn what they like; none for the others.
std::string TestedLook() {
  // An empty result means the usual look. It also comes back for group 0 and for groups without an
  // entry.
  if (!ServerVarsModel::ABTestingFlag) return "";
  const int group = ABTestingModel::instance()->GetTestGroupIndex(ABTest::Skin);
  const auto& looks = SkinABTestingData::GroupToSkinDict;
  return group > 0 && looks.contains(group) ? looks.at(group) : "";
}

bool IsReplaced(Category category, BossID boss) {
  switch (category) {
    case Category::Skin:
      // The skin is exchanged for each boss, the other parts only for one of them.
      return true;
    case Category::Beard:
    case Category::Clothes:
    case Category::Eye:
    case Category::Mouth:
    case Category::Hair:
      return boss == BossID::DozOffice;
    default:
      return false;
  }
}

// The kept files.

std::string CacheFile(const std::string& boss, BossSizeLWF size) {
  const char* suffix = size == BossSizeLWF::Small ? "_Small" : size == BossSizeLWF::Tiny ? "_Tiny" : "";
  // The version is a folder of the path, so after a change of it the older files are simply not
  // found. The three sizes of a boss lie side by side under different endings.
  return fmt::format("{}TextureCache/{}/{}_LWFSheet{}", Files::DataFolder(),
                     BossSheets::TEXTURE_CACHE_VERSION, boss, suffix);
}

Sheet Keep(const Sheet& sheet, const std::string& file, bool overwrite) {
  // A file that exists stays as it is unless overwrite is set.
  if (!BossSheets::useCaching || (!overwrite && Files::Exists(file))) return sheet;
  // Packing it takes three times as long as painting it.
  FileWorker::Do(file, [file, copy = sheet->Copy()] {
    try {
      Files::Write(file, copy->ToPng());
    } catch (const FileError& fault) {
      // A failed write costs only time: the sheet is in use already and will be painted again next
      // time.
      Log::Warning("A look is not kept: {}", fault.what());
    }
  });
  return sheet;
}

// None when there is no such file. A damaged one is removed, to be made anew.
Sheet ReadKept(const std::string& file, const Sheet& loadTextureTo) {
  const auto bytes = BossSheets::useCaching ? Files::Read(file) : std::nullopt;
  if (!bytes) return nullptr;
  // Without a texture to fill, a tiny one is made, and unpacking gives it the real size.
  const Sheet sheet = loadTextureTo ? loadTextureTo : Texture::Make(1, 1);
  // It is mostly the same boss who comes again, and unpacking him takes most of a frame.
  static std::string lastBytes;
  static Sheet last;
  // Compares the whole content and not the name, so a file that was written anew is not mistaken
  // for the old one.
  if (last && *bytes == lastBytes) {
    sheet->TakeOver(*last);
    return sheet;
  }
  if (sheet->Decode(*bytes)) {
    lastBytes = *bytes;
    // A copy, because the sheet itself may be repainted by a later switch.
    last = sheet->Copy();
    return sheet;
  }
  Log::Warning("{} is damaged", file);
  // Has to go, for Keep does not replace an existing file when called from the Load methods.
  Files::Delete(file);
  return nullptr;
}

template <class Make>
Sheet Load(const std::string& file, const Sheet& loadTextureTo, Make make) {
  // Only when this gives nothing is the costly painting done.
  if (Sheet kept = ReadKept(file, loadTextureTo)) return kept;
  Sheet sheet = make();
  // The copy for the file was made within make, so the picture can be passed on to the caller's
  // texture now.
  if (loadTextureTo) loadTextureTo->TakeOver(*sheet);
  return sheet;
}

std::string CustomName(int map) {
  return "Custom_" + std::to_string(map);
}

Texture& ShownSheet(Ref<MeshRenderer> boss) {
  // Uses the boss's own material, so that painting on it does not change others who share the
  // look.
  const Sheet sheet = boss->OwnMaterial()->MainTexture();
  if (!sheet) throw std::invalid_argument("the boss shows no sheet");
  return *sheet;
}

}  // namespace

BossSheets::Sheet BossSheets::CreateSheet(const Info& iInfo, BossSizeLWF iSize) {
  const Doing doing("BossSheets", "CreateSheet");
  constexpr int SIDE = 1024;
  const int side = SIDE / Reduction(iSize);
  Sheet sheet = Texture::Make(side, side);
  // Without an info the sheet stays unpainted.
  if (!iInfo) return sheet;
  const std::string testedLook = TestedLook();
  const auto folderOf = [&](Category category) {
    const bool isReplaced = !testedLook.empty() && IsReplaced(category, iInfo->bossID);
    return isReplaced ? SPRITES + ToName(category) + "/" + testedLook
                      : ItemFolder(category, iInfo->GetCustomization(category));
  };
  // All pictures are asked for before the first is painted, so later ones can be read while
  // earlier ones are worked on.
  for (Category category : PAINTING_ORDER) ReadAhead(folderOf(category), category);
  for (Category category : PAINTING_ORDER) ApplyTexture(folderOf(category), category, *sheet, iSize);
  ApplyNoseTexture(ItemFolder(Category::Nose, ToInt(iInfo->noseID)), BlemishFolder(iInfo->faceBlemishID),
                   *sheet, iInfo->skinID, iSize);
  return sheet;
}

BossSheets::Sheet BossSheets::CreateLWFSheet(BossID iBoss, BossSizeLWF iSize) {
  return CreateSheet(BossModel::instance()->GetBossInfo(iBoss), iSize);
}

BossSheets::Sheet BossSheets::CreateCustomLWFSheet(int iMap, BossSizeLWF iSize) {
  // The maps count from 1, the list from 0.
  return CreateSheet(BossModel::instance()->GetCustomBoss(iMap - 1), iSize);
}

BossSheets::Sheet BossSheets::SaveLWFSheet(BossID iBoss, bool iOverWrite, BossSizeLWF iSize) {
  // Paints in any case; overwriting decides only whether an existing file is replaced.
  return Keep(CreateLWFSheet(iBoss, iSize), CacheFile(ToName(iBoss), iSize), iOverWrite);
}

BossSheets::Sheet BossSheets::SaveCustomLWFSheet(int iMap, bool iOverWrite, BossSizeLWF iSize) {
  return Keep(CreateCustomLWFSheet(iMap, iSize), CacheFile(CustomName(iMap), iSize), iOverWrite);
}

BossSheets::Sheet BossSheets::LoadLWFSheet(BossID iBoss, BossSizeLWF iSize, const Sheet& loadTextureTo) {
  return Load(CacheFile(ToName(iBoss), iSize), loadTextureTo,
              [&] { return SaveLWFSheet(iBoss, false, iSize); });
}

BossSheets::Sheet BossSheets::LoadCustomLWFSheet(int iMap, BossSizeLWF iSize, const Sheet& loadTextureTo) {
  return Load(CacheFile(CustomName(iMap), iSize), loadTextureTo,
              [&] { return SaveCustomLWFSheet(iMap, false, iSize); });
}

void BossSheets::ForgetCustomLWFSheets() {
  for (int map = 1; map <= BossController::MAX_CUSTOM_BOSSES; ++map) {
    // Each size has a file of its own, and a changed look makes them all stale.
    for (BossSizeLWF size : ValuesIn<BossSizeLWF>()) Files::Delete(CacheFile(CustomName(map), size));
  }
}

void BossSheets::SwitchAllCustomization(Ref<MeshRenderer> iBoss, const BossLook& iInfo) {
  // The same order as in CreateSheet, with the nose at the end, so that a repainted sheet looks
  // like a new one.
  for (Category category : PAINTING_ORDER) {
    BossLook::VisitItem(iInfo, category,
                        [&](auto item) { SwitchCustomization(iBoss, category, ToInt(item)); });
  }
  SwitchNoseCustomization(iBoss, ToInt(iInfo.noseID), ToInt(iInfo.faceBlemishID), iInfo.skinID);
}

void BossSheets::SwitchCustomization(Ref<MeshRenderer> iBoss, BossCustomizationCategory iCategory,
                                     int iCustomization) {
  if (iCategory == Category::Nose) {
    Log::Error("Should use SwitchNoseCustomization instead");
    return;
  }
  // Paints at full size, so the boss must be showing a sheet of normal size; on a smaller one the
  // frames would miss their places.
  ApplyTexture(ItemFolder(iCategory, iCustomization), iCategory, ShownSheet(iBoss), BossSizeLWF::Normal);
}

void BossSheets::SwitchNoseCustomization(Ref<MeshRenderer> iBoss, int iNoseCustomization,
                                         int iFaceBlemishCustomization, SkinID iSkin) {
  // Takes the blemish and the skin along, since the nose frames are always painted as a whole.
  ApplyNoseTexture(ItemFolder(Category::Nose, iNoseCustomization),
                   BlemishFolder(static_cast<FaceBlemishID>(iFaceBlemishCustomization)), ShownSheet(iBoss),
                   iSkin, BossSizeLWF::Normal);
}
