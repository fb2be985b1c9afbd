// The casino's slot machines: three to beat until they pay, and one to play.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/DetonatableObject.h"
#include "weapons/framework/WeaponScript.h"

namespace {
constexpr auto ONCE = LWFAnimationClipType::PlayOnce, LOOP = LWFAnimationClipType::Loop;

// Plays it out before it comes to rest.
void EndWin(const Ref<LWFSprite>& lwf) {
  lwf->PlayAnimation("Win", ONCE, 0);
  lwf->QueueAnimation("Idle", LOOP, 0);
}

// Touches by the boss cost one point and explosions cost their damage, but both go through GotHit
// and its canBeHit gate. When the points run out, the machines pay, celebrate for three seconds
// and start again at full strength.
class LeftSlotMachScript : public Component {
 public:
  std::vector<Ref<SceneObject>> machines;  // the bodies, which shake
  std::vector<Ref<LWFSprite>> persons, machLWFs;
  float slotsMaxHP = 100;
  int minReward = 3, maxReward = 15;
  float hitCoolDown = 0.3f;
  TEMPLATE_FIELDS(Component, machines, persons, machLWFs, slotsMaxHP, minReward, maxReward, hitCoolDown)

  void OnFirstFrame() override {
    slotsCurrentHP = slotsMaxHP;
    for (const auto& machine : machLWFs) machine->PlayAnimation("Idle", LOOP, 0);
    LetGamblersRest();
  }
  void OnTriggerEnter(Collider& other) override {
    if (StageHit::PartOf(other)) GotHit(1);
  }
  void GotHit(float iDamage) {
    if (!canBeHit) return;
    // Shut at once, so that several body parts touching in the same moment count as one hit.
    // CanHitAgain opens it after a common hit, StopWin after a winning one.
    canBeHit = false;
    StartRoutine("Shake", Shake());
    slotsCurrentHP -= iDamage;
    if (slotsCurrentHP > 0) {
      CallLater(CALL(CanHitAgain), hitCoolDown);
      return;
    }
    // Damage beyond the last point is not carried over: with 5 left, a blow of 30 still leads back
    // to the full slotsMaxHP.
    slotsCurrentHP = slotsMaxHP;
    Win(Random::Range(minReward, maxReward));
  }

 private:
  void CanHitAgain() { canBeHit = true; }
  void Win(int iCoins) {
    StageController::instance()->DropCoins(iCoins, Vec2(object->Position()));
    // Pointers let one loop serve both lists without copying them. The clip loops until StopWin
    // replaces it.
    for (const auto* group : {&machLWFs, &persons}) {
      for (const auto& lwf : *group) lwf->PlayAnimation("Win", LOOP, 0);
    }
    CallLater(CALL(StopWin), 3);
  }
  void StopWin() {
    for (const auto& machine : machLWFs) EndWin(machine);
    LetGamblersRest();
    // Only now do hits count again, so nothing can be won during the celebration.
    canBeHit = true;
  }
  // Each in his own time.
  void LetGamblersRest() {
    for (const auto& person : persons) StartRoutine("IdleSoon", IdleSoon(person));
  }
  // The person is taken by value because the routine sleeps before using it; a reference would
  // depend on the caller's variable staying alive.
  static Routine IdleSoon(Ref<LWFSprite> person) {
    co_await Seconds(Random::Range(0.1f, 1.0f));
    person->PlayAnimation("Idle", LOOP, 0);
  }
  Routine Shake() {
    // Twelve swings of a tenth of a second make 1.2 seconds.
    for (int swing = 0; swing < 12; ++swing) {
      float side = swing % 2 ? -0.5f : 0.5f;
      // The exchange hands out the current side and flips it for the next machine, so neighbours
      // lean opposite ways. The starting side changes with each swing, so each machine rocks to
      // and fro.
      for (const auto& machine : machines) machine->SetRotation(Roll(std::exchange(side, -side)));
      co_await Seconds(0.1f);
    }
    // The last swing leaves them tilted, so they are set upright here.
    for (const auto& machine : machines) machine->SetRotation(Roll(0));
  }

  float slotsCurrentHP = 0;
  bool canBeHit = true;
};
REGISTER_COMPONENT(LeftSlotMachScript);

// Explosions count by their damage.
class LeftSlotMachHitScript : public DetonatableObject {
 public:
  // Creation and DetonateNow are left without effect; only Detonate passes a hit on.
  void OnCreate() override {}
  void DetonateNow() override {}
  void Detonate(Ref<WeaponScript> detonater) override {
    // Needs a LeftSlotMachScript on the same object. The damage is looked up by the weapon's
    // current level.
    object->Get<LeftSlotMachScript>()->GotHit(detonater->damage[detonater->weaponLevel]);
  }
};
REGISTER_COMPONENT(LeftSlotMachHitScript);

// One game follows another: a random wait, then CanPlay opens the machine and blinks the light, a
// press starts Play, and the next wait begins after the payout. Since canPlay is false from the
// press until then, two games never overlap.
class RightSlotMachScript : public Component {
 public:
  Ref<LWFSprite> machLWF, personLWF;
  std::vector<Ref<LWFSprite>> rollerLWFs;
  Ref<SceneObject> handle, topLight;
  int smallPrize = 5, medPrize = 10, largePrize = 100;  // for three, four and five equal symbols
  float minTimeBetween = 10, maxTimeBetween = 20;
  TEMPLATE_FIELDS(Component, machLWF, personLWF, rollerLWFs, handle, topLight, smallPrize, medPrize,
                  largePrize, minTimeBetween, maxTimeBetween)

  void OnFirstFrame() override {
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return canPlay; }, [this] { Play(); });
    topLight->SetActive(false);
    machLWF->PlayAnimation("Idle", LOOP, 0);
    personLWF->PlayAnimation("Idle", LOOP, 0);
    // StopRoller writes into symbols, so the list needs its size first. Stopping each roller once
    // also gives it a valid symbol, from which PlaySpinner later builds a clip name.
    symbols.resize(rollerLWFs.size());
    for (size_t k = 0; k < rollerLWFs.size(); ++k) StopRoller(k);
    WaitForNextGame();
  }

 private:
  static constexpr int SYMBOLS = 5;

  void WaitForNextGame() { CallLater(CALL(CanPlay), Random::Range(minTimeBetween, maxTimeBetween)); }
  void CanPlay() {
    canPlay = true;
    CallRepeatedly(CALL(LightLoop), 0, 0.25f);
  }
  void LightLoop() { topLight->SetActive(!topLight->IsActive()); }
  void StopWin() {
    EndWin(machLWF);
    EndWin(personLWF);
  }

  void Play() {
    canPlay = false;
    // Cancelled before the light is put out, or the next toggle would switch it on again.
    CancelCalls("LightLoop");
    topLight->SetActive(false);
    StartRoutine("PlaySlotMach", PlaySlotMach());
  }
  Routine PlaySlotMach() {
    AudioController::instance()->PlaySound(SoundEnum::stage17Slot, 0.5f);
    Tween::TurnBy(handle, {0, 0, 90}, {.duration = 0.3f, .easing = Easing::QuadraticIn});
    co_await Seconds(0.3f);
    Tween::TurnBy(handle, {0, 0, -90}, {.duration = 0.5f});
    for (size_t k = 0; k < rollerLWFs.size(); ++k) {
      StartRoutine("PlaySpinner", PlaySpinner(k));
      co_await Seconds(0.2f);
    }
    // PayOut reads the symbols, so all rollers must have stopped. Each spins for 2 seconds and the
    // last starts 0.2 seconds before this wait, so it stops with about 1.2 seconds to spare. Keep
    // this wait longer than the spin.
    co_await Seconds(3);
    PayOut();
    WaitForNextGame();
  }
  Routine PlaySpinner(size_t k) {
    // The start clip is chosen by the symbol still showing, so the picture does not jump. A roller
    // going from 3 to 4 plays Roll3Start, Loop and Roll4Stop.
    rollerLWFs[k]->PlayAnimation("Roll" + std::to_string(symbols[k]) + "Start", ONCE, 0);
    rollerLWFs[k]->QueueAnimation("Loop", LOOP, 0);
    co_await Seconds(2);
    StopRoller(k);
  }
  void StopRoller(size_t k) {
    // The draw runs from 0 to 8. Remainders 0 to 3 turn up twice and 4 once, so symbols 1 to 4
    // have two chances in nine each and symbol 5 has one.
    symbols[k] = Random::Range(0, 2 * SYMBOLS - 1) % SYMBOLS + 1;  // the last comes half as often
    rollerLWFs[k]->PlayAnimation("Roll" + std::to_string(symbols[k]) + "Stop", ONCE, 0);
  }
  // Only the size of the largest group matters, not which symbol it is or where it stands: 2, 5,
  // 2, 1, 2 gives three and pays smallPrize.
  void PayOut() {
    std::map<int, int> counts;
    for (const int symbol : symbols) ++counts[symbol];
    int most = 0;
    for (const auto& [symbol, count] : counts) most = std::max(most, count);
    if (most >= 3) Win(most == 3 ? smallPrize : most == 4 ? medPrize : largePrize);
  }
  void Win(int iCoins) {
    StageController::instance()->DropCoins(iCoins, Vec2(object->Position()));
    AudioController::instance()->PlaySound(SoundEnum::stage17SlotWinner, 1);
    machLWF->PlayAnimation("Win", LOOP, 0);
    personLWF->PlayAnimation("Win", LOOP, 0);
    CallLater(CALL(StopWin), Random::Range(2.5f, 4.5f));
  }

  std::vector<int> symbols;  // that the rollers show, from 1
  bool canPlay = false;
};
REGISTER_COMPONENT(RightSlotMachScript);

}  // namespace
