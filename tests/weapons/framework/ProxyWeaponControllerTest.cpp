/*
 * Gives a second player, Bob, weapons of his own and checks what the one at this screen gets to
 * see of them. What is meant for Bob's eyes only must stay hidden here, while what he does to
 * bosses must still show. The flag isFriends marks a weapon as his, and two of the tests run with
 * it on and off to show that it alone makes the difference. Touches go straight to his controller,
 * without a touched object.
 */
#include "boss/BossSpecialScripts.h"
#include "weapons/Armed.h"
#include "weapons/framework/ProxyWeaponController.h"
#include "weapons/framework/WeaponManager.h"

namespace {

class AnotherPlayer : public Armed {
 protected:
  // Made anew with the fixture for each test, so no weapon of his lasts from one test to the next.
  Ref<ProxyWeaponController> hand = World::Create("Bob")->Add<ProxyWeaponController>();
};

TEST_F(AnotherPlayer, ShowsNobodyWhatHeHoldsBeforeHisOwnEyes) {
  // The proof has two halves: no camera in the play scene draws this layer, and his pictures are
  // on it. Neither half would be enough alone.
  const int unseen = Layers::Number("Unseen");
  for (const auto& camera : Templates::Load("Scenes/PlayScene")->GetAllBelow<Camera>(true)) {
    EXPECT_FALSE(camera->layers.Has(unseen)) << camera->object->Name();
  }
  // An empty name stands for the whole weapon; otherwise only the named child must be hidden, and
  // the rest may be seen.
  for (const auto& [weapon, part] : {std::pair(WeaponID::Magnum, ""),
                                     {WeaponID::JavelinLauncher, ""},
                                     {WeaponID::C4, "Detonator"},
                                     {WeaponID::BoxingGlove, "Arrows"},
                                     {WeaponID::Nuke, "Reticle"},
                                     {WeaponID::DankMemes, "Tint"}}) {
    hand->SelectWeapon(weapon, 0);
    // Recoloured before the check, so the gold finish may not bring the pictures back into view.
    hand->SetCustomization(weapon, WeaponCustomizationID::ColourGold);
    World::RunFrame();
    const Ref<SceneObject> manager = hand->currentWeaponManager->object;
    const auto pictures = (*part ? manager->Child(part) : manager)->GetAllBelow<Renderer>(true);
    // The loop below would pass without checking anything if no picture were found.
    ASSERT_FALSE(pictures.empty());
    for (const auto& picture : pictures)
      EXPECT_EQ(picture->object->Layer(), unseen) << picture->object->Name();
  }
}

// They would fly in mid-air, since his gun is not to be seen.
TEST_F(AnotherPlayer, ShowsNobodyTheFlashAndTheShellsOfHisOwnGun) {
  // The friend's round comes first on purpose: the other one leaves a flash and a shell behind,
  // and the search by name would find them.
  for (const bool isFriends : {true, false}) {
    hand->SelectWeapon(WeaponID::FPS, 0);
    // Set only after the selection, because it belongs to the manager that the selection brings.
    hand->currentWeaponManager->isFriends = isFriends;
    World::RunFor(0.5f);
    hand->TouchAction(nullptr, 1, TouchType::Began, {0, 0, 0});
    hand->TouchAction(nullptr, 1, TouchType::Ended, {0, 0, 0});
    for (const char* left : {"FPSMuzzleFlash(Clone)", "FPSBulletShell(Clone)"})
      EXPECT_EQ(static_cast<bool>(World::Find(left)), !isFriends) << left;
  }
}

TEST_F(AnotherPlayer, BlindsOnlyHimself) {
  const auto isBlind = [] { return World::Find("Flash(Clone)") != nullptr; };
  // Again the friend's bomb goes first, since a flash left by the other would count against it.
  for (const bool isFriends : {true, false}) {
    const auto bomb = Make("Flashbang", {0, 0, 0});
    bomb->isFriends = isFriends;
    bomb->DoExplosion();
    EXPECT_EQ(isBlind(), !isFriends);
  }
}

TEST_F(AnotherPlayer, LeavesASkeletonOfTheBossBesideWhomHisNukeFalls) {
  const auto isSkeleton = [&](const char* owner) {
    return bool(bosses->GetBoss(owner).As<BossSkeletonScript>());
  };
  Spawn("Bob", {4, 0, 0});
  World::RunFor(1);
  // One unit from Bob's boss at 4, so his is the one it falls beside.
  const auto warhead = Make("Nuke", {5, -2, 0});
  warhead->isFriends = true;
  // Reports the impact by direct call, so the warhead goes off where it was made.
  warhead->CollideWall(nullptr, warhead->object->Position());
  EXPECT_TRUE(isSkeleton("Bob"));
  EXPECT_FALSE(isSkeleton("Ann"));
}

TEST_F(AnotherPlayer, LeavesNothingThatWorksOnWithoutHim) {
  hand->SelectWeapon(WeaponID::ArrowStorm, 0);
  World::RunFrame();
  hand->TouchAction(nullptr, 1, TouchType::Began, {0, 0, 0});
  hand->TouchAction(nullptr, 1, TouchType::Ended, {0, 0, 0});
  // Now one weapon is put away and another is in his hand; when he goes, the managers of both must
  // go.
  hand->SelectWeapon(WeaponID::Pencil, 0);
  World::RunFrame();
  World::Destroy(hand->object);
  World::RunFor(0.1f);
  EXPECT_TRUE(World::FindAll<WeaponManager>().empty());
  const size_t left = InPlay().size();
  World::RunFor(3);
  // What was already flying may stay or vanish, but nothing new may come once he has gone.
  EXPECT_LE(InPlay().size(), left);
}

}  // namespace
