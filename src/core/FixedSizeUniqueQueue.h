// A list of distinct items, the newest first. Adding one that is there moves it to the front, and what does
// not fit falls off the back.
#pragma once
#include <algorithm>
#include <deque>
#include <stdexcept>
#include <vector>

template <class T>
class FixedSizeUniqueQueue {
 public:
  int MaxSize;  // takes effect with the next Enqueue or Resize

  explicit FixedSizeUniqueQueue(int size) : MaxSize(size) {}
  // In the order of the list; what does not fit is dropped from its end.
  FixedSizeUniqueQueue(const std::vector<T>& original, int length) : MaxSize(length) {
    for (auto item = original.rbegin(); item != original.rend(); ++item) Enqueue(*item);
  }

  int Count() const { return static_cast<int>(items.size()); }
  bool Contains(const T& obj) const { return std::find(items.begin(), items.end(), obj) != items.end(); }

  void Enqueue(const T& obj) {
    Remove(T(obj));
    items.push_front(obj);
    FlushObjects();
  }
  T Dequeue() {
    const T oldest = PeekLast();
    items.pop_back();
    return oldest;
  }
  bool Remove(const T& obj) { return std::erase(items, obj) > 0; }
  void Resize(int newSize) {
    MaxSize = newSize;
    FlushObjects();
  }

  const T& PeekFirst() const { return *NotEmpty().begin(); }
  const T& PeekLast() const { return *NotEmpty().rbegin(); }
  std::vector<T> ToArray() const { return {items.begin(), items.end()}; }
  auto begin() const { return items.begin(); }
  auto end() const { return items.end(); }

 private:
  const std::deque<T>& NotEmpty() const {
    if (items.empty()) throw std::logic_error("Queue is empty");
    return items;
  }
  void FlushObjects() {
    while (Count() > std::max(MaxSize, 0)) items.pop_back();
  }

  std::deque<T> items;
};
