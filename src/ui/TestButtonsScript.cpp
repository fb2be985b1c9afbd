/*
 * Fills a grid with test buttons on the first frame and binds each to an action on the game's own
 * models and controllers. AddButton gives out the places by a running count, so the order of the
 * calls is the order on the screen. The small functions at the top hold the actions that loop or
 * need a check.
 */
#include "ui/TestButtonsScript.h"

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/FinisherController.h"
#include "core/AssetBundleController.h"
#include "core/ExceptionHandlerScript.h"
#include "core/PlayerModel.h"
#include "platform/device/AdService.h"
#include "progression/AdsModel.h"
#include "progression/FairyController.h"
#include "progression/IAPModel.h"
#include "progression/ObjectiveModel.h"
#include "social/MultiplayerController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(TestButtonsScript);

namespace {
// Goes by the table of names, so a value added there is covered here without further work.
template <NamedEnum E>
std::vector<E> All() {
  std::vector<E> values;
  for (const int value : NamesOf(E()).Values()) values.push_back(static_cast<E>(value));
  return values;
}

void AddParts() {
  for (const WeaponPartID part : All<WeaponPartID>())
    WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(part, 10);
}

void UnlockBosses() {
  for (const BossID boss : All<BossID>()) {
    const auto info = BossModel::instance()->GetBossInfo(boss);
    // A named boss may have no info, and the call below needs one.
    if (!info) continue;
    info->DONT_USE_YOU_USE_YOU_DIE();
    Log::Debug("unlocking boss:{}", ToName(boss));
  }
}

void PlayState(BossActionStateID state) {
  // Without a local boss the button does nothing.
  if (const auto boss = BossController::instance()->GetLocalBoss()) boss->bossActionMachine->PlayState(state);
}
}  // namespace

void TestButtonsScript::OnFirstFrame() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  // The player is captured by value: the action runs long after OnFirstFrame has returned, when a
  // reference to the local variable would dangle.
  AddButton("+Coin & DIamonds", [=] {
    player->AddGold(100000);
    player->AddDiamond(10000);
  });
  AddButton("+Boss Trophy", [=] {
    // AddBossTrophy takes no amount, hence one call for each of the 200.
    for (int i = 0; i < 200; ++i) player->AddBossTrophy();
  });
  AddButton("+WeaponPart", AddParts);
  AddButton("Random Matching Toggle", [] {
    const Ref<MultiplayerController> rooms = MultiplayerController::instance();
    rooms->SetRandomMatching(!rooms->randomMatchingEnabled);
    Log::Error("random matching: {}", rooms->randomMatchingEnabled);
  });
  for (const char* label : {"FairyVideo", "Fairy"})
    AddButton(label, [] { FairyController::instance()->TestFairy(); });
  AddButton("+Clean CacheFiles", AssetBundleController::ClearCache);
  // exchange passes the old value and stores its opposite: the first tap passes true, the second
  // false, and so on.
  AddButton("Unlock / Lock All Weapons",
            [this] { WeaponModel::instance()->DO_NOT_USE_BuyAllWeapon(std::exchange(flipflop, !flipflop)); });
  AddButton("+500 XP", [=] { player->AddXP(500); });
  // Stops one point short of the next level: with 30 of 100 it adds 69, which makes 99.
  AddButton("Add XP to Needed - 1", [=] { player->AddXP(player->LevelUpXP() - player->xp - 1); });
  // Adds the whole need on top of what is there: with 30 of 100 that comes to 130, so the
  // threshold is passed from any starting point.
  AddButton("Level Up", [=] { player->AddXP(player->LevelUpXP()); });
  AddButton("Reset Objectives", [] { ObjectiveModel::instance()->ResetObjectives(); });
  AddButton("+Kill Boss", [] {
    const Ref<BossController> bosses = BossController::instance();
    bosses->TEST_KillBoss(bosses->GetLocalBoss());
  });
  AddButton("Unlock All Boss", UnlockBosses);
  AddButton("Finisher", [this] {
    FinisherController::instance()->PerformFinisherSequence(
        BossController::instance()->GetClosestBoss(Vec3(0)), true);
    // The answer is not looked at. If unsettled skin changes keep the menu open, the options are
    // removed all the same.
    HUD::instance()->CloseMainMenu(false);
    // This comes last, since this component lies below the parent and goes with it.
    World::Destroy(object->Parent());  // the options
  });
  AddButton("IAP purchase delivery",
            [] { IAPModel::instance()->PurchaseIAP(IAPItem::delivery, PurchaseType::Unknown, ""); });
  AddButton("IAP special1",
            [] { IAPModel::instance()->PurchaseIAP(IAPItem::special1, PurchaseType::Unknown, "test"); });
  AddButton("VideoAd", [] { AdsModel::instance()->ShowRewardedVideo(VideoTrigger::FreeDiamond); });
  AddButton("Show Interstitial", [] { AdsModel::instance()->ShowInterstitial(); });
  AddButton("Ads Debugger", [] { AdService::Get().ShowDebugger(); });
  AddButton("Spawn Big Boss", [] { PlayState(BossActionStateID::CreateDuplicateBoss); });
  AddButton("Spawn Tiny Boss", [] { PlayState(BossActionStateID::CreateTinyBoss); });
  AddButton("Test Crash", [] { ExceptionHandlerScript::Report("a fault made by hand"); });
  // These two have nothing to do.
  AddButton("Interstitials On Boss", [] {});
  AddButton("Update Font Info Files", [] {});
  // The grid is destroyed and not just hidden, so no button is left to bring it back.
  AddButton("HIDE ALL", [this] { World::Destroy(object); });
}

void TestButtonsScript::AddButton(const std::string& label, std::function<void()> action) {
  const Ref<SceneObject> button = World::Copy(buttonPrefab, object);
  // Fills row by row. With 4 columns and a spacing of 2.7 and -1, the sixth button has count 5, so
  // column 1 and row 1, and lies at (2.7, -1); the negative step leads downwards. columns must not
  // be zero.
  button->SetLocalPosition(Vec3(Vec2(count % columns, count / columns) * spacing, 0));
  button->GetBelow<TextMesh>()->SetText(label);
  // The lambda keeps its own copy of the action, as the parameter is gone by the time of a tap.
  button->Get<Button>()->Clicked.Subscribe(this, [action](Ref<Button>) { action(); });
  ++count;
}
