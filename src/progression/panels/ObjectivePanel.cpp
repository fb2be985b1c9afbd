/*
 * Builds a card for each current objective that is not Done, and keeps the cards, the purse and
 * the overall progress up to date. The first frame subscribes to the events, fills the texts and
 * copies the card template to the spots. A click goes from the card to ClickedOn, which collects
 * or pays through ObjectiveController, starts the exchange of that card and refreshes the others.
 * All of this shares the containers vector: its index is the spot, and null means that no card
 * stands there.
 */
#include "progression/panels/ObjectivePanel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "progression/ObjectiveController.h"
#include "progression/ObjectiveLook.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(ObjectivePanel);
REGISTER_COMPONENT(ObjectiveContainer);
DEFINE_TEMPLATE_FIELDS(ObjectiveContainer, Component, skipCollectButton, skipCollectBG, categoryIcon, title,
                       description, currentProgress, totalProgress, rewardIcon1, rewardIcon2, rewardAmout1,
                       rewardAmout2, skipIcon, skipAmount, skipText, collectText)

namespace {
const char* IconOf(ObjectiveCategory category) {
  switch (category) {
    case ObjectiveCategory::BossKill:
    case ObjectiveCategory::WeaponKill:
    case ObjectiveCategory::WeaponCategoryKill:
      return "BossKill";
    case ObjectiveCategory::CrownKill:
      return "CrownKill";
    case ObjectiveCategory::MultiplierYouJoin:
    case ObjectiveCategory::MultiplierTheyJoin:
      return "Multiplayer";
    case ObjectiveCategory::BirdSpin:
    case ObjectiveCategory::BirdSecondSpin:
      return "BirdSpin";
    case ObjectiveCategory::Money:
      return "Money";
    case ObjectiveCategory::BossWakeUp:
      return "BossWakeUp";
    case ObjectiveCategory::Stage:
    case ObjectiveCategory::Map:
      return "Stage_Map";
    case ObjectiveCategory::Weapon:
      return "weapon";
    case ObjectiveCategory::WeaponCustomization:
      return "weaponCustomization";
    case ObjectiveCategory::BossCustomization:
      return "bossCustomization";
    case ObjectiveCategory::WeaponUpgrade:
      return "weaponUpgrade";
    case ObjectiveCategory::Level:
      return "LevelBoss";
  }
  // Reached by a category without a case above. The exception would leave InitContainer before the
  // card has its texts, so a new category needs a case here.
  throw std::invalid_argument("no such objective category");
}
}  // namespace

void ObjectivePanel::OnFirstFrame() {
  AlertPanelScript::OnFirstFrame();
  const Ref<GameController> game = GameController::instance();
  const Ref<PlayerModel> player = PlayerModel::instance();
  game->UpdateObjectivePanel.Subscribe(this, &ObjectivePanel::UpdateAllContainers);
  game->GoldUpdatedDelegate.Subscribe(this,
                                      [this](int total, int) { coinText->SetText(std::to_string(total)); });
  game->DiamondUpdatedDelegate.Subscribe(
      this, [this](int total, int) { diamondText->SetText(std::to_string(total)); });
  // The events above tell only of later changes, so the first amounts come straight from the
  // player.
  coinText->SetText(std::to_string(player->gold));
  diamondText->SetText(std::to_string(player->diamonds));
  ShowLocalized(titleText, "OBJECTIVE_TITLE");
  UpdateProgressBar();
  CreateAllContainers();
}

void ObjectivePanel::Destroy() {
  // The HUD hears of the closing here, before the base class takes the panel down.
  HUD::instance()->ObjectivePanelClosed();
  AlertPanelScript::Destroy();
}

void ObjectivePanel::UpdateProgressBar() {
  const Ref<ObjectiveModel> model = ObjectiveModel::instance();
  totalText->SetText("/ " + std::to_string(model->totalObjectives));
  completeText->SetText(std::to_string(model->GetTotalComplete()) + " ");
  // The bar grows by its width, not its scale: a progress of 0.25 with the default totalWidth of
  // 880 gives 220.
  progressBar->dimensions.x = model->GetGlobleProgress() * totalWidth;
}

// The cards.

void ObjectivePanel::CreateAllContainers() {
  // One place for each spot, null until a card is made. Replace and CreateContainer index into it,
  // so it must have its size first.
  containers.resize(spots.size());
  size_t spot = 0;
  for (const auto& objective : ObjectiveModel::instance()->GetCurrentObjective()) {
    // The spot advances only when a card was made, so a Done objective leaves no gap: if the first
    // of three is Done, the second takes spot 0.
    if (CreateContainer(spot, objective)) ++spot;
  }
}

// False: there is nothing to show.
bool ObjectivePanel::CreateContainer(size_t iSpot, const ObjectiveModel::Objective& iInfo) {
  if (iInfo->objectiveID == ObjectiveID::Done) return false;
  const Ref<SceneObject> card = World::Copy(objectiveContainerPrefab, spots.at(iSpot)->Position());
  card->SetParent(object);
  card->SetLocalScale(Vec3(1));
  containers.at(iSpot) = card->Get<ObjectiveContainer>();
  containers[iSpot]->InitContainer(iInfo, this);
  return true;
}

void ObjectivePanel::UpdateAllContainers() {
  for (const auto& container : containers) {
    // A place is null where no objective was left, or while Replace waits to fill it.
    if (container) container->UpdateProgress();
  }
}

// Handles the click on a card. Collecting and skipping both end with a new objective, so they
// share all the steps but the analytics event, which is for completed ones.
void ObjectivePanel::ClickedOn(ObjectiveModel::Objective iInfo) {
  AudioController::instance()->PlayUISound(SoundEnum::soundGetItem, 1);
  const Ref<ObjectiveController> objectives = ObjectiveController::instance();
  // Read before the objective is collected, because the last line still needs to know how it stood
  // at the click.
  const bool isComplete = iInfo->isCollectable();
  // When neither collecting nor paying succeeds, nothing is replaced and the card stays as it is.
  if (!(isComplete ? objectives->CollectObjective(iInfo) : objectives->PayToSkipObjective(iInfo))) return;
  const Ref<ObjectiveModel> model = ObjectiveModel::instance();
  // newestObjective counts from 1: a value of 3 picks the entry at index 2.
  const auto next = model->GetCurrentObjective().at(static_cast<size_t>(model->newestObjective - 1));
  for (size_t spot = 0; spot < containers.size(); ++spot) {
    if (containers[spot] && containers[spot]->objInfo == iInfo) StartRoutine("Replace", Replace(spot, next));
  }
  UpdateAllContainers();  // the reward may count towards the others
  UpdateProgressBar();
  if (isComplete) AnalyticsModel::NewObjectiveCompletedEvent(model->GetTotalComplete());
}

// The other cards stay where the finger expects them.
Routine ObjectivePanel::Replace(size_t spot, ObjectiveModel::Objective next) {
  // The place is emptied in the same step as the card is destroyed, so an UpdateAllContainers
  // during the wait finds null and not a dead card.
  World::Destroy(std::exchange(containers[spot], nullptr)->object);
  co_await Seconds(newContainerTime);
  // If the next objective is Done, no card is made and the spot remains empty.
  CreateContainer(spot, next);
}

// One card.

void ObjectiveContainer::InitContainer(ObjectiveModel::Objective iInfo, Ref<ObjectivePanel> iPanel) {
  // objInfo and panel come first: the texts, UpdateProgress and the button handler all read them.
  objInfo = iInfo;
  panel = iPanel;
  OnClick(skipCollectButton, this, &ObjectiveContainer::ButtonHandler);
  categoryIcon->SetSprite(IconOf(objInfo->objectiveCategory));
  ShowText(title, ObjectiveTitle(*objInfo));
  ShowText(description, ObjectiveDescription(*objInfo));
  ShowLocalized(skipText, "SKIP");
  ShowLocalized(collectText, "COLLECT");
  skipAmount->SetText(std::to_string(objInfo->skipDiamond));
  totalProgress->SetText("/ " + std::to_string(objInfo->totalProgress));
  ShowObjectiveRewards(*objInfo, {rewardIcon1, rewardAmout1}, {rewardIcon2, rewardAmout2});
  UpdateProgress();
}

void ObjectiveContainer::UpdateProgress() {
  // Switches the one button between its two uses. A collectable objective shows the collect text;
  // otherwise the skip text and its icon appear.
  const bool isComplete = objInfo->isCollectable();
  currentProgress->SetText(std::to_string(objInfo->currentProgress) + " ");
  collectText->object->SetActive(isComplete);
  skipText->object->SetActive(!isComplete);
  skipIcon->SetActive(!isComplete);
  skipCollectBG->SetSprite(isComplete ? "objectivePanelSkipButton" : "hudYesButton");
}

void ObjectiveContainer::ButtonHandler() {
  panel->ClickedOn(objInfo);
}
