/*
 * Runs the frames and owns two object trees, one for the running scene and one that outlives it.
 * Components wait in toStart until StartAll starts them, then join frames, where Step calls them
 * until they leave. Whatever is handed to Bury keeps its memory until the end of Step or Clear, so
 * code further up the call stack can still be inside it. All this state is shared through All(),
 * and callbacks may change it at nearly any point, so lists are swapped out before they are worked
 * through, or walked by index.
 */
#include "engine/stage/Stage.h"

#include <algorithm>
#include <functional>

#include "engine/time/Task.h"
#include "engine/time/Time.h"
#include "engine/time/Tween.h"

namespace {
struct Everybody {
    std::unique_ptr<Object> scene;
    std::unique_ptr<Object> kept;
    // A Ref, since a component may be gone before its turn comes.
    std::vector<Ref<Component>> toStart;
    std::vector<Component*> frames;  // the components that hear each frame; null: one that left during the frame
    std::vector<std::unique_ptr<Object>> deadObjects;
    std::vector<std::unique_ptr<Component>> deadComponents;
    std::vector<std::function<void()>> atFrameEnd;
};

// Never torn down: at the end of the program nothing may wake up once more.
Everybody& All() {
    static Everybody& all = *new Everybody;
    return all;
}

// The first name of the path may match at any depth below top; the rest is looked up from there.
// For "Menu/Buttons/Ok", Child gets "Buttons/Ok". The top itself isn't compared, and a hidden
// object hides all that lies below it.
Object* FindShown(const Object& top, std::string_view path) {
    const std::size_t slash = path.find('/');
    for (const auto& child : top.Everything()) {
        if (!child->IsActive()) continue;
        if (child->name == path.substr(0, slash)) {
            if (slash == std::string_view::npos) return child.get();
            if (Object* found = child->Child(path.substr(slash + 1)); found && found->IsActive()) return found;
        }
        // Also reached when the name matched but the rest is missing or hidden: another object of
        // that name may lie further on.
        if (Object* found = FindShown(*child, path)) return found;
    }
    return nullptr;
}
}  // namespace

Object& Stage::Scene() {
    if (!All().scene) {
        All().scene = std::make_unique<Object>("Scene");
        All().scene->awake_ = true;
    }
    return *All().scene;
}

Object& Stage::Kept() {
    if (!All().kept) {
        All().kept = std::make_unique<Object>("Kept");
        All().kept->awake_ = true;
    }
    return *All().kept;
}

void Stage::Keep(Object& object) { object.MoveTo(Kept()); }

void Stage::ClearScene() {
    if (!All().scene) return;
    // Taken out first, so that an OnDestroy which asks for Scene() gets a new top and not the
    // dying one.
    std::unique_ptr<Object> old = std::move(All().scene);
    old->DieWithAll();
    old->TellTheEnd();
    Bury(std::move(old));
}

void Stage::Clear() {
    ClearScene();
    if (std::unique_ptr<Object> kept = std::move(All().kept)) {
        kept->DieWithAll();
        kept->TellTheEnd();
    }
    TaskStore::Clear();
    TimerStore::Clear();
    Tween::Clear();
    Everybody& all = All();
    all.toStart.clear();
    all.frames.clear();
    all.atFrameEnd.clear();
    all.deadComponents.clear();
    all.deadObjects.clear();
}

void Stage::Build(const std::function<void(Object& scene)>& build) {
    ClearScene();
    Object& scene = Scene();
    scene.awake_ = false;
    build(scene);
    scene.Wake();
}

void Stage::Step(float seconds) {
    Time::Advance(seconds);
    StartAll();
    TimerStore::Step();
    auto& frames = All().frames;
    const std::size_t before = frames.size();  // a component that joins now has its first frame next time
    // By index, since OnFrame may add to frames and so move its storage.
    for (std::size_t i = 0; i < before; ++i)
        if (frames[i]) frames[i]->OnFrame();
    TaskStore::Step();
    Tween::StepAll();
    StartAll();  // everything that was shown in this frame starts before the player sees it
    TaskStore::EndOfFrame();
    // An action that calls WhenFrameEnds again adds to the new, empty list and so runs one frame
    // later.
    for (const auto& action : std::exchange(All().atFrameEnd, {})) action();

    if (std::ranges::find(frames, nullptr) != frames.end()) {
        // With A, null, C in the list, C moves from slot 2 to slot 1. Without the new number,
        // LeaveFrames would later empty the wrong entry.
        std::erase(frames, nullptr);
        for (std::size_t i = 0; i < frames.size(); ++i) frames[i]->frameSlot_ = static_cast<int>(i);
    }
    // Swapped out before it is cleared: a destructor that buries another component adds to the new
    // list, not to the one being emptied.
    std::exchange(All().deadComponents, {}).clear();
    std::exchange(All().deadObjects, {}).clear();
}

Object* Stage::Find(std::string_view path) {
    Object* found = FindShown(Scene(), path);
    return found ? found : FindShown(Kept(), path);
}

void Stage::WhenFrameEnds(std::function<void()> action) { All().atFrameEnd.push_back(std::move(action)); }

void Stage::AwaitStart(Component& component) { All().toStart.emplace_back(component); }

void Stage::JoinFrames(Component& component) {
    if (!(component.hears_ & Component::Frame) || component.frameSlot_ >= 0) return;
    component.frameSlot_ = static_cast<int>(All().frames.size());
    All().frames.push_back(&component);
}

void Stage::LeaveFrames(Component& component) {
    if (component.frameSlot_ < 0) return;
    // Emptied, not erased: erasing would shift the components behind it, so that their slots were
    // wrong and Step skipped one of them.
    All().frames[static_cast<std::size_t>(component.frameSlot_)] = nullptr;
    component.frameSlot_ = -1;
}

void Stage::Bury(std::unique_ptr<Object> object) {
    if (object) All().deadObjects.push_back(std::move(object));
}

void Stage::Bury(std::unique_ptr<Component> component) { All().deadComponents.push_back(std::move(component)); }

void Stage::StartAll() {
    // Starting a component may show others: they start as well.
    for (auto waiting = std::exchange(All().toStart, {}); !waiting.empty(); waiting = std::exchange(All().toStart, {}))
        for (const Ref<Component>& next : waiting) {
            Component* component = next.Get();
            // A component that was switched off before its turn drops out of the queue unstarted.
            // One that is queued twice starts once, because started_ is set before OnStart runs.
            if (!component || !component->active_ || component->started_) continue;
            component->started_ = true;
            component->OnStart();
            // OnStart may have switched the component off again.
            if (component->active_) JoinFrames(*component);
        }
}
