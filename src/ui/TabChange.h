// The sound of a tab being changed, for templates to bind.
#pragma once
#include "core/AudioController.h"

class TabChange : public Component {
 public:
  void PlayTabChangeSound() {
    if (const auto audio = AudioController::instance()) audio->PlayUISound(SoundEnum::soundButtonClick, 1);
  }
};
