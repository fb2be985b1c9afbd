/*
 * Runs the fairy's visits and keeps account of her bonuses. SpawnFairies sends her, and her chest,
 * once it has landed, calls ActivateRandomFairyPowerUp, which draws a gift and either grants it or
 * offers it for a video. A bonus that lasts has its strength in FairyBonuses::active and its end
 * in activePowerUps, and OnFrame removes both when the time is up. A video gift waits in
 * videoFairyPowerUp until ConfirmedViewAd hands it over.
 */
#include "progression/FairyController.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "progression/FairyModel.h"
#include "progression/FairyNotificationScript.h"
#include "progression/FairyScript.h"
#include "progression/RewardedAdViewer.h"
#include "progression/panels/FairyVideoPanel.h"
#include "progression/panels/NoAdAvailablePanel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/FairyBonuses.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(FairyController);
DEFINE_TEMPLATE_FIELDS(FairyController, Singleton<FairyController>, fairyPrefab, rewardedAdViewer)

namespace {
constexpr float UPDATE_TIME = 0.5f;  // between two looks for bonuses that are over

// What a bonus changes for a while; none for a gift that is given at once.
float FairyBonuses::*EffectOf(FairyBonusID id) {
  // The pointer to member lets SetBonus read a default and write the active value through the same
  // choice. ActivateFairyPowerUp takes null as the sign of a gift given at once, so a new lasting
  // bonus needs a case here, or it would end in GiveAtOnce and change nothing.
  switch (id) {
    case FairyBonusID::IncreaseDamage:
      return &FairyBonuses::increseDamageBonus;
    case FairyBonusID::DecreaseCooldown:
      return &FairyBonuses::decreaseCooldownBonus;
    case FairyBonusID::IncreaseDamageCategory:
      return &FairyBonuses::increseDamageCategoryBonus;
    case FairyBonusID::DecreaseReviveTime:
      return &FairyBonuses::decreaseReviveTimeBonus;
    case FairyBonusID::CoinBossHit:
      return &FairyBonuses::coinBossHitBonus;
    default:
      return nullptr;
  }
}

void GiveAtOnce(const FairyBonusInfo& info, const Vec2& place) {
  const Ref<StageController> stage = StageController::instance();
  const int amount = CutToInt(info.magnitude);
  switch (info.fairyBonusID) {
    case FairyBonusID::Coins:
      stage->DropCoins(amount, place);
      break;
    case FairyBonusID::Diamonds:
    case FairyBonusID::DiamondsPlus:
      stage->DropDiamonds(amount, place, false);
      break;
    case FairyBonusID::Hearts:
      stage->DropHearts(amount, place, false);
      break;
    case FairyBonusID::PirateShip:
      // One ticket whatever the magnitude says; GetFairyBonusString announces "+1" to match.
      PlayerModel::instance()->AddGameTicket(1);
      break;
    // Lasting bonuses do not get here, because ActivateFairyPowerUp has sorted them out before.
    default:
      break;
  }
}
}  // namespace

void FairyController::OnFirstFrame() {
  // The bonuses are static and outlive this object, while activePowerUps starts empty. An effect
  // left over would have no end stored and would never be taken back.
  FairyBonuses::active = {};
  // One callback leads towards the gift; the three others all tell the player that there is no
  // video.
  rewardedAdViewer->Init(
      VideoTrigger::Fairy, [this] { VideoWatched(); }, [this] { NoVideo(); }, [this] { NoVideo(); },
      [this] { NoVideo(); }, nullptr);
  GameController::instance()->AppLeavingDelegate.Subscribe(this, &FairyController::PayBeforeLeaving);
  StartRoutine("SpawnFairies", SpawnFairies());
}

// Her visits.

Routine FairyController::SpawnFairies() {
  while (true) {
    // The pause is drawn anew for each round. State and level are looked at after it, so a visit
    // that is not possible then is dropped, not made up for.
    co_await Seconds(Random::Range(ServerVarsModel::minFairySeconds, ServerVarsModel::maxFairySeconds));
    const bool isOnStage = GameController::instance()->currentGameState == GameState::InGame;
    if (isOnStage && PlayerModel::instance()->level >= VNConst::LEVEL_UNLOCK_FAIRY) CreateAndMoveFairy();
  }
}

void FairyController::CreateAndMoveFairy() {
  const Vec2 half = GameController::instance()->mainCamera->HalfSize();
  // The copy does not start its flight from this corner: MoveInFairy reads the side and the width
  // of her circling from its x and then moves her.
  const Vec3 corner(Random::Chance(0.5) ? half.x : -half.x, half.y + 2, 0);
  World::Copy(fairyPrefab, corner)->Get<FairyScript>()->MoveInFairy();
  AnalyticsModel::LogFairyShown();
}

// Her gifts.

void FairyController::ActivateRandomFairyPowerUp(const Vec3& position) {
  const auto fairyPowerUp = DrawPowerUp();
  if (!fairyPowerUp) return;
  Log::Debug("fairyPowerUp:{}", ToName(fairyPowerUp->fairyBonusID));
  // The category is chosen before the gift is shown, because its text names it. A bonus already
  // running is not drawn again, so the category of one in force stays as it is.
  if (fairyPowerUp->fairyBonusID == FairyBonusID::IncreaseDamageCategory) {
    const auto categories = ValuesIn<WeaponCategory>();
    FairyBonuses::active.bonusCategory = Random::Pick(categories);
  }
  fairyPowerUp->movie ? OfferVideo(fairyPowerUp) : ActivateFairyPowerUp(fairyPowerUp, position);
}

// The one whose turn it is, or else the next that doesn't run already and asks for no unwanted video; after
// the last comes the first.
std::shared_ptr<FairyBonusInfo> FairyController::DrawPowerUp() const {
  const auto canBeHad = [&](const auto& info) {
    return !activePowerUps.contains(info->fairyBonusID) &&
           (!info->movie || GameModel::instance()->showVideoAdds);
  };
  const auto& gifts = FairyModel::instance()->allFairyInfo;
  // With chances of 0.5, 0.3 and 0.1, a draw of 0.6 passes the first sum and falls below the
  // second, 0.8. If the second gift can't be had the third is taken, since 0.6 is below 0.9 as
  // well. A draw of 0.95 lies above them all and gives nothing.
  const double drawn = Random::Range(0.0f, 1.0f);
  double sum = 0;
  for (const auto& info : gifts) {
    sum += info->chance;
    if (drawn < sum && canBeHad(info)) return info;
  }
  const auto first = std::ranges::find_if(gifts, canBeHad);
  // The sum now covers all chances, so the comparison tells a draw that hit a gift which can't be
  // had from one that hit none. Null also comes back when no gift can be had.
  return drawn < sum && first != gifts.end() ? *first : nullptr;
}

void FairyController::ActivateFairyPowerUp(std::shared_ptr<FairyBonusInfo> fairyPowerUp,
                                           const Vec3& position) {
  // The badge that counts down may be made before the end is stored, as it waits half a second
  // before it first asks for the time left.
  FairyNotificationScript::Show(*fairyPowerUp);
  if (EffectOf(fairyPowerUp->fairyBonusID)) {
    // A bonus granted again while it runs starts afresh instead of adding up: with 20 seconds left
    // and a duration of 60, it ends in 60.
    activePowerUps[fairyPowerUp->fairyBonusID] =
        DateTime::UtcNow() + TimeSpan::FromSeconds(fairyPowerUp->duration);
    SetBonus(fairyPowerUp->fairyBonusID, fairyPowerUp->magnitude);
  } else {
    GiveAtOnce(*fairyPowerUp, Vec2(position));
  }
}

void FairyController::OnFrame() {
  updateTimer += Clock::FrameTime();
  // Ends are looked for about twice a second, so a bonus can outlast its time by roughly that
  // much.
  if (updateTimer <= UPDATE_TIME) return;
  updateTimer = 0;
  // Works on a copy, because DeactivateFairyPowerUp erases from the map, which would invalidate
  // the iterator of a loop over the map itself.
  const auto running = activePowerUps;
  for (const auto& [id, end] : running) {
    if (end <= DateTime::UtcNow()) DeactivateFairyPowerUp(id);
  }
}

// The value without a bonus comes from a fresh FairyBonuses, so the defaults are kept in one
// place. No end is stored here: a bonus set directly through this method stays until it is set
// again or reset.
void FairyController::SetBonus(FairyBonusID id, std::optional<float> magnitude) {
  if (const auto effect = EffectOf(id))
    FairyBonuses::active.*effect = magnitude.value_or(FairyBonuses().*effect);
}

void FairyController::DeactivateFairyPowerUp(FairyBonusID id) {
  SetBonus(id, std::nullopt);
  activePowerUps.erase(id);
}

// Zero stands both for a bonus that isn't running and for one that is over but not yet removed by
// OnFrame, so callers need a single test.
TimeSpan FairyController::GetActivePowerUpTime(FairyBonusID id) const {
  const auto found = activePowerUps.find(id);
  return found == activePowerUps.end() ? TimeSpan()
                                       : std::max(found->second - DateTime::UtcNow(), TimeSpan());
}

std::string FairyController::GetFairyBonusString(const FairyBonusInfo& info) const {
  const float magnitude = info.magnitude;
  const std::string name = Localized("FAIRY_ID_" + ToName(info.fairyBonusID));
  const auto gift = [&](const char* things) { return "+" + Counted(magnitude, things); };
  // Takes a share, not a percentage: 0.25 is shown as 25.
  const auto percent = [](float share, const std::string& of) {
    return fmt::format("{}% {}", NumberText(share * 100), of);
  };
  switch (info.fairyBonusID) {
    case FairyBonusID::Coins:
      return gift("COINS");
    case FairyBonusID::Diamonds:
    case FairyBonusID::DiamondsPlus:
      return gift("DIAMONDS");
    case FairyBonusID::Hearts:
      return gift("HEARTS");
    case FairyBonusID::CoinBossHit:
      return fmt::format("+{} {}", NumberText(magnitude), name);
    case FairyBonusID::PirateShip:
      return "+1 " + Localized("FREE_BIRD_GAME");
    case FairyBonusID::IncreaseDamage:
    case FairyBonusID::DecreaseReviveTime:
      return percent(magnitude, name);
    // Shown as the reciprocal: a magnitude of 2 reads as 50 percent, one of 4 as 25.
    case FairyBonusID::DecreaseCooldown:
      return percent(1 / magnitude, name);
    case FairyBonusID::IncreaseDamageCategory:
      return percent(magnitude, VNTool::ReplaceStringInString(
                                    name, "[XXX]", Localized(ToName(FairyBonuses::Active().bonusCategory))));
  }
  return "";
}

// Gifts for a video.

void FairyController::OfferVideo(std::shared_ptr<FairyBonusInfo> fairyPowerUp) {
  // There is one offer at a time: a new one takes the place of the waiting gift and closes the
  // former panel.
  videoFairyPowerUp = fairyPowerUp;
  if (currentFairyAdPanelScript) currentFairyAdPanelScript->Destroy();
  const auto panel = PanelModel::Open<FairyVideoPanel>("FairyVideoPanel");
  panel->InitializePanel(fairyPowerUp);
  currentFairyAdPanelScript = panel;
  // Only its cross closes it: a tap too many must not cost the gift.
  panel->pressButtonDestroyPanel = false;
  panel->bigCloseButtonNeedToDestroyPanel = false;
  panel->yesButtonDelegate.Subscribe(this, [this](Ref<AlertPanelScript>) { ConfirmedViewAd(); });
  AnalyticsModel::LogFairyVideoShown();
}

// The yes button leads here both times. The first press shows the video; once VideoWatched has
// marked the panel, the next one grants the gift.
void FairyController::ConfirmedViewAd() {
  if (!currentFairyAdPanelScript) return;
  if (!currentFairyAdPanelScript->videoWatched) {
    rewardedAdViewer->ShowRewardedVideo();
    return;
  }
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  // The gift is taken out before it is granted, so a second call, such as the one on leaving the
  // app, can't grant it again.
  if (const auto gift = std::exchange(videoFairyPowerUp, nullptr)) {
    ActivateFairyPowerUp(gift, {0, stage ? stage->FloorHeight() : 0, 0});
  }
  currentFairyAdPanelScript->Destroy();
}

void FairyController::VideoWatched() {
  if (currentFairyAdPanelScript) {
    // The gift is not granted yet; the marked panel stays open until the player presses yes or
    // leaves.
    currentFairyAdPanelScript->ShowCloseButton(false);
    currentFairyAdPanelScript->SetVideoWatched();
  }
  AnalyticsModel::LogFairyVideoAccepted();
}

// The player may not come back to collect what he has watched the video for.
void FairyController::PayBeforeLeaving() {
  if (!currentFairyAdPanelScript || !currentFairyAdPanelScript->videoWatched) return;
  // The order matters: this may drop coins or diamonds on the stage, and the next call then pays
  // out what lies there.
  ConfirmedViewAd();
  StageController::instance()->PayAllDroppedItems();
}

void FairyController::NoVideo() {
  // The offer and its gift stay as they are, so the player can try again from the panel.
  PanelModel::Open<NoAdAvailablePanel>("NoAdAvailablePanel");
}
