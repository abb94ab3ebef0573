// player: plays levels without a window, with the game's own code, as a person would.
#include <fmt/format.h>

#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

#include <algorithm>
#include <cstdlib>
#include <functional>
#include <map>
#include <stdexcept>

#include "Book.h"
#include "Boosters.h"
#include "Crowd.h"
#include "Ear.h"
#include "Journey.h"
#include "Report.h"
#include "Tuning.h"
#include "core/rules/Restaurants.h"
#include "engine/picture/Animations.h"
#include "engine/picture/Pictures.h"
#include "engine/store/Files.h"
#include "scenes/Everything.h"
#include "scenes/PretendServices.h"

namespace {
constexpr const char* kUsage = R"(player --level 7 [--class 2]     play a level, and tell how it went
player --restaurant burger       a table of its levels at one, two and three stars; with --class, of one in detail
  --next 60                      … while the street still grows, and this is the map's next level
player --boosters                the share won without and with each booster, in all restaurants
player --endless burger          its night shift: the rounds reached by each kind of player, or by --skill
player --journey                 a new player's way from the first start on, over all screens, to level 15
  --until 15                     … or to this one; from 15 on with --class 3: and on, until all have three stars
  --from 41                      … of one who has come so far, to that restaurant's last level
  --curious 2                    … so many percent of the looks around end with a tap on anything
  --eager                        … who buys all decoration at once, instead of saving for the kitchen
  --pictures FOLDER              what the player saw before each tap
  --lessons FOLDER               each step of a lesson that isn't in the folder yet
  --size 1024x768                of those pictures; their language is that of LANG
player --listen FOLDER           an evening in each restaurant, or in that of --restaurant, from the tap on "Play" on: how
                                 loud and how crowded it sounds, whether its tune is heard, and whether anybody waits in
                                 silence; recordings with and without the tune, and a list of all sounds, go there, or
                                 nowhere with "-"
player --monkey --seeds 10       taps, drags and turns away at random, from fresh saves and advanced ones
  --skill quick|average|slow     how the player is; average
  --hasty                        fingers slip and tap on and on, and the player looks at other windows: tells what that
                                 spoils, with the way to see it again
  --seeds 50                     so many evenings
  --seed 3                       this evening, or the first of them
  --upgrades own|none|full       what was bought: as much as one can own by then; a journey shops by itself,
                                 or with "none" buys only what a lesson asks for
  --services fake                with a pretend store, which takes no money
  --assets FOLDER                the game's numbers and screens; else those beside the program
  --strict                       with a restaurant: fails when a star class is off its mark, or a level is far below it,
                                 also for whoever comes for more stars while the street still grows;
                                 with a journey: when it isn't fair, or there is too little to buy
  --tune                         with a restaurant: finds its goals by playing, and writes them into its page in
                                 assets/gamedata/played; with --level or --class, only theirs
)";

// Options that stand alone. Read stores "yes" for them, but the code only asks whether they are
// there.
constexpr std::string_view kSwitches[] = {"--boosters", "--eager",  "--hasty", "--journey",
                                          "--monkey",   "--strict", "--tune"};
constexpr std::string_view kWithValue[] = {"--assets",     "--class", "--curious", "--endless",  "--from",
                                           "--lessons",    "--level", "--listen",  "--next",     "--pictures",
                                           "--restaurant", "--seed",  "--seeds",   "--services", "--size",
                                           "--skill",      "--until", "--upgrades"};

using Options = std::map<std::string, std::string>;
using Job = std::function<int()>;  // returns the program's exit code

// Turns the command line into a map from option to value. It throws for an unknown word, for an
// option whose value is missing, and when no task is named. An option given twice keeps its last
// value.
Options Read(int count, char** words) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (std::ranges::count(kSwitches, word) > 0) options[word] = "yes";
        else if (std::ranges::count(kWithValue, word) > 0 && i + 1 < count) options[word] = words[++i];
        else throw std::invalid_argument(word);
    }
    const auto isGiven = [&options](const char* task) { return options.contains(task); };
    // One task is enough, and several may stand together: then the order of the checks in JobOf
    // decides which is done.
    if (std::ranges::none_of(
            std::array{"--level", "--restaurant", "--boosters", "--endless", "--journey", "--monkey", "--listen"},
            isGiven))
        throw std::invalid_argument("nothing");
    return options;
}

std::string ValueOf(const Options& options, const char* name, const char* otherwise) {
    const auto found = options.find(name);
    return found == options.end() ? otherwise : found->second;
}

// The reference leads into kSkills itself, not to a copy, so JobOf can keep its address in the
// plan.
const Skill& SkillNamed(std::string_view name) {
    const auto found = std::ranges::find(kSkills, name, &Skill::name);
    if (found == kSkills.end()) throw std::invalid_argument(std::string(name));
    return *found;
}

Upgrades UpgradesNamed(const std::string& name) {
    static const std::map<std::string, Upgrades> all{
        {"own", Upgrades::Own}, {"none", Upgrades::None}, {"full", Upgrades::Full}};
    // An unknown name makes at() throw std::out_of_range. That is a std::logic_error, as
    // std::invalid_argument is, so main answers both with the usage text.
    return all.at(name);
}

// What is read from the disk is read once; the evenings' processes inherit it.
void OpenGame(const std::string& assets) {
#ifdef M_TRIM_THRESHOLD
    // Else each kitchen's memory goes back to the system, and comes again page by page for the next.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    // Requests below 32 MiB (1 << 25) now come from the heap, which may keep up to 1 GiB (1 << 30)
    // free at its top before it gives memory back.
    mallopt(M_MMAP_THRESHOLD, 1 << 25);
#endif
    // The folder must be set first, because the lines below read from Files::Assets().
    if (!assets.empty()) Files::SetAssets(assets);
    Pictures::Open(Files::Assets());
    Animations::Read(Files::Assets() / "animations.json");
    RegisterEverything();
}

// Copies the plan with the seed counted up: seed 3 and four times give the seeds 3, 4, 5 and 6.
// With zero times or fewer the list is empty.
std::vector<Plan> Repeat(Plan plan, int times) {
    std::vector<Plan> plans;
    for (int i = 0; i < times; ++i, ++plan.seed) plans.push_back(plan);
    return plans;
}

// Prints one fault a line and returns how many there were, from which the callers make their exit
// code.
int TellFaults(std::span<const Plan> plans, std::span<const Outcome> outcomes) {
    const std::vector<std::string> faults = Faults(plans, outcomes);
    for (const std::string& fault : faults) fmt::print("{}\n", fault);
    return static_cast<int>(faults.size());
}

// A single evening is told by itself, followed by its moments; any other number goes to
// TellEvenings as a group. One fault among them is enough for exit code 1.
int PlayLevel(const Plan& plan, int seeds) {
    const std::vector<Plan> plans = Repeat(plan, seeds);
    const std::vector<Outcome> outcomes = PlayAll(plans);
    fmt::print("{}", seeds == 1 ? TellEvening(plan, outcomes.front()) : TellEvenings(plan, outcomes));
    if (seeds == 1) fmt::print("{}", outcomes.front().moments.data());
    return TellFaults(plans, outcomes) == 0 ? 0 : 1;
}

// Looks a restaurant up by its place. The jobs keep the result beyond JobOf, so it must stay a
// reference into Restaurants and never become one to a local copy.
const Restaurant& RestaurantNamed(std::string_view word) {
    const auto found = std::ranges::find(Restaurants, word, &Restaurant::place);
    if (found == Restaurants.end()) throw std::invalid_argument(std::string(word));
    return *found;
}

Trip TripOf(const Plan& plan, const Options& options) {
    const int from = std::stoi(ValueOf(options, "--from", "1"));
    // Without --until, the journey ends with the last level of the restaurant that level from
    // belongs to.
    const int until =
        options.contains("--until") ? std::stoi(options.at("--until")) : RestaurantOfLevel(from).lastLevel;
    // A journey either shops by itself (own) or buys only what a lesson asks for (none), so it
    // can't start with everything bought.
    if (from < 1 || from > until || plan.upgrades == Upgrades::Full) throw std::invalid_argument("no such journey");
    // Whoever is to have two or three stars must at least travel to the end of the first
    // restaurant.
    if (plan.stars > 1 && until < Restaurants.front().lastLevel) throw std::invalid_argument("no replays yet");
    const std::string size = ValueOf(options, "--size", "1365x768");
    if (size.find('x') == std::string::npos) throw std::invalid_argument(size);
    // stoi stops at the first character that is no digit, so "1024x768" gives the width 1024, and
    // the height is read from behind the x. Curiosity comes in percent and is kept as a share: 2
    // becomes 0.02.
    return {.until = until,
            .stars = plan.stars,
            .skill = plan.skill,
            .seed = plan.seed,
            .curiosity = std::stof(ValueOf(options, "--curious", "0")) / 100,
            .pictures = ValueOf(options, "--pictures", ""),
            .lessons = ValueOf(options, "--lessons", ""),
            .width = std::stoi(size),
            .height = std::stoi(size.substr(size.find('x') + 1)),
            .from = from,
            .shops = plan.upgrades == Upgrades::Own,
            .isEager = options.contains("--eager"),
            .isStrict = options.contains("--strict"),
            .isHasty = plan.isHasty};
}

// Plays the levels through a Book and prints its table, or the details when one class was asked
// for. Faults are printed in either case, but only --strict turns them into exit code 1.
int PlayRestaurant(const Restaurant& restaurant, const Plan& like, int seeds, const Options& options) {
    // What counts is whether --class was given, not its value, since like.stars is 1 by default
    // too: "--class 1" plays one class in detail, while no --class plays all three.
    const bool isOneClass = options.contains("--class"), isStrict = options.contains("--strict");
    Book book(restaurant, like, isOneClass ? std::vector{like.stars} : std::vector{1, 2, 3});
    book.Play(seeds);
    if (isStrict) book.PlayDoubtful();
    else book.PlaySlowly(seeds);
    fmt::print("{}", isOneClass ? book.Details() : book.Overview());
    std::vector<std::string> faults = book.Faults(isStrict);
    // The growing street has a book of its own, played only in a strict run over all classes. Its
    // faults join those of the first book, but its table isn't printed.
    if (isStrict && !isOneClass) {
        Book growing = Book::WhileGrowing(restaurant, like);
        growing.Play(seeds);
        growing.PlayDoubtful();
        std::ranges::move(growing.Faults(true), std::back_inserter(faults));
    }
    for (const std::string& fault : faults) fmt::print("{}\n", fault);
    return faults.empty() || !isStrict ? 0 : 1;
}

// Every evening of the restaurant, with one star to three.
int PlayHastily(const Restaurant& restaurant, Plan plan, int seeds) {
    // All evenings go into one list, so that PlayAll gets the whole restaurant at once. Fifteen
    // levels with 20 seeds would make 15 * 3 * 20 = 900 evenings.
    std::vector<Plan> plans;
    for (plan.level = restaurant.firstLevel; plan.level <= restaurant.lastLevel; ++plan.level)
        for (plan.stars = 1; plan.stars <= 3; ++plan.stars)
            for (const Plan& evening : Repeat(plan, seeds)) plans.push_back(evening);
    const std::vector<Outcome> outcomes = PlayAll(plans);
    float seconds = 0;
    for (const Outcome& evening : outcomes) seconds += evening.seconds;
    const int faults = TellFaults(plans, outcomes);
    fmt::print("{}: {} hasty evenings, {:.1f} hours, {} faults\n", restaurant.place, plans.size(), seconds / 3600,
               faults);
    return faults == 0 ? 0 : 1;
}

// Plays the night shift at the restaurant's last level, whatever --level says, and prints one line
// for each skill with all its seeds side by side. Faults are added up over the skills, so one of
// them anywhere gives exit code 1.
int PlayNights(const Restaurant& restaurant, Plan plan, int seeds, bool isOneSkill) {
    plan.level = restaurant.lastLevel;
    plan.isNight = true;
    int faults = 0;
    // Both branches are spans, so one loop serves for a single skill and for all. The span holds
    // the address of the Skill and not of plan.skill, which is why the loop may assign plan.skill
    // without disturbing itself.
    for (const Skill& skill : isOneSkill ? std::span(plan.skill, 1) : std::span<const Skill>(kSkills)) {
        plan.skill = &skill;
        const std::vector<Plan> plans = Repeat(plan, seeds);
        const std::vector<Outcome> outcomes = PlayAll(plans);
        fmt::print("{:<9} {:<8} rounds", restaurant.place, skill.name);
        for (const Outcome& night : outcomes) {
            // Whatever is neither burnt nor binned is called "left" here, but the print below uses
            // this word only for ends that come before Hung in the enum. From Hung on it says "no
            // end", so the order of Outcome's ends matters.
            const char* end = night.end == Outcome::Burnt ? "burnt" : night.end == Outcome::Binned ? "binned" : "left";
            fmt::print("  {} ({:.0f} s, {}, {} for a goal)", night.stage, night.seconds,
                       night.end < Outcome::Hung ? end : "no end", night.specialities);
        }
        fmt::print("\n");
        faults += TellFaults(plans, outcomes);
    }
    return faults == 0 ? 0 : 1;
}

// All options are read here, and wrong ones throw.
Job JobOf(const Options& options) {
    // With --restaurant there are 20 seeds unless --seeds says otherwise, and without it one.
    // Nothing is played in this function: it only returns the job, because the game isn't open
    // yet.
    const int seeds = std::stoi(ValueOf(options, "--seeds", options.contains("--restaurant") ? "20" : "1"));
    const Plan plan{.level = std::stoi(ValueOf(options, "--level", "1")),
                    .stars = std::stoi(ValueOf(options, "--class", "1")),
                    .next = std::stoi(ValueOf(options, "--next", "0")),
                    .skill = &SkillNamed(ValueOf(options, "--skill", "average")),
                    .upgrades = UpgradesNamed(ValueOf(options, "--upgrades", "own")),
                    .seed = std::stoull(ValueOf(options, "--seed", "1")),
                    .isHasty = options.contains("--hasty")};
    if (plan.level < 1 || plan.level > Restaurants.back().lastLevel || plan.stars < 1 || plan.stars > 3)
        throw std::invalid_argument("no such level");
    // The default is the one value allowed, so this throws only when --services was given with
    // another.
    if (ValueOf(options, "--services", "fake") != "fake") throw std::invalid_argument("--services");
    const Restaurant* restaurant =
        options.contains("--restaurant") ? &RestaurantNamed(options.at("--restaurant")) : nullptr;
    // From here on the first task that matches wins: listen, boosters, monkey, journey, endless,
    // then the restaurant's own tasks. The jobs capture copies of the locals, since they run after
    // this function has returned.
    if (options.contains("--listen")) {
        const std::string folder = options.at("--listen");
        return [=] { return ListenEverywhere(plan, folder == "-" ? "" : folder, restaurant) ? 0 : 1; };
    }
    // The comma drops what print returns, so this job's exit code is 0 whatever the table says.
    if (options.contains("--boosters")) return [=] { return fmt::print("{}", TellBoosters(plan, seeds)), 0; };
    if (options.contains("--monkey")) return [=] { return Romp(plan.seed, seeds, plan.isHasty) ? 0 : 1; };
    // TripOf is called while the job is made, not when it runs, so its exceptions still reach the
    // catch in main.
    if (options.contains("--journey")) return [trip = TripOf(plan, options)] { return Travel(trip) ? 0 : 1; };
    if (options.contains("--endless")) {
        const Restaurant& its = RestaurantNamed(options.at("--endless"));
        // Capturing its by reference binds to the Restaurant it refers to and not to the local
        // name, so the job can use it after this block has ended.
        return [=, &its, isOneSkill = options.contains("--skill")] { return PlayNights(its, plan, seeds, isOneSkill); };
    }
    // Read insists on a task, and all others have been dealt with, so only --level can lead here.
    if (!restaurant) return [=] { return PlayLevel(plan, seeds); };
    if (options.contains("--tune")) {
        // Zero tells Tune that the option wasn't given; plan.level and plan.stars can't tell, as
        // they are 1 by default.
        const int level = options.contains("--level") ? plan.level : 0;
        const int stars = options.contains("--class") ? plan.stars : 0;
        return [=] { return Tune(*restaurant, seeds, level, stars) ? 0 : 1; };
    }
    // This comes after --tune, which therefore wins when both are given.
    if (plan.isHasty) return [=] { return PlayHastily(*restaurant, plan, seeds); };
    return [=] { return PlayRestaurant(*restaurant, plan, seeds, options); };
}
}  // namespace

// Reads the options, then opens the game, then runs the job. The exit code is 2 for a wrong
// command line, and otherwise the job's own: 0 when all went well, 1 when not.
int main(int count, char** words) {
    Options options;
    Job job;
    // Only the reading of options is guarded. Numbers that stoi can't read or that are too large
    // throw logic errors as well, and so end in the usage text; the same exceptions from the game
    // itself must not be caught here.
    try {
        options = Read(count, words);
        job = JobOf(options);
    } catch (const std::logic_error&) {
        fmt::print(stderr, "{}", kUsage);
        return 2;
    }
    // JobOf has already checked the value, so it is enough that the option is there.
    if (options.contains("--services")) PlugInPretendServices();
    OpenGame(ValueOf(options, "--assets", ""));
    return job();  // whatever the game throws is a crash
}
