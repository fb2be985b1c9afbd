// A set of layers. Templates list their names: ["HUD", "Default"].
#pragma once
#include <initializer_list>

#include "platform/objects/Fields.h"

struct LayerMask {
  int bits = 0;

  LayerMask() = default;
  LayerMask(int mask) : bits(mask) {}
  bool Has(int layer) const { return bits >> layer & 1; }
  void Add(int layer) { bits |= 1 << layer; }
  void Remove(int layer) { bits &= ~(1 << layer); }
  operator int() const { return bits; }
};

template <>
struct FieldIO<LayerMask> : PlainCopy {
  static void Read(LayerMask& value, const Json& json, TemplateReader&);  // names or numbers, or "All"
};
