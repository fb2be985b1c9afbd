#include "server/BehindScreenBlocker.h"

#include "ui/HUD.h"

RequestFinishedDelegate BehindScreenBlocker(RequestFinishedDelegate callback) {
  const Ref<HUD> hud = HUD::instance();
  return {hud, [hud, callback, blocker = hud->AddScreenBlocker()](ServerResponse& response) {
            hud->RemoveScreenBlocker(blocker);
            callback(response);
          }};
}
