/*
 * Checks what each kitchen sells: upgrades, decoration and the stages of endless play. Besides
 * looking at single rows, it sends a Shopper through the evenings to see whether a player's
 * earnings keep up with the prices. The same Shopper goes from kitchen to kitchen, so they must
 * come in the order of play. The levels are read along with the shop, because they tell when an
 * ingredient is needed and what an evening earns.
 */
#include "CheckShop.h"

#include <algorithm>

#include "CheckLevels.h"
#include "Shopper.h"

namespace {

// The most evenings that a player should have to save for a second step. Third steps may take longer, as there is
// decoration to buy meanwhile.
constexpr int kEveningsWithoutShopping = 3;

// The first level at which the ingredient is needed, or 0. What a second star brings is sold when the street is won.
int FirstUse(const Kitchen& kitchen, const Sheet& levels, const std::string& ingredient) {
    for (const Sheet::Row& level : levels.Rows()) {
        for (const Dish& dish : kitchen.dishes) {
            const bool isInside = std::find(dish.madeOf.begin(), dish.madeOf.end(), ingredient) != dish.madeOf.end();
            if (isInside && dish.IsOn(NumbersOf(level))) return level["Class"] == 1 ? level["LEVEL"] : kitchen.last + 1;
        }
    }
    return 0;
}

// Reports a ware that would cost nothing. Nobody writes its price: it follows from what the kitchen's page says
// elsewhere.
void ReportAsFree(const Product& product, const Sheet::Row& row, Sheet& upgrades) {
    upgrades.ReportIn("Coins", row, "{} would cost nothing: {}", product.name,
                      product.IsIngredient()
                          ? "it brings nothing as long as guests order no dish that is made of it ([Dishes])"
                          : "raise its Evenings under [Products]");
}

void CheckUpgrades(const Kitchen& kitchen, Sheet& upgrades, const Sheet& levels) {
    int pointedOut = 0;
    for (const Product& product : kitchen.products) {
        // Products that are counted in places need a row for each rank from 0 to 4, the others
        // from 1 to 3.
        const bool isCounted = product.gives == "places" || product.places[0] > 0;
        for (int rank = isCounted ? 0 : 1; rank <= (isCounted ? 4 : 3); ++rank) upgrades.Need(product.id, rank);
        const int firstUse = FirstUse(kitchen, levels, product.name);
        // Rank 1 has no price to check here and serves just as the measure for rank 2. Products
        // that are not sold need their rows but no sensible prices.
        for (int rank = 2; rank <= 3 && product.IsSold(); ++rank) {
            const Sheet::Row* row = upgrades.Find(product.id, rank);
            const Sheet::Row* before = upgrades.Find(product.id, rank - 1);
            if (!row || !before) continue;
            if (row->Text("Name") != product.name) {
                upgrades.Report(*row, "the product is called {}, not {}", product.name, row->Text("Name"));
            }
            // In a kitchen with levels 1 to 40, an ingredient needed from 12 may be unlocked at 12
            // to 40. One needed from 41 raises both ends, so 41 alone is right. A first use of 0
            // leaves the kitchen's own range.
            upgrades.Expect(*row, "UnlockLevel", std::max(kitchen.first, firstUse), std::max(kitchen.last, firstUse));
            // Fewer seconds are better, so their difference is turned round: from 8 to 6 seconds
            // is an improvement of 2.
            const int better = ((*row)["Value"] - (*before)["Value"]) * (product.gives == "seconds" ? -1 : 1);
            if (better <= 0) {
                upgrades.Report(*row, "Value is {} after {}, which is no improvement", (*row)["Value"],
                                (*before)["Value"]);
            } else if ((*row)["Coins"] < 1) {
                ReportAsFree(product, *row, upgrades);
            } else {
                upgrades.Expect(*row, "Coins", 1, 20000);
            }
            upgrades.Expect(*row, "Gems", 0, kitchen.name == "icecream" ? 0 : 50);
            // Counts over all products and ranks of the kitchen: the first row with Advice passes,
            // each further one is reported.
            if ((*row)["Advice"] == 1 && ++pointedOut > 1) {
                upgrades.Report(*row, "a second product is pointed out first");
            }
        }
    }
}

void CheckDecoration(SQLite::Database& database, const Kitchen& kitchen, Faults& faults) {
    Sheet sheet(database, "Decorate" + kitchen.decoration, {"IdItem", "Rank"}, faults);
    int chance = 0;
    for (int item = 1; item <= 5; ++item) {
        // This kitchen has no second spot, so its rows must not be asked for.
        if (kitchen.name == "donut" && item == 2) continue;
        for (int rank = 1; rank <= 3; ++rank) {
            const Sheet::Row* row = sheet.Need(item, rank);
            if (!row) continue;
            const bool isLesson = kitchen.name == "burger" && item == 1 && rank == 1;
            // Counts the kinds of money in the price: 0 is a gift, 2 means coins and gems at once.
            const int currencies = ((*row)["Coins"] > 0 ? 1 : 0) + ((*row)["Gems"] > 0 ? 1 : 0);
            if (isLesson && currencies > 0) sheet.Report(*row, "the lesson gives this one away, but it has a price");
            if (!isLesson && currencies != 1) sheet.Report(*row, "the price has to be coins or gems, one of them");
            sheet.Expect(*row, "SkipGems", 1, 100);
            const bool isThereAtOnce = row->Number("Hours") == 0;
            // Zero hours are allowed and skip this range; otherwise the wait is at most 48 hours,
            // and less than one is accepted in the burger kitchen alone.
            if (!isThereAtOnce) sheet.Expect(*row, "Hours", kitchen.name == "burger" ? 0.01 : 1, 48);
            // Each spot adds its chance once, by its first rank.
            if (rank == 1) chance += (*row)["GemChance"];
        }
    }
    const Sheet::Row* first = sheet.Find(1, 1);
    // The sum belongs to no single row, so the first one carries the report.
    if (first && chance > 50) sheet.Report(*first, "all spots together leave a gem {} times in a hundred", chance);
}

void CheckEndless(SQLite::Database& database, const Kitchen& kitchen, Faults& faults) {
    Sheet stages(database, "EndlessGameplay" + kitchen.endless, {"Level"}, faults);
    Sheet prizes(database, "EndlessReward" + kitchen.endless, {"Level"}, faults);
    int goalBefore = 0;
    for (int stage = 1; stage <= 7; ++stage) {
        prizes.Need(stage);
        const Sheet::Row* row = stages.Need(stage);
        if (!row) continue;
        stages.Expect(*row, "Arrival", 2, 20);
        stages.Expect(*row, "Patience", 8, 90);
        // Each goal must be higher than the one before: after a stage with 100 the next needs at
        // least 101. A missing stage leaves the last known goal in force.
        stages.Expect(*row, "Goal", goalBefore + 1, 100000);
        stages.Expect(*row, "Burn", 5, 60);
        goalBefore = (*row)["Goal"];
    }
}

// Plays the evenings at one star in order, earning and shopping after each, and reports the first
// time that saving takes too long.
void CheckPurse(Shopper& shopper, const Kitchen& kitchen, Sheet& upgrades, const Sheet& levels) {
    std::vector<Shopper::Ware> wares;
    for (const Sheet::Row& row : upgrades.Rows()) {
        // Wares without a price in coins never touch the purse.
        if (row["Coins"] > 0)
            wares.push_back({row["IdProduct"], row["Rank"], row["UnlockLevel"], row["Coins"], row["Advice"]});
    }
    shopper.Enter(std::move(wares), kitchen.first);
    int waited = 0;
    for (int level = kitchen.first; level <= kitchen.last; ++level) {
        const Sheet::Row* evening = levels.Find(level, 1);
        if (!evening) return;
        // After an evening the player can buy what the next level unlocks, hence level + 1. A
        // purchase sets the count back to 0.
        waited = shopper.Shop(level + 1, (*evening)["Earns"]) ? 0 : waited + 1;
        const Shopper::Ware* cheapest = shopper.Cheapest(level + 1);
        // Three evenings of saving pass, the fourth is reported, unless nothing is on offer or the
        // cheapest ware is a last step.
        if (waited <= kEveningsWithoutShopping || !cheapest || cheapest->step == kSteps) continue;
        // The ware was made from a row of this sheet, so the row is there to be found.
        upgrades.Report(*upgrades.Find(cheapest->product, cheapest->step),
                        "costs {}, but after {} evenings without shopping the purse holds {} at level {}",
                        cheapest->coins, waited, shopper.Purse(), level);
        return;
    }
}

}  // namespace

void CheckShop(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults) {
    // Made once for all kitchens, so that what is left in the purse can go along to the next one.
    Shopper shopper;
    for (const Kitchen& kitchen : kitchens) {
        Faults known;  // the levels are checked elsewhere
        const Sheet levels(database, "GamePlay" + kitchen.tables, {"LEVEL", "Class"}, known);
        Sheet upgrades(database, "Upgrade" + kitchen.tables, {"IdProduct", "Rank"}, faults);
        CheckUpgrades(kitchen, upgrades, levels);
        CheckPurse(shopper, kitchen, upgrades, levels);
        CheckDecoration(database, kitchen, faults);
        CheckEndless(database, kitchen, faults);
    }
}
