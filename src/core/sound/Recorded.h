// Each sound that rings is written in F, and recorded once for each key in which it is heard: were it played faster or
// slower instead, its notes would come too soon or too late. The sound workshop records what the game looks for here.
#pragma once

#include <array>
#include <string>
#include <string_view>

// The keys in which bells are recorded. Each restaurant uses the one that sounds best with the chords of its tune.
inline constexpr std::array kRingsIn{-3, -2, 0, 2, 3};
inline constexpr std::array kLadder{0, 2, 5, 7, 12};  // how much higher each dish of a combo sounds, in any key

// The instrument that leads a restaurant's tune also plays its jingles, at the same pace and in the tune's own key
// (home). What rings while the band plays on is in the key of the bells (ringsIn).
struct Leader {
    std::string_view place;
    int program;  // of the General MIDI list
    int ringsIn;  // one of the keys above
    int home;     // the tune's own key, in semitones above F
    int byDay;    // quarter notes a minute
    int byNight;
    int beat = 2;  // eighths from one beat of the tune to the next
};

// The quick notes of a jingle would be a blur in the fastest kitchens: there it takes twice as long as written, also by
// night, when their bands are a little slower.
constexpr int StretchAt(int quartersAMinute) { return quartersAMinute > 160 ? 2 : 1; }

inline constexpr std::array<Leader, 9> kLeaders{{{"burger", 66, -3, 2, 138, 120},
                                                 {"cakeshop", 10, 3, -4, 120, 110},
                                                 {"mexican", 56, 2, -5, 156, 144, 3},
                                                 {"donut", 11, 0, -2, 116, 106},
                                                 {"deli", 3, -2, 3, 184, 168},
                                                 {"sushi", 107, 0, 0, 124, 114},
                                                 {"pizza", 25, -3, 4, 201, 183, 3},
                                                 {"seafood", 23, 2, 2, 112, 102},
                                                 {"icecream", 79, 0, 5, 138, 126}}};

// "order_complete", seven semitones higher: "sounds/7/order_complete".
inline std::string HigherBy(int semitones, std::string_view name) {
    return "sounds/" + (semitones == 0 ? "" : std::to_string(semitones) + "/") + std::string(name);
}
