// All lessons of the game. Each is a routine that lasts until the player has done what it shows;
// LessonPlan.cpp says when it begins.
#pragma once
#include "platform/Platform.h"

void StartIntroTutorial();  // the opening film, and the first steps from the menu to the first weapon

// What new levels bring.
Routine PlayerInfoLesson();
Routine MapLesson();
Routine AccountLesson();
Routine MultiplayerLesson();
Routine WorkshopLesson();  // how weapons are made of parts

// Whatever the player has never used is pointed out again and again, without keeping other lessons waiting.
Routine ObjectivesLesson();
Routine ResetButtonLesson();
Routine BirdGameLesson();
Routine QuickBarLesson();

Routine FinisherLesson();  // the player's first one cannot go wrong
