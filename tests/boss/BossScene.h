// A play scene with the models that bosses need, and ways to fill them.
#pragma once
#include "boss/BossCustomizationModel.h"
#include "boss/BossModel.h"
#include "core/GameController.h"
#include "core/PlayScene.h"
#include "core/PlayerModel.h"
#include "core/StoreTable.h"
#include "server/SecurityModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

// Puts the game, player and weapon models into a play scene before a test body runs. Fixtures that
// derive from it add their own models to the same scene, so these are there first. The static
// helpers turn built-in rows and JSON literals into comparable or loadable data, and count what
// was logged as wrong.
class BossScene : public testing::Test {
 protected:
  BossScene() {
    game = scene.AddAsleep<GameController>();
    player = scene.AddAsleep<PlayerModel>();
    weapons = scene.AddAsleep<WeaponModel>();
    scene.AddAsleep<WeaponWorkshop>();
    scene.AddAsleep<SecurityModel>();
  }

  static Json BuiltIn(const std::string& name) {
    Json rows = Json::array();
    const auto table = InfoDocs::GetInfoDoc(name);
    for (const InfoDocRow& row : *table) rows.push_back(row.GetRowData());
    return rows;
  }
  static SaveDict Saved(const Json& values) { return values.get<SaveDict>(); }
  static Json ToJson(const SaveDict& saveDict) { return Json(saveDict); }
  // Adds exceptions to the entries of kind Error, so a test can demand that neither happened with
  // one number.
  static int Errors() {
    return static_cast<int>(std::ranges::count(Log::Entries(), LogKind::Error, &LogEntry::kind)) +
           Log::ExceptionCount();
  }

  // Declared before the references, so it exists when the constructor body fills them and outlives
  // them at the end.
  PlayScene scene;
  Ref<GameController> game;
  Ref<PlayerModel> player;
  Ref<WeaponModel> weapons;
};
