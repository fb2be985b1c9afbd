// The part of VNTool that works on sprites, texts and scene objects, and on how things fall.
#pragma once
#include "core/VNConst.h"
#include "platform/Platform.h"

class VNSceneTool {
 public:
  // A name that the collection lacks changes nothing, nor does a missing object.
  static void ChangeSprite(Ref<SceneObject> object, const std::string& iNewSpriteName);
  static void ChangeSprite(Ref<Sprite> sprite, const std::string& iNewSpriteName);
  // Greys a button out, with everything drawn below it, or makes it usable and opaque.
  static void SetEnableWithAlpha(Ref<Button> button, bool enable);

  // Shrinks a text that is too wide. maxSize is the scale to start from, 0 the present one. With onlyShrink
  // off a text that is too wide may also come out larger than that.
  static void SizeTextToMaxWidth(Ref<TextMesh> iTextMesh, const std::string& iNewString, float maxWidth,
                                 bool onlyShrink, bool stripColorTags, float maxSize);
  static void SizeTextToMaxWidth(Ref<TextMesh> iTextMesh, float maxWidth, float maxSize = 0) {
    SizeTextToMaxWidth(iTextMesh, iTextMesh->text, maxWidth, true, false, maxSize);
  }
  // Shrinks a wrapped text until it is no higher than that.
  static void BoundText(Ref<TextMesh> iTextMesh, float iHeight);

  static std::string GetObjectPath(const SceneObject& obj);  // "/HUD/Panel/Label"

  // A new fade replaces the one that is running. No object, no fade.
  static void FadeTo(Ref<SceneObject> object, float iOpacity, float iDuration);

  static inline float gravityForce = VNConst::GRAVITY_FORCE;  // the stage's; tilting the device turns it
  static void SetGravity(float gravity);
  static void ResetGavity() { SetGravity(VNConst::GRAVITY_FORCE); }
};
