/*
 * Plays the store in memory. Buy adds a purchase to the open ones and delivers it, Register
 * delivers again whatever is still open, and Confirm takes one away. Buy and Register answer later
 * through Reply, Confirm acts at once.
 */
#include "platform/device/PurchaseService.h"

#include <fmt/format.h>

#include "platform/files/Json.h"

std::unique_ptr<PurchaseService> PurchaseService::MakeStandIn() {
  return std::make_unique<StandInPurchases>();
}

void StandInPurchases::Register(const std::map<std::string, double>& listPrices) {
  Reply([this, listPrices](bool succeeds) {
    if (!succeeds) {
      ProductsFailed("PurchasingUnavailable");
      return;
    }
    std::vector<StoreProduct> products;
    for (const auto& [id, price] : listPrices) {
      products.push_back(
          {id, price, fmt::format("${:.2f}", price), "USD", id, "Not for sale on this device", true});
    }
    ProductsKnown(products);
    // Goes over a copy, since a listener may confirm at once, which erases from the list.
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
    // A copy for the same reason: the listener's purchase must outlast its own Confirm.
    Delivered(Purchase(open.back()));
  });
}

void StandInPurchases::Confirm(const std::string& productId) {
  auto found =
      std::find_if(open.begin(), open.end(), [&](const Purchase& p) { return p.productId == productId; });
  // Removes one purchase only, so two open ones of a product need two calls; an unknown id changes
  // nothing.
  if (found != open.end()) open.erase(found);
}
