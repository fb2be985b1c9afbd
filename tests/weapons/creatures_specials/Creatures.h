// An armed player, and a look at what his creatures let loose.
#pragma once
#include "weapons/Armed.h"

class Creatures : public Armed {
 protected:
  static std::vector<Ref<WeaponScript>> All(const std::string& weapon) {
    std::vector<Ref<WeaponScript>> found = InPlay();
    std::erase_if(found,
                  [&](const auto& thing) { return thing->object->Name() != weapon + "WeaponPrefab(Clone)"; });
    return found;
  }
  static size_t Count(const std::string& weapon) { return All(weapon).size(); }
  // How many come into play within so many seconds.
  static size_t Made(const std::string& weapon, float seconds) {
    std::set<Ref<WeaponScript>> seen;
    for (const auto& thing : All(weapon)) seen.insert(thing);
    const size_t before = seen.size();
    for (float t = 0; t < seconds; t += Clock::FRAME) {
      World::RunFrame();
      for (const auto& thing : All(weapon)) seen.insert(thing);
    }
    return seen.size() - before;
  }
  // The times at which the boss is hurt, in seconds from now.
  std::vector<float> HitsWithin(float seconds) {
    std::vector<float> hits;
    const float start = Clock::Time();
    float health = boss->CurrentHP();
    while (Clock::Time() < start + seconds) {
      World::RunFrame();
      if (boss->CurrentHP() < health - 0.5f) hits.push_back(Clock::Time() - start);
      health = boss->CurrentHP();
    }
    return hits;
  }
  // He stays where he is, whatever pushes him.
  void HoldBoss(bool holds = true) {
    for (const auto& part : boss->object->GetAllBelow<BodyPart>()) part->ToggleRigidBodyKinematic(holds);
  }
  Vec3 Head() const { return boss->head->object->Position(); }
};
