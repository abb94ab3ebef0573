// The movements of all figures by name, as the animators wrote them. An animation moves each joint that it names, in
// any figure that has this joint.
#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/time/Ease.h"

struct Animation {
    // What a track changes. Places and angles add to the pose as drawn, sizes and alpha multiply it, the rest replaces
    // it.
    enum class Property : unsigned char { X, Y, Turn, ScaleX, ScaleY, Alpha, Show, Picture };

    struct Key {
        float time;
        float value;      // for a picture: its number in the track's list
        float slope = 0;  // how fast a soft track passes here
    };

    struct Track {
        std::string joint;
        Property property = Property::Turn;
        bool isSoft = true;  // swings softly through its keys; otherwise `ease` counts between two keys
        Ease ease = Ease::Linear;
        std::vector<Key> keys;
        std::vector<std::string> pictures;

        float At(float time) const;
    };

    std::string name;
    float length = 0;  // seconds
    bool loops = false;
    std::vector<const Animation*>
        with;  // they play along; a later one wins over an earlier one, and this animation's own tracks over all
    std::vector<Track> tracks;
};

class Animations {
public:
    // The first call reads what ships with the game. An unknown name is reported once.
    static const Animation* Find(std::string_view name);
    static std::vector<const Animation*> FindAll(std::string_view names);  // the animations in "happy+lean"

    // Seconds. Several animations last as long as the longest of them.
    static float Length(std::string_view names);

    // Reads another file instead. No figure may be moving.
    static void Read(const std::filesystem::path& file);
};
