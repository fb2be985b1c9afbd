/*
 * Points at controls, waits for taps and keeps count of the lessons under way. A Lesson raises the
 * narrator's counter while it lives, and code elsewhere reads that to hold back other hints.
 * ClickOn shows the highlight, waits in Click and hides it again; ShowWeapon finds the cell that
 * the second ClickOn points at.
 */
#include "boss_behaviour/narrator/Lesson.h"

#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

Routine Click(Ref<Button> button, std::function<bool()> orUntil) {
  // The listener sits in the coroutine's frame, so its address holds good through the wait.
  struct Ear : Referable {
    bool hasHeard = false;
    void Hear(Ref<Button>) { hasHeard = true; }
  } ear;
  if (button) button->Clicked.Subscribe(&ear, &Ear::Hear);
  co_await Until([&] { return ear.hasHeard || !button || (orUntil && orUntil()); });
}

Routine AllPanelsClosed() {
  constexpr float REWARD_DELAY = 0.6f;
  // Without this delay the check below could pass before the first panel has come.
  co_await Seconds(REWARD_DELAY);
  co_await Until([] { return !PanelModel::instance()->IsAnyPanelOpen(); });
}

Lesson::Lesson()
    : hud(HUD::instance()), narrator(hud->narrator), highlight(narrator->object->Get<Highlight>()) {
  ++narrator->runningLessons;
}

// Its last line stays for the usual time.
Lesson::~Lesson() {
  if (!narrator) return;
  if (--narrator->runningLessons == 0) highlight->Hide();  // however it ended
  // Only lifts the hold and doesn't close the bubble, as SayNothing would.
  narrator->closeImmunity = false;
}

Routine Lesson::ClickOn(Ref<Button> button, Highlight::Look look, std::function<bool()> orUntil) const {
  highlight->Show(button->object, look);
  co_await Click(button, orUntil);
  highlight->Hide();
}

Routine Lesson::Pause(float seconds) const {
  highlight->DimAll();
  co_await Seconds(seconds);
}

Ref<WeaponPanelItem> Lesson::ShowWeapon(WeaponID weapon) const {
  hud->weaponsTab->SetOn(true);
  const Ref<WeaponPanel> panel = hud->weaponsPanel->Get<WeaponPanel>();
  // The same number picks the category's tab and its list, so both must keep the order of the
  // enum.
  const int category = ToInt(WeaponModel::instance()->GetWeaponInfo(weapon)->weaponCategory);
  panel->weaponCategoriesGroup->SetSelectedIndex(category);
  const Ref<ScrollList> list = panel->weaponScrollLists.at(static_cast<size_t>(category));
  for (const Ref<WeaponPanelItem>& cell : list->object->GetAllBelow<WeaponPanelItem>(true)) {
    if (cell->weapon != weapon) continue;
    list->ScrollToItem(list->IndexOf(cell->object->GetAbove<ScrollItem>()));
    return cell;
  }
  Log::Error("there is no {} in the weapons tab", ToName(weapon));
  return nullptr;
}

Routine Lesson::ClickOn(Ref<WeaponPanelItem> weapon) const {
  const Vec3 belowItsName(0, -0.9f, 0);
  if (!weapon) co_return;
  const Ref<ScrollList> list = weapon->object->GetAbove<ScrollList>();
  // The cell has to stay under its arrow during the wait.
  list->scrollsByTouch = false;
  highlight->Show(weapon->object, {.arrow = belowItsName, .dimsTheRest = true});
  weapon->weaponIcon->color = Color();
  co_await Click(weapon->selectButton);
  highlight->Hide();
  list->scrollsByTouch = true;
}
