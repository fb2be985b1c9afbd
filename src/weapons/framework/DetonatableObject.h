// Lets an explosion nearby set this weapon off as well. Props that take a blast in their own way derive from
// it.
#pragma once
#include "platform/Platform.h"

class WeaponScript;

class DetonatableObject : public Component {
 public:
  bool canDetonate = true;
  float detonationDelay = 0;
  TEMPLATE_FIELDS(Component, canDetonate, detonationDelay)

  std::function<void()> detonateCall;  // after it went off

  virtual void Detonate(Ref<WeaponScript> detonater);
  virtual void DetonateNow();

  void OnCreate() override;

 protected:
  Ref<WeaponScript> weapon;
  bool detonated = false;
};
