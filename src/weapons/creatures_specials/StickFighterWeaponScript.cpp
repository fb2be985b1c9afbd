/*
 * Leads a fighter through a chain of routines in which each starts the next: he drops, idles once
 * he meets a wall, dashes at the boss, beats him and flies off. ForceStart begins the dash if no
 * wall stops his fall. The layers decide what he can touch, walls at first and the boss from the
 * dash on. A hit on the head or body has to stop TowardAnimation, which would otherwise go on
 * moving him and destroy him at its end.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/HeldWeapon.h"

// The order matters: OneFrom adds a random number to the first move of a kind, so the moves of a
// kind must stay together and in sequence.
ENUM(StickFighterAnimations, None, Idle_1, Idle_2, Idle_3, Idle_4, Idle_5, Toward_1, Toward_2, Toward_3,
     Toward_4, Toward_5, Away_1, Away_2, Away_3, Away_4, Away_5, AttackLoop_1, AttackLoop_2, AttackLoop_3,
     Drop)

// Lands, waits for its moment, flies at the boss, beats him up and is off.
class StickFighterWeaponScript : public LWFWeaponScript {
 public:
  Ref<SceneObject> hitPS;
  TEMPLATE_FIELDS(LWFWeaponScript, hitPS)

  void OnFirstFrame() override {}
  void AnimationCompleteHandler(const std::string&) override {}  // it holds its pose until the next move

  void InitWeapon(int level) override {
    LWFWeaponScript::InitWeapon(level);
    object->SetLayer(Layers::Number("OnlyCollideWall"));
    if (const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(object->Position())) {
      FaceAlong(boss->body->object->Position().x - object->Position().x);
    }
    // One value for all three channels gives a grey close to black, a little different for each
    // fighter.
    const float shade = Random::Range(0.0f, 0.1f);
    lwfSprite->SetColors({shade, shade, shade});
    lwfSprite->SetDefaultAnimation(ToName(StickFighterAnimations::Idle_1));
    PlayOnce(StickFighterAnimations::Drop);
    StartRoutine("ForceStart", ForceStart());
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // The base attack comes last, so touching a hand or foot neither runs it nor ends the dash.
    if (!bodyPart ||
        (bodyPart->bodyPartType != BodyPartType::Head && bodyPart->bodyPartType != BodyPartType::Body) ||
        !LWFWeaponScript::AttackBoss(bodyPart, position)) {
      return false;
    }
    StopRoutine("TowardAnimation");
    StartRoutine("AttackAnimation", AttackAnimation(bodyPart));
    // Carries him along with the part and, through the override below, turns off his attack
    // collider, so the beating isn't started again.
    AttachToObject(bodyPart->object);
    ResetDestroyTimer();
    return true;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    if (!LWFWeaponScript::CollideWall(wall, position)) return false;
    StartRoutine("IdleAnimation", IdleAnimation());
    return true;
  }
  void AttachToObject(Ref<SceneObject> parentGO) override {
    SetAttackColliderActive(false);
    LWFWeaponScript::AttachToObject(parentGO);
  }

 private:
  // One of the moves of a kind that follow each other.
  static StickFighterAnimations OneFrom(StickFighterAnimations first, int count = 5) {
    // Idle_1 with a count of 5 gives Idle_1 to Idle_5. The attack loops need a count of 3, as Drop
    // follows right after them.
    return static_cast<StickFighterAnimations>(ToInt(first) + Random::Range(0, count));
  }
  void PlayOnce(StickFighterAnimations move) {
    lwfSprite->PlayAnimation(move, LWFAnimationClipType::PlayOnce, 0);
  }
  void Loop(StickFighterAnimations move) { lwfSprite->PlayAnimation(move, LWFAnimationClipType::Loop, 0); }
  // Its pictures look to the left.
  void FaceAlong(float way) {
    const Vec3 scale = object->LocalScale();
    // Takes the absolute value first, so it keeps his size and may be called whichever way he
    // faces.
    object->SetLocalScale({way < 0 ? std::abs(scale.x) : -std::abs(scale.x), scale.y, scale.z});
  }

  Routine ForceStart() {
    co_await Seconds(3);
    // If he still shows the drop after three seconds, IdleAnimation has not begun and nothing else
    // would start the dash.
    if (lwfSprite->currentAnimation() == ToName(StickFighterAnimations::Drop)) {
      StartRoutine("TowardAnimation", TowardAnimation());
    }
  }
  Routine IdleAnimation() {
    Loop(OneFrom(StickFighterAnimations::Idle_1));
    co_await Seconds(Random::Range(1.0f, 3.0f));
    StartRoutine("TowardAnimation", TowardAnimation());
  }
  // Straight through the boss, until it is behind the wall or has hit him.
  Routine TowardAnimation() {
    const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(object->Position());
    if (!boss) {
      StartRoutine("DestroyAnimation", DestroyAnimation());
      co_return;
    }
    const Vec3 start = object->Position();
    Vec3 aim =
        boss->GetBodyPart(Random::Chance(0.5) ? BodyPartType::Body : BodyPartType::Head)->object->Position();
    // Keeps his own depth, so the dash stays in one plane, and varies the height by up to half a
    // unit.
    aim = {aim.x, aim.y + Random::Range(-0.5f, 0.5f), start.z};
    const Vec3 way = Normalized(aim - start);
    FaceAlong(way.x);
    PlayOnce(OneFrom(StickFighterAnimations::Toward_1));
    // Walls must not count any more, or passing one would put him back to idling.
    object->SetLayer(Layers::Number("OnlyCollideBoss"));
    // The end lies 3 units behind the wall he is heading for. If the ray meets none within 100
    // units there is no dash, and he is gone after the next frame.
    if (const auto wall = Physics::Ray(start, way, 100, Layers::Mask("Wall"))) {
      const Vec3 end = wall->point + way * 3.0f;
      const float begin = Clock::Time();
      // Runs by the clock, so a dash takes half a second over any distance: 20 units mean 40 units
      // a second.
      while (Clock::Time() < begin + DASH_TIME) {
        object->SetPosition(Lerp(start, end, (Clock::Time() - begin) / DASH_TIME));
        co_await NextFrame();
      }
    }
    co_await NextFrame();
    DestroyWeapon();
  }
  Routine AttackAnimation(Ref<BodyPart> bodyPart) {
    Loop(OneFrom(StickFighterAnimations::AttackLoop_1, 3));
    Vec3 push = Normalized(bodyPart->object->Position() - object->Position());
    push.z = 0;
    const float end = Clock::Time() + BEATING_TIME;
    // A blow every half second for 5 seconds makes about ten. The part is checked again each time,
    // since it may disappear during the wait.
    while (Clock::Time() < end && bodyPart) {
      SendBossDamage(bodyPart, 1, 1, BossActionStateID::Ouch);
      if (!collideBossSounds.empty()) TryPlayAttackSound(Random::Pick(collideBossSounds));
      StageController::instance()->CreateManagedPS(hitPS, object->Position(), Roll(0));
      bodyPart->AddForce(push, ForceMode::VelocityChange);
      co_await Seconds(0.5f);
    }
    StartRoutine("DestroyAnimation", DestroyAnimation());
  }
  Routine DestroyAnimation() {
    const Vec3 start = object->Position();
    const float outside = 3 + Camera::Main()->HalfSize().x;
    // Read before he is detached: it is still relative to the part he sits on, so he leaves
    // towards the side of it he was on.
    const float end = object->LocalPosition().x > 0 ? outside : -outside;
    float rise = 30;
    DetachFromParent();
    StopRoutine("AttackAnimation");
    PlayOnce(OneFrom(StickFighterAnimations::Away_1));
    // Lasts one second. He rises at 30 units a second, losing 10 on the way, which comes to about
    // 25 units, while x moves evenly to beyond the edge.
    for (float elapsed = 0; elapsed < 1; elapsed += Clock::PHYSICS_STEP) {
      co_await NextPhysicsStep();
      const Vec3 place = object->Position();
      object->SetPosition({Lerp(start.x, end, elapsed), place.y + rise * Clock::PHYSICS_STEP, place.z});
      rise -= 10 * Clock::PHYSICS_STEP;
    }
    LWFWeaponScript::DestroyWeapon();
  }

  // However many fighters beat him, three blows at a time are enough to hear.
  static void TryPlayAttackSound(std::shared_ptr<SoundClip> audioClip) {
    static constexpr size_t NUM_OF_ATTACK_SOUNDS = 3;
    static std::array<Ref<SoundSource>, NUM_OF_ATTACK_SOUNDS> allAttackAS;
    static size_t attackASindex = 0;
    // The slots are shared by all fighters and filled in turn, so the next one holds the oldest
    // sound. As long as it is taken, the new blow stays silent.
    if (allAttackAS[attackASindex]) return;
    allAttackAS[attackASindex] = AudioController::instance()->PlaySound(audioClip, 1);
    attackASindex = (attackASindex + 1) % NUM_OF_ATTACK_SOUNDS;
  }

  static constexpr float DASH_TIME = 0.5f;
  static constexpr float BEATING_TIME = 5;
};
REGISTER_COMPONENT(StickFighterWeaponScript);
