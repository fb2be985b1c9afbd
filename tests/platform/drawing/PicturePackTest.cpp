/*
 * Compares the pictures of the pack with the same SVG files drawn afresh, and checks that the
 * files in the resource folder draw something at all. The pack is asked by the text of a picture
 * and a size, where 0, 0 means the picture's own size.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "platform/drawing/PicturePack.h"
#include "platform/files/Files.h"
#include "platform/files/Resources.h"

TEST(PicturePack, HasEachPictureAsItsFileWouldBeDrawn) {
  const std::string edited = Files::DataFolder() + "edited.svg";
  for (const std::string path :
       {"Collections/HUD/addFriendButton", "Boss/BossSprites/Nose/None/Nose_None_Head"}) {
    const std::string text = PictureReader::TextOf(Resources::Folder() + path + ".svg");
    const auto own = PicturePack::Find(text, 0, 0);
    ASSERT_TRUE(own) << path;
    // The extra line break changes nothing that is drawn, but the pack no longer knows the text,
    // so the edited file gives a drawing to compare with.
    Files::Write(edited, text + "\n");
    EXPECT_FALSE(PicturePack::Find(text + "\n", 0, 0));
    for (const float detail : PicturePack::DETAILS) {
      const auto size = PicturePack::SizeFor(Vec2(own->width, own->height), detail);
      const auto packed = PicturePack::Find(text, size.x, size.y);
      if (!packed) {
        // Only the Boss pictures may be missing, and only at details above 1.
        EXPECT_TRUE(detail > 1 && path.starts_with("Boss")) << path << " " << detail;
        continue;
      }
      const PixelBlock drawn = PictureReader::Read(edited, size.x, size.y);
      // Equal widths and equally many pixels make the heights equal too.
      EXPECT_EQ(drawn.width, packed->width);
      EXPECT_EQ(drawn.pixels, packed->pixels) << path << " " << detail;
    }
  }
}

// A gradient, for one, that the drawing doesn't understand leaves nothing of its picture, without a word.
TEST(PicturePack, WhatIsInAPictureShows) {
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Resources::Folder())) {
    if (entry.path().extension() != ".svg") continue;
    // A file without any self-closing element has no shape to show.
    const bool isMeantToBeEmpty = PictureReader::TextOf(entry.path()).find("/>") == std::string::npos;
    const PixelBlock picture = PictureReader::Read(entry.path(), 0, 0);
    const auto shows = [](const ColorBytes& pixel) { return pixel.a > 0; };
    EXPECT_TRUE(isMeantToBeEmpty || std::ranges::any_of(picture.pixels, shows)) << entry.path();
  }
}
