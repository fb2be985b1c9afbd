// The panels that show a map with its three stages: the one that offers to download it, and the one that says
// what it still asks for.
#pragma once
#include "stages/framework/MapModel.h"
#include "ui/framework/AlertPanelScript.h"

class MapPanelScript : public AlertPanelScript {
 public:
  Ref<Sprite> mapThumbnail, stage1Thumbnail, stage2Thumbnail, stage3Thumbnail;
  Ref<TextMesh> mapTitle, mapDescription, stageTitle, stageNames, trophyText;
  TEMPLATE_FIELDS(AlertPanelScript, mapThumbnail, stage1Thumbnail, stage2Thumbnail, stage3Thumbnail, mapTitle,
                  mapDescription, stageTitle, stageNames, trophyText)

 protected:
  void ShowPictures(MapID map);
  void ShowTexts(MapID map, const std::string& description);
};

class MapDownloadPanelScript : public MapPanelScript {
 public:
  void InitializePanel(MapID map);
  void UpdateLanguage(Language language) override;

 private:
  MapID mapID = MapID::None;
};

class MapLockedPanelScript : public MapPanelScript {
 public:
  void InitializePanel(std::shared_ptr<MapInfo> mapInfo);
  void UpdateLanguage(Language language) override;

 private:
  std::shared_ptr<MapInfo> panelMapInfo;
};
