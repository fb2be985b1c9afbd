// Keeps the open panels in order, the newest in front, and shows the messages and questions that everybody
// has. Whoever needs any other panel opens it by its template below Prefabs/HUD/:
//
//   PanelModel::Open<VipPassPanel>("VipPassPanel");
#pragma once
#include <deque>

#include "core/Singleton.h"
#include "platform/objects/Callback.h"
#include "ui/framework/AlertPanelScript.h"

class PanelModel : public Singleton<PanelModel> {
 public:
  template <class Panel>
  static Ref<Panel> Open(const std::string& name) {
    return instance()->CreatePanel(Templates::Load("Prefabs/HUD/" + name))->template Get<Panel>();
  }

  // Messages with one button and a cross. Texts may be keys or ready texts.
  Ref<AlertPanelScript> CreateAlertPanel(Callback<> yes, Callback<> close, const std::string& description,
                                         const std::string& title = "",
                                         AlertPanelSize size = AlertPanelSize::Normal);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& description, const std::string& title,
                                         AlertPanelSize size);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& description, AlertPanelSize size);
  // Cannot be closed by the player.
  Ref<AlertPanelScript> CreateForceUpdatePanel(Callback<> yes, const std::string& title,
                                               const std::string& description);
  // A question: yes or no. The cross means no.
  Ref<AlertPanelScript> CreateConfirmationPanel(Callback<> yes, Callback<> no, const std::string& description,
                                                const std::string& title = "");

  // Puts a copy of any template in front of the display. It joins the stack on its first frame.
  Ref<SceneObject> CreatePanel(Ref<SceneObject> prefab, const Vec2& position = Vec2(0));

  // For a panel that comes by itself: it waits until the player has closed the others and nothing holds it
  // back.
  void ShowInTurn(Ref<SceneObject> panel);
  // Until it ends, whatever opens waits.
  void HoldBack(bool hold) { isHeldBack = hold; }
  static bool IsAnyPanelShowing() { return !allPanels.empty(); }
  bool IsAnyPanelOpen() const { return IsAnyPanelShowing() || !waitingPanels.empty(); }

  // The stack, for the panels themselves.
  static void AddPanel(Ref<SceneObject> panel);
  static void RemovePanel(Ref<SceneObject> panel);
  static float GetNextVisibleZ();
  static float GetPanelLocalZ();

  void OnCreate() override;
  void OnFrame() override;

 private:
  static inline std::set<Ref<SceneObject>> allPanels;  // the open ones
  static inline std::vector<Ref<SceneObject>>
      panelStack;  // in order of showing; may hold some that have closed
  std::deque<Ref<SceneObject>> waitingPanels;
  bool isHeldBack = false;
};
