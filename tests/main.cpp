#include <gtest/gtest.h>

#include <filesystem>

#include "core/ServerVarsModel.h"
#include "platform/Platform.h"
#include "platform/device/AdService.h"
#include "platform/device/AdvertisingIdService.h"
#include "platform/device/AnalyticsService.h"
#include "platform/device/NotificationService.h"
#include "platform/device/PurchaseService.h"
#include "platform/device/SocialService.h"
#include "platform/files/Crypto.h"
#include "platform/files/FileWorker.h"
#include "platform/files/Files.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"

namespace {
// Every test begins in an empty world at time 0, with an empty data folder, a new phone, a window of the
// usual size and the same luck in each run. Only --gtest_shuffle tries other luck; --gtest_random_seed brings
// it back.
class FreshWorld : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    World::Clear();
    Log::ClearEntries();
    DateTime::StopClock(std::nullopt);
    DateTime::clockError = TimeSpan();
    Window::FreeShape();
    Window::SetSize(1280, 720);
    Window::DropPictures(false);
    const bool triesLuck = GTEST_FLAG_GET(shuffle);  // without it the seed comes from the clock
    Random::Seed(triesLuck ? static_cast<uint32_t>(testing::UnitTest::GetInstance()->random_seed()) : 0);
    folder_ = std::filesystem::temp_directory_path() / ("thumpwick-" + Crypto::ToHex(Crypto::RandomBytes(8)));
    std::filesystem::create_directory(folder_);
    Files::SetDataFolder(folder_.string() + "/");
    RenewPhone();
    ReadServerVariables();
  }
  void OnTestEnd(const testing::TestInfo&) override {
    World::Clear();
    Templates::Clear();
    FileWorker::Await(Files::DataFolder());
    std::filesystem::remove_all(folder_);
  }

  // These outlive the world, so an earlier test may have changed them.
  static void RenewPhone() {
    AdService::Use(nullptr);
    AdvertisingIdService::Use(nullptr);
    AnalyticsService::Use(nullptr);
    AttributionService::Use(nullptr);
    NotificationService::Use(nullptr);
    PurchaseService::Use(nullptr);
    SocialService::Use(nullptr);
    AccountModel::advertisingID.clear();
  }
  static void ReadServerVariables() {
    const Ref<SceneObject> home = World::Create("Models");
    home->SetActive(false);
    home->Add<ServerVarsModel>()->LoadServerVarsFromInfoDoc();
    World::Clear();
  }

  std::filesystem::path folder_;
};
}  // namespace

int main(int count, char** arguments) {
  for (const char* language : {"LC_ALL", "LANG", "LANGUAGE"}) setenv(language, "C", 1);
  testing::InitGoogleTest(&count, arguments);
  testing::UnitTest::GetInstance()->listeners().Append(new FreshWorld);
  return RUN_ALL_TESTS();
}
