/*
 * Turns a boss's record into two JSON forms and moves his unlock state. Both forms grow from one
 * list of look members: the travelling form uses its names as they are, the saved form renames
 * them and adds the members for unlocking and rewards. A travelling look is refused as a whole
 * over one bad item, while a saved one falls back member by member. The unlock state goes from the
 * rule check to SetUpBossState and from there to SetBossStateDefeated, which passes over a locked
 * boss.
 */
#include "boss/BossInfo.h"

#include "boss/BossCustomizationModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "weapons/framework/WeaponModel.h"

namespace {
// Limits the names that arrive from other players; SetName and the constructor do not apply it.
constexpr int LONGEST_NAME = 100;

// The members that travel to other players, under the names they have there.
template <class Info, class Visit>
void VisitLook(Info& info, Visit visit) {
  visit("BossID", info.bossID);
  visit("SkinID", info.skinID);
  visit("ClothingID", info.clothingID);
  visit("ShoeID", info.shoeID);
  visit("BeardID", info.beardID);
  visit("EyeID", info.eyeID);
  visit("HairID", info.hairID);
  visit("NoseID", info.noseID);
  visit("FaceBlemishID", info.faceBlemishID);
  visit("HatID", info.hatID);
  visit("GlassesID", info.glassesID);
  visit("MouthID", info.mouthID);
  visit("BossVoiceID", info.bossVoiceID);
}

template <class Info, class Visit>
void VisitSavedMembers(Info& info, Visit visit) {
  // The saved name is the travelling one with a small first letter, so "SkinID" is saved as
  // "skinID". Renaming an entry in VisitLook therefore changes both formats. The name comes by
  // value because it is altered here.
  VisitLook(info, [&](std::string name, auto& member) {
    name[0] = static_cast<char>(std::tolower(name[0]));
    visit(name, member);
  });
  visit("bossName", info.bossName);
  visit("unlockRequirement", info.unlockRequirement);
  visit("unlockID", info.unlockID);
  visit("unlockCount", info.unlockCount);
  visit("bossState", info.bossState);
  visit("rewardType1", info.rewardType1);
  visit("rewardID1", info.rewardID1);
  visit("rewardCount1", info.rewardCount1);
  visit("rewardType2", info.rewardType2);
  visit("rewardID2", info.rewardID2);
  visit("rewardCount2", info.rewardCount2);
  visit("rewardType3", info.rewardType3);
  visit("rewardID3", info.rewardID3);
  visit("rewardCount3", info.rewardCount3);
  visit("bossBeaten", info.bossBeaten);
}

}  // namespace

BossLook BossLook::Plain(BossID bossID) {
  return {.bossID = bossID,
          .skinID = SkinID::White,
          .clothingID = ClothingID::DozOffice,
          .shoeID = ShoeID::DozOffice,
          .beardID = BeardID::DozOffice,
          .eyeID = EyeID::DozOffice,
          .hairID = HairID::DozOffice,
          .mouthID = MouthID::DozOffice,
          .bossVoiceID = BossVoiceID::Default};
}

BossInfo::BossInfo(const BossLook& look) : BossLook(look), bossName(ToName(look.bossID)) {
  // He counts as beaten from the start, so his record needs no unlocking.
  if (bossID == BossID::DozOffice) {
    bossState = BossState::Defeated;
    bossBeaten = true;
  }
}

Json BossInfo::GetDict() const {
  Json dict = Json::object();
  VisitLook(*this, [&](const char* name, auto item) { dict[name] = ToName(item); });
  dict["BossName"] = bossName;
  return dict;
}

std::shared_ptr<BossInfo> BossInfo::FromDict(const Json& dict) {
  auto info = std::make_shared<BossInfo>();
  std::string fault;
  VisitLook(*info, [&](const char* name, auto& item) {
    // An item that is left out keeps the value of a new record and is no fault.
    if (!dict.contains(name)) return;
    const Json& value = dict[name];
    // A value of another type, such as the number 3, counts as unknown just like a name that the
    // enumeration lacks.
    const auto known = value.is_string()
                           ? TryFromName<std::decay_t<decltype(item)>>(value.get_ref<const std::string&>())
                           : std::nullopt;
    if (known) {
      // Good items are still taken after a fault, but the record is thrown away at the end. The
      // log gets the first fault alone.
      item = *known;
    } else if (fault.empty()) {
      fault = std::string(name) + " " + TextOf(value);
    }
  });
  const Json& name = Member(dict, "BossName");
  if (name.is_string()) {
    info->bossName = CutText(name.get_ref<const std::string&>(), LONGEST_NAME);
  } else if (!name.is_null() && fault.empty()) {
    fault = "BossName " + TextOf(name);
  }
  if (fault.empty()) return info;
  Log::Warning("A look came with an unknown {}", fault);
  return nullptr;
}

bool BossInfo::IsRuleMet() const {
  switch (unlockRequirement) {
    case BossUnlockRequirement::None:
      return true;
    case BossUnlockRequirement::Weapon: {
      WeaponID weapon;
      VNTool::TryConvert(Json(unlockID), weapon);
      return WeaponModel::instance()->GetWeaponLevel(weapon) != WeaponLevel::Locked;
    }
    case BossUnlockRequirement::WeaponCount:
      // The bound is inclusive: with an unlockCount of 5, the fifth weapon meets the rule.
      return WeaponModel::instance()->numUnlockedWeapon >= unlockCount;
    case BossUnlockRequirement::WeaponCategoryCount: {
      WeaponCategory category;
      VNTool::TryConvert(Json(unlockID), category);
      return WeaponModel::instance()->GetWeaponCategoryCount(category) >= unlockCount;
    }
    case BossUnlockRequirement::Level:
      return PlayerModel::instance()->level >= unlockCount;
    case BossUnlockRequirement::BossTrophy:
      return PlayerModel::instance()->bossTrophies >= unlockCount;
  }
  return false;
}

// Calling this for a boss who is already Unlocked or Defeated logs an error and changes nothing,
// so callers look at the state first, as BossModel::TryUnlock does.
void BossInfo::SetUpBossState() {
  if (bossState == BossState::Unlocked || bossState == BossState::Defeated) {
    Log::Error("boss id: {}", ToName(bossID));
  } else if (IsRuleMet()) {
    bossState = BossState::Unlocked;
  }
}

// A Locked boss stays Locked, which is why SetUpBossState has to run first. The flag bossBeaten is
// not touched.
void BossInfo::SetBossStateDefeated() {
  if (bossState == BossState::Unlocked || bossState == BossState::None) bossState = BossState::Defeated;
}

// The number is cast unchecked, so the caller has to pass one that the category's enumeration
// holds. A category without items changes nothing.
void BossInfo::SetCustomization(BossCustomizationCategory iCategory, int iCustomization) {
  VisitItem(*this, iCategory,
            [&](auto& item) { item = static_cast<std::decay_t<decltype(item)>>(iCustomization); });
  if (iCategory == BossCustomizationCategory::Nose) {
    faceBlemishID = BossCustomizationModel::instance()->GetFaceBlemish(iCustomization);
  }
}

int BossInfo::GetCustomization(BossCustomizationCategory iCategory) const {
  int customization = -1;
  VisitItem(*this, iCategory, [&](auto item) { customization = ToInt(item); });
  return customization;
}

void BossInfo::SetVoice(int iVoice) {
  // The upper bound is the number of names in the enumeration: with two names, 1 and 2 pass while
  // 0 and 3 do not.
  if (iVoice >= 1 && iVoice <= static_cast<int>(NamesIn<BossVoiceID>().size())) {
    bossVoiceID = static_cast<BossVoiceID>(iVoice);
  }
}

// A custom boss who still has the name "Custom" from the constructor is translated, while "My
// Boss" matches no enumerator and is shown as typed. Typing the exact name of a set boss gives
// that boss's translated name.
std::string BossInfo::ShownName() const {
  // A friend's boss always comes as a custom one.
  const bool isTyped = bossID == BossID::Custom && !TryFromName<BossID>(bossName);
  return isTyped ? bossName : LocalizationModel::instance()->GetLocalizedString(bossName);
}

void to_json(Json& json, const BossInfo& info) {
  json = Json::object();
  VisitSavedMembers(info, [&](const std::string& name, const auto& member) { json[name] = ToJson(member); });
}

void from_json(const Json& json, BossInfo& info) {
  // Anything but an object throws, since there would be no members to fall back on one by one.
  if (!json.is_object()) throw ConversionError("not a look");
  VisitSavedMembers(info, [&](const std::string& name, auto& member) {
    // The present value of the member serves as its default, so reading into a record already in
    // use keeps whatever the JSON lacks.
    member = VNTool::GetValueOrDefault(name, json, member);
  });
}
