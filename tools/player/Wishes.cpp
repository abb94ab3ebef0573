/*
 * Gathers one entry for each dish wanted by a waiting guest and sorts them by the share of
 * patience used up, not by plain waiting time: 10 of 20 (0.5) comes before 15 of 60 (0.25).
 */
#include "Wishes.h"

#include <algorithm>

#include "level/GameManage.h"
#include "level/PlayerController.h"

std::vector<int> WishesAtCounter() {
    struct Wish {
        int dish;
        float waited;  // how much of the patience is gone
    };
    std::vector<Wish> wishes;
    for (const Ref<PlayerController>& customer : GameManage::instance->door.Guests()) {
        if (!customer || !customer->Waits()) continue;
        const float waited = customer->waited / static_cast<float>(customer->TimeCus);
        for (const int dish : customer->idFood)
            if (dish != 0) wishes.push_back({dish, waited});
    }
    // Stable, so that one customer's dishes keep their order from idFood.
    std::ranges::stable_sort(wishes, std::greater(), &Wish::waited);
    std::vector<int> codes;
    std::ranges::transform(wishes, std::back_inserter(codes), &Wish::dish);
    return codes;
}
