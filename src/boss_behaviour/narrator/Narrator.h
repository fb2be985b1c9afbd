// The talking head on the display: says one thing at a time in a speech bubble.
#pragma once
#include <deque>

#include "boss_behaviour/narrator/NarratorModel.h"
#include "platform/Platform.h"

class Narrator : public Component {
 public:
  Ref<SceneObject> bubbleGO;
  Ref<Button> bubbleButton;
  Ref<TextMesh> bubbleText;
  Ref<SpriteAnimator> bossHeadAnimation;                        // with the clips "Talk" and "Silence"
  float bottomY = -4.2f, normalY = 2.75f, narratorX = -0.218f;  // below the clock of a boss battle
  float maxTimeMessageStay = 5;
  TEMPLATE_FIELDS(Component, bubbleGO, bubbleButton, bubbleText, bossHeadAnimation, bottomY, normalY,
                  narratorX, maxTimeMessageStay)

  // Messages wait in line; one that may not be shown any more is left out.
  void PlayMessage(NarratorMessageID messageID);
  void PlayMessage(const std::string& text);
  void RemoveMessage(NarratorMessageID messageID);
  void clearAllMessages();
  void speechBubbleButtonDelegate();  // on to the next one
  bool MayPlay(NarratorMessageID messageID) const;
  bool messageAlreadyInQueue(NarratorMessageID messageId) const;

  // The line of a lesson takes the place of all others, and nothing but its release takes it away.
  void HoldMessage(NarratorMessageID messageID);
  void ReleaseMessage();

  std::vector<NarratorMessageID> narratorMessages;             // the first is the one that shows
  NarratorMessageID currentMessage = NarratorMessageID::None;  // also after it has gone
  bool isShowingBubble = false;
  bool closeImmunity = false;  // the line is held
  int runningLessons = 0;      // that ask others to wait

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void AddMessageToQueue(NarratorMessageID messageID);
  void setTextToNextMessage();
  void SayAgain();
  NarratorMessageInfo* InfoOfCurrentMessage() const;  // none before the first one
  void TakePlace();
  void showSpeechBubble();
  void HideThis();
  static bool doesMessageAppearAtBottomOfScreen(NarratorMessageID messageID);
  Routine SetTextsEnum(std::string iString);
  void hudMenuOpenedDelegate(Ref<Button> button);

  std::deque<std::string> textMessages;
  Vec3 bubblePosition{0};
  float messageStayTimer = 0;
};
