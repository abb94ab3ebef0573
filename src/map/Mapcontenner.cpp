/*
 * Moves the map from one restaurant's street to another and keeps the bar below in step. A tap on
 * an arrow runs through Step() and ScrollToRestaurant() to Go(), which places the new street
 * beside the old one, slides both and destroys the old. OpenRestaurant() plays the opening of the
 * gate first, where there is one to show, and ends in the same Go(). They share isOnTheWay_: while
 * it is set, ScrollToRestaurant() starts no second trip.
 */
#include "map/Mapcontenner.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "map/Billows.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/MapNews.h"
#include "map/UnlockRestaurant.h"
#include "map/Veil.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr float kWay = 0.55f;      // seconds in which one street pushes the other away
constexpr float kRejoices = 0.8f;  // seconds that the map rejoices over a new restaurant

// Null beyond the first or last restaurant; SetColor() then hides that arrow, and Step() stays
// where it is.
const Restaurant* Neighbour(int by) {
    const int id = ShownRestaurant().id + by;
    return id < GameSupport::BURGER || id > Restaurants.back().id ? nullptr : &RestaurantOf(id);
}

void ShowFirstEvening() {
    const GridMapControl& street = *GridMapControl::instance;
    if (DragSelectLevel* first = street.ButtonOf(street.restaurant.firstLevel)) first->Celebrate("star-1");
}
}  // namespace

Mapcontenner::Mapcontenner() {
    Tie(*btnBefore, [this] { Step(-1); });
    Tie(*btnAfter, [this] { Step(1); });
}

Object& Mapcontenner::ShowStreet(Object& gridMap, const Restaurant& restaurant, float beside) {
    return Template::Find("Prefab/Map/" + std::string(Street::Of(restaurant).name))->Copy(gridMap, {beside, 0});
}

void Mapcontenner::OnCreate() {
    intane = *this;
    SetColor();
}

void Mapcontenner::SetColor() {
    const Restaurant& restaurant = ShownRestaurant();
    const Street& its = Street::Of(restaurant);
    Emblem->Show(its.Emblem());
    Translate::SetTextItem(txtRestaurant.Get(), restaurant.name);
    // Below the restaurant's name stand its stars: those that a closed restaurant asks for, or that were earned in an
    // open one.
    const bool isOpen = Street::IsOpen(restaurant);
    Closed->Show(!isOpen);
    Won->Show(isOpen);
    ToSpend->object.Show(!isOpen);
    if (!isOpen) {
        const GateSign sign = GateSign::Of(restaurant);
        ToSpend->Show(sign.icon);
        txtStars->Show(sign.words);
    } else {
        // Earned stars out of all that can be earned: 10 levels with a kMost of 3 and 12 stars won
        // would give "12/30".
        txtStars->Show(fmt::format("{}/{}", LevelStars::Of(restaurant), restaurant.CountLevels() * LevelStars::kMost));
    }
    btnBefore->Show(Neighbour(-1));
    btnAfter->Show(Neighbour(1));
}

void Mapcontenner::Step(int by) {
    // The sign of the call's x tells which arrow it hangs on. With x above 0, Step(1) follows the
    // cook, while Step(-1) goes to the street before as usual.
    if (Call->IsShown() && (Call->position.x > 0) == (by > 0)) return Follow();
    if (const Restaurant* to = Neighbour(by)) ScrollToRestaurant(to->id);
}

// However many streets lie between, Go() makes it a single push straight to the cook's street.
void Mapcontenner::Follow() { ScrollToRestaurant(RestaurantOfLevel(PlayersWay::Here()).id); }

void Mapcontenner::Visit(const Restaurant& to) {
    if (Street::IsOpen(to)) ScrollToRestaurant(to.id);
    else UnlockRestaurant::ShowUnlockRes(to.id);
}

Task Mapcontenner::ScrollToRestaurant(int id) {
    SoundManager::SoundButtonClick();
    const Restaurant& to = RestaurantOf(id);
    // A tap during another trip is dropped, not kept for later, and the task then ends at once.
    if (&to != &GridMapControl::instance->restaurant && !isOnTheWay_) co_await Go(to);
}

// While clouds gather, the new street's pictures are fetched, a few in each frame; then one street pushes the other out
// of the screen.
Task Mapcontenner::Go(const Restaurant& to, bool isNew) {
    // Set before the first wait, because taps can come in at each co_await.
    isOnTheWay_ = true;
    Object& cover = *object.GetAbove<LoadData>()->buleBg;
    cover.Show();
    // A later restaurant comes in from the right, an earlier one from the left; the old street
    // leaves by the opposite side, at -side. This must be worked out while the instance is still
    // the old street.
    const float side = to.id > GridMapControl::instance->restaurant.id ? Canvas::width : -Canvas::width;
    Object& clouds = Billows::Gather(*GridMap, side / 2, Street::Of(ShownRestaurant()).light);
    for (const int sheet : Pictures::SheetsOf(Drawing::PicturesOf(Street::Of(to).Screen()))) {
        Pictures::Load(sheet);
        co_await NextFrame();
    }
    // From here on ShownRestaurant() is the new one, so the clouds had to take the old street's
    // light before this.
    RunningGame::LookAt(to);
    Object& before = *street;
    street = ShowStreet(*GridMap, to, side);
    const Ref<Veil> veil = isNew ? &Veil::Over(*GridMapControl::instance->house) : nullptr;
    Tween::MoveX(before, -side, kWay).As(Ease::InOutCubic).Real();
    Tween::MoveX(*street, 0, kWay).As(Ease::InOutCubic).Real();
    Billows::GoBy(clouds, Street::Of(to).light, kWay);
    co_await RealSeconds(kWay / 2);
    SetColor();  // names the street that fills most of the screen
    // Both waits add up to 0.6 seconds against 0.55 for the slide, so the streets have come to
    // rest before the old one goes.
    co_await RealSeconds(kWay / 2 + 0.05f);

    // The figure may still belong to the old street. This moves it out, so it has to happen before
    // Destroy().
    object.GetAbove<MapController>()->avatarPosition();
    before.Destroy();
    Scenes::ForgetUnseenPictures();
    if (veil) {
        co_await veil->Lift();
        ShowFirstEvening();
        co_await RealSeconds(kRejoices);
    }
    cover.Hide();
    isOnTheWay_ = false;
    if (isNew) MapNews::restaurantOpens(false);
}

Task Mapcontenner::OpenRestaurant(const Restaurant& next) {
    if (isOnTheWay_) co_await Until([this] { return !isOnTheWay_; });
    MapNews::restaurantOpens(true);
    GridMapControl& shown = *GridMapControl::instance;
    Object& cover = *object.GetAbove<LoadData>()->buleBg;
    cover.Show();
    isOnTheWay_ = true;                // keeps this street on the screen until its gate has opened
    if (&shown.restaurant == &next) {  // the map shows the new restaurant already
        shown.LoadShowLevel();
        SetColor();
        object.GetAbove<MapController>()->avatarPosition();
        Veil::Rejoice(*shown.house);
        ShowFirstEvening();
        co_await RealSeconds(kRejoices);
        cover.Hide();
        isOnTheWay_ = false;
        MapNews::restaurantOpens(false);
        co_return;
    }
    // Compares addresses, so `next` must be the element of Restaurants itself, not a copy. The
    // gate is played only in the street directly before the new one; from elsewhere the map goes
    // there at once.
    if (shown.gate && &shown.restaurant == &next - 1) {
        Object& gate = *shown.gate;
        object.GetAbove<LoadData>()->ScrollTo(gate, 0.7f);
        co_await RealSeconds(0.54f);
        Tween::Scales(gate, {{{0.95f, 1.06f}, 0.14f}, {{1.16f, 0.82f}, 0.12f}}, Clock::Real);  // the gate strains
        // As long as the straining takes, 0.14 + 0.12 seconds, so the gate changes its picture
        // just when it is squeezed flattest.
        co_await RealSeconds(0.26f);
        shown.LoadShowLevel();  // now the gate is drawn open
        Tween::Scales(gate, {{{0.9f, 1.16f}, 0.12f}, {{1.05f, 0.95f}, 0.12f}, {{1, 1}, 0.2f, Ease::OutBack}},
                      Clock::Real);
        gate.AddChild().Add<Particles>(Bursts::kConfetti);
        SoundManager::Sound_Open_Gift();
        co_await RealSeconds(0.6f);
        co_await object.GetAbove<MapController>()->GoThrough(gate);
    }
    // Called directly, as ScrollToRestaurant() would refuse while isOnTheWay_ is set. Go() clears
    // the flag, hides the cover and announces the end, so none of that is done here.
    Go(next, true);
}
