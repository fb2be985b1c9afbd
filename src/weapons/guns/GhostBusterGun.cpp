// The ghost buster gun: three crackling lines that reach from the gun to whatever stands in their way.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/GunWeaponScript.h"

// A line that waves along the beam. Its length is the line's own y.
struct BeamLine {
  Ref<LineRenderer> lr;
  int nodeCount = 20;
  std::vector<float> amp{0, 0, 0, 0};  // how far it swings out, by quarters of the beam
  float ampStep = 0.1f;
  float cycles = 2;  // waves along the beam
  bool ampUp = true;
  RECORD_FIELDS(lr, nodeCount, amp, ampStep, cycles, ampUp)

  void Reset() { lr->points.assign(static_cast<size_t>(nodeCount), Vec3(0)); }
  // The swing grows to one side, shrinks and grows to the other.
  void Pulse() {
    ampPercent += ampUp ? ampStep : -ampStep;
    if (std::abs(ampPercent) >= 1) ampUp = !ampUp;
  }
  // Where the line wants to be at a point, given as a fraction of the beam's length.
  Vec2 Goal(float fraction, float length) const {
    const size_t quarter = std::min(static_cast<size_t>(fraction * 4), amp.size() - 1);
    const float wave = std::sin(fraction * cycles * 2 * PI);
    return {wave * amp[quarter] * ampPercent, fraction * length};
  }

 private:
  float ampPercent = 0;
};

class GhostBusterGunWeaponManager : public GunWeaponManager {
 public:
  BeamLine mainLine, secondLine, thirdLine;
  Ref<SceneObject> basePS, hitPS;  // at both ends
  std::shared_ptr<SoundClip> loopSound;
  TEMPLATE_FIELDS(GunWeaponManager, mainLine, secondLine, thirdLine, basePS, hitPS, loopSound)

  void OnFirstFrame() override { ResetLines(); }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    switch (touchType) {
      case TouchType::Began:
        ResetLines();
        SwitchOn(true);
        FadeSound();
        shotSound = AudioController::instance()->PlaySound(loopSound, object, 1);
        shotSound->loop = true;
        break;
      case TouchType::Moved:
        Reach(position);
        break;
      case TouchType::Ended:
        SwitchOn(false);
        FadeSound();
        break;
    }
  }

 private:
  void ResetLines() {
    for (BeamLine* line : {&mainLine, &secondLine, &thirdLine}) line->Reset();
  }
  void SwitchOn(bool on) {
    basePS->SetActive(on);
    hitPS->SetActive(on);
  }
  void FadeSound() {
    if (shotSound) shotSound->loop = false;  // it sounds to its end
  }
  void Reach(const Vec3& finger) {
    constexpr float REACH = 20, BEFORE_THE_GUN = 1;
    const Vec3 from = AtDepth(finger, VNConst::BOSS_Z);
    const Vec3 direction = Normalized(AimFrom(from));
    const auto hit = Physics::Ray(from, direction, REACH, Layers::Mask("Wall") | Layers::Mask("Boss"));
    if (!hit) return;
    const float length = glm::distance(Vec2(hit->point), Vec2(object->Position())) - BEFORE_THE_GUN;
    Follow(mainLine, length, 0);
    Follow(secondLine, length, 0.1f);
    Follow(thirdLine, length, 0.1f);
    hitPS->SetLocalPosition(mainLine.lr->points.back());
  }
  // Jittering lines jump to the side at once; all lines stretch slowly.
  static void Follow(BeamLine& line, float length, float jitter) {
    constexpr float SLOWLY = 0.1f;
    line.Pulse();
    std::vector<Vec3>& nodes = line.lr->points;
    for (size_t i = 0; i < nodes.size(); ++i) {
      Vec2 goal = line.Goal(static_cast<float>(i) / static_cast<float>(nodes.size() - 1), length);
      if (i > 0 && jitter > 0)
        goal += Vec2(Random::Chance(0.5) ? jitter : -jitter, Random::Chance(0.5) ? jitter : -jitter);
      nodes[i] = {jitter > 0 ? goal.x : Lerp(nodes[i].x, goal.x, SLOWLY), Lerp(nodes[i].y, goal.y, SLOWLY),
                  0};
    }
  }

  Ref<SoundSource> shotSound;
};
REGISTER_COMPONENT(GhostBusterGunWeaponManager);

class GhostBusterGunWeaponScript : public GunWeaponScript {
 public:
  Ref<SceneObject> ghostPrefab;  // leaves whom it knocks out
  TEMPLATE_FIELDS(GunWeaponScript, ghostPrefab)

  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override {
    const Ref<BossScript> boss = bodyPart ? bodyPart->bossScript : nullptr;
    const bool stood = boss && boss->CurrentHP() > 0;
    GunWeaponScript::SendBossDamage(bodyPart, coinMultiplier, damageMultiplier, actionState);
    if (stood && boss->CurrentHP() <= 0) World::Copy(ghostPrefab, boss->head->object->Position(), Roll(0));
  }
};
REGISTER_COMPONENT(GhostBusterGunWeaponScript);
