/*
 * Builds a layer mask from JSON, starting empty so that no earlier layer lingers; layers 0 and 3
 * give 9.
 */
#include "platform/objects/LayerMask.h"

#include "platform/objects/Layers.h"

void FieldIO<LayerMask>::Read(LayerMask& value, const Json& json, TemplateReader&) {
  value = LayerMask();
  if (json == "All") {
    value = LayerMask(-1);
  } else if (json.is_string()) {
    value.Add(Layers::Number(json.get<std::string>()));
  } else {
    // A lone number works too, as the JSON library iterates over it like a list of one.
    for (const Json& layer : json) {
      value.Add(layer.is_number() ? layer.get<int>() : Layers::Number(layer.get<std::string>()));
    }
  }
}
