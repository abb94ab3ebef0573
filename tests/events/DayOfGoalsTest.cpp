// A player can do all three goals of a day: one after the other, with what is in the cupboard and in the purse.
#include "core/streets/Streets.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "tests/events/EveryDay.h"
#include "upgrades/Affordable.h"

namespace {
// Fields left out of an entry are zero or false, so "a beginner" owns no coins, boosters or
// tickets.
struct Save {
    const char* whose;
    int won, stars;
    int coins, gems, boosters, tickets;
    bool hasEverything;  // that the shops sell
};

// A test first calls Become for a save. To try out days it then runs, for each day, FillCupboard,
// a new pick, CanDo for each goal, and GiveBack. CanDo really spends, so the goals of one day
// compete for the same stock.
class DayOfGoals : public EveryDay {
protected:
    // One test puts its own rows in Deeds::All. Setting them back here, even after a failed
    // assertion, keeps them out of the tests that follow.
    ~DayOfGoals() override { Deeds::All = Deeds::Shipped; }

    void Become(const Save& save) {
        // The open level is the one after the last win, so 46 won opens 47. Whoever has won
        // everything stays on the last level instead of running past it.
        const int next = std::min(save.won + 1, Restaurants.back().lastLevel);
        HasWon(save.won, save.stars);
        GameConstan::SetLevelOpen(next);
        GameConstan::SetlevelUnlock(RestaurantOfLevel(next).lastLevel);
        GameUtils::SetTutorialByLevel(save.won);
        for (const Restaurant& restaurant : Restaurants) {
            // An endless night is open only where the whole restaurant is won; WorkANight asks for
            // this key.
            if (restaurant.lastLevel <= save.won) SupportEndless::SetKeyUnlockEndless(restaurant.Endless());
            if (save.hasEverything) Furnish(restaurant);
        }
    }
    static void Furnish(const Restaurant& restaurant) {
        for (const Ware& ware : WaresOf(restaurant)) Preferences::SetInt(ware.item.key, ware.LevelAt(Ware::kBest));
        BuyLooks(restaurant, LooksOf(restaurant));
    }

    static void FillCupboard(const Save& save) {
        Purse::Set(&ModelReward::coin, save.coins);
        Purse::Set(&ModelReward::whisk, save.gems);
        Purse::Set(&ModelReward::tickets, save.tickets);
        for (const char* stock : kStocks) Preferences::SetInt(stock, save.boosters);
    }

    // The remainder is stored even when it falls below zero: 2 boosters less 3 leaves -1 and gives
    // false. Later goals of that day then fail on the same stock too, until FillCupboard sets it
    // again.
    static bool Take(std::string_view stock, int number) {
        const int left = Preferences::GetInt(stock) - number;
        Preferences::SetInt(stock, left);
        return left >= 0;
    }
    static bool MayPlay() {
        // The first half lets a player go on who has won all there is, although the open level
        // already has its full stars.
        return LevelStars::AreAllWon() || LevelStars::Of(GameConstan::GetLevelOpen()) < LevelStars::kMost;
    }

    // What was bought goes back to the shop at night.
    bool BuyUpgrades(int number) {
        // Buys at most one step of each ware, in the order of the restaurants, until the number is
        // reached. False means the purse or the shops ran out first; what was bought until then
        // stays bought until GiveBack.
        for (const Restaurant& restaurant : Restaurants)
            for (const Ware& ware : WaresOf(restaurant)) {
                const auto offer = Street::IsOpen(restaurant) ? ware.Next() : std::nullopt;
                const bool isForSale = offer && ware.IsSold(*offer);
                // The order matters: offer may be empty, and isForSale is false in that case, so
                // the price is looked at only when there is one. Once number is 0 the remaining
                // wares are just passed over.
                if (number == 0 || !isForSale || !offer->FromPurse().IsOutright()) continue;
                Purse::Change({.coin = -offer->price}, Why::Makers, false);
                // The old level has to be noted before Raise changes it, or GiveBack would have
                // nothing to return to.
                bought_.emplace_back(ware.item.key, Preferences::GetInt(ware.item.key));
                ware.Raise(*offer);
                --number;
            }
        return number == 0;
    }
    void GiveBack() {
        // The exchange empties the list as it hands it over, so a second call changes nothing.
        // Coins are not returned here; FillCupboard sets the purse each morning.
        for (const auto& [key, before] : std::exchange(bought_, {})) Preferences::SetInt(key, before);
    }
    static const Restaurant& Here() { return RestaurantOfLevel(GameConstan::GetLevelOpen()); }
    static bool WorkANight(DailyType goal) {
        const Counted& counted = *Deeds::ForGoal(static_cast<int>(goal));
        // The ticket is taken first, and it is gone even if no restaurant suits the goal.
        return Take("NUM_TICKET_ENDLESS", 1) && std::ranges::any_of(Restaurants, [&counted](const Restaurant& one) {
                   return counted.CountsIn(one) && SupportEndless::CheckUnlockEndless(one.Endless());
               });
    }

    // Endless goals are sorted out first, then those that use up a booster, and only the rest go
    // by their deed. Here level2 is the amount that the goal asks for.
    bool CanDo(const DailyObject& goal) {
        if (goal.IsEndLess == 1) return WorkANight(goal.dailyType);
        const Counted& counted = *Deeds::ForGoal(static_cast<int>(goal.dailyType));
        if (counted.booster) return MayPlay() && Take(About(*counted.booster).stock, goal.level2);
        switch (counted.deed) {
            case Deed::BuyUpgrade: return BuyUpgrades(goal.level2);
            // This only counts what could be paid and spends nothing, but coins that an upgrade
            // goal took earlier that day are already missing.
            case Deed::Decorate: return Payment::CountOutright(SupportDecorate::LooksForCoins()) > 0;
            case Deed::PleaseStaff: return true;  // the team always has something to do
            case Deed::WatchVideo: return false;  // nobody shows videos here
            default: return MayPlay() && counted.CountsIn(Here());
        }
    }

    // Whether one of them is among the goals of sixty days.
    static bool AreAsked(const std::vector<int>& goals) {
        // Each round drops the pick and asks for the day's goals again. The first hit ends the
        // search, while false means that sixty picks brought none.
        for (int day = 0; day < 60; ++day) {
            DailyData::isPicked.Forget();
            for (const DailyType goal : DailyData::Today())
                if (std::ranges::count(goals, static_cast<int>(goal)) > 0) return true;
        }
        return false;
    }

private:
    static constexpr std::array kStocks = {"BoostTimeCharacter", "NumberCupcake",    "BoostFastFood",
                                           "numberNotFire",      "numberDoubleCoin", "numberFastCook"};
    // Key and former level of each purchase, in the order they were made.
    std::vector<std::pair<std::string, int>> bought_;
};

TEST_F(DayOfGoals, AsksForToppingsOnceTheNewestStreetServesThem) {
    DailyData::Load();
    const std::vector<int> toppings = Deeds::Of(Deed::ServeTopping, &Counted::goals);
    // The edge lies between 44 and 45 wins, which open levels 45 and 46.
    for (const auto& [won, isAsked] : {std::pair(40, false), {44, false}, {45, true}, {69, true}}) {
        Become({.whose = "in the taqueria", .won = won, .stars = 1});
        EXPECT_EQ(AreAsked(toppings), isAsked) << won << " levels won";
    }
}

TEST_F(DayOfGoals, AsksForOneRestaurantsDishesWhileThePlayerIsThere) {
    static constexpr int kGoal = 9;
    static constexpr Counted kRows[] = {
        {Deed::ServeGuest, Counted::InStreets, {}, {4, 13, 22}},
        {Deed::ServeCake, Counted::InStreets, {}, {kGoal}, GameSupport::CAKE_SHOP, "K"}};
    // The rows are in place before Load runs. They are static, so they outlast the test body and
    // are still there when the destructor switches back.
    Deeds::All = kRows;
    DailyData::Load();
    // These wins open levels 11, 21, 40 and 41: the goal is asked for on 21 and 40, and no longer
    // on 41.
    for (const auto& [won, isAsked] : {std::pair(10, false), {20, true}, {39, true}, {40, false}, {250, false}}) {
        Become({.whose = "on the way", .won = won, .stars = 1});
        EXPECT_EQ(AreAsked({kGoal}), isAsked) << won << " levels won";
    }
}

TEST_F(DayOfGoals, CanBeDoneFromEverySave) {
    constexpr Save kSaves[] = {
        {.whose = "a beginner", .won = 1, .stars = 1},
        {.whose = "nothing bought, an empty purse", .won = 46, .stars = 1},
        {.whose = "a little of everything",
         .won = 106,
         .stars = 1,
         .coins = 9000,
         .gems = 20,
         .boosters = 2,
         .tickets = 1},
        {.whose = "rich, without a ticket", .won = 166, .stars = 2, .coins = 90000, .gems = 300, .boosters = 9},
        {.whose = "everything bought", .won = 226, .stars = 2, .coins = 90000, .tickets = 1, .hasEverything = true},
        {.whose = "all stars",
         .won = 250,
         .stars = 3,
         .coins = 90000,
         .boosters = 3,
         .tickets = 2,
         .hasEverything = true},
        {.whose = "all stars, and nothing else", .won = 250, .stars = 3, .hasEverything = true}};
    DailyData::Load();
    for (const Save& save : kSaves) {
        Become(save);
        std::set<int> picked;
        for (int day = 0; day < 100; ++day) {
            // Refilled every morning, so a goal fails only through what the same day has used up,
            // never through the days before.
            FillCupboard(save);
            DailyData::isPicked.Forget();
            for (const DailyType goal : DailyData::Today()) {
                picked.insert(static_cast<int>(goal));
                EXPECT_TRUE(CanDo(DailyData::Of(goal))) << save.whose << ": " << DailyData::Of(goal).Name();
            }
            GiveBack();
        }
        // A hundred days must bring at least ten different goals; otherwise the checks above would
        // have tried only a few.
        EXPECT_GT(picked.size(), 9u) << save.whose << ": every day is the same";
    }
}
}  // namespace
