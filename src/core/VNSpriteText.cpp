/*
 * Registers the sized text as a component; its behaviour is inline.
 */
#include "core/VNSpriteText.h"

REGISTER_COMPONENT(VNSpriteText);
