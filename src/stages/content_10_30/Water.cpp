/*
 * Simulates a water surface as a row of points, each on a spring that draws it back to the rest
 * level. A physics step moves the points, lets neighbours even each other out in several passes,
 * then rebuilds the line and the mesh from the result. Splash only adds speed to one point, and
 * the following steps turn that into a spreading ripple. The three vectors run in parallel, so one
 * index means the same point in all of them.
 */
#include "stages/content_10_30/Water.h"

#include "core/VNConst.h"

REGISTER_COMPONENT(Water);

namespace {
// Applied once per physics step without a time factor, so another step length would change how
// fast the water moves.
constexpr float SPRING = 0.005f, DAMPING = 0.1f, SPREAD = 0.05f;
constexpr int SPREADING_PASSES = 8;
constexpr float SPLASH_OF_A_FALL = 0.15f;
constexpr float SPLASH_AIM = 8;  // above the middle of the surface
}  // namespace

// Width has to round to at least 1, as the spacing is divided by it. A Left of -15 and a Width of
// 30 give 31 points, one unit apart.
void Water::SpawnWater(float Left, float Width, float Top, float Bottom) {
  const int edges = RoundToInt(Width);
  baseheight = Top;
  bottom = Bottom;
  for (int i = 0; i <= edges; ++i) {
    xpositions.push_back(Left + Width * static_cast<float>(i) / static_cast<float>(edges));
  }
  ypositions.assign(xpositions.size(), Top);
  velocities.assign(xpositions.size(), 0);
  watermesh->mesh = std::make_shared<Mesh>();
  UpdateMeshes();
}

void Water::OnPhysicsStep() {
  for (size_t i = 0; i < ypositions.size(); ++i) {
    // Worked out from the height before the move. A resting point lifted by 1 gets -0.005, and its
    // speed changes only after this step's move.
    const float acceleration = -(DAMPING * velocities[i] + SPRING * (ypositions[i] - baseheight));
    ypositions[i] += velocities[i];
    velocities[i] += acceleration;
  }
  for (int pass = 0; pass < SPREADING_PASSES; ++pass) Spread();
  UpdateMeshes();
}

// Each point pulls its neighbours after it.
void Water::Spread() {
  // Gathered first and applied afterwards, so that all pairs compare the same heights. Two points
  // at 1 and 0 give a pull of 0.05 and end at 0.95 and 0.05.
  std::vector<float> pulls(ypositions.size(), 0);
  for (size_t i = 0; i + 1 < ypositions.size(); ++i) {
    const float pull = SPREAD * (ypositions[i] - ypositions[i + 1]);
    pulls[i] -= pull;
    pulls[i + 1] += pull;
  }
  for (size_t i = 0; i < ypositions.size(); ++i) {
    velocities[i] += pulls[i];
    ypositions[i] += pulls[i];
  }
}

void Water::UpdateMeshes() {
  Mesh& mesh = *watermesh->mesh;
  mesh.Clear();
  Body->points.clear();
  for (size_t i = 0; i < xpositions.size(); ++i) {
    const float top = ypositions[i] + meshTopOffset;
    Body->points.push_back({xpositions[i], top, -0.01f});
    mesh.vertices.insert(mesh.vertices.end(), {{xpositions[i], top, 0}, {xpositions[i], bottom, 0}});
    mesh.uv.insert(mesh.uv.end(), {{0, 1}, {0, 0}});
    mesh.colors.insert(mesh.colors.end(), {surfaceColor, deepColor});
    if (i == 0) continue;
    // The index of this point's top vertex; its bottom one follows. For the second point it is 2,
    // which gives the triangles 0, 2, 3 and 3, 1, 0.
    const int last = static_cast<int>(i) * 2;
    mesh.triangles.insert(mesh.triangles.end(), {last - 2, last, last + 1, last + 1, last - 1, last - 2});
  }
  // The trigger follows the rest level and not the ripples.
  object->Get<BoxCollider>()->center.y = baseheight + meshTopOffset;
}

void Water::Splash(float xpos, float velocity) {
  const float x = xpos - object->Position().x;
  if (x < xpositions.front() || x > xpositions.back()) return;
  const float share = (x - xpositions.front()) / (xpositions.back() - xpositions.front());
  // The nearest point: with 31 of them from -15 to 15, an x of 3.4 is a share of 0.613 and gives
  // index 18.
  const int index = RoundToInt(share * static_cast<float>(xpositions.size() - 1));
  velocities[index] += velocity;
  if (!splash) return;
  // The drops fly towards the middle of the stage, not out of the picture.
  const float level = baseheight + meshTopOffset;
  const Vec3 place = object->PointToWorld({xpositions[index], ypositions[index] + meshTopOffset, -0.1f});
  const Vec3 aim = object->PointToWorld({xpositions[xpositions.size() / 2], level + SPLASH_AIM, 0});
  World::Copy(splash, place, PlaneTurn(aim - place));
}

void Water::OnTriggerEnter(Collider& other) {
  if (other.Body() && other.object->tag != VNConst::TAG_WALL) {
    Splash(other.object->Position().x, SPLASH_OF_A_FALL);
  }
}
