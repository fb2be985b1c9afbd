// What a boss does by himself and what he says.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/BubbleScript.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "social/SocialEnums.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {
constexpr float TEXT_TIME = 3;
constexpr float BUBBLE_START = 0.38f;  // above the head; it rises from there

// A random one of the local boss's tricks, wherever the idea came from.
void ConjureHelper() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const RoomState room = GameController::instance()->roomState;
  const bool isAlone = room == RoomState::None || room == RoomState::SinglePlayer;
  // The helper comes from the local boss, who need not be the one whose draw led here. Nothing is
  // conjured in a room with others or during a battle sequence.
  if (!boss || !boss->bossActionMachine || !isAlone || BossBattleController::IsDoingBattleSequence()) return;
  boss->bossActionMachine->PlayState(Random::Chance(0.8) ? BossActionStateID::CreateTinyBoss
                                                         : BossActionStateID::CreateDuplicateBoss);
}
}  // namespace

// One draw picks the act, and actionTimer is then set so that OnFrame waits before the next. A
// draw of 0.7 passes Dance3 at 0.69 and stops at WaveAndLaugh, which sets the timer to 8 + 3.2 =
// 11.2 seconds with the default wait.
void BossScript::PlayNextRandomAction() {
  if (bossDead || IsDrasticEffect()) return;
  // The acts that only ask for something, by the chance below which they are drawn. Each has its own pause.
  struct Act {
    double below;
    std::function<void()> play;
    float pause;
  };
  const auto state = [this](BossActionStateID stateID) { return [this, stateID] { PlayState(stateID); }; };
  const auto face = [this](BossExpression expression, float time, BossSound sound) {
    return [=, this] { PlayExpression(expression, time, sound, false); };
  };
  // The bounds are cumulative and must stay in rising order, because the first one above the draw
  // wins. An act's real chance is the gap to the entry before it: 0.3 for each jump, 0.015 for
  // Fly.
  const std::initializer_list<Act> acts{
      {0.3, [this] { PlayJumpAction(true); }, 4},
      {0.6, [this] { PlayJumpAction(false); }, 4},
      {0.63, state(BossActionStateID::Dance1), 5.5f},
      {0.66, state(BossActionStateID::Dance2), 5.8f},
      {0.69, state(BossActionStateID::Dance3), 14},
      {0.715, state(BossActionStateID::WaveAndLaugh), 3.2f},
      {0.73, state(BossActionStateID::Fly), 8},
      {0.75, state(BossActionStateID::Flap), 4.6f},
      {0.76, face(BossExpression::Surprised, 0.9f, BossSound::Ah), 3.5f},
      {0.77, face(BossExpression::Happy, 1.5f, BossSound::ShortLaugh0), 4},
      {0.78, face(BossExpression::Ehehe, 1.2f, BossSound::Whacked), 4},
      {0.79, [this] { Fart(); }, 4},
  };
  const double drawn = Random::Fraction();
  const auto act = std::find_if(acts.begin(), acts.end(), [&](const Act& a) { return drawn < a.below; });
  if (act != acts.end()) {
    act->play();
    actionTimer = nextRandomActionWait + act->pause;
  } else if (drawn < ServerVarsModel::instance()->bossDuplicateChance) {
    if (!IsHelper()) ConjureHelper();
    actionTimer += 2;
  } else if (drawn < 0.86) {
    if (!IsHelper()) Grumble();
    actionTimer = nextRandomActionWait + 7;
  } else {
    // Nothing happens this time; he draws again about two seconds later.
    actionTimer += 2;
  }
}

void BossScript::Fart() {
  const BossSound sound = Random::Chance(0.5) ? BossSound::Fart1 : BossSound::Fart2;
  PlayExpression(Random::Chance(0.5) ? BossExpression::Taunt : BossExpression::Surprised, 1.5f, sound, false);
  if (Random::Chance(0.6)) PlayBossTextFromID(BossTextID::Fart);
}

void BossScript::Grumble() {
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  // The missing stage is tested first, so stage->stageID below is read only when there is a stage.
  if (!stage || Random::Chance(0.5)) {
    PlayBossTextFromID(BossTextID::MadComment);
  } else {
    ShowText(BossModel::instance()->GetRandomBossStageText(stage->stageID), TEXT_TIME);
  }
  PlayExpression(BossExpression::Angry, 3, BossSound::None, false);
}

void BossScript::PlayJumpAction(bool iIsLeft) {
  if (bossDead || inWater) return;
  // Head and body get the same upward push so that they rise together; only the body is pushed
  // sideways.
  const auto up = static_cast<float>(Random::Range(530, 900));
  head->AddForce({0, up, 0}, ForceMode::Acceleration);
  body->AddForce({iIsLeft ? -275 : 275, up, 0}, ForceMode::Acceleration);
}

void BossScript::PlayExpression(BossExpression bossExpression, float expressionDuration,
                                BossSound playBossSound, bool highPriority) {
  if (bossDead) return;
  // The enums travel as their names in the parameters. The priority only selects which of the two
  // expression states is asked for.
  PlayState(
      highPriority ? BossActionStateID::ExpressionHighPriority : BossActionStateID::ExpressionLowPriority,
      {{"BossExpression", ToName(bossExpression)},
       {"Duration", expressionDuration},
       {"Sound", ToName(playBossSound)}});
}

void BossScript::PlayExpressionWithText(const std::string& text, BossExpression bossExpression,
                                        float expressionDuration, BossSound playBossSound,
                                        bool highPriority) {
  // The text is shown even for a boss who is down, while PlayExpression then does nothing.
  ShowText(text, TEXT_TIME);
  PlayExpression(bossExpression, expressionDuration, playBossSound, highPriority);
}

// Speech.

void BossScript::Vomit(float duration) {
  if (bossDead) return;
  PlayExpression(BossExpression::Puke, duration, BossSound::Puke, true);
  const Ref<SceneObject> face = head->object;
  // The 0.8 is measured along the head's own down direction, so the spot follows a tilted head;
  // the -0.1 is a fixed shift in world depth. An unrotated head at (0, 2, 0) gives (0, 1.2, -0.1).
  const Vec3 mouth = face->Position() + Vec3(0, 0, -0.1f) + face->DirectionToWorld({0, -0.8f, 0});
  World::Copy(Templates::Load("Boss/BossPukePS"), mouth, face->Rotation(), face);
}

void BossScript::CreateBubble() {
  if (GameController::instance()->playerCount > 1) return;  // a crowd that talks at once is no fun
  const Ref<SceneObject> bubble = World::Copy(bubblePrefab, Vec3(0));
  if (!bubble) return;
  bossBubble = bubble->Get<BubbleScript>();
  bossBubble->SetBossTransform(head->object);
  // Hidden at once, so no empty bubble is seen before the first text.
  bossBubble->FadeOutText(0);
}

void BossScript::ShowText(const std::string& iString, float time) {
  if (iString.empty()) {
    if (GameModel::isTestMode) Log::Warning("VN: boss trying to show an empty string");
    return;
  }
  // Silence for one of these reasons is normal, so it is tested before the missing bubble, which
  // is logged as an error.
  if (isDoingFinisher || isHidding || !allowBossSpeech || !GameModel::instance()->bossChatOn) return;
  if (!bossBubble) {
    Log::Error("can't display:{} because no bubble text", iString);
    return;
  }
  bossBubble->SetText(iString);
  const Vec3 place = head->object->Position();
  // Only x and y follow the head; the depth is the fixed one for bubbles.
  bossBubble->object->SetPosition({place.x, place.y + BUBBLE_START, VNConst::BUBBLE_Z});
  bossBubble->FadeInText();
  // A new text must cancel the countdown of the old one. With a text at 0 and another at 2
  // seconds, each for 3, the old countdown would fade the second after one second; restarted, it
  // fades at 5.
  RestartRoutine("DoneShowingText", DoneShowingText(time));
}

Routine BossScript::DoneShowingText(float time) {
  co_await Seconds(time);
  bossBubble->FadeOutText(0.3f);
}

void BossScript::PlayBossTextFromID(BossTextID bossTextID) {
  ShowText(BossModel::instance()->GetRandomBossText(bossTextID), TEXT_TIME);
}

Routine BossScript::SayRandomBossTextStartUpSoon() {
  // InitScriptWithHP starts this routine, but the bubble is made only in OnFirstFrame, so a remark
  // made at once could find none.
  co_await Seconds(0.5f);
  SayRandomBossTextStartUp();
}

void BossScript::SayRandomBossTextStartUp() {
  PlayBossTextFromID(BossTextID::StartUpComment);
  PlayExpression(BossExpression::Angry, 3, BossSound::None, false);
}

// Voice.

void BossScript::SetBossVoice(BossVoiceID newVoice) {
  if (newVoice == bossVoiceID) return;
  bossVoiceID = newVoice;
  InitSound();
}

void BossScript::InitSound() {
  // One empty slot for each name in BossSound. GetOneSound uses the enum value as the index, so
  // the values must run from 0 without gaps.
  allBossSounds.assign(NamesIn<BossSound>().size(), nullptr);
}

// Loads a clip on first use and keeps it until InitSound clears the list. A clip that was not
// found stays null, so the next request searches again.
std::shared_ptr<SoundClip> BossScript::GetOneSound(BossSound bossSound) {
  auto& clip = allBossSounds.at(static_cast<size_t>(bossSound));
  if (!clip) clip = LoadOneSound(bossSound);
  return clip;
}

std::shared_ptr<SoundClip> BossScript::LoadOneSound(BossSound bossSound) {
  const std::string voice = ToName(bossVoiceID);
  // The first folder that has the sound wins, so a clip in Common hides one of the same name in
  // the voice's own folder. Default fills in what a voice lacks.
  for (const std::string& folder : {std::string("Common"), voice, ToName(BossVoiceID::Default)}) {
    const std::string path = "Audio/BossSound/" + folder + "/sound" + ToName(bossSound);
    if (auto clip = SoundClip::Load(path)) return clip;
  }
  Log::Error("{} for {} is still null", ToName(bossSound), voice);
  return nullptr;
}

namespace {
// What he cries and lets go all day long comes in several ways.
BossSound OneWayOf(BossSound sound) {
  using enum BossSound;
  // Each list holds the sound asked for as well, so the plain version can still come up. Sounds
  // without an entry are returned unchanged.
  static const std::map<BossSound, std::vector<BossSound>> ways{
      {Ouch0, {Ouch0, Ouch0_Unreal, UnrealisticOuch0}},
      {Ouch1, {Ouch1, Ouch1_Unreal, Sputter}},
      {Ouch2, {Ouch2, Ouch2_Unreal, UnrealisticOuch1}},
      {Ouch3, {Ouch3, Ouch3_Unreal, DamnYou, Possessed}},
      {Fart1, {Fart1, Fart3}},
      {Fart2, {Fart2, Fart5}}};
  const auto found = ways.find(sound);
  return found == ways.end() ? sound : Random::Pick(found->second);
}
}  // namespace

Ref<SoundSource> BossScript::PlaySound(BossSound bossSound) {
  // The variant is chosen before the lookup, so each variant has its own slot in the clip list.
  const auto clip = GetOneSound(OneWayOf(bossSound));
  if (!clip) return nullptr;
  // Gets the head's position as it is now, when the sound starts.
  const Ref<SoundSource> source = AudioController::instance()->PlayBossSound(
      clip, head->object->Position(), GameModel::instance()->bossVoiceVolume);
  if (source) source->pitch = 0.5f;
  return source;
}
