// For whoever draws a new list: put one of these beside it, and it shows ten copies of its item.
#include "platform/Platform.h"
#include "platform/controls/LayoutRect.h"

namespace {
constexpr int SAMPLES = 10;

class ScrollController : public Component {
 public:
  Ref<SceneObject> listItemPrefab;
  Ref<ScrollList> scrollList;  // none: the one on its own object
  TEMPLATE_FIELDS(Component, listItemPrefab, scrollList)

  void OnFirstFrame() override {
    if (!scrollList) scrollList = object->Get<ScrollList>();
    for (int i = 0; i < SAMPLES; ++i) scrollList->Add(World::Copy(listItemPrefab)->Get<ScrollItem>());
  }
};
REGISTER_COMPONENT(ScrollController);

// The same with an item that lies in the scene and is no row of a list.
class ScrollListScript : public Component {
 public:
  Ref<LayoutRect> prefabItem;
  Ref<ScrollList> manualScrollableArea;
  TEMPLATE_FIELDS(Component, prefabItem, manualScrollableArea)

  void OnFirstFrame() override {
    prefabItem->object->SetParent(nullptr);
    const float height = prefabItem->Size().y;
    for (int i = 0; i < SAMPLES; ++i) {
      const Ref<SceneObject> item = World::Copy(prefabItem->object, manualScrollableArea->content);
      item->SetLocalPosition({0, -height * static_cast<float>(i), 0});
    }
    manualScrollableArea->contentLength = SAMPLES * height;
  }
};
REGISTER_COMPONENT(ScrollListScript);
}  // namespace
