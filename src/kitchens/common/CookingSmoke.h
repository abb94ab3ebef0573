// Steam over what cooks, smoke over what is about to burn, flames over what is burnt, and the twinkle of what is ready.
#pragma once

#include "engine/picture/Particles.h"

// clang-format off
namespace Smokes {
inline const Effect kSteam{
    .pictures = {"fx/steam"}, .colours = {{255, 255, 255, 210}},
    .count = 9, .seconds = 1.5f, .repeats = true, .area = {80, 10},
    .life = {0.9f, 1.4f}, .speed = {45, 75}, .spread = 14, .sway = 7, .turn = {0, 360}, .spin = {-30, 30},
    .size = {0.65f, 1.05f}, .sizes = {{0, 0.35f}, {1, 1.2f}}, .alphas = {{0, 0}, {0.25f, 1}, {1, 0}}};

inline const Effect kSmoke{
    .pictures = {"fx/steam"}, .colours = {{74, 62, 76, 190}, {104, 92, 104, 170}},
    .count = 9, .seconds = 1.5f, .repeats = true, .area = {60, 8},
    .life = {1.1f, 1.7f}, .speed = {60, 95}, .spread = 16, .sway = 12, .turn = {0, 360}, .spin = {-40, 40},
    .size = {0.6f, 1}, .sizes = {{0, 0.3f}, {1, 1.5f}}, .alphas = {{0, 0}, {0.2f, 1}, {1, 0}}};

// Flames all around burnt food: in a black pan, black food alone would look like an empty pan.
inline const Effect kFlames{
    .pictures = {"fx/flame"},
    .count = 7, .seconds = 0.7f, .repeats = true, .area = {92, 14},
    .life = {0.5f, 0.8f}, .speed = {26, 52}, .sway = 4, .turn = {-10, 10},
    .size = {0.6f, 1}, .sizes = {{0, 0.3f}, {0.3f, 1}, {1, 0.4f}}, .alphas = {{0, 0}, {0.15f, 1}, {0.7f, 1}, {1, 0}}};

inline const Effect kGlint{
    .pictures = {"fx/sparkle"}, .colours = {{255, 255, 255}, {255, 244, 170}},
    .count = 4, .seconds = 2.4f, .repeats = true, .area = {130, 80},
    .life = {0.45f, 0.7f}, .turn = {-12, 12}, .spin = {20, 60}, .size = {0.5f, 1.1f}, .sizes = {{0, 0}, {0.4f, 1}, {1, 0}}};

// Puts an effect over that food, hidden at first.
Object& Over(Object& food, const Effect& effect);
}  // namespace Smokes
// clang-format on

// Steam rises only while the level is played.
class cookingSmoke final : public Component {
public:
    Ref<Particles> Smoke;

    void OnCreate() override;
    void OnFrame() override;
};
