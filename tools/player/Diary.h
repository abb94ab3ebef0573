// What a journey has brought and cost, restaurant by restaurant. Plain numbers: it outlives every start of the game.
#pragma once

#include <array>
#include <string>

#include "Experience.h"
#include "core/rules/Boosters.h"
#include "core/rules/Restaurants.h"

struct Diary {
    // The most that something ever was, and where.
    struct Record {
        int most = 0;
        int level = 0;
        void Note(int now, int where) {
            if (now > most) *this = {now, where};
        }
    };

    // Boosters at hand, and tickets for the night.
    using Stock = std::array<int, std::size(Boosters) + 1>;

    struct Page {
        int days = 0;  // on which it was played
        int lastDay = 0;
        int tries = 0;
        int stars = 0;
        int coinsEarned = 0, coinsSpent = 0;
        int gemsEarned = 0, gemsSpent = 0;
        int stepsMissing = -1;  // upgrades that its kitchen still lacks; below 0: it wasn't seen yet
        int completeAt = 0;     // the stars that it had when the last upgrade was bought
        int soldOutAt = 0;      // the stars that it had when the last look was bought, too
        Record triesNeeded;     // at a level on the way to the last one
        Record drought;         // wins in a row after which the purse was enough for nothing
        Record coins, gems;     // at hand
        Stock stock{};          // when the street was first played
    };

    enum Deed {
        Loss,
        WaitForHeart,
        Killed,
        Upgrade,
        Decoration,
        BoosterBought,
        BoosterUsed,
        Lollipop,
        SecondChance,
        Night,
        DailyGoal,
        Achievement,
        Calendar,
        Wheel,
        Happiness,
        TreasureBox,
        GoalsOfDay,
        ChestOfWeek,
        kDeeds
    };
    static const char* NameOf(Deed deed);

    Page& Of(const Restaurant& restaurant) { return pages[static_cast<std::size_t>(restaurant.id - 1)]; }
    const Page& Of(const Restaurant& restaurant) const { return pages[static_cast<std::size_t>(restaurant.id - 1)]; }

    int Stars() const;  // that were ever won
    std::string Table() const;
    std::string Stocks() const;
    std::string LastLine() const;  // "750 stars, level 250, 70 days, 900 tries"

    std::array<Page, Restaurants.size()> pages{};
    std::array<int, kDeeds> deeds{};
    std::array<int, Restaurants.back().lastLevel + 1> losses{};  // by level, since it was last won
    int lastPlayed = 0;                                          // the level
    Experience experience;

    int day = 1;
    double seconds = 0;  // of play
    int level = 0;       // the highest that is won
    int drought = 0;
    int soldOutAt = 0;   // stars, when nothing was left to buy anywhere
    Stock stock{};       // by now
    int hardLevels = 0;  // hard levels begun since all boosters are known
    int unhelped = 0;    // hard levels begun without a booster since all are known
    int lastNight = 0;   // the day
    Record daysWithoutNight;
    int lastChest = 0;  // for seven days of goals: the day
    Record daysWithoutChest;
};
