/*
 * Runs small play scripts against a real button and compares the outcome with an exact text. Each
 * script is written to a file and run, and its error output is caught, so a test sees either
 * "good" or the failing line with its reason. The counter lives as long as the test, so its clicks
 * add up from one script to the next.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

#include "platform/Platform.h"
#include "platform/files/Files.h"
#include "platform/testing/PlayScript.h"

namespace {
// A button that counts its clicks in its label, and a curtain that can be drawn before it.
class Counter : public Component {
 public:
  void Count() {
    // The third click throws before the label is written, so the label stays at 2.
    if (++count == 3) throw std::runtime_error("too many");
    object->GetBelow<TextMesh>()->text = std::to_string(count);
  }
  int count = 0;
};
REGISTER_COMPONENT(Counter);
// The template below names the component and its operation by text, so both have to be registered.
REGISTER_OPERATION(Counter, Count);

class PlayScriptTest : public testing::Test {
 protected:
  void SetUp() override {
    auto camera = World::Create("Camera")->Add<Camera>();
    camera->isInterface = true;
    camera->layers = LayerMask(-1);
    // The camera looks from z -10, which leaves room for a curtain in front of the button.
    camera->object->SetPosition({0, 0, -10});
    // The copy is found as "Counter(Clone)", the name that the scripts use.
    World::Copy(Templates::Read("Counter", R"({
        "components": { "Counter": {}, "BoxCollider": {},
                        "Button": { "quick": true, "onClick": [{ "target": ".", "operation": "Count" }] } },
        "children": { "Label": { "components": { "TextMesh": { "text": "0" } } } } })"));
  }
  static std::string Play(const std::string& steps) {
    const std::string file = Files::DataFolder() + "steps.play";
    // The temporary stream closes at the end of this statement, so the steps are on disk before
    // the script reads them.
    std::ofstream(file) << steps;
    testing::internal::CaptureStderr();
    const bool isGood = PlayScript(file).Run();
    std::string report = testing::internal::GetCapturedStderr();
    // Cutting the report at the file's name drops the folder, which differs between machines. A
    // failed run has to name the file, or substr throws.
    return isGood ? "good" : report.substr(report.find("steps.play"));
  }
};
}  // namespace

TEST_F(PlayScriptTest, PlaysAndTellsWhatFailed) {
  EXPECT_EQ(Play("# a remark\n\nwait until Counter(Clone) is there\ntap Counter(Clone)\nexpect text 1 in "
                 "Counter(Clone)\n"),
            "good");
  // The tap in the middle of the screen hits the same button. It was clicked once by the script
  // before, so the label now says 2.
  EXPECT_EQ(Play("tap at 0.5 0.5\nexpect text 9 in Label\n"),
            "steps.play:2: expect text 9 in Label: Label says \"2\"\n");
  EXPECT_EQ(Play("expect Nobody is there\n"), "steps.play:1: expect Nobody is there: it is not\n");
  EXPECT_EQ(Play("dance\n"), "steps.play:1: dance: this is no step\n");
  EXPECT_EQ(Play("wait until Nobody is there\n"),
            "steps.play:1: wait until Nobody is there: waited too long for Nobody to come\n");

  auto curtain = World::Create("Curtain");
  // At z -5 the curtain lies between the camera and the button.
  curtain->SetPosition({0, 0, -5});
  curtain->Add<BoxCollider>();
  EXPECT_EQ(Play("tap Counter(Clone)\n"), "steps.play:1: tap Counter(Clone): Counter(Clone) is covered\n");
}

TEST_F(PlayScriptTest, FailsOnAnyException) {
  EXPECT_THAT(Play("tap Counter(Clone)\ntap Counter(Clone)\ntap Counter(Clone)\n"),
              testing::StartsWith("steps.play:3: tap Counter(Clone): exception: too many"));
}
