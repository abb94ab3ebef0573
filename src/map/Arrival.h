// Everything that may come up when the player arrives on the map, in its order. One thing comes after the other, each
// when the one before has closed.
#pragma once

enum class Arrival : unsigned char {
    AllLevelsWon,
    Migration,
    FirstVisit,
    ParkedGoods,
    Promotion,
    NightShiftAgain,
    Calendar,
    EndlessLesson,
    InterruptedRun,
    SomethingNew,
    WeekendQuest,
    LoginOffer,
    Truck,
    Lesson,
    Wheel,
    LoginReward,
    GoalReached,
    StoreLesson,
    StarterPack,
};

// Whether this one thing is enough for a visit: the map leads on after it, and the rest waits for the next visit.
constexpr bool IsEnough(Arrival turn) {
    using enum Arrival;
    switch (turn) {
        case AllLevelsWon:
        case Calendar:
        case SomethingNew:
        case LoginOffer:
        case Truck:
        case Lesson:
        case Wheel:
        case GoalReached:
        case StoreLesson:
        case StarterPack: return true;
        case Migration:
        case FirstVisit:
        case ParkedGoods:
        case Promotion:
        case NightShiftAgain:
        case EndlessLesson:
        case InterruptedRun:
        case WeekendQuest:
        case LoginReward: break;
    }
    return false;
}
