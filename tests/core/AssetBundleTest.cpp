/*
 * Tests how asset packs are fetched, kept and given up, against a web server inside the test. The
 * configuration is written first, so that the address is there before the controller is added.
 * Load asks for a template and runs the world until the callback comes. ListVersion swaps the list
 * of packs, which is how a kept pack becomes outdated.
 */
#include "core/AssetBundleController.h"
#include "core/AssetBundleModel.h"
#include "core/GameController.h"
#include "core/PlayScene.h"
#include "core/StoreTable.h"
#include "platform/network/LocalServer.h"
#include "ui/framework/LoadingPanelScript.h"

namespace {
class Packs : public testing::Test {
 protected:
  void SetUp() override {
    Files::Write(Files::DataFolder() + "Configuration.json",
                 CompactText({{"packRoot", server.Address() + "/"}, {"pingAddress", server.Address()}}));
    ListVersion(3);
    scene.AddAsleep<GameController>()->hudCamera = World::Create("HUD Camera")->Add<Camera>();
    packs = scene.Add<AssetBundleController>();
    packs->loadingPanelPrefab =
        Templates::Read("Panel", R"({"components": {"LoadingPanelScript": {"cancelButton": "/Cancel"}},
                                   "children": {"Cancel": {"components": {"Button": {}}}}})");
  }
  void ListVersion(int version) {
    StoreTable("AssetBundleInfo",
               Json::array({{{"BundleID", "Stage9"}, {"BundleURL", "stage9"}, {"BundleVersion", version}}}));
    // The old list is destroyed and a frame run before the new one is made, so the two never stand
    // side by side.
    if (lists) World::Destroy(lists->object);
    World::RunFrame();
    lists = World::Create("AssetBundleModel")->Add<AssetBundleModel>();
  }
  // Waits for the stage's template, or for none.
  Ref<SceneObject> Load(const std::string& name) {
    // The optional tells "not called yet" from "called with null", which is a proper answer when a
    // pack lacks the template.
    std::optional<Ref<SceneObject>> loaded;
    packs->LoadAssetFromBundle("Stage9", name, {packs, [&](Ref<SceneObject> asset) { loaded = asset; }});
    EXPECT_TRUE(RunUntil([&] { return loaded.has_value(); }));
    return loaded.value_or(nullptr);
  }

  PlayScene scene;
  LocalServer server;
  Ref<AssetBundleModel> lists;
  Ref<AssetBundleController> packs;
};
}  // namespace

TEST_F(Packs, AreFetchedOnceAVersion) {
  server.Answer("/stage9.android", R"({"Stage9": {"tag": "Stage"}})");
  EXPECT_TRUE(AssetBundleController::IsBundled("Stage9"));
  EXPECT_FALSE(AssetBundleController::IsBundled("Stage1"));
  EXPECT_FALSE(AssetBundleController::isCached("Stage9"));
  ASSERT_TRUE(Load("Stage9"));
  EXPECT_EQ(Load("Stage9")->tag, "Stage");
  EXPECT_FALSE(Load("Stage8"));
  EXPECT_TRUE(AssetBundleController::isCached("Stage9"));
  // Three loads made one request: the later two, even the one for a missing template, used the
  // pack already fetched.
  EXPECT_EQ(server.Count("/stage9.android"), 1);
  EXPECT_FALSE(World::FindFirst<LoadingPanelScript>());

  // The kept pack has version 3, so it no longer counts as cached and the next load asks the
  // server again.
  ListVersion(4);
  EXPECT_FALSE(AssetBundleController::isCached("Stage9"));
  Load("Stage9");
  EXPECT_EQ(server.Count("/stage9.android"), 2);
}

TEST_F(Packs, CanBeGivenUp) {
  // The server never answers, so giving up is what ends the download. The callback still has to
  // come, with null, or its caller would wait for good.
  server.LeaveWaiting("/stage9.android");
  bool isDone = false;
  packs->DownloadAssetBundle("Stage9", {packs, [&](std::shared_ptr<AssetPack> pack) {
                                          isDone = true;
                                          EXPECT_FALSE(pack);
                                        }});
  World::RunFrame();
  World::FindFirst<LoadingPanelScript>()->cancelPressed = true;
  World::RunFor(0.2f);
  EXPECT_TRUE(isDone);
  EXPECT_FALSE(World::FindFirst<LoadingPanelScript>());
}
