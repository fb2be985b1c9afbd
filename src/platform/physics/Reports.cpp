/*
 * Finds out after a step which colliders touch or overlap, and tells the behaviours on both sides.
 * Collect turns the solver's contact manifolds into touching_ and tests triggers against the other
 * pieces for overlapping_, both sorted by pair of ids without duplicates. Deliver compares
 * contacts with the list of the step before, and triggers with inside_, which lasts from step to
 * step, to choose between start, stay and end. Broken joints wait in a queue and come last.
 * Handlers may remove or disable colliders, so the lists are copied and both sides are checked
 * again before each is told.
 */
#include "platform/physics/Reports.h"

#include <algorithm>

#include "platform/objects/World.h"
#include "platform/physics/Joint.h"

namespace {
// The steps of a class are bit flags; a look at them spares a delivery that no component would
// take.
bool Hears(const SceneObject& object, Steps step) {
  for (const Component* component : object.Components()) {
    if (component->Class().steps & step) return true;
  }
  return false;
}

// A report reaches the collider's own object and that of its body.
template <class Code>
void Tell(const Collider& collider, Steps step, const char* name, Code code) {
  SceneObject* const own = collider.object;
  const Ref<Rigidbody> body = collider.Body();
  SceneObject* const whole = body ? body->object : own;
  if (Hears(*own, step)) own->Deliver(step, name, code);
  if (whole != own && Hears(*whole, step)) whole->Deliver(step, name, code);
}

bool IsThere(const Ref<Collider>& collider) {
  return CanReceive(collider) && collider->IsActive();
}

template <class List>
void SortByPair(List& list) {
  std::sort(list.begin(), list.end(), [](const auto& a, const auto& b) { return a.pair < b.pair; });
  list.erase(
      std::unique(list.begin(), list.end(), [](const auto& a, const auto& b) { return a.pair == b.pair; }),
      list.end());
}

// A binary search, right only on a list that SortByPair has ordered.
template <class List, class Pair>
bool Has(const List& sorted, const Pair& pair) {
  auto found = std::lower_bound(sorted.begin(), sorted.end(), pair,
                                [](const auto& each, const Pair& wanted) { return each.pair < wanted; });
  return found != sorted.end() && found->pair == pair;
}
}  // namespace

void Reports::Collect(btDispatcher& dispatcher, const std::vector<std::unique_ptr<Piece>>& pieces) {
  CollectContacts(dispatcher);
  CollectTriggers(pieces);
}

void Reports::CollectContacts(btDispatcher& dispatcher) {
  // The last list becomes the one to compare with, so Collect must run once for each step.
  touchedBefore_ = std::exchange(touching_, {});
  touching_.reserve(touchedBefore_.size() + 16);
  for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
    const btPersistentManifold& manifold = *dispatcher.getManifoldByIndexInternal(i);
    // A manifold can outlive its points while the two bodies stay near each other.
    if (manifold.getNumContacts() == 0) continue;
    const auto& a = *static_cast<SolverBody*>(manifold.getBody0()->getUserPointer());
    const auto& b = *static_cast<SolverBody*>(manifold.getBody1()->getUserPointer());
    const btManifoldPoint& first = manifold.getContactPoint(0);
    const Vec3 place = FromSolver(first.getPositionWorldOnB());
    const Piece* pieceA = a.PieceAt(first.m_index0, place);
    const Piece* pieceB = b.PieceAt(first.m_index1, place);
    if (!pieceA || !pieceB) continue;

    Touch touch{{pieceA->collider.Id(), pieceB->collider.Id()}, &pieceA->collider, &pieceB->collider};
    touch.relativeVelocity = b.VelocityBefore() - a.VelocityBefore();
    touch.pointCount = manifold.getNumContacts();
    for (int p = 0; p < touch.pointCount; ++p) {
      const btManifoldPoint& point = manifold.getContactPoint(p);
      touch.points[p] = {FromSolver(point.getPositionWorldOnB()), FromSolver(point.m_normalWorldOnB)};
    }
    // Ids 9 and 4 become the pair (4, 9), so a pair compares equal in whichever order the solver
    // names it; velocity and normals turn round with the sides.
    if (touch.pair.first > touch.pair.second) {
      std::swap(touch.pair.first, touch.pair.second);
      std::swap(touch.first, touch.second);
      touch.relativeVelocity = -touch.relativeVelocity;
      for (ContactPoint& point : touch.points) point.normal = -point.normal;
    }
    touching_.push_back(touch);
  }
  SortByPair(touching_);
}

void Reports::CollectTriggers(const std::vector<std::unique_ptr<Piece>>& pieces) {
  // Cleared before the early return, so that with the last trigger gone the old overlaps still
  // count as left.
  overlapping_.clear();
  const bool hasTriggers =
      std::any_of(pieces.begin(), pieces.end(), [](const auto& each) { return !each->IsSolid(); });
  if (!hasTriggers) return;
  for (const auto& piece : pieces) piece->Placed();
  for (const auto& trigger : pieces) {
    if (trigger->IsSolid()) continue;
    for (const auto& other : pieces) {
      // Of triggers 3 and 7 only the round with 3 as trigger records the pair; the equal case
      // keeps a trigger from meeting itself.
      const bool seenFromOtherSide = !other->IsSolid() && other->collider.Id() <= trigger->collider.Id();
      if (seenFromOtherSide || !other->IsInside(*trigger)) continue;
      Overlap overlap{{trigger->collider.Id(), other->collider.Id()}, &trigger->collider, &other->collider};
      // Only the ids are ordered; first stays the trigger.
      if (overlap.pair.first > overlap.pair.second) std::swap(overlap.pair.first, overlap.pair.second);
      overlapping_.push_back(overlap);
    }
  }
  SortByPair(overlapping_);
}

void Reports::JointBroke(Joint& joint, float force) {
  brokenJoints_.push_back({&joint, force});
}

void Reports::Deliver() {
  DeliverContacts();
  DeliverTriggers();
  // The queue is emptied first, so a joint that breaks during these reports waits for the next
  // Deliver.
  for (const BrokenJoint& broken : std::exchange(brokenJoints_, {})) {
    if (!CanReceive(broken.joint)) continue;
    SceneObject& object = *broken.joint->object;
    World::Remove(broken.joint);
    object.Deliver(STEP_JOINT_BROKEN, "OnJointBroken", [&](Component& c) { c.OnJointBroken(broken.force); });
  }
}

void Reports::DeliverContacts() {
  auto tell = [](const Touch& touch, Steps step, const char* name, void (Component::*code)(const Contact&)) {
    for (const bool mirrored : {false, true}) {
      // Asked again for the second side, as the handlers of the first may have removed either
      // collider.
      if (!IsThere(touch.first) || !IsThere(touch.second)) return;
      const Collider& own = mirrored ? *touch.second : *touch.first;
      std::optional<Contact> contact;
      Tell(own, step, name, [&](Component& component) {
        // Built when the first listener is reached and shared by the rest of that side; a stored
        // velocity of (0, -5, 0) reads (0, 5, 0) from the second.
        if (!contact) {
          contact = mirrored ? Contact{touch.second, touch.first, -touch.relativeVelocity}
                             : Contact{touch.first, touch.second, touch.relativeVelocity};
          contact->points.assign(touch.points, touch.points + touch.pointCount);
          if (mirrored) {
            for (ContactPoint& point : contact->points) point.normal = -point.normal;
          }
        }
        (component.*code)(*contact);
      });
    }
  };
  // Copies, since a report may end the world that it comes from.
  const std::vector<Touch> now = touching_, before = touchedBefore_;
  for (const Touch& touch : now) {
    if (Has(before, touch.pair)) {
      tell(touch, STEP_CONTACT_STAY, "OnContactStay", &Component::OnContactStay);
    } else {
      tell(touch, STEP_CONTACT_START, "OnContactStart", &Component::OnContactStart);
    }
  }
  for (Touch touch : before) {
    if (Has(now, touch.pair)) continue;
    // The points are from an earlier step and no longer hold, so the end comes without them.
    touch.pointCount = 0;
    tell(touch, STEP_CONTACT_END, "OnContactEnd", &Component::OnContactEnd);
  }
}

void Reports::DeliverTriggers() {
  auto tell = [](const Overlap& overlap, Steps step, const char* name, void (Component::*code)(Collider&)) {
    for (const bool mirrored : {false, true}) {
      const Ref<Collider>& own = mirrored ? overlap.second : overlap.first;
      const Ref<Collider>& other = mirrored ? overlap.first : overlap.second;
      if (!IsThere(own) || !IsThere(other)) return;
      Tell(*own, step, name, [&](Component& component) {
        if (other) (component.*code)(*other);
      });
    }
  };
  const std::vector<Overlap> now = overlapping_;
  // Gathered first, since a handler that leads to Leave would erase from inside_ in the middle of
  // the loop.
  std::vector<Overlap> left;
  for (const auto& [pair, overlap] : inside_) {
    if (!Has(now, pair)) left.push_back(overlap);
  }
  for (const Overlap& overlap : left) {
    // Whoever is about to go leaves when it does.
    if (!IsThere(overlap.first) || !IsThere(overlap.second)) continue;
    // Nothing to erase means that Leave has already taken this pair out.
    if (inside_.erase(overlap.pair))
      tell(overlap, STEP_TRIGGER_EXIT, "OnTriggerExit", &Component::OnTriggerExit);
  }
  for (const Overlap& overlap : now) {
    if (!IsThere(overlap.first) || !IsThere(overlap.second)) continue;
    if (inside_.emplace(overlap.pair, overlap).second) {
      tell(overlap, STEP_TRIGGER_ENTER, "OnTriggerEnter", &Component::OnTriggerEnter);
    } else {
      tell(overlap, STEP_TRIGGER_STAY, "OnTriggerStay", &Component::OnTriggerStay);
    }
  }
}

// The entries go before the first handler runs, so DeliverTriggers finds none of them to report a
// second time. Only the other sides are told, not the one that goes.
void Reports::Leave(Collider& collider) {
  std::vector<Ref<Collider>> left;
  std::erase_if(inside_, [&](const auto& entry) {
    const Overlap& overlap = entry.second;
    if (overlap.first != &collider && overlap.second != &collider) return false;
    left.push_back(overlap.first == &collider ? overlap.second : overlap.first);
    return true;
  });
  for (const Ref<Collider>& other : left) {
    if (!IsThere(other)) continue;
    Tell(*other, STEP_TRIGGER_EXIT, "OnTriggerExit",
         [&](Component& component) { component.OnTriggerExit(collider); });
  }
}
