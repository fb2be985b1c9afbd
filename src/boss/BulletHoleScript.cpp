/*
 * On its first frame a hole looks up the player's blood among its pairs and takes a random colour
 * and size, or destroys itself when none matches.
 */
#include "boss/BulletHoleScript.h"

#include "core/GameModel.h"
#include "platform/drawing/Sprite.h"
#include "platform/maths/Random.h"

REGISTER_COMPONENT(BulletHoleScript);

DEFINE_TEMPLATE_FIELDS(BulletHoleScript, Component, mySprite, pairs)

void BulletHoleScript::OnFirstFrame() {
  const BloodID blood = GameModel::instance()->optionBloodID;
  auto pair =
      std::find_if(pairs.begin(), pairs.end(), [&](const auto& each) { return each.bloodID == blood; });
  if (pair == pairs.end()) {
    World::Destroy(object);
    // Going on would read holeColors from the end of the list.
    return;
  }
  mySprite->color = Random::Pick(pair->holeColors);
  mySprite->scale = Vec3(Random::Range(0.6f, 1.0f));
}
