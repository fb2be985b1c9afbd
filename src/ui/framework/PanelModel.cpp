#include "ui/framework/PanelModel.h"

#include "boss_behaviour/FinisherController.h"
#include "core/VNConst.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(PanelModel);

namespace {
using Answer = AlertPanelScript::YesButtonDelegate;

// The callbacks belong to this model, because a panel is on its way out when they run.
void Append(Event<Ref<AlertPanelScript>>& event, const Answer& answer) {
  if (answer) event.Subscribe(PanelModel::instance(), answer);
}
}  // namespace

void PanelModel::OnCreate() {
  Singleton::OnCreate();
  allPanels.clear();
  panelStack.clear();
}

// The stack.

void PanelModel::AddPanel(Ref<SceneObject> panel) {
  if (!allPanels.insert(panel).second) return;
  const Vec3 place = panel->Position();
  panel->SetPosition({place.x, place.y, GetNextVisibleZ()});
  panelStack.push_back(panel);
}

void PanelModel::RemovePanel(Ref<SceneObject> panel) {
  if (!allPanels.erase(panel)) return;
  while (!panelStack.empty() && (!panelStack.back() || panelStack.back() == panel)) panelStack.pop_back();
}

float PanelModel::GetNextVisibleZ() {
  while (!panelStack.empty() && !panelStack.back()) panelStack.pop_back();
  return panelStack.empty() ? GetPanelLocalZ() : panelStack.back()->Position().z - VNConst::PANEL_DELTA_Z;
}

float PanelModel::GetPanelLocalZ() {
  return VNConst::PANEL_BASE_Z;
}

Ref<SceneObject> PanelModel::CreatePanel(Ref<SceneObject> prefab, const Vec2& position) {
  const Ref<SceneObject> panel = World::Copy(prefab, Vec3(position, 0), Quat(1, 0, 0, 0));
  const Ref<HUD> hud = HUD::instance();
  if (!panel || !hud) return panel;
  panel->SetParent(hud->object);
  const Vec2 middle = Vec2(hud->hudCamera->object->LocalPosition());
  panel->SetLocalPosition(Vec3(position + middle, 0));
  panel->SetPosition({panel->Position().x, panel->Position().y, GetNextVisibleZ()});
  return panel;
}

void PanelModel::ShowInTurn(Ref<SceneObject> panel) {
  panel->SetActive(false);
  waitingPanels.push_back(panel);
}

void PanelModel::OnFrame() {
  while (!waitingPanels.empty() && !waitingPanels.front()) waitingPanels.pop_front();
  const Ref<FinisherController> finisher = FinisherController::instance();
  if (waitingPanels.empty() || !allPanels.empty() || (finisher && finisher->isDoingFinisherSequence)) return;
  const Ref<SceneObject> next = waitingPanels.front();
  waitingPanels.pop_front();
  next->SetActive(true);
  AddPanel(next);  // before its first frame, so that no other one takes the same turn
}

// Messages and questions.

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(YesButtonDelegate iYesButtonDelegate,
                                                   CloseButtonDelegate iCloseButtonDelegate,
                                                   const std::string& iDescription, const std::string& iTitle,
                                                   AlertPanelSize alertPanelSize) {
  constexpr const char* TEMPLATES[] = {"AlertPanelPrefab", "AlertPanelSmallPrefab", "AlertPanelBigPrefab"};
  const auto panel = Open<AlertPanelScript>(TEMPLATES[ToInt(alertPanelSize)]);
  panel->SetTitle(iTitle);
  panel->SetDescription(iDescription);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_OKAY")));
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->closeButtonDelegate, iCloseButtonDelegate);
  panel->HideNoButton();
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& iDescription, const std::string& iTitle,
                                                   AlertPanelSize alertPanelSize) {
  return CreateAlertPanel(nullptr, nullptr, iDescription, iTitle, alertPanelSize);
}

Ref<AlertPanelScript> PanelModel::CreateAlertPanel(const std::string& iDescription,
                                                   AlertPanelSize alertPanelSize) {
  return CreateAlertPanel(iDescription, "", alertPanelSize);
}

Ref<AlertPanelScript> PanelModel::CreateForceUpdatePanel(YesButtonDelegate yesButtonDelegate,
                                                         const std::string& title,
                                                         const std::string& description,
                                                         AlertPanelSize alertPanelSize) {
  const Ref<AlertPanelScript> panel =
      CreateAlertPanel(std::move(yesButtonDelegate), nullptr, description, title, alertPanelSize);
  panel->ShowSmallCloseButton(false);
  panel->pressButtonDestroyPanel = false;
  return panel;
}

Ref<AlertPanelScript> PanelModel::CreateConfirmationPanel(YesButtonDelegate iYesButtonDelegate,
                                                          NoButtonDelegate iNoButtonDelegate,
                                                          CloseButtonDelegate iCloseButtonDelegate,
                                                          const std::string& iDescription,
                                                          const std::string& iTitle, bool isSmallPanel) {
  const auto panel = Open<AlertPanelScript>(isSmallPanel ? "AlertPanelSmallPrefab" : "AlertPanelPrefab");
  panel->SetTitle(iTitle);
  panel->SetDescription(iDescription);
  panel->SetYesButtonText(UpperCase(Localized("PANEL_YES")));
  panel->SetNoButtonText(UpperCase(Localized("PANEL_NO")));
  Append(panel->yesButtonDelegate, iYesButtonDelegate);
  Append(panel->closeButtonDelegate, iCloseButtonDelegate);
  Append(panel->noButtonDelegate, iNoButtonDelegate);
  return panel;
}
