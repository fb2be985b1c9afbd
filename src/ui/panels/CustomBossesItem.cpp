/*
 * Shows one of the player's own bosses as hidden, locked behind a dimmed icon, or unlocked with
 * his animated figure. Init has to come first, since the name, the sheet and the click all go by
 * indexNumber. Unlock, Lock and Hide then set the state, which ShowName and UpdateLWF read to
 * decide what to show.
 */
#include "ui/panels/CustomBossesItem.h"

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "progression/CrownBossController.h"
#include "stages/framework/BossBattleController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/panels/BossesPanel.h"

REGISTER_COMPONENT(CustomBossesItem);
REGISTER_COMPONENT(CustomBossesContainer);

void CustomBossesItem::OnFirstFrame() {
  selectButton->Clicked.Subscribe(this, &CustomBossesItem::SelectedButtonClicked);
}

void CustomBossesItem::Init(int iIndex) {
  // An index past the limit is ignored, and indexNumber keeps its value of -1.
  if (iIndex >= BossController::MAX_CUSTOM_BOSSES) return;
  indexNumber = iIndex;
}

// Each has a sheet of his own, which is large: nobody needs one before he is there.
void CustomBossesItem::SetUpLWF() {
  // The folder is appended to, so a second run would turn "2/" into "2/2/"; lwfSet prevents that
  // however often Unlock is called.
  if (lwfSet) return;
  lwfSet = true;
  lwf->animationTextureFolder += std::to_string(indexNumber) + "/";
  lwf->Initialize();
  lwf->SetDefaultAnimation(BossAnimations::Stand);
  lwf->PlayDefaultAnimation();
}

void CustomBossesItem::Unlock() {
  object->SetActive(true);
  state = CustomBossState::Unlocked;
  if (lwf) {
    SetUpLWF();
    lwf->object->SetActive(true);
    // This has to follow the state change and the activation above: UpdateLWF does nothing unless
    // the boss is unlocked and his figure is active.
    UpdateLWF();
  }
  mainIcon->color.a = 1;
  mainIcon->object->SetActive(false);
  Selector(false);
  lockIcon->SetActive(false);
  ShowName();
}

void CustomBossesItem::Lock() {
  object->SetActive(true);
  state = CustomBossState::Locked;
  if (lwf) lwf->object->SetActive(false);
  mainIcon->object->SetActive(true);
  mainIcon->color.a = 0.5f;
  Selector(false);
  lockIcon->SetActive(true);
  ShowName();
}

void CustomBossesItem::Hide() {
  state = CustomBossState::Hidden;
  object->SetActive(false);
}

// Whoever beats the map gets him.
void CustomBossesItem::ShowName() {
  if (state == CustomBossState::Unlocked) {
    UpdateName(BossModel::instance()->GetCustomBoss(indexNumber)->ShownName());
  } else if (state == CustomBossState::Locked) {
    ShowText(itemName, VNTool::Format(Localized("MAP_NUMBER"), indexNumber + 1));
  }
}

void CustomBossesItem::UpdateName(const std::string& iName) {
  ShowText(itemName, AsTyped(iName));
}

void CustomBossesItem::UpdateLWF() {
  if (state == CustomBossState::Unlocked && lwf && lwf->IsActive()) lwf->SetCustomBossSheet(indexNumber + 1);
}

void CustomBossesItem::SelectedButtonClicked(Ref<Button>) {
  // During a boss battle or a crown battle the tap only brings up a notice. Otherwise the panel
  // gets the index and decides what follows.
  if (BossBattleController::IsDoingBattleSequence() || CrownBossController::instance()->isCrownBattle) {
    NotificationModel::instance()->CreateNotification("CUSTOMIZATION_LOCKED_BOSS_BATTLE");
  } else {
    BossesPanel::instance()->ClickOnCustom(indexNumber);
  }
}
