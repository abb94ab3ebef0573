// Everything that is alive: the running scene, what outlives it, and the steps of a frame.
#pragma once

#include <string_view>

#include "engine/stage/Object.h"

class Stage {
public:
    // The top of the running scene, and of what stays when the scene changes.
    static Object& Scene();
    static Object& Kept();
    static void Keep(Object& object);
    static void ClearScene();  // every Ref to its objects is null before the first OnDestroy is called
    static void Clear();       // also ends what outlives scenes; for tests and at the end

    // While a scene is being built nothing comes to life; then all of it is created and enabled, before any of it
    // starts.
    static void Build(const std::function<void(Object& scene)>& build);

    static void Step(float seconds);

    // Finds shown objects only, the scene's before those that outlive it.
    static Object* Find(std::string_view path);
    template <class T>
    static T* FindComponent() {
        T* found = Scene().GetBelow<T>();
        return found ? found : Kept().GetBelow<T>();
    }

    static void WhenFrameEnds(std::function<void()> action);

private:
    friend class Component;
    friend class Object;

    static void AwaitStart(Component& component);
    static void JoinFrames(Component& component);
    static void LeaveFrames(Component& component);
    static void Bury(std::unique_ptr<Object> object);
    static void Bury(std::unique_ptr<Component> component);
    static void StartAll();
};
