/*
 * Reads picture files into blocks of pixels, on the calling thread with Read or on a few threads
 * of its own. Order puts a task into the queue of Readers and keeps its future in orders, where
 * ReadAhead, IsRead and Take find it under the same file, size and finish flag. Take hands the
 * picture out and forgets the order. No lock guards orders, so these methods and WaitForAll belong
 * on one thread; Read and TextOf don't touch it.
 */
#include "platform/drawing/PictureReader.h"

#include <SDL_image.h>

#include <algorithm>
#include <condition_variable>
#include <cstring>
#include <deque>
#include <fstream>
#include <future>
#include <map>
#include <memory>
#include <mutex>
#include <sstream>
#include <thread>
#include <tuple>

#include "platform/drawing/PicturePack.h"

namespace {
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// The threads end with the program.
class Readers {
 public:
  Readers() {
    IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);  // it can't be done on several threads at once
    // One to four threads, leaving a core to the game: 8 cores give 4, and an unknown number, told
    // as 0, gives 1.
    const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 5u) - 1;
    for (unsigned i = 0; i < count; ++i)
      threads.emplace_back([this](const std::stop_token& stop) { Work(stop); });
  }

  std::future<PixelBlock> Start(const std::string& file, int width, int height,
                                PictureReader::Finish finish) {
    // The task has copies of what it needs, as the caller's string may be gone when it runs. What
    // it throws comes out of the future's get. A picture with a fault is not finished.
    std::packaged_task<PixelBlock()> task([=] {
      PixelBlock picture = PictureReader::Read(file, width, height);
      if (finish && picture.fault.empty()) finish(picture);
      return picture;
    });
    auto result = task.get_future();
    {
      const std::lock_guard lock(mutex);
      tasks.push_back(std::move(task));
    }
    hasMore.notify_one();
    return result;
  }

 private:
  void Work(const std::stop_token& stop) {
    while (true) {
      std::unique_lock lock(mutex);
      // False only when the program ends and the queue is empty, so tasks still waiting then are
      // worked off first.
      if (!hasMore.wait(lock, stop, [this] { return !tasks.empty(); })) return;
      auto task = std::move(tasks.front());
      tasks.pop_front();
      // Unlocked before the work, or the threads would read one after another.
      lock.unlock();
      task();
    }
  }

  std::mutex mutex;
  std::condition_variable_any hasMore;
  std::deque<std::packaged_task<PixelBlock()>> tasks;
  // Last, so that it is destroyed first: the threads stop and are joined while the queue and its
  // mutex still exist.
  std::vector<std::jthread> threads;
};

// By file, size and whether they are finished, until somebody takes them.
std::map<std::tuple<std::string, int, int, bool>, std::future<PixelBlock>> orders;

std::future<PixelBlock>& Order(const std::string& file, int width, int height, PictureReader::Finish finish) {
  static Readers readers;
  // The key tells whether there is a Finish but not which, so a file at one size should be asked
  // for with the same one. A picture read ahead without it doesn't serve a Take that has one.
  auto [order, isNew] = orders.try_emplace({file, width, height, finish != nullptr});
  if (isNew) order->second = readers.Start(file, width, height, finish);
  return order->second;
}
}  // namespace

std::string PictureReader::TextOf(const std::string& file) {
  std::ostringstream text;
  text << std::ifstream(file, std::ios::binary).rdbuf();
  return text.str();
}

PixelBlock PictureReader::Read(const std::string& file, int width, int height) {
  const std::string bytes = TextOf(file);
  const bool isVector = file.ends_with(".svg");
  if (isVector) {
    // Packed pixels come from this method too, so their rows already go from the bottom up.
    if (auto drawn = PicturePack::Find(bytes, width, height)) return *std::move(drawn);
  }
  // The stream reads from bytes without a copy, so these must outlive it. A file that can't be
  // opened has given an empty text, which SDL refuses, and so ends as a fault.
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
  if (!stream) return {.fault = SDL_GetError()};
  Surface read(isVector ? IMG_LoadSizedSVG_RW(stream, width, height) : IMG_Load_RW(stream, 0),
               SDL_FreeSurface);
  SDL_RWclose(stream);
  Surface surface(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                  SDL_FreeSurface);
  if (!surface) return {.fault = SDL_GetError()};
  PixelBlock block{surface->w, surface->h, {}, ""};
  block.pixels.resize(static_cast<size_t>(block.width) * block.height);
  for (int y = 0; y < block.height; ++y) {
    // SDL begins with the top row, a block with the lowest: of 3 rows, row 0 goes to 2. Rows are
    // copied singly because a pitch may be longer than the pixels of a row.
    std::memcpy(&block.pixels[static_cast<size_t>(block.height - 1 - y) * block.width],
                static_cast<const char*>(surface->pixels) + static_cast<ptrdiff_t>(y) * surface->pitch,
                static_cast<size_t>(block.width) * sizeof(ColorBytes));
  }
  return block;
}

void PictureReader::ReadAhead(const std::string& file, int width, int height) {
  Order(file, width, height, nullptr);
}

bool PictureReader::IsRead(const std::string& file, int width, int height, Finish finish) {
  return Order(file, width, height, finish).wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

PixelBlock PictureReader::Take(const std::string& file, int width, int height, Finish finish) {
  PixelBlock block = Order(file, width, height, finish).get();
  // The future is empty after get, so the order must go; asking again reads the file anew.
  orders.erase({file, width, height, finish != nullptr});
  return block;
}

void PictureReader::WaitForAll() {
  // The pictures stay in orders until they are taken.
  for (const auto& [file, block] : orders) block.wait();
}
