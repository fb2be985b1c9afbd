// What stands in for a service of the phone: a test tells it how to answer, and sees what it was told. Each
// test begins with new ones.
#pragma once
#include "platform/device/Service.h"

template <class StandIn>
StandIn& OnPhone() {
  return dynamic_cast<StandIn&>(StandIn::Get());
}
