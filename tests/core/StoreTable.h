// Puts a table in place of the built-in one, as the game server would.
#pragma once
#include "core/InfoDocs.h"
#include "core/VNEncryption.h"
#include "platform/files/Files.h"

inline void StoreTable(const std::string& name, const Json& rows) {
  Files::Write(InfoDocs::CachePath(name), VNEncryption::SimpleEncrypt(CompactText(rows)));
}
