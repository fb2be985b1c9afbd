// The shelves of the game shop. What strikes a row hard enough, or often enough, brings the boxes down.
#include "core/AudioController.h"
#include "platform/physics/Contact.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/DetonatableObject.h"

namespace {

// A box of one of nine designs. It tumbles as long as it moves, so all of its sides may show.
class Stage2BoxWeapon : public Component {
 public:
  Ref<SceneObject> tumbler;  // the sides; what collides stays in the boss's plane
  Ref<Sprite> frontSprite, backSprite, sideLabelSprite, sideSprite, topSprite, bottomSprite;
  TEMPLATE_FIELDS(Component, tumbler, frontSprite, backSprite, sideLabelSprite, sideSprite, topSprite,
                  bottomSprite)

  void OnFrame() override {
    constexpr float DEGREES_PER_UNIT = 70;
    const float way = glm::length(object->Get<Rigidbody>()->velocity) * Clock::FrameTime();
    tumbler->Turn(axis * way * DEGREES_PER_UNIT);
  }
  void InitializeSprites(int boxID) {
    const std::string design = "Stage2_Cart" + std::to_string(boxID);
    frontSprite->SetSprite(design + "Front");
    backSprite->SetSprite(design + "Back");
    sideLabelSprite->SetSprite(design + "Side");
    if (boxID < 6) return;
    sideSprite->SetSprite("Stage2_CartBlueSide");
    topSprite->SetSprite("Stage2_CartBlueTop");
    bottomSprite->SetSprite("Stage2_CartBlueTop");
  }

 private:
  Vec3 axis = Random::InSphere();
};
REGISTER_COMPONENT(Stage2BoxWeapon);

class Stage2DisplayShelfGameRow : public DetonatableObject {
 public:
  Ref<SceneObject> boxPrefab;
  Ref<Sprite> rowSpriteStacked, rowSpriteUnstacked;
  bool onRight = false;  // there the boxes are heavier to move, and of other designs
  float restackTime = 25;
  TEMPLATE_FIELDS(DetonatableObject, boxPrefab, rowSpriteStacked, rowSpriteUnstacked, onRight, restackTime)

  void OnCreate() override { Restack(); }
  void OnContactStart(const Contact& contact) override { AddDamage(contact.Speed()); }
  void Detonate(Ref<WeaponScript>) override { AddDamage(35); }

 private:
  void Restack() {
    rowSpriteUnstacked->object->SetActive(false);
    disrupted = false;
    health = static_cast<float>(Random::Range(150, 300));
  }

  void AddDamage(float damage) {
    if (disrupted) return;
    health -= damage * (onRight ? 0.5f : 3.0f);
    if (health < 0) DisruptShelf();
  }

  void DisruptShelf() {
    AudioController::instance()->PlaySound(SoundEnum::Shuffle0, object, 1);
    disrupted = true;
    rowSpriteUnstacked->object->SetActive(true);
    rowSpriteStacked->object->SetActive(false);
    ThrowBox(0.5f);
    ThrowBox(-0.5f);
    StartRoutine("RestackSoon", RestackSoon());
  }

  void ThrowBox(float height) {
    const Ref<SceneObject> box = World::Copy(boxPrefab, object->Position() + Vec3(0, height, 0));
    box->Get<Stage2BoxWeapon>()->InitializeSprites(onRight ? Random::Range(1, 6) : Random::Range(6, 10));
    const auto strength = [] { return static_cast<float>(Random::Range(300, 600)); };
    StageWeapons::Throw(box, Vec2(onRight ? -1 : 1, 1) * strength());
    box->Get<Rigidbody>()->AddTorque(Random::InSphere() * strength(), ForceMode::Acceleration);
  }

  Routine RestackSoon() {
    constexpr float FADE_TIME = 5;
    co_await Seconds(restackTime);
    rowSpriteStacked->object->SetActive(true);
    co_await OverTime(FADE_TIME, [this](float done) {
      rowSpriteStacked->color.a = done;
      rowSpriteUnstacked->color.a = 1 - done;
    });
    rowSpriteUnstacked->color.a = 1;
    Restack();
  }

  bool disrupted = false;  // until it is tidy again
  float health = 0;
};
REGISTER_COMPONENT(Stage2DisplayShelfGameRow);

}  // namespace
