// Lets somebody else's explosion set an object off: weapons in a chain, and props that react in their own way.
#pragma once
#include "platform/Platform.h"

class RecycleObject;
class WeaponScript;

class DetonatableObject : public Component {
 public:
  bool canDetonate = true;
  float detonationDelay = 0;  // 0 or less: at once
  TEMPLATE_FIELDS(Component, canDetonate, detonationDelay)

  std::function<void()> detonateCall;  // right after it went off

  virtual void Detonate(Ref<WeaponScript> detonater);
  virtual void DetonateNow();
  virtual void RecycleHandler(Ref<RecycleObject> recycleObj);
  void OnCreate() override;

 protected:
  Ref<WeaponScript> weapon;
  bool detonated = false;  // until it has been pooled
};
