/*
 * Translates SDL's events into calls on Input, which gathers them for its next frame. Handle sorts
 * them by type, turns positions into pixels counted from the lower left, and passes the mouse's
 * left button off as one more finger. Keys are matched by name, and tilt is turned to suit the
 * picture. Sensor events need an accelerometer that Open has opened before.
 */
#include "platform/input/DeviceInput.h"

#include <SDL.h>

#include "platform/input/Input.h"

namespace {

constexpr int64_t MOUSE = -1;

// The sensor is fixed to the device, while the picture turns with it.
Vec3 TiltOnScreen(const float* acceleration) {
  // A resting sensor shows 1 g upwards, so the sign is turned: (0, 9.8, 0) in m/s² becomes about
  // (0, -1, 0).
  const Vec3 down = -Vec3(acceleration[0], acceleration[1], acceleration[2]) / SDL_STANDARD_GRAVITY;
  switch (SDL_GetDisplayOrientation(0)) {
    case SDL_ORIENTATION_LANDSCAPE:
      // When the device's own down is (-1, 0, 0), this gives (0, -1, 0), which is down on the
      // turned picture.
      return {-down.y, down.x, down.z};
    case SDL_ORIENTATION_LANDSCAPE_FLIPPED:
      return {down.y, -down.x, down.z};
    case SDL_ORIENTATION_PORTRAIT_FLIPPED:
      return {-down.x, -down.y, down.z};
    default:
      return down;
  }
}

std::optional<Key> KeyOf(SDL_Scancode code) {
  if (code == SDL_SCANCODE_AC_BACK) return Key::Escape;  // the phone's back key
  std::string name = SDL_GetScancodeName(code);
  // SDL's names then match those of Key: "Left Shift" becomes LeftShift. A digit cannot be a name
  // in C++, hence "7" becomes Number7.
  std::erase(name, ' ');
  if (name.size() == 1 && name[0] >= '0' && name[0] <= '9') name = "Number" + name;
  return TryFromName<Key>(name);
}

}  // namespace

void DeviceInput::Open() {
  // Without sensors the game goes on, and the tilt stays as Input has it.
  if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) return;
  for (int i = 0; i < SDL_NumSensors(); ++i) {
    if (SDL_SensorGetDeviceType(i) != SDL_SENSOR_ACCEL) continue;
    SDL_SensorOpen(i);
    return;
  }
}

void DeviceInput::Handle(const SDL_Event& event, const Vec2& windowSize, const Vec2& pixelSize) {
  // A quarter down a picture 800 pixels high is (1 - 0.25) * 800 = 600 from below.
  const auto pixels = [&](float x, float y) { return Vec2(x, 1 - y) * pixelSize; };  // from fractions, y down
  // Dividing by the window's size first bridges the two units: 100 of 400 units is 0.25, or 200 of
  // 800 pixels.
  const auto mouse = [&](int x, int y) { return pixels(x / windowSize.x, y / windowSize.y); };
  const auto touch = [&] { return pixels(event.tfinger.x, event.tfinger.y); };
  // Means something for button events only, as the event is a union; motion asks its own field
  // below. Without the check one touch would press two fingers.
  const bool isRealMouse = event.button.which != SDL_TOUCH_MOUSEID;  // touches also come as mouse events
  switch (event.type) {
    case SDL_FINGERDOWN:
      return Input::PressFinger(event.tfinger.fingerId, touch());
    case SDL_FINGERMOTION:
      return Input::MoveFinger(event.tfinger.fingerId, touch());
    case SDL_FINGERUP:
      return Input::LiftFinger(event.tfinger.fingerId, touch());
    case SDL_MOUSEBUTTONDOWN:
      if (isRealMouse && event.button.button == SDL_BUTTON_LEFT) {
        Input::PressFinger(MOUSE, mouse(event.button.x, event.button.y));
      }
      return;
    case SDL_MOUSEMOTION:
      // Also sent while no button is down; MoveFinger then finds no such touch and does nothing.
      if (event.motion.which != SDL_TOUCH_MOUSEID)
        Input::MoveFinger(MOUSE, mouse(event.motion.x, event.motion.y));
      return;
    case SDL_MOUSEBUTTONUP:
      if (isRealMouse && event.button.button == SDL_BUTTON_LEFT) {
        Input::LiftFinger(MOUSE, mouse(event.button.x, event.button.y));
      }
      return;
    case SDL_MOUSEWHEEL:
      return Input::TurnWheel({event.wheel.preciseX, event.wheel.preciseY},
                              mouse(event.wheel.mouseX, event.wheel.mouseY));
    case SDL_KEYDOWN:
      // SDL repeats this event while a key is held; PressKey takes only the first.
      if (auto key = KeyOf(event.key.keysym.scancode)) Input::PressKey(*key);
      return;
    case SDL_KEYUP:
      if (auto key = KeyOf(event.key.keysym.scancode)) Input::LiftKey(*key);
      return;
    case SDL_WINDOWEVENT:
      // What is let go while another window has the focus is not reported here, and would stay
      // down for good.
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Input::LiftEverything();
      return;
    case SDL_SENSORUPDATE:
      return Input::SetTilt(TiltOnScreen(event.sensor.data));
    default:
      return;
  }
}
