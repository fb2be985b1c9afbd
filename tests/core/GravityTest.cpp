/*
 * Checks that gravity is given as a positive force but pulls along negative y, and that it returns
 * to 49 after a reset or when the object that lowered it is gone.
 */
#include <gtest/gtest.h>

#include "core/SetupScripts.h"
#include "core/VNTool.h"

TEST(Gravity, HoldsUntilItIsReset) {
  VNTool::SetGravity(10);
  EXPECT_EQ(VNTool::gravityForce, 10);
  EXPECT_EQ(Physics::Gravity(), Vec3(0, -10, 0));
  VNTool::ResetGavity();
  EXPECT_EQ(VNTool::gravityForce, 49);
  EXPECT_EQ(Physics::Gravity(), Vec3(0, -49, 0));
}

TEST(Gravity, IsLowWhileSomethingKeepsItSo) {
  auto moon = World::Create("Moon");
  moon->Add<LowGravityPhysicsScript>();
  World::RunFrame();
  EXPECT_EQ(VNTool::gravityForce, 1);
  World::Destroy(moon);
  World::RunFrame();
  EXPECT_EQ(VNTool::gravityForce, 49);
}
