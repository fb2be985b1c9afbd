/*
 * Runs a boss's life as a loop between his health and his knocked-out flag. AttackBoss only lowers
 * currentHP and pays out the reward. OnFrame compares currentHP with DEAD_HP and calls KillBoss,
 * which sets bossDead and starts StartRecoveringSoon. That routine waits out the wake-up time and
 * refills currentHP, and the next OnFrame sees full health on a boss who is down and calls
 * WakeUpBoss. The order matters: lastKillTime must be right before the recovery routine starts,
 * because the wait is measured from it.
 */
#include "boss/BossScript.h"

#include "boss/BLHitTextScript.h"
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossInfo.h"
#include "boss/BossLWFSprite.h"
#include "boss/RipHelperScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/BubbleScript.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "server/AccountModel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/FairyBonuses.h"

REGISTER_COMPONENT(BossScript);

DEFINE_TEMPLATE_FIELDS(BossScript, Component, body, head, leftHand, rightHand, leftFoot, rightFoot,
                       offscreenCollider, bodyPositionForFatality, leftHandPositionForFatality,
                       rightHandPositionForFatality, leftFootPositionForFatality,
                       rightFootPositionForFatality, bodyRotationForFatality, leftHandRotationForFatality,
                       rightHandRotationForFatality, leftFootRotationForFatality,
                       rightFootRotationForFatality, bossActionMachine, actionTimer, nextRandomActionWait,
                       bossLWFSprite, MAX_HP, DEAD_HP, bubblePrefab, bulletHolePrefab, wallDamageVelocity,
                       wallCollideDamage, wallHitCooldownTime, bossShockHeadPrefab, bossShockBodyPrefab,
                       bossShockHandPrefab, bossShockFootPrefab, hitTextPrefab)

bool BossScript::inWater = false;

namespace {
// Damage that has to add up, over one hit or several, before a wound mark is left.
constexpr float DAMAGE_FOR_WOUND = 40;
constexpr float WOUND_SPREAD_CHANCE = 0.5f;
constexpr float TOPPLE_SPEED = 10;
}  // namespace

void BossScript::OnCreate() {
  startTestTime = Clock::RealTime();
  SetBossVoice(BossVoiceID::Default);
}

void BossScript::OnFirstFrame() {
  CreateBubble();
}

// The bubble is a scene object of its own, made without a parent, so it has to be destroyed along
// with him.
void BossScript::OnDestroy() {
  if (bossBubble) World::Destroy(bossBubble->object);
}

// Must run before anything that walks the body parts. A boss who starts with no health goes
// straight down without reward, and the unchanged lastKillTime lets him serve only the rest of his
// wake-up time.
void BossScript::InitScriptWithHP(float iHP, const std::string& iOwnerPlayerID) {
  bossDead = false;
  ownerPlayerID = iOwnerPlayerID;
  currentHP = iHP;
  allBodyParts = {head, body, leftHand, rightHand, leftFoot, rightFoot};
  for (size_t type = 0; type < allBodyParts.size(); ++type) {
    if (!allBodyParts[type]) continue;
    allBodyPartsOrigRot[type] = allBodyParts[type]->object->LocalAngles();
    allBodyParts[type]->SetStencilShader();
  }
  // Five helpers for six slots: the head has none, so the last slot stays empty and UpdateRips
  // skips it.
  bodyPartRipHelpers = {body->GetRipHelperLWF(), leftHand->GetRipHelperLWF(), rightHand->GetRipHelperLWF(),
                        leftFoot->GetRipHelperLWF(), rightFoot->GetRipHelperLWF()};
  UpdateRips();
  if (iHP <= 0) {
    KillBossNoReward(false);
  } else if (!IsHelper()) {
    RestartRoutine("SayRandomBossTextStartUpSoon", SayRandomBossTextStartUpSoon());
  }
}

void BossScript::SetHPFromBossBattleController(float hp, Ref<BossBattleController> bbc) {
  if (bbc) {
    currentHP = hp;
  } else {
    Log::Error("DON'T USE THIS METHOD THANKS :D ");
  }
}

// Turns lost health into a fraction for the rips: 50 of 200 HP gives 0.75, and -20 HP would give
// 1.1 but is held at 1. Changing currentHP does not call this by itself.
void BossScript::UpdateRips() {
  const float damage = std::min(1 - currentHP / MAX_HP, 1.0f);  // a blow may take more than he has
  for (const auto& rip : bodyPartRipHelpers) {
    if (rip) rip->SetDamage(damage);
  }
}

void BossScript::OnFrame() {
  if (bossDead) {
    // Any route that fills his health while he is down, such as HealBoss or the end of
    // StartRecoveringSoon, wakes him here.
    if (currentHP >= MAX_HP) WakeUpBoss(false);
    return;
  }
  if (currentHP <= DEAD_HP) {
    // While a finisher is pending the ordinary knock-out is held back, and the rest of the frame
    // is skipped as well.
    if (!nextDeathIsFinisher) KillBoss(true);
    return;
  }
  // The timer runs on while he is dragged, crushed or under a drastic effect, so an act that fell
  // due meanwhile comes as soon as he is free.
  if (actionTimer > 0) actionTimer -= Clock::FrameTime();
  if (isBeingDragged || isCrushed || IsDrasticEffect()) return;
  if (actionTimer <= 0) PlayNextRandomAction();
  if (inWater) return;
  head->AddForce({0, HEAD_STAND_UP_FORCE * Clock::FrameTime(), 0}, ForceMode::Acceleration);
  body->AddForce({0, BODY_STAND_UP_FORCE * Clock::FrameTime(), 0}, ForceMode::Acceleration);
}

// Hits.

void BossScript::AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID, WeaponID iWeaponID,
                            Ref<BodyPart> iBodyPart, BossActionStateID iActionStateID) {
  AttackBoss(iDamageAmount, iCoinPerHit, iWoundID, iWeaponID, iBodyPart, 0, iActionStateID);
}

void BossScript::AttackBoss(float iDamageAmount, float iCoinPerHit, WoundID iWoundID, WeaponID iWeaponID,
                            Ref<BodyPart> iBodyPart, float iDropCoinsOnGround,
                            BossActionStateID iActionStateID) {
  if (isHidding) return HitWhileHiddenDelegate(iDamageAmount);
  if (!iBodyPart) iBodyPart = body;
  // Taken before a special part is swapped for the head below, so the coins drop where the blow
  // landed.
  const Vec3 place = iBodyPart->object->Position();
  if (isInvincible) {
    // It takes what gets past it, too: bites, burns and blasts.
    if (auto shield = object->GetBelow<BodyPartShield>()) {
      shield->DamageShield(iDamageAmount,
                           place + Vec3(Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f), 0));
    }
  }
  if (bossDead || isInvincible) return;
  // Stage weapons and hits without a weapon leave the last attacker as it was; AnnounceKnockOut
  // reports that weapon and part.
  if (iWeaponID != WeaponID::None && iWeaponID != WeaponID::StageWeapon) {
    lastAttackedBossWeaponID = iWeaponID;
    lastAttackedBossBodyPart = iBodyPart;
  }
  // Both bonuses multiply: 10 damage with bonuses of 1.2 and 1.5 takes 18 HP. The gold below
  // depends on iCoinPerHit and not on this damage.
  const float damage = FairyBonuses::Active().increseDamageBonus * iDamageAmount *
                       FairyBonuses::Active().GetFairyBonusMagnitudeByCategory(iWeaponID);
  currentHP -= damage;
  const Ref<PlayerModel> player = PlayerModel::instance();
  float gold = iCoinPerHit * player->beginnerBonus * (1 + player->bonusEarnRate) *
               GameController::instance()->GetMultiplayerNerfAmount();
  if (BossBattleController::IsDoingBattleSequence()) gold *= ServerVarsModel::instance()->bossBattleNerf;
  player->AddGold(gold);
  const int coins = CutToInt(FairyBonuses::Active().coinBossHitBonus + iDropCoinsOnGround);
  StageController::instance()->DropCoins(coins, Vec2(place));
  UpdateRips();
  if (GameModel::isWeaponBalanceMode) RecordHit(damage, iCoinPerHit);
  damageCount += damage;
  if (iBodyPart.As<BodyPartSpecial>()) iBodyPart = head;
  ApplyWound(damage, iWoundID, iWeaponID, iBodyPart, iActionStateID);
  GameController::instance()->BossAttackedDelegate(this);
}

void BossScript::ApplyWound(float, WoundID iWoundID, WeaponID, Ref<BodyPart> iBodyPart,
                            BossActionStateID iActionStateID) {
  const bool leavesMark = iWoundID != WoundID::None && iWoundID != WoundID::NoWound;
  // Hits of 15 leave a mark on the third, at 45, and the count restarts from 0, not from the 5
  // left over. Hits that leave no mark still add to the count.
  if (leavesMark && iBodyPart && damageCount > DAMAGE_FOR_WOUND) {
    damageCount = 0;
    iBodyPart->ApplyWoundSpread(iWoundID, WOUND_SPREAD_CHANCE);
  }
  PlayState(iActionStateID);
}

// Asking also claims the hit: a true answer starts the cooldown, so call it only when the wall
// damage will really be dealt.
bool BossScript::CanHitWall() {
  if (wallHitCooldown) return false;
  StartRoutine("WallCooldown", WallCooldown());
  return true;
}

Routine BossScript::WallCooldown() {
  wallHitCooldown = true;
  co_await Seconds(wallHitCooldownTime);
  wallHitCooldown = false;
}

// Reuses a text that is free again and makes a new one only when all are busy, so the list grows
// to the largest number shown at once.
void BossScript::ShowHitText() {
  if (!hitTextPrefab) return;
  auto hitText = std::find_if(hitTextScripts.begin(), hitTextScripts.end(),
                              [](const auto& script) { return script && script->canUse; });
  if (hitText == hitTextScripts.end()) {
    const Ref<BLHitTextScript> made = World::Copy(hitTextPrefab, head->object)->Get<BLHitTextScript>();
    made->Init();
    // insert returns an iterator into the list as it is after growing, so the call below works for
    // both a found and a new text.
    hitText = hitTextScripts.insert(hitTextScripts.end(), made);
  }
  (*hitText)->PopOut();
}

// Knock-out and recovery.

void BossScript::PlayState(BossActionStateID stateID, const Json& parameters) {
  if (bossActionMachine) bossActionMachine->PlayState(stateID, parameters);
}

// GoDown has to come before AnnounceKnockOut, since it stamps the kill time from which the
// recovery started there is counted.
void BossScript::KillBoss(bool playDeadEffects) {
  if (bossDead) return;
  UncrushBoss();
  PlayState(BossActionStateID::Dead);
  GoDown(playDeadEffects);
  AnnounceKnockOut();
}

void BossScript::GoDown(bool playDeadEffects) {
  lastKillTime = Clock::Time();
  // Half of the knock-outs pass without a word; each of the two kinds of comment gets a quarter.
  if (playDeadEffects && Random::Chance(0.5)) {
    PlayBossTextFromID(Random::Chance(0.5) ? BossTextID::DeadComment : BossTextID::MadComment);
  }
  DropDead();
}

// To the side to which his head hangs. He stands so well that he would not fall by himself.
void BossScript::DropDead() {
  bossDead = true;
  currentHP = 0;
  // Negative when the head is left of the body. copysign takes only the sign, so he topples at
  // full speed even when the lean is tiny or zero.
  const float lean = head->object->Position().x - body->object->Position().x;
  for (const Ref<BodyPart>& part : {Ref<BodyPart>(head), Ref<BodyPart>(body)})
    part->AddForce({std::copysign(TOPPLE_SPEED, lean), 0, 0}, ForceMode::VelocityChange);
}

void BossScript::AnnounceKnockOut() {
  if (GameModel::isWeaponBalanceMode) {
    PrintTestRecords();
    newTestRound = true;
  }
  GameController::instance()->BossKilledDelegate(currentBossInfo->bossID);
  RestartRoutine("StartRecoveringSoon", StartRecoveringSoon());
  BossController::instance()->bossDeathDelegate(ownerPlayerID, false, lastAttackedBossWeaponID,
                                                lastAttackedBossBodyPart, false);
}

// Puts him down without telling GameController or BossController. Pass false to keep an earlier
// kill time, so that a wait already begun is not started afresh.
void BossScript::KillBossNoReward(bool updateKillTime) {
  if (bossDead) return;
  DropDead();
  PlayState(BossActionStateID::Dead);
  if (updateKillTime) lastKillTime = Clock::Time();
  RestartRoutine("StartRecoveringSoon", StartRecoveringSoon());
}

Routine BossScript::StartRecoveringSoon() {
  // With a wake-up time of 60 seconds and a knock-out 45 seconds ago, 15 remain; a wait that is
  // already over gives 0.
  const float timeLeft = std::max(0.0f, GetCurrentWakeUpTime() - (Clock::Time() - lastKillTime));
  for (const auto& part : allBodyParts) {
    if (part && !isDoingFinisher) part->HealOverTime(timeLeft - 0.5f);  // the film has healed him
  }
  co_await Seconds(timeLeft);
  if (isInFilm) co_await Until([this] { return !isDoingFinisher; });
  // He may have been revived during the wait, and then his present health must stay as it is.
  if (bossDead) currentHP = MAX_HP;
}

float BossScript::GetDefaultWakeUpTime() const {
  const ServerVarsModel& vars = *ServerVarsModel::instance();
  const auto level = static_cast<float>(PlayerModel::instance()->level);
  // Grows with the player's level up to a ceiling: a minimum of 10, a rate of 2 and level 5 give
  // 20 seconds, or 15 if that is the maximum.
  return std::min(vars.reviveTimeMax, vars.reviveTimeMin + vars.reviveTimeIncreaseRate * level);
}

float BossScript::GetCurrentWakeUpTime() const {
  // The fairy bonus belongs to the local player, so it shortens the wait of his own boss only.
  const bool isLocal = ownerPlayerID == AccountModel::instance()->loginName;
  return GetDefaultWakeUpTime() * (isLocal ? FairyBonuses::Active().decreaseReviveTimeBonus : 1);
}

void BossScript::ReviveBoss() {
  currentHP = MAX_HP;
  WakeUpBoss(true);
}

void BossScript::WakeUpBoss(bool iIsRevived) {
  if (isCrownBoss) BossController::instance()->SpawnLastBoss();
  if (!isDoingFinisher && Random::Chance(0.2)) {
    PlayBossTextFromID(iIsRevived ? BossTextID::WakeUp : BossTextID::Revived);
  }
  // A revival cuts the wait short, so the parts are healed at once instead of over the remaining
  // time.
  if (iIsRevived) {
    PlayState(BossActionStateID::Revive);
    for (const auto& part : allBodyParts) {
      if (part) part->HealNow();
    }
    Log::Debug("REVIVING");
  }
  bossDead = false;
  head->FixCutOffHead();
  if (resetCustOnRespawn) ResetBossCustomization();
  BossController::instance()->bossWokeUpDelegate(ownerPlayerID, iIsRevived);
}

Routine BossScript::HealContinuously() {
  constexpr float stepsASecond = 10;
  for (;;) {
    // Small steps make the rise look smooth: a speed of 5 per second adds 0.5 every tenth of a
    // second. The loop has no end of its own and runs until StopContinuousHeal.
    BossBattleHealByAmount(VNConst::BOSS_HEAL_SPEED_PER_SECOND / stepsASecond);
    co_await Seconds(1 / stepsASecond);
  }
}

void BossScript::BossBattleHealByAmount(float amount) {
  // Healing stops at MAX_HP but never takes away health above it: with a maximum of 200, 198 + 5
  // becomes 200 while 250 stays 250. A boss who is down gets nothing, as reaching the maximum
  // would wake him.
  if (!bossDead) currentHP = std::min(currentHP + amount, std::max(currentHP, MAX_HP));
  UpdateRips();
}
