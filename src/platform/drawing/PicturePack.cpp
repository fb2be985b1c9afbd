/*
 * Keeps drawn SVG pictures in one file, LZ4-packed, and gives them back unpacked. Build draws the
 * pictures below a folder on several threads, gathers them in a sorted map and writes count,
 * entries and pixels; Find maps that file into memory once and looks an entry up by binary search.
 * Both make their keys with EntryOf, so a change to it or to Entry calls for a newly built pack.
 * PictureReader::Read asks Find first, and Build draws through Read, so pictures already in the
 * present pack are unpacked rather than drawn again.
 */
#include "platform/drawing/PicturePack.h"

#include <fcntl.h>
#include <lz4.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <thread>
#include <tuple>

namespace fs = std::filesystem;

namespace {
constexpr float LARGEST = 2032;  // fits on a page of the atlas

// The file begins with the number of its pictures and these, sorted. Then come the packed pixels.
struct Entry {
  uint64_t text = 0;                        // what tells its SVG file from others
  int32_t askedWidth = 0, askedHeight = 0;  // 0: its own size
  int32_t width = 0, height = 0;
  uint64_t begin = 0, packedSize = 0;

  // The order of the file and of the search in it. Where the pixels lie and how large they were
  // drawn doesn't count, so a key without them finds its entry.
  friend bool operator<(const Entry& a, const Entry& b) {
    return std::tie(a.text, a.askedWidth, a.askedHeight) < std::tie(b.text, b.askedWidth, b.askedHeight);
  }
};

Entry EntryOf(std::string_view svg, int width, int height) {
  return {.text = std::hash<std::string_view>()(svg), .askedWidth = width, .askedHeight = height};
}

// The whole file, as long as the program runs; empty without one.
std::string_view Map(const std::string& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return {};
  struct stat facts{};
  const size_t size = fstat(file, &facts) == 0 ? static_cast<size_t>(facts.st_size) : 0;
  // Anything not longer than the count alone passes for no pack, so Find can read the count
  // without a further check. The mapping outlasts the closing of the file.
  void* place = size > sizeof(uint64_t) ? mmap(nullptr, size, PROT_READ, MAP_SHARED, file, 0) : MAP_FAILED;
  close(file);
  return place == MAP_FAILED ? std::string_view() : std::string_view(static_cast<const char*>(place), size);
}

std::string Packed(const PixelBlock& picture) {
  const int size = static_cast<int>(picture.pixels.size() * sizeof(ColorBytes));
  // LZ4_compressBound gives the room for the worst case, so packing can't fail for want of it;
  // afterwards the string is cut to what was used.
  std::string packed(static_cast<size_t>(LZ4_compressBound(size)), 0);
  packed.resize(
      static_cast<size_t>(LZ4_compress_default(reinterpret_cast<const char*>(picture.pixels.data()),
                                               packed.data(), size, static_cast<int>(packed.size()))));
  return packed;
}
}  // namespace

glm::ivec2 PicturePack::SizeFor(const Vec2& ownSize, float detail) {
  // The longer side stays within LARGEST: 1500 x 300 at detail 2 gets the scale 2032 / 1500 =
  // 1.355 and becomes 2032 x 406, while 1000 x 500 becomes 2000 x 1000.
  const float scale = std::min(detail, LARGEST / std::max({ownSize.x, ownSize.y, 1.0f}));
  // A scale of 1 gives 0, the key of a picture's own size, so that it isn't kept twice. Other
  // sizes are at least 1, or a thin picture could round to 0 and be taken for its own size.
  return scale == 1 ? glm::ivec2(0) : glm::max(glm::ivec2(glm::round(ownSize * scale)), 1);
}

std::optional<PixelBlock> PicturePack::Find(std::string_view svg, int width, int height) {
  // Mapped at the first call, also when several reader threads come at once. A pack that is
  // replaced later isn't seen before the next start.
  static const std::string_view pack = [] {
    std::error_code error;
    return Map((fs::read_symlink("/proc/self/exe", error).parent_path() / "pictures.pack").string());
  }();
  if (pack.empty()) return std::nullopt;
  const auto* first = reinterpret_cast<const Entry*>(pack.data() + sizeof(uint64_t));
  const Entry* end = first + *reinterpret_cast<const uint64_t*>(pack.data());
  const Entry wanted = EntryOf(svg, width, height);
  const Entry* found = std::lower_bound(first, end, wanted);
  // lower_bound gives the first entry not below the wanted one, which may be a greater one; then
  // there is no such picture.
  if (found == end || wanted < *found) return std::nullopt;

  PixelBlock picture{found->width, found->height, {}, ""};
  picture.pixels.resize(static_cast<size_t>(found->width) * found->height);
  const int size = static_cast<int>(picture.pixels.size() * sizeof(ColorBytes));
  const int unpacked =
      LZ4_decompress_safe(pack.data() + found->begin, reinterpret_cast<char*>(picture.pixels.data()),
                          static_cast<int>(found->packedSize), size);
  // LZ4 returns a negative number for broken data. Then, as for any other length than expected,
  // the caller draws the picture itself.
  return unpacked == size ? std::optional(std::move(picture)) : std::nullopt;
}

void PicturePack::Build(const std::string& folder, const std::string& file) {
  std::vector<std::string> paths;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() == ".svg") paths.push_back(entry.path().string());
  }

  std::map<Entry, std::string> packed;
  std::mutex mutex;
  std::atomic<size_t> next = 0;
  const auto work = [&] {
    // The shared counter hands each index to one thread, and a thread ends when the paths are used
    // up.
    for (size_t i; (i = next++) < paths.size();) {
      const std::string svg = PictureReader::TextOf(paths[i]);
      const auto add = [&](const glm::ivec2& size) {
        const PixelBlock picture = PictureReader::Read(paths[i], size.x, size.y);
        Entry entry = EntryOf(svg, size.x, size.y);
        entry.width = picture.width;
        entry.height = picture.height;
        std::string pixels = Packed(picture);
        // Drawing and packing are done by now, so threads wait for one another only while they
        // insert. Files with the same text have the same key, and the first one in stays.
        const std::lock_guard lock(mutex);
        packed.emplace(entry, std::move(pixels));
        return Vec2(picture.width, picture.height);
      };
      const Vec2 ownSize = add({0, 0});
      if (paths[i].find("/Collections/") == std::string::npos) continue;  // no sprite
      for (const float detail : DETAILS) {
        // Detail 1 mostly gives 0, which was added above as the own size. It gives a size of its
        // own for a picture longer than LARGEST.
        if (const auto size = SizeFor(ownSize, detail); size.x > 0) add(size);
      }
    }
  };
  {
    // The threads are joined at the end of this block, so the map is complete before it is
    // written.
    std::vector<std::jthread> threads;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
      threads.emplace_back(work);
  }

  const std::string unfinished = file + ".part";
  std::ofstream out(unfinished, std::ios::binary);
  const uint64_t count = packed.size();
  out.write(reinterpret_cast<const char*>(&count), sizeof count);
  // Pixels begin behind the count and the entries: with 3 entries of 40 bytes at 8 + 120 = 128.
  // Both loops go through the map in the same order, which makes these offsets right.
  uint64_t begin = sizeof count + count * sizeof(Entry);
  for (const auto& [key, pixels] : packed) {
    Entry entry = key;
    entry.begin = begin;
    entry.packedSize = pixels.size();
    begin += pixels.size();
    out.write(reinterpret_cast<const char*>(&entry), sizeof entry);
  }
  for (const auto& [key, pixels] : packed) out << pixels;
  out.close();
  // Checked after closing, as the last bytes may fail only then. The former pack is still
  // untouched.
  if (!out) throw std::runtime_error("can't write " + file);
  // Renaming puts the new pack in place in one step. A running program keeps its mapping of the
  // old file, which writing over it would have changed.
  fs::rename(unfinished, file);
}
