// Opens our page on a social network. The first visit pays some diamonds.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "platform/device/Device.h"
#include "platform/files/Settings.h"
#include "social/SocialMediaModel.h"
#include "ui/framework/Labels.h"

// One button for one SocialMediaType. Whether it is paid is kept in SocialMediaModel, and
// CheckCompleted draws the button from that, once at creation and again after a payment.
class SocialMediaButton : public Component {
 public:
  SocialMediaType smt = SocialMediaType::FACEBOOK;
  std::string url;  // the setting that has the page's address
  Ref<Button> button;
  Ref<SlicedSprite> plate;
  Ref<Sprite> icon;
  Ref<SceneObject> containerText;  // the reward
  Ref<TextMesh> diamondtext, thankyouText;
  TEMPLATE_FIELDS(Component, smt, url, button, plate, icon, containerText, diamondtext, thankyouText)

  void OnCreate() override {
    OnClick(button, this, &SocialMediaButton::PurchaseButtonPressed);
    CheckCompleted();
  }
  void OnFirstFrame() override {
    GameController::instance()->LanguageChangedDelegate.Subscribe(this, &SocialMediaButton::UpdateLanguage);
    // The argument is ignored; the call just fills both labels before any change of language
    // comes.
    UpdateLanguage(Language::English);
  }

  void PurchaseButtonPressed() {
    const Ref<SocialMediaModel> model = SocialMediaModel::instance();
    // Guards the reward against a second press. It also returns before the page is opened, so a
    // paid button does nothing.
    if (model->IsPaid(smt)) return;
    constexpr int REWARD = 25;
    AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
    PlayerModel::instance()->AddDiamond(REWARD);
    model->SetPaid(smt);
    Device::OpenAddress(Configuration::Text(url));
    // Has to follow SetPaid, or the button would still show the reward.
    CheckCompleted();
  }

 private:
  void CheckCompleted() {
    const bool isPaid = SocialMediaModel::instance()->IsPaid(smt);
    thankyouText->object->SetActive(isPaid);
    containerText->SetActive(!isPaid);
    // Half transparent from now on. Nothing here sets the colours back, since a paid type stays
    // paid.
    if (isPaid) plate->color = icon->color = thankyouText->color = Color(1, 1, 1, 0.5f);
  }
  void UpdateLanguage(Language) {
    ShowLocalized(diamondtext, "FREE_DIAMONDS");
    ShowLocalized(thankyouText, "THANK_YOU");
  }
};
REGISTER_COMPONENT(SocialMediaButton);
