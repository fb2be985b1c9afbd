/*
 * Runs a loop of idling and acting for each coworker. WaitAndDoSomething idles until DoSomething
 * starts a reaction or a throw, and then ends; the completion handler starts it anew when the clip
 * is over. A throw has its own routine, which carries the thing along while Throw1 plays. A boss's
 * death sets off Celebrate, whose flag keeps the handler out while the cheers are played.
 */
#include "stages/content_1_9/Stage1Coworkers.h"

#include "boss/BossController.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "stages/framework/StageWeapons.h"

REGISTER_COMPONENT(Stage1CoworkerFeature);

void Stage1CoworkerFeature::OnFirstFrame() {
  const Ref<NarratorModel> lessons = NarratorModel::instance();
  if (lessons && !lessons->isIntroSequenceCompleted()) ToggleAllowThrowing(false);
  for (const auto& coworker : coworkers) {
    coworker->animationCompleteDelegate.Subscribe(this, [this, coworker](const std::string& clip) {
      // Throw2 is queued behind Throw1, so idling anew at the end of Throw1 would cut the throw
      // short.
      if (!celebrating && clip != "Idle" && clip != "Throw1") IdleAnew(coworker);
    });
    IdleAnew(coworker);
  }
  BossController::instance()->bossDeathDelegate.Subscribe(
      this, [this](const std::string&, bool, WeaponID, const Ref<BodyPart>&, bool) {
        StartRoutine("Celebrate", Celebrate());
      });
}

void Stage1CoworkerFeature::IdleAnew(const Ref<LWFSprite>& coworker) {
  // The routine goes by the coworker's name, so a restart drops his former wait and leaves the
  // others alone. The names must differ.
  RestartRoutine(coworker->object->Name(), WaitAndDoSomething(coworker));
}

Routine Stage1CoworkerFeature::WaitAndDoSomething(Ref<LWFSprite> coworker) {
  co_await Seconds(Random::Range(0.0f, 0.3f));  // they never move in step
  do {
    coworker->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    co_await Seconds(Random::Range(leastWait, mostWait));
  } while (!DoSomething(coworker));
}

// False: not now.
bool Stage1CoworkerFeature::DoSomething(const Ref<LWFSprite>& coworker) {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss || boss->IsDead()) return false;
  const float choice = Random::Range(0.0f, 1.0f);
  // Three reactions at 0.15 each; the remaining 0.55 is for throwing. When throwing is off he
  // idles on and chooses again later.
  if (choice < 0.45f) {
    const char* reaction = choice < 0.15f ? "Reaction1" : choice < 0.3f ? "Reaction2" : "Reaction3";
    coworker->PlayAnimation(reaction, LWFAnimationClipType::PlayOnce, 0);
    return true;
  }
  if (allowThrowingObjects) StartRoutine("ThrowAThing", ThrowAThing(coworker));
  return allowThrowingObjects;
}

// The thing follows his hand until he lets go. So long it goes when the stage goes.
Routine Stage1CoworkerFeature::ThrowAThing(Ref<LWFSprite> coworker) {
  coworker->PlayAnimation("Throw1", LWFAnimationClipType::PlayOnce, 0);
  coworker->QueueAnimation("Throw2", LWFAnimationClipType::PlayOnce, 0);
  co_await NextFrame();
  const Ref<SceneObject> thing =
      World::Copy(Random::Pick(thrownObjectsPrefabs), coworker->object->Position(), object);
  // Kept from moving by physics while the hand sets its place.
  thing->Get<Rigidbody>()->isKinematic = true;
  while (thing && coworker->currentAnimation() == "Throw1") {
    const Vec3 hand = coworker->GetTrackedItemPosition();
    // A zero position is taken to mean that no hand is tracked, and he lets go.
    if (hand == Vec3(0)) break;
    thing->SetPosition(coworker->object->PointToWorld(hand));
    thing->SetRotation(FromEuler(coworker->GetTrackeItemRotation()));
    co_await NextFrame();
  }
  if (thing) StageWeapons::Throw(thing, Vec2(1, 3) * Random::Range(600.0f, 800.0f));
}

Routine Stage1CoworkerFeature::Celebrate() {
  celebrating = true;
  // Five pauses between six cheers, at 0, 0.2, 1.1, 1.4, 2.3 and 2.45 seconds. With three
  // coworkers the order is 1, 2, 0, 1, 2, 0.
  static constexpr std::array PAUSES{0.2f, 0.9f, 0.3f, 0.9f, 0.15f};
  for (size_t i = 0;; ++i) {
    const auto& coworker = coworkers[(i + 1) % coworkers.size()];
    coworker->PlayAnimation("Reaction1", LWFAnimationClipType::PlayOnce, 0);
    coworker->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
    if (i == PAUSES.size()) break;
    co_await Seconds(PAUSES[i]);
  }
  celebrating = false;
}
