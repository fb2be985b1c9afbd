/*
 * Turns the JSON text of a movie into layers with key tracks, and works out from these what shows
 * in a given frame. Load answers from the map of known movies or hands the text to Read, where a
 * MovieReader fills a new MovieFile; it enters the map only if nothing threw. PartsAt then asks
 * the tracks of each layer for one frame and climbs through its parents with PoseOf. That climb
 * has no limit of its own, so it relies on the reader having refused layers that form a ring.
 */
#include "platform/animation/MovieFile.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>
#include <unordered_map>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/maths/Numbers.h"

using Json = nlohmann::ordered_json;

// Needs at least one key, sorted by frame; ReadTrack sees to both. Before the first key its value
// holds, after the last key that one's.
template <class T>
T MovieTrack<T>::At(int frame) const {
  // The first key after the frame. When two keys share a frame, the later one counts from that
  // frame on, which makes a jump. The key before is at or before the frame, so the division below
  // can't be by zero.
  auto next =
      std::upper_bound(keys.begin(), keys.end(), frame, [](int f, const Key& key) { return f < key.frame; });
  if (next == keys.begin()) return next->value;
  const Key& last = *std::prev(next);
  if (next == keys.end()) return last.value;
  // Part numbers can't be blended: a picture stays until the next key's frame.
  if constexpr (std::is_same_v<T, int>) {
    return last.value;
  } else {
    // With keys 0 at frame 1 and 10 at frame 11, frame 6 gives a time of 0.5 and, if linear, the
    // value 5.
    const float time = static_cast<float>(frame - last.frame) / static_cast<float>(next->frame - last.frame);
    const float way = Ease(next->easing, time);
    return last.value + (next->value - last.value) * way;
  }
}

// Reads one file. Errors say where they lie.
class MovieReader {
 public:
  explicit MovieReader(MovieFile& movie) : movie(movie) {}

  // Throws at the first fault, and place then tells where it was. The layers wait until the plain
  // members are read and checked.
  void Read(const Json& json) {
    for (const auto& [name, value] : json.items()) {
      place = name;
      if (name == "size")
        movie.size = ReadVec2(value);
      else if (name == "framesPerSecond")
        movie.framesPerSecond = value.get<float>();
      else if (name == "frames")
        movie.frames = value.get<int>();
      else if (name == "sheet")
        movie.sheet = value.get<std::string>();
      else if (name == "atlas")
        movie.atlas = value.get<std::string>();
      else if (name == "sheetSize")
        movie.sheetSize = ReadVec2(value);
      else if (name != "layers")
        throw std::invalid_argument("there is no such member");
    }
    place = "the stage";
    if (movie.frames < 1 || !(movie.framesPerSecond > 0) || !(movie.size.y > 0)) {
      throw std::invalid_argument("size, frames and framesPerSecond must be above 0");
    }
    // Every layer gets its number before one is read, so that a layer can lie in another that
    // follows it in the file. The ordered JSON keeps the file's order, which is also the order of
    // drawing.
    for (const auto& [name, layer] : json.at("layers").items()) {
      layers[name] = static_cast<int>(movie.layers.size());
      movie.layers.emplace_back();
    }
    for (const auto& [name, layer] : json.at("layers").items()) ReadLayer(name, layer);
    // Possible only now that all parents are known.
    for (size_t i = 0; i < movie.layers.size(); ++i) CheckParents(i);
  }

  std::string place;  // where it is reading

 private:
  static Vec2 ReadVec2(const Json& json) { return {json.at(0).get<float>(), json.at(1).get<float>()}; }
  static Vec2 ReadScale(const Json& json) {
    return json.is_number() ? Vec2(json.get<float>()) : ReadVec2(json);
  }
  static float ReadNumber(const Json& json) { return json.get<float>(); }
  static Color ReadColor(const Json& json) {
    auto color = Color::FromText(json.get<std::string>());
    if (!color) throw std::invalid_argument("a colour is RRGGBB or RRGGBBAA");
    return *color;
  }
  // Without alpha, so that the sums along the parents change the colour alone.
  static Color ReadAdded(const Json& json) { return ReadColor(json).WithAlpha(0); }
  // Gives a name its place in the list of parts and appends it at its first mention, so layers
  // that show the same picture share one number. An empty name hides the layer.
  int ReadPart(const Json& json) {
    const auto name = json.get<std::string>();
    if (name.empty()) return -1;
    auto found = std::find(movie.parts.begin(), movie.parts.end(), name);
    if (found == movie.parts.end()) found = movie.parts.insert(found, name);
    return static_cast<int>(found - movie.parts.begin());
  }

  void ReadLayer(const std::string& name, const Json& json) {
    MovieFile::Layer& layer = movie.layers[layers[name]];
    auto track = [&](const char* member, auto& to, auto usual, auto read) {
      place = name + " > " + member;
      ReadTrack(json, member, to, usual, read);
    };
    track("part", layer.part, -1, [this](const Json& part) { return ReadPart(part); });
    track("at", layer.at, Vec2(0), ReadVec2);
    track("turn", layer.turn, 0.0f, ReadNumber);
    track("scale", layer.scale, Vec2(1), ReadScale);
    track("alpha", layer.alpha, 1.0f, ReadNumber);
    track("color", layer.color, Color(), ReadColor);
    track("added", layer.added, Color(0, 0, 0, 0), ReadAdded);

    // Faults from here on belong to the layer and no longer to its last track.
    place = name;
    if (json.contains("pivot")) layer.pivot = ReadVec2(json["pivot"]);
    if (json.contains("in")) {
      auto parent = layers.find(json["in"].get<std::string>());
      if (parent == layers.end()) throw std::invalid_argument("there is no layer to be in");
      layer.parent = parent->second;
    }
    static const std::vector<std::string> members{"part",  "at",    "turn",  "scale", "alpha",
                                                  "color", "added", "pivot", "in"};
    // A misspelt member would otherwise go unnoticed and leave the usual value in its place.
    for (const auto& [member, value] : json.items()) {
      if (std::find(members.begin(), members.end(), member) == members.end()) {
        throw std::invalid_argument("there is no " + member);
      }
    }
  }

  // One value, or values by "frame" or "frame Easing".
  template <class T, class Read>
  static void ReadTrack(const Json& json, const char* member, MovieTrack<T>& track, const T& usual,
                        Read read) {
    // A missing member still gets one key, as At can't work on an empty track.
    if (!json.contains(member)) {
      track.keys = {{1, Easing::Linear, usual}};
      return;
    }
    const Json& values = json[member];
    if (!values.is_object()) {
      track.keys = {{1, Easing::Linear, read(values)}};
      return;
    }
    for (const auto& [key, value] : values.items()) {
      // "12 SineIn" is cut at 2 into frame 12 and the curve "SinusoidalIn". Without a blank, the
      // whole key is the frame and the curve is linear.
      const size_t blank = std::min(key.find(' '), key.size());
      const auto frame = WholeNumber(key.substr(0, blank));
      if (!frame) throw std::invalid_argument("a key begins with its frame");
      std::string curve = blank < key.size() ? key.substr(blank + 1) : "Linear";
      if (curve.starts_with("Sine")) curve.replace(0, 4, "Sinusoidal");
      const auto easing = FromName<Easing>(curve);
      track.keys.push_back({*frame, easing, read(value)});
    }
    if (track.keys.empty()) throw std::invalid_argument("there are no keys");
    // The file may list its keys in any order. A stable sort leaves "5" and "5 SineIn" as they
    // stood, and At lets the later one win.
    std::stable_sort(track.keys.begin(), track.keys.end(),
                     [](const auto& a, const auto& b) { return a.frame < b.frame; });
  }

  // A chain without a ring has fewer parents than there are layers. Two layers that lie in each
  // other reach a third step, which is more than 2, and throw.
  void CheckParents(size_t layer) {
    int parent = movie.layers[layer].parent;
    for (size_t steps = 0; parent >= 0; parent = movie.layers[parent].parent) {
      if (++steps > movie.layers.size()) throw std::invalid_argument("layers lie in each other in a ring");
    }
  }

  MovieFile& movie;
  std::unordered_map<std::string, int> layers;
};

namespace {
// Holds its movies for good, so a second Load of a path costs no reading. Faulty ones are not kept
// and are read again at the next Load.
std::unordered_map<std::string, std::shared_ptr<const MovieFile>> loaded;
}

std::shared_ptr<const MovieFile> MovieFile::Load(const std::string& path) {
  if (auto known = loaded.find(path); known != loaded.end()) return known->second;
  const auto text = Resources::Text(path, ".movie.json");
  if (!text) {
    Log::Error("there is no movie {}", path);
    return nullptr;
  }
  return Read(path, *text);
}

// Replaces a movie already known by this path; whoever holds the old one keeps it.
std::shared_ptr<const MovieFile> MovieFile::Read(const std::string& path, const std::string& text) {
  auto movie = std::make_shared<MovieFile>();
  MovieReader reader(*movie);
  try {
    reader.Read(Json::parse(text));
    return loaded[path] = movie;
  } catch (const std::exception& fault) {
    Log::Error("{}.movie.json > {}: {}", path, reader.place, fault.what());
    return nullptr;
  }
}

// The parent's pose comes first and the layer's own is applied inside it. Alphas multiply: 0.5 in
// 0.5 shows at 0.25. A parent's part isn't looked at, so a parent without a picture still carries
// its children.
MovieFile::Pose MovieFile::PoseOf(const Layer& layer, int frame) const {
  Pose pose;
  if (layer.parent >= 0) pose = PoseOf(layers[layer.parent], frame);
  const Vec2 at = layer.at.At(frame), scale = layer.scale.At(frame);
  const float turn = glm::radians(layer.turn.At(frame));
  const Vec2 right = Vec2(std::cos(turn), std::sin(turn)), up = Vec2(-right.y, right.x);
  // The columns are the two scaled axes and the position, so a point is scaled first, then turned,
  // then moved.
  pose.place = pose.place * glm::mat3(Vec3(right * scale.x, 0), Vec3(up * scale.y, 0), Vec3(at, 1));
  pose.color = pose.color * layer.color.At(frame) * Color(1, 1, 1, layer.alpha.At(frame));
  pose.added = pose.added + layer.added.At(frame);
  return pose;
}

std::vector<MoviePart> MovieFile::PartsAt(int frame) const {
  std::vector<MoviePart> placed;
  for (const Layer& layer : layers) {
    const int part = layer.part.At(frame);
    if (part < 0) continue;
    const Pose pose = PoseOf(layer, frame);
    // With an alpha of 0 a part is left out, even if it has an added colour.
    if (pose.color.a > 0) placed.push_back({part, layer.pivot, pose.place, pose.color, pose.added});
  }
  return placed;
}
