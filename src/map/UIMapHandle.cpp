/*
 * Looks after the map's surroundings: the closer view on return, the buttons at the edges, the
 * picture for the coming-soon popup and the start of a new day. A column has to be added before
 * its buttons are offered, because Offer searches only the columns it knows. RefreshButtons then
 * asks each button's condition, on a timer or when called, and moves the visible ones together.
 */
#include "map/UIMapHandle.h"

#include <set>

#include "core/state/Pause.h"
#include "core/state/Remembered.h"
#include "core/state/SetData.h"
#include "core/state/SettingsList.h"
#include "engine/store/Log.h"
#include "engine/time/Tween.h"
#include "events/happiness/UIDailyHappiness.h"
#include "online/Downloads.h"
#include "settings/SettingControler.h"
#include "ui/effects/Bursts.h"

void UIMapHandle::OnCreate() {
    SceneHandle::OnCreate();
    Instance = *this;
    const std::string address = SettingsList::Text("ComingSoonPicture");
    if (Downloads::service && !address.empty())
        Downloads::service->Fetch(address, {}, AnswerTo<std::string>(*this, [this](const std::string& picture) {
                                      spriteComingSoon = picture;
                                  }));
}

void UIMapHandle::OnStart() {
    // The flag is cleared as it is read, so the closer view is not repeated until something sets
    // it again.
    if (std::exchange(*SetData::startGame, false)) ComeNearer();
    RefreshButtons();
    Every(0.5f, 0.5f, &UIMapHandle::RefreshButtons, Clock::Real);
    Every(0, 4, &UIMapHandle::OnCheckAndResetDataHappiness);
}

// Back from a kitchen, the player sees the street from close by for a moment. Time stands still meanwhile; another
// scene lets it run again.
void UIMapHandle::ComeNearer() {
    mapBG->scale = {1.3f, 1.3f};
    auto& still = object.Add<Pause>(Pause::Time);
    // The tween runs in real time because game time is paused; otherwise it would never end and
    // never lift the pause.
    Tween::Scale(*mapBG, 1, 1.5f).Real().Then([&still] { still.Enable(false); });
}

void UIMapHandle::OnSettings() {
    if (SettingControler::intance) SettingControler::intance->object.Show();
    else Open("Prefab/Settings");
}

void UIMapHandle::OnInitPopupHeartInfinite() { Open("Prefab/Map/PopupInfiniteHeart"); }

void UIMapHandle::AddColumn(Object& side) {
    auto& column = columns_.emplace_back();
    for (int i = 0; Object* button = side.Child(i); ++i) {
        button->Hide();
        // The drawn positions are kept as the column's slots, since RefreshButtons moves the
        // buttons themselves.
        column.push_back({button, button->position});
    }
}

Object& UIMapHandle::Offer(std::string_view button, std::function<bool()> isThere) {
    for (auto& column : columns_)
        for (Place& place : column) {
            if (place.button->name != button) continue;
            if (place.isThere) Log::Error("the map's button '{}' is registered twice", button);
            // An empty condition means the button is always there. A second offer is logged, but
            // still replaces the first.
            place.isThere = isThere ? std::move(isThere) : [] { return true; };
            return *place.button;
        }
    return object[button];  // the drawing lacks it: this reports it
}

void UIMapHandle::RefreshButtons() {
    static Remembered<std::set<std::string, std::less<>>> known;
    // This is read before the loop, which fills the set. On the very first look every button is
    // new, and none of them hops.
    const bool isFirstLook = known->empty();
    for (const auto& column : columns_) {
        auto free = column.begin();
        for (const Place& place : column) {
            place.button->Show(place.isThere && place.isThere());
            if (!place.button->IsShown()) continue;
            // Each visible button takes the next free slot: if the second of three is hidden, the
            // third moves into the second's place.
            place.button->position = free++->drawnAt;
            if (known->insert(place.button->name).second && !isFirstLook) Greet(*place.button);
        }
    }
}

void UIMapHandle::Greet(Object& button) {
    // The first step holds the normal size for half a second, which delays the hop.
    Tween::Scales(button, {{{1, 1}, 0.5f}, {{1.35f, 1.35f}, 0.2f}, {{1, 1}, 0.4f, Ease::OutBack}}, Clock::Real);
    Scatter(button, Bursts::kStars);
}

void UIMapHandle::OnCheckAndResetDataHappiness() {
    // While the daily happiness popup is active, no new day is begun from here.
    const bool looksItself = UIDailyHappiness::Instance && UIDailyHappiness::Instance->IsActive();
    if (!looksItself) ItemHappiness::BeginDayIfNew();
}
