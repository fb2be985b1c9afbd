/*
 * Registers the boss tab's component, whose methods are left to derived classes.
 */
#include "ui/BossesPanel.h"

REGISTER_COMPONENT(BossesPanel);
