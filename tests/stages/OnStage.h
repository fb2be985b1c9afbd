// The whole game on a stage of the test's choice. The player's boss is there and has no ideas of his own.
#pragma once
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/StartGame.h"
#include "core/TouchableObject.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

class OnStage : public testing::Test {
 protected:
  // With those of its two features that have been won.
  void Enter(StageID stage, std::initializer_list<int> features = {}) {
    StartGame();
    stages = StageController::instance();
    stages->LoadStage(stage, nullptr);
    for (const int feature : features) stages->currentStage->ShowFeature(feature, true, false);
    BossController::instance()->SpawnLastBoss()->actionTimer = 1000;
    World::RunFor(0.5f);
  }

  static Ref<BossScript> Boss() { return BossController::instance()->GetLocalBoss(); }
  Ref<SceneObject> Prop(const std::string& path) const { return stages->currentStage->object->Child(path); }
  // Tells the prop alone, whatever lies before it.
  static void Touch(const Ref<SceneObject>& prop, TouchType type = TouchType::Began) {
    prop->Get<TouchableObject>()->TouchAction(0, type, prop->Position());
  }
  static size_t Coins() { return World::FindAll<DroppedCoin>().size(); }

  Ref<StageController> stages;
};
