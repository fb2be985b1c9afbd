// The boss's reactions.
#pragma once
#include "platform/objects/Enum.h"

// The value is the priority: a request succeeds only for a larger one than the present.
ENUM(BossActionStateID, Idle = -1000, BossBattle = -999, ExpressionLowPriority = -990, Dance1 = -500,
     Dance2 = -490, Dance3 = -480, WaveAndLaugh = -470, Fly = -460, Flap = -450, Chew = -440, Ouch = 0,
     FluReaction = 5, Electrocute = 10, Dizzy = 20, Disgusted = 490, HitInTheNuts = 500, CreateTinyBoss = 950,
     CreateDuplicateBoss = 960, RunAroundScreen = 970, BossDefend = 980, ExpressionHighPriority = 990,
     Dead = 1000, Revive = 1001)
