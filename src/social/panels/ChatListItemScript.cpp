/*
 * Shows a chat message as its coloured sender, its text and its age. SetText builds the part that
 * stays the same, fixes the row's height and starts a repeated UpdateTime, which puts a fresh age
 * below that part.
 */
#include "social/panels/ChatListItemScript.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "server/AccountModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(ChatListItemScript);

namespace {
constexpr float AGE_INTERVAL = 60;
constexpr float BETWEEN_LINES = 0.1f;

std::string AgeText(DateTime time) {
  const TimeSpan age = DateTime::UtcNow() - time;
  const auto ago = [](double count, const char* key) {
    return VNTool::Format(Localized(key), RoundToInt(static_cast<float>(count)));
  };
  // A time ahead of this clock gives a negative age and counts as now too. Above that the count is
  // rounded: 100 seconds are 1.67 minutes and show as 2. From one day on the UTC date is shown.
  if (age.TotalMinutes() < 1) return Localized("NOW");
  if (age.TotalHours() < 1) return ago(age.TotalMinutes(), "MINUTES_AGO");
  if (age.TotalDays() < 1) return ago(age.TotalHours(), "HOURS_AGO");
  return fmt::format("{}/{}/{}", time.Month(), time.Day(), time.Year());
}
}  // namespace

void ChatListItemScript::SetText(const ChatMessage& message) {
  messageTime = message.chatMessageTime;
  const bool isOwn = message.sender == AccountModel::instance()->loginName;
  messageString = (isOwn ? VNConst::COLOR_TEAL_HEX : VNConst::COLOR_YELLOW_HEX) + AsTyped(message.sender) +
                  ":^Cffffffff" + AsTyped(message.chatMessageText);
  LocalizationModel::instance()->SetFont(containerText);
  // The zeros hold the place of the age line, so the height is right before an age is written. The
  // font is set first because the measure depends on it.
  object->Get<ScrollItem>()->length =
      containerText->EstimateBounds(messageString + "\n00/00/0000").Size().y + BETWEEN_LINES;
  UpdateTime();
  CallRepeatedly(CALL(UpdateTime), AGE_INTERVAL, AGE_INTERVAL);
}

void ChatListItemScript::UpdateTime() {
  containerText->SetText(messageString + "\n(" + AgeText(messageTime) + ")");
}
