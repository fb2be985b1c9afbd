/*
 * Checks that the dragon's slaps cost a waiting boss at least 70 health within 130 seconds of its
 * appearance.
 */
#include "stages/OnStage.h"

namespace {

class Dragon : public OnStage {};

TEST_F(Dragon, SlapsWhoStandsInTheMiddleAtEachVisit) {
  Enter(StageID::Stage12);
  const float health = Boss()->CurrentHP();
  stages->currentStage->ShowFeature(1, false, true);
  World::RunFor(130);
  EXPECT_LE(Boss()->CurrentHP(), health - 70) << "three visits, and seven slaps at least";
}

}  // namespace
