/*
 * Reads the animations from JSON, keeps them by name and works out a track's value at a given
 * time. The first Find loads the shipped file. Reading first builds every animation with its
 * tracks and slopes, and then links those that play along, since a link may name one that comes
 * later in the file. Callers get pointers into the shared map, which hold until the next Read.
 */
#include "engine/picture/Animations.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>

#include "engine/store/Files.h"
#include "engine/store/Log.h"

namespace {
using Json = nlohmann::json;
using Property = Animation::Property;

// A map doesn't move its entries when others are added, so the pointers from Find and in `with`
// stay valid while it is being filled.
std::map<std::string, Animation, std::less<>> animations;
bool isRead = false;

const std::map<std::string, std::vector<Property>, std::less<>> kProperties{
    {"x", {Property::X}},
    {"y", {Property::Y}},
    {"turn", {Property::Turn}},
    {"scale", {Property::ScaleX, Property::ScaleY}},
    {"scale-x", {Property::ScaleX}},
    {"scale-y", {Property::ScaleY}},
    {"alpha", {Property::Alpha}},
    {"show", {Property::Show}},
    {"picture", {Property::Picture}},
};

const std::map<std::string, Ease, std::less<>> kEases{
    {"linear", Ease::Linear}, {"step", Ease::Step}, {"out-back", Ease::OutBack}, {"out-bounce", Ease::OutBounce}};

Animation::Track ReadTrack(const Json& json, Property property) {
    const bool isPicture = property == Property::Picture;
    // Pictures and visibility have nothing in between, so they step whatever ease the file names.
    const bool jumps = isPicture || property == Property::Show;
    const std::string ease = json.value("ease", "soft");
    Animation::Track track;
    track.joint = json.at("joint");
    track.property = property;
    track.isSoft = ease == "soft" && !jumps;
    // An unknown ease throws here, and Read then leaves out the whole animation.
    if (!track.isSoft) track.ease = jumps ? Ease::Step : kEases.at(ease);
    for (const Json& key : json.at("keys")) {
        // A picture key stores its place in the list as its value: the third picture gets 2. The
        // size is therefore taken before the picture is added.
        track.keys.push_back(
            {key.at(0), isPicture ? static_cast<float>(track.pictures.size()) : key.at(1).get<float>()});
        if (isPicture) track.pictures.push_back(key.at(1));
    }
    return track;
}

// A joint comes to rest where it turns back, and swings through the keys that it only passes.
void FindSlopes(std::vector<Animation::Key>& keys, bool isRound) {
    // The harmonic mean of the speeds on both sides leans towards the slower one: 2 and 6 give 3.
    // Speeds of opposite sign, or a standstill, give 0. Key times must rise strictly, as their
    // distance is a divisor.
    const auto slope = [&](std::size_t before, std::size_t after) {
        const auto way = [&](std::size_t i) {
            return (keys[i + 1].value - keys[i].value) / (keys[i + 1].time - keys[i].time);
        };
        const float a = way(before);
        const float b = way(after);
        return a * b > 0 ? 2 * a * b / (a + b) : 0;
    };
    for (std::size_t i = 1; i + 1 < keys.size(); ++i) keys[i].slope = slope(i - 1, i);
    // In a closed loop the first and last key are the same moment, so both get the slope between
    // the last stretch and the first, and the seam doesn't jerk.
    if (isRound) keys.front().slope = keys.back().slope = slope(keys.size() - 2, 0);
}

void ReadAnimation(Animation& animation, const Json& json) {
    animation.length = json.at("length");
    animation.loops = json.value("loop", false);
    for (const Json& track : json.at("tracks"))
        for (const Property property : kProperties.at(track.at("property").get<std::string>()))
            animation.tracks.push_back(ReadTrack(track, property));
    for (Animation::Track& track : animation.tracks) {
        const auto& [first, last] = std::pair{track.keys.front(), track.keys.back()};
        // A loop is closed only if its keys span the whole length and end on the value they began
        // with.
        const bool closes = first.time == 0 && last.time == animation.length && first.value == last.value;
        FindSlopes(track.keys, animation.loops && closes && track.keys.size() > 2);
    }
}
}  // namespace

float Animation::Track::At(float time) const {
    // Finds the first key after this time. Before the first key its value holds, and from the last
    // key on the last value holds.
    const auto next = std::ranges::find_if(keys, [time](const Key& key) { return key.time > time; });
    if (next == keys.begin()) return next->value;
    const Key& from = next[-1];
    if (next == keys.end()) return from.value;
    const float seconds = next->time - from.time;
    const float t = (time - from.time) / seconds;
    const float way = next->value - from.value;
    if (!isSoft) return from.value + way * Eased(ease, t);
    const float rest = 1 - t;
    // A cubic Hermite curve through both keys with their slopes. From 0 to 10 in 2 seconds,
    // halfway gives 5 with flat slopes; a starting slope of 4 adds 1.
    return from.value + t * t * (3 - 2 * t) * way + t * rest * seconds * (rest * from.slope - t * next->slope);
}

void Animations::Read(const std::filesystem::path& file) {
    // This is set first because the linking below calls Find, which would otherwise start reading
    // again. A file that fails is not tried again by Find either.
    isRead = true;
    animations.clear();
    const auto text = Files::Read(file);
    // With exceptions off, damaged text gives a discarded value, which the next test catches
    // together with a missing file.
    const Json all = Json::parse(text.value_or(""), nullptr, false);
    if (!all.is_object()) return Log::Error("{}: {}", file.string(), text ? "is damaged" : "is missing");
    for (const auto& [name, json] : all.items()) {
        // Each animation has its own try, so a damaged one doesn't cost the others.
        try {
            Animation animation;
            animation.name = name;
            ReadAnimation(animation, json);
            animations.emplace(name, std::move(animation));
        } catch (const std::exception& fault) {
            Log::Error("{}: the animation '{}' is left out: {}", file.string(), name, fault.what());
        }
    }
    for (auto& [name, animation] : animations)
        for (const Json& other : all[name].value("with", Json::array()))
            if (const Animation* beside = Find(other.get<std::string>())) animation.with.push_back(beside);
}

const Animation* Animations::Find(std::string_view name) {
    if (!isRead) Read(Files::Assets() / "animations.json");
    if (const auto found = animations.find(name); found != animations.end()) return &found->second;
    Log::Once("there is no animation '{}'", name);
    return nullptr;
}

std::vector<const Animation*> Animations::FindAll(std::string_view names) {
    std::vector<const Animation*> found;
    while (!names.empty()) {
        const std::size_t end = std::min(names.find('+'), names.size());
        if (const Animation* animation = Find(names.substr(0, end))) found.push_back(animation);
        // The last name has no plus behind it, so the cut is limited to what is left. "happy+lean"
        // loses 6 characters, then 4.
        names.remove_prefix(std::min(end + 1, names.size()));
    }
    return found;
}

float Animations::Length(std::string_view names) {
    float length = 0;
    for (const Animation* animation : FindAll(names)) length = std::max(length, animation->length);
    return length;
}
