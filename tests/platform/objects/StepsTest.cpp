/*
 * Fixes the order in which components hear about creation, frames and destruction. Each Teller
 * adds its word and the step to one shared list, and Story hands that list over and empties it, so
 * a check sees what has happened since the one before. A bare call to Story throws away steps that
 * don't matter. Later tests add components that create, free or destroy objects in the middle of a
 * step.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/objects/World.h"

namespace {
std::vector<std::string> story;

class Teller : public Component {
 public:
  std::string word = "?";
  TEMPLATE_FIELDS(Component, word)

  void OnCreate() override { Tell("create"); }
  void OnEnable() override { Tell("on"); }
  void OnFirstFrame() override { Tell("first"); }
  void OnPhysicsStep() override { Tell("physics"); }
  void OnFrame() override { Tell("frame"); }
  void OnAfterFrame() override { Tell("after"); }
  void OnDisable() override { Tell("off"); }
  void OnDestroy() override { Tell("end"); }
  void Tell(const std::string& step) { story.push_back(word + " " + step); }
};
REGISTER_COMPONENT(Teller);

// Fails in OnFrame but tells its other steps like a Teller, which shows that one fault doesn't
// cost it the rest.
class EarlyTeller : public Teller {
 public:
  void OnFrame() override { throw std::runtime_error("tripped over a word"); }
};
// The -1 puts it ahead of Teller, which has no such number, even when it is added later.
REGISTER_COMPONENT_FIRST(EarlyTeller, -1);

std::vector<std::string> Story() {
  return std::exchange(story, {});
}
using Words = std::vector<std::string>;

Ref<SceneObject> Pair() {
  return Templates::Read("Tests/Pair", R"({
    "components": {"Teller": {"word": "parent"}},
    "children": {"Child": {"components": {"Teller": {"word": "child"}}}}})");
}

class StepOrder : public testing::Test {
 protected:
  // The list outlives a test, so leftovers of the one before have to go.
  void SetUp() override { story.clear(); }
};
}  // namespace

TEST_F(StepOrder, ComeInOrderFromCreationToDestruction) {
  auto pair = World::Copy(Pair());
  EXPECT_EQ(pair->Name(), "Pair(Clone)");
  // An object is created and switched on before its child is created, while the later steps go
  // through parent and child one step at a time.
  EXPECT_EQ(Story(), (Words{"parent create", "parent on", "child create", "child on"}));
  World::RunFrame();  // the first physics step is due in the second frame
  EXPECT_EQ(Story(), (Words{"parent first", "child first", "parent frame", "child frame", "parent after",
                            "child after"}));
  World::RunFrame();
  EXPECT_EQ(Story(), (Words{"parent physics", "child physics", "parent frame", "child frame", "parent after",
                            "child after"}));
  // Takes effect in the next frame, in which neither of the two gets another OnFrame; each is
  // switched off and then ended, the parent first.
  World::Destroy(pair);
  World::RunFrame();
  EXPECT_EQ(Story(), (Words{"parent off", "parent end", "child off", "child end"}));
  EXPECT_FALSE(pair);
}

// Switches itself off after the first copy, or each frame would add another pair.
class Maker : public Component {
 public:
  void OnFrame() override {
    World::Copy(Pair());
    SetEnabled(false);
  }
};
REGISTER_COMPONENT(Maker);

TEST_F(StepOrder, SetUpWhatAFrameMakesBeforeItIsDrawn) {
  World::Create("Maker")->Add<Maker>();
  World::RunFrame();
  // The pair is made during OnFrame and gets no OnFrame of its own in this frame, but OnFirstFrame
  // and OnAfterFrame still come.
  EXPECT_EQ(Story(), (Words{"parent create", "parent on", "child create", "child on", "parent first",
                            "child first", "parent after", "child after"}));
}

TEST_F(StepOrder, OfAnInactiveChildWaitForItsFirstActivation) {
  auto original = Pair();
  original->Child("Child")->SetActive(false);
  auto pair = World::Copy(original);
  auto child = pair->Child("Child");
  // The fields are filled from the template although OnCreate hasn't run yet.
  EXPECT_EQ(child->Get<Teller>()->word, "child");
  World::RunFrame();
  Story();
  child->SetActive(true);
  EXPECT_EQ(Story(), (Words{"child create", "child on"}));
  // Switching off the parent also switches off the child, whose own setting is untouched.
  pair->SetActive(false);
  EXPECT_EQ(Story(), (Words{"parent off", "child off"}));
  World::RunFrame();
  EXPECT_EQ(Story(), Words{});
}

TEST_F(StepOrder, OfAFaultyComponentDoNotStopTheOthers) {
  auto object = World::Create("Object");
  object->Add<Teller>()->word = "late";
  object->Add<EarlyTeller>()->word = "early";
  Story();
  World::RunFrame();
  // "early" leads in OnFirstFrame although it was added last, but comes second in OnAfterFrame.
  // Its "frame" is missing because OnFrame threw.
  EXPECT_EQ(Story(), (Words{"early first", "late first", "late frame", "late after", "early after"}));
  ASSERT_EQ(Log::ExceptionCount(), 1);
  EXPECT_EQ(Log::Entries().back().text, "tripped over a word");
  EXPECT_EQ(Log::Entries().back().trace, "EarlyTeller.OnFrame");
}

TEST_F(StepOrder, StopForAnObjectThatIsToBeDestroyed) {
  auto object = World::Create("Object");
  object->Add<Teller>();
  World::RunFrame();
  Story();
  Event<> event;
  event.Subscribe(object->Get<Teller>(), [] { story.push_back("heard"); });
  // Due at once, so the next frame would call it if the object weren't about to go.
  object->Get<Teller>()->CallLater({"Call", [] { story.push_back("called"); }}, 0);
  World::Destroy(object);
  EXPECT_TRUE(object);  // usable until the frame ends
  event.Raise();
  World::RunFrame();
  // Neither "heard" nor "called" appears: destruction silences subscriptions and pending calls at
  // once, although the object can still be used.
  EXPECT_EQ(Story(), (Words{"? off", "? end"}));
  EXPECT_THROW(object->Name(), MissingObject);
  event.Raise();
  EXPECT_EQ(Story(), Words{});
}

namespace {
// Asks for another destruction while one is being carried out.
class Undertaker : public Component {
 public:
  Ref<SceneObject> next;
  void OnDestroy() override { World::Destroy(next); }
};
REGISTER_COMPONENT(Undertaker);
// Takes the child out of the parent at the moment the parent ends.
class Releaser : public Component {
 public:
  void OnDestroy() override { object->Child("Child")->SetParent(nullptr); }
};
REGISTER_COMPONENT(Releaser);
}  // namespace

// Destroying "First" makes the Undertaker destroy the parent, and the Releaser then saves the
// child. The child must live on as an object of its own and get its OnFrame once in a frame,
// neither lost nor listed twice.
TEST_F(StepOrder, GoOnForWhatIsLetGoInTheLastMoment) {
  auto parent = World::Copy(Pair());
  parent->Add<Releaser>();
  auto first = World::Create("First");
  first->Add<Undertaker>()->next = parent;
  World::RunFrame();
  World::Destroy(first);
  World::RunFrame();
  Story();
  World::RunFrame();
  EXPECT_EQ(std::ranges::count(Story(), "child frame"), 1);
}

TEST_F(StepOrder, OfRemovedComponentsEndWhileTheObjectStays) {
  auto object = World::Create("Object");
  auto teller = object->Add<Teller>();
  World::Remove(teller);
  World::RunFrame();
  EXPECT_FALSE(teller);
  EXPECT_TRUE(object->Components().empty());
}

namespace {
// Creates an object while the old scene is being cleared; the spark must go with that scene and
// not turn up in the new one.
class Firework : public Component {
 public:
  void OnDestroy() override { World::Create("Spark"); }
};
REGISTER_COMPONENT(Firework);
}  // namespace

TEST_F(StepOrder, LeaveNothingToTheNextScene) {
  World::Create("Rocket")->Add<Firework>();
  World::LoadScene("LoadingScene");
  World::RunFrame();
  EXPECT_FALSE(World::Find("Spark"));
}

TEST(Refs, KeepTheirPlaceInMapsAfterTheObjectHasGone) {
  auto object = World::Create("Object");
  std::unordered_map<Ref<SceneObject>, int> map{{object, 7}};
  World::Destroy(object);
  World::RunFrame();
  // A reference to a destroyed object equals nullptr, yet as a key it must still find its own
  // entry. If it hashed or compared like null there, the 7 would be lost.
  EXPECT_EQ(object, nullptr);
  EXPECT_EQ(map.at(object), 7);
  // Even in the same slot the new object is a different key, and the old reference doesn't come to
  // life again.
  auto next = World::Create("Next");  // may use the same slot again
  EXPECT_FALSE(object);
  EXPECT_FALSE(map.contains(next));
}

TEST(Places, MirroredParentsMirrorPositionsAndRolls) {
  auto gun = World::Create("Gun");
  auto muzzle = World::Create("Muzzle", gun);
  muzzle->SetLocalPosition({2, 1, 0});
  muzzle->SetLocalAngles({0, 0, 30});
  gun->SetLocalScale({-1, 1, 1});
  gun->SetPosition({10, 0, 0});
  // The mirror turns the local x of 2 into -2, and 10 - 2 = 8. The roll of 30 becomes -30, read as
  // 330.
  EXPECT_NEAR(muzzle->Position().x, 8, 1e-5);
  EXPECT_NEAR(muzzle->Angles().z, 330, 1e-3);
  // Leaving the parent keeps the place in the world, so the mirroring has to move into the
  // muzzle's own scale, where x becomes -1.
  muzzle->SetParent(nullptr);
  EXPECT_NEAR(muzzle->Position().x, 8, 1e-5);
  EXPECT_NEAR(muzzle->Angles().z, 330, 1e-3);
  EXPECT_NEAR(muzzle->LocalScale().x, -1, 1e-5);
}
