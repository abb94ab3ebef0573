#include "kitchens/common/Glass.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/sound/HeardFrom.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/Toss.h"

namespace {
constexpr float kPoured = 0.54f;  // of a full glass's picture; its last third comes at once, when it may be served
}

void Glass::OnCreate() {
    Object& clock = object.AddChild("Clock");
    clock.Hide();
    clock_ = clock.Add<CookingClock>(CookingClock::Unseen);
    clock_->advances = [this](float share) { Fill(share * kPoured); };
    clock_->runsOut = [this] {
        const HeardFrom glass(object.CanvasPosition().x);
        Put(row.makes, {});
        Squash(Food());
        Sound(row.makes);
        SoundManager::Sound_dinkDone();
        kitchen.Teach(row.cooking.doneStep);
    };
    Put(row.makes, {});
}

void Glass::Press() {
    if (!Serving::Offer(*this)) Refuse(object);
}

void Glass::Received(Vec2) {
    clock_->Stop();
    Fill(1);
    object["Empty"].Hide();
    object["Jet"].Hide();
}

void Glass::Emptied() {
    Fill(0);
    object["Empty"].Show();
    object["Jet"].Show();
    clock_->Start(Seconds(), row.cooking.loop);
}

void Glass::Fill(float share) const {
    Image* drink = Food().GetBelow<Image>();
    if (!drink) return;
    drink->fillFrom = Image::FillFrom::Bottom;
    drink->fill = share;
}

// A glass that is not bought yet, or not on tonight's menu, has no clock.
void Glass::UsedBoostFastCook() {
    if (clock_) clock_->UsedBoostFastCook(row.cooking.boost);
}

bool Glass::TakesEarlyTap() {
    return clock_ && clock_->TakesEarly([this] { ClickButton(); });
}

void MachineCoke::OnPress(const Touch&) {
    if (!GameSetting.hasGuests) return;
    PressFeedback(object);
    const auto& places = kitchen_.Places(row_.name);
    const auto glass = [](const Ref<Place>& place) -> Glass& { return *place->object.Get<Glass>(); };
    for (const Ref<Place>& place : places)
        if (place->Holds() != 0) return place->ClickButton();
    if (std::ranges::any_of(places, &Glass::TakesEarlyTap, glass)) return;
    if (std::ranges::none_of(places, &Glass::HasEarlyTap, glass)) Refuse(object);
}
