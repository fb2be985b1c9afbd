// What is for sale for real money. The phone's store takes the payment, the game server checks the receipt,
// and only the server's list of all good purchases decides what the player is paid: whatever it counts more
// often than this save has paid out.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/device/PurchaseService.h"
#include "progression/ProgressionEnums.h"

class ServerResponse;

// One item as the store offers it.
struct IAPProduct {
  IAPItem iapItem;
  StoreProduct storeProduct;
};

class IAPModel : public Singleton<IAPModel>, public ISavable {
 public:
  Event<> iAPLoadedDelegate;  // prices are known
  Event<const IAPProduct&> IAPPurchaseFailedDelegate;

  int iapPurchaseCount = 0;  // paid out on this save
  float iapSpendingInUSD = 0;

  static bool IsInitialized() { return instance() && instance()->isInitialized; }
  // The purpose and the name of what the player is after are told to the makers.
  void PurchaseIAP(IAPItem item, PurchaseType _purchaseType, const std::string& _itemName);
  std::string GetFormattedPrice(IAPItem item) const;  // "PURCHASE" while the store is silent
  static int GetIAPAmount(IAPItem iIAPItem);          // diamonds
  IAPItem GetValueDiamondPack(int needAmount) const;
  IAPItem GetCheapDiamondPack(int needAmount) const;
  bool BoughtStarterPack() const;
  bool StarterPackOnOffer() const;  // for some hours, until it is bought
  bool IsPlayerVERYCheap() const;

  // Pays what the answer lists and this save has not paid out yet. Only an answer to what was asked after the
  // last payment can tell that something was given back.
  void SyncServerPurchases(const ServerResponse& response);
  void CheckReceipts();  // of purchases that the game server has not judged yet
  // The names of all good purchases, by commas. With the force flag they count as paid.
  void SyncServerPurchasesByString(const std::string& iServerListString, bool iNeedToForceSyncAndNotRewardIAP,
                                   bool mayLower = true);

  const IAPProduct* GetIAPProduct(const std::string& productID) const;
  static std::string GetIAPIdentifier(IAPItem item);  // how the store calls it
  static std::optional<IAPItem> GetIAPItemFromProductIdentifier(const std::string& productID);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;

 private:
  void OnInitialized(const std::vector<StoreProduct>& products);
  void OnInitializeFailed(const std::string& reason);
  void ProcessPurchase(const Purchase& purchase);
  void OnPurchaseFailed(const std::string& productID, const std::string& reason);
  void CheckReceipt(const Purchase& purchase);
  void VerifyReceiptHander(ServerResponse& response);
  void LogValidPurchase(const Purchase& purchase);
  void RewardIAP(IAPItem iIAPItem);
  void RewardStarterPack();
  void SaveSoon();

  bool isInitialized = false;
  std::map<std::string, IAPProduct> allIAPProducts;  // by the store's name
  std::vector<Purchase> unjudged;                    // and not being checked
  std::map<IAPItem, int> allRewardedIAPs;
  int requestsBeforeReward = 0;  // how many had been sent when something was paid out last
  int serverRewardedDiamondCount = 0;
  PurchaseType lastIAPConvertType = PurchaseType::Bank;
  std::string lastConvertNote;
};
