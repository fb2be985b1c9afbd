/*
 * Wraps the social network's service: initialising, login, permissions and profile pictures. Each
 * step builds on the one before: GetAccessToken goes through Login, and Login through
 * InitFacebook, so callers need not prepare anything. Results come through a success or a fail
 * action, which may run before the call returns. Pictures take another path, a routine that looks
 * in memory, then on the device, then on the network, and keeps what it finds.
 */
#include "social/FacebookController.h"

#include "core/GameModel.h"
#include "platform/device/SocialService.h"
#include "platform/files/Files.h"
#include "platform/files/Settings.h"
#include "platform/network/Http.h"

REGISTER_COMPONENT(FacebookController);

// Takes the place of an empty list in both Login and CheckFacebookPermissions.
const FacebookController::Permissions FacebookController::DEFAULT_PERMISSIONS{"email"};

namespace {
constexpr float SHORTEST_VISIT = 10;  // a start and a resume in one are reported once

// Other players send their ids, which become parts of addresses and file names.
bool IsPlainId(const std::string& id) {
  // The parameter is an unsigned char because isalnum is undefined for negative values, which a
  // plain char may have outside ASCII.
  return !id.empty() && id.size() <= 64 &&
         std::ranges::all_of(id, [](unsigned char c) { return std::isalnum(c); });
}

// An empty reference is passed over, so GetFBPic can fetch and remember a picture with nothing to
// show it on.
void Show(const Ref<SceneObject>& view, const std::shared_ptr<Texture>& picture) {
  if (!view) return;
  view->SetActive(true);
  if (const auto renderer = view->Get<Renderer>()) renderer->OwnMaterial()->SetMainTexture(picture);
}
}  // namespace

void FacebookController::OnCreate() {
  Singleton::OnCreate();
  ReportActivation();
}

void FacebookController::OnAppPaused(bool paused) {
  // The clock is compared, not the time since the last report, so two later resumes close together
  // are both reported.
  if (!paused && Clock::Time() > SHORTEST_VISIT) ReportActivation();
}

void FacebookController::ReportActivation() {
  InitFacebook(Callback<>::Always([] { SocialService::Get().ReportActivation(); }), nullptr);
}

// Login.

bool FacebookController::IsLoggedIn() {
  return SocialService::Get().IsLoggedIn();
}

std::string FacebookController::GetUserID() {
  return IsLoggedIn() ? SocialService::Get().UserId() : "";
}

void FacebookController::Logout() {
  SocialService::Get().LogOut();
}

// The success action runs inside this call when the service is ready, and otherwise from the
// callback of Initialise. Callers must cope with both.
void FacebookController::InitFacebook(Callback<> successAction, Callback<> failAction) {
  if (SocialService::Get().IsInitialised()) {
    successAction();
    return;
  }
  SocialService::Get().Initialise(Callback<>::Always([successAction, failAction] {
    // The callback brings no result, so the service is asked for its state again.
    SocialService::Get().IsInitialised() ? successAction() : failAction();
  }));
}

void FacebookController::Login(Callback<> successAction, Callback<> failAction,
                               const Permissions& additionalPermissions) {
  const auto logIn = [successAction, failAction, additionalPermissions] {
    // A login that exists is enough only when nothing further is wanted; with additional
    // permissions the service is asked again.
    if (IsLoggedIn() && additionalPermissions.empty()) return successAction();
    const Permissions& wanted = additionalPermissions.empty() ? DEFAULT_PERMISSIONS : additionalPermissions;
    // A single permission called publish makes the whole request one for publishing.
    const bool isToPublish = std::ranges::find(wanted, "publish") != wanted.end();
    SocialService::Get().LogIn(wanted, isToPublish, Callback<>::Always([successAction, failAction] {
                                 // Success means that somebody is logged in, not that he allowed
                                 // everything: a player who was logged in before and refuses the
                                 // new permissions still ends in the success action.
                                 // CheckFacebookPermissions therefore lists the permissions again
                                 // afterwards.
                                 IsLoggedIn() ? successAction() : failAction();
                               }));
  };
  InitFacebook(Callback<>::Always(logIn), failAction);
}

void FacebookController::GetAccessToken(Callback<std::string> successAction, Callback<> failAction) {
  Login(Callback<>::Always([successAction] { successAction(SocialService::Get().Token()); }), failAction);
}

// Permissions.

void FacebookController::GetAllPermissions(
    Callback<const std::map<std::string, std::string>&> resultHandler) {
  SocialService::Get().ListPermissions(std::move(resultHandler));
}

void FacebookController::CheckFacebookPermissions(const Permissions& permissionsToCheck,
                                                  Callback<> successAction, Callback<> failAction) {
  // Starts the check over with the same arguments. It serves as the success action of both logins
  // below, because a login alone does not show what was allowed.
  const Callback<> checkAgain{
      this, [=, this] { CheckFacebookPermissions(permissionsToCheck, successAction, failAction); }};
  if (!IsLoggedIn()) return Login(checkAgain, failAction);
  GetAllPermissions({this, [=, this](const std::map<std::string, std::string>& allowed) {
                       const Permissions& wanted =
                           permissionsToCheck.empty() ? DEFAULT_PERMISSIONS : permissionsToCheck;
                       // A permission is missing when it is not listed at all, and also when it is
                       // listed with another state than granted.
                       const auto missing = std::ranges::find_if(wanted, [&](const std::string& permission) {
                         const auto found = allowed.find(permission);
                         return found == allowed.end() || found->second != "granted";
                       });
                       if (missing == wanted.end()) return successAction();
                       if (std::exchange(permissionUpdated, !permissionUpdated)) return failAction();
                       if (GameModel::isTestMode)
                         Log::Error("Missing {} permission. Requesting login again.", *missing);
                       Login(checkAgain, failAction, wanted);
                     }});
}

// Pictures.

Routine FacebookController::GetFBPic(std::string playerFacebookID, Ref<SceneObject> facebookTexture,
                                     bool reloadImage) {
  // With nobody logged in the id stays empty, and the next line ends the routine.
  if (playerFacebookID.empty()) playerFacebookID = GetUserID();
  if (!IsPlainId(playerFacebookID)) co_return;
  auto& pictures = instance()->playerProfilePictures;
  // With reloadImage the known picture is shown at once while a new one is fetched, and it stays
  // if that fails.
  if (const auto known = pictures.find(playerFacebookID); known != pictures.end()) {
    Show(facebookTexture, known->second);
    if (!reloadImage) co_return;
  }
  // The saved file is passed over for a reload, since finding it would make the download below
  // unnecessary.
  std::shared_ptr<Texture> picture = reloadImage ? nullptr : GetPlayerSavedImage(playerFacebookID);
  if (!picture) {
    const auto download = Http::Send(
        {.address = Configuration::Text("pictureRoot") + playerFacebookID + "/picture?width=120&height=120"});
    co_await Until([download] { return download->IsDone(); });
    const HttpResponse* response = download->Response();
    if (response && response->IsSuccess()) picture = Texture::FromBytes(response->body);
    // A failed request and an answer that gives no picture both end here, before anything is saved
    // or remembered, so a later call tries again.
    if (!picture) co_return;
    SavePlayerImage(playerFacebookID, *picture);
  }
  Show(facebookTexture, picture);
  // The controller is asked for afresh, because the reference taken before the wait would dangle
  // if that object had been destroyed meanwhile.
  instance()->playerProfilePictures[playerFacebookID] = picture;
}

Routine FacebookController::GetFBPicOr(Ref<SceneObject> standIn, std::string playerFacebookID,
                                       Ref<SceneObject> facebookTexture) {
  standIn->SetActive(false);
  facebookTexture->SetActive(false);
  // GetFBPic would take an empty id for the player's own, so it must not be called with one here.
  if (!playerFacebookID.empty()) co_await GetFBPic(playerFacebookID, facebookTexture, false);
  standIn->SetActive(!facebookTexture->IsSwitchedOn());
}

std::shared_ptr<Texture> FacebookController::GetPlayerSavedImage(const std::string& playerFacebookID) {
  const auto bytes = Files::Read(GetPlayerImagePath(playerFacebookID));
  return bytes ? Texture::FromBytes(*bytes) : nullptr;
}

std::string FacebookController::GetPlayerImagePath(const std::string& playerFacebookID) {
  return Files::DataFolder() + "vantrel.thumpwick.playerimage_" + LowerCase(playerFacebookID);
}

void FacebookController::SavePlayerImage(const std::string& playerFacebookID, const Texture& iTexture) {
  Files::Write(GetPlayerImagePath(playerFacebookID), iTexture.ToPng());
}
