/*
 * Brings the game up in two steps: on creation it sizes the cameras and loads both saves, and on
 * the first frame it makes the mask textures, starts the table update and sets the autosave going.
 * Pausing and quitting share one path that writes everything. Questions such as whether a fight is
 * on are put to subscribers, who answer through a reference.
 */
#include "core/GameController.h"

#include "core/GameModel.h"
#include "core/InfoDocsUpdater.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "core/TextureHelpers.h"
#include "core/VNConst.h"

// Before everything else.
REGISTER_COMPONENT_FIRST(GameController, -2);
DEFINE_TEMPLATE_FIELDS(GameController, Singleton<GameController>, mainCamera, hudCamera, fpsCamera,
                       bossMaskCamera, depthMaskCamera, renderObject, disableMaskBuffer)

namespace {
constexpr float TABLET_CAMERA_SIZE = 6.666667f;
}  // namespace

void GameController::OnCreate() {
  Singleton::OnCreate();
  SetCameraSizes();
  const bool isNewGame = SaveModel::instance()->Load();
  SaveModel::instance()->LoadSecondarySaveFile();
  // Set after the loads, because GameModel::LoadSaveDict writes lastGameState as well.
  if (isNewGame) lastGameState = GameState::NewGame;
  GameModel::instance()->GameLoaded(isNewGame);
}

void GameController::SetCameraSizes() {
  const float aspect = GetCameraAspestRatio(true);
  for (Ref<Camera> camera : {hudCamera, mainCamera, fpsCamera}) {
    if (!camera) continue;
    if (GameModel::IsIPad()) {
      camera->halfHeight = TABLET_CAMERA_SIZE;
    } else if (aspect < VNConst::MIN_ASPECT_RATIO) {
      // Scales the present value, so a second call would enlarge it again. At half the minimum
      // aspect the height doubles, which keeps the width.
      camera->halfHeight *= VNConst::MIN_ASPECT_RATIO / aspect;  // a narrower screen shows the same width
    }
  }
}

void GameController::OnFirstFrame() {
  // Needs the sizes from OnCreate, since the mask cameras copy the main camera's halfHeight.
  SetupRenderTexture(true);
  InfoDocsUpdater::Run();
  // Minutes to seconds: 5 gives 300. The setting is read once, so a later change doesn't alter the
  // running timer.
  const auto interval = static_cast<float>(ServerVarsModel::minuteToAutoSave) * 60;
  CallRepeatedly(CALL(SaveLoop), interval, interval);
}

void GameController::ChangeGameState(GameState newGameState) {
  if (newGameState == currentGameState) return;
  // Stored before the event, so subscribers that read currentGameState see the new one.
  currentGameState = newGameState;
  GameStateUpdatedDelegate(newGameState);
}

// The share falls more slowly than the room fills: two players get 0.65 each, 1.3 together, and
// four get 0.35 each, 1.4 together.
float GameController::GetMultiplayerNerfAmount() const {
  switch (playerCount) {
    case 2:
      return 0.65f;
    case 3:
      return 0.5f;
    default:
      return playerCount <= 1 ? 1.0f : 0.35f;
  }
}

void GameController::SaveLoop() {
  SaveModel::instance()->Save(false);
}

void GameController::OnAppPaused(bool paused) {
  if (paused) SaveEverything();
}

void GameController::OnAppQuit() {
  SaveEverything();
}

void GameController::SaveEverything() {
  // Comes before both writes, so that what subscribers pay out now is in the saves.
  AppLeavingDelegate();
  SaveModel::instance()->WriteSecondarySaveFile();
  SaveModel::instance()->SaveNow();
}

bool GameController::IsFighting() {
  // Stands as the answer when no subscriber sets it.
  bool isFighting = false;
  AskIfFightingDelegate(isFighting);
  return isFighting;
}

OwedRewards GameController::WhatIsOwed() {
  OwedRewards owed;
  // All subscribers get the same struct, so each must add to it; assigning would wipe out what
  // others put in.
  AskWhatIsOwedDelegate(owed);
  return owed;
}

void GameController::RestartGame() {
  InstanceController::applicationIsQuitting = true;
  World::LoadScene("LoadingScene");
}

void GameController::HandleCriticalExceptionFound() {
  hasCrashBeenFound = true;
}

float GameController::GetCameraAspestRatio(bool forceRefresh) {
  if (cameraAspectRatio < 0 || forceRefresh) cameraAspectRatio = mainCamera->Aspect();
  return cameraAspectRatio;
}

Vec2 GameController::GetCameraPixelSize(bool forceRefresh) {
  if (cameraPixelSize == Vec2(0) || forceRefresh) cameraPixelSize = hudCamera->PixelSize();
  return cameraPixelSize;
}

// The main camera draws straight into the window. Only for what shows on the boss alone, such as paint that
// hit him, there are two pictures more: that paint, and him.
void GameController::SetupRenderTexture(bool destroyOldTextures) {
  const Vec2 size = GetCameraPixelSize(destroyOldTextures);
  GetCameraAspestRatio(destroyOldTextures);
  for (Ref<Camera> camera : {bossMaskCamera, depthMaskCamera}) {
    if (!camera) continue;
    camera->object->SetActive(!disableMaskBuffer);
    camera->halfHeight = mainCamera->halfHeight;
    // Otherwise the cameras keep their present targets and only take over activity and size.
    if (destroyOldTextures)
      camera->target = Texture::MakeTarget(static_cast<int>(size.x), static_cast<int>(size.y));
  }
  const Ref<MaskTextureHelperScript> mask = MaskTextureHelperScript::instance();
  if (mask && !disableMaskBuffer) mask->SetRenderTexture(bossMaskCamera->target, depthMaskCamera->target);
}
