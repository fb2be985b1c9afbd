/*
 * Fills the player's profile once, in OnCreate, from the account, player, map, weapon and boss
 * models. Only the Facebook part changes while the panel is open: ShowFacebook is called again
 * when linking or unlinking reports back. Buttons that lead to creating or editing an account open
 * the login panel and destroy this one.
 */
#include "ui/panels/PlayerInfoPanel.h"

#include "boss/BossController.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "server/AccountModel.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FacebookLinking.h"
#include "stages/framework/MapModel.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(PlayerInfoPanel);
DEFINE_TEMPLATE_FIELDS(PlayerInfoPanel, PanelScript, bigCloseButton, playerAccountInfo, playerNameText,
                       playerEmailText, facebookIcon, createAccountButton, editAccountButton, facebookButton,
                       createAccountLabel, editAccountLabel, facebookText, levelText, xpText, xpBarSprite,
                       bossKillsLabel, bossKillsText, bonusEarnRateLabel, bonusEarnRateText,
                       mapsUnlockedLabel, mapsUnlockedText, weaponsUnlockedLabel, weaponsUnlockedText,
                       bossSprite)

namespace {
// In long-winded languages the text is made smaller first.
void ShowLabel(const Ref<TextMesh>& label, const std::string& key, float height,
               std::initializer_list<Language> longOnes) {
  // The height matters only for the languages listed; in others the label keeps its size.
  if (std::ranges::count(longOnes, LocalizationModel::instance()->currentLanguage))
    VNTool::BoundText(label, height);
  ShowLocalized(label, key);
}

std::string OutOf(int part, int all) {
  return std::to_string(part) + "/" + std::to_string(all);
}
}  // namespace

void PlayerInfoPanel::OnCreate() {
  OnClick(bigCloseButton, this, &PlayerInfoPanel::CloseButtonClicked);
  createAccountButton->Clicked.Subscribe(
      this, [this](Ref<Button>) { OpenAccountPanel(LoginPanelMode::CreateAccount); });
  editAccountButton->Clicked.Subscribe(
      this, [this](Ref<Button>) { OpenAccountPanel(LoginPanelMode::EditAccount); });
  OnClick(facebookButton, this, &PlayerInfoPanel::FacebookButtonClicked);
  PanelScript::OnCreate();
  ShowAccount();
  ShowLabels();
  ShowProgress();
  ShowFacebook(AccountModel::instance()->isLinkedToFacebook());
  // The figure is optional and comes last, so anything that does not need it belongs above this
  // return.
  if (!bossSprite) return;
  bossSprite->Initialize();
  // He is dressed as on the stage, unless there has been none since the start.
  const auto last = BossModel::instance()->lastBossInfo;
  // The last known look is applied only if there is one and no local boss exists; otherwise the
  // sprite keeps the sheet it has.
  if (last && !BossController::instance()->GetLocalBoss()) bossSprite->SetBossSheet(last);
}

void PlayerInfoPanel::OpenAccountPanel(LoginPanelMode mode) {
  PlayClick();
  // The login panel is opened before this one is destroyed, and no callback is passed that would
  // need it afterwards.
  LoginPanelScript::Open(mode);
  Destroy();
}

void PlayerInfoPanel::ShowAccount() {
  const bool exists = AccountModel::AccountExists();
  playerAccountInfo->SetActive(exists);
  // One of the two account buttons shows, never both.
  createAccountButton->object->SetActive(!exists);
  editAccountButton->object->SetActive(exists);
  // Without an account the name and address stay unset, since the block that holds them has just
  // been hidden.
  if (!exists) return;
  playerNameText->SetText(AccountModel::instance()->loginName);
  playerEmailText->SetText(AccountModel::instance()->emailAddress);
}

void PlayerInfoPanel::ShowLabels() {
  using enum Language;
  ShowLabel(bossKillsLabel, "BOSS_KILLS", 0.4f, {Danish});
  ShowLabel(bonusEarnRateLabel, "BONUS_EARN_RATE", 0.3f, {Spanish, German, Danish});
  ShowLabel(mapsUnlockedLabel, "MAPS_UNLOCKED", 0.33f, {Russian});
  ShowLabel(weaponsUnlockedLabel, "WEAPONS_UNLOCKED", 0.33f, {Russian});
  ShowLocalized(editAccountLabel, "EDIT_ACCOUNT");
  ShowLabel(createAccountLabel, "CREATE_ACCOUNT_BUTTON", 0.4f, {Japanese, Dutch, German, Russian});
}

void PlayerInfoPanel::ShowProgress() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<MapModel> maps = MapModel::instance();
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  ShowText(levelText, VNTool::Format(Localized("LEVEL_NUMBER"), player->level));
  xpText->SetText(OutOf(player->xp, player->LevelUpXP()));
  // With 150 of 600 points the bar is scaled to 0.25 of its width. Both numbers are cast first,
  // because dividing integers would give 0 until the level is full. LevelUpXP must not be zero.
  xpBarSprite->scale = {static_cast<float>(player->xp) / static_cast<float>(player->LevelUpXP()), 1, 1};
  bossKillsText->SetText(std::to_string(BossModel::instance()->bossKills));
  // The rate is kept as a fraction, so 0.25 reads 25%.
  bonusEarnRateText->SetText(NumberText(player->bonusEarnRate * 100, "0") + "%");
  mapsUnlockedText->SetText(OutOf(maps->UnlockedMapsCount(), maps->TotalMapsCount()));
  weaponsUnlockedText->SetText(OutOf(weapons->numUnlockedWeapon, weapons->numWeapon));
}

void PlayerInfoPanel::FacebookLinked() {
  ShowFacebook(true);
}

void PlayerInfoPanel::FacebookUnlinked() {
  ShowFacebook(false);
}

void PlayerInfoPanel::ShowFacebook(bool linked) {
  // Flag, icon and label change together here, so that the next tap does what the label says. The
  // label names the action, not the state: a linked account offers to unlink.
  facebookLinked = linked;
  facebookIcon->SetActive(linked);
  ShowLabel(facebookText, linked ? "FACEBOOK_UNLINK" : "FACEBOOK_LINK", 0.3f,
            {Language::Danish, Language::Italian});
}

void PlayerInfoPanel::FacebookButtonClicked() {
  PlayClick();
  // The flag is not touched on the tap; it changes only when FacebookLinked or FacebookUnlinked is
  // called back. That is why the panel stays open for linking and unlinking, and is destroyed only
  // when an account has to be created first.
  if (facebookLinked) {
    LoginPanelScript::Open(LoginPanelMode::UnlinkFacebook, {this, &PlayerInfoPanel::FacebookUnlinked});
  } else if (!AccountModel::AccountExists()) {
    LoginPanelScript::Open(LoginPanelMode::CreateAccount);
    Destroy();
  } else {
    LinkAccountToFacebook({this, &PlayerInfoPanel::FacebookLinked});
  }
}
