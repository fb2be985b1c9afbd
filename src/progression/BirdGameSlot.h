// A place on the wheel of the bird game: a prize with a bird on it.
#pragma once
#include "core/LWFSprite.h"
#include "progression/BirdGamePrize.h"

ENUM(BirdGameSlotState, Empty, Covered, Revealed, Claimed)
ENUM(BirdGameSlotAnimation, Idle, Dizzy, Shrink, Explode, Explode2, Enter)

class BirdGameSlot : public Component {
 public:
  Ref<Button> slotButton;
  Ref<LWFSprite> coverLwf;
  Ref<SceneObject> prizeObject;
  Ref<Sprite> prizeSprite;
  Ref<TextMesh> prizeCountText;
  std::shared_ptr<SpriteCollection> hudCollection, weaponPartCollection;
  TEMPLATE_FIELDS(Component, slotButton, coverLwf, prizeObject, prizeSprite, prizeCountText, hudCollection,
                  weaponPartCollection)

  std::shared_ptr<BirdGamePrize> birdGamePrize;
  BirdGameSlotState slotState = BirdGameSlotState::Empty;

  void SetAppearEmpty();
  void SetCovered();
  void SetDizzy();
  void SetRevealed();
  void SetPrize(std::shared_ptr<BirdGamePrize> iBirdGamePrize);
  void ClaimPrize();  // pays it and shows how it flies away

  void OnCreate() override;

 private:
  void PlayFromAnywhere(BirdGameSlotAnimation animation, bool isNext);
  Routine FloatUp();
};
