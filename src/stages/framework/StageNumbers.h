// Which stages lie on which map. The mirror stages 31 to 60, on ten maps of their own, show again what the
// first thirty do.
#pragma once
#include "stages/framework/StageEnums.h"

constexpr int MAPS = 10, STAGES_OF_A_MAP = 3, STAGES = MAPS * STAGES_OF_A_MAP;

inline StageID OriginalStage(StageID stage) {
  return ToInt(stage) > STAGES ? static_cast<StageID>(ToInt(stage) - STAGES) : stage;
}
inline int OriginalMapNumber(MapID map) {
  return (ToInt(map) - 1) % MAPS + 1;
}
inline int NumberOnMap(StageID stage) {
  return (ToInt(stage) - 1) % STAGES_OF_A_MAP + 1;
}
inline MapID MapOfStage(StageID stage) {
  return static_cast<MapID>((ToInt(stage) - 1) / STAGES_OF_A_MAP + 1);
}
