// A game cabinet in the mall: tap to jump over the phone booths. Every one of them pays a coin.
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/TouchableObject.h"
#include "platform/input/Input.h"
#include "stages/framework/StageController.h"

namespace {
constexpr float JUMP_TIME = 1.25f, SPIN_TIME = 0.8f;
constexpr int MOST_COINS = 10;  // that drop; the rest is paid at once

// A tap takes the game from Start to Action, where further taps jump. OnFrame moves the booth,
// counts and looks for a crash; EndGame then leads through Ending and GameOver back to Start.
class Stage2SkateGame : public Component {
 public:
  Ref<TouchableObject> gameInput;
  Ref<SceneObject> bgSprite1, bgSprite2, phoneBooth, skaterGO;
  Ref<Sprite> skaterSprite;
  Ref<TextMesh> scoreText, infoText;
  float bgScrollSpeed = -0.6f, phoneBoothScrollSpeed = -1.25f;
  float horizontalBound = 0.25f, verticalBound = 0.7f;  // nearer than this is a crash
  float jumpHeight = 1;
  TEMPLATE_FIELDS(Component, gameInput, bgSprite1, bgSprite2, phoneBooth, skaterGO, skaterSprite, scoreText,
                  infoText, bgScrollSpeed, phoneBoothScrollSpeed, horizontalBound, verticalBound, jumpHeight)

  void OnFirstFrame() override {
    // The jump, the booth's return and the leapfrogging tiles are all reckoned from these places,
    // so they are noted before anything moves.
    bgSpritePos1 = bgSprite1->LocalPosition();
    bgSpritePos2 = bgSprite2->LocalPosition();
    skaterPos = skaterGO->LocalPosition();
    phoneBoothPos = phoneBooth->LocalPosition();
    const auto isOpen = [this] {
      return gameState == MiniGameState::Start || gameState == MiniGameState::Action;
    };
    gameInput->WhenPressed(this, isOpen, [this] { Tapped(); });
  }

  void OnFrame() override {
    // The key goes round the isOpen test above, but Tapped looks at the state itself and ignores
    // it in Ending and GameOver.
    if (GameModel::isTestMode && Input::WentDown(Key::Space)) Tapped();
    if (gameState == MiniGameState::Action) {
      if (MoveBooth()) ++score;
      const Vec3 apart = glm::abs(skaterGO->LocalPosition() - phoneBooth->LocalPosition());
      // Both distances must be short. If skater and booth rest at the same height, a jump of
      // height 1 is above 0.7 for about 0.63 of its 1.25 seconds, while the booth needs 0.4
      // seconds to cross the 0.5 units of the crash zone.
      if (apart.x < horizontalBound && apart.y < verticalBound) StartRoutine("EndGame", EndGame());
      scoreText->SetText(fmt::format("{:03}", score));
    } else if (gameState == MiniGameState::Ending && phoneBooth->LocalPosition() != phoneBoothPos) {
      // After the crash the booth rolls on until it is back at its start. The result is dropped,
      // so this passing earns nothing. The exact comparison above works because MoveBooth puts
      // back that very position.
      MoveBooth();
    }
    if (gameState == MiniGameState::Action || gameState == MiniGameState::Ending) ScrollBackground();
  }

 private:
  enum class MiniGameState { Start, Action, Ending, GameOver };

  void Tapped() {
    if (gameState == MiniGameState::Start) {
      infoText->SetText("");
      score = 0;
      gameState = MiniGameState::Action;
    } else if (gameState == MiniGameState::Action && !jumping) {
      StartRoutine("JumpSkater", JumpSkater());
    }
  }

  // True when it has gone by and comes again.
  bool MoveBooth() {
    phoneBooth->SetLocalPosition(phoneBooth->LocalPosition() +
                                 Vec3(phoneBoothScrollSpeed * Clock::FrameTime(), 0, 0));
    // The way ends at the mirror image of the start: from x = 2 it runs to -2. The start must lie
    // to the right of zero, or the booth would be sent back at once.
    if (phoneBooth->LocalPosition().x > -phoneBoothPos.x) return false;
    phoneBooth->SetLocalPosition(phoneBoothPos);
    return true;
  }

  // The two tiles leapfrog.
  void ScrollBackground() {
    for (const auto& tile : {bgSprite1, bgSprite2}) {
      tile->SetLocalPosition(tile->LocalPosition() + Vec3(bgScrollSpeed * Clock::FrameTime(), 0, 0));
    }
    if (bgSprite2->LocalPosition().x > bgSpritePos1.x) return;
    // The first tile goes behind the second at their original distance, overshoot included. With
    // starts at 0 and 4 and the second tile now at -0.02, it lands at 3.98, and no gap opens. The
    // swap then makes the other tile the leading one.
    bgSprite1->SetLocalPosition(bgSpritePos2 + bgSprite2->LocalPosition() - bgSpritePos1);
    std::swap(bgSprite1, bgSprite2);
  }

  // The flag keeps a tap in mid-air from starting a second jump. A crash doesn't stop this
  // routine; it moves only the position while EndGame turns only the angle, so the two don't
  // disturb each other.
  Routine JumpSkater() {
    jumping = true;
    skaterSprite->SetSprite("Stage2_Sk8_0005");
    co_await OverTime(JUMP_TIME, [this](float done) {
      skaterGO->SetLocalPosition(skaterPos + Vec3(0, std::sin(PI * done) * jumpHeight, 0));
    });
    skaterSprite->SetSprite("Stage2_Sk8_0004");
    // Sets the resting place exactly, whatever the last step of the sine left.
    skaterGO->SetLocalPosition(skaterPos);
    jumping = false;
  }

  Routine EndGame() {
    gameState = MiniGameState::Ending;
    // Two full turns, so the skater ends upright.
    co_await OverTime(SPIN_TIME, [this](float done) { skaterGO->SetLocalAngles({0, 0, -720 * done}); });
    skaterGO->SetLocalAngles(Vec3(0));
    gameState = MiniGameState::GameOver;
    Pay();
    infoText->SetText("Game Over");
    co_await Seconds(3);
    gameState = MiniGameState::Start;
    infoText->SetText("Tap to Start");
  }

  // With a score of 14, ten coins drop at the text and 4 go straight to the player's gold. With 3,
  // all three drop at the skater.
  void Pay() {
    const auto& place = score > MOST_COINS ? infoText->object : skaterGO.Get();
    StageController::instance()->DropCoins(std::min(score, MOST_COINS), Vec2(place->Position()));
    if (score > MOST_COINS) PlayerModel::instance()->AddGold(score - MOST_COINS);
  }

  Vec3 bgSpritePos1{0}, bgSpritePos2{0}, skaterPos{0}, phoneBoothPos{0};  // at the start
  MiniGameState gameState = MiniGameState::Start;
  bool jumping = false;
  int score = 0;
};
REGISTER_COMPONENT(Stage2SkateGame);
}  // namespace
