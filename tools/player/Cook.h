// Plays a level as a person does: looks, taps what seems best, is never faster than a hand can be, and errs now and
// then. What is best, the recipes know.
#pragma once

#include <array>
#include <set>
#include <string_view>

#include "Recipes.h"

class Hand;

struct Skill {
    std::string_view name;
    float reaction;  // seconds from one tap to the next, on average
    float slips;     // how often a tap meets the wrong thing
    float dreams;    // how often the eyes are elsewhere for a moment
    float looks;     // seconds before something is tapped for the first time in an evening
};
inline constexpr std::array kSkills = {
    Skill{"quick", 0.35f, 0.005f, 0.01f, 0},
    Skill{"average", 0.5f, 0.02f, 0.06f, 0},
    Skill{"slow", 0.8f, 0.04f, 0.10f, 0.5f},
};

class Cook {
public:
    Cook(const Skill& skill, float form, Hand& hand);  // everybody has good days (0) and bad ones (1)

    void Work(float seconds);  // so much time has passed

    int taps = 0;
    int covered = 0;  // taps that something else caught, which lay over the kitchen
    float idle = 0;   // seconds without anything to do
    float alone = 0;  // seconds without a guest who still wants something

private:
    Object* Best();  // the thing to tap now; null: there is nothing to do
    bool LooksFirst(const Object& thing);
    void Tap(Object& thing);

    const Skill& skill_;
    Hand& hand_;
    Recipes recipes_;
    float reaction_;  // of this evening
    float wait_ = 1;  // a first look around
    std::set<const Object*> known_;
    Ref<Object> again_;  // what nobody wants is thrown away by a second, quick tap
};
