/*
 * Registers the components that destroy their own object, by time or after another's end.
 */
#include "core/TimedRemoval.h"

REGISTER_COMPONENT(DestroyThisTimed);
REGISTER_COMPONENT(DestroyListener);
