// A treasure chest. Who knocks at its lock five times gets at the coins.
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// The area takes touches only after CanOpenChest has enabled it. Knock counts them, and the last
// one disables the area again and starts the opening.
class ChestScript : public StageFeatureScript {
 public:
  float timeBetween = 20;
  Ref<SceneObject> openLid, closeLid, lockGO;
  std::vector<Ref<SceneObject>> coins;  // from the full treasure to the last of it
  Ref<BoxCollider> area;
  int totalKnocks = 5;
  Ref<ParticleSystem> bubblesOpen;
  TEMPLATE_FIELDS(StageFeatureScript, timeBetween, openLid, closeLid, lockGO, coins, area, totalKnocks,
                  bubblesOpen)

  void OnFirstFrame() override {
    // Touches during a shake don't count, so knocks are at least as far apart as one shake.
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return !isShaking; }, [this] { Knock(); });
    area->SetEnabled(false);
    ResetChest();
    CallRepeatedly(CALL(CanOpenChest), timeBetween, timeBetween);
  }
  void ShowOff() override { CanOpenChest(); }

 private:
  void CanOpenChest() { area->SetEnabled(true); }
  void SetLid(bool open) {
    openLid->SetActive(open);
    closeLid->SetActive(!open);
  }
  void ResetChest() {
    SetLid(false);
    // Only the full treasure is left active, ready for the next opening.
    for (const auto& pile : coins) pile->SetActive(pile == coins.front());
  }
  void Knock() {
    // With totalKnocks at 5, knocks one to four shake the lock and the fifth opens the chest.
    if (++currentKnock < totalKnocks) {
      StartRoutine("ShakeLock", ShakeLock());
      return;
    }
    area->SetEnabled(false);
    currentKnock = 0;
    StartRoutine("OpenChestEnum", OpenChestEnum());
  }
  Routine ShakeLock() {
    isShaking = true;
    AudioController::instance()->PlaySound(SoundEnum::CasketShake, 1);
    const float rest = EulerAngles(lockGO->LocalRotation()).z;
    // Two and a half swings of up to 10 either way: the sine peaks first at done = 0.1 and is back
    // at zero at done = 1.
    co_await OverTime(
        1, [=, this](float done) { lockGO->SetLocalRotation(Roll(rest + 10 * std::sin(done * 5 * PI))); });
    lockGO->SetLocalRotation(Roll(rest));
    isShaking = false;
  }
  Routine OpenChestEnum() {
    SetLid(true);
    AudioController::instance()->PlaySound(SoundEnum::Revive1, 1);
    bubblesOpen->Play();
    co_await Seconds(0.2f);
    // The coins drop from the first pile's place, so the list must hold at least one pile.
    StageController::instance()->DropCoins(25, Vec2(coins.front()->Position()));
    for (const auto& pile : coins) {
      // One pile at a time, for 1.5 seconds, so the treasure seems to shrink. After the last the
      // chest stands empty for a second.
      for (const auto& other : coins) other->SetActive(other == pile);
      co_await Seconds(1.5f);
    }
    coins.back()->SetActive(false);
    co_await Seconds(1);
    ResetChest();
  }

  int currentKnock = 0;
  bool isShaking = false;
};
REGISTER_COMPONENT(ChestScript);

}  // namespace
