// Copies the save to the game server, or replaces it with the one that is there.
#pragma once
#include "ui/framework/AlertPanelScript.h"

class ServerResponse;

class FileTransferPanelScript : public AlertPanelScript {
 public:
  static constexpr float UPLOAD_COOLDOWN = 600;  // seconds between two uploads
  static inline float lastUploadTime = 0;        // of this run; 0: none yet

  Ref<Button> uploadButton, downloadButton;
  Ref<TextMesh> uploadDescription, downloadDescription, warning;
  HAS_TEMPLATE_FIELDS

  void UploadButtonHandler();
  void DownloadButtonHandler();

  void UpdateLanguage(Language language) override;
  void OnFirstFrame() override;

 private:
  void SaveToCloud();
  void SavedToCloud(ServerResponse& response);
  void UploadSuccessHandler();
  void UploadFailHandler();
  void DownloadSuccessHandler();
  void DownloadFailHandler();
};
