// Every call that the game server understands. The reply comes to the callback, which may be none.
#pragma once
#include "server/ServerRequest.h"

// Turns each thing the game asks of its server into one static call without state of its own. The
// calls return nothing, so the outcome is known only in the callback's ServerResponse: look at
// IsSuccess first, then at ErrorCode, which is a text such as "401" and not a number. No call
// takes the login token as a parameter; ServerRequest reads it from AccountModel when it sends.
class ServerAPI {
 public:
  // Time and data tables.
  static void ServerTime(RequestFinishedDelegate callback);
  static void ServerTimeDelayed(RequestFinishedDelegate callback);
  static void InfoFilesVersion(RequestFinishedDelegate callback);

  // The player.
  static void Register(RequestFinishedDelegate callback);
  // Six ints stand side by side, so two swapped values still compile. Check the order at the call.
  static void SyncData(int gold, int diamonds, int weapons, int bossTrophies, int bossKills, int mapsUnlocked,
                       float bonusEarnRate, int level, RequestFinishedDelegate callback);

  // The named account. A save file travels as the save system's encrypted text.
  static void CreateAccount(const std::string& loginName, const std::string& password,
                            const std::string& email, const std::string& saveFile, int bossTrophies,
                            RequestFinishedDelegate callback);
  // A success only says that the name and password fit some account. The login panel therefore
  // compares the reply's login_name with the account of this device before it keeps the
  // auth_token.
  static void Login(const std::string& loginName, const std::string& password,
                    RequestFinishedDelegate callback);
  // The password may be empty: the account panel sends it so when only the address has changed. On
  // "401" the panel logs in again and repeats the request.
  static void EditAccount(const std::string& newPassword, const std::string& email,
                          RequestFinishedDelegate callback);
  static void RecoverAccountStats(const std::string& loginName, const std::string& password,
                                  RequestFinishedDelegate callback);
  static void RecoverAccount(const std::string& loginName, const std::string& password,
                             RequestFinishedDelegate callback);
  static void RecoverPassword(const std::string& email, const std::string& language,
                              RequestFinishedDelegate callback);
  // Callers write the save with SaveNow before they fetch the text for content, so that the latest
  // progress goes up.
  static void Save(const std::string& content, int bossTrophies, RequestFinishedDelegate callback);

  // Login through the social network.
  static void CreateAccountWithFacebook(const std::string& loginName, const std::string& facebookToken,
                                        const std::string& saveFile, int bossTrophies,
                                        RequestFinishedDelegate callback);
  // No login name goes along, so only the reply tells which account belongs to the token. The
  // caller has to compare it with its own.
  static void LoginWithFacebook(const std::string& facebookToken, RequestFinishedDelegate callback);
  static void RecoverAccountStatsWithFacebook(const std::string& facebookToken,
                                              RequestFinishedDelegate callback);
  static void RecoverAccountWithFacebook(const std::string& facebookToken, RequestFinishedDelegate callback);
  static void LinkFacebook(const std::string& facebookToken, RequestFinishedDelegate callback);
  // Unlike the calls around it, this one takes a password and an address instead of a token. Both
  // are strings, so mind their order.
  static void UnlinkFacebook(const std::string& password, const std::string& email,
                             RequestFinishedDelegate callback);
  static void ImportFacebookFriends(const std::string& facebookToken, RequestFinishedDelegate callback);

  // Friends, by login name.
  static void FriendList(RequestFinishedDelegate callback);
  static void FriendRequest(const std::string& loginName, RequestFinishedDelegate callback);
  static void FriendAcceptRequest(const std::string& loginName, RequestFinishedDelegate callback);
  static void FriendRemoveRequest(const std::string& loginName, RequestFinishedDelegate callback);
  static void FriendRemove(const std::string& loginName, RequestFinishedDelegate callback);
  static void FriendInfo(const std::string& loginName, RequestFinishedDelegate callback);
  static void FriendBlock(const std::string& loginName, RequestFinishedDelegate callback);

  // Purchases. The sender comes back with the reply.
  static void VerifyReceiptAndroid(const std::string& receipt, const std::string& product,
                                   const std::string& user, const std::string& data,
                                   RequestFinishedDelegate callback, std::any sender);
  // The sender may be of whatever type can be copied, but std::any gives it back only as exactly
  // that type. A string literal, for instance, is held as const char* and not as std::string.
  static void VerifyReceiptAmazon(const std::string& receipt, const std::string& product,
                                  const std::string& user, const std::string& data,
                                  RequestFinishedDelegate callback, std::any sender);
  static void VerifyReceiptIOS(const std::string& receipt, const std::string& product,
                               const std::string& user, const std::string& data,
                               RequestFinishedDelegate callback, std::any sender);
  static void Purchases(RequestFinishedDelegate callback);
  static void CollectVipDailyDelivery(RequestFinishedDelegate callback);

  // Support.
  static void ReportFeedback(int rating, const std::string& feedback, RequestFinishedDelegate callback);
  static void ReportCrash(const std::string& traceback, RequestFinishedDelegate callback);

 private:
  static void BaseEndpoint(RequestFinishedDelegate callback, const std::string& endpointPath);
  // Takes the parameters of the three receipt calls with the store's name in front. That makes
  // five strings in a row, which the compiler can't tell apart.
  static void ValidatePurchase(const std::string& store, const std::string& receipt,
                               const std::string& product, const std::string& userID, const std::string& data,
                               RequestFinishedDelegate callback, std::any sender);
};
