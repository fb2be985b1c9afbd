// Which of the rewards for following us on social networks the player has had. Each is paid once.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"

ENUM(SocialMediaType, FACEBOOK, TWITTER, FACEBOOK_SAVE_ACCOUNT)

class SocialMediaModel : public Singleton<SocialMediaModel>, public ISavable {
 public:
  std::vector<int> socialMediaBonuses{0, 0, 0};  // by type, 1 for a paid one

  bool IsPaid(SocialMediaType type) const { return socialMediaBonuses.at(static_cast<size_t>(type)) != 0; }
  void SetPaid(SocialMediaType type) { socialMediaBonuses.at(static_cast<size_t>(type)) = 1; }
  bool HasUnpaidBonus() const;

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
