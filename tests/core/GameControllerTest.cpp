#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "platform/device/NotificationService.h"
#include "platform/files/Json.h"
#include "platform/network/LocalServer.h"
#include "progression/CrownBossModel.h"
#include "progression/VipPassModel.h"
#include "server/AccountModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/LevelUpPanel.h"
#include "weapons/framework/WeaponModel.h"

namespace {
// What the phone shows while the game is away.
class DeviceNotifications : public testing::Test {
 protected:
  void SetUp() override {
    auto service = std::make_unique<StandInNotifications>();
    phone = service.get();
    NotificationService::Use(std::move(service));
    DateTime::StopClock(DateTime::Of(2026, 3, 1, 23));
    StartGame();
  }
  void TearDown() override {
    DateTime::StopClock(std::nullopt);
    NotificationService::Use(nullptr);
  }
  std::vector<int> PendingAfterPause() {
    World::SetPaused(true);
    std::vector<int> kinds;
    for (const auto& [kind, message] : phone->pending) kinds.push_back(kind);
    return kinds;
  }

  StandInNotifications* phone;
};

TEST_F(DeviceNotifications, TellWhatIsReadyAndAreGoneOnReturn) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  player->level = VNConst::LEVEL_UNLOCK_CROWN_BOSS;
  CrownBossModel::instance()->BeatCrownBoss();
  player->nextTicketTimeTicks = (DateTime::UtcNow() + TimeSpan::FromMinutes(5)).Ticks();
  WeaponModel::instance()->weaponAssemblyTimers = {
      {WeaponID::Whip, DateTime::UtcNow() + TimeSpan::FromMinutes(20)},
      {WeaponID::Boombox, DateTime::UtcNow() + TimeSpan::FromMinutes(10)}};

  EXPECT_EQ(PendingAfterPause(), (std::vector<int>{0, 1, 2, 3, 4, 5}));
  const std::string boombox = LocalizationModel::instance()->GetLocalizedString("Boombox_WEAPON");
  EXPECT_EQ(phone->pending[3].seconds, 600);
  EXPECT_NE(phone->pending[3].text.find(boombox), std::string::npos) << phone->pending[3].text;
  EXPECT_EQ(phone->pending[4].seconds, 3601);
  EXPECT_EQ(phone->pending[5].seconds, 300);
  EXPECT_EQ(phone->pending[0].seconds, 2 * 86400);
  for (const auto& [kind, message] : phone->pending) {
    for (const std::string& text : {message.title, message.text}) {
      EXPECT_FALSE(text.empty() || text.find('_') != std::string::npos) << "no words: " << text;
    }
  }

  World::SetPaused(false);
  EXPECT_TRUE(phone->pending.empty());
}

TEST_F(DeviceNotifications, WithNothingUnderWayOnlyTheBossCalls) {
  EXPECT_EQ(PendingAfterPause(), (std::vector<int>{0, 1, 2}));
  World::SetPaused(false);
  PlayerModel::instance()->optionPushNotifications = false;
  EXPECT_EQ(PendingAfterPause(), std::vector<int>{});
}

class PlayerSync : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    AccountModel::instance()->SetPlayerID("17");
    player = PlayerModel::instance();
  }
  void Sync(const std::string& reply) {
    server.Answer("/player/sync", reply);
    bool isDone = false;
    GameController::instance()->SyncPlayerData([&] { isDone = true; });
    EXPECT_TRUE(RunUntil([&] { return isDone; }));
  }

  LocalServer server;
  Ref<PlayerModel> player;
};

TEST_F(PlayerSync, CreditsWhatTheServerHasGrantedOnce) {
  const int gold = player->gold, diamonds = player->diamonds;
  const std::string reply = R"({"gold_rewards": 5, "diamond_rewards": 2, "gold_received_server": 30,
                                "vip_expiry_time": "2031-01-02 03:04:05"})";
  Sync(reply);
  Sync(reply);
  EXPECT_EQ(player->gold, gold + 35);
  EXPECT_EQ(player->diamonds, diamonds + 2);
  EXPECT_EQ(VipPassModel::instance()->VipExpiryTime, DateTime::Of(2031, 1, 2, 3, 4, 5));
  Sync("{}");
  EXPECT_EQ(VipPassModel::instance()->VipExpiryTime, DateTime::Of(2031, 1, 2, 3, 4, 5));

  const Json sent = ParseJson(server.Seen().back().body).value();
  EXPECT_EQ(sent["gold"], player->gold);
  EXPECT_EQ(sent["maps_unlocked"], 1);
}

TEST(AppPause, PaysTheRewardOfALevelBeforeTheAppMayEnd) {
  StartGame();
  const int diamonds = PlayerModel::instance()->diamonds;
  const auto panel = PanelModel::Open<LevelUpPanel>("LevelUpPanel");
  panel->Initialize(5, 0.04f, 0.05f, 20, 8, 15, 8);
  World::RunFor(0.5f);
  World::SetPaused(true);
  EXPECT_EQ(PlayerModel::instance()->diamonds, diamonds + 15);
  World::SetPaused(false);
  panel->okButton->Click();
  GameController::instance()->OnAppQuit();
  EXPECT_EQ(PlayerModel::instance()->diamonds, diamonds + 15) << "once";
}

TEST(BossMask, PaintThatHitTheBossShowsOnHimAlone) {
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  ASSERT_TRUE(Window::Open("test", 320, 180));
  StartGame();
  const Ref<GameController> game = GameController::instance();
  const Ref<BodyPart> head = BossController::instance()->GetLocalBoss()->head;
  const Ref<SceneObject> paint = World::Create("Paint");
  const Ref<Sprite> sprite = paint->Add<Sprite>();
  sprite->SetSprite(SpriteCollection::Load("HUD"), "white");
  sprite->color = Color(0, 1, 0);
  paint->SetPosition(head->object->Position());
  paint->SetLocalScale(Vec3(1000));  // over the whole view
  head->AttachGameObject(paint, true);
  World::RunFrame();

  game->mainCamera->target = Texture::MakeTarget(320, 180);
  for (const Ref<Camera>& camera : {game->bossMaskCamera, game->depthMaskCamera, game->mainCamera})
    camera->DrawNow();
  const auto colorAt = [&](const Vec3& place) {
    const Vec3 point = game->mainCamera->WorldToView(place) * Vec3(320, 180, 1);
    return game->mainCamera->target->Pixel(static_cast<int>(point.x), static_cast<int>(point.y));
  };
  const ColorBytes green = sprite->color.ToBytes();
  EXPECT_EQ(colorAt(head->object->Position()), green);
  EXPECT_NE(colorAt(head->object->Position() + Vec3(3, 0, 0)), green);
  World::Clear();  // while there is a window to draw in
  Window::Close();
}
}  // namespace
