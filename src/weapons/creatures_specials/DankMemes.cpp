/*
 * Answers each tap with a randomly drawn joke, and counts the taps in `presentDankness`, which
 * makes wubs and camera wobbles likelier. CreateWeapon makes a single meme itself, but leaves
 * bursts and rains to routines that spawn their items over several frames, and then returns null.
 * BossDeathHandler ends it all when the local boss dies: counter, routines, sounds and memes. The
 * scripts of the single memes stand beside the manager and share the one-hit trigger and the
 * Wobble routine of DankMemesTriggerWeapon.
 */
#include "weapons/creatures_specials/DankMemes.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/VNConst.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(DankMemesWeaponManager);
REGISTER_COMPONENT(DankMemesTriggerWeapon);

namespace {
constexpr float FULL_DANKNESS = 75;    // from here on every tap brings a wub
constexpr float WOBBLE_DANKNESS = 20;  // from here on the camera may wobble

// One round through the rainbow, in steps of a frame.
constexpr int RAINBOW_STEPS = 42;
// Every 14 steps carry 14 * 17 = 238 from one channel to the next, so each stays between 17 and
// 255. Step 0 is red, 14 blue, 28 green, and 42 is red again. Step 7 has 136 in both red and blue.
// The modulo lets a caller count on without end.
Color Rainbow(int step, float alpha) {
  float channels[] = {255, 17, 17};
  for (int i = 0; i < step % RAINBOW_STEPS; ++i) {
    channels[i / 14] -= 17;
    channels[(i / 14 + 1) % 3] += 17;
  }
  return Color(channels[0] / 255, channels[2] / 255, channels[1] / 255, alpha);
}
}  // namespace

void DankMemesWeaponManager::TakeInHand() {
  presentDankness = 0;
  // In front of the view from now on, but transparent until a wobble colours it.
  overlaySprite->object->SetPosition({0, 0, -15});
  overlaySprite->color = Color(0, 0, 0, 0);
  auto& deaths = BossController::instance()->bossDeathDelegate;
  deaths.Unsubscribe(this, &DankMemesWeaponManager::BossDeathHandler);  // it may be in hand already
  deaths.Subscribe(this, &DankMemesWeaponManager::BossDeathHandler);
}

void DankMemesWeaponManager::DeselectWeapon() {
  overlaySprite->object->SetPosition({999, 999, -15});
  overlaySprite->color = Color(0, 0, 0, 0);
  BossController::instance()->bossDeathDelegate.Unsubscribe(this, &DankMemesWeaponManager::BossDeathHandler);
  loopedAudio->Stop();
  WeaponManager::DeselectWeapon();
}

Ref<WeaponScript> DankMemesWeaponManager::CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
  if (!MakeRoom()) return nullptr;
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Without a living boss the tap makes nothing and does not raise the dankness either.
  if (!boss || boss->IsDead()) return nullptr;
  if (!loopedAudio->IsPlaying()) loopedAudio->Play();
  // At a dankness of 30 the chance is 30 / 75, or 40 percent.
  if (Random::Chance(presentDankness / FULL_DANKNESS)) PlayWub();
  // One wobble at a time, and none among friends. Just past the threshold, at 21, the chance is 28
  // percent.
  if (!isFriends && !isWobblingCamera && presentDankness > WOBBLE_DANKNESS &&
      Random::Chance(presentDankness / FULL_DANKNESS)) {
    StartCameraWobbles(presentDankness);
  }
  // Raised after the draws above, so the first tap has no chance of a wub. Full dankness takes 75
  // taps at level 1 and about 94 at the others.
  presentDankness += weaponLevel == 1 ? 1 : 0.8f;

  // One number decides everything: 13 percent bring hit markers, 7 percent a rain, and the other
  // 80 go on to DrawMeme.
  const double drawn = Random::Fraction();
  if (drawn < 0.13) {
    StartRoutine("SpawnCODTicks", SpawnCODTicks(spawnPos));
    return nullptr;
  }
  if (drawn < 0.20) {
    const bool isSnack = weaponLevel == 1 && Random::Chance(0.5);
    StartRoutine("SpawnRainWeapons", SpawnRainWeapons(isSnack ? doritosWeapon : mountainDewWeapon, spawnPos));
    return nullptr;
  }
  return LetLoose(World::Copy(DrawMeme(drawn), spawnPos, rotation));
}

// Expects the number that CreateWeapon drew, from 0.20 upwards, so its first limit stands for 7
// percent and not 27. The rest are 11, 12, 10 and 40 percent. When changing a limit, keep them
// rising and in step with those in CreateWeapon.
Ref<SceneObject> DankMemesWeaponManager::DrawMeme(double drawn) const {
  if (drawn < 0.27) return airHornWeapon;
  if (drawn < 0.38) return illuminatiWeapon;
  if (drawn < 0.50) return explosionWeapon;
  if (drawn < 0.60) return lensFlareWeapon;
  return rainbowTextWeapon;
}

void DankMemesWeaponManager::PlayWub() {
  // Kept so that BossDeathHandler can cut short those that are still playing.
  activeWubs.push_back(AudioController::instance()->PlaySound(Random::Pick(wubs), Random::InSphere(), 0.5f));
}

// Hit markers, each a little further off.
Routine DankMemesWeaponManager::SpawnCODTicks(Vec3 spawnPos) {
  const int count = Random::Range(3, 7);
  for (int i = 0; i < count; ++i) {
    // The first has a factor of 0 and lands exactly on the spot. The position is passed by value
    // because the routine outlives the call that started it.
    const Vec3 offset(Random::InCircle() * static_cast<float>(i), 0);
    LetLoose(World::Copy(codTickWeapon, spawnPos + offset, Roll(0)));
    co_await Seconds(0.05f);
  }
}

// Rain items cross the screen from the side that the finger was on. Each wave is a row across their way, and
// every other one stands in the gaps of the one before.
class DankMemesRainWeaponScript : public DankMemesTriggerWeapon {
 public:
  float movementSpeed = 10;
  TEMPLATE_FIELDS(DankMemesTriggerWeapon, movementSpeed)

  void SetMovementVector(const Vec3& newVector) { movementVector = newVector; }

  void OnFirstFrame() override {
    StartRoutine("Wobble", Wobble(object, Random::Range(-35.0f, 35.0f), Random::Range(0.5f, 2.0f)));
  }
  // Stands still until SetMovementVector has been called. The vector is not normalized: on a
  // slant, (-1, -1) at speed 10 covers about 14 units a second.
  void OnFrame() override { object->Move(movementVector * movementSpeed * Clock::FrameTime()); }

 private:
  Vec3 movementVector{0};
};
REGISTER_COMPONENT(DankMemesRainWeaponScript);

Routine DankMemesWeaponManager::SpawnRainWeapons(Ref<SceneObject> weaponPrefab, Vec3 spawnPos) {
  const float side = spawnPos.x > 1 ? 1 : spawnPos.x < -1 ? -1 : 0;
  const float height = spawnPos.y >= -2 ? 1 : -1;
  // A touch at (3, 0) gives side 1 and height 1: the rain starts around (10, 10), moves along (-1,
  // -1), and its row is laid out in steps of (-2, 2), at right angles to that. Touches below -2
  // bring it up from the bottom, and those within 1 of the middle bring it straight down or up.
  const Vec3 start(10 * side, 10 * height, VNConst::WEAPON_FRONT_Z), direction(-side, -height, 0);
  const Vec3 step = side == 0 ? Vec3(-3, 0, 0) : Vec3(-2, 2 * side * height, 0);
  for (int wave = 0; wave < 4; ++wave) {
    // Even waves use the factors -2 to 1 and odd ones -1 to 2, which shifts the row by one step.
    // Four waves of four make 16 items.
    for (int item = -2; item < 2; ++item) {
      const Vec3 place = start - step * static_cast<float>(item + wave % 2);
      const auto drop = LetLoose(World::Copy(weaponPrefab, place, Roll(0))).As<DankMemesRainWeaponScript>();
      if (drop) drop->SetMovementVector(direction);
    }
    AudioController::instance()->PlaySound({SoundEnum::Swing1, SoundEnum::Swing2, SoundEnum::Swing4}, start,
                                           1);
    co_await Seconds(side == 0 ? 0.25f : 0.15f);
  }
}

void DankMemesWeaponManager::StartCameraWobbles(float dankness) {
  isWobblingCamera = true;
  MainCameraScript::instance()->StartCameraWobbles(dankness);
  StartRoutine("DoCameraWobbles", DoCameraWobbles());
}

Routine DankMemesWeaponManager::DoCameraWobbles() {
  // One step a frame, so its length depends on the frame rate: 42 frames are 0.7 seconds at 60 a
  // second.
  for (int step = 1; step <= RAINBOW_STEPS; ++step) {
    overlaySprite->color = Rainbow(step, 0.3f);
    co_await NextFrame();
  }
  StopCameraWobbles();
}

void DankMemesWeaponManager::StopCameraWobbles() {
  overlaySprite->color = Color(0, 0, 0, 0);
  isWobblingCamera = false;
}

void DankMemesWeaponManager::BossDeathHandler(std::string iOwnerID, bool, WeaponID, Ref<BodyPart>, bool) {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  // Other players' bosses are reported here too, and their deaths must not end the show.
  if (!boss || iOwnerID != boss->OwnerPlayerID()) return;
  Log::Debug("Local boss dead");
  presentDankness = 0;
  // Also stops ticks and rain that would go on spawning after the clearing below. It may cut off
  // DoCameraWobbles before its last line, so the tint and the flag are reset by hand next.
  StopAllRoutines();
  if (isWobblingCamera) StopCameraWobbles();
  for (const auto& wub : std::exchange(activeWubs, {})) {
    if (wub) World::Destroy(wub->object);
  }
  // Walks a copy, so that the list may change while its memes are destroyed.
  for (const auto& meme : std::vector(allActiveWeapons)) {
    if (meme) World::Destroy(meme->object);
  }
  loopedAudio->Stop();
  if (!isFriends) PanelModel::instance()->CreatePanel(rektOverlayPrefab);
}

void DankMemesTriggerWeapon::OnTriggerEnter(Collider& other) {
  if (other.object->tag != VNConst::TAG_BODY_PART) return;
  AttackBoss(other.object->Get<BodyPart>(), object->Position());
  collider->SetEnabled(false);
}

Routine DankMemesTriggerWeapon::Wobble(Ref<SceneObject> swung, float wobbleAmount, float wobbleSpeed) {
  const Vec3 rest = swung->Angles();
  // A triangle: out, back through the middle to the other side, and home.
  for (float time = 0; swung; time += wobbleSpeed * Clock::FrameTime()) {
    // With a speed of 1 the swing is 0 at the start, 1 after 0.1 seconds, 0 after 0.2, -1 after
    // 0.3 and home after 0.4. A speed of 2 halves these times. The rest angle is read once at the
    // start, and any turn made by others later is overwritten.
    const float swing = PingPong(time / 0.1f + 1, 2) - 1;
    swung->SetAngles(rest + Vec3(0, 0, swing * wobbleAmount));
    co_await NextFrame();
  }
}

class DankMemesAirHornWeaponScript : public DankMemesTriggerWeapon {
 public:
  Ref<SceneObject> psGO;
  TEMPLATE_FIELDS(DankMemesTriggerWeapon, psGO)

  // Backs away from the boss, and faces him.
  void OnFirstFrame() override {
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    // With no boss it counts as standing on the left, and moves further left.
    const bool isRight = boss && boss->head->object->Position().x < object->Position().x;
    if (isRight) {
      object->SetLocalScale({-1, 1, 1});
      psGO->SetLocalAngles({0, 180, 0});
    }
    object->Move({isRight ? 2.5f : -2.5f, 0, 0});
    StartRoutine("Wobble", Wobble(object, 20, 1));
  }
};
REGISTER_COMPONENT(DankMemesAirHornWeaponScript);

class DankMemesRainbowTextWeaponScript : public DankMemesTriggerWeapon {
 public:
  std::vector<std::string> texts{"REKT",          "N0 SC0PE",      "U wot M8",   "xXx_BOSS_xXx", "MFW B0SS",
                                 "1337",          "H4X",           "GET REKT",   "Sample Text",  "MLG",
                                 "aww yeah",      "ayy",           "AaaAaaaay",  "LMAO",         "PWNT",
                                 "2 Spoops 3 me", "Still pwned U", "U mad bro?", "4 + 16 = 20 "};
  Ref<TextMesh> memeText;
  TEMPLATE_FIELDS(DankMemesTriggerWeapon, texts, memeText)

  void InitWeapon(int level) override {
    DankMemesTriggerWeapon::InitWeapon(level);
    memeText->text = Random::Pick(texts);
    object->Move(Vec3(Random::InCircle() * 4.0f, 0));
    StartRoutine("CycleColour", CycleColour());
    // Must come before Wobble starts, which takes the angle it finds as the middle of its swing.
    memeText->object->SetRotation(Roll(Random::Range(-25.0f, 25.0f)));
    StartRoutine("WobbleText",
                 Wobble(memeText->object, Random::Range(-10.0f, 10.0f), Random::Range(0.8f, 2.0f)));
  }

 private:
  Routine CycleColour() {
    for (int step = 1;; ++step) {
      memeText->color = Rainbow(step, 1);
      co_await NextFrame();
    }
  }
};
REGISTER_COMPONENT(DankMemesRainbowTextWeaponScript);
