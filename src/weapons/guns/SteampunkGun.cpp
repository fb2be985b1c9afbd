// The steampunk gun, all wheels and levers, and its bullets.
#include "boss/BodyPart.h"
#include "core/AutoSine.h"
#include "core/AutoSpin.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/framework/OutAndBack.h"

// Adds a second shell cover, two spinning wheels and two levers to the common gun. The wheels
// stand still during a reload while the levers flip, and the routine that moves the levers also
// sets the wheels going again.
class SteampunkGunWeaponManager : public GunWeaponManager {
 public:
  // Moves with the first one.
  Ref<SceneObject> shellCover2, shellCoverBeginTransform2, shellCoverEndTransform2;
  Ref<AutoSpinScript> spinner1, spinner2;
  Ref<Sprite> toggle1, toggle2;  // levers
  TEMPLATE_FIELDS(GunWeaponManager, shellCover2, shellCoverBeginTransform2, shellCoverEndTransform2, spinner1,
                  spinner2, toggle1, toggle2)

  void SelectWeapon() override {
    GunWeaponManager::SelectWeapon();
    shellCoverBeginPos2 = PoseOf(shellCoverBeginTransform2).position;
    shellCoverEndPos2 = PoseOf(shellCoverEndTransform2).position;
  }
  void AnimateShellCover() override {
    GunWeaponManager::AnimateShellCover();
    // Takes its start and duration from the first cover, so the two can't drift apart.
    shellCover2->SetLocalPosition(
        OutAndBack(shellCoverBeginPos2, shellCoverEndPos2, Clock::Time() - shellCoverStart, shellCoverTime));
  }
  void ReloadWeapon() override {
    // Stopped here and started again only at the end of WoggleToggles; stopping that routine early
    // would leave the wheels still.
    LetWheelsSpin(false);
    StartRoutine("WoggleToggles", WoggleToggles(reloadTime[weaponLevel]));
    GunWeaponManager::ReloadWeapon();
  }

 private:
  void LetWheelsSpin(bool spin) {
    spinner1->SetEnabled(spin);
    spinner2->SetEnabled(spin);
  }
  void Flip(bool first, bool second) {
    toggle1->flipX = first;
    toggle2->flipX = second;
  }
  Routine WoggleToggles(float time) {
    // Left and right by turns, with both levers back in between.
    constexpr bool POSITIONS[][2] = {
        {true, false}, {false, false}, {false, true}, {false, false}, {true, false}};
    for (const auto& [first, second] : POSITIONS) {
      Flip(first, second);
      // The five positions share the time evenly: a reload of 2 seconds gives each 0.4.
      co_await Seconds(time / std::size(POSITIONS));
    }
    // The resting position, the same whatever the last step was.
    Flip(false, true);
    LetWheelsSpin(true);
  }

  Vec3 shellCoverBeginPos2{0}, shellCoverEndPos2{0};
};
REGISTER_COMPONENT(SteampunkGunWeaponManager);

// What one sees of the bullet weaves about its path, and bursts where it is.
class SteampunkGunWeaponScript : public GunWeaponScript {
 public:
  Ref<SceneObject> subSprite;
  TEMPLATE_FIELDS(GunWeaponScript, subSprite)

  void InitWeapon(int level) override {
    GunWeaponScript::InitWeapon(level);
    // Put in place first, then attached, so the trail starts at the weaving picture and follows it
    // rather than the straight path of the bullet.
    bulletTrailPS->SetPosition(subSprite->Position());
    bulletTrailPS->SetParent(subSprite);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // If the hit does no harm, there is no burst, no remains and no sound.
    if (!Hurt(bodyPart, actionStateID)) return false;
    // The burst appears at the visible picture, while the remains go to the point of contact.
    ExplodeAt(OneOf(explosionPSOnBossPrefab), subSprite->Position());
    if (!remainPrefabs.empty()) CreateRemains(bodyPart, position, OneOf(remainPrefabs));
    PlaySounds(collideBossSounds);
    return true;
  }
};
REGISTER_COMPONENT(SteampunkGunWeaponScript);
