/*
 * Keeps the templates in one map sorted by path and makes objects from them. A copy is added
 * hidden, filled from its drawing, passed to the behaviour and, if made by Copy, shown last.
 */
#include "engine/stage/Template.h"

#include <map>

#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/store/Log.h"

namespace {
std::map<std::string, Template, std::less<>> templates;
}

Template::Template(std::string path, std::string drawing, Behaviour behaviour)
    : path_(std::move(path)), drawing_(std::move(drawing)), behaviour_(std::move(behaviour)) {}

// Without a slash rfind gives npos, and npos + 1 is 0, so the whole path is the name.
std::string_view Template::Name() const { return std::string_view(path_).substr(path_.rfind('/') + 1); }

Object& Template::Copy(Object& parent, Vec2 position) const {
    Object& copy = CopyHidden(parent, position);
    copy.Show();
    return copy;
}

Object& Template::CopyHidden(Object& parent, Vec2 position) const {
    Object& copy = parent.AddChild(std::string(Name()) + "(Clone)");
    copy.Hide();
    copy.position = position;
    if (!drawing_.empty()) Drawing::Build(drawing_, copy);
    if (behaviour_) behaviour_(copy);
    return copy;
}

void Template::Register(Template made) {
    // A copy, because made is moved from before the message needs its path. If the path is taken,
    // the first template stays.
    const std::string path = made.path_;
    if (!templates.emplace(path, std::move(made)).second) Log::Error("the template '{}' is registered twice", path);
}

const Template* Template::Find(std::string_view path) {
    const auto found = templates.find(path);
    if (found != templates.end()) return &found->second;
    Log::Once("there is no template '{}'", path);
    return nullptr;
}

std::vector<const Template*> Template::In(std::string_view folder) {
    std::vector<const Template*> found;
    // "Popups-old/A" sorts between "Popups" and "Popups/Reward", so a path without the slash is
    // passed over and doesn't end the loop.
    for (auto one = templates.lower_bound(folder); one != templates.end() && one->first.starts_with(folder); ++one)
        if (one->first.size() > folder.size() && one->first[folder.size()] == '/') found.push_back(&one->second);
    return found;
}

void Template::ForgetAll() { templates.clear(); }
