/*
 * Registers the map's three components, which have no behaviour of their own.
 */
#include "stages/framework/MapScript.h"

REGISTER_COMPONENT(MapBossPositionScript);
REGISTER_COMPONENT(MapBuildingScript);
REGISTER_COMPONENT(MapScript);
