/*
 * Reads a journey's diary and turns whatever looks wrong into sentences; an empty list means that
 * nothing was found. One check holds each deed against the level by which it is due, the other
 * holds the records of each restaurant and of the whole journey against the bounds below.
 */
#include "Fairness.h"

#include <fmt/format.h>

#include "Diary.h"
#include "core/wallet/LevelStars.h"

namespace {
constexpr int kMostTries = 6;
constexpr int kLongestDrought = 3;
constexpr int kMostCoins = 35000;                             // two or three of the dearest upgrades
constexpr int kStarsForFun = 30;                              // that may be left when there is nothing left to buy
constexpr int kMostGems = 600;                                // three tickets
constexpr int kMostDaysWithoutNight = 7, kDaysForANight = 4;  // ever, and on average
constexpr int kMostDaysWithoutChest = 14;
constexpr int kHardLevelsForOneUnhelped = 10;
constexpr int kStepsMayMiss = 2;  // when the last star is won

// The level by which every player should have done this. If one hasn't, that is no chance any more.
int DueAt(Diary::Deed deed) {
    switch (deed) {
        case Diary::Upgrade:
        case Diary::Decoration:
        case Diary::Achievement:
        case Diary::Calendar:
        case Diary::Wheel:
        case Diary::Happiness: return 15;
        case Diary::Killed:
        case Diary::DailyGoal:
        case Diary::BoosterUsed:
        case Diary::ChestOfWeek:
        case Diary::Night: return 70;
        case Diary::Loss:
        case Diary::WaitForHeart:
        case Diary::BoosterBought:
        case Diary::Lollipop: return Restaurants.back().lastLevel;
        default: return Restaurants.back().lastLevel + 1;  // one can do without
    }
}
}  // namespace

std::vector<std::string> NeverDone(const Diary& diary) {
    std::vector<std::string> missing;
    // A deed falls due with the level itself: without any upgrade, level 14 passes and level 15 is
    // a fault.
    for (int i = 0; i < Diary::kDeeds; ++i)
        if (const auto deed = static_cast<Diary::Deed>(i); diary.deeds[deed] == 0 && diary.level >= DueAt(deed))
            missing.push_back(fmt::format("No {} on the whole way", Diary::NameOf(deed)));
    return missing;
}

std::vector<std::string> Unfairnesses(const Diary& diary) {
    std::vector<std::string> faults;
    // The bound itself still passes: six tries are fine, seven are reported, with the level that
    // the record names.
    const auto limit = [&faults](const Diary::Record& record, int most, const char* what) {
        if (record.most > most)
            faults.push_back(fmt::format("Level {}: {} {}, more than {}", record.level, record.most, what, most));
    };
    for (const Restaurant& restaurant : Restaurants) {
        const Diary::Page& page = diary.Of(restaurant);
        limit(page.triesNeeded, kMostTries, "tries");
        limit(page.drought, kLongestDrought, "wins in a row with nothing to buy");
        limit(page.coins, kMostCoins, "coins at hand");
        limit(page.gems, kMostGems, "gems at hand");

        // With 40 levels and so 120 stars, the bound is 60 in the first restaurant and 80 in
        // another. Being sold out at just that many is still too early; 0 means that it never
        // happened.
        const int levels = restaurant.lastLevel - restaurant.firstLevel + 1;
        // Players who come back to the diner bring the takings of dearer places along.
        const int earliest = restaurant.firstLevel == 1 ? 3 * levels / 2 : 2 * levels;
        if (page.soldOutAt != 0 && page.soldOutAt <= earliest)
            faults.push_back(fmt::format("{}: nothing is left to buy at {} stars", restaurant.place, page.soldOutAt));
        // Missing steps count only once every star of the place is won, and two may still be open
        // then.
        if (page.stars == 3 * levels && page.stepsMissing > kStepsMayMiss)
            faults.push_back(fmt::format("{}: all stars, but {} upgrades to go", restaurant.place, page.stepsMissing));
    }
    // Counts on levels numbered from 1 without a gap. With 200 levels of three stars, 570 stars
    // are late enough and 569 are not.
    const int allStars = Restaurants.back().lastLevel * LevelStars::kMost;
    if (diary.soldOutAt != 0 && diary.soldOutAt < allStars - kStarsForFun)
        faults.push_back(fmt::format("Nothing is left to buy anywhere at {} stars", diary.soldOutAt));
    limit(diary.daysWithoutNight, kMostDaysWithoutNight, "days without a night shift");
    limit(diary.daysWithoutChest, kMostDaysWithoutChest, "days without the chest for seven days of goals");
    // One night more is granted than was played: on day 30 seven nights pass, as 8 times 4 is 32,
    // and six don't, as 7 times 4 is 28.
    if (diary.lastNight != 0 && (diary.deeds[Diary::Night] + 1) * kDaysForANight < diary.day)
        faults.push_back(fmt::format("Only {} night shifts in {} days", diary.deeds[Diary::Night], diary.day));
    // Three of 30 pass, three of 29 don't.
    if (diary.unhelped * kHardLevelsForOneUnhelped > diary.hardLevels)
        faults.push_back(fmt::format("No booster for {} of {} hard levels", diary.unhelped, diary.hardLevels));
    return faults;
}
