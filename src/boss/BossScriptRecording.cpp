// Weapon-balance mode: measures each run from the first hit to the knock-out, and tells what the weapon's
// values should be for a run to last 15 seconds.
#include "boss/BossController.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"

namespace {
constexpr const char* color_black = "^C000000FF";
constexpr const char* color_red = "^CFF0000FF";
constexpr const char* color_green = "^C00CC00FF";
constexpr float WANTED_SECONDS = 15;

struct Target {
  float least, most;
  std::string tooLittle, tooMuch;

  std::string Mark(double value) const {
    // Both limits still count as good: with 10 and 20, a time of 10 passes and 9.9 is too little.
    if (value < least) return color_red + tooLittle;
    if (value > most) return color_red + tooMuch;
    return std::string(color_green) + "(Good)";
  }
};
const Target TIME{10, 20, "(Too Fast)", "(Too Long)"};

// What a weapon of one level should earn in a run.
struct CoinTargets {
  Target total, aSecond;
  float ideal;
};
// The ideal fits the range for a second: 75 coins in 15 seconds are 5 a second, between 3.5 and
// 6.5. For the upgraded weapon, 125 make about 8.3, between 6.7 and 10.
const CoinTargets UNLOCKED{{50, 100, "(< 50)", "(> 100)"}, {3.5f, 6.5f, "(< 3.5)", "(> 6.5)"}, 75};
const CoinTargets UPGRADED{{100, 150, "(< 100)", "(> 150)"}, {6.7f, 10, "(< 6.7)", "(> 10)"}, 125};

std::string Figure(double value) {
  return color_green + NumberText(value, "0.##");
}
std::string Label(const char* text) {
  return color_black + std::string(text);
}
}  // namespace

void BossScript::StartRecording() {
  // Cleared here so that only the first hit of a round starts the clock and empties the sums.
  newTestRound = false;
  startTestTime = Clock::RealTime();
  testDamageDone = 0;
  testCoinEarnt = 0;
  testAttackCount = 0;
}

void BossScript::RecordHit(float damage, float coins) {
  // Starts before the hit is added, so the first hit counts in its own run. Its damage and coins
  // may be 0; it is still one attack.
  if (newTestRound) StartRecording();
  ++testAttackCount;
  testDamageDone += damage;
  testCoinEarnt += coins;
}

void BossScript::PrintTestRecords() {
  const double seconds = Clock::RealTime() - startTestTime;
  const Ref<WeaponManager> weapon = WeaponController::instance()->currentWeaponManager;
  // Runs of a minute or more are not reported, nor those that end without a weapon in hand.
  if (seconds >= 60 || !weapon) return;
  // The suggestions for a single hit rest on this rate. With 30 hits in 10 seconds it is 3, so an
  // ideal of 75 coins gives 75 / 15 / 3 = 1.67 coins a hit. The damage is worked out the same way
  // from MAX_HP.
  const double attacksPerSecond = testAttackCount / seconds, coinsPerSecond = testCoinEarnt / seconds;
  const auto level = static_cast<WeaponLevel>(weapon->weaponLevel);
  // Each level other than Upgraded is measured by the lower targets.
  const CoinTargets& coins = level == WeaponLevel::Upgraded ? UPGRADED : UNLOCKED;

  const std::string report =
      Label("Weapon Level: ") + color_green + ToName(level) + "\n" +                                     //
      Label("Time: ") + Figure(seconds) + "s " + TIME.Mark(seconds) + "\n" +                             //
      Label("Coins: ") + Figure(testCoinEarnt) + " " + coins.total.Mark(testCoinEarnt) +                 //
      " sug: " + NumberText(coins.ideal / WANTED_SECONDS / attacksPerSecond, "0.##") + "\n" +            //
      Label("Coins/Sec: ") + Figure(coinsPerSecond) + " " + coins.aSecond.Mark(coinsPerSecond) + "\n" +  //
      Label("Total Dmg: ") + Figure(testDamageDone) +                                                    //
      " sug: " + NumberText(MAX_HP / WANTED_SECONDS / attacksPerSecond, "0.##") + "\n";
  const auto panel = PanelModel::instance()->CreateAlertPanel(report, AlertPanelSize::Normal);
  panel->description->color = {1, 1, 1, 1};
  panel->bigCloseButtonNeedToDestroyPanel = false;
}

void BossScript::TEST_KillBoss() {
  PlayState(BossActionStateID::Dead);
  GoDown(true);
  AnnounceKnockOut();
}
