/*
 * Lets one component serve every setting. The row's stringID picks an entry of SETTINGS, which
 * knows how to read the level and how to change it. A tap changes the setting and then calls
 * UpdateLanguage, which also redraws text and icons when the language changes.
 */
#include "ui/panels/OptionSwitch.h"

#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "progression/LocalNotificationController.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(OptionSwitch);

namespace {
struct Setting {
  std::function<int()> level;
  std::function<void()> change;  // to the next level; after the highest comes the lowest
};

GameModel& Game() {
  return *GameModel::instance();
}

SoundLevel Next(SoundLevel level) {
  // The remainder wraps round after High: if High were 2, level 1 would give 2, and level 2 would
  // give 3 % 3 = 0. This needs levels numbered from 0 without gaps.
  return static_cast<SoundLevel>((ToInt(level) + 1) % (ToInt(SoundLevel::High) + 1));
}

void SwitchNotifications() {
  bool& areOn = PlayerModel::instance()->optionPushNotifications;
  areOn = !areOn;
  if (areOn) LocalNotificationController::instance()->RegisterLocalNotifications();
}

// On-off settings go through the same int as the volumes, with 0 for off and 1 for on.
const std::map<std::string, Setting> SETTINGS{
    {"PUSH_NOTIFICATIONS",
     {[] { return PlayerModel::instance()->optionPushNotifications; }, SwitchNotifications}},
    {"MAIN_VOLUME",
     {[] { return ToInt(Game().mainSoundLevel); },
      [] { Game().SetMainSoundLevel(Next(Game().mainSoundLevel)); }}},
    {"BOSS_VOLUME",
     {[] { return ToInt(Game().bossSoundLevel); },
      [] { Game().SetBossSoundLevel(Next(Game().bossSoundLevel)); }}},
    {"BOSS_CHAT", {[] { return Game().bossChatOn; }, [] { Game().bossChatOn = !Game().bossChatOn; }}},
    {"HAMSTER_GIFTS",
     {[] { return Game().showVideoAdds; }, [] { Game().showVideoAdds = !Game().showVideoAdds; }}},
};
}  // namespace

void OptionSwitch::UpdateLanguage(Language language) {
  // A stringID without an entry makes at() throw.
  const int level = SETTINGS.at(stringID).level();
  // At level 2 of four icons, icons 1 and 2 show while 0 and 3 are hidden.
  for (int i = 0; i < std::ssize(icons); ++i) icons[i]->SetActive(i == 0 ? level == 0 : level >= i);
  if (levels.empty()) return LocalizeText::UpdateLanguage(language);
  ShowText(targetText, WithColon(stringID) + " " + Localized(levels.at(level)));
}

void OptionSwitch::OnCreate() {
  LocalizeText::OnCreate();
  object->Get<Button>()->Clicked.Subscribe(this, [this](Ref<Button>) {
    PlayClick();
    SETTINGS.at(stringID).change();
    UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  });
}
