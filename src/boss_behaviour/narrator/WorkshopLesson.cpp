// The lesson of the workshop: the player gets all that his first assembled weapon takes, and puts it
// together.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/narrator/Lesson.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "progression/AnalyticsModel.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/AssemblyPanel.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
// 0.05 minutes are 3 seconds, which is how long the player waits in the lesson for his weapon.
constexpr float QUICK_ASSEMBLY = 0.05f;  // minutes
const Vec3 ABOVE{0, 0.5f, 0};

// One part drops from the boss, the others and the money are simply there.
void GiveAssemblyGifts(WeaponID weapon) {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  weapons->SetAssembleTimeFromNarrator(weapon, QUICK_ASSEMBLY);
  const WeaponInfo& info = *weapons->GetWeaponInfo(weapon);
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Without a local boss the part drops at the origin.
  const Vec2 dropPoint = boss ? Vec2(boss->head->object->Position()) : Vec2(0);
  StageController::instance()->DropGotchaBall(dropPoint, info.weaponParts[0].weaponPartID);
  for (const WeaponPart& part : info.weaponParts) {
    // The addresses are compared, so only the first entry matches, even if another one has equal
    // contents. If the first part is needed 3 times, 1 drops and 2 are added; if it is needed
    // once, 1 > 1 fails and nothing is added.
    const int dropped = &part == &info.weaponParts[0] ? 1 : 0;
    if (part.weaponPartCount > dropped) {
      WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(part.weaponPartID,
                                                                part.weaponPartCount - dropped);
    }
  }
  // The full cost is given, whatever gold the player already has.
  PlayerModel::instance()->AddGold(info.unlockCost);
  SaveModel::instance()->Save(true);
}

// The lists show the new parts. One category a frame, since there are two hundred weapons.
Routine RefreshWeaponCells(Ref<WeaponPanel> panel) {
  for (const Ref<ScrollList> list : panel->weaponScrollLists) {
    // Each cell is set up again with the weapon it already shows, which makes it read the new
    // counts.
    for (const Ref<WeaponPanelItem>& cell : list->object->GetAllBelow<WeaponPanelItem>(true)) {
      cell->Initialize(cell->weapon);
    }
    co_await NextFrame();
  }
}
}  // namespace

Routine WorkshopLesson() {
  constexpr WeaponID weapon = WeaponID::SplatoonGun;
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  const Lesson lesson;
  const Ref<HUD> hud = lesson.hud;
  co_await AllPanelsClosed();
  // This has to be checked before the gifts, which read the first entry of weaponParts.
  if (!weapons->GetWeaponInfo(weapon)->RequireAssembly()) {
    Log::Error("Aborting weapon assembly tutorial because {} takes no parts", ToName(weapon));
    co_return;
  }
  GiveAssemblyGifts(weapon);

  lesson.Say(NarratorMessageID::PartsPickUp);
  // back() needs at least one ball in the world, so the gifts must come first.
  const Ref<GotchaBall> gotchaBall = World::FindAll<GotchaBall>().back();
  // The wait ends with a click on the menu button or when the ball is gone, whichever comes first.
  co_await Click(hud->menuButton, [=] { return !gotchaBall; });
  lesson.Say(NarratorMessageID::AssembleWeapon0);
  // The click that ended the last wait may have opened the menu already; then there is nothing
  // left to point at.
  if (!hud->IsMainMenuOpen()) {
    co_await lesson.ClickOn(hud->menuButton, {.arrow = BESIDE_MENU_BUTTON, .dimsTheRest = true});
  }
  // The player may have gone to the menu without picking up the ball. Its part is collected now,
  // or it would be missing at assembly.
  DroppedItem::CollectAllItemsNow();
  co_await lesson.Pause(0.3f);

  hud->weaponsTab->SetOn(true);
  // The cells must be up to date before the lesson shows one and has it clicked.
  co_await RefreshWeaponCells(hud->weaponsPanel->Get<WeaponPanel>());
  const Ref<WeaponPanelItem> cell = lesson.ShowWeapon(weapon);
  co_await lesson.ClickOn(cell);
  co_await lesson.Pause(0.25f);

  lesson.Say(NarratorMessageID::AssembleWeapon1);
  co_await lesson.ClickOn(World::FindFirst<AssemblyPanel>()->assembleButton,
                          {.arrow = ABOVE, .dimsTheRest = true});
  co_await lesson.Pause(0.05f);

  lesson.Say(NarratorMessageID::AssembleWeapon2);
  lesson.highlight->Show(cell->object, {.dimsTheRest = true});
  cell->weaponIcon->color = Color();
  // The lesson follows the weapon's real state and not a timer of its own, so the last message
  // cannot come before the weapon is owned.
  co_await Until([=] { return weapons->HasWeapon(weapon); });
  lesson.Say(NarratorMessageID::AssembleWeapon3);
  co_await Seconds(1);
  co_await lesson.ClickOn(cell);
  lesson.SayNothing();
  AnalyticsModel::LogTutorialFinished("WorkshopTutorial");
}
