/*
 * Registers the component and its operation, so both can be bound.
 */
#include "ui/TabChange.h"

REGISTER_COMPONENT(TabChange);
REGISTER_OPERATION(TabChange, PlayTabChangeSound);
