// What the players in a room see of each other.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "boss/BossInfo.h"
#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "server/AccountModel.h"
#include "social/MultiplayerController.h"
#include "social/NetworkPlayer.h"
#include "social/Party.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponModel.h"

namespace {
// Both spans are counted for each player separately, by lastRevival and lastLook in his
// NetworkPlayer.
constexpr double BETWEEN_REVIVALS = 5;
constexpr double BETWEEN_LOOKS = 1;

WeaponID WeaponIn(const Json& data) {
  return static_cast<WeaponID>(VNTool::GetValueOrEmpty<int>("WeaponID", data));
}

WeaponCustomizationID SkinIn(const Json& data, const char* key) {
  return static_cast<WeaponCustomizationID>(VNTool::GetValueOrEmpty<int>(key, data));
}

// Weapons have two levels; a locked one is used like a fresh one.
int LevelIn(const Json& data) {
  return std::clamp(VNTool::GetValueOrEmpty<int>("WeaponLV", data), ToInt(WeaponLevel::Unlocked),
                    ToInt(WeaponLevel::Upgraded));
}

// It is the player's alone. Who comes meanwhile waits for its end.
bool IsInFilm() {
  return FinisherController::instance()->isDoingFinisherSequence();
}

// The body of a message that carries a whole record as text; null when it is none.
Json RecordIn(const Message& message) {
  // SendInitInfo and BossCustomizationChanged send their records as JSON written into a string, so
  // GetData, which accepts only dictionaries, would give null for them. Text that can't be parsed,
  // or holds a list or a number, gives null here.
  const auto record = ParseJson(TextOf(message.Data));
  return record && record->is_object() ? *record : Json();
}
}  // namespace

// Callers needn't check for a room, as outside one nothing is sent. Without a target the room's id
// is the addressee, and OnInitPlayer compares To with Room to tell a record for everybody from one
// meant for a newcomer.
void MultiplayerController::SendToRoom(const char* type, Json data, const std::string& target) {
  if (!isInRoom()) return;
  Message message;
  message.From = AccountModel::instance()->loginName;
  message.To = target.empty() ? currentRoomId : target;
  message.Room = currentRoomId;
  message.Type = type;
  message.Data = std::move(data);
  BackgroundMessageController::instance()->EmitMessage(BackgroundMessageOutTypes::sendRoomMessage, message);
}

// A player exists here only after his record has come, so what he sends before that is ignored by
// all who ask for him this way. The pointer belongs to networkPlayers and ends with
// RemoveNetworkPlayer; don't keep it.
NetworkPlayer* MultiplayerController::Sender(const Message& message) {
  const auto player = networkPlayers.find(message.From);
  return player == networkPlayers.end() || !IsFromRoom(message) ? nullptr : player->second.get();
}

// The record of a player: to everybody, or to one who has just come.

void MultiplayerController::SendInitInfo(const std::string& target) {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  Json record = Json::object();
  if (const auto manager = WeaponController::instance()->currentWeaponManager) {
    record["WeaponID"] = ToInt(manager->weaponID);
    record["WeaponLV"] = ToInt(WeaponModel::instance()->GetWeaponLevel(manager->weaponID));
    record["WeaponCustID"] = ToInt(WeaponModel::instance()->GetCustomization(manager->weaponID));
  }
  // The time that is left is sent, not the time of death, since the clocks of two games don't
  // agree. With a wake-up time of 60 and a death 20 seconds ago, 40 is sent. A record has either
  // this or the hit points, never both.
  if (boss->IsDead()) {
    record["reviveTime"] = ToJson(boss->GetCurrentWakeUpTime() - (Clock::Time() - boss->LastKillTime()));
  } else {
    record["hp"] = ToJson(boss->CurrentHP());
  }
  record.update(boss->CurrentBossInfo()->GetDict());
  // This is set after the merge, so that no entry of the look can replace it.
  record["BossID"] = ToName(BossID::Custom);  // he is to be dressed piece by piece there
  record["facebook_id"] = AccountModel::instance()->facebookID;
  record["facebook_name"] = "";
  record["boss_trophies"] = std::to_string(PlayerModel::instance()->bossTrophies);
  SendToRoom(MessageTypes::InitPlayer, CompactText(record), target);
}

void MultiplayerController::OnInitPlayer(In, const Message& message) {
  if (!IsFromRoom(message) || message.Data.is_null()) return;
  // This must be found out before GetNetworkPlayer, which would make the player. In a full room
  // only new ones are turned away; a known player may still send his record again.
  const bool isNew = !NetworkPlayerExist(message.From);
  if (isNew && isRoomFull()) return Log::Warning("{} is one too many for this room", message.From);
  if (isNew)
    NotificationModel::instance()->CreateNotification(
        VNTool::Format(Localized("ROOM_JOINED"), AsTyped(message.From)));
  const auto weapons = GetNetworkPlayer(message.From).WeaponController;
  const Json record = RecordIn(message);
  if (record.is_null()) return;
  const auto party = Party::instance();
  if (!party->IsFriendInParty(message.From)) party->AddFriendToParty(message.From, record);

  weapons->SelectWeapon(WeaponIn(record), LevelIn(record));
  weapons->SetCustomization(WeaponIn(record), SkinIn(record, "WeaponCustID"));
  // The routine has the same name as in OnBossCustomizationChanged, so whichever look comes last
  // replaces one that still waits.
  if (const auto look = BossInfo::FromDict(record))
    RestartRoutine("Dress " + message.From, DressBossSoon(message.From, look));
  const Ref<BossScript> boss = BossController::instance()->GetBoss(message.From);
  // What he tells everybody is about his things; how his boss is, a newcomer must be told.
  if (!boss || (!isNew && message.To == message.Room)) return;
  // At least 1 is kept, so that hit points alone can't bring a boss down; a dead one is announced
  // by reviveTime.
  if (record.contains("hp"))
    boss->SetHP(std::clamp(FromJson<float>(record["hp"]), 1.0f, BossScript::DEFAULT_MAX_HP));
  if (record.contains("reviveTime")) {
    // The time of death is worked out on this game's clock. With 40 left of 60 and the clock at
    // 100 it is 40 + 100 - 60 = 80, so 20 seconds ago. The clamp keeps it between a full wake-up
    // time ago and now, never in the future.
    const float wakeUpTime = boss->GetCurrentWakeUpTime();
    const float left = std::clamp(FromJson<float>(record["reviveTime"]), 0.0f, wakeUpTime);
    boss->SetLastKillTime(left + Clock::Time() - wakeUpTime);
    boss->KillBossNoReward(false);
  }
}

// Weapons.

void MultiplayerController::SelectWeapon(WeaponID weaponID) {
  SendToRoom(MessageTypes::EquipWeapon,
             {{"WeaponID", ToInt(weaponID)},
              {"WeaponLV", ToInt(WeaponModel::instance()->GetWeaponLevel(weaponID))}});
}

void MultiplayerController::WeaponLevelChanged(WeaponID weaponID, WeaponLevel weaponLevel) {
  // Other changes of level aren't told, because LevelIn treats a locked weapon like an unlocked
  // one anyway.
  if (weaponLevel == WeaponLevel::Upgraded)
    SendToRoom(MessageTypes::UpgradeWeapon, {{"WeaponID", ToInt(weaponID)}});
}

void MultiplayerController::WeaponCustomizationChanged(WeaponID weaponID,
                                                       WeaponCustomizationID customizationID) {
  SendToRoom(MessageTypes::CustomizeWeapon,
             {{"WeaponID", ToInt(weaponID)}, {"CustID", ToInt(customizationID)}});
}

void MultiplayerController::OnWeaponSelect(In, const Message& message) {
  // Data that is no dictionary is read as null, which contains no key, so such a message changes
  // nothing.
  const Json& data = message.GetData();
  NetworkPlayer* player = Sender(message);
  if (player && data.contains("WeaponID"))
    player->WeaponController->SelectWeapon(WeaponIn(data), LevelIn(data));
}

void MultiplayerController::OnWeaponUpgrade(In, const Message& message) {
  const Json& data = message.GetData();
  NetworkPlayer* player = Sender(message);
  if (player && data.contains("WeaponID")) player->WeaponController->UpgradeWeapon(WeaponIn(data));
}

void MultiplayerController::OnWeaponCustomizationChanged(In, const Message& message) {
  const Json& data = message.GetData();
  if (NetworkPlayer* player = Sender(message))
    player->WeaponController->SetCustomization(WeaponIn(data), SkinIn(data, "CustID"));
}

// Bosses. Whoever sees one fall first tells the others.

void MultiplayerController::BossDied(std::string ownerID, bool, WeaponID, Ref<BodyPart>, bool) {
  // Without this check two games would send the same death back and forth. OnBossDeath holds the
  // owner's name in announcedBoss while it kills his boss, so this relies on the delegate being
  // called before KillBoss returns.
  if (ownerID != announcedBoss) SendToRoom(MessageTypes::BossDeath, {{"owner", ownerID}});
}

// This only tells the others; the bosses in this game are not touched here.
void MultiplayerController::ReviveAllBosses() {
  SendToRoom(MessageTypes::BossRevive, nullptr);
}

void MultiplayerController::BossCustomizationChanged(std::shared_ptr<BossInfo> bossInfo) {
  SendToRoom(MessageTypes::CustomizeBoss, CompactText(bossInfo->GetDict()));
}

// He is dressed only after this.
void MultiplayerController::BossSpawned(Ref<BossScript> boss) {
  // The bosses of the others appear here too, but each game tells only of its own. Cancelling
  // first makes one message of several spawns that follow closely.
  if (!isInRoom() || boss != BossController::instance()->GetLocalBoss()) return;
  CancelCalls("SendLook");
  CallLater(CALL(SendLook), 0);
}

void MultiplayerController::SendLook() {
  // The boss is looked up again, since he may have gone between the call's planning and now.
  if (const auto boss = BossController::instance()->GetLocalBoss())
    BossCustomizationChanged(boss->CurrentBossInfo());
}

void MultiplayerController::OnBossDeath(In, const Message& message) {
  const std::string owner = TextOf(Member(message.GetData(), "owner"));
  // While the player fights, the death of his own boss is decided in his own game, and the word of
  // others is ignored. Outside a fight it is accepted, as it is for every other owner.
  const bool isOwnFight =
      owner == AccountModel::instance()->loginName && GameController::instance()->IsFighting();
  if (!IsFromRoom(message) || owner.empty() || isOwnFight) return;
  announcedBoss = owner;
  BossController::instance()->KillBoss(owner);
  announcedBoss.clear();
}

void MultiplayerController::OnBossRespawn(In, const Message& message) {
  // What comes too early or during the film is dropped, not put off. After a revival at 100 the
  // same sender is ignored at 104 and heard again at 105. Each sender has his own span.
  NetworkPlayer* player = Sender(message);
  // A revival costs its sender a heart; a player who lives on them would raise everybody's level.
  if (!player || IsInFilm() || player->lastRevival + BETWEEN_REVIVALS > Clock::Time()) return;
  player->lastRevival = Clock::Time();
  BossController::instance()->ReviveAllBosses();
}

void MultiplayerController::OnBossCustomizationChanged(In, const Message& message) {
  const Json record = RecordIn(message);
  const auto look = record.is_null() ? nullptr : BossInfo::FromDict(record);
  // All conditions are checked before the restart, so a message that is unreadable or comes from
  // somebody unknown doesn't cancel a look that still waits.
  if (look && Sender(message) && BossController::instance()->GetBoss(message.From))
    RestartRoutine("Dress " + message.From, DressBossSoon(message.From, look));
}

// Painting a look takes longer than a frame, so of many that come at once only the last is painted.
Routine MultiplayerController::DressBossSoon(std::string owner, std::shared_ptr<BossInfo> look) {
  // If the last look was painted at 100 and the clock shows 100.4, this waits 0.6 seconds. The
  // parameters are taken by value because the routine goes on after its caller has returned.
  const double wait = GetNetworkPlayer(owner).lastLook + BETWEEN_LOOKS - Clock::Time();
  if (wait > 0) co_await Seconds(static_cast<float>(wait));
  if (IsInFilm()) co_await Until([] { return !IsInFilm(); });
  // He may have left during either wait, and GetNetworkPlayer would then make him anew and count
  // him in the room.
  if (!NetworkPlayerExist(owner)) co_return;
  GetNetworkPlayer(owner).lastLook = Clock::Time();
  const auto bosses = BossController::instance();
  bosses->ShowOtherPlayersBoss(owner, look, bosses->StartOf(owner));
}

// Fingers.

void MultiplayerController::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                        TouchType touchType, const Vec3& position) {
  if (!isInRoom()) return;
  const auto last = lastSendTime.find(touchIndex);
  // Only moves are held back; the beginning and the end of a touch are not. With a tenth of a
  // second between them, after a message at 5.00 a move at 5.06 is dropped and one at 5.11 is
  // sent. The beginning sets the time too, so a move right after it is dropped.
  const bool isTooSoon = last != lastSendTime.end() && last->second + sendInterval > Clock::Time();
  if (touchType == TouchType::Moved && isTooSoon) return;
  lastSendTime[touchIndex] = Clock::Time();

  TouchMessage touch;
  if (touchType == TouchType::Began) {
    // The time of the beginning serves as the touch's id, and the moves and the end of this finger
    // carry it too. It tells two touches with the same finger index apart.
    allTouchIDs[touchIndex] = fmt::format("{}", Clock::Time());
    const Ref<BodyPart> part = touchedObject ? touchedObject->object->Get<BodyPart>() : nullptr;
    // A body part is named by its boss's owner as well, since several bosses on the stage may have
    // parts of the same name. Only the beginning names what was touched.
    if (part && part->bossScript) {
      touch.TouchedObject = "boss/" + part->bossScript->OwnerPlayerID() + "/" + part->object->Name();
    } else if (touchedObject) {
      touch.TouchedObject = touchedObject->object->Name();
    }
  } else if (!allTouchIDs.contains(touchIndex)) {
    return;  // it began before the player came into the room
  }
  // A finger on no object is sent with the nearest boss and his position, so that its place can be
  // related to his.
  const Ref<BossScript> boss = touchedObject ? nullptr : BossController::instance()->GetClosestBoss(position);
  if (boss) {
    touch.BesideBoss = boss->OwnerPlayerID();
    touch.BossPosition = boss->body->object->Position();
  }
  touch.Room = currentRoomId;
  touch.LoginName = AccountModel::instance()->loginName;
  touch.Position = position;
  touch.TouchID = allTouchIDs[touchIndex];
  touch.TouchIndex = touchIndex;
  // Whatever is neither a beginning nor a move is told as an end, so no other kind of touch leaves
  // a finger down for the others.
  touch.TouchType = touchType == TouchType::Began   ? MessageTypes::TouchBegan
                    : touchType == TouchType::Moved ? MessageTypes::TouchMoved
                                                    : MessageTypes::TouchEnded;
  touch.Send();
}

void MultiplayerController::TouchCallback(In, const Message& message) {
  // The message is parsed only for a known sender. During the film touches are dropped and not
  // made up for afterwards.
  NetworkPlayer* player = Sender(message);
  if (player && !IsInFilm()) player->Process(TouchMessage::Parse(message));
}
