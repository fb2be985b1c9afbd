// The roller coaster. It runs over whoever stands in its way, and not every passenger can stand it.
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/TypedLWFSprite.h"
#include "platform/objects/Placing.h"
#include "platform/physics/Physics.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageHit.h"

namespace {

// Plays a train animation in endless rounds of four passes and ties two stage effects to its first
// clip. CoasterCycle starts the clips, and the sprite's start and completion delegates carry their
// names to the other components. The start of "Coaster01" switches on a trigger that sweeps across
// the stage with the train, and may also set off a burst of particles that can hit the boss once.
// The end of that clip switches the trigger off. The clouds drift on their own and share nothing
// with the train.
ENUM(CoasterAnimations, None, Coaster01, Coaster02, Coaster03, Coaster04)

class Stage20CoasterLWF : public LWFSprite {
 public:
  Ref<SceneObject> Overlay1, Overlay2, Overlay3;  // scenery before the train, while it is far away
  float nearZ = -0.55f, farZ = 17;
  TEMPLATE_FIELDS(LWFSprite, Overlay1, Overlay2, Overlay3, nearZ, farZ)

  void OnFirstFrame() override { StartRoutine("CoasterCycle", CoasterCycle()); }

 private:
  struct Pass {
    SoundEnum sound;
    float volume;
    bool overlay1, others;
  };
  // One row for each pass, in playing order. Row 0 is the near pass: full volume and all scenery
  // hidden. The later rows are the far ones, quieter and with scenery in front. The loop in
  // CoasterCycle counts to four by itself, so a new row also needs a new clip and a new bound
  // there.
  static constexpr Pass PASSES[] = {{SoundEnum::RollerCoaster, 1, false, false},
                                    {SoundEnum::RollerCoaster2, 0.2f, true, false},
                                    {SoundEnum::RollerCoaster2, 0.1f, true, true},
                                    {SoundEnum::RollerCoaster, 0.1f, true, true}};

  Routine CoasterCycle() {
    for (;;) {
      co_await Seconds(Random::Range(1.5f, 2.5f));
      for (int pass = 0; pass < 4; ++pass) {
        const Pass& now = PASSES[pass];
        AudioController::instance()->PlaySound(now.sound, now.volume);
        Overlay1->SetActive(now.overlay1);
        Overlay2->SetActive(now.others);
        Overlay3->SetActive(now.others);
        SetDepth(object, pass == 0 ? nearZ : farZ);
        // None comes first in the enum, so pass 0 becomes Coaster01 and pass 3 becomes Coaster04.
        PlayAnimation(static_cast<CoasterAnimations>(pass + 1), LWFAnimationClipType::PlayOnce, 0);
        // Three short waits, then a long one. With the pause at the top of the loop, near passes
        // start at least 3 * 2 + 12 + 1.5 = 19.5 seconds apart.
        co_await Seconds(pass < 3 ? 2 : static_cast<float>(Random::Range(12, 23)));
      }
    }
  }
};
REGISTER_COMPONENT(Stage20CoasterLWF);

class Stage20CoasterHit : public Component {
 public:
  Ref<Stage20CoasterLWF> coasterLWF;
  float runX = 12, runTime = 2;  // it goes with the train, from the left
  StageHit hit{.damage = 10, .dropCoins = 5, .woundID = WoundID::Swollen};
  TEMPLATE_FIELDS(Component, coasterLWF, runX, runTime, hit)

  void OnFirstFrame() override {
    // The trigger stays off until a near pass begins, so standing on the track between trains does
    // no harm.
    SetLive(false);
    coasterLWF->animationStartDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Coaster01") SetLive(true);
    });
    // Ends the danger when the train has met nobody; after a hit the collider is already off.
    coasterLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Coaster01") SetLive(false);
    });
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part) return;
    AudioController::instance()->PlaySound(SoundEnum::Impact11, 1);
    hit.Land(part);
    StageHit::Push(part, {1000, 0, 0});
    // One pass hurts once, even if several body parts are in the way. Only the collider goes off;
    // the run that was started goes on to its end.
    SetLive(false);
  }

 private:
  // Switching on also starts a new run from -runX to runX. With the defaults that is 24 units in 2
  // seconds, and runTime has to suit the length of the clip for the blow to match the picture.
  void SetLive(bool live) {
    object->Get<Collider>()->SetEnabled(live);
    if (!live) return;
    const Vec3 place = object->LocalPosition();
    object->SetLocalPosition({-runX, place.y, place.z});
    Tween::MoveTo(object, {runX, place.y, place.z}, {.duration = runTime});
  }
};
REGISTER_COMPONENT(Stage20CoasterHit);

class Stage20VomitScript : public Component {
 public:
  Ref<Stage20CoasterLWF> coasterLWF;
  float bossHitForce = 500;
  Ref<SceneObject> remainPrefab, vomitPSPrefab, vomitPSPosition;
  StageHit hit{.damage = 20, .dropCoins = 5, .woundID = WoundID::NoWound};
  TEMPLATE_FIELDS(Component, coasterLWF, bossHitForce, remainPrefab, vomitPSPrefab, vomitPSPosition, hit)

  void OnFirstFrame() override {
    coasterLWF->animationStartDelegate.Subscribe(this, [this](const std::string& clip) {
      // About one near pass in three.
      if (clip == "Coaster01" && Random::Chance(0.33)) Vomit();
    });
  }

 private:
  void Vomit() {
    canHitBoss = true;
    const auto effect =
        StageController::instance()->CreateManagedPS(vomitPSPrefab, vomitPSPosition->Position(), Roll(0));
    // Without an effect there is nothing to listen to, so the sound is left out as well.
    if (!effect) return;
    AudioController::instance()->PlaySound(SoundEnum::Vomit, 1);
    // This can be called many times for one burst. Each strike makes a sound, whatever it meets,
    // but only the first on a body part goes on to VomitOnBoss.
    effect->Get<ParticleSystem>()->Struck.Subscribe(this, [this](const Ref<SceneObject>& struck) {
      AudioController::instance()->PlaySound(SoundEnum::Impact15, 1);
      const auto collider = struck->Get<Collider>();
      const auto part = collider ? StageHit::PartOf(*collider) : nullptr;
      // The part is tested first, so a drop that lands on something else does not use up the one
      // hit of this burst.
      if (part && std::exchange(canHitBoss, false)) VomitOnBoss(part);
    });
  }
  void VomitOnBoss(const Ref<BodyPart>& part) {
    hit.Land(part);
    StageHit::Push(part, {-bossHitForce, 0, 0});
    // Scattered up to 0.2 around the middle of the part, with a small step in depth so that it
    // does not lie in the same plane.
    const Vec3 place = part->object->Position() + Vec3(Random::InCircle() * 0.2f, -0.05f);
    const auto remains = StageController::instance()->CreateManagedPS(remainPrefab, place, Random::Roll());
    if (!remains) return;
    remains->SetLocalScale(Vec3(Random::Range(0.8f, 1.0f)));
    // Attached to the part, so the stain moves along with him.
    part->AttachGameObject(remains);
  }

  bool canHitBoss = false;  // each time hits him once
};
REGISTER_COMPONENT(Stage20VomitScript);

class Stage20Clouds : public Component {
 public:
  float Speed = 0.005f;  // units a frame
  TEMPLATE_FIELDS(Component, Speed)

  void OnFrame() override {
    object->Move({Speed, 0, 0});
    constexpr float OUTSIDE = 13;
    const Vec3 place = object->Position();
    // Only the right edge is watched, so Speed has to be positive. Crossing from -13 to 13 at
    // 0.005 a frame takes 5200 frames.
    if (place.x > OUTSIDE) object->SetPosition({-OUTSIDE, place.y, place.z});
  }
};
REGISTER_COMPONENT(Stage20Clouds);

}  // namespace
