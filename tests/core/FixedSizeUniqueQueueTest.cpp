/*
 * Checks a queue that holds each item once, lists the newest first and drops the oldest when full.
 */
#include "core/FixedSizeUniqueQueue.h"

using Items = std::vector<char>;

TEST(FixedSizeUniqueQueue, KeepsTheNewestOfEach) {
  FixedSizeUniqueQueue<char> queue(2);
  for (char item : {'A', 'B', 'C'}) queue.Enqueue(item);
  EXPECT_EQ(queue.ToArray(), (Items{'C', 'B'}));
  // B moves to the front instead of standing there twice, so C is now the oldest.
  queue.Enqueue('B');
  EXPECT_EQ(queue.ToArray(), (Items{'B', 'C'}));
  queue.Enqueue(queue.PeekLast());  // an item of its own
  EXPECT_EQ(queue.Dequeue(), 'B');
  EXPECT_EQ(queue.PeekFirst(), 'C');
  queue.Resize(0);
  queue.Enqueue('D');
  EXPECT_THROW(queue.PeekFirst(), std::logic_error);
}

TEST(FixedSizeUniqueQueue, TakesASavedListInItsOrder) {
  // The list already has the newest first, so what is cut off is its end.
  EXPECT_EQ(FixedSizeUniqueQueue<char>(Items{'1', '2', '3'}, 2).ToArray(), (Items{'1', '2'}));
  EXPECT_EQ(FixedSizeUniqueQueue<char>(Items{'1', '2', '1', '3'}, 9).ToArray(), (Items{'1', '2', '3'}));
}
