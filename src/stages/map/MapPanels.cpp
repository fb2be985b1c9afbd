/*
 * Fills the panels that present a map: its picture, its stages and the trophies it asks for.
 * InitializePanel keeps the map and sets the pictures, which need no language. UpdateLanguage
 * makes the texts from the map kept, so it can be repeated for another language.
 */
#include "stages/map/MapPanels.h"

#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "stages/framework/StageNumbers.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(MapDownloadPanelScript);
REGISTER_COMPONENT(MapLockedPanelScript);

namespace {
constexpr const char* BLACK = "^C000000ff";
constexpr const char* RED = "^Cd1410Cff";

// Stages are counted on from map to map: with three to a map, original map 2 starts at (2 - 1) * 3
// + 1 = 4.
int FirstStageOf(MapID map) {
  return (OriginalMapNumber(map) - 1) * STAGES_OF_A_MAP + 1;
}
}  // namespace

void MapPanelScript::ShowPictures(MapID map) {
  mapThumbnail->SetSprite("MapSelectorButtonMap" + std::to_string(OriginalMapNumber(map)));
  int stage = FirstStageOf(map);
  for (const Ref<Sprite>& icon : {stage1Thumbnail, stage2Thumbnail, stage3Thumbnail}) {
    icon->SetSprite("StageIconStage" + std::to_string(stage++));
  }
}

void MapPanelScript::ShowTexts(MapID map, const std::string& text) {
  const int first = FirstStageOf(map);
  std::string names;
  for (int stage = first; stage < first + STAGES_OF_A_MAP; ++stage) {
    // The break goes before each name but the first, so none is left at the end.
    names += (names.empty() ? "" : "\n") + Localized(fmt::format("Stage{}_DESCRIPTION", stage));
  }
  ShowLocalized(mapTitle, fmt::format("Stage{}", first));
  ShowText(mapDescription, text);
  ShowLocalized(stageTitle, "STAGES");
  ShowText(stageNames, names);
  if (const auto info = MapModel::instance()->GetMapInfo(map)) {
    ShowText(trophyText, std::to_string(info->badgesRequired));
  }
}

void MapDownloadPanelScript::InitializePanel(MapID map) {
  mapID = map;
  ShowPictures(map);
}

void MapDownloadPanelScript::UpdateLanguage(Language) {
  SetTitle("DOWNLOAD_MAP");
  SetYesButtonText(Localized("DOWNLOAD"));
  ShowTexts(mapID, Localized("DOWNLOAD_MAP_DESCRIPTION"));
}

void MapLockedPanelScript::InitializePanel(std::shared_ptr<MapInfo> mapInfo) {
  panelMapInfo = std::move(mapInfo);
  if (panelMapInfo) ShowPictures(panelMapInfo->mapID);
}

void MapLockedPanelScript::UpdateLanguage(Language) {
  // Until InitializePanel has given a map there is nothing to name.
  if (!panelMapInfo) return;
  SetTitle("LOCKED");
  SetYesButtonText(Localized("PANEL_OKAY"));
  const std::string needed = std::to_string(panelMapInfo->badgesRequired);
  const std::string rule =
      VNTool::ReplaceStringInString(Localized("LOCKED_MAP_DESCRIPTION"), "[XXX]", needed);
  // The rule stands in black and the count in red after it: 4 trophies of 10 end the text with
  // (4/10).
  ShowTexts(panelMapInfo->mapID,
            fmt::format("{}{} {}({}/{})", BLACK, rule, RED, PlayerModel::instance()->bossTrophies, needed));
}
