// Paint that stays where it hit: on the boss, or on the walls and the floor.
#pragma once
#include "platform/Platform.h"

class BodyPart;

// At that place; none when there are too many effects.
Ref<SceneObject> MakeSplash(Ref<SceneObject> splashPrefab, const Vec3& position, const Color& color);
void SplashOnBoss(Ref<SceneObject> splashPrefab, Ref<BodyPart> bodyPart, const Vec3& position,
                  const Color& color);
void SplashOnStage(Ref<SceneObject> splashPrefab, const Vec3& position, const Color& color);
