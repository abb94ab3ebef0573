#include "core/sound/Key.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "core/sound/BackgroudMusic.h"

namespace {
struct Key {
    std::string_view music;
    int aboveF;  // semitones
};
// A minor kitchen rings in the major that has the same notes.
constexpr Key kKeys[] = {{"music/soundBurger", 2}, {"music/CakeshopMusic", -4}, {"music/MexicanMusic", -5},
                         {"music/DonutMusic", -2}, {"music/SunbwayMusic", 3},   {"music/SushiMusic", 5},
                         {"music/PizzaMusic", -5}, {"music/SeafoodMusic", 5},   {"music/CreamSound", 5}};
}  // namespace

float KeyOfMusic() {
    const Ref<BackgroudMusic>& band = BackgroudMusic::Intance;
    if (!band || !band->audioSouce) return 1;
    const std::string& clip = band->audioSouce->clip;
    const auto* key = std::ranges::find_if(  // both arrangements of a tune have its key
        kKeys, [&](std::string_view music) { return clip.ends_with(music.substr(music.find('/'))); }, &Key::music);
    return key == std::end(kKeys) ? 1 : std::exp2(static_cast<float>(key->aboveF) / 12);
}
