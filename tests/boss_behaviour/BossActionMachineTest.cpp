/*
 * Puts the boss's state machine into one state after another and checks which state follows and
 * what is left on his body. SwitchToState is relied on to set a state outright, while PlayState is
 * a request that the running state may outrank. The fixture gives each test a fresh boss and the
 * machine that belongs to him, and the tests move time on with the World calls, since states end
 * by the clock.
 */
#include "boss/LiveBoss.h"
#include "core/DraggableObject.h"

namespace {
using enum BossActionStateID;

class Machine : public LiveBoss {
 protected:
  Machine() : boss(Spawn()), machine(boss->bossActionMachine) {
    // Far more than the 35 seconds or so that the longest test here runs, so that no action of his
    // own comes between the requests.
    boss->actionTimer = 1000;
    boss->SkipStartUpRemark();
  }
  Ref<BossScript> boss;
  Ref<BossActionMachine> machine;
};

TEST_F(Machine, OnlyAHigherRequestGetsItsWay) {
  const struct {
    BossActionStateID current, asked, after;
  } cases[] = {
      {Idle, Dance1, Dance1},           {Dance1, Idle, Dance1},  {Ouch, Chew, Ouch},
      {Ouch, Electrocute, Electrocute}, {Disgusted, Dead, Dead}, {Dead, ExpressionHighPriority, Dead},
      {Dead, Revive, Revive},
  };
  for (const auto& [current, asked, after] : cases) {
    // Sets the start of a row whatever the row before has left, such as Electrocute before the row
    // that begins with Disgusted.
    machine->SwitchToState(current);
    machine->PlayState(asked);
    EXPECT_EQ(machine->CurrentStateID(), after) << ToName(current) << " and then " << ToName(asked);
  }
}

TEST_F(Machine, AnUnknownStateChangesNothing) {
  machine->SwitchToState(Dizzy);
  machine->PlayState(static_cast<BossActionStateID>(4000));
  EXPECT_EQ(machine->CurrentStateID(), Dizzy);
  EXPECT_EQ(Log::Entries().back().kind, LogKind::Warning);
}

TEST_F(Machine, AShockShowsHisBonesOnlyWhereHeIs) {
  // The darkness around them is far larger than he.
  const auto expectMaskedBones = [&](const char* shock) {
    int bones = 0;
    for (const auto& sprite : boss->object->GetAllBelow<Sprite>()) {
      if (!sprite->SpriteName().starts_with("Wound_Electrified")) continue;
      ++bones;
      EXPECT_EQ(sprite->object->Layer(), Layers::Number("MaskedByBoss")) << shock << sprite->SpriteName();
    }
    // Without this count a boss with no such sprites at all would pass, as the loop would then
    // check nothing.
    EXPECT_EQ(bones, 6) << shock;
  };
  machine->SwitchToState(Electrocute);
  expectMaskedBones("by a hit: ");
  machine->SwitchToState(Idle);
  World::RunFrame();
  boss->PlayShockAction();
  expectMaskedBones("by a touch: ");
}

TEST_F(Machine, StatesEndIntoTheDefaultOne) {
  boss->PlayExpression(BossExpression::Angry, 0.5f, BossSound::None, true);
  EXPECT_EQ(machine->CurrentStateID(), ExpressionHighPriority);
  // A new default does not cut the running state short: the expression lasts 0.5 seconds, so it is
  // still there after 0.4 and has given way to BossBattle after 0.6.
  machine->ChangeDefaultActionState(BossBattle);
  World::RunFor(0.4f);
  EXPECT_EQ(machine->CurrentStateID(), ExpressionHighPriority);
  World::RunFor(0.2f);
  EXPECT_EQ(machine->CurrentStateID(), BossBattle);
  // Resetting the default moves nothing by itself either. BossBattle stays until it is reported as
  // completed, with Idle as the state to follow.
  machine->ResetDefaultActionState();
  World::RunFor(1);
  EXPECT_EQ(machine->CurrentStateID(), BossBattle);
  machine->StateCompletedHandler(BossBattle, Idle);
  EXPECT_EQ(machine->CurrentStateID(), Idle);
}

TEST_F(Machine, EveryActEndsAndLeavesHisBodyAsItWasWhateverAFingerHolds) {
  // Five values for each part he has, flags turned into floats so that one vector holds them all.
  // A part that is lost changes the length and so fails the comparison too.
  const auto body = [&] {
    std::vector<float> values;
    for (const auto& part : boss->AllBodyParts()) {
      if (!part) continue;
      const Rigidbody& rigid = *part->myRigidBody;
      const auto bits = {float(rigid.useGravity), rigid.mass, rigid.drag, float(rigid.isKinematic),
                         float(rigid.freeze)};
      values.insert(values.end(), bits);
    }
    return values;
  };
  const auto hold = [&](bool holds) {
    for (const Ref<BodyPart>& part : {Ref<BodyPart>(boss->body), Ref<BodyPart>(boss->leftFoot)}) {
      const Vec3 place = part->object->Position();
      holds ? part->draggableObject->TouchBegan(place) : part->draggableObject->TouchEnded(place);
    }
  };
  // FromBefore grips him before the state begins and lets go 0.2 seconds into it; UntilAfter grips
  // him at 0.1 seconds and lets go when the act is over. In both, grip and state overlap without
  // one enclosing the other, which goes wrong if each simply puts back the values it found.
  enum class Finger { None, FromBefore, UntilAfter };
  const auto before = body();
  for (const Finger finger : {Finger::None, Finger::FromBefore, Finger::UntilAfter}) {
    for (const BossActionStateID state : {Dance1, Dance2, Dance3, WaveAndLaugh, Fly, Flap, Chew, Ouch,
                                          FluReaction, Electrocute, Dizzy, Disgusted, CreateTinyBoss}) {
      if (finger == Finger::FromBefore) hold(true);
      machine->SwitchToState(state);
      World::RunFor(0.1f);
      if (finger == Finger::UntilAfter) hold(true);
      World::RunFor(0.1f);
      if (finger == Finger::FromBefore) hold(false);
      World::RunFor(0.1f);
      // Breaks off whatever still runs after 0.3 seconds. The expression takes 0.1 seconds, so the
      // 0.6 that follow are enough to reach Idle.
      machine->SwitchToState(ExpressionLowPriority,
                             {{"BossExpression", "Happy"}, {"Duration", 0.1}, {"Sound", "None"}});
      World::RunFor(0.6f);
      if (finger == Finger::UntilAfter) hold(false);
      EXPECT_EQ(machine->CurrentStateID(), Idle) << ToName(state);
      EXPECT_EQ(body(), before) << ToName(state) << ", finger " << static_cast<int>(finger);
    }
  }
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(Machine, HeFliesWhenHeBeatsHisArms) {
  World::RunFor(2);
  const float floor = boss->body->object->Position().y;
  machine->SwitchToState(Fly);
  World::RunFor(1.3f);
  EXPECT_GT(boss->body->object->Position().y, floor + 0.7f);
  World::RunFor(3);
  EXPECT_NEAR(boss->body->object->Position().y, floor, 0.1f);
}

// The angry face that a pose asks for makes the machine leave the state before it a second time.
TEST_F(Machine, TheSparklesOfARevivalGo) {
  boss->KillBoss(false);
  boss->ReviveBoss();
  // No frame has run since ReviveBoss, so the sparkles must be made within that call.
  EXPECT_TRUE(World::Find("SpawnPS(Clone)"));
  World::RunFor(2.1f);
  EXPECT_FALSE(World::Find("SpawnPS(Clone)"));
}

TEST_F(Machine, APoseIsUndoneOnce) {
  const float depth = boss->body->object->Get<Collider>()->center.z;
  machine->SwitchToState(CreateTinyBoss);
  World::RunFrame();
  // Leaves the pose by hand, so that the switch below leaves it a second time. An undo that
  // shifted the collider back twice would miss the old depth.
  machine->CurrentState()->LeaveState(Idle);
  machine->SwitchToState(Idle);
  EXPECT_FLOAT_EQ(boss->body->object->Get<Collider>()->center.z, depth);
}

}  // namespace
