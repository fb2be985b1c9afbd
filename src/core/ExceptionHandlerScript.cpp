/*
 * Turns exceptions into reports for the server. Entries of the log, through the listener set on
 * the first frame, and caught faults, through Report, meet in HandleException. It builds the text,
 * has SendOnce drop what is known, and then, if the server variable asks for it, goes on to
 * StopGame. In test mode that shows a panel; otherwise it tells GameController and quits after a
 * delay.
 */
#include "core/ExceptionHandlerScript.h"

#include "core/CryptoController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"
#include "platform/App.h"
#include "platform/Platform.h"
#include "platform/device/Device.h"
#include "server/ServerAPI.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(ExceptionHandlerScript);

namespace {
constexpr size_t MOST_REPORTS = 50;  // a run that fails in ever new ways must not flood the server
constexpr float SECONDS_TO_CRASH = 10;

Ref<ExceptionHandlerScript> sharedInstance;
}  // namespace

Ref<ExceptionHandlerScript> ExceptionHandlerScript::instance() {
  // The search by name serves callers that come before OnCreate has set the pointer.
  if (!sharedInstance) {
    const Ref<SceneObject> host = World::Find("ExceptionHandler");
    if (host) sharedInstance = host->Get<ExceptionHandlerScript>();
  }
  return sharedInstance;
}

void ExceptionHandlerScript::OnCreate() {
  sharedInstance = this;
}

void ExceptionHandlerScript::OnFirstFrame() {
  Log::SetListener([](const LogEntry& entry) {
    // The listener holds no object itself, so it looks at each entry whether the shared one still
    // exists.
    if (sharedInstance) sharedInstance->HandleException(entry.text, entry.trace, entry.kind);
  });
}

void ExceptionHandlerScript::OnDestroy() {
  Log::SetListener(nullptr);
}

void ExceptionHandlerScript::Report(const std::string& text) {
  // Logged as an Error, which HandleException ignores when the listener passes it on. The direct
  // call below, with the kind Exception, is the one that counts, so the fault isn't handled twice.
  Log::Write(LogKind::Error, text);
  if (const Ref<ExceptionHandlerScript> handler = instance()) {
    handler->HandleException(text, Doing::Trace(), LogKind::Exception);
  }
}

void ExceptionHandlerScript::HandleException(const std::string& condition, const std::string& stackTrace,
                                             LogKind type) {
  if (type != LogKind::Exception) return;
  std::string report = condition + ": \n" + GetDeviceInfoString() + "<br/>";
  for (char letter : stackTrace) report += letter == '\n' ? "<br/>" : std::string(1, letter);
  const Ref<LocalizationModel> texts = LocalizationModel::instance();
  // Becomes part of the text before it is hashed, so such a fault counts as a new report in each
  // language.
  if (report.find("Language") != std::string::npos && texts) report += "\n" + ToName(texts->currentLanguage);
  SendOnce(report);
  // Stands outside SendOnce, so a fault that was already sent, or came after the limit, stops the
  // game all the same.
  if (ServerVarsModel::nullRefNeedsToCrashGame) StopGame(report);
}

std::string ExceptionHandlerScript::GetDeviceInfoString() {
  return GameModel::isAmazonAppStore ? "AmazonAndroid" : Device::SystemName();
}

void ExceptionHandlerScript::SendOnce(const std::string& report) {
  const std::string hash = CryptoController::HashMD5(report);
  const bool isKnown = std::find(messageHashes.begin(), messageHashes.end(), hash) != messageHashes.end();
  // The limit counts different reports: after 50 of them, the next new one is dropped and its hash
  // not kept.
  if (isKnown || messageHashes.size() >= MOST_REPORTS) return;
  // Remembered before the sending, so the same fault, raised again while it is sent, finds itself
  // known and can't go round in a circle.
  messageHashes.push_back(hash);
  ServerAPI::ReportCrash(report, nullptr);
}

void ExceptionHandlerScript::StopGame(const std::string& report) {
  if (GameModel::isTestMode) {
    PanelModel::instance()->CreateAlertPanel("Error", report, AlertPanelSize::Normal);
    return;
  }
  // GameController hears of the fault at once; only the quitting waits.
  GameController::instance()->HandleCriticalExceptionFound();
  StartRoutine("CrashSoon", CrashSoon());
}

Routine ExceptionHandlerScript::CrashSoon() {
  co_await Seconds(SECONDS_TO_CRASH);
  App::Quit();
}
