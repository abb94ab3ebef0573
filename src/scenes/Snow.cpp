// It snows on the map when the game's numbers say so.
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/picture/Particles.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "scenes/Map.h"

namespace {
// At speeds from 75 to 120, a flake covers between 825 and 1320 units in this time.
constexpr float kFall = 11;  // seconds in which a flake falls through the whole sky

void Snow(Object& canvas, LoadData&) {
    if (GameSetting.TurnOnSnow != 1) return;
    Object& sky = canvas["Map"].AddChild("Snow");
    sky.position.y = Canvas::kHeight / 2 + 20;
    auto& flakes = sky.Add<Particles>(Effect{.pictures = {"fx/dot"},
                                             .count = 170,
                                             .seconds = kFall,
                                             .repeats = true,
                                             .area = {Canvas::kWidest + 100, 0},
                                             .life = {kFall, kFall},
                                             .speed = {75, 120},
                                             .direction = 270,
                                             .spread = 16,
                                             .sway = 16,
                                             .size = {0.35f, 0.85f}});
    flakes.catchesTouch = false;
    // Real time lets the snow fall on while the game's time stands still.
    flakes.clock = Clock::Real;
    // Skips one whole life of a flake, so that the sky is full from the start instead of filling
    // slowly from the top.
    flakes.After(
        0, [&flakes] { flakes.Advance(kFall); }, Clock::Real);
}
}  // namespace

const Registration kSnow([] { MapIsBuilt.Listen(Snow); });
