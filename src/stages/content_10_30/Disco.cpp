// The disco: a mirror ball that drops lasers, and a floor that lights up under the boss's feet.
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "core/VNTool.h"
#include "platform/drawing/LineRenderer.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Falls in a straight line at constant speed until its trigger meets something. Boss or not, that
// ends it with an explosion in its own colour.
class LaserScript : public Component {
 public:
  Ref<SceneObject> explosionPS;
  TEMPLATE_FIELDS(Component, explosionPS)

  void OnFirstFrame() override {
    const auto part = [] { return static_cast<float>(Random::Fraction()); };
    laserColour = Color(part(), part(), part());
    // The range is not centred on zero: from 13 to the left up to 7 to the right, against a fall
    // of 17 per second.
    movement.x = Random::Range(-13.0f, 7.0f);
    const auto line = object->Get<LineRenderer>();
    // The beam is one unit long and points along the flight, so movement.x must be chosen before
    // this.
    line->points = {Vec3(0), Normalized(movement)};
    line->SetColors(laserColour, laserColour);
    SetDepth(object, 0);
  }
  void OnFrame() override { object->Move(movement * Clock::FrameTime()); }
  void OnTriggerEnter(Collider& other) override {
    if (const auto part = StageHit::PartOf(other)) {
      part->bossScript->AttackBoss(15, 0, WoundID::Burn, WeaponID::StageWeapon, part,
                                   BossActionStateID::Ouch);
    }
    World::Copy(explosionPS, object->Position())->Get<ParticleSystem>()->startColor = laserColour;
    World::Destroy(object);
  }

 private:
  Vec3 movement{0, -17, 0};
  Color laserColour;
};
REGISTER_COMPONENT(LaserScript);

// While isOn, the ball hangs low, the background is dimmed and ShootLaserSoon drops lasers. A
// touch turns all of this round through ToggleLights.
class LaserShootingBallScript : public Component {
 public:
  Ref<SceneObject> background, discoLights, laserPrefab;
  float discoSoundVolume = 0.35f;
  TEMPLATE_FIELDS(Component, background, discoLights, laserPrefab, discoSoundVolume)

  void OnFirstFrame() override {
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return !cooldown; }, [this] { ToggleLights(); });
    VNTool::FadeTo(background, DIMMED, 0.5f);
    StartRoutine("ShootLaserSoon", ShootLaserSoon(1));
    discoSound =
        AudioController::instance()->PlaySound(SoundEnum::soundStage16Disco, object, discoSoundVolume);
    discoSound->loop = true;
  }

 private:
  static constexpr float DIMMED = 0.3f, HIDDEN_BY = 1.9f;  // a finger still reaches it

  Routine ShootLaserSoon(float wait) {
    // The caller sets the first wait, and later ones are drawn anew between 1 and 10 seconds.
    for (;; wait = Random::Range(1.0f, 10.0f)) {
      co_await Seconds(wait);
      World::Copy(laserPrefab, object->Position());
    }
  }
  void ToggleLights() {
    isOn = !isOn;
    VNTool::FadeTo(background, isOn ? DIMMED : 1, 0.5f);
    discoLights->SetActive(isOn);
    // Stopped both ways, so that no laser falls in the light and switching on begins with a fresh
    // wait.
    StopRoutine("ShootLaserSoon");
    if (isOn) StartRoutine("ShootLaserSoon", ShootLaserSoon(Random::Range(1.0f, 10.0f)));
    // A relative move: off goes up by 1.9 and on comes down by the same, so the two must alternate
    // or the ball would drift.
    Tween::MoveBy(object, {0, isOn ? -HIDDEN_BY : HIDDEN_BY, 0}, {.duration = 0.4f});
    StartRoutine("CooldownLightToggle", CooldownLightToggle());
  }
  Routine CooldownLightToggle() {
    cooldown = true;
    // One second outlasts the 0.4 second slide and the 0.5 second fade, so a touch cannot turn
    // them round halfway.
    co_await Seconds(1);
    cooldown = false;
  }

  bool isOn = true, cooldown = false;
  Ref<SoundSource> discoSound;
};
REGISTER_COMPONENT(LaserShootingBallScript);

// One tile. With a trigger it shines while the boss stands on it.
class FloorLight : public Component {
 public:
  // The tile only reports. FloorLightsScript subscribes to both events and does the switching.
  Event<Ref<FloorLight>> OnBossTouch, OnBossLeave;

  void OnCreate() override { Shine(false); }
  // A tile without a BoxCollider gets no boss events and is left to the random blinking.
  bool isBossCollidable() const { return static_cast<bool>(object->Get<BoxCollider>()); }
  void Shine(bool shining) { object->Get<Sprite>()->visible = shining; }

  void OnTriggerEnter(Collider& other) override {
    // The boss has many parts, but only the first one in raises the event. PartOf is asked first,
    // so that other things don't set the flag.
    if (StageHit::PartOf(other) && !std::exchange(alreadyCollided, true)) OnBossTouch(this);
  }
  void OnTriggerExit(Collider& other) override {
    const bool isBoss = other.object->tag == VNConst::TAG_BODY_PART;  // also when his finisher takes him away
    if (isBoss && std::exchange(alreadyCollided, false)) OnBossLeave(this);
  }

 private:
  bool alreadyCollided = false;  // the first part that leaves it ends this, whatever else stands there
};
REGISTER_COMPONENT(FloorLight);

// Shares the tiles between two drivers: those with a collider follow the boss, the rest are set by
// AlternateLights every half second.
class FloorLightsScript : public Component {
 public:
  std::vector<Ref<FloorLight>> allLights;
  TEMPLATE_FIELDS(Component, allLights)

  void OnFirstFrame() override {
    for (const auto& light : allLights) {
      light->OnBossTouch.Subscribe(this, [](const Ref<FloorLight>& touched) { touched->Shine(true); });
      light->OnBossLeave.Subscribe(this, [](const Ref<FloorLight>& left) { left->Shine(false); });
    }
    CallRepeatedly(CALL(AlternateLights), 0.5f, 0.5f);
  }

 private:
  void AlternateLights() {
    for (const auto& light : allLights) {
      // An even chance at each call, whatever the tile showed before, so it may keep its state for
      // several calls.
      if (!light->isBossCollidable()) light->Shine(Random::Chance(0.5));
    }
  }
};
REGISTER_COMPONENT(FloorLightsScript);

}  // namespace
