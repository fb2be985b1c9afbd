// What stands about in the office: a calendar, a stool, a flower, a photocopier and a waste-paper basket.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "platform/time/DateTime.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/DetonatableObject.h"
#include "weapons/framework/WeaponScript.h"

namespace {

class Stage1Calendar : public Component {
 public:
  Ref<TextMesh> calendarText;
  TEMPLATE_FIELDS(Component, calendarText)

  void OnFirstFrame() override {
    constexpr std::array MONTHS{"January", "February", "March",     "April",   "May",      "June",
                                "July",    "August",   "September", "October", "November", "December"};
    // Months count from 1 and the array from 0. The names stay English whatever the language of
    // the device.
    calendarText->SetText(MONTHS.at(static_cast<size_t>(DateTime::LocalNow().Month() - 1)));
  }
};
REGISTER_COMPONENT(Stage1Calendar);

// Hops away from explosions, the farther the nearer they are.
class Stage1Stool : public DetonatableObject {
 public:
  float maxJumpDistance = 12;
  TEMPLATE_FIELDS(DetonatableObject, maxJumpDistance)

  void OnCreate() override {}  // it is no weapon
  // Replaces the whole of the base method, so canDetonate and detonationDelay have no effect on a
  // stool. Only the x distance counts, not the height.
  void Detonate(Ref<WeaponScript> detonater) override {
    const float distance = detonater->object->Position().x - object->Position().x;
    // An explosion 4 units to the right leaves 12 - 4 = 8, and the stool jumps by -8, to the left.
    // From 12 units on nothing happens.
    const float reach = maxJumpDistance - std::abs(distance);
    if (reach > 0) JumpPosition(distance < 0 ? reach : -reach);
  }

 private:
  void JumpPosition(float jumpDistance) {
    // A jump of -8 gives a push of -240 sideways and 120 upwards; the absolute value makes it go
    // up in both directions.
    const float push = 30 * jumpDistance;
    object->Get<Rigidbody>()->AddForce({push, std::abs(push) / 2, 0}, ForceMode::Acceleration);
  }
};
REGISTER_COMPONENT(Stage1Stool);

// Wilts, and recovers by itself.
class Stage1FlowerLWF : public LWFSprite {
 public:
  float leastWait = 30, mostWait = 60;
  TEMPLATE_FIELDS(LWFSprite, leastWait, mostWait)

  void OnFirstFrame() override {
    // The two one-shot clips drive the cycle: when one has ended, the state it leads to loops for
    // a while, and then the other plays. The ends of the looping clips match neither name and are
    // ignored.
    animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "LifeToDeath") StartRoutine("Wait", Wait("Death", "DeathToLife"));
      if (clip == "DeathToLife") StartRoutine("Wait", Wait("Life", "LifeToDeath"));
    });
    StartRoutine("Wait", Wait("Life", "LifeToDeath"));
  }

 private:
  // The strings are taken by value because the routine outlives the call that started it;
  // references to the temporaries would dangle after the wait.
  Routine Wait(std::string clip, std::string nextClip) {
    PlayAnimation(clip, LWFAnimationClipType::Loop, 0);
    co_await Seconds(Random::Range(leastWait, mostWait));
    PlayAnimation(nextClip, LWFAnimationClipType::PlayOnce, 0);
  }
};
REGISTER_COMPONENT(Stage1FlowerLWF);

// Prints a sheet now and then, which lies in the slot for a while and then slips out of sight.
class Stage1Photocopier : public StageFeatureScript {
 public:
  Ref<Sprite> paperSprite;
  Ref<SceneObject> paperOutSpot;
  float leastWait = 60, mostWait = 120;
  TEMPLATE_FIELDS(StageFeatureScript, paperSprite, paperOutSpot, leastWait, mostWait)

  void OnCreate() override {
    StageFeatureScript::OnCreate();
    // Taken before any sheet has moved, since printing and dropping are both measured from this
    // place.
    paperInPos = paperSprite->object->LocalPosition();
    paperSprite->clip = HIDDEN;
  }
  void OnFirstFrame() override { StartRoutine("WaitAndPrintPaper", WaitAndPrintPaper(DrawWait())); }
  // Gives up whatever the running routine is doing, even a half-printed sheet, and prints at once.
  // Later sheets wait as usual.
  void ShowOff() override { RestartRoutine("WaitAndPrintPaper", WaitAndPrintPaper(0)); }

 private:
  static constexpr int FEEDS = 10, PICTURES = 6;
  // Parts of the picture as fractions: x, y, width and height. HIDDEN has no height and so shows
  // nothing.
  static inline const Vec4 HIDDEN{0, 1, 1, 0}, WHOLE{0, 0, 1, 1};

  float DrawWait() const { return Random::Range(leastWait, mostWait); }
  Routine WaitAndPrintPaper(float wait) {
    // The first wait is the caller's; the ones after it are drawn anew.
    for (;; wait = DrawWait()) {
      co_await Seconds(wait);
      paperSprite->SetSprite("Stage1_Paper" + std::to_string(Random::Range(0, PICTURES)));
      // Read after the picture has been set, because it is that picture's height the paper has to
      // travel.
      const float height = paperSprite->NaturalSize().y;
      for (int feed = 0; feed < FEEDS; ++feed) {
        AudioController::instance()->PlaySound(SoundEnum::soundDrill, 1);
        co_await OverTime(0.175f, [=, this](float done) {
          // Half-way through feed 3 this is (3 + 0.5) / 10 = 0.35: the sheet shows 35 % of itself
          // and sits 0.65 of its height above its final place. Ten feeds of 0.175 s with rests of
          // 0.075 s take about 2.5 s.
          const float printed = (static_cast<float>(feed) + done) / FEEDS;
          PlacePaper(paperInPos + Vec3(0, (1 - printed) * height, 0), {0, 0, 1, printed});
        });
        co_await Seconds(0.075f);
      }
      co_await Seconds(Random::Range(leastWait / 2, mostWait * 0.75f));
      co_await DropPaper(height);
    }
  }

  Routine DropPaper(float height) {
    const Vec3 outPos = paperOutSpot->LocalPosition();
    // Only the height changes in the fall. The slip afterwards uses the whole of outPos, so
    // paperOutSpot should share the sheet's x and z, or the sheet would jump sideways.
    const Vec3 fall(0, outPos.y - paperInPos.y, 0);
    AudioController::instance()->PlaySound(SoundEnum::Swing1, 1);
    // Falls at 2 units a second, so a drop of 3 units takes 1.5 s.
    co_await OverTime(std::abs(fall.y) / 2, [=, this](float done) {
      // Half a sine wave: it tilts to 12 degrees in the middle and hangs straight again at the
      // end.
      paperSprite->object->SetLocalAngles({0, 0, 12 * std::sin(PI * done)});
      PlacePaper(paperInPos + fall * done, WHOLE);
    });
    AudioController::instance()->PlaySound(SoundEnum::Swing2, 0.5f);
    co_await OverTime(height / 4.5f, [=, this](float done) {
      // The way down and the part cut off grow together: at a quarter of the time it is a quarter
      // of its height lower and shows the other three quarters.
      PlacePaper(outPos - Vec3(0, done * height, 0), {0, done, 1, 1 - done});
    });
  }

  void PlacePaper(const Vec3& place, const Vec4& visiblePart) {
    paperSprite->object->SetLocalPosition(place);
    paperSprite->clip = visiblePart;
  }

  Vec3 paperInPos{0};
};
REGISTER_COMPONENT(Stage1Photocopier);

// Every tap throws a ball of paper in. When it is full, they all fly out again.
class Stage1TrashCan : public Component {
 public:
  Ref<TouchableObject> touchableObject;
  Ref<SceneObject> paperWeaponPrefab;
  std::vector<Ref<SceneObject>> trashBalls;
  TEMPLATE_FIELDS(Component, touchableObject, paperWeaponPrefab, trashBalls)

  void OnFirstFrame() override {
    for (const auto& ball : trashBalls) ball->SetActive(false);
    touchableObject->touchEventDelegate.Subscribe(this, [this](int, TouchType touchType, Vec3) {
      // Only the end of a touch counts, so one tap throws one ball.
      if (touchType == TouchType::Ended) Tapped();
    });
  }

 private:
  void Tapped() {
    Shake(-15);
    // activeTrashes is both the number of balls in the basket and the index of the next one. With
    // 5 balls the sixth tap finds it full and empties it.
    if (activeTrashes < trashBalls.size()) {
      trashBalls[activeTrashes++]->SetActive(true);
      return Shake(-5);  // the ball that drops in
    }
    activeTrashes = 0;
    for (const auto& ball : trashBalls) {
      ball->SetActive(false);
      // The balls in the basket are only switched on and off. What flies out are fresh copies of
      // the weapon, made where the balls lay.
      const auto paper = World::Copy(paperWeaponPrefab, ball->Position(), ball->Rotation());
      // The direction is the same for all of them, three times as much up as sideways; only the
      // strength is drawn for each ball.
      StageWeapons::Throw(paper, Vec2(1, 3) * Random::Range(300.0f, 450.0f));
    }
  }
  void Shake(float shakeyness) {
    AudioController::instance()->PlaySound(SoundEnum::Shuffle0, 1);
    StartRoutine("ShakeTrash", ShakeTrash(shakeyness));
  }
  Routine ShakeTrash(float shakeyness) {
    co_await OverTime(0.24f, [=, this](float done) {
      // Two full swings in 0.24 s, ending at angle 0, so the basket stands straight again.
      object->SetLocalAngles({0, 0, shakeyness * std::sin(4 * PI * done)});
    });
  }

  size_t activeTrashes = 0;
};
REGISTER_COMPONENT(Stage1TrashCan);

}  // namespace
