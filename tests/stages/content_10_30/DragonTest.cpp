#include "stages/OnStage.h"

namespace {

class Dragon : public OnStage {};

TEST_F(Dragon, SlapsWhoStandsInTheMiddle) {
  Enter(StageID::Stage12);
  const float health = Boss()->CurrentHP();
  stages->currentStage->ShowFeature(1, false, true);
  World::RunFor(6);
  EXPECT_LE(Boss()->CurrentHP(), health - 18) << "twice at least";
}

}  // namespace
