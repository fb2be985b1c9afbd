// The wardrobe: every item that bosses can wear, what it costs and whether the player owns it, and where the
// pictures of each category lie on a boss's look sheet.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/maths/Types.h"

enum class BossCustomizationCategory;
enum class CustomizationUnlockType;
enum class FaceBlemishID;

struct BossCustomizationInfo {
  BossCustomizationCategory categoryID{};
  int customizationID = 0;  // its number in the category's enumeration
  CustomizationUnlockType unlockType{};
  int unlockPrice = 0;
  bool isUnlocked = false;
  FaceBlemishID faceBlemishID{};  // what a nose brings along

  void SetToUnlocked() { isUnlocked = true; }
  void SetToLocked() { isUnlocked = false; }
};

// A part's place on a sheet of the normal size, in pixels from the lower left.
struct BossCustomizationLayout {
  std::string name;  // "Hat_Head"
  Vec2 point{0};
  Vec2 size{0};
  bool rotated = false;  // it lies there turned a quarter
};

class BossCustomizationModel : public Singleton<BossCustomizationModel>, public ISavable {
 public:
  using Info = std::shared_ptr<BossCustomizationInfo>;
  // By frame key, "Hat_Head.png", in the order of the layout file.
  using Layouts = std::vector<std::pair<std::string, BossCustomizationLayout>>;

  // What does not exist throws.
  Info GetCustomizationInfo(BossCustomizationCategory iCategory, int iCustomization) const;
  std::vector<Info> GetAllCustomizationInfoFrom(BossCustomizationCategory iCategory) const;
  std::vector<Info> GetOrderedCustomizationInfoFrom(BossCustomizationCategory iCategory) const;
  const Layouts& GetLayoutsFor(BossCustomizationCategory iCategory) const;
  FaceBlemishID GetFaceBlemish(int iNoseID) const;
  static std::string GetCustomizationName(BossCustomizationCategory iCategory, int iCustomization);
  static std::string GetIconName(BossCustomizationCategory iCategory, int iCustomization);
  int GetTotalUnlockedCustomization() const;

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& iSaveDict) override;
  void OnFirstFrame() override;

 private:
  void LoadCustomizationInfo();
  void LoadCustomizationLayout();
  bool IsSavedAsOwned(BossCustomizationCategory category, int item) const;

  std::map<BossCustomizationCategory, std::map<int, Info>> allCustomizationInfo;
  std::map<BossCustomizationCategory, Layouts> allCustomizationLayout;
  std::map<BossCustomizationCategory, std::vector<int>> customizationMenuOrder;
  std::map<BossCustomizationCategory, std::vector<int>> allSavedCustomizations;
};
