// The old platform game: a hidden brick above the boss that pays when something bumps it from below, clouds
// that glide, and the gold of each hit in figures over his head.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/PlayerModel.h"
#include "platform/controls/TextMesh.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Keeps one hidden brick at a time above the stage, and separately moves clouds and shows the gold
// earned by each hit. The spawner tries at a steady interval and does nothing while its last brick
// exists. The brick counts the bumps it gets from below, drops coins for each and destroys itself
// at the last, which lets the spawner place another. The gold figures come from comparing the
// boss's health and the player's gold with the values remembered from earlier frames.
class Stage21MarioBlockFeatureScript : public StageFeatureScript {
 public:
  Ref<SceneObject> brick;
  float timeTilSpawn = 10, range = 5;  // half the length of the line where it may be
  TEMPLATE_FIELDS(StageFeatureScript, brick, timeTilSpawn, range)

  void OnFirstFrame() override { CallRepeatedly(CALL(SpawnBrick), 0, timeTilSpawn); }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    // Does not wait for the next tick; if a brick is already there, this does nothing.
    SpawnBrick();
  }

 private:
  void SpawnBrick() {
    // Relies on the Ref turning false once the brick is destroyed. The timer runs on regardless: a
    // brick broken at 14 seconds is replaced at 20, not at 24.
    if (current) return;
    current = World::Copy(brick, object->Position() + Vec3(Random::Range(-range, range), 0, 0));
    current->SetParent(object);
  }

  Ref<SceneObject> current;
};
REGISTER_COMPONENT(Stage21MarioBlockFeatureScript);

class Stage21BrickFeatureScript : public Component {
 public:
  float bounceForce = 3, magnitudeBound = 4, collisionDelay = 0.4f;
  Ref<SceneObject> ps;
  std::vector<int> coinsDropped{2, 3, 6};  // at each bump; the last one breaks it
  std::vector<std::shared_ptr<SoundClip>> breakSound;
  TEMPLATE_FIELDS(Component, bounceForce, magnitudeBound, collisionDelay, ps, coinsDropped, breakSound)

  void OnCreate() override { object->Get<Sprite>()->visible = false; }
  void OnFrame() override { delayTimer += Clock::FrameTime(); }
  void OnTriggerEnter(Collider& other) override {
    const auto body = other.Body();
    // Only something with a body that rises faster than magnitudeBound counts as a bump. The timer
    // starts at zero, so a new brick also ignores bumps for its first 0.4 seconds.
    if (!body || delayTimer <= collisionDelay || body->velocity.y <= magnitudeBound) return;
    delayTimer = 0;
    Tween::Punch(object, {0.2f, 0.2f, 0}, 0.3f);
    // Two legs, up and back, so the brick ends where it began. The default force lifts it 3 * 0.1
    // = 0.3 units.
    Tween::MoveBy(object, {0, bounceForce * 0.1f, 0},
                  {.duration = 0.2f, .easing = Easing::QuadraticOut, .legs = 2});
    // Indexed before counting up, so the list needs at least one entry. With 2, 3, 6 the first
    // bump drops 2 and shows the brick, the second drops 3 and cracks it, the third drops 6 and
    // breaks it.
    StageController::instance()->DropCoins(coinsDropped.at(timesHit), Vec2(object->Position()));
    ++timesHit;
    // Tested before the other cases, so a list with a single entry breaks the brick at its first
    // bump.
    if (timesHit == static_cast<int>(coinsDropped.size())) {
      Break();
    } else if (timesHit == 1) {
      object->Get<Sprite>()->visible = true;
    } else {
      object->Get<Sprite>()->SetSprite("Stage21-BrokenBrick");
    }
  }

 private:
  void Break() {
    // The effect and the sound take their place from the brick, so they come before it is
    // destroyed.
    World::Copy(ps, object->Position(), object->Rotation());
    AudioController::instance()->PlayWeaponSound(breakSound, object->Position(), 1);
    World::Destroy(object);
  }

  float delayTimer = 0;
  int timesHit = 0;
};
REGISTER_COMPONENT(Stage21BrickFeatureScript);

class Stage21CloudFloat : public Component {
 public:
  float speed = 0.4f;
  TEMPLATE_FIELDS(Component, speed)

  void OnFirstFrame() override {
    originalPosition = object->Position();
    // Twice the width of the picture in the world. A cloud 3 units wide glides 6 units, which
    // takes 15 seconds at 0.4 a second, and then starts again.
    moveDistance = 2 * object->Get<Sprite>()->WorldBounds().Size().x;
  }
  void OnFrame() override {
    object->MoveAlongOwnAxes({-speed * Clock::FrameTime(), 0, 0});
    if (glm::distance(object->Position(), originalPosition) > moveDistance) {
      object->SetPosition(originalPosition);
    }
  }

 private:
  Vec3 originalPosition{0};
  float moveDistance = 0;
};
REGISTER_COMPONENT(Stage21CloudFloat);

class Stage21FeatureGorvathTextScript : public Component {
 public:
  Ref<SceneObject> healthText;
  float force = 8;
  TEMPLATE_FIELDS(Component, healthText, force)

  void OnCreate() override { prevGold = Gold(); }
  void OnFrame() override {
    const auto boss = BossController::instance()->GetLocalBoss();
    if (!boss) return;
    // Without this, the price would be taken off the next figure. If gold falls from 500 to 100
    // and a hit then pays 5, the text shows 5 and not -395.
    if (prevGold - Gold() > 20) prevGold = Gold();  // the player has bought something
    if (boss->IsDead()) {
      // Back to full health, so that the first hit after his return counts as a loss again. Gold
      // that comes in while he is dead goes into prevGold below and is not shown.
      bossHP = boss->GetMaxHealth();
    } else if (bossHP <= boss->CurrentHP()) {
      // Leaves prevGold as it is, so gold that arrives between two hits is added to the figure of
      // the next one.
      return;
    } else {
      bossHP = boss->CurrentHP();
      PopUp(boss->head->object->Position(), Gold() - prevGold);
    }
    prevGold = Gold();
  }

 private:
  static int Gold() { return PlayerModel::instance()->gold; }
  void PopUp(const Vec3& head, int earned) {
    const auto text = World::Copy(healthText, head + Vec3(Random::Range(-0.1f, 0.1f), 1.5f, -0.5f));
    text->Get<TextMesh>()->text = std::to_string(earned);
    text->Get<Rigidbody>()->AddForce({0, force, 0}, ForceMode::Impulse);
  }

  float bossHP = 200;
  int prevGold = 0;
};
REGISTER_COMPONENT(Stage21FeatureGorvathTextScript);

}  // namespace
