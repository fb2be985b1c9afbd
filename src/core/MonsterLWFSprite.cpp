/*
 * Registers the monster's sprite component; its behaviour comes from the template base.
 */
#include "core/MonsterLWFSprite.h"

REGISTER_COMPONENT(MonsterLWFSprite);
