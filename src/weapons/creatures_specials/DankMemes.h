// The meme weapon: every tap puts some joke on the screen, and the more of them, the wilder it gets.
#pragma once
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class BodyPart;

class DankMemesWeaponManager : public WeaponManager {
 public:
  std::vector<std::shared_ptr<SoundClip>> wubs;
  Ref<SoundSource> loopedAudio;
  Ref<Sprite> overlaySprite;  // tints the view
  Ref<SceneObject> rektOverlayPrefab;
  Ref<SceneObject> rainbowTextWeapon, codTickWeapon, mountainDewWeapon, doritosWeapon, airHornWeapon,
      illuminatiWeapon, lensFlareWeapon, explosionWeapon;
  TEMPLATE_FIELDS(WeaponManager, wubs, loopedAudio, overlaySprite, rektOverlayPrefab, rainbowTextWeapon,
                  codTickWeapon, mountainDewWeapon, doritosWeapon, airHornWeapon, illuminatiWeapon,
                  lensFlareWeapon, explosionWeapon)

  float presentDankness = 0;  // grows with every tap

  void TakeInHand() override;
  void DeselectWeapon() override;
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override;

 private:
  // What a tap makes: a burst, a rain, or one of these.
  Ref<SceneObject> DrawMeme(double drawn) const;
  void PlayWub();
  Routine SpawnCODTicks(Vec3 spawnPos);
  Routine SpawnRainWeapons(Ref<SceneObject> weaponPrefab, Vec3 spawnPos);
  void StartCameraWobbles(float dankness);
  void StopCameraWobbles();
  Routine DoCameraWobbles();
  void BossDeathHandler(std::string iOwnerID, bool iIsDramaticKill, WeaponID iWeaponID,
                        Ref<BodyPart> iBodyPart, bool iHadCrown);

  std::vector<Ref<SoundSource>> activeWubs;
  bool isWobblingCamera = false;
};

// Hurts the first part of the boss that it touches, and no other.
class DankMemesTriggerWeapon : public WeaponScript {
 public:
  void OnTriggerEnter(Collider& other) override;

 protected:
  // Swings an object to and fro for as long as it lives.
  static Routine Wobble(Ref<SceneObject> swung, float wobbleAmount, float wobbleSpeed);
};
