// A monster of the stages: it idles, and shows how it is hit.
#pragma once
#include "core/TypedLWFSprite.h"

ENUM(MonsterAnimations, None, Idle1, Hit1, Idle2, Hit2, Idle3, Hit3, Idle4, Hit4, Idle5, Hit5)

class MonsterLWFSprite : public TypedLWFSprite<MonsterAnimations, MonsterAnimations::Idle1> {};
