/*
 * Drives the body parts of a boss in a running physics scene: wounds, severing, timed changes, the
 * cut head, dragging, pins and shocks. The fixture copies a boss whose script records hits, and
 * the tests call his parts directly. Fades, heals and gradual changes need simulated time, so many
 * tests let the world run and check shortly before and after the moment something should end.
 * Gravity is off in the fixture, and the test of a falling piece turns it on for itself.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossScene.h"
#include "boss/BossScript.h"
#include "boss/WoundScript.h"
#include "core/DraggableObject.h"
#include "platform/drawing/Sprite.h"

namespace {
// Counts its hits instead of paying for them.
class PatientBoss : public BossScript {
 public:
  std::vector<Ref<BodyPart>> hits;

  // No health is lost here, so hits.size() is the number of attacks let through, however hard they
  // were.
  void AttackBoss(float, float, WoundID, WeaponID, Ref<BodyPart> part, float, BossActionStateID) override {
    hits.push_back(part);
  }
  // Left empty so that BossScript's own first-frame and per-frame work does not run for this boss.
  void OnFirstFrame() override {}
  void OnFrame() override {}
};
REGISTER_COMPONENT(PatientBoss);

// BossScript is set to null and PatientBoss takes its place, so the paths to the pieces and the
// shock prefabs have to be given again for the new component.
const char* const PATIENT = R"({
  "from": "Prefabs/Boss/Boss",
  "components": { "BossScript": null, "PatientBoss": {
    "body": "/body", "head": "/head", "leftHand": "/leftHand", "rightHand": "/rightHand",
    "leftFoot": "/leftFoot", "rightFoot": "/rightFoot", "bossLWFSprite": "/head/Sprites/Face",
    "bossShockHeadPrefab": "Prefabs/Boss/ShockHead", "bossShockBodyPrefab": "Prefabs/Boss/ShockBody",
    "bossShockHandPrefab": "Prefabs/Boss/ShockHand", "bossShockFootPrefab": "Prefabs/Boss/ShockFoot" } },
  "children": { "Actions": null }
})";
}  // namespace

class BodyParts : public BossScene {
 protected:
  // The customization model is in the scene before the boss is copied, and a frame is run after
  // his set-up, so each test starts with a boss who has already lived through one.
  BodyParts() {
    scene.Add<BossCustomizationModel>();
    Physics::SetGravity(Vec3(0));
    boss = World::Copy(Templates::Read("Tests/Patient", PATIENT))->Get<PatientBoss>();
    boss->InitScriptWithHP(BossScript::DEFAULT_MAX_HP, "");
    boss->SkipStartUpRemark();
    World::RunFrame();
  }
  // The list has a slot for each WoundID, and a slot is null while that wound is absent. Its size
  // therefore says nothing, and the filled slots are counted.
  int WoundsOn(const Ref<BodyPart>& part) {
    return static_cast<int>(
        std::ranges::count_if(part->currentWounds, [](const auto& w) { return bool(w); }));
  }
  int WoundedParts() {
    return static_cast<int>(std::ranges::count_if(
        boss->AllBodyParts(), [&](const auto& part) { return part && WoundsOn(part) > 0; }));
  }

  Ref<PatientBoss> boss;
};

TEST_F(BodyParts, OnlyHardHitsOfWallsHurtAndOnlyOnceInAWhile) {
  struct Case {
    const char* tag;
    float speed;
    size_t hits;
  };
  // The rows share one boss, and hits is the running total. A wall at 59.9 is too slow and a crate
  // at 100 does not count. A wall at 60 gives the first hit, and the one at 200 adds none because
  // it follows at once.
  for (const Case& c :
       {Case{"Wall", 59.9f, 0}, Case{"Crate", 100, 0}, Case{"Wall", 60, 1}, Case{"Wall", 200, 1}}) {
    auto other = World::Create("Other");
    other->tag = c.tag;
    Contact contact;
    contact.other = other->Add<BoxCollider>();
    contact.relativeVelocity = {0, c.speed, 0};
    boss->leftFoot->OnContactStart(contact);
    World::Destroy(other);
    EXPECT_EQ(boss->hits.size(), c.hits) << c.tag << " at " << c.speed;
  }
  // After 3.1 seconds the pause that swallowed the last hit is over.
  World::RunFor(3.1f);
  EXPECT_TRUE(boss->CanHitWall());
}

TEST_F(BodyParts, WoundsGrowWorseFadeAndStartAnew) {
  // A reference to the slot, not a copy, so the checks below see it empty when the wound fades and
  // fill again with the next cut.
  auto& wound = boss->head->currentWounds[ToInt(WoundID::Cut)];
  boss->head->ApplyWound(WoundID::Cut);
  const Ref<SceneObject> first = wound;
  EXPECT_EQ(first->Get<Sprite>()->SpriteName(), "Wound_Cut_Head_0");
  boss->head->ApplyWound(WoundID::Cut);
  // The second cut changes the picture on the same object instead of adding another.
  EXPECT_EQ(wound, first);
  EXPECT_EQ(first->Get<Sprite>()->SpriteName(), "Wound_Cut_Head_1");
  for (int i = 0; i < 20; ++i) boss->head->ApplyWound(WoundID::Cut);  // there are not so many pictures
  EXPECT_EQ(first->Get<Sprite>()->SpriteName(), "Wound_Cut_Head_2");
  // The wound is already paler after 5.3 seconds and gone by 5.7. The next cut then begins with
  // picture 0, not where the old one stopped.
  World::RunFor(5.3f);
  EXPECT_LT(first->Get<Sprite>()->color.a, 0.7f);
  World::RunFor(0.4f);
  EXPECT_FALSE(wound);
  boss->head->ApplyWound(WoundID::Cut);
  EXPECT_EQ(wound->Get<Sprite>()->SpriteName(), "Wound_Cut_Head_0");
}

TEST_F(BodyParts, AWoundSpreadsToNeighboursThatAreNotSevered) {
  struct Case {
    const char* what;
    Ref<BodyPart> hit;
    float chance;
    int wounded;
  };
  boss->leftHand->SeverBodyPart();
  // The part that is hit is wounded even at chance 0, which makes 1. A chance above 1 makes the
  // spread certain: from the body it reaches all six parts but the severed hand, which makes 5.
  // From the foot it reaches the body and goes no further, which makes 2.
  for (const Case& c :
       {Case{"no chance", boss->body, 0, 1}, Case{"from the body to all but one", boss->body, 1.1f, 5},
        Case{"from a foot no further than to the body", boss->leftFoot, 1.1f, 2}}) {
    c.hit->ApplyWoundSpread(WoundID::Burn, c.chance);
    EXPECT_EQ(WoundedParts(), c.wounded) << c.what;
    for (const auto& part : boss->AllBodyParts()) {
      if (part) part->HealNow();
    }
    // The heal brings the hand back, so it is severed again for the next row.
    boss->leftHand->SeverBodyPart();
    World::RunFrame();
  }
}

TEST_F(BodyParts, ASeveredPieceFallsOffAndComesBackWithTheHeal) {
  Physics::SetGravity({0, -49, 0});
  auto hand = boss->leftHand;
  // With the other parts kinematic, gravity moves the hand alone.
  for (const auto& part : boss->AllBodyParts()) {
    if (part && part != hand) part->ToggleRigidBodyKinematic(true);
  }
  boss->body->SeverBodyPart();
  EXPECT_FALSE(boss->IsDrasticEffect());
  // Neither a second severing nor a drag may lock the joint again: it must still be free along x.
  hand->SeverBodyPart();
  hand->SeverBodyPart();
  hand->draggableObject->TouchBegan(Vec3(0));
  hand->draggableObject->TouchEnded(Vec3(0));
  EXPECT_EQ(hand->object->Get<RagdollJoint>()->xMotion, JointMotion::Free);
  World::RunFor(0.5f);
  EXPECT_LT(hand->object->LocalPosition().y, -3);
  // Halfway through the heal of 0.2 seconds the hand still counts as severed. Afterwards it must
  // be near its original place again.
  hand->HealOverTime(0.2f);
  World::RunFor(0.1f);
  EXPECT_TRUE(hand->bodyPartSevered);
  World::RunFor(1);
  EXPECT_FALSE(hand->bodyPartSevered);
  EXPECT_FALSE(boss->IsDrasticEffect());
  EXPECT_LT(glm::distance(hand->object->LocalPosition(), hand->partOriginalPosition), 0.6f);
}

TEST_F(BodyParts, TimedChangesReplaceEachOtherAndEndOnTheirTarget) {
  auto foot = boss->rightFoot;
  foot->ToggleRigidBodyKinematic(true);
  foot->object->SetLocalAngles({0, 0, 350});
  // From 350 to 10 degrees the short way is 20 degrees, so the halfway point is 0. The long way
  // back would be at 180 by then.
  foot->SetBodyPartRotationOverTime({0, 0, 10}, 1);
  World::RunFor(0.5f);
  EXPECT_NEAR(foot->object->LocalAngles().z, 0, 1) << "through 360, not all the way back";
  // The first turn has 0.5 seconds left and would end at 10 degrees together with this one.
  // Arriving at 90 shows that it was stopped.
  foot->SetBodyPartRotationOverTime({0, 0, 90}, 0.5f);
  World::RunFor(0.6f);
  EXPECT_NEAR(foot->object->LocalAngles().z, 90, 0.01f);

  const float depth = foot->object->Position().z;
  // The z of 50 is not used: the piece keeps its depth and takes only x and y from the target. The
  // scale of 3 does not show on the object itself, which stays at 1.
  foot->SetBodyPartPositionOverTime({1, 2, 50}, 0.2f);
  foot->SetBodyPartScale(Vec3(3));
  foot->SetSkinColorOverTime({1, 0, 0, 1}, 5);
  // The change to red would still be running at the check. Pure green shows that the later call
  // ended it.
  foot->SetSkinColorOverTime({0, 1, 0, 1}, 0.2f);
  World::RunFor(0.3f);
  EXPECT_EQ(foot->object->LocalPosition(), Vec3(1, 2, depth));
  EXPECT_EQ(foot->object->LocalScale(), Vec3(1));
  EXPECT_EQ(foot->skinLWFSprite->Look().ColorOf("_Color"), Color(0, 1, 0, 1));
}

TEST_F(BodyParts, ACutHeadIsMendedOnceAndNeverStaysWithoutCollider) {
  auto head = boss->head;
  // Tells which of the full, small and large colliders are active, in that order. Exactly one
  // should be at each check, or the head could not be hit.
  auto solid = [&] {
    return std::array{head->fullHeadCollider->IsActive(), head->smallCollider->IsActive(),
                      head->largeCollider->IsActive()};
  };
  head->CutOffHead(true, 1);
  head->CutOffHead(false, 9);  // ignored
  EXPECT_TRUE(head->halfHeadGO);
  EXPECT_TRUE(head->largeMask->IsActive());
  World::RunFor(0.2f);
  EXPECT_EQ(solid(), (std::array{false, false, true}));
  // The ray starts 3 above the large collider and goes straight down. What it meets must lead back
  // to the head's BodyPart, so that hits on the remaining half still find their target.
  const auto touched = Physics::Ray(head->largeCollider->WorldBounds().Center() + Vec3(0, 3, 0), {0, -1, 0});
  ASSERT_TRUE(touched);
  EXPECT_EQ(touched->collider->object->Get<BodyPart>(), Ref<BodyPart>(head));  // it can still be hit
  // The heal comes right after the mending and finds a head that is already whole. Doing the work
  // twice must not move the sprites or leave the rigid body kinematic.
  head->FixCutOffHead();
  head->HealNow();
  World::RunFor(0.2f);
  EXPECT_EQ(solid(), (std::array{true, false, false}));
  EXPECT_FALSE(head->halfHeadGO);
  EXPECT_EQ(head->spritesContainer->LocalPosition(), head->partSpritesOriginalPosition);
  EXPECT_FALSE(head->myRigidBody->isKinematic);

  // About 0.4 seconds have passed since the first cut, which was to last 1. After 0.7 more its
  // time is over, and a timer left from it would mend this cut too early. This cut's own second
  // ends within the last wait.
  head->CutOffHead(false, 1);
  World::RunFor(0.7f);  // past the time of the first cut
  EXPECT_TRUE(head->isCutInHalf);
  World::RunFor(0.5f);
  EXPECT_FALSE(head->isCutInHalf);
}

TEST_F(BodyParts, APieceCaughtBehindSomethingIsFreed) {
  const auto wall = World::Create("Wall");
  wall->SetLayer(Layers::Number("Wall"));
  wall->SetPosition({2, 0, 0});
  // Centred at x 2 and 2 wide, the wall covers x 1 to 3. A piece put at 3.6 is therefore beyond
  // it, seen from the body, and 40 of height leaves no quick way round.
  wall->Add<BoxCollider>()->size = {2, 40, 10};
  World::RunFor(0.1f);
  for (const BodyPartType type : {BodyPartType::LeftFoot, BodyPartType::Head}) {
    const auto piece = boss->GetBodyPart(type)->object;
    const auto distance = [&] { return glm::distance(piece->Position(), boss->body->object->Position()); };
    piece->SetPosition({3.6f, 0, 0});
    // Being caught for 0.3 seconds is not yet enough to free a piece, but 4 more are.
    World::RunFor(0.3f);
    EXPECT_GT(distance(), 2) << ToName(type);
    World::RunFor(4);
    EXPECT_LT(distance(), 1.7f) << ToName(type);
  }
}

TEST_F(BodyParts, HeIsHeldUntilTheLastFingerIsLifted) {
  const auto hand = boss->leftHand->draggableObject, foot = boss->rightFoot->draggableObject;
  for (const auto& piece : {hand, foot}) piece->TouchBegan(Vec3(0));
  hand->TouchEnded(Vec3(0));
  EXPECT_TRUE(boss->IsBeingDragged());
  foot->TouchEnded(Vec3(0));
  EXPECT_FALSE(boss->IsBeingDragged());
}

TEST_F(BodyParts, ThingsStickUntilTheHeal) {
  auto arrow = World::Create("Arrow");
  arrow->SetPosition({1, 1, 0});
  // Attaching keeps the arrow where it is in the world. From then on it follows: the body moves by
  // 2, and the arrow goes from x 1 to 3.
  boss->body->AttachGameObject(arrow);
  EXPECT_EQ(arrow->Position(), Vec3(1, 1, 0));
  boss->body->object->Move({2, 0, 0});
  EXPECT_EQ(arrow->Position(), Vec3(3, 1, 0));
  // Attached things go when the heal ends, not when it starts: the arrow is still there after 0.2
  // of the 0.3 seconds.
  boss->body->HealOverTime(0.3f);
  World::RunFor(0.2f);
  EXPECT_TRUE(arrow);
  World::RunFor(0.3f);
  EXPECT_FALSE(arrow);
}

// The boss's physical states.

TEST_F(BodyParts, APinHoldsUntilItIsAllowedToGo) {
  auto place = [&] { return Vec2(boss->body->object->Position()); };
  auto post = World::Create("Post")->Add<Rigidbody>();
  post->isKinematic = true;
  post->object->SetPosition({-4, 0, 0});

  boss->Pin(Vec2(2, 1), true);
  // He is already pinned, so this call changes nothing and he stays at (2, 1) instead of going to
  // the post at x -4.
  boss->Pin(post, false);  // refused
  World::RunFor(1);
  EXPECT_LT(glm::distance(place(), Vec2(2, 1)), 0.1f);
  // A pin made with true is undone by Unpin(true) but not by Unpin(false). The pin further down is
  // made with false, and there Unpin(false) is enough.
  boss->Unpin(false);
  World::RunFor(0.2f);
  EXPECT_TRUE(boss->body->object->Get<FixedJoint>());
  boss->Unpin(true);
  World::RunFor(0.2f);
  EXPECT_FALSE(boss->body->object->Get<FixedJoint>());

  boss->Pin(post, false);
  World::RunFor(0.2f);
  boss->Unpin(false);
  // A second is time enough for a late joint to appear if letting go had not called it off.
  World::RunFor(1);
  EXPECT_FALSE(boss->body->object->Get<FixedJoint>()) << "let go before the pin was in";
}

TEST_F(BodyParts, DepthShiftsHappenOnce) {
  const float depth = boss->head->object->Position().z, center = boss->head->fullHeadCollider->center.z;
  boss->MoveBossForwardZ();
  // The second call must add nothing: the shift is 5, not 10, so one call of MoveBossNormalZ takes
  // it back.
  boss->MoveBossForwardZ();
  EXPECT_NEAR(boss->head->object->Position().z, depth - 5, 1e-4f);
  boss->MoveBossNormalZ();
  EXPECT_NEAR(boss->head->object->Position().z, depth, 1e-4f);
  // This shift changes the centre of the collider. Time runs both with it and after it is undone,
  // so that pieces pushed apart by it would show in the last check.
  boss->MoveBossCollidersForwardZ();
  EXPECT_EQ(boss->head->fullHeadCollider->center.z, center - 5);
  World::RunFor(0.5f);
  boss->MoveBossCollidersNormalZ();
  World::RunFor(0.5f);
  EXPECT_LT(glm::distance(boss->head->object->Position(), boss->body->object->Position()), 2)
      << "still together";
}

TEST_F(BodyParts, AShockBlinksForItsTimeAndSurvivesAHeal) {
  // Entries of destroyed overlays stay in the list as null, so they are subtracted from its size.
  auto overlays = [&] {
    return boss->body->attachedGameObjects.size() -
           std::ranges::count(boss->body->attachedGameObjects, nullptr);
  };
  const int faults = Log::ExceptionCount();
  boss->PlayShockAction(1.0f);
  EXPECT_EQ(overlays(), 1u);
  World::RunFor(0.9f);
  EXPECT_EQ(overlays(), 1u);
  // A heal destroys what is attached to a piece, here in the middle of a shock. The shock must
  // still end by itself, without an exception being logged.
  boss->head->HealNow();
  World::RunFor(0.5f);
  EXPECT_EQ(overlays(), 0u);
  EXPECT_EQ(Log::ExceptionCount(), faults);
  boss->leftHand->SeverBodyPart();
  boss->PlayShockAction();
  EXPECT_EQ(overlays(), 0u) << "none while a piece is off";
}

TEST_F(BodyParts, BulletHolesStayOnThePiece) {
  for (auto [type, reach] : {std::pair(BodyPartType::Head, 0.65f), std::pair(BodyPartType::Body, 0.4f),
                             std::pair(BodyPartType::LeftHand, 0.18f)}) {
    auto part = boss->GetBodyPart(type);
    // The point is 3 away from the centre, well off each of these pieces. The hole must be drawn
    // in to the piece's reach, such as 0.65 for the head, measured without depth.
    part->AddBulletHole(part->object->Position() + Vec3(3, 0, 0));
    ASSERT_EQ(part->attachedGameObjects.size(), 1u);
    EXPECT_NEAR(glm::distance(Vec2(part->attachedGameObjects[0]->Position()), Vec2(part->object->Position())),
                reach, 0.01f);
  }
}
