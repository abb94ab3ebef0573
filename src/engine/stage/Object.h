// A thing on the stage: it has a name, a place, children that are drawn in order, and components that bring it to life.
#pragma once

#include <memory>
#include <optional>
#include <ranges>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/stage/Canvas.h"
#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"
#include "engine/stage/Ref.h"

class Graphic;

class Object final : public Living {
public:
    std::string name;

    // The object's place in its parent. It turns and grows around this point.
    Vec2 position;
    Vec2 scale{1, 1};
    float turn = 0;
    float alpha = 1;               // of the object and all it holds
    Rect rect;                     // what the object covers, seen from its own point
    Hold hold = Hold::Middle;      // the edge of the screen that it keeps its distance to; its position stays as drawn
    bool clips = false;            // whatever the object holds is neither seen nor tapped outside its rectangle
    std::optional<int> drawOrder;  // the object and all it holds are drawn above everything of a lower order; none: 0

    explicit Object(std::string name = {});
    ~Object() override;

    // The tree.
    Object& AddChild(std::string childName = {});
    Object* Parent() const { return parent_; }
    std::span<const std::unique_ptr<Object>> Everything() const { return children_; }  // with the unnamed paint
    int ChildCount() const;                      // of named children, as are all functions below
    Object* Child(int index) const;              // null: there is none
    Object* Child(std::string_view path) const;  // "Panel/Close"; also finds hidden children. Null: there is none
    Object& operator[](std::string_view path);   // for a child that must be there: a missing one is reported
    void MoveTo(Object& parent, bool keepPlace = false);
    int Index() const;
    void SetIndex(int index);  // 0 is drawn first, behind the others
    void ToFront();

    // Pan0, Pan1, … : the numbered children, each with its number.
    auto Numbered(std::string_view prefix) {
        std::vector<std::pair<int, std::reference_wrapper<Object>>> found;
        for (int i = 0; Object* child = Child(std::string(prefix) + std::to_string(i)); ++i)
            found.emplace_back(i, *child);
        return found;
    }

    // Showing runs its created and enabled steps inside the call. Showing a shown object does nothing.
    void Show(bool on = true);
    void Hide() { Show(false); }
    bool IsShown() const { return shown_; }   // the object's own switch
    bool IsActive() const { return awake_; }  // the object and all above it are shown
    void Destroy();                           // dead at once

    // Components.
    template <class T, class... Arguments>
    T& Add(Arguments&&... arguments) {
        Object* const before = std::exchange(building_, this);
        auto component = std::make_unique<T>(std::forward<Arguments>(arguments)...);
        building_ = before;
        T& added = *component;
        added.hears_ = Component::HearsOf<T>();
        Adopt(std::move(component));
        return added;
    }
    template <class T>
    T* Get() const {
        for (const auto& component : components_)
            if (T* found = dynamic_cast<T*>(component.get()); found && found->IsAlive()) return found;
        return nullptr;
    }
    template <class T>
    T* GetAbove() const {  // from this object, or from the nearest one above that has it
        for (const Object* object = this; object; object = object->parent_)
            if (T* found = object->Get<T>()) return found;
        return nullptr;
    }
    template <class T>
    T* GetBelow() const {  // from this object, or from the first one inside that has it
        if (T* found = Get<T>()) return found;
        for (const auto& child : children_)
            if (T* found = child->GetBelow<T>()) return found;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    void Remove(Component& component);
    std::span<const std::unique_ptr<Component>> Components() const { return components_; }
    Graphic* Picture() const { return graphic_; }  // what the object itself shows: an image, a text, particles

    // Places on the canvas, whose middle is 0 0.
    Placement Place() const;
    Placement PlaceOnCanvas() const;
    Vec2 CanvasPosition() const { return PlaceOnCanvas().at; }
    void SetCanvasPosition(Vec2 point);

private:
    friend class Component;
    friend class Stage;

    void Adopt(std::unique_ptr<Component> component);
    std::unique_ptr<Object> Release(Object& child);
    void Wake();
    void Sleep();
    void DieWithAll();
    void TellTheEnd();

    static inline Object* building_ = nullptr;  // the object whose component is being made

    Object* parent_ = nullptr;
    Graphic* graphic_ = nullptr;
    std::vector<std::unique_ptr<Object>> children_;
    std::vector<std::unique_ptr<Component>> components_;
    bool shown_ = true;
    bool awake_ = false;
    unsigned char hears_ = 0;
};
