// The features of the game, such as the wheel: the level that brings each of them, and the key that is stored once the
// cook has explained it. Boosters have both in their own rows, and kitchens teach their food themselves.
//
//     GameConstan::Has(Feature::Wheel)      the player is far enough
//     GameConstan::Knows(Feature::Wheel)    and has had it explained
#pragma once

#include <string_view>
#include <vector>

#include "core/rules/Boosters.h"
#include "core/rules/Restaurants.h"

enum class Feature : unsigned char {
    // What there is to do.
    DailyGoals,
    Upgrades,
    Decoration,
    Trophies,
    Wheel,
    CoinJar,
    StarterPack,
    NightShift,

    // What is only explained, on the screen of the level that brings it.
    CoinGoal,
    GuestGoal,
    Clock,
    GuestsAndClock,
    HotLevel,
    LastEvening,
    // What is only explained, on the map.
    NextLevel,
    ToUpgrades,
    Login,
    RatingGift,
    RateLater,
    MoreStars,
    MissingStar,
    NextRestaurant,
    NextStreet,
    LostHeart,
    Consolation,
    HappyTeam,
    // What is only explained, in the first visits to the shop of upgrades and to the decoration.
    Pans,
    FirstPiece,

    Count
};

struct Opening {
    static constexpr int kNever = 1000;

    int level;                // the level that brings the feature. 0: the level doesn't matter
    std::string_view lesson;  // the key that is stored once the feature was explained. None: it needs no words
    int skippedFrom;          // a player who may play this level, perhaps on another device, needs the lesson no more

    constexpr Opening(int itsLevel, std::string_view itsLesson = {})
        : Opening(itsLevel, itsLesson, itsLevel == 0 ? kNever : itsLevel + 1) {}
    constexpr Opening(int itsLevel, std::string_view itsLesson, int isSkippedFrom)
        : level(itsLevel), lesson(itsLesson), skippedFrom(isSkippedFrom) {}
    constexpr Opening(Booster booster) : Opening(About(booster).level, About(booster).lesson) {}
    constexpr Opening(Feature feature) : Opening(Of(feature)) {}
    constexpr Opening(const Restaurant& restaurant) : Opening(restaurant.firstLevel, restaurant.firstDay) {}
    constexpr Opening(std::string_view itsLesson) : Opening(0, itsLesson) {}  // for lessons that wait for an event

    static std::vector<Opening> Lessons();  // every lesson, also those in which a booster is used

private:
    // clang-format off
    static constexpr Opening Of(Feature feature) {
        switch (feature) {
            case Feature::DailyGoals:     return {4};
            case Feature::Upgrades:       return {5, "TutorialUpgrade"};
            case Feature::Decoration:     return {7, "TutorialLevel7"};
            case Feature::Trophies:       return {9};  // or with the first one that is won
            case Feature::Wheel:          return {3, "TutorialSpinWheel", 3};
            case Feature::CoinJar:        return {16};
            case Feature::StarterPack:    return {17};
            case Feature::NightShift:     return {16, "KEY_OPEN_ENDLESS", kNever};  // see SupportEndless

            case Feature::CoinGoal:       return {3, "TutorialLevel3"};
            case Feature::GuestGoal:      return {4, "TutorialLevel4"};
            case Feature::Clock:          return {7, "TutorialLevel7Time"};
            case Feature::GuestsAndClock: return {10, "TutorialLevel10"};
            case Feature::HotLevel:       return {14, "TutorialLevel14"};
            case Feature::LastEvening:    return {Restaurants.front().lastLevel, "TutorialLevel15"};

            case Feature::NextLevel:      return {2, "TutorialMap1"};
            case Feature::ToUpgrades:     return {5, "TutorialMap2"};
            case Feature::Login:          return {11, "TutorialConnectFB", 11};
            case Feature::RatingGift:     return {14, "TutorialLevel13"};
            case Feature::RateLater:      return {0, "TutorialRating"};
            case Feature::MoreStars:      return {0, "TutorialEnterStar1"};
            case Feature::MissingStar:    return {0, "TutorialEnterStar2"};
            case Feature::NextRestaurant: return {0, "TutorialOpenRestaurant"};
            case Feature::NextStreet:     return {0, "TutorialStreets"};
            case Feature::LostHeart:      return {0, "TutorialSubHeart"};
            case Feature::Consolation:    return {0, "TutorialLost"};
            case Feature::HappyTeam:      return {0, "TUTORIAL_DAILY_HAPPINESS"};

            case Feature::Pans:           return {0, "TutorialUpgrade1"};
            case Feature::FirstPiece:     return {7, "TutorialDecorate"};
            case Feature::Count:          break;
        }
        return {0};
    }
    // clang-format on
};
