// The gifts for knocking the boss out: after each knock-out something small at random, and after some of them
// a weapon. The weapons are a ladder; a weapon that the player declines is offered again next time.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "progression/ProgressionEnums.h"
#include "ui/framework/RewardLook.h"
#include "weapons/framework/WeaponEnums.h"

class KORewardsPanel;
struct OwedRewards;

struct KOWeaponRewardsInfo {
  int KOCount = 0;  // the knock-out that pays it
  WeaponID WeaponId = WeaponID::None;
};

struct KORandomRewardsInfo {
  KORandomRewardType RandomRewardType = KORandomRewardType::None;
  int Amount = 0;
  float Weight = 0;  // how often it comes, compared with the others
};

RewardLook LookOf(KORandomRewardType gift);

class KORewardsModel : public Singleton<KORewardsModel>, public ISavable {
 public:
  Event<> KORewardChangedDelegate;           // another reward is next
  Event<WeaponID> KOWeaponRewardedDelegate;  // the player owns it by now

  int KOCount = 0;
  // What the next knock-out pays. There is always a random gift, for those who decline the weapon.
  KORewardType CurrentKORewardType = KORewardType::None;
  WeaponID CurrentKORewardWeaponId = WeaponID::None;
  std::optional<KORandomRewardsInfo> CurrentKORandomReward;

  bool HasBossFallen() const { return hasBossFallen; }  // or the battle's time has run out
  bool KoRewardsPanelIsOpen() const;
  void SetupNextKOReward();
  void RewardWeapon();
  void RewardRandomReward(bool useAdBoosted);  // boosted: for a video, or with the VIP pass
  void OpenKORewardsPanel();                   // in a moment

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;
  void OnFirstFrame() override { SetupNextKOReward(); }

 private:
  void LoadTables();
  std::optional<KOWeaponRewardsInfo> GetNextWeaponRewardInfo();
  void SetCurrentRandomReward();
  void RewardFromKORandomRewardType(const KORandomRewardsInfo& gift, bool useAdBoostedMult);
  void TellWhatIsOwed(OwedRewards& owed);
  void BossKilled();
  void BossBattleEnded();
  void GotNewWeapon(WeaponID weapon);
  void OpenKORewardsPanelWindow();

  std::vector<KOWeaponRewardsInfo> allKOWeaponRewardsInfos;  // by knock-out
  std::vector<KORandomRewardsInfo> allKORandomRewardsInfos;
  Ref<KORewardsPanel> openKORewardsPanel;
  bool IsBossBattle = false;
  bool hasBossFallen = false;      // since the battle began
  bool IsUnlockingWeapon = false;  // by this model itself
};
