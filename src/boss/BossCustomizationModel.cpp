/*
 * Builds the wardrobe on the first frame from a table of items and a JSON layout of the look
 * sheet, and answers lookups by category and item number. Ownership comes from two sources, the
 * table and the saved lists, and is settled once, while the table is read. The save must therefore
 * be loaded before that frame. From then on each item's own flag counts, and saving gathers the
 * flags again, together with saved items that the table doesn't know.
 */
#include "boss/BossCustomizationModel.h"

#include "boss/BossInfo.h"
#include "core/InfoDocs.h"
#include "core/VNConst.h"
#include "platform/files/Resources.h"
#include "weapons/framework/WeaponEnums.h"

// The game controller brings a boss in on its first frame.
REGISTER_COMPONENT_FIRST(BossCustomizationModel, -3);
REGISTER_SAVABLE(BossCustomizationModel);

namespace {

// The layout file counts the pixels of a sheet twice as large, from the upper left.
constexpr int ATLAS_SIZE = 2048;

// The names of a category's items; none for NewBoss.
const EnumNames* ItemNames(BossCustomizationCategory category) {
  // The visitor is called with the look's field for this category, whose type picks the names.
  // Where there is no such field it isn't called, and the pointer stays null.
  const EnumNames* names = nullptr;
  const BossLook look;
  BossLook::VisitItem(look, category, [&](auto item) { names = &NamesOf(item); });
  return names;
}

// Defined names only.
std::optional<int> GetCustomizationEnum(BossCustomizationCategory category, const std::string& name) {
  const EnumNames* names = ItemNames(category);
  return names ? names->ValueOf(name) : std::nullopt;
}

// Goes by what stands before the first underscore, so "Hat_Head.png" belongs to Hat. Blemishes are
// filed with the noses that bring them along. A prefix that names no category, or one without
// items, falls to Skin.
BossCustomizationCategory CategoryOfFrame(const std::string& name) {
  const std::string prefix = name.substr(0, name.find('_'));
  if (prefix == "FaceBlemishes") return BossCustomizationCategory::Nose;
  const auto category = TryFromName<BossCustomizationCategory>(prefix);
  return category && ItemNames(*category) ? *category : BossCustomizationCategory::Skin;
}

// Turns a frame's place around, from the upper left at double size to the lower left at normal
// size. With y 100 and a source height of 200, the lower edge is at (2048 - 100 - 200) / 2 = 874.
// These are whole-number divisions, so an odd pixel is dropped.
BossCustomizationLayout ReadFrame(const std::string& key, const Json& value) {
  const Json& frame = value.at("frame");
  const Json& source = value.at("sourceSize");
  const int x = frame.at("x"), y = frame.at("y"), width = frame.at("w"), height = frame.at("h");
  const bool rotated = value.at("rotated");
  const int sourceHeight = source.at(rotated ? "w" : "h");
  BossCustomizationLayout layout;
  layout.name = key.substr(0, key.find('.'));
  layout.point = Vec2(x / 2, (ATLAS_SIZE - y - sourceHeight) / 2);
  // Width and height change places for a rotated frame, as they do for the source height above: 60
  // by 100 becomes 50 by 30.
  layout.size = rotated ? Vec2(height / 2, width / 2) : Vec2(width / 2, height / 2);
  layout.rotated = rotated;
  return layout;
}

}  // namespace

// Hands out the model's own entry, not a copy: unlocking it changes what the counts and the next
// save see.
BossCustomizationModel::Info BossCustomizationModel::GetCustomizationInfo(BossCustomizationCategory iCategory,
                                                                          int iCustomization) const {
  return allCustomizationInfo.at(iCategory).at(iCustomization);
}

// Sorted by item number, as the map keeps them.
std::vector<BossCustomizationModel::Info> BossCustomizationModel::GetAllCustomizationInfoFrom(
    BossCustomizationCategory iCategory) const {
  std::vector<Info> items;
  for (const auto& [id, info] : allCustomizationInfo.at(iCategory)) items.push_back(info);
  return items;
}

// In the order of the table's rows, which is how the menu shows them.
std::vector<BossCustomizationModel::Info> BossCustomizationModel::GetOrderedCustomizationInfoFrom(
    BossCustomizationCategory iCategory) const {
  std::vector<Info> items;
  for (int id : customizationMenuOrder.at(iCategory)) items.push_back(GetCustomizationInfo(iCategory, id));
  return items;
}

const BossCustomizationModel::Layouts& BossCustomizationModel::GetLayoutsFor(
    BossCustomizationCategory iCategory) const {
  return allCustomizationLayout.at(iCategory);
}

FaceBlemishID BossCustomizationModel::GetFaceBlemish(int iNoseID) const {
  return GetCustomizationInfo(BossCustomizationCategory::Nose, iNoseID)->faceBlemishID;
}

// Needs no loaded table, only the enumerations. A category without items gives an empty name.
std::string BossCustomizationModel::GetCustomizationName(BossCustomizationCategory iCategory,
                                                         int iCustomization) {
  const EnumNames* names = ItemNames(iCategory);
  return names ? names->NameOf(iCustomization) : "";
}

// Hat 7, for instance, gives "Icon_Hat_CrownDoz".
std::string BossCustomizationModel::GetIconName(BossCustomizationCategory iCategory, int iCustomization) {
  return "Icon_" + ToName(iCategory) + "_" + GetCustomizationName(iCategory, iCustomization);
}

// Each flag adds 0 or 1, so items that the table unlocks from the start count too.
int BossCustomizationModel::GetTotalUnlockedCustomization() const {
  int count = 0;
  for (const auto& [category, items] : allCustomizationInfo) {
    for (const auto& [id, info] : items) count += info->isUnlocked;
  }
  return count;
}

void BossCustomizationModel::OnFirstFrame() {
  LoadCustomizationInfo();
  LoadCustomizationLayout();
}

// Looks the category up without adding it, since a save may have no list for it.
bool BossCustomizationModel::IsSavedAsOwned(BossCustomizationCategory category, int item) const {
  const auto saved = allSavedCustomizations.find(category);
  return saved != allSavedCustomizations.end() && std::ranges::count(saved->second, item) > 0;
}

// A row that can't be read is logged and skipped, and the rest still load. Its item then has no
// entry, and asking for it throws.
void BossCustomizationModel::LoadCustomizationInfo() {
  const auto table = InfoDocs::GetInfoDoc("BossCustomizationInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    const auto cell = [&](const char* column) { return TextOf(Member(row.GetRowData(), column)); };
    BossCustomizationInfo info;
    std::string name;
    int unlocked = 0;
    if (!row.TryGetCell("CategoryID", info.categoryID, true)) {
      Log::Error("CategoryID parsing failed at {}", cell("CategoryID"));
      continue;
    }
    if (!row.TryGetCell("Name", name, true)) {
      Log::Error("Customization Name parsing failed at {}", cell("Name"));
      continue;
    }
    // The category has to be known first, because the same name has different numbers: DozTuxedo
    // is 8 among the hats and 7 among the shoes.
    const auto id = GetCustomizationEnum(info.categoryID, name);
    if (!id) {
      Log::Error("Customization Enum {} does not exist   theCategory:{}", name, ToName(info.categoryID));
      continue;
    }
    info.customizationID = *id;
    if (!row.TryGetCell("UnlockType", info.unlockType, true)) {
      Log::Error("Unlock Type parsing failed at {}", name);
      continue;
    }
    if (!row.TryGetCell("UnlockCost", info.unlockPrice, true)) {
      Log::Error("Unlock Cost parsing failed at {}", name);
      continue;
    }
    row.NoneBelowZero({&info.unlockPrice});
    if (!row.TryGetCell("Unlocked", unlocked, true)) {
      Log::Error("Unlocked parsing failed at {}", name);
      continue;
    }
    // Either source is enough, so an item the player has bought stays his although the table says
    // 0.
    info.isUnlocked = unlocked == 1 || IsSavedAsOwned(info.categoryID, *id);
    if (info.categoryID == BossCustomizationCategory::Nose)
      row.TryGetCell("FaceBlemishID", info.faceBlemishID, false);
    // The first row of an item counts.
    if (allCustomizationInfo[info.categoryID]
            .try_emplace(*id, std::make_shared<BossCustomizationInfo>(info))
            .second) {
      // Only for an item that was really added, or a repeated row would show it twice in the menu.
      customizationMenuOrder[info.categoryID].push_back(*id);
    }
  }
}

void BossCustomizationModel::LoadCustomizationLayout() {
  // Gives each category with items an empty list beforehand, so that GetLayoutsFor doesn't throw
  // when the file is missing or has no frames for it.
  for (auto category : ValuesIn<BossCustomizationCategory>()) {
    if (ItemNames(category)) allCustomizationLayout[category];
  }
  const auto text = Resources::Text(VNConst::BOSS_CUSTOMIZATION_LAYOUT, ".json");
  if (!text) {
    Log::Error("Can't load BossCustomizationLayout.json");
    return;
  }
  const Json atlas = Json::parse(*text);
  for (const auto& [group, frames] : atlas.items()) {
    if (group == "meta") continue;
    for (const auto& [key, frame] : frames.items()) {
      allCustomizationLayout[CategoryOfFrame(key)].emplace_back(key, ReadFrame(key, frame));
    }
  }
}

SaveDict BossCustomizationModel::GetSaveDict() {
  // What was saved and has no row now, or no table yet, stays owned.
  auto owned = allSavedCustomizations;
  // Items with a row are taken out here because the next loop decides on them by their flags;
  // otherwise they would be listed twice. If 7 and 99 were saved and only 7 has a row, 99 stays
  // and 7 comes back if it is unlocked.
  for (auto& [category, items] : owned) {
    std::erase_if(items, [&](int id) {
      const auto known = allCustomizationInfo.find(category);
      return known != allCustomizationInfo.end() && known->second.contains(id);
    });
  }
  for (const auto& [category, items] : allCustomizationInfo) {
    for (const auto& [id, info] : items) {
      if (info->isUnlocked) owned[category].push_back(id);
    }
  }
  std::erase_if(owned, [](const auto& entry) { return entry.second.empty(); });
  SaveDict saveDict;
  saveDict.Set("allSavedCustomizations", owned);
  return saveDict;
}

// Only keeps the lists. The items' flags are set from them when the table is read.
void BossCustomizationModel::LoadSaveDict(const SaveDict& iSaveDict) {
  allSavedCustomizations = iSaveDict.GetValueOrEmpty<std::map<BossCustomizationCategory, std::vector<int>>>(
      "allSavedCustomizations");
}
