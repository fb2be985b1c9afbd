// Rewarded and interstitial videos, each known by the id of its ad unit.
#pragma once
#include <set>
#include <string>

#include "platform/device/Service.h"
#include "platform/objects/Event.h"

class AdService : public Service<AdService> {
 public:
  using UnitEvent = Event<const std::string&>;
  using FailureEvent = Event<const std::string&, int>;  // ad unit, error code

  Event<> Initialised;
  UnitEvent Loaded;
  FailureEvent LoadFailed;
  UnitEvent Displayed;
  FailureEvent DisplayFailed;
  UnitEvent Clicked;
  Event<const std::string&, const std::string&> RewardReceived;  // ad unit, reward; always before Hidden
  UnitEvent Hidden;

  virtual void Initialise(const std::string& key) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetConsent(bool given) = 0;
  virtual void SetMuted(bool muted) = 0;
  virtual void Load(const std::string& unit) = 0;
  virtual bool IsReady(const std::string& unit) const = 0;
  virtual void Show(const std::string& unit, const std::string& placement) = 0;
  virtual void ShowDebugger() = 0;  // the service's own screen for testers

  static std::unique_ptr<AdService> MakeStandIn();
};

// Shows nothing: a video is over as soon as it began, and its reward is paid.
class StandInAds : public AdService, public StandIn {
 public:
  void Initialise(const std::string& key) override;
  void SetUserId(const std::string& id) override { userId = id; }
  void SetConsent(bool given) override { consent = given; }
  void SetMuted(bool isMuted) override { muted = isMuted; }
  void Load(const std::string& unit) override;
  bool IsReady(const std::string& unit) const override { return ready.contains(unit); }
  void Show(const std::string& unit, const std::string& placement) override;
  void ShowDebugger() override;

  std::string userId;
  bool consent = false;
  bool muted = false;
  std::set<std::string> ready;
  std::vector<std::string> shownPlacements;
};
