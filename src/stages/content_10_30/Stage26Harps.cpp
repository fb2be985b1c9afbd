// A puff of smoke that is touched leaves a harp behind, which the boss plays with whatever part of him flies
// into it.
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

// Alternates between a puff of smoke and a harp. After a random wait one of the smokes shows;
// touching it hides it and puts the single harp, which is used again each time, at one of several
// places. The harp pushes and may hurt each body part that enters it, until its time runs out. Its
// onDespawn event then makes the smoke script schedule the next puff.
class Stage26Harp : public Component {
 public:
  StageHit hit;
  float explosionForce = 1500, torque = 300;
  float despawnTime = 30;
  float damageCD = 3, soundCD = 0.25f;
  Ref<SceneObject> musicNotePSPrefab;
  Ref<Sprite> harpSprite;
  TEMPLATE_FIELDS(Component, hit, explosionForce, torque, despawnTime, damageCD, soundCD, musicNotePSPrefab,
                  harpSprite)

  Event<> onDespawn;

  // The harp is switched on and off and never made anew, so each appearance has to reset what the
  // last one left. With both cool-downs at zero, the first touch sounds and hurts at once.
  void OnEnable() override {
    despawnTimer = despawnTime;
    damageTimer = soundTimer = 0;
    harpSprite->SetSprite("Stage26_Harp");
  }
  void OnFrame() override {
    soundTimer -= Clock::FrameTime();
    damageTimer -= Clock::FrameTime();
    despawnTimer -= Clock::FrameTime();
    if (despawnTimer > 0) return;
    // The listener only schedules a smoke for later, so the harp is off well before the next one
    // can be touched.
    onDespawn();
    object->SetActive(false);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part) return;
    // Restarted, so a second touch begins the swing afresh and two routines do not fight over the
    // picture.
    RestartRoutine("Vibrate", Vibrate());
    if (soundTimer <= 0) PlayNote();
    if (const auto body = other.Body()) {
      body->AddTorque({0, 0, torque});
      body->AddExplosionForce(explosionForce, object->Position(), 3, 5);
    }
    StageController::instance()->CreateManagedPS(musicNotePSPrefab, object->Position(), Roll(0));
    // The swing, the push and the notes in the air come with every touch, but sound and damage
    // each have their own cool-down. Touches at 0, 0.1 and 1 second sound at 0 and 1, and hurt
    // only at 0.
    if (damageTimer > 0) return;
    hit.Land(part);
    damageTimer = damageCD;
  }

 private:
  Routine Vibrate() {
    // Seconds for each picture, 0.3 in all. The two swung pictures take turns, and the harp then
    // comes to rest.
    constexpr float SWINGS[] = {0.03f, 0.03f, 0.03f, 0.05f, 0.04f, 0.07f, 0.05f};
    bool toTheLeft = false;
    for (float time : SWINGS) {
      harpSprite->SetSprite(toTheLeft ? "Stage26_Harp3" : "Stage26_Harp2");
      toTheLeft = !toTheLeft;
      co_await Seconds(time);
    }
    harpSprite->SetSprite("Stage26_Harp");
  }
  void PlayNote() {
    // Cuts off the note before, so that quick touches do not pile up sounds.
    if (lastHarpSound) lastHarpSound->Stop();
    lastHarpSound = AudioController::instance()->PlaySound(SoundEnum::soundHarp, 1);
    soundTimer = soundCD;
  }

  float despawnTimer = 0, damageTimer = 0, soundTimer = 0;
  Ref<SoundSource> lastHarpSound;
};
REGISTER_COMPONENT(Stage26Harp);

class Stage26SmokeHarps : public StageFeatureScript {
 public:
  std::vector<Ref<SceneObject>> smokes;
  float smokeAppearTimeMin = 5, smokeAppearTimeMax = 12;
  Ref<Stage26Harp> harp;
  std::vector<Ref<SceneObject>> harpPos;
  TEMPLATE_FIELDS(StageFeatureScript, smokes, smokeAppearTimeMin, smokeAppearTimeMax, harp, harpPos)

  void OnCreate() override {
    StageFeatureScript::OnCreate();
    harp->onDespawn.Subscribe(this, &Stage26SmokeHarps::ProduceSmokeLater);
  }
  void OnFeatureEnabled() override { ProduceSmokeLater(); }

 private:
  void ProduceSmokeLater() {
    // Only one smoke may be pending, even if the feature is enabled while one is already on its
    // way.
    CancelCalls("ProduceSmoke");
    CallLater(CALL(ProduceSmoke), Random::Range(smokeAppearTimeMin, smokeAppearTimeMax));
  }
  void ProduceSmoke() {
    smoke = Random::Pick(smokes);
    ShowSmoke(true);
    smoke->Get<TouchableObject>()->touchEventDelegate.Subscribe(this, &Stage26SmokeHarps::SmokeTouched);
  }
  void ShowSmoke(bool shown) {
    // Collider and particles change together, so a smoke can be touched only while it is giving
    // off puffs.
    smoke->Get<Collider>()->SetEnabled(shown);
    smoke->GetBelow<ParticleSystem>()->emits = shown;
  }
  void SmokeTouched(int, TouchType, Vec3) {
    ShowSmoke(false);
    // Undoes the Subscribe in ProduceSmoke. The same smoke may be picked again, and one touch
    // would then be handled twice.
    smoke->Get<TouchableObject>()->touchEventDelegate.Unsubscribe(this);
    // Placed before it is switched on, so the harp does not appear at its old place first. Only
    // the depth is replaced, to bring it to that of the weapons.
    harp->object->SetPosition(AtDepth(Random::Pick(harpPos)->Position(), VNConst::WEAPON_Z));
    harp->object->SetActive(true);
  }

  Ref<SceneObject> smoke;  // the one that shows
};
REGISTER_COMPONENT(Stage26SmokeHarps);

}  // namespace
