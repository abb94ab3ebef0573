// What comes into the game on the way: from which level on it is there, and which lesson explains it. GameConstan::Has
// and GameConstan::Knows tell whether a player has come so far.
#pragma once

#include <string_view>

#include "core/rules/Boosters.h"

enum class Feature : unsigned char {
    DailyGoals,
    Upgrades,
    Decoration,
    Trophies,
    Wheel,
    CoinJar,
    StarterPack,
    NightShift,
};

struct Opening {
    int level;
    std::string_view lesson;  // the key that is stored once it was told. None: it needs no words

    constexpr Opening(int itsLevel, std::string_view itsLesson = {}) : level(itsLevel), lesson(itsLesson) {}
    constexpr Opening(Booster booster) : Opening(About(booster).level, About(booster).lesson) {}
    constexpr Opening(Feature feature) : Opening(Of(feature)) {}

private:
    static constexpr Opening Of(Feature feature) {
        switch (feature) {
            case Feature::DailyGoals: return {4};
            case Feature::Upgrades: return {5, "TutorialUpgrade"};
            case Feature::Decoration: return {7, "TutorialLevel7"};
            case Feature::Trophies: return {9};  // or with the first one that is won
            case Feature::Wheel: return {3, "TutorialSpinWheel"};
            case Feature::CoinJar: return {16};
            case Feature::StarterPack: return {17};
            case Feature::NightShift: return {16, "KEY_OPEN_ENDLESS"};  // each restaurant's: GameUtils::IsEndlessOpen
        }
        return {0};
    }
};
