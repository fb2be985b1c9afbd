/*
 * Turns room options into JSON for a request and reads them back from a payload, where a key that
 * is absent leaves its field as it was.
 */
#include "social/RoomOptions.h"

Json RoomOptions::GetOptionsDictionary() const {
  Json options = Json::object();
  if (!Password.empty()) options["password"] = Password;
  options["trackUsers"] = int{TrackUsers};
  options["useHost"] = int{UseHost};
  // Zero means no wish, so the key is left out: 4 gives "maxUsers": 4, 0 gives nothing.
  if (MaxUsers > 0) options["maxUsers"] = MaxUsers;
  if (Expiration > 0) options["expiration"] = Expiration;
  options["type"] = Type;
  options["notifyFriends"] = int{NotifyFriends};
  return options;
}

void RoomOptions::Apply(const Json& changes) {
  const auto text = [&](const char* key, std::string& field) {
    if (changes.contains(key)) field = TextOf(changes[key]);
  };
  const auto number = [&](const char* key, int& field) {
    if (changes.contains(key)) field = FromJson<int>(changes[key]);
  };
  const auto flag = [&](const char* key, bool& field) {
    // Flags travel as numbers, and 1 alone is true; a 2 would read as false.
    if (changes.contains(key)) field = FromJson<int>(changes[key]) == 1;
  };
  // A null payload therefore leaves the defaults, or the copied options, untouched.
  if (!changes.is_object()) return;
  text("password", Password);
  flag("trackUsers", TrackUsers);
  flag("useHost", UseHost);
  text("host", Host);
  number("maxUsers", MaxUsers);
  number("expiration", Expiration);
  text("type", Type);
  flag("notifyFriends", NotifyFriends);
}
