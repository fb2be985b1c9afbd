/*
 * Tests textures held in memory: blocks of pixels, copies, PNG and resampling. Most checks read
 * single pixels back after a change, to show what it touched and what it left alone.
 */
#include <gtest/gtest.h>

#include "platform/drawing/Texture.h"

TEST(Texture, ReadsAndWritesBlocksFromTheBottom) {
  auto texture = Texture::Make(4, 3);
  texture->SetPixels(1, 0, 2, 1, std::vector<ColorBytes>{{1, 2, 3, 4}, {5, 6, 7, 8}});
  EXPECT_EQ(texture->Pixel(2, 0), (ColorBytes{5, 6, 7, 8}));
  EXPECT_EQ(texture->Pixel(2, 1).a, 0);
  // Blocks run row by row, so index 1 is x = 1, y = 0, the first pixel written above.
  EXPECT_EQ(texture->Pixels(0, 0, 2, 2)[1], (ColorBytes{1, 2, 3, 4}));
  EXPECT_THROW(texture->Pixel(4, 0), std::out_of_range);
}

TEST(Texture, IsPaintedOnWithoutItsCopies) {
  const Color red(1, 0, 0);
  auto texture = Texture::Make(4, 4, red), taker = Texture::Make(1, 1);
  const auto copy = texture->Copy();
  taker->TakeOver(*texture);
  texture->SetPixel(0, 0, {1, 2, 3, 4});
  taker->Fill({0, 1, 0});
  // The clear 2 by 2 block covers x and y from 1 to 2, so (3, 3) keeps the green of Fill.
  taker->SetPixels(1, 1, *Texture::Make(2, 2));
  EXPECT_EQ(texture->Pixel(0, 0), (ColorBytes{1, 2, 3, 4}));
  EXPECT_EQ(texture->Pixel(1, 1), red.ToBytes());
  EXPECT_EQ(copy->Pixels(), Texture::Make(4, 4, red)->Pixels());
  EXPECT_EQ(taker->Pixel(1, 1).a, 0);
  EXPECT_EQ(taker->Pixel(3, 3), Color(0, 1, 0).ToBytes());
}

TEST(Texture, GoesThroughPngUnchanged) {
  auto texture = Texture::Make(3, 2, Color(1, 0, 0));
  texture->SetPixel(2, 1, {9, 8, 7, 100});
  const std::string png = texture->ToPng();
  auto other = Texture::Make(10, 10);
  ASSERT_TRUE(other->Decode(png));
  EXPECT_EQ(other->Width(), 3);
  EXPECT_EQ(other->Pixels(), texture->Pixels());
  EXPECT_FALSE(other->Decode("no picture"));
  // The first 40 bytes hold the signature and the whole header (8 + 25 = 33), so the size is
  // readable but the pixels are not. A failed Decode must keep the earlier picture.
  EXPECT_FALSE(other->Decode(png.substr(0, 40)));
  EXPECT_EQ(other->Pixels(), texture->Pixels());
}

TEST(Texture, RefusesGiantsBeforeTheyAreUnpacked) {
  std::string png = Texture::Make(16, 16)->ToPng();
  EXPECT_TRUE(Texture::FromBytes(png));
  png[18] = 39;  // of the width: 9984 and more
  EXPECT_FALSE(Texture::FromBytes(png));
  // Just enough of a JPEG to state its size: 39 * 256 + 16 = 10000 each way.
  const unsigned char jpeg[] = {0xff, 0xd8, 0xff, 0xe0, 0,  4,  0, 0, 0xff, 0xc0, 0,
                                11,   8,    39,   16,   39, 16, 1, 0, 0,    0};
  EXPECT_FALSE(Texture::FromBytes({reinterpret_cast<const char*>(jpeg), sizeof jpeg}));
}

TEST(Texture, ResamplesWithoutFringes) {
  auto texture = Texture::Make(4, 4, Color(0, 0, 0, 0));
  for (int y = 0; y < 4; ++y) {
    for (int x = 2; x < 4; ++x) texture->SetPixel(x, y, {200, 100, 50, 255});
  }
  texture->Resample(2, 2);
  EXPECT_EQ(texture->Pixel(0, 0).a, 0);
  EXPECT_EQ(texture->Pixel(1, 1), (ColorBytes{200, 100, 50, 255}));
  texture->Resample(3, 3);
  // The middle pixel lies half on clear and half on opaque ones, so its alpha is 255 / 2, rounded
  // up. Its colour is weighted by alpha; a plain average would darken it to 100, 50, 25.
  EXPECT_EQ(texture->Pixel(1, 1), (ColorBytes{200, 100, 50, 128}));
}
