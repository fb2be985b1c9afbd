// Who the player is to the game server: an anonymous id from the first start on, and a named account if they
// make one.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "server/ServerRequest.h"

class AccountModel : public Singleton<AccountModel>, public ISavable {
 public:
  static constexpr const char* NO_AD_ID = "no_ad_id";
  static inline std::string advertisingID;  // of this run; empty until the device has told it

  std::string loginName;  // also the name by which other players know this one
  std::string authToken;
  std::string emailAddress;
  std::string facebookID;
  Event<std::string> PlayerIdSetDelegate;
  Event<ServerResponse&> RegisterCallbackDelegate;  // every reply to a registration, good or bad

  const std::string& playerID() const { return playerID_; }
  void SetPlayerID(const std::string& id);
  void Register(RequestFinishedDelegate callback);
  bool AccountNeedsRegistering() const { return playerID_.empty(); }
  static bool AccountExists() { return !instance()->loginName.empty(); }
  bool isLinkedToFacebook() const { return !facebookID.empty(); }

  // Never shorter than 5 characters: NO_AD_ID stands in for a missing one.
  static std::string GetAdvertisingID();

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;

 private:
  std::string playerID_;
};
