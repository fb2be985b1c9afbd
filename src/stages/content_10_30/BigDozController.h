// The giant of the last stage. He tears off the roof to get at the boss, and then it is either his fist or
// his behind.
#pragma once
#include "core/LWFSprite.h"

class BigDozController : public Component {
 public:
  Ref<LWFSprite> bossFrontLWF, bossBackLWF;  // what of him is before and behind the wall; both play the same
  Ref<SceneObject> ceilingContainer, ceilingSprite;
  Ref<ParticleSystem> ceilingPS;
  Ref<SceneObject> punchAttackPos, fartAttackPos;
  Ref<SceneObject> punchAttackPS, fartSpawnPS;  // either may be missing
  Ref<ParticleSystem> fartPS;
  float attackRadius = 1;
  int ATTACK_COUNT = 5;  // of one cloud
  TEMPLATE_FIELDS(Component, bossFrontLWF, bossBackLWF, ceilingContainer, ceilingSprite, ceilingPS,
                  punchAttackPos, fartAttackPos, punchAttackPS, fartSpawnPS, fartPS, attackRadius,
                  ATTACK_COUNT)

  bool isRunningFinisher = false;  // he and the guns in the walls have other things to do

  void BeginFinisher();
  void PlayAnimation(const std::string& animationName, LWFAnimationClipType type);
  void OnFirstFrame() override;

 private:
  Routine StartIdle();
  Routine RipCeilingOff();
  Routine PushCeiling(Vec3 velocity, float time);
  Routine RandomAttack();
  Routine FartAttack();
  Routine DoFartPS();
  void AnimationComplete(std::string animationName);
  void LandPunch();
};
