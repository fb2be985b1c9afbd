// The branding iron and the marks that it leaves.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/TouchHoldWeapon.h"

// Touching the boss's head with a hot iron ties the iron to it, and damage follows at intervals
// until burnTime is over or the iron is hidden. StopBurning then frees it, leaves a mark on the
// head and begins the cooling time. Two flags carry this: isBurning while it is tied, and canBurn
// when it is hot and ready, with both false while it cools. The mark fades by itself and removes
// its object when it can no longer be seen.
class BranderRemainScript : public Component {
 public:
  std::vector<std::string> ScarImageNames, EasterEggImageNames;
  Ref<Sprite> scarSprite;
  float maxFadeTime = 20;
  TEMPLATE_FIELDS(Component, ScarImageNames, EasterEggImageNames, scarSprite, maxFadeTime)

  void InitRemain(float alpha, bool isEasterEgg) {
    scarSprite->SetSprite(Random::Pick(isEasterEgg ? EasterEggImageNames : ScarImageNames));
    scarSprite->color.a = alpha;
  }
  void OnFrame() override {
    // maxFadeTime is for a mark of full strength: at 20 seconds, one that starts at alpha 0.5 is
    // gone after 10.
    scarSprite->color.a -= Clock::FrameTime() / maxFadeTime;
    if (scarSprite->color.a <= 0) World::Destroy(object);
  }
};
REGISTER_COMPONENT(BranderRemainScript);

// Burns the boss as long as it is held to his head, and has to get hot again afterwards.
class BranderWeaponScript : public TouchHoldWeaponScript {
 public:
  float burnTime = 3;
  float burnDamageCooldown = 0.2f;
  PerLevel<float> betweenBurnCooldown{3, 1};
  float remainMaxAlpha = 1;
  Ref<SceneObject> anchorTransform;  // the iron's face
  std::shared_ptr<SoundClip> sizzlingSound, sizzlingEndSound;
  Ref<Sprite> branderImage;
  Ref<SceneObject> hotPS;
  TEMPLATE_FIELDS(TouchHoldWeaponScript, burnTime, burnDamageCooldown, betweenBurnCooldown, remainMaxAlpha,
                  anchorTransform, sizzlingSound, sizzlingEndSound, branderImage, hotPS)

  void OnFrame() override {
    // The base class's work for the frame rests during a burn, while the spring holds the iron to
    // the head.
    if (!isBurning) TouchHoldWeaponScript::OnFrame();
  }
  void OnTriggerEnter(Collider& other) override { CheckAndBurn(other); }
  // An iron that is still in the head when it gets hot again has no new enter event, so the next
  // burn has to start from here.
  void OnTriggerStay(Collider& other) override { CheckAndBurn(other); }
  void CheckAndBurn(const Collider& other) {
    const Ref<BodyPartHead> head = other.object->Get<BodyPartHead>();
    if (!canBurn || isDestroyed || !head || !head->bossScript) return;
    boss = head->bossScript;
    isBurning = true;
    canBurn = false;
    startBurnTime = Clock::Time();
    const Ref<SpringJoint> grip = object->Add<SpringJoint>();
    // The spring holds the iron by its face and not by its middle.
    grip->anchor = anchorTransform->LocalPosition();
    grip->connectedBody = head->object->Get<Rigidbody>();
    grip->spring = 1e9f;
    CallRepeatedly(CALL(DoBurnDamage), 0, burnDamageCooldown);
    CallLater(CALL(StopBurning), burnTime);
    sizzling = AudioController::instance()->PlayWeaponSound(sizzlingSound, object, 1);
    sizzling->loop = true;
  }
  void DoBurnDamage() {
    // The boss may disappear during the burn, while the repeated calls go on.
    if (!boss) return;
    SendBossDamage(boss->head, 1, 1, BossActionStateID::Ouch);
    StageController::instance()->CreateManagedPS(
        OneOf(explosionPSOnBossPrefab), AtDepth(anchorTransform->Position(), VNConst::WEAPON_FRONT_PS_Z),
        Roll(0));
  }
  void StopBurning() {
    CancelCalls("DoBurnDamage");
    // When hiding ends the burn early, the call set for burnTime is still waiting and could cut
    // the next burn short.
    CancelCalls("StopBurning");
    // Hiding an iron that is not burning ends here, so it leaves no mark and does not start to
    // cool again.
    if (!std::exchange(isBurning, false)) return;
    if (const auto grip = object->Get<SpringJoint>()) World::Remove(grip);
    object->Get<Rigidbody>()->velocity = Vec3(0);  // or it would fly on beside the finger
    if (sizzling) sizzling->Stop();
    AudioController::instance()->PlaySound(sizzlingEndSound, anchorTransform->Position());
    if (boss) LeaveMark();
    SetHot(false);
    CallLater(CALL(SetCanBurn), betweenBurnCooldown[weaponLevel]);
  }
  void SetCanBurn() {
    canBurn = true;
    SetHot(true);
  }
  void HideWeapon() override {
    StopBurning();
    TouchHoldWeaponScript::HideWeapon();
  }

 private:
  void SetHot(bool isHot) {
    branderImage->SetSprite(isHot ? "BranderHot" : "Brander");
    hotPS->SetActive(isHot);
  }
  // As deep as the burn was long.
  void LeaveMark() {
    const float depth = boss->head->spritesContainer->Position().z - 0.05f;
    const auto mark = StageController::instance()->CreateManagedPS(
        OneOf(remainPrefabs), AtDepth(anchorTransform->Position(), depth), Roll(0));
    if (!mark) return;
    // As a child of the head, the mark moves with it.
    mark->SetParent(boss->head->object);
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    // Let go after 1.5 of 3 seconds, the iron leaves a mark that starts at half of remainMaxAlpha.
    mark->Get<BranderRemainScript>()->InitRemain(
        Progress(Clock::Time() - startBurnTime, burnTime) * remainMaxAlpha, stage && stage->brandsWords);
  }

  bool isBurning = false;
  bool canBurn = true;
  float startBurnTime = 0;
  Ref<SoundSource> sizzling;
};
REGISTER_COMPONENT(BranderWeaponScript);
