/*
 * Sends finger, wheel and keyboard input to controls in a simulated window and checks which of
 * them answers, and with what events. Make builds a control with a box on the interface layer;
 * Press, Move and Lift turn world units into pixels, queue the input and run a frame, in which it
 * is handled. Smaller z lies nearer to the camera and is asked first. Controls ignore taps that
 * follow too soon on others, so tests wait half a second before a tap that should count. The last
 * tests leave touches aside and look at how texts read marks and break lines.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/controls/ControlTouches.h"
#include "platform/input/Fingertip.h"
#include "platform/objects/Layers.h"

namespace {
constexpr int HUD = 8;

// An interface camera of half height 5 at the world's centre, in a 1600 x 1000 window: a unit is 100 pixels.
class ControlsTest : public testing::Test {
 protected:
  void SetUp() override {
    Window::SetSize(1600, 1000);
    auto camera = World::Create("HUD Camera")->Add<Camera>();
    camera->layers.Add(HUD);
    camera->isInterface = true;
    camera->object->SetPosition({0, 0, -100});
  }

  // World (0, 0) is the middle of the window, pixel (800, 500), so (1, -1) becomes (900, 400). It
  // holds for the size set in SetUp only; a test that changes the window works out its own pixels.
  static Vec2 Pixel(const Vec2& world) { return world * 100.0f + Vec2(800, 500); }
  // The position counts from the parent, if there is one, and the size is in world units. The box
  // takes the touches and is 1 deep, so the tests set controls that cover each other apart by z.
  template <class T>
  static Ref<T> Make(const char* name, const Vec3& position, const Vec2& size,
                     Ref<SceneObject> parent = nullptr) {
    auto object = World::Create(name, parent);
    object->SetLayer(HUD);
    object->SetLocalPosition(position);
    auto box = object->Add<BoxCollider>();
    box->size = Vec3(size, 1);
    return object->Add<T>();
  }
  static void Press(const Vec2& at) {
    Input::PressFinger(0, Pixel(at));
    World::RunFrame();
  }
  static void Move(const Vec2& at) {
    Input::MoveFinger(0, Pixel(at));
    World::RunFrame();
  }
  static void Lift(const Vec2& at) {
    Input::LiftFinger(0, Pixel(at));
    World::RunFrame();
  }
  // Somebody who looks before he taps.
  void Tap(const Vec2& at) {
    // Without the pause a tap can count as made in haste and be dropped. Tests of haste call
    // finger.Tap directly.
    World::RunFor(0.5f);
    finger.Tap(Pixel(at));
  }

  Fingertip finger;
};

// Handles nothing: its box alone is enough to keep a tap from what lies behind.
class Blocker : public Component {};
REGISTER_COMPONENT(Blocker);

TEST_F(ControlsTest, FrontmostTakesTheTap) {
  auto behind = Make<Button>("Behind", {0, 0, 0}, {2, 2});
  auto front = Make<Button>("Front", {0.5f, 0, -1}, {2, 2});
  std::string clicks;
  behind->Clicked.Subscribe(behind, [&](Ref<Button>) { clicks += "b"; });
  front->Clicked.Subscribe(front, [&](Ref<Button>) { clicks += "f"; });
  // Both buttons cover x = 0 and the front one takes it. Front spans -0.5 to 1.5, so -0.8 hits
  // only the one behind, which reaches from -1 to 1.
  Tap({0, 0});
  Tap({-0.8f, 0});
  EXPECT_EQ(clicks, "fb");

  Make<Blocker>("Blocker", {0, 0, -5}, {20, 20});
  Tap({0, 0});
  EXPECT_EQ(clicks, "fb");
  behind->object->SetLocalPosition({0, 0, -6});  // pulled in front of the blocker
  Tap({0, 0});
  EXPECT_EQ(clicks, "fbb");
  // A disabled button gives the tap no click, and the blocker still keeps it from Front.
  behind->SetEnabled(false);
  Tap({0, 0});
  EXPECT_EQ(clicks, "fbb");
}

TEST_F(ControlsTest, ButtonTellsWhatTheFingerDoes) {
  auto button = Make<Button>("Button", {0, 0, 0}, {2, 2});
  std::string story;
  button->Touched.Subscribe(
      button, [&](Ref<Control>, const ControlTouch& touch) { story += ToName(touch.action) + " "; });
  World::RunFor(0.5f);
  Press({0, 0});
  // A shift of 0.1 is small enough for the touch to stay a tap. Below, 0.8 is still on the button,
  // whose half width is 1, yet it already counts as a drag, and no Tap follows.
  Move({0.1f, 0});
  Lift({0.1f, 0});
  EXPECT_EQ(story, "Press Move Release Tap ");
  story.clear();
  World::RunFor(0.5f);
  Press({0, 0});
  Move({0.8f, 0});
  Move({3, 0});
  Lift({3, 0});
  EXPECT_EQ(story, "Press Drag MovedOff Drag ReleasedOff ");
}

TEST_F(ControlsTest, GroupRaisesTheSameEventsForCodeAndTaps) {
  auto holder = World::Create("Group");
  auto first = Make<Toggle>("First", {-2, 0, 0}, {1, 1}, holder);
  auto second = Make<Toggle>("Second", {2, 0, 0}, {1, 1}, holder);
  auto group = holder->Add<ToggleGroup>();
  std::string story;
  for (auto toggle : {first, second}) {
    toggle->Changed.Subscribe(holder,
                              [&](Ref<Toggle> t) { story += t->object->Name() + (t->IsOn() ? "+ " : "- "); });
  }
  Tap({2, 0});
  EXPECT_EQ(group->SelectedIndex(), 1);
  // First was on from the start without raising an event. The old choice goes off before the new
  // one comes on, so a listener does not see two toggles on at once.
  EXPECT_EQ(story, "First- Second+ ");
  // A tap on the toggle that is already chosen neither turns it off nor raises an event.
  Tap({2, 0});
  EXPECT_EQ(story, "First- Second+ ");
  story.clear();
  group->SetSelectedIndex(0);
  EXPECT_EQ(story, "Second- First+ ");
}

TEST_F(ControlsTest, DragOnAButtonScrollsItsList) {
  auto list = World::Create("List")->Add<ScrollList>();
  list->object->SetLayer(HUD);
  list->SetViewSize({4, 4});
  std::vector<Ref<Button>> buttons;
  int clicks = 0;
  for (int i = 0; i < 10; ++i) {
    auto button = Make<Button>("Row", {0, 0, -0.6f}, {4, 1});
    button->Clicked.Subscribe(button, [&](Ref<Button>) { ++clicks; });
    list->Add(button->object->Add<ScrollItem>());
    buttons.push_back(button);
  }
  // Ten rows of height 1 in a view of height 4: rows 0 to 3 show, and those outside are switched
  // off.
  EXPECT_TRUE(buttons[3]->object->IsActive());
  EXPECT_FALSE(buttons[4]->object->IsActive());

  // The finger goes down on row 3, but the drag passes from the button to the list, so lifting it
  // clicks nothing. After 3 units rows 3 to 6 are in view.
  Press({0, -1.5f});
  Move({0, 0});
  Move({0, 1.5f});
  EXPECT_TRUE(list->IsScrolling());
  EXPECT_NEAR(list->Scrolled(), 0.5f, 0.001f);  // 3 of 6 hidden units
  EXPECT_FALSE(buttons[0]->object->IsActive());
  EXPECT_TRUE(buttons[6]->object->IsActive());
  Lift({0, 1.5f});
  EXPECT_EQ(clicks, 0);
  // Time for the list to glide out; it must come to rest within its range.
  World::RunFor(5);
  EXPECT_FALSE(list->IsScrolling());
  EXPECT_LE(list->Scrolled(), 1);

  list->ScrollToItem(0);
  Tap({0, 1.5f});
  EXPECT_EQ(clicks, 1);
  // With true the row's object is destroyed as well, which is why the reference to its button is
  // empty below.
  list->Remove(0, true);
  World::RunFrame();
  EXPECT_EQ(list->Count(), 9);
  EXPECT_FALSE(buttons[0]);
}

TEST_F(ControlsTest, TheWheelScrollsTheListUnderTheMouse) {
  std::vector<Ref<ScrollList>> lists;
  for (const float x : {-2.5f, 2.5f}) {
    lists.push_back(World::Create("List")->Add<ScrollList>());
    lists.back()->object->SetLayer(HUD);
    lists.back()->object->SetPosition({x, 0, 0});
    lists.back()->SetViewSize({4, 4});
    for (int i = 0; i < 10; ++i) {
      lists.back()->Add(Make<Button>("Row", {0, 0, -0.6f}, {4, 1})->object->Add<ScrollItem>());
    }
  }
  // The mouse is over the right list, which spans x from 0.5 to 4.5. A notch moves it by one unit,
  // and turns made before the list has settled add to its goal instead of starting from where it
  // is.
  const auto turn = [](float notches) {
    Input::TurnWheel({0, notches}, Pixel({2.5f, 1}));
    World::RunFrame();
  };
  turn(-1);
  turn(-1);
  turn(-1);
  World::RunFor(0.5f);
  EXPECT_FLOAT_EQ(lists[1]->Scrolled(), 0.5f) << "quick turns add up: 3 of 6 hidden units";
  // Five notches back are more than the three it has gone, so it stops at 0. The left list has not
  // moved.
  turn(5);
  World::RunFor(0.5f);
  EXPECT_EQ(lists[1]->Scrolled(), 0);
  EXPECT_EQ(lists[0]->Scrolled(), 0);
}

TEST_F(ControlsTest, ATouchOnAGlidingListOnlyStopsIt) {
  auto list = World::Create("List")->Add<ScrollList>();
  list->object->SetLayer(HUD);
  list->SetViewSize({4, 4});
  int clicks = 0;
  // A hundred rows, so that the glide does not reach the end before the finger comes down.
  for (int i = 0; i < 100; ++i) {
    auto button = Make<Button>("Row", {0, 0, -0.6f}, {4, 1});
    button->Clicked.Subscribe(button, [&](Ref<Button>) { ++clicks; });
    list->Add(button->object->Add<ScrollItem>());
  }
  World::RunFor(0.5f);
  finger.Swipe(Pixel({0, -1}), Pixel({0, 1}), 0.1f);
  World::RunFor(0.2f);
  ASSERT_TRUE(list->IsGliding());
  // Not the fixture's Tap, whose half second would let the list glide on before the touch.
  finger.Tap(Pixel({0, 0}));
  EXPECT_FALSE(list->IsGliding());
  EXPECT_EQ(clicks, 0);
  Tap({0, 0});
  EXPECT_EQ(clicks, 1);
}

// As wide as a finger is, on a phone and on a tablet.
TEST_F(ControlsTest, AFingerReachesTheNearestControlThatItTouches) {
  for (const Vec2& screen : {Vec2(1280, 720), Vec2(1024, 768)}) {
    Window::SetSize(static_cast<int>(screen.x), static_cast<int>(screen.y));
    const float mm = Window::Millimetre();
    // The camera shows 10 units of height, so a unit is 72 pixels at 1280 x 720. Dividing
    // millimetres in pixels by it gives the button the same real size on both screens.
    const float unit = screen.y / 10;
    const auto background = Make<Button>("Background", {0, 0, 1}, {18, 10});
    const auto button = Make<Button>("Button", {0, 0, 0}, Vec2(6.5f * mm / unit));
    // Otherwise most of the thousand taps in a row would be dropped as hasty.
    button->quick = true;
    int clicks = 0;
    button->Clicked.Subscribe(button, [&](Ref<Button>) { ++clicks; });
    World::RunFor(0.5f);
    for (int i = 0; i < 1000; ++i) finger.Tap(screen / 2.0f);
    EXPECT_GE(clicks, 970);
    clicks = 0;
    // 5 mm beyond the button's edge, 8.25 mm from its centre, the background should win. Both
    // bounds leave 3 in 100 to the scatter of a finger.
    for (int i = 0; i < 1000; ++i) finger.Tap(screen / 2.0f + Vec2((6.5f / 2 + 5) * mm, 0));
    EXPECT_LE(clicks, 30);
    World::Destroy(background->object);
    World::Destroy(button->object);
    World::RunFrame();
  }
}

TEST_F(ControlsTest, ASecondTapInHastePressesNothingNew) {
  const auto button = Make<Button>("Button", {0, 0, 0}, {3, 3});
  const auto behind = Make<Button>("Behind", {0, 0, 1}, {3, 3});
  std::string clicks;
  // What a click on the button sets off. Subscribers call it through the reference, so giving it a
  // new value changes the next click.
  std::function<void()> answer = [] {};
  button->Clicked.Subscribe(button, [&](Ref<Button>) { clicks += "b", answer(); });
  behind->Clicked.Subscribe(behind, [&](Ref<Button>) { clicks += "-"; });
  const auto tapTwice = [&] {
    clicks.clear();
    Tap({0, 0});
    World::RunFor(0.1f);
    finger.Tap(Pixel({0, 0}));
    return clicks;
  };
  EXPECT_EQ(tapTwice(), "b") << "it may have cost something";
  clicks.clear();
  // Waits out the haste left by the taps above, or the two fingers would be dropped along with
  // them.
  World::RunFor(0.5f);
  for (const int touch : {1, 2}) Input::PressFinger(touch, Pixel({0, 0}));
  World::RunFrame();
  for (const int touch : {1, 2}) Input::LiftFinger(touch, Pixel({0, 0}));
  World::RunFrame();
  EXPECT_EQ(clicks, "b") << "two fingers at once";
  button->quick = true;
  EXPECT_EQ(tapTwice(), "bb") << "people tap through it";
  answer = [&] {
    const auto front = Make<Button>("Front", {0, 0, -1}, {3, 3});
    front->Clicked.Subscribe(front, [&](Ref<Button>) { clicks += "f"; });
  };
  // The button is quick by now, but the second tap would land on Front, which came up only 0.1 s
  // before. Once half a second has passed, the same tap reaches it.
  EXPECT_EQ(tapTwice(), "b") << "nobody has seen yet what has come up";
  Tap({0, 0});
  EXPECT_EQ(clicks, "bf");
  World::Destroy(World::Find("Front"));
  answer = [&] { World::Destroy(button->object); };
  EXPECT_EQ(tapTwice(), "b") << "nor what the first tap has uncovered";
  Tap({0, 0});
  EXPECT_EQ(clicks, "b-");
}

TEST_F(ControlsTest, ARestingFingerPressesNothingThatHasGoneFromUnderIt) {
  const auto button = Make<Button>("Button", {0, 0, 0}, {2, 2});
  int clicks = 0;
  button->Clicked.Subscribe(button, [&](Ref<Button>) { ++clicks; });
  Ref<Button> cover;
  // Between press and lift: nothing changes, something comes to lie on top, or the button moves
  // away. Only the first round clicks, so the count stays 1 through all three.
  const std::function<void()> changes[] = {[] {},
                                           [&] {
                                             cover = Make<Button>("Cover", {0, 0, -1}, {9, 9});
                                           },
                                           [&] {
                                             button->object->Move({8, 0, 0});
                                           }};
  for (const auto& change : changes) {
    World::RunFor(0.5f);
    Press({0, 0});
    change();
    World::RunFor(1);
    Lift({0, 0});
    EXPECT_EQ(clicks, 1);
    // The reference is empty before the second round and again after the cover has been destroyed,
    // so the cover goes away once.
    if (cover) World::Destroy(cover->object);
  }
}

TEST_F(ControlsTest, APartThatIsCutOffIsNotTouched) {
  const auto behind = Make<Button>("Behind", {0, 1.5f, 1}, {1, 1});
  const auto window = World::Create("Window");
  window->Add<ClipArea>()->size = {2, 2};
  const auto cut = Make<Button>("Cut", {0, 1, 0}, {2, 2}, window);
  std::string clicks;
  behind->Clicked.Subscribe(behind, [&](Ref<Button>) { clicks += "b"; });
  cut->Clicked.Subscribe(cut, [&](Ref<Button>) { clicks += "c"; });
  // The window shows y from -1 to 1, while Cut reaches from 0 to 2. At 1.5 it is cut off and the
  // tap falls through to Behind; at 0.5 it is still there.
  Tap({0, 1.5f});
  Tap({0, 0.5f});
  EXPECT_EQ(clicks, "bc");
}

TEST_F(ControlsTest, TypingTellsOthersAndCodeDoesNot) {
  auto field = Make<TextInput>("Name", {0, 0, 0}, {4, 1});
  field->maximumLength = 5;
  int changes = 0;
  field->Changed.Subscribe(field, [&](Ref<TextInput>) { ++changes; });
  // The limit counts characters, not bytes: the five letters kept here take seven bytes in UTF-8.
  field->SetText("Größe und mehr");
  EXPECT_EQ(field->Text(), "Größe");
  EXPECT_EQ(changes, 0);
  Tap({0, 0});
  ASSERT_TRUE(field->HasFocus());
  field->EraseLast();
  // One place is free after the erasing, so only the first s fits. Each of the two edits raises
  // Changed once.
  field->Type("ss");
  EXPECT_EQ(field->Text(), "Größs");
  EXPECT_EQ(changes, 2);
  Tap({4, 4});
  EXPECT_FALSE(field->HasFocus());
}

// As a keyboard sends them.
TEST_F(ControlsTest, TypingGoesFromFieldToFieldAndShowsWhatIsComposed) {
  std::vector<Ref<TextInput>> fields;
  // Made in an order that is not the order on the screen. Tab goes from top to bottom, fields 1,
  // 2, 0, and then round to 1 again.
  for (const float y : {-1.0f, 3.0f, 1.0f}) {
    const auto field = Make<TextInput>("Field", {0, y, 0}, {4, 1});
    field->textMesh = World::Create("Text", field->object)->Add<TextMesh>();
    fields.push_back(field);
  }
  fields[2]->isPassword = true;
  const auto send = [](SDL_EventType type, const char* text) {
    SDL_Event event{};
    event.type = type;
    // SDL keeps these texts in arrays of 32 bytes, so what a test sends has to be shorter.
    std::strcpy(type == SDL_TEXTINPUT ? event.text.text : event.edit.text, text);
    TextInput::Handle(event);
  };
  const auto press = [](SDL_Keycode key, int modifiers = 0) {
    SDL_Event event{};
    event.type = SDL_KEYDOWN;
    event.key.keysym.sym = key;
    event.key.keysym.mod = static_cast<Uint16>(modifiers);
    TextInput::Handle(event);
  };
  Tap({0, 3});
  send(SDL_TEXTEDITING, "ni");
  press(SDLK_BACKSPACE);  // belongs to the input method
  // Text still being composed is shown but is not yet part of the field's value; SDL_TEXTINPUT
  // puts the finished character in its place.
  EXPECT_EQ(fields[1]->textMesh->text, "ni");
  EXPECT_EQ(fields[1]->Text(), "");
  send(SDL_TEXTINPUT, "\u4f60");
  EXPECT_EQ(fields[1]->textMesh->text, "\u4f60");
  press(SDLK_TAB);
  send(SDL_TEXTINPUT, "key");
  EXPECT_EQ(fields[2]->Text(), "key");
  press(SDLK_TAB);
  press(SDLK_TAB);
  EXPECT_TRUE(fields[1]->HasFocus());
  press(SDLK_TAB, KMOD_SHIFT);
  send(SDL_TEXTINPUT, "x");
  EXPECT_EQ(fields[0]->Text(), "x");
}

struct MarkCase {
  const char* marked;
  const char* shown;
};
TEST_F(ControlsTest, TextsReadTheirMarks) {
  auto plain = World::Create("Plain")->Add<TextMesh>();
  auto rich = World::Create("Rich")->Add<RichText>();
  // A mark is ^C with eight hex digits; anything else stays as it is. In the last case the first ^
  // has no C after it and is shown, while the second begins a whole mark and vanishes.
  for (const MarkCase& c : {MarkCase{"^Cff0000ffred", "red"},
                            {"a^C", "a^C"},
                            {"^Cxx0000ff!", "^Cxx0000ff!"},
                            {"^^C00ff00ffx", "^x"}}) {
    plain->text = c.marked;
    EXPECT_EQ(plain->WrappedText(), c.shown);
  }
  for (const MarkCase& c : {MarkCase{"<color=#ff0000>red</color>!", "red!"},
                            {"1 < 2 > 0", "1 < 2 > 0"},
                            {"<color=#zz>x", "<color=#zz>x"}}) {
    rich->text = c.marked;
    EXPECT_EQ(rich->WrappedText(), c.shown);
  }
}

TEST_F(ControlsTest, TextsWrapBetweenWordsAndAnywhereInChinese) {
  auto text = World::Create("Text")->Add<TextMesh>();
  text->text = "one two three";
  // Bounds are in world units and wrapWidth in the font's pixels, hence the division. Two more
  // pixels keep rounding from pushing "two" to the next line.
  const float width = text->EstimateBounds("one two ").Size().x / text->UsedFont().TexelSize();
  text->wrapWidth = static_cast<int>(width) + 2;
  EXPECT_EQ(text->WrappedText(), "one two \nthree");
  EXPECT_EQ(text->LineCount(), 2);
  text->text = "武器武器武器武器武器武器武器";
  EXPECT_GT(text->LineCount(), 1);
  text->text = "ボクシンググローブ";
  // Tries width after width until the word fits on one line, since a break before the long mark
  // would show at some widths only.
  for (text->wrapWidth = 150; text->LineCount() > 1; text->wrapWidth += 10) {
    EXPECT_EQ(text->WrappedText().find("\nー"), std::string::npos) << text->WrappedText();
  }
  // A word wider than the line has no space to break at and must be split all the same.
  text->wrapWidth = static_cast<int>(width);
  text->text = "Donaudampfschifffahrtsgesellschaft";
  EXPECT_GT(text->LineCount(), 1);
  text->text = "";
  EXPECT_EQ(text->EstimateBounds().Size(), Vec3(0));
}
}  // namespace
