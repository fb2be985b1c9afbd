// Plays what could make the picture stand still, draws every frame, and prints for each the longest frame and
// what it did. The numbers are milliseconds of the main thread's processor time: waiting for the disk and the
// driver's own threads are not in them. All is played three times in new processes, and the best counts,
// since a busy machine disturbs single frames. Words choose what is played: thumpwick_frames stage "panel
// Login"
#include <SDL.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <ctime>
#include <filesystem>
#include <map>
#include <sstream>

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/SaveModel.h"
#include "core/StartGame.h"
#include "platform/Platform.h"
#include "platform/files/FileWorker.h"
#include "platform/files/Files.h"
#include "platform/log/DoingWatcher.h"
#include "stages/framework/StageController.h"
#include "stages/map/MapController.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/AllPanels.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"

namespace {
constexpr double LIMIT = 16;  // what a frame may take
constexpr double WORTH_TELLING = 1;
constexpr int RUNS = 3;

double Milliseconds() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return static_cast<double>(now.tv_sec) * 1000 + static_cast<double>(now.tv_nsec) / 1e6;
}

// How much memory the main thread has touched for the first time, in MB. Each 4 KB of it cost a page fault:
// next to nothing on a phone or a desktop, but up to 0.03 ms in a virtual machine, which then tells more than
// there is.
double FreshMemory() {
  rusage usage{};
  getrusage(RUSAGE_THREAD, &usage);
  return static_cast<double>(usage.ru_minflt) * 4 / 1024;
}

// Adds up how long each part of a frame took, without the parts within it.
class Parts {
 public:
  static void Watch(const char* what, const char* part, bool begins) {
    const double now = Milliseconds();
    if (!open.empty()) open.back().spent += now - since;
    since = now;
    if (begins) {
      open.push_back({fmt::format("{}.{}", what, part), 0});
    } else if (!open.empty()) {
      spent[open.back().name] += open.back().spent;
      open.pop_back();
    }
  }
  static std::map<std::string, double> Take() { return std::exchange(spent, {}); }

 private:
  struct Open {
    std::string name;
    double spent;
  };
  static inline std::vector<Open> open;
  static inline std::map<std::string, double> spent;
  static inline double since = 0;
};

struct Frame {
  double time = 0, freshMemory = 0;
  std::map<std::string, double> parts;
};

// A line for the process that collects them.
void Tell(const std::string& name, const Frame& longest) {
  std::vector<std::pair<double, std::string>> parts;
  for (const auto& [part, time] : longest.parts) {
    if (time >= WORTH_TELLING) parts.emplace_back(time, part);
  }
  std::sort(parts.rbegin(), parts.rend());
  fmt::print("{:.1f}\t{}\t", longest.time, name);
  for (const auto& [time, part] : parts) fmt::print("  {} {:.1f}", part, time);
  if (longest.freshMemory >= WORTH_TELLING) fmt::print("  ({:.0f} MB of fresh memory)", longest.freshMemory);
  fmt::print("\n");
}

std::vector<std::string> chosen;

void Play(const std::string& name, const std::function<void()>& action, float seconds = 0.5f) {
  if (!chosen.empty() && std::none_of(chosen.begin(), chosen.end(),
                                      [&](const std::string& word) { return name.starts_with(word); }))
    return;
  Frame longest;
  const double end = Clock::ExactTime() + seconds;
  bool isFirst = true;
  while (Clock::ExactTime() < end) {
    Parts::Take();
    const double memory = FreshMemory(), start = Milliseconds();
    if (std::exchange(isFirst, false)) Guarded(name.c_str(), "action", action);
    World::RunFrame();
    const double time = Milliseconds() - start;
    if (time > longest.time) longest = {time, FreshMemory() - memory, Parts::Take()};
  }
  Tell(name, longest);
}

void PlayAll() {
  const Ref<BossController> bosses = BossController::instance();
  Play("menu", [] { HUD::instance()->MenuButtonClicked(); });
  Play("menu, bosses", [] { HUD::instance()->bossTab->SetOn(true); });
  Play("menu, closed", [] { HUD::instance()->CloseMainMenu(false); });
  for (const char* name : PANELS) {
    Ref<SceneObject> panel;
    Play(fmt::format("panel {}", name), [&] {
      panel = PanelModel::instance()->CreatePanel(Templates::Load(std::string("Prefabs/HUD/") + name));
    });
    if (panel) World::Destroy(panel);
    World::RunFrame();
  }
  for (const BossSpecialType type : ValuesIn<BossSpecialType>()) {
    Play("boss " + ToName(type), [&] {
      const Ref<BossScript> boss = bosses->GetLocalBoss();
      bosses->SpawnSpecialBoss(type, boss->CurrentBossInfo(), boss->OwnerPlayerID(), Vec3(0), 100, 0);
    });
    bosses->RemoveAllBosses();
    bosses->SpawnLastBoss();
    World::RunFor(0.5f);
  }
  Play("save", [] { SaveModel::instance()->Save(false); });
  Play(
      "knock-out", [&] { bosses->KillBoss(bosses->GetLocalBoss()); }, 8);
  bosses->ReviveAllBosses();
  for (const WeaponID weapon : ValuesIn<WeaponID>()) {
    if (!WeaponController::GetWeaponManagerPrefab(weapon)) continue;
    Play(
        "weapon " + ToName(weapon),
        [&] {
          const Ref<WeaponController> weapons = WeaponController::instance();
          weapons->SelectWeapon(weapon);
          weapons->TouchAction(nullptr, 0, TouchType::Began, Vec3(2, 0, 0));
          weapons->TouchAction(nullptr, 0, TouchType::Ended, Vec3(2, 0, 0));
        },
        0.4f);
  }
  for (int stage = 1; stage <= 30; ++stage) {
    Play(fmt::format("stage {}", stage), [&] {
      StageController::instance()->LoadStage(static_cast<StageID>(stage), nullptr);
      bosses->SpawnLastBoss();
    });
  }
  for (int map = 1; map <= 10; ++map) {
    Play(
        fmt::format("map {}", map),
        [&] { MapController::instance()->LoadMap(static_cast<MapID>(map), true); }, 3);
  }
}

void PlayOnce() {
  const auto folder = std::filesystem::temp_directory_path() / fmt::format("thumpwick-frames-{}", getpid());
  Files::SetDataFolder(folder.string() + "/");
  SDL_Init(SDL_INIT_EVENTS);
  if (!Window::Open("Thumpwick", 1280, 720)) return;
  Random::Seed(0);
  StartGame();
  doingWatcher = Parts::Watch;
  PlayAll();
  doingWatcher = nullptr;
  World::Quit();
  Window::Close();
  FileWorker::Await(Files::DataFolder());
  std::filesystem::remove_all(folder);
}
}  // namespace

int main(int count, char** arguments) {
  chosen.assign(arguments + 1, arguments + count);
  struct Result {
    double time;
    std::string name, parts;
  };
  std::vector<Result> best;
  for (int run = 0; run < RUNS; ++run) {
    int ends[2];
    if (pipe(ends) != 0) return 2;
    if (fork() == 0) {
      dup2(ends[1], STDOUT_FILENO);
      close(ends[0]);
      PlayOnce();
      std::fflush(stdout);
      std::exit(0);
    }
    close(ends[1]);
    FILE* lines = fdopen(ends[0], "r");
    char line[2000];
    for (size_t i = 0; std::fgets(line, sizeof line, lines); ++i) {
      std::istringstream text(line);
      Result result;
      text >> result.time >> std::ws;
      std::getline(text, result.name, '\t');
      std::getline(text, result.parts);
      if (i >= best.size()) best.push_back(result);
      if (result.time < best[i].time) best[i] = result;
    }
    std::fclose(lines);
    wait(nullptr);
  }
  int tooLong = 0;
  for (const Result& result : best) {
    tooLong += result.time > LIMIT;
    fmt::print("{:6.1f} {} {:<26}{}\n", result.time, result.time > LIMIT ? '!' : ' ', result.name,
               result.parts);
  }
  fmt::print("{} of {} took a frame of more than {} ms\n", tooLong, best.size(), LIMIT);
  return best.empty() || tooLong > 0;
}
