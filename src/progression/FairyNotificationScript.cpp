/*
 * Makes the notices, stacks them on the HUD and takes them away again. Show builds a notice and,
 * for a gift of a second or more, a badge that counts down. Both set their picture, find a height
 * through TakePlace and start a routine that fades and destroys them. The badge keeps no time of
 * its own but asks FairyController.
 */
#include "progression/FairyNotificationScript.h"

#include "core/VNTool.h"
#include "progression/FairyController.h"
#include "progression/KORewardsModel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(FairyNotificationScript);
REGISTER_COMPONENT(FairyTimerNotificationScript);

namespace {
constexpr float DEPTH = -1;
constexpr float FADE_TIME = 2;
constexpr float HIGHEST_NOTICE = 2;     // above the lower edge of the screen
constexpr float HIGHEST_BADGE = 2.75f;  // above its middle
constexpr float ABOVE_SCREEN = 8;
}  // namespace

template <class Notice>
void FairyNotice::TakePlace(float highest, bool isTimed) {
  const std::vector<Ref<Notice>> others = World::FindAll<Notice>();
  const auto at = [&](float height) -> Ref<FairyNotice> {
    for (const auto& other : others) {
      // Heights are compared exactly. That works because notices of a kind start from the same
      // height and come down by the same steps.
      if (other.Get() != this && static_cast<const FairyNotice&>(*other).place == height) return other;
    }
    return nullptr;
  };
  // With -3 as the highest place, a distance of 1 and others at -3 and -4, a notice that doesn't
  // last goes to -5. One that lasts takes -3 and sends the others to -4 and -5.
  float free = highest;
  std::vector<Ref<FairyNotice>> above;
  // The search ends at the first gap, so notices below a gap are not moved; the gap takes up the
  // push.
  while (const Ref<FairyNotice> other = at(free)) {
    above.push_back(other);
    free -= yDistance;
  }
  place = isTimed ? highest : free;
  if (!isTimed) return;
  for (const auto& other : above) {
    // The place changes at once while the movement takes a moment, so the next notice already
    // reckons with the new height.
    other->place -= yDistance;
    Tween::MoveTo(other->object, {0, other->place, DEPTH}, {0.2f});
  }
}

void FairyNotice::ShowBonusIcon(const FairyBonusInfo& info) {
  // Both diamond gifts share one picture.
  const bool isPlus = info.fairyBonusID == FairyBonusID::DiamondsPlus;
  fairyIcon->SetSprite("fairyIcon" + ToName(isPlus ? FairyBonusID::Diamonds : info.fairyBonusID));
}

Routine FairyNotice::FadeOut() {
  for (SceneObject* piece : object->Children()) VNTool::FadeTo(piece, 0, FADE_TIME);
  // The fades run on their own; the wait keeps the caller from destroying the object before they
  // are through.
  co_await Seconds(FADE_TIME);
}

// What has been given.

namespace {
template <class Notice>
Ref<Notice> Make(const std::string& name) {
  return World::Copy(Templates::Load("Prefabs/HUD/" + name))->template Get<Notice>();
}
}  // namespace

void FairyNotificationScript::Show(const FairyBonusInfo& gift) {
  const auto notice = Make<FairyNotificationScript>("FairyNotification");
  notice->ShowBonusIcon(gift);
  notice->Initialize(FairyController::instance()->GetFairyBonusString(gift), gift.duration >= 1);
  if (gift.duration < 1) return;
  Make<FairyTimerNotificationScript>("FairyTimerNotification")->InitializeNotification(gift);
}

void FairyNotificationScript::Show(KORandomRewardType gift, float amount) {
  if (gift == KORandomRewardType::None || amount <= 0) return;
  const auto notice = Make<FairyNotificationScript>("FairyNotification");
  notice->fairyIcon->SetSprite(LookOf(gift).noticeIcon);
  notice->Initialize("+" + Counted(amount, LookOf(gift).nameKey), false);
}

void FairyNotificationScript::Initialize(const std::string& text, bool isTimed) {
  ShowText(fairyText, text);
  const Ref<HUD> hud = HUD::instance();
  object->SetParent(hud->object);
  // The lower edge lies half the camera's height below the middle: with a half height of 5 the
  // first notice stands at -3.
  TakePlace<FairyNotificationScript>(HIGHEST_NOTICE - hud->hudCamera->halfHeight, isTimed);
  object->SetLocalPosition({0, place, DEPTH});
  Tween::Scale(object, {1, 0.5f, 1}, Vec3(1), {0.3f});
  StartRoutine("ShowForAWhile", ShowForAWhile());
}

Routine FairyNotificationScript::ShowForAWhile() {
  co_await Seconds(4);
  co_await FadeOut();
  World::Destroy(object);
}

// What still lasts.

void FairyTimerNotificationScript::InitializeNotification(const FairyBonusInfo& gift) {
  ShowBonusIcon(gift);
  object->SetParent(HUD::instance()->object);
  // Badges always count as lasting, so the newest is on top and the older ones move down.
  TakePlace<FairyTimerNotificationScript>(HIGHEST_BADGE, true);
  object->SetLocalPosition({0, ABOVE_SCREEN, DEPTH});
  Tween::MoveTo(object, {0, place, DEPTH}, {1});
  StartRoutine("CountDown", CountDown(gift.fairyBonusID));
}

Routine FairyTimerNotificationScript::CountDown(FairyBonusID bonus) {
  while (true) {
    co_await Seconds(0.5f);
    const TimeSpan left = FairyController::instance()->GetActivePowerUpTime(bonus);
    // Also ends the countdown when the bonus has been taken back early, since the time left is
    // zero then too.
    if (left <= TimeSpan()) break;
    // Cut to whole seconds: 12.7 left reads "12 s".
    fairyText->SetText(fmt::format("{} s", static_cast<int>(left.TotalSeconds())));
  }
  fairyText->SetText("00 s");
  co_await FadeOut();
  World::Destroy(object);
}
