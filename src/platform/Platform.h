// Everything that game code writes with. It is precompiled, so including it costs nothing.
#pragma once
#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/log/Log.h"
#include "platform/maths/Numbers.h"
#include "platform/maths/Random.h"
#include "platform/maths/Rotation.h"
#include "platform/maths/Types.h"
#include "platform/maths/Vectors.h"
#include "platform/objects/Component.h"
#include "platform/objects/Enum.h"
#include "platform/objects/Event.h"
#include "platform/objects/SceneObject.h"
#include "platform/objects/Templates.h"
#include "platform/objects/World.h"
#include "platform/physics/Physics.h"
#include "platform/text/Text.h"
#include "platform/time/Clock.h"
