// Arrows that rain from above on the place that the player touches.
#include "weapons/framework/ProjectileWeaponScript.h"
#include "weapons/framework/WeaponManager.h"

// A touch drops one arrow from a fixed height above the touched spot, and a touch that ends also
// starts a routine that drops more there, half a second apart. Each arrow is made by CreateWeapon,
// led in from above and pushed down with a slant that the camera's width limits. After that push
// ArrowStormWeaponScript handles the arrow's own events: its trail goes out when it sticks in
// something or meets a wall, where its picture may change to a broken one.
class ArrowStormManager : public WeaponManager {
 public:
  PerLevel<int> clickArrows{3, 5};  // more arrows that follow the first one of a tap
  TEMPLATE_FIELDS(WeaponManager, clickArrows)

  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (!MayFire(touchType)) return;
    StartCoolDown(touchType);
    DropArrow(position, 0.1f);
    if (touchType == TouchType::Ended) StartRoutine("FireMoreArrows", FireMoreArrows(position));
  }
  // Takes the position by value, because the routine goes on after the caller's reference has
  // ended.
  Routine FireMoreArrows(Vec3 position) {
    for (int i = 0; i < clickArrows[weaponLevel]; ++i) {
      co_await Seconds(0.5f);
      // Up to 0.3 sideways for each unit down instead of 0.1, so these arrows spread wider than
      // the first.
      DropArrow(position, 0.3f);
    }
  }

 private:
  static constexpr float HEIGHT = 10;
  static constexpr float ROOM_AT_WALLS = 0.6f;

  // To either side, but never so much that the arrow would come down behind a wall.
  static float Slant(float x, float most) {
    // With a half width of 8 and a half height of 5, edge is 7.4 and fall is 15. An arrow at x = 6
    // may then slant at most 1.4 / 15 = 0.093 to the right, and 13.4 / 15 = 0.893 to the left.
    const Vec2 half = Camera::Main()->HalfSize();
    const float edge = half.x - ROOM_AT_WALLS, fall = HEIGHT + half.y;
    return std::clamp(Random::Range(-most, most), (-edge - x) / fall, (edge - x) / fall);
  }
  void DropArrow(const Vec3& position, float slant) {
    const Vec3 place(position.x + Random::Range(-1.0f, 1.0f), HEIGHT, position.z);
    const Ref<WeaponScript> arrow = CreateWeapon(place, Roll(0));
    const Ref<Rigidbody> body = arrow ? arrow->object->Get<Rigidbody>() : nullptr;
    if (!body) return;
    arrow->ComeInFromAbove(ROOM_AT_WALLS);
    const Vec3 push = Vec3(Slant(arrow->object->Position().x, slant), -1, 0) * launchForceMultiplier;
    // A small multiplier still gives the minimum force, and the direction stays the same.
    const float strength = std::max(glm::length(push), minimumLaunchForce);
    body->AddForce(Normalized(push) * strength, ForceMode::VelocityChange);
  }
};
REGISTER_COMPONENT(ArrowStormManager);

// Falls through the ceiling, and sometimes breaks on the floor.
class ArrowStormWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> trail;
  Ref<Sprite> image, grad;
  TEMPLATE_FIELDS(ProjectileWeaponScript, trail, image, grad)

  void AttachToObject(Ref<SceneObject> parentGO) override {
    ProjectileWeaponScript::AttachToObject(parentGO);
    trail->SetActive(false);
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    trail->SetActive(false);
    if (Random::Chance(0.3)) {
      ShowArrow("CrossbowArrowBroken");
      // Half of the broken arrows are mirrored, which makes 15 in 100 of those that reach a wall.
      if (Random::Chance(0.5)) object->SetLocalScale({-1, 1, 1});
    }
    return ProjectileWeaponScript::CollideWall(wall, position);
  }

 private:
  void ShowArrow(const std::string& picture) {
    image->SetSprite(picture);
    grad->SetSprite(picture + "_gradient");
    ApplyCustomization(currentCustomization);
  }
};
REGISTER_COMPONENT(ArrowStormWeaponScript);
