#include "Report.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "Tuning.h"

namespace {
const char* WordFor(Outcome::End end) {
    switch (end) {
        case Outcome::Won: return "won";
        case Outcome::TooLittle: return "lost, the goal was missed";
        case Outcome::Burnt: return "lost, something burnt";
        case Outcome::Binned: return "lost, something went into the bin";
        case Outcome::SomebodyLeft: return "lost, somebody left hungry";
        case Outcome::Hung: return "never ended";
        case Outcome::Crashed: return "crashed";
    }
    return "";
}

std::string Numbers(const Outcome& one) {
    return fmt::format(
        "  goal       {} of {} {}\n"
        "  coins      {} for dishes, {} tips, {} for combos\n"
        "  customers  {} served, {} left hungry\n"
        "  food       {} burnt, {} thrown away\n"
        "  time       {:.0f} s, {:.0f} of them idle; {} taps, {} of them covered; {:.0f} ms to play\n",
        one.reached, one.goal, one.countsCoins ? "coins" : "customers", one.dishes, one.tips, one.combos, one.served,
        one.lost, one.burnt, one.binned, one.seconds, one.idle, one.taps, one.covered, one.millis);
}

std::string Title(const Plan& plan) {
    return fmt::format("Level {}, {} star{}, {} player", plan.level, plan.stars, plan.stars == 1 ? "" : "s",
                       plan.skill->name);
}
}  // namespace

Score::Score(std::span<const Outcome> outcomes) : played(static_cast<int>(outcomes.size())) {
    if (played == 0) return;
    won = static_cast<int>(std::ranges::count(outcomes, Outcome::Won, &Outcome::end));
    average = outcomes.front();
    const auto mean = [&](auto... fields) {
        const auto one = [&](auto field) {
            double sum = 0;
            for (const Outcome& outcome : outcomes) sum += outcome.*field;
            average.*field = static_cast<std::decay_t<decltype(average.*field)>>(
                sum / played + 0.5 * std::is_same_v<decltype(field), int Outcome::*>);
        };
        (one(fields), ...);
    };
    mean(&Outcome::reached, &Outcome::dishes, &Outcome::tips, &Outcome::combos, &Outcome::served, &Outcome::lost,
         &Outcome::burnt, &Outcome::binned, &Outcome::taps, &Outcome::covered, &Outcome::seconds, &Outcome::idle,
         &Outcome::millis);
}

std::string TellEvening(const Plan& plan, const Outcome& outcome) {
    return fmt::format("{}: {}\n{}", Title(plan), WordFor(outcome.end), Numbers(outcome));
}

std::string TellEvenings(const Plan& plan, std::span<const Outcome> outcomes) {
    const Score score(outcomes);
    std::map<Outcome::End, int> ends;
    for (const Outcome& outcome : outcomes) ++ends[outcome.end];
    std::string text = fmt::format("{}, {} evenings: {} % won; on average\n{}", Title(plan), score.played,
                                   score.Percent(), Numbers(score.average));
    for (const auto& [end, times] : ends) text += fmt::format("  {:>3} x {}\n", times, WordFor(end));
    return text;
}

std::vector<std::string> Faults(std::span<const Plan> plans, std::span<const Outcome> outcomes) {
    std::map<std::string, std::pair<int, const Plan*>> found;
    const auto note = [&](const std::string& fault, const Plan& plan) {
        auto& [times, first] = found[fault];
        if (++times == 1) first = &plan;
    };
    for (std::size_t i = 0; i < outcomes.size(); ++i) {
        const Outcome& outcome = outcomes[i];
        if (outcome.end == Outcome::Hung || outcome.end == Outcome::Crashed) note(WordFor(outcome.end), plans[i]);
        if (outcome.covered > 0) note("something lay over what was tapped", plans[i]);
        if (outcome.complaint[0] != 0) note(outcome.complaint.data(), plans[i]);
    }
    std::vector<std::string> faults;
    for (const auto& [fault, where] : found) {
        const auto& [times, plan] = where;
        faults.push_back(fmt::format("{} x {}: --level {} --class {} --skill {} --seed {}", times, fault, plan->level,
                                     plan->stars, plan->skill->name, plan->seed));
    }
    return faults;
}

Book::Book(std::span<const Plan> plans, std::span<const Outcome> outcomes, int times) {
    const auto count = static_cast<std::size_t>(times);
    for (std::size_t i = 0; i < plans.size(); i += 2 * count) {
        const auto evenings = outcomes.subspan(i, count);
        pages_.push_back({plans[i], evenings, Score(evenings), Score(outcomes.subspan(i + count, count))});
    }
}

int Book::Page::Reached(int percent) const {
    std::vector<int> reached;
    for (const Outcome& evening : evenings) reached.push_back(evening.reached);
    std::ranges::sort(reached, std::greater());
    return reached[(reached.size() - 1) * static_cast<std::size_t>(percent) / 100];
}

std::string Book::Overview() const {
    std::string text =
        fmt::format("Percent won by {} | slow players (! never won, ~ never lost)\n\n{:>5}{:>14}{:>14}{:>14}\n",
                    pages_.front().plan.skill->name, "level", "one star", "two stars", "three stars");
    std::map<int, std::string> lines;
    std::map<int, std::pair<int, int>> all;
    for (const Page& page : pages_) {
        std::string& line = lines[page.plan.level];
        if (line.empty()) line = fmt::format("{:>5}", page.plan.level);
        line += fmt::format("{:>7} |{:>4}{}", page.score.Percent(), page.slow.Percent(), page.Mark());
        all[page.plan.stars].first += page.score.Percent();
        all[page.plan.stars].second += page.slow.Percent();
    }
    const int levels = static_cast<int>(lines.size());
    for (const auto& [level, line] : lines) text += line + "\n";
    text += "  all";
    for (const auto& [stars, sum] : all) text += fmt::format("{:>7} |{:>4} ", sum.first / levels, sum.second / levels);
    return text + "\n";
}

std::string Book::Details() const {
    std::string text =
        fmt::format("{:>5} {:>5} {:>5}  {:>5} {:>22} {:>6} {:>5} {:>6} {:>6} {:>5}\n", "level", "won", "slow", "goal",
                    "reached by 95 80 65 %", "combos", "tips", "served", "hungry", "idle");
    for (const Page& page : pages_) {
        const Outcome& one = page.score.average;
        text += fmt::format("{:>5} {:>3} % {:>3} %{} {:>5} {:>10} {:>5} {:>5} {:>6} {:>5} {:>6} {:>6} {:>3.0f} %\n",
                            page.plan.level, page.score.Percent(), page.slow.Percent(), page.Mark(), one.goal,
                            page.Reached(95), page.Reached(80), page.Reached(65), one.combos, one.tips, one.served,
                            one.lost, 100 * one.idle / one.seconds);
    }
    return text;
}

// A few evenings tell whether a star class is on its mark; whether a single level is, only many.
bool Book::IsWorthPlaying() const {
    constexpr int kLevelMayMiss = 20, kMany = 100, kSome = 12;
    const int classMayMiss = pages_.front().score.played >= kSome ? 10 : 15;  // few evenings scatter more
    std::map<int, std::pair<int, int>> classes;                               // percents, and of how many levels
    bool isFair = true;
    for (const Page& page : pages_) {
        classes[page.plan.stars].first += page.score.Percent();
        ++classes[page.plan.stars].second;
        if (page.score.played >= kSome && page.IsHopeless()) isFair = false;
        if (page.score.played >= kMany && page.score.Percent() < MeantToBeWon(page.plan.stars) - kLevelMayMiss)
            isFair = false;
    }
    return isFair && std::ranges::all_of(classes, [classMayMiss](const auto& one) {
               return std::abs(one.second.first / one.second.second - MeantToBeWon(one.first)) <= classMayMiss;
           });
}
