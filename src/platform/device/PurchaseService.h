// The phone's store. A purchase stays open until it is confirmed; open ones are delivered again at the next
// start.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "platform/device/Service.h"
#include "platform/objects/Event.h"

struct StoreProduct {
  std::string id;
  double price = 0;
  std::string priceText;  // as the store writes it for the player
  std::string currencyCode;
  std::string title;
  std::string description;
  bool available = false;
};

struct Purchase {
  std::string productId;
  std::string receipt;  // JSON with "TransactionID" and "Payload"
};

class PurchaseService : public Service<PurchaseService> {
 public:
  Event<const std::vector<StoreProduct>&> ProductsKnown;
  Event<const std::string&> ProductsFailed;  // the reason
  Event<const Purchase&> Delivered;
  Event<const std::string&, const std::string&> Failed;  // product id, reason

  // Consumable products with their list prices in US dollars; the answer is ProductsKnown or ProductsFailed,
  // then what is still open.
  virtual void Register(const std::map<std::string, double>& listPrices) = 0;
  virtual void Buy(const std::string& productId) = 0;
  virtual void Confirm(const std::string& productId) = 0;

  static std::unique_ptr<PurchaseService> MakeStandIn();
};

class StandInPurchases : public PurchaseService, public StandIn {
 public:
  void Register(const std::map<std::string, double>& listPrices) override;
  void Buy(const std::string& productId) override;
  void Confirm(const std::string& productId) override;

  std::vector<Purchase> open;

 private:
  int purchaseCount_ = 0;
};
