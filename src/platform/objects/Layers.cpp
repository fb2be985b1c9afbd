/*
 * Answers which number a layer name has and which of the 32 layers meet, from one table built at
 * first use. Set keeps the table symmetric, so DoMeet gives the same answer in either order. Each
 * SetMeet raises the change count, by which others can notice that the table differs.
 */
#include "platform/objects/Layers.h"

#include <array>
#include <map>
#include <nlohmann/json.hpp>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"

namespace {
unsigned changeCount = 1;

struct Table {
  std::map<std::string, int> numbers{{"Default", 0}};
  std::array<unsigned, 32> meetings;  // bit n: meets layer n

  Table() {
    meetings.fill(~0u);
    const auto text = Resources::Text("Layers", ".json");
    if (!text) return;
    Guarded("Layers", "read", [&] {
      const auto layers = nlohmann::json::parse(*text, nullptr, true, /*ignore_comments=*/true);
      // All names go in before any "meets" list is read, since a list may name a layer that comes
      // later.
      for (const auto& [name, layer] : layers.items()) numbers[name] = layer.at("number");
      for (const auto& [name, layer] : layers.items()) {
        if (!layer.contains("meets")) continue;
        unsigned met = 0;
        for (const std::string other : layer["meets"]) met |= 1u << numbers.at(other);
        // Bits are only cleared here, so one list leaving the other layer out is enough to part
        // two layers. If layer 3 meets only "Default", met is 1 and layers 1 to 31 are parted from
        // it, itself included.
        for (int other = 0; other < 32; ++other) {
          if (!(met >> other & 1)) Set(numbers[name], other, false);
        }
      }
    });
  }

  void Set(int a, int b, bool meet) {
    for (auto [row, bit] : {std::pair(a, 1u << b), std::pair(b, 1u << a)}) {
      meetings.at(row) = meet ? meetings.at(row) | bit : meetings.at(row) & ~bit;
    }
  }
};

Table& TheTable() {
  static Table table;
  return table;
}
}  // namespace

int Layers::Number(const std::string& name) {
  const auto& numbers = TheTable().numbers;
  auto found = numbers.find(name);
  if (found == numbers.end()) throw std::invalid_argument("there is no layer " + name);
  return found->second;
}

bool Layers::DoMeet(int layer, int otherLayer) {
  return TheTable().meetings.at(layer) >> otherLayer & 1;
}

void Layers::SetMeet(int layer, int otherLayer, bool meet) {
  TheTable().Set(layer, otherLayer, meet);
  ++changeCount;
}

unsigned Layers::ChangeCount() {
  return changeCount;
}
