#include "ui/popups/Popup.h"

#include "core/screen/Dusk.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Graphic.h"
#include "engine/time/Tween.h"

namespace {
// Whoever still taps at what lay there before hasn't read anything yet.
class SwallowedTap final : public Component {
public:
    explicit SwallowedTap(std::function<void()> then) : then_(std::move(then)) {}
    void OnPress(const Touch&) override { then_(); }

private:
    std::function<void()> then_;
};
}  // namespace

void Popup::OnCreate() {
    if (!imgBlack) imgBlack = object.Child("imgBlack");
    if (!panelObject) panelObject = object.Child("panelObject");
}

void Popup::OnEnable() {
    isClosing_ = false;
    TurnDeaf();
    if (ListensAfter() > 0) ListenOnceTapsEnd();
    else Listen();
    object.scale = {1, 1};
    if (imgBlack) GameSupportUI::Darken(*imgBlack, DarkensAfter());
    if (panelObject) {
        GameSupportUI::OpenPanel(*panelObject);
        parts_.Begin(*panelObject);
    }
    SoundManager::Play("panel_opens");  // the click was the button's; many open by themselves
}

void Popup::Close() {
    if (isClosing_) return;
    isClosing_ = true;
    TurnDeaf();
    WhenClosing();
    PlaySoundOf(&SoundManager::SoundButtonClosed);
    if (imgBlack) Dusk::Fall(*imgBlack);
    GameSupportUI::ClosePanel(panelObject ? *panelObject : object, [this] {
        Listen();
        WhenClosed();
    });
}

void Popup::TurnDeaf() {
    constexpr float kEverywhere = 10000;
    Cancel(&Popup::Listen);
    if (earplug_) return;
    earplug_ = object.AddChild();
    earplug_->rect = Rect::Around({}, {kEverywhere, kEverywhere});
    earplug_->Add<Area>();
}

void Popup::ListenOnceTapsEnd() {
    const double soonest = Time::real + ListensAfter();
    earplug_->Add<SwallowedTap>([this, soonest] {
        constexpr float kCalm = 0.35f;  // seconds without a tap
        Cancel(&Popup::Listen);
        After(std::max(kCalm, static_cast<float>(soonest - Time::real)), &Popup::Listen, Clock::Real);
    });
    After(ListensAfter(), &Popup::Listen, Clock::Real);
}

void Popup::Listen() {
    if (earplug_) earplug_->Destroy();
}
