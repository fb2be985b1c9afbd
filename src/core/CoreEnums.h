// Small enumerations that the whole game speaks in.
#pragma once
#include "platform/objects/Enum.h"

// What is shown: a stage, a map, or the first stage with the intro.
ENUM(GameState, InGame, Map, NewGame)

// In the order of the text table.
ENUM(Language, English, ChineseTrad, ChineseSimp, Japanese, Korean, Danish, Dutch, French, German, Italian,
     Norwegian, Russian, Spanish, Swedish, Turkish)

// Loudness of a group of sounds.
ENUM(SoundLevel, Mute, Low, Medium, High)

// Some texts and requests differ by device.
ENUM(DeviceType, iOS, android, desktop)

// Moved also for a resting finger, Ended also for a cancelled one.
ENUM(TouchType, Began, Moved, Ended)
