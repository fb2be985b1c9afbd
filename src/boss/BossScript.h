// One live boss: his health, the hits he takes, how he is knocked out and gets up again, what he says and how
// he looks. Everything reaches him through his body parts.
#pragma once
#include "boss_behaviour/BossActionStateID.h"
#include "core/VNConst.h"
#include "platform/Platform.h"

class BLHitTextScript;
class BodyPart;
class BodyPartBody;
class BodyPartFoot;
class BodyPartHand;
class BodyPartHead;
class BossActionMachine;
class BossBattleController;
class BossController;
class BossInfo;
class BossLWFSprite;
class BubbleScript;
class Rigidbody;
class RipHelperScriptLWF;
class SoundClip;
class SoundSource;
class Sprite;
enum class WeaponID;
enum class BossID;
enum class BossCustomizationCategory;
enum class BossVoiceID;
enum class BossTextID;
enum class BossSound;
enum class BossExpression;
enum class BodyPartType;
enum class WoundID;

class BossScript : public Component {
 public:
  static constexpr float DEFAULT_MAX_HP = 200;
  static constexpr float HEAD_STAND_UP_FORCE = 3200;  // both scaled by the frame time
  static constexpr float BODY_STAND_UP_FORCE = 1800;

  // In water no boss jumps or is held up.
  static bool IsInWater() { return inWater; }
  static void IsInWater(bool isInWater) { inWater = isInWater; }

  // Set by the boss's template.
  Ref<BodyPartBody> body;
  Ref<BodyPartHead> head;
  Ref<BodyPartHand> leftHand, rightHand;
  Ref<BodyPartFoot> leftFoot, rightFoot;
  Ref<SceneObject> offscreenCollider;
  Vec3 bodyPositionForFatality{0, -1.45f, 0};
  Vec3 leftHandPositionForFatality{-0.72f, -1.45f, 0}, rightHandPositionForFatality{0.72f, -1.45f, 0};
  Vec3 leftFootPositionForFatality{-0.365f, -2.2f, 0}, rightFootPositionForFatality{0.365f, -2.2f, 0};
  Vec3 bodyRotationForFatality{0};
  Vec3 leftHandRotationForFatality{0, 0, 42}, rightHandRotationForFatality{0, 0, 322};
  Vec3 leftFootRotationForFatality{0}, rightFootRotationForFatality{0};
  Ref<BossActionMachine> bossActionMachine;
  float actionTimer = 5;  // until his next idea
  float nextRandomActionWait = 8;
  Ref<BossLWFSprite> bossLWFSprite;
  float MAX_HP = 200;
  float DEAD_HP = 0;
  Ref<SceneObject> bubblePrefab;
  Ref<SceneObject> bulletHolePrefab;
  float wallDamageVelocity = 60;
  float wallCollideDamage = 1.5f;
  float wallHitCooldownTime = 3;
  Ref<SceneObject> bossShockHeadPrefab, bossShockBodyPrefab, bossShockHandPrefab, bossShockFootPrefab;
  Ref<SceneObject> hitTextPrefab;
  HAS_TEMPLATE_FIELDS

  Event<> CurrentBossInfoSetDelegate;
  Event<float> HitWhileHiddenDelegate;  // with the damage, which is not done to him

  void InitScriptWithHP(float iHP, const std::string& iOwnerPlayerID);
  std::string OwnerPlayerID() const { return ownerPlayerID; }
  void SetOwner(const std::string& playerID) { ownerPlayerID = playerID; }
  std::shared_ptr<BossInfo> CurrentBossInfo() const { return currentBossInfo; }
  void SetCrownBoss(bool isCrown) { isCrownBoss = isCrown; }
  bool IsCrownBoss() const { return isCrownBoss; }

  // Health.
  float CurrentHP() const { return currentHP; }
  void SetHP(float hp) { currentHP = hp; }
  void SetHPFromBossBattleController(float hp, Ref<BossBattleController> bbc);
  void HealBoss() { currentHP = MAX_HP; }
  float GetMaxHealth() const { return MAX_HP; }
  void UpdateRips();
  void StartContinuousHeal() { RestartRoutine("HealContinuously", HealContinuously()); }
  void StopContinuousHeal() { StopRoutine("HealContinuously"); }
  void BossBattleHealByAmount(float amount);

  // Hits.
  virtual void AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID, WeaponID iWeaponID,
                          Ref<BodyPart> iBodyPart, BossActionStateID iActionStateID);
  virtual void AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID, WeaponID iWeaponID,
                          Ref<BodyPart> iBodyPart, float iDropCoinsOnGround,
                          BossActionStateID iActionStateID);
  virtual void ApplyWound(float iDamageAmount, WoundID iWoundID, WeaponID iWeaponID, Ref<BodyPart> iBodyPart,
                          BossActionStateID iActionStateID);
  Ref<BodyPart> LastAttackedBodyPart() const { return lastAttackedBossBodyPart; }  // by a weapon
  bool CanHitWall();

  // Knock-out and recovery. The hits only lower his health; he goes down at his next frame.
  bool IsDead() const { return bossDead; }
  float LastKillTime() const { return lastKillTime; }
  void SetLastKillTime(float killTime) { lastKillTime = killTime; }
  virtual void KillBoss(bool playDeadEffects);
  void KillBossNoReward(bool updateKillTime);
  virtual void WakeUpBoss(bool iIsRevived);
  void ReviveBoss();
  void StayDown() { StopRoutine("StartRecoveringSoon"); }  // until somebody wakes him
  float GetCurrentWakeUpTime() const;                      // seconds from the knock-out
  float GetDefaultWakeUpTime() const;

  // Acts, voice and speech.
  void PlayNextRandomAction();
  void PlayJumpAction(bool iIsLeft);
  void PlayExpression(BossExpression bossExpression, float expressionDuration, BossSound playBossSound,
                      bool highPriority);
  void PlayExpressionWithText(const std::string& text, BossExpression bossExpression,
                              float expressionDuration, BossSound playBossSound, bool highPriority);
  void Vomit(float duration);
  Ref<BubbleScript> Bubble() const { return bossBubble; }
  void ShowText(const std::string& iString, float time);
  void PlayBossTextFromID(BossTextID bossTextID);
  void ToggleAllowBossSpeech(bool toggle) { allowBossSpeech = toggle; }
  void SetBossVoice(BossVoiceID bossVoiceID);
  void InitSound();  // forgets the clips of the voice
  std::shared_ptr<SoundClip> GetOneSound(BossSound bossSound);
  std::shared_ptr<SoundClip> LoadOneSound(BossSound bossSound);
  Ref<SoundSource> PlaySound(BossSound bossSound);  // none when his voice has no such sound
  Routine SayRandomBossTextStartUpSoon();
  void SkipStartUpRemark() { StopRoutine("SayRandomBossTextStartUpSoon"); }
  void SayRandomBossTextStartUp();

  // Look.
  void LoadSetBossCustomization(BossID iBoss);
  void LoadBossCustomization(std::shared_ptr<BossInfo> iInfo);
  void LoadSkeletonBoss(std::shared_ptr<BossInfo> iBossInfo);  // for bosses with pictures of their own
  virtual void LoadCustomBossCustomization(int iMap);
  void ChangeAllTexturePathsTo(const std::string& iPath);
  void InitAllLWFParts();
  // Repaints what he wears; his record stays and is what he wakes up in if resetOnRespawn is set.
  void SwitchCustomization(BossCustomizationCategory iCategory, int iCustomization, bool resetOnRespawn);
  bool IsDisguised() const { return resetCustOnRespawn; }
  void ResetBossCustomization();

  // Body services.
  const auto& AllBodyParts() const { return allBodyParts; }  // by BodyPartType; Special stays empty
  Ref<BodyPart> GetBodyPart(BodyPartType type) const { return allBodyParts[static_cast<size_t>(type)]; }
  Ref<BodyPart> RandomBodyPart() const;  // one of the six
  void SeverBodyPart(BodyPartType type);
  void ReconnectBodyPart(BodyPartType type);
  void AttachGameObject(BodyPartType type, Ref<SceneObject> attachGO);
  void AddBulletHole(BodyPartType bodyPartType, const Vec3& attackedPos);
  void CutInHalf(BodyPartType iPart, float iTime);
  void FixCutInHalf(BodyPartType iPart);

  // Physical states.
  void CrushBoss(float time);  // until then, or until he does something for which he must be up
  void UncrushBoss();
  Routine UncrushInSeconds(float seconds);
  bool IsCrushed() const { return isCrushed; }
  void Pin(const Vec2& iPosition, bool iStopOtherPins);
  void Pin(Ref<Rigidbody> iPinTo, bool iStopOtherPins);
  void Unpin(bool iUnpinAStopOtherPins);
  bool MayLeaveStage() const { return stopOtherPin || isBossForward; }  // somebody brings him back
  void MoveBossForwardZ();
  void MoveBossNormalZ();
  void MoveBossCollidersForwardZ();
  void MoveBossCollidersNormalZ();
  void MakeLimbsLoose(bool iLoose);
  void HideBoss();
  void ShowBoss();
  bool IsHidden() const { return isHidding; }
  void MoveBossTo(const Vec3& pos);
  void SetBossVelocityTo(const Vec3& vel);
  void SetBeingDragged(bool dragged) { isBeingDragged = dragged; }
  bool IsBeingDragged() const { return isBeingDragged; }
  void DisableDragging();
  void EnableDragging();
  void SetBossInvincible() { isInvincible = true; }
  void RemoveBossInvincible() { isInvincible = false; }
  bool IsInvincible() const { return isInvincible; }
  void StartBossDrasticEffect() { ++currentDrasticEffectCount; }
  void StopBossDrasticEffect() { currentDrasticEffectCount = std::max(0, currentDrasticEffectCount - 1); }
  bool IsDrasticEffect() const { return currentDrasticEffectCount > 0; }
  void PlayShockAction();
  void PlayShockAction(bool iPlayUntilStopped);
  void PlayShockAction(float iDuration);
  void StopShockAction();
  void SetNextKillIsFinisher(bool isFinisher) { nextDeathIsFinisher = isFinisher; }
  // From the beginning to the clean-up he does nothing of his own, and until the end he does not get up.
  void BeginFinisher();
  void EndFinisher() { nextDeathIsFinisher = isInFilm = false; }
  bool IsBossDoingFinisher() const { return isDoingFinisher; }
  void PerformBossFinisherHeal(const Vec3& healToPosition, float totalHealTime);
  void PerformFinisherBossDissapear();
  virtual void PerformFinisherCleanUp();
  void ShowHitText();

  // Weapon-balance recording.
  void StartRecording();
  void PrintTestRecords();
  virtual void TEST_KillBoss();  // also works on a boss who is down

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDestroy() override;

 protected:
  // Helpers that a boss has conjured: nobody's own boss, and gone after a while.
  virtual bool IsHelper() const { return false; }
  // The steps of a knock-out.
  void PlayState(BossActionStateID stateID, const Json& parameters = nullptr);  // if he has an action machine
  void GoDown(bool playDeadEffects);
  void AnnounceKnockOut();

 private:
  Routine HealContinuously();
  void DropDead();
  Routine StartRecoveringSoon();
  Routine WallCooldown();
  Routine DoneShowingText(float time);
  void CreateBubble();
  void Fart();
  void Grumble();
  void TakeLook(std::shared_ptr<BossInfo> info);
  void RecordHit(float damage, float coins);
  void StartPin(const Vec2& place, bool stopOtherPins);
  Routine PinSoon(Vec2 place);
  void SetHidden(bool hidden);
  Routine PlayShockActionEnum();
  Routine BlinkElectrifiedPartsEnum(std::vector<Ref<Sprite>> overlays);

  static bool inWater;

  std::string ownerPlayerID;  // his login name, under which the boss is registered
  std::shared_ptr<BossInfo> currentBossInfo;
  float currentHP = 0;
  bool bossDead = false;  // knocked out
  float lastKillTime = 0;
  WeaponID lastAttackedBossWeaponID{};
  Ref<BodyPart> lastAttackedBossBodyPart;
  float damageCount = 0;  // since the last wound mark
  bool wallHitCooldown = false;
  bool nextDeathIsFinisher = false;
  bool isDoingFinisher = false;
  bool isInFilm = false;
  bool isCrownBoss = false;
  bool isInvincible = false;
  bool resetCustOnRespawn = false;

  bool isBeingDragged = false;
  bool isHidding = false;
  bool isCrushed = false;
  Vec3 crushedOver{0};  // the point around which he was laid flat
  bool isBossForward = false;
  int currentDrasticEffectCount = 0;
  bool stopOtherPin = false;
  Ref<Rigidbody> pinTo;
  bool stillElectrifying = false;
  std::array<Ref<BodyPart>, VNConst::BODY_PART_TYPE_COUNT> allBodyParts;
  std::array<Vec3, VNConst::BODY_PART_TYPE_COUNT> allBodyPartsOrigRot{};
  std::array<Ref<RipHelperScriptLWF>, 6> bodyPartRipHelpers;
  std::vector<Ref<BLHitTextScript>> hitTextScripts;

  Ref<BubbleScript> bossBubble;
  bool allowBossSpeech = true;
  BossVoiceID bossVoiceID{};
  std::vector<std::shared_ptr<SoundClip>> allBossSounds;  // by BossSound

  bool newTestRound = true;
  double startTestTime = 0;
  float testDamageDone = 0;
  float testCoinEarnt = 0;
  int testAttackCount = 0;
};
