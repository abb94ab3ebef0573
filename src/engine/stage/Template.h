// Things that are made many times, such as a customer, a coin or a popup: a drawing, and the function that brings it to
// life.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Geometry.h"

class Object;

class Template {
public:
    using Behaviour = std::function<void(Object&)>;

    Template(std::string path, std::string drawing, Behaviour behaviour = {});

    // A copy of "Popups/Reward" is named "Reward(Clone)". It is alive when this returns.
    Object& Copy(Object& parent, Vec2 position = {}) const;
    // A copy that is still hidden: its components can be prepared before they are created.
    Object& CopyHidden(Object& parent, Vec2 position = {}) const;

    const std::string& Path() const { return path_; }
    std::string_view Name() const;

    // The game's templates by path. A missing one is reported once.
    static void Register(Template made);
    static const Template* Find(std::string_view path);
    static std::vector<const Template*> In(std::string_view folder);
    static void ForgetAll();

private:
    std::string path_;
    std::string drawing_;
    Behaviour behaviour_;
};
