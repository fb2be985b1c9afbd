/*
 * Keeps the player's ids and account data, saves them and registers the device with the server
 * when there is no player id. Each new id passes through SetPlayerID, so listeners hear of loaded
 * and of registered ones alike.
 */
#include "server/AccountModel.h"

#include "core/SaveModel.h"
#include "platform/device/AdvertisingIdService.h"
#include "server/ServerAPI.h"

REGISTER_COMPONENT(AccountModel);
REGISTER_SAVABLE(AccountModel);

namespace {
constexpr size_t SHORTEST_AD_ID = 5;
}

void AccountModel::OnFirstFrame() {
  if (AccountNeedsRegistering()) Register(nullptr);
}

void AccountModel::SetPlayerID(const std::string& id) {
  // Stored before the event, so a listener that asks for playerID() gets the new one.
  playerID_ = id;
  PlayerIdSetDelegate(id);
}

void AccountModel::Register(RequestFinishedDelegate callback) {
  ServerAPI::Register({this, [this, callback](ServerResponse& response) {
                         // Of two answers the first counts, also when the game ends right after it:
                         // purchases may go to that player.
                         if (response.IsSuccess && AccountNeedsRegistering()) {
                           SetPlayerID(response.GetString("player_id"));
                           if (const auto saves = SaveModel::instance()) saves->SaveNow();
                         }
                         // Listeners and the caller get every reply, failures and ignored second
                         // answers included, and always after the id is stored.
                         RegisterCallbackDelegate(response);
                         callback(response);
                       }});
}

std::string AccountModel::GetAdvertisingID() {
  // An id once found is kept for the run; until then each call asks the device again.
  if (!advertisingID.empty()) return advertisingID;
  AdvertisingIdService::Get().Request(
      AdvertisingIdService::Done::Always([](const std::string& id, bool isTracked, const std::string& error) {
        if (id.size() >= SHORTEST_AD_ID) advertisingID = id;
      }));
  return advertisingID.empty() ? NO_AD_ID : advertisingID;  // some phones answer within the call
}

SaveDict AccountModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("playerID", playerID_);
  saveDict.Set("loginName", loginName);
  saveDict.Set("authToken", authToken);
  saveDict.Set("emailAddress", emailAddress);
  saveDict.Set("facebookID", facebookID);
  return saveDict;
}

void AccountModel::LoadSaveDict(const SaveDict& saveDict) {
  SetPlayerID(saveDict.GetValueOrDefault("playerID", ""));
  loginName = saveDict.GetValueOrDefault("loginName", "");
  authToken = saveDict.GetValueOrDefault("authToken", "");
  emailAddress = saveDict.GetValueOrDefault("emailAddress", "");
  // Without a saved value the present Facebook id stays, while the fields above become empty.
  facebookID = saveDict.GetValueOrDefault("facebookID", facebookID);
}
