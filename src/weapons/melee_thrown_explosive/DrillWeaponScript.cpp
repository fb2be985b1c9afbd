/*
 * Fastens a touched body part to a joint, then slides the joint from spot to spot and strikes the
 * boss at each. Trigger events start this through Grip, the DrillIn routine moves and hits, and
 * LetGoOfPart undoes the grip when the routine is through or the finger lifts. canAttach and
 * currentFixedJoint together see to it that one part is held at a time.
 */
#include "boss/BodyPart.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/framework/HeldWeapon.h"

// Grips the part it is pushed into and bores through it, spot by spot.
class DrillWeaponScript : public HeldWeaponScript {
 public:
  Ref<Sprite> bit;
  Ref<SceneObject> joint;                    // holds the part, and moves along the spots
  std::vector<Ref<SceneObject>> jointSpots;  // from the tip to the chuck
  TEMPLATE_FIELDS(HeldWeaponScript, bit, joint, jointSpots)

  void StartAttack() override {
    HeldWeaponScript::StartAttack();
    // A second repeating call would flip the sprite twice as often.
    if (!HasCall("BitSwitch")) CallRepeatedly(CALL(BitSwitch), 0.1f, 0.1f);
  }
  void BitSwitch() {
    bit->SetSprite(bit1 ? "DrillBit2" : "DrillBit1");
    bit1 = !bit1;
  }
  void OnTriggerEnter(Collider& other) override { Grip(other); }
  // A part that is still inside when canAttach comes back is gripped again without having to leave
  // first.
  void OnTriggerStay(Collider& other) override { Grip(other); }
  void OnTouchEnded(Ref<TouchableObject> touchedObject, int touchIndex, const Vec3& position) override {
    // Stopped before the part is let go, or the routine would go on striking a part that is no
    // longer held.
    StopRoutine("DrillIn");
    LetGoOfPart();
    HeldWeaponScript::OnTouchEnded(touchedObject, touchIndex, position);
    canAttach = true;
  }

 private:
  static constexpr float STEP_TIME = 0.5f;  // from spot to spot
  static constexpr float REST_TIME = 0.25f;

  void Grip(Collider& other) {
    if (!canAttach || currentFixedJoint || other.object->tag != VNConst::TAG_BODY_PART) return;
    canAttach = false;
    // Back at the first spot before the part is fastened, so that the whole way lies ahead of it.
    joint->SetLocalPosition(jointSpots.front()->LocalPosition());
    currentFixedJoint = joint->Add<FixedJoint>();
    currentFixedJoint->connectedBody = other.Body();
    RestartRoutine("DrillIn", DrillIn(other.object->Get<BodyPart>()));
  }
  Routine DrillIn(Ref<BodyPart> bodyPart) {
    // The first spot strikes at once. Four spots strike at 0, 0.5, 1 and 1.5 seconds, and a new
    // grip is possible at 1.75.
    for (size_t i = 0; i < jointSpots.size(); ++i) {
      if (i > 0) {
        Tween::MoveTo(joint, jointSpots[i]->LocalPosition(), {STEP_TIME});
        co_await Seconds(STEP_TIME);
      }
      AudioController::instance()->PlaySound(collideBossSounds, object, 1);
      AttackBoss(bodyPart, jointSpots[i]->Position());
    }
    LetGoOfPart();
    // canAttach is still false here, which keeps OnTriggerStay from seizing the freed part at
    // once.
    co_await Seconds(REST_TIME);
    canAttach = true;
  }
  void LetGoOfPart() {
    if (currentFixedJoint) World::Remove(currentFixedJoint);
    currentFixedJoint = nullptr;
    // A move that is still running would carry the joint away from the first spot again.
    Tween::CancelMoves(joint);
    joint->SetLocalPosition(jointSpots.front()->LocalPosition());
  }

  bool canAttach = true;
  bool bit1 = true;
  Ref<FixedJoint> currentFixedJoint;
};
REGISTER_COMPONENT(DrillWeaponScript);
