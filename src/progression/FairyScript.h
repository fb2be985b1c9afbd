// The fairy: she flies in, circles below the ceiling for a while and leaves. A touch makes her drop her
// chest, which opens on the floor.
#pragma once
#include "platform/Platform.h"

class TouchableObject;

class FairyChestScript : public Component {
 public:
  float dropTime = 1.5f;
  float destroyTime = 2;  // after it has opened
  float rotateAngle = 30;
  float presentHeight = 0.5f;  // of its middle above the floor
  Ref<Sprite> chestSprite;
  Ref<Rigidbody> chestBody;
  Ref<Joint> chestJoint;
  Ref<SceneObject> rope;
  TEMPLATE_FIELDS(Component, dropTime, destroyTime, rotateAngle, presentHeight, chestSprite, chestBody,
                  chestJoint, rope)

  void StartChestDrop();

 private:
  Routine Fall();
  Routine Rock();
};

class FairyScript : public Component {
 public:
  Ref<TouchableObject> fairyButton;
  Ref<FairyChestScript> chestObject;
  std::vector<Ref<SceneObject>> topPropeller, sidePropeller;  // the pictures of one turn
  float yFactor = 1;                                          // how far she bobs
  float sinYTime = 3, sinXTime = 0.5f;                        // how fast, in radians a second
  float enterFairyTime = 1.5f;                                // and to leave
  float removeFairyTime = 20;                                 // until she loses patience
  float presentForceMultiplier = 100;                         // how much the chest swings
  HAS_TEMPLATE_FIELDS

  void MoveInFairy();  // from the corner where she was made
  void SetFairyTouched();

  void OnPhysicsStep() override;

 private:
  enum class Flight { In, Circling, Out };
  void Circle();
  void Leave();
  static void ShowNext(const std::vector<Ref<SceneObject>>& pictures, int step);

  Flight flight = Flight::In;
  bool canTouch = false;
  float fairyHeight = 0, xFactor = 0;  // the middle of her circles, and how far they go to the side
  float xAngle = 0, yAngle = 0;
  float moveTimer = 0;
  Vec3 fromPosition{0}, toPosition{0};
  int propellerImage = 0;
};
