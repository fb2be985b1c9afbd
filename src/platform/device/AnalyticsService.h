// Tells the makers how the game is played, and which advertisement brought a player. Neither reports
// failures.
#pragma once
#include <string>
#include <vector>

#include "platform/device/PurchaseService.h"
#include "platform/device/Service.h"
#include "platform/objects/Enum.h"

ENUM(ResourceFlow, Source = 1, Sink = 2)

class AnalyticsService : public Service<AnalyticsService> {
 public:
  virtual void Initialise() = 0;
  virtual void SendDesign(const std::string& name) = 0;
  // The amount is a float and goes on as it is, while SendPurchase below wants whole hundredths.
  virtual void SendResource(ResourceFlow flow, const std::string& currency, float amount,
                            const std::string& itemType, const std::string& itemId) = 0;
  // The amount is in hundredths of the currency.
  virtual void SendPurchase(const std::string& currencyCode, int amount, const std::string& itemType,
                            const std::string& itemId, const std::string& cartType,
                            const std::string& receipt, const std::string& signature) = 0;
  virtual void SendProgression(const std::string& status, const std::string& name) = 0;

  static std::unique_ptr<AnalyticsService> MakeStandIn();
};

// Service keeps one current object for each type it is made with, so a build can put its own
// attribution in place and leave analytics as it is.
class AttributionService : public Service<AttributionService> {
 public:
  virtual void Initialise() = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SendEvent(const std::string& name) = 0;
  // The price is in whole units of the product's currency: 4.99 here is 499 in the analytics call
  // of the same name.
  virtual void SendPurchase(const StoreProduct& product, const std::string& receipt) = 0;

  static std::unique_ptr<AttributionService> MakeStandIn();
};

// These send nothing anywhere; they keep the last events, one a line, for tests and the test panels.
class SentEvents {
 public:
  // This is the live list, not a copy. The next event may move or erase its elements, so copy a
  // line that has to outlast it.
  const std::vector<std::string>& Sent() const { return sent_; }

 protected:
  void Keep(std::string event);

 private:
  // Oldest first and never more than 1000. When the older half goes, the places of the others
  // shift, so an index doesn't stay with its event.
  std::vector<std::string> sent_;
};

class StandInAnalytics : public AnalyticsService, public SentEvents {
 public:
  void Initialise() override {}
  void SendDesign(const std::string& name) override;
  void SendResource(ResourceFlow flow, const std::string& currency, float amount, const std::string& itemType,
                    const std::string& itemId) override;
  void SendPurchase(const std::string& currencyCode, int amount, const std::string& itemType,
                    const std::string& itemId, const std::string& cartType, const std::string& receipt,
                    const std::string& signature) override;
  void SendProgression(const std::string& status, const std::string& name) override;
};

class StandInAttribution : public AttributionService, public SentEvents {
 public:
  void Initialise() override { Keep("initialise"); }
  void SetUserId(const std::string& userId) override { Keep("user " + userId); }
  // The bare name, with no word before it as "user" and "purchase" have.
  void SendEvent(const std::string& name) override { Keep(name); }
  void SendPurchase(const StoreProduct& product, const std::string& receipt) override;
};
