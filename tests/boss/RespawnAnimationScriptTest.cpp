/*
 * Kills the boss, revives him where he fell and checks that the beam of light is off before, on at
 * his x right after, and gone three seconds later.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/RespawnAnimationScript.h"
#include "core/StartGame.h"

namespace {
TEST(RespawnAnimation, LightComesDownWhereTheBossGetsUp) {
  StartGame();
  const auto boss = BossController::instance()->GetLocalBoss();
  const auto light = World::FindFirst<RespawnAnimationScript>()->lightBeam->object;
  boss->MoveBossTo({3, 0, 0});
  boss->KillBossNoReward(true);
  World::RunFor(1);
  EXPECT_FALSE(light->IsActive());
  // Read just before the revival, because the second since the kill may have moved the body.
  const float place = boss->body->object->Position().x;
  boss->ReviveBoss();
  EXPECT_TRUE(light->IsActive());
  EXPECT_EQ(light->Position().x, place);
  World::RunFor(3);
  EXPECT_FALSE(light->IsActive());
}
}  // namespace
