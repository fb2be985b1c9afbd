// Posts that the player sets up, each joined to the one before by a beam that burns the boss.
#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class LaserGridLineWeaponScript : public WeaponScript {
 public:
  // Sets the capsule's diameter, so 0.3 gives a radius of 0.15. The drawn width is set apart from
  // it in OnFrame.
  float LineWidth = 0.3f;  // that hurts
  Ref<SceneObject> bloodPrefab;
  TEMPLATE_FIELDS(WeaponScript, LineWidth, bloodPrefab)

  void OnCreate() override {
    WeaponScript::OnCreate();
    line = object->Get<LineRenderer>();
    capsule = object->Get<CapsuleCollider>();
    capsule->radius = LineWidth / 2;
    // The axis that LookRotation lays along the beam in SetLinePositions, where the height becomes
    // the beam's length.
    capsule->axis = 2;
  }
  // Stretches the beam between two world points: with posts at x 0 and 4, its object sits at 2 and
  // the capsule is 4 long. It needs the capsule found in OnCreate.
  void SetLinePositions(const Vec3& startPosition, const Vec3& endPosition) {
    for (const auto& glow : object->GetAllBelow<LineRenderer>()) glow->points = {startPosition, endPosition};
    object->SetPosition((startPosition + endPosition) * 0.5f);
    object->SetRotation(LookRotation(startPosition - endPosition));
    // Converted to local space, so this has to follow the move and the turn above. The beam is
    // drawn at the posts' depth while its capsule lies at the boss's.
    capsule->center =
        object->PointToLocal(AtDepth(object->Position(), VNConst::BOSS_Z));  // it burns him there
    capsule->height = glm::distance(startPosition, endPosition);
  }
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override {
    // Four hits in ten replace the reaction asked for by the caller with an electric one.
    if (Random::Chance(0.4)) actionState = BossActionStateID::Electrocute;
    if (bloodPrefab) World::Copy(bloodPrefab, bodyPart->object->Position(), Roll(0));
    WeaponScript::SendBossDamage(bodyPart, coinMultiplier, damageMultiplier, actionState);
  }
  // Its glow flickers about the core.
  void OnFrame() override {
    // The random part gives 0.45 to 0.75 and the slow pulse adds up to 0.25, so the width stays
    // between 0.45 and 1. The pulse repeats every half second.
    const float width = PingPong(Clock::Time(), 0.25f) + Random::Range(0.6f, 1.0f) * 0.75f;
    line->SetWidth(width, width);
  }
  // Burns on entry only. A part that stays in the beam has to leave and come back to be hurt again
  // this way.
  void OnTriggerEnter(Collider& other) override {
    if (other.object->tag == VNConst::TAG_BODY_PART) {
      AttackBoss(other.object->Get<BodyPart>(), other.object->Position());
    }
  }

 private:
  Ref<LineRenderer> line;
  Ref<CapsuleCollider> capsule;
};
REGISTER_COMPONENT(LaserGridLineWeaponScript);

class LaserGridWeaponManagerScript : public WeaponManager {
 public:
  Ref<LaserGridLineWeaponScript> laserWeapon;
  TEMPLATE_FIELDS(WeaponManager, laserWeapon)

  void OnCreate() override {
    if (Ref<HUD> hud = HUD::instance(); hud && hud->resetButton) {
      // After a reset the next post starts a new chain instead of joining to one placed before it.
      hud->resetButton->Clicked.Subscribe(this, [this](Ref<Button>) { ClearLaserBases(); });
    }
    WeaponManager::OnCreate();
  }
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override {
    Ref<WeaponScript> post = WeaponManager::CreateWeapon(spawnPos, rotation);
    if (!post) return nullptr;
    laserBases.push_back(post);
    if (laserBases.size() > 1) CreateLaser();
    return post;
  }
  // From the newest post to the one before it, which is done then.
  void CreateLaser() {
    // With posts A, B and C, placing B makes the beam A-B and leaves only B waiting; placing C
    // then makes B-C. Both references are taken before the list shrinks.
    const Ref<WeaponScript> newest = laserBases.back(), older = laserBases[laserBases.size() - 2];
    const Ref<SceneObject> beam = World::Copy(laserWeapon->object, object->Position(), Roll(0));
    const auto script =
        WeaponScript::LetLoose(beam, weaponLevel, currentCustomization).As<LaserGridLineWeaponScript>();
    // The beam belongs to the older post and follows it. Its world position is set afterwards,
    // once the parent is in place.
    beam->SetParent(older->object);
    RemoveLaserGridWeapon(older);
    script->SetLinePositions(newest->object->Position(), older->object->Position());
  }
  void ClearLaserBases() { laserBases.clear(); }
  void RemoveLaserGridWeapon(Ref<WeaponScript> ws) {
    std::erase_if(laserBases, [&](const auto& post) { return post.Key() == ws.Key(); });
  }

 private:
  std::vector<Ref<WeaponScript>> laserBases;  // posts that wait for a neighbour
};
REGISTER_COMPONENT(LaserGridWeaponManagerScript);

class LaserGridWeaponScript : public WeaponScript {
 public:
  void OnCreate() override {
    lgws = World::FindFirst<LaserGridWeaponManagerScript>();
    WeaponScript::OnCreate();
  }
  void DestroyWeapon() override {
    // A post destroyed while it waits must leave the list, or the next one would be joined to a
    // post that is gone.
    if (lgws) lgws->RemoveLaserGridWeapon(this);
    WeaponScript::DestroyWeapon();
  }

 private:
  Ref<LaserGridWeaponManagerScript> lgws;
};
REGISTER_COMPONENT(LaserGridWeaponScript);
