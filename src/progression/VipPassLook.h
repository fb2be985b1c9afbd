// How the VIP button and panel show what is left of the pass.
#pragma once
#include <string>

#include "platform/maths/Color.h"

const Color VIP_INACTIVE_COLOUR = Color::FromBytes(234, 5, 38, 255);
const Color VIP_ACTIVE_COLOUR = Color::FromBytes(206, 255, 121, 255);

std::string VipTimeLeft();  // "12 days", or "07:59:01" on the last one
float VipTimerPeriod();     // seconds until that may be another text
