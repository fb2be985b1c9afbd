// What the narrator says to the weapon in hand, and how he leads the player to the quick bar.
#include "boss_behaviour/narrator/Narrator.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"

// The message is dropped, not postponed, when the main menu is open.
void Narrator::GotNewWeapon(WeaponID weaponID) {
  const bool isAssembled = WeaponModel::instance()->WeaponIsNew(weaponID);
  if (isAssembled && !hud->IsMainMenuOpen()) PlayMessage(NarratorMessageID::NotificationWeaponAssembled);
}

void Narrator::WeaponSelectedDelegate(WeaponID weaponID) {
  const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weaponID);
  // The celebration goes out before the hint, and only for weapons that are put together from
  // parts.
  if (info && info->RequireAssembly() && NarratorModel::instance()->CanPlayWeaponAssembleHype(weaponID)) {
    PlayWeaponCollectedMessage(weaponID);
  }
  WeaponSelected(weaponID);
}

void Narrator::WeaponSelected(WeaponID selectedWeapon) {
  PlayMessage(NarratorModel::instance()->GetWeaponHint(selectedWeapon));
}

void Narrator::PlayWeaponCollectedMessage(WeaponID weaponID) {
  constexpr std::array openings{NarratorMessageID::NotificationWeaponCollected,
                                NarratorMessageID::NotificationWeaponCollected1,
                                NarratorMessageID::NotificationWeaponCollected2};
  // The upper end must stay excluded, as the indexes of openings run from 0 to 2.
  const NarratorMessageID opening = openings[static_cast<size_t>(Random::Range(0, 3))];
  // Returning before the weapon is marked as seen leaves its celebration for a later selection.
  if (!MayPlay(opening)) return;
  const Ref<NarratorModel> model = NarratorModel::instance();
  const std::string text = model->GetNarratorMessageInfo(opening)->GetMessage();
  const std::string space = text.ends_with("：") ? "" : " ";  // the wide colon has its own
  // The weapon's name is only known here, so the finished text is played instead of a message ID.
  PlayMessage(text + space + WeaponModel::instance()->GetWeaponInfo(weaponID)->GetWeaponName());
  model->AssembleWeaponHypeSeen(weaponID);
}

void Narrator::WeaponLevelChangedDelegate(WeaponID, WeaponLevel weaponLevel) {
  // Every other level counts, so an upgrade can start the lesson as well as an unlock.
  // DoFavMenuTutorial turns the call away once the bar has been opened.
  if (weaponLevel == WeaponLevel::Locked) return;
  if (WeaponModel::instance()->numUnlockedWeapon >= VNConst::NUMBER_OF_WEAPONS_TO_VERIFY_FAV_MENU_USED) {
    DoFavMenuTutorial();
  }
}

void Narrator::DoFavMenuTutorial() {
  if (NarratorModel::instance()->HasOpenedFavMenu()) return;
  // The panel has to be visible before the helper lights up the button in it.
  hud->SetFavouritesPanelHidden(false);
  RestartRoutine("FavMenuTutorialHelper", FavMenuTutorialHelper());
}

Routine Narrator::FavMenuTutorialHelper() {
  co_await NextFrame();
  // The bar is pointed at only after the main menu has closed.
  co_await Until([this] { return !hud->IsMainMenuOpen(); });
  PlayMessage(NarratorMessageID::FavMenuIntro);
  HighlightObject(hud->favouritesPanel->Child("Button"), false, true, true, {0, -0.25f, 0});
  // There is no time limit: the highlight stays until the bar has been opened, and only then is
  // the lesson logged as finished.
  co_await Until([] { return NarratorModel::instance()->HasOpenedFavMenu(); });
  UnhighlightAll();
  AnalyticsModel::LogTutorialFinished("FavMenuSoftTutorial");
}
