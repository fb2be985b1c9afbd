// A shape of triangles made by code, and the renderer that shows it.
#pragma once
#include <memory>
#include <vector>

#include "platform/drawing/Renderer.h"

struct Mesh {
  std::vector<Vec3> vertices;      // in the object's own axes
  std::vector<Vec2> uv;            // into the main texture, from its lower left corner
  std::vector<Color> colors;       // multiplied; none is white
  std::vector<Color> extraColors;  // added; none is nothing
  std::vector<int> triangles;      // three vertices each

  // Adds four corners and the two triangles between them: lower left, lower right, upper right, upper left.
  void AddQuad(const Vec3 (&corners)[4], const Vec2& uvLow, const Vec2& uvHigh, const Color& color = {});
  void Clear();
  static std::shared_ptr<Mesh> Quad(const Vec2& size);  // centred, with the whole texture
  // One unit across. The texture runs once around it, and from the lower pole up to the upper one.
  static std::shared_ptr<Mesh> Sphere();
  static std::shared_ptr<Mesh> Load(const std::string& name);  // "Quad" or "Sphere": for templates
};

// Draws a mesh with its material's main texture; its colours are multiplied by the material's "_Color".
class MeshRenderer : public Renderer {
 public:
  std::shared_ptr<Mesh> mesh;  // written at any time; shows in the next drawing
  TEMPLATE_FIELDS(Renderer, mesh)

  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;
};
