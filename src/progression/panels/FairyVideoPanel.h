// Offers one of the fairy's best gifts for watching a video. The same button collects it afterwards.
#pragma once
#include "progression/FairyBonusInfo.h"
#include "ui/framework/AlertPanelScript.h"

class FairyVideoPanel : public AlertPanelScript {
 public:
  Ref<Sprite> fairyBonusIcon;
  TEMPLATE_FIELDS(AlertPanelScript, fairyBonusIcon)

  std::shared_ptr<FairyBonusInfo> panelInfo;
  bool videoWatched = false;  // or not needed

  void InitializePanel(std::shared_ptr<FairyBonusInfo> iPanelInfo);
  void SetVideoWatched();

  void YesButtonHandler() override;
  void UpdateLanguage(Language language) override;
};
