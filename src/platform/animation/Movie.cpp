/*
 * Shows a figure from a movie file as one mesh below its object. Loading prepares the renderer and
 * draws the first frame. Later changes of frame or colour only mark the mesh as old, and it is
 * rebuilt once after the frame, however many changes there were. Frames count from 1 and wrap
 * round at the end.
 */
#include "platform/animation/Movie.h"

#include "platform/objects/World.h"

REGISTER_COMPONENT(Movie);

bool Movie::Load(const std::string& path, const std::string& textureFolder, const MovieLook& newLook) {
  file = MovieFile::Load(path);
  look = newLook;
  frame = 1;
  part = 0;
  playing = true;
  if (!file) {
    // Takes the former figure off the screen but keeps the child and renderer for a later load.
    if (renderer) renderer->mesh = nullptr;
    return false;
  }
  pictures = MoviePictures::Load(path, *file, textureFolder);

  if (!renderer) {
    // A copy of a playing figure already has the child, and shares its mesh with the original.
    Ref<SceneObject> child = object->Child("Movie");
    if (!child) child = World::Create("Movie", object);
    child->SetLayer(object->Layer());
    renderer = child->Get<MeshRenderer>();
    if (!renderer) renderer = child->Add<MeshRenderer>();
    // Hands over the material that Look made before there was a renderer, so settings made before
    // loading aren't lost.
    if (material) renderer->SetMaterial(std::exchange(material, nullptr));
  }
  renderer->object->MoveToFront();
  // A fresh mesh, since clearing one shared with a copied figure would change the other as well.
  renderer->mesh = std::make_shared<Mesh>();
  Look().shader = look.shader;
  Look().SetMainTexture(pictures->texture);
  Draw();
  return true;
}

void Movie::GoToFrame(int newFrame) {
  if (!file) return;
  newFrame = std::clamp(newFrame, 1, file->frames);
  // Adds to the mark and never clears it, or a redraw still due for new colours would be lost.
  isOld |= newFrame != frame;
  frame = newFrame;
  part = 0;
}

void Movie::GoToFrameAndPlay(int newFrame) {
  GoToFrame(newFrame);
  Play();
}

void Movie::Advance(float seconds) {
  if (!IsPlaying() || !(seconds > 0)) return;
  constexpr double TINY = 1e-4;  // so many frame durations are so many frames, however their sum is rounded
  part += double{seconds} * file->framesPerSecond;
  const double whole = std::floor(part + TINY);
  if (whole < 1) return;
  // The tolerance can count a frame slightly early: 2.99995 gives 3 whole frames and a rest just
  // below zero, which is raised to 0.
  part = std::max(part - whole, 0.0);
  // Counts from 0 for the remainder: in a movie of 10 frames, frame 9 plus 3 is (8 + 3) mod 10 + 1
  // = 2.
  frame = 1 + static_cast<int>(std::fmod(frame - 1 + whole, file->frames));
  isOld = true;
}

void Movie::SetColors(const Color& newMultiplied, const Color& newAdded) {
  multiplied = newMultiplied;
  added = newAdded;
  isOld = true;
}

// Gives a material at any time: the renderer's own, or before loading one that waits for it.
Material& Movie::Look() {
  if (renderer) return *renderer->OwnMaterial();
  if (!material) material = std::make_shared<Material>();
  return *material;
}

void Movie::OnAfterFrame() {
  if (isOld && file && renderer) Draw();
}

void Movie::Draw() {
  isOld = false;
  Mesh& mesh = *renderer->mesh;
  mesh.Clear();
  // Makes the movie's height one unit, so a point 100 up in a movie 200 high lies at 0.5.
  const float scale = 1 / file->size.y;
  float depth = 0;
  for (const MoviePart& shown : file->PartsAt(frame)) {
    const MoviePictures::Picture& picture = pictures->pictures[shown.part];
    const int first = static_cast<int>(mesh.vertices.size());
    // The pivot is a share of the picture: 0.5 of a width of 40 puts the corners at -20 and 20.
    const Vec2 low = -shown.pivot * picture.size, high = low + picture.size;
    // The corners go round the picture, as the two triangles below need, and must match the order
    // of picture.corners.
    for (const Vec2& corner : {low, Vec2(high.x, low.y), high, Vec2(low.x, high.y)}) {
      mesh.vertices.emplace_back(Vec2(shown.place * Vec3(corner, 1)) * scale, depth);
    }
    mesh.uv.insert(mesh.uv.end(), picture.corners.begin(), picture.corners.end());
    // Every list gets four entries per part, so that one index fits them all.
    mesh.colors.insert(mesh.colors.end(), 4, shown.color * multiplied);
    mesh.extraColors.insert(mesh.extraColors.end(), 4,
                            look.addsColors ? shown.added + added : Color(0, 0, 0, 0));
    mesh.triangles.insert(mesh.triangles.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    depth -= look.depthStep;
  }
}
