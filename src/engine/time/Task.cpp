/*
 * Keeps the coroutines that are under way and wakes them when their wait is over. A story enters
 * through Begin, is laid into the parked list by Park, goes on when Step or EndOfFrame finds it
 * due, and leaves through End, which destroys its frame. Stories await one another by number, not
 * by pointer, since an ended story's memory is gone.
 */
#include "engine/time/Task.h"

#include <algorithm>
#include <vector>

namespace {
struct Parked {
    TaskStore::Story* story;  // null: the story went on, or was ended
    TaskStore::Wait wait;
};

std::vector<TaskStore::Story*> stories;
std::vector<Parked> parked;
long lastNumber = 0;
bool hasFreedAnother = false;  // a story has ended that another one was waiting for

bool IsDue(const TaskStore::Wait& wait) {
    using Wait = TaskStore::Wait;
    switch (wait.kind) {
        case Wait::ForTime: return wait.until <= (wait.clock == Clock::Game ? Time::now : Time::real);
        case Wait::ForFrame: return true;
        case Wait::ForCondition: return wait.condition();
        case Wait::ForStory: return !TaskStore::IsTelling(wait.story);
        case Wait::ForEndOfFrame: return false;
    }
    return false;
}

void Resume(std::size_t place) {
    // The slot is emptied first, since the story may park itself again, which can move the list,
    // or may end and be destroyed. Nothing of it is touched after resume.
    TaskStore::Story& story = *std::exchange(parked[place].story, nullptr);
    story.running = true;
    story.handle.resume();
}

void Remove(TaskStore::Story& story) {
    std::erase(stories, &story);
    for (const Parked& other : parked)
        hasFreedAnother |=
            other.story && other.wait.kind == TaskStore::Wait::ForStory && other.wait.story == story.number;
}

void End(TaskStore::Story& story) {
    for (Parked& waiting : parked)
        if (waiting.story == &story) waiting.story = nullptr;
    // Taken off the lists before destroy, because destroying what the story held may search them
    // again. The Story itself lies in the coroutine's frame and goes with it.
    Remove(story);
    story.handle.destroy();
}

// Ending a story destroys what it held, which may end other stories. So the search begins anew each time.
template <class Wanted>
void EndWhere(Wanted wanted) {
    const auto next = [&] {
        return std::ranges::find_if(stories, [&](const auto* story) { return !story->ended && wanted(*story); });
    };
    for (auto found = next(); found != stories.end(); found = next()) {
        // A running story can't be destroyed from within itself, so it is only marked, and Park
        // ends it later.
        if ((*found)->running) (*found)->ended = true;
        else End(**found);
    }
}

void Tidy() {
    std::erase_if(parked, [](const Parked& waiting) { return !waiting.story; });
}
}  // namespace

void TaskStore::Begin(Story& story, Living* owner) {
    story.owner = owner;
    story.number = ++lastNumber;
    if (owner) {
        owner->hasTasks_ = true;
        // With a dead owner the story still runs up to its first wait and ends there.
        story.ended = !owner->IsAlive();
    }
    stories.push_back(&story);
}

void TaskStore::Park(Story& story, Wait wait) {
    story.running = false;
    if (story.ended) return End(story);
    parked.push_back({&story, std::move(wait)});
}

void TaskStore::Finish(Story& story) { End(story); }

void TaskStore::StopAll(const Living& owner) {
    if (owner.hasTasks_) EndWhere([&](const Story& story) { return story.owner == &owner; });
}

bool TaskStore::IsTelling(long number) {
    return std::ranges::any_of(stories, [number](const Story* story) { return story->number == number; });
}

void TaskStore::Step() {
    if (parked.empty()) return;
    const std::size_t before = parked.size();  // a story that begins to wait now, waits at least until the next frame
    do {
        // If A awaits B but stands before it in the list, B's end brings a second round, and A
        // goes on in the same frame.
        hasFreedAnother = false;
        for (std::size_t i = 0; i < before; ++i)
            if (parked[i].story && IsDue(parked[i].wait)) Resume(i);
    } while (hasFreedAnother);
    Tidy();
}

void TaskStore::EndOfFrame() {
    const std::size_t before = parked.size();
    for (std::size_t i = 0; i < before; ++i)
        if (parked[i].story && parked[i].wait.kind == Wait::ForEndOfFrame) Resume(i);
}

void TaskStore::Clear() {
    EndWhere([](const Story&) { return true; });
    Tidy();
}
