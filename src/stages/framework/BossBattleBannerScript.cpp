/*
 * Drives the visuals around a boss battle. The banner sizes its plate to the reward text, follows
 * a fixed timetable of fades and scalings, and destroys itself at the end. The red border computes
 * its opacity anew each frame from a wave and a strength that FadeOut lowers. The panel for a
 * defeat only fills in its localized texts.
 */
#include "stages/framework/BossBattleBannerScript.h"

#include "core/LocalizationModel.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(BossBattleBannerScript);
REGISTER_COMPONENT(BossBattleRedBorder);
REGISTER_COMPONENT(BossBattleFailedPanelScript);

namespace {
constexpr Color WHITE{1, 1, 1, 1}, CLEAR_WHITE{1, 1, 1, 0}, BLUE{0.153f, 0.357f, 0.529f, 1};
constexpr float SHOWN_SCALE = 0.1f;  // of the second line, in the end
const Vec2 PLATE_MARGIN{0.8f, 0.5f};
}  // namespace

void BossBattleBannerScript::OnFirstFrame() {
  shown = this;
  for (const Ref<TextMesh>& text : {congratulationsText, unlockedTextWhite, unlockedTextBlack}) {
    LocalizationModel::instance()->SetFont(text);
  }
  unlockedTextWhite->SetText(rewardText);
  unlockedTextBlack->SetText(rewardText);
  // Measured after font and text are set, since both affect the size.
  const Vec2 textSize(unlockedTextWhite->EstimateBounds().Size());
  // The text is measured at full scale but ends at a tenth. A text of 40 by 8 needs 4 by 0.8, and
  // with the margin the plate gets 4.8 by 1.3 units.
  unlockedPlate->dimensions = (textSize * SHOWN_SCALE + PLATE_MARGIN) * SpriteCollection::PIXELS_PER_UNIT;
  congratulationsText->color = CLEAR_WHITE;
  ShowReward(0, 1);
  PlayAnimation(BannerAnimations::BannerStart, LWFAnimationClipType::PlayOnce, 0);
  QueueAnimation(BannerAnimations::BannerLoop, LWFAnimationClipType::Loop, 0);
  StartRoutine("RunTimetable", RunTimetable());
}

// The first line comes and takes on its colour, the second slams in and swells a little.
Routine BossBattleBannerScript::RunTimetable() {
  co_await OverTime(0.3f,
                    [this](float done) { congratulationsText->color = Lerp(CLEAR_WHITE, WHITE, done); });
  co_await OverTime(0.7f, [this](float done) { congratulationsText->color = Lerp(WHITE, BLUE, done); });
  // From 3 down to 0.09 in 0.3 seconds; the last step then grows it from 0.09 to 0.1. Together the
  // four steps take five seconds.
  co_await OverTime(0.3f, [this](float done) { ShowReward(done, glm::mix(3.0f, 0.9f * SHOWN_SCALE, done)); });
  co_await OverTime(3.7f,
                    [this](float done) { ShowReward(1, glm::mix(0.9f * SHOWN_SCALE, SHOWN_SCALE, done)); });
  World::Destroy(object);
}

void BossBattleBannerScript::ShowReward(float opacity, float scale) {
  unlockedTextWhite->color = {1, 1, 1, opacity};
  unlockedTextBlack->color = {0, 0, 0, opacity};
  // Without a reward text the plate stays invisible, or an empty one would show.
  unlockedPlate->color = {1, 1, 1, rewardText.empty() ? 0 : opacity};
  for (const Ref<TextMesh>& text : {unlockedTextWhite, unlockedTextBlack}) {
    text->object->SetLocalScale({scale, scale, 1});
  }
}

void BossBattleRedBorder::OnFrame() {
  timer += Clock::FrameTime();
  // The wave is 1 at the start and 0 after flashTime, so the border begins at maxAlpha and a full
  // pulse takes twice flashTime.
  const float wave = (1 + std::cos(timer / flashTime * PI)) / 2;
  SetAlpha(strength * glm::mix(minAlpha, maxAlpha, wave));
}

void BossBattleRedBorder::SetAlpha(float alpha) {
  for (const Ref<Sprite>& sprite : allSprites) sprite->color = {1, 1, 1, alpha};
}

void BossBattleRedBorder::FadeOut(float time) {
  StartRoutine("FadeOutSoon", FadeOutSoon(time));
}

Routine BossBattleRedBorder::FadeOutSoon(float time) {
  // Only the strength falls, from 1 to 0; OnFrame multiplies it in, so the border goes on pulsing
  // while it fades.
  return OverTime(time, [this](float done) { strength = 1 - done; });
}

void BossBattleFailedPanelScript::UpdateLanguage(Language) {
  SetTitle("BOSS_BATTLE_FAILED_TITLE");
  SetDescription("BOSS_BATTLE_FAILED_DESCRIPTION");
  ShowLocalized(speechBubbleText, "NICE_TRY");
  SetYesButtonText(Localized("RETRY"));
  SetNoButtonText(Localized("RETURN_TO_MAP"));
}
