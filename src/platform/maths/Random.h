// The one random generator of the game. Tests set its seed.
#pragma once
#include <cstdint>
#include <stdexcept>
#include <utility>
#include <vector>

#include "platform/maths/Types.h"

class Random {
 public:
  static void Seed(uint32_t seed);

  static float Range(float lowest, float highest);  // may be either end
  static int Range(int lowest,
                   int end);          // the upper end is left out; the lower one when nothing lies between
  static double Fraction();           // from 0 up to 1
  static bool Chance(double chance);  // 0 never comes true, 1 always
  static Vec2 InCircle();             // of radius 1
  static Vec3 InSphere();
  static Quat Rotation();
  static Quat Roll();  // any turn in the picture plane

  template <class List>
  static size_t Index(const List& list) {  // 0 when it is empty
    return static_cast<size_t>(Range(0, static_cast<int>(std::size(list))));
  }
  template <class List>
  static auto& Pick(List& list) {
    if (std::empty(list)) throw std::out_of_range("nothing to pick from");
    return list[Index(list)];
  }
  template <class T>
  static void Shuffle(std::vector<T>& list) {
    for (int last = static_cast<int>(list.size()) - 1; last > 0; --last) {
      std::swap(list[last], list[Range(0, last + 1)]);
    }
  }
};
