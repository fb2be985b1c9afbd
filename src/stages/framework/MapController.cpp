/*
 * Registers the map controller, whose one method stands in the header.
 */
#include "stages/framework/MapController.h"

REGISTER_COMPONENT(MapController);
