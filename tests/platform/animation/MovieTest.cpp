/*
 * Plays a small movie of two layers and checks its clock, its mesh and its sheet of pictures. The
 * fixture reads the movie under a name, and Load later finds it by that name, together with the
 * folder its pictures come from. Time moves either by Advance, called directly, or by
 * World::RunFrame, which the mesh needs before it shows a new frame.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/animation/Movie.h"

namespace {

class MoviePlayer : public testing::Test {
 protected:
  void SetUp() override {
    MovieFile::Read("Tests/Shots", R"({"size": [200, 100], "framesPerSecond": 24, "frames": 48, "layers": {
        "Ball": {"part": "Cannonball", "at": {"1": [0, 0], "11": [50, 25]}},
        "Shot": {"part": "Bullet", "pivot": [0, 0]}}})");
    movie = World::Create("Gun")->Add<Movie>();
  }
  Ref<Movie> movie;
};

}  // namespace

TEST_F(MoviePlayer, SoManyFrameDurationsAreSoManyFrames) {
  movie->Load("Tests/Shots", "Collections/Effects/");
  EXPECT_EQ(movie->FrameCount(), 48);
  // Load starts at frame 1, so 47 steps lead to 48. The durations are rounded floats, and their
  // sum must not lose a frame on the way.
  for (int frame = 2; frame <= 48; ++frame) {
    movie->Advance(movie->FrameDuration());
    ASSERT_EQ(movie->CurrentFrame(), frame);
  }
  movie->GoToFrame(5);
  // Twice 0.9 is 1.8 durations, which would reach frame 6 if the second GoToFrame kept the first
  // 0.9.
  movie->Advance(movie->FrameDuration() * 0.9f);
  movie->GoToFrame(5);  // drops what was played of it
  movie->Advance(movie->FrameDuration() * 0.9f);
  EXPECT_EQ(movie->CurrentFrame(), 5);
  movie->Advance(-1);
  movie->Stop();
  movie->Advance(1);
  EXPECT_EQ(movie->CurrentFrame(), 5);
}

TEST_F(MoviePlayer, ShowsItsPicturesOnOneMesh) {
  movie->Look().Set("_Damage", 0.5f);  // before there is anything to see
  ASSERT_TRUE(movie->Load("Tests/Shots", "Collections/Effects/"));
  auto renderer = movie->object->Children().back()->Get<MeshRenderer>();
  ASSERT_TRUE(renderer);
  EXPECT_EQ(renderer->SharedMaterial()->Number("_Damage"), 0.5f);

  // The reference is taken before the frame changes, so the checks below rely on the movie
  // rewriting this mesh in place. Eight vertices are four corners for each of two parts.
  const Mesh& mesh = *renderer->mesh;
  ASSERT_EQ(mesh.vertices.size(), 8u);
  movie->GoToFrame(11);
  World::RunFrame();
  // Corners 0 and 2 lie opposite each other. Key 11 puts the ball at (50, 25) on a stage 100 high,
  // which gives (0.5, 0.25).
  const Vec3 middle = (mesh.vertices[0] + mesh.vertices[2]) / 2.0f;
  EXPECT_NEAR(middle.x, 0.5f, 1e-4f);  // the stage is one unit high
  EXPECT_NEAR(middle.y, 0.25f, 1e-4f);
  EXPECT_LT(mesh.vertices[4].z, mesh.vertices[0].z);

  // Each part of the mesh shows its own picture.
  const auto sheet = renderer->SharedMaterial()->MainTexture();
  const char* names[] = {"Cannonball", "Bullet"};
  for (int part = 0; part < 2; ++part) {
    const auto picture = Texture::Load(std::string("Collections/Effects/") + names[part]);
    // The first corner of a part, as a fraction of the sheet, becomes the pixel where its picture
    // begins; rounding makes up for float error.
    const Vec2 corner = mesh.uv[part * 4] * Vec2(sheet->Width(), sheet->Height());
    const int x = RoundToInt(corner.x), y = RoundToInt(corner.y);
    EXPECT_EQ(sheet->Pixels(x, y, picture->Width(), picture->Height()), picture->Pixels()) << names[part];
  }
}

TEST_F(MoviePlayer, EachFolderHasASheetOfItsOwn) {
  MovieFile::Read("Tests/Doll", R"({"sheet": "Sheet", "sheetSize": [64, 64], "layers": {}})");
  auto other = World::Create("Other")->Add<Movie>(), same = World::Create("Same")->Add<Movie>();
  movie->Load("Tests/Doll", "Tests/A/");
  same->Load("Tests/Doll", "Tests/A/");
  other->Load("Tests/Doll", "Tests/B/");
  EXPECT_EQ(movie->Look().MainTexture(), same->Look().MainTexture());
  EXPECT_NE(movie->Look().MainTexture(), other->Look().MainTexture());
  movie->Load("Tests/Doll", "Tests/B/");
  EXPECT_EQ(movie->Look().MainTexture(), other->Look().MainTexture());
  // Loading another movie reuses the child that shows it instead of adding a second.
  EXPECT_EQ(movie->object->Children().size(), 1u);
}

TEST_F(MoviePlayer, AMissingMovieShowsNothing) {
  // A movie that works comes first, so that the failed Load has a mesh and a frame to clear away.
  movie->Load("Tests/Shots", "Collections/Effects/");
  movie->GoToFrame(7);
  EXPECT_FALSE(movie->Load("Tests/Nothing", ""));
  World::RunFrame();
  EXPECT_EQ(movie->CurrentFrame(), 0);
  EXPECT_FALSE(movie->Renderer()->mesh);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}
