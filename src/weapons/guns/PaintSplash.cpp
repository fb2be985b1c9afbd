/*
 * Places coloured splashes with a random roll. A splash for the boss is made as a managed effect,
 * gets a random size and is attached to the body part, while one for the stage is left to the
 * current StageScript. Either can come back null, and then nothing is coloured or attached.
 */
#include "weapons/guns/PaintSplash.h"

#include "boss/BodyPart.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

namespace {
Quat AnyWay() {
  return Roll(Random::Range(-360.0f, 360.0f));
}
}  // namespace

Ref<SceneObject> MakeSplash(Ref<SceneObject> splashPrefab, const Vec3& position, const Color& color) {
  const Ref<SceneObject> splash =
      StageController::instance()->CreateManagedPS(splashPrefab, position, AnyWay());
  if (!splash) return nullptr;
  splash->SetLocalScale(Vec3(Random::Range(0.3f, 0.6f)));
  // The prefab must carry a Sprite, since the result of Get is used unchecked.
  splash->Get<Sprite>()->color = color;
  return splash;
}

void SplashOnBoss(Ref<SceneObject> splashPrefab, Ref<BodyPart> bodyPart, const Vec3& position,
                  const Color& color) {
  const Ref<SceneObject> splash = MakeSplash(splashPrefab, position, color);
  if (splash) bodyPart->AttachGameObject(splash, true);
}

void SplashOnStage(Ref<SceneObject> splashPrefab, const Vec3& position, const Color& color) {
  // There may be no current stage, and then the paint is dropped.
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  const Ref<SceneObject> splat =
      stage ? stage->CreateSplatObject(splashPrefab, position, AnyWay(), true) : nullptr;
  if (splat) splat->Get<Sprite>()->color = color;
}

// One of several pictures.
class PaintballSplashScript : public Component {
 public:
  std::string spriteNameBase = "PaintballSplash";
  int SPLASHES_COUNT = 3;
  TEMPLATE_FIELDS(Component, spriteNameBase, SPLASHES_COUNT)

  void OnFirstFrame() override {
    object->Get<Sprite>()->SetSprite(spriteNameBase + std::to_string(Random::Range(0, SPLASHES_COUNT)));
  }
};
REGISTER_COMPONENT(PaintballSplashScript);
