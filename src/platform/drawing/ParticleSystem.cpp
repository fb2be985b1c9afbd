/*
 * Runs effects made of small pictures. Play sets the clock of each effect; OnFrame ages, moves and
 * removes the particles there are and then emits new ones; Draw works out colour and size from a
 * particle's age. With followsObject, positions are kept in the object's axes and brought into the
 * world by WorldBounds and Draw; otherwise they are in the world from the start. A finished effect
 * may have its object destroyed by RemoveLoneEffect, which trails use too.
 */
#include "platform/drawing/ParticleSystem.h"

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Painter.h"
#include "platform/maths/Random.h"
#include "platform/objects/World.h"
#include "platform/physics/Physics.h"

REGISTER_COMPONENT(ParticleSystem);
DEFINE_TEMPLATE_FIELDS(ParticleSystem, Renderer, startsItself, looping, duration, delay, rate, burst, maximum,
                       emits, area, angle, speed, gravity, drag, collection, sprites, lifetime, size, endSize,
                       startRotation, spin, facesFlight, stretch, startColor, colors, followsObject, strikes)

float Spread::Draw() const {
  return least == most ? least : Random::Range(least, most);
}

void FieldIO<Spread>::Read(Spread& value, const Json& json, TemplateReader&) {
  value = json.is_array() ? Spread(json.at(0), json.at(1)) : Spread(json.get<float>());
}

void RemoveLoneEffect(const Renderer& effect, bool wasStarted) {
  SceneObject& object = *effect.object;
  if (!wasStarted || object.Parent()) return;
  for (const Component* component : object.Components()) {
    if (!dynamic_cast<const Renderer*>(component)) return;  // a weapon that has effects
  }
  World::Destroy(&object);
}

void ParticleSystem::Play() {
  for (const auto& effect : object->GetAllBelow<ParticleSystem>()) {
    effect->playing = effect->hasPlayed = true;
    // Below zero the clock is still in its delay; OnFrame begins to emit once it passes zero.
    effect->time = -effect->delay;
    effect->owed = 0;
  }
}

void ParticleSystem::Stop() {
  for (const auto& effect : object->GetAllBelow<ParticleSystem>(true)) effect->playing = false;
}

void ParticleSystem::Clear() {
  for (const auto& effect : object->GetAllBelow<ParticleSystem>(true)) effect->particles.clear();
}

bool ParticleSystem::IsAlive() const {
  for (const auto& effect : object->GetAllBelow<ParticleSystem>()) {
    if (effect->playing || !effect->particles.empty()) return true;
  }
  return false;
}

void ParticleSystem::Emit(int count) {
  const Mat4 matrix = followsObject ? Mat4(1) : object->Matrix();
  // What exceeds the maximum is lost, not made up for later.
  for (int i = 0; i < count && Count() < maximum; ++i) {
    const Vec2 place = area * Vec2(Random::Range(-0.5f, 0.5f), Random::Range(-0.5f, 0.5f));
    const float direction = glm::radians(90 + Random::Range(-angle, angle));
    // A fourth value of 0 leaves the object's position out of the direction, and normalizing keeps
    // its scale out of the speed.
    const Vec3 flight = Normalized(Vec3(matrix * Vec4(std::cos(direction), std::sin(direction), 0, 0)));
    Particle particle{};
    particle.position = Vec3(matrix * Vec4(place, 0, 1));
    particle.velocity = flight * speed.Draw();
    particle.lifetime = lifetime.Draw();
    particle.size = size.Draw();
    particle.rotation = startRotation.Draw();
    particle.spin = spin.Draw();
    particle.sprite = sprites.empty() ? 0 : Random::Range(0, static_cast<int>(sprites.size()));
    particles.push_back(particle);
  }
}

void ParticleSystem::OnCreate() {
  if (!collection) collection = SpriteCollection::Load("Effects");
}

void ParticleSystem::OnEnable() {
  if (startsItself) Play();
}

void ParticleSystem::OnFrame() {
  const float step = Clock::FrameTime();
  for (Particle& particle : particles) {
    particle.age += step;
    particle.velocity += Vec3(gravity, 0) * step;
    // Dividing slows a particle without turning it back, however long the frame: a drag of 2 over
    // half a second halves the speed.
    particle.velocity /= 1 + drag * step;
    particle.rotation += particle.spin * step;
    const Vec3 move = particle.velocity * step;
    const float distance = glm::length(move);
    if (strikes && distance > 0) {
      // A little from further back: a ray that begins on a collider's skin does not hit it.
      const Vec3 direction = move / distance, start = particle.position - direction * 0.01f;
      if (const auto hit = Physics::Ray(start, direction, distance + 0.01f, strikes)) {
        // Marks it for the removal below, within this same frame.
        particle.age = particle.lifetime;
        Struck(hit->collider->object);
      }
    }
    particle.position += move;
  }
  std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.lifetime; });

  if (playing) {
    // True in the frame in which the clock passes zero. As a loop sets it back to 0, each round
    // has its burst again, but no delay.
    const bool isBeginning = time <= 0 && time + step > 0;
    time += step;
    if (emits && time > 0) {
      // Fractions carry over: at 10 a second and frames of 0.016, each adds 0.16, so the seventh
      // emits one and keeps 0.12.
      owed += rate * step;
      const int due = static_cast<int>(owed);
      owed -= static_cast<float>(due);
      Emit(due + (isBeginning ? burst : 0));
    }
    // Tested after emitting, so that even a duration of 0 lets out its burst.
    if (time >= duration) {
      time = 0;
      playing = looping;
    }
  }
  // An effect that has yet to be played stays, and one that is done waits for the effects below
  // it.
  if (hasPlayed && !IsAlive()) RemoveLoneEffect(*this, true);
}

Bounds ParticleSystem::WorldBounds() const {
  Bounds bounds{object->Position(), object->Position()};
  for (const Particle& particle : particles) {
    bounds = bounds.With(followsObject ? object->PointToWorld(particle.position) : particle.position);
  }
  return bounds;
}

void ParticleSystem::Draw(Painter& painter) const {
  const float scale = std::abs(object->WorldScale().x);
  std::vector<int> ids;
  for (const std::string& sprite : sprites) ids.push_back(collection ? collection->IdOf(sprite) : 0);
  for (const Particle& particle : particles) {
    const int id = ids.empty() ? 0 : ids[static_cast<size_t>(particle.sprite)];
    const AtlasPlace& picture = id ? Atlas::Find(*collection, id) : Atlas::Dot();
    const Vec2 pixels = id ? collection->PixelSize(id) : Vec2(1);
    const float lived = particle.age / particle.lifetime;

    Color color = startColor;
    if (colors.empty()) {
      // Full for two thirds of the life, then fading: at 0.9 of it, 0.3 is left.
      color.a *= std::min(1.0f, (1 - lived) * 3);
    } else {
      // With three colours, 0.75 of a life gives 1.5, halfway from the second to the third.
      const float at = lived * static_cast<float>(colors.size() - 1);
      const size_t index = std::min(static_cast<size_t>(at), colors.size() - 1);
      color = color * Lerp(colors[index], colors[std::min(index + 1, colors.size() - 1)],
                           at - static_cast<float>(index));
    }
    const Vec2 center(followsObject ? object->PointToWorld(particle.position) : particle.position);
    // Divided by the longer side, so that size is the length of that side: at scale 1, 40 by 20
    // pixels with size 0.3 start as 0.3 by 0.15.
    Vec2 half =
        pixels / std::max(pixels.x, pixels.y) * particle.size * scale * Lerp(1.0f, endSize, lived) / 2.0f;
    half.y *= 1 + stretch * glm::length(particle.velocity);
    float turn = particle.rotation;
    // An angle of 0 means flying right, while a picture's up is a quarter turn further, so
    // straight up adds no turn.
    if (facesFlight) turn += std::atan2(particle.velocity.y, particle.velocity.x) - PI / 2;
    const Vec2 right = Vec2(std::cos(turn), std::sin(turn)) * half.x,
               up = Vec2(-std::sin(turn), std::cos(turn)) * half.y;
    painter.Picture(
        picture, {center - right - up, center + right - up, center + right + up, center - right + up}, color);
  }
}
