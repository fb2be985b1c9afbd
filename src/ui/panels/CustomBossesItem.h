// A place for one of the player's own bosses. He earns one on each map.
#pragma once
#include "boss/BossLWFSprite.h"
#include "platform/Platform.h"

ENUM(CustomBossState, None = -1, Hidden, Locked, Unlocked)

class CustomBossesItem : public Component {
 public:
  Ref<Button> selectButton;
  Ref<Sprite> mainIcon;  // stands in for a boss who has not been earned
  Ref<SceneObject> selectorIcon, lockIcon, newIcon;
  Ref<TextMesh> itemName;
  Ref<BossLWFSprite> lwf;  // the boss himself; may be missing
  TEMPLATE_FIELDS(Component, selectButton, mainIcon, selectorIcon, lockIcon, newIcon, itemName, lwf)

  int indexNumber = -1;  // from 0; his map's number is one more
  CustomBossState state = CustomBossState::None;

  void Init(int iIndex);
  void Unlock();
  void Lock();
  void Hide();
  void Selector(bool iShow) { selectorIcon->SetActive(iShow); }
  void NewIcon(bool iShow) { newIcon->SetActive(iShow); }
  void ShowName();  // or the map on which to earn him
  void UpdateName(const std::string& iName);

  void UpdateLWF();  // dresses him as he is now

  void OnEnable() override { UpdateLWF(); }  // his look may have changed while he was out of view
  void OnFirstFrame() override;

 private:
  void SetUpLWF();
  void SelectedButtonClicked(Ref<Button>);
  bool lwfSet = false;
};

// A row of them.
class CustomBossesContainer : public Component {
 public:
  Ref<CustomBossesItem> item1, item2, item3;
  TEMPLATE_FIELDS(Component, item1, item2, item3)
};
