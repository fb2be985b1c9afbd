/*
 * Turns each call of the game into a request to the server: a path, named values and the callback
 * for the reply. Two helpers decide who is asking. DeviceRequest sends the advertising id, and
 * PlayerRequest adds the player id to it; the plain GET requests for the time carry neither. Calls
 * without values of their own go through BaseEndpoint, and the receipts of all stores through
 * ValidatePurchase. Nothing is kept here between calls, and replies are left to the callbacks.
 */
#include "server/ServerAPI.h"

#include "server/AccountModel.h"

namespace {
using Values = std::initializer_list<std::pair<const char*, Json>>;

// For those who are not known as a player yet, or ask for another device's account.
ServerRequest DeviceRequest(const std::string& path, Values values = {}) {
  ServerRequest request(path);
  // This is never empty: while the device has not told its id, NO_AD_ID is sent.
  request.AddData("ad_id", AccountModel::GetAdvertisingID());
  for (const auto& [key, value] : values) request.AddData(key, value);
  return request;
}

// Builds on DeviceRequest, so the server gets both ids. To move a call from one helper to the
// other is to change whether the player id is sent.
ServerRequest PlayerRequest(const std::string& path, Values values = {}) {
  ServerRequest request = DeviceRequest(path, values);
  const Ref<AccountModel> account = AccountModel::instance();
  // The id is empty when AccountModel does not exist or the player is not registered yet; the
  // request goes out all the same.
  request.AddData("player_id", account ? account->playerID() : "");
  return request;
}

// Sends the path alone, without ids, so the server's time can be asked before there is a player.
void Get(const std::string& path, const RequestFinishedDelegate& callback) {
  ServerRequest request(path);
  request.requestMethod = RequestMethod::GET;
  request.Send(callback);
}
}  // namespace

void ServerAPI::ServerTime(RequestFinishedDelegate callback) {
  Get("/server_time", callback);
}
void ServerAPI::ServerTimeDelayed(RequestFinishedDelegate callback) {
  Get("/server_time_delayed", callback);
}
void ServerAPI::InfoFilesVersion(RequestFinishedDelegate callback) {
  // Unlike the two calls for the time, this one carries the ids of device and player.
  BaseEndpoint(callback, "/info_files");
}

void ServerAPI::Register(RequestFinishedDelegate callback) {
  // There is no player id to send yet; the reply brings it, and AccountModel stores it.
  DeviceRequest("/player/register").Send(callback);
}

void ServerAPI::SyncData(int gold, int diamonds, int weapons, int bossTrophies, int bossKills,
                         int mapsUnlocked, float bonusEarnRate, int level, RequestFinishedDelegate callback) {
  // The values are a snapshot passed in by the caller; nothing is read from the game's models here
  // but the ids.
  PlayerRequest("/player/sync", {{"gold", gold},
                                 {"diamonds", diamonds},
                                 {"weapons", weapons},
                                 {"boss_trophies", bossTrophies},
                                 {"boss_kills", bossKills},
                                 {"maps_unlocked", mapsUnlocked},
                                 {"bonus_earn_rate", ToJson(bonusEarnRate)},
                                 {"level", level}})
      .Send(callback);
}

void ServerAPI::CreateAccount(const std::string& loginName, const std::string& password,
                              const std::string& email, const std::string& saveFile, int bossTrophies,
                              RequestFinishedDelegate callback) {
  // The present player id goes along, so the new name arrives together with the player who asks
  // for it and that player's save file.
  PlayerRequest("/account/register", {{"login_name", loginName},
                                      {"password", password},
                                      {"email", email},
                                      {"save_file", saveFile},
                                      {"boss_trophies", bossTrophies}})
      .Send(callback);
}

void ServerAPI::Login(const std::string& loginName, const std::string& password,
                      RequestFinishedDelegate callback) {
  // Sent with the present player id, unlike the recover calls below, which take the same name and
  // password.
  PlayerRequest("/account/login", {{"login_name", loginName}, {"password", password}}).Send(callback);
}

void ServerAPI::EditAccount(const std::string& newPassword, const std::string& email,
                            RequestFinishedDelegate callback) {
  // The email is sent even when it is empty, so the caller must pass the one that is to stay.
  ServerRequest request = PlayerRequest("/account/edit", {{"email", email}});
  // An empty password means no change: the field is left out altogether.
  if (!newPassword.empty()) request.AddData("new_password", newPassword);
  request.Send(callback);
}

void ServerAPI::RecoverAccountStats(const std::string& loginName, const std::string& password,
                                    RequestFinishedDelegate callback) {
  // Takes the same values as RecoverAccount and differs only in the path, which asks for the
  // stats.
  DeviceRequest("/account/recover_stats", {{"login_name", loginName}, {"password", password}}).Send(callback);
}

void ServerAPI::RecoverAccount(const std::string& loginName, const std::string& password,
                               RequestFinishedDelegate callback) {
  // The account may belong to another device, so the id of the player on this one is not sent.
  DeviceRequest("/account/recover", {{"login_name", loginName}, {"password", password}}).Send(callback);
}

void ServerAPI::RecoverPassword(const std::string& email, const std::string& language,
                                RequestFinishedDelegate callback) {
  // Here the email alone names the account, as a player who forgot the password cannot give it.
  DeviceRequest("/support/recover_account", {{"email", email}, {"language", language}}).Send(callback);
}

void ServerAPI::Save(const std::string& content, int bossTrophies, RequestFinishedDelegate callback) {
  // The content is passed on as it is; the trophies go beside it as a value of their own.
  PlayerRequest("/account/save", {{"content", content}, {"boss_trophies", bossTrophies}}).Send(callback);
}

void ServerAPI::CreateAccountWithFacebook(const std::string& loginName, const std::string& facebookToken,
                                          const std::string& saveFile, int bossTrophies,
                                          RequestFinishedDelegate callback) {
  // The counterpart of CreateAccount: the Facebook token takes the place of password and email.
  PlayerRequest("/facebook/register", {{"login_name", loginName},
                                       {"facebook_token", facebookToken},
                                       {"save_file", saveFile},
                                       {"boss_trophies", bossTrophies}})
      .Send(callback);
}

void ServerAPI::LoginWithFacebook(const std::string& facebookToken, RequestFinishedDelegate callback) {
  // The token alone stands for name and password; the player id is sent as in Login.
  PlayerRequest("/facebook/login", {{"facebook_token", facebookToken}}).Send(callback);
}

void ServerAPI::RecoverAccountStatsWithFacebook(const std::string& facebookToken,
                                                RequestFinishedDelegate callback) {
  // As with RecoverAccountStats, no player id is sent.
  DeviceRequest("/facebook/recover_stats", {{"facebook_token", facebookToken}}).Send(callback);
}

void ServerAPI::RecoverAccountWithFacebook(const std::string& facebookToken,
                                           RequestFinishedDelegate callback) {
  // Has the same values as the call above, under the path for the account itself.
  DeviceRequest("/facebook/recover", {{"facebook_token", facebookToken}}).Send(callback);
}

void ServerAPI::LinkFacebook(const std::string& facebookToken, RequestFinishedDelegate callback) {
  // Needs no login name, since the player id already tells whose account is to be linked.
  PlayerRequest("/facebook/link", {{"facebook_token", facebookToken}}).Send(callback);
}

void ServerAPI::UnlinkFacebook(const std::string& password, const std::string& email,
                               RequestFinishedDelegate callback) {
  // Password and email are sent instead of a token, so the account can be entered without Facebook
  // afterwards.
  PlayerRequest("/facebook/unlink", {{"password", password}, {"email", email}}).Send(callback);
}

void ServerAPI::ImportFacebookFriends(const std::string& facebookToken, RequestFinishedDelegate callback) {
  PlayerRequest("/facebook/import_friends", {{"facebook_token", facebookToken}}).Send(callback);
}

void ServerAPI::FriendList(RequestFinishedDelegate callback) {
  BaseEndpoint(callback, "/friends/list");
}

void ServerAPI::FriendRequest(const std::string& loginName, RequestFinishedDelegate callback) {
  // In this and the following friend calls login_name is the other player; the one who asks is
  // known by the player id.
  PlayerRequest("/friends/request", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::FriendAcceptRequest(const std::string& loginName, RequestFinishedDelegate callback) {
  // Accepting and removing a request are told apart by the path, not by a value.
  PlayerRequest("/friends/request/accept", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::FriendRemoveRequest(const std::string& loginName, RequestFinishedDelegate callback) {
  PlayerRequest("/friends/request/remove", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::FriendRemove(const std::string& loginName, RequestFinishedDelegate callback) {
  // Ends a friendship, whereas FriendRemoveRequest concerns a request; the two paths must not be
  // mixed up.
  PlayerRequest("/friends/remove", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::FriendInfo(const std::string& loginName, RequestFinishedDelegate callback) {
  PlayerRequest("/friends/info", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::FriendBlock(const std::string& loginName, RequestFinishedDelegate callback) {
  PlayerRequest("/friends/block", {{"login_name", loginName}}).Send(callback);
}

void ServerAPI::VerifyReceiptAndroid(const std::string& receipt, const std::string& product,
                                     const std::string& user, const std::string& data,
                                     RequestFinishedDelegate callback, std::any sender) {
  // The three store calls differ only in this first word, by which the server can tell whose
  // receipt it gets.
  ValidatePurchase("android", receipt, product, user, data, callback, sender);
}

void ServerAPI::VerifyReceiptAmazon(const std::string& receipt, const std::string& product,
                                    const std::string& user, const std::string& data,
                                    RequestFinishedDelegate callback, std::any sender) {
  ValidatePurchase("amazon", receipt, product, user, data, callback, sender);
}

void ServerAPI::VerifyReceiptIOS(const std::string& receipt, const std::string& product,
                                 const std::string& user, const std::string& data,
                                 RequestFinishedDelegate callback, std::any sender) {
  ValidatePurchase("ios", receipt, product, user, data, callback, sender);
}

void ServerAPI::ValidatePurchase(const std::string& store, const std::string& receipt,
                                 const std::string& product, const std::string& userID,
                                 const std::string& data, RequestFinishedDelegate callback, std::any sender) {
  // The player id goes along as player_id and is separate from user_id, which the caller passes
  // in.
  PlayerRequest(
      "/purchase/validate",
      {{"store", store}, {"receipt", receipt}, {"product", product}, {"user_id", userID}, {"data", data}})
      .Send(callback, sender);
}

void ServerAPI::Purchases(RequestFinishedDelegate callback) {
  BaseEndpoint(callback, "/purchase/list");
}

void ServerAPI::CollectVipDailyDelivery(RequestFinishedDelegate callback) {
  // No amount is sent with the request: the server learns only who is asking.
  BaseEndpoint(callback, "/vip/collect_delivery");
}

void ServerAPI::ReportFeedback(int rating, const std::string& feedback, RequestFinishedDelegate callback) {
  PlayerRequest("/support/report_feedback", {{"rating", rating}, {"feedback", feedback}}).Send(callback);
}

void ServerAPI::ReportCrash(const std::string& traceback, RequestFinishedDelegate callback) {
  // Uses DeviceRequest, whose id is static, so a crash can be reported even when there is no
  // AccountModel.
  DeviceRequest("/support/report_crash", {{"traceback", traceback}}).Send(callback);
}

// For calls that need nothing but the two ids. The callback comes first here, unlike in the other
// methods.
void ServerAPI::BaseEndpoint(RequestFinishedDelegate callback, const std::string& endpointPath) {
  PlayerRequest(endpointPath).Send(callback);
}
