/*
 * Changes sprites, texts, buttons and fades in place, and sets the gravity of the physics. Fitting
 * a text works on estimated bounds and ends in a new scale, by one calculation for a width and by
 * repeated small steps for a height.
 */
#include "core/VNSceneTool.h"

#include "core/FadeScript.h"

void VNSceneTool::ChangeSprite(Ref<SceneObject> object, const std::string& iNewSpriteName) {
  if (object) ChangeSprite(object->Get<Sprite>(), iNewSpriteName);
}

void VNSceneTool::ChangeSprite(Ref<Sprite> sprite, const std::string& iNewSpriteName) {
  if (sprite) sprite->SetSprite(Trimmed(iNewSpriteName));
}

void VNSceneTool::SetEnableWithAlpha(Ref<Button> button, bool enable) {
  button->SetEnabled(enable);
  const float alpha = enable ? 1.0f : 0.4f;
  for (const auto& sprite : button->object->GetAllBelow<Sprite>(true)) sprite->color.a = alpha;
  for (const auto& text : button->object->GetAllBelow<TextMesh>(true)) text->color.a = alpha;
}

void VNSceneTool::SizeTextToMaxWidth(Ref<TextMesh> iTextMesh, const std::string& iNewString, float maxWidth,
                                     bool onlyShrink, bool stripColorTags, float maxSize) {
  if (maxSize <= 0) maxSize = iTextMesh->scale.x;
  const float width = iTextMesh->EstimateBounds(iNewString).Size().x;
  if (width > maxWidth) {
    // With maxSize 1, a width of 4 and a maxWidth of 3 this gives 0.75 - 0.03 = 0.72; the 0.03
    // leaves a little room. A text that fits keeps its present scale.
    const float size = maxSize * maxWidth / width - 0.03f;
    if (size < maxSize || !onlyShrink) iTextMesh->scale = Vec3(size);
  }
  iTextMesh->text = iNewString;
}

void VNSceneTool::BoundText(Ref<TextMesh> iTextMesh, float iHeight) {
  if (iHeight <= 0 || iTextMesh->wrapWidth <= 0) return;  // no scale would ever fit
  const float lineWidth = iTextMesh->UsedFont().TexelSize() * static_cast<float>(iTextMesh->wrapWidth);
  // Guesses the wrapped height from the unwrapped size: a text 2.5 line widths long counts as 3
  // lines. The loop below relies on these bounds shrinking with the scale, while lineWidth stays
  // fixed.
  const auto estimatedHeight = [&] {
    const Vec3 size = iTextMesh->EstimateBounds().Size();
    return size.y * static_cast<float>(static_cast<int>(size.x / lineWidth) + 1);
  };
  while (estimatedHeight() > iHeight) iTextMesh->scale *= 0.95f;
}

std::string VNSceneTool::GetObjectPath(const SceneObject& obj) {
  const Ref<SceneObject> parent = obj.Parent();
  // Climbs to the root first, so names come out from the top down.
  return (parent ? GetObjectPath(*parent) : "") + "/" + obj.Name();
}

void VNSceneTool::FadeTo(Ref<SceneObject> object, float iOpacity, float iDuration) {
  if (!object) return;
  // Old fades go before the new one is added, or several would work on the same opacity.
  for (const auto& old : object->GetAll<FadeScript>()) World::Remove(old);
  object->Add<FadeScript>()->FadeObject(iOpacity, iDuration);
}

void VNSceneTool::SetGravity(float gravity) {
  // The force is kept as a positive number for downwards; only the vector given to the physics has
  // the minus sign.
  gravityForce = gravity;
  Physics::SetGravity({0, -gravity, 0});
}
