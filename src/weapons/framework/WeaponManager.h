// The manager of one weapon: there while the weapon is in hand, it turns the player's touches into weapon
// objects. Most weapons need no class of their own, only a template of this one.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class SoundChoice;
class TouchableObject;
class WeaponCustomizationSprite;
class WeaponScript;
enum class WeaponID;
enum class WeaponCustomizationID;

class WeaponManager : public Component {
 public:
  static constexpr float WEAPON_MANAGER_DESTROY_TIME = 15;
  // A finger at this speed or slower aims at the nearest boss.
  static constexpr float AUTO_AIM_THRESHOLD = 2.5f;

  Ref<SceneObject> weaponPrefab;
  Ref<SceneObject> ownView;  // what only he sees and can touch who holds it
  WeaponID weaponID{};
  bool maxCountPreventsCreation = false;  // at the cap: no new object, instead of an old one leaving
  PerLevel<int> maximumCount{-1, -1};     // live objects; below 0: no cap
  PerLevel<float> coolDownClick{0, 0};
  PerLevel<float> coolDownAutoFire{0, 0};
  float coolDownInitialAutoFire = 0.5f;
  bool canSingleFire = true;  // lifting a finger fires
  bool canAutoFire = false;   // a held finger fires again and again
  float launchForceMultiplier = 1;
  float minimumLaunchForce = 0;
  bool autoAim = false;
  float disableDragOnCreateTime = 0.3f;
  bool forceTouchAction = false;  // touches that began on a prop reach this weapon, too
  float torqueOnLaunchMin = 0, torqueOnLaunchMax = 0;
  HAS_TEMPLATE_FIELDS

  // What the player does. With several fingers down, a weapon that shows at the finger follows the last to
  // come, and goes back to another when that one lifts.
  void Touch(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType, const Vec3& position);
  // Ends what the finger does, without a last shot.
  void Interrupt(int touchIndex);
  // At the very point that is touched. What is held there itself isn't, and hurts the boss who is dragged.
  bool IsAimed() const { return forceTouchAction && !showsAtFinger; }

  int weaponLevel = 0;     // 0 owned, 1 upgraded
  bool isFriends = false;  // held by another player, whose own screen is not this one
  WeaponCustomizationID currentCustomization{};

  virtual void SetWeaponLevel(int level);
  virtual void SelectWeapon();
  void HideWeapon();  // in another player's hands
  virtual void ReselectWeapon();
  virtual void DeselectWeapon();
  virtual void TakeInHand() {}  // part of both ways to select it
  virtual void TryAndDestroyManager();
  virtual void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                           const Vec3& position);
  virtual Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation);
  virtual void WeaponDestroyHandler(Ref<WeaponScript> weapon);
  virtual void InitializeCustomization();
  void ApplyCustomization(WeaponCustomizationID customizationID);

  void OnCreate() override { InitializeCustomization(); }
  void OnFrame() override;
  void OnDestroy() override;
  void OnAppQuit() override { isDestroyed = true; }

 protected:
  bool showsAtFinger = false;
  double headShots = 0.6;  // how many of the aimed shots are for the head, not the body

  // The steps of a shot, for managers that shoot in their own way.
  bool MayFire(TouchType touchType);  // a finger that goes down only arms the auto fire
  void StartCoolDown(bool isAutoFire) {
    coolDownTimer = (isAutoFire ? coolDownAutoFire : coolDownClick)[weaponLevel];
  }
  void StartCoolDown(TouchType touchType) { StartCoolDown(touchType == TouchType::Moved); }
  // With the finger; when that hardly moves, at the nearest boss.
  Vec3 Aim(int touchIndex, const Vec3& position) const;
  Vec3 LiftFor(float distance) const;
  void LockDrag(Ref<WeaponScript> weapon);  // the very finger that threw it would catch it again
  void Launch(Ref<WeaponScript> weapon, const Vec3& launchVector);
  void Spin(Ref<WeaponScript> weapon);

  // What the player hears of the weapon in his hand. It may be out of sight by then, and out of earshot.
  Ref<SoundSource> PlayAtFinger(const SoundChoice& sound) const;

  // The steps of making an object.
  bool MakeRoom();  // at the cap: lets the oldest go that has nothing left to do, or says no
  Ref<WeaponScript> LetLoose(const Ref<SceneObject>& made);

  std::vector<Ref<WeaponScript>> allActiveWeapons;  // live objects of this manager, oldest first
  std::vector<Ref<WeaponCustomizationSprite>> weaponCustomizationSprites;
  float coolDownTimer = 0;  // fires at 0 or below
  float autoFireTimer = 0;
  bool isDestroyed = false;

 private:
  std::optional<int> leader;  // the finger that it shows at
  Vec3 lastPlace{0};          // of the finger that uses it
};
