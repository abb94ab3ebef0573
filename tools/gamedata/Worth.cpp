/*
 * Works out whether what a kitchen sells is worth its price, from the menus, upgrades and
 * decorations in the database. OffersOf counts the dishes of the menus into Sales, then makes
 * offers of the further steps of a product, with what they bring and how many evenings are left
 * once they are sold. CheckWorth turns ingredients that pay too late, and looks whose gem price is
 * out of line, into faults; TellWorth prints offers and looks as a table. Offers point into the
 * kitchen's products, so the kitchen must outlive them.
 */
#include "Worth.h"

#include <fmt/format.h>

#include <algorithm>

#include "Sales.h"

namespace {

constexpr double kHasToPay = 2.0 / 3;  // a ware has to pay within this part of the evenings that are ahead

struct Offer {
    const Product* product;
    int step, price;
    double brings;   // coins more in an evening; tools: 0
    int ahead;       // evenings
    int latest = 0;  // level from which on it may be sold and still pays; 0: it never does

    // 300 coins at 20 an evening have paid after 15. With 30 evenings ahead the limit is 20, and
    // the offer pays; with 20 ahead the limit is 13.3, and it does not. If it brings 0, a positive
    // price gives infinity, and no number of evenings is enough.
    double HasPaidAfter() const { return price / brings; }
    bool PaysWith(int evenings) const { return HasPaidAfter() <= kHasToPay * evenings; }
    std::string Row() const { return fmt::format("IdProduct {} Rank {}", product->id, step); }
};

Sales SalesIn(SQLite::Database& database, const Kitchen& kitchen) {
    Sales sales(kitchen);
    for (SQLite::Statement menu(database, "SELECT * FROM Menu" + kitchen.tables); menu.executeStep();) {
        std::map<int, int> dishes;
        // The column is found by the dish's code, so a dish of the kitchen needs its column in the
        // menu table; SQLiteCpp throws for a name it does not find.
        for (const Dish& dish : kitchen.dishes) dishes[dish.code] = menu.getColumn(DishColumn(dish.code).c_str());
        sales.Add(menu.getColumn("Level"), menu.getColumn("Class"), dishes);
    }
    return sales;
}

// The latest level from which an offer may be sold and still pays. As its price follows from what it brings, it always
// takes the same number of evenings to pay. 0: it never does.
int LatestLevelOf(const Offer& offer, const Sales& sales, const Kitchen& kitchen) {
    // A copy, as opens is moved here while the kitchen's product has to stay as it is. The level
    // counted down is the product's own; OpensStep is asked anew for the step after each move. An
    // offer that pays already comes back with its present level.
    Product sooner = *offer.product;
    // The first condition ends the loop for an offer that pays from no level of this kitchen.
    while (sooner.opens >= kitchen.first && !offer.PaysWith(sales.EveningsAhead(sooner.OpensStep(offer.step, kitchen))))
        --sooner.opens;
    return sooner.opens < kitchen.first ? 0 : sooner.opens;
}

std::vector<Offer> OffersOf(SQLite::Database& database, const Kitchen& kitchen) {
    const Sales sales = SalesIn(database, kitchen);
    std::vector<Offer> offers;
    for (const Product& product : kitchen.products) {
        // Starts at 2, because a step is judged by what it adds to the one before it.
        for (int step = 2; product.IsSold() && step <= kSteps; ++step) {
            SQLite::Statement row(
                database, fmt::format("SELECT Coins FROM Upgrade{} WHERE IdProduct = ? AND Rank = ?", kitchen.tables));
            row.bind(1, product.id);
            row.bind(2, step);
            // A step without a row in the table is no offer.
            if (!row.executeStep()) continue;
            offers.push_back({&product, step, row.getColumn(0),
                              product.IsIngredient() ? sales.Brings(product, step) : 0,
                              sales.EveningsAhead(product.OpensStep(step, kitchen))});
            // Comes after push_back because LatestLevelOf needs the finished offer, with its price
            // and what it brings. Tools keep 0.
            if (product.IsIngredient()) offers.back().latest = LatestLevelOf(offers.back(), sales, kitchen);
        }
    }
    return offers;
}

std::string WorthOf(const Offer& offer) {
    const Product& product = *offer.product;
    if (product.IsIngredient())
        return fmt::format("{:>2} -> {:<2} coins {:>5.0f} {:>5.0f} of {}", product.Value(offer.step - 1),
                           product.Value(offer.step), offer.brings, offer.HasPaidAfter(), offer.ahead);
    const int places = product.Places(offer.step) - product.Places(offer.step - 1);
    // Subtracted the other way round than places, as fewer seconds are better: from 8 to 6 gives
    // 2. With one more place the text is "2 s sooner, room for 1 more"; if neither gets better, it
    // is empty.
    const int seconds = product.gives == "seconds" ? product.Value(offer.step - 1) - product.Value(offer.step) : 0;
    return fmt::format("{}{}{}", seconds > 0 ? fmt::format("{} s sooner", seconds) : "",
                       seconds > 0 && places > 0 ? ", " : "",
                       places > 0 ? fmt::format("room for {} more", places) : "");
}

// A look at a spot: coins, or gems in coins.
struct Look {
    int item, rank, coins, gems;
};

// Sorted by item and rank for TellWorth, which prints them in this order; CheckLooks does not
// depend on it.
std::vector<Look> LooksOf(SQLite::Database& database, const Kitchen& kitchen) {
    std::vector<Look> looks;
    SQLite::Statement row(
        database,
        fmt::format("SELECT IdItem, Rank, Coins, Gems FROM Decorate{} ORDER BY IdItem, Rank", kitchen.decoration));
    while (row.executeStep()) looks.push_back({row.getColumn(0), row.getColumn(1), row.getColumn(2), row.getColumn(3)});
    return looks;
}

int CoinsForAGem(SQLite::Database& database) {
    return database.execAndGet("SELECT ExchangeRate FROM SingleParams WHERE Level = 1");
}

// Checks that a look for gems fits between its neighbours: dearer than half of the plainer look, cheaper than the finer
// one.
void CheckLooks(const Kitchen& kitchen, const std::vector<Look>& looks, int coinsForAGem, Faults& faults) {
    for (const Look& look : looks) {
        if (look.gems == 0) continue;
        const int coins = look.gems * coinsForAGem;
        for (const Look& other : looks) {
            // At 100 coins a gem, 5 gems are 500 coins. A finer look for 400 makes that a trap; a
            // plainer one for 1200 makes it a gift, as twice 500 is still less. Equal amounts are
            // no fault in either case.
            const bool isTrap = other.rank > look.rank && coins > other.coins;
            const bool isGift = other.rank < look.rank && 2 * coins < other.coins;
            // A look without a price in coins gives nothing to compare with. The others of the
            // same item count at any distance in rank, so one gem price can bring several faults.
            if (other.item != look.item || other.coins == 0 || !(isTrap || isGift)) continue;
            faults.push_back({"Decorate" + kitchen.decoration, fmt::format("IdItem {} Rank {}", look.item, look.rank),
                              "Gems",
                              fmt::format("{} gems are {} coins, but the {} one beside it costs {}", look.gems, coins,
                                          isTrap ? "finer" : "plainer", other.coins)});
        }
    }
}

}  // namespace

void CheckWorth(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults) {
    for (const Kitchen& kitchen : kitchens) {
        for (const Offer& offer : OffersOf(database, kitchen)) {
            // Tools are left out first: they bring 0 coins, so PaysWith would refuse them.
            if (!offer.product->IsIngredient() || offer.PaysWith(offer.ahead)) continue;
            std::string reason = fmt::format(
                "{} costs {} and has paid after {:.0f} evenings; {} are ahead, and it should after two thirds of them",
                offer.product->name, offer.price, offer.HasPaidAfter(), offer.ahead);
            // Where no level is early enough, the fault gives the sums without advice.
            if (offer.latest > 0)
                reason = fmt::format("sell it from level {} on, at the latest: {}", offer.latest, reason);
            faults.push_back({"Upgrade" + kitchen.tables, offer.Row(), "Opens", reason});
        }
        CheckLooks(kitchen, LooksOf(database, kitchen), CoinsForAGem(database), faults);
    }
}

std::string TellWorth(const std::filesystem::path& file) {
    // SQLiteCpp opens a file read-only unless told otherwise, so telling does not change it.
    SQLite::Database database(file.string());
    const int rate = CoinsForAGem(database);
    std::string text;
    // The kitchens are a temporary that lives as long as this loop, and with it the products that
    // the offers point at.
    for (const Kitchen& kitchen : ReadKitchens(database)) {
        text += fmt::format("{:<20}{:>6}{:>20}{:>16}\n", kitchen.name, "price", "brings an evening", "has paid after");
        for (const Offer& offer : OffersOf(database, kitchen))
            text +=
                fmt::format("  {:<16} {} {:>6}  {}\n", offer.product->name, offer.step, offer.price, WorthOf(offer));
        text += "  decoration        ";
        for (const Look& look : LooksOf(database, kitchen))
            text += look.gems > 0 ? fmt::format(" {} gems ({})", look.gems, look.gems * rate)
                                  : fmt::format(" {}", look.coins);
        text += "\n\n";
    }
    return text;
}
