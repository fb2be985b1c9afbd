// A plane behind the boss that fills the whole view, for cameras that draw only where he is.
#pragma once
#include "platform/Platform.h"

class BossMaskSetupScript : public Component {
 public:
  void OnFirstFrame() override;
};
