// An effect of many small pictures. All its looks are template fields. Particles stay where they are in the
// world when their emitter moves. An effect that stands alone, or was let go by its parent, removes its
// object when it is done.
#pragma once
#include <vector>

#include "platform/drawing/Renderer.h"
#include "platform/drawing/SpriteCollection.h"
#include "platform/objects/Event.h"
#include "platform/objects/LayerMask.h"

// A value drawn anew for each particle. Templates write one number, or [least, most].
struct Spread {
  float least = 0, most = 0;

  Spread() = default;
  Spread(float both) : least(both), most(both) {}
  Spread(float from, float to) : least(from), most(to) {}
  float Draw() const;
};
template <>
struct FieldIO<Spread> : PlainCopy {
  static void Read(Spread& value, const Json& json, TemplateReader&);
};

// Removes the object of an effect that is done, unless it belongs to something: a parent, or behaviours
// beside it.
void RemoveLoneEffect(const Renderer& effect, bool wasStarted);

class ParticleSystem : public Renderer {
 public:
  // When and how many.
  bool startsItself = true;  // when created or activated
  bool looping = false;
  float duration = 1;  // of emitting
  float delay = 0;
  float rate = 10;  // a second
  int burst = 0;    // at once, when it begins
  int maximum = 500;
  bool emits = true;  // off, it plays on without new particles
  // Where and where to. Particles start within the area and fly along the object's own up, spread by the
  // angle.
  Vec2 area{0};
  float angle = 20;  // to either side, in degrees; 180 is all around
  Spread speed{2};
  Vec2 gravity{0};  // in units a second squared
  float drag = 0;   // a second
  // How each looks. Rotations in radians.
  std::shared_ptr<SpriteCollection> collection;
  std::vector<std::string> sprites;  // one is drawn for each; none is a soft dot
  Spread lifetime{1};
  Spread size{0.3f};  // in world units
  float endSize = 1;  // fraction of it at the end of a life
  Spread startRotation{0};
  Spread spin{0};  // a second
  bool facesFlight = false;
  float stretch = 0;  // lengthens by its speed
  Color startColor;
  std::vector<Color>
      colors;  // multiplied with the start colour, in turn over a life; none fades out at the end
  bool followsObject = false;
  LayerMask strikes;  // layers whose colliders stop a particle and are reported
  HAS_TEMPLATE_FIELDS

  // With all effects below its object.
  void Play();
  void Stop();           // live particles finish
  void Clear();          // they go at once
  bool IsAlive() const;  // until the last has gone
  bool IsPlaying() const { return playing; }
  void Emit(int count);  // at once, beside whatever it does
  int Count() const { return static_cast<int>(particles.size()); }
  Event<Ref<SceneObject>> Struck;  // once for each strike, with the object struck

  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;
  void OnCreate() override;
  void OnEnable() override;
  void OnFrame() override;

 private:
  struct Particle {
    Vec3 position, velocity;
    float age, lifetime, size, rotation, spin;
    int sprite;
  };
  std::vector<Particle> particles;
  bool playing = false;
  bool hasPlayed = false;
  float time = 0;
  float owed = 0;  // particles still to be emitted, with a fraction
};
