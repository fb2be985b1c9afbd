/*
 * Lets the player send the save up or fetch the one on the server, with each way ending in a
 * success or a fail handler. An upload goes straight to ServerAPI when there is an account, and
 * otherwise through the login panel, which creates one with the save. A download always goes
 * through the login panel's recovery. A success closes this panel; a failure leaves it open for
 * another try.
 */
#include "server/panels/FileTransferPanelScript.h"

#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "server/AccountModel.h"
#include "server/BehindScreenBlocker.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(FileTransferPanelScript);
DEFINE_TEMPLATE_FIELDS(FileTransferPanelScript, AlertPanelScript, uploadButton, downloadButton,
                       uploadDescription, downloadDescription, warning)

namespace {
void Tell(const std::string& key) {
  PanelModel::instance()->CreateAlertPanel(key, AlertPanelSize::Normal);
}
}  // namespace

void FileTransferPanelScript::OnFirstFrame() {
  AlertPanelScript::OnFirstFrame();
  OnClick(uploadButton, this, &FileTransferPanelScript::UploadButtonHandler);
  OnClick(downloadButton, this, &FileTransferPanelScript::DownloadButtonHandler);
}

void FileTransferPanelScript::UpdateLanguage(Language) {
  SetTitle("FILE_TRANSFER");
  SetDescription("FILE_TRANSFER_DESC");
  ShowLocalized(uploadDescription, "UPLOAD_BUTTON_DESC");
  ShowLocalized(downloadDescription, "DOWNLOAD_BUTTON_DESC");
  ShowLocalized(warning, "FILE_TRANSFER_WARNING");
}

void FileTransferPanelScript::UploadButtonHandler() {
  PlayClick();
  // Without the test for 0, a clock that stands at 120 would refuse the first upload, as 120 - 0
  // is less than 600. After an upload at 1000, a try at 1500 is refused and one at 1600 goes
  // through. The check comes before the question about the account, so it holds for new accounts
  // as well.
  if (lastUploadTime > 0 && Clock::Time() - lastUploadTime < UPLOAD_COOLDOWN) {
    UploadFailHandler();
    return;
  }
  if (AccountModel::AccountExists()) {
    SaveToCloud();
    return;
  }
  // A new account takes the save along.
  const auto createAccount = [this] {
    LoginPanelScript::Open(LoginPanelMode::CreateAccount,
                           {this, &FileTransferPanelScript::UploadSuccessHandler},
                           {this, &FileTransferPanelScript::UploadFailHandler});
  };
  PanelModel::instance()->CreateConfirmationPanel({this, createAccount}, nullptr, "CREATE_ACCOUNT_FIRST");
}

void FileTransferPanelScript::SaveToCloud() {
  // Written first, so that the text fetched next holds the current progress.
  SaveModel::instance()->SaveNow();
  ServerAPI::Save(SaveModel::instance()->GetEncryptedStringFromSaveFile(),
                  PlayerModel::instance()->bossTrophies,
                  BehindScreenBlocker({this, &FileTransferPanelScript::SavedToCloud}));
}

void FileTransferPanelScript::SavedToCloud(ServerResponse& response) {
  if (response.IsSuccess) {
    UploadSuccessHandler();
  } else if (response.ErrorCode == "401") {
    // The login has run out. After a new one SaveToCloud runs from its start and sends a fresh
    // save with the new token.
    LoginPanelScript::Relogin({this, &FileTransferPanelScript::SaveToCloud});
  } else {
    UploadFailHandler();
  }
}

void FileTransferPanelScript::UploadSuccessHandler() {
  // Set on success only, so a failed upload can be tried again at once. The field is static and
  // outlives this panel, or closing and reopening it would end the waiting time.
  lastUploadTime = Clock::Time();
  NotificationModel::instance()->CreateNotification("UPLOAD_SUCCESS");
  Destroy();
}

void FileTransferPanelScript::UploadFailHandler() {
  Tell("UPLOAD_FAILED");
}

void FileTransferPanelScript::DownloadButtonHandler() {
  PlayClick();
  const auto recover = [this] {
    LoginPanelScript::Open(LoginPanelMode::AccountRecovery,
                           {this, &FileTransferPanelScript::DownloadSuccessHandler},
                           {this, &FileTransferPanelScript::DownloadFailHandler});
  };
  // Asked first because the fetched save replaces the one on this device.
  PanelModel::instance()->CreateConfirmationPanel({this, recover}, nullptr, "DOWNLOAD_WARNING");
}

void FileTransferPanelScript::DownloadSuccessHandler() {
  Tell("SAVE_DOWNLOAD_SUCCESS");
  Destroy();
}

void FileTransferPanelScript::DownloadFailHandler() {
  Tell("SAVE_DOWNLOAD_FAIL");
}
