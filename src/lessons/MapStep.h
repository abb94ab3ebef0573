// The lessons of the map by their numbers, which are also those of their words.
#pragma once

#include <span>

// Declared only, which is enough for a span in a return type. Whoever walks through the rows needs
// the full type.
struct LessonStep;

struct MapStep {
    static std::span<const LessonStep> All();  // their rows

    // Unscoped, so that a step turns into an int by itself; the struct keeps the names apart. The
    // values count up from 0, and the words go by them: a step put in the middle would shift all
    // later ones.
    enum : unsigned char {
        LostHeart,
        NextLevel,
        ToUpgrades,
        StarsForTheGate,
        RatingGift,
        Rate,
        Truck,
        Lollipops,
        Consolation,
        Wheel,
        CoinGoal,
        GuestGoal,
        TakeDoubleCoins,
        DoubleCoinsTaken,
        ToDecoration,
        TakeWonderPan,
        WonderPanTaken,
        HotLevel,
        TakeFastCooking,
        FastCookingTaken,
        MoreStars,
        BackToLevelOne,
        ToNextRestaurant,
        OpenRestaurant,
        LastEvening,
        PlayDoubleCoins,
        SecondStar,
        PlayForSecondStar,
        MissingStar,
        MissingStarShown,
        PlayForMissingStar,
        NextStreet,
        ToAllRestaurants,
        AllRestaurants,
        PlayWonderPan,
        PlayFastCooking,
        HappyTeam,
        RateLater,
        Clock,
        GuestsAndClock,
        NightHouse,
        NightGate,
        NightPlay,
        // One more than the last step, so 43 for now. It has no row; new steps go before it.
        AfterTheLast,
    };
};
