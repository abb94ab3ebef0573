#include "Crowd.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <deque>
#include <map>
#include <thread>

namespace {
constexpr unsigned kPatience = 30;  // seconds of the machine's time: whoever takes longer will never end

// A new process costs more than the evening that it plays, so each plays several. Their outcomes wait in a pipe.
constexpr std::size_t kInOneSitting = 20;
static_assert(kInOneSitting * sizeof(Outcome) <= 8192);

struct Sitting {
    std::size_t first;
    std::size_t end;
    int reply = -1;
};

pid_t Send(std::span<const Plan> plans, Sitting& sitting) {
    int pipe[2];
    if (::pipe(pipe) != 0) return -1;
    const pid_t process = fork();
    if (process == 0) {
        for (std::size_t i = sitting.first; i < sitting.end; ++i) {
            alarm(kPatience);
            const Outcome outcome = PlayEvening(plans[i]);
            if (write(pipe[1], &outcome, sizeof outcome) != sizeof outcome) _exit(1);
        }
        _exit(0);
    }
    close(pipe[1]);
    sitting.reply = pipe[0];
    return process;
}

// Returns the first evening of which nothing was told.
std::size_t Hear(const Sitting& sitting, std::span<Outcome> outcomes) {
    std::size_t next = sitting.first;
    for (Outcome told; next < sitting.end && read(sitting.reply, &told, sizeof told) == sizeof told;)
        outcomes[next++] = told;
    close(sitting.reply);
    return next;
}
}  // namespace

std::vector<Outcome> PlayAll(std::span<const Plan> plans) {
    const std::size_t atOnce = std::max(std::thread::hardware_concurrency(), 1u);
    const std::size_t each = std::clamp<std::size_t>(plans.size() / atOnce, 1, kInOneSitting);
    std::deque<Sitting> waiting;
    for (std::size_t first = 0; first < plans.size(); first += each)
        waiting.push_back({first, std::min(first + each, plans.size())});

    std::vector<Outcome> outcomes(plans.size());
    std::map<pid_t, Sitting> playing;
    while (!waiting.empty() || !playing.empty()) {
        if (!waiting.empty() && playing.size() < atOnce) {
            if (const pid_t process = Send(plans, waiting.front()); process > 0) playing[process] = waiting.front();
            waiting.pop_front();
            continue;
        }
        int status = 0;
        const auto done = playing.extract(wait(&status));
        if (!done) continue;
        const Sitting& sitting = done.mapped();
        const std::size_t untold = Hear(sitting, outcomes);
        if (untold == sitting.end) continue;
        if (WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM) outcomes[untold].end = Outcome::Hung;
        if (untold + 1 < sitting.end) waiting.push_back({untold + 1, sitting.end});
    }
    return outcomes;
}
