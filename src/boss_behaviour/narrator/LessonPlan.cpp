// Says when each lesson begins, and has a word for every weapon that the player takes.
#include "boss_behaviour/narrator/Lesson.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "server/AccountModel.h"
#include "server/SecurityModel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
// A weapon still in the making counts as well as a finished one: who has started one knows the
// workshop. Ids without an info are passed over.
bool HasAssembledWeapon() {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  const std::vector<int>& all = NamesOf(WeaponID()).Values();
  return std::any_of(all.begin(), all.end(), [&](int id) {
    const auto weapon = static_cast<WeaponID>(id);
    const WeaponInfo* info = weapons->GetWeaponInfo(weapon);
    return info && info->RequireAssembly() &&
           (weapons->HasWeapon(weapon) || WeaponWorkshop::instance()->IsWeaponAssembling(weapon));
  });
}

// One thing at a time.
Routine TeachTheMenu() {
  // Gives a wait, not an answer. It asks for at least the level, so a player who is already above
  // it when the game starts isn't kept waiting.
  const auto reached = [](int level) {
    return Until([=] { return PlayerModel::instance()->level >= level; });
  };
  co_await reached(VNConst::LEVEL_TO_VERIFY_RESET_BUTTON_USED);
  co_await ResetButtonLesson();
  co_await reached(VNConst::LEVEL_TO_VERIFY_BIRD_GAME_PLAYED);
  // Comes only after the reset button has been used, however high the level is by then, because
  // the lesson above lasts until that has happened.
  co_await BirdGameLesson();
}

// LevelReached starts the map lesson only at the moment of the level-up. This finds a player who
// has the level but no trophy beyond those he began with, and who was last in a stage, so that the
// lesson can begin anew.
bool LeftOnTheWayToTheMap() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  return player->level >= VNConst::LEVEL_UNLOCK_MAP &&
         player->bossTrophies <= ServerVarsModel::startingTrophyCount &&
         GameController::instance()->lastGameState == GameState::InGame;
}

class LessonPlan : public Component {
 public:
  void OnFirstFrame() override {
    narrator = object->Get<Narrator>();
    const Ref<GameController> game = GameController::instance();
    game->XPUpdatedDelegate.Subscribe(this, &LessonPlan::PlayerXPUpdatedHandler);
    game->WeaponChangedDelegate.Subscribe(this, &LessonPlan::WeaponSelectedDelegate);
    game->WeaponLevelChangedDelegate.Subscribe(this, &LessonPlan::WeaponLevelChangedDelegate);
    game->BossFinisherStarted.Subscribe(this, &LessonPlan::FinisherStarted);
    // A change of state, a stage that loads and the opening of a boss battle each end the way to
    // the friends panel.
    game->GameStateUpdatedDelegate.Subscribe(this, [this](GameState) { StopLeadingToFriends(); });
    StageController::instance()->stageLoadingDelegate.Subscribe(this, &LessonPlan::StopLeadingToFriends);
    BossBattleController::instance()->BossBattleOpeningDelegate.Subscribe(this,
                                                                          &LessonPlan::StopLeadingToFriends);
    WeaponModel::instance()->gotNewWeaponDelegate.Subscribe(this, &LessonPlan::GotNewWeapon);
    StartRoutine("TeachTheMenu", TeachTheMenu());
    if (LeftOnTheWayToTheMap()) StartRoutine("MapLesson", MapLesson());
  }

 private:
  void PlayerXPUpdatedHandler(int level, int, int, bool hasLevelUp) {
    // The level's own lesson goes first. The checks below then run in the same call and may hold
    // the friends lessons back.
    if (hasLevelUp) LevelReached(level);
    if (level < VNConst::LEVEL_TO_VERIFY_ACCOUNT) return;
    // ObjectivesLesson makes no Lesson object, so the counter doesn't include it and its handle
    // has to be asked as well.
    if (narrator->runningLessons > 0 || objectivesLesson.IsRunning()) return;
    // The server may have switched friends on since the display was made.
    if (!ServerVarsModel::multiplayerEnabled || !HUD::instance()->multiplayerButton->object->IsActive()) {
      Log::Debug("Skipping multiplayer tutorial because the button is disabled");
    } else if (GameController::instance()->currentGameState != GameState::InGame ||
               BossBattleController::IsDoingBattleSequence()) {
      return;  // the way there is closed for now
    } else if (!PlayerModel::instance()->shownAccountCreationPrompt) {
      // One step for each update: the account comes first, and the match only at a later update,
      // once the prompt has been shown and an account exists.
      friendsLesson = StartRoutine("AccountLesson", AccountLesson());
    } else if (SecurityModel::instance()->isTimeSynced && AccountModel::AccountExists() &&
               !NarratorModel::instance()->HasDoneMultiplayerTutorial()) {
      friendsLesson = StartRoutine("MultiplayerLesson", MultiplayerLesson());
    }
  }

  void LevelReached(int level) {
    constexpr int FIRST_LEVEL_UP = 2;
    constexpr float SLIDE_TIME = 0.5f;
    switch (level) {
      case FIRST_LEVEL_UP:
        HUD::instance()->SetPlayerInfoButtonHidden(false, SLIDE_TIME);
        // Just for phones, where the side buttons are otherwise seen only with the menu.
        if (!GameModel::IsIPad()) StartRoutine("PlayerInfoLesson", PlayerInfoLesson());
        break;
      case VNConst::LEVEL_UNLOCK_OBJECTIVES:
        objectivesLesson = StartRoutine("ObjectivesLesson", ObjectivesLesson());
        break;
      case VNConst::LEVEL_UNLOCK_MAP:
        // Both lessons lead through the same menu and share one highlight, so the way to the
        // friends has to end before this one begins.
        StopLeadingToFriends();
        StartRoutine("MapLesson", MapLesson());
        break;
      case VNConst::LEVEL_UNLOCK_WORKSHOP:
        if (!HasAssembledWeapon()) StartRoutine("WorkshopLesson", WorkshopLesson());
        break;
      default:
        break;
    }
  }

  // He is led there again at the next experience.
  void StopLeadingToFriends() {
    // Without this check, the Hide below would take away the highlight of some other lesson.
    if (!friendsLesson.IsRunning()) return;
    friendsLesson.Stop();
    narrator->object->Get<Highlight>()->Hide();
  }

  // A finisher closes the menu, and would leave whoever is being led through it in the dark.
  void StopLeadingThroughMenu() {
    // Stopped by name because no handle is kept for it; both places that start it use this name.
    StopRoutine("MapLesson");
    StopLeadingToFriends();
    // StopLeadingToFriends returns early when no friends lesson runs, so the highlight that the
    // map lesson leaves is hidden here.
    narrator->object->Get<Highlight>()->Hide();
  }

  void FinisherStarted() {
    if (narrator->runningLessons > 0) StopLeadingThroughMenu();
    const NarratorMessageInfo* line =
        NarratorModel::instance()->GetNarratorMessageInfo(NarratorMessageID::FinisherFirstTime);
    // The line is asked for here and not only when it is to be said, because the lesson also keeps
    // the finisher from failing. Once the line may no longer be shown, the lesson must not run at
    // all.
    if (line && line->canShow()) StartRoutine("FinisherLesson", FinisherLesson());
  }

  void WeaponLevelChangedDelegate(WeaponID, WeaponLevel weaponLevel) {
    if (weaponLevel == WeaponLevel::Locked || NarratorModel::instance()->HasOpenedFavMenu()) return;
    if (WeaponModel::instance()->numUnlockedWeapon < VNConst::NUMBER_OF_WEAPONS_TO_VERIFY_FAV_MENU_USED)
      return;
    // The bar is brought into view at every such change until the menu has been opened, but the
    // lesson isn't started a second time while it runs. PointOut waits for an active control, so
    // the bar comes first.
    HUD::instance()->SetFavouritesPanelHidden(false);
    if (!quickBarLesson.IsRunning()) quickBarLesson = StartRoutine("QuickBarLesson", QuickBarLesson());
  }

  void GotNewWeapon(WeaponID weaponID) {
    const bool isAssembled = WeaponWorkshop::instance()->WeaponIsNew(weaponID);
    if (isAssembled && !HUD::instance()->IsMainMenuOpen())
      narrator->PlayMessage(NarratorMessageID::NotificationWeaponAssembled);
  }

  void WeaponSelectedDelegate(WeaponID weaponID) {
    // Whoever paints it needs no word about its use, which would lie on the panel's button.
    if (HUD::instance()->WeaponCustomizationPanelShowing()) return;
    const WeaponInfo* info = WeaponModel::instance()->GetWeaponInfo(weaponID);
    if (info && info->RequireAssembly() && NarratorModel::instance()->CanPlayWeaponAssembleHype(weaponID)) {
      // Queued before the hint, so the player hears first that he has the weapon and then how to
      // use it.
      PlayWeaponCollectedMessage(weaponID);
    }
    // A hint of None is fine, as PlayMessage ignores it.
    narrator->PlayMessage(NarratorModel::instance()->GetWeaponHint(weaponID));
  }

  void PlayWeaponCollectedMessage(WeaponID weaponID) {
    constexpr std::array openings{NarratorMessageID::NotificationWeaponCollected,
                                  NarratorMessageID::NotificationWeaponCollected1,
                                  NarratorMessageID::NotificationWeaponCollected2};
    const NarratorMessageID opening = Random::Pick(openings);
    // The finished text is queued as a plain string, which passes no check on its way. So the
    // opening is checked here, or it would come even when it may not be shown.
    if (!narrator->MayPlay(opening)) return;
    const Ref<NarratorModel> model = NarratorModel::instance();
    const std::string text = model->GetNarratorMessageInfo(opening)->GetMessage();
    const std::string space = text.ends_with("：") ? "" : " ";  // the wide colon has its own
    narrator->PlayMessage(text + space + WeaponModel::instance()->GetWeaponInfo(weaponID)->GetWeaponName());
    // Marked only once the line is in the queue; a refusal above leaves the weapon unmarked.
    model->AssembleWeaponHypeSeen(weaponID);
  }

  Ref<Narrator> narrator;
  // Kept to ask whether a lesson is still running, and for the friends lessons also to stop them
  // from outside.
  RoutineHandle objectivesLesson, quickBarLesson, friendsLesson;
};
REGISTER_COMPONENT(LessonPlan);
}  // namespace
