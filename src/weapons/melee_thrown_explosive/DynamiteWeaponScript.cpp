#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// A bundle on one fuse: its firecrackers go off one by one, and then the stick.
class DynamiteWeaponScript : public GrenadeWeaponScript {
 public:
  std::vector<Ref<SceneObject>> firecrackers;  // the last one goes first
  float initialExplosionTime = 2.5f;           // until then; the fuse's time is for each further one
  Ref<LineRenderer> fuse;
  Ref<SceneObject> sparklesGO;
  std::vector<Ref<SceneObject>> fuseAttachments;  // the stick's, and one for each firecracker
  TEMPLATE_FIELDS(GrenadeWeaponScript, firecrackers, initialExplosionTime, fuse, sparklesGO, fuseAttachments)

  void InitWeapon(int level) override {
    GrenadeWeaponScript::InitWeapon(level);
    sparkleOffset = object->DirectionToLocal(sparklesGO->Position() - End()->Position());
    BurnFor(initialExplosionTime);
  }
  void OnFrame() override {
    GrenadeWeaponScript::OnFrame();
    nextTimer -= Clock::FrameTime();
    const Vec3 stretch = sparkleOffset * std::max(0.0f, nextTimer / nextTime);
    sparklesGO->SetPosition(End()->Position() + object->DirectionToWorld(stretch));
    fuse->points.clear();
    for (size_t i = 0; i <= firecrackers.size(); ++i) fuse->points.push_back(fuseAttachments[i]->Position());
    fuse->points.push_back(sparklesGO->Position() + Vec3(0, 0, 0.01f));
  }
  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    if (firecrackers.empty()) {
      destroyOnExplosion = true;
      return GrenadeWeaponScript::DoExplosion();
    }
    const Ref<SceneObject> cracker = firecrackers.back();
    const Ref<SceneObject> effect = BurstAt(cracker->Position());
    const Vec3 burnt = End()->Position();
    World::Destroy(cracker);
    firecrackers.pop_back();
    sparkleOffset = object->DirectionToLocal(burnt - End()->Position());
    BurnFor(explosionTime);
    return effect;
  }

 private:
  Ref<SceneObject> End() const { return fuseAttachments.at(firecrackers.size()); }
  void BurnFor(float seconds) {
    nextTime = nextTimer = seconds;
    CancelCalls("DoExplosion");
    CallLater(CALL(DoExplosion), seconds);
  }

  float nextTime = 1, nextTimer = 0;  // of the stretch that burns
  Vec3 sparkleOffset{0};              // its length, in the stick's own axes
};
REGISTER_COMPONENT(DynamiteWeaponScript);
