// What first-person weapons throw instead of bullets.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/guns/FPSWeapon.h"
#include "weapons/guns/PaintSplash.h"

namespace {
// Flies in an arc and spins.
class Lobbed : public FPSWeaponScript {
 public:
  void LaunchWeapon(const Vec3& from, const Vec3& to) override {
    FPSWeaponScript::LaunchWeapon(from, to);
    // A speed of half a turn to a full turn a second, either way round.
    randomRotation = Random::Range(180.0f, 360.0f) * (Random::Chance(0.5) ? -1.0f : 1.0f);
  }

 protected:
  void Fly(float fraction) override {
    PlaceOnArc(fraction, randomArc);
    object->Turn({0, 0, randomRotation * Clock::FrameTime()});
  }

  // Stays 0, a straight flight, unless the derived class draws a height in its LaunchWeapon.
  float randomArc = 0;       // its height
  float randomRotation = 0;  // degrees a second
};
}  // namespace

class PaintballWeaponScript : public Lobbed {
 public:
  Ref<SceneObject> splashPrefab;
  Ref<Sprite> weaponSprite;
  TEMPLATE_FIELDS(FPSWeaponScript, splashPrefab, weaponSprite)

  void LaunchWeapon(const Vec3& from, const Vec3& to) override {
    Lobbed::LaunchWeapon(from, to);
    randomArc = Random::Range(1.0f, 2.0f);
    // Drawn once at launch; the splash reads it back from the sprite, so ball and stain match.
    weaponSprite->color = RandomColor();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // A hit that the base refuses leaves no splash, and the refusal is passed on.
    if (!Lobbed::AttackBoss(bodyPart, position)) return false;
    SplashOnBoss(splashPrefab, bodyPart, position, weaponSprite->color);
    return true;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    if (!Lobbed::CollideWall(wall, position)) return false;
    SplashOnStage(splashPrefab, position, weaponSprite->color);
    return true;
  }

 private:
  static Color RandomColor() {
    // The chance of each, after those before it.
    static const std::pair<Color, double> COLORS[] = {{{0.93f, 0.2f, 0.25f}, 0.2},
                                                      {{0.2f, 0.45f, 0.95f}, 0.4},
                                                      {{0.3f, 0.8f, 0.35f}, 0.6},
                                                      {{1, 0.85f, 0.2f}, 0.8}};
    // Each chance applies to what the earlier ones left: 0.2 for the first, 0.8 * 0.4 = 0.32 for
    // the second, 0.288 for the third and about 0.154 for the fourth.
    for (const auto& [color, chance] : COLORS) {
      if (Random::Chance(chance)) return color;
    }
    // The remaining 0.038 or so, when none of the four was drawn.
    return {0.15f, 0.13f, 0.2f};
  }
};
REGISTER_COMPONENT(PaintballWeaponScript);

class FPSGrenadeScript : public Lobbed {
 public:
  void LaunchWeapon(const Vec3& from, const Vec3& to) override {
    Lobbed::LaunchWeapon(from, to);
    // The full height is reached halfway, twice that of a paintball.
    randomArc = Random::Range(2.0f, 4.0f);
  }
  // It bursts wherever it lands; the blast does the rest.
  void DoAttack() override { CollideWall(nullptr, object->Position()); }
};
REGISTER_COMPONENT(FPSGrenadeScript);

// A wad of money that shoots up out of the picture and comes down as a rain of bills.
class MakeItRainWeaponScript : public FPSWeaponScript {
 public:
  Ref<Sprite> moneySprite;
  TEMPLATE_FIELDS(FPSWeaponScript, moneySprite)

  void InitWeapon(int level) override {
    FPSWeaponScript::InitWeapon(level);
    // The wad must not hit anything on its way up; DoAttack switches the collider on for the fall.
    collider->SetEnabled(false);
    Show("MakeItRain2", 1.3f);
  }
  void LaunchWeapon(const Vec3&, const Vec3& target) override {
    // The touched point matters just for its x, and loosely: a touch at 2 lets the bill come down
    // between -4 and 8.
    dropX = target.x + Random::Range(-6.0f, 6.0f);
    const Vec3 place = object->Position();
    // Straight up from where the wad is now, whatever start was passed in.
    FPSWeaponScript::LaunchWeapon(place, {place.x, ScreenBoundary(), place.z});
  }
  // The end of the flight is no strike here but the turn from wad to falling bill. OnFrame has
  // already cleared startTime, so Fly no longer sets the position and the velocity given below can
  // carry it down.
  void DoAttack() override {
    isFalling = true;
    collider->SetEnabled(true);
    Show(Random::Chance(0.5) ? "MakeItRain3" : "MakeItRain4", 1);
    object->SetPosition({dropX, object->Position().y, object->Position().z + 0.1f});
    // The flight has left it at endScale.
    object->SetLocalScale(Vec3(1));
    object->SetRotation(Random::Roll());
    Body().velocity = {0, -Random::Range(4.0f, 6.0f), 0};
    Body().angularVelocity = {0, 0, Random::Range(-10.0f, 10.0f)};
  }
  void OnFrame() override {
    FPSWeaponScript::OnFrame();
    // Waits for isFalling, so that a wad still rising is never taken for a bill that has left the
    // picture.
    if (isFalling && object->Position().y < -ScreenBoundary()) DestroyWeapon();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!FPSWeaponScript::AttackBoss(bodyPart, position)) return false;
    // Reached when the base has accepted the hit; a refused one brings no laugh, push or coin.
    Amuse(*bodyPart->bossScript);
    bodyPart->AddForce({Random::Range(-15.0f, 15.0f), 0, 0}, ForceMode::VelocityChange);
    StageController::instance()->DropCoins(1, object->Position());
    return true;
  }

 private:
  static float ScreenBoundary() {
    constexpr float OUT_OF_SIGHT = 2;
    const Ref<Camera> view = Camera::Main();
    // With the camera at height 0 and a half height of 10, the flight ends at 12 and a bill is
    // removed below -12.
    return view->object->Position().y + view->halfHeight + OUT_OF_SIGHT;
  }
  Rigidbody& Body() const { return *object->Get<Rigidbody>(); }
  void Show(const std::string& picture, float scale) {
    moneySprite->SetSprite(picture);
    moneySprite->scale = Vec3(scale);
  }
  // Who would not like money?
  static void Amuse(BossScript& boss) {
    static constexpr std::pair<BossExpression, BossSound> MOODS[] = {
        {BossExpression::Happy, BossSound::ShortLaugh0},
        {BossExpression::Ehehe, BossSound::ShortLaugh1},
        {BossExpression::Surprised, BossSound::Ah}};
    if (!Random::Chance(0.3)) return;
    // Face and sound are drawn as a pair, so that they fit each other.
    const auto& [face, sound] = Random::Pick(MOODS);
    boss.PlayExpression(face, 3, sound, false);
  }

  bool isFalling = false;
  float dropX = 0;
};
REGISTER_COMPONENT(MakeItRainWeaponScript);

// A ball that is thrown into the picture and then bounces about in it.
class SportBallsWeaponScript : public FPSWeaponScript {
 public:
  void InitWeapon(int level) override {
    // Held until it arrives: the flight sets the position every frame, and physics must not move
    // the ball meanwhile.
    SetFree(false);
    FPSWeaponScript::InitWeapon(level);
  }
  void DoAttack() override {
    // Let go before the strike, so the ball is already a solid body when the base looks for
    // bosses.
    SetFree(true);
    FPSWeaponScript::DoAttack();
  }
  // Beginners get only the first balls of the list.
  void SetAlternateImage() override {
    if (!alternateImageSprite || alternateImageMultiplier.empty()) return;
    const float drawn = Random::Range(0.0f, weaponLevel == 0 ? 0.5f : 1.0f);
    // The percentages are running totals and must ascend for this search. With 0.25, 0.5 and 1, a
    // draw of 0.3 finds 0.5, the second picture.
    const auto chosen = std::ranges::upper_bound(alternateImagePercentage, drawn);
    const auto index = static_cast<size_t>(chosen - alternateImagePercentage.begin());
    // A draw beyond the last total, or lists of unequal length, keep the picture as it is; a
    // stored index is valid for both names and multipliers.
    if (index >= std::min(alternateImageNames.size(), alternateImageMultiplier.size())) return;
    alternateImageSprite->SetSprite(alternateImageNames[index]);
    alternateImageIndex = static_cast<int>(index);
  }

 private:
  void SetFree(bool isFree) {
    object->Get<Collider>()->isTrigger = !isFree;
    object->Get<Rigidbody>()->isKinematic = !isFree;
    // In flight it belongs to the layer of the first-person things, afterwards to that of the
    // stage.
    object->SetLayerOfAll(isFree ? VNConst::LAYER_DEFAULT : VNConst::LAYER_FPS);
  }
};
REGISTER_COMPONENT(SportBallsWeaponScript);
