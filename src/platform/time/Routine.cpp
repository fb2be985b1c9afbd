/*
 * Runs coroutines in slices, from one wait to the next. Start wraps a coroutine in a task, lists
 * it and runs its first part at once. A co_await on a Wait stores that wait and the suspended
 * handle in the task, and Resume goes on with the tasks whose wait is due in the given phase.
 * Stopping merely sets a flag and DropEnded destroys the coroutine later, so a routine can stop
 * itself while its code is on the stack.
 */
#include "platform/time/Routine.h"

#include <algorithm>
#include <vector>

#include "platform/log/Log.h"
#include "platform/objects/Component.h"
#include "platform/objects/SceneObject.h"
#include "platform/time/Clock.h"

struct RoutineTask {
  Ref<Component> owner;
  std::string name;
  Routine routine;
  Wait wait;
  std::coroutine_handle<> suspended;  // the innermost part, which waits
  bool stopped = false;
  bool running = false;

  bool HasEnded() const { return stopped || routine.Get().done(); }
  bool IsDue(Wait::Phase phase) const {
    return wait.phase == phase && Clock::FrameCount() >= wait.frame && Clock::ExactTime() >= wait.until &&
           (!wait.condition || wait.condition());
  }
  // An error in an inner part travels outwards through await_resume, so one that nobody caught
  // ends up in the outermost promise, which is the one looked at here.
  void Run(std::coroutine_handle<> from) {
    running = true;
    from.resume();
    running = false;
    if (routine.Get().done() && routine.Get().promise().fault)
      std::rethrow_exception(routine.Get().promise().fault);
  }
};

namespace {
std::vector<std::shared_ptr<RoutineTask>> tasks;

// A running task stays listed even when stopped, since releasing it here could destroy the
// coroutine frame that is executing.
void DropEnded() {
  std::erase_if(tasks, [](const auto& task) { return task->HasEnded() && !task->running; });
}
}  // namespace

void Wait::Suspend(RoutineTask& task, std::coroutine_handle<> routine) {
  task.wait = *this;
  task.suspended = routine;
}

Wait NextFrame() {
  return Frames(1);
}

Wait Frames(int count) {
  Wait wait;
  // At least 1, so in frame 100 Frames(0) waits for 101 and Frames(3) for 103.
  wait.frame = Clock::FrameCount() + std::max(count, 1);
  return wait;
}

Wait Seconds(float seconds) {
  Wait wait = NextFrame();
  // Half a microsecond of slack, so that a wait of n frames does not take n + 1 by rounding.
  wait.until = Clock::ExactTime() + seconds - 5e-7;
  return wait;
}

Wait Until(std::function<bool()> condition) {
  Wait wait = NextFrame();
  wait.condition = std::move(condition);
  return wait;
}

Routine OverTime(float seconds, std::function<void(float)> code) {
  for (float time = 0; time < seconds;) {
    // Added before the call: 1 second at 0.4 per frame reports 0.4, 0.8 and 1.
    time += Clock::FrameTime();
    code(std::min(time / seconds, 1.0f));
    co_await NextFrame();
  }
}

Wait NextPhysicsStep() {
  Wait wait;
  wait.phase = Wait::Phase::PhysicsStep;
  return wait;
}

Wait EndOfFrame() {
  Wait wait;
  wait.phase = Wait::Phase::EndOfFrame;
  return wait;
}

Wait Until(RoutineHandle hasEnded) {
  return Until([hasEnded] { return !hasEnded.IsRunning(); });
}

bool RoutineHandle::IsRunning() const {
  auto task = task_.lock();
  return task && !task->HasEnded();
}

void RoutineHandle::Stop() {
  if (auto task = task_.lock()) task->stopped = true;
}

RoutineHandle Routines::Start(Component& owner, std::string name, Routine routine) {
  if (!owner.object->IsActive() || !CanReceive(&owner)) {
    Log::Warning("routine {} not started: {} is not active", name, owner.object->Name());
    return {};
  }
  auto handle = routine.Get();
  auto task =
      std::make_shared<RoutineTask>(RoutineTask{&owner, std::move(name), std::move(routine), {}, handle});
  // Set before the first run, because awaiting a Wait reads the task from the promise.
  handle.promise().task = task.get();
  tasks.push_back(task);
  Guarded("Routine", task->name.c_str(), [&] { task->Run(handle); });
  return RoutineHandle(task);
}

void Routines::Stop(const Component& owner, const std::string& name) {
  for (auto& task : tasks) {
    if (task->owner == &owner && task->name == name) task->stopped = true;
  }
}

void Routines::StopAll(const Component& owner) {
  for (auto& task : tasks) {
    if (task->owner == &owner) task->stopped = true;
  }
}

void Routines::Resume(Wait::Phase phase) {
  DropEnded();
  // A copy, since a routine may start another one and so grow the list during the loop; the
  // newcomer gets its turn in a later pass.
  auto snapshot = tasks;
  for (auto& task : snapshot) {
    if (!CanReceive(task->owner)) task->stopped = true;
    if (task->HasEnded() || task->running) continue;
    Guarded("Routine", task->name.c_str(), [&] {
      if (task->IsDue(phase)) task->Run(task->suspended);
    });
  }
  DropEnded();
}

void Routines::Clear() {
  tasks.clear();
}
