/*
 * Sets up one restaurant's kitchen from its plan and answers what its stations and guests ask
 * about food. Foods are sets of bits, so most questions here are masks: what an evening uses,
 * where food may go, which dish it makes. OnCreate dresses the room and adds places, trays and the
 * order composer, and OnStart adds what an evening with guests needs. Stations then go through
 * PlaceFor, CodeOf and Teach, and guests through CreateOrder, PriceOder and CountServed.
 */
#include "kitchens/common/Kitchen.h"

#include <algorithm>
#include <bit>

#include "core/state/GameSetting.h"
#include "engine/stage/Template.h"
#include "engine/store/Log.h"
#include "events/goals/CountDeeds.h"
#include "kitchens/common/Bin.h"
#include "kitchens/common/CoveredStation.h"
#include "kitchens/common/Glass.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/NextInLine.h"
#include "kitchens/common/OrderComposer.h"
#include "kitchens/common/Pan.h"
#include "kitchens/common/Plate.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/Tray.h"
#include "numbers/KnownFoods.h"

namespace {
// The restaurant's menu without the dishes that this kitchen can't make.
Menu WhatIsMadeIn(const KitchenPlan& plan) {
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    Menu menu = Menu::Read(restaurant);
    // A dish that can't be finished here would leave its guest waiting, so it is dropped and each
    // ingredient it lacks is logged.
    std::erase_if(menu.dishes, [&](const Dish& dish) {
        const Foods lacks = plan.Lacks(dish.madeOf);
        for (const KitchenItem& item : KitchenItems(restaurant))
            if (lacks & Product(item.product))
                Log::Error("{}.txt has a dish {} with {}, which no tray or machine of the kitchen's plan puts on it",
                           restaurant.place, dish.code, item.key);
        return lacks != 0;
    });
    return menu;
}
}  // namespace

// The menu is made from the member plan, so plan has to be declared before menu in the class.
Kitchen::Kitchen(const KitchenPlan& itsPlan)
    : plan(itsPlan), menu(WhatIsMadeIn(plan)), look(plan, object), numbers(RestaurantOf(plan.restaurant)) {}

void Kitchen::OnCreate() {
    instance = *this;
    // While the player decorates, the kitchen shows every station it has by now, and not only what one evening needs.
    const Foods tonight = menu.OpenFoods();
    // Without a record of known foods, the decorated kitchen shows what tonight needs.
    const Foods used =
        GameSetting.isDecorate ? KnownFoods::In(RestaurantOf(plan.restaurant)).value_or(tonight) : tonight;
    look.Dress(used);
    for (const Station& station : look.Stations(used))
        if (!station.IsOpen()) CoveredStation::Lay(object["Covers"], menu, station);
    RecycleBin = object["Bin"];
    bin = RecycleBin->Add<Bin>();
    // Places that none of the used foods reach aren't built, so Places may have nothing for such a
    // row.
    for (const PlaceRow& row : plan.rows)
        if (used & plan.Reaching(row.name)) Furnish(row);
    for (const TrayRow& row : plan.trays)
        if (used & plan.Needing(row)) trays.emplace_back(object[row.object].Add<Tray>(*this, row));
    // Runs after places and trays exist, so that it can work with them. It may also set a composer
    // of its own, and the usual one is added only if it didn't.
    if (plan.furnish) plan.furnish(*this);
    if (!composer) composer = object.Add<OrderComposer>(*this);
}

void Kitchen::Furnish(const PlaceRow& row) {
    // A row's own maker goes before the usual one for its kind, and a kind that is neither plates
    // nor glasses gets pans.
    const auto usual = row.kind == PlaceRow::Plates    ? Own<Plate>
                       : row.kind == PlaceRow::Glasses ? Own<Glass>
                                                       : Own<Pan>;
    for (Object* place : look.Owned(row))
        places_[row.name].emplace_back((row.own ? row.own : usual)(*place, *this, row));
    if (row.kind == PlaceRow::Glasses) object[row.object].Add<MachineCoke>(*this, row);
}

// Adds the helpers of an evening, and its lessons.
void Kitchen::OnStart() {
    if (!GameSetting.hasGuests) return;
    object.Add<NextInLine>(*this);
    if (!GameSetting.hasLessons) return;
    // The task is kept in a member because it goes on over several waits.
    unveiling_ = Unveil();
    if (!plan.lessons) return;
    Template("Tutorial", "screens/lesson", plan.lessons).Copy(*object.Child("Panel")).name = "Tutorial";
}

// A station that opens for the first time is uncovered before the player's eyes: beside the goal, or before the cook
// says more.
Task Kitchen::Unveil() {
    constexpr float kDoorsAreOpen = 0.3f, kGoalHangsStill = 0.8f, kSeen = 0.9f;
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    const Foods tonight = menu.OpenFoods();
    // On the first evening nothing is on record, so tonight's foods count as known and nothing is
    // unveiled.
    const Foods known = KnownFoods::In(restaurant).value_or(tonight);
    // With known foods 0011 and tonight 0110, the new one is 0100. The room is first covered as
    // for 0010, then as for 0110, and 0111 is remembered.
    const bool isNew = (tonight & ~known) != 0;
    if (isNew) look.Cover(tonight & known);
    // Remembered before the first wait, so an evening that is left early doesn't unveil the same
    // station again. The old record has been read by then.
    KnownFoods::Remember(restaurant, known | tonight);
    if (!isNew) co_return;
    co_await Seconds(kDoorsAreOpen);
    // With a lesson running there is no goal to wait for.
    if (!Lesson()) co_await Seconds(kGoalHangsStill);
    look.Cover(tonight);
    co_await Seconds(kSeen);
}

std::vector<Place*> Kitchen::AllPlaces() const {
    std::vector<Place*> all;
    for (const auto& [name, row] : places_)
        for (const Ref<Place>& place : row) all.push_back(place.Get());
    return all;
}

// Sushi for a guest who wants it plain isn't put on a plate with wasabi.
Place* Kitchen::PlaceFor(Foods food, RowName row) {
    // The first place that would take the food, kept in case no place leads to a dish that a guest
    // wants. It stays null if none takes it.
    Place* first = nullptr;
    for (const Ref<Place>& place : Places(row)) {
        if (!place->Welcomes(food)) continue;
        if (IsAwaited(place->Holds() | food)) return place.Get();
        if (!first) first = place.Get();
    }
    return first;
}

bool Kitchen::IsAwaited(Foods foods) const {
    // The dish may still lack something: what lies there only has to be part of a dish that
    // somebody wants.
    return std::ranges::any_of(menu.dishes, [begun = Eaten(foods)](const Dish& dish) {
        return HasAll(dish.madeOf, begun) && Serving::WhoWants(dish.code);
    });
}

Foods Kitchen::Eaten(Foods foods) const {
    Foods eaten = 0;
    // Keeps only foods that have a price, so that anything else on a plate doesn't spoil the match
    // with a dish.
    for (const auto& [ingredient, price] : numbers.prices) eaten |= foods & ingredient;
    return eaten;
}

int Kitchen::CodeOf(Foods foods) const {
    if (const Dish* dish = menu.MadeOf(Eaten(foods))) return dish->code;
    // Counts the foods as they lie there, priced or not. A single one that is no dish gives 0, as
    // does an empty place, and two or more that match nothing give kOnNoMenu.
    return std::popcount(foods) > 1 ? kOnNoMenu : 0;
}

int Kitchen::PriceOf(const Dish& dish) const {
    return numbers.PriceOf(dish.madeOf) * (GameSetting.atWork[Booster::DoubleCoins] ? 2 : 1);
}

void Kitchen::CountServed(const Dish& dish) const {
    if (dish.madeOf & ToppingsIn(RestaurantOf(plan.restaurant))) Deeds::Count(Deed::ServeTopping);
    // Only the first matching entry counts, so one dish adds to one such deed at most, besides the
    // topping.
    const auto counted = std::ranges::find_if(Deeds::All, [&](const Counted& one) {
        return one.kitchen == plan.restaurant && one.courses.find(dish.course) != std::string_view::npos;
    });
    if (counted != Deeds::All.end()) Deeds::Count(counted->deed);
}

KitchenTeacher* Kitchen::Lesson() const {
    // Null if there is no lesson, if it is of another kind, or if it has stopped teaching.
    auto* lesson = dynamic_cast<KitchenTeacher*>(lesson_.Get());
    return lesson && lesson->IsTeaching() ? lesson : nullptr;
}

void Kitchen::Teach(int step) const {
    // Stations may report their steps at any time: without a lesson, or with kNoStep, nothing
    // happens.
    if (KitchenTeacher* lesson = Lesson(); lesson && step != kNoStep) lesson->SetStep(step);
}

int Kitchen::RandomKind() { return composer->RandomKind(); }

Object& Kitchen::CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) {
    return composer->CreateOrder(kind, anchor, idFood);
}

int Kitchen::PriceOder(const std::array<int, 3>& idFood) const {
    int coins = 0;
    // A code that isn't on the menu adds nothing, and a dish ordered twice is paid twice.
    for (const int code : idFood)
        if (const Dish* dish = menu.Find(code)) coins += PriceOf(*dish);
    return coins;
}

void Kitchen::CountServed(const std::array<int, 3>& idFood) const {
    for (const int code : idFood)
        if (const Dish* dish = menu.Find(code)) CountServed(*dish);
}

// Starts what a booster does at once. Its later effects ask GameSetting.atWork.
void Kitchen::BeginBooster(Booster booster, bool isUsedFromPause) {
    // Each place decides for itself what the booster means to it, and learns whether it was used
    // from the pause.
    for (Place* place : AllPlaces()) place->BeginBooster(booster, isUsedFromPause);
    if (booster == Booster::NoBurning && !isUsedFromPause) SoundManager::Play("upgrade_star");
}
