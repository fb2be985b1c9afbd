// The mail man looks in now and then, and the parcels come flying.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"

namespace {
class Stage1MailManFeature : public StageFeatureScript {
 public:
  Ref<LWFSprite> mailManLWF;
  Ref<SceneObject> boxPrefab, boxThrowFromPosition;
  int leastWait = 30, mostWait = 120;
  TEMPLATE_FIELDS(StageFeatureScript, mailManLWF, boxPrefab, boxThrowFromPosition, leastWait, mostWait)

  void OnFirstFrame() override {
    // The end of his clip sends him away, and Leave books the next Visit, so the two keep each
    // other going.
    mailManLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string&) { Leave(); });
    mailManLWF->object->SetActive(false);
    // An unlocking may already have booked a Visit; a second booking would start another round
    // beside the first.
    if (!HasCall("Visit")) Leave();  // he is not coming at once to show himself off
  }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    CallLater(CALL(Visit), 1);
  }

 private:
  void Leave() {
    mailManLWF->object->SetActive(false);
    CallLater(CALL(Visit), static_cast<float>(Random::Range(leastWait, mostWait)));
  }

  void Visit() {
    mailManLWF->object->SetActive(true);
    mailManLWF->PlayAnimation("Enter", LWFAnimationClipType::PlayOnce, 0);
    // The box flies up and to the left, with the same amount on both axes, such as (-700, 700).
    StageWeapons::Throw(World::Copy(boxPrefab, boxThrowFromPosition->Position()),
                        Vec2(-1, 1) * Random::Range(600.0f, 800.0f));
    // Counted from the start of the clip, so the shout comes shortly after the box.
    CallLater(CALL(Shout), 0.45f);
  }
  void Shout() { AudioController::instance()->PlaySound(SoundEnum::MailMan, mailManLWF->object, 1); }
};
REGISTER_COMPONENT(Stage1MailManFeature);
}  // namespace
