/*
 * Defines the list of table names that the header only declares.
 */
#include "core/VNConst.h"

// Order matters, so a name put in the middle shifts those behind it. The list is built at
// start-up, and static initializers in other files can't count on finding it filled.
const std::vector<std::string> VNConst::SERVER_INFO_FILES{"WeaponInfo",        "ServerVarsInfo",
                                                          "StageInfo",         "WeaponPartInfo",
                                                          "AssetBundleInfo",   "BossInfo",
                                                          "MapInfo",           "BossCustomizationInfo",
                                                          "ObjectiveInfo",     "LevelInfo",
                                                          "FairyInfo",         "WeaponCustomizationInfo",
                                                          "FinisherQTEDesign", "CrownBossRewardInfo",
                                                          "VipPassInfo",       "KOWeaponRewards",
                                                          "KORandomRewards"};
