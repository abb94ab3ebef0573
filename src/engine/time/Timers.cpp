#include "engine/time/Timers.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "engine/stage/Component.h"

namespace {
struct Timer {
    double due;
    long number;  // of two calls due at the same moment, the one armed first goes first
    float period;
    Clock clock;
    Component* owner;  // null: cancelled
    TimerStore::Call call;
};

constexpr double kNever = std::numeric_limits<double>::infinity();

std::vector<Timer> timers;
double nextDue[2] = {kNever, kNever};
long lastNumber = 0;

void Make(const TimerStore::Call& call, Component& owner) {
    if (call.method) (owner.*call.method)();
    else call.action();
}

template <class Wanted>
void CancelWhere(const Component& owner, Wanted wanted) {
    for (Timer& timer : timers)
        if (timer.owner == &owner && wanted(timer)) timer.owner = nullptr;
}

// The call that has been due for longest, among those armed before this frame's calls; none: the number of timers.
std::size_t FindDue(long newest) {
    std::size_t found = timers.size();
    std::pair<double, long> first{0, newest + 1};
    for (std::size_t i = 0; i < timers.size(); ++i) {
        const Timer& timer = timers[i];
        const std::pair turn{timer.due - Now(timer.clock), timer.number};
        if (!timer.owner || timer.number > newest || turn >= first) continue;
        found = i;
        first = turn;
    }
    return found;
}
}  // namespace

void TimerStore::Arm(Component& owner, Call call, float first, float period, Clock clock) {
    if (!owner.IsAlive()) return;
    owner.hasTimers_ = true;
    const double due = Now(clock) + std::max(first, 0.0f);
    timers.push_back({due, ++lastNumber, period, clock, &owner, std::move(call)});
    double& next = nextDue[static_cast<int>(clock)];
    next = std::min(next, due);
}

void TimerStore::Cancel(const Component& owner, Method method) {
    CancelWhere(owner, [method](const Timer& timer) { return timer.call.method == method; });
}

void TimerStore::CancelAll(const Component& owner) {
    if (owner.hasTimers_) CancelWhere(owner, [](const Timer&) { return true; });
}

bool TimerStore::IsArmed(const Component& owner, Method method) {
    return std::ranges::any_of(
        timers, [&](const Timer& timer) { return timer.owner == &owner && timer.call.method == method; });
}

void TimerStore::Step() {
    if (nextDue[0] > Time::now && nextDue[1] > Time::real) return;

    // Calls armed from here on wait for the next frame, even those without a delay.
    const long newest = lastNumber;
    for (std::size_t i = FindDue(newest); i < timers.size(); i = FindDue(newest)) {
        Timer& timer = timers[i];
        Component& owner = *timer.owner;
        if (timer.period > 0) {
            timer.due += timer.period;
            const Call call = timer.call;  // it may arm others, and these move the list
            Make(call, owner);
        } else {
            timer.owner = nullptr;
            const Call call = std::move(timer.call);
            Make(call, owner);
        }
    }

    std::erase_if(timers, [](const Timer& timer) { return !timer.owner; });
    nextDue[0] = nextDue[1] = kNever;
    for (const Timer& timer : timers) {
        double& next = nextDue[static_cast<int>(timer.clock)];
        next = std::min(next, timer.due);
    }
}

void TimerStore::Clear() {
    timers.clear();
    nextDue[0] = nextDue[1] = kNever;
}
