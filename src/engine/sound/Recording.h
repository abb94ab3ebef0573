// A sound file on its way to the ear: short ones lie in memory, ready for the next finger; music and other long ones
// are decoded bit by bit.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>

struct Sample {
    std::int16_t left;
    std::int16_t right;
};

class Recording {
public:
    static constexpr int kRate = 44100;

    // "coin" is at "sounds/coin", "music/boot" at its own name.
    static std::string PathOf(std::string_view name);

    // One that is missing or damaged is reported, and null. The sound card must be open.
    static std::unique_ptr<Recording> Open(std::string_view name);
    static void ForgetAll();

    virtual ~Recording() = default;
    virtual std::span<const Sample> Next() = 0;  // the next samples; none: the recording has ended

    // In samples.
    virtual std::size_t Length() = 0;
    virtual std::size_t Position() = 0;  // where Next begins
    virtual void Seek(std::size_t position) = 0;
};
