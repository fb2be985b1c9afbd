// The layers that scene objects lie on: their names, and which of them meet in the physics world. Read from
// resources/Layers.json at first use.
#pragma once
#include <string>

class Layers {
 public:
  static int Number(const std::string& name);  // throws for an unknown one
  static int Mask(const std::string& name) { return 1 << Number(name); }

  static bool DoMeet(int layer, int otherLayer);
  // Bodies take this up from the next physics step on.
  static void SetMeet(int layer, int otherLayer, bool meet);
  static unsigned ChangeCount();
};
