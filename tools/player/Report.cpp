/*
 * Turns the outcomes of played evenings into text. Score condenses many outcomes into counts and
 * one average Outcome, so that Numbers can print a single evening and an average alike. Faults
 * goes another way: it groups complaints by their wording and pairs each with the options of the
 * first plan that showed it.
 */
#include "Report.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <sstream>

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
    // Reached only by a value outside the cases. With no default above, a compiler can warn when
    // End gains a value that has no words here.
    return "";
}

std::string Numbers(const Outcome& one) {
    return fmt::format(
        "  goal       {} of {} {}\n"
        "  coins      {} for dishes, {} tips, {} for combos\n"
        "  customers  {} served, {} left hungry\n"
        "  food       {} burnt, {} thrown away\n"
        "  time       {:.0f} s, {:.0f} of them idle, {:.0f} without a guest, {:.0f} until the goal was reached\n"
        "  taps       {}, {} of them covered; {:.0f} ms to play\n",
        one.reached, one.goal, one.countsCoins ? "coins" : "customers", one.dishes, one.tips, one.combos, one.served,
        one.lost, one.burnt, one.binned, one.seconds, one.idle, one.alone, one.open, one.taps, one.covered, one.millis);
}

std::string Title(const Plan& plan) {
    return fmt::format("Level {}, {} star{}, {} player", plan.level, plan.stars, plan.stars == 1 ? "" : "s",
                       plan.skill->name);
}
}  // namespace

// Without outcomes all counts stay 0, and Percent and Open check played before they divide.
Score::Score(std::span<const Outcome> outcomes) : played(static_cast<int>(outcomes.size())) {
    if (played == 0) return;
    won = static_cast<int>(std::ranges::count(outcomes, Outcome::Won, &Outcome::end));
    // An evening of 100 seconds counts as late if its goal was open for 80 of them or more.
    late = static_cast<int>(
        std::ranges::count_if(outcomes, [](const Outcome& one) { return one.open >= 0.8f * one.seconds; }));
    // Whatever mean doesn't overwrite, such as goal and countsCoins, stays as in the first
    // evening. The outcomes should therefore share one plan's goal.
    average = outcomes.front();
    const auto mean = [&](auto... fields) {
        const auto one = [&](auto field) {
            double sum = 0;
            for (const Outcome& outcome : outcomes) sum += outcome.*field;
            // Whole numbers get 0.5 before the cast cuts them off: 5 taps over 2 evenings make
            // 2.5, then 3. This rounds properly only from zero upwards. Fields of other types keep
            // their fraction.
            average.*field = static_cast<std::decay_t<decltype(average.*field)>>(
                sum / played + 0.5 * std::is_same_v<decltype(field), int Outcome::*>);
        };
        (one(fields), ...);
    };
    // A number added to Outcome has to be named here as well, or the average shows the first
    // evening's value.
    mean(&Outcome::reached, &Outcome::dishes, &Outcome::tips, &Outcome::combos, &Outcome::served, &Outcome::lost,
         &Outcome::burnt, &Outcome::binned, &Outcome::taps, &Outcome::covered, &Outcome::seconds, &Outcome::idle,
         &Outcome::alone, &Outcome::open, &Outcome::before, &Outcome::millis);
}

int Score::Open() const {
    // Divides the averages instead of averaging the shares, so long evenings weigh more: 50 of 100
    // seconds and 200 of 200 give 125 of 150, or 83 percent, not 75.
    return played == 0 ? 0 : static_cast<int>(std::lround(100 * average.open / average.seconds));
}

std::string TellEvening(const Plan& plan, const Outcome& outcome) {
    return fmt::format("{}: {}\n{}", Title(plan), WordFor(outcome.end), Numbers(outcome));
}

std::string TellEvenings(const Plan& plan, std::span<const Outcome> outcomes) {
    const Score score(outcomes);
    // Sorted by End, so the endings are listed in the order of their values, not by how often they
    // occurred.
    std::map<Outcome::End, int> ends;
    for (const Outcome& outcome : outcomes) ++ends[outcome.end];
    std::string text = fmt::format("{}, {} evenings: {} % won; on average\n{}", Title(plan), score.played,
                                   score.Percent(), Numbers(score.average));
    for (const auto& [end, times] : ends) text += fmt::format("  {:>3} x {}\n", times, WordFor(end));
    return text;
}

// Outcome i belongs to plan i, so plans must be at least as long as outcomes. The result is sorted
// by the fault's text, which is the key.
std::vector<std::string> Faults(std::span<const Plan> plans, std::span<const Outcome> outcomes) {
    std::map<std::string, std::pair<int, const Plan*>> found;
    const auto note = [&](const std::string& fault, const Plan& plan) {
        auto& [times, first] = found[fault];
        // A new entry starts with times at 0, so only the first sighting sets the plan. The
        // pointer leads into plans and isn't kept beyond this call.
        if (++times == 1) first = &plan;
    };
    for (std::size_t i = 0; i < outcomes.size(); ++i) {
        const Outcome& outcome = outcomes[i];
        if (outcome.end == Outcome::Hung || outcome.end == Outcome::Crashed) note(WordFor(outcome.end), plans[i]);
        if (outcome.covered > 0) note("something lay over what was tapped", plans[i]);
        // Read as a C string, so the text has to end with a null character. Each line counts as a
        // fault of its own, and one that occurs twice in an evening counts twice.
        std::istringstream complaints(outcome.complaints.data());
        for (std::string line; std::getline(complaints, line);) note(line, plans[i]);
    }
    std::vector<std::string> faults;
    for (const auto& [fault, where] : found) {
        const auto& [times, plan] = where;
        faults.push_back(fmt::format("{} x {}: --level {} --class {} --skill {} --seed {}{}", times, fault, plan->level,
                                     plan->stars, plan->skill->name, plan->seed, plan->isHasty ? " --hasty" : ""));
    }
    return faults;
}
