// Keeps the open panels in order, the newest in front, and shows the messages and questions that everybody
// has. Whoever needs any other panel opens it by its template below Prefabs/HUD/:
//
//   PanelModel::Open<VipPassPanel>("VipPassPanel");
#pragma once
#include <deque>

#include "core/Singleton.h"
#include "ui/framework/AlertPanelScript.h"

class PanelModel : public Singleton<PanelModel> {
 public:
  using YesButtonDelegate = AlertPanelScript::YesButtonDelegate;
  using NoButtonDelegate = AlertPanelScript::NoButtonDelegate;
  using CloseButtonDelegate = AlertPanelScript::CloseButtonDelegate;

  template <class Panel>
  static Ref<Panel> Open(const std::string& name) {
    return instance()->CreatePanel(Templates::Load("Prefabs/HUD/" + name))->template Get<Panel>();
  }

  // Messages with one button. Texts may be keys or ready texts, callbacks may be left out.
  Ref<AlertPanelScript> CreateAlertPanel(YesButtonDelegate iYesButtonDelegate,
                                         CloseButtonDelegate iCloseButtonDelegate,
                                         const std::string& iDescription, const std::string& iTitle,
                                         AlertPanelSize alertPanelSize);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& iDescription, const std::string& iTitle,
                                         AlertPanelSize alertPanelSize);
  Ref<AlertPanelScript> CreateAlertPanel(const std::string& iDescription, AlertPanelSize alertPanelSize);
  // Cannot be closed by the player.
  Ref<AlertPanelScript> CreateForceUpdatePanel(YesButtonDelegate yesButtonDelegate, const std::string& title,
                                               const std::string& description, AlertPanelSize alertPanelSize);
  // A question: yes or no.
  Ref<AlertPanelScript> CreateConfirmationPanel(YesButtonDelegate iYesButtonDelegate,
                                                NoButtonDelegate iNoButtonDelegate,
                                                CloseButtonDelegate iCloseButtonDelegate,
                                                const std::string& iDescription, const std::string& iTitle,
                                                bool isSmallPanel);

  // Puts a copy of any template in front of the display. It joins the stack on its first frame.
  Ref<SceneObject> CreatePanel(Ref<SceneObject> prefab, const Vec2& position = Vec2(0));

  // For a panel that comes by itself: it waits until the player has closed the others and no finisher runs.
  void ShowInTurn(Ref<SceneObject> panel);
  bool IsAnyPanelOpen() const { return !allPanels.empty() || !waitingPanels.empty(); }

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
};
