#include "Prices.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "NewTable.h"
#include "Player.h"

namespace {

// The donut shop has no room on the right of its counter.
constexpr int kRightOfCounter = 2;

int Round(double value, int step) { return static_cast<int>(std::lround(value / step)) * step; }
int RoundPrice(double coins) { return Round(coins, coins < 500 ? 10 : coins < 3000 ? 50 : 100); }

// The order in which the shop recommends its wares. Cheap ones come first, so that a player who follows it seldom saves
// for long. But another pan, or a quicker one, is felt in every evening: it comes before an ingredient that costs more
// than half as much. What a late second star brings is put off, as nobody orders it yet. Number 1 is kept for the
// cook's lesson in the diner.
void PointOutWhatIsFelt(std::vector<Shopper::Ware>& wares, const Kitchen& kitchen) {
    std::vector<Shopper::Ware*> order;
    for (Shopper::Ware& ware : wares) order.push_back(&ware);
    std::ranges::sort(order, {}, [&kitchen](const Shopper::Ware* ware) {
        const bool isLesson = kitchen.first == 1 && ware->advice == 1;
        const Product& product = *std::ranges::find(kitchen.products, ware->product, &Product::id);
        const double waits = product.secondStar ? 2 * kitchen.WayTo(product.secondStar) : 0;
        return std::tuple(!isLesson, (product.IsIngredient() ? 2 + waits : 1) * ware->coins, ware->advice);
    });
    int advice = kitchen.first == 1 ? 0 : 1;
    for (Shopper::Ware* ware : order) ware->advice = ++advice;
}

}  // namespace

Earnings::Earnings(const Kitchen& kitchen, const std::vector<Evening>& evenings)
    : sales(kitchen), first_(kitchen.first), last_(kitchen.last) {
    for (const Evening& evening : evenings) {
        sales.Add(evening.level, evening.stars, evening.menu.quotas);
        if (evening.stars == 2) later_ += static_cast<double>(evening.earns) / kitchen.Levels();
    }
    for (int level = first_; level <= last_; ++level) {
        double sum = 0;
        int count = 0;
        for (const Evening& evening : evenings) {
            if (evening.stars != 1 || std::abs(evening.level - level) > 2) continue;
            sum += evening.earns;
            ++count;
        }
        perEvening_.push_back(sum / count);
        average_ += perEvening_.back() / kitchen.Levels();
    }
}

int Earnings::Coins(double evenings, int level) const {
    // Half the local evening, half the average one: what is sold early costs something, too.
    const double coins = evenings * (perEvening_[std::clamp(level, first_, last_) - first_] + average_) / 2;
    return RoundPrice(coins);
}

int Earnings::CoinsLater(double evenings) const { return RoundPrice(evenings * later_); }

// An ingredient costs what it brings in so many evenings, and has paid then. What tools are worth can't be counted:
// their third steps are a ladder with even rungs, in the order of advice. The first is the dearest: it is bought after
// a rich evening, and something cheaper is left for lean ones.
std::vector<Shopper::Ware> WaresOf(const Kitchen& kitchen, const Earnings& earnings) {
    const auto isTool = [](const Product& product) { return product.IsSold() && !product.IsIngredient(); };
    const auto rungOf = [&](const Product& tool) {
        return static_cast<double>(std::ranges::count_if(
            kitchen.products, [&](const Product& other) { return isTool(other) && other.advice < tool.advice; }));
    };
    const double rungs = std::max<double>(std::ranges::count_if(kitchen.products, isTool) - 1, 1);
    const Curve second{1, kitchen.pricesGrow}, third{kitchen.dearestStep, kitchen.cheapestStep};
    // First stars bring little, so what opens early costs less. From the middle of the street on nothing does.
    const Curve thirdPays{kitchen.thirdStepPays * kitchen.thirdStepBegins, kitchen.thirdStepPays};
    const auto isPaidAfter = [&](const Product& product) {
        return thirdPays.At(std::min(2 * kitchen.WayTo(product.opens), 1.0));
    };
    const auto priceOf = [&](const Product& product, int step) {
        if (product.IsIngredient()) {
            const double evenings = step == 2 ? product.evenings : isPaidAfter(product);
            return RoundPrice(evenings * earnings.sales.Brings(product, step));
        }
        if (step == kSteps) return earnings.CoinsLater(third.At(rungOf(product) / rungs));
        return earnings.Coins(product.evenings * second.At(kitchen.WayTo(product.opens)), product.opens);
    };
    std::vector<Shopper::Ware> wares;
    for (const Product& product : kitchen.products) {
        for (int step = 2; product.IsSold() && step <= kSteps; ++step) {
            // Third steps come later, and first those that bring in what the others cost.
            const int round = step < kSteps ? 0 : product.IsIngredient() ? 1 : 2;
            const int advice = product.advice + round * static_cast<int>(kitchen.products.size());
            // Second stars bring something new only when the street is won.
            const int opens = product.secondStar ? kitchen.last + 1 : product.OpensStep(step, kitchen);
            wares.push_back({product.id, step, opens, priceOf(product, step), advice});
        }
    }
    PointOutWhatIsFelt(wares, kitchen);
    return wares;
}

void WriteUpgrades(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings) {
    NewTable table(database, "Upgrade" + kitchen.tables,
                   {"IdProduct INTEGER", "Rank INTEGER", "Value INTEGER", "UnlockLevel INTEGER", "Name TEXT",
                    "Coins INTEGER", "Gems INTEGER", "Advice INTEGER"});
    const std::vector<Shopper::Ware> wares = WaresOf(kitchen, earnings);
    auto ware = wares.begin();
    for (const Product& product : kitchen.products) {
        // Pans and dishes are counted differently from place to place; their neighbours' rows are read as well.
        const bool isCounted = product.gives == "places" || product.places[0] > 0;
        for (int rank = isCounted ? 0 : 1; rank <= (isCounted ? 4 : 3); ++rank) {
            const int step = std::clamp(rank, 1, kSteps);
            const int value = product.gives == "places" ? rank : product.Value(step);
            const bool isSold = product.IsSold() && (rank == 2 || rank == 3);
            const Shopper::Ware sold = isSold ? *ware++ : Shopper::Ware{.opens = kitchen.first};
            table.Add(product.id, rank, value, sold.opens, product.name, sold.coins, rank == 3 ? product.gems : 0,
                      sold.advice);
        }
    }
}

void WriteDecoration(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings) {
    const bool isBurger = kitchen.name == "burger";
    NewTable table(database, "Decorate" + kitchen.decoration,
                   {"Name TEXT", "IdItem INTEGER", "Rank INTEGER", "Coins INTEGER", "Gems INTEGER", "SkipGems INTEGER",
                    "GemChance INTEGER", "FullCoinPercent INTEGER", isBurger ? "Hours REAL" : "Hours INTEGER",
                    "CoinPercent INTEGER"});
    for (SQLite::Statement row(database, "SELECT * FROM DecorationPrices"); row.executeStep();) {
        const int item = row.getColumn("IdItem");
        const int rank = row.getColumn("Rank");
        if (kitchen.name == "donut" && item == kRightOfCounter) continue;
        const double evenings = row.getColumn("Evenings");
        const double hours = row.getColumn(isBurger ? "BurgerHours" : "Hours");
        const auto coins = [&] {
            const bool isFirstCar = isBurger && item == 1 && rank == 1;
            if (isFirstCar) return 0;
            // A piece that needs no building time is meant for players who have just arrived.
            if (hours == 0) return earnings.Coins(evenings, kitchen.first);
            return earnings.CoinsLater(evenings * kitchen.decorationCosts);
        };
        table.Add(kitchen.title, item, rank, coins(), row.getColumn("Gems").getInt(),
                  row.getColumn("SkipGems").getInt(), row.getColumn("GemChance").getInt(),
                  row.getColumn("FullCoins").getInt(), hours, row.getColumn("Coins").getInt());
    }
}

void WriteEndless(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings) {
    // Every kind of order is as likely as the next, and everything is on the menu.
    const MenuNumbers everything = {9, 9, 9, 9};
    Menu menu;
    for (const auto& [kind, order] : kitchen.kinds) {
        menu.kinds[kind] = 20;
        for (char course : order) menu.wanted[course] += 20;
    }
    for (const auto& [course, wanted] : menu.wanted) {
        const std::vector<const Dish*> dishes = kitchen.DishesOf(course, everything);
        for (const Dish* dish : dishes) menu.quotas[dish->code] = wanted / static_cast<int>(dishes.size());
    }
    const Customer customer = Average(kitchen, menu, {.tap = 0.4});

    struct Stage {
        int level, arrival, patience, goal, burn;
        int apart;  // coins from one star guest to the next
    };
    std::vector<Stage> stages;
    double goal = 0;
    for (SQLite::Statement row(database, "SELECT * FROM EndlessStages"); row.executeStep();) {
        const int arrival = std::max(2, static_cast<int>(std::lround(customer.Gap(row.getColumn("Pressure")))));
        const double coins = row.getColumn("Seconds").getDouble() / arrival * customer.coins;
        goal += coins;
        const int vips = row.getColumn("Vips");
        stages.push_back({row.getColumn("Level"), arrival, row.getColumn("Patience"), Round(goal, 50),
                          row.getColumn("Burn"), vips == 0 ? 0 : Round(coins / (vips + 1), 10)});
    }
    NewTable table(
        database, "EndlessGameplay" + kitchen.endless,
        {"Level INTEGER", "Arrival INTEGER", "Patience INTEGER", "Goal INTEGER", "Burn INTEGER", "VipCoins INTEGER"});
    for (std::size_t i = 0; i < stages.size(); ++i) {
        const Stage& stage = stages[i];
        const Stage& next = stages[std::min(i + 1, stages.size() - 1)];  // its star guests are asked for here
        table.Add(stage.level, stage.arrival, stage.patience, stage.goal, stage.burn, next.apart);
    }

    NewTable prizes(database, "EndlessReward" + kitchen.endless,
                    {"Level INTEGER", "Coins INTEGER", "Gems INTEGER", "HappyHour INTEGER", "Lollipop INTEGER",
                     "Groceries INTEGER", "Tickets INTEGER", "Percent INTEGER"});
    for (SQLite::Statement row(database, "SELECT * FROM EndlessPrizes"); row.executeStep();) {
        prizes.Add(row.getColumn("Level").getInt(), earnings.Coins(row.getColumn("Evenings"), kitchen.last),
                   row.getColumn("Gems").getInt(), row.getColumn("HappyHour").getInt(),
                   row.getColumn("Lollipop").getInt(), row.getColumn("Groceries").getInt(),
                   row.getColumn("Tickets").getInt(), row.getColumn("Percent").getInt());
    }
}
