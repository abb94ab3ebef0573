/*
 * Hands out the places and birth numbers by which a Ref tells whether its target still lives. A
 * place is reused only after its holder is destroyed.
 */
#include "engine/stage/Ref.h"

#include <vector>

namespace {
struct Roll {
    std::vector<std::uint32_t> births{0};
    std::vector<std::uint32_t> free;
    std::uint32_t lastBirth = 0;
};

// Never torn down, since objects in static places may die after any static of ours.
Roll& TheRoll() {
    static Roll& roll = *new Roll;
    return roll;
}
}  // namespace

std::uint32_t* Living::roll_ = TheRoll().births.data();

Living::Living() {
    Roll& roll = TheRoll();
    if (roll.free.empty()) {
        place_ = static_cast<std::uint32_t>(roll.births.size());
        roll.births.push_back(0);
        // Growing may move the list, and IsAlive reads through this pointer.
        roll_ = roll.births.data();
    } else {
        place_ = roll.free.back();
        roll.free.pop_back();
    }
    // A new number for each holder keeps old Refs to a reused place null: one that remembers birth
    // 9 does not match birth 10.
    birth_ = ++roll.lastBirth;
    roll.births[place_] = birth_;
}

Living::~Living() {
    Die();
    TheRoll().free.push_back(place_);
}

void Living::Die() {
    if (IsAlive()) TheRoll().births[place_] = 0;
}
