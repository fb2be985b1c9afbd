// The thermostat in the office. A tap turns it right up or right down, and the bosses have to bear it.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/TouchableObject.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

class Stage1ThermostatScript : public Component {
 public:
  Ref<SceneObject> thermostatDial, firePrefab;
  Ref<Sprite> thermostatColourSprite;
  Ref<TouchableObject> toucher;
  Color coldColor, hotColor, bossColdColor, bossHotColor;
  Ref<ParticleSystem> coldPS1, coldPS2, hotPS1, hotPS2;
  TEMPLATE_FIELDS(Component, thermostatDial, firePrefab, thermostatColourSprite, toucher, coldColor, hotColor,
                  bossColdColor, bossHotColor, coldPS1, coldPS2, hotPS1, hotPS2)

  void OnFirstFrame() override {
    thermostatColourSprite->color = Color(0, 0, 0, 0);
    // A tap counts when no sequence is running, so two of them can't pull at the dial and the
    // colours together. DoSequence frees the flag as its last step.
    toucher->WhenPressed(
        this, [this] { return !isDoingSequence; },
        [this] { StartRoutine("DoSequence", DoSequence(Random::Chance(0.5f))); });
  }

 private:
  Routine DoSequence(bool isHot) {
    isDoingSequence = true;
    // Picked once and kept, so that the effects stopped at the end are the ones started here.
    const auto effects = isHot ? std::array{hotPS1, hotPS2} : std::array{coldPS1, coldPS2};
    const Color color = isHot ? hotColor : coldColor;
    const float turn = isHot ? -90 : 90;

    co_await OverTime(0.5f, [=, this](float done) { thermostatDial->SetLocalAngles({0, 0, turn * done}); });
    for (const auto& effect : effects) effect->Play();
    co_await OverTime(2.5f, [=, this](float done) { thermostatColourSprite->color = color * done; });
    co_await Seconds(2.5f);
    TintBosses(isHot ? bossHotColor : bossColdColor, 5);
    // Half a second longer than the tint takes, so the bosses have their full colour before the
    // harm begins.
    co_await Seconds(5.5f);
    for (int left = Random::Range(4, 8); left > 0; --left) {
      // The list is asked for anew in each round, so a round strikes the bosses there are at that
      // time.
      for (const auto& boss : BossController::instance()->GetAllBosses()) isHot ? Burn(boss) : Freeze(boss);
      co_await Seconds(Random::Range(0.5f, 1.0f));
    }
    if (!isHot) co_await Seconds(2.5f);

    for (const auto& effect : effects) effect->Stop();
    TintBosses(Color(), 2.5f);
    // The way in, run backwards: the colour goes first and then the dial, and both end at zero.
    co_await OverTime(2.5f, [=, this](float done) { thermostatColourSprite->color = color * (1 - done); });
    co_await OverTime(0.5f, [=, this](float done) {
      thermostatDial->SetLocalAngles({0, 0, turn * (1 - done)});
    });
    isDoingSequence = false;
  }

  static void TintBosses(const Color& color, float seconds) {
    for (const auto& boss : BossController::instance()->GetAllBosses()) {
      for (const auto& part : boss->AllBodyParts()) {
        // An entry can be empty, so it is checked before use, as in Freeze.
        if (part) part->SetSkinColorOverTime(color, seconds);
      }
    }
  }

  void Burn(const Ref<BossScript>& boss) {
    const Vec3 place = boss->head->object->Position() + Vec3(Random::InCircle(), -0.1f);
    boss->head->AttachGameObject(World::Copy(firePrefab, place));
    boss->AttackBoss(1, 1, WoundID::Burn, WeaponID::StageWeapon, boss->head, BossActionStateID::Ouch);
    // The attack comes in every round, this further wound in about three of four.
    if (Random::Chance(0.75f)) boss->head->ApplyWound(WoundID::Burn);
  }

  static void Freeze(const Ref<BossScript>& boss) {
    for (const auto& part : boss->AllBodyParts()) {
      // Each part draws for itself: of 12 parts, about 9 are frozen in a round.
      if (part && Random::Chance(0.75f)) part->ApplyWound(WoundID::Freeze);
    }
  }

  bool isDoingSequence = false;
};
REGISTER_COMPONENT(Stage1ThermostatScript);

}  // namespace
