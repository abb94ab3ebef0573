/*
 * Builds the counter and all guests of a kitchen up front, as hidden copies of the customer
 * template, and dresses them when they arrive. The registration at the end must have run before
 * Shift is called, since Seat copies "Prefab/Customer" and relies on the components that Customer
 * adds. Later, news of an arriving guest leads to DressForTheSeat, which compares that guest with
 * the others at the door.
 */
#include "scenes/Shift.h"

#include <algorithm>
#include <cstdlib>
#include <utility>
#include <vector>

#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "kitchens/common/KitchenPlan.h"
#include "lessons/Hints.h"
#include "level/CoinsEffect.h"
#include "level/ComboController.h"
#include "level/CountTimeOrder.h"
#include "level/Door.h"
#include "level/ExpressionsController.h"
#include "level/ListOrder.h"
#include "level/Murmur.h"
#include "level/PlayerController.h"
#include "level/ShiftNews.h"
#include "level/Voices.h"
#include "scenes/Regulars.h"
#include "scenes/Scenery.h"
#include "scenes/Wardrobe.h"

namespace {
void Customer(Object& customer) {
    auto& person = customer.Add<PlayerController>();
    person.characterSound = customer.Add<AudioSource>();
    customer["OrderBanner"].Add<CountTimeOrder>();
    customer["OrderBanner"].Hide();
}

void Cheer(Object& cheer) { cheer.Add<ComboController>(); }

void Counter(Object& canvas) {
    for (const auto& [i, slot] : canvas.Numbered("Slot")) {
        Object& place = slot;
        // ListOrder has to come first, because the coins effect is put on the object that its
        // Coins refers to.
        place.Add<ListOrder>().Coins->Add<CoinsEffect>(i);
    }
}

PlayerController& Seat(Object& floor, const Regular& guest, std::string_view place) {
    // The function is kept in the customer, so it holds its own copy of the guest; for night
    // visitors the original is a temporary. Of place it copies just the view, so the folder's name
    // must outlive the guests.
    const auto portray = [guest, place](Object& figure) { Portray(guest, place, figure); };
    Object& person = Template::Find("Prefab/Customer")->CopyHidden(floor);
    Object& figure = person["Figure"].AddChild(std::string(guest.figure));
    portray(figure);
    auto& customer = *person.Get<PlayerController>();
    customer.portray = portray;
    customer.animationSpine = figure.Add<Figure>();
    customer.characterSound->pitch = VoiceOf(guest.figure);
    return customer;
}

// Adds the guests, each of the regulars twice: one may still be on the way out.
void People(Object& floor, std::string_view place, std::span<const Regular> guests) {
    // The rounds are the outer loop, so guests A and B are added as A, B, A, B.
    for (int time = 0; time < 2; ++time)
        for (const Regular& guest : guests) Seat(floor, guest, place);
    // Night visitors come once each, and only in endless levels. The festive one is marked isNoel,
    // the others isVipEndless.
    if (!GameSetting.isEndlessLv) return;
    for (const std::string_view visitor : kNightVisitors) {
        PlayerController& customer = Seat(floor, {visitor}, place);
        customer.isNoel = visitor == "festive";
        customer.isVipEndless = !customer.isNoel;
    }
}

// Gives three of the four guests at the counter tonight's hat, so that one sees at a glance what kind of evening it is.
// The seat without a hat changes from level to level. A hat differs first of all from the neighbours' hats, then from
// those of guests who walk out past this seat, and then from all others.
void DressForTheSeat(const Door& door, const PlayerController& guest) {
    std::vector<std::pair<float, const Object*>> others;  // each with the number of seats between
    std::size_t hats = 0, without = 0;
    for (const PlayerController* other : door.GetPlayer()) {
        if (other == &guest) continue;
        // A guest leaving this very seat counts 0 + 1.5, and so falls between a neighbour at 1 and
        // a guest two seats away at 2.
        constexpr float kAfterNeighbours = 1.5f;
        const auto apart = static_cast<float>(std::abs(other->place - guest.place));
        const Object& figure = other->animationSpine->object;
        others.emplace_back(apart + (other->IsLeaving() ? kAfterNeighbours : 0), &figure);
        // Guests on their way out matter for the choice of hat, but not for how many hats are at
        // the counter.
        if (!other->IsLeaving()) ++(WearsHatOfTonight(figure) ? hats : without);
    }
    std::ranges::stable_sort(others, {}, &std::pair<float, const Object*>::first);
    std::vector<const Object*> figures;
    figures.reserve(others.size());
    for (const auto& [apart, figure] : others) figures.push_back(figure);
    Object& figure = guest.animationSpine->object;
    const std::size_t seats = door.ListOrders.size();
    // With 4 seats, level 10 leaves seat 2 bare, unless someone else sits there without a hat
    // already. The other seats get one while 4 * hats < 12, so a fourth hat is refused. The
    // remainder needs at least one seat.
    const bool isSeatWithout = guest.place == GameSetting.Num_Levels % static_cast<int>(seats);
    PutOnHatOfTonight(figure, isSeatWithout ? without > 0 : 4 * hats < 3 * seats, figures);
    // StandIn colours the images that the figure has at this moment, so it must follow the hat.
    Scenery::StandIn(Scenery::Light(), figure);
}
}  // namespace

void Shift(Object& canvas, std::string_view place, std::span<const Regular> guests) {
    Drawing::Build("screens/counter", canvas);
    canvas.Add<Hints>();
    canvas.Add<Murmur>();
    Counter(canvas);
    canvas.AddChild("BehindGuests").SetIndex(canvas["Customers"].Index());
    People(canvas["Customers"], place, guests);
    // The door is looked up when a guest comes, not now, so it may join the canvas after this
    // call, but before the first guest.
    ShiftNews::GuestCame.Listen(canvas,
                                [&canvas](PlayerController& guest) { DressForTheSeat(*canvas.Get<Door>(), guest); });
}

const Registration kShift([] {
    Template::Register({"Prefab/Customer", "screens/customer", Customer});
    Template::Register({"Prefab/Cloud", "figures/cloud", [](Object& cloud) { cloud.Add<Figure>("storm"); }});
    Template::Register({"Prefab/gamePlay/Combo", "screens/combo", Cheer});
    Template::Register({"Prefab/gamePlay/Expression", "screens/expression",
                        [](Object& bubble) { bubble.Add<ExpressionsController>(); }});
});
