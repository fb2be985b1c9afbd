// Punches from the left and from the right. Those who follow the arrows are rewarded with really big ones.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/CameraController.h"
#include "core/TouchController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Gloves report to their manager, which compares the side of each hit with a sequence of arrows.
// The manager creates each glove, hands it a reference to itself and reads its side from its
// rotation. A hit on the boss goes to AddCombo, and a glove that meets a wall or something else
// goes to ClearCombo. A full row picks a new sequence and launches big gloves, which are marked as
// finishers and report nothing back. The current sequence and the number of right punches are the
// state behind it all, and the arrows show it.
ENUM(Punch, LEFT = 0, RIGHT = 1)

class BoxingGloveWeaponScript;

class BoxingGloveWeaponManagerScript : public WeaponManager {
 public:
  using Sequence = std::vector<Punch>;

  // Pop looks up an entry for each slot with at(), so a sequence shorter than the row would throw.
  std::vector<Sequence> sequences;  // all as long as the row of arrows
  std::vector<Ref<Sprite>> slots;   // the arrows
  std::string arrowRed, arrowBlue;  // still to be punched, and punched
  Ref<SceneObject> comboList;       // holds them
  TEMPLATE_FIELDS(WeaponManager, sequences, slots, arrowRed, arrowBlue, comboList)

  void AddCombo(Punch punch);  // a glove from that side has hit the boss
  void ClearCombo();           // it has missed

  void OnCreate() override;
  void SelectWeapon() override;
  void ReselectWeapon() override;
  void DeselectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;

 private:
  void ChooseNewCombo();
  void Pop(size_t slot, const std::string& arrow, float delayOfPicture);
  Routine ChangeComboSprite(Ref<Sprite> slot, std::string arrow, float delayOfPicture);
  void PerformCurrentFinisher();
  void PerformHammerCombo(const Vec3& head);       // from above
  void PerformHookCombo(const Vec3& head);         // a huge one from the right
  void PerformFlurryCombo(const Vec3& head);       // from anywhere above
  void PerformCrossCombo(const Vec3& head);        // from all four corners
  void PerformWallCombo(const Vec3& head);         // from both sides
  void PerformContainmentCombo(const Vec3& body);  // past him on either side
  // A big one, from that far in that direction of the place, and back to it.
  void LaunchBigGlove(const Vec3& target, float angle, float distance, float scale = 3);

  size_t currentSequenceIndex = 0;
  // Stays below the length of the sequence between calls, so it can serve as the index of the next
  // wanted punch.
  size_t punches = 0;  // that were right so far
};
REGISTER_COMPONENT(BoxingGloveWeaponManagerScript);

// An ordinary glove counts for the combo, while a finisher shakes the camera instead.
class BoxingGloveWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> stars;
  TEMPLATE_FIELDS(WeaponScript, stars)

  Ref<BoxingGloveWeaponManagerScript> weaponManager;
  Punch direction = Punch::LEFT;
  bool isFinisher = false;

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    World::Copy(stars, position);
    DestroyWeapon();
    if (isFinisher) {
      CameraController::instance()->ShakeCamera(0.23f, 0.5f);
    } else if (weaponManager) {
      weaponManager->AddCombo(direction);
    }
    return true;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    // A finisher that misses must not wipe out the combo that has begun in the meantime.
    if (!isFinisher && weaponManager) weaponManager->ClearCombo();
    return WeaponScript::CollideWall(wall, position);
  }
  bool CollideOther(Ref<Collider> other, const Vec3& position) override {
    if (!isFinisher && weaponManager) weaponManager->ClearCombo();
    return WeaponScript::CollideOther(other, position);
  }
};
REGISTER_COMPONENT(BoxingGloveWeaponScript);

void BoxingGloveWeaponManagerScript::OnCreate() {
  WeaponManager::OnCreate();
  ChooseNewCombo();
}

void BoxingGloveWeaponManagerScript::SelectWeapon() {
  WeaponManager::SelectWeapon();
  // Half a unit below the visible top, but not above 3.2: with the top at 3 the row sits at 2.5.
  comboList->SetPosition({0, std::min(3.2f, StageScript::VisibleTop() - 0.5f), 0});
}

void BoxingGloveWeaponManagerScript::ReselectWeapon() {
  WeaponManager::ReselectWeapon();
  comboList->SetActive(true);
  ChooseNewCombo();
}

void BoxingGloveWeaponManagerScript::DeselectWeapon() {
  WeaponManager::DeselectWeapon();
  comboList->SetActive(false);
}

// A glove needs room to swing.
void BoxingGloveWeaponManagerScript::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex,
                                                 TouchType touchType, const Vec3& position) {
  Vec3 start = position;
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  const Vec3 swipe = TouchController::instance()->GetTouchVelocity(touchIndex);
  // A fast swipe keeps its starting point; just a tap or a slow touch is moved away from the boss.
  if (boss && touchType == TouchType::Ended && glm::length(swipe) <= AUTO_AIM_THRESHOLD) {
    constexpr float ROOM = 2.5f;
    const float middle = boss->body->object->Position().x;
    // With the boss at x = 1, a touch at 0 starts from -1.5, while one at 5 is far enough away and
    // stays. A touch exactly at his middle goes to the right.
    start.x = position.x < middle ? std::min(position.x, middle - ROOM) : std::max(position.x, middle + ROOM);
  }
  WeaponManager::TouchAction(touchedObject, touchIndex, touchType, start);
}

// Serves the big gloves too, so what holds for them alone is set by LaunchBigGlove afterwards.
Ref<WeaponScript> BoxingGloveWeaponManagerScript::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  const auto glove = WeaponManager::CreateWeapon(spawnPos, rotation).As<BoxingGloveWeaponScript>();
  if (!glove) return nullptr;
  glove->weaponManager = this;
  glove->isFinisher = false;
  glove->direction = EulerAngles(rotation).z > 180 ? Punch::RIGHT : Punch::LEFT;
  // The big ones come from afar, and there may be no room between him and a wall.
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  if (stage && !stage->Encloses({spawnPos, spawnPos})) glove->ComeInFromOutside();
  return glove;
}

void BoxingGloveWeaponManagerScript::ChooseNewCombo() {
  const size_t last = currentSequenceIndex;
  // Draws until the sequence differs from the last, so there must be at least two or the loop
  // would not end. As the index starts at 0, the very first draw cannot give sequence 0.
  while (currentSequenceIndex == last) {
    currentSequenceIndex = Random::Index(sequences);
  }
  punches = 0;
  // Ends picture changes that are still waiting, so that none of them comes late into the new row.
  StopAllRoutines();
  // Pop reads the current sequence, so the index must be chosen before. The delay equals the time
  // in which an arrow grows, so the old picture stays until the arrow is biggest.
  for (size_t i = 0; i < slots.size(); ++i) Pop(i, arrowRed, 0.17f);
}

void BoxingGloveWeaponManagerScript::ClearCombo() {
  punches = 0;
  StopAllRoutines();
  for (size_t i = 0; i < slots.size(); ++i) Pop(i, arrowRed, 0);
}

void BoxingGloveWeaponManagerScript::AddCombo(Punch punch) {
  const Sequence& wanted = sequences.at(currentSequenceIndex);
  // The wrong punch is not taken as the start of a new try. If RIGHT, LEFT is wanted, then RIGHT,
  // RIGHT leaves the count at 0 and not at 1.
  if (punch != wanted.at(punches)) return ClearCombo();
  Pop(punches, arrowBlue, 0);
  if (++punches < wanted.size()) return;
  ChooseNewCombo();  // first, so that nobody can tell from the arrows which finisher they bring
  // The index is already that of the new sequence here, so the finisher belongs to the row that
  // now appears and not to the one just completed.
  PerformCurrentFinisher();
}

void BoxingGloveWeaponManagerScript::Pop(size_t slot, const std::string& arrow, float delayOfPicture) {
  // One picture serves both sides, turned half round for LEFT.
  const bool isRight = sequences.at(currentSequenceIndex).at(slot) == Punch::RIGHT;
  slots[slot]->object->SetLocalRotation(Roll(isRight ? 0 : 180));
  StartRoutine("ChangeComboSprite", ChangeComboSprite(slots[slot], arrow, delayOfPicture));
}

// Slot and arrow are taken by value, since the routine may outlive the caller's variables.
Routine BoxingGloveWeaponManagerScript::ChangeComboSprite(Ref<Sprite> slot, std::string arrow,
                                                          float delayOfPicture) {
  // Otherwise a tween from an earlier change could still be working on the same scale.
  Tween::Stop(slot->object);
  Tween::Scale(slot->object, Vec3(1), Vec3(1.75f), {.duration = 0.17f});
  if (delayOfPicture > 0) co_await Seconds(delayOfPicture);
  slot->SetSprite(arrow);
  // Shrinking begins 0.17 seconds after the start either way: with no delay the tween waits 0.17,
  // and after a delay of 0.17 it waits 0. A longer delay would make this negative.
  Tween::ScaleTo(slot->object, Vec3(1), {.duration = 0.4f, .delay = 0.17f - delayOfPicture});
}

void BoxingGloveWeaponManagerScript::PerformCurrentFinisher() {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  const Vec3 head = boss->head->object->Position();
  // Index 2 has no case of its own and gets the flurry by default, as does an index above 5. A new
  // order of the sequences changes which finisher each one brings.
  switch (currentSequenceIndex) {  // in the order of the template
    case 0:
      return PerformHammerCombo(head);
    case 1:
      return PerformHookCombo(head);
    case 3:
      return PerformCrossCombo(head);
    case 4:
      return PerformWallCombo(head);
    case 5:
      return PerformContainmentCombo(boss->object->Position());
    default:
      return PerformFlurryCombo(head);
  }
}

void BoxingGloveWeaponManagerScript::PerformHammerCombo(const Vec3& head) {
  LaunchBigGlove(head, 90, 12);
}

void BoxingGloveWeaponManagerScript::PerformHookCombo(const Vec3& head) {
  LaunchBigGlove(head, 0, 12, 5);
}

void BoxingGloveWeaponManagerScript::PerformFlurryCombo(const Vec3& head) {
  // Angles from 0 to 180 cover the upper half circle, so none comes from below.
  for (int i = 0; i < 3; ++i) LaunchBigGlove(head, Random::Range(0.0f, 180.0f), Random::Range(6.0f, 14.0f));
}

void BoxingGloveWeaponManagerScript::PerformCrossCombo(const Vec3& head) {
  for (const float angle : {45, 135, 225, 315}) LaunchBigGlove(head, angle, 16);
}

void BoxingGloveWeaponManagerScript::PerformWallCombo(const Vec3& head) {
  // Six gloves in all, a pair at each height, flying toward each other from 16 units on either
  // side.
  for (const float height : {-2, 2, 6}) {
    for (const float side : {0, 180}) LaunchBigGlove(head + Vec3(0, height, 0), side, 16);
  }
}

void BoxingGloveWeaponManagerScript::PerformContainmentCombo(const Vec3& body) {
  // The right one comes down from 8 above and the left one up from 8 below, each 4 units beside
  // him.
  LaunchBigGlove(body + Vec3(4, 0, 0), 90, 8);
  LaunchBigGlove(body - Vec3(4, 0, 0), 270, 8);
}

void BoxingGloveWeaponManagerScript::LaunchBigGlove(const Vec3& target, float angle, float distance,
                                                    float scale) {
  // At angle 90 this points up, so with distance 12 the glove starts 12 above the target and is
  // launched straight down.
  const Vec3 away = Roll(angle) * Vec3(1, 0, 0);
  const auto glove = CreateWeapon(target + away * distance, PlaneTurn(-away)).As<BoxingGloveWeaponScript>();
  if (!glove) return;
  // CreateWeapon has just set this to false. It must be true before the glove meets anything, or
  // the hit would count for the combo.
  glove->isFinisher = true;
  glove->object->SetLocalScale(glove->object->LocalScale() * Vec3(scale, scale, 1));
  Launch(glove, -away);
  Spin(glove);
}
