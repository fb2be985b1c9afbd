// The player's login to the social network, what he has allowed there, and the profile pictures of players.
#pragma once
#include "core/Singleton.h"
#include "platform/objects/Callback.h"

class Texture;

class FacebookController : public Singleton<FacebookController> {
 public:
  using Permissions = std::vector<std::string>;
  static const Permissions DEFAULT_PERMISSIONS;

  static bool IsLoggedIn();
  static std::string GetUserID();  // empty while nobody is logged in
  static void InitFacebook(Callback<> successAction, Callback<> failAction);
  // Logs in when nobody is, or when more is to be allowed; the player may refuse.
  static void Login(Callback<> successAction, Callback<> failAction,
                    const Permissions& additionalPermissions = {});
  static void GetAccessToken(Callback<std::string> successAction, Callback<> failAction);
  static void Logout();

  // Asks the player once for what he has not allowed yet.
  void CheckFacebookPermissions(const Permissions& permissionsToCheck, Callback<> successAction,
                                Callback<> failAction);
  static void GetAllPermissions(Callback<const std::map<std::string, std::string>&> resultHandler);

  // Shows somebody's picture on an object, as soon as it is there. An empty id is the player's own. The
  // picture is kept on the device; it is fetched again only when that is wanted.
  static Routine GetFBPic(std::string playerFacebookID, Ref<SceneObject> facebookTexture, bool reloadImage);
  // The same, with something to show instead for who has no id or whose picture cannot be had.
  static Routine GetFBPicOr(Ref<SceneObject> standIn, std::string playerFacebookID,
                            Ref<SceneObject> facebookTexture);
  static std::shared_ptr<Texture> GetPlayerSavedImage(const std::string& playerFacebookID);
  static std::string GetPlayerImagePath(const std::string& playerFacebookID);
  static void SavePlayerImage(const std::string& playerFacebookID, const Texture& iTexture);

  void OnCreate() override;
  void OnAppPaused(bool paused) override;

 private:
  void ReportActivation();

  bool permissionUpdated = false;  // the player has just been asked for what was missing
  std::map<std::string, std::shared_ptr<Texture>> playerProfilePictures;  // by the player's id there
};
