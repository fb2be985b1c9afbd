/*
 * Gives each Referable a slot in a table, through which its key is turned back into a pointer.
 * Slots are reused, but each new tenant raises the generation, so keys of earlier tenants find
 * nothing.
 */
#include "platform/objects/Ref.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <string>
#include <vector>

namespace {
struct Slot {
  Referable* object = nullptr;
  uint32_t generation = 0;
};

// Slot 0 stays empty, so that a Ref of zeros finds nothing. Both tables outlive every static object.
std::vector<Slot>& Slots() {
  static auto* slots = new std::vector<Slot>(1);
  return *slots;
}
std::vector<uint32_t>& FreeSlots() {
  static auto* freeSlots = new std::vector<uint32_t>;
  return *freeSlots;
}
int lastId = 0;

std::string PlainName(const char* typeName) {
  int status = 0;
  // The demangled text comes from malloc, hence free as the deleter.
  std::unique_ptr<char, decltype(&std::free)> plain(abi::__cxa_demangle(typeName, nullptr, nullptr, &status),
                                                    &std::free);
  return status == 0 ? plain.get() : typeName;
}
}  // namespace

Referable::Referable() : id_(++lastId) {
  auto& slots = Slots();
  if (FreeSlots().empty()) {
    key_.slot = static_cast<uint32_t>(slots.size());
    slots.emplace_back();
  } else {
    key_.slot = FreeSlots().back();
    FreeSlots().pop_back();
  }
  Slot& slot = slots[key_.slot];
  slot.object = this;
  // If the object with key {4, 1} dies, the next tenant of slot 4 gets {4, 2}, and the old key no
  // longer matches.
  key_.generation = ++slot.generation;
}

Referable::~Referable() {
  RetireRefs();
  // The slot is given back only here, not in RetireRefs, so an object retired early keeps its slot
  // to itself while it lives.
  FreeSlots().push_back(key_.slot);
}

void Referable::RetireRefs() {
  Slots()[key_.slot].object = nullptr;
}

Referable* Referable::Find(RefKey key) {
  // The table never shrinks, so the slot of a key once handed out stays in range.
  const Slot& slot = Slots()[key.slot];
  return slot.generation == key.generation ? slot.object : nullptr;
}

MissingObject::MissingObject(const char* typeName)
    : std::runtime_error("use of a missing " + PlainName(typeName)) {}
