/*
 * Turns animation files into JSON in two passes. ReadFile goes line by line: a head opens an
 * animation, and the lines below it add tracks or the names of others to play along. Only when all
 * files are read does LengthOf follow those names, because an animation may play one that is
 * defined later. A Fault is caught for each line in the first pass and for each animation in the
 * second, so the work goes on after it.
 */
#include "Animations.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <optional>
#include <set>
#include <sstream>
#include <string>
#include <vector>

#include "Complaints.h"
#include "Numbers.h"
#include "Sources.h"

namespace {
using Json = nlohmann::ordered_json;

const std::set<std::string, std::less<>> kProperties{"turn",    "x",     "y",    "scale",  "scale-x",
                                                     "scale-y", "alpha", "show", "picture"};
const std::set<std::string, std::less<>> kEases{"soft", "linear", "step", "out-back", "out-bounce"};

// What one head and the lines below it say. length stays empty unless the head gives one; lastKey
// is the latest key time of the tracks and stands in for it. The names in with are not looked up
// before LengthOf.
struct Animation {
    std::string file;
    int line = 0;
    std::optional<double> length;
    bool loop = false;
    std::vector<std::string> with;
    Json tracks = Json::array();
    double lastKey = 0;

    std::string Place() const { return fmt::format("{}, line {}", file, line); }
};
using Animations = std::map<std::string, Animation>;

std::optional<double> Number(const std::string& text) {
    char* end = nullptr;
    const double number = std::strtod(text.c_str(), &end);
    // The whole text must be used up: "0.8" is a number, "0.8s" and an empty text are not.
    if (text.empty() || *end) return {};
    return number;
}

Json Value(const std::string& property, const std::string& text) {
    if (property == "picture") return text;
    const auto number = Number(text);
    if (!number) throw Fault(fmt::format("\"{}\" is no number", text));
    // The sources turn clockwise and count y downwards, so "turn" 108 becomes -108; the other
    // properties keep their sign.
    const bool isMirrored = property == "turn" || property == "y";
    return Neat(isMirrored ? -*number : *number);
}

// "arm-r turn out-back 0:0 0.3:108"
void ReadTrack(Animation& animation, const std::string& joint, std::istringstream& words) {
    std::string property;
    words >> property;
    if (!kProperties.contains(property)) throw Fault(fmt::format("{} has no \"{}\" to move", joint, property));
    Json track{{"joint", joint}, {"property", property}, {"ease", "soft"}, {"keys", Json::array()}};
    // Below zero, so that a first key at 0 counts as later.
    double last = -1;
    for (std::string word; words >> word;) {
        const std::size_t colon = word.find(':');
        // An ease has to stand before the first key; after one, the same word is refused as no
        // time:value.
        if (colon == std::string::npos && kEases.contains(word) && track["keys"].empty()) {
            track["ease"] = word;
            continue;
        }
        const auto time = Number(word.substr(0, colon));
        // Without a colon the whole word was taken as the time, so a lone "2" parses well and has
        // to be caught by the colon test.
        if (colon == std::string::npos || !time) throw Fault(fmt::format("\"{}\" is no time:value", word));
        if (*time <= last) throw Fault(fmt::format("{} is not later than the key before it", word));
        last = *time;
        track["keys"].push_back(Json::array({Neat(*time), Value(property, word.substr(colon + 1))}));
    }
    if (track["keys"].empty()) throw Fault(fmt::format("{} {} has no keys", joint, property));
    // Reached only when the whole line was sound: a fault further up leaves the animation without
    // this track and its lastKey unchanged.
    animation.lastKey = std::max(animation.lastKey, last);
    animation.tracks.push_back(std::move(track));
}

// "animation walk 0.8 loop"
Animation& ReadHead(Animations& all, std::istringstream& words, Animation start) {
    std::string name;
    if (!(words >> name)) throw Fault("an animation needs a name");
    for (std::string word; words >> word;) {
        if (word == "loop") start.loop = true;
        else if (const auto length = Number(word)) start.length = length;
        else throw Fault(fmt::format("\"{}\" is neither a length nor \"loop\"", word));
    }
    // emplace never overwrites, so the first definition stays and the second is reported with the
    // place of the first.
    const auto [place, isNew] = all.emplace(name, start);
    if (!isNew) throw Fault(fmt::format("{} is already defined in {}", name, place->second.Place()));
    // References into a map stay valid while others are added, so ReadFile may hold on to this
    // one.
    return place->second;
}

void ReadFile(const Sources& sources, const std::string& file, Animations& all, Complaints& complaints) {
    std::istringstream text(sources.Text(file));
    Animation* animation = nullptr;
    int number = 0;
    for (std::string line; std::getline(text, line);) {
        ++number;
        std::istringstream words(line.substr(0, line.find('#')));
        std::string first;
        if (!(words >> first)) continue;
        try {
            if (first == "animation") {
                animation = nullptr;  // what follows a broken head belongs to nobody
                Animation start;
                start.file = file;
                start.line = number;
                animation = &ReadHead(all, words, start);
            } else if (!animation) {
                // Lines without a head are skipped in silence; after a broken head, the complaint
                // about the head itself is enough.
                continue;
            } else if (first == "with") {
                for (std::string other; words >> other;) animation->with.push_back(other);
            } else {
                ReadTrack(*animation, first, words);
            }
        } catch (const Fault& fault) {
            complaints.Add(file, fmt::format("line {}: {}", number, fault.what()));
        }
    }
}

// An animation is as long as it says, or as the longest one that it plays.
double LengthOf(const Animations& all, const std::string& name, std::vector<std::string>& open) {
    const Animation& animation = all.at(name);
    // open holds the names on the way down to this one, so meeting one again means a circle, which
    // would never end. Each name leaves the list when it is done, so two animations may play the
    // same third one.
    if (std::ranges::find(open, name) != open.end()) throw Fault(fmt::format("{} plays itself", name));
    open.push_back(name);
    double length = animation.lastKey;
    for (const std::string& other : animation.with) {
        if (!all.contains(other)) throw Fault(fmt::format("{} plays {}, which is missing", name, other));
        length = std::max(length, LengthOf(all, other, open));
    }
    open.pop_back();
    // The head's own length wins, but the others are followed all the same, so missing names and
    // circles are still found. Without it, a last key at 0.5 and a companion of 0.8 give 0.8.
    return animation.length.value_or(length);
}
}  // namespace

Json ReadAnimations(const Sources& sources, Complaints& complaints) {
    Animations all;
    for (const std::string& file : sources.In("figures", ".anim")) ReadFile(sources, file, all, complaints);

    Json json = Json::object();
    for (const auto& [name, animation] : all) {
        try {
            std::vector<std::string> open;
            // Comes before json[name] is touched, so a faulty animation leaves no half-made entry.
            const double length = LengthOf(all, name, open);
            Json& entry = json[name] = {{"length", Neat(length)}, {"loop", animation.loop}};
            if (!animation.with.empty()) entry["with"] = animation.with;
            entry["tracks"] = animation.tracks;
        } catch (const Fault& fault) {
            complaints.Add(animation.file, fmt::format("line {}: {}", animation.line, fault.what()));
        }
    }
    return json;
}
