// Templates that are downloaded when they are needed, in packs: JSON files of templates by name. Packs are
// stored by address and version, and another version doesn't count.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "platform/files/Json.h"
#include "platform/network/Http.h"
#include "platform/objects/SceneObject.h"

// One opened pack. Templates taken from it stay when it is let go.
class AssetPack {
 public:
  AssetPack(std::string address, Json assets) : address_(std::move(address)), assets_(std::move(assets)) {}
  Ref<SceneObject> Load(const std::string& name) const;  // none when the pack has no such template

 private:
  std::string address_;
  Json assets_;
};

class AssetPacks {
 public:
  static bool IsStored(const std::string& address, int version);
  // None when missing or damaged.
  static std::shared_ptr<AssetPack> Open(const std::string& address, int version);
  // Checks what was downloaded and keeps it in place of other versions. False when it is no pack.
  static bool Store(const std::string& address, int version, const std::string& text);
  static void Clear();
};
