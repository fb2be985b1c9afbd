// Messages that the phone shows while the game is not running. One can be pending for each kind.
#pragma once
#include <map>
#include <string>

#include "platform/device/Service.h"

class NotificationService : public Service<NotificationService> {
 public:
  virtual void Schedule(int kind, int seconds, const std::string& title, const std::string& text) = 0;
  virtual void CancelAll() = 0;
  virtual void AskPermission() = 0;

  static std::unique_ptr<NotificationService> MakeStandIn();
};

class StandInNotifications : public NotificationService {
 public:
  struct Pending {
    // As it was given: nothing here counts it down, so an entry stays until its kind is scheduled
    // again or all are cancelled.
    int seconds;
    std::string title, text;
  };
  void Schedule(int kind, int seconds, const std::string& title, const std::string& text) override {
    // Replaces what was pending for this kind: after 60 and then 600 seconds for kind 3, one entry
    // with 600 is left.
    pending[kind] = {seconds, title, text};
  }
  void CancelAll() override { pending.clear(); }
  void AskPermission() override {}

  std::map<int, Pending> pending;
};

inline std::unique_ptr<NotificationService> NotificationService::MakeStandIn() {
  return std::make_unique<StandInNotifications>();
}
