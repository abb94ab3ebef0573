// Showers of small things for the great moments of all screens.
#pragma once

#include "engine/picture/Particles.h"
#include "engine/stage/Object.h"

// clang-format off
namespace Bursts {
inline const Effect::Curve kFadeAtEnd{{0, 1}, {0.75f, 1}, {1, 0}};

inline const Effect kConfetti{
    .pictures = {"fx/paper", "fx/paper", "fx/dot"},
    .colours = {{255, 92, 92}, {255, 178, 46}, {255, 226, 92}, {92, 206, 120}, {74, 170, 245}, {190, 120, 240}, {255, 140, 190}},
    .count = 90, .seconds = 0.15f, .area = {60, 10},
    .life = {2.2f, 3.6f}, .speed = {900, 2300}, .spread = 75, .gravity = {0, -900}, .air = 2.8f, .sway = 14,
    .turn = {0, 360}, .spin = {-260, 260}, .flips = {0.6f, 1.8f}, .size = {0.8f, 1.25f}, .alphas = kFadeAtEnd};

inline const Effect kCoins{
    .pictures = {"parts/coin"},
    .count = 26, .seconds = 0.25f, .area = {120, 10},
    .life = {1.1f, 1.6f}, .speed = {800, 1350}, .spread = 60, .gravity = {0, -1900}, .air = 0.2f,
    .turn = {-20, 20}, .spin = {-90, 90}, .flips = {1.2f, 2.2f}, .size = {0.5f, 0.75f}, .alphas = kFadeAtEnd};

inline const Effect kStars{
    .pictures = {"parts/star"},
    .count = 14, .area = {20, 20},
    .life = {0.6f, 1}, .speed = {420, 900}, .spread = 360, .gravity = {0, -500}, .air = 2.5f,
    .turn = {-30, 30}, .spin = {-200, 200}, .size = {0.25f, 0.6f}, .sizes = {{0, 0.3f}, {0.12f, 1.1f}, {0.6f, 0.9f}, {1, 0}}};

// Twinkles on and on, anywhere around the object.
inline const Effect kSparkles{
    .pictures = {"fx/sparkle"}, .colours = {{255, 255, 255}, {255, 244, 170}},
    .count = 14, .seconds = 1.1f, .repeats = true, .area = {460, 330},
    .life = {0.5f, 0.9f}, .turn = {-12, 12}, .spin = {20, 60}, .size = {0.4f, 1.1f}, .sizes = {{0, 0}, {0.4f, 1}, {1, 0}}};
}  // namespace Bursts
// clang-format on

// Adds an effect that plays whenever the place is shown, also in a pause, and lets taps through.
inline Particles& Scatter(Object& place, const Effect& effect) {
    auto& particles = place.AddChild().Add<Particles>(effect);
    particles.clock = Clock::Real;
    return particles;
}
