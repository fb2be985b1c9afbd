// The office computer. Every now and then it shows something of its own accord.
#include "platform/Platform.h"
#include "progression/ObjectiveController.h"
#include "weapons/guns/FPSInteractionScript.h"

namespace {

const Color GREEN(0, 1, 0), YELLOW(1, 0.9215686f, 0.0156863f), RED(1, 0, 0), BLUE(0, 0, 1), CYAN(0, 1, 1);

// One endless routine picks a scene and awaits its end, so two scenes never share the lights or
// the screen. Each must leave things as OnFirstFrame set them: light1 green, light2 and the
// pictures hidden.
class Stage1ScreenSaver : public Component {
 public:
  Ref<Sprite> dozSprite, blackSprite, screenSprite, calculatorSprite;
  Ref<SceneObject> mouse;
  Ref<Sprite> light1, light2;
  float leastWait = 10, mostWait = 20;
  TEMPLATE_FIELDS(Component, dozSprite, blackSprite, screenSprite, calculatorSprite, mouse, light1, light2,
                  leastWait, mostWait)

  void OnFirstFrame() override {
    for (const auto& sprite : {blackSprite, dozSprite, screenSprite, calculatorSprite, light2})
      Show(sprite, false);
    light1->color = GREEN;
    StartRoutine("WaitAndDoSomething", WaitAndDoSomething());
  }

 private:
  Routine WaitAndDoSomething() {
    for (;;) {
      co_await Seconds(Random::Range(leastWait, mostWait));
      const float choice = Random::Range(0.0f, 1.0f);
      // The picture gets 0.1 and each of the other six scenes a step of 0.15, so those are equally
      // likely. A choice of 0.5 lands in Calculate.
      if (choice < 0.1f) {
        co_await FadeToPicture();
      } else if (choice < 0.25f) {
        co_await PlayGame();
      } else if (choice < 0.4f) {
        co_await ReadPage("Stage1_ScreenFacebook", BLUE);
      } else if (choice < 0.55f) {
        co_await Calculate();
      } else if (choice < 0.7f) {
        co_await CycleColors();
      } else if (choice < 0.85f) {
        co_await Crash();
      } else {
        co_await Flash(light2, YELLOW, 10);
      }
    }
  }

  Routine PlayGame() {
    ShowScreen("Stage1_ScreenFantasy");
    light2->color = BLUE;
    // Forty steps of 0.1 seconds make 4 seconds. The last step leaves light1 yellow, which Rest
    // puts right.
    for (int i = 0; i < 40; ++i) {
      const bool isOn = i % 2 == 0;
      Show(light2, isOn);
      light1->color = isOn ? CYAN : YELLOW;
      co_await Seconds(0.1f);
    }
    Rest();
  }

  Routine ReadPage(std::string page, Color light) {
    ShowScreen(page);
    light1->color = light;
    co_await Seconds(5);
    Rest();
  }

  Routine Calculate() {
    ShowScreen("Stage1_ScreenReddit");
    co_await Seconds(5);
    Show(calculatorSprite, true);
    co_await Flash(light2, GREEN, 9);
    co_await Flash(light2, YELLOW, 9);
    co_await Flash(light2, RED, 9);
    // Flash ends with the light hidden, so it is shown again here, still red, for a steady moment.
    Show(light2, true);
    co_await Seconds(0.7f);
    Show(calculatorSprite, false);
    Show(light2, false);
    co_await Seconds(0.7f);
    Rest();
  }

  // From red over green and blue back to red, three times.
  Routine CycleColors() {
    constexpr int STEPS = 51, ROUNDS = 3;
    std::array<int, 3> channels{STEPS, 0, 0};
    Show(light2, true);
    // Nine changes of 51 frames each. One channel hands its share to the next, so the sum stays at
    // 51: after 20 frames the first change stands at (31, 20, 0), about 0.61 red and 0.39 green.
    for (size_t change = 0; change < ROUNDS * channels.size(); ++change) {
      int& falling = channels[change % 3];
      int& rising = channels[(change + 1) % 3];
      while (falling > 0) {
        --falling;
        ++rising;
        const auto part = [&](size_t channel) { return static_cast<float>(channels[channel]) / STEPS; };
        light1->color = light2->color = Color(part(0), part(1), part(2));
        co_await NextFrame();
      }
    }
    Rest();
  }

  Routine Crash() {
    co_await Flash(light1, GREEN, 9);
    co_await Flash(light1, YELLOW, 9);
    co_await Flash(light1, RED, 9);
    Show(light1, true);
    co_await Seconds(0.7f);
    ShowScreen("Stage1_ScreenBlueScreen");
    co_await Seconds(3);
    // There is no wait before the cover, so the blue screen cuts straight to black, and it is gone
    // when Uncover lifts the black.
    Show(screenSprite, false);
    Cover(1);
    Show(light1, false);
    co_await Seconds(5);
    Show(light1, true);
    light1->color = GREEN;
    co_await Uncover();
    co_await Seconds(1);
  }

  Routine FadeToPicture() {
    co_await OverTime(2.5f, [this](float done) {
      Cover(done);
      light1->color = Color(0, 1, 0, 1 - done);
    });
    light1->color = RED;
    co_await Seconds(0.5f);
    // Put up while the black is still opaque, so that Uncover fades it into view.
    Show(dozSprite, true);
    co_await Uncover();
    co_await Seconds(2.5f);
    co_await NudgeMouse(1, 0.3f);
    Show(dozSprite, false);
    light1->color = GREEN;
    co_await NudgeMouse(4, 0.7f);
  }

  Routine NudgeMouse(int strokes, float seconds) {
    const Vec3 place = mouse->LocalPosition();
    co_await OverTime(seconds, [=, this](float done) {
      // Each stroke is half a sine wave. One stroke goes 0.15 to the left and back; four swing
      // left and right twice. A whole number of strokes ends at zero.
      const float way = 0.15f * std::sin(static_cast<float>(strokes) * PI * done);
      mouse->SetLocalPosition(place - Vec3(way, 0, 0));
    });
    // In floating point the last sine is not quite zero; putting back the exact place keeps small
    // errors from adding up.
    mouse->SetLocalPosition(place);
  }

  static Routine Flash(Ref<Sprite> light, Color color, int times) {
    light->color = color;
    // Even steps show the light and odd ones hide it, so it ends hidden. Nine times take 18 steps,
    // or 0.63 seconds.
    for (int i = 0; i < times * 2; ++i) {
      Show(light, i % 2 == 0);
      co_await Seconds(0.035f);
    }
  }

  Routine Uncover() {
    co_await OverTime(1, [this](float done) { Cover(1 - done); });
    // Cover leaves the sprite active even at opacity 0, so it is hidden here.
    Show(blackSprite, false);
  }
  void Cover(float opacity) {
    Show(blackSprite, true);
    blackSprite->color.a = opacity;
  }

  void ShowScreen(const std::string& picture) {
    screenSprite->SetSprite(picture);
    Show(screenSprite, true);
  }
  void Rest() {
    Show(screenSprite, false);
    Show(light2, false);
    light1->color = GREEN;
  }
  static void Show(const Ref<Sprite>& sprite, bool isOn) { sprite->object->SetActive(isOn); }
};
REGISTER_COMPONENT(Stage1ScreenSaver);

// Its monitor can be shot to pieces. Somebody always puts up a new one.
class Stage1FPSInteractionObjective : public FPSInteractionScript {
 public:
  void TriggerInteraction() override {
    // Asked before the base class acts, so progress goes by the state the monitor was in when it
    // was hit.
    if (!isActed) ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objNewMonitor, 1);
    FPSInteractionScript::TriggerInteraction();
  }
};
REGISTER_COMPONENT(Stage1FPSInteractionObjective);

}  // namespace
