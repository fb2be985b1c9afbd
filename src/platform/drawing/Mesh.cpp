/*
 * Builds shapes as lists of vertices and triangles and passes them to the Painter. Quad and Sphere
 * are both put together with AddQuad, which other code can call for shapes of its own.
 * MeshRenderer places the vertices in the world anew for each drawing, so a changed mesh needs no
 * notice.
 */
#include "platform/drawing/Mesh.h"

#include "platform/drawing/Painter.h"

REGISTER_COMPONENT(MeshRenderer);

void Mesh::AddQuad(const Vec3 (&corners)[4], const Vec2& uvLow, const Vec2& uvHigh, const Color& color) {
  const int first = static_cast<int>(vertices.size());
  vertices.insert(vertices.end(), std::begin(corners), std::end(corners));
  // Nothing pads uv as the colours are padded below, so it must match vertices in length before
  // the call.
  uv.insert(uv.end(), {uvLow, {uvHigh.x, uvLow.y}, uvHigh, {uvLow.x, uvHigh.y}});
  // Colours stay empty until a quad has one that is not the default; then the earlier vertices are
  // filled up with the default. After two plain quads, a red one finds 12 vertices, fills 8 places
  // and adds 4.
  if (!colors.empty() || color != Color()) colors.resize(vertices.size() - 4);
  if (!colors.empty() || color != Color()) colors.insert(colors.end(), 4, color);
  triangles.insert(triangles.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
}

void Mesh::Clear() {
  *this = Mesh();
}

std::shared_ptr<Mesh> Mesh::Quad(const Vec2& size) {
  auto mesh = std::make_shared<Mesh>();
  const Vec2 half = size / 2.0f;
  mesh->AddQuad({{-half.x, -half.y, 0}, {half.x, -half.y, 0}, {half.x, half.y, 0}, {-half.x, half.y, 0}},
                {0, 0}, {1, 1});
  return mesh;
}

std::shared_ptr<Mesh> Mesh::Sphere() {
  constexpr int COLUMNS = 24, ROWS = 16;
  const auto mesh = std::make_shared<Mesh>();
  const auto corner = [](int column, int row) {
    const float around = 2 * PI * static_cast<float>(column) / COLUMNS,
                up = PI * static_cast<float>(row) / ROWS;
    // Row 0 is the lower pole and row 16 the upper, where two corners of a quad meet. Column 24
    // falls on column 0 but has vertices of its own with u at 1, so the texture closes without
    // running back.
    return Vec3(std::sin(up) * std::cos(around), -std::cos(up), std::sin(up) * std::sin(around)) / 2.0f;
  };
  const auto place = [](int column, int row) {
    return Vec2(static_cast<float>(column) / COLUMNS, static_cast<float>(row) / ROWS);
  };
  for (int row = 0; row < ROWS; ++row) {
    for (int column = 0; column < COLUMNS; ++column) {
      mesh->AddQuad({corner(column, row), corner(column + 1, row), corner(column + 1, row + 1),
                     corner(column, row + 1)},
                    place(column, row), place(column + 1, row + 1));
    }
  }
  return mesh;
}

std::shared_ptr<Mesh> Mesh::Load(const std::string& name) {
  if (name == "Quad") return Quad({1, 1});
  return name == "Sphere" ? Sphere() : nullptr;
}

Bounds MeshRenderer::WorldBounds() const {
  if (!mesh || mesh->vertices.empty()) return {object->Position(), object->Position()};
  Bounds bounds{mesh->vertices[0], mesh->vertices[0]};
  for (const Vec3& vertex : mesh->vertices) bounds = bounds.With(vertex);
  return bounds.Placed(object->Matrix());
}

void MeshRenderer::Draw(Painter& painter) const {
  if (!mesh) return;
  const Mat4& matrix = object->Matrix();
  std::vector<Corner> corners(mesh->vertices.size());
  for (size_t i = 0; i < corners.size(); ++i) {
    // Only x and y go on to the painter; the depth of a vertex is dropped here.
    corners[i].position = Vec2(matrix * Vec4(mesh->vertices[i], 1));
    if (i < mesh->uv.size()) corners[i].uv = corners[i].place = mesh->uv[i];
    if (i < mesh->colors.size()) corners[i].color = mesh->colors[i].ToBytes();
    if (i < mesh->extraColors.size()) corners[i].extra = mesh->extraColors[i].ToBytes();
  }
  painter.Triangles(corners, mesh->triangles);
}
