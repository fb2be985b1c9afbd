// Shortcuts for trying things out in test builds.
#include <chrono>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "platform/input/Input.h"
#include "progression/CrownBossModel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {
// Looked up afresh at each press, so a shortcut follows a change of boss. Those that read from the
// result or call its methods need a boss to be there.
Ref<BossScript> LocalBoss() {
  return BossController::instance()->GetLocalBoss();
}

// Tries out the draw for the second map and logs which kind came up; the part is not handed to the
// player here.
void DrawWeaponPart() {
  constexpr int SECOND_MAP = 2;
  const WeaponPartID part = WeaponWorkshop::instance()->GetRandomDroppedWeaponPart(SECOND_MAP);
  // Asked first, so that this part is reported by itself whatever IsCommonWeaponPart says of it.
  if (part == WeaponPartID::DozBadge) {
    Log::Error("got doz badge");
  } else if (WeaponWorkshop::IsCommonWeaponPart(part)) {
    Log::Debug("got common:{}", ToName(part));
  } else {
    Log::Error("got map part:{}", ToName(part));
  }
}

void DropTreasure() {
  // Going from three dimensions to two drops the depth; the treasure falls from where the head is.
  const Vec2 place(LocalBoss()->head->object->Position());
  Ref<StageController> stage = StageController::instance();
  stage->DropCoins(5, place);
  stage->DropDiamonds(5, place, false);
  stage->DropHearts(1, place, false);
}

void ShowFeaturesOff() {
  Log::Error("Fairy:Clicked");
  // Calls the handler directly on each feature found in the scene, without a battle being won
  // first.
  for (const auto& feature : World::FindAll<StageFeatureScript>()) feature->OnFeatureUnlocked();
}

// Measures a million searches for a key that is not in the map, so the hits stay at 0. The map is
// keyed by std::string, so each search also builds a string from the literal, and that is part of
// the time. The game stands still until the loop is done.
void TimeLookUps() {
  const std::map<std::string, int> numbers{{"one", 1}, {"two", 2}};
  const auto start = std::chrono::steady_clock::now();
  int found = 0;
  for (int i = 0; i < 1000000; ++i) found += numbers.contains("three");
  const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
  // Logging the hits also puts the result of the loop to use, so that the work cannot simply be
  // dropped as unneeded.
  Log::Debug("Time taken (ms): {} for {} hits", time.count(), found);
}

void CutHead() {
  // Kept between presses and tied to no particular boss: the first press cuts, the next repairs
  // whichever boss is local by then.
  static bool isWhole = true;
  isWhole ? LocalBoss()->CutInHalf(BodyPartType::Head, 1) : LocalBoss()->FixCutInHalf(BodyPartType::Head);
  isWhole = !isWhole;
}

// The action is a plain function pointer, so a lambda in the table may not capture anything;
// whatever it needs it has to fetch itself.
struct Shortcut {
  Key held, key;
  void (*action)();
};
// Rows may share a key as long as the held one differs: B does one thing with the left shift and
// another with the right. A new row needs a pair of its own, or both actions run on the same
// press.
const Shortcut SHORTCUTS[] = {
    {Key::LeftAlt, Key::Number0, DrawWeaponPart},
    {Key::LeftAlt, Key::Number1, ShowFeaturesOff},
    {Key::LeftAlt, Key::Number3,
     [] {
       // Only the alert is tried out. The amount is part of the text, and no diamonds are given.
       const std::string reward = Localized("DIAMOND_REWARD") + " " + Localized("DIAMOND") + " x 100";
       PanelModel::instance()->CreateAlertPanel(reward, AlertPanelSize::Normal);
     }},
    {Key::LeftAlt, Key::Number4, DropTreasure},
    {Key::LeftAlt, Key::Number5, TimeLookUps},
    {Key::LeftAlt, Key::S,
     [] { LocalBoss()->bossActionMachine->PlayState(BossActionStateID::CreateTinyBoss); }},
    {Key::LeftAlt, Key::Number6,
     [] { LocalBoss()->bossActionMachine->PlayState(BossActionStateID::CreateDuplicateBoss); }},
    {Key::LeftAlt, Key::X, [] { BossController::instance()->KillBoss(LocalBoss()); }},
    {Key::LeftAlt, Key::Number7, [] { WeaponController::instance()->SelectWeapon(WeaponID::Boombox); }},
    {Key::LeftAlt, Key::Number8, [] { WeaponController::instance()->SelectWeapon(WeaponID::SodaPop); }},
    {Key::LeftAlt, Key::Number9, [] { WeaponController::instance()->SelectWeapon(WeaponID::BoxingGlove); }},
    {Key::LeftAlt, Key::N, [] { BossController::instance()->AddNewCustomBoss(); }},
    {Key::LeftAlt, Key::H, [] { Log::Error("HP: {}", LocalBoss()->CurrentHP()); }},
    {Key::LeftAlt, Key::C,
     [] { PanelModel::instance()->CreateAlertPanel("Description", "", AlertPanelSize::Small); }},
    {Key::LeftAlt, Key::Z, [] { SaveModel::instance()->WriteSecondarySaveFile(); }},
    {Key::LeftAlt, Key::G,
     [] {
       Log::Debug("add XP");
       PlayerModel::instance()->AddXP(500);
     }},
    {Key::LeftAlt, Key::K, [] { Log::Debug("blood ID: {}", ToName(GameModel::instance()->optionBloodID)); }},
    {Key::LeftAlt, Key::R, CutHead},
    {Key::LeftShift, Key::F,
     [] {
       Log::Debug("Finisher sequence");
       FinisherController::instance()->PerformFinisherSequence(
           BossController::instance()->GetClosestBoss(Vec3(0)), true);
     }},
    {Key::RightShift, Key::B,
     [] { BossBattleController::instance()->StartBossBattle(LocalBoss(), BossID::ZudidoSecurity); }},
    {Key::LeftShift, Key::B, [] { CrownBossModel::instance()->ClearLastDefeatTime(); }},
    {Key::LeftShift, Key::C, [] { CrownBossModel::instance()->IncreaseRewardDay(); }},
    {Key::LeftShift, Key::R, [] { GameController::instance()->SetupRenderTexture(true); }},
};

class TestKeys : public Component {
 public:
  // The mode is asked for in each frame, so switching it takes effect without making the component
  // anew.
  void OnFrame() override {
    if (!GameModel::isTestMode) return;
    for (const Shortcut& shortcut : SHORTCUTS) {
      // The first key may stay down while the second must go down in this very frame, so holding
      // Alt and tapping 4 twice drops treasure twice. The loop goes on after a match: with left
      // Alt and left Shift both held, R cuts the head and sets up the render texture too.
      if (Input::IsHeld(shortcut.held) && Input::WentDown(shortcut.key)) shortcut.action();
    }
  }
};
REGISTER_COMPONENT(TestKeys);
}  // namespace
