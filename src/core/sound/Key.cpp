#include "core/sound/Key.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/sound/BackgroudMusic.h"

namespace {
struct Key {
    std::string_view music;
    int aboveF;  // semitones
};
// A minor kitchen rings in the major that has the same notes.
constexpr Key kKeys[] = {{"music/map_music", -5},    {"music/soundBurger", 2}, {"music/CakeshopMusic", -4},
                         {"music/MexicanMusic", -5}, {"music/DonutMusic", -2}, {"music/SunbwayMusic", 3},
                         {"music/SushiMusic", 5},    {"music/PizzaMusic", -5}, {"music/SeafoodMusic", 5},
                         {"music/CreamSound", 5}};
}  // namespace

float KeyOf(std::string_view music) {
    const auto* key = std::ranges::find_if(  // both arrangements of a tune have its key
        kKeys, [&](std::string_view tune) { return music.ends_with(tune.substr(tune.find('/'))); }, &Key::music);
    return key == std::end(kKeys) ? 1 : std::exp2(static_cast<float>(key->aboveF) / 12);
}

float KeyOfMusic() {
    const Ref<BackgroudMusic>& band = BackgroudMusic::Intance;
    const Ref<AudioSource>& music = band ? band->audioSouce : ownMusic;
    return music ? KeyOf(music->clip) : 1;
}

int RungOfKey(int number) {
    constexpr std::array kLadder{0, 2, 4, 7, 9};
    return kLadder.at(static_cast<std::size_t>(std::clamp(number, 1, 5) - 1));
}
