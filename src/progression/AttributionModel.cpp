/*
 * Starts the attribution service as soon as the account is registered and passes events and
 * purchases on to it. A known account starts it in the first frame, a new one in the callback of
 * its registration.
 */
#include "progression/AttributionModel.h"

#include "platform/device/AnalyticsService.h"
#include "server/AccountModel.h"

REGISTER_COMPONENT(AttributionModel);

void AttributionModel::OnCreate() {
  Singleton::OnCreate();
  const Ref<AccountModel> account = AccountModel::instance();
  account->PlayerIdSetDelegate.Subscribe(this,
                                         [](std::string id) { AttributionService::Get().SetUserId(id); });
  account->RegisterCallbackDelegate.Subscribe(this, [this](ServerResponse&) { InitAttribution(); });
  AnalyticsModel::instance()->IapEventDelegate.Subscribe(this, [](const ValidPurchase& purchase) {
    AttributionService::Get().SendPurchase(purchase.product, purchase.storeReceipt);
  });
}

void AttributionModel::OnFirstFrame() {
  // An account that still needs registering waits for the callback subscribed in OnCreate.
  if (!AccountModel::instance()->AccountNeedsRegistering()) InitAttribution();
}

void AttributionModel::InitAttribution() {
  // The id comes first, so that the service already has it when it starts.
  AttributionService::Get().SetUserId(AccountModel::instance()->playerID());
  AttributionService::Get().Initialise();
}

void AttributionModel::LogEvent(AnalyticsEvent event) {
  AttributionService::Get().SendEvent(ToName(event));
}
