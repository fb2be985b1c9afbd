// Base of everything a boss does besides being a ragdoll: pulling a face, dancing, lying knocked out. States
// belong to the action machine of one boss, which keeps them for its whole life, so a state begins where it
// last stopped unless it resets itself on entry.
//
//   class SneezeActionState : public BossActionState {
//     void EnterState(BossActionStateID previousState, const Json& parameters) override { ... }
//   };
//   REGISTER_ACTION_STATE(Sneeze, SneezeActionState);     // in the .cpp; nothing else needs to know of it
#pragma once
#include "boss/BossEnums.h"
#include "boss_behaviour/BossActionStateID.h"
#include "platform/Platform.h"
#include "platform/files/Json.h"

class BodyPart;
class BossActionMachine;
class BossScript;

class BossActionState {
 public:
  explicit BossActionState(BossActionMachine& ownerBossMachine);
  virtual ~BossActionState() = default;
  BossActionStateID ID() const { return stateID; }

  virtual void EnterState(BossActionStateID previousState, const Json& parameters) { actionTimer = 0; }
  virtual void LeaveState(BossActionStateID nextState) {}
  virtual void UpdateState(float deltaTime);  // ends it when its time is up

 protected:
  void ShowFace(BossExpression bossExpression);
  void PlayVoice(BossSound bossSound);

  const Ref<BossScript> ownerBossScript;
  const Ref<BossActionMachine> ownerBossMachine;
  float actionTimer = 0;     // since it was entered
  float actionTime = 0.35f;  // how long it lasts

 private:
  friend class BossActionMachine;
  BossActionStateID stateID{};
};

struct ActionStateRegistration {
  using Make = std::unique_ptr<BossActionState> (*)(BossActionMachine& machine);
  ActionStateRegistration(BossActionStateID stateID, Make make);
  static Make Find(BossActionStateID stateID);  // none when no class does this yet
};
#define REGISTER_ACTION_STATE(StateID, Type)                                                           \
  static const ActionStateRegistration register##Type(                                                 \
      BossActionStateID::StateID, [](BossActionMachine& machine) -> std::unique_ptr<BossActionState> { \
        return std::make_unique<Type>(machine);                                                        \
      })
