/*
 * Each frame sets the shield material's alpha to twice the local height, so 0.25 gives 0.5, and
 * destroys the object once the height is below 0.01.
 */
#include "boss/BossShieldExplodeScript.h"

REGISTER_COMPONENT(BossShieldExplodeScript);

void BossShieldExplodeScript::OnFrame() {
  const float height = transparency->LocalPosition().y;
  bossShieldMaterial->OwnMaterial()->Set("_Alpha", 2 * height);
  if (height < 0.01f) World::Destroy(object);
}
