#include "core/AudioController.h"
#include "weapons/guns/SmackWeaponManager.h"

// It takes a picture of some of its hits, and shows them off.
class SelfieStickWeaponManager : public SmackWeaponManager {
 public:
  std::vector<Ref<Camera>> selfieCams;         // off but for the moment in which they take one
  std::vector<Ref<SceneObject>> selfieImages;  // what each of them took
  Ref<ParticleSystem> smackPS1, smackPS2;      // at every strike, and with a picture
  std::shared_ptr<SoundClip> cameraSound;
  TEMPLATE_FIELDS(SmackWeaponManager, selfieCams, selfieImages, smackPS1, smackPS2, cameraSound)

  void OnFirstFrame() override {
    if (selfieImages.size() != selfieCams.size()) {
      Log::Error("Selfie Camera and Images length don't match up");
    }
    for (const auto& camera : selfieCams) camera->object->SetActive(false);
    for (const auto& image : selfieImages) {
      image->SetParent(nullptr);  // it stays where it is put
      image->SetActive(false);
    }
  }
  void OnDestroy() override {
    for (const auto& image : selfieImages) World::Destroy(image);
    SmackWeaponManager::OnDestroy();
  }

 protected:
  void AfterStrike() override {
    smackPS1->Emit(5);
    if (isFriends || !Random::Chance(weaponLevel == 0 ? 0.4 : 0.2)) return;  // only he sees his pictures
    AudioController::instance()->PlaySound(cameraSound, 1);
    smackPS2->Emit(5);
    StartRoutine("TakePicture", TakePicture());
  }

 private:
  Routine TakePicture() {
    co_await Frames(3);
    if (imageIndex < selfieCams.size()) {
      selfieCams[imageIndex]->DrawNow();
      StartRoutine("ShowSelfieImage", ShowSelfieImage(imageIndex));
    }
    imageIndex = (imageIndex + 1) % std::max<size_t>(selfieImages.size(), 1);
  }
  // Each has its own slice of the screen, well to one side of what is going on.
  Routine ShowSelfieImage(size_t index) {
    constexpr float FROM_THE_MIDDLE = 3, TO_THE_SIDE = 4, ASKEW = 25;
    const Ref<SceneObject> image = selfieImages[index];
    const float slice = 360 / static_cast<float>(selfieImages.size());
    const float angle = slice * (static_cast<float>(index) + Random::Range(0.0f, 1.0f));
    const Vec3 place = Roll(angle) * Vec3(0, FROM_THE_MIDDLE, 0);
    image->SetPosition({place.x + (place.x > 0 ? TO_THE_SIDE : -TO_THE_SIDE), place.y, image->Position().z});
    image->SetRotation(Roll(Random::Range(-ASKEW, ASKEW)));
    image->SetActive(true);
    co_await Seconds(2);
    image->SetActive(false);
  }

  size_t imageIndex = 0;
};
REGISTER_COMPONENT(SelfieStickWeaponManager);
