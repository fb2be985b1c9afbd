// What stages, maps, walls and stage features are called. The names are resource names.
#pragma once
#include "platform/objects/Enum.h"

// 31 to 60 are the mirror stages.
ENUM(StageID, Test = -1, None = 0, Stage1, Stage2, Stage3, Stage4, Stage5, Stage6, Stage7, Stage8, Stage9,
     Stage10, Stage11, Stage12, Stage13, Stage14, Stage15, Stage16, Stage17, Stage18, Stage19, Stage20,
     Stage21, Stage22, Stage23, Stage24, Stage25, Stage26, Stage27, Stage28, Stage29, Stage30, Stage31,
     Stage32, Stage33, Stage34, Stage35, Stage36, Stage37, Stage38, Stage39, Stage40, Stage41, Stage42,
     Stage43, Stage44, Stage45, Stage46, Stage47, Stage48, Stage49, Stage50, Stage51, Stage52, Stage53,
     Stage54, Stage55, Stage56, Stage57, Stage58, Stage59, Stage60)

// Map m holds stages 3m - 2 to 3m.
ENUM(MapID, Test = -1, None = 0, Map1, Map2, Map3, Map4, Map5, Map6, Map7, Map8, Map9, Map10, MapMirror1,
     MapMirror2, MapMirror3, MapMirror4, MapMirror5, MapMirror6, MapMirror7, MapMirror8, MapMirror9,
     MapMirror10)

// The sides of the box that a stage is.
ENUM(WallID, None = -1, Left, Right, Top, Bottom)

// What lies on the stage for the player to collect.
ENUM(Collectible, Coin, Diamond, Heart, Trophy, WeaponPart)

// Where thrown paint can stick.
ENUM(SplatterAreaOrientation, Floor, Ceiling, LeftWall, RightWall, BackWall)

// Stage features.
ENUM(FeatureID, None = 0, Stage1F1, Stage1F2, Stage1F3, Stage1F4, Stage1F5, Stage2F1, Stage2F2, Stage2F3,
     Stage2F4, Stage2F5, Stage3F1, Stage3F2, Stage3F3, Stage3F4, Stage3F5, Stage4F1, Stage4F2, Stage4F3,
     Stage4F4, Stage4F5, Stage5F1, Stage5F2, Stage5F3, Stage5F4, Stage5F5, Stage6F1, Stage6F2, Stage6F3,
     Stage6F4, Stage6F5, Stage7F1, Stage7F2, Stage7F3, Stage7F4, Stage7F5, Stage8F1, Stage8F2, Stage8F3,
     Stage8F4, Stage8F5, Stage9F1, Stage9F2, Stage9F3, Stage9F4, Stage9F5, Stage10F1, Stage10F2, Stage10F3,
     Stage10F4, Stage10F5, Stage11F1, Stage11F2, Stage11F3, Stage11F4, Stage11F5, Stage12F1, Stage12F2,
     Stage12F3, Stage12F4, Stage12F5, Stage13F1, Stage13F2, Stage13F3, Stage13F4, Stage13F5, Stage14F1,
     Stage14F2, Stage14F3, Stage14F4, Stage14F5, Stage15F1, Stage15F2, Stage15F3, Stage15F4, Stage15F5,
     Stage16F1, Stage16F2, Stage16F3, Stage16F4, Stage16F5, Stage17F1, Stage17F2, Stage17F3, Stage17F4,
     Stage17F5, Stage18F1, Stage18F2, Stage18F3, Stage18F4, Stage18F5, Stage19F1, Stage19F2, Stage19F3,
     Stage19F4, Stage19F5, Stage20F1, Stage20F2, Stage20F3, Stage20F4, Stage20F5, Stage21F1, Stage21F2,
     Stage21F3, Stage21F4, Stage21F5, Stage22F1, Stage22F2, Stage22F3, Stage22F4, Stage22F5, Stage23F1,
     Stage23F2, Stage23F3, Stage23F4, Stage23F5, Stage24F1, Stage24F2, Stage24F3, Stage24F4, Stage24F5,
     Stage25F1, Stage25F2, Stage25F3, Stage25F4, Stage25F5, Stage26F1, Stage26F2, Stage26F3, Stage26F4,
     Stage26F5, Stage27F1, Stage27F2, Stage27F3, Stage27F4, Stage27F5, Stage28F1, Stage28F2, Stage28F3,
     Stage28F4, Stage28F5, Stage29F1, Stage29F2, Stage29F3, Stage29F4, Stage29F5, Stage30F1, Stage30F2,
     Stage30F3, Stage30F4, Stage30F5)
