// The lesson of the workshop: the player gets all that his first assembled weapon takes, and puts it
// together.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "progression/AnalyticsModel.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/AssemblyPanel.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
// 0.05 minutes are 3 seconds, short enough for the lesson to wait at the cell until the weapon is
// ready.
constexpr float QUICK_ASSEMBLY = 0.05f;  // minutes
const Vec3 BELOW{0, -0.5f, 0}, ABOVE{0, 0.5f, 0};
}  // namespace

// A weapon still in assembly counts as well as a finished one, so PlayerXPUpdatedHandler does not
// start the lesson while parts are being put together. Ids without a WeaponInfo are passed over.
bool Narrator::HasAssembledWeapon() {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  const std::vector<int>& all = NamesOf(WeaponID()).Values();
  return std::any_of(all.begin(), all.end(), [&](int id) {
    const auto weapon = static_cast<WeaponID>(id);
    const WeaponInfo* info = weapons->GetWeaponInfo(weapon);
    return info && info->RequireAssembly() &&
           (weapons->HasWeapon(weapon) || weapons->IsWeaponAssembling(weapon));
  });
}

void Narrator::StartWeaponAssemblyTutorial() {
  Log::Debug("start weapon assembly tutorial");
  StartRoutine("WeaponAssemblyTutorialHelper", WeaponAssemblyTutorialHelper());
}

// The lesson is one routine that holds a line, points at a control and waits for a flag or a state
// before it goes on. runningTutorial must come down on every way out, since PlayerXPUpdatedHandler
// starts no account or multiplayer lesson while it is set.
Routine Narrator::WeaponAssemblyTutorialHelper() {
  constexpr WeaponID tutorialWeapon = WeaponID::SplatoonGun;
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  runningTutorial = true;
  co_await WaitForLevelUpPanel();
  clearAllMessages();
  if (!weapons->GetWeaponInfo(tutorialWeapon)->RequireAssembly()) {
    Log::Error("Aborting weapon assembly tutorial because {} takes no parts", ToName(tutorialWeapon));
    runningTutorial = false;
    co_return;
  }
  // Must come before the search for a GotchaBall below, which takes the last one found and so
  // needs one to be there.
  GiveAssemblyGifts(tutorialWeapon);

  HoldMessage(NarratorMessageID::PartsPickUp);
  const Ref<GotchaBall> gotchaBall = World::FindAll<GotchaBall>().back();
  // Cleared here so that only a menu opened from now on counts. The wait ends with whichever comes
  // first, the menu opening or the ball going away.
  introMenuOpened = false;
  co_await Until([=, this] { return introMenuOpened || !gotchaBall; });
  ReleaseMessage(NarratorMessageID::PartsPickUp);
  HoldMessage(NarratorMessageID::AssembleWeapon0);
  if (!introMenuOpened) {
    HighlightObject(hud->menuButton->object, true, true, false, BELOW);
    co_await Until([this] { return introMenuOpened; });
    UnhighlightAll();
  }
  // The menu may have been opened before the ball was picked up, so what still lies about is
  // gathered before the parts are needed.
  DroppedItem::CollectAllItemsNow();
  ReleaseMessage(NarratorMessageID::AssembleWeapon0);
  co_await Seconds(0.3f);

  MenuTabs()->SetSelectedIndex(0);
  co_await RefreshWeaponCells();
  const Ref<WeaponPanelItem> cell = ShowWeaponCell(tutorialWeapon);
  HoldMessage(NarratorMessageID::AssembleWeapon0);
  co_await WaitForTapOn(cell, BELOW);
  co_await Seconds(0.25f);
  ReleaseMessage(NarratorMessageID::AssembleWeapon0);

  HoldMessage(NarratorMessageID::AssembleWeapon1);
  const Ref<Button> assembleButton = hud->assemblyPanel->assembleButton;
  HighlightObject(assembleButton->object, true, true, false, ABOVE);
  // introWeaponBought is shared with WaitForTapOn. WaitForPress clears it first, so the tap on the
  // cell does not pass for a press of this button.
  co_await WaitForPress(assembleButton, &Narrator::IntroSequenceOtherButtonClicked,
                        &Narrator::introWeaponBought);
  co_await Seconds(0.05f);
  ReleaseMessage(NarratorMessageID::AssembleWeapon1);

  // Cover but no arrow: there is nothing to press until the assembly is over.
  HighlightObject(cell->object, true, false, false, Vec3(0));
  cell->weaponIcon->color = Color();
  HoldMessage(NarratorMessageID::AssembleWeapon2);
  co_await Until([=] { return weapons->HasWeapon(tutorialWeapon); });
  ReleaseMessage(NarratorMessageID::AssembleWeapon2);
  HoldMessage(NarratorMessageID::AssembleWeapon3);
  co_await Seconds(1);
  co_await WaitForTapOn(cell, {0, -0.85f, 0});
  ReleaseMessage(NarratorMessageID::AssembleWeapon3);
  AnalyticsModel::LogTutorialFinished("WorkshopTutorial");
  runningTutorial = false;
}

// One part drops from the boss, the others and the money are simply there.
void Narrator::GiveAssemblyGifts(WeaponID weapon) {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  weapons->SetAssembleTimeFromNarrator(weapon, QUICK_ASSEMBLY);
  const WeaponInfo& info = *weapons->GetWeaponInfo(weapon);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Without a boss the ball drops at the origin.
  const Vec2 dropPoint = boss ? Vec2(boss->head->object->Position()) : Vec2(0);
  StageController::instance()->DropGotchaBall(dropPoint, info.weaponParts[0].weaponPartID);
  for (const WeaponPart& part : info.weaponParts) {
    // The part in the ball is taken off the first entry, which is told by its address. A first
    // part needed 3 times gives 2 here and 1 in the ball, one needed once gives nothing here, and
    // later parts are given in full.
    const int dropped = &part == &info.weaponParts[0] ? 1 : 0;
    if (part.weaponPartCount > dropped) {
      weapons->UpdateWeaponPartCountByOffset(part.weaponPartID, part.weaponPartCount - dropped);
    }
  }
  PlayerModel::instance()->AddGold(info.unlockCost);
  SaveModel::instance()->Save(true);
}

// The lists show the new parts. One category a frame, since there are two hundred weapons.
Routine Narrator::RefreshWeaponCells() {
  for (const Ref<ScrollList> list : hud->weaponsPanel->Get<WeaponPanel>()->weaponScrollLists) {
    for (const Ref<WeaponPanelItem>& cell : list->object->GetAllBelow<WeaponPanelItem>(true)) {
      cell->Initialize(cell->weapon);
    }
    co_await NextFrame();
  }
}
