/*
 * Asks for colliders by ray, overlap and sweep among three fixed shapes in a row, without running
 * a step, so the answers must follow the objects at once. Each shape has its own layer, which lets
 * a mask pick or leave out one of them.
 */
#include "platform/physics/Things.h"

namespace {
// Joins the tags in the order found, so one comparison checks both the members and their order.
std::string Tags(const std::vector<Ref<Collider>>& found) {
  std::string tags;
  for (const auto& collider : found) tags += collider->object->tag;
  return tags;
}
}  // namespace

class Queries : public testing::Test {
 protected:
  void SetUp() override {
    // Along x the shapes cover -0.5 to 0.5, 2.5 to 3.5 and 5.75 to 6.25. The expected hits come
    // from these edges.
    Put("a", R"("BoxCollider": {})", {0, 0, 0}, 0);
    Put("b", R"("SphereCollider": {"isTrigger": true})", {3, 0, 0}, 5);
    Put("c", R"("CapsuleCollider": {"radius": 0.25, "height": 2}, "Rigidbody": {})", {6, 0, 0}, 6);
  }
  void Put(const char* tag, const char* components, const Vec3& position, int layer) {
    auto object = Thing(components, position);
    object->tag = tag;
    object->SetLayer(layer);
  }
};

TEST_F(Queries, ARayFindsTheFirstColliderThatDoesNotContainItsOrigin) {
  struct Case {
    const char* what;
    Vec3 origin, direction;
    float length;
    int mask;
    const char* tag;
    float x;
  };
  for (const Case& c : {
           // The direction need not have length 1. The ray of length 4 ends at -1, short of the
           // box, and a direction of zero finds nothing.
           Case{"from the left", {-5, 0, 0}, {2, 0, 0}, Physics::ENDLESS, Physics::ALL_LAYERS, "a", -0.5f},
           Case{"from inside the first",
                {0, 0, 0},
                {1, 0, 0},
                Physics::ENDLESS,
                Physics::ALL_LAYERS,
                "b",
                2.5f},
           Case{"one layer", {-5, 0, 0}, {1, 0, 0}, Physics::ENDLESS, 1 << 6, "c", 5.75f},
           Case{"too short", {-5, 0, 0}, {1, 0, 0}, 4, Physics::ALL_LAYERS, "", 0},
           Case{"past all", {-5, 3, 0}, {1, 0, 0}, Physics::ENDLESS, Physics::ALL_LAYERS, "", 0},
           Case{"a finger's touch", {6, 0.9f, -50}, {0, 0, 1}, Physics::ENDLESS, Physics::ALL_LAYERS, "c", 6},
           Case{"nowhere", {-5, 0, 0}, {0, 0, 0}, Physics::ENDLESS, Physics::ALL_LAYERS, "", 0},
       }) {
    auto hit = Physics::Ray(c.origin, c.direction, c.length, c.mask);
    EXPECT_EQ(hit ? hit->collider->object->tag : "", c.tag) << c.what;
    if (hit) {
      EXPECT_NEAR(hit->point.x, c.x, 0.01f) << c.what;
    }
  }
}

TEST_F(Queries, AnOverlapListsEveryColliderInOrder) {
  // A reach of 2.8 spans 0.2 to 5.8 and just touches both neighbours; 2.4 misses them. The order
  // is not by nearness, or b would come first.
  EXPECT_EQ(Tags(Physics::OverlapSphere({3, 0, 0}, 2.8f)), "abc");
  EXPECT_EQ(Tags(Physics::OverlapSphere({3, 0, 0}, 2.4f)), "b");
  EXPECT_EQ(Tags(Physics::OverlapSphere({3, 0, 0}, 9, ~(1 << 5))), "ac");
  World::FindAllWithTag("a")[0]->SetPosition({50, 0, 0});  // seen at once
  EXPECT_EQ(Tags(Physics::OverlapSphere({50, 0, 0}, 1)), "a");
}

TEST_F(Queries, ASweepGivesAllItTouchesFromItsStartOn) {
  auto hits = Physics::SweepSphere({3, 0.6f, 0}, 0.3f, {1, 0, 0});
  ASSERT_EQ(hits.size(), 2u);
  EXPECT_EQ(hits[0].collider->object->tag, "b");
  // The sphere already overlaps b at its start, as their centres are 0.6 apart and the radii add
  // up to 0.8. That counts as a hit at distance 0.
  EXPECT_EQ(hits[0].distance, 0);
  EXPECT_EQ(hits[1].collider->object->tag, "c");
  // The capsule's side is at 5.75, less the radius of 0.3 and the start at 3.
  EXPECT_NEAR(hits[1].distance, 2.45f, 0.02f);
}
