// Stories that take time, told in order: a member function that returns Task may wait in the middle.
//
//     Task Customer::Leave() {
//         co_await Seconds(0.5f);
//         object.Destroy();
//     }
//
// It runs at once until its first wait, goes on while its object is hidden, and ends silently with its component.
#pragma once

#include <coroutine>
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/stage/Ref.h"
#include "engine/time/Time.h"

class TaskStore {
public:
    struct Wait {
        enum Kind { ForTime, ForFrame, ForEndOfFrame, ForCondition, ForStory } kind = ForFrame;
        double until = 0;
        Clock clock = Clock::Game;
        std::function<bool()> condition = {};
        long story = 0;
    };

    struct Story {
        std::coroutine_handle<> handle;
        const Living* owner = nullptr;
        long number = 0;
        bool running = true;
        bool ended = false;  // the story was ended while it was running, and stops at its next wait
    };

    static void Begin(Story& story, Living* owner);
    static void Park(Story& story, Wait wait);  // may end the story: nothing of it may be touched afterwards
    static void Finish(Story& story);           // the stories that await this one go on
    static void StopAll(const Living& owner);
    static bool IsTelling(long number);  // the story hasn't ended yet

    static void Step();        // once a frame
    static void EndOfFrame();  // after everything else of the frame
    static void Clear();
};

class Task {
public:
    struct promise_type : TaskStore::Story {
        promise_type() { TaskStore::Begin(*this, nullptr); }
        // The compiler hands over the component whose function it is, and the function's arguments.
        template <class Teller, class... Arguments>
        explicit promise_type(Teller& teller, Arguments&...) {
            // Some compilers take Teller for a reference here.
            if constexpr (std::is_base_of_v<Living, std::remove_reference_t<Teller>>) TaskStore::Begin(*this, &teller);
            else TaskStore::Begin(*this, nullptr);
        }

        Task get_return_object() {
            handle = std::coroutine_handle<promise_type>::from_promise(*this);
            return Task(*this);
        }
        std::suspend_never initial_suspend() noexcept { return {}; }
        auto final_suspend() noexcept {
            struct Last {
                bool await_ready() noexcept { return false; }
                void await_suspend(std::coroutine_handle<promise_type> told) noexcept {
                    TaskStore::Finish(told.promise());
                }
                void await_resume() noexcept {}
            };
            return Last{};
        }
        void return_void() {}
        void unhandled_exception() { throw; }
    };

    // A story may await another one. It goes on when the other has come to its end, or was ended with its component.
    bool await_ready() const { return !TaskStore::IsTelling(number_); }
    void await_suspend(std::coroutine_handle<promise_type> waiting) const {
        TaskStore::Park(waiting.promise(), {.kind = TaskStore::Wait::ForStory, .story = number_});
    }
    void await_resume() const {}

    bool IsRunning() const { return TaskStore::IsTelling(number_); }

private:
    explicit Task(const TaskStore::Story& story) : number_(story.number) {}
    long number_;
};

// What a story can wait for.
struct Waiting {
    TaskStore::Wait wait;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<Task::promise_type> story) {
        TaskStore::Park(story.promise(), std::move(wait));
    }
    void await_resume() const {}
};

inline Waiting Seconds(float seconds) {
    return {{.kind = TaskStore::Wait::ForTime, .until = Time::now + seconds, .clock = Clock::Game}};
}
inline Waiting RealSeconds(float seconds) {
    return {{.kind = TaskStore::Wait::ForTime, .until = Time::real + seconds, .clock = Clock::Real}};
}
inline Waiting NextFrame() { return {{.kind = TaskStore::Wait::ForFrame}}; }
inline Waiting EndOfFrame() { return {{.kind = TaskStore::Wait::ForEndOfFrame}}; }
inline Waiting Until(std::function<bool()> condition) {
    return {{.kind = TaskStore::Wait::ForCondition, .condition = std::move(condition)}};
}
