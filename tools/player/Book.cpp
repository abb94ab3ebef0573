/*
 * Plays levels many times over and turns the outcomes into tables and a list of complaints. A page
 * pairs a level and star class with its evenings; the private Play makes plans for the pages,
 * hands them to PlayAll in one batch and deals the outcomes back by position. Normal evenings have
 * to be played before PlayDoubtful or a check of the balance, because both look at a page's first
 * evening. plans_ and outcomes_ grow side by side, so that the general check can match them.
 */
#include "Book.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "Crowd.h"
#include "Report.h"
#include "Tuning.h"
#include "core/storage/GameDatabase.h"

namespace {
constexpr int kLevelMayMiss = 20, kClassMayMiss = 10;  // percent
constexpr int kOpenAtLeast = 60;           // percent of the time: else the rest of the evening is a formality
constexpr int kMany = 100, kSomeMore = 5;  // evenings
}  // namespace

Book::Book(const Restaurant& restaurant, const Plan& like, const std::vector<int>& classes) : classes_(classes) {
    // A next level above zero ends the book just before it: with next 15 the last page is for
    // level 14.
    const int last = like.next > 0 ? like.next - 1 : restaurant.lastLevel;
    // The classes are the outer loop, so a level's pages come in their order. Overview needs that
    // to fill its columns from left to right.
    for (const int stars : classes)
        for (int level = restaurant.firstLevel; level <= last; ++level)
            pages_.push_back({{level, stars, like.next, like.skill, like.upgrades, like.seed}});
}

Book Book::WhileGrowing(const Restaurant& restaurant, const Plan& like) {
    // Sorting by class keeps Overview's columns in order here too. classes_ stays empty, so no
    // star class is summed up or judged as a whole.
    constexpr const char* kAll = "SELECT Level, Class, Since FROM Growing WHERE Level BETWEEN ? AND ? ORDER BY Class";
    Book book;
    for (const Row& row : ConnectDB().All(kAll, restaurant.firstLevel, restaurant.lastLevel))
        book.pages_.push_back({{row.Int(0), row.Int(1), row.Int(2), like.skill, like.upgrades, like.seed}});
    return book;
}

std::vector<Book::Page*> Book::All() {
    std::vector<Page*> all;
    for (Page& page : pages_) all.push_back(&page);
    return all;
}

void Book::Play(int times) {
    // Counts just the rounds that all pages share, as ScoreOf takes that many evenings from a
    // page.
    times_ += times;
    Play(All(), times, false);
}

void Book::PlaySlowly(int times) { Play(All(), times, true); }

void Book::PlayDoubtful() {
    // A page leaves the list when it is no longer too hard or has 100 evenings. The others get
    // five more and are judged again on all they have: after 10 evenings that is 18 more rounds at
    // most.
    for (std::vector<Page*> doubtful = All(); !doubtful.empty(); Play(doubtful, kSomeMore, false))
        std::erase_if(doubtful, [](const Page* page) { return !page->IsTooHard() || page->evenings.size() >= kMany; });
}

void Book::Play(const std::vector<Page*>& pages, int times, bool isSlow) {
    std::vector<Plan> plans;
    for (const Page* page : pages) {
        Plan plan = page->plan;
        // Slow players start at the page's own seed, like its first normal evening. Normal
        // evenings go on behind the last seed: after 10 of them the next has seed + 10, so none is
        // repeated.
        if (isSlow) plan.skill = &kSkills.back();
        else plan.seed += page->evenings.size();
        for (int i = 0; i < times; ++i, ++plan.seed) plans.push_back(plan);
    }
    const std::vector<Outcome> outcomes = PlayAll(plans);
    for (std::size_t i = 0; i < outcomes.size(); ++i) {
        // The plans lie page by page, so with 5 times outcome 12 belongs to page 2, counted from
        // 0.
        Page& page = *pages[i / static_cast<std::size_t>(times)];
        (isSlow ? page.slow : page.evenings).push_back(outcomes[i]);
    }
    plans_.insert(plans_.end(), plans.begin(), plans.end());
    outcomes_.insert(outcomes_.end(), outcomes.begin(), outcomes.end());
}

int Book::Page::MeantToBeWon() const { return ::MeantToBeWon(plan.stars, evenings.front().isHard); }
// If 70 of 100 are meant to be won, 49 is too hard and 50 is not.
bool Book::Page::IsTooHard() const { return Score(evenings).Percent() < MeantToBeWon() - kLevelMayMiss; }

std::string Book::Page::Won() const {
    const Score score(evenings), slowly(slow);
    const char* mark = score.won == 0 ? "!" : slowly.played > 0 && slowly.won == slowly.played ? "~" : " ";
    return fmt::format("{:>7} |{:>4}{}", score.Percent(), slow.empty() ? "" : std::to_string(slowly.Percent()), mark);
}

int Book::Page::Reached(int percent) const {
    std::vector<int> reached;
    for (const Outcome& evening : evenings) reached.push_back(evening.reached);
    std::ranges::sort(reached, std::greater());
    // Sorted from the best down: of 10 evenings, 95 percent gives index 9 * 95 / 100 = 8, the
    // ninth best.
    return reached[(reached.size() - 1) * static_cast<std::size_t>(percent) / 100];
}

// The result for a star, without the extra evenings that only levels with bad luck were given.
Score Book::ScoreOf(int stars) const {
    std::vector<Outcome> all;
    for (const Page& page : pages_)
        if (page.plan.stars == stars) all.insert(all.end(), page.evenings.begin(), page.evenings.begin() + times_);
    return Score(all);
}

int Book::PercentOfSlow(int stars) const {
    std::vector<Outcome> all;
    for (const Page& page : pages_)
        if (page.plan.stars == stars) all.insert(all.end(), page.slow.begin(), page.slow.end());
    return Score(all).Percent();
}

int Book::MeantToBeWon(int stars) const {
    int sum = 0, levels = 0;
    for (const Page& page : pages_) {
        if (page.plan.stars != stars) continue;
        sum += page.MeantToBeWon();
        ++levels;
    }
    // Rounded down: 70, 70 and 60 give 66. The class needs at least one page.
    return sum / levels;
}

std::string Book::Overview() const {
    std::string text =
        fmt::format("Percent won by {} | slow players (! never won, ~ never lost)\n\n{:>5}{:>14}{:>14}{:>14}\n",
                    pages_.front().plan.skill->name, "level", "one star", "two stars", "three stars");
    std::map<int, std::string> lines;
    for (const Page& page : pages_) lines[page.plan.level] += page.Won();
    for (const auto& [level, line] : lines) text += fmt::format("{:>5}{}\n", level, line);
    text += "  all";
    for (const int stars : classes_)
        text += fmt::format("{:>7} |{:>4} ", ScoreOf(stars).Percent(),
                            pages_.front().slow.empty() ? "" : std::to_string(PercentOfSlow(stars)));
    return text + "\n";
}

std::string Book::Details() const {
    std::string text = fmt::format("{:>5}{:>14} {:>5} {:>22} {:>6} {:>5} {:>6} {:>6} {:>5} {:>6} {:>6} {:>6} {:>6}\n",
                                   "level", "won | slow", "goal", "reached by 95 80 65 %", "combos", "tips", "served",
                                   "hungry", "idle", "alone", "open", "guest", "late");
    for (const Page& page : pages_) {
        const Score score(page.evenings);
        const Outcome& one = score.average;
        text += fmt::format(
            "{:>5}{} {:>5} {:>10} {:>5} {:>5} {:>6} {:>5} {:>6} {:>6} {:>3.0f} % {:>4.0f} % {:>4} % {:>6} {:>4} %\n",
            page.plan.level, page.Won(), one.goal, page.Reached(95), page.Reached(80), page.Reached(65), one.combos,
            one.tips, one.served, one.lost, 100 * one.idle / one.seconds, 100 * one.alone / one.seconds, score.Open(),
            one.before + 1, 100 * score.late / score.played);
    }
    return text;
}

std::vector<std::string> Book::Faults(bool alsoOfBalance) const {
    std::vector<std::string> faults = ::Faults(plans_, outcomes_);
    if (!alsoOfBalance) return faults;
    for (const Page& page : pages_)
        if (page.IsTooHard())
            faults.push_back(
                fmt::format("Level {} - {} is won {} times of 100{}", page.plan.level, page.plan.stars,
                            Score(page.evenings).Percent(),
                            page.plan.next == 0 ? "" : fmt::format(" while level {} comes next", page.plan.next)));
    // With 11 rounds or fewer a class may be 15 points off, else 10, and in both directions: too
    // easy is a fault as well.
    const int mayMiss = times_ >= 12 ? kClassMayMiss : kClassMayMiss + 5;  // few evenings scatter more
    for (const int stars : classes_) {
        const Score score = ScoreOf(stars);
        if (std::abs(score.Percent() - MeantToBeWon(stars)) > mayMiss)
            faults.push_back(fmt::format("Star class {} is won {} times of 100", stars, score.Percent()));
        if (score.Open() < kOpenAtLeast)
            faults.push_back(fmt::format("Star class {} is decided after {} % of the time", stars, score.Open()));
    }
    return faults;
}
