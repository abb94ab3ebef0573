/*
 * Keeps the tree of objects and carries two states through it: alive, and awake, which means that
 * an object and all above it are shown. Waking and sleeping run from an object through its
 * components to its children; adding, moving and showing bring an object in line with its parent.
 * Destruction marks everything as dead, takes the object out of the tree, tells the components and
 * then hands the memory to the stage. Places are not stored but multiplied up through the parents
 * when asked for.
 */
#include "engine/stage/Object.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"

namespace {
// A component's step may change the tree while it is being walked. Dead objects keep their memory until the frame ends,
// so plain pointers are enough.
template <class T>
std::vector<T*> AsTheyAre(const std::vector<std::unique_ptr<T>>& list) {
    std::vector<T*> all;
    all.reserve(list.size());
    for (const auto& one : list) all.push_back(one.get());
    return all;
}
}  // namespace

Object::Object(std::string itsName) : name(std::move(itsName)) {}

Object::~Object() = default;

Object& Object::AddChild(std::string childName) {
    auto child = std::make_unique<Object>(std::move(childName));
    Object& added = *child;
    added.parent_ = this;
    children_.push_back(std::move(child));
    // A child starts in its parent's state. The flag is set without Wake, because the new object
    // has no components or children to tell yet.
    if (!IsAlive()) added.DieWithAll();
    else added.awake_ = awake_;
    return added;
}

int Object::ChildCount() const {
    return static_cast<int>(std::ranges::count_if(children_, [](const auto& child) { return !child->name.empty(); }));
}

// Unnamed children use up no number: with "", A, "" and B inside, 1 gives B. A negative index
// gives null.
Object* Object::Child(int index) const {
    for (const auto& child : children_)
        if (!child->name.empty() && index-- == 0) return child.get();
    return nullptr;
}

// If several children share a name, each is tried in turn, so "Panel/Close" is found even when
// only the second Panel has a Close.
Object* Object::Child(std::string_view path) const {
    const std::size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    for (const auto& child : children_) {
        if (child->name != first) continue;
        if (slash == std::string_view::npos) return child.get();
        if (Object* found = child->Child(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

Object& Object::operator[](std::string_view path) {
    if (Object* child = Child(path)) return *child;
    // The path is followed step by step, so that the same stand-in is found again.
    if (const std::size_t slash = path.find('/'); slash != std::string_view::npos)
        return (*this)[path.substr(0, slash)][path.substr(slash + 1)];
    Log::Once("'{}' has no '{}' inside; an empty one stands in for it", name, path);
    Object& standIn = AddChild(std::string(path));
    standIn.Hide();
    // The caller may want to write on the missing object, or give it a picture.
    standIn.Add<Text>().catchesTouch = false;
    // As the later graphic, the image is what Picture() returns; the text is still found with Get.
    standIn.Add<Image>().catchesTouch = false;
    return standIn;
}

void Object::MoveTo(Object& parent, bool keepPlace) {
    if (!IsAlive() || !parent_ || parent_ == &parent) return;
    // Taken before the move, since it is worked out through the old parent.
    const Placement before = PlaceOnCanvas();
    std::unique_ptr<Object> self = parent_->Release(*this);
    parent_ = &parent;
    parent.children_.push_back(std::move(self));
    if (keepPlace) {
        const Placement above = parent.PlaceOnCanvas();
        // Area grows with the square of size, hence the roots. An object of size 2 on the canvas
        // needs a scale of 4 in a parent of size 0.5; if its scale is 2 now, it is doubled. A flat
        // parent gives no finite size, and the scale stays. The turn is not adjusted.
        const float size = std::sqrt(std::abs(before.Area() / above.Area()));
        const float sizeNow = std::sqrt(std::abs(scale.x * scale.y));
        position = above.Inverse(before.at);
        if (sizeNow > 0 && std::isfinite(size)) scale = scale * (size / sizeNow);
    }
    // Comes after the move, so that steps run by Wake already find the new parent.
    const bool awake = shown_ && parent.awake_;
    if (awake && !awake_) Wake();
    if (!awake && awake_) Sleep();
}

int Object::Index() const {
    int index = 0;
    for (const auto& sibling : parent_->children_) {
        if (sibling.get() == this) break;
        if (!sibling->name.empty()) ++index;
    }
    return index;
}

// The object is taken out first, so the index counts the others only. Moving C to 1 among "", A,
// B, C passes the unnamed one and A and gives "", A, C, B. At 0 it goes behind unnamed siblings
// too; an index that is too high ends at the front.
void Object::SetIndex(int index) {
    if (!parent_) return;
    auto& siblings = parent_->children_;
    const auto self = std::ranges::find(siblings, this, [](const auto& sibling) { return sibling.get(); });
    std::unique_ptr<Object> moved = std::move(*self);
    siblings.erase(self);
    auto place = siblings.begin();
    while (place != siblings.end() && ((*place)->name.empty() ? index > 0 : index-- > 0)) ++place;
    siblings.insert(place, std::move(moved));
}

// The length includes unnamed siblings and the object itself, so it is enough to pass all the
// others.
void Object::ToFront() {
    if (parent_) SetIndex(static_cast<int>(parent_->children_.size()));
}

void Object::Show(bool on) {
    if (shown_ == on || !IsAlive()) return;
    shown_ = on;
    // Under a sleeping parent only the switch changes; Wake reads it when the parent wakes.
    if (parent_ && !parent_->awake_) return;
    if (on) Wake();
    else Sleep();
}

void Object::Destroy() {
    if (!IsAlive()) return;
    // Everything inside is dead before any OnDestroy runs, so Refs already read as null there and
    // a second Destroy returns at once.
    DieWithAll();
    std::unique_ptr<Object> self = parent_ ? parent_->Release(*this) : nullptr;
    TellTheEnd();
    Stage::Bury(std::move(self));
}

void Object::Remove(Component& component) {
    const auto found = std::ranges::find(components_, &component, [](const auto& one) { return one.get(); });
    if (found == components_.end() || !component.IsAlive()) return;
    std::unique_ptr<Component> removed = std::move(*found);
    // Leaves the list before its own code runs, since OnDestroy may change the list.
    components_.erase(found);
    if (graphic_ == removed.get()) graphic_ = nullptr;
    removed->Die();
    removed->CancelAll();
    removed->StopTasks();
    removed->Sleep();
    if (removed->created_) removed->OnDestroy();
    Stage::Bury(std::move(removed));
}

Placement Object::Place() const {
    switch (hold) {
        case Hold::Middle: break;
        case Hold::Left: return Placement::Of({position.x - Canvas::Beyond(), position.y}, turn, scale);
        case Hold::Right: return Placement::Of({position.x + Canvas::Beyond(), position.y}, turn, scale);
        // On a canvas 1.5 times as wide as drawn, a scale.x of 1 becomes 1.5; the height and the
        // position stay.
        case Hold::Stretch:
            return Placement::Of(position, turn, {scale.x * Canvas::width / Canvas::kDrawnWidth, scale.y});
    }
    return Placement::Of(position, turn, scale);
}

Placement Object::PlaceOnCanvas() const {
    Placement place = Place();
    // The outer place must stand on the left. A child at 10 0 in a parent at 100 0 with scale 2
    // lands at 120 0.
    for (const Object* above = parent_; above; above = above->parent_) place = above->Place() * place;
    return place;
}

void Object::SetCanvasPosition(Vec2 point) { position = parent_ ? parent_->PlaceOnCanvas().Inverse(point) : point; }

void Object::Adopt(std::unique_ptr<Component> component) {
    Component& added = *component;
    hears_ |= added.hears_;
    if (auto* graphic = dynamic_cast<Graphic*>(&added)) graphic_ = graphic;
    components_.push_back(std::move(component));
    // Comes after the component is in the list, so that its first steps can find it through the
    // object. In a dead object it dies at once and is not woken.
    if (!IsAlive()) added.Die();
    else if (awake_) added.Wake();
}

std::unique_ptr<Object> Object::Release(Object& child) {
    const auto found = std::ranges::find(children_, &child, [](const auto& one) { return one.get(); });
    std::unique_ptr<Object> released = std::move(*found);
    children_.erase(found);
    return released;
}

// The flag is set first, so a nested call returns at once. A step may put the object back to
// sleep, hence the test after each one.
void Object::Wake() {
    if (awake_) return;
    awake_ = true;
    for (Component* component : AsTheyAre(components_)) {
        component->Wake();
        if (!awake_) return;
    }
    for (Object* child : AsTheyAre(children_)) {
        // The list is a copy: an earlier step may have moved the child away or destroyed it. A
        // destroyed child keeps its parent_, so both tests are needed.
        if (child->parent_ == this && child->shown_ && child->IsAlive()) child->Wake();
        if (!awake_) return;
    }
}

void Object::Sleep() {
    if (!awake_) return;
    awake_ = false;
    for (Component* component : AsTheyAre(components_)) component->Sleep();
    for (Object* child : AsTheyAre(children_)) child->Sleep();
}

// Only marks and runs no component code, so the lists can be walked without a copy.
void Object::DieWithAll() {
    Die();
    for (const auto& component : components_) component->Die();
    for (const auto& child : children_) child->DieWithAll();
}

// Timers and tasks end before OnDestroy, which runs only for components that were created. An
// object's own components hear of the end before its children do.
void Object::TellTheEnd() {
    awake_ = false;
    TaskStore::StopAll(*this);
    for (Component* component : AsTheyAre(components_)) {
        component->CancelAll();
        component->StopTasks();
        component->Sleep();
        if (component->created_) component->OnDestroy();
    }
    for (Object* child : AsTheyAre(children_)) child->TellTheEnd();
}
