/*
 * Keeps downloaded packs as files in the data folder and makes objects from the templates in them.
 * Store checks a text before writing it, and Open checks it again when reading, so an AssetPack
 * made here holds an object of objects.
 */
#include "platform/files/AssetPacks.h"

#include "platform/files/Crypto.h"
#include "platform/files/Files.h"
#include "platform/objects/Templates.h"

namespace {
std::string Folder() {
  return Files::DataFolder() + "packs/";
}
// A digest can stand in a file name whatever the address contains. Version 3 is stored as 32
// hexadecimal digits and ".3".
std::string Prefix(const std::string& address) {
  return Crypto::Md5(address) + ".";
}
std::string Path(const std::string& address, int version) {
  return Folder() + Prefix(address) + std::to_string(version);
}

std::optional<Json> ParsePack(const std::string& text) {
  auto assets = ParseJson(text);
  if (!assets || !assets->is_object()) return std::nullopt;
  for (const auto& [name, asset] : assets->items()) {
    if (!asset.is_object()) return std::nullopt;
  }
  return assets;
}
}  // namespace

Ref<SceneObject> AssetPack::Load(const std::string& name) const {
  // The digest in the template's name keeps equal names from different packs apart.
  const Json& asset = Member(assets_, name);
  return asset.is_object()
             ? Templates::Read("Packs/" + Crypto::Md5(address_) + "/" + name, CompactText(asset))
             : nullptr;
}

bool AssetPacks::IsStored(const std::string& address, int version) {
  return Files::Exists(Path(address, version));
}

std::shared_ptr<AssetPack> AssetPacks::Open(const std::string& address, int version) {
  const std::string path = Path(address, version);
  const auto text = Files::Read(path);
  auto assets = text ? ParsePack(*text) : std::nullopt;
  if (assets) return std::make_shared<AssetPack>(address, std::move(*assets));
  // A damaged file goes, so that IsStored no longer reports it. Deleting a missing one does
  // nothing.
  Files::Delete(path);
  return nullptr;
}

bool AssetPacks::Store(const std::string& address, int version, const std::string& text) {
  // Checked before the old versions are deleted, so a bad download leaves them in place.
  if (!ParsePack(text)) return false;
  try {
    for (const std::string& name : Files::NamesIn(Folder())) {
      if (name.starts_with(Prefix(address))) Files::Delete(Folder() + name);
    }
    Files::Write(Path(address, version), text);
    return true;
  } catch (const FileError& fault) {
    Log::Error("a pack can't be kept: {}", fault.what());
    return false;
  }
}

void AssetPacks::Clear() {
  for (const std::string& name : Files::NamesIn(Folder())) Files::Delete(Folder() + name);
}
