/*
 * Opens panels, decides their depth and lets the ones that must wait come up singly. A panel made
 * by CreatePanel either shows on its next first frame, when it enters the stack through AddPanel,
 * or is switched off and queued. OnFrame takes the next from the queue once no panel is open and
 * nothing holds it back. The message and question methods open an alert template and hook the
 * caller's answers to its delegates.
 */
#include "ui/framework/PanelModel.h"

#include "core/GameController.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(PanelModel);

namespace {
// The answer looks after its owner. This model is only who outlives the panel.
void Append(Event<Ref<AlertPanelScript>>& event, const Callback<>& answer) {
  event.Subscribe(PanelModel::instance(), [answer](Ref<AlertPanelScript>) { answer(); });
}
}  // namespace

void PanelModel::OnCreate() {
  Singleton::OnCreate();
  // Both containers are static and outlive the model, so a new one must not inherit the panels of
  // the last.
  allPanels.clear();
  panelStack.clear();
}

// The stack.

void PanelModel::AddPanel(Ref<SceneObject> panel) {
  // A second call for the same panel changes nothing, so its depth stays as it was.
  if (!allPanels.insert(panel).second) return;
  SetDepth(panel, GetNextVisibleZ());
  panelStack.push_back(panel);
}

void PanelModel::RemovePanel(Ref<SceneObject> panel) {
  // Closing calls this from Destroy or its animation and again from OnDestroy; the second time
  // ends here.
  if (!allPanels.erase(panel)) return;
  while (!panelStack.empty() && (!panelStack.back() || panelStack.back() == panel)) panelStack.pop_back();
}

float PanelModel::GetNextVisibleZ() {
  while (!panelStack.empty() && !panelStack.back()) panelStack.pop_back();
  // Each panel lies PANEL_DELTA_Z lower in z than the one before: the first at PANEL_BASE_Z, the
  // second one delta below that.
  return panelStack.empty() ? GetPanelLocalZ() : panelStack.back()->Position().z - VNConst::PANEL_DELTA_Z;
}

float PanelModel::GetPanelLocalZ() {
  return VNConst::PANEL_BASE_Z;
}

Ref<SceneObject> PanelModel::CreatePanel(Ref<SceneObject> prefab, const Vec2& position) {
  const Ref<SceneObject> panel = World::Copy(prefab, Vec3(position, 0), Roll(0));
  const Ref<Camera> camera = GameController::instance()->hudCamera;
  if (!panel || !camera) return panel;
  panel->SetParent(camera->object->Parent());
  const Vec2 middle = Vec2(camera->object->LocalPosition());
  // The position counts from the camera: with the camera at (0, 3), a position of (0, -1) becomes
  // (0, 2).
  panel->SetLocalPosition(Vec3(position + middle, 0));
  // Provisional, so that it lies in front before its first frame. AddPanel sets the depth anew
  // when it joins the stack.
  SetDepth(panel, GetNextVisibleZ());
  if (isHeldBack) ShowInTurn(panel);
  return panel;
}

void PanelModel::ShowInTurn(Ref<SceneObject> panel) {
  // A panel asked for twice still gets one turn.
  if (std::ranges::count(waitingPanels, panel)) return;
  panel->SetActive(false);
  waitingPanels.push_back(panel);
}

void PanelModel::OnFrame() {
  while (!waitingPanels.empty() && !waitingPanels.front()) waitingPanels.pop_front();
  // Looks at the open panels, so a waiting one also stays back while another plays its closing
  // animation.
  if (waitingPanels.empty() || !allPanels.empty() || isHeldBack) return;
  const Ref<SceneObject> next = waitingPanels.front();
  waitingPanels.pop_front();
  next->SetActive(true);
  AddPanel(next);  // before its first frame, so that no other one takes the same turn
}

// Messages and questions.

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(Callback<> yes, Callback<> close,
                                                   const std::string& description, const std::string& title,
                                                   AlertPanelSize size) {
  // In the order of AlertPanelSize, whose value is the index: Big is 2 and picks
  // AlertPanelBigPrefab.
  constexpr const char* TEMPLATES[] = {"AlertPanelPrefab", "AlertPanelSmallPrefab", "AlertPanelBigPrefab"};
  const auto panel = Open<AlertPanelScript>(TEMPLATES[ToInt(size)]);
  panel->SetTitle(title);
  panel->SetDescription(description);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_OKAY")));
  Append(panel->yesButtonDelegate, yes);
  Append(panel->closeButtonDelegate, close);
  panel->HideNoButton();
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& description, const std::string& title,
                                                   AlertPanelSize size) {
  return CreateAlertPanel(nullptr, nullptr, description, title, size);
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& description, AlertPanelSize size) {
  return CreateAlertPanel(description, "", size);
}

Ref<AlertPanelScript> PanelModel::CreateForceUpdatePanel(Callback<> yes, const std::string& title,
                                                         const std::string& description) {
  const Ref<AlertPanelScript> panel = CreateAlertPanel(std::move(yes), nullptr, description, title);
  panel->ShowCloseButton(false);
  // The yes button reports each press but leaves the panel standing.
  panel->pressButtonDestroyPanel = false;
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateConfirmationPanel(Callback<> yes, Callback<> no,
                                                          const std::string& description,
                                                          const std::string& title) {
  const auto panel = Open<AlertPanelScript>("AlertPanelPrefab");
  panel->SetTitle(title);
  panel->SetDescription(description);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_YES")));
  panel->SetNoButtonText(UpperCase(Localized("PANEL_NO")));
  Append(panel->yesButtonDelegate, yes);
  Append(panel->noButtonDelegate, no);
  // The no button and the cross share one answer, so the caller need not tell them apart.
  Append(panel->closeButtonDelegate, no);
  return panel;
}
