#include "platform/device/PurchaseService.h"

#include <fmt/format.h>

#include "platform/files/Json.h"

std::unique_ptr<PurchaseService> PurchaseService::MakeStandIn() {
  return std::make_unique<StandInPurchases>();
}

void StandInPurchases::Register(const std::vector<std::string>& productIds) {
  Reply([this, productIds](bool succeeds) {
    if (!succeeds) {
      ProductsFailed("PurchasingUnavailable");
      return;
    }
    std::vector<StoreProduct> products;
    for (const std::string& id : productIds) {
      products.push_back({id, 0.99, "$0.99", "USD", id, "Not for sale on this device", true});
    }
    ProductsKnown(products);
    for (const Purchase& purchase : std::vector<Purchase>(open)) Delivered(purchase);
  });
}

void StandInPurchases::Buy(const std::string& productId) {
  Reply([this, productId](bool succeeds) {
    if (!succeeds) {
      Failed(productId, "UserCancelled");
      return;
    }
    const Json receipt = {{"TransactionID", fmt::format("desktop-{}", ++purchaseCount_)}, {"Payload", "{}"}};
    open.push_back({productId, CompactText(receipt)});
    Delivered(Purchase(open.back()));
  });
}

void StandInPurchases::Confirm(const std::string& productId) {
  auto found =
      std::find_if(open.begin(), open.end(), [&](const Purchase& p) { return p.productId == productId; });
  if (found != open.end()) open.erase(found);
}
