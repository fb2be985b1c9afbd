// The counters that show what the player owns.
#pragma once
#include "platform/Platform.h"

// Keeps one number up to date while it is in view.
class CurrencyCounter : public Component {
 public:
  // Reports a missing text once; the counter then runs on without showing anything.
  void OnFirstFrame() override;
  void OnEnable() override;
  void OnDisable() override;

 protected:
  // Replaces the whole text, so a repeated call with the same total does no harm.
  void Show(int total);

 private:
  virtual Ref<TextMesh> Text() const = 0;
  // Must return the same event each time, since OnDisable unsubscribes from what OnEnable
  // subscribed to.
  virtual Event<int, int>& Changed() const = 0;  // new total, change
  // Asked at each enabling; after that the totals come with the event.
  virtual int Total() const = 0;
  // The total is taken as it comes and the change is ignored, so no error can add up.
  void Update(int total, int change) { Show(total); }
};

class CurrentGold : public CurrencyCounter {
 public:
  Ref<TextMesh> goldText;
  TEMPLATE_FIELDS(CurrencyCounter, goldText)

 private:
  Ref<TextMesh> Text() const override { return goldText; }
  Event<int, int>& Changed() const override;
  int Total() const override;
};

class CurrentDiamond : public CurrencyCounter {
 public:
  Ref<TextMesh> diamondText;
  TEMPLATE_FIELDS(CurrencyCounter, diamondText)

 private:
  Ref<TextMesh> Text() const override { return diamondText; }
  Event<int, int>& Changed() const override;
  int Total() const override;
};

class CurrentHeart : public CurrencyCounter {
 public:
  Ref<TextMesh> heartText;
  TEMPLATE_FIELDS(CurrencyCounter, heartText)

 private:
  Ref<TextMesh> Text() const override { return heartText; }
  Event<int, int>& Changed() const override;
  int Total() const override;
};
