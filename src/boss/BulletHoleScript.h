// A hole that a bullet left in a boss, in a colour that fits what he bleeds.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class Sprite;

struct BulletHoleBloodColorPair {
  BloodID bloodID = BloodID::None;
  std::vector<Color> holeColors{Color()};  // one is drawn
  RECORD_FIELDS(bloodID, holeColors)
};

class BulletHoleScript : public Component {
 public:
  Ref<Sprite> mySprite;
  std::vector<BulletHoleBloodColorPair> pairs;  // no pair for the player's blood: no hole
  HAS_TEMPLATE_FIELDS

  void OnFirstFrame() override;
};
