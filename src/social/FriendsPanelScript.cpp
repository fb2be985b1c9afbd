/*
 * Registers the FriendsPanelScript class as a component.
 */
#include "social/FriendsPanelScript.h"

REGISTER_COMPONENT(FriendsPanelScript);
