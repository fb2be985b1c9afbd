/*
 * Answers through Reply and sets the state before it calls back, so the callback can already ask
 * how it went.
 */
#include "platform/device/SocialService.h"

std::unique_ptr<SocialService> SocialService::MakeStandIn() {
  return std::make_unique<StandInSocial>();
}

void StandInSocial::Initialise(Callback<> done) {
  Reply([this, done](bool succeeds) {
    initialised = succeeds;
    done();
  });
}

void StandInSocial::LogIn(const std::vector<std::string>& wanted, bool toPublish, Callback<> done) {
  Reply([this, wanted, done](bool succeeds) {
    // A refusal doesn't log out a player who was logged in, but it does mark the wanted
    // permissions as declined, even those granted before.
    loggedIn = loggedIn || succeeds;
    for (const std::string& permission : wanted) permissions[permission] = succeeds ? "granted" : "declined";
    done();
  });
}

void StandInSocial::ListPermissions(Callback<const std::map<std::string, std::string>&> done) {
  Reply([this, done](bool succeeds) { done(succeeds ? permissions : std::map<std::string, std::string>()); });
}
