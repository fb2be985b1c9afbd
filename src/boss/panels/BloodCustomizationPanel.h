// Lets the player choose what bosses bleed, and buy the kinds that are still locked.
#pragma once
#include "boss/BloodCustomizationModel.h"
#include "ui/framework/PanelScript.h"

// Declared ahead because each list item keeps a Ref to its panel while the panel keeps Refs to its
// items.
class BloodCustomizationPanel;

// The button of one kind.
class BloodCustomizationPanelListItem : public Component {
 public:
  Ref<TextMesh> nameText;
  Ref<SceneObject> lockedSprite, selectedSprite;
  Ref<Button> clickAreaButton;
  TEMPLATE_FIELDS(Component, nameText, lockedSprite, selectedSprite, clickAreaButton)

  void Initialize(BloodID iBloodID, Ref<BloodCustomizationPanel> iOwnerPanel);
  // Only switches the mark on this button. It does not touch the panel's currID, so whoever
  // changes the selection has to update both.
  void SetSelected(bool selected) { selectedSprite->SetActive(selected); }
  void ButtonClicked(Ref<Button>);

 private:
  // Not a template field: the panel and the kind are handed to Initialize in code.
  Ref<BloodCustomizationPanel> ownerPanel;
  BloodID bloodID{};
};

class BloodCustomizationPanel : public PanelScript {
 public:
  Ref<Button> applyButton;
  Ref<TextMesh> applyText, buyText, diamondCostText, goldCostText, titleText, panelText;
  // The spelling gearBloodButoon appears again in TEMPLATE_FIELDS, so the two must be changed
  // together.
  Ref<BloodCustomizationPanelListItem> noBloodButton, redBloodButton, blackBloodButton, zombieBloodButton,
      gearBloodButoon, rainbowBloodButton;
  TEMPLATE_FIELDS(PanelScript, applyButton, applyText, buyText, diamondCostText, goldCostText, titleText,
                  panelText, noBloodButton, redBloodButton, blackBloodButton, zombieBloodButton,
                  gearBloodButoon, rainbowBloodButton)

  BloodID currID{};  // shown as selected; the option changes with the apply button

  void SetVisibility(const BloodCustomizationInfo& bloodBundle);
  void UpdateLanguage();
  void BloodSelected(BloodID id);
  void ApplyButtonClicked(Ref<Button>);

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  // Returns a reference that is not const, so a change made through it reaches the referred info,
  // whereas Pay can only read the kind it gets.
  BloodCustomizationInfo& Info(BloodID id);
  bool Pay(const BloodCustomizationInfo& kind);

  // Leads from a kind to its button, with at most one button for a kind.
  std::map<BloodID, Ref<BloodCustomizationPanelListItem>> bloodDict;
};
