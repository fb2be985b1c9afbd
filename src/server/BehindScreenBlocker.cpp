/*
 * Wraps a callback so that the screen is blocked from this call on and freed just before the
 * callback gets the reply.
 */
#include "server/BehindScreenBlocker.h"

#include "ui/framework/ScreenBlocker.h"

RequestFinishedDelegate BehindScreenBlocker(RequestFinishedDelegate callback) {
  const Ref<ScreenBlocker> blocker = ScreenBlocker::instance();
  return {blocker, [blocker, callback, ID = blocker->Add()](ServerResponse& response) {
            blocker->Remove(ID);
            callback(response);
          }};
}
