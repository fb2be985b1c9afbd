// A typed event with many subscribers. Each belongs to an owner and is never called once the owner has gone.
//
//   gameController->BossKilledDelegate.Subscribe(this, &Hud::BossKilled);
#pragma once
#include <algorithm>
#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "platform/log/Log.h"
#include "platform/objects/Ref.h"

// Whether game code may still call this object: it exists and nobody has ordered its destruction.
inline bool CanReceive(const Ref<Referable>& owner) {
  const Referable* object = owner.Get();
  return object && !object->IsEnding();
}

template <class... Args>
class Event {
 public:
  template <class Owner, class Class, class Result>
  void Subscribe(Owner* owner, Result (Class::*handler)(Args...)) {
    Class* receiver = owner;
    Add(owner, IdentityOf(handler), [receiver, handler](Args... args) { (receiver->*handler)(args...); });
  }
  template <class Code>
  void Subscribe(Ref<Referable> owner, Code code) {
    Add(owner, {}, std::move(code));
  }

  // Takes one subscription away; does nothing when there is none.
  template <class Owner, class Class, class Result>
  void Unsubscribe(Owner* owner, Result (Class::*handler)(Args...)) {
    Remove([&, id = IdentityOf(handler)](const Subscriber& s) {
      return s.owner == Ref<Referable>(owner) && s.identity == id;
    });
  }
  void Unsubscribe(Ref<Referable> owner) {
    std::erase_if(subscribers_, [&](const auto& s) { return s->owner == owner; });
  }

  // Calls everybody who was subscribed when the call began, in order of subscription.
  void Raise(Args... args) {
    auto snapshot = subscribers_;
    for (const auto& subscriber : snapshot) {
      if (!CanReceive(subscriber->owner)) continue;
      Guarded("Event", "Raise", [&] { subscriber->code(args...); });
    }
    std::erase_if(subscribers_, [](const auto& s) { return !s->owner; });
  }
  void operator()(Args... args) { Raise(args...); }

  void Clear() { subscribers_.clear(); }

 private:
  using Identity = std::array<char, 16>;
  struct Subscriber {
    Ref<Referable> owner;
    Identity identity;
    std::function<void(Args...)> code;
  };

  template <class Handler>
  static Identity IdentityOf(Handler handler) {
    static_assert(sizeof handler <= sizeof(Identity));
    Identity identity{};
    std::memcpy(identity.data(), &handler, sizeof handler);
    return identity;
  }
  void Add(Ref<Referable> owner, Identity identity, std::function<void(Args...)> code) {
    subscribers_.push_back(std::make_shared<Subscriber>(Subscriber{owner, identity, std::move(code)}));
  }
  template <class Test>
  void Remove(Test test) {
    auto found =
        std::find_if(subscribers_.begin(), subscribers_.end(), [&](const auto& s) { return test(*s); });
    if (found != subscribers_.end()) subscribers_.erase(found);
  }

  std::vector<std::shared_ptr<Subscriber>> subscribers_;
};

// A callback for services, tweens and sounds: does nothing once its owner has gone.
template <class Code>
auto OwnedBy(Ref<Referable> owner, Code code) {
  return [owner, code = std::move(code)](auto&&... args) mutable {
    if (CanReceive(owner)) code(std::forward<decltype(args)>(args)...);
  };
}
