// A house that builds itself, block by block, for the player to knock down.
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Goes round between building and ruin. BuildHouse shows the blocks one at a time and sets
// houseBuilt at the end; from then on presses cost it points, until DestroyHouse clears the flag
// and starts the next building.
class Stage19House : public StageFeatureScript {
 public:
  std::vector<Ref<Sprite>> houseBlocks;  // in the order of building
  Ref<TouchableObject> houseTouchArea;
  Ref<ParticleSystem> dustPS, roofSparksPS, houseSparksPS;
  TEMPLATE_FIELDS(StageFeatureScript, houseBlocks, houseTouchArea, dustPS, roofSparksPS, houseSparksPS)

  void OnFirstFrame() override {
    for (const auto& block : houseBlocks) block->object->SetActive(false);
    houseTouchArea->WhenPressed(
        this, [this] { return houseBuilt; }, [this] { DamageHouse(10); });
    StartRoutine("BuildHouse", BuildHouse(Random::Range(5.0f, 10.0f)));
  }
  void ShowOff() override { RestartRoutine("BuildHouse", BuildHouse(0)); }

 private:
  static constexpr int FULL_HP = 150;

  Routine BuildHouse(float wait) {
    co_await Seconds(wait);
    for (const auto& block : houseBlocks) {
      block->object->SetActive(true);
      // ExplodeBlock leaves a block fully transparent, so a rebuilt one would stay unseen without
      // this.
      block->color.a = 1;
      co_await Seconds(Random::Range(1.0f, 3.0f));
    }
    houseHP = FULL_HP;
    houseBuilt = true;
  }

  void DamageHouse(int damage) {
    houseHP -= damage;
    AudioController::instance()->PlaySound({SoundEnum::CannonBallImpact, SoundEnum::Impact5},
                                           object->Position());
    // Each chance adds 0 or 1, which gives three, four or five shakes, four being the likeliest.
    // The same block may be picked more than once.
    for (int blocks = 3 + Random::Chance(0.5) + Random::Chance(0.5); blocks > 0; --blocks) {
      StartRoutine("ShakeBlock", ShakeBlock(Random::Pick(houseBlocks)));
    }
    if (houseHP < 1) DestroyHouse();
  }
  static Routine ShakeBlock(Ref<Sprite> block) {
    co_await OverTime(0.1f, [block](float done) {
      // The sine grows from 0 to 1 and back, so the shake swells and fades. The angle is drawn
      // anew at each step, which makes the block tremble rather than swing.
      block->object->SetLocalRotation(Roll(std::sin(PI * done) * Random::Range(-30.0f, 30.0f)));
    });
    block->object->SetLocalRotation(Roll(0));
  }
  void DestroyHouse() {
    dustPS->Emit(15);
    roofSparksPS->Emit(25);
    houseSparksPS->Emit(25);
    const auto count = static_cast<float>(houseBlocks.size());
    for (size_t i = 0; i < houseBlocks.size(); ++i) {
      // The share grows with the place in the building order: of ten blocks the first rises 0.6
      // units and the last 6. The division is done in floats, as whole numbers would give 0 for
      // all but the last.
      StartRoutine("ExplodeBlock", ExplodeBlock(houseBlocks[i], static_cast<float>(i + 1) / count));
    }
    StageController::instance()->DropCoins(10, Vec2(object->Position()) + Vec2(0, 0.5f));
    AudioController::instance()->PlaySound(SoundEnum::CannonFire, object->Position());
    houseBuilt = false;
    // The wait of at least 5 seconds outlasts the 0.35 of ExplodeBlock, so each block is hidden
    // and back in its place before it is shown again.
    StartRoutine("BuildHouse", BuildHouse(Random::Range(5.0f, 10.0f)));
  }
  // The roof flies highest.
  static Routine ExplodeBlock(Ref<Sprite> block, float explodiness) {
    SceneObject* const piece = block->object;
    // Kept to lead the block back to its place in the house afterwards.
    const Vec3 start = piece->LocalPosition();
    const float angle = Random::Range(-30.0f, 30.0f);
    co_await OverTime(0.35f, [=](float done) {
      block->color.a = 1 - done;
      piece->SetLocalPosition(start + Vec3(0, done * explodiness * 6, 0));
      piece->SetLocalRotation(Roll(done * angle));
    });
    // Hidden first, so that its return is not seen.
    piece->SetActive(false);
    piece->SetLocalRotation(Roll(0));
    piece->SetLocalPosition(start);
  }

  bool houseBuilt = false;
  int houseHP = FULL_HP;
};
REGISTER_COMPONENT(Stage19House);

}  // namespace
