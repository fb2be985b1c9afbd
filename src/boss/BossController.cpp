/*
 * Brings bosses onto the stage, keeps the list of them by owner, and replaces, resets and finds
 * them. An ordinary boss is copied from the prefab, entered in the list in place of his owner's
 * former one, given a sheet folder if he is another player's, and only then dressed by the caller.
 * Special forms take a path of their own, and helpers among them stay off the list, so looking up
 * an owner finds the boss they help. A reset or a change of form reads look, health and kill time
 * from the old boss and spawns a new one with them. The order of players given to LineUp decides
 * where each boss stands.
 */
#include "boss/BossController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossModel.h"
#include "boss/BossSpecialScripts.h"
#include "core/GameController.h"
#include "server/AccountModel.h"
#include "stages/framework/BossBattleController.h"

REGISTER_COMPONENT(BossController);

namespace {
constexpr int OTHER_PLAYERS_SHEETS = 3;

// Read afresh at each call, so a changed login name counts at once, also for bosses filed under
// the former one.
const std::string& LocalPlayer() {
  return AccountModel::instance()->loginName;
}

// Null for a type without a template; the caller then leaves before it has changed anything.
const char* TemplateOf(BossSpecialType bossType) {
  switch (bossType) {
    case BossSpecialType::SNOWMAN:
      return "SnowmanBossPrefab";
    case BossSpecialType::SKELETON:
      return "SkeletonBossPrefab";
    case BossSpecialType::FROG:
      return "FrogBossPrefab";
    case BossSpecialType::TINYBOSS:
      return "TinyBossPrefab";
    case BossSpecialType::DUPLICATEBOSS:
      return "DuplicateBossPrefab";
  }
  return nullptr;
}
}  // namespace

// Spawning.

Ref<BossScript> BossController::Spawn(const std::string& ownerPlayerID, const Vec3& spawnPosition, float hp,
                                      float lastKillTime) {
  const Ref<BossScript> boss = World::Copy(bossPrefab, spawnPosition, Roll(0))->Get<BossScript>();
  boss->SetLastKillTime(lastKillTime);
  // This gives the boss his owner, whom File needs to find the one he replaces.
  boss->InitScriptWithHP(hp, ownerPlayerID);
  File(boss);
  // The local player's boss keeps the paths of the prefab; only the others are moved to a numbered
  // folder.
  if (ownerPlayerID != LocalPlayer()) boss->ChangeAllTexturePathsTo(SheetFolderFor(ownerPlayerID));
  boss->InitAllLWFParts();
  // Listeners get the boss before his look is loaded, as the callers do that after Spawn returns.
  GameController::instance()->BossSpawnedDelegate(boss);
  return boss;
}

// Puts the new boss where his owner's old one stood. With A, B, C and a new B, RemoveBoss leaves
// A, C and vacantPlace 1, and the insert there restores the order.
void BossController::File(Ref<BossScript> boss) {
  RemoveBoss(boss->OwnerPlayerID());
  // An insert past the end of the list would be undefined, hence the limit.
  const size_t place = std::min(vacantPlace, allBosses.size());
  allBosses.insert(allBosses.begin() + static_cast<ptrdiff_t>(place), boss);
  // The gap is filled, so a boss of a new owner goes to the end.
  vacantPlace = allBosses.size();
}

// Bosses of one folder share their sheet, so no two live ones may have the same.
std::string BossController::SheetFolderFor(const std::string& ownerPlayerID) {
  std::set<std::string> taken;
  for (const auto& boss : GetAllBosses()) {
    // Only owners with a live boss hold a folder; that of one whose boss is gone is free again.
    // The test with contains keeps the lookup below from adding empty entries.
    if (boss->OwnerPlayerID() != ownerPlayerID && ownerSheets.contains(boss->OwnerPlayerID())) {
      taken.insert(ownerSheets[boss->OwnerPlayerID()]);
    }
  }
  // A reference into the map, so the choice is remembered: an owner who comes back keeps his
  // folder unless somebody took it meanwhile.
  std::string& folder = ownerSheets[ownerPlayerID];
  for (int number = 0; folder.empty() || taken.contains(folder); ++number) {
    // With Boss0 and Boss1 taken, number 2 gives Boss2 and the loop ends. With all three taken,
    // number 3 gives Boss0 again and the break stops what would be an endless search.
    folder = "LWFSprites/Boss" + std::to_string(number % OTHER_PLAYERS_SHEETS) + "/";
    if (number >= OTHER_PLAYERS_SHEETS) break;  // a fifth player has to share
  }
  return folder;
}

Ref<BossScript> BossController::SpawnBoss(BossID bossID, const std::string& ownerPlayerID,
                                          const Vec3& spawnPosition, float hp, float lastKillTime) {
  if (bossID == BossID::Custom) {
    Log::Error("Can't Spawn A Custom Boss with a Boss ID Method");
    return nullptr;
  }
  auto info = BossModel::instance()->GetBossInfo(bossID);
  // An unknown boss must not leave the stage empty: DozOffice stands in, and a plain look for him
  // if the model lacks even that. Info is therefore set when it is passed on.
  if (!info) {
    Log::Error("there is no boss {}, so DozOffice comes", ToName(bossID));
    info = BossModel::instance()->GetBossInfo(BossID::DozOffice);
    if (!info) info = std::make_shared<BossInfo>(BossLook::Plain(BossID::DozOffice));
  }
  return SpawnBoss(info, ownerPlayerID, spawnPosition, hp, lastKillTime, true);
}

Ref<BossScript> BossController::SpawnBoss(std::shared_ptr<BossInfo> iInfo, const std::string& ownerPlayerID,
                                          const Vec3& spawnPosition, float hp, float lastKillTime,
                                          bool saveAsLastBoss) {
  const bool isLocal = ownerPlayerID == LocalPlayer();
  const bool isSetBoss = iInfo->bossID != BossID::Custom;
  const auto known = isSetBoss ? BossModel::instance()->GetBossInfo(iInfo->bossID) : nullptr;
  if (isSetBoss && !known)
    Log::Error("there is no boss {}, so he comes as he was described", ToName(iInfo->bossID));
  // Told before Spawn, while the old boss is still there.
  if (isLocal && (isSetBoss || !saveAsLastBoss)) setBossChosenDelegate();

  const Ref<BossScript> boss = Spawn(ownerPlayerID, spawnPosition, hp, lastKillTime);
  // A boss the model knows is dressed from the model, whatever else iInfo says. A custom or
  // unknown one wears iInfo itself.
  known ? boss->LoadSetBossCustomization(known->bossID) : boss->LoadBossCustomization(iInfo);
  // What follows, the remembered boss and the battle, concerns the local player alone.
  if (!isLocal) return boss;
  // Read back from the boss, so it has to come after his look was loaded.
  if (isSetBoss || saveAsLastBoss) BossModel::instance()->lastBossInfo = boss->CurrentBossInfo();
  const auto battles = BossBattleController::instance();
  if (battles && known && known->bossState == BossState::Unlocked)
    battles->StartBossBattle(boss, known->bossID);
  return boss;
}

// Unlike SpawnBoss, this starts no battle and does not call setBossChosenDelegate.
Ref<BossScript> BossController::SpawnCustomBoss(int iMap, const std::string& ownerPlayerID,
                                                const Vec3& spawnPosition, float hp, float lastKillTime) {
  const Ref<BossScript> boss = Spawn(ownerPlayerID, spawnPosition, hp, lastKillTime);
  boss->LoadCustomBossCustomization(iMap);
  if (ownerPlayerID == LocalPlayer()) BossModel::instance()->lastBossInfo = boss->CurrentBossInfo();
  return boss;
}

Ref<BossScript> BossController::SpawnLastBoss() {
  const auto last = BossModel::instance()->lastBossInfo;
  const auto known = last ? BossModel::instance()->GetBossInfo(last->bossID) : nullptr;
  // Whom he still has to beat would begin a battle.
  if (last && !(known && known->bossState == BossState::Unlocked)) {
    return SpawnBoss(last, LocalPlayer(), StartOf(LocalPlayer()), BossScript::DEFAULT_MAX_HP, 0, true);
  }
  // Reached with nothing remembered as well as with a boss still to be beaten.
  return SpawnBoss(BossID::DozOffice, LocalPlayer(), StartOf(LocalPlayer()), BossScript::DEFAULT_MAX_HP, 0);
}

void BossController::SpawnSpecialBoss(BossSpecialType bossType, std::shared_ptr<BossInfo> bossInfo,
                                      const std::string& ownerPlayerID, const Vec3& spawnPosition, float hp,
                                      float lastKillTime) {
  const char* templateName = TemplateOf(bossType);
  if (!templateName) return;
  // Helpers stand beside the boss of their owner, so they neither replace him nor enter the list.
  const bool isHelper = bossType == BossSpecialType::TINYBOSS || bossType == BossSpecialType::DUPLICATEBOSS;
  const bool replacesOwn = !isHelper && ownerPlayerID == LocalPlayer();
  if (replacesOwn) setBossChosenDelegate();
  // What comes from a crown boss is one too, and no boss of the player's.
  const Ref<BossScript> replaced = replacesOwn ? GetLocalBoss() : nullptr;
  // Has to be asked before File, which destroys the replaced boss.
  const bool isCrownBoss = replaced && replaced->IsCrownBoss();
  const Vec3 place = Flat(spawnPosition);
  const Ref<SceneObject> made =
      World::Copy(Templates::Load(std::string("Boss/") + templateName), place, Roll(0));
  const Ref<BossScript> newBoss = made->Get<BossScript>();
  newBoss->SetLastKillTime(lastKillTime);
  newBoss->InitScriptWithHP(hp, ownerPlayerID);
  if (isHelper) {
    newBoss->InitAllLWFParts();
    newBoss->LoadBossCustomization(bossInfo);
  } else {
    File(newBoss);
    if (isCrownBoss) newBoss->SetCrownBoss(true);
  }
  newBoss->LoadSkeletonBoss(bossInfo);
  // The description is remembered, not the form, so SpawnLastBoss brings him back as an ordinary
  // boss.
  if (replacesOwn && !isCrownBoss) BossModel::instance()->lastBossInfo = bossInfo;
  SpecialBossSpawnedDelegate(newBoss, bossType);
}

namespace {
constexpr float BETWEEN_BOSSES = 3;

// As he is, and only if he isn't about there. Who is busy elsewhere comes back by himself.
void ShiftTo(const Vec3& place, BossScript& boss) {
  const bool isPinned = static_cast<bool>(boss.body->object->Get<FixedJoint>());
  if (isPinned || boss.IsBeingDragged() || boss.MayLeaveStage() || boss.IsBossDoingFinisher()) return;
  boss.UncrushBoss();
  if (boss.head->myRigidBody->isKinematic) return;  // he is in a furnace or the like
  // The depth is put right even when he stands near enough to his place to be left there.
  boss.object->Move({0, 0, place.z - boss.object->Position().z});
  // Measured from the body, because the pieces move on their own and the object they belong to
  // need not be where he is seen.
  const float way = place.x - boss.body->object->Position().x;
  // For a place at 3, a body at 1.8 is 1.2 away and stays; one at 1 is 2 away and is moved.
  if (std::abs(way) < BETWEEN_BOSSES / 2) return;
  // The same way for each piece keeps his pose.
  for (const auto& part : boss.AllBodyParts()) {
    if (part) part->object->Move({way, 0, 0});
  }
}
}  // namespace

// Player 0 stands in the middle, 1 at x 3 and depth 0.1, 2 at -3 and 0.2, 3 at 3 and 0.3. Later
// players share a side and differ only in depth.
Vec3 BossController::StartOf(const std::string& ownerPlayerID) const {
  constexpr float BEHIND = 0.1f;
  // An owner who is not in the list gets the number after the last one; with an empty list that is
  // 0, the middle.
  const auto found = std::ranges::find(playersInRoom, ownerPlayerID);
  const auto number = static_cast<int>(found - playersInRoom.begin());
  const float side = number == 0 ? 0 : number % 2 == 1 ? 1 : -1;
  return {side * BETWEEN_BOSSES, 0, BEHIND * static_cast<float>(number)};
}

void BossController::LineUp(const std::vector<std::string>& players) {
  // Stored first, as StartOf reads it for the places below.
  playersInRoom = players;
  for (const auto& boss : GetAllBosses()) ShiftTo(StartOf(boss->OwnerPlayerID()), *boss);
}

Ref<BossScript> BossController::ShowOtherPlayersBoss(const std::string& senderID,
                                                     std::shared_ptr<BossInfo> iInfo,
                                                     const Vec3& spawnPosition) {
  // Spawning under this name would remove the player's own boss.
  if (senderID == LocalPlayer()) {
    Log::Warning("another player's boss came under the player's own name and was refused");
    return nullptr;
  }
  // Who still is a frog or the like here is himself again there.
  if (GetBoss(senderID).As<StandInBossScript>()) ResetBoss(senderID);
  // Looked up only now, since the reset above puts a new boss in the list.
  const Ref<BossScript> boss = GetBoss(senderID);
  if (!boss) return SpawnBoss(iInfo, senderID, spawnPosition, BossScript::DEFAULT_MAX_HP, 0, true);
  // A boss who is already here changes only his look; spawnPosition is not used for him.
  boss->LoadBossCustomization(iInfo);
  return boss;
}

// Removing and respawning.

void BossController::RemoveBoss(const std::string& ownerPlayerID) {
  const auto found = std::find_if(allBosses.begin(), allBosses.end(), [&](const auto& boss) {
    // A reference to a destroyed boss tests false, so entries of bosses destroyed elsewhere are
    // passed over here.
    return boss && boss->OwnerPlayerID() == ownerPlayerID;
  });
  if (found == allBosses.end()) return;
  // Kept for File, so that a successor spawned later still takes this place.
  vacantPlace = static_cast<size_t>(found - allBosses.begin());
  World::Destroy((*found)->object);
  allBosses.erase(found);
}

void BossController::RemoveAllBosses() {
  for (const auto& boss : GetAllBosses()) World::Destroy(boss->object);
  allBosses.clear();
  vacantPlace = 0;
}

// A helper stays as he is, and so does the boss whom he helps.
void BossController::ResetBoss(Ref<BossScript> boss, const Vec3& iPostion) {
  // A helper has his owner's name, but GetBoss finds the listed boss, so the comparison fails for
  // the helper.
  if (boss == GetBoss(boss->OwnerPlayerID())) Respawn(*boss, Flat(iPostion));
}

void BossController::ResetBoss(Ref<BossScript> boss) {
  if (boss) ResetBoss(boss->OwnerPlayerID());
}

// Puts the boss back at his owner's place in the line; without a boss nothing happens.
void BossController::ResetBoss(const std::string& ownerID) {
  if (const auto old = GetBoss(ownerID)) Respawn(*old, StartOf(ownerID));
}

// A crown boss stays one, and never becomes the player's own.
void BossController::Respawn(const BossScript& old, const Vec3& place) {
  // Read before SpawnBoss, which removes the old boss from the stage. The new one comes from the
  // ordinary prefab, so a special form ends here.
  const bool isCrownBoss = old.IsCrownBoss();
  SpawnBoss(old.CurrentBossInfo(), old.OwnerPlayerID(), place, old.CurrentHP(), old.LastKillTime(),
            !isCrownBoss)
      ->SetCrownBoss(isCrownBoss);
}

// The reverse of a reset: look, health and kill time are read from the boss before the call
// replaces him.
void BossController::ChangeBoss(Ref<BossScript> boss, BossSpecialType becomes, const Vec3& place) {
  SpawnSpecialBoss(becomes, boss->CurrentBossInfo(), boss->OwnerPlayerID(), place, boss->CurrentHP(),
                   boss->LastKillTime());
}

void BossController::ResetAllBosses() {
  // GetAllBosses returns a copy, so the list may change while this loop replaces its bosses.
  for (const auto& boss : GetAllBosses()) ResetBoss(boss);
}

// Health.

void BossController::ReviveBoss(const std::string& ownerPlayerID) {
  if (const auto boss = GetBoss(ownerPlayerID)) ReviveBoss(boss);
}

void BossController::ReviveAllBosses() {
  for (const auto& boss : GetAllBosses()) {
    // The living are left out and keep the health they have.
    if (boss->IsDead()) ReviveBoss(boss);
  }
}

void BossController::KillBoss(const std::string& ownerPlayerID) {
  if (const auto boss = GetBoss(ownerPlayerID)) KillBoss(boss);
}

// Questions.

Ref<BossScript> BossController::GetLocalBoss() const {
  return GetBoss(LocalPlayer());
}

Ref<BossScript> BossController::GetBoss(const std::string& playerID) const {
  for (const auto& boss : allBosses) {
    if (boss && boss->OwnerPlayerID() == playerID) return boss;
  }
  return nullptr;
}

// A copy without the destroyed ones, so a caller may spawn or remove bosses while going through
// it.
std::vector<Ref<BossScript>> BossController::GetAllBosses() const {
  std::vector<Ref<BossScript>> living = allBosses;
  std::erase_if(living, [](const auto& boss) { return !boss; });
  return living;
}

Ref<BossScript> BossController::GetClosestBoss(const Vec3& worldPosition) const {
  Ref<BossScript> closest;
  float shortest = 0;
  for (const auto& boss : GetAllBosses()) {
    // Measured to the head and in the picture plane, without depth.
    const float distance = glm::distance(Vec2(worldPosition), Vec2(boss->head->object->Position()));
    // The first boss is taken whatever his distance, so the starting 0 does no harm. On a tie the
    // earlier one stays; without bosses the result is null.
    if (closest && distance >= shortest) continue;
    closest = boss;
    shortest = distance;
  }
  return closest;
}

void BossController::UpdateLocalBossID() {
  // Bosses are found by their owner's name, so after a change of the login name this boss needs
  // the new one for GetLocalBoss to find him.
  if (const auto boss = GetBoss("")) boss->SetOwner(LocalPlayer());
}

// The player's own bosses.

void BossController::AddNewCustomBoss() {
  AddNewCustomBoss(std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom)));
}

void BossController::AddNewCustomBoss(std::shared_ptr<BossInfo> iInfo) {
  // At the limit nothing is added and no listener is called.
  if (BossModel::instance()->GetCustomBossCount() >= MAX_CUSTOM_BOSSES) return;
  BossModel::instance()->AddCustomBoss(iInfo);
  // Called after the model has the new boss, so listeners already find him there.
  customBossAddedDelegate();
}
