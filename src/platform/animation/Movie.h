// Plays a movie of flat parts on its object. It knows frame numbers only and is driven from outside: nothing
// moves until somebody calls Advance.
#pragma once
#include "platform/animation/MovieFile.h"
#include "platform/animation/MoviePictures.h"
#include "platform/drawing/Mesh.h"

struct MovieLook {
  std::string shader = "Default";
  float depthStep = 0.00001f;  // how much nearer each layer lies than the one behind it
  bool addsColors = false;     // the movie's added colours show
};

class Movie : public Component {
 public:
  // May be called again, also with another texture folder. A missing movie leaves nothing to see; false tells
  // so.
  bool Load(const std::string& path, const std::string& textureFolder, const MovieLook& look = {});
  bool IsLoaded() const { return file != nullptr; }

  int CurrentFrame() const { return file ? frame : 0; }  // from 1
  int FrameCount() const { return file ? file->frames : 0; }
  float FrameDuration() const { return file ? 1 / file->framesPerSecond : 0; }
  bool IsPlaying() const { return file && playing; }

  // The part of a frame already played is dropped; playing or not stays as it was.
  void GoToFrame(int newFrame);
  void GoToFrameAndPlay(int newFrame);
  void Play() { playing = true; }
  void Stop() { playing = false; }
  // Moves a playing movie. After its last frame the first one follows.
  void Advance(float seconds);

  // Multiplied with and added to everything it shows.
  void SetColors(const Color& multiplied, const Color& added = {0, 0, 0, 0});
  // What it is drawn with. Values set before the movie is loaded are kept.
  Material& Look();
  // For a look that needs more than one picture of each part.
  std::shared_ptr<Texture> LoadOtherPictures(const std::string& ending) const {
    return file ? pictures->LoadOthers(*file, ending) : nullptr;
  }
  // On the last child of its object; none before the movie is loaded.
  Ref<MeshRenderer> Renderer() const { return renderer; }

  void OnAfterFrame() override;

 private:
  void Draw();

  std::shared_ptr<const MovieFile> file;
  std::shared_ptr<const MoviePictures> pictures;
  std::shared_ptr<Material> material;  // until there is a renderer
  Ref<MeshRenderer> renderer;
  MovieLook look;
  Color multiplied, added{0, 0, 0, 0};
  int frame = 1;
  double part = 0;  // of the frame already played, from 0 to 1
  bool playing = false;
  bool isOld = false;  // what is drawn shows another frame
};
