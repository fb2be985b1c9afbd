// A column or row of items that a finger moves through a window. Items outside the window are switched off,
// those at its edge are cut. A list may hold free content of a given length instead.
#pragma once
#include "platform/controls/Control.h"
#include "platform/drawing/ClipArea.h"

// How much room an item takes in its list.
class ScrollItem : public Component {
 public:
  float length = 1;  // along the list, in world units
  TEMPLATE_FIELDS(Component, length)
};

class ScrollList : public Control {
 public:
  bool isHorizontal = false;
  Vec2 viewSize{4, 4};            // of the window, in the list's own axes; its centre is the list's place
  Ref<SceneObject> content;       // carries the items; none: a child made for it
  float contentLength = 0;        // of free content
  float spacing = 0, margin = 0;  // between the items; before the first and after the last
  float coveredEnd = 0;  // of the window, by what lies before it: the last item scrolls clear of that
  bool scrollsByTouch = true;
  TEMPLATE_FIELDS(Control, isHorizontal, viewSize, content, contentLength, spacing, margin, coveredEnd,
                  scrollsByTouch)

  void Add(Ref<ScrollItem> item) { Insert(Count(), item); }
  void Insert(int index, Ref<ScrollItem> item);
  void Remove(int index, bool destroy);
  void Remove(Ref<ScrollItem> item, bool destroy);
  void Clear(bool destroy = true);
  int Count() const { return static_cast<int>(rows.size()); }
  std::vector<Ref<ScrollItem>> Items() const;
  int IndexOf(Ref<ScrollItem> item) const;  // -1: not in this list

  void SetViewSize(const Vec2& size);
  void Recompute();  // places the items now; changes of length show by themselves in the next frame

  // From 0, the beginning, to 1. A finger may pull it a little beyond.
  float Scrolled() const;
  void ScrollTo(float fraction, float time = 0);
  void ScrollToItem(int index, float time = 0);
  void TurnWheel(const Vec2& notches);  // to the right and up
  bool IsGliding() const { return !isHeld && (velocity != 0 || glideDuration > 0); }
  bool IsScrolling() const { return isHeld || IsGliding(); }

  void OnCreate() override;
  void OnFrame() override;

 protected:
  void OnTouch(const ControlTouch& touch) override;
  // Called after each layout and while the list moves: items first to last are in view, none when last <
  // first.
  virtual void OnItemsInView(int first, int last) {}

 private:
  struct Row {
    Ref<ScrollItem> item;
    float length = 0, start = 0;
    bool isAsleep = false;  // switched off by the list, since it is out of view
  };
  float WindowLength() const { return isHorizontal ? viewSize.x : viewSize.y; }
  float Overhang() const { return std::max(0.0f, total - WindowLength()); }
  float Along(const Vec3& worldPoint) const;  // the way that the content scrolls
  void MoveTo(float newOffset);
  void Glide(float target, float time);

  std::vector<Row> rows;
  Ref<ClipArea> clip;
  float total = 0;   // length of all content
  float offset = 0;  // of the window from the content's beginning
  float velocity = 0;
  bool isHeld = false;
  float grip = 0;  // the offset and finger's place when it was taken, as one number
  float glideFrom = 0, glideTo = 0, glideTime = 0, glideDuration = 0;
};
