// How a lower room tells the upper ones what happened without knowing them: it announces, and they listen.
//
//     inline Announcement<int> StarsChanged;                      // in a header of the room that knows
//     StarsChanged(now);                                          // where it happens
//     StarsChanged.Listen(*this, [this](int now) { Show(now); }); // a component or object, for as long as it lives
//     StarsChanged.Listen([](int now) { Count(now); });           // a feature, once when the game starts
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/stage/Ref.h"

class Announcements {
public:
    // Ends all listening that has no owner of its own: the game is over, or is about to start anew.
    static void ForgetAll() { Everlasting() = std::make_unique<Living>(); }

private:
    template <class... What>
    friend class Announcement;

    static std::unique_ptr<Living>& Everlasting() {
        static auto& owner = *new std::unique_ptr<Living>(new Living);  // outlives every other static
        return owner;
    }
};

template <class... What>
class Announcement {
public:
    using Hear = std::function<void(What...)>;

    void Listen(Ref<Living> who, Hear hear) {
        std::erase_if(listeners_, [](const Listener& one) { return !one.who; });
        listeners_.push_back({who, std::move(hear)});
    }
    void Listen(Hear hear) { Listen(*Announcements::Everlasting(), std::move(hear)); }

    // Everybody who listens is called inside this call, in the order in which they began to listen. Those who begin to
    // listen meanwhile hear the next announcement.
    void operator()(What... what) const {
        for (const Listener& one : std::vector(listeners_))
            if (one.who) one.hear(what...);
    }

private:
    struct Listener {
        Ref<Living> who;
        Hear hear;
    };
    std::vector<Listener> listeners_;
};
