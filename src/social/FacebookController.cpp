#include "social/FacebookController.h"

#include "platform/device/SocialService.h"

REGISTER_COMPONENT(FacebookController);

namespace {
const std::vector<std::string> DEFAULT_PERMISSIONS{"email"};
}  // namespace

bool FacebookController::IsLoggedIn() {
  return SocialService::Get().IsLoggedIn();
}

std::string FacebookController::GetUserID() {
  return IsLoggedIn() ? SocialService::Get().UserId() : "";
}

void FacebookController::Logout() {
  SocialService::Get().LogOut();
}

void FacebookController::InitFacebook(Callback<> successAction, Callback<> failAction) {
  if (SocialService::Get().IsInitialised()) {
    successAction();
    return;
  }
  SocialService::Get().Initialise(Callback<>::Always([successAction, failAction] {
    SocialService::Get().IsInitialised() ? successAction() : failAction();
  }));
}

void FacebookController::Login(Callback<> successAction, Callback<> failAction) {
  InitFacebook(Callback<>::Always([successAction, failAction] {
                 if (IsLoggedIn()) {
                   successAction();
                   return;
                 }
                 SocialService::Get().LogIn(DEFAULT_PERMISSIONS, false,
                                            Callback<>::Always([successAction, failAction] {
                                              IsLoggedIn() ? successAction() : failAction();
                                            }));
               }),
               failAction);
}

void FacebookController::GetAccessToken(Callback<std::string> successAction, Callback<> failAction) {
  Login(Callback<>::Always([successAction] { successAction(SocialService::Get().Token()); }), failAction);
}
