/*
 * Fills the panel of one stage and keeps it in step with the chosen boss. InitializePanel wires
 * the buttons, sets up the heads and picks a boss. That first choice and later taps go through
 * SelectBoss, which sets panelBoss, shows state and rewards through ShowState and refills the
 * texts through UpdateLanguage. panelBoss can be null, so it is tested before the methods that
 * need it go on. From here the player moves on to the battle or to the weapons that are asked for.
 */
#include "stages/map/MapBuildingInfoPanelScript.h"

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/AudioController.h"
#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "platform/objects/Placing.h"
#include "progression/AnalyticsModel.h"
#include "server/AccountModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageNumbers.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/RewardLook.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

REGISTER_COMPONENT(MapBuildingInfoPanelScript);
REGISTER_COMPONENT(MapPanelBoss);
REGISTER_COMPONENT(MapPanelReward);
DEFINE_TEMPLATE_FIELDS(MapBuildingInfoPanelScript, AlertPanelScript, bossText, bossDescriptionText, stageIcon,
                       selectedBossBG, selectedBossArrow, playButtonText, lockedPlayButtonText, playButton,
                       playButtonBattle, lockedPlayButton, bosses, launchMainMenuButton, launchMainMenuSprite,
                       requirementsText, requirementString, requirementImageWeapon, requirementImageHUD,
                       checkedRequirementsSprite, uncheckedRequiremntsSprite, rewardsText, rewards)

namespace {
constexpr const char* BLACK = "^C000000ff";
constexpr const char* GREEN = "^C1a7415ff";
constexpr float ARROW_TIME = 0.15f;

// An empty name marks a reward without a HUD picture, such as a weapon part; MapPanelReward::Show
// then hides that image.
const char* IconOf(BossRewardType type) {
  switch (type) {
    case BossRewardType::Diamonds:
      return DIAMONDS.icon;
    case BossRewardType::Coins:
      return COINS.icon;
    case BossRewardType::Hearts:
      return HEARTS.icon;
    case BossRewardType::BossTrophy:
      return TROPHY.icon;
    default:
      return "";
  }
}
}  // namespace

void MapBuildingInfoPanelScript::InitializePanel(const Vec3&, StageID stage, BossID selectedBoss) {
  panelStage = stage;
  OnClick(playButton, this, &MapBuildingInfoPanelScript::PlayButtonPressed);
  if (ServerVarsModel::instance()->canDoWeaponButton) {
    OnClick(launchMainMenuButton, this, &MapBuildingInfoPanelScript::LaunchMainMenuButtonHandler);
  } else {
    launchMainMenuButton->object->SetActive(false);
  }
  stageIcon->SetSprite("StageIcon" + ToName(OriginalStage(stage)));

  // Without a wish it is the first boss who waits for his battle, or else the last one beaten.
  size_t chosen = 0;
  bool isChosen = false;
  const StageInfo* row = StageModel::instance()->GetStageInfo(stage);
  const auto heads = SpriteCollection::Load(fmt::format("Map{}HeadCollection", ToInt(MapOfStage(stage))));
  // Ends with the shorter of the two lists, and does nothing for a stage without a row.
  for (size_t i = 0; row && i < std::min(row->bosses.size(), bosses.size()); ++i) {
    const BossID boss = row->bosses[i];
    // The slot is captured by value, so each button keeps its own after the loop has moved on.
    bosses[i]->bossButton->Clicked.Subscribe(this, [this, i](Ref<Button>) { SelectBoss(i); });
    bosses[i]->bossHead->SetSprite(heads, ToName(boss));
    const BossState state = BossModel::instance()->GetBossState(boss);
    bosses[i]->bossRed->SetActive(state == BossState::Unlocked);
    bosses[i]->bossLock->SetActive(state == BossState::Locked);
    const bool isWished = boss == selectedBoss;
    const bool isNext = selectedBoss == BossID::None && state == BossState::Unlocked;
    const bool isBeaten = selectedBoss == BossID::None && state == BossState::Defeated;
    // A beaten boss only moves the choice along, while a wished or unlocked one also fixes it.
    // Without a wish, Defeated, Defeated, Locked gives slot 1; Defeated, Unlocked, Defeated gives
    // slot 1 too, because the third can no longer move it. If nothing matches, slot 0 remains.
    if (!isChosen && (isWished || isNext || isBeaten)) chosen = i;
    isChosen |= isWished || isNext;
  }
  SelectBoss(chosen);
  // arrowMovetime is still 0 in this first SelectBoss, and the arrow is put straight into place.
  // Only afterwards does it get the 0.15 seconds in which it glides at later taps.
  SetLocalX(selectedBossArrow, bosses[chosen]->object->LocalPosition().x);
  arrowMovetime = ARROW_TIME;
}

void MapBuildingInfoPanelScript::SelectBoss(size_t slot) {
  PlayClick();
  const float x = bosses[slot]->object->LocalPosition().x;
  SetLocalX(selectedBossBG, x);
  const Vec3 arrow = selectedBossArrow->LocalPosition();
  Tween::MoveTo(selectedBossArrow, {x, arrow.y, arrow.z}, {arrowMovetime});
  const StageInfo* row = StageModel::instance()->GetStageInfo(panelStage);
  // Without a row there is no boss: ShowState is skipped and UpdateLanguage stops after the texts
  // that don't depend on him.
  panelBoss = row ? BossModel::instance()->GetBossInfo(row->bosses[slot]) : nullptr;
  if (panelBoss) ShowState();
  // Needed even though the language is the same, because most of the texts depend on the boss just
  // chosen.
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

void MapBuildingInfoPanelScript::ShowState() {
  const BossState state = panelBoss->bossState;
  // A beaten boss can be played again, so only Locked swaps the play button for the locked one.
  // The battle look is kept for Unlocked.
  const bool canPlay = state != BossState::Locked;
  playButton->object->SetActive(canPlay);
  lockedPlayButton->SetActive(!canPlay);
  playButtonBattle->SetActive(state == BossState::Unlocked);
  checkedRequirementsSprite->SetActive(canPlay);
  uncheckedRequiremntsSprite->SetActive(!canPlay);
  const bool isDefeated = state == BossState::Defeated;
  // The list must hold at least three entries, matching the three pairs of type and count in
  // BossInfo.
  rewards[0]->Show(panelBoss->rewardType1, panelBoss->rewardCount1, panelBoss->rewardID1, isDefeated);
  rewards[1]->Show(panelBoss->rewardType2, panelBoss->rewardCount2, panelBoss->rewardID2, isDefeated);
  rewards[2]->Show(panelBoss->rewardType3, panelBoss->rewardCount3, panelBoss->rewardID3, isDefeated);
  // The first reward decides for the whole box. With the box at x = 120 the requirements stand at
  // -120, and without rewards at 0.
  const bool pays = panelBoss->rewardType1 != BossRewardType::None;
  const Ref<SceneObject> rewardBox = rewardsText->object->Parent();
  rewardBox->SetActive(pays);
  // The box of the requirements stands opposite, or alone in the middle.
  SetLocalX(requirementsText->object->Parent(), pays ? -rewardBox->LocalPosition().x : 0);
}

void MapPanelReward::Show(BossRewardType type, int count, WeaponPartID part, bool isCollected) {
  const std::string icon = IconOf(type);
  // Both images are given a sprite, but only the one that fits the type is active. For None both
  // are off and the count is blank.
  rewardImageHUD->object->SetActive(!icon.empty());
  rewardImageHUD->SetSprite(icon);
  rewardImageWeaponPart->object->SetActive(type == BossRewardType::WeaponPart);
  rewardImageWeaponPart->SetSprite("weaponPart" + ToName(part));
  rewardText->SetText(type == BossRewardType::None ? "" : std::to_string(count));
  rewardCollected->SetActive(isCollected);
}

// What he asks for.

void MapBuildingInfoPanelScript::ShowRequirement(const std::string& text, const std::string& weaponIcon,
                                                 const std::string& hudIcon) {
  // An empty name switches its image off, so a caller names the one picture it wants, or none.
  ShowText(requirementString, text);
  requirementImageWeapon->object->SetActive(!weaponIcon.empty());
  requirementImageHUD->object->SetActive(!hudIcon.empty());
  requirementImageWeapon->SetSprite(weaponIcon);
  requirementImageHUD->SetSprite(hudIcon);
}

std::string MapBuildingInfoPanelScript::Owned(int owned) const {
  // Owning 3 where 10 are asked for puts "3/10" into the localized text. The leading space is
  // there because this is appended to a sentence.
  return " (" + VNTool::Format(Localized("OWNED"), fmt::format("{}/{}", owned, panelBoss->unlockCount)) + ")";
}

void MapBuildingInfoPanelScript::SetUpBossRequirement() {
  // The name switches back to black at its end, so that the rest of the sentence isn't green as
  // well.
  const std::string boss = GREEN + Localized(ToName(panelBoss->bossID)) + BLACK;
  const std::string& id = panelBoss->unlockID;
  const int count = panelBoss->unlockCount;
  // Replaces the given marks in their order and the boss's mark, [YYY], last.
  const auto sentence = [&](const char* key,
                            std::initializer_list<std::pair<const char*, std::string>> parts) {
    std::string text = BLACK + Localized(key);
    for (const auto& [mark, part] : parts) text = VNTool::ReplaceStringInString(text, mark, part);
    return VNTool::ReplaceStringInString(text, "[YYY]", boss);
  };
  // Shared by the requirements that count things: with an unlockCount of 5, [ZZZ] becomes 5 and
  // [XXX] the kind of thing.
  const auto own = [&](const std::string& what) {
    return sentence("BOSS_REQUIREMENT_OWN_MULT", {{"[ZZZ]", std::to_string(count)}, {"[XXX]", what}});
  };
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  bool isAboutWeapons = false;
  switch (panelBoss->unlockRequirement) {
    case BossUnlockRequirement::None:
      ShowRequirement(BLACK + Localized("NO_REQUIREMENT"), "", "");
      break;
    case BossUnlockRequirement::Weapon:
      isAboutWeapons = true;
      ShowRequirement(sentence("BOSS_REQUIREMENT_OWN", {{"[XXX]", Localized(id + "_WEAPON")}}),
                      "weaponIcon" + id, "");
      break;
    case BossUnlockRequirement::WeaponCount:
      isAboutWeapons = true;
      ShowRequirement(own(Localized("WEAPONS2")) + Owned(weapons->numUnlockedWeapon), "weaponIconDefault",
                      "");
      break;
    case BossUnlockRequirement::WeaponCategoryCount: {
      isAboutWeapons = true;
      // If the ID names no category, the sentence appears without the owned count.
      const auto category = TryFromName<WeaponCategory>(id);
      ShowRequirement(own(Localized(id + "_CATEGORY_WEAPONS")) +
                          (category ? Owned(weapons->GetWeaponCategoryCount(*category)) : ""),
                      "", "weaponCategory" + id + "Icon");
      break;
    }
    case BossUnlockRequirement::Level:
      // Here unlockCount is the level to reach, not a number of things to own.
      ShowRequirement(sentence("BOSS_REQUIREMENT_LEVEL", {{"[XXX]", std::to_string(count)}}), "",
                      "levelUpPanelTopIcon");
      break;
    case BossUnlockRequirement::BossTrophy:
      ShowRequirement(own(Localized("BOSS_TROPHIES")), "", TROPHY.icon);
      break;
  }
  // Shown only if the requirement is about weapons and the menu can be opened on the map.
  launchMainMenuSprite->SetActive(isAboutWeapons && HUD::MenuOpensOnMap());
}

void MapBuildingInfoPanelScript::UpdateLanguage(Language) {
  for (const auto& boss : bosses) {
    LocalizationModel::instance()->SetFontSpecial_FightText(boss->bossFightText, false);
    boss->bossFightText->SetText(Localized("FIGHT"));
  }
  SetTitle(ToName(panelStage));
  SetDescription(ToName(panelStage) + "_DESCRIPTION");
  ShowLocalized(requirementsText, "REQUIREMENTS");
  // The texts above need only the stage; those below read the boss.
  if (!panelBoss) return;
  const std::string name = ToName(panelBoss->bossID);
  const bool isDefeated = panelBoss->bossState == BossState::Defeated;
  ShowLocalized(bossText, name);
  ShowLocalized(bossDescriptionText, name + "_DESCRIPTION");
  ShowLocalized(rewardsText, isDefeated ? "REWARDS_COLLECTED" : "REWARDS");
  ShowLocalized(playButtonText, isDefeated ? "PLAY" : "BATTLE");
  ShowLocalized(lockedPlayButtonText, "LOCKED");
  SetUpBossRequirement();
}

// Where the buttons lead.

void MapBuildingInfoPanelScript::PlayButtonPressed() {
  AudioController::instance()->PlayUISound(SoundEnum::soundGetItem, 1);
  if (!panelBoss) return;
  // Switched off before loading begins, so that a second press can't start it again.
  playButton->SetEnabled(false);
  // Stage and boss are copied because the panel is destroyed before the stage is loaded. The panel
  // itself is tested, as it may be gone by the time this runs.
  HUD::instance()->ShowLoadingScreen([panel = Ref(this), stage = panelStage, boss = panelBoss->bossID] {
    if (panel) panel->Destroy();
    StageController::instance()->LoadStage(stage, [boss](bool isLoaded) {
      // The boss is spawned only once his stage stands; after a failed load nothing is spawned or
      // logged.
      if (!isLoaded) return;
      BossController::instance()->SpawnBoss(boss, AccountModel::instance()->loginName, Vec3(0),
                                            BossScript::DEFAULT_MAX_HP, 0);
      AnalyticsModel::LogFirstMapBossSpawned();
    });
  });
}

void MapBuildingInfoPanelScript::LaunchMainMenuButtonHandler() {
  HUD::instance()->MapMenuButtonClicked();
  // Reads panelBoss, so it comes before this panel is closed.
  ShowNeededWeapons();
  CloseButtonClicked();
}

void MapBuildingInfoPanelScript::ShowNeededWeapons() {
  const Ref<WeaponPanel> panel = HUD::instance()->weaponsPanel->Get<WeaponPanel>();
  if (!panel || !panelBoss) return;
  // Keeps its zero value if the requirement names neither a weapon nor a category, or if the name
  // isn't recognised.
  WeaponCategory category{};
  std::optional<WeaponID> weapon;
  if (panelBoss->unlockRequirement == BossUnlockRequirement::Weapon) {
    weapon = TryFromName<WeaponID>(panelBoss->unlockID);
    const WeaponInfo* info = weapon ? WeaponModel::instance()->GetWeaponInfo(*weapon) : nullptr;
    if (info) category = info->weaponCategory;
  } else if (panelBoss->unlockRequirement == BossUnlockRequirement::WeaponCategoryCount) {
    category = TryFromName<WeaponCategory>(panelBoss->unlockID).value_or(category);
  }
  // The category's number picks both the tab and the list, so both must be in the order of the
  // enum. A number beyond the lists makes at() throw.
  panel->weaponCategoriesGroup->SetSelectedIndex(ToInt(category));
  const Ref<ScrollList> list = panel->weaponScrollLists.at(static_cast<size_t>(ToInt(category)));
  for (const auto& cell : list->object->GetAllBelow<WeaponPanelItem>(true)) {
    if (cell->weapon == weapon) list->ScrollToItem(list->IndexOf(cell->object->GetAbove<ScrollItem>()));
  }
}
