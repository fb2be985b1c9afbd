// Sends the fairy across the stage every few minutes and grants what her chest holds: something at once, or a
// bonus for a while. The best gifts are for watching a video.
#pragma once
#include "core/Singleton.h"
#include "platform/time/DateTime.h"
#include "progression/FairyBonusInfo.h"

class FairyVideoPanel;
class RewardedAdViewer;

class FairyController : public Singleton<FairyController> {
 public:
  // Changes what the fight reads in FairyBonuses. Without a magnitude the bonus ends.
  static void SetBonus(FairyBonusID id, std::optional<float> magnitude);

  Ref<SceneObject> fairyPrefab;
  Ref<RewardedAdViewer> rewardedAdViewer;
  HAS_TEMPLATE_FIELDS

  void CreateAndMoveFairy();
  void TestFairy() { CreateAndMoveFairy(); }
  void ActivateRandomFairyPowerUp(const Vec3& position);  // what the chest there holds
  void ActivateFairyPowerUp(std::shared_ptr<FairyBonusInfo> fairyPowerUp, const Vec3& position);
  void DeactivateFairyPowerUp(FairyBonusID id);
  TimeSpan GetActivePowerUpTime(FairyBonusID id) const;  // left
  std::string GetFairyBonusString(const FairyBonusInfo& info) const;

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Routine SpawnFairies();
  std::shared_ptr<FairyBonusInfo> DrawPowerUp() const;
  void OfferVideo(std::shared_ptr<FairyBonusInfo> fairyPowerUp);
  void ConfirmedViewAd();
  void VideoWatched();
  void PayBeforeLeaving();
  void NoVideo();

  std::map<FairyBonusID, DateTime> activePowerUps;    // when they end, by the server's clock
  std::shared_ptr<FairyBonusInfo> videoFairyPowerUp;  // on offer
  Ref<FairyVideoPanel> currentFairyAdPanelScript;
  float updateTimer = 0;
};
