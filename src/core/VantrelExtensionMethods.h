// Merges maps.
#pragma once
#include <stdexcept>

class VantrelExtensionMethods {
 public:
  // Adds what the source lacks; its own entries keep their values. No collection at all throws.
  template <class Source, class Collection>
  static void AddRange(Source& source, const Collection* collection) {
    if (!collection) throw std::invalid_argument("Collection cannot be null.");
    source.insert(collection->begin(), collection->end());
  }
};
