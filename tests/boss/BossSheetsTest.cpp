/*
 * Checks how a boss's look is painted into one texture, kept as a file and repainted on a
 * renderer. CreateSheet paints from a BossInfo, the Load calls prefer the kept file and make it
 * when it is missing or damaged, and the Save calls replace an existing file only when told to.
 * The Switch calls change the texture that the renderer's material already holds. Tests compare
 * whole pixel lists, or single spots that the fixture finds through the layouts of the frames.
 */
#include "boss/BossScene.h"
#include "boss/BossSheets.h"
#include "core/ABTestingModel.h"
#include "core/ServerVarsModel.h"

class BossSheetsTest : public BossScene {
 protected:
  void SetUp() override {
    bosses = scene.Add<BossModel>();
    wardrobe = scene.Add<BossCustomizationModel>();
    tests = scene.AddAsleep<ABTestingModel>();
    World::RunFrame();
  }

  // A new copy each time, so a test may change it without touching another's.
  static std::shared_ptr<BossInfo> Doz() {
    return std::make_shared<BossInfo>(BossLook::Plain(BossID::DozOffice));
  }

  // The colour in a frame's place, from its lower left corner to its upper right one.
  ColorBytes At(const Texture& sheet, BossCustomizationCategory category, const std::string& frame,
                Vec2 place = Vec2(0.5f)) {
    for (const auto& [key, layout] : wardrobe->GetLayoutsFor(category)) {
      if (layout.name != frame) continue;
      // Layouts are measured on a sheet 1024 wide. On a sheet of 256 the scale is 0.25, so a frame
      // at x 400 that is 100 wide has its middle at 450 * 0.25, which is pixel 112.
      const Vec2 at = (layout.point + layout.size * place) * (sheet.Width() / 1024.0f);
      return sheet.Pixel(static_cast<int>(at.x), static_cast<int>(at.y));
    }
    // A misspelt frame name ends the test instead of giving a colour from somewhere else.
    throw std::invalid_argument(frame);
  }
  std::vector<std::string> Kept() { return Files::NamesIn(Files::DataFolder() + "TextureCache/3"); }
  static std::string KeptFile(const std::string& name) {
    return Files::DataFolder() + "TextureCache/3/" + name;
  }

  Ref<BossModel> bosses;
  Ref<BossCustomizationModel> wardrobe;
  Ref<ABTestingModel> tests;
};

using enum BossCustomizationCategory;

TEST_F(BossSheetsTest, HavePicturesOfEveryItemAndNoTwoAlike) {
  for (auto category : ValuesIn<BossCustomizationCategory>()) {
    if (category == NewBoss) continue;
    std::set<std::vector<uint8_t>> looks;
    for (const auto& item : wardrobe->GetAllCustomizationInfoFrom(category)) {
      const std::string name = BossCustomizationModel::GetCustomizationName(category, item->customizationID);
      const std::string folder = "Boss/BossSprites/" + ToName(category) + "/" + name + "/";
      // Everything that can be seen of an item in one row of bytes: for each frame whether it has
      // a picture, then that picture's pixels.
      std::vector<uint8_t> look;
      for (const auto& [key, layout] : wardrobe->GetLayoutsFor(category)) {
        std::string picture = layout.name;
        // The item's name goes after the first underscore: "Hat_Head" for an item called CarloChef
        // becomes "Hat_CarloChef_Head".
        picture.insert(picture.find('_') + 1, name + "_");
        const auto own = Texture::Load(folder + picture);
        // The mark is written for a missing picture too, so two items with the same picture in
        // different frames still differ.
        look.push_back(own != nullptr);
        if (!own) continue;
        for (const ColorBytes& pixel : own->Pixels())
          look.insert(look.end(), {pixel.r, pixel.g, pixel.b, pixel.a});
      }
      EXPECT_TRUE(std::ranges::any_of(look, std::identity())) << folder;
      // The set refuses a row it already has, which is how a second item with the same look is
      // found.
      EXPECT_TRUE(looks.insert(look).second) << folder << " looks like another one";
    }
  }
  // Whoever lacks a picture borrows it from nobody.
  BossSheets::CreateSheet(std::make_shared<BossInfo>(), BossSizeLWF::Tiny);
  // Also covers the loop above: asking for a picture that does not exist must give null and log no
  // error.
  EXPECT_EQ(Errors(), 0);
}

TEST_F(BossSheetsTest, ComeInThreeSizes) {
  for (const auto& [size, side] :
       {std::pair(BossSizeLWF::Normal, 1024), {BossSizeLWF::Small, 512}, {BossSizeLWF::Tiny, 256}}) {
    const auto sheet = BossSheets::CreateSheet(Doz(), size);
    EXPECT_EQ(sheet->Width(), side);
    // Must be exactly the same at each size, so the spot has to lie well inside one flat colour.
    EXPECT_EQ(At(*sheet, Skin, "Skin_Head", {0.5f, 0.75f}), (ColorBytes{0xfd, 0xd1, 0xc1, 255}));
    // He wears nothing in this frame, and it has to stay clear.
    EXPECT_EQ(At(*sheet, Hat, "Hat_Head").a, 0);
  }
}

TEST_F(BossSheetsTest, TintTheNoseOnly) {
  auto boss = Doz();
  boss->faceBlemishID = FaceBlemishID::DmitryLoud;
  // Kept as the measure of the nose in Doz's own skin colour.
  const ColorBytes pale = At(*BossSheets::CreateSheet(boss, BossSizeLWF::Normal), Nose, "Nose_Head");
  boss->skinID = SkinID::Purple;
  const auto sheet = BossSheets::CreateSheet(boss, BossSizeLWF::Normal);
  const ColorBytes purple = At(*sheet, Nose, "Nose_Head");
  // 253 and 209 are the red and green of his skin. Dividing by the skin colour leaves the nose's
  // own shade, which must not change: a shade of 0.8 gives a red of 202 on his skin and 127 on
  // purple.
  EXPECT_NEAR(purple.r / 159.0f, pale.r / 253.0f, 0.01f);
  EXPECT_NEAR(purple.g / 79.0f, pale.g / 209.0f, 0.01f);
  EXPECT_EQ(purple.a, 255);
}

TEST_F(BossSheetsTest, ShowTestedLooksToTheirGroups) {
  const auto sheet = [&](int group, const std::shared_ptr<BossInfo>& boss) {
    tests->LoadSaveDict(Saved({{"savedTestGroupIndexes", {{"Skin", group}}}}));
    return BossSheets::CreateSheet(boss, BossSizeLWF::Tiny)->Pixels();
  };
  const auto jack = bosses->GetBossInfo(BossID::JackStuckUp);
  // Painted for group 2 while testing is off, so the group must have no effect yet.
  const auto plain = sheet(2, jack);
  ServerVarsModel::ABTestingFlag = true;
  EXPECT_EQ(sheet(0, jack), plain) << "group 0 sees what everybody saw before";
  EXPECT_NE(sheet(2, jack), plain);
  tests->LoadSaveDict(Saved({{"savedTestGroupIndexes", {{"Skin", 2}}}}));
  const auto tested = BossSheets::CreateSheet(Doz(), BossSizeLWF::Normal);
  // Cleared before the comparison, because the second sheet is painted inside it and has to be the
  // untested one. The flag is static and must not reach other tests.
  ServerVarsModel::ABTestingFlag = false;
  EXPECT_NE(At(*tested, Clothes, "Clothes_ShirtFront01", {0.2f, 0.4f}),
            At(*BossSheets::CreateSheet(Doz(), BossSizeLWF::Normal), Clothes, "Clothes_ShirtFront01",
               {0.2f, 0.4f}));
  EXPECT_EQ(Errors(), 0);
}

TEST_F(BossSheetsTest, AreKeptAsFiles) {
  // Without a texture to fill, the call makes one. As no file exists yet, it also writes one.
  const auto made = BossSheets::LoadLWFSheet(BossID::DozOffice, BossSizeLWF::Small, nullptr);
  EXPECT_EQ(Kept(), std::vector<std::string>{"DozOffice_LWFSheet_Small"});

  // From now on the file is what counts.
  const std::string file = KeptFile("DozOffice_LWFSheet_Small");
  const Color green(0, 1, 0);
  Files::Write(file, Texture::Make(512, 512, green)->ToPng());
  const auto shown = Texture::Make(1024, 1024);
  // A given texture is filled and returned itself, and takes the size of the file: 1024 becomes
  // 512.
  EXPECT_EQ(BossSheets::LoadLWFSheet(BossID::DozOffice, BossSizeLWF::Small, shown), shown);
  EXPECT_EQ(shown->Width(), 512);
  EXPECT_EQ(shown->Pixel(9, 9), green.ToBytes());
  // With false an existing file is left alone, so the green one is still loaded. With true it is
  // painted and written again.
  BossSheets::SaveLWFSheet(BossID::DozOffice, false, BossSizeLWF::Small);
  EXPECT_EQ(BossSheets::LoadLWFSheet(BossID::DozOffice, BossSizeLWF::Small, nullptr)->Pixel(9, 9),
            green.ToBytes());
  BossSheets::SaveLWFSheet(BossID::DozOffice, true, BossSizeLWF::Small);
  EXPECT_EQ(BossSheets::LoadLWFSheet(BossID::DozOffice, BossSizeLWF::Small, nullptr)->Pixels(),
            made->Pixels());
}

TEST_F(BossSheetsTest, AreMadeAnewWhenTheirFileIsDamaged) {
  const auto made = BossSheets::LoadLWFSheet(BossID::RobBear, BossSizeLWF::Tiny, nullptr);
  const std::string file = KeptFile("RobBear_LWFSheet_Tiny");
  const std::string bytes = *Files::Read(file);
  // Nothing at all, just the beginning, half, and nearly the whole file: each must be noticed,
  // also the last, where little is missing.
  for (const size_t length : {size_t{0}, size_t{20}, bytes.size() / 2, bytes.size() - 20}) {
    Files::Write(file, bytes.substr(0, length));
    const auto shown = Texture::Make(1024, 1024);
    BossSheets::LoadLWFSheet(BossID::RobBear, BossSizeLWF::Tiny, shown);
    EXPECT_EQ(shown->Pixels(), made->Pixels()) << length;
    // The damaged file is replaced as well, byte for byte, so the same boss has to give the same
    // file each time.
    EXPECT_EQ(Files::Read(file), bytes) << length;
  }
}

TEST_F(BossSheetsTest, DressOwnBossesByTheirNumber) {
  bosses->LoadSaveDict(Saved({{"customBosses", 2}}));
  const auto before = BossSheets::LoadCustomLWFSheet(2, BossSizeLWF::Tiny, nullptr);
  // Counted from 0 here but from 1 in the sheet calls, so this dresses boss 2. The kept sheet does
  // not notice until it is saved with true.
  bosses->SetCustomInfosCustomization(1, Hat, ToInt(HatID::CarloChef));
  EXPECT_EQ(BossSheets::LoadCustomLWFSheet(2, BossSizeLWF::Tiny, nullptr)->Pixels(), before->Pixels());
  BossSheets::SaveCustomLWFSheet(2, true, BossSizeLWF::Tiny);
  EXPECT_NE(BossSheets::LoadCustomLWFSheet(2, BossSizeLWF::Tiny, nullptr)->Pixels(), before->Pixels());
  EXPECT_EQ(Kept(), std::vector<std::string>{"Custom_2_LWFSheet_Tiny"});
}

TEST_F(BossSheetsTest, AreRepaintedOnTheScreen) {
  const auto renderer = World::Create("Boss")->Add<MeshRenderer>();
  const auto sheet = BossSheets::CreateSheet(Doz(), BossSizeLWF::Normal);
  const auto before = sheet->Pixels();
  // The material shares this texture, so whatever is painted through the renderer shows in the
  // sheet held here.
  renderer->OwnMaterial()->SetMainTexture(sheet);
  BossSheets::SwitchCustomization(renderer, Hat, ToInt(HatID::CarloChef));
  BossSheets::SwitchCustomization(renderer, Skin, ToInt(SkinID::Robot));
  BossSheets::SwitchNoseCustomization(renderer, ToInt(NoseID::HarryElf), ToInt(FaceBlemishID::Scar),
                                      SkinID::Robot);
  EXPECT_EQ(At(*sheet, Hat, "Hat_Head", {0.5f, 0.8f}).a, 255);
  EXPECT_NE(sheet->Pixels(), before);
  // Has to bring back each pixel, so nothing of the hat, skin or nose may be left behind.
  BossSheets::SwitchAllCustomization(renderer, *Doz());
  EXPECT_EQ(sheet->Pixels(), before);
  EXPECT_EQ(Errors(), 0);
  // The nose needs the blemish and the skin too and has a call of its own; asked for this way it
  // is logged as an error.
  BossSheets::SwitchCustomization(renderer, Nose, 0);
  EXPECT_EQ(Errors(), 1);
}
