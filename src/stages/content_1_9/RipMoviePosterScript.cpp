// A film poster. The boss's head goes right through it when he is flung at it, and sticks there until he is
// pulled out.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/GameController.h"
#include "platform/objects/Placing.h"
#include "platform/physics/Joint.h"

namespace {

// A fast head that enters the trigger is fixed to the poster with a joint. Once that joint breaks,
// by force or because he was killed, OnJointBroken lets him go and applies the effect of the film.
class RipMoviePosterScript : public Component {
 public:
  std::vector<Ref<SceneObject>> posters, postersRipFront;  // whole, and what hangs before his head
  Ref<SceneObject> jungleHeadPrefab, jungleBodyPrefab;     // worn by who comes out of the jungle film
  Ref<SceneObject> posterRip;                              // the hole
  Ref<SceneObject> holdsHeadAt;
  float forceToBreakJoint = 0, torqueToBreakJoint = 0;  // 0: only a knock-out frees him
  float minSqrMag = 10;
  float hitCoolDownTime = 10;
  TEMPLATE_FIELDS(Component, posters, postersRipFront, jungleHeadPrefab, jungleBodyPrefab, posterRip,
                  holdsHeadAt, forceToBreakJoint, torqueToBreakJoint, minSqrMag, hitCoolDownTime)

  void OnFirstFrame() override {
    GameController::instance()->BossKilledDelegate.Subscribe(this, [this](BossID) { BossKilled(); });
    // The two lists belong together by index, so only films that have an entry in both can be
    // drawn.
    const size_t films = std::min(posters.size(), postersRipFront.size());
    selectedPoster = Random::Range(0, static_cast<int>(films));
    posters[selectedPoster]->SetActive(true);
  }
  void OnFrame() override {
    // The time stands still while he is stuck, so the full pause begins once he is free.
    if (!isBossInPoster && hitCoolDownTimer > 0) hitCoolDownTimer -= Clock::FrameTime();
  }

  void OnTriggerEnter(Collider& other) override {
    const auto head = other.object->Get<BodyPartHead>();
    if (isBossInPoster || !head || hitCoolDownTimer > 0) return;
    posterBoss = BossController::instance()->GetClosestBoss(other.object->Position());
    const auto body = other.object->Get<Rigidbody>();
    if (!posterBoss || !body || posterBoss->IsDead()) return;
    // Compares squares and so spares the root: the default of 10 asks for a speed above about 3.2.
    if (glm::dot(body->velocity, body->velocity) > minSqrMag) AttachBossToPoster();
  }

  void OnJointBroken(float) override {
    isBossInPoster = false;
    bossJoint = nullptr;
    if (posterBoss) {
      // Undoes the change from AttachBossToPoster; without it the head would go on passing through
      // things.
      posterBoss->head->object->Get<Collider>()->isTrigger = false;
      // The film with index 1 dresses him for the jungle; the others freeze his head.
      selectedPoster == JUNGLE_FILM ? DressForTheJungle() : Freeze();
    }
    MoveRipTo(-0.01f);
  }

 private:
  static constexpr int JUNGLE_FILM = 1;

  void AttachBossToPoster() {
    hitCoolDownTimer = hitCoolDownTime;
    SceneObject* const head = posterBoss->head->object;
    // Turned and placed before the joint is made, because the joint holds the head in the pose it
    // has then. It keeps its own depth.
    head->SetRotation(Roll(-90));
    head->SetPosition(AtDepth(holdsHeadAt->Position(), head->Position().z));
    head->Get<Collider>()->isTrigger = true;
    bossJoint = object->Add<FixedJoint>();
    bossJoint->connectedBody = head->Get<Rigidbody>();
    isBossInPoster = true;
    posterRip->SetActive(true);
    postersRipFront[selectedPoster]->SetActive(true);
    SetDepth(postersRipFront[selectedPoster], -0.5f);
    StartRoutine("DelayDestroyJoint", DelayDestroyJoint(1));
  }
  // Only then can he be pulled out.
  Routine DelayDestroyJoint(float iInterval) {
    co_await Seconds(iInterval);
    // The joint may have broken during the wait, and OnJointBroken has then cleared it.
    if (!bossJoint) co_return;
    // A limit is written only when it is above 0; otherwise the joint keeps the one it was made
    // with.
    if (forceToBreakJoint > 0) bossJoint->breakForce = forceToBreakJoint;
    if (torqueToBreakJoint > 0) bossJoint->breakTorque = torqueToBreakJoint;
  }
  void BossKilled() {
    // The delegate reports any boss, so this checks that the one stuck here is dead. With no force
    // left to hold, the joint gives way, and the release goes through OnJointBroken as usual.
    if (isBossInPoster && bossJoint && (!posterBoss || posterBoss->IsDead())) bossJoint->breakForce = 0;
  }

  void DressForTheJungle() {
    const auto wear = [this](BodyPartType part, const Ref<SceneObject>& costume, float depth) {
      const Ref<SceneObject> worn = World::Copy(costume, Vec3(0));
      posterBoss->AttachGameObject(part, worn);
      // Set after attaching, so that place and angle are relative to the body part. The head's
      // costume lies at -0.1 and the body's at -0.01, which keeps them in layers.
      worn->SetLocalPosition({0, 0, depth});
      worn->SetLocalRotation(Roll(0));
    };
    wear(BodyPartType::Head, jungleHeadPrefab, -0.1f);
    wear(BodyPartType::Body, jungleBodyPrefab, -0.01f);
  }
  void Freeze() {
    for (int i = 0; i < 3; ++i) posterBoss->head->ApplyWoundSpread(WoundID::Freeze, 0.5f);
  }
  // The paper stays torn.
  void MoveRipTo(float depth) {
    SceneObject& front = *postersRipFront[selectedPoster];
    front.SetLocalPosition(AtDepth(front.LocalPosition(), depth));
  }

  int selectedPoster = 0;
  bool isBossInPoster = false;
  float hitCoolDownTimer = 0;
  Ref<FixedJoint> bossJoint;
  Ref<BossScript> posterBoss;
};
REGISTER_COMPONENT(RipMoviePosterScript);

}  // namespace
