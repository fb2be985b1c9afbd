/*
 * Sells items for real money and pays out what the game server confirms. A purchase goes from
 * PurchaseIAP to the store, comes back through ProcessPurchase into unjudged, and CheckReceipts
 * sends it on once the player is registered. The answer lands in VerifyReceiptHander, which first
 * pays and then confirms the purchase to the store. Paying works by counts:
 * SyncServerPurchasesByString compares the server's list with allRewardedIAPs, so the same list
 * read twice pays nothing the second time. That map, the totals and the purpose of the last
 * purchase are saved; unjudged is not.
 */
#include "progression/IAPModel.h"

#include <sstream>

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "progression/AnalyticsModel.h"
#include "progression/VipPassModel.h"
#include "progression/panels/DiamondFundingPanel.h"
#include "progression/panels/StorePanel.h"
#include "server/AccountModel.h"
#include "server/BehindScreenBlocker.h"
#include "server/ServerAPI.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(IAPModel);
REGISTER_SAVABLE(IAPModel);

namespace {
// Of each purchase so many diamonds rain down on the boss; the rest is credited at once.
constexpr int DROPPED_DIAMONDS = 15;
constexpr float SAVE_DELAY = 0.5f;

double ListPrice(IAPItem item) {  // in US dollars
  // The prices stand in the order of the IAPItem values, because the item's number is the index:
  // value 0 costs 1.99, value 3 costs 24.99.
  constexpr std::array<double, VNConst::IAP_TYPE_COUNT> PRICES{1.99,  4.99,  9.99, 24.99,
                                                               49.99, 99.99, 9.99, 9.99};
  return PRICES.at(static_cast<size_t>(item));
}

// Parts of a receipt are objects, or texts that hold one. Null for anything else.
Json ObjectIn(const Json& value) {
  const Json object =
      value.is_string() ? ParseJson(value.get_ref<const std::string&>()).value_or(Json()) : value;
  return object.is_object() ? object : Json();
}
}  // namespace

// The store.

void IAPModel::OnFirstFrame() {
  GameController::instance()->DiamondsMissingDelegate.Subscribe(this, [](int missing, PurchaseType purpose,
                                                                         const std::string& itemName) {
    PanelModel::Open<DiamondFundingPanel>("DiamondFundingPanel")->InitializePanel(missing, purpose, itemName);
  });
  AccountModel::instance()->PlayerIdSetDelegate.Subscribe(this, [this](std::string) { CheckReceipts(); });
  PurchaseService& store = PurchaseService::Get();
  store.ProductsKnown.Subscribe(this, &IAPModel::OnInitialized);
  store.ProductsFailed.Subscribe(this, &IAPModel::OnInitializeFailed);
  store.Delivered.Subscribe(this, &IAPModel::ProcessPurchase);
  store.Failed.Subscribe(this, &IAPModel::OnPurchaseFailed);
  std::map<std::string, double> listPrices;
  for (IAPItem item : ValuesIn<IAPItem>()) listPrices[GetIAPIdentifier(item)] = ListPrice(item);
  store.Register(listPrices);
}

void IAPModel::OnInitialized(const std::vector<StoreProduct>& products) {
  // A new product list replaces the old one, which makes earlier pointers from GetIAPProduct
  // invalid. Products whose identifier matches no IAPItem are left out.
  allIAPProducts.clear();
  for (const StoreProduct& product : products) {
    if (const auto item = GetIAPItemFromProductIdentifier(product.id)) {
      allIAPProducts[product.id] = {*item, product};
    }
  }
  isInitialized = true;
  iAPLoadedDelegate();
}

void IAPModel::OnInitializeFailed(const std::string& reason) {
  Log::Error("VN: IAP OnInitializeFailed InitializationFailureReason: {}", reason);
}

// The game server checks receipts by player, so it must know him first.
void IAPModel::PurchaseIAP(IAPItem item, PurchaseType _purchaseType, const std::string& _itemName) {
  const Ref<AccountModel> account = AccountModel::instance();
  if (account->AccountNeedsRegistering()) {
    // Runs when the registration has been answered. PurchaseIAP is entered again only if the
    // player is known by now, so a failed registration ends in the panel and not in a loop. The
    // item name is captured as a copy, because the caller's string may be gone by then.
    const auto goOn = [=, this](ServerResponse&) {
      if (account->AccountNeedsRegistering()) {
        PanelModel::Open<NoInternetPanel>("NoInternetPanel");
      } else {
        PurchaseIAP(item, _purchaseType, _itemName);
      }
    };
    account->Register(BehindScreenBlocker({this, goOn}));
    return;
  }
  // Noted before the store is asked, because LogValidPurchase reads both when the receipt has been
  // judged, perhaps after a restart; that is why they are saved.
  lastIAPConvertType = _purchaseType;
  lastConvertNote = _itemName;
  if (!isInitialized) {
    Log::Error("Shop not initialized yet");
    return;
  }
  const auto product = allIAPProducts.find(GetIAPIdentifier(item));
  if (product == allIAPProducts.end()) {
    Log::Error("IAP item does not exist: {}", ToName(item));
  } else if (product->second.storeProduct.available) {
    PurchaseService::Get().Buy(product->first);
  }
}

void IAPModel::OnPurchaseFailed(const std::string& productID, const std::string& reason) {
  Log::Error("VN: Failed to purchase product <{}>: {}", productID, reason);
  if (const IAPProduct* product = GetIAPProduct(productID)) IAPPurchaseFailedDelegate(*product);
}

// The receipt goes to the game server, which must know the player. Until it has judged it the purchase stays
// open: it is asked again after the next sync, and the store delivers it again at the next start.
void IAPModel::ProcessPurchase(const Purchase& purchase) {
  Log::Debug("VN: IAP purchased successfully, validating receipt...");
  unjudged.push_back(purchase);
  CheckReceipts();
}

void IAPModel::CheckReceipts() {
  if (AccountModel::instance()->AccountNeedsRegistering()) return;
  // The list is emptied before the first receipt goes out. A second call therefore does not send
  // the same purchase again while it is being checked, and a handler may push to unjudged without
  // disturbing this loop.
  for (const Purchase& purchase : std::exchange(unjudged, {})) CheckReceipt(purchase);
}

void IAPModel::CheckReceipt(const Purchase& purchase) {
  const Json receipt = ObjectIn(purchase.receipt);
  if (receipt.is_null()) return;
  const std::string data = TextOf(Member(ObjectIn(Member(receipt, "Payload")), "json"));
  const auto verify =
      GameModel::isAmazonAppStore ? &ServerAPI::VerifyReceiptAmazon : &ServerAPI::VerifyReceiptAndroid;
  ++VipPassModel::instance()->awaitedPayments;
  verify(TextOf(Member(receipt, "TransactionID")), purchase.productId, AccountModel::GetAdvertisingID(), data,
         {this, &IAPModel::VerifyReceiptHander}, purchase);
}

void IAPModel::VerifyReceiptHander(ServerResponse& response) {
  --VipPassModel::instance()->awaitedPayments;
  const Purchase purchase = std::any_cast<Purchase>(response.Sender);
  if (response.IsSuccess) SyncServerPurchases(response);
  // No verdict is not the same as a bad one. Without purchase_valid the purchase goes back to
  // unjudged and waits for the next CheckReceipts. With a verdict of false it is confirmed to the
  // store as well, but not logged.
  if (!response.IsSuccess || Member(response.data, "purchase_valid").is_null()) {
    unjudged.push_back(purchase);
    return;
  }
  PurchaseService::Get().Confirm(purchase.productId);
  if (!response.GetBool("purchase_valid", false)) return;
  LogValidPurchase(purchase);
  if (purchase.productId == GetIAPIdentifier(IAPItem::delivery)) {
    VipPassModel::instance()->ParseVipServerResponse(response);
  }
}

void IAPModel::LogValidPurchase(const Purchase& purchase) {
  const Json payload = ObjectIn(Member(ObjectIn(purchase.receipt), "Payload"));
  const IAPProduct* product = GetIAPProduct(purchase.productId);
  if (payload.is_null() || !product) return;
  ValidPurchase valid{product->iapItem,   product->storeProduct, purchase.receipt, CompactText(payload), "",
                      lastIAPConvertType, lastConvertNote};
  // The raw receipt is the default and is narrowed where the payload has the parts: the receiptId
  // for Amazon, if a userId is there too, otherwise the json with its signature.
  if (GameModel::isAmazonAppStore) {
    if (payload.contains("receiptId") && payload.contains("userId"))
      valid.receipt = TextOf(payload["receiptId"]);
  } else if (payload.contains("json")) {
    valid.receipt = TextOf(payload["json"]);
    valid.signature = TextOf(Member(payload, "signature"));
  }
  AnalyticsModel::instance()->LogIAP(valid);
}

// What is paid.

void IAPModel::SyncServerPurchases(const ServerResponse& response) {
  SyncServerPurchasesByString(response.GetString("all_purchases"), false,
                              response.RequestNumber > requestsBeforeReward);
}

void IAPModel::SyncServerPurchasesByString(const std::string& iServerListString,
                                           bool iNeedToForceSyncAndNotRewardIAP, bool mayLower) {
  if (GameModel::isTestMode) Log::Debug("VN:SyncServerPurchases:{}", iServerListString);
  // An empty list changes nothing; it is not read as everything having been given back.
  if (iServerListString.empty()) return;
  std::map<IAPItem, int> serverCounts;
  bool isSound = true;  // otherwise nothing was given back, whatever the list lacks
  std::istringstream names(iServerListString);
  for (std::string name; std::getline(names, name, ',');) {
    if (const auto item = TryFromName<IAPItem>(name)) {
      ++serverCounts[*item];
    } else {
      Log::Error("{} is not a valid iap item", name);
      isSound = false;
    }
  }
  // Items that the list lacks count as 0. With 3 on the list and 1 paid out, RewardIAP runs twice
  // and raises the count to 3 itself. With 1 on the list and 2 paid out, nothing is taken from the
  // player; the count drops to 1, so a later purchase that brings the list to 2 is paid.
  for (IAPItem item : ValuesIn<IAPItem>()) {
    if (!iNeedToForceSyncAndNotRewardIAP) {
      for (int missing = serverCounts[item] - allRewardedIAPs[item]; missing > 0; --missing) RewardIAP(item);
    }
    if (isSound && mayLower) allRewardedIAPs[item] = serverCounts[item];
  }
}

void IAPModel::RewardIAP(IAPItem iIAPItem) {
  const int amount = GetIAPAmount(iIAPItem);
  std::string text =
      VNTool::ReplaceStringInString(Localized("IAP_PURCHASED_DESCRIPTION"), "[XXX]", std::to_string(amount));
  ++allRewardedIAPs[iIAPItem];
  requestsBeforeReward = ServerRequest::sentCount;
  PlayerModel::instance()->AddDiamond(amount - DROPPED_DIAMONDS);
  if (iIAPItem == IAPItem::special1) {
    RewardStarterPack();
    text = Localized("STARTER_PACK");
  }
  if (iIAPItem != IAPItem::delivery) NotificationModel::instance()->CreateNotification(text);
  StageController::instance()->DropDiamonds(DROPPED_DIAMONDS, Vec2(0), true);
  ++iapPurchaseCount;
  iapSpendingInUSD += static_cast<float>(ListPrice(iIAPItem));
  SaveSoon();
}

void IAPModel::RewardStarterPack() {
  PlayerModel::instance()->AddGold(ServerVarsModel::specialIAPCoinRewards[0]);
  PlayerModel::instance()->AddHeart(ServerVarsModel::specialIAPHeartRewards[0]);
  constexpr int FIRST_PART = 1, LAST_PART = 15;
  for (int part = FIRST_PART; part <= LAST_PART; ++part) {
    WeaponWorkshop::instance()->UpdateWeaponPartCountByOffset(static_cast<WeaponPartID>(part), 1);
  }
  if (const Ref<StorePanel> store = HUD::instance()->storePanel->Get<StorePanel>())
    store->RemoveStarterPackButton();
}

void IAPModel::SaveSoon() {
  constexpr const char* NAME = "SaveSoon";
  // Cancelling the waiting call first means that several payments from one list end in one save,
  // half a second after the last.
  CancelCalls(NAME);
  CallLater({NAME, [] { SaveModel::instance()->Save(false); }}, SAVE_DELAY);
}

// The offers.

std::string IAPModel::GetFormattedPrice(IAPItem item) const {
  const auto product = allIAPProducts.find(GetIAPIdentifier(item));
  return product == allIAPProducts.end() ? "PURCHASE" : product->second.storeProduct.priceText;
}

int IAPModel::GetIAPAmount(IAPItem iIAPItem) {
  // The diamond packs must be the first IAPItem values, in the order of iapRewards, because the
  // item's number is the index. Items after diamonds6 other than special1 bring 0.
  if (iIAPItem <= IAPItem::diamonds6) return ServerVarsModel::iapRewards.at(static_cast<size_t>(iIAPItem));
  return iIAPItem == IAPItem::special1 ? ServerVarsModel::specialIAPRewards[0] : 0;
}

IAPItem IAPModel::GetCheapDiamondPack(int needAmount) const {
  for (IAPItem pack :
       {IAPItem::diamonds1, IAPItem::diamonds2, IAPItem::diamonds3, IAPItem::diamonds4, IAPItem::diamonds5}) {
    // The pack must hold more than is needed: one that equals needAmount is passed over. If none
    // of the five is big enough, the answer is diamonds6, without a check that it suffices.
    if (GetIAPAmount(pack) > needAmount) return pack;
  }
  return IAPItem::diamonds6;
}

IAPItem IAPModel::GetValueDiamondPack(int needAmount) const {
  const float drawn = Random::Range(0.0f, 1.0f);
  // A draw below 0.25 picks diamonds4 and one from there up to 0.55 diamonds5, so about 25, 30 and
  // 45 percent fall to the three packs when all are big enough. A draw of 0.1 with diamonds4 too
  // small also passes the next test and can still give diamonds5.
  if (drawn < 0.25f && GetIAPAmount(IAPItem::diamonds4) > needAmount) return IAPItem::diamonds4;
  if (drawn < 0.55f && GetIAPAmount(IAPItem::diamonds5) > needAmount) return IAPItem::diamonds5;
  return IAPItem::diamonds6;
}

bool IAPModel::BoughtStarterPack() const {
  const auto count = allRewardedIAPs.find(IAPItem::special1);
  // The count can be there and be 0, since the sync makes entries for items that were not bought,
  // so finding it is not enough.
  return count != allRewardedIAPs.end() && count->second > 0;
}

bool IAPModel::StarterPackOnOffer() const {
  return PlayerModel::instance()->starterPackExpireTime >= DateTime::UtcNow() && !BoughtStarterPack();
}

bool IAPModel::IsPlayerVERYCheap() const {
  return iapPurchaseCount <= 0 && PlayerModel::instance()->level >= ServerVarsModel::veryCheapPlayerLevel;
}

const IAPProduct* IAPModel::GetIAPProduct(const std::string& productID) const {
  const auto product = allIAPProducts.find(productID);
  if (product != allIAPProducts.end()) return &product->second;
  Log::Error("IAP not found: {}", productID);
  return nullptr;
}

std::string IAPModel::GetIAPIdentifier(IAPItem item) {
  return std::string(GameModel::bundleIdentifier) + "." + ToName(item);
}

std::optional<IAPItem> IAPModel::GetIAPItemFromProductIdentifier(const std::string& productID) {
  const std::string start = std::string(GameModel::bundleIdentifier) + ".";
  // Undoes GetIAPIdentifier: the bundle identifier and the dot are cut off, and the rest must be
  // the name of an IAPItem. A foreign identifier or an unknown name gives nullopt.
  return productID.starts_with(start) ? TryFromName<IAPItem>(productID.substr(start.size())) : std::nullopt;
}

// What is kept.

SaveDict IAPModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("iapPurchaseCount", iapPurchaseCount);
  saveDict.Set("iapSpendingInUSD", iapSpendingInUSD);
  saveDict.Set("allRewardedIAPs", allRewardedIAPs);
  saveDict.Set("serverRewardedDiamondCount", serverRewardedDiamondCount);
  saveDict.Set("lastIAPConvertType", lastIAPConvertType);
  saveDict.Set("lastConvertNote", lastConvertNote);
  return saveDict;
}

void IAPModel::LoadSaveDict(const SaveDict& saveDict) {
  iapPurchaseCount = saveDict.GetValueOrDefault("iapPurchaseCount", 0);
  iapSpendingInUSD = saveDict.GetValueOrDefault("iapSpendingInUSD", 0.0f);
  // Without this map in the save, everything the server lists counts as unpaid, and the next sync
  // without the force flag pays it.
  allRewardedIAPs = saveDict.GetValueOrEmpty<std::map<IAPItem, int>>("allRewardedIAPs");
  serverRewardedDiamondCount = saveDict.GetValueOrDefault("serverRewardedDiamondCount", 0);
  lastIAPConvertType = saveDict.GetValueOrDefault("lastIAPConvertType", PurchaseType::Unknown);
  lastConvertNote = saveDict.GetValueOrDefault("lastConvertNote", "");
}
