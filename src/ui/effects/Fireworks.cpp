/*
 * Sets off a rocket every 0.42 seconds for as long as the timer from OnEnable runs. Each Burst
 * takes the next entry of kRockets, builds an object with sparks and a flash at that spot, and has
 * it destroyed after kOver. Everything runs on the real clock, so a pause of the game doesn't stop
 * it.
 */
#include "ui/effects/Fireworks.h"

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"

namespace {
// Where the rockets burst, as parts of the field, and in which colours: neighbours in time are far apart.
constexpr struct {
    // Multiplied by field_: {-0.8, 0.3} in a field of {500, 400} lands at {-400, 120}.
    Vec2 at;
    Colour light, dark;
} kRockets[] = {{{-0.8f, 0.3f}, {255, 226, 92}, {255, 140, 60}},   {{0.75f, 0.7f}, {140, 240, 220}, {60, 160, 245}},
                {{-0.45f, 0.9f}, {255, 150, 190}, {235, 70, 110}}, {{0.95f, 0.1f}, {255, 240, 170}, {255, 178, 46}},
                {{-0.95f, 0.8f}, {200, 160, 255}, {130, 80, 230}}, {{0.5f, 0.95f}, {190, 245, 130}, {80, 200, 90}}};
constexpr float kBetween = 0.42f;
// Has to outlast the longest life of a spark, 1.3 seconds, or sparks would vanish in mid-air.
constexpr float kOver = 1.5f;

Effect Sparks(Colour light, Colour dark) {
    return {.pictures = {"fx/sparkle", "fx/dot"},
            .colours = {light, dark, {255, 255, 255}},
            .count = 60,
            .life = {0.7f, 1.3f},
            .speed = {120, 760},
            .spread = 360,
            .gravity = {0, -190},
            .air = 2.6f,
            .size = {0.4f, 1},
            .sizes = {{0, 0.5f}, {0.15f, 1}, {0.6f, 0.8f}, {1, 0}}};
}
}  // namespace

void Fireworks::OnEnable() { Every(0.2f, kBetween, &Fireworks::Burst, Clock::Real); }

// Only every other rocket is heard: all of them would be too loud.
void Fireworks::Burst() {
    // Tested before next_ is raised below, so the first rocket is heard.
    if (next_ % 2 == 0) SoundManager::Play("firework");
    const auto& rocket = kRockets[next_++ % std::size(kRockets)];
    Object& place = object.AddChild("Rocket");
    place.position = field_ * rocket.at;
    auto& sparks = place.AddChild().Add<Particles>(Sparks(rocket.light, rocket.dark));
    sparks.clock = Clock::Real;
    Object& flash = place.AddChild();
    Image& light = flash.Add<Image>();
    light.ShowNative("fx/ring");
    light.colour = rocket.light;
    light.catchesTouch = false;
    flash.scale = {0.3f, 0.3f};
    Tween::Scale(flash, 1.5f, 0.3f).As(Ease::OutCubic).Real();
    Tween::FadeAll(flash, 0, 0.22f).Real();
    // Destroying the place takes its children, the sparks and the flash, along.
    Tween::Wait(place, kOver).Real().Then([&place] { place.Destroy(); });
}
