// The identifier by which the phone's advertisers know it. The player may have switched it off.
#pragma once
#include <string>

#include "platform/device/Service.h"
#include "platform/objects/Callback.h"

class AdvertisingIdService : public Service<AdvertisingIdService> {
 public:
  // Brings the id, whether tracking is allowed, and an error text.
  using Done = Callback<const std::string&, bool, const std::string&>;
  virtual void Request(Done done) = 0;

  static std::unique_ptr<AdvertisingIdService> MakeStandIn();
};

// A desktop has no such id.
class StandInAdvertisingId : public AdvertisingIdService, public StandIn {
 public:
  void Request(Done done) override {
    Reply([this, done](bool succeeds) {
      if (succeeds && !id.empty()) {
        done(id, true, "");
      } else {
        done("", false, "this device has no advertising id");
      }
    });
  }

  std::string id;
};

inline std::unique_ptr<AdvertisingIdService> AdvertisingIdService::MakeStandIn() {
  return std::make_unique<StandInAdvertisingId>();
}
