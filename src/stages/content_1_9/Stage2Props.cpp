// What there is to see in the mall: a door with somebody behind it, changing pictures, music, a television.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// Sometimes it stands ajar. Who touches it then startles a nerd.
class Stage2BackDoorFeature : public StageFeatureScript {
 public:
  // ShowDoor keeps one of the three doors active at a time.
  Ref<SceneObject> doorClosed, doorAjar, doorOpen, nerdGO;
  Ref<TouchableObject> doorToucher;
  // Seconds the door stays shut before it stands ajar again, drawn anew each time by CloseDoor.
  float leastWait = 30, mostWait = 60;
  TEMPLATE_FIELDS(StageFeatureScript, doorClosed, doorAjar, doorOpen, nerdGO, doorToucher, leastWait,
                  mostWait)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    OpenDoor();
  }
  void OnFirstFrame() override {
    // A touch counts only while the door is ajar. Once DoSequence has shown the open door, another
    // touch can't start the sequence a second time.
    doorToucher->WhenPressed(
        this, [this] { return doorAjar->IsActive(); }, [this] { StartRoutine("DoSequence", DoSequence()); });
    // If the door is ajar already, as after an unlock before the first frame, it stays so and
    // waits for a touch. Otherwise CloseDoor sets a clean starting look and starts the first wait.
    if (!doorAjar->IsActive()) CloseDoor();
  }

 private:
  // Switches all three looks on every call, so a door left over from the last one can't stay
  // visible. The nerd shows with the open door and with no other.
  void ShowDoor(const Ref<SceneObject>& look) {
    for (const auto& door : {doorClosed, doorAjar, doorOpen}) door->SetActive(door == look);
    nerdGO->SetActive(look == doorOpen);
  }
  void OpenDoor() { ShowDoor(doorAjar); }
  // Closing also arms the next opening, so whoever shuts the door by this way keeps the cycle
  // going. ShowDoor(doorClosed) alone would leave it shut.
  void CloseDoor() {
    ShowDoor(doorClosed);
    CallLater(CALL(OpenDoor), Random::Range(leastWait, mostWait));
  }
  // The door stands open for 2.5 seconds, then the two sounds of its closing play together, and
  // CloseDoor begins the next wait.
  Routine DoSequence() {
    ShowDoor(doorOpen);
    AudioController::instance()->PlaySound(SoundEnum::MailMan, 1);
    co_await Seconds(2.5f);
    AudioController::instance()->PlaySound(SoundEnum::Impact11, 1);
    AudioController::instance()->PlaySound(SoundEnum::Swing1, 1);
    CloseDoor();
  }
};
REGISTER_COMPONENT(Stage2BackDoorFeature);

// Fades each picture into the next, and the last into the first. It needs at least two sprites: an
// empty list has no front and no remainder to take, and a single picture would fade into itself
// and then be switched off.
class Stage2ScreenCycler : public Component {
 public:
  std::vector<Ref<Sprite>> sprites;  // in the order in which they fade into one another
  // Seconds. The wait starts when a fade is over, so by default a picture changes every 10 to 20
  // seconds, 5 of them fading.
  float leastWait = 5, mostWait = 15, fadeTime = 5;
  TEMPLATE_FIELDS(Component, sprites, leastWait, mostWait, fadeTime)

  void OnFirstFrame() override {
    // Only the first picture is on, which has to agree with the routine, as that starts with shown
    // at 0.
    for (const auto& sprite : sprites) sprite->object->SetActive(sprite == sprites.front());
    StartRoutine("CycleScreens", CycleScreens());
  }

 private:
  Routine CycleScreens() {
    // The remainder closes the circle: with three sprites, shown runs 0, 1, 2, 0, and at 2 the
    // incoming one is sprite 0.
    for (size_t shown = 0;; shown = (shown + 1) % sprites.size()) {
      co_await Seconds(Random::Range(leastWait, mostWait));
      const Ref<Sprite> outgoing = sprites[shown], incoming = sprites[(shown + 1) % sprites.size()];
      // Switched on before the fade, because every picture but the one shown is inactive.
      incoming->object->SetActive(true);
      // The two alphas add up to 1 throughout: a quarter of the way in, the old picture is at 0.75
      // and the new one at 0.25.
      co_await OverTime(fadeTime, [=](float done) {
        outgoing->color.a = 1 - done;
        incoming->color.a = done;
      });
      outgoing->object->SetActive(false);
    }
  }
};
REGISTER_COMPONENT(Stage2ScreenCycler);

// The music of the shop: lines that quicken now and then, and notes that always dance.
class Stage2GrooveLinesLWF : public LWFSprite {
 public:
  bool isDots = false;  // the notes
  int leastWait = 10, mostWait = 20;
  TEMPLATE_FIELDS(LWFSprite, isDots, leastWait, mostWait)

  void OnFirstFrame() override {
    PlayAnimation(isDots ? "IconsActive" : "MainIdle", LWFAnimationClipType::Loop, 0);
    // The notes stay in their one loop; only the lines need the routine that quickens them.
    if (!isDots) StartRoutine("LoopLines", LoopLines());
  }

 private:
  Routine LoopLines() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(leastWait, mostWait)));
      // Plays once, and the idle loop queued behind it takes over. The next wait counts from the
      // start of this clip, not from its end.
      PlayAnimation("MainActive", LWFAnimationClipType::PlayOnce, 0);
      QueueAnimation("MainIdle", LWFAnimationClipType::Loop, 0);
    }
  }
};
REGISTER_COMPONENT(Stage2GrooveLinesLWF);

// A television that only the motion controller can break, as everybody knows it from home.
class Stage2WiimoteEasterEgg : public Component {
 public:
  Ref<SceneObject> screenCrack, screenHitPS;
  std::vector<std::shared_ptr<SoundClip>> screenHitSound, screenCrackSound;
  // Seconds: the least time between two hits that count, and how long the crack stays.
  float hitCoolDownTime = 1, resetTime = 20;
  int hitsRequired = 5;
  TEMPLATE_FIELDS(Component, screenCrack, screenHitPS, screenHitSound, screenCrackSound, hitCoolDownTime,
                  resetTime, hitsRequired)

  void OnCreate() override { Repair(); }
  void OnTriggerEnter(Collider& other) override {
    const auto weapon = other.object->GetAbove<WeaponScript>();
    // The two pending calls serve as timers. While either waits, a hit is dropped without being
    // counted, so one swing through several colliders doesn't count twice.
    if (!weapon || weapon->weaponID != WeaponID::Wiimote || HasCall("CoolDown") || HasCall("Repair")) return;
    // The count goes up before the comparison: with 5 required, hits one to four only sound and
    // spark, and the fifth cracks the screen.
    ++currentHits < hitsRequired ? Hit() : Crack();
  }
  // Does nothing when it runs. What matters is that its call is pending, which OnTriggerEnter asks
  // for by name.
  void CoolDown() {}

 private:
  void Hit() {
    CallLater(CALL(CoolDown), hitCoolDownTime);
    AudioController::instance()->PlaySound(screenHitSound, 1);
    StageController::instance()->CreateManagedPS(screenHitPS, object->Position(), Roll(0));
  }
  void Crack() {
    // Cleared here, and since no hit counts until Repair has run, the mended screen again takes
    // the full number.
    currentHits = 0;
    screenCrack->SetActive(true);
    CallLater(CALL(Repair), resetTime);
    AudioController::instance()->PlaySound(screenCrackSound, 1);
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objWiiTVCrack, 1);
  }
  // Also called from OnCreate, so that the television starts whole.
  void Repair() { screenCrack->SetActive(false); }

  int currentHits = 0;
};
REGISTER_COMPONENT(Stage2WiimoteEasterEgg);

}  // namespace
