// The player's login to the social network.
#pragma once
#include "core/Singleton.h"
#include "platform/objects/Callback.h"

class FacebookController : public Singleton<FacebookController> {
 public:
  static bool IsLoggedIn();
  static std::string GetUserID();  // empty while nobody is logged in
  static void InitFacebook(Callback<> successAction, Callback<> failAction);
  // Each logs in only when nobody is; the player may refuse.
  static void Login(Callback<> successAction, Callback<> failAction);
  static void GetAccessToken(Callback<std::string> successAction, Callback<> failAction);
  static void Logout();
};
