/*
 * The explosion takes two calls: one that comes before the kunai is attached merely lights the tag
 * and starts a wait of one second, after which the real blast is asked for.
 */
#include "progression/ObjectiveController.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Its paper tag catches fire when it lands, and soon after it blows up.
class KunaiWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> flyingPaper, hitPaper;
  TEMPLATE_FIELDS(ProjectileWeaponScript, flyingPaper, hitPaper)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    Light(false);
  }
  using ProjectileWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    if (!hasAttached) {
      Light(true);
      // If it is still not attached after the second, the call comes back here and the wait begins
      // again.
      RestartRoutine("DestroyAfter", DestroyAfter());
      return nullptr;
    }
    // A blast already under way adds no more progress.
    if (!isExploding && World::Find("SaiWeaponPrefab(Clone)")) {
      ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objKunai, 1);
    }
    return ProjectileWeaponScript::DoExplosion(blast);
  }
  Routine DestroyAfter() {
    co_await Seconds(1);
    DoExplosion();
  }

 private:
  void Light(bool isLit) {
    hitPaper->SetActive(isLit);
    flyingPaper->SetActive(!isLit);
  }
};
REGISTER_COMPONENT(KunaiWeaponScript);
