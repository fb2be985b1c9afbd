// How one boss looks, sounds and is called. The set bosses also carry here what unlocks them and what they
// pay. Holders share the record: a change made through one of them shows in all.
#pragma once
#include "boss/BossEnums.h"
#include "platform/files/Json.h"

enum class WeaponPartID;

// What he wears and how he sounds.
struct BossLook {
  BossID bossID{};
  SkinID skinID{};
  ClothingID clothingID{};
  ShoeID shoeID{};
  BeardID beardID{};
  EyeID eyeID{};
  HairID hairID{};
  NoseID noseID{};
  FaceBlemishID faceBlemishID{};
  HatID hatID{};
  GlassesID glassesID{};
  MouthID mouthID{};
  BossVoiceID bossVoiceID{};

  static BossLook Plain(BossID bossID);  // the office boss's things on a fair skin
  bool operator==(const BossLook&) const = default;

  // Calls visit with the member of a category. False for NewBoss, which has none.
  template <class Look, class Visit>
  static bool VisitItem(Look& look, BossCustomizationCategory category, Visit visit);
};

class BossInfo : public BossLook {
 public:
  std::string bossName;  // a key of the texts, but players name their own
  BossUnlockRequirement unlockRequirement = BossUnlockRequirement::None;
  std::string unlockID;  // the weapon or the category that it is about
  int unlockCount = 0;
  BossState bossState = BossState::Locked;
  BossRewardType rewardType1{}, rewardType2{}, rewardType3{};
  WeaponPartID rewardID1{}, rewardID2{}, rewardID3{};
  int rewardCount1 = 0, rewardCount2 = 0, rewardCount3 = 0;
  bool bossBeaten = false;

  BossInfo() = default;
  explicit BossInfo(const BossLook& look);
  BossLook Look() const { return *this; }

  // The form in which looks travel to other players. What they send may be anything: a look with an unknown
  // item is told in the log and dropped.
  Json GetDict() const;
  static std::shared_ptr<BossInfo> FromDict(const Json& dict);

  void SetUpBossState();  // unlocks him once his rule is met
  void SetBossStateDefeated();
  void DONT_USE_YOU_USE_YOU_DIE() { bossState = BossState::Defeated; }

  // Items go by their number in the category's enumeration. A nose brings its blemish.
  void SetCustomization(BossCustomizationCategory iCategory, int iCustomization);
  int GetCustomization(BossCustomizationCategory iCategory) const;  // -1 for a category without items
  void SetVoice(int iVoice);                                        // others than 1 and 2 are ignored
  void SetVoice(BossVoiceID iVoice) { bossVoiceID = iVoice; }
  void SetName(const std::string& iName) { bossName = iName; }
  std::string ShownName() const;  // in the player's language, unless somebody has typed it
  bool CompareTo(const std::shared_ptr<BossInfo>& iBossInfo) const {
    return iBossInfo && *iBossInfo == Look();
  }

 private:
  bool IsRuleMet() const;
};

// As saved: every member under its own name. What cannot be read keeps its default.
void to_json(Json& json, const BossInfo& info);
void from_json(const Json& json, BossInfo& info);

template <class Look, class Visit>
bool BossLook::VisitItem(Look& look, BossCustomizationCategory category, Visit visit) {
  switch (category) {
    case BossCustomizationCategory::Skin:
      visit(look.skinID);
      return true;
    case BossCustomizationCategory::Hat:
      visit(look.hatID);
      return true;
    case BossCustomizationCategory::Hair:
      visit(look.hairID);
      return true;
    case BossCustomizationCategory::Beard:
      visit(look.beardID);
      return true;
    case BossCustomizationCategory::Eye:
      visit(look.eyeID);
      return true;
    case BossCustomizationCategory::Glasses:
      visit(look.glassesID);
      return true;
    case BossCustomizationCategory::Nose:
      visit(look.noseID);
      return true;
    case BossCustomizationCategory::Shoe:
      visit(look.shoeID);
      return true;
    case BossCustomizationCategory::Mouth:
      visit(look.mouthID);
      return true;
    case BossCustomizationCategory::Clothes:
      visit(look.clothingID);
      return true;
    default:
      return false;
  }
}
