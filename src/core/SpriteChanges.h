// Things that change their pictures or colours by themselves.
#pragma once
#include "platform/Platform.h"

// Two screens, one of which shows; now and then they fade into each other.
class ScreensScript : public Component {
 public:
  Ref<Sprite> screen1, screen2;
  TEMPLATE_FIELDS(Component, screen1, screen2)

  void OnFirstFrame() override;

 private:
  Routine ChangeScreens();
};

// The first sprite pulses over the second.
class AlternateSpriteScript : public Component {
 public:
  Ref<Sprite> sprite1, sprite2;
  float alternateSpeed = 1;  // seconds from full to clear
  Color sprite1Col, sprite2Col;
  TEMPLATE_FIELDS(Component, sprite1, sprite2, alternateSpeed, sprite1Col, sprite2Col)

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  float alpha = 1;
  bool countDown = true;
};

// Shows one of two objects, in turn, for times drawn by chance.
class AutoObjectFlipFlop : public Component {
 public:
  float minFlipTime = 0.1f, maxFlipTime = 0.35f;
  Ref<SceneObject> flipGO, flopGO;
  TEMPLATE_FIELDS(Component, minFlipTime, maxFlipTime, flipGO, flopGO)

  void FlipFlop();
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  float flipTimer = 0;
  bool flipflop = false;
};

// One colour, drawn by chance, for a set of sprites.
class ColourChangingScript : public Component {
 public:
  std::vector<Ref<Sprite>> objectsToChange;
  TEMPLATE_FIELDS(Component, objectsToChange)

  void SwapColours(Color newColor = {0, 0, 0, 0});  // clear black: any colour
  void OnFirstFrame() override { SwapColours(); }
};

// One of several pictures, drawn anew whenever the object is switched on.
class SpriteRandomizerScript : public Component {
 public:
  std::vector<std::string> imageSpriteNames;
  TEMPLATE_FIELDS(Component, imageSpriteNames)

  void OnEnable() override { ShowAnyImage(); }
  void OnFirstFrame() override { ShowAnyImage(); }

 private:
  void ShowAnyImage();
};
