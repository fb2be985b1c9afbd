// The magic wand, and its tip, which dresses the boss anew.
#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/AutoDestroyObject.h"
#include "core/VNConst.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Adds nothing, but gives the tip a type of its own to look for above itself.
class MagicWandMeleeWeaponScript : public MeleeWeaponScript {};
REGISTER_COMPONENT(MagicWandMeleeWeaponScript);

namespace {
// Leaves out None, so a draw cannot take the hat or hair away. Returning int lets the pickers for
// different enums share one function pointer type. The enum needs at least one value besides None,
// or there is nothing to pick from.
template <NamedEnum E>
int AnyLook() {
  std::vector<E> looks = ValuesIn<E>();
  std::erase(looks, E::None);
  return ToInt(Random::Pick(looks));
}

struct LookCategory {
  BossCustomizationCategory category;
  int (*any)();
};
// A category must stand beside the picker for its own enum. A wrong pair would still compile,
// since the value is passed on as a plain int.
const LookCategory CATEGORIES[] = {
    {BossCustomizationCategory::Skin, AnyLook<SkinID>},
    {BossCustomizationCategory::Hat, AnyLook<HatID>},
    {BossCustomizationCategory::Hair, AnyLook<HairID>},
    {BossCustomizationCategory::Glasses, AnyLook<GlassesID>},
    {BossCustomizationCategory::Shoe, AnyLook<ShoeID>},
    {BossCustomizationCategory::Clothes, AnyLook<ClothingID>},
};
}  // namespace

class MagicWandTipScript : public Component {
 public:
  Ref<SceneObject> touchPS;
  PerLevel<float> customizationCooldown{5, 3};
  std::shared_ptr<SoundClip> twinkleSound;
  TEMPLATE_FIELDS(Component, touchPS, customizationCooldown, twinkleSound)

  void OnFirstFrame() override { weaponScript = object->GetAbove<MagicWandMeleeWeaponScript>(); }
  void OnTriggerEnter(Collider& other) override { Touch(other); }
  void OnContactStart(const Contact& contact) override { Touch(*contact.other); }

 private:
  void Touch(Collider& other) {
    if (other.object->tag != VNConst::TAG_BODY_PART) return;
    // Trigger and contact both end up here, so a touch reported by both counts once. The first
    // touch passes at once because no time is stored yet. After one at 10 seconds with a cooldown
    // of 5, the next must come later than 15.
    if (lastTouchTime && Clock::Time() <= *lastTouchTime + customizationCooldown[weaponScript->weaponLevel])
      return;
    lastTouchTime = Clock::Time();
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    // A dead or absent boss gets no new look, but the sound, the sparkle and the attack below
    // still follow, and the cooldown has begun.
    if (boss && !boss->IsDead()) {
      const LookCategory& drawn = Random::Pick(CATEGORIES);
      boss->SwitchCustomization(drawn.category, drawn.any(), true);
    }
    AudioController::instance()->PlaySound(twinkleSound, 1);
    if (touchPS) World::Copy(touchPS, object->Position(), Roll(0))->Add<AutoDestroyObject>()->destroyTime = 3;
    weaponScript->AttackBoss(other.object->Get<BodyPart>(), object->Position());
  }

  Ref<MagicWandMeleeWeaponScript> weaponScript;
  std::optional<float> lastTouchTime;
};
REGISTER_COMPONENT(MagicWandTipScript);
