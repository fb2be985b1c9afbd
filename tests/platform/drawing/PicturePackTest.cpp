#include <gtest/gtest.h>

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
    Files::Write(edited, text + "\n");
    EXPECT_FALSE(PicturePack::Find(text + "\n", 0, 0));
    for (const float detail : PicturePack::DETAILS) {
      const auto size = PicturePack::SizeFor(Vec2(own->width, own->height), detail);
      const auto packed = PicturePack::Find(text, size.x, size.y);
      if (!packed) {
        EXPECT_TRUE(detail > 1 && path.starts_with("Boss")) << path << " " << detail;
        continue;
      }
      const PixelBlock drawn = PictureReader::Read(edited, size.x, size.y);
      EXPECT_EQ(drawn.width, packed->width);
      EXPECT_EQ(drawn.pixels, packed->pixels) << path << " " << detail;
    }
  }
}
