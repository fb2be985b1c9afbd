// A tube with a little hero in it, who burns the boss with his eyes. Now and then another takes his place.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "platform/drawing/LineRenderer.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// His beam.
class LineAttackScript : public Component {
 public:
  Ref<SceneObject> heroHeadPos;
  Ref<ParticleSystem> attackParticles;
  TEMPLATE_FIELDS(Component, heroHeadPos, attackParticles)

  void OnEnable() override {
    // Runs each time HeroTubeScript switches the beam on, so every attack has a colour of its own.
    // The old points are cleared because PointAtBoss leaves them alone when there is no boss, and
    // the last beam would show again.
    RandomizeColor();
    object->Get<LineRenderer>()->points.clear();
    PointAtBoss();
  }
  void OnFrame() override { PointAtBoss(); }

 private:
  void RandomizeColor() {
    const auto part = [] { return static_cast<float>(Random::Fraction()); };
    const Color color(part(), part(), part());
    object->Get<LineRenderer>()->SetColors(color, color);
    attackParticles->startColor = color;
  }
  void PointAtBoss() {
    const auto boss = BossController::instance()->GetLocalBoss();
    if (!boss) return;
    const Vec3 head = boss->head->object->Position();
    // Taken anew each frame, since the boss moves. The end lies half a unit before the head in
    // depth.
    object->Get<LineRenderer>()->points = {heroHeadPos->Position(), head - Vec3(0, 0, 0.5f)};
    attackParticles->object->SetPosition(head + Vec3(-0.4f, 0.4f, -0.6f));
  }
};
REGISTER_COMPONENT(LineAttackScript);

class HeroTubeScript : public Component {
 public:
  Ref<Sprite> heroSprite;
  float moveAmount = 5;
  Ref<LineAttackScript> attackLine;
  float attackChance = 1;
  TEMPLATE_FIELDS(Component, heroSprite, moveAmount, attackLine, attackChance)

  void OnFirstFrame() override {
    ChangeHero();
    StartRoutine("Live", Live());
  }

 private:
  static constexpr int HEROES = 8, HITS = 10;

  void ChangeHero() { heroSprite->SetSprite("Stage15Hero" + std::to_string(Random::Range(1, HEROES + 1))); }
  // One round is an attack, if chance allows, and then a change of hero. With the default chance
  // of 1 each round has its attack, provided there is a beam.
  Routine Live() {
    for (;;) {
      if (attackLine && Random::Chance(attackChance)) co_await AttackBoss();
      co_await MoveHeroOutAndChange();
    }
  }
  Routine AttackBoss() {
    co_await Seconds(Random::Range(5.0f, 10.0f));
    attackLine->object->SetActive(true);
    const auto laser = AudioController::instance()->PlaySound(SoundEnum::LaserLoop, object, 0.2f);
    laser->loop = true;
    const auto boss = BossController::instance()->GetLocalBoss();  // also when another one comes meanwhile
    // Up to ten hits of 2, half a second apart, so a full burn takes five seconds. Leaving early
    // by break still reaches the lines below, which silence the looping sound and put out the
    // beam.
    for (int hit = 0; hit < HITS; ++hit) {
      co_await Seconds(0.5f);
      if (!boss || boss->IsBossDoingFinisher()) break;
      boss->AttackBoss(2, 0, WoundID::Burn, WeaponID::None, boss->head, BossActionStateID::Ouch);
    }
    if (laser) laser->Stop();
    attackLine->object->SetActive(false);
  }
  Routine MoveHeroOutAndChange() {
    co_await Seconds(Random::Range(10.0f, 20.0f));
    Tween::MoveBy(object, {0, moveAmount, 0}, {.duration = 0.3f, .easing = Easing::BackIn});
    co_await Seconds(0.3f);
    ChangeHero();
    co_await Seconds(3);
    // Nobody waits for this move to end. The next one is at least ten seconds away, so the two
    // cannot overlap, and equal steps up and down bring the tube back to its old place.
    Tween::MoveBy(object, {0, -moveAmount, 0}, {.duration = 0.3f, .easing = Easing::BackOut});
  }
};
REGISTER_COMPONENT(HeroTubeScript);

}  // namespace
