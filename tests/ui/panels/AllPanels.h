// The panels that open by themselves, by their templates below Prefabs/HUD/.
#pragma once

// Names the panel templates that EveryPanelTest opens in turn by handing each name to
// PanelModel::Open. A name added here is therefore also expected to lie behind an alert, close on
// Back and have audible buttons.
constexpr const char* PANELS[] = {"AddFriendPanel",     "AlertPanelPrefab", "BloodPanel",
                                  "CoinFundingPanel",   "CrownBossPanel",   "DiamondFundingPanel",
                                  "FileTransferPanel",  "InventoryPanel",   "LoginPanel",
                                  "MapBuildingPanel",   "MapDownloadPanel", "MapLockedPanel",
                                  "NoAdAvailablePanel", "NoInternetPanel",  "ObjectivePanel",
                                  "OptionsPanel",       "PlayerInfoPanel",  "RateGamePanel",
                                  "TextInputPanel",     "VipPassPanel",     "BirdGame"};
