// A row of the options that tells how a setting stands, "Boss Chatter: On", and changes it when it is tapped.
// Its text names the setting, which has a line in OptionSwitch.cpp.
#pragma once
#include "core/LocalizationModel.h"

class OptionSwitch : public LocalizeText {
 public:
  std::vector<std::string> levels{"OFF", "ON"};  // how it may stand; none: only the icons tell
  std::vector<Ref<SceneObject>> icons;           // a cross for the lowest level, and a bar for each other
  TEMPLATE_FIELDS(LocalizeText, levels, icons)

  void UpdateLanguage(Language language) override;
  void OnCreate() override;
};
