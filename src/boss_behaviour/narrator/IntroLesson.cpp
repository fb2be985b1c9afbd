// The first play: the opening film, and the first steps from the menu to the first weapon.
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/narrator/IntroLWFHelper.h"
#include "boss_behaviour/narrator/Lesson.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"

namespace {
constexpr float PATIENCE = 5;       // until the menu button is pointed out
constexpr float SLIDE_TIME = 0.5f;  // of the pieces of the display that come into view
constexpr WeaponID FIRST_WEAPON = WeaponID::Pencil;

// BringOnTheBoss has barred the boss's speech. It is let through for this one line and barred
// again at once, and FirstWeaponLesson frees it for good at its end.
Routine BossLaughs(Ref<BossScript> boss) {
  co_await Seconds(1.75f);
  boss->ToggleAllowBossSpeech(true);
  boss->PlayExpressionWithText(BossModel::instance()->GetRandomBossText(BossTextID::Intro),
                               BossExpression::Laugh, 3, BossSound::LongLaugh, true);
  boss->ToggleAllowBossSpeech(false);
  co_await Seconds(1.5f);
}

// Who left in the middle has it already.
void PayForFirstWeapon() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const int price = WeaponModel::instance()->GetWeaponInfo(FIRST_WEAPON)->unlockCost;
  // Fills the purse up to a sum and doesn't just add the price. With 100 starting coins and a
  // price of 50, a player who holds 100 gets 50, and one who holds 120 gets 30.
  const int missing = ServerVarsModel::startingCoin + price - player->gold;
  if (missing > 0 && !WeaponModel::instance()->HasWeapon(FIRST_WEAPON)) player->AddGold(missing);
}

// The lesson lives in the coroutine's frame, so it counts as running through all the waits below.
// Each Say replaces the line held before it.
Routine FirstWeaponLesson(Ref<BossScript> boss) {
  const Lesson lesson;
  const Ref<HUD> hud = lesson.hud;
  co_await BossLaughs(boss);

  Log::Debug("Play intro 1");
  lesson.Say(NarratorMessageID::IntroSequence1);
  hud->SetMenuButtonHidden(false, SLIDE_TIME);
  const double patienceEnds = Clock::Time() + PATIENCE;
  // Plain Click shows no arrow. It ends at the tap or after five seconds and doesn't say which, so
  // the menu itself is asked below. Who tapped in time is spared the second line.
  co_await Click(hud->menuButton, [=] { return Clock::Time() >= patienceEnds; });
  hud->KoRewardsBar->SetActive(true);
  if (!hud->IsMainMenuOpen()) {
    Log::Debug("Play intro 2, highlight menu button");
    lesson.Say(NarratorMessageID::IntroSequence2);
    co_await lesson.ClickOn(hud->menuButton, {.arrow = BESIDE_MENU_BUTTON});
  }

  Log::Debug("Play intro 3, highlight weapon button");
  lesson.Say(NarratorMessageID::IntroSequence3);
  hud->SetCurrentGoldHidden(false, SLIDE_TIME);
  hud->SetCurrentDiamondHidden2(false, SLIDE_TIME);
  hud->SetHeartButtonHidden(false, SLIDE_TIME);
  hud->SetOptionsButtonHidden(false, SLIDE_TIME);
  hud->SetVipPassButtonHidden(false, SLIDE_TIME);
  // The gold has to be there before the wait, as the tap on the cell comes during it.
  PayForFirstWeapon();
  // When ShowWeapon finds no cell, ClickOn ends at once, and the weapon is still selected below.
  co_await lesson.ClickOn(lesson.ShowWeapon(FIRST_WEAPON));
  WeaponController::instance()->SelectWeapon(FIRST_WEAPON);
  hud->SetFavouritesPanelHidden(false);
  hud->CloseMainMenu(false);

  Log::Debug("Play intro 4, how to use weapon");
  lesson.Say(NarratorMessageID::IntroSequence4);
  co_await Seconds(3);
  Log::Debug("Play intro 5, buy other weapons");
  // This line only queues behind the fourth, which is still held. When the lesson ends, its
  // destructor lifts the hold, the fourth runs out its time and the fifth follows.
  lesson.narrator->PlayMessage(NarratorMessageID::IntroSequence5);
  if (boss) boss->ToggleAllowBossSpeech(true);
  NarratorModel::instance()->MarkIntroSequenceCompleted();
  AnalyticsModel::LogTutorialStart();
}

// The real boss takes over from the one in the film.
void BringOnTheBoss(Ref<IntroLWFHelper> film) {
  const Ref<BossScript> boss = BossController::instance()->SpawnLastBoss();
  boss->SkipStartUpRemark();
  boss->ToggleAllowBossSpeech(false);
  film->StartScene3();
  HUD::instance()->narrator->StartRoutine("FirstWeaponLesson", FirstWeaponLesson(boss));
}
}  // namespace

void StartIntroTutorial() {
  const auto film = World::Copy(Templates::Load("LWFSprites/IntroLWF/IntroAnimation"),
                                {0, GameModel::IsIPad() ? -3.9f : -3.2f, VNConst::ON_CAMERA_Z})
                        ->Get<IntroLWFHelper>();
  // Subscribed before the prompt is made, so no tap can start the film while nobody listens for
  // the end of its second scene.
  film->BossEntersDelegate.Subscribe(film, [film] { BringOnTheBoss(film); });
  const Ref<SceneObject> prompt =
      World::Copy(Templates::Load("Prefabs/NarratorTapToStartPrefab"), {0, 0, -25});
  ShowLocalized(prompt->GetBelow<TextMesh>(), "TAP_TO_START");
  prompt->Get<TouchableObject>()->touchEventDelegate.Subscribe(film, [=](int, TouchType touch, Vec3) {
    // The handler hears of other phases of a touch too, and only the lifted finger counts. With
    // the prompt gone, a later tap can't start the film again.
    if (touch != TouchType::Ended) return;
    World::Destroy(prompt);
    film->StartAnimations();
  });
}
