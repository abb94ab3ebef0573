/*
 * Plays through a restaurant's shop with a purse that evenings fill and wares empty; Enter has to
 * come first, as it sets wares, steps and purse for Shop.
 */
#include "Shopper.h"

#include <algorithm>
#include <tuple>

void Shopper::Enter(std::vector<Ware> wares, int level) {
    wares_ = std::move(wares);
    // False sorts before true, so lessons come first, then the cheaper ware, then the lower
    // advice.
    std::ranges::sort(wares_, {}, [](const Ware& ware) {
        const bool isLesson = ware.advice == 1;
        return std::tuple(!isLesson, ware.coins, ware.advice);
    });
    steps_.clear();
    const auto first = std::ranges::find_if(wares_, [level](const Ware& ware) { return ware.opens <= level; });
    coins_ = first == wares_.end() ? 0 : 2 * first->coins;
    Shop(level, 0);
}

bool Shopper::Shop(int nextLevel, int earns) {
    // Whole coins only: 90 earned become 450 / 4 = 112.
    coins_ += earns * 5 / 4;  // as journeys find it: with gifts and bonuses, less what decoration takes
    const auto bought = std::erase_if(wares_, [&](const Ware& ware) {
        if (ware.opens > nextLevel || ware.coins > coins_) return false;
        coins_ -= ware.coins;
        // A lower step bought later must not undo a higher one.
        steps_[ware.product] = std::max(StepOf(ware.product), ware.step);
        return true;
    });
    return bought > 0;
}

const Shopper::Ware* Shopper::Cheapest(int nextLevel) const {
    const Ware* cheapest = nullptr;
    for (const Ware& ware : wares_) {
        if (ware.opens <= nextLevel && (!cheapest || ware.coins < cheapest->coins)) cheapest = &ware;
    }
    return cheapest;
}
