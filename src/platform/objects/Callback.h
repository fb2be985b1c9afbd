// What to do when something that takes its time has finished. It belongs to an owner and does nothing once
// that has gone.
//
//   Http::Send(request, {this, &NewsPanel::NewsArrived});
//   Http::Send(request, {this, [this](const HttpResponse* news) { ... }});
#pragma once
#include <functional>

#include "platform/objects/Event.h"

template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}
  template <class Owner, class Class, class Result>
  Callback(Owner* owner, Result (Class::*operation)(Args...)) {
    Class* receiver = owner;
    code_ = OwnedBy(Ref<Referable>(owner),
                    [receiver, operation](Args... args) { (receiver->*operation)(args...); });
  }
  template <class Code>
  Callback(Ref<Referable> owner, Code code) : code_(OwnedBy(owner, std::move(code))) {}
  // For code that looks after its owners by itself.
  template <class Code>
  static Callback Always(Code code) {
    Callback callback;
    callback.code_ = std::move(code);
    return callback;
  }

  explicit operator bool() const { return static_cast<bool>(code_); }
  void operator()(Args... args) const {
    if (code_) code_(args...);
  }

 private:
  std::function<void(Args...)> code_;
};
