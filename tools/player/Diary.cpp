/*
 * Turns the numbers of a journey into text and changes none of them. Table builds the long report:
 * a line for each restaurant that was tried, then the deeds, the stocks from Stocks, and a closing
 * line on hard levels and waits. LastLine is the short form, with stars and tries summed over all
 * pages.
 */
#include "Diary.h"

#include <fmt/format.h>

const char* Diary::NameOf(Deed deed) {
    // In the order of the enum, because the deed is the index. A new deed needs its name at the
    // same place; a missing one would leave a null pointer at the end.
    constexpr std::array<const char*, kDeeds> kNames = {
        "levels lost",         "waits for a heart",   "times killed",    "upgrades",
        "decorations",         "boosters bought",     "boosters used",   "lollipops given",
        "second chances paid", "night shifts",        "daily goals",     "achievements",
        "calendar gifts",      "spins of the wheel",  "happiness tasks", "treasure boxes",
        "days with all goals", "weeks with all goals"};
    return kNames[deed];
}

std::string Diary::Table() const {
    constexpr const char* kLine = "{:<9}{:>6}{:>5}{:>6}{:>8}{:>8}{:>7}{:>7}{:>6}{:>6}{:>7}{:>9}  {}\n";
    // These widths are sums of the columns below: 9+6+5+6 make 26, 8+8+7 make 23, 7+6+6 make 19.
    // Whoever changes a column in kLine must change its heading here.
    std::string text = fmt::format("{:26}{:^23}{:^19}{:>7}{:>9}\n", "", "coins", "gems", "most", "longest");
    text += fmt::format(kLine, "", "stars", "days", "tries", "earned", "spent", "most", "earned", "spent", "most",
                        "tries", "drought", "kitchen");
    for (const Restaurant& restaurant : Restaurants) {
        const Page& page = Of(restaurant);
        if (page.tries == 0) continue;
        const std::string kitchen = page.stepsMissing == 0 ? fmt::format("complete at {} stars", page.completeAt)
                                                           : fmt::format("{} steps to go", page.stepsMissing);
        text += fmt::format(kLine, restaurant.place, page.stars, page.days, page.tries, page.coinsEarned,
                            page.coinsSpent, page.coins.most, page.gemsEarned, page.gemsSpent, page.gems.most,
                            page.triesNeeded.most, page.drought.most, kitchen);
    }
    // A new line begins before every sixth deed, so the eighteen fill three lines.
    for (int deed = 0; deed < kDeeds; ++deed)
        text += fmt::format("{}{} {}", deed % 6 == 0 ? "\n" : ", ", deeds[deed], NameOf(static_cast<Deed>(deed)));
    // Hard levels are kept as begun and unhelped, so the helped ones are the difference: 20 begun
    // and 5 unhelped print as 15 of 20.
    return text + Stocks() +
           fmt::format(
               "\n{} of {} hard levels begun with a booster; at most {} days without a night shift, {} without the "
               "chest for seven days of goals\n",
               hardLevels - unhelped, hardLevels, daysWithoutNight.most, daysWithoutChest.most);
}

std::string Diary::Stocks() const {
    std::string text = fmt::format("\n\n{:<26}", "at hand when it opens");
    for (const BoosterRow& row : Boosters) text += fmt::format("{:>13}", row.picture);
    // The tickets come last because they take the last place in a Stock, after the boosters.
    text += fmt::format("{:>13}\n", "tickets");
    const auto add = [&text](std::string_view when, const Stock& atHand) {
        text += fmt::format("{:<26}", when);
        for (const int units : atHand) text += fmt::format("{:>13}", units);
        text += "\n";
    };
    // A street that was never played has no stock worth showing, only zeros.
    for (const Restaurant& restaurant : Restaurants)
        if (const Page& page = Of(restaurant); page.tries > 0) add(restaurant.place, page.stock);
    add("now", stock);
    return text;
}

int Diary::Stars() const {
    int stars = 0;
    for (const Page& page : pages) stars += page.stars;
    return stars;
}

std::string Diary::LastLine() const {
    int tries = 0;
    for (const Page& page : pages) tries += page.tries;
    return fmt::format("{} stars, level {}, {} days, {} tries", Stars(), level, day, tries);
}
