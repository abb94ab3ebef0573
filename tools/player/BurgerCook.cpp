/*
 * Decides which thing the cook taps next in the burger kitchen. Best first lets Look copy the
 * state of wishes, plates and pans and give each burger that is wanted a plate, then asks its
 * ideas in order of urgency until one names an object. An idea plans no further than one tap: the
 * next call looks at the kitchen afresh and goes on from there. Pans, stove and clocks share one
 * index.
 */
#include "BurgerCook.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "kitchens/common/CookingClock.h"
#include "kitchens/common/ServeTap.h"
#include "level/GameManage.h"

namespace {
constexpr int kSoda = 8;

// What a tap does to a plate: PanMeat is a patty from the pan.
struct Step {
    DragButton::Function tap;
    int from;
    int to;
};
// The numbers are the states of a plate. Lettuce and tomato can go on in either order, by 3 or by
// 7, and both end in 4; bacon and cheese meet in 6 the same way. No step leads back, which is why
// the search in Taps comes to an end.
constexpr Step kSteps[] = {
    {DragButton::Bun1, 0, 1},   {DragButton::PanMeat, 1, 2}, {DragButton::Lectuce, 2, 3}, {DragButton::Lectuce, 7, 4},
    {DragButton::Tomato, 3, 4}, {DragButton::Tomato, 2, 7},  {DragButton::Bacon, 9, 6},   {DragButton::Bacon, 2, 5},
    {DragButton::Chesse, 2, 9}, {DragButton::Chesse, 5, 6},
};
constexpr int kFree = 0, kBun = 1, kWithPatty = 2;
constexpr int kNoWay = 99;

int StateOf(int dish) {
    // Turns a dish code into the state of its finished plate: dish 5 is state 4, with lettuce and
    // tomato. Other codes give -1, which no step reaches.
    constexpr int states[] = {0, 2, 9, 3, 6, 4};  // by dish codes
    return dish >= 1 && dish <= 5 ? states[dish] : -1;
}

// Taps from one state of a plate to another, and the first of them.
int Taps(int from, int to, const Step** first = nullptr) {
    if (from == to) return 0;
    int best = kNoWay;
    for (const Step& step : kSteps) {
        if (step.from != from) continue;
        // The inner call gets no pointer, so that first isn't overwritten by a later step.
        const int taps = 1 + Taps(step.to, to);
        if (taps >= best) continue;
        best = taps;
        if (first) *first = &step;
    }
    return best;
}

template <class Each>
void ForAll(const Object& top, Each&& each) {
    each(top);
    for (const auto& child : top.Everything()) ForAll(*child, each);
}
}  // namespace

BurgerCook::BurgerCook(const Skill& skill) : Cook(skill), level_(*GameManage::instance) {
    ForAll(Stage::Scene(), [this](const Object& thing) {
        auto* station = thing.Get<DragButton>();
        if (station && station->FoodID < DragButton::FoodOder) trays_[station->FoodID] = &station->object;
    });
    for (const Ref<Object>& pan : level_.Round_Pan) stove_.push_back(pan->Get<DragButton>());
    for (const auto* clocks : {&level_.ClockCokeUp1, &level_.ClockCokeUp2})
        for (const Ref<Object>& clock : *clocks) glasses_.push_back(clock->GetAbove<ServeTap>());
    glasses_.push_back(level_.ClockCoke->GetAbove<ServeTap>());
}

Object* BurgerCook::Best() {
    Look();
    // The order is the priority: a patty close to burning goes before guests, and tips come last.
    // ClearPlate has to follow SavePatty, so that a plate is given up after the gentler ways have
    // failed.
    for (const auto& idea :
         {&BurgerCook::SaveFromBurning, &BurgerCook::Serve, &BurgerCook::Fry, &BurgerCook::Build,
          &BurgerCook::SavePatty, &BurgerCook::ScrapeOut, &BurgerCook::ClearPlate, &BurgerCook::TakeTip})
        if (Object* thing = (this->*idea)()) return thing;
    return nullptr;
}

Object* BurgerCook::Anything() {
    std::vector<Object*> shown;
    for (const auto& [food, tray] : trays_)
        if (tray->IsShown()) shown.push_back(tray);
    return Chance::Pick(shown);
}

void BurgerCook::Look() {
    wishes_ = WishesAtCounter();
    plates_.clear();
    for (int i = 0; i < GameSetting.Dish_Bugger_Num; ++i) {
        Object& plate = *level_.ListDish_Bugger[i];
        plates_.push_back(
            {&plate, level_.SetState_ListDish_Bugger["Bugger" + std::to_string(i)], plate.Get<ServeTap>()->idFood});
    }
    pans_.clear();
    for (int i = 0; i < GameSetting.Round_Pan_Num; ++i) {
        // The other two flags are read just for a pan that is in use, and done is asked before
        // burnt.
        const bool isFree = level_.SetState_Round_Pan["Meat" + std::to_string(i)] == 0;
        pans_.push_back(isFree                     ? Pan::Free
                        : stove_[i]->MeatCompletel ? Pan::Done
                        : stove_[i]->burn          ? Pan::Burnt
                                                   : Pan::Cooking);
    }
    ChoosePlates();
}

// Every burger that is wanted is made where it has come furthest.
void BurgerCook::ChoosePlates() {
    for (Wish& wish : wishes_) {
        int best = kNoWay;
        for (int i = 0; wish.dish != kSoda && i < static_cast<int>(plates_.size()); ++i) {
            // A wish takes the free plate with the fewest taps left, the leftmost if equal. For
            // dish 5 a plate with a patty needs 2 taps and an empty one 4. Earlier wishes choose
            // first, and a plate that can't become the dish is never taken.
            const int steps = plates_[i].isTaken ? kNoWay : Taps(plates_[i].state, StateOf(wish.dish));
            if (steps >= best) continue;
            best = steps;
            wish.place = i;
        }
        if (wish.place >= 0) plates_[wish.place].isTaken = true;
    }
}

Object* BurgerCook::Serve() {
    for (const Wish& wish : wishes_) {
        if (wish.dish == kSoda) {
            if (Object* glass = FullGlass()) return glass;
            continue;
        }
        // Any plate with the right dish will do, not just the one chosen for this wish.
        const auto ready = std::ranges::find(plates_, wish.dish, &Plate::dish);
        if (ready != plates_.end()) return ready->object;
    }
    return nullptr;
}

Object* BurgerCook::Fry() {
    const auto lacksPatty = [this](const Wish& wish) {
        return wish.dish != kSoda && (wish.place < 0 || plates_[wish.place].state < kWithPatty);
    };
    const auto wanted = std::ranges::count_if(wishes_, lacksPatty);
    // Patties in the pans count against those still lacking: if two burgers lack one and one is
    // cooking, another is fried. Burnt ones don't count.
    const bool isEnough = Count(Pan::Cooking) + Count(Pan::Done) >= wanted;
    return isEnough || Count(Pan::Free) == 0 ? nullptr : trays_[DragButton::Meat];
}

Object* BurgerCook::Build() {
    for (const Wish& wish : wishes_) {
        if (wish.place < 0) continue;
        const int state = plates_[wish.place].state;
        const Step* next = nullptr;
        if (Taps(state, StateOf(wish.dish), &next) == 0) continue;
        // An ingredient lands on the first plate that takes it. If that is another burger, it has to leave first.
        const auto lands = std::ranges::find_if(plates_, [next](const Plate& plate) {
            return std::ranges::any_of(
                kSteps, [&](const Step& step) { return step.tap == next->tap && step.from == plate.state; });
        });
        // If tomato is due on a plate in state 3 but an earlier plate in state 2 would catch it,
        // this wish is skipped for now. An equal state does no harm, as either plate then becomes
        // the same.
        if (lands->state != state) continue;
        if (Object* thing = next->tap == DragButton::PanMeat ? PanThatIs(Pan::Done) : trays_[next->tap]) return thing;
    }
    return nullptr;
}

Object* BurgerCook::SavePatty() {
    if (Count(Pan::Done) == 0) return nullptr;
    if (std::ranges::count(plates_, kBun, &Plate::state)) return PanThatIs(Pan::Done);
    // The bun comes first; once it lies there, a later call puts the patty on it.
    return std::ranges::count(plates_, kFree, &Plate::state) ? trays_[DragButton::Bun1] : nullptr;
}

Object* BurgerCook::SaveFromBurning() {
    // Acts when a done patty's clock has passed three quarters of the burning time: with 8
    // seconds, after 6.
    const float late = 0.75f * GameConstan.TimeBurnItemBurger;
    for (std::size_t pan = 0; pan < pans_.size(); ++pan)
        if (pans_[pan] == Pan::Done && SecondsOnFire(pan) > late) return SavePatty();
    return nullptr;
}

Object* BurgerCook::ScrapeOut() { return MayBin() ? PanThatIs(Pan::Burnt) : nullptr; }

// Somebody wants a burger, or a patty will burn, and there is no plate for it.
Object* BurgerCook::ClearPlate() {
    const bool isFull = Count(Pan::Done) > 0 || std::ranges::any_of(wishes_, [](const Wish& wish) {
                            return wish.dish != kSoda && wish.place < 0;
                        });
    if (!isFull || !MayBin()) return nullptr;
    // Gives up a plate with a finished dish that no wish has claimed. Half-built ones without a
    // dish code stay.
    const auto useless =
        std::ranges::find_if(plates_, [](const Plate& plate) { return !plate.isTaken && plate.dish != 0; });
    return useless == plates_.end() ? nullptr : TwiceOn(*useless->object);
}

Object* BurgerCook::TakeTip() {
    for (const Ref<Object>& coins : level_.coins)
        if (coins->IsShown()) return coins.Get();
    return nullptr;
}

Object* BurgerCook::FullGlass() const {
    for (const ServeTap* glass : glasses_)
        if (glass->idFood != 0 && glass->object.IsActive()) return &glass->object;
    return nullptr;
}

Object* BurgerCook::PanThatIs(Pan state) const {
    Object* longest = nullptr;
    // Starts below zero, so that a pan whose clock stands at 0 can be found too.
    float most = -1;
    for (std::size_t pan = 0; pan < pans_.size(); ++pan) {
        if (pans_[pan] != state || SecondsOnFire(pan) <= most) continue;
        most = SecondsOnFire(pan);
        longest = &stove_[pan]->object;
    }
    return longest;
}

float BurgerCook::SecondsOnFire(std::size_t pan) const {
    return level_.Clock_Round[pan]->Get<CookingClock>()->_timeCook;
}

int BurgerCook::Count(Pan state) const { return static_cast<int>(std::ranges::count(pans_, state)); }

bool BurgerCook::MayBin() const { return !GoalTypes::Of(GameSetting.isFinish)->Has(GameSupport::NO_TRASH); }
