// Base of everything that shows: sprites, texts, meshes, lines, particles. All of one camera are drawn by
// their world z, the farthest first; of equal ones the youngest lies on top.
#pragma once
#include "platform/drawing/Material.h"
#include "platform/maths/Bounds.h"
#include "platform/objects/Listed.h"

class Painter;

class Renderer : public Component {
 public:
  bool visible = true;  // hidden, it goes on living
  TEMPLATE_FIELDS(Component, visible, material)

  bool IsShown() const { return visible && IsActive(); }

  virtual Bounds WorldBounds() const = 0;
  virtual void Draw(Painter& painter) const = 0;

  // A copy of its own, the same one from the first call on. Writing to the shared one shows on all who use
  // it.
  const std::shared_ptr<Material>& OwnMaterial();
  const std::shared_ptr<Material>& SharedMaterial() const { return material; }
  void SetMaterial(std::shared_ptr<Material> newMaterial);  // from now on its own

 protected:
  std::shared_ptr<Material> material;  // none: the plain one

 private:
  bool materialIsOwn_ = false;
  Listed<Renderer> listed_{*this};
};
