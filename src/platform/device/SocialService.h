// Login to the social network and what the player has allowed there.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "platform/device/Service.h"
#include "platform/objects/Callback.h"

class SocialService : public Service<SocialService> {
 public:
  virtual void Initialise(Callback<> done) = 0;
  virtual bool IsInitialised() const = 0;
  virtual void ReportActivation() = 0;

  // When it is done, IsLoggedIn tells how it went.
  virtual void LogIn(const std::vector<std::string>& permissions, bool toPublish, Callback<> done) = 0;
  virtual void LogOut() = 0;
  virtual bool IsLoggedIn() const = 0;
  virtual std::string Token() const = 0;
  virtual std::string UserId() const = 0;
  // Each permission with its status, "granted" or "declined"; empty when there was no answer.
  virtual void ListPermissions(Callback<const std::map<std::string, std::string>&> done) = 0;

  static std::unique_ptr<SocialService> MakeStandIn();
};

// Nobody can log in on a desktop, until a test lets them.
class StandInSocial : public SocialService, public StandIn {
 public:
  StandInSocial() { answer = Answer::Fail; }
  void Initialise(Callback<> done) override;
  bool IsInitialised() const override { return initialised; }
  void ReportActivation() override {}
  void LogIn(const std::vector<std::string>& permissions, bool toPublish, Callback<> done) override;
  void LogOut() override { loggedIn = false; }
  bool IsLoggedIn() const override { return loggedIn; }
  std::string Token() const override { return loggedIn ? "token-of-" + userId : ""; }
  std::string UserId() const override { return loggedIn ? userId : ""; }
  void ListPermissions(Callback<const std::map<std::string, std::string>&> done) override;

  bool initialised = false;
  bool loggedIn = false;
  std::string userId = "10001";
  std::map<std::string, std::string> permissions;
};
