// What a movie's text file says: layers of flat parts, placed and turned by key frames. docs/movies.md tells
// the form.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "platform/animation/Easing.h"
#include "platform/maths/Types.h"

// A value that changes from key to key.
template <class T>
struct MovieTrack {
  struct Key {
    int frame;
    Easing easing;  // on the way to it
    T value;
  };
  std::vector<Key> keys;

  T At(int frame) const;
};

// A part as it lies on the stage in one frame.
struct MoviePart {
  int part;            // its place in the list of parts
  Vec2 pivot;          // fraction of its picture
  glm::mat3 place{1};  // from pixels around the pivot to the stage
  Color color;
  Color added;
};

class MovieFile {
 public:
  // By path without extension; none, and an error in the log, when it is missing or faulty. Shared and kept.
  static std::shared_ptr<const MovieFile> Load(const std::string& path);
  // From a text instead of a file, for tests; Load then finds it.
  static std::shared_ptr<const MovieFile> Read(const std::string& path, const std::string& text);

  Vec2 size{100};
  float framesPerSecond = 30;
  int frames = 1;
  std::vector<std::string> parts;  // the names of all pictures
  std::string sheet, atlas;        // set if the parts lie on a ready sheet
  Vec2 sheetSize{1024};

  std::vector<MoviePart> PartsAt(int frame) const;  // from back to front

 private:
  friend class MovieReader;
  struct Layer {
    int parent = -1;
    Vec2 pivot{0.5f};
    MovieTrack<int> part;  // -1 is hidden
    MovieTrack<Vec2> at, scale;
    MovieTrack<float> turn, alpha;
    MovieTrack<Color> color, added;
  };
  struct Pose {
    glm::mat3 place{1};
    Color color, added{0, 0, 0, 0};
  };
  Pose PoseOf(const Layer& layer, int frame) const;

  std::vector<Layer> layers;
};
