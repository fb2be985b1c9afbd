// What every lesson does: it says something, points at a control and waits until the player has used it.
// While one lasts, others wait.
//
//   const Lesson lesson;
//   lesson.Say(NarratorMessageID::NewStageSequence1);
//   co_await lesson.ClickOn(hud->menuButton, {.arrow = BESIDE_MENU_BUTTON});
#pragma once
#include "boss_behaviour/narrator/Highlight.h"
#include "boss_behaviour/narrator/Narrator.h"

class HUD;
class WeaponPanelItem;
enum class WeaponID;

// For the arrow: the quick bar is right below the menu button, and the coins are on its left.
inline const Vec3 BESIDE_MENU_BUTTON{-0.35f, -0.35f, 0};

// Until the player has tapped the button, or it has gone, or the condition holds.
Routine Click(Ref<Button> button, std::function<bool()> orUntil = nullptr);
// The knock-out that brought a new level brings panels too, a moment later.
Routine AllPanelsClosed();

class Lesson {
 public:
  Lesson();
  ~Lesson();
  Lesson(const Lesson&) = delete;
  Lesson& operator=(const Lesson&) = delete;

  void Say(NarratorMessageID line) const { narrator->HoldMessage(line); }  // until the next one
  void SayNothing() const { narrator->ReleaseMessage(); }
  Routine ClickOn(Ref<Button> button, Highlight::Look look, std::function<bool()> orUntil = nullptr) const;
  // What slides in is out of reach until it has come to rest: a quick second tap would close it again.
  Routine Pause(float seconds) const;
  // In the open menu; none, and a line in the log, when the weapon isn't there.
  Ref<WeaponPanelItem> ShowWeapon(WeaponID weapon) const;
  Routine ClickOn(Ref<WeaponPanelItem> weapon) const;

  const Ref<HUD> hud;
  const Ref<Narrator> narrator;
  const Ref<Highlight> highlight;
};
