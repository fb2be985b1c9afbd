// The states that only show a face: at rest, in a boss battle, and any face for a while.
#include "boss_behaviour/BossActionState.h"
#include "core/VNTool.h"

namespace {

// Does not end by itself: others end into it.
template <BossExpression face>
class RestingActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(face);
  }
  void UpdateState(float) override {}
};
using IdleBossActionState = RestingActionState<BossExpression::Normal>;
using BossBattleBossActionState = RestingActionState<BossExpression::BossBattle>;

// Which face, for how long and with what sound comes from BossScript::PlayExpression.
class ExpressionActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    const auto sound = VNTool::GetValueOrDefault("Sound", parameters, BossSound::None);
    if (sound != BossSound::None) PlayVoice(sound);
    actionTime = VNTool::GetValueOrDefault("Duration", parameters, 0.0f);
    ShowFace(VNTool::GetValueOrDefault("BossExpression", parameters, BossExpression::Normal));
  }
};
using ExpressionLowPriorityActionState = ExpressionActionState;
using ExpressionHighPriorityActionState = ExpressionActionState;

REGISTER_ACTION_STATE(Idle, IdleBossActionState);
REGISTER_ACTION_STATE(BossBattle, BossBattleBossActionState);
REGISTER_ACTION_STATE(ExpressionLowPriority, ExpressionLowPriorityActionState);
REGISTER_ACTION_STATE(ExpressionHighPriority, ExpressionHighPriorityActionState);

}  // namespace
