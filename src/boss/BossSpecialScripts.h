// What magic makes of a boss. Snowman, skeleton and frog stand in for him and have pictures of their own;
// tiny and duplicate bosses come to help him and vanish after a while.
#pragma once
#include "boss/BossScript.h"

// Base of those that stand in: they take no wounds and show no feelings.
class StandInBossScript : public BossScript {
 public:
  Ref<Sprite> headImage;
  TEMPLATE_FIELDS(BossScript, headImage)

  void ApplyWound(float, WoundID, WeaponID, Ref<BodyPart>, BossActionStateID) override {}
  // From one custom look to another he turns back into a normal boss, who then puts it on.
  void LoadCustomBossCustomization(int iMap) override;

 protected:
  void ShowHead(const char* spriteName);
};

class BossSnowmanScript : public StandInBossScript {
 public:
  Ref<SceneObject> snowmanBloodPS;
  TEMPLATE_FIELDS(StandInBossScript, snowmanBloodPS)

  using BossScript::AttackBoss;
  void AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID, WeaponID iWeaponID,
                  Ref<BodyPart> iBodyPart, float iDropCoinsOnGround,
                  BossActionStateID iActionStateID) override;
  void KillBoss(bool playDeadEffects) override;
  void WakeUpBoss(bool iIsRevived) override;
};

class BossSkeletonScript : public StandInBossScript {
 public:
  void KillBoss(bool playDeadEffects) override;
  void WakeUpBoss(bool iIsRevived) override;
};

class BossFrogScript : public StandInBossScript {
 public:
  void KillBoss(bool playDeadEffects) override;
  void WakeUpBoss(bool iIsRevived) override;
};

// Base of the helpers. They go when they are beaten, when their time is up, when the stage is reset, and when
// a finisher begins or another boss takes the place of the one whom they came to help.
class HelperBossScript : public BossScript {
 public:
  Ref<SceneObject> destroyPS;
  float lifeTime = 180;
  float goneAfterKnockOut = 7;
  TEMPLATE_FIELDS(BossScript, destroyPS, lifeTime, goneAfterKnockOut)

  void StageResetHandler();
  void KillBoss(bool playDeadEffects) override;
  void OnFirstFrame() override;

 protected:
  bool IsHelper() const override { return true; }

 private:
  void Puff();
};

class BossTinyScript : public HelperBossScript {
 public:
  BossTinyScript() {
    lifeTime = 240;
    goneAfterKnockOut = 10;
  }
};

class BossDuplicateScript : public HelperBossScript {
 public:
  void KillBoss(bool) override { HelperBossScript::KillBoss(false); }  // without a last word
  void OnDestroy() override;
};
