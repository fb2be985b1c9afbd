// Objects for physics tests, written as the components of a template.
#pragma once
#include <gtest/gtest.h>

#include "platform/Platform.h"

// Takes the inside of "components", without the outer braces, and puts a live copy into the world.
// The text is part of the template's name, so different texts never share a name.
inline Ref<SceneObject> Thing(const std::string& components, const Vec3& position = Vec3(0)) {
  auto made = Templates::Read("Tests/" + components, "{\"components\": {" + components + "}}");
  return World::Copy(made, position);
}

inline Ref<Rigidbody> BodyOf(const Ref<SceneObject>& object) {
  return object->Get<Rigidbody>();
}

// Steps and then reports, so listeners are called between steps and what they change counts from
// the next one.
inline void RunSteps(int count) {
  for (int i = 0; i < count; ++i) {
    Physics::Step();
    Physics::Report();
  }
}

// Keeps what it is told, and shares it with the test.
class Listener : public Component {
 public:
  std::vector<std::string> heard;
  // Filled by starts alone, so contacts[0] is the first touch.
  std::vector<Contact> contacts;
  std::function<void()> onContact;

  void OnContactStart(const Contact& contact) override {
    heard.push_back("start " + contact.OtherObject()->tag);
    contacts.push_back(contact);
    // Called last, after the news is stored, as the callback may destroy this very object.
    if (onContact) onContact();
  }
  void OnContactStay(const Contact& contact) override {
    heard.push_back("stay " + contact.OtherObject()->tag);
  }
  void OnContactEnd(const Contact& contact) override { heard.push_back("end " + contact.OtherObject()->tag); }
  void OnTriggerEnter(Collider& other) override { heard.push_back("enter " + other.object->tag); }
  void OnTriggerStay(Collider& other) override { heard.push_back("inside " + other.object->tag); }
  void OnTriggerExit(Collider& other) override { heard.push_back("exit " + other.object->tag); }
  void OnJointBroken(float force) override { heard.push_back("joint broken"); }

  // Counts whole lines: "start" alone would not match "start floor".
  int Count(const std::string& word) const {
    return static_cast<int>(std::count(heard.begin(), heard.end(), word));
  }
};

// The tag is what the other side's listener writes down, so call this before the first step.
inline Ref<Listener> Listen(const Ref<SceneObject>& object, const std::string& tag) {
  object->tag = tag;
  return object->Add<Listener>();
}
REGISTER_COMPONENT(Listener);
