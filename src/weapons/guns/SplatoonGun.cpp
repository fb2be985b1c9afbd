// The splatoon gun shoots blobs of paint, a new colour with each clip.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/guns/FPSGun.h"
#include "weapons/guns/PaintSplash.h"

// A blob of paint that flies in an arc, rounds out on its way and leaves its own colour on
// whatever it hits. The sprite's colour is the one source for splashes and burst, so it has to be
// set before the blob lands.
class SplatoonGunWeaponScript : public FPSWeaponScript {
 public:
  Ref<SceneObject> explosionPrefab;  // when it is gone
  Ref<SceneObject> splashPrefab;
  Ref<Sprite> weaponSprite;
  Vec3 spriteScale{0.5f, 3, 1};  // at the muzzle
  TEMPLATE_FIELDS(FPSWeaponScript, explosionPrefab, splashPrefab, weaponSprite, spriteScale)

  void InitializeColor(const Color& color) { weaponSprite->color = color; }

  void LaunchWeapon(const Vec3& from, const Vec3& to) override {
    // Between 0.4 and 0.6, set ahead of the base launch, so blobs of one gun don't fly in step.
    travelTime = 0.5f + Random::Range(-0.1f, 0.1f);
    FPSWeaponScript::LaunchWeapon(from, to);
    const Vec3 way(Vec2(to - from), 0);
    const Ref<SceneObject> picture = weaponSprite->object;
    // The farther the target, the more the picture turns towards it: 4 units away gives 0.6 of the
    // turn, and from about 6.7 units on it is complete.
    picture->SetLocalRotation(
        Lerp(picture->LocalRotation(), PlaneTurn(way), std::min(0.15f * glm::length(way), 1.0f)));
    randomArc = Random::Range(1.0f, 2.0f);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!FPSWeaponScript::AttackBoss(bodyPart, position)) return false;
    const Vec2 fromMiddle = glm::abs(Vec2(position - bodyPart->object->Position()));
    // The middle of the head, one unit to each side, is spared the splash; the hit itself still
    // counts.
    const bool isFace =
        bodyPart->bodyPartType == BodyPartType::Head && fromMiddle.x <= 1 && fromMiddle.y <= 1;
    if (!isFace) SplashOnBoss(splashPrefab, bodyPart, position, weaponSprite->color);
    return true;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    if (!FPSWeaponScript::CollideWall(wall, position)) return false;
    SplashOnStage(splashPrefab, position, weaponSprite->color);
    return true;
  }
  void OnRecycle() override {
    // Copied before the base recycles the blob, while its place and colour still hold.
    if (const Ref<SceneObject> burst = World::Copy(explosionPrefab, object->Position())) {
      burst->Get<ParticleSystem>()->startColor = weaponSprite->color;
    }
    FPSWeaponScript::OnRecycle();
  }

 protected:
  void Fly(float fraction) override {
    // Quick at first, then slower: halfway through, the sine is 0.71, so a height scale of 3 has
    // already shrunk to about 1.59.
    const float landing = std::sin(fraction * PI / 2);
    PlaceOnArc(fraction, randomArc);
    weaponSprite->scale = Lerp(spriteScale, Vec3(1), landing);
  }

 private:
  float randomArc = 0;
};
REGISTER_COMPONENT(SplatoonGunWeaponScript);

class SplatoonGunWeaponManager : public FPSGunWeaponManager {
 public:
  std::vector<Color> splatColors;  // the upgraded gun has them all, the plain one the first half
  TEMPLATE_FIELDS(FPSGunWeaponManager, splatColors)

  void SelectWeapon() override {
    // Mixed before the base class takes over, so the colour is ready for any blob that follows.
    MixPaint();
    FPSGunWeaponManager::SelectWeapon();
  }
  void ReloadWeapon() override {
    MixPaint();
    FPSGunWeaponManager::ReloadWeapon();
  }

 protected:
  Ref<WeaponScript> MakeBullet(const Vec3& launchPosition, const Vec3& targetPosition) override {
    const auto blob = CreateWeapon(launchPosition, Roll(0)).As<SplatoonGunWeaponScript>();
    if (!blob) return nullptr;
    blob->LaunchWeapon(launchPosition, targetPosition);
    blob->InitializeColor(currentColor);
    return blob;
  }

 private:
  // With 8 colours the plain gun picks among the first 4. The list must not be empty, since at()
  // throws for an index it doesn't hold.
  void MixPaint() {
    const size_t count = weaponLevel == 0 ? splatColors.size() / 2 : splatColors.size();
    currentColor = splatColors.at(static_cast<size_t>(Random::Range(0, static_cast<int>(count))));
  }

  Color currentColor;
};
REGISTER_COMPONENT(SplatoonGunWeaponManager);
