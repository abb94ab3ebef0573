#include "ui/popups/Popup.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <string_view>
#include <utility>
#include <vector>

#include "core/sound/SoundManager.h"
#include "core/streets/Streets.h"
#include "engine/picture/Image.h"
#include "engine/store/Log.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "ui/popups/Dusk.h"
#include "ui/popups/PopupMotion.h"

namespace {
// The shade behind a popup. On long phones players see that it is a stage curtain; each street has its colour.
constexpr std::string_view kRed = "interface/parts/shade";
constexpr std::string_view kGreen = "interface/parts/shade-green", kBlue = "interface/parts/shade-blue";
constexpr std::array kCurtains{kRed, kGreen, kRed, kBlue, kGreen, kBlue, kRed, kGreen, kBlue};
static_assert(kCurtains.size() == Restaurants.size());

void HangCurtain(const Object& backdrop) {
    auto* shade = backdrop.GetBelow<Image>();
    if (shade && shade->Shown() && std::ranges::find(kCurtains, shade->Shown()->name) != kCurtains.end())
        shade->Show(kCurtains.at(static_cast<std::size_t>(ShownRestaurant().id - 1)));
}

bool DoesSomething(const Object& part) {
    const Button* button = part.Get<Button>();
    return button ? !button->onClick.empty() : Touches::Listens(part);
}

// The visible buttons: their names begin with "btn".
std::vector<Object*> ButtonsIn(const Object& drawing) {
    std::vector<Object*> buttons;
    for (const auto& part : drawing.Everything()) {
        if (!part->IsShown()) continue;
        if (part->name.starts_with("btn")) buttons.push_back(part.get());
        else std::ranges::copy(ButtonsIn(*part), std::back_inserter(buttons));
    }
    return buttons;
}
}  // namespace

void Popup::OnCreate() {
    if (!imgBlack) imgBlack = object["imgBlack"];
    if (!panelObject) panelObject = object["panelObject"];
}

void Popup::OnEnable() {
    TurnDeaf().TakeOutOnceOpen(costsGems_ ? Calm::kMoney : ListensAfter());
    object.scale = {1, 1};
    HangCurtain(*imgBlack);
    Dusk::Spread(*imgBlack, DarkensAfter());
    PopupMotion::OpenPanel(*panelObject);
    parts_.Begin(*panelObject);
    const auto nameThem = [this] {
        if (!IsActive()) return;
        for (const Object* button : ButtonsIn(object))
            if (!DoesSomething(*button)) Log::Once("nothing answers a tap on '{}' of '{}'", button->name, object.name);
    };
    After(kOnceOpen, nameThem, Clock::Real);
    SoundManager::Play("panel_opens");  // the click was the button's, and many popups open by themselves
}

void Popup::CostsGems() {
    if (!std::exchange(costsGems_, true) && earplug_ && !IsClosing()) earplug_->TakeOutOnceOpen(Calm::kMoney);
}

void Popup::Close() {
    if (IsClosing()) return;
    cover_.isClosing = true;
    TurnDeaf();
    WhenClosing();
    SoundManager::SoundButtonClosed();
    Dusk::Fall(*imgBlack);
    PopupMotion::ClosePanel(*panelObject, [this] {
        Listen();
        WhenClosed();
    });
}

// The button that the back key taps: the cross, or else the only button that there is. Between several others the
// player has to choose.
Button* Popup::WayOut() const {
    const auto buttons = ButtonsIn(object);
    const auto cross = std::ranges::find(buttons, "btnClose", &Object::name);
    if (cross != buttons.end()) return (*cross)->Get<Button>();
    return buttons.size() == 1 ? buttons.front()->Get<Button>() : nullptr;
}

Earplug& Popup::TurnDeaf() {
    Listen();
    return *(earplug_ = Earplug::PutIn(object));
}

// A player who comes back from another program has to find this popup again first, so it ignores taps for a moment.
void Popup::OnAway(bool away) {
    if (!away && !IsClosing() && !earplug_) TurnDeaf().TakeOutAfter(Calm::kMoney);
}

void Popup::Listen() {
    if (earplug_) earplug_->TakeOut();
}

void Popup::Shake(Object& part) {
    if (!Tween::IsRunning(part, Tween::Position)) Tween::ShakePlace(part, 14, 4, 0.4f).Real();
}
