// What the booster shop sells.
#pragma once

enum class KindBoost {
    BoostTimer,
    BoostCustomer,
    Boost1,  // no burning
    Boost2,  // double coins
    Boost3,  // fast cooking
    BoostHeart,
    BoostIce,        // time stands still
    BoostCake,       // lollipops
    BoostServeFast,  // everything is served at once
    TicketEndless,
    None
};
