// Hears what the player has achieved, counts it towards the objectives on offer, and pays for those that are
// done.
#pragma once
#include "progression/ObjectiveModel.h"

class BodyPart;

class ObjectiveController : public Singleton<ObjectiveController> {
 public:
  // Whether one of the present objectives asked for it. Beginners have none. To add counts what happens from
  // now on, to set tells of a total that the player has reached.
  bool TryAndAddProgress(ObjectiveID iObjectiveID, int iProgress);
  bool TryAndSetProgress(ObjectiveID iObjectiveID, int iProgress);
  bool TryAndAddGroupProgress(ObjectiveCategory iCategory, int iProgress);
  bool TryAndSetGroupProgress(ObjectiveCategory iCategory, int iProgress);
  void AddToBirdSpins(bool iFirstSpin);  // a game has begun, or gone on

  // These take one of the present objectives and put the next one in its place. False: it stays.
  bool CollectObjective(ObjectiveModel::Objective iInfo);
  bool PayToSkipObjective(ObjectiveModel::Objective iInfo);

  void CheckForCompleteObjectives();  // the totals, for objectives that are new

  void OnFirstFrame() override;

 private:
  template <class Asks, class Step>
  bool ForEachObjective(Asks asks, Step step);
  void AddToKillObjectives(std::string iOwnerID, bool iIsDramaticKill, WeaponID iWeaponID,
                           Ref<BodyPart> iBodyPart, bool iHadCrown);
  void AddToWeaponUpgrade();
  void AddToLevelObjectives();
  void AddToBossCustomizationObjectives();
  void AddToWeaponCustomizationObjectives();
  void AddToMapObjectives();
  void ReplaceCurrentObjective(const ObjectiveModel::Objective& toBeReplaced);
};
