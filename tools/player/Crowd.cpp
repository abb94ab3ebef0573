#include "Crowd.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <map>
#include <thread>

namespace {
constexpr unsigned kPatience = 30;  // seconds of the machine's time: whoever takes longer will never end

struct Guest {
    std::size_t number;
    int reply;
};

Guest Send(const Plan& plan, std::size_t number, pid_t& process) {
    int pipe[2];
    if (::pipe(pipe) != 0) return {number, -1};
    process = fork();
    if (process == 0) {
        alarm(kPatience);
        const Outcome outcome = PlayEvening(plan);
        const bool isTold = write(pipe[1], &outcome, sizeof outcome) == sizeof outcome;
        _exit(isTold ? 0 : 1);
    }
    close(pipe[1]);
    return {number, pipe[0]};
}

Outcome Hear(const Guest& guest) {
    Outcome outcome;
    if (read(guest.reply, &outcome, sizeof outcome) != sizeof outcome) outcome = {};
    close(guest.reply);
    return outcome;
}
}  // namespace

std::vector<Outcome> PlayAll(std::span<const Plan> plans) {
    const std::size_t atOnce = std::max(std::thread::hardware_concurrency(), 1u);
    std::vector<Outcome> outcomes(plans.size());
    std::map<pid_t, Guest> playing;
    for (std::size_t next = 0; next < plans.size() || !playing.empty();) {
        if (next < plans.size() && playing.size() < atOnce) {
            pid_t process = -1;
            const Guest guest = Send(plans[next], next, process);
            if (process > 0) playing[process] = guest;
            ++next;
            continue;
        }
        int status = 0;
        const pid_t done = wait(&status);
        const auto guest = playing.find(done);
        if (guest == playing.end()) continue;
        Outcome& outcome = outcomes[guest->second.number] = Hear(guest->second);
        if (WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM) outcome.end = Outcome::Hung;
        playing.erase(guest);
    }
    return outcomes;
}
