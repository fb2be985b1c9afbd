/*
 * Plays the game from a script of plain English lines, one step to a line. The constructor lists
 * the forms a line can take, each a pattern with the function that carries it out, and Play gives
 * a line to the first form that fits. Steps put fingers and keys into Input and move the game on
 * through RunFrame, which also turns a logged exception into a failure. A step fails by throwing;
 * Run then prints the line with the reason and stops.
 */
#include "platform/testing/PlayScript.h"

#include <fstream>
#include <iostream>
#include <optional>
#include <thread>

#include "platform/App.h"
#include "platform/controls/ControlTouches.h"
#include "platform/controls/TextInput.h"
#include "platform/controls/TextRenderer.h"
#include "platform/drawing/Window.h"
#include "platform/files/Settings.h"
#include "platform/input/Input.h"
#include "platform/log/Log.h"
#include "platform/objects/World.h"
#include "platform/physics/Collider.h"
#include "platform/text/Text.h"
#include "platform/time/Clock.h"

namespace {
constexpr float LONGEST_WAIT = 180;     // seconds of game time
constexpr int FRAMES_BETWEEN_TAPS = 6;  // of a hurried finger
constexpr int MOST_REPEATS = 60;

struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// As one line, without marks.
std::string Line(const TextRenderer& text) {
  // Line breaks from wrapping become single spaces too, so a script can quote a text of several
  // lines in one.
  return std::regex_replace(text.WrappedText(), std::regex("\\s+"), " ");
}

// The whole text must match, not a part of it; the first match in the order of the roots is taken.
Ref<SceneObject> FindText(const std::string& wanted) {
  for (SceneObject* root : World::Roots()) {
    for (const auto& text : root->GetAllBelow<TextRenderer>()) {
      if (Line(*text) == wanted) return text->object;
    }
  }
  return nullptr;
}

Ref<SceneObject> Find(const std::string& name) {
  // A name in quotes is looked up by the text it shows: "Play" with its quotes is 6 characters
  // long, and the 4 from index 1 on are the text.
  if (name.starts_with('"')) return FindText(name.substr(1, name.size() - 2));
  if (const auto object = World::Find(name)) return object;
  // A path from an object of that name: "MenuPanel/CloseButton".
  const size_t slash = name.find('/');
  if (slash == std::string::npos) return nullptr;
  const auto start = World::Find(name.substr(0, slash));
  const auto object = start ? start->Child(name.substr(slash + 1)) : nullptr;
  // A child that is switched off counts as not there, which is what the steps that wait for
  // something to go rely on.
  return object && object->IsActive() ? object : nullptr;
}

Vec2 OnScreen(const Vec2& fractions) {
  // (0, 0) is the corner of the picture and (0.5, 0.5) its middle, whatever the size of the
  // window.
  return Window::PictureCorner() + fractions * Window::PictureSize();
}

// The middle of its collider, through the camera that shows it.
std::optional<Vec2> PlaceInView(const Ref<SceneObject>& object) {
  const Ref<Collider> collider = object->GetBelow<Collider>();
  const Vec3 center = collider ? collider->WorldBounds().Center() : object->Position();
  for (const Camera* camera : Listed<Camera>::All()) {
    if (!camera->IsOnScreen() || !camera->Sees(*object)) continue;
    // Fractions of the camera's view: below 0 or above 1 the center lies past an edge, and the
    // next camera is tried.
    const Vec3 view = camera->WorldToView(center);
    if (view.x >= 0 && view.x <= 1 && view.y >= 0 && view.y <= 1) return Vec2(camera->WorldToScreen(center));
  }
  return std::nullopt;
}

Vec2 PlaceOf(const std::string& name) {
  const Ref<SceneObject> object = Find(name);
  if (!object) throw Failure("there is no " + name);
  const std::optional<Vec2> place = PlaceInView(object);
  if (!place) throw Failure(name + " is not in view");
  return *place;
}

std::string TextIn(const std::string& name) {
  const Ref<SceneObject> object = Find(name);
  const auto text = object ? object->GetBelow<TextRenderer>() : nullptr;
  if (!text) throw Failure("there is no text in " + name);
  return Line(*text);
}

// The pass after each change lets the game see the finger down in one frame and lifted in the
// next. Without the first it could miss the tap.
void TapAt(const Vec2& place, const std::function<void()>& pass) {
  Input::PressFinger(0, place);
  pass();
  Input::LiftFinger(0, place);
  pass();
}

float Number(const std::string& digits) {
  return std::stof(digits);
}
}  // namespace

PlayScript::PlayScript(std::string scriptFile) : file(std::move(scriptFile)) {
  // Turns a form into a regular expression whose groups become w[1], w[2] and so on, as w[0] is
  // the whole line. "tap at # #" thus takes two numbers. Other signs keep their meaning in a
  // pattern, so "seconds?" fits "second" as well. Forms are tried in the order they are added, so
  // a broad one such as "tap *" must come after "tap at # #", which it would also match.
  const auto add = [&](const std::string& form, auto step) {
    // # stands for a number, and * for any text.
    std::string pattern = std::regex_replace(form, std::regex("#"), "(-?[0-9.]+)");
    forms.push_back({std::regex(std::regex_replace(pattern, std::regex("\\*"), "(.+)")), step});
  };
  const auto frame = [this] { RunFrame(); };

  add("wait until * is there",
      [this](const Words& w) { RunUntil(w[1] + " to come", [&] { return Find(w[1]) != nullptr; }); });
  add("wait until * is gone",
      [this](const Words& w) { RunUntil(w[1] + " to go", [&] { return Find(w[1]) == nullptr; }); });
  add("wait until * is in view", [this](const Words& w) {
    RunUntil(w[1] + " to come into view", [&] {
      const Ref<SceneObject> awaited = Find(w[1]);
      return awaited && PlaceInView(awaited);
    });
  });
  const auto playOther = [this](const std::string& name) {
    // The other script is looked for in this one's folder: from "a/b.txt", the name "c.txt" gives
    // "a/c.txt". Without a slash, rfind + 1 is 0 and the name stands alone.
    if (!PlayScript(file.substr(0, file.rfind('/') + 1) + name).Run()) throw Failure("it went wrong there");
  };
  add("first play *", [=](const Words& w) { playOther(w[1]); });
  add("play * until * is there", [=](const Words& w) {
    // Looks before each round, so nothing is played if the object is already there, and gives up
    // after 60 rounds.
    for (int i = 0; !Find(w[2]); ++i) {
      if (i == MOST_REPEATS) throw Failure("it never came");
      playOther(w[1]);
    }
  });
  add("wait # seconds?", [this](const Words& w) { Wait(Number(w[1])); });
  add("tap at # #", [=](const Words& w) { TapAt(OnScreen({Number(w[1]), Number(w[2])}), frame); });
  add("tap at # # until * is in view", [=, this](const Words& w) {
    // The condition does the tapping itself. It looks first, so no tap follows once the object is
    // in view. A round takes 9 frames: 2 for the tap, 6 between taps and 1 from RunUntil.
    RunUntil(w[3] + " to come into view", [=, this] {
      const Ref<SceneObject> awaited = Find(w[3]);
      if (awaited && PlaceInView(awaited)) return true;
      TapAt(OnScreen({Number(w[1]), Number(w[2])}), frame);
      for (int i = 0; i < FRAMES_BETWEEN_TAPS; ++i) RunFrame();
      return false;
    });
  });
  add("tap *", [=, this](const Words& w) {
    constexpr float TIME_TO_LOOK = 0.5f;
    Wait(TIME_TO_LOOK);
    const Vec2 place = PlaceOf(w[1]);
    const Ref<Control> reached = ControlTouches::ControlAt(place);
    const Ref<SceneObject> wanted = Find(w[1]);
    // A finger reaches whatever control lies on top, so the one found there must belong to the
    // wanted object, or the tap would go to something else. Objects without a control are tapped
    // unchecked.
    if (wanted->GetBelow<Control>() && !(reached && reached->object->IsBelow(*wanted))) {
      throw Failure(w[1] + " is covered" + (reached ? " by " + reached->object->Name() : ""));
    }
    TapAt(place, frame);
  });
  add("hold at # # for # seconds?", [this](const Words& w) {
    const Vec2 place(Number(w[1]), Number(w[2]));
    // A hold is a drag that ends where it began.
    Drag(place, place, Number(w[3]));
  });
  add("drag from # # to # # in #", [this](const Words& w) {
    Drag({Number(w[1]), Number(w[2])}, {Number(w[3]), Number(w[4])}, Number(w[5]));
  });
  add("press *", [this](const Words& w) {
    const Key key = w[1] == "back" ? Key::Escape : FromName<Key>(w[1]);
    Input::PressKey(key);
    RunFrame();
    Input::LiftKey(key);
    RunFrame();
  });
  add("type *", [this](const Words& w) {
    if (!TextInput::Focused()) throw Failure("no text field has the focus");
    TextInput::Focused()->Type(w[1]);
    RunFrame();
  });
  add("expect text * in *", [](const Words& w) {
    const std::string text = TextIn(w[2]);
    if (text != w[1]) throw Failure(w[2] + " says \"" + text + "\"");
  });
  // Into the settings, so that a script which starts the game again can ask for it.
  add("remember the number in *",
      [](const Words& w) { Settings::Set("PlayScript." + w[1], std::stoi(TextIn(w[1]))); });
  add("expect the remembered number in *", [](const Words& w) {
    const std::string remembered = std::to_string(Settings::Get("PlayScript." + w[1]));
    if (TextIn(w[1]) != remembered) throw Failure("it was " + remembered + " and is " + TextIn(w[1]));
  });
  add("expect * is there", [](const Words& w) {
    if (!Find(w[1])) throw Failure("it is not");
  });
  add("expect * is gone", [](const Words& w) {
    if (Find(w[1])) throw Failure("it is there");
  });
  add("save picture *", [](const Words& w) {
    if (!Window::IsOpen()) throw Failure("there is no picture to save");
    if (!Window::SavePicture(w[1])) throw Failure("the file can't be written");
  });
  add("make the window # by #", [this](const Words& w) {
    Window::SetSize(static_cast<int>(Number(w[1])), static_cast<int>(Number(w[2])));
    RunFrame();
  });
  add("play in real time", [this](const Words&) { isInRealTime = true; });
  // Run sees that the game is quitting before it reads on, so later lines are skipped and the
  // script still counts as passed.
  add("close the window", [](const Words&) { App::Quit(); });
}

void PlayScript::RunFrame() {
  // An exception inside the game is noticed by the count in the log, so each frame compares the
  // count from before and after.
  const int before = Log::ExceptionCount();
  // Taken before the frame runs, so the time its work needs is part of the pause and not added to
  // it.
  const auto next = std::chrono::steady_clock::now() + std::chrono::duration<double>(Clock::FRAME);
  World::RunFrame();
  if (isInRealTime) std::this_thread::sleep_until(next);
  if (Log::ExceptionCount() == before) return;
  // From the back, to report the latest exception, as other entries may have been logged after it.
  for (auto entry = Log::Entries().rbegin(); entry != Log::Entries().rend(); ++entry) {
    if (entry->kind == LogKind::Exception)
      throw Failure("exception: " + entry->text + "\n  in " + entry->trace);
  }
}

void PlayScript::Wait(float seconds) {
  // Only RunFrame moves the clock on here, so the wait is in game time and takes as long as the
  // machine needs for those frames.
  const double end = Clock::ExactTime() + seconds;
  while (Clock::ExactTime() < end) RunFrame();
}

void PlayScript::RunUntil(const std::string& what, const std::function<bool()>& condition) {
  const double end = Clock::ExactTime() + LONGEST_WAIT;
  // Checked before the first frame, so a condition that already holds costs no time.
  while (!condition()) {
    if (Clock::ExactTime() > end) throw Failure("waited too long for " + what);
    RunFrame();
  }
}

void PlayScript::Drag(const Vec2& from, const Vec2& to, float seconds) {
  Input::PressFinger(0, OnScreen(from));
  RunFrame();
  // At least one frame, so a drag of 0 seconds still moves the finger to its end before it is
  // lifted.
  const int frames = std::max(1, static_cast<int>(seconds / Clock::FRAME));
  for (int i = 1; i <= frames; ++i) {
    // Counting from 1 leaves out the start, where the finger already is, and ends exactly on the
    // target: with 4 frames the fractions are 0.25, 0.5, 0.75 and 1.
    Input::MoveFinger(0, OnScreen(glm::mix(from, to, static_cast<float>(i) / static_cast<float>(frames))));
    RunFrame();
  }
  Input::LiftFinger(0, OnScreen(to));
  RunFrame();
}

void PlayScript::Play(const std::string& line) {
  for (const Form& form : forms) {
    std::smatch match;
    // The form must fit the whole line, so "tap at # #" does not take a line that goes on with
    // "until".
    if (!std::regex_match(line, match, form.text)) continue;
    form.step(Words(match.begin(), match.end()));
    return;
  }
  throw Failure("this is no step");
}

bool PlayScript::Run() {
  std::ifstream script(file);
  if (!script) {
    std::cerr << "cannot read " << file << "\n";
    return false;
  }
  Window::DropPictures(true);
  std::string line;
  // Empty lines and remarks are counted as well, so the number in a message is the line's number
  // in the file.
  for (int number = 1; std::getline(script, line) && !App::IsQuitting(); ++number) {
    line = Trimmed(line);
    if (line.empty() || line[0] == '#') continue;
    try {
      Play(line);
    } catch (const std::exception& failure) {
      // Besides a Failure this also catches what the standard library throws, such as std::stoi on
      // a text that is no number. The first failure ends the script, since later steps build on
      // earlier ones.
      std::cerr << file << ":" << number << ": " << line << ": " << failure.what() << "\n";
      return false;
    }
  }
  return true;
}
