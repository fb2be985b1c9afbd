// The sheet of the main menu: its captions, and how its frame is laid out for each tab and screen.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class MainMenu : public Component {
 public:
  Ref<Sprite> bg, categoryBG, menuBodyBorder;
  Ref<SlicedSprite> menuBodyFill;
  Ref<TextMesh> weaponTabText, storeTabText, bossTabText;

  // For the weapons and store tabs, and for the boss tab; each on phones and on tablets.
  Vec3 categoryBGScaleWeapon{1}, categoryBGScaleBoss{1};
  Vec3 menuBodyBorderScaleWeapon{1}, menuBodyBorderScaleBoss{1};
  Vec3 menuBodyBorderScaleWeaponIpad{1}, menuBodyBorderScaleBossIpad{1};
  Vec2 menuBodyFillDimensionsWeapon{96}, menuBodyFillDimensionsBoss{96};
  Vec2 menuBodyFillDimensionsWeaponIpad{96}, menuBodyFillDimensionsBossIpad{96};
  Vec3 bgPosition{0}, bgPositionIpad{0};
  Vec3 bgScale{1}, bgScaleIpad{1};
  Vec3 menuBodyBorderPosition{0}, menuBodyBorderPositionIpad{0};
  TEMPLATE_FIELDS(Component, bg, categoryBG, menuBodyBorder, menuBodyFill, weaponTabText, storeTabText,
                  bossTabText, categoryBGScaleWeapon, categoryBGScaleBoss, menuBodyBorderScaleWeapon,
                  menuBodyBorderScaleBoss, menuBodyBorderScaleWeaponIpad, menuBodyBorderScaleBossIpad,
                  menuBodyFillDimensionsWeapon, menuBodyFillDimensionsBoss, menuBodyFillDimensionsWeaponIpad,
                  menuBodyFillDimensionsBossIpad, bgPosition, bgPositionIpad, bgScale, bgScaleIpad,
                  menuBodyBorderPosition, menuBodyBorderPositionIpad)

  // Where the lists of the three tabs lie in the sheet, and how much of them shows.
  static inline const Vec3 weaponScrollListPosition{0, -1.04f, -0.3f},
      weaponScrollListPositionIpad{0, -2.09f, -0.3f};
  static inline const Vec2 weaponScrollListViewableArea{7, 7}, weaponScrollListViewableAreaIpad{7, 8.88f};
  static inline const Vec3 bossesScrollListPosition{0, -1.3f, -0.3f},
      bossesScrollListPositionIpad{0, -2.09f, -0.3f};
  static inline const Vec2 bossesScrollListViewableAreaIpad{7, 8.8f};  // on phones the template's

  void UpdateLanguage(Language language);
  void SetIpadLayout();
  void SetWeaponPanelLayout();
  void SetBossPanelLayout();
  void SetStorePanelLayout() { SetWeaponPanelLayout(); }

  void OnCreate() override;
  void OnFirstFrame() override;
};
