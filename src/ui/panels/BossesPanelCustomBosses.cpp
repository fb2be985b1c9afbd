// The player's own bosses in the boss tab: one for each map that he has beaten, each with a look, a name and
// a voice.
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/LocalizationModel.h"
#include "core/VNTool.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/panels/BossesPanel.h"
#include "ui/panels/CustomBossesItem.h"

// Adds whole rows until there are more slots than bosses, which leaves room for the next one to
// earn. With 3 bosses, 3 slots are not enough and a second row makes 6. With none, one row is
// made, its first slot is hidden and the note about the first map shows instead.
void BossesPanel::InitializeCustomBossList() {
  const size_t count = static_cast<size_t>(BossModel::instance()->GetCustomBossCount());
  while (allCustomItems.size() <= count) AddCustomBossRow();
  if (count > 0) return;
  allCustomItems.front()->Hide();
  map1Note->object->SetActive(true);
  LocalizeStrings(LocalizationModel::instance()->currentLanguage);
}

void BossesPanel::AddCustomBossRow() {
  const Ref<CustomBossesContainer> row =
      World::Copy(Templates::Load("Prefabs/HUD/BossesPanelCustomContainer"))->Get<CustomBossesContainer>();
  for (const Ref<CustomBossesItem>& slot : {row->item1, row->item2, row->item3}) {
    // Before the push, the size is this slot's own index, counted on from row to row. The push has
    // to precede SetCustomBossState, which looks the slot up by that index.
    slot->Init(static_cast<int>(allCustomItems.size()));
    allCustomItems.push_back(slot);
    SetCustomBossState(allCustomItems.size() - 1);
  }
  GetScrollList(Category::NewBoss)->Add(row->object->Get<ScrollItem>());
}

// The next one to earn shows too, with a lock.
void BossesPanel::SetCustomBossState(size_t slot) {
  const Ref<CustomBossesItem>& item = allCustomItems[slot];
  const size_t count = static_cast<size_t>(BossModel::instance()->GetCustomBossCount());
  // With 4 bosses, slots 0 to 3 are unlocked, slot 4 shows the lock and slot 5 is hidden. Once the
  // count reaches the maximum, no slot shows a lock.
  if (slot < count) {
    item->Unlock();
  } else if (slot == count && slot < BossController::MAX_CUSTOM_BOSSES) {
    item->Lock();
  } else {
    item->Hide();
  }
}

void BossesPanel::AddCustomBossItem() {
  map1Note->object->SetActive(false);
  const size_t count = static_cast<size_t>(BossModel::instance()->GetCustomBossCount());
  if (isInit) {
    // Relies on the model having counted the new boss already: his slot is count - 1, and the one
    // to lock is count. Going from 2 to 3 bosses with one row, slot 2 is unlocked and, as there is
    // no slot 3, a new row is added, which sets its own states.
    SetCustomBossState(count - 1);
    count < allCustomItems.size() ? SetCustomBossState(count) : AddCustomBossRow();
  } else {
    Init();
  }
  allCustomItems[count - 1]->NewIcon(true);
}

void BossesPanel::ClickOnCustom(int iIndex) {
  PlayClick();
  const auto chosen = BossModel::instance()->GetCustomBoss(iIndex);
  // No boss at this index means a slot not earned yet. The message counts maps from 1, so slot 2
  // names map 3.
  if (!chosen) {
    NotificationModel::instance()->CreateNotification(
        VNTool::Format(Localized("BEAT_BOSSES_ON_MAP"), iIndex + 1));
    return;
  }
  if (currentCustomSelector) currentCustomSelector->Selector(false);
  currentCustomSelector = allCustomItems[static_cast<size_t>(iIndex)];
  currentCustomSelector->Selector(true);
  currentCustomSelector->NewIcon(false);
  currentCustomBoss = chosen;
  currentCustomBossIndex = iIndex;
  UpdateAllSelectors(*chosen);
  voiceNumber->SetText(std::to_string(ToInt(chosen->bossVoiceID)));
  nameInput->SetText(chosen->ShownName());
  if (const auto boss = BossController::instance()->GetLocalBoss())
    boss->LoadCustomBossCustomization(iIndex + 1);
  BossModel::instance()->lastBossInfo = chosen;
  MoveCustomizationPanel(true);
  ShowCustomizationTabs(true);
}

void BossesPanel::ResetCustomBoss() {
  if (currentCustomSelector) currentCustomSelector->Selector(false);
  currentCustomSelector = nullptr;
  currentCustomBoss = nullptr;
  currentCustomBossIndex = -1;
  // The boss is cleared before this call, so the handler neither puts a worn look back nor saves
  // sheets for him.
  if (isInit && currentTabButton != tabButtons.front()) TabButtonHandler(tabButtons.front());
}

void BossesPanel::SaveSheets() {
  // Needs a chosen boss, which the callers check first, because the sheet's number is made from
  // his index.
  for (const BossSizeLWF size : {BossSizeLWF::Tiny, BossSizeLWF::Small, BossSizeLWF::Normal}) {
    BossSheets::SaveCustomLWFSheet(currentCustomBossIndex + 1, true, size);
  }
}

void BossesPanel::NameChangeHandler(Ref<TextInput> iInput) {
  if (!currentCustomBoss) return;
  BossModel::instance()->SetCustomName(currentCustomBossIndex, iInput->Text());
  currentCustomSelector->UpdateName(iInput->Text());
  if (const auto boss = BossController::instance()->GetLocalBoss()) boss->CurrentBossInfoSetDelegate();
}

void BossesPanel::VoiceButtonClicked(Ref<Button>) {
  if (!currentCustomBoss) return;
  const int voiceCount = static_cast<int>(ValuesIn<BossVoiceID>().size());
  // Voices count from 1, and the remainder leads from the last back to the first: with 5 voices, 4
  // gives 5 and 5 gives 1.
  const int next = ToInt(currentCustomBoss->bossVoiceID) % voiceCount + 1;
  BossModel::instance()->SetCustomVoice(currentCustomBossIndex, next);
  voiceNumber->SetText(std::to_string(next));
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  boss->SetBossVoice(static_cast<BossVoiceID>(next));
  boss->PlaySound(BossSound::Ah);
}
