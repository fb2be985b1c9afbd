/*
 * Starts the program, drives its frames and takes it down again. The command line, the caller's
 * start check and the claim on the data folder come before SDL is set up. Then either the
 * real-time loop or a played script runs until it ends. Events only set the flags shared here;
 * pausing is worked out from them once the queue is empty, and the quit flag ends the loop after
 * its current pass.
 */
#include "platform/App.h"

#include <SDL.h>

#include <charconv>
#include <iostream>

#include "platform/controls/TextInput.h"
#include "platform/drawing/Window.h"
#include "platform/files/Files.h"
#include "platform/input/DeviceInput.h"
#include "platform/log/Log.h"
#include "platform/maths/Random.h"
#include "platform/network/Http.h"
#include "platform/objects/World.h"
#include "platform/sound/SoundDevice.h"
#include "platform/testing/PlayScript.h"
#include "platform/time/Clock.h"

namespace {
const char* const HELP = R"(usage: thumpwick [options]
  --size WxH      size of the window in pixels (1280x720)
  --data FOLDER   where the save file and settings lie
  --play SCRIPT   play the steps of a text file and say whether all went well
  --test          test mode: more in the log, and buttons and keys for testers
  --help          show this text
)";
constexpr int MOST_FRAMES_OWED = 6;       // beyond these the game slows down
constexpr float LONGEST_FAREWELL = 0.3f;  // in seconds: the other players hear that this one goes

struct Options {
  int width = 1280, height = 720;
  std::string script;
};

// None when the program is to end at once, with that exit code.
std::optional<Options> Read(int count, char** arguments, int& exitCode) {
  Options options;
  for (int i = 1; i < count; ++i) {
    const std::string name = arguments[i];
    if (name == "--help") {
      std::cout << HELP;
      exitCode = 0;
      return std::nullopt;
    }
    // Takes no value, so it is dealt with before the next argument is used up as one.
    if (name == "--test") {
      App::isTestMode = true;
      continue;
    }
    // A missing value becomes an empty one, which counts as unreadable below.
    const std::string value = i + 1 < count ? arguments[++i] : "";
    bool isGood = !value.empty();
    if (name == "--size") {
      const char* end = value.data() + value.size();
      const auto width = std::from_chars(value.data(), end, options.width);
      // The first number must stop at the x and the second at the very end, so 800x600 passes
      // while 800x600px, 800 and 0x600 don't.
      isGood = width.ptr != end && *width.ptr == 'x' &&
               std::from_chars(width.ptr + 1, end, options.height).ptr == end && options.width > 0 &&
               options.height > 0;
    } else if (name == "--data") {
      // The folder is handed on with a slash at its end, whichever way it was typed.
      Files::SetDataFolder(value.ends_with('/') ? value : value + "/");
    } else if (name == "--play") {
      options.script = value;
    } else {
      isGood = false;
    }
    if (isGood) continue;
    std::cerr << "cannot read " << name << " " << value << "\n" << HELP;
    // 2 stands for a bad command line; a failed start or a failed script gives 1.
    exitCode = 2;
    return std::nullopt;
  }
  return options;
}

bool isQuitting = false;

bool isInBackground = false;  // on a phone, where a call pauses every game
bool isBehindOthers = false;  // another window has the keyboard's focus
// Set by Run before the real-time loop, and asked only while another window has the focus.
bool (*waitsForPlayer)() = nullptr;

void PauseOrGoOn() {
  static bool wasPaused = false;
  const bool paused = isInBackground || (isBehindOthers && waitsForPlayer());
  // Stores the new state and compares it with the old one, so the steps below run only on a
  // change, not after each batch of events.
  if (std::exchange(wasPaused, paused) == paused) return;
  World::SetPaused(paused);
  SoundDevice::SetPaused(paused);
  if (paused) Http::GoOn(LONGEST_FAREWELL);
}

void HandleEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    Window::Handle(event);
    DeviceInput::Handle(event, Window::MouseSize(), Window::Size());
    TextInput::Handle(event);
    switch (event.type) {
      case SDL_QUIT:  // the window was closed, or the system asks by a signal
        isQuitting = true;
        break;
      case SDL_APP_WILLENTERBACKGROUND:
        isInBackground = true;
        break;
      case SDL_APP_DIDENTERFOREGROUND:
        isInBackground = false;
        break;
      case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) isBehindOthers = true;
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) isBehindOthers = false;
        // The sound follows the focus even when the game behind the other window isn't paused.
        SoundDevice::SetMuted(isBehindOthers);
        if (event.window.event == SDL_WINDOWEVENT_EXPOSED) {  // a paused game draws nothing by itself
          Window::DropPictures(false);
          Window::RunFrame();
        }
        break;
      default:
        break;
    }
  }
  // Runs after the whole queue, so a focus lost and regained within one batch causes no pause.
  PauseOrGoOn();
}

void RunInRealTime() {
  const auto now = [] {
    return static_cast<double>(SDL_GetPerformanceCounter()) /
           static_cast<double>(SDL_GetPerformanceFrequency());
  };
  double next = now();  // when the next frame is due
  while (!isQuitting) {
    HandleEvents();
    const double late = now() - next;
    if (late < 0) {
      // Waits for the remaining time rounded to whole milliseconds, 4.6 becoming 5, but at most
      // 16, so that events are handled in between.
      SDL_Delay(static_cast<Uint32>(std::min(-late * 1000 + 0.5, 16.0)));
      continue;
    }
    // Normally the due time moves by exactly one frame, so small delays don't add up. At 60 frames
    // a second, 50 ms late is 3 frames, which are caught up without waiting; 150 ms is more than
    // 6, so the debt is dropped and counting starts afresh.
    next = late > MOST_FRAMES_OWED * Clock::FRAME ? now() : next + Clock::FRAME;
    // More than one frame late, only the drawing is left out; the logic frame below still runs.
    Window::DropPictures(late > Clock::FRAME);
    World::RunFrame();
  }
}
}  // namespace

void App::Quit() {
  // Only sets the flag: the frame in progress is finished, and Run does the closing down.
  isQuitting = true;
}
bool App::IsQuitting() {
  return isQuitting;
}

int App::Run(int count, char** arguments, bool (*canStart)(), bool (*mustWait)()) {
  int exitCode = 0;
  const auto options = Read(count, arguments, exitCode);
  if (!options) return exitCode;
  if (!canStart()) return 1;

  const bool hasPlayer = options->script.empty();
  // Only a game with a player claims the folder, so a script isn't turned away while one is open.
  if (hasPlayer && !Files::ClaimDataFolder()) {
    std::cerr << "Thumpwick is already running.\n";
    return 1;
  }

  SDL_Init(SDL_INIT_EVENTS);
  const bool isOpen = Window::Open("Thumpwick", options->width, options->height);
  // A player needs a window, while a script goes on even when none could be opened.
  if (hasPlayer && !(isOpen && Window::ShowToPlayer("Collections/HUD/BossKill.svg"))) return 1;
  waitsForPlayer = mustWait;
  if (hasPlayer) SoundDevice::Open();  // a played script needs no real time
  DeviceInput::Open();
  if (!hasPlayer) Random::Seed(0);  // or a script would go well on one day and not on the next
  World::LoadScene("LoadingScene");
  if (hasPlayer) {
    RunInRealTime();
  } else {
    exitCode = PlayScript(options->script).Run() ? 0 : 1;
  }
  // The world ends before the network does, so requests it makes on its way out still fall within
  // the farewell time.
  World::Quit();
  Http::Finish(LONGEST_FAREWELL);
  SoundDevice::Close();
  Window::Close();
  SDL_Quit();
  return exitCode;
}
