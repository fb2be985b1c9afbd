/*
 * Keeps delayed calls in a map sorted by due time and runs those whose time has come. Later and
 * Repeatedly add an entry, and RunDue takes entries from the front, adding the repeating ones
 * again. A second map lists the keys of each owner's calls, so that cancelling need not search all
 * of them. Both maps must change together: the lookups by owner rely on finding each listed key in
 * pending.
 */
#include "platform/time/Calls.h"

#include <algorithm>
#include <map>
#include <unordered_map>
#include <vector>

#include "platform/log/Log.h"
#include "platform/objects/Component.h"
#include "platform/time/Clock.h"

namespace {
using When = std::pair<double, uint64_t>;  // due time, then order of scheduling

struct PendingCall {
  Ref<Component> owner;
  std::string name;
  std::shared_ptr<std::function<void()>> code;
  double period;   // below 0: once
  int firstFrame;  // never inside the frame that scheduled it
};

std::map<When, PendingCall> pending;
std::unordered_map<Ref<Component>, std::vector<When>> byOwner;
uint64_t scheduled = 0;

void Add(double due, PendingCall call) {
  // The growing number keeps keys unique; without it, a second call due at the same time would be
  // lost in emplace.
  When when{due, ++scheduled};
  byOwner[call.owner].push_back(when);
  pending.emplace(when, std::move(call));
}

void Forget(const Ref<Component>& owner, const When& when) {
  auto found = byOwner.find(owner);
  if (found == byOwner.end()) return;
  std::erase(found->second, when);
  if (found->second.empty()) byOwner.erase(found);
}

Ref<Component> RefTo(const Component& owner) {
  return const_cast<Component*>(&owner);
}

template <class Test>
void CancelIf(const Component& owner, Test test) {
  auto found = byOwner.find(RefTo(owner));
  if (found == byOwner.end()) return;
  // Removes the call from pending and its key from the owner's list in one pass, so the test must
  // not change either map.
  std::erase_if(found->second, [&](const When& when) {
    auto call = pending.find(when);
    if (!test(call->second)) return false;
    pending.erase(call);
    return true;
  });
  if (found->second.empty()) byOwner.erase(found);
}
}  // namespace

void Calls::Later(Component& owner, NamedCall call, float delay) {
  Add(Clock::ExactTime() + delay - 5e-7,
      {&owner, std::move(call.name), std::make_shared<std::function<void()>>(std::move(call.code)), -1,
       Clock::FrameCount() + 1});
}

void Calls::Repeatedly(Component& owner, NamedCall call, float firstDelay, float period) {
  if (period <= 0) {
    Log::Error("repeating call {} needs a period above 0", call.name);
    return;
  }
  Add(Clock::ExactTime() + firstDelay - 5e-7,
      {&owner, std::move(call.name), std::make_shared<std::function<void()>>(std::move(call.code)), period,
       Clock::FrameCount() + 1});
}

void Calls::Cancel(const Component& owner, const std::string& name) {
  CancelIf(owner, [&](const PendingCall& call) { return call.name == name; });
}

void Calls::CancelAll(const Component& owner) {
  CancelIf(owner, [](const PendingCall&) { return true; });
}

bool Calls::Has(const Component& owner, const std::string& name) {
  auto found = byOwner.find(RefTo(owner));
  return found != byOwner.end() &&
         std::any_of(found->second.begin(), found->second.end(),
                     [&](const When& when) { return pending.at(when).name == name; });
}

void Calls::RunDue() {
  const double now = Clock::ExactTime();
  auto next = pending.begin();
  while (next != pending.end() && next->first.first <= now) {
    // Skipped but kept: a call with no delay waits for the next frame, even when it is scheduled
    // by a call that is running now.
    if (next->second.firstFrame > Clock::FrameCount()) {
      ++next;
      continue;
    }
    const When when = next->first;
    PendingCall call = std::move(next->second);
    // Taken out of both maps before it runs, because the code may schedule, cancel or clear calls
    // itself.
    pending.erase(next);
    Forget(call.owner, when);
    if (CanReceive(call.owner)) {
      auto code = call.code;
      // Scheduled again first, so that the call can cancel or ask for itself.
      if (call.period > 0) Add(when.first + call.period, call);
      Guarded("Call", call.name.c_str(), [&] { (*code)(); });
    }
    // Starts from the front again, since the call may have removed the entry that an iterator
    // pointed to or added an earlier one.
    next = pending.begin();
  }
}

void Calls::Clear() {
  pending.clear();
  byOwner.clear();
}
