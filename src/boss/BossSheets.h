// Dresses bosses: paints the pictures of everything a boss wears onto one sheet, which his movies take their
// parts from. That takes a while, so finished sheets are kept as files.
#pragma once
#include "platform/Platform.h"

class BossInfo;
struct BossLook;
enum class BossCustomizationCategory;
enum class BossID;
enum class BossSizeLWF;
enum class SkinID;

class BossSheets {
 public:
  using Sheet = std::shared_ptr<Texture>;
  using Info = std::shared_ptr<BossInfo>;

  // Count it up when looks, their pictures or the layout change: players then get new sheets.
  static constexpr int TEXTURE_CACHE_VERSION = 3;
  static inline bool useCaching = true;

  // A new sheet; blank without a look. Set bosses go by their id, the player's own by their number from 1.
  static Sheet CreateSheet(const Info& iInfo, BossSizeLWF iSize);
  static Sheet CreateLWFSheet(BossID iBoss, BossSizeLWF iSize);
  static Sheet CreateCustomLWFSheet(int iMap, BossSizeLWF iSize);
  // The same, and written to its file.
  static Sheet SaveLWFSheet(BossID iBoss, bool iOverWrite, BossSizeLWF iSize);
  static Sheet SaveCustomLWFSheet(int iMap, bool iOverWrite, BossSizeLWF iSize);
  // From its file, or made and written when there is none. Painted into loadTextureTo when that is given.
  static Sheet LoadLWFSheet(BossID iBoss, BossSizeLWF iSize, const Sheet& loadTextureTo);
  static Sheet LoadCustomLWFSheet(int iMap, BossSizeLWF iSize, const Sheet& loadTextureTo);
  static void ForgetCustomLWFSheets();  // deletes the files

  // Repaint the sheet that a boss on the screen shows. It must be one of the normal size.
  static void SwitchAllCustomization(Ref<MeshRenderer> iBoss, const BossLook& iInfo);
  static void SwitchCustomization(Ref<MeshRenderer> iBoss, BossCustomizationCategory iCategory,
                                  int iCustomization);
  static void SwitchNoseCustomization(Ref<MeshRenderer> iBoss, int iNoseCustomization,
                                      int iFaceBlemishCustomization, SkinID iSkin);
};
