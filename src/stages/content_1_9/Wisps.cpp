// Glowing wisps that drift across the wood. One that is touched bursts, and whoever is near it gets burnt.
#include "boss/BossEnums.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Sends swarms of wisps across the stage and lets a pressed one explode. The manager spawns wisps
// at a steady pace for a few seconds, places each at the left or right edge and calls its Init,
// which starts the drift to the other side. A press stops the drift and plays a clip, and the end
// of that clip sets off the blast that pushes bodies and damages the boss. A wisp that nobody
// presses is removed after its crossing.
class Wisp2Script : public Component {
 public:
  Ref<LWFSprite> lwf;
  Ref<SceneObject> psLoop, psExplode;  // its glow, its burst
  float cycleTime = 1, amp = 0.3f;     // it bobs
  float damage = 10;
  int coinPerHit = 3;
  float force = 0, torque = 0, radius = 2, upwardMult = 0;
  TEMPLATE_FIELDS(Component, lwf, psLoop, psExplode, cycleTime, amp, damage, coinPerHit, force, torque,
                  radius, upwardMult)

  void OnFirstFrame() override {
    // The condition keeps a second press from starting the burst again.
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return !isExploding; }, [this] { Burst(); });
    lwf->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Explode") StartRoutine("Vanish", Vanish());
    });
    lwf->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  void OnFrame() override {
    if (isExploding) return;
    sinPos = Repeat(sinPos + Clock::FrameTime() / cycleTime, 1);
    // The bob is written to the picture and the drift to the wisp's own object. One bob takes
    // cycleTime seconds; at sinPos 0.25 the picture is at its highest, 0.3 up.
    SetLocalY(lwf->object, std::sin(sinPos * 2 * PI) * amp);
  }
  // To the other side of the stage.
  void Init() {
    // The path is the start mirrored, so the wisp must be placed before Init: (-11, -2, 1) goes to
    // (11, -2, 1).
    const Vec3 start = object->LocalPosition();
    // Its picture looks to the left.
    if (start.x < 0) lwf->object->SetLocalScale(lwf->object->LocalScale() * Vec3(-1, 1, 1));
    Tween::MoveTo(object, start * Vec3(-1, 1, 1),
                  {.duration = 20, .onEnd = [this] { CallLater(CALL(CheckToDestroy), 2); }});
  }

 private:
  void Burst() {
    // Set at once, although the blast waits for the clip: it stops the bobbing, and keeps
    // CheckToDestroy from removing the wisp in mid-burst.
    isExploding = true;
    lwf->PlayAnimation("Explode", LWFAnimationClipType::PlayOnce, 0);
    Tween::CancelMoves(object);
  }
  Routine Vanish() {
    lwf->object->SetActive(false);
    if (psLoop) psLoop->SetActive(false);
    if (psExplode) psExplode->SetActive(true);
    DoExplosion();
    // The wisp is hidden but lives on for two seconds, to give the burst effect time to play.
    co_await Seconds(2);
    World::Destroy(object);
  }
  void DoExplosion() {
    // Wisps are spawned at depth 1; the blast is centred at depth 0 instead.
    const Vec3 center(Vec2(object->Position()), 0);
    // Each collider in reach is handled on its own, so a boss with three parts in the sphere is
    // attacked three times.
    for (const auto& hit : Physics::OverlapSphere(center, radius, VNConst::MASK_NO_EXPLOSION)) {
      if (const auto body = hit->Body()) {
        body->AddTorque({0, 0, torque});
        body->AddExplosionForce(force, center, radius, upwardMult);
      }
      const auto part = StageHit::PartOf(*hit);
      // With a damage of 0 the blast still pushes, but does not attack.
      if (part && damage > 0) {
        part->bossScript->AttackBoss(damage, static_cast<float>(coinPerHit), WoundID::Burn, WeaponID::None,
                                     part, BossActionStateID::Ouch);
      }
    }
  }
  void CheckToDestroy() {
    if (!isExploding) World::Destroy(object);
  }

  float sinPos = 0;
  bool isExploding = false;
};
REGISTER_COMPONENT(Wisp2Script);

class WispManagerScript : public StageFeatureScript {
 public:
  Ref<SceneObject> wispPrefab;
  float minTimeBetween = 60, maxTimeBetween = 120;
  float startX = 11, minY = -3.5f, maxY = 0;
  float minWispTime = 5, maxWispTime = 10;  // of a swarm
  float wispTimeBetween = 1;
  TEMPLATE_FIELDS(StageFeatureScript, wispPrefab, minTimeBetween, maxTimeBetween, startX, minY, maxY,
                  minWispTime, maxWispTime, wispTimeBetween)

  void OnFirstFrame() override {
    // Both numbers are drawn once, here, so the interval between swarms does not change
    // afterwards.
    CallRepeatedly(CALL(SpawnAllWisps), Random::Range(minTimeBetween, maxTimeBetween),
                   Random::Range(minTimeBetween, maxTimeBetween));
  }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    SpawnAllWisps();
  }

 private:
  void SpawnAllWisps() {
    // The first wisp comes without delay, then one each wispTimeBetween. At one a second, a swarm
    // lasts for some 5 to 10 wisps.
    CallRepeatedly(CALL(SpawnWisp), 0, wispTimeBetween);
    StartRoutine("StopWisps", StopWisps(Random::Range(minWispTime, maxWispTime)));
  }
  Routine StopWisps(float iTime) {
    co_await Seconds(iTime);
    // The calls are cancelled by name, so this text must match the method given to CALL.
    CancelCalls("SpawnWisp");
  }
  // They belong to the stage and go with it.
  void SpawnWisp() {
    const float side = Random::Chance(0.5) ? -1.0f : 1.0f;
    const Ref<SceneObject> wisp = World::Copy(wispPrefab, object);
    // This has to come before Init, which reads the position for its path and for the way the
    // picture faces.
    wisp->SetLocalPosition({side * startX, Random::Range(minY, maxY), 1});
    wisp->Get<Wisp2Script>()->Init();
  }
};
REGISTER_COMPONENT(WispManagerScript);

// A wisp for looks only: it idles for a while and bursts by itself.
class WispScript : public Component {
 public:
  Ref<LWFSprite> lwf1;
  Ref<ParticleSystem> PSLoop, PSExplode;
  TEMPLATE_FIELDS(Component, lwf1, PSLoop, PSExplode)

  void OnFirstFrame() override {
    lwf1->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip != "Explode") return;
      lwf1->object->SetActive(false);
      if (PSLoop) PSLoop->object->SetActive(false);
      if (PSExplode) PSExplode->Play();
      // The object stays for another second, in which the burst can be seen.
      CallLater(CALL(DestroyGO), 1);
    });
    lwf1->PlayAnimation("Idle", LWFAnimationClipType::Loop, 10);
    lwf1->QueueAnimation("Explode", LWFAnimationClipType::PlayOnce, 0);
  }

 private:
  void DestroyGO() { World::Destroy(object); }
};
REGISTER_COMPONENT(WispScript);

}  // namespace
