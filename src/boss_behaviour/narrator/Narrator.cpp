/*
 * Queues the narrator's lines and types the first of them into a speech bubble, letter by letter.
 * PlayMessage checks a line and appends it, setTextToNextMessage shows the front one, and
 * speechBubbleButtonDelegate takes the shown one off and goes on to the next or hides the bubble.
 * Ready-made texts wait in textMessages, and a TextMessage entry in the main queue stands for the
 * next of them. While closeImmunity is set the shown line can't be closed; HoldMessage sets it,
 * and ReleaseMessage or the end of a Lesson lifts it.
 */
#include "boss_behaviour/narrator/Narrator.h"

#include <regex>

#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "progression/ObjectiveReminderScript.h"
#include "stages/framework/BossBattleBannerScript.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(Narrator);

namespace {
constexpr const char* TEXT_COLOR = "^C5d3923ff";
constexpr const char* STILL_TO_COME = "^C00000000";
// The two characters "^C" and eight hex digits.
constexpr size_t COLOR_CODE_LENGTH = 10;
constexpr float TYPING_PAUSE = 0.015f;

// Texts may name colours as the boss's lines do, "[#000000]".
std::string WithColorCodes(const std::string& text) {
  // The dot stands for the "#". "[#FF0000]" becomes "^CFF0000FF", with full opacity added at the
  // end.
  static const std::regex tag("\\[.([0-9A-Fa-f]{6})\\]");
  return TEXT_COLOR + std::regex_replace(text, tag, "^C$1FF");
}

// The rest keeps its room, so that no word jumps to the next line while it is typed.
std::string TypedUpTo(std::u32string_view text, size_t end) {
  // A colour code in the part still to come would make the text after it visible too early, so the
  // codes are taken out there.
  static const std::regex colorCode("\\^C[0-9A-Fa-f]{8}");
  return FromCharacters(text.substr(0, end)) + STILL_TO_COME +
         std::regex_replace(FromCharacters(text.substr(end)), colorCode, "");
}
}  // namespace

void Narrator::OnFirstFrame() {
  if (GameModel::IsIPad()) {
    bottomY = -5.6f;
    narratorX = 0;
  }
  SetDepth(object, VNConst::NARRATOR_Z);
  OnClick(bubbleButton, this, &Narrator::speechBubbleButtonDelegate);
  // Has to be read before HideThis moves the bubble away, as showSpeechBubble puts it back here.
  bubblePosition = bubbleGO->LocalPosition();
  HideThis();
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { SayAgain(); });
  HUD::instance()->menuButton->Clicked.Subscribe(this, &Narrator::hudMenuOpenedDelegate);
  clearAllMessages();  // of what happened while the game was away
}

void Narrator::OnFrame() {
  if (!isShowingBubble) return;
  // Done in each frame, because the menu or a finisher may come or go while he speaks.
  TakePlace();
  if (PanelModel::IsAnyPanelShowing()) return;  // it covers him
  messageStayTimer += Clock::FrameTime();
  // Running out takes the same way as a tap, so the line counts as seen, and a held one stays.
  if (messageStayTimer >= maxTimeMessageStay) speechBubbleButtonDelegate();
}

void Narrator::PlayMessage(NarratorMessageID messageID) {
  if (messageID != NarratorMessageID::None && MayPlay(messageID)) AddMessageToQueue(messageID);
}

bool Narrator::MayPlay(NarratorMessageID messageID) const {
  const NarratorMessageInfo* info = NarratorModel::instance()->GetNarratorMessageInfo(messageID);
  if (!info) {
    Log::Warning("Null info : {}", ToName(messageID));
    return false;
  }
  // The shown line remains in the queue until it is closed, so this refuses a repeat of it as well
  // as of a waiting one.
  if (messageAlreadyInQueue(messageID)) {
    if (GameModel::isTestMode) Log::Debug("Message: {} already queueing", ToName(messageID));
    return false;
  }
  if (!info->canShow()) return false;
  if (!Trimmed(info->GetMessage()).empty()) return true;
  Log::Error("Empty message: {}", ToName(messageID));
  return false;
}

void Narrator::PlayMessage(const std::string& text) {
  // The text goes in before its entry, because the call below may show the entry at once and take
  // the text out.
  textMessages.push_back(text);
  AddMessageToQueue(NarratorMessageID::TextMessage);
}

void Narrator::AddMessageToQueue(NarratorMessageID messageID) {
  // Asked before the new entry goes in, since the queue is never empty afterwards. If another line
  // is in the bubble, the new one just waits.
  const bool isNext = narratorMessages.empty() || !isShowingBubble;
  narratorMessages.push_back(messageID);
  showSpeechBubble();
  if (isNext) setTextToNextMessage();
}

bool Narrator::messageAlreadyInQueue(NarratorMessageID messageId) const {
  return std::ranges::find(narratorMessages, messageId) != narratorMessages.end();
}

void Narrator::setTextToNextMessage() {
  messageStayTimer = 0;
  if (narratorMessages.empty()) {
    Log::Error("Problem with narrator message queue");
    return;
  }
  currentMessage = narratorMessages.front();
  TakePlace();

  std::string text;
  switch (currentMessage) {
    case NarratorMessageID::TextMessage:
      if (textMessages.empty()) break;
      text = textMessages.front();
      textMessages.pop_front();
      break;
    case NarratorMessageID::NotificationWeaponCollected:
    case NarratorMessageID::NotificationWeaponCollected1:
    case NarratorMessageID::NotificationWeaponCollected2:
      messageStayTimer = maxTimeMessageStay / 2;
      [[fallthrough]];
    default:
      if (const NarratorMessageInfo* info = InfoOfCurrentMessage()) text = info->GetMessage();
  }
  // Restarting ends the typing of the line before, or both would write into the same bubble.
  RestartRoutine("SetTextsEnum", SetTextsEnum(text));
}

// The open menu leaves him the lower left corner, the friends panel what is beside it, and the trophy of a
// won battle what is below it.
void Narrator::TakePlace() {
  constexpr float LENGTH = 10, MIDDLE = 5.3f;  // with his head, which is on the left
  const Ref<HUD> hud = HUD::instance();
  const Ref<NotificationModel> notices = NotificationModel::instance();
  const bool isMenuOpen = hud->IsMainMenuOpen();
  const bool isBelow =
      isMenuOpen || BossBattleBannerScript::shown || doesMessageAppearAtBottomOfScreen(currentMessage);
  const float halfWidth = hud->hudCamera->halfHeight * GameModel::GetAspectRatio();
  // With a half width of 8, 3 kept free on the left and 5 on the right, the room is 8 and the
  // scale 0.8. The leftmost middle is then 3 - 8 + 5.3 * 0.8 = -0.76. With nothing kept free the
  // scale stays at 1, as he is never enlarged.
  const float room = 2 * halfWidth - notices->KeptFreeLeft() - notices->KeptFreeRight();
  const float scale = std::min(room / LENGTH, 1.0f);
  const float leftmost = notices->KeptFreeLeft() - halfWidth + MIDDLE * scale;
  object->SetLocalScale({scale, scale, 1});
  // A finisher hides the display, and needs all that lies below it.
  const bool isOnTop = FinisherController::instance()->isDoingFinisherSequence();
  const float y = isOnTop ? hud->hudCamera->halfHeight - 1 : isBelow ? bottomY : normalY;
  object->SetLocalPosition(
      {isMenuOpen ? leftmost : std::max(narratorX, leftmost), y, object->LocalPosition().z});
}

bool Narrator::doesMessageAppearAtBottomOfScreen(NarratorMessageID messageID) {
  switch (messageID) {
    case NarratorMessageID::IntroSequence3:
    case NarratorMessageID::IntroRevive:
    case NarratorMessageID::NewStageSequence1:
    case NarratorMessageID::NewStageSequence2:
    case NarratorMessageID::BirdGameIntro:
    case NarratorMessageID::AssembleWeapon0:
    case NarratorMessageID::IntroTapAgain:
      return true;
    default:
      return false;
  }
}

Routine Narrator::SetTextsEnum(std::string iString) {
  if (iString.empty()) co_return;
  LocalizationModel::instance()->SetFont(bubbleText);
  // Whole characters, not bytes, so the typing can't cut a letter of another script in two.
  const std::u32string text = ToCharacters(WithColorCodes(iString));
  if (bossHeadAnimation) bossHeadAnimation->Play("Talk");
  // Begins behind the leading colour code. "Hi" makes twelve characters: step 10 shows nothing
  // yet, step 11 the "H", and the line after the loop the whole word.
  for (size_t typed = COLOR_CODE_LENGTH; typed < text.size(); ++typed) {
    // Jumps over a code in one step, or its first half would be seen as text.
    if (text.compare(typed, 2, U"^C") == 0) typed += COLOR_CODE_LENGTH;
    bubbleText->SetText(TypedUpTo(text, typed));
    co_await Seconds(TYPING_PAUSE);
  }
  bubbleText->SetText(FromCharacters(text));
  if (!bossHeadAnimation) co_return;
  co_await Seconds(0.5f);
  bossHeadAnimation->Play("Silence");
}

// In another language. A text of somebody's own stays as it is.
void Narrator::SayAgain() {
  const NarratorMessageInfo* info = InfoOfCurrentMessage();
  if (isShowingBubble && info && currentMessage != NarratorMessageID::TextMessage)
    RestartRoutine("SetTextsEnum", SetTextsEnum(info->GetMessage()));
}

NarratorMessageInfo* Narrator::InfoOfCurrentMessage() const {
  if (currentMessage == NarratorMessageID::None) return nullptr;
  return NarratorModel::instance()->GetNarratorMessageInfo(currentMessage);
}

void Narrator::showSpeechBubble() {
  if (isShowingBubble) return;
  bubbleGO->SetLocalPosition(bubblePosition);
  isShowingBubble = true;
  HUD::instance()->objectiveReminder->MoveOutReminder();  // he needs its place
}

void Narrator::HideThis() {
  bubbleGO->SetLocalPosition(VNConst::POS_OFF_SCREEN);
  isShowingBubble = false;
}

void Narrator::speechBubbleButtonDelegate() {
  // A tap, the end of its time, the menu button and RemoveMessage all close the shown line through
  // here, so this one check is enough to hold it.
  if (closeImmunity) return;
  // Searched for and not simply taken from the front, because clearAllMessages has emptied the
  // queue before it calls this.
  const auto shown = std::find(narratorMessages.begin(), narratorMessages.end(), currentMessage);
  if (shown != narratorMessages.end()) narratorMessages.erase(shown);
  messageStayTimer = 0;
  if (NarratorMessageInfo* info = InfoOfCurrentMessage()) info->increaseTimesSeen();
  if (narratorMessages.empty()) {
    HideThis();
  } else {
    setTextToNextMessage();
  }
}

void Narrator::RemoveMessage(NarratorMessageID messageID) {
  // The shown line is closed, so that the next one follows; one that waits just leaves the queue.
  if (messageID == currentMessage) return speechBubbleButtonDelegate();
  std::erase(narratorMessages, messageID);
}

void Narrator::clearAllMessages() {
  // Emptied first, so that the close finds no next line and hides the bubble.
  narratorMessages.clear();
  speechBubbleButtonDelegate();
}

void Narrator::HoldMessage(NarratorMessageID messageID) {
  // The earlier hold has to be lifted first; it would keep its line from being closed and counted.
  ReleaseMessage();
  // What waits in line would come at the wrong moment, and may come again at a better one.
  narratorMessages.clear();
  textMessages.clear();
  HideThis();
  PlayMessage(messageID);
  // HideThis has cleared the flag, so it is set again only if PlayMessage took the line. A refused
  // line leaves nothing to hold.
  closeImmunity = isShowingBubble;
}

void Narrator::ReleaseMessage() {
  // The flag falls before the call, which would return at once otherwise. When nothing is held, an
  // ordinary line isn't cut short.
  if (std::exchange(closeImmunity, false)) speechBubbleButtonDelegate();
}

void Narrator::hudMenuOpenedDelegate(Ref<Button>) {
  const NarratorMessageInfo* info = InfoOfCurrentMessage();
  // Only a hint gives way to the menu; lines of other types stay, such as those that lead through
  // it.
  if (info && info->narratorMessageType == NarratorMessageType::Hint) speechBubbleButtonDelegate();
}
