// The game's fixed values. What may be tuned from the server is in ServerVarsModel instead.
#pragma once
#include <string>
#include <vector>

#include "platform/maths/Types.h"

struct VNConst {
  // Server and files. The addresses and keys are settings: see resources/Configuration.json.
  static constexpr int UDP_SERVER_PORT = 49200;
  static constexpr const char* RESOURCE_PATH = "gamedata/";
  // The tables that the server may replace, in the order in which they are compared.
  static const std::vector<std::string> SERVER_INFO_FILES;

  // Built-in resources.
  static constexpr const char* BOSS_INFO_DOC_PATH = "Documents/";
  static constexpr const char* BOSS_CUSTOMIZATION_LAYOUT = "Documents/BossCustomizationLayout";
  static constexpr const char* FONT_PATH = "Font/";
  static constexpr const char* STAGE_PREFAB_PATH = "Prefabs/Stages/";
  static constexpr const char* MAP_PREFAB_PATH = "Prefabs/Maps/";

  // Numbers of named values, for arrays indexed by them.
  static constexpr int BODY_PART_TYPE_COUNT = 7;
  static constexpr int WOUND_ID_COUNT = 8;
  static constexpr int IAP_TYPE_COUNT = 8;

  // Depths: smaller is nearer to the player.
  static constexpr float WOUND_Z = -0.13f;
  static constexpr float BUBBLE_Z = -2;
  static constexpr float BOSS_Z = 0;
  static constexpr float ON_CAMERA_Z = -10;
  static constexpr float WEAPON_Z = 0.1f;
  static constexpr float WEAPON_BACK_PS_Z = 1;
  static constexpr float WEAPON_FRONT_Z = -0.5f;
  static constexpr float WEAPON_FRONT_PS_Z = -1;
  static constexpr float PANEL_BASE_Z = -75;
  static constexpr float PANEL_DELTA_Z = 1;
  static constexpr float MAP_BASE_Z = -10;
  static constexpr float FRIEND_PANEL_Z = -20;
  static constexpr float CENTER_NOTIFICATION_Z = -80;
  static constexpr float NARRATOR_Z = -31;
  static inline const Vec3 POS_OFF_SCREEN{1000, 1000, 1000};  // where hidden things are parked
  static inline const Vec3 IPAD_STAGE_POS{0, -5.0f / 3, 0};

  // Tags and layers.
  static constexpr const char* TAG_BODY_PART = "BodyPart";
  static constexpr const char* TAG_WALL = "Wall";
  static constexpr int MASK_NO_EXPLOSION = -32769;  // the layers that explosions reach: all but 15
  static constexpr int LAYER_DEFAULT = 0;
  static constexpr int LAYER_HUD = 8;
  static constexpr int LAYER_FPS = 16;

  // Colours.
  static constexpr Color NOSE_COLOR_YELLOW{255 / 255.0f, 227 / 255.0f, 182 / 255.0f};
  static constexpr Color NOSE_COLOR_WHITE{253 / 255.0f, 209 / 255.0f, 193 / 255.0f};
  static constexpr Color NOSE_COLOR_DARK{193 / 255.0f, 135 / 255.0f, 103 / 255.0f};
  static constexpr Color NOSE_COLOR_ROBOT{177 / 255.0f, 177 / 255.0f, 177 / 255.0f};
  static constexpr Color NOSE_COLOR_PURPLE{159 / 255.0f, 79 / 255.0f, 157 / 255.0f};
  static constexpr Color NOSE_COLOR_PALE{223 / 255.0f, 223 / 255.0f, 223 / 255.0f};
  static constexpr Color NOSE_COLOR_FRANKENSTEIN{168 / 255.0f, 200 / 255.0f, 67 / 255.0f};
  static constexpr Color NOSE_COLOR_TAN{187 / 255.0f, 142 / 255.0f, 108 / 255.0f};
  static constexpr const char* COLOR_BROWN_HEX = "^C443036ff";
  static constexpr const char* COLOR_TEAL_HEX = "^C398898ff";
  static constexpr const char* COLOR_YELLOW_HEX = "^Cf6dd4eff";

  static constexpr const char* TEXT_SPRITE_COIN = "<sprite name=coin>";
  static constexpr const char* TEXT_SPRITE_DIAMOND = "<sprite name=diamond>";

  // Cameras: half heights, and the aspect ratios that layouts know.
  static constexpr float MIN_ASPECT_RATIO = 1.43f;
  static constexpr float MAX_ASPECT_RATIO = 16.0f / 9;
  static constexpr float IPAD_ASPECT_RATIO = 4.0f / 3;

  // Player levels from which on things are there.
  static constexpr int LEVEL_UNLOCK_FAIRY = 3;
  static constexpr int LEVEL_UNLOCK_OBJECTIVES = 4;
  static constexpr int LEVEL_TO_VERIFY_ACCOUNT = 5;
  static constexpr int LEVEL_TO_VERIFY_RESET_BUTTON_USED = 6;
  static constexpr int LEVEL_UNLOCK_MAP = 7;
  static constexpr int LEVEL_TO_VERIFY_BIRD_GAME_PLAYED = 8;
  static constexpr int LEVEL_UNLOCK_CROWN_BOSS = 10;
  static constexpr int LEVEL_UNLOCK_WORKSHOP = 999;

  static constexpr int NUMBER_OF_WEAPONS_TO_VERIFY_FAV_MENU_USED = 3;
  static constexpr int KILLS_FOR_FINISHER = 7;
  static constexpr int RIP_TEXTURE_COUNT = 3;  // the patterns are "01" and "02"
  static constexpr int MAX_DROPPED_DIAMOND_COUNT = 15;
  static constexpr int MAX_DROPPED_HEART_COUNT = 15;
  static constexpr float STARTER_PACK_AVAILABLE_HOURS = 24;
  static constexpr float BOSS_HEAL_SPEED_PER_SECOND = 0.75f;
  static constexpr float TILT_THRESHOLD = 0.5f;
  static constexpr float BOSS_DEFAULT_EXPRESSION_DUR = 8;
  static constexpr float COIN_TO_DIAMOND = 0.01f;
  static constexpr float GRAVITY_FORCE = 49;
  static constexpr int XP_PER_BOSS_KILL = 15;
};
