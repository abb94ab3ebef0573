#include "Journey.h"

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <set>

#include "Fairness.h"
#include "Shared.h"
#include "Shopping.h"
#include "Sitting.h"
#include "ads/EventLog.h"
#include "core/rules/Openings.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/PreferenceKeys.h"
#include "core/support/Links.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Window.h"
#include "engine/store/Chance.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"

namespace {
using End = Sitting::End;

constexpr unsigned kLongest = 300;  // seconds of the machine's time, for a sitting
constexpr DateTime kFirstDay{2024, 5, 17, 12, 30};
constexpr double kDay = 86400, kUntilEvening = 7 * 3600;

// The player's folder, for as long as the journey takes.
class Folder {
public:
    Folder() {
        // A killed journey may have left its save, and its process number comes again.
        std::filesystem::remove_all(path);
        std::filesystem::create_directories(path);
    }
    ~Folder() {
        std::error_code ignored;
        std::filesystem::remove_all(path, ignored);
    }
    Folder(const Folder&) = delete;
    Folder& operator=(const Folder&) = delete;

    const std::filesystem::path path = std::filesystem::temp_directory_path() / fmt::format("tavolin-{}", getpid());
};

// A quarter of an hour at noon, and one in the evening. Now and then the game is killed in the middle of something, and
// now and then it gets late, until that has cost all hearts twice.
Sitting::Mood MoodOf(int sitting, const Diary& diary) {
    constexpr double kFirstLook = 12, kUsual = 900, kLate = 2400;
    if (sitting == 0) return {.length = kFirstLook, .isKilled = true};  // many look for a moment only
    const bool isLate = sitting % 10 == 9 && diary.deeds[Diary::Night] > 0 && diary.deeds[Diary::WaitForHeart] < 2;
    if (isLate) return {.length = kLate, .isTired = true};
    return {.length = kUsual, .isKilled = sitting % 5 == 2};
}

// The save of a player who has won each level before this one once, and has shopped on the way.
End ComeAsFarAs(const Trip& trip, const std::filesystem::path& folder) {
    Preferences::Open(folder / "progress.db");
    GameUtils::SetLevel(trip.from, 1);
    // The other stars opened this street.
    Purse::Set(&ModelReward::stars, trip.from - RestaurantOfLevel(trip.from).firstLevel);
    Purse::Set(&ModelReward::coin, CoinsLeftAt(trip.from));
    for (const Restaurant& restaurant : Restaurants)
        if (restaurant.firstLevel <= trip.from && trip.from > Opening(Feature::Upgrades).level && trip.shops)
            BuyUpgrades(std::min(trip.from, restaurant.lastLevel), 1, Upgrades::Own);
    Preferences::Commit();
    return Sitting::Arrived;
}

End SitDown(const Trip& trip, const std::filesystem::path& folder, Sitting::Mood mood, Diary& diary,
            End (Sitting::*play)()) {
    std::set<std::string, std::less<>> complaints;
    Log::SendTo([&complaints](Log::Level level, std::string_view text) {
        if (level != Log::Level::Info && complaints.emplace(text).second) fmt::print("          {}\n", text);
    });
    PreferenceKeys::WatchOver();
    Links::opened = [](const std::string&) {};
    Files::SetPlayer(folder);
    Preferences::Open(folder / "progress.db");
    EventLog::Open(folder / "events.log");
    const bool isWatched = !trip.pictures.empty() || !trip.lessons.empty();
    if (isWatched && !Window::Open({.width = trip.width, .height = trip.height, .isSeen = false}))
        return Sitting::Stuck;
    const End end = (Sitting(trip, mood, diary).*play)();
    return complaints.empty() ? end : Sitting::Stuck;
}

// Every start of the game is a new one, and it ends without a goodbye: what isn't on the disk then is lost.
// What the game throws is a crash: it must not reach main(), whose exit code would read as an End.
template <class Play>
End InOwnProcess(Play&& play) noexcept {
    std::fflush(stdout);
    const pid_t process = fork();
    if (process == 0) {
        alarm(kLongest);
        const End end = play();
        std::fflush(stdout);
        _exit(end);
    }
    int status = 0;
    if (process < 0 || waitpid(process, &status, 0) != process) {
        std::perror("The game can't be started");
        return Sitting::Stuck;
    }
    if (WIFEXITED(status)) return static_cast<End>(WEXITSTATUS(status));
    fmt::print("The game {}.\n", WTERMSIG(status) == SIGALRM ? "hangs" : "crashed");
    return Sitting::Stuck;
}

bool IsAsItShouldBe(const Trip& trip, End end, const Diary& diary) {
    std::vector<std::string> faults;
    if (end != Sitting::Arrived) faults.emplace_back("The journey has not come to its end");
    else if (trip.from == 1 && trip.shops) faults = NeverDone(diary);
    if (trip.isStrict)
        for (const std::string& fault : Unfairnesses(diary)) faults.push_back(fault);
    fmt::print("\n{}", diary.Table());
    for (const std::string& fault : faults) fmt::print("! {}\n", fault);
    fmt::print("{}\n", diary.LastLine());
    return faults.empty();
}
}  // namespace

bool Travel(const Trip& trip) {
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);  // a crash leaves all lines behind
    for (const std::filesystem::path& pictures : {trip.pictures, trip.lessons})
        if (!pictures.empty()) std::filesystem::create_directories(pictures);
    const Folder folder;
    if (trip.from > 1 && InOwnProcess([&] { return ComeAsFarAs(trip, folder.path); }) != Sitting::Arrived) return false;
    const Shared<Diary> diary;
    diary->level = trip.from - 1;
    End end = Sitting::PutAway;
    int findings = 0;
    // The stars that open the next street may take them back to the first level of this one.
    const int levels = trip.until - RestaurantOfLevel(trip.from).firstLevel + 1;
    for (int sitting = 0; end == Sitting::PutAway && sitting <= trip.stars * (levels + 1) + 1; ++sitting) {
        diary->day = sitting / 2 + 1;
        const bool wasOnTheWay = diary->level < trip.until;
        end = InOwnProcess([&] {
            Chance::Seed(1000 * trip.seed + static_cast<std::uint64_t>(sitting));
            WallClock::Set(kFirstDay + (diary->day - 1) * kDay + sitting % 2 * kUntilEvening);
            return SitDown(trip, folder.path, MoodOf(sitting, *diary), *diary, &Sitting::Play);
        });
        // What a hasty hand has found is told by now. It goes on from what was saved.
        if (trip.isHasty && end == Sitting::Stuck) {
            ++findings;
            end = Sitting::PutAway;
        }
        if (end == Sitting::PutAway && wasOnTheWay && diary->level >= trip.until)
            fmt::print("\n{}{}\n\n", diary->Table(), diary->LastLine());
    }

    if (trip.isHasty) {
        fmt::print("{} sittings went wrong in {:.1f} hours: player --journey --hasty --from {} --until {} --seed {}\n",
                   findings, diary->seconds / 3600, trip.from, trip.until, trip.seed);
        return findings == 0;
    }
    return IsAsItShouldBe(trip, end, *diary);
}

bool Romp(std::uint64_t seed, int seeds, bool isHasty) {
    constexpr std::array kSaves = {1, 15, 5, 41, 8, 131, 10, 170, 16, 250, 13, 101, 221, 71, 191};
    constexpr double kLength = 300;
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
    int failed = 0;
    for (const std::uint64_t end = seed + static_cast<std::uint64_t>(seeds); seed < end; ++seed) {
        const Trip trip{
            .skill = &kSkills[0], .seed = seed, .from = kSaves[(seed - 1) % kSaves.size()], .isHasty = isHasty};
        const Folder folder;
        End how = trip.from > 1 ? InOwnProcess([&] { return ComeAsFarAs(trip, folder.path); }) : Sitting::Arrived;
        // The second sitting finds whatever the first has left.
        for (int sitting = 0; sitting < 2 && how == Sitting::Arrived; ++sitting)
            how = InOwnProcess([&] {
                Chance::Seed(1000 * seed + static_cast<std::uint64_t>(sitting));
                WallClock::Set(kFirstDay + static_cast<double>(seed % 7) * kDay + sitting * kUntilEvening);
                Diary unread;
                return SitDown(trip, folder.path, {.length = kLength}, unread, &Sitting::Romp);
            });
        if (how == Sitting::Arrived) continue;
        ++failed;
        fmt::print("It went wrong from level {} on: player --monkey --seed {}{}\n\n", trip.from, seed,
                   isHasty ? " --hasty" : "");
    }
    fmt::print("monkey: {} passed, {} failed\n", seeds - failed, failed);
    return failed == 0;
}
