#include "Crowd.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <csignal>
#include <map>
#include <thread>

#include "Shared.h"

namespace {
constexpr unsigned kPatience = 120;  // seconds of the machine's time: an evening that takes longer will never end

// A new process has to read the kitchen and be given its memory page by page, which takes longer than an evening. So
// each process stays, and plays the next evening that no other has taken.
[[noreturn]] void Work(std::span<const Plan> plans, std::span<Outcome> outcomes, std::atomic<std::size_t>& next,
                       std::size_t& playing) {
    while ((playing = next++) < plans.size()) {
        alarm(kPatience);
        outcomes[playing] = PlayEvening(plans[playing]);
    }
    _exit(0);
}
}  // namespace

std::vector<Outcome> PlayAll(std::span<const Plan> plans) {
    const std::size_t seats = std::min<std::size_t>(std::max(std::thread::hardware_concurrency(), 1u), plans.size());
    const Shared<Outcome> outcomes(plans.size());
    const Shared<std::atomic<std::size_t>> next;
    const Shared<std::size_t> playing(seats);
    std::map<pid_t, std::size_t> seated;
    const auto take = [&](std::size_t seat) {
        const pid_t process = fork();
        if (process == 0) Work(plans, outcomes.all, *next, playing.all[seat]);
        if (process > 0) seated[process] = seat;
    };

    for (std::size_t seat = 0; seat < seats; ++seat) take(seat);
    while (!seated.empty()) {
        int status = 0;
        const auto left = seated.extract(wait(&status));
        if (!left || playing.all[left.mapped()] >= plans.size()) continue;
        if (WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM)
            outcomes.all[playing.all[left.mapped()]].end = Outcome::Hung;
        take(left.mapped());
    }
    return {outcomes.all.begin(), outcomes.all.end()};
}
