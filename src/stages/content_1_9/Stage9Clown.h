// The clown of the haunted house. He moves when it is dark, and he laughs.
#pragma once
#include "platform/Platform.h"

class Stage9Clown : public Component {
 public:
  Ref<Sprite> clownHead, clownEyes, clownLeftFoot, clownRightFoot, clownArm, clownKnife, clownSmile;
  Ref<SceneObject> clownHeadContainer;  // the pivot that spins the head
  TEMPLATE_FIELDS(Component, clownHead, clownEyes, clownLeftFoot, clownRightFoot, clownArm, clownKnife,
                  clownSmile, clownHeadContainer)

  void MakeClownMove();
  void StopClownMove() { clownAllowedToMove = false; }  // he winds down in his own time
  void MakeClownLaugh() { StartRoutine("DoClownLaugh", DoClownLaugh()); }

  void OnFirstFrame() override;

 private:
  Routine Wiggle();
  Routine Swing(float side);
  Routine SpinHead();
  Routine ShiftyKnifeMove();
  Routine ShiftEyes(Vec3 target);
  Routine DoClownLaugh();

  bool clownAllowedToMove = false;
};
