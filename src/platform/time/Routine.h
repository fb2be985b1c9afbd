// Game code that runs over several frames, written as one function:
//
//   Routine GunScript::Reload() {
//     co_await Seconds(0.5f);
//     ammo = maximumAmmo;
//   }
//   StartRoutine("Reload", Reload());
//
// A routine belongs to the component it is started on and ends with it, or when its object is switched off.
// Its arguments are copied, so take values and Refs, never C++ references. A routine of one object that is
// started on another component must be static and take its object as a Ref, since it can outlive that object.
#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <string>

#include "platform/objects/Ref.h"

class Component;
struct RoutineTask;

// What a suspended routine is waiting for.
struct Wait {
  enum class Phase { Frame, PhysicsStep, EndOfFrame };
  Phase phase = Phase::Frame;
  double until = 0;                 // game time
  int frame = 0;                    // the first frame in which it may go on
  std::function<bool()> condition;  // none: no condition

  bool await_ready() const { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> routine) {
    Suspend(*routine.promise().task, routine);
  }
  void await_resume() const {}

 private:
  void Suspend(RoutineTask& task, std::coroutine_handle<> routine);
};

Wait NextFrame();
Wait Frames(int count);
Wait Seconds(float seconds);  // of game time; 0 or less is the next frame
Wait Until(std::function<bool()> condition);
Wait NextPhysicsStep();
Wait EndOfFrame();  // after the frame has been drawn

class [[nodiscard]] Routine {
 public:
  struct promise_type {
    RoutineTask* task = nullptr;
    std::coroutine_handle<promise_type> caller;
    std::exception_ptr fault;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    struct Final {
      bool await_ready() noexcept { return false; }
      std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> done) noexcept {
        auto caller = done.promise().caller;
        return caller ? std::coroutine_handle<>(caller) : std::noop_coroutine();
      }
      void await_resume() noexcept {}
    };
    Final final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { fault = std::current_exception(); }
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
  Routine& operator=(Routine&&) = delete;
  ~Routine() {
    if (handle_) handle_.destroy();
  }
  Handle Get() const { return handle_; }

  // A routine can wait for another one, which then runs as a part of it.
  bool await_ready() const { return false; }
  Handle await_suspend(Handle caller) {
    handle_.promise().caller = caller;
    handle_.promise().task = caller.promise().task;
    return handle_;
  }
  void await_resume() const {
    if (handle_.promise().fault) std::rethrow_exception(handle_.promise().fault);
  }

 private:
  explicit Routine(Handle handle) : handle_(handle) {}
  Handle handle_;
};

// A started routine. Copies mean the same one; it may have ended long ago.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::weak_ptr<RoutineTask> task) : task_(std::move(task)) {}
  bool IsRunning() const;
  void Stop();  // a routine that stops itself runs on to its next wait and ends there

 private:
  std::weak_ptr<RoutineTask> task_;
};

Wait Until(RoutineHandle hasEnded);

// Tells the code in every frame how far it is, up to 1: co_await OverTime(1.5f, [=, this](float done) { ...
// });
Routine OverTime(float seconds, std::function<void(float)> code);

// All started routines.
class Routines {
 public:
  static RoutineHandle Start(Component& owner, std::string name, Routine routine);
  static void Stop(const Component& owner, const std::string& name);
  static void StopAll(const Component& owner);
  static void Resume(Wait::Phase phase);
  static void Clear();
};
