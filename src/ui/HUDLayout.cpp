// Where the pieces of the display stand on each screen and in each state of the game, and what is hidden.
#include "boss/BossController.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "progression/VipPassModel.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"

namespace {
// Works out where each piece stands in view and out of it, and keeps track of what is hidden.
// Phones get their side button places from the template's homes and the game state, tablets from a
// fixed table where in and out are the same. The homes must be noted before
// RefreshUIForMapAndInGame uses them. Hiding is separate from sliding: a hidden side button is
// parked beyond its out place, and the slides leave it there until it is shown again.
const Vec3 UP{0, 5, 0}, RIGHT{10, 0, 0};  // out of view

void PlaceAt(Ref<SceneObject> piece, const Vec3& place) {
  Tween::MoveTo(piece, place, {0});
}

// Whether that is news.
bool SetHidden(bool& flag, bool hidden) {
  // Stores the new state and returns true only on a change, so a repeated call does not restart a
  // movement.
  return std::exchange(flag, hidden) != hidden;
}

// Puts a piece away at once, or lets it come into view from one place to another.
void HideOrShow(bool hidden, Ref<SceneObject> piece, const Vec3& away, const Vec3& from, const Vec3& to,
                float time) {
  // When showing, the piece is first set at its starting point, so it enters from there wherever
  // it was parked. Gold shown on a phone with the menu closed starts at height 5.36 and comes down
  // to 0.36.
  PlaceAt(piece, hidden ? away : from);
  if (!hidden) Tween::MoveTo(piece, to, {time});
}
}  // namespace

// How a side button leaves the view during play, and its place on tablets, where it never leaves.
struct HUD::SideButtonKind {
  enum Exit { Up, Left, None };
  Ref<Button> HUD::*button;
  // None keeps a button in place: its in and out places are equal.
  Exit exit;
  Vec2 tabletPlace;
};

// Indexed by SideButton, so the rows must keep the order of that enum.
const std::array<HUD::SideButtonKind, HUD::SIDE_BUTTON_COUNT> HUD::sideButtonKinds{{
    {&HUD::playerInfoButton, SideButtonKind::Left, {0.24f, 0.1f}},
    {&HUD::objectivesButton, SideButtonKind::None, {1.74f, 0.1f}},
    {&HUD::heartButton, SideButtonKind::Up, {4.74f, 0.1f}},
    {&HUD::multiplayerButton, SideButtonKind::Up, {3.24f, 0.1f}},
    {&HUD::optionsButton, SideButtonKind::Up, {6.24f, 0.1f}},
    {&HUD::vipPassButton, SideButtonKind::Left, {0.24f, -1.65f}},
}};

Ref<SceneObject> HUD::ObjectOf(SideButton button) const {
  // The table holds pointers to members, not buttons, so the button is looked up in this display
  // at the time of the call.
  return (this->*sideButtonKinds[button].button)->object;
}

void HUD::SlideIn(SideButton button) {
  // A hidden button must not be brought back by a mere slide; SetSideButtonHidden is the way to
  // show it.
  if (IsHidden(button)) return;
  Tween::MoveTo(ObjectOf(button), sideButtonPlaces[button].in, {menuShowHideAnimDur, 0, Easing::Spring});
}

void HUD::SlideOut(SideButton button) {
  // The same guard is needed on the way out, since the out place can lie in view, as on the map.
  if (!IsHidden(button))
    Tween::MoveTo(ObjectOf(button), sideButtonPlaces[button].out, {menuShowHideAnimDur / 2});
}

// Records the template's positions while the buttons still stand there; after a slide they would
// no longer be the homes. In and out start equal, so slides lead nowhere else until a layout is
// chosen.
void HUD::NoteSideButtonHomes() {
  for (int i = 0; i < SIDE_BUTTON_COUNT; ++i) {
    sideButtonHomes[i] = ObjectOf(SideButton(i))->LocalPosition();
    sideButtonPlaces[i] = {sideButtonHomes[i], sideButtonHomes[i]};
  }
}

void HUD::RefreshUIForMapAndInGame(GameState iGameState) {
  if (GameModel::IsIPad()) {
    // Tablet places do not depend on the state, so there is nothing to slide afterwards.
    AdjustTopLeftButtonHelper();
    return;
  }
  const bool leaves = iGameState != GameState::Map;  // the map has room for all of them
  for (int i = 0; i < SIDE_BUTTON_COUNT; ++i) {
    const Vec3& home = sideButtonHomes[i];
    switch (sideButtonKinds[i].exit) {
      case SideButtonKind::Left:
        // Such a button keeps its row but stands at x 0. On a stage its out place is x -5; on the
        // map in and out are the same.
        sideButtonPlaces[i] = {{0, home.y, 0}, {leaves ? -5 : 0, home.y, 0}};
        break;
      case SideButtonKind::Up:
        sideButtonPlaces[i] = {{home.x, 0, 0}, {home.x, leaves ? 5 : 0, 0}};
        break;
      case SideButtonKind::None:
        sideButtonPlaces[i] = {{home.x, 0, 0}, {home.x, 0, 0}};
        break;
    }
  }
  // The open menu leaves no room for it in the first row.
  if (GameModel::IsNarrowPhone()) sideButtonPlaces[OPTIONS] = {{1.3f, -1.3f, 0}, {1.3f, 3.7f, 0}};
  // Applies the new places. On the map, where out mostly equals in, this brings the buttons into
  // view instead of sending them away.
  MoveSideButtonsOut(true);
}

void HUD::MoveSideButtonsOut(bool multiplayerToo) {
  for (const SideButton button : {OBJECTIVES, PLAYER_INFO, OPTIONS}) SlideOut(button);
  MoveHeartOut();
  if (multiplayerToo) SlideOut(MULTIPLAYER);
  // The pass stays where it is while a daily delivery waits to be collected.
  if (!VipPassModel::instance()->CanCollectDailyDelivery()) SlideOut(VIP_PASS);
}

void HUD::MakeIPADLayout() {
  const Ref<SceneObject> bars = World::Copy(Templates::Load("Prefabs/HUD/iPadMapBlackBars"), object);
  bars->SetLocalPosition({0, 0, -5});

  // With in and out equal, opening or closing the menu does not shift the counters on a tablet.
  goldPlaces.in = goldPlaces.out = {-6.1f, 0.2f, -14};
  diamondPlaces.in = diamondPlaces.out = {-9.8f, 0.2f, -14};
  currentGold->SetLocalPosition(goldPlaces.in);
  currentDiamond->SetLocalPosition(diamondPlaces.in);
  SetLocalY(KoRewardsBar, -2.1f);
  KoRewardsBar->SetLocalScale(Vec3(1));  // there is room for all of it

  menuPlaces = {{-3.97f, -6.34f, 0}, {6.2f, -6.34f, 0}};
  SetLocalZ(menuButton->object, -14);
  mapButton->object->SetLocalPosition({-5.11f, 3.5f, 1});
  bossTrophyMapPlace = {-0.93f, -2.48f, -15};
  bossTrophyGamePlace = {-3.2f, -2.48f, 2};  // beside the open quick bar's tab, behind the open menu
  bossTrophyIcon->SetLocalPosition(bossTrophyMapPlace);
  AdjustTopLeftButtonHelper();
  SetLocalY(assemblySlot->object, -3.36f);
}

void HUD::AdjustTopLeftButtonHelper() {
  for (int i = 0; i < SIDE_BUTTON_COUNT; ++i) {
    const Vec3 place(sideButtonKinds[i].tabletPlace, 0);
    sideButtonPlaces[i] = {place, place};
  }
}

// A new player meets the pieces one by one, as the narrator explains them.
void HUD::CheckAndSetUpProgressBasedHiding() {
  const bool introIsDone = NarratorModel::instance()->isIntroSequenceCompleted();
  const int level = PlayerModel::instance()->level;
  // Must be read before the menu button is hidden below, because SetMenuButtonHidden derives both
  // its parking place and its return from it.
  menuButtonInPosition = menuButton->object->LocalPosition();
  if (!introIsDone) {
    // A time of 0 puts the pieces away at once, with no movement to be seen.
    SetCurrentGoldHidden(true, 0);
    SetCurrentDiamondHidden(true, 0);
    SetMenuButtonHidden(true, 0);
    // Tablets have room for all of them, and would show them in the opening film.
    for (const SideButton button : {OPTIONS, HEART, VIP_PASS}) SetSideButtonHidden(button, true, 0);
  }
  if (level < VNConst::LEVEL_UNLOCK_MAP) SetMapButtonHidden(true);
  if (level <= 1) {
    SetPlayerInfoButtonHidden(true, 0);
    SetMultiplayerButtonHidden(true, 0);
  }
  if (level < VNConst::LEVEL_UNLOCK_OBJECTIVES) SetObjectiveButtonHidden(true, 0);
  // Needs both the finished intro and at least one unlocked weapon; with the intro done but 0
  // weapons it stays hidden.
  SetFavouritesPanelHidden(!introIsDone || WeaponModel::instance()->numUnlockedWeapon < 1);
}

void HUD::SetCurrentGoldHidden(bool hidden, float animTime) {
  if (!SetHidden(hideGold, hidden)) return;
  const Vec3 place = mainMenuOpen ? goldPlaces.in : goldPlaces.out;
  HideOrShow(hidden, currentGold, goldPlaces.out + UP, place + UP, place, animTime);
}

void HUD::SetCurrentDiamondHidden(bool hidden, float animTime) {
  if (!SetHidden(hideDiamond, hidden)) return;
  // The counter enters from above the gold counter's place, not its own, and moves from there to
  // its own place.
  const Vec3 from = (mainMenuOpen ? goldPlaces.in : goldPlaces.out) + UP;
  const Vec3 to = mainMenuOpen ? diamondPlaces.in : diamondPlaces.out;
  HideOrShow(hidden, currentDiamond, diamondPlaces.out + UP, from, to, animTime);
}

void HUD::SetCurrentDiamondHidden2(bool hidden, float animTime) {
  // Shares hideDiamond with SetCurrentDiamondHidden, so after one of them has shown the counter,
  // showing it through the other does nothing. The difference is the goal, which here is the out
  // place even with the menu open.
  if (!SetHidden(hideDiamond, hidden)) return;
  const Vec3 from = (mainMenuOpen ? goldPlaces.in : goldPlaces.out) + UP;
  HideOrShow(hidden, currentDiamond, diamondPlaces.out + UP, from, diamondPlaces.out, animTime);
}

void HUD::SetMenuButtonHidden(bool hidden, float animTime) {
  // Comes before the check for news, so the heart regains its full colour even if the menu
  // button's state does not change.
  DimHeart(false);
  if (!SetHidden(hideMenuButton, hidden)) return;
  const Vec3 away = menuButtonInPosition + RIGHT;
  HideOrShow(hidden, menuButton->object, away, away, menuButtonInPosition, animTime);
}

void HUD::SetSideButtonHidden(SideButton button, bool hidden, float animTime) {
  if (!SetHidden(hiddenSideButtons[button], hidden)) return;
  // Parking lies 5 above the out place, clear of view even for buttons whose out place is in view.
  // The places are read anew on each change, so a button hidden on a stage and shown on the map
  // arrives at the map's place.
  const Vec3 away = sideButtonPlaces[button].out + UP;
  HideOrShow(hidden, ObjectOf(button), away, away, sideButtonPlaces[button].in, animTime);
}

void HUD::SetOptionsButtonHidden(bool hidden, float animTime) {
  SetSideButtonHidden(OPTIONS, hidden, animTime);
}

void HUD::SetPlayerInfoButtonHidden(bool hidden, float animTime) {
  SetSideButtonHidden(PLAYER_INFO, hidden, animTime);
}

void HUD::SetMultiplayerButtonHidden(bool hidden, float animTime) {
  SetSideButtonHidden(MULTIPLAYER, hidden, animTime);
}

void HUD::SetHeartButtonHidden(bool hidden, float animTime) {
  SetSideButtonHidden(HEART, hidden, animTime);
}

void HUD::SetVipPassButtonHidden(bool hidden, float animTime) {
  SetSideButtonHidden(VIP_PASS, hidden, animTime);
}

void HUD::SetObjectiveButtonHidden(bool hidden, float animTime) {
  // Switched outside the check for news, so it follows each call, and before the move, so the
  // button is active when it comes in.
  objectivesButton->object->SetActive(!hidden);
  SetSideButtonHidden(OBJECTIVES, hidden, animTime);
}

void HUD::SetMapButtonHidden(bool hidden) {
  if (SetHidden(hideMapButton, hidden)) mapButton->object->SetActive(!hidden);
}

void HUD::SetFavouritesPanelHidden(bool hidden) {
  if (SetHidden(hideFavouritesPanel, hidden)) favouritesPanel->SetActive(!hidden);
}

void HUD::MoveMultiplayerButtonOut() {
  SlideOut(MULTIPLAYER);
}

void HUD::MovePlayerInfoButtonOut() {
  SlideOut(PLAYER_INFO);
}

void HUD::MoveVipPassButtonIn() {
  if (IsHidden(VIP_PASS)) return;
  Tween::MoveTo(vipPassButton->object, sideButtonPlaces[VIP_PASS].in, {menuShowHideAnimDur / 2});
}

void HUD::MoveVipPassButtonOut() {
  SlideOut(VIP_PASS);
}

void HUD::MoveHeartIn() {
  SlideIn(HEART);
}

// Unless it is of use: for a boss who is down, or beside the menu, which sells hearts.
void HUD::MoveHeartOut() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Without a local boss only the open menu keeps the heart in view.
  const bool isOfUse = mainMenuOpen || (boss && boss->IsDead());
  isOfUse ? SlideIn(HEART) : SlideOut(HEART);
}

void HUD::DimHeart(bool isDim) {
  // Only the icon's opacity changes, to half or full; the button's place and hidden state are left
  // alone.
  heartButton->object->Child("heartIcon")->Get<Sprite>()->color = Color(1, 1, 1, isDim ? 0.5f : 1);
}
