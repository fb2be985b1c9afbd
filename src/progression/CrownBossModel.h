// The daily crown boss: which day of the 30-day calendar it is, what that day pays, and how he is dressed.
// Days are counted by the server's clock and begin at midnight UTC.
#pragma once
#include "boss/BossInfo.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/time/DateTime.h"

ENUM(CrownBossRewardType, WeaponPart, MapPart, Diamond, Gold, DozBadge)

class CrownBossModel : public Singleton<CrownBossModel>, public ISavable {
 public:
  static constexpr int CALENDAR_DAYS = 30;

  struct DailyCrownBossRewardInfo {
    int rewardDay = 0;
    CrownBossRewardType crownBossRewardType = CrownBossRewardType::Gold;
    int rewardAmount = 1;
  };

  int currentCrownBossDay = 1;
  bool crownBossNotificationsEnabled = true;  // the phone tells when he is back

  bool IsCrownBossAvailable() const;    // he can be beaten once a day
  TimeSpan GetCurrentTimeSpan() const;  // until he is back
  DailyCrownBossRewardInfo GetDailyCrownBossReward(int day);
  std::shared_ptr<BossInfo> GetCurrentBossCustomization()
      const;  // a new one, which the player may dress otherwise

  // Tells the player why if he can't fight now.
  bool VerifyCrownBossBegin();
  void CheckCrownBossDay();  // a missed day begins the calendar anew
  void BeatCrownBoss();      // pays and shows the day's reward
  void ToggleCrownBossNotifications();

  // For test builds.
  void ClearLastDefeatTime();
  void IncreaseRewardDay();

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;

 private:
  void Initialize();
  void UpdateCrownBossDay();
  void AdvanceDay() { currentCrownBossDay = currentCrownBossDay % CALENDAR_DAYS + 1; }
  static void Pay(const DailyCrownBossRewardInfo& reward);

  bool initialized = false;
  std::map<int, DailyCrownBossRewardInfo> dailyRewardInfos;
  int currentBossCustomization = 0, lastDefeatedBossCustomization = -1;  // places in the wardrobe
  DateTime lastDefeatedCrownBossDate;                                    // "never" for none
  int lastDefeatedCrownBossDay = 0;
};
