#include "Recipes.h"

#include <algorithm>
#include <bit>

#include "engine/store/Chance.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/Tray.h"

namespace {
constexpr float kRed = 5;  // seconds before something burns: the eye is drawn to it

bool Cooks(const PlaceRow& row) { return row.kind != PlaceRow::Plates; }
bool IsReady(const Place& place) { return place.Holds() != 0 && !place.IsBusy() && !place.IsBurnt(); }

// The glasses share their machine's box.
Object* TargetOf(const Place& place) {
    return place.row.kind == PlaceRow::Glasses ? place.object.Parent()->Parent() : &place.object;
}
}  // namespace

Recipes::Tap Recipes::Best(const std::vector<int>& wanted, bool mayBin) {
    mayBin_ = mayBin;
    jobs_.clear();
    crowded_.clear();
    inTheWay_.clear();
    for (const int code : wanted) {
        const Dish* dish = kitchen_.menu.Find(code);
        for (const PlaceRow& row : kitchen_.plan.rows) {
            if (!dish || row.to != RowName::None || !HasAll(kitchen_.plan.Reaching(row.name), dish->madeOf)) continue;
            // Where plates come from a stack, the dish needs one.
            const Foods plate = row.product & kitchen_.plan.Reaching(row.name) & ~dish->madeOf;
            if (row.kind != PlaceRow::Glasses)
                Plan(row, dish->madeOf | (row.name == RowName::Side ? 0 : plate), nullptr);
        }
    }
    if (!mayBin_) FinishSlips();

    const std::vector<Place*> all = kitchen_.AllPlaces();
    for (Place* pan : all)
        if (pan->BurnsIn() < kRed)
            if (Object* thing = Rescue(*pan)) return {thing};
    if (Object* thing = Serve(wanted)) return {thing};
    // What takes time is begun first.
    for (const bool cooks : {true, false})
        for (const Job& job : jobs_)
            if (cooks == (Cooks(job.place->row) && job.place->Holds() == 0))
                if (Object* thing = Advance(job)) return {thing};
    return Tidy();
}

// Everything is made where it has come furthest; what it needs from the rows before is begun at once.
void Recipes::Plan(const PlaceRow& row, Foods goal, Place* next) {
    const std::vector<Foods> portions = Portions(row, goal);
    Place* best = nullptr;
    for (const Ref<Place>& place : kitchen_.Places(row.name)) {
        if (IsTaken(*place, next) || place->IsBurnt() || !Leads(*place, place->Holds(), goal, portions)) continue;
        const auto rank = [](const Place& one) {
            return std::tuple(std::popcount(one.Holds()), !one.IsBusy(), -one.BurnsIn());
        };
        if (!best || rank(*place) > rank(*best)) best = place.Get();
    }
    std::erase_if(jobs_, [best](const Job& job) { return job.place == best; });
    if (best) jobs_.push_back({best, goal, next});
    else crowded_.push_back(row.name);

    for (const PlaceRow& before : kitchen_.plan.rows) {
        const Foods part = before.to == row.name ? goal & kitchen_.plan.Reaching(before.name) : 0;
        const bool isMissing = part != 0 && (!best || !(best->Holds() & part));
        if (isMissing && (best || !before.fillsAll)) Plan(before, part, best);
    }
}

// What was begun by mistake, and can't be thrown away, leaves the bench as some dish or other.
void Recipes::FinishSlips() {
    for (const Ref<Place>& bench : kitchen_.Places(RowName::Bench))
        for (const Dish& dish : kitchen_.menu.dishes)
            if (bench->Holds() != 0 && !bench->MayPassOn() && !JobOf(bench.Get()) && dish.IsOpen() &&
                HasAll(dish.madeOf, bench->Holds()) && bench->StaysWanted(dish.madeOf))
                Plan(bench->row, dish.madeOf & kitchen_.plan.Reaching(bench->row.name), nullptr);
}

std::vector<Foods> Recipes::Portions(const PlaceRow& row, Foods goal) const {
    std::vector<Foods> portions{row.makes & goal};
    for (const Ref<Tray>& tray : kitchen_.trays)
        if (tray->row.to == row.name) portions.push_back(tray->row.food & goal);
    for (const PlaceRow& before : kitchen_.plan.rows)
        if (before.to == row.name) portions.push_back(goal & kitchen_.plan.Reaching(before.name));
    std::erase(portions, 0);
    return portions;
}

bool Recipes::Leads(const Place& place, Foods held, Foods goal, const std::vector<Foods>& portions) const {
    if (held == goal) return true;
    if (!HasAll(goal, held)) return false;
    return std::ranges::any_of(portions, [&](Foods food) {
        return !(held & food) && place.WouldTake(held, food) && Leads(place, held | food, goal, portions);
    });
}

// What was begun for a dish without a place gives way to one that has a place: else the only bench stays full.
bool Recipes::IsTaken(const Place& place, const Place* next) const {
    const Job* job = JobOf(&place);
    return job && (job->next || !next);
}

const Recipes::Job* Recipes::JobOf(const Place* place) const {
    const auto job = std::ranges::find(jobs_, place, &Job::place);
    return job == jobs_.end() ? nullptr : &*job;
}

// Food goes to the first place that takes it. If that is another dish, it has to leave first.
bool Recipes::Lands(const Job& job, Foods food) {
    const Place& place = *job.place;
    if (!place.Welcomes(food) || !Leads(place, place.Holds() | food, job.goal, Portions(place.row, job.goal)))
        return false;
    Place* first = kitchen_.PlaceFor(food, place.row.name);
    if (first->Holds() == place.Holds()) return true;
    if (JobOf(first)) return false;
    inTheWay_.push_back(first);
    return !mayBin_ || first->idFood() == 0 || !first->row.mayBeBinned;
}

// What is put on an empty plate may end up under another dish: where nothing may be thrown away, it waits for its own.
bool Recipes::IsTooEarly(const Place& place, Foods missing) const {
    if (mayBin_ || place.row.to != RowName::None) return false;
    return std::ranges::any_of(kitchen_.plan.rows, [&](const PlaceRow& before) {
        const Foods part = missing & kitchen_.plan.Reaching(before.name);
        return before.to == place.row.name && part != 0 && place.Takes(part);
    });
}

Object* Recipes::Advance(const Job& job) {
    Place& place = *job.place;
    const Foods missing = job.goal & ~place.Holds();
    if (missing == 0 || place.IsBusy()) return nullptr;
    if (place.row.makes & missing) return &place.object;
    for (const Job& before : jobs_)
        if (before.next == &place && before.place->Holds() == before.goal && IsReady(*before.place) &&
            before.place->MayPassOn() && Lands(job, before.goal))
            return &before.place->object;
    if (IsTooEarly(place, missing)) return nullptr;
    for (const Ref<Tray>& tray : kitchen_.trays)
        if (tray->row.to == place.row.name && (tray->row.food & missing) && Lands(job, tray->row.food))
            return &tray->object;
    return nullptr;
}

Object* Recipes::Serve(const std::vector<int>& wanted) const {
    const std::vector<Place*> all = kitchen_.AllPlaces();
    for (const int code : wanted)
        for (const Place* place : all)
            if (place->idFood() == code) return TargetOf(*place);
    return nullptr;
}

// Finished food keeps on a plate, even if nobody wants it just now.
Object* Recipes::Rescue(Place& pan) {
    if (pan.row.fillsAll || kitchen_.PlaceFor(pan.Holds(), pan.row.to)) return &pan.object;
    for (const Ref<Tray>& tray : kitchen_.trays) {
        const Place* plate = tray->row.to == pan.row.to ? kitchen_.PlaceFor(tray->row.food, pan.row.to) : nullptr;
        if (plate && plate->WouldTake(plate->Holds() | tray->row.food, pan.Holds())) return &tray->object;
    }
    crowded_.push_back(pan.row.to);
    return nullptr;
}

Recipes::Tap Recipes::Tidy() {
    const std::vector<Place*> all = kitchen_.AllPlaces();
    const auto isCrowded = [this](const Place& place) { return std::ranges::count(crowded_, place.row.name) > 0; };
    for (Place* place : all) {
        // What is finished on a bench makes way for the next, even if it lands on another plate than was meant.
        const Job* job = JobOf(place);
        const bool isAtWork = job && (place->row.name != RowName::Bench || place->Holds() != job->goal);
        if (place->row.to == RowName::None || !IsReady(*place) || isAtWork) continue;
        const bool mustGo = place->row.kind == PlaceRow::Pans || isCrowded(*place);
        if (Object* thing = mustGo && place->MayPassOn() ? Rescue(*place) : nullptr) return {thing};
    }
    if (!mayBin_) return {};
    for (Place* place : all)
        if (place->IsBurnt()) return {&place->object};
    for (Place* place : all) {
        const bool isUseless = !JobOf(place) && IsReady(*place) && place->MayBeBinned();
        if (isUseless && (isCrowded(*place) || std::ranges::count(inTheWay_, place))) return {&place->object, true};
    }
    return {};
}

Object* Recipes::Anything() const { return &Chance::Pick(kitchen_.trays)->object; }
