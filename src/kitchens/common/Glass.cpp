/*
 * Runs the drink glasses, which refill by themselves, and the machine that passes a tap on to one
 * of them. A glass alternates between full, with its time at Empty, and pouring, with its time
 * started from Raw. Show draws whichever holds.
 */
#include "kitchens/common/Glass.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/sound/HeardFrom.h"
#include "kitchens/common/CookingSound.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/Toss.h"
#include "ui/effects/Motions.h"

namespace {
constexpr float kPoured = 0.54f;  // of the picture while the glass is poured; the rest comes when it may be served
}

void Glass::OnCreate() {
    constexpr float kBrim = 1.5f;
    // Show looks for this child by name, so it has to be there before the glass is first drawn.
    Object& sound = object.AddChild("Pouring");
    sound.Hide();
    sound.Add<CookingSound>(time, row.cooking.loop, kBrim);
    Put(row.makes, {});
}

void Glass::OnFrame() {
    Place::OnFrame();
    if (IsBusy()) Show();
}

void Glass::RunOut() {
    const HeardFrom glass(object.CanvasPosition().x);
    Put(row.makes, {});
    Squash(Food());
    Sound(row.makes);
    SoundManager::Sound_dinkDone();
    kitchen.Teach(row.cooking.doneStep);
}

void Glass::Press() {
    if (!Serving::Offer(*this)) Refuse(object);
}

void Glass::Received(Vec2) {
    // A full glass has nothing left to wait for, so its time stands still until it is emptied.
    time.Turn(TimeCooking::Empty);
    Show();
}

void Glass::Emptied() {
    time.Turn(TimeCooking::Raw, Seconds());
    Show();
}

void Glass::Show() const {
    const bool isPoured = IsBusy();
    for (const char* part : {"Empty", "Jet", "Pouring"}) object[part].Show(isPoured);
    if (Image* drink = Food().GetBelow<Image>()) {
        drink->fillFrom = Image::FillFrom::Bottom;
        // Halfway through the pouring the drink stands at 0.27 of the picture. It reaches 0.54 at
        // the end and then jumps to 1.
        drink->fill = isPoured ? time.fill * kPoured : 1;
    }
}

void MachineCoke::OnPress(const Touch&) {
    if (!GameSetting.hasGuests) return;
    PressFeedback(object);
    const auto& glasses = kitchen_.Places(row_.name);
    // A full glass goes first. Failing that, a glass that is nearly full remembers the tap and
    // carries it out later.
    for (const Ref<Place>& glass : glasses)
        if (glass->Holds() != 0) return glass->ClickButton();
    for (const Ref<Place>& glass : glasses)
        if (glass->time.TakesEarly([glass] { glass->ClickButton(); })) return;
    // While a glass still has such a tap waiting, another tap isn't refused.
    if (std::ranges::none_of(glasses, [](const Ref<Place>& glass) { return glass->time.HasEarlyTap(); }))
        Refuse(object);
}
