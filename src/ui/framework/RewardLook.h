// What money, hearts and the like look like, wherever the game promises or pays them.
#pragma once

// A field left out stays an empty string, so an entry names just the pictures and the key it has:
// MAP_PART sets icon and nameKey and leaves bigIcon and noticeIcon as "". Designated initialisers
// have to follow the order in which the fields are declared.
struct RewardLook {
  const char *icon = "", *bigIcon = "", *noticeIcon = "", *nameKey = "";
};
inline constexpr RewardLook COINS{"goldIcon", "goldIconBig", "fairyIconCoins", "COINS"};
inline constexpr RewardLook DIAMONDS{"diamondIcon", "diamondIconBig", "fairyIconDiamonds", "DIAMONDS"};
inline constexpr RewardLook HEARTS{"heartIcon", "heartIconBig", "fairyIconHearts", "HEARTS"};
inline constexpr RewardLook WEAPON_PARTS{"gotchaBallClosed", "gotchaBallClosedBig", "gotchaBallClosed",
                                         "WEAPON_PARTS"};
inline constexpr RewardLook MAP_PART{.icon = "MapPartRandom", .nameKey = "MAP_PART"};
inline constexpr RewardLook DOZ_BADGE{.icon = "weaponPartDozBadge", .nameKey = "WeaponPartDozBadge"};
inline constexpr RewardLook TROPHY{.icon = "BossTrophyIcon"};
inline constexpr RewardLook EXPERIENCE{.icon = "xpIcon"};
