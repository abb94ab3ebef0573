/*
 * Turns a sound's plain name into the name of the recording that fits the music. InKeyOfMusic
 * first asks ByThisBand for the kitchen's own version, and only if there is none does InKeyOf pick
 * a bell by the music's key and the rung. A sound without such recordings keeps its name, so
 * callers can compare the result with what they passed in.
 */
#include "core/sound/Key.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Recorded.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"

namespace {
constexpr int kOnMap = 2;  // semitones above F, as in the list of leaders

// Music that belongs to no restaurant is in F.
int KeyOf(std::string_view music) {
    if (const Leader* leader = LeaderOf(music)) return leader->ringsIn;
    return music == "music/map_music" ? kOnMap : 0;
}
}  // namespace

const Leader* LeaderOf(std::string_view music) {
    const auto kitchen = std::ranges::find_if(Restaurants, [music](const Restaurant& restaurant) {
        // The part from the slash on is compared, so that a longer path such as the night one
        // matches too.
        return music.ends_with(restaurant.music.substr(restaurant.music.find('/')));  // in both arrangements
    });
    // kLeaders needs a row for each restaurant's place, as the result of this search is used
    // directly.
    return kitchen == Restaurants.end() ? nullptr : &*std::ranges::find(kLeaders, kitchen->place, &Leader::place);
}

std::string InKeyOf(std::string_view music, std::string_view sound, int rung) {
    // Looks only in the highest key, 3: a sound recorded there is taken to exist in the lower keys
    // as well.
    const auto isRecorded = [sound](int higher) { return Sounds::Has(HigherBy(kRingsIn.back() + higher, sound)); };
    if (!isRecorded(0)) return std::string(sound);
    // Rungs outside 1 to 5 are clamped. Rung 3 adds 5 semitones: in the burger kitchen, whose key
    // is -3, "order_complete" becomes "sounds/2/order_complete". If "sounds/8/order_complete" is
    // missing, the rung is dropped and the key alone counts.
    const int higher = kLadder.at(static_cast<std::size_t>(std::clamp<int>(rung, 1, kLadder.size()) - 1));
    return HigherBy(KeyOf(music) + (isRecorded(higher) ? higher : 0), sound);
}

std::string InKeyOfMusic(std::string_view sound, int rung) {
    // The kitchen's own version has no rungs, so rung is ignored here.
    if (std::string own = ByThisBand(sound); own != sound) return own;
    const Ref<AudioSource>& music = MusicHere();
    return InKeyOf(music ? music->clip : std::string_view(), sound, rung);
}

std::string ByThisBand(std::string_view jingle) {
    const auto kitchen = std::ranges::find(Restaurants, Scenes::Current(), &Restaurant::KitchenScene);
    if (kitchen == Restaurants.end()) return std::string(jingle);
    std::string byDay = fmt::format("sounds/{}/{}", kitchen->place, jingle);
    std::string byNight = fmt::format("sounds/night/{}/{}", kitchen->place, jingle);
    // The night version is tried first; without one, the night band falls back to the day's
    // recording.
    if (BackgroudMusic::IsNightBand() && Sounds::Has(byNight)) return byNight;
    if (Sounds::Has(byDay)) return byDay;
    return std::string(jingle);
}
