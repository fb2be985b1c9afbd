#include <filesystem>

#include "platform/animation/Movie.h"
#include "platform/sound/SoundDevice.h"
#include "platform/sound/SoundSource.h"
#include "weapons/Armed.h"
#include "weapons/framework/WeaponCustomizationSprite.h"
#include "weapons/framework/WeaponModel.h"

namespace {

class EveryWeapon : public Armed {
 protected:
  static std::vector<WeaponID> All() {
    std::vector<WeaponID> found;
    for (const WeaponID weapon : ValuesIn<WeaponID>()) {
      if (WeaponController::GetWeaponManagerPrefab(weapon)) found.push_back(weapon);
    }
    return found;
  }
  // Magic may have put another in his place.
  Vec3 PlaceOfBoss() {
    boss = bosses->GetLocalBoss();
    return boss->body->object->Position();
  }
  // Shoots, throws, pulls back like a sling, or makes something and swings it to and fro. Some have to be
  // aimed at him, or rubbed against him.
  void Use(float seconds, bool rubs) {
    const Vec3 head = boss->head->object->Position();
    const Vec3 away(head.x > 0 ? -1 : 1, 0, 0);
    Vec3 place = rubs ? head : head + away * 4.0f;
    Press(place, 0.4f);
    if (!rubs) KeepDown(place += away * 2.0f, 0.2f);
    for (float t = 0; rubs && t < seconds; t += Clock::FRAME) {
      KeepDown(PlaceOfBoss() + Vec3(std::sin(8 * t), 0, 0), Clock::FRAME);
    }
    Touch(TouchType::Ended, place);
    World::RunFor(0.6f);
    for (const auto& button : controller->currentWeaponManager->object->GetAllBelow<Button>())
      button->Click();
    for (const auto& tool : World::FindAll<DraggableObject>()) {
      if (!tool->object->Get<WeaponScript>()) continue;
      tool->TouchAction(0, TouchType::Began, tool->object->Position());
      for (float t = 0; tool && t < seconds; t += Clock::FRAME) {
        tool->TouchAction(0, TouchType::Moved, PlaceOfBoss() + Vec3(3 * std::sin(8 * t), 0, 0));
        World::RunFrame();
      }
      if (tool) tool->TouchAction(0, TouchType::Ended, Vec3(0));
      return;
    }
    // Some want to be tapped before they do anything.
    for (float t = 0; t < seconds; t += 0.2f) {
      for (const auto& skin : World::FindAll<TouchableObject>()) {
        if (!skin->object->GetAbove<WeaponScript>()) continue;
        skin->TouchAction(0, TouchType::Began, skin->object->Position());
        skin->TouchAction(0, TouchType::Ended, skin->object->Position());
      }
      World::RunFor(0.2f);
    }
    PlaceOfBoss();
  }
};

TEST_F(EveryWeapon, HurtsTheBossAndIsSilentInTheLog) {
  ASSERT_GT(All().size(), 60);
  for (const WeaponID weapon : All()) {
    MeetFreshBoss();
    ASSERT_TRUE(Take(weapon)) << ToName(weapon);
    for (int tries = 0; tries < 12 && Lost() <= 0; ++tries) Use(tries < 6 ? 2 : 5, tries % 2 == 1);
    EXPECT_GT(Lost(), 0) << ToName(weapon);
    controller->ResetWeapons();
  }
}

// Compares the boss's voice with all else that plays while he cries.
class Hearing : public Component {
 public:
  void OnAfterFrame() override {
    double cry = 0, rest = 0;
    for (const Ref<SoundSource>& source : World::FindAll<SoundSource>()) {
      if (source->IsPlaying()) (source->group == voices ? cry : rest) += Power(*source);
    }
    if (cry < 1e-5) return;
    ++cries;
    heard += cry > rest / 4;  // 6 dB less is still well heard
  }
  int cries = 0, heard = 0;

 private:
  double Power(const SoundSource& source) {
    std::vector<int16_t>& samples = known[source.clip.get()];
    if (samples.empty()) samples = source.clip->Samples();
    const size_t start = source.SamplePosition(), length = source.clip->SampleRate() / 60;
    double sum = 0;
    for (size_t i = start; i < std::min(start + length, samples.size()); ++i)
      sum += std::pow(samples[i] / 32768.0, 2);
    return sum / length * std::pow(source.Loudness(), 2);
  }

  std::map<const SoundClip*, std::vector<int16_t>> known;
  const std::shared_ptr<SoundGroup> voices = SoundGroup::Load("Players");
};
REGISTER_COMPONENT(Hearing);

TEST_F(EveryWeapon, LeavesRoomForTheBossAndIsSilentWhenMuted) {
  ASSERT_TRUE(SoundDevice::OpenRecorder());
  const auto loudest = [] {
    float peak = 0;
    for (const float sample : SoundDevice::TakeRecording()) peak = std::max(peak, std::abs(sample));
    return peak;
  };
  const Ref<AudioController> audio = AudioController::instance();
  for (const SoundLevel level : {SoundLevel::Medium, SoundLevel::Mute}) {
    audio->ResetUISound(level, level);
    World::RunFor(1.1f);
    loudest();
    for (const WeaponID weapon : All()) {
      MeetFreshBoss();
      Take(weapon);
      const Ref<Hearing> hearing = World::Create("Ears")->Add<Hearing>();
      Use(1, false);
      if (level != SoundLevel::Mute) Use(1, true);
      controller->ResetWeapons();
      World::Destroy(hearing->object);  // at the end of the frame
      if (level == SoundLevel::Mute) {
        EXPECT_EQ(loudest(), 0) << ToName(weapon);
      } else {
        EXPECT_LT(loudest(), 1) << ToName(weapon);
        EXPECT_GE(hearing->heard, hearing->cries / 3) << ToName(weapon);
      }
    }
  }
  SoundDevice::Close();
}

// These change while they fly, hit or burn; the next one must know nothing of it.
TEST_F(EveryWeapon, HurtsAtTheTenthThrowAsAtTheFirst) {
  for (const WeaponID weapon :
       {WeaponID::Shuriken, WeaponID::Fireball, WeaponID::Caltrops, WeaponID::NinjaStar, WeaponID::Tomahawk,
        WeaponID::DiscBlaster, WeaponID::SeaUrchin, WeaponID::Spider, WeaponID::WaterBalloon}) {
    MeetFreshBoss();
    Take(weapon);
    float early = 0, late = 0;
    for (int i = 0; i < 10; ++i) {
      boss->HealBoss();
      Tap(PlaceOfBoss() - Vec3(3, 0, 0));
      World::RunFor(4);
      (i < 5 ? early : late) += Lost();
      controller->ResetWeapons();
    }
    EXPECT_GT(early, 0) << ToName(weapon);
    EXPECT_GT(late, early / 3) << ToName(weapon);  // some hits are lucky
  }
}

// What the player buys for a weapon has to show on it.
TEST_F(EveryWeapon, WearsItsSkin) {
  const auto isPainted = [](const Ref<SceneObject>& object) {
    return std::ranges::any_of(WeaponCustomizationSprite::FindAll(*object), [](const auto& layer) {
      const Ref<Movie> movie = layer->object->template Get<Movie>();
      const Ref<Renderer> renderer =
          movie ? movie->Renderer().template As<Renderer>() : layer->object->template Get<Renderer>();
      return renderer && renderer->visible && renderer->SharedMaterial()->TextureOf("_MainTex2");
    });
  };
  for (const WeaponID weapon : All()) {
    if (!WeaponModel::instance()->IsCustomizable(weapon)) continue;
    const auto manager = Take(weapon);
    manager->ApplyCustomization(WeaponCustomizationID::ColourGold);
    // Some are there while the finger is down, others when it is lifted.
    bool shows = isPainted(manager->object);
    const auto look = [&] {
      for (const auto& made : InPlay()) shows |= made->weaponID == weapon && isPainted(made->object);
    };
    Press(leftOfBoss, 0.2f);
    look();
    Touch(TouchType::Ended, leftOfBoss);
    look();
    EXPECT_TRUE(shows) << ToName(weapon);
    controller->ResetWeapons();
  }
}

}  // namespace
